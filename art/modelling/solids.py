"""Simple solids with few triangles: bevelled blocks and things turned on a lathe."""
import numpy as np

from .shapes import box, unit, vector
from .surface import Surface, face_normals, facing_out


def block(centre, half, bevel=.012):
    """A box with cut edges, which catch the light; or with sharp ones, for a quarter of the triangles."""
    centre, half = vector(*centre), vector(*half)
    if not bevel:
        return _sharp_block(centre, half), box(centre, half, 0)
    bevel = min(bevel, half.min() * .9)
    signs = np.array([(x, y, z) for x in (-1, 1) for y in (-1, 1) for z in (-1, 1)], float)
    # Each corner has one point a face: the face's own axis at full size, the two others drawn in.
    points = np.concatenate([signs * (half - bevel * (1 - np.eye(3)[axis])) for axis in range(3)])
    normals = np.concatenate([signs * np.eye(3)[axis] for axis in range(3)])

    def at(axis, corner):
        return axis * 8 + int((corner[0] > 0) * 4 + (corner[1] > 0) * 2 + (corner[2] > 0))

    triangles = []

    def quad(a, b, c, d):
        triangles.extend([(a, b, c), (a, c, d)])
    for axis in range(3):
        u, v = (axis + 1) % 3, (axis + 2) % 3
        for side in (-1, 1):
            corners = []
            for a, b in ((-1, -1), (1, -1), (1, 1), (-1, 1)):
                corner = np.zeros(3)
                corner[[axis, u, v]] = side, a, b
                corners.append(at(axis, corner))
            quad(*corners)
        for a in (-1, 1):
            for b in (-1, 1):
                ends = np.zeros((2, 3))
                ends[:, u], ends[:, v], ends[:, axis] = a, b, (-1, 1)
                quad(at(u, ends[0]), at(u, ends[1]), at(v, ends[1]), at(v, ends[0]))
    triangles += [(at(0, s), at(1, s), at(2, s)) for s in signs]
    return facing_out(Surface(points + centre, normals, np.array(triangles))), box(centre, half, bevel)


def _sharp_block(centre, half):
    triangles = []
    for axis in range(3):
        one, two = 1 << (axis + 1) % 3, 1 << (axis + 2) % 3
        for side in (0, 1 << axis):
            triangles += [(side, side + one, side + one + two), (side, side + one + two, side + two)]
    corners = np.array([(i & 1, i >> 1 & 1, i >> 2) for i in range(8)]) * 2. - 1
    surface = facing_out(Surface(corners * half, corners, np.array(triangles)))
    face = unit(face_normals(surface.points, surface.triangles))
    # Both triangles of a side share their points.
    points, triangles, normals = [], [], []
    for first in range(0, 12, 2):
        used, numbers = np.unique(surface.triangles[first:first + 2], return_inverse=True)
        triangles.append(numbers.reshape(2, 3) + len(points) * 4)
        points.append(surface.points[used] + centre)
        normals.append(np.tile(face[first], (4, 1)))
    return Surface(np.concatenate(points), np.concatenate(normals), np.concatenate(triangles))


def limb_rings(path, radii, sides, closed=(True, True)):
    """A tube along a path, closed at its start and end unless told otherwise; a radius may be a (across, along y) pair."""
    path = np.array(path, float)
    ahead = unit(np.gradient(path, axis=0))
    start = np.where(np.abs(ahead[:, 1:2]) < .9, (0, 1, 0), (1, 0, 0))
    across = unit(np.cross(start, ahead))
    depth = np.cross(ahead, across)
    angle = np.arange(sides) * 2 * np.pi / sides
    size = np.array([np.broadcast_to(r, 2) for r in radii], float)
    rings = (path[:, None] + across[:, None] * (np.cos(angle) * size[:, :1])[..., None]
             + depth[:, None] * (np.sin(angle) * size[:, 1:])[..., None])
    points = np.concatenate([rings.reshape(-1, 3), path[[0, -1]][list(closed)]])
    count, triangles = len(path), []
    for ring in range(count - 1):
        for i in range(sides):
            a, b = ring * sides + i, ring * sides + (i + 1) % sides
            triangles += [(a, b, b + sides), (a, b + sides, a + sides)]
    for i in range(sides):
        a, b, last = i, (i + 1) % sides, (count - 1) * sides
        triangles += [(b, a, count * sides)] * closed[0] + [(last + a, last + b, len(points) - 1)] * closed[1]
    return smooth(points, np.array(triangles))


def smooth(points, triangles):
    """A surface whose normals are the means of the faces around each point."""
    face = face_normals(points, triangles)
    normals = np.zeros_like(points)
    for i in range(3):
        np.add.at(normals, triangles[:, i], face)
    surface = Surface(points, unit(normals), triangles)
    if ((points - points.mean(0)) * normals).sum() < 0:
        surface = Surface(points, -surface.normals, triangles[:, ::-1])
    return surface
