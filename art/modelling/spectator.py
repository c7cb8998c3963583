"""One spectator with few triangles, sitting, and what it takes to raise its hands, stand up or clap.

Vertex colours say what the game paints: red the shirt, green the trousers, blue the shoes, black skin, white hair, yellow
the scarf, magenta the cap and cyan a scarf held in both hands. These are for supporters: the game shows them or not.
"""
from dataclasses import replace
from functools import partial

import numpy as np

from animation.figure import Rig

from . import skeleton
from .mesh import joined, occlusion, plain
from .player import bone_weights
from .shapes import ellipsoid, union, vector
from .solids import limb_rings, smooth
from .surface import Surface

SKIN, SHIRT, TROUSERS, SHOES, HAIR = (0, 0, 0), (1, 0, 0), (0, 1, 0), (0, 0, 1), (1, 1, 1)
SCARF, CAP, HELD_SCARF = (1, 1, 0), (1, 0, 1), (0, 1, 1)
AT_ITS_END, BOTH, NEITHER = (False, True), (True, True), (False, False)   # where a part is closed
HELD_POINTS = 9                      # along its length, each twice
SEAT = {
    "hips": (0, 0, -.19), "lean": (-4, 0, 0), "chest": (10, 0, 0), "head": (-4, 0, 0),
    "footL": (.02, .19, 0), "footR": (.02, .19, 0),
    "handL": (.00, .22, -.235), "handR": (.00, .22, -.235),
}
STANDING = {"hips": (0, .17, -.01), "lean": (2, 0, 0), "chest": (0, 0, 0), "head": (-6, 0, 0),
            "handL": (.16, .10, -.27), "handR": (.16, .10, -.27)}
HANDS_UP = {"hips": (0, .06, -.11), "chest": (-6, 0, 0), "head": (-12, 0, 0),
            "handL": (.12, .04, .34), "handR": (.12, .04, .34)}
WAVING = {"hips": (0, .10, -.06), "chest": (-4, 0, 0), "head": (-10, 0, 0),
          "handL": (.17, .05, .32), "handR": (.15, .06, .33)}
CLAPPING = {"chest": (2, 0, 0), "head": (-8, 0, 0), "handL": (-.095, .26, .03), "handR": (-.095, .26, .03)}
STRETCH = {"upperArm": .05, "forearm": .18, "hand": .34}   # raised arms: the real ones hardly reach past such heads
CLAP_MEETS_AT = .6                   # of the shape; the game swings it round this weight


def spectator(detail=1.):
    """The mesh, and the offsets of its four shapes by name. With less detail its parts have fewer sides."""
    body = _resting_body(partial(_part, detail=detail))
    seated = _posed(body, SEAT)
    shapes = {
        "HandsUp": _posed(body, SEAT | HANDS_UP) - seated,
        "StandUp": _posed(body, SEAT | STANDING) - seated,
        "Waving": _posed(body, SEAT | WAVING) - seated,
        "Applause": (_posed(body, SEAT | CLAPPING) - seated) / CLAP_MEETS_AT,
    }
    return _finished(body, seated), shapes


def _resting_body(part):
    parts = [
        part([(0, 0, .46), (0, 0, .80), (0, 0, 1.0)], [(.17, .13), (.20, .14), (.10, .09)], 8, SHIRT, closed=NEITHER),
        part([(0, 0, .985), (0, 0, 1.08), (0, 0, 1.25), (0, 0, 1.42)],
             [(.14, .13), (.26, .24), (.295, .275), (.23, .22)], 9, SKIN, "head", NEITHER),
        *_hair(part([(0, .12, 1.13), (0, .085, 1.28), (0, .020, 1.44), (0, .0, 1.60)],
                    [(.24, .20), (.325, .275), (.300, .290), (.13, .13)], 8, HAIR, "head")),
        *[part([(x, -.19, 1.235), (x, -.262, 1.235)], [.038, .034], 7, HAIR, "head") for x in (-.105, .105)],
        *_scarf(part), *_cap(part),
    ]
    for side in (1, -1):
        flip = vector(side, 1, 1)
        shoulder, elbow, wrist = (joint * flip for joint in (skeleton.SHOULDER, skeleton.ELBOW, skeleton.WRIST))
        middle = shoulder + (elbow - shoulder) * .7
        hip, knee, ankle = (joint * flip for joint in (skeleton.HIP_JOINT, skeleton.KNEE, skeleton.ANKLE))
        parts += [
            part([shoulder * (.6, 1, 1), middle], [.080, .088], 6, SHIRT),
            part([middle, elbow, wrist + (wrist - elbow) * .35], [.060, .056, .058], 5, SKIN),
            part([hip, knee, ankle], [.100, .082, .070], 5, TROUSERS, closed=NEITHER),
            part([ankle + (0, .05, -.04), ankle + (0, -.14, -.045)], [.066, .062], 5, SHOES, "boot", BOTH),
        ]
    return joined([*parts, _held_scarf()])   # must be the last part


