"""Standing, running, stepping, turning. Planted feet travel backwards exactly as fast as the figure moves."""
import numpy as np

from .clip import Clip, loop

TILES_A_SECOND = 2.
SPEED = TILES_A_SECOND / .75            # in modelling units: bodies stand 1.5 times as large in the match, made at half size


def idle():
    return loop(
        "Idle", 3.2,
        hips={0: (.010, 0, -.022), .8: (.014, 0, -.030), 1.6: (-.010, 0, -.022), 2.4: (-.014, 0, -.030)},
        lean={0: (3, -1, 2), 1.6: (3, 1, -2)},
        chest={0: (1, 1, 0), .8: (5, 0, -3), 1.6: (1, -1, 0), 2.4: (5, 0, 3)},
        head={0: (-4, 0, 5), .9: (-1, 2, 6), 1.7: (-5, 0, -6), 2.5: (-1, -2, -5)},
        handL={.1: (.13, .05, -.300), .9: (.145, .07, -.292), 1.7: (.13, .05, -.300), 2.5: (.145, .07, -.292)},
        handR={.2: (.13, .05, -.300), 1.: (.145, .07, -.292), 1.8: (.13, .05, -.300), 2.6: (.145, .07, -.292)},
    )


def portrait():
    return loop(
        "Pose", 3.2,
        hips={0: (.030, 0, -.012), 1.6: (.034, 0, -.016)},
        lean={0: (0, -4, 4)},
        chest={0: (-3, 5, 0), 1.6: (0, 5, 0)},
        head={0: (2, -4, -6), 1.5: (-1, -3, -3)},
        handL={0: (.085, .01, -.255), 1.6: (.088, .01, -.250)},
        handR={0: (.085, .01, -.255), 1.6: (.088, .01, -.250)},
        elbowL={0: (1, -.5, 0)}, elbowR={0: (1, -.5, 0)},
        footR={0: (.06, .03, 0)},
    )


def stride(phase, planted, reach, lift):
    """Forward place, height and toe angle of one foot; its phase 0 is the touch-down."""
    phase %= 1
    if phase < planted:
        share = phase / planted
        return reach * (1 - 2 * share), 0, 52 * max(0, share - .45) ** 1.2
    share = (phase - planted) / (1 - planted)
    smooth = share * share * (3 - 2 * share)
    return (-reach + 2 * reach * smooth, lift * np.sin(np.pi * share) ** .8 * (1.25 - .5 * share),
            26 + 40 * np.sin(np.pi * min(share * 1.3, 1)) - 34 * share)


def gait(name, heading, speed, reach, planted, lift, bounce, lean, swing, sink=-.045):
    """Legs stride along `heading` (degrees to the left of the front); the hips turn some way towards it."""
    length = 2 * reach / (speed * planted)
    length = round(length * 30) / 30
    reach = speed * planted * length / 2
    backwards = abs(heading) > 90
    hip_turn = 0 if backwards else heading * .55
    way = np.radians(heading)

    def pose(time):
        phase = time / length
        wave, double = np.sin(2 * np.pi * phase), np.cos(4 * np.pi * (phase - planted / 2))
        result = {
            "hips": (.012 * wave, 0, sink - bounce * double),
            "lean": (lean * np.cos(way), lean * np.sin(way), hip_turn - 9 * wave_of(phase)),
            "chest": (lean * .8, 0, -hip_turn + 22 * wave_of(phase)),
            "head": (-lean * 1.1 + 2 * double, 0, -11 * wave_of(phase)),
        }
        for side, sign, offset in (("L", 1, 0), ("R", -1, .5)):
            ahead, up, toes = stride(phase + offset, planted, reach, lift)
            result["foot" + side] = (-.012 + sign * ahead * np.sin(way), ahead * np.cos(way), up)
            result["toes" + side] = (toes * (.4 if backwards else 1), 4 + sign * hip_turn)
            arm = -sign * wave_of(phase) * swing
            result["hand" + side] = (.075 - .05 * max(arm, 0), .10 + .19 * arm, -.20 + .14 * max(arm, 0) + .03 * min(arm, 0))
            result["elbow" + side] = (.55, -1, -.35)
        return result

    def wave_of(phase):
        """1 when the left foot is farthest forward."""
        return np.cos(2 * np.pi * (phase + .02))
    return Clip(name, length, pose, loop=True)


def turning(name):
    """Small steps on the spot, round to the left."""
    return loop(
        name, .5,
        hips={0: (.012, 0, -.03), .125: (.018, 0, -.018), .25: (-.012, 0, -.03), .375: (-.018, 0, -.018)},
        lean={0: (4, 2, 6)}, chest={0: (3, 0, 8), .25: (4, 0, 12)}, head={0: (-4, 0, 16)},
        footR={0: (.02, 0, 0), .12: (.03, .02, .07), .25: (.02, .03, 0), .4: (.02, .01, 0)},
        footL={0: (.02, -.02, 0), .25: (.02, 0, 0), .37: (.03, -.02, .07)},
        toesR={0: (0, 16), .12: (18, 4), .25: (0, -4)}, toesL={0: (0, 28), .25: (0, 8), .37: (18, 18)},
        handL={0: (.16, .02, -.28), .25: (.17, .05, -.27)}, handR={0: (.15, .11, -.27), .25: (.16, .08, -.28)},
    )


def clips():
    run = dict(speed=SPEED, planted=.34, lift=.17, bounce=.022, lean=13, swing=1.)
    step = dict(speed=.9, reach=.07, planted=.5, lift=.05, bounce=.008, lean=4, swing=.25, sink=-.03)
    turn = turning("TurnLeft")
    return [
        idle(), portrait(),
        gait("RunForward", 0, reach=.22, **run),
        gait("RunBack", 180, reach=.16, **run | dict(lean=5, swing=.6, lift=.09)),
        gait("RunLeft", 80, reach=.18, **run | dict(lean=8, swing=.7, lift=.11)),
        gait("RunRight", -80, reach=.18, **run | dict(lean=8, swing=.7, lift=.11)),
        gait("StepForward", 0, **step), gait("StepBack", 180, **step),
        gait("StepLeft", 90, **step), gait("StepRight", -90, **step),
        turn, turn.mirrored("TurnRight"),
    ]
