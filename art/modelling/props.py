"""What stands round the pitch. Sizes here are in tiles; fronts look towards the pitch."""
import numpy as np

from .gltf import SCALE
from .mesh import Mesh, joined, occlusion, plain
from .shapes import ball, ellipsoid, limb, union, vector
from .solids import block, limb_rings
from .surface import surface_of

WOOD, DARK_WOOD, PALE_WOOD = (.62, .42, .25), (.42, .27, .17), (.80, .62, .40)
CONCRETE, DARK_CONCRETE, STEEL, WHITE = (.66, .66, .64), (.46, .47, .49), (.62, .67, .74), (.96, .96, .95)
LEAF, LIGHT_LEAF, BRICK, ROOF = (.27, .55, .24), (.42, .68, .28), (.68, .36, .27), (.72, .30, .22)
RED, INK = (.84, .22, .22), (.13, .16, .28)


class Builder:
    """Collects coloured solids, then shades them all with each other's shadows."""

    def __init__(self):
        self._surfaces, self._solids = [], []

    def block(self, low, high, colour, bevel=.015):
        low, high = vector(*low), vector(*high)
        self.add(*block((low + high) / 2 / SCALE, (high - low) / 2 / SCALE, bevel / SCALE), colour)

    def pole(self, path, radius, colour, sides=8):
        path = np.array(path, float) / SCALE
        solid = union(.001, *[limb(a, b, radius / SCALE, radius / SCALE) for a, b in zip(path, path[1:])])
        self.add(limb_rings(path, [radius / SCALE] * len(path), sides), solid, colour)

    def blob(self, shape, low, high, cell, colour):
        self.add(surface_of(shape, vector(*low) / SCALE, vector(*high) / SCALE, cell / SCALE, 8), shape, colour)

    def mesh(self, reach=.8):
        solid = union(.001, *self._solids)
        parts = []
        for surface, colour in self._surfaces:
            light = 1 - .8 * occlusion(surface, solid, reach / SCALE, rays=16)
            part = plain(surface, (*colour, 1))
            part.colours[:, 3] = light * light * .88 + .12
            parts.append(part)
        return joined(parts)

    def add(self, surface, solid, colour):
        self._surfaces.append((surface, colour))
        self._solids.append(solid)


def goal_frame():
    """The mouth is three tiles wide and stands over the origin; the net reaches back from it."""
    b = Builder()
    b.pole([(-1.5, 0, 0), (-1.5, 0, 1.3), (1.5, 0, 1.3), (1.5, 0, 0)], .045, WHITE, 10)
    for side in (-1.5, 1.5):
        b.pole([(side, 0, 1.28), (side, .34, 1.24), (side, .78, .02)], .018, STEEL, 6)
    b.pole([(-1.5, .78, .02), (1.5, .78, .02)], .018, STEEL, 6)
    return b.mesh()


def goal_net():
    """Panels of fine cells over the net picture; they sag a little between the bars."""
    profile = np.array([(0, 1.28), (.17, 1.245), (.34, 1.21), (.46, .80), (.60, .40), (.78, .02)])
    lengths = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(profile, axis=0), axis=1))])
    sheets = [_sheet(np.linspace(-1.5, 1.5, 9), profile, lengths)]
    for side in (-1.5, 1.5):
        rows = [(side, y, height * (1 - share)) for (y, height) in profile for share in (0, 1)]
        points = np.array(rows)
        uv = np.stack([points[:, 1], 1.3 - points[:, 2]], 1)
        triangles = np.concatenate([[(i, i + 1, i + 3), (i, i + 3, i + 2)] for i in range(0, len(rows) - 2, 2)])
        sheets.append((points, triangles, uv))
    meshes = []
    for points, triangles, uv in sheets:
        count = len(points)
        meshes.append(Mesh(points / SCALE, np.tile((0., 0, 1), (count, 1)), triangles, np.ones((count, 4)), uv / NET_SPAN))
    return joined(meshes)


