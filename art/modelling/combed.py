"""Hair combed into broad locks: a mesh whose lines run with them, from a crown or a tie to the hairline."""
from dataclasses import dataclass

import numpy as np

from .player import HEAD_CENTRE, skull
from .shapes import unit
from .solids import smooth


@dataclass(frozen=True)
class Comb:
    """Where the locks start (degrees upwards from the back), how deep the valleys are, and how far the locks turn.

    `tips` is how far locks hang down at the nape; `front` the share of the depth over the face, whose outline is calm.
    """
    start: float = 64.
    depth: float = .030
    turn: float = .16
    tips: float = .030
    locks: int = 15
    front: float = .15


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


def spread(shape, line, locks, each):
    """Angles that cut the hairline into locks of about the same width, steep side burns included."""
    around = np.linspace(-np.pi, np.pi, 361)
    ends = hairline(shape, line, 0., around)
    length = np.append(0, np.cumsum(np.linalg.norm(np.diff(ends, axis=0), axis=1)))
    widths = np.repeat(1 + .32 * np.sin(np.arange(locks) * 2.4), each)
    return np.interp((np.cumsum(widths) - widths[0]) / widths.sum() * length[-1], length, around)


def combed(shape, line, comb, fine):
    """Returns the surface, and how much light each of its points gets between the locks."""
    each, rows = (4, 12) if fine else (2, 7)
    columns = comb.locks * each
    around = spread(shape, line, comb.locks, each)
    behind = np.interp(np.abs(np.degrees(around)), (40, 95), (comb.front, 1))
    ridge = np.array((0, .92, 1, .66) if fine else (0, 1))[np.arange(columns) % each]
    uneven = np.repeat(np.sin(np.arange(comb.locks) * 4.1 + 1), each)
    at_nape = np.clip((np.abs(np.degrees(around)) - 110) / 12, 0, 1)
    ends = hairline(shape, line, (comb.tips * (ridge - .5) + .014 * uneven) * at_nape, around)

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
    reach = np.maximum(reach, outermost(skull(), rays) + .020)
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
