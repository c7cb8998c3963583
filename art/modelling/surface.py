"""Turns distance functions into clean, even meshes."""
from dataclasses import dataclass, replace

import numpy as np

from .shapes import gradient, unit, vector


@dataclass(frozen=True)
class Surface:
    points: np.ndarray
    normals: np.ndarray
    triangles: np.ndarray

    def keep(self, triangles):
        """The same surface with only some triangles, and only the points that these use."""
        used = np.unique(triangles)
        number = np.zeros(len(self.points), int)
        number[used] = np.arange(len(used))
        return Surface(self.points[used], self.normals[used], number[triangles])

    def without_buried(self, solid, depth):
        """Drops what lies deep inside another shape and can't be seen."""
        buried = solid(self.points) < -depth
        return self.keep(self.triangles[~buried[self.triangles].all(1)])


def surface_of(shape, low, high, cell, smoothing=12):
    """Surface nets, then tangential smoothing; the normals come from the function itself."""
    low, high = vector(*low), vector(*high)
    counts = np.ceil((high - low) / cell).astype(int) + 1
    grid = np.stack(np.meshgrid(*[np.arange(n) for n in counts], indexing="ij"), -1).reshape(-1, 3)
    values = shape(low + cell * grid).reshape(counts)

    number, corners = _cell_points(values)
    quads = _quads(values < 0, number)
    points = _on_surface(shape, low + cell * corners, cell)
    points = _even_out(shape, points, quads, cell, smoothing)
    return Surface(points, unit(gradient(shape, points, .004)), _split(points, quads))


def _cell_points(values):
    """One point in each cell that the surface crosses: the mean of the crossings of its edges."""
    cells = np.array(values.shape) - 1
    total, crossings = np.zeros((*cells, 3)), np.zeros(cells)
    for axis in range(3):
        start = np.moveaxis(values, axis, 0)[:-1]
        end = np.moveaxis(values, axis, 0)[1:]
        crossed = (start < 0) != (end < 0)
        share = np.where(crossed, start / np.where(crossed, start - end, 1), 0)
        place = np.stack(np.indices(start.shape), -1).astype(float)
        place[..., 0] += share
        place = np.moveaxis(np.moveaxis(place, 0, axis), -1, 0)
        crossed = np.moveaxis(crossed, 0, axis)
        other = [a for a in range(3) if a != axis]
        order = [[axis, *other].index(a) for a in range(3)]
        place = np.stack([place[o] for o in order], -1)
        for first in (0, 1):
            for second in (0, 1):
                window = [slice(None)] * 3
                window[other[0]] = slice(first, first + cells[other[0]])
                window[other[1]] = slice(second, second + cells[other[1]])
                window = tuple(window)
                total += np.where(crossed[window][..., None], place[window], 0)
                crossings += crossed[window]
    found = crossings > 0
    number = -np.ones(cells, int)
    number[found] = np.arange(found.sum())
    return number, total[found] / crossings[found][:, None]


def _quads(inside, number):
    """One quad around each grid edge that leaves the shape."""
    quads = []
    for axis in range(3):
        second, third = (axis + 1) % 3, (axis + 2) % 3
        near, far = [slice(1, -1)] * 3, [slice(1, -1)] * 3
        near[axis], far[axis] = slice(0, -1), slice(1, None)
        a, b = inside[tuple(near)], inside[tuple(far)]
        around = np.zeros((4, 3), int)
        around[0, [second, third]] = -1
        around[1, third] = around[3, second] = -1
        for leaving, order in ((a & ~b, 1), (~a & b, -1)):
            edges = np.argwhere(leaving) + 1
            edges[:, axis] -= 1
            corners = edges[:, None] + around[::order]
            quads.append(number[tuple(np.moveaxis(corners, -1, 0))])
    return np.concatenate(quads)


def _on_surface(shape, points, cell):
    for _ in range(3):
        points = _nearer(shape, points, cell)
    return points


