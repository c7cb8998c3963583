"""Hair styles and beards. They fit the one skull that all bodies share and ride on the head bone."""
from dataclasses import dataclass, replace
from typing import Callable

import numpy as np

from .combed import Comb, combed
from .mesh import joined, shaded
from .player import BUILDS, HEAD_CENTRE, HIGH, LOW, Figure, skull
from .shapes import ball, common, ellipsoid, grown, half_space, inverse, limb, loft, mirrored, union, unit, vector
from .solids import limb_rings, smooth
from .surface import circle, cut, finer_edge, ring, rolled_edge, surface_of

SKULL = skull()
ORDINARY = Figure(next(build for build in BUILDS if build.tag == "BrisomoTelo"))
BACK = HIGH[0], .60, HIGH[2]              # pony tails reach farther back than bodies


# Heights of a line round the head by its angle from the face: forehead, side burn, round the ear, nape.
HAIRLINE = {0: 1.450, 25: 1.448, 42: 1.428, 55: 1.375, 65: 1.285, 71: 1.215, 80: 1.200, 84: 1.240, 88: 1.272, 100: 1.272,
            106: 1.225, 112: 1.150, 122: 1.115, 150: 1.105, 180: 1.085}


def round_head(heights):
    """The distance from such a line, below 0 above it. Angles below 0 are on the figure's right; without any, both sides are alike."""
    degrees = np.arange(-180, 180)
    line = np.interp(degrees if min(heights) < 0 else np.abs(degrees), list(heights), list(heights.values()))
    weights = np.exp(-(np.arange(-12, 13) / 4.) ** 2)
    line = np.convolve(np.concatenate([line[-12:], line, line[:12]]), weights / weights.sum(), "valid")
    steep = np.hypot(1, np.gradient(line) / (np.radians(1) * .29))

    def below(points):
        angle = np.degrees(np.arctan2(points[:, 0], -points[:, 1]))
        return ((np.interp(angle, degrees, line, period=360) - points[:, 2])
                / np.interp(angle, degrees, steep, period=360))
    return below


def forehead(heights, line=HAIRLINE):
    """Such a line with a forehead of its own, whose two sides may differ."""
    sides = {angle: height for angle, height in line.items() if angle > 60}
    return round_head(dict(sorted(({-angle: height for angle, height in sides.items()} | heights | sides).items())))


@dataclass(frozen=True)
class Style:
    """Hair that lies on its ground and ends at a line in a rounded lip, what hangs free of it, and a shorter layer under it."""
    lying: Callable | None = None
    line: Callable = round_head(HAIRLINE)
    free: Callable | None = None
    ground: Callable = SKULL
    under: "Style | None" = None
    comb: Comb | None = Comb()                # none for hair that has no locks
    tail: Callable | None = None              # makes surfaces, and the light of their points


SWEPT = {-52: 1.360, -36: 1.385, -10: 1.432, 12: 1.468, 22: 1.478, 32: 1.455, 50: 1.385}        # from a parting on the left
PULLED_BACK = Comb(start=38, turn=0, depth=.026)


def cap(thickness):
    return grown(SKULL, thickness)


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
    sweep = lock(.05, (-46, 44, .0, .060), (-14, 56, .060, .102), (22, 60, .090, .100), (54, 56, .135, .042))
    return Style(union(.05, cap(.040), sweep, lock(.05, (-30, 72, .0, .09), (30, 76, .04, .10))),
                 forehead({-48: 1.405, -20: 1.445, 15: 1.468, 36: 1.455, 50: 1.405}))


def curls():
    """Tufts all over, and a row of them along the hairline."""
    line, tufts = forehead({-50: 1.400, -36: 1.448, -20: 1.424, -4: 1.465, 14: 1.432, 32: 1.462, 50: 1.400}), []
    for i in range(90):
        up = 1 - 2 * (i + .5) / 90
        angle, flat = i * 2.399963, np.sqrt(1 - up * up)
        place = vector(0, .03, 1.31) + vector(np.cos(angle) * flat * .315, np.sin(angle) * flat * .30, up * .285)
        if line(place[None])[0] < -.075:
            tufts.append(ball(place, .068))
    for angle in np.arange(-172.5, 180, 15):
        if 90 < abs(angle) < 110:             # the ear
            continue
        ray = vector(np.sin(np.radians(angle)), -np.cos(np.radians(angle)), 0)
        height = line(ray[None])[0] + .040
        tufts.append(ball(_out_of_skull(vector(0, 0, height), ray) + ray * .012, .055))
    return Style(union(.03, cap(.036), *tufts), line, comb=None)