NET_SPAN = 3.2                            # tiles that the net picture covers
NET_CELL = .1


def _sheet(across, profile, lengths):
    rows = []
    for x in across:
        sag = .05 * (1 - (x / 1.5) ** 2)
        rows += [(x, y + sag * min(i, len(profile) - 1 - i) / 3, z - sag * .4 * (i in (1, 2))) for i,
                 (y, z) in enumerate(profile)]
    uv = np.array([(x + 1.5, length) for x in across for length in lengths])
    n = len(profile)
    triangles = [t for c in range(len(across) - 1) for r in range(n - 1)
                 for t in ((c * n + r, c * n + r + 1, c * n + n + r + 1), (c * n + r, c * n + n + r + 1, c * n + n + r))]
    return np.array(rows), np.array(triangles), uv


def corner_flag():
    b = Builder()
    b.pole([(0, 0, 0), (0, 0, .72)], .013, WHITE, 6)
    b.block((.01, -.006, .50), (.26, .006, .70), RED, .004)
    return b.mesh()


def tree(height, crowns, colours):
    b = Builder()
    b.pole([(0, 0, 0), (.02, 0, height * .3), (0, .02, height * .62)], .085, DARK_WOOD, 7)
    for index, (x, y, z, radius) in enumerate(crowns):
        shape = union(.25, *[ball(vector(x + dx * radius, y + dy * radius, z + dz * radius) / SCALE, radius * size / SCALE)
                             for dx, dy, dz, size in ((0, 0, 0, .92), (.5, .1, -.2, .62), (-.45, -.25, -.15, .62),
                                                      (.1, -.45, .2, .55), (-.1, .4, .3, .55))])
        b.blob(shape, (x - 1.3 * radius, y - 1.3 * radius, z - 1.3 * radius),
               (x + 1.3 * radius, y + 1.3 * radius, z + 1.3 * radius),
               radius * .36, colours[index % len(colours)])
    return b.mesh(1.2)


def pine():
    b = Builder()
    b.pole([(0, 0, 0), (0, 0, .6)], .075, DARK_WOOD, 7)
    for base, radius, top in ((.42, .62, 1.15), (.85, .50, 1.55), (1.28, .36, 2.0)):
        heights = np.array([base, base + .06, base + .14, top])
        b.add(limb_rings([(0, 0, z / SCALE) for z in heights],
                         [radius * .7 / SCALE, radius / SCALE, radius * .92 / SCALE, .02], 10),
               limb((0, 0, base / SCALE + radius), (0, 0, top / SCALE), radius * .8 / SCALE, .02), (.20, .45, .30))
    return b.mesh(1.2)


def bush():
    b = Builder()
    shape = union(.15, *[ellipsoid(vector(x, y, .16) / SCALE, vector(r, r * .9, r * .85) / SCALE) for x, y,
                         r in ((-.22, 0, .24), (.05, .04, .30), (.30, -.03, .22))])
    b.blob(shape, (-.6, -.5, -.02), (.7, .5, .6), .11, LIGHT_LEAF)
    return b.mesh()


def plank_fence():
    b = Builder()
    for i in range(5):
        lift = .03 * ((i * 7) % 3)
        b.block((-.49 + i * .2, 0, .02), (-.33 + i * .2, .03, .58 + lift), PALE_WOOD if i % 2 else WOOD, .01)
    for z in (.15, .42):
        b.block((-.5, .03, z), (.5, .06, z + .07), DARK_WOOD, .008)
    return b.mesh()


def brick_wall():
    b = Builder()
    for course in range(6):
        shift = .125 if course % 2 else 0
        for i in range(5):
            left, right = max(-.5, -.625 + i * .25 + shift), min(.5, -.375 + i * .25 + shift)
            if right - left > .03:
                shade = .90 + .05 * ((course * 3 + i * 5) % 4)
                b.block((left + .006, 0, course * .12), (right - .006, .12, course * .12 + .112),
                        tuple(c * shade for c in BRICK), 0)
    b.block((-.5, .015, 0), (.5, .10, .72), CONCRETE, .004)
    b.block((-.5, -.03, .72), (.5, .15, .78), CONCRETE, .01)
    return b.mesh()


