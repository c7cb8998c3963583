"""The match ball: white, with twelve dark stars that hold a golden heart."""
import numpy as np

from .mesh import joined, plain
from .shapes import ball, unit, vector
from .surface import cut, surface_of

RADIUS = .24                              # 0.12 tiles
CELL = .040
WHITE, INK, GOLD = (.97, .97, .95), (.10, .13, .30), (1., .72, .16)
GOLDEN = (1 + 5 ** .5) / 2
CENTRES = unit(np.array([np.roll((0, a, b * GOLDEN), turn) for turn in range(3) for a in (-1, 1) for b in (-1, 1)], float))


def star(reach, wave):
    """Below 0 inside a five-pointed patch round each centre; its points look at the neighbouring patches."""
    def distance(points):
        ray = unit(points)
        near = CENTRES[np.argmax(ray @ CENTRES.T, axis=1)]
        neighbour = CENTRES[np.argsort(-near @ CENTRES.T, axis=1, kind="stable")[:, 1]]
        across = unit(neighbour - (neighbour * near).sum(1, keepdims=True) * near)
        along = np.cross(near, across)
        angle = np.arctan2((ray * along).sum(1), (ray * across).sum(1))
        away = np.arccos(np.clip((ray * near).sum(1), -1, 1))
        return (away - reach - wave * np.cos(5 * angle)) * RADIUS
    return distance


def ball_mesh():
    shape = ball(vector(0, 0, 0), RADIUS)
    surface = surface_of(shape, (-.3,) * 3, (.3,) * 3, CELL)
    patch, heart = star(.335, .07), star(.15, 0)
    for line in (patch, heart):
        surface = cut(surface, shape, line, CELL * .5)
    middle = surface.points[surface.triangles].mean(1)
    in_patch, in_heart = patch(middle) < 0, heart(middle) < 0
    return joined([plain(surface.keep(surface.triangles[chosen]), (*colour, 1)) for chosen, colour in
                   ((~in_patch, WHITE), (in_patch & ~in_heart, INK), (in_heart, GOLD))])