def fringe():
    return union(.035, lock(.035, (-22, 66, .012, .070), (12, 46, .020, .062), (50, 30, .010, .030)),
                 lock(.035, (-22, 66, .012, .066), (-46, 42, .012, .040), (-62, 26, .006, .022)))


def bun():
    """Wound round itself, on hair that is combed towards it."""
    middle, out = on_skull(180, 44, .030), unit(vector(0, .74, .67))
    across, along, turns = vector(1, 0, 0), np.cross(out, (1, 0, 0)), np.linspace(0, 3.4 * np.pi, 20)
    coil = [middle + out * (.020 + .085 * share) + .092 * (1 - share) ** .8 * (np.cos(turn) * across + np.sin(turn) * along)
            for turn, share in zip(turns, turns / turns[-1])]
    wound = union(.006, *[limb(a, b, .046, .046) for a, b in zip(coil, coil[1:])])
    return Style(union(.04, cap(.036), fringe()), forehead(SWEPT), free=wound, comb=PULLED_BACK)


def mohawk():
    """A crest that runs out at the nape, over short sides."""
    def height(points):
        up = np.degrees(np.arctan2(points[:, 2] - HEAD_CENTRE[2], -points[:, 1])) % 360
        tufts = .016 * np.abs(np.sin(np.radians(up * 4.5 + 20)))
        return np.interp(up, (38, 60, 100, 150, 205), (.035, .105, .125, .075, .0)) + tufts

    crest = common(.05, lambda points: SKULL(points) - height(points), lambda points: np.abs(points[:, 0]) - .066,
                   half_space((0, 0, -1), -1.10), half_space((0, -1, -.25), -.09))
    return Style(cap(.028), forehead({-50: 1.400, -34: 1.452, -18: 1.468, 0: 1.435, 18: 1.468, 34: 1.452, 50: 1.400}), free=crest,
                 comb=Comb(depth=.014, turn=0))


def long_hair():
    """Tucked behind the ears, down to the shoulders."""
    curtain = common(.07, loft([.97, 1.05, 1.15, 1.28, 1.40], [.235, .285, .315, .325, .27], [.225, .270, .300, .315, .26], .07),
                     half_space((0, -1, 0), -.135))
    parting = mirrored(lock(.03, (4, 64, .012, .064), (30, 45, .016, .05), (62, 28, .010, .032)))
    behind_ears = {angle: height for angle, height in HAIRLINE.items() if angle < 101} | {104: 1.26, 109: .6, 180: .6}
    curtains = {-58: 1.300, -44: 1.350, -24: 1.415, -6: 1.465, 4: 1.490, 14: 1.465, 32: 1.395, 48: 1.330, 58: 1.290}
    return Style(union(.05, cap(.042), parting, curtain), forehead(curtains, behind_ears), comb=Comb(turn=.04, depth=.036, front=.3))


def crop():
    return Style(cap(.034), forehead({-50: 1.395, -20: 1.440, 10: 1.455, 35: 1.435, 50: 1.395}), comb=Comb(fringe=.055, front=.5))


def side_parting():
    sweep = lock(.04, (30, 62, .010, .060), (-4, 50, .030, .078), (-40, 42, .024, .060), (-70, 26, .010, .030))
    crown = lock(.05, (30, 66, .0, .07), (-40, 80, .02, .10))
    return Style(union(.04, cap(.034), sweep, crown, lock(.03, (34, 58, .008, .046), (62, 34, .008, .034))),
                 forehead(SWEPT))


def spikes():
    tips = []
    for round_, up in ((0, 50), (-40, 48), (40, 48), (-20, 74), (70, 70), (-84, 62), (92, 50), (-132, 58), (136, 62),
                       (180, 62), (180, 86)):
        tips.append(limb(on_skull(round_, up, -.01), on_skull(round_ * .97, up + 6, .135), .086, .020))
    return Style(union(.03, cap(.034), *tips), comb=Comb(fringe=.040, front=.4))


def braids():
    """Rows from the forehead over the crown into a knot."""
    knot = ellipsoid(on_skull(180, 22, .040), (.066, .052, .060))
    return Style(cap(.034), forehead({-50: 1.395, -30: 1.466, 0: 1.440, 30: 1.466, 50: 1.395}), free=knot, comb=Comb(start=22, depth=.026, turn=0, tips=.010, locks=18, front=.7))


def _out_of_skull(start, ray):
    near, far = 0., .6
    for _ in range(24):
        middle = (near + far) / 2
        near, far = (middle, far) if SKULL((start + ray * middle)[None])[0] < 0 else (near, middle)
    return start + ray * near


