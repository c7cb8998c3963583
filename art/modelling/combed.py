"""Hair combed into broad locks: a mesh whose lines run with them, from a crown or a tie to the hairline."""
from dataclasses import dataclass

import numpy as np

from .player import HEAD_CENTRE, skull
from .shapes import unit
from .solids import smooth


@dataclass(frozen=True)
class Comb:
    """Where the locks start (degrees upwards from the back), how deep the valleys are, and how far the locks turn.

    `tips` is how far locks hang down at the nape, `fringe` how far they do on the forehead; `front` is the share of the
    depth over the face, whose outline is calm; `temples` is how thick the hair ends there: more for
    hair that lies on another layer.
    """
    start: float = 64.
    depth: float = .030
    turn: float = .16
    tips: float = .030
    locks: int = 15
    front: float = .15
    fringe: float = .0
    temples: float = .008


def directions(around, up):
    return np.stack([np.sin(around) * np.cos(up), -np.cos(around) * np.cos(up), np.sin(up)], -1)


def outermost(shape, rays):
    """How far from the head's centre each ray leaves the shape for good."""
    steps = np.linspace(.62, .10, 40)
    values = np.stack([shape(HEAD_CENTRE + rays * r) for r in steps])
    first = np.maximum((values < 0).argmax(0), 1)
    outside, inside = steps[first - 1], steps[first]
    for _ in range(12):
        middle = (outside + inside) / 2
        within = shape(HEAD_CENTRE + rays * middle[:, None]) < 0
        outside, inside = np.where(within, outside, middle), np.where(within, middle, inside)
    return inside


def hairline(shape, line, tips, around):
    """The rays to the line where the hair ends; `tips` says how far it is let down."""
    low, high = np.full(len(around), np.radians(-78.)), np.full(len(around), np.radians(75.))
    for _ in range(18):
        middle = (low + high) / 2
        rays = directions(around, middle)
        above = line(HEAD_CENTRE + rays * outermost(shape, rays)[:, None]) < tips
        low, high = np.where(above, low, middle), np.where(above, middle, high)
    return directions(around, high)


def spread(shape, line, comb, fine):
    """Angles that cut the hairline into locks of about the same width, steep side burns included.

    Also how high each lies on its lock, from 0 in a valley to 1, and the number of that lock. Locks that hang on the forehead are the finest.
    """
    around = np.linspace(-np.pi, np.pi, 361)
    ends = hairline(shape, line, 0., around)
    length = np.append(0, np.cumsum(np.linalg.norm(np.diff(ends, axis=0), axis=1)))
    widths = 1 + .32 * np.sin(np.arange(comb.locks) * 2.4)
    borders = np.append(0, np.cumsum(widths)) / widths.sum() * length[-1]
    places, ridge, number = [], [], []
    for lock, (start, end) in enumerate(zip(borders, borders[1:])):
        on_forehead = comb.fringe and abs(np.interp((start + end) / 2, length, around)) < .95
        heights = ((0, .45, .80, 1, .95, .55) if on_forehead else (0, .92, 1, .66)) if fine else (0, 1)
        places += list(start + (end - start) * np.arange(len(heights)) / len(heights))
        ridge += heights
        number += [lock] * len(heights)
    return np.interp(places, length, around), np.array(ridge), np.array(number)


def combed(shape, line, comb, fine):
    """Returns the surface, and how much light each of its points gets between the locks."""
    rows = 12 if fine else 7
    around, ridge, number = spread(shape, line, comb, fine)
    columns = len(around)
    behind = np.interp(np.abs(np.degrees(around)), (40, 95), (comb.front, 1))
    uneven = np.sin(number * 4.1 + 1)
    at_nape = np.clip((np.abs(np.degrees(around)) - 110) / 12, 0, 1)
    on_forehead = np.clip((58 - np.abs(np.degrees(around))) / 14, 0, 1)
    let_down = (comb.tips * (ridge - .5) + .014 * uneven) * at_nape + comb.fringe * (1 + .5 * uneven) * (ridge - .4) * on_forehead
    ends = hairline(shape, line, let_down, around)

    start = directions(np.array([np.pi]), np.radians([comb.start]))[0]
    share = (np.arange(1, rows + 1) / rows)[:, None, None]
    angle = np.arccos(np.clip(ends @ start, -1, 1))[None, :, None]
    rays = (np.sin((1 - share) * angle) * start + np.sin(share * angle) * ends) / np.sin(angle)
    # Locks that swing a little look grown, not turned on a lathe.
    swing = comb.turn * np.sin(np.pi * share) * behind[None, :, None]
    rays = unit(rays + swing * np.cross(start, rays)).reshape(-1, 3)

    # The tops of the ears would look out of deep valleys.
    ears = np.clip(1.25 - np.abs(np.abs(np.degrees(around)) - 90) / 20, 0, .85) * share[:, :, 0]
    carved = np.clip(share[:, :, 0] * 3.2 - .25, 0, 1) * behind * (1 - ridge) * (1 - ears)
    raised = .4 * behind * ridge * (1 + uneven) * share[:, :, 0]
    reach = outermost(shape, rays) + comb.depth * (raised - carved).ravel()
    # Flat triangles sink between their corners, and the skin must not look through them.
    skin = outermost(skull(), rays)
    reach = np.maximum(reach, skin + .020)
    # Hair grows out of the forehead: a thick rim there would look like a helmet's.
    before_ears = np.clip((92 - np.abs(np.degrees(around))) / 14, 0, 1)
    edge = np.tile(np.interp(np.abs(np.degrees(around)), (42, 66), (.008, comb.temples)), rows)
    thinned = before_ears * np.clip((share[:, :, 0] - .70) / .30, 0, 1) ** 1.5
    reach += (thinned.ravel() * (skin + edge - reach))
    top = start * outermost(shape, start[None])
    points = HEAD_CENTRE + np.concatenate([rays * reach[:, None], top[None]])
    surface = smooth(points, _triangles(rows, columns))
    return surface, np.append(1 - .50 * carved.ravel(), 1)


def _triangles(rows, columns):
    here, aside = np.arange(columns), np.roll(np.arange(columns), -1)
    triangles = [np.stack([np.full(columns, rows * columns), here, aside], 1)]
    for row in range(rows - 1):
        a, b, c, d = row * columns + here, row * columns + aside, (row + 1) * columns + aside, (row + 1) * columns + here
        # Mirrored diagonals keep both sides of a lock alike.
        first = (here % 2 == 0)[:, None]
        triangles += [np.where(first, np.stack([a, d, c], 1), np.stack([a, d, b], 1)),
                      np.where(first, np.stack([a, c, b], 1), np.stack([d, c, b], 1))]
    return np.concatenate(triangles)