def _nearer(shape, points, longest=np.inf):
    """One step towards the place where `shape` is 0."""
    slope = gradient(shape, points)
    step = np.clip(shape(points), -longest, longest) / np.maximum((slope * slope).sum(1), .1)
    return points - step[:, None] * slope


def _even_out(shape, points, quads, cell, rounds):
    edges = np.concatenate([quads[:, [i, (i + 1) % 4]] for i in range(4)])
    edges = np.unique(np.sort(edges, 1), axis=0)
    neighbours = np.bincount(edges.ravel(), minlength=len(points))[:, None]
    for _ in range(rounds):
        mean = np.zeros_like(points)
        np.add.at(mean, edges[:, 0], points[edges[:, 1]])
        np.add.at(mean, edges[:, 1], points[edges[:, 0]])
        move = (mean / neighbours - points) * .6
        normal = unit(gradient(shape, points))
        points = _on_surface(shape, points + move - (move * normal).sum(1)[:, None] * normal, cell)
    return points


def _split(points, quads):
    """Cuts each quad along its shorter diagonal."""
    corner = points[quads]
    first = np.linalg.norm(corner[:, 0] - corner[:, 2], axis=1)
    second = np.linalg.norm(corner[:, 1] - corner[:, 3], axis=1)
    quads = np.where((first <= second)[:, None], quads, np.roll(quads, -1, axis=1))
    return np.concatenate([quads[:, [0, 1, 2]], quads[:, [0, 2, 3]]])


def open_edges(surface):
    edges = np.concatenate([surface.triangles[:, [i, (i + 1) % 3]] for i in range(3)])
    known = {tuple(edge) for edge in edges}
    return np.array([edge for edge in edges if (edge[1], edge[0]) not in known])


def finer_edge(surface, shape, line, longest):
    """Halves the long pieces of the open edge, so that it follows the curve of `line` where triangles are few."""
    edges = open_edges(surface)
    edges = edges[np.linalg.norm(np.diff(surface.points[edges], axis=1)[:, 0], axis=1) > longest]
    middles = surface.points[edges].mean(1)
    for _ in range(4):
        for target in (line, shape):
            middles = _nearer(target, middles)
    number = {tuple(edge): len(surface.points) + i for i, edge in enumerate(edges)}
    triangles = []
    for triangle in surface.triangles:
        pieces = [tuple(triangle)]
        for i in range(3):
            a, b = triangle[i], triangle[(i + 1) % 3]
            if (a, b) in number:
                middle = number[a, b]
                pieces = [new for piece in pieces for new in _halved(piece, a, b, middle)]
        triangles += pieces
    points = np.concatenate([surface.points, middles])
    return Surface(points, unit(gradient(shape, points, .004)), np.array(triangles))


def _halved(triangle, a, b, middle):
    if a not in triangle or b not in triangle:
        return [triangle]
    return [tuple(middle if corner == old else corner for corner in triangle) for old in (a, b)]


def rolled_edge(surface, line, ground, steps):
    """Bends the open edge of a surface, which lies where `line` is 0, down into the ground in a round lip."""
    edges = open_edges(surface)
    rim = np.unique(edges)
    number = np.zeros(len(surface.points), int)
    number[rim] = np.arange(len(rim))

    top, up = surface.points[rim], unit(gradient(ground, surface.points[rim], .004))
    slope = gradient(line, top, .004)
    out = unit(slope - (slope * up).sum(1)[:, None] * up)
    half = (ground(top)[:, None] + .030) / 2
    width = np.minimum(half * .8, .024)
    points, normals, triangles = [surface.points], [surface.normals], [surface.triangles]
    above = rim
    for step in range(1, steps + 1):
        turn = np.pi * step / steps * .94
        points.append(top + out * width * np.sin(turn) - up * half * (1 - np.cos(turn)))
        normals.append(unit(out * np.sin(turn) / width + up * np.cos(turn) / half))
        below = len(surface.points) + (step - 1) * len(rim) + np.arange(len(rim))
        a, b = number[edges].T
        triangles += [np.stack([above[b], above[a], below[a]], 1), np.stack([above[b], below[a], below[b]], 1)]
        above = below
    return Surface(np.concatenate(points), np.concatenate(normals), np.concatenate(triangles))