def pony_tail():
    """Combed into a tie, behind which it falls in strands of its own."""
    return Style(union(.03, cap(.034), fringe()), forehead(SWEPT), comb=PULLED_BACK, tail=tail)


def tail(fine):
    bends = np.array([(0, .270, 1.440), (0, .335, 1.462), (0, .405, 1.430), (0, .440, 1.340), (0, .440, 1.230), (0, .430, 1.130),
                      (0, .445, 1.050), (0, .470, 1.000)])
    sizes = np.array((.040, .046, .074, .092, .092, .072, .042, .006))
    at, sides = np.linspace(0, len(bends) - 1, 15 if fine else 8), 20 if fine else 10
    path = np.stack([np.interp(at, np.arange(len(bends)), bends[:, i]) for i in range(3)], 1)
    if fine:
        path[1:-1] = (path[:-2] + 2 * path[1:-1] + path[2:]) / 4
    size = np.interp(at, np.arange(len(bends)), sizes)
    hair = limb_rings(path, [(r, r * .82) for r in size], sides)
    valley = np.tile(np.arange(sides) % (4 if fine else 2) == 0, len(path))
    rings, middles = hair.points[:len(valley)], np.repeat(path, sides, 0)
    points = np.concatenate([np.where(valley[:, None], middles + (rings - middles) * .80, rings), hair.points[len(valley):]])
    tie = ring(*circle((0, .325, 1.458), (0, 1, .25), .046), .024, .020, 14 if fine else 8, 6 if fine else 4)
    light = np.concatenate([np.where(valley, .55, 1), [1, 1], np.full(len(tie.points), .62)])
    return [smooth(points, hair.triangles), tie], light


def bowl():
    """A thick round top over short sides."""
    rim = {70: 1.325, 100: 1.300, 140: 1.245, 180: 1.235}
    swept = {-58: 1.350, -36: 1.385, -10: 1.415, 14: 1.450, 28: 1.465, 40: 1.430, 56: 1.360}
    return Style(cap(.056), forehead(swept, rim), ground=cap(.030), comb=Comb(fringe=.060, front=.6, temples=.040),
                 under=Style(cap(.030), forehead({-50: 1.440, 0: 1.520, 50: 1.440})))


def afro():
    """So round and wide that it is known from the last row."""
    line = forehead({-50: 1.400, -30: 1.440, 0: 1.455, 30: 1.440, 50: 1.400})
    tufts = []
    for i in range(120):
        up = 1 - 2 * (i + .5) / 120
        angle, flat = i * 2.399963, np.sqrt(1 - up * up)
        place = vector(0, .045, 1.36) + vector(np.cos(angle) * flat * .385, np.sin(angle) * flat * .355, up * .330)
        if line(place[None])[0] < -.045 and not (place[1] < -.14 and place[2] < 1.47):
            tufts.append(ball(place, .068))
    return Style(union(.035, cap(.036), common(.05, ellipsoid((0, .045, 1.36), (.375, .345, .320)), half_space((0, -1, -.35), -.42)), *tufts), line, comb=None)


def space_buns():
    """Two knots on top, parted in the middle."""
    knots = mirrored(ellipsoid(on_skull(64, 52, .070), (.092, .092, .086)))
    curtains = {-50: 1.375, -30: 1.425, -8: 1.475, 0: 1.495, 8: 1.475, 30: 1.425, 50: 1.375}
    return Style(cap(.036), forehead(curtains), free=knots, comb=Comb(depth=.020, turn=0))


def bob():
    """Straight down to the chin, with a straight fringe."""
    curtain = common(.06, loft([1.06, 1.14, 1.28, 1.40], [.325, .335, .330, .27], [.315, .325, .320, .26], .06),
                     half_space((0, -1, 0), -.09))
    sides = {62: 1.330, 70: 1.20, 76: 1.085, 90: 1.075, 140: 1.065, 180: 1.06}
    return Style(union(.05, cap(.044), curtain), forehead({-50: 1.375, -25: 1.385, 0: 1.390, 25: 1.385, 50: 1.375}, sides),
                 comb=Comb(depth=.022, turn=0, front=.6, fringe=.02, tips=.01))


def wreath():
    """What is left to old hands: nothing on top."""
    ends = round_head({0: 1.60, 58: 1.60, 66: 1.24, 80: 1.200, 84: 1.240, 88: 1.272, 100: 1.272, 106: 1.225, 112: 1.150, 122: 1.115, 180: 1.085})
    return Style(free=common(.02, cap(.030), ends, half_space((0, -.22, 1), 1.300), half_space((0, -1, 0), .02)))


