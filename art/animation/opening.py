"""How prizes open. Something inside wants out: two hops, a held breath, and the top flies off after 1.1 seconds."""
import numpy as np

from modelling.gltf import SCALE
from modelling.rewards import BAG_BONES, TROPHY_BONES
from modelling.skeleton import times, turn

from .clip import FRAMES_A_SECOND
from .tracks import Track

FRONT, UP, SIDE = (0, 1, 0), (0, 0, 1), (1, 0, 0)

# Height over width: below 0 it is squashed, above 0 stretched.
HOPS = {0: 0, .10: -.16, .24: .13, .38: -.15, .50: .02, .60: -.17, .75: .15, .89: -.16, .97: -.05, 1.10: -.26, 1.20: .34, 1.36: -.10, 1.52: .08,
        1.66: -.05, 1.80: .05, 1.94: -.04, 2.08: .04, 2.24: -.04, 2.45: .02, 2.7: -.03, 3.2: -.03}
LIFTS = {0: 0, .10: 0, .24: .50, .38: 0, .60: 0, .75: .72, .89: 0, 1.10: 0, 1.22: .22, 1.36: 0, 3.2: 0}
LEANS = {0: 0, .10: -3, .24: 8, .38: 0, .60: 4, .75: -10, .89: 0, .95: 3, .99: -3, 1.03: 3.5, 1.07: -3.5, 1.10: 0, 1.4: 0, 3.2: 0}
# What flies off the top.
LEAVES = {0: 0, 1.12: 0, 1.26: 1.6, 1.72: 9, 3.2: 9}


class Opening:
    def __init__(self, **keys):
        self._tracks = {name: Track([*track.items()]) for name, track in keys.items()}

    def __getattr__(self, name):
        return lambda time: float(self._tracks[name].at(time)[0])


BAG = Opening(
    hop=HOPS, lift=LIFTS, lean=LEANS, leave=LEAVES,
    belly={0: 1, .9: 1, 1.09: 1.14, 1.2: .97, 1.5: 1.04, 3.2: 1.03},
    neck={0: 1, .9: 1, 1.09: 1.15, 1.21: 3.6, 1.42: 2.7, 1.6: 3.1, 1.9: 2.9, 3.2: 2.85},
    frill={0: 1, 1.09: .9, 1.21: 1.95, 1.42: 1.35, 1.6: 1.65, 1.9: 1.5, 3.2: 1.5},
    bow={0: 1, .9: 1, 1.06: 1.12, 1.12: .85, 1.19: 1.35, 1.6: 1.2, 3.2: 1.2})

BAG_WAITS = Opening(
    hop={0: 0, .5: .025, 1.0: 0, 1.3: -.06, 1.42: .06, 1.55: -.05, 1.7: .015, 2: 0}, lift={0: 0, 1.3: 0, 1.42: .12, 1.55: 0, 2: 0},
    lean={0: 0, 1.3: 0, 1.42: 3, 1.55: 0, 2: 0}, leave={0: 0}, belly={0: 1, .5: 1.02, 1: 1, 2: 1}, neck={0: 1}, frill={0: 1}, bow={0: 1})

TROPHY = Opening(hop={time: value * .45 for time, value in HOPS.items()}, lift=LIFTS, lean=LEANS, leave=LEAVES,
                 lid={0: 0, .89: 0, .95: .05, .99: 0, 1.03: .07, 1.07: 0, 1.1: .05, 1.12: 0, 3.2: 0})

TROPHY_WAITS = Opening(hop={0: 0, 1: .012, 2: 0}, lift={0: 0}, lean={0: 0}, leave={0: 0}, lid={0: 0})


def _base(opening, time):
    """Place, rotation and size of the whole thing, which stands on the ground."""
    size = 1 + opening.hop(time)
    return (0, 0, opening.lift(time)), turn(FRONT, opening.lean(time)), (size ** -.5, size ** -.5, size)


def bag_pose(opening, time):
    widths = {"belly": opening.belly(time), "shoulder": 1 + .35 * (opening.neck(time) - 1) / 2.6, "neck": opening.neck(time), "frill": opening.frill(time)}
    yield _base(opening, time)
    for name, width in widths.items():
        # An open neck sinks: the cloth that was gathered now lies in the mouth.
        sinks = (opening.neck(time) - 1) * {"neck": .03, "frill": .11}.get(name, 0)
        yield (0, 0, BAG_BONES[name] - sinks), turn(UP, 0), (width, width, 1)
    away, size = opening.leave(time), opening.bow(time)
    yield (.16 * away, -.24 * away, BAG_BONES["bow"] + away), times(turn(FRONT, 60 * away), turn(SIDE, -35 * away)), (size, size, size)


def trophy_pose(opening, time):
    yield _base(opening, time)
    yield (0, 0, TROPHY_BONES["cup"]), turn(UP, 0), (1, 1, 1)
    away = opening.leave(time)
    yield (-.2 * away, -.2 * away, TROPHY_BONES["lid"] + away + opening.lid(time)), times(turn(FRONT, -50 * away), turn(SIDE, 40 * away)), (1, 1, 1)


def add_clip(glb, name, pose, opening, length):
    stamps = np.linspace(0, length, round(length * FRAMES_A_SECOND) + 1)
    frames = [[*pose(opening, time)] for time in stamps]
    places, rotations, sizes = (np.array([[bone[part] for bone in frame] for frame in frames], float) for part in range(3))
    glb.add_free_clip(name, stamps, places / SCALE, rotations, sizes)
