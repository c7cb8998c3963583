"""Meshes ready to be written: surfaces with texture places, bone weights and ambient occlusion."""
from dataclasses import dataclass

import numpy as np

from .shapes import unit


@dataclass(frozen=True)
class Mesh:
    points: np.ndarray
    normals: np.ndarray
    triangles: np.ndarray
    colours: np.ndarray
    uv: np.ndarray | None = None
    weights: np.ndarray | None = None


def joined(meshes):
    start = np.cumsum([0] + [len(m.points) for m in meshes])

    def column(name):
        values = [getattr(m, name) for m in meshes]
        return None if values[0] is None else np.concatenate(values)
    triangles = np.concatenate([m.triangles + s for m, s in zip(meshes, start)])
    return Mesh(column("points"), column("normals"), triangles, column("colours"), column("uv"), column("weights"))


def plain(surface, colour, uv=None, weights=None):
    colours = np.tile(np.array(colour, float), (len(surface.points), 1))
    return Mesh(surface.points, surface.normals, surface.triangles, colours, uv, weights)


def shaded(surface, solid, reach, uv=None, weights=None):
    """Stores how much sky each point sees past `solid` as a grey vertex colour."""
    light = 1 - .95 * occlusion(surface, solid, reach)
    colours = np.stack([light, light, light, np.ones_like(light)], 1)
    return Mesh(surface.points, surface.normals, surface.triangles, colours, uv, weights)


def occlusion(surface, solid, reach, rays=32):
    """A ray counts as blocked by how close it passes to the solid, compared with the way it has come."""
    across = unit(np.cross(surface.normals, np.where(np.abs(surface.normals[:, :1]) < .7, (1, 0, 0), (0, 1, 0))))
    along = np.cross(surface.normals, across)
    start = surface.points + surface.normals * .008
    blocked = np.zeros(len(start))
    for i in range(rays):
        share = (i + .5) / rays
        angle, radius = i * 2.399963, np.sqrt(share)
        ray = (np.cos(angle) * radius * across + np.sin(angle) * radius * along
               + np.sqrt(1 - share) * surface.normals)
        free = np.ones(len(start))
        for step in (.12, .3, .6, 1.):
            gap = solid(start + ray * reach * step) / (reach * step)
            free = np.minimum(free, np.clip(.5 + 4 * gap, step * step, 1))
        blocked += 1 - free
    return blocked / rays