def dreads():
    """Thick strands from the crown to the neck."""
    strands = []
    for i, around in enumerate(np.arange(-154, 180, 22.)):
        if abs(around) < 50:
            continue
        low = 6 if 70 < abs(around) < 112 else -28 - 6 * (i % 2)
        strands.append(lock(.012, (around * .9, 66, .010, .050), (around, 30, .040, .050), (around * 1.02, low, .050, .040)))
    front = [lock(.012, (a * 1.2, 70, .014, .050), (a, 44, .020, .042)) for a in (-40, -20, 0, 20, 40)]
    return Style(cap(.030), forehead({-50: 1.400, -30: 1.445, 0: 1.455, 30: 1.445, 50: 1.400}), free=union(.012, *strands, *front), comb=Comb(depth=.01, turn=0))


def full_beard():
    cheeks = round_head({0: 1.050, 13: 1.055, 22: 1.105, 34: 1.120, 50: 1.135, 64: 1.175, 76: 1.245, 90: 1.250, 180: 1.25})
    return Style(cap(.030), common(.03, inverse(cheeks), half_space((0, 1, .25), .300)), moustache(), comb=None)


def goatee():
    chin = common(.03, half_space((0, .2, 1), 1.015), ellipsoid((0, -.25, .98), (.068, .2, .10)))
    return Style(cap(.026), chin, moustache(), comb=None)


def moustache():
    return mirrored(union(.02, limb((.0, -.272, 1.142), (.05, -.268, 1.138), .018, .018),
                          limb((.05, -.268, 1.138), (.092, -.250, 1.118), .018, .011)))


HAIR = {
    "HairQuiff": (quiff, .052), "HairCurls": (curls, .052), "HairBun": (bun, .054), "HairMohawk": (mohawk, .050),
    "HairLong": (long_hair, .056), "HairCrop": (crop, .064), "HairSideParting": (side_parting, .052),
    "HairSpikes": (spikes, .050), "HairBraids": (braids, .044), "HairPonyTail": (pony_tail, .050), "HairBowl": (bowl, .064),
    "HairAfro": (afro, .056), "HairSpaceBuns": (space_buns, .050), "HairBob": (bob, .056), "HairWreath": (wreath, .050),
    "HairDreads": (dreads, .050),
}
BEARDS = {
    "BeardFull": (full_beard, .050), "BeardGoatee": (goatee, .040), "BeardMoustache": (lambda: Style(free=moustache()), .022),
}


def hair_mesh(name, detail):
    make, cell = (HAIR | BEARDS)[name]
    style, small = make(), detail > 1
    layers = [layer for layer in (style, style.under) if layer and layer.lying]
    ends = [common(.02, layer.lying, layer.line) for layer in layers]
    solid = union(.001, *filter(None, [*ends, style.free, ORDINARY.solid]))
    parts, valleys = [], []
    for layer in layers:
        part, light = lying_hair(layer, cell * detail, .042 * detail, 2 if small else 3)
        if layer is style.under:
            seen = part.triangles[(ends[0](part.points) > -.012)[part.triangles].any(1)]
            part, light = part.keep(seen), light[np.unique(seen)]
        parts.append(part)
        valleys.append(light)
    if style.tail:
        surfaces, light = style.tail(not small)
        parts += surfaces
        valleys.append(light)
    if style.free:
        free = surface_of(style.free, LOW, BACK, .018 if name in BEARDS else .034 * detail, 10)
        parts.append(free.without_buried(union(.001, SKULL, *ends), .022 * detail))
    if small and name != "HairCurls":
        # The shape has finer folds than so few triangles: its own normals would light up single corners. Curls may: they glisten.
        parts = [smooth(part.points, part.triangles) for part in parts]
    hair = joined([shaded(part, solid, .16) for part in parts])
    light = np.concatenate([*valleys, np.ones(len(hair.points))])[:len(hair.points), None]
    return replace(hair, colours=np.maximum(hair.colours, .6) * np.where(np.arange(4) < 3, light, 1))


def lying_hair(style, cell, edge, steps):
    """Returns the surface, and the light that its points get between the locks."""
    if style.comb:
        surface, light = combed(style.lying, style.line, style.comb, steps > 2)
        rolled = rolled_edge(surface, style.line, style.ground, steps)
        return rolled, np.append(light, np.full(len(rolled.points) - len(light), .8))
    surface = cut(surface_of(style.lying, LOW, BACK, cell, 10), style.lying, style.line, cell)
    surface = surface.keep(surface.triangles[style.line(surface.points[surface.triangles].mean(1)) < 0])
    for _ in range(2):
        surface = finer_edge(surface, style.lying, style.line, edge)
    rolled = rolled_edge(surface, style.line, style.ground, steps)
    return rolled, np.ones(len(rolled.points))