def _scarf(part):
    """Thick round the neck, with both ends on the chest."""
    wrap = part([(0, -.01, .855), (0, -.015, .905), (0, 0, .98)], [(.165, .14), (.215, .195), (.16, .15)], 8, SCARF, closed=NEITHER)
    ends = [part([(x, -.17, .86), (x * 1.2, -.195, low)], [(.045, .03), (.055, .03)], 4, SCARF) for x, low in ((-.055, .58), (.06, .67))]
    return [_with_weights(cloth, "chest") for cloth in (wrap, *ends)]


def _cap(part):
    return (part([(0, .04, 1.35), (0, .025, 1.47), (0, .01, 1.645)], [(.335, .325), (.325, .325), (.16, .16)], 8, CAP, "head"),
            part([(0, -.22, 1.375), (0, -.43, 1.335)], [(.03, .19), (.02, .13)], 4, CAP, "head"))


def _held_scarf():
    """Only its faces: where it hangs depends on the hands."""
    points = np.zeros((2 * HELD_POINTS, 3))
    triangles = np.array([t for i in range(0, len(points) - 2, 2) for t in ((i, i + 2, i + 3), (i, i + 3, i + 1))])
    return _with_weights(plain(Surface(points, points, triangles), (*HELD_SCARF, 0)), "chest")


def _raised(hand):
    return np.clip((hand[2] - .75) / .3, 0, 1)


def _hang_scarf(left, right, raised):
    """From hand to hand: on the lap, or stretched above the head, with its ends hanging down."""
    way = np.linspace(-1, 1, HELD_POINTS)
    line = (left + right) / 2 + np.outer(way, (left - right) / 2) * (1.45, 1, 1)
    bow = line + raised * np.outer(1 - way ** 4, (0, 0, .14)) + (0, -.05, .15 * raised)
    across = np.outer(np.ones(HELD_POINTS), (0, 0, .10))
    return np.stack([bow - across, bow + across], 1).reshape(-1, 3)


def _with_weights(part, bone):
    one = np.eye(len(skeleton.NAMES))[skeleton.NAMES.index(bone)]
    return replace(part, weights=np.tile(one, (len(part.points), 1)))


def _part(path, radii, sides, colour, kind="trunk", closed=AT_ITS_END, detail=1.):
    """Open where nobody can see it. With fewer sides it is as much wider as it takes to look as big."""
    fewer = max(round(sides * detail), 3)
    surface = limb_rings(path, np.array(radii) * _girth(sides) / _girth(fewer), fewer, closed)
    return plain(surface, (*colour, 0), weights=bone_weights(surface.points, kind))


def _girth(sides):
    """Of a polygon, compared with the circle through its corners: how wide it looks from all around."""
    return sides * np.sin(np.pi / sides) / np.pi


def _hair(whole):
    """What lies inside the head is skin: it may glint through where the corners of the face meet, so it is as light, too."""
    buried = (ellipsoid((0, 0, 1.27), (.27, .25, .27))(whole.points) < 0)[whole.triangles].all(1)
    skin = np.tile((*SKIN, 1.), (len(whole.points), 1))
    return replace(whole, triangles=whole.triangles[~buried]), replace(whole, triangles=whole.triangles[buried], colours=skin)


def _posed(body, pose):
    turned, joints = skeleton.world_pose(*Rig(pose).solve())
    points = skeleton.skinned(body.points, body.weights, (turned, joints))
    lift = _raised(joints[skeleton.NAMES.index("handL")])
    for bone, reach in STRETCH.items():
        points[:, 2] += lift * reach * sum(body.weights[:, skeleton.NAMES.index(bone + side)] for side in "LR")
    hands = [joints[skeleton.NAMES.index("hand" + side)] + (0, 0, lift * STRETCH["hand"]) for side in "LR"]
    points[-2 * HELD_POINTS:] = _hang_scarf(*hands, lift)
    return points


def _finished(body, points):
    surface = smooth(points, body.triangles)
    solid = union(.01, ellipsoid((0, 0, .58), (.17, .13, .24)), ellipsoid((0, 0, 1.08), (.28, .26, .27)))
    light = 1 - .95 * occlusion(surface, solid, .3)
    mesh = plain(surface, (0, 0, 0, 1))
    mesh.colours[:, :3] = body.colours[:, :3]
    mesh.colours[:, 3] = np.maximum(light * light * .65 + .35, body.colours[:, 3])
    return mesh
