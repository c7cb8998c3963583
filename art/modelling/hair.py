"""Hair styles, beards and headbands. They fit the one skull that all bodies share and ride on the head bone."""
import numpy as np

from .mesh import shaded
from .player import BUILDS, HEAD_CENTRE, HIGH, LOW, Figure, bone_weights, skull
from .shapes import ball, common, ellipsoid, grown, half_space, inverse, limb, mirrored, union, vector
from .solids import smooth
from .surface import ring, surface_of

SKULL = skull()
ORDINARY = Figure(next(build for build in BUILDS if build.tag == "BrisomoTelo"))
HEADBAND_CENTRE = vector(0, 0, 1.375)
BACK = HIGH[0], .60, HIGH[2]              # pony tails reach farther back than bodies


def hairline(softness=.05, drop=0., recede=0.):
    """Hair grows above a line from the forehead to the nape, and never on the face. `drop` lowers the nape."""
    def below(points):
        front_to_back = [-.30, -.16, -.03, .08, .17, .30]
        line = [1.44 + recede, 1.37 + recede, 1.30, 1.20 - drop * .5, 1.10 - drop, 1.07 - drop]
        return (np.interp(points[:, 1], front_to_back, line) - points[:, 2]) / 1.3
    return common(softness, below, inverse(ellipsoid((0, -.36, 1.15), (.30, .27, .245))))


def cap(thickness, drop=0., recede=0.):
    return common(.055, grown(SKULL, thickness), hairline(drop=drop, recede=recede))


def on_skull(round_, up, above=0.):
    """A point by its angles (0 = front, to the figure's left) and its height above the skin."""
    a, e = np.radians((round_, up))
    ray = vector(np.sin(a) * np.cos(e), -np.cos(a) * np.cos(e), np.sin(e))
    near, far = 0., .6
    for _ in range(24):
        middle = (near + far) / 2
        near, far = (middle, far) if SKULL((HEAD_CENTRE + ray * middle)[None])[0] < 0 else (near, middle)
    return HEAD_CENTRE + ray * (near + above)


def lock(softness, *points):
    """A strand through (round, up, above, radius)."""
    joints = [(on_skull(*p[:3]), p[3]) for p in points]
    return union(softness, *[limb(a, b, r, s) for (a, r), (b, s) in zip(joints, joints[1:])])


def quiff():
    sweep = lock(.05, (-46, 44, .0, .060), (-12, 54, .050, .098), (26, 56, .070, .088), (52, 50, .105, .040))
    return union(.05, cap(.040), sweep, lock(.05, (-30, 72, .0, .09), (30, 76, .04, .10)))


def curls():
    tufts = []
    for i in range(90):
        up = 1 - 2 * (i + .5) / 90
        angle, flat = i * 2.399963, np.sqrt(1 - up * up)
        place = vector(0, .03, 1.31) + vector(np.cos(angle) * flat * .315, np.sin(angle) * flat * .30, up * .285)
        above_line = place[2] > 1.17 + max(0, -place[1]) * .85
        if above_line and not (place[1] < -.05 and place[2] < 1.40):
            tufts.append(ball(place, .068))
    return union(.03, cap(.04), *tufts)


def fringe():
    return union(.035, lock(.035, (-22, 66, .012, .070), (12, 46, .020, .062), (50, 30, .010, .030)),
                 lock(.035, (-22, 66, .012, .066), (-46, 42, .012, .040), (-62, 26, .006, .022)))


def side_burns(low=2):
    return mirrored(lock(.03, (74, 26, .012, .036), (70, low, .008, .015)))


def bun():
    return union(.04, cap(.036), fringe(), ellipsoid((0, .31, 1.45), (.10, .09, .10)), side_burns())


def mohawk():
    crest = common(.05, grown(SKULL, .125), lambda p: np.abs(p[:, 0]) - .060, half_space((0, .15, -1), -1.33),
                   half_space((0, -1, -.25), -.09))
    return union(.03, cap(.016), crest)


def long_hair():
    curtain = union(.05, mirrored(limb((.24, .06, 1.34), (.255, .10, 1.03), .080, .05)),
                    limb((-.12, .16, 1.25), (-.10, .19, .99), .12, .07), limb((.12, .16, 1.25), (.10, .19, .99), .12, .07),
                    limb((0, .18, 1.25), (0, .20, .97), .12, .07))
    parting = mirrored(lock(.03, (4, 64, .012, .064), (30, 45, .016, .05), (62, 28, .010, .032)))
    return union(.05, cap(.042, drop=.10), curtain, parting)


def crop():
    return union(.03, cap(.022, recede=.01), side_burns(8))


def side_parting():
    sweep = lock(.04, (30, 62, .010, .060), (-4, 50, .030, .078), (-40, 42, .024, .060), (-70, 26, .010, .030))
    crown = lock(.05, (30, 66, .0, .07), (-40, 80, .02, .10))
    return union(.04, cap(.034), sweep, crown, lock(.03, (34, 58, .008, .046), (62, 34, .008, .034)), side_burns())


