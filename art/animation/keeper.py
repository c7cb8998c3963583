"""The goalkeeper: ready on the line, side steps, catches and dives."""
from .clip import fallen, keyed, loop

CONTACT = .25
READY = {"hips": (0, .01, -.085), "lean": (16, 0, 0), "chest": (14, 0, 0), "head": (-22, 0, 0), "hand": (.17, .20, -.16)}


def ready():
    hips, hand = READY["hips"], READY["hand"]
    return loop(
        "KeeperReady", 1.2,
        hips={0: hips, .3: (.012, .01, -.065), .6: hips, .9: (-.012, .01, -.065)},
        lean={0: READY["lean"]}, chest={0: (14, 0, 0), .6: (17, 0, 0)}, head={0: READY["head"]},
        handL={0: hand, .6: (.18, .21, -.13)}, handR={0: hand, .6: (.18, .21, -.13)},
        footL={0: (.08, 0, 0), .15: (.08, 0, 0), .3: (.08, 0, .02), .45: (.08, 0, 0)},
        footR={0: (.08, 0, 0), .75: (.08, 0, 0), .9: (.08, 0, .02), 1.05: (.08, 0, 0)},
        toesL={0: (0, 20)}, toesR={0: (0, 20)},
    )


def side_step():
    """To the left. Both feet slide back at the same speed while they stand."""
    hand = READY["hand"]
    return loop(
        "KeeperStepLeft", .4,
        hips={0: (0, .01, -.09), .1: (0, .01, -.065), .2: (0, .01, -.09), .3: (0, .01, -.065)},
        lean={0: (16, 3, 4)}, chest={0: (14, -2, -4)}, head={0: READY["head"]},
        handL={0: hand, .2: (.20, .19, -.12)}, handR={0: (.20, .19, -.12), .2: hand},
        footL={0: (.16, 0, 0), .2: (.04, 0, 0), .3: (.10, 0, .045)},
        footR={.2: (.04, 0, 0), .4: (.16, 0, 0), .1: (.10, 0, .045)},
        toesL={0: (0, 20)}, toesR={0: (0, 14)},
    )


def high_catch():
    up, held = (.09, .22, .27), (-.06, .22, -.10)
    return keyed(
        "KeeperCatch", 1.3, CONTACT,
        hips={.1: (0, 0, -.12), CONTACT: (0, .02, .14), .34: (0, .02, .12), .48: (0, 0, -.10), .9: (0, 0, -.04)},
        lean={.1: (14, 0, 0), CONTACT: (-6, 0, 0), .5: (14, 0, 0), .9: (6, 0, 0)},
        chest={.1: (10, 0, 0), CONTACT: (-12, 0, 0), .5: (24, 0, 0), .9: (14, 0, 0)},
        head={.1: (-24, 0, 0), CONTACT: (-20, 0, 0), .5: (14, 0, 0), .9: (4, 0, 0)},
        handL={.1: (.14, .22, -.08), CONTACT: up, .32: up, .5: held, 1.: held},
        handR={.1: (.14, .22, -.08), CONTACT: up, .32: up, .5: held, 1.: held},
        footL={.13: (.03, 0, 0), CONTACT: (.03, .06, .24), .46: (.04, 0, 0)},
        footR={.13: (.03, 0, 0), CONTACT: (.03, -.05, .17), .46: (.04, 0, 0)},
        toesL={.1: (0, 12), CONTACT: (30, 12), .46: (0, 12)}, toesR={.1: (0, 12), CONTACT: (50, 12), .46: (0, 12)},
    )


def low_catch():
    down, held = (-.06, .24, -.22), (-.06, .22, -.08)
    return keyed(
        "KeeperCatchLow", 1.2, .1,
        hips={.1: (0, .02, -.17), .3: (0, .02, -.18), .7: (0, 0, -.05)},
        lean={.1: (30, 0, 0), .3: (34, 0, 0), .7: (8, 0, 0)},
        chest={.1: (30, 0, 0), .3: (36, 0, 0), .7: (14, 0, 0)},
        head={.1: (-16, 0, 0), .3: (4, 0, 0), .7: (-8, 0, 0)},
        handL={.1: down, .22: down, .45: held, .9: held}, handR={.1: down, .22: down, .45: held, .9: held},
        footR={.1: (.05, -.10, 0), .4: (.05, -.10, 0), .5: (.04, -.05, .04), .62: (.025, 0, 0)},
        toesR={.1: (44, 12), .4: (44, 12), .6: (0, 12)},
    )