def ring(centre, out, up, half_width, thickness, steps=28, sides=6):
    """An exact closed band for thin things that a distance function would leave ragged: hems and collars.

    `centre` and `out` take an array of angles.
    """
    angle = np.arange(steps) * 2 * np.pi / steps
    around = np.arange(sides) * 2 * np.pi / sides
    middle, outward = centre(angle), unit(out(angle))
    upward = unit(np.broadcast_to(vector(*up), outward.shape))
    across, along = np.cos(around)[None, :, None], np.sin(around)[None, :, None]
    points = middle[:, None] + outward[:, None] * thickness * across + upward[:, None] * half_width * along
    normals = unit(outward[:, None] * across / thickness + upward[:, None] * along / half_width)

    i, j = np.meshgrid(np.arange(steps), np.arange(sides), indexing="ij")
    a, b = i * sides + j, (i + 1) % steps * sides + j
    c, d = (i + 1) % steps * sides + (j + 1) % sides, i * sides + (j + 1) % sides
    triangles = np.concatenate([np.stack(t, -1).reshape(-1, 3) for t in ((a, b, c), (a, c, d))])
    points, normals = points.reshape(-1, 3), normals.reshape(-1, 3)
    return facing_out(Surface(points, normals, triangles))


def circle(centre, axis, radius, squeeze=1.):
    """(centre, out, up) for `ring`."""
    centre, axis = vector(*centre), unit(vector(*axis))
    across = unit(np.cross(axis, (0, 1, 0)))
    along = np.cross(axis, across) * squeeze

    def out(angle):
        return np.cos(angle)[:, None] * across + np.sin(angle)[:, None] * along
    return (lambda angle: centre + radius * out(angle)), out, axis


def face_normals(points, triangles):
    """As long as twice the triangle's area."""
    corner = points[triangles]
    return np.cross(corner[:, 1] - corner[:, 0], corner[:, 2] - corner[:, 0])


def facing_out(surface):
    face = face_normals(surface.points, surface.triangles)
    wrong = (face * surface.normals[surface.triangles].mean(1)).sum(1) < 0
    triangles = surface.triangles.copy()
    triangles[wrong] = triangles[wrong][:, ::-1]
    return replace(surface, triangles=triangles)


def cut(surface, shape, line, cell):
    """Splits triangles along `line(points) == 0`, so that a texture can change there without a ragged edge."""
    side = line(surface.points)
    slope = gradient(line, surface.points)
    near = np.abs(side) < .3 * cell
    points = surface.points - np.where(near, side / np.maximum((slope * slope).sum(1), .1), 0)[:, None] * slope
    side = np.where(near, 0, side)

    added, triangles, known = [], [], {}

    def crossing(a, b):
        key = (min(a, b), max(a, b))
        if key not in known:
            share = side[a] / (side[a] - side[b])
            known[key] = len(points) + len(added)
            added.append(points[a] + share * (points[b] - points[a]))
        return known[key]

    for triangle in surface.triangles:
        signs = np.sign(side[triangle])
        if signs.min() >= 0 or signs.max() <= 0:
            triangles.append(triangle)
            continue
        lone = next(i for i in range(3) if signs[i] and (signs == signs[i]).sum() == 1)
        a, b, c = np.roll(triangle, -lone)
        if side[b] == 0:
            middle = crossing(a, c)
            triangles += [(a, b, middle), (middle, b, c)]
        elif side[c] == 0:
            middle = crossing(a, b)
            triangles += [(a, middle, c), (middle, b, c)]
        else:
            first, second = crossing(a, b), crossing(a, c)
            triangles += [(a, first, second), (first, b, c), (first, c, second)]
    points = np.concatenate([points, np.array(added).reshape(-1, 3)])
    return Surface(points, unit(gradient(shape, points, .004)), np.array(triangles))
