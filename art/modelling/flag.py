"""A supporter's flag on a pole, and two shapes: swung between them, the cloth ripples."""
import numpy as np

from .mesh import joined, plain
from .shapes import vector
from .solids import limb_rings
from .surface import Surface

FIRST, SECOND, POLE = (1, 0, 0, 1), (0, 1, 0, 1), (0, 0, 1, .9)
HAND, TOP = 1.0, 2.45
LENGTH, HEIGHT, COLUMNS = 1.2, .84, 4
RIPPLE = .11


def flag():
    """The mesh, and the offsets of its shapes by name. It starts beside its owner's head."""
    pole = plain(limb_rings([(0, 0, HAND), (0, 0, TOP + .05)], [.022, .022], 3), POLE)
    mesh = joined([pole, *[_quarter(across, down) for across in (0, 1) for down in (0, 1)]])
    way = mesh.points[:, 0] / LENGTH * (np.arange(len(mesh.points)) >= len(pole.points))
    shapes = {name: np.outer(way * wave(way * 2 * np.pi), (0, RIPPLE, .35 * RIPPLE)) for name, wave in
              (("RippleOut", np.sin), ("RippleBack", np.cos))}
    return mesh, shapes


def _quarter(across, down):
    """Both sides of a quarter: neighbours differ in colour."""
    high = TOP - HEIGHT / 2 * vector(down, down + 1)
    points = np.array([(x, 0, z - .12 * x) for x in LENGTH / 2 * np.linspace(across, across + 1, COLUMNS) for z in high])
    front = np.array([triangle for i in range(0, 2 * COLUMNS - 2, 2) for triangle in ((i, i + 1, i + 3), (i, i + 3, i + 2))])
    # Light comes through cloth: both sides look up a little.
    sides = [Surface(points, np.tile(vector(0, side * .8, .6), (len(points), 1)), triangles)
             for side, triangles in ((-1, front), (1, front[:, ::-1]))]
    return joined([plain(side, FIRST if across == down else SECOND) for side in sides])