def house():
    b = Builder()
    b.block((-1.1, 0, 0), (1.1, 1.5, 1.35), (.93, .86, .72))
    for i in range(6):
        share = i / 6
        b.block((-1.25 + 1.1 * share, -.12, 1.32 + .14 * i), (1.25 - 1.1 * share, 1.62, 1.47 + .14 * i),
                tuple(c * (.92 + .08 * (i % 2)) for c in ROOF), .02)
    b.block((-.22, -.03, 0), (.22, .04, .82), DARK_WOOD)
    for x in (-.72, .72):
        b.block((x - .24, -.02, .50), (x + .24, .03, .98), WHITE)
        b.block((x - .19, -.035, .55), (x + .19, .02, .93), (.45, .66, .82), .008)
    b.block((.5, .6, 1.8), (.74, .84, 2.4), BRICK)
    return b.mesh(1.4)


def hay_bale():
    b = Builder()
    b.pole([(-.32, 0, .30), (-.30, 0, .30), (.30, 0, .30), (.32, 0, .30)], .30, (.90, .74, .34), 14)
    for x in (-.16, .16):
        b.pole([(x - .012, 0, .30), (x + .012, 0, .30)], .306, (.66, .50, .22), 14)
    return b.mesh()


def tyres():
    b = Builder()
    for i, (x, y) in enumerate(((0, 0), (.02, -.01), (-.015, .02))):
        b.pole([(x, y, .02 + i * .15), (x, y, .04 + i * .15), (x, y, .13 + i * .15), (x, y, .15 + i * .15)], .23,
               (.16, .17, .20) if i != 1 else (.92, .92, .90), 14)
    b.pole([(0, 0, .44), (0, 0, .462)], .12, (.07, .07, .09), 12)
    return b.mesh()


def street_lamp():
    b = Builder()
    b.pole([(0, 0, 0), (0, 0, .12)], .07, INK, 8)
    b.pole([(0, 0, .1), (0, 0, 2.1), (0, -.14, 2.26), (0, -.42, 2.3)], .028, INK, 7)
    b.block((-.09, -.60, 2.24), (.09, -.36, 2.32), INK)
    b.block((-.07, -.58, 2.21), (.07, -.38, 2.245), (1., .93, .66), .006)
    return b.mesh()


def floodlight():
    b = Builder()
    b.block((-.18, -.18, 0), (.18, .18, .2), CONCRETE)
    for x in (-.09, .09):
        b.pole([(x, 0, .1), (x * .6, 0, 4.6)], .03, STEEL, 6)
    for z in np.arange(.7, 4.4, .6):
        b.pole([(-.085, 0, z), (.075, 0, z + .5)], .014, STEEL, 5)
    b.block((-.75, -.02, 4.5), (.75, .06, 5.4), DARK_CONCRETE)
    for row in range(3):
        for column in range(5):
            x, z = -.56 + column * .28, 4.65 + row * .29
            b.block((x - .11, -.07, z - .11), (x + .11, -.01, z + .11), (1., .97, .84), 0)
    return b.mesh()


PROPS = {
    "CornerFlag": corner_flag,
    "Tree": lambda: tree(1.5, [(0, 0, 1.45, .62)], [LEAF]),
    "TreeLarge": lambda: tree(2.1, [(-.25, 0, 1.75, .62), (.38, .1, 2.1, .66)], [LEAF, LIGHT_LEAF]),
    "Pine": pine, "Bush": bush, "FencePlanks": plank_fence, "BrickWall": brick_wall, "House": house,
    "HayBale": hay_bale, "Tyres": tyres, "StreetLamp": street_lamp, "Floodlight": floodlight,
}
