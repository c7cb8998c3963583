"""What prizes come in: the bag with its bow, the cup with its lid, the cards that fly out, and the stand below.

Sizes here are in tiles; fronts look to -y.
"""
import numpy as np

from animation.tracks import Track

from .gltf import SCALE
from .mesh import Mesh, joined
from .shapes import common, inverse, limb, unit, union, vector
from .solids import limb_rings, smooth
from .surface import face_normals, surface_of

# Half width and height of the cloth from the middle of its floor up to the frill, and back down inside.
CLOTH = [(0, 0), (.60, 0), (.98, .07), (1.22, .36), (1.27, .76), (1.15, 1.16), (.86, 1.50), (.50, 1.74), (.30, 1.87), (.40, 2.0),
         (.62, 2.19), (.80, 2.38), (.77, 2.41), (.58, 2.2), (.36, 2.0), (.26, 1.87), (.46, 1.70), (.80, 1.44), (1.08, 1.1), (1.18, .75),
         (1.10, .4), (.55, .16), (0, .14)]
LIP = 11                                  # the place of the frill's edge in the list
BAG_BONES = {"base": 0, "belly": .72, "shoulder": 1.40, "neck": 1.87, "frill": 2.36, "bow": 1.87}
TROPHY_BONES = {"base": 0, "cup": .62, "lid": 2.12}


def lathe(profile, sides, steps, pleats=lambda share, angle: 0):
    """Turns a profile round the upright axis. Pictures run once round it, their middle in front, and up from 0 to 1."""
    lengths = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(profile, axis=0), axis=1))])
    line = Track([*zip(lengths / lengths[-1], map(tuple, profile))])
    share, angle = np.meshgrid(np.linspace(0, 1, steps), np.linspace(-np.pi, np.pi, sides + 1), indexing="ij")
    outline = np.array([line.at(s) for s in share[:, 0]])
    radius = outline[:, :1] * (1 + pleats(share, angle) * np.ones_like(angle))
    points = np.stack([radius * np.sin(angle), -radius * np.cos(angle), np.broadcast_to(outline[:, 1:], radius.shape)], -1)
    a = np.arange(steps * (sides + 1)).reshape(steps, sides + 1)
    corners = [side.ravel() for side in (a[:-1, :-1], a[:-1, 1:], a[1:, 1:], a[1:, :-1])]
    triangles = np.concatenate([np.stack([corners[0], *corners[i:i + 2]], -1) for i in (1, 2)])
    points = points.reshape(-1, 3)
    faces = face_normals(points, triangles)
    normals = np.zeros_like(points)
    for i in range(3):
        np.add.at(normals, triangles[:, i], faces)
    # The first and the last column are one seam.
    grid = normals.reshape(steps, sides + 1, 3)
    grid[:, 0] = grid[:, -1] = grid[:, 0] + grid[:, -1]
    uv = np.stack([angle / (2 * np.pi) + .5, 1 - share], -1).reshape(-1, 2)
    return points, unit(normals), triangles, uv, share.ravel(), angle.ravel()


def _mesh(points, normals, triangles, light, uv=None, weights=None):
    colours = np.stack([light, light, light, np.ones_like(light)], 1)
    return Mesh(points / SCALE, normals, triangles, colours, uv, weights)


def _held(points, bone, bones):
    weights = np.zeros((len(points), len(bones)))
    weights[:, list(bones).index(bone)] = 1
    return weights


def _bound(heights, bones, names):
    """Shares each height between the bones below and above it."""
    weights = np.zeros((len(heights), len(bones)))
    for name in names:
        index = list(bones).index(name)
        weights[:, index] = np.interp(heights, [bones[n] for n in names], [float(n == name) for n in names])
    return weights