def spikes():
    tips = []
    for round_, up in ((0, 48), (-34, 46), (34, 46), (-16, 66), (18, 66), (-58, 58), (58, 58), (0, 86), (-70, 78), (70, 78),
                       (-100, 56), (100, 56), (-140, 60), (140, 60), (180, 58), (180, 78)):
        tips.append(limb(on_skull(round_, up, -.01), on_skull(round_ * .97, up + 5, .145), .074, .012))
    return union(.03, cap(.034), *tips, side_burns(6))


def braids():
    """Rows from the forehead over the crown, ending in short tails at the nape."""
    strands = []
    for x in (-.20, -.12, -.04, .04, .12, .20):
        path = [vector(x * (1 - .25 * abs(t - .4)), -.25 + .55 * t, 1.30) for t in np.linspace(0, 1, 7)]
        above = []
        for p in path:
            ray = p - vector(0, .02, 1.14)
            ray = ray / np.linalg.norm(ray)
            above.append(_out_of_skull(vector(0, .02, 1.25), ray) + ray * .018)
        tail = above[-1] + vector(x * .1, .03, -.20)
        strands += [limb(a, b, .034, .034) for a, b in zip(above, above[1:])] + [limb(above[-1], tail, .034, .026)]
    return union(.012, cap(.016), *strands)


def _out_of_skull(start, ray):
    near, far = 0., .6
    for _ in range(24):
        middle = (near + far) / 2
        near, far = (middle, far) if SKULL((start + ray * middle)[None])[0] < 0 else (near, middle)
    return start + ray * near


def pony_tail():
    tail = union(.05, limb((0, .29, 1.42), (0, .42, 1.36), .05, .075), limb((0, .42, 1.36), (0, .43, 1.12), .075, .025))
    return union(.03, cap(.034), fringe(), tail, side_burns())


def bowl():
    rim = common(.04, grown(SKULL, .052), half_space((0, -.12, -1), -1.315))
    return union(.03, rim, cap(.036))


def full_beard():
    jaw = common(.05, grown(SKULL, .026), half_space((0, -.48, 1), 1.222), half_space((0, 1, .25), .335),
                 inverse(ellipsoid((0, -.27, 1.112), (.088, .12, .042))))
    return union(.02, jaw, moustache())


def goatee():
    chin = common(.03, grown(SKULL, .026), half_space((0, .2, 1), 1.015), ellipsoid((0, -.25, .98), (.068, .2, .10)))
    return union(.02, chin, moustache())


def moustache():
    return mirrored(union(.02, limb((.0, -.272, 1.142), (.05, -.268, 1.138), .017, .016),
                          limb((.05, -.268, 1.138), (.092, -.250, 1.118), .016, .007)))


HAIR = {
    "HairQuiff": (quiff, .042), "HairCurls": (curls, .048), "HairBun": (bun, .044), "HairMohawk": (mohawk, .040),
    "HairLong": (long_hair, .046), "HairCrop": (crop, .044), "HairSideParting": (side_parting, .042),
    "HairSpikes": (spikes, .036), "HairBraids": (braids, .034), "HairPonyTail": (pony_tail, .044), "HairBowl": (bowl, .044),
}
BEARDS = {"BeardFull": (full_beard, .038), "BeardGoatee": (goatee, .030), "BeardMoustache": (moustache, .022)}
HEADBAND = "Headband"


def hair_mesh(name, detail):
    shape, cell = (HAIR | BEARDS)[name]
    surface = surface_of(shape(), LOW, BACK, cell * detail, 10)
    if detail > 1 and name != "HairCurls":
        # The shape has finer folds than so few triangles: its own normals would light up single corners. Curls may: they glisten.
        surface = smooth(surface.points, surface.triangles)
    hidden = .004 if name in BEARDS else .012
    surface = surface.without_buried(grown(SKULL, hidden), .022 * detail)
    solid = union(.001, shape(), ORDINARY.solid)
    return shaded(surface, solid, .16, weights=bone_weights(surface.points, "head"))


def headband_mesh(detail):
    """Follows the skull on a slanted ring."""
    def out(angle):
        return np.stack([np.cos(angle), np.sin(angle), -.10 * np.sin(angle)], 1)

    def centre(angle):
        rays, near, far = out(angle), np.zeros(len(angle)), np.full(len(angle), .6)
        for _ in range(24):
            middle = (near + far) / 2
            inside = SKULL(HEADBAND_CENTRE + rays * middle[:, None]) < .020
            near, far = np.where(inside, middle, near), np.where(inside, far, middle)
        return HEADBAND_CENTRE + rays * near[:, None]
    surface = ring(centre, lambda a: np.stack([np.cos(a), np.sin(a), a * 0], 1), (0, .1, 1), .034, .020, int(32 / detail))
    return shaded(surface, ORDINARY.solid, .16, weights=bone_weights(surface.points, "head"))
