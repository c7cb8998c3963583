"""Signed distance functions: each takes an array of points and says how far they lie outside a shape.

Axes while modelling: x to the figure's left, -y to its front, z up.
"""
import numpy as np


def vector(*values):
    return np.array(values, float)


def unit(vectors):
    return vectors / np.maximum(np.linalg.norm(vectors, axis=-1, keepdims=True), 1e-9)


def ellipsoid(centre, radii):
    centre, radii = vector(*centre), vector(*radii)

    def distance(points):
        scaled = (points - centre) / radii
        length = np.linalg.norm(scaled, axis=1)
        slope = np.linalg.norm(scaled / radii, axis=1)
        return length * (length - 1) / np.maximum(slope, 1e-9)
    return distance


def ball(centre, radius):
    return ellipsoid(centre, (radius, radius, radius))


def limb(start, end, start_radius, end_radius):
    """A round-ended cone."""
    start, end = vector(*start), vector(*end)
    axis = end - start

    def distance(points):
        along = np.clip((points - start) @ axis / (axis @ axis), 0, 1)
        radius = start_radius + (end_radius - start_radius) * along
        return np.linalg.norm(points - start - along[:, None] * axis, axis=1) - radius
    return distance


def tube(start, end, start_radius, end_radius, softness=.012):
    """A flat-ended cone with soft edges."""
    start, end = vector(*start), vector(*end)
    length = np.linalg.norm(end - start)
    axis = (end - start) / length

    def distance(points):
        along = (points - start) @ axis
        radius = start_radius + (end_radius - start_radius) * np.clip(along / length, 0, 1)
        side = np.linalg.norm(points - start - along[:, None] * axis, axis=1) - radius
        return smooth_max(side, np.abs(along - length / 2) - length / 2, softness)
    return distance


def loft(heights, widths, depths, softness=.02):
    """An upright body with an elliptic section; its half width and half depth follow the height."""
    def distance(points):
        z = points[:, 2]
        width, depth = np.interp(z, heights, widths), np.interp(z, heights, depths)
        side = (np.hypot(points[:, 0] / width, points[:, 1] / depth) - 1) * np.minimum(width, depth)
        return smooth_max(smooth_max(side, heights[0] - z, softness), z - heights[-1], softness)
    return distance


def box(centre, half, rounding):
    centre, half = vector(*centre), vector(*half) - rounding

    def distance(points):
        q = np.abs(points - centre) - half
        return np.linalg.norm(np.maximum(q, 0), axis=1) + np.minimum(q.max(1), 0) - rounding
    return distance


def half_space(normal, offset):
    """Everything on the side that the normal points away from."""
    normal = vector(*normal)
    length = np.linalg.norm(normal)
    return lambda points: (points @ normal - offset) / length


def smooth_min(a, b, softness):
    blend = np.maximum(softness - np.abs(a - b), 0) / softness
    return np.minimum(a, b) - blend * blend * softness / 4


def smooth_max(a, b, softness):
    return -smooth_min(-a, -b, softness)


def union(softness, *shapes):
    def distance(points):
        result = shapes[0](points)
        for shape in shapes[1:]:
            result = smooth_min(result, shape(points), softness)
        return result
    return distance


def common(softness, *shapes):
    return inverse(union(softness, *map(inverse, shapes)))


def inverse(shape):
    return lambda points: -shape(points)


def grown(shape, by):
    return lambda points: shape(points) - by


def mirrored(shape):
    """The shape on the figure's left, and its twin on the right."""
    return lambda points: shape(points * (1, 1, 1) + (np.abs(points) - points) * (1, 0, 0))


def gradient(shape, points, step=.002):
    ahead = [shape(points + offset) - shape(points - offset) for offset in np.eye(3) * step]
    return np.stack(ahead, 1) / (2 * step)