def bag_cloth():
    """Twelve pleats run from the tied neck into the frill, and fade out down the belly."""
    lengths = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(CLOTH, axis=0), axis=1))]) / \
        np.linalg.norm(np.diff(CLOTH, axis=0), axis=1).sum()
    depth = np.interp
    folded = ([lengths[3], lengths[6], lengths[8], lengths[LIP], lengths[15], lengths[18]], [0, .07, .16, .11, .16, 0])

    def pleats(share, angle):
        lumps = .022 * np.sin(3 * angle + .8) + .014 * np.sin(5 * angle + 2.1)
        return depth(share, *folded) * np.cos(12 * angle) + lumps * np.interp(share, [0, lengths[4], lengths[7]], [0, 1, 0])
    points, normals, triangles, uv, share, angle = lathe(np.array(CLOTH, float), 96, 56, pleats)
    valley = np.interp(share, *folded) * (1 - np.cos(12 * angle)) / 2
    ground = np.interp(points[:, 2], [0, .5], [.45, 0])
    light = np.clip(1 - 2.6 * valley - ground * (share < lengths[5]) - .25 * (share > lengths[LIP + 1]), .2, 1)
    # The frill's edge waves.
    wave = np.interp(share, [lengths[8], lengths[LIP], lengths[14]], [0, 1, 0])
    points[:, 2] += wave * .05 * np.cos(6 * angle)
    return _mesh(points, normals, triangles, light, uv, _bound(points[:, 2], BAG_BONES, ("base", "belly", "shoulder", "neck", "frill")))


def bag_bow():
    """A cord round the neck with two round loops and two ends in front."""
    neck = BAG_BONES["neck"]

    def flat(shape, by=.55):
        """Seen from the front as it is, but thinner."""
        return lambda points: shape((points - (0, -.44, 0)) / (1, by, 1)) * by

    loops, holes = [], []
    for side in (-1, 1):
        far = (side * .60, 0, neck + .20)
        loops.append(limb((side * .05, 0, neck), far, .10, .27))
        holes.append(limb((side * .34, 0, neck + .10), far, .03, .13))
        loops.append(limb((side * .06, 0, neck), (side * .40, -.12, neck - .55), .07, .12))
    shape = common(.03, flat(union(.06, *loops)), inverse(flat(union(.02, *holes), 3)))
    shape = union(.04, shape, flat(limb((0, -.1, neck + .03), (0, -.1, neck - .03), .15, .15), .9))
    bow = surface_of(shape, (-1.05, -.85, neck - .85), (1.05, -.1, neck + .6), .045, 8)
    angle = np.linspace(0, 2 * np.pi, 33)[:-1]
    cord = limb_rings(np.stack([.375 * np.sin(angle), -.375 * np.cos(angle), np.full(32, neck)], 1)[[*range(32), 0]], [(.075, .075)] * 33, 10)
    parts = []
    for surface in (bow, cord):
        light = np.clip(.75 + .35 * surface.normals[:, 2], .5, 1)
        parts.append(_mesh(surface.points, surface.normals, surface.triangles, light, weights=_held(surface.points, "bow", BAG_BONES)))
    return joined(parts)


BASE = [(0, 0), (.74, 0), (.78, .05), (.76, .20), (.62, .25), (.58, .42), (.50, .46), (0, .46)]
CUP = [(0, .44), (.40, .45), (.36, .52), (.17, .62), (.14, .76), (.23, .84), (.17, .92), (.30, 1.0), (.66, 1.14), (.88, 1.44), (.97, 1.8), (1.02, 2.1),
       (1.07, 2.13), (1.05, 2.17), (.97, 2.15), (.90, 1.8), (.78, 1.45), (.5, 1.2), (0, 1.12)]
LID = [(0, 2.14), (.95, 2.15), (1.10, 2.16), (1.12, 2.21), (1.04, 2.27), (.86, 2.42), (.52, 2.56), (.16, 2.64), (.12, 2.72), (.20, 2.82), (.21, 2.92), (.12, 3.03),
       (0, 3.06)]


def _turned(profile, bone, steps=44, sides=64, dark_from=2.):
    points, normals, triangles, uv, share, _ = lathe(np.array(profile, float), sides, steps)
    light = np.clip(.82 + .25 * normals[:, 2], .4, 1) * np.where(share > dark_from, .5, 1)
    return _mesh(points, normals, triangles, light, uv, _held(points, bone, TROPHY_BONES))


def trophy_base():
    return _turned(BASE, "base", 30)


def trophy_cup():
    """With two ears, and a star on its front."""
    parts = [_turned(CUP, "cup", 60, dark_from=.66)]
    for side in (-1, 1):
        path = [(side * x, 0, z) for x, z in ((.78, 1.30), (1.04, 1.24), (1.34, 1.36), (1.48, 1.62), (1.40, 1.88), (1.18, 1.98), (.94, 1.92))]
        line = Track([*zip(np.linspace(0, 1, len(path)), path)])
        ear = limb_rings([line.at(s) for s in np.linspace(0, 1, 25)], [.085] * 25, 12)
        parts.append(_metal(ear, "cup"))
    return joined([_without_uv(part) for part in parts])