def dive():
    """To the left: push off, fly stretched, land on the side, roll up."""
    reach, held = (.16, .12, .30), (-.06, .22, -.04)
    return keyed(
        "KeeperDiveLeft", 1.6, CONTACT,
        tumble={.08: (4, 14, 0), CONTACT: (0, 72, 0), .42: (0, 88, 0), .75: (0, 86, 0), 1.05: (14, 34, 0), 1.3: (4, 0, 0)},
        hips={.08: (.04, 0, -.13), CONTACT: (.42, .02, .06), .42: (.60, .02, -.24), .75: (.60, .02, -.25),
              1.05: (.30, .02, -.19), 1.3: (.04, 0, -.05)},
        lean={.08: (12, 0, 0), CONTACT: (-6, 0, 0), .5: (10, 0, 0), 1.05: (16, 0, 0)},
        chest={.08: (8, 8, 0), CONTACT: (-4, 10, 0), .45: (10, 0, 0), .8: (20, 0, 0), 1.05: (20, 0, 0)},
        head={.08: (-10, 0, 10), CONTACT: (-8, -14, 0), .45: (0, -20, 0), .8: (4, -18, 0), 1.05: (-8, -10, 0)},
        handL={.08: (.26, .10, .02), CONTACT: reach, .38: reach, .6: held, 1.1: held},
        handR={.08: (.16, .18, -.06), CONTACT: (.12, .16, .30), .38: (.12, .16, .30), .6: held, 1.1: held},
        footL={.1: (.03, 0, 0), CONTACT: (.04, .02, -.02), .42: (.03, .08, .03), .75: (.03, .16, .10),
               1.05: (.06, .04, .05), 1.3: (.025, 0, 0)},
        footR={.1: (.03, 0, 0), CONTACT: (.16, -.04, .03), .42: (.10, -.02, .08), .75: (.05, .16, .14),
               1.05: (.04, .02, .02), 1.3: (.025, 0, 0)},
        toesL={CONTACT: (50, 10), .75: (30, 10), 1.1: (0, 12)}, toesR={CONTACT: (50, 10), .75: (30, 10), 1.1: (0, 12)},
    )


def penalty_dive(name="PenaltyDiveLeft", lifted=None):
    """To the left: fly stretched to the corner and stay there. It carries him from the middle of the goal.

    Whoever saved lifts the ball for all to see.
    """
    reach, other = (.05, .10, .31), (-.02, .14, .31)
    crouch = {0: READY["hips"], .14: (.02, .0, -.14)}
    return fallen(
        name, 1.2, .4,
        tumble={.14: (2, 12, 0), .28: (0, 44, 0), .4: (0, 74, 0), .54: (0, 92, 0), .62: (0, 86, 0), .72: (0, 90, 0)},
        hips=crouch | {.28: (.16, .0, .06), .4: (.27, .0, .02), .54: (.34, .0, -.25), .62: (.36, 0, -.22), .72: (.37, 0, -.25)},
        lean={0: READY["lean"], .14: (16, 0, 0), .4: (-6, 0, 0), .6: (4, 0, 0)},
        chest={0: READY["chest"], .14: (12, 10, 0), .4: (-4, 10, 0), .6: (4, 4, 0)},
        head={0: READY["head"], .14: (-10, 0, 12), .4: (-8, -14, 0), .6: (-4, -22, 0)},
        handL={0: READY["hand"], .14: (.24, .12, .02), .3: reach, .6: reach},
        handR={0: READY["hand"], .14: (.18, .16, -.06), .3: other, .75: other} | ({1.: lifted} if lifted else {}),
        footL={0: (.08, 0, 0), .14: (.06, 0, 0), .4: (.03, .02, -.03), .62: (.03, .06, .05)},
        footR={0: (.08, 0, 0), .14: (.08, 0, 0), .4: (.20, -.06, .03), .62: (.08, -.04, .08)},
        toesL={0: (0, 20), .4: (50, 10), .62: (40, 10)}, toesR={0: (0, 20), .4: (50, 10), .62: (40, 10)},
    )


def clips():
    step, left, penalty = side_step(), dive(), penalty_dive()
    save = penalty_dive("PenaltySaveLeft", lifted=(.36, .12, .10))
    return [ready(), step, step.mirrored("KeeperStepRight"), high_catch(), low_catch(), left,
            left.mirrored("KeeperDiveRight"), penalty, penalty.mirrored("PenaltyDiveRight"),
            save, save.mirrored("PenaltySaveRight")]