def trophy_star():
    return _metal(_star((0, -.93, 1.62), .33, .10, tilt=-.2), "cup")


def trophy_lid():
    return _without_uv(_turned(LID, "lid", 48))


def _metal(surface, bone):
    light = np.clip(.82 + .25 * surface.normals[:, 2], .4, 1)
    return _mesh(surface.points, surface.normals, surface.triangles, light, weights=_held(surface.points, bone, TROPHY_BONES))


def _without_uv(mesh):
    return Mesh(mesh.points, mesh.normals, mesh.triangles, mesh.colours, None, mesh.weights)


def _star(centre, size, depth, tilt=0.):
    """Five points with a ridge down each, like a sheriff's."""
    angle = np.arange(10) * np.pi / 5
    reach = np.where(np.arange(10) % 2 == 0, size, size * .52)
    rim = np.stack([reach * np.sin(angle), np.full(10, .0), reach * np.cos(angle)], 1)
    rim[:, 1] += tilt * rim[:, 2]
    points, triangles = [], []
    for i in range(10):
        triangles.append((len(points), len(points) + 1, len(points) + 2))
        points += [(0, -depth, 0), rim[i], rim[(i + 1) % 10]]
    points, triangles = np.array(points) + centre, np.array(triangles)
    surface = smooth(points, triangles)
    if surface.normals[:, 1].mean() > 0:
        surface = type(surface)(points, -surface.normals, triangles[:, ::-1])
    return surface


CARD_WIDTH, CARD_HEIGHT, CARD_DEPTH = .96, 1.32, .06


def card():
    """Its picture shows on both sides."""
    corner, steps = .13, 6
    half = vector(CARD_WIDTH, CARD_HEIGHT) / 2 - corner
    turns = np.linspace(0, np.pi / 2, steps)
    rim = np.concatenate([sign * half + corner * np.stack([np.cos(turns + start), np.sin(turns + start)], 1) for sign, start in
                          (((1, 1), 0), ((-1, 1), np.pi / 2), ((-1, -1), np.pi), ((1, -1), 1.5 * np.pi))])
    count = len(rim)
    points, normals, uv, triangles = [], [], [], []
    for side in (-1, 1):
        first = len(points)
        ring = np.insert(rim, 0, (0, 0), axis=0)
        points += [(x, side * CARD_DEPTH / 2, z) for x, z in ring]
        normals += [(0, side, 0)] * len(ring)
        uv += [(.5 - side * x / CARD_WIDTH, .5 - z / CARD_HEIGHT) for x, z in ring]
        triangles += [(first, first + 1 + i, first + 1 + (i + 1) % count)[::side] for i in range(count)]
    outward = np.stack([rim[:, 0] - np.clip(rim[:, 0], -half[0], half[0]), 0 * rim[:, 0], rim[:, 1] - np.clip(rim[:, 1], -half[1], half[1])], 1)
    for i in range(count):
        first, after = len(points), (i + 1) % count
        for at in (i, after):
            points += [(rim[at, 0], y * CARD_DEPTH / 2, rim[at, 1]) for y in (-1, 1)]
            normals += [outward[at]] * 2
            uv += [(.03, .5)] * 2
        triangles += [(first, first + 1, first + 2), (first + 2, first + 1, first + 3)]
    points, normals, triangles = np.array(points), unit(np.array(normals, float)), np.array(triangles)
    wrong = (face_normals(points, triangles) * normals[triangles].mean(1)).sum(1) < 0
    triangles[wrong] = triangles[wrong][:, ::-1]
    return _mesh(points, normals, triangles, np.ones(len(points)), np.array(uv))


def stand():
    """A round piece of pitch with a golden rim."""
    rings = [([(0, 0), (1.70, 0), (1.72, 0)], (.36, .72, .28)), ([(1.70, -.03), (1.72, .05), (1.80, .09), (1.89, .05), (1.91, -.06)], (1., .78, .25)),
             ([(1.87, -.06), (1.84, -.33), (1.72, -.48), (1.5, -.56)], (.24, .33, .72)), ([(1.5, -.56), (0, -.56)], (.13, .16, .35))]
    parts = []
    for profile, colour in rings:
        points, normals, triangles, uv, *_ = lathe(np.array(profile[::-1], float), 72, 10)
        mesh = _mesh(points, normals, triangles, np.ones(len(points)), uv)
        mesh.colours[:] = (*colour, 1)
        parts.append(mesh)
    return joined(parts)
