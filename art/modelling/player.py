"""The four player bodies: one skeleton and one kit layout, four builds."""
from dataclasses import dataclass, replace

import numpy as np

from kit_layout import SIZE, inner

from . import skeleton
from .mesh import joined, plain, shaded
from .shapes import (common, ellipsoid, grown, half_space, inverse, limb, loft, mirrored, tube,
                     union, unit, vector)
from .solids import smooth
from .surface import Surface, circle, cut, ring, surface_of

LOW, HIGH = (-.66, -.42, -.02), (.66, .42, 1.75)
ARM = unit(skeleton.ELBOW - skeleton.SHOULDER)
HEAD_CENTRE = vector(0, 0, 1.25)
SOLE = .032                          # how thick the boots' soles are
FACE_SCALE = 1560 / 1024             # of the face picture's width to a unit
FACE_PLAIN = vector(30, 30) / 1024   # a spot of bare skin in the face picture


@dataclass(frozen=True)
class Build:
    """Factors on the ordinary figure."""
    tag: str
    height: float = 1.
    shoulders: float = 1.
    waist: float = 1.
    depth: float = 1.
    arms: float = 1.
    legs: float = 1.
    jaw: float = 1.
    keeper: bool = False


BUILDS = (
    Build("NapadTelo", height=.95, shoulders=.93, waist=.86, depth=.92, arms=.90, legs=.93, jaw=.94),
    Build("OdbranaBody", height=1.03, shoulders=1.19, waist=1.19, depth=1.16, arms=1.28, legs=1.15, jaw=1.10),
    Build("BrisomoTelo"),
    Build("GolmanTelo", height=1.09, shoulders=1.06, waist=.94, depth=.96, arms=1.05, jaw=.98, keeper=True),
)


class Figure:
    """The shapes of one build."""

    def __init__(self, build):
        self.build = build
        b = build
        heights = [.485, .515, .60, .70, .80, .88, .93, .965]
        spread = np.interp(heights, [.5, .82, .93, .965], [b.waist, b.shoulders, 1, 1])
        torso = loft(heights, spread * [.182, .190, .180, .180, .192, .180, .135, .085],
                     b.depth * np.array([.146, .152, .144, .143, .142, .122, .095, .075]), .025)
        self.cuff = skeleton.SHOULDER + ARM * (.345 if b.keeper else .165)
        self.cuff_radius = (.080 if b.keeper else .095) * b.arms ** .6
        sleeve = mirrored(tube((.12, 0, .875), self.cuff, .083 * b.arms ** .5, self.cuff_radius, .016))
        self.shirt = union(.06, torso, sleeve)

        arms = union(.03, mirrored(limb((.20, 0, .833), skeleton.ELBOW, .058 * b.arms, .052 * b.arms)),
                     mirrored(limb(skeleton.ELBOW, (.47, 0, .69), .052 * b.arms, .042 * b.arms ** .6)))
        hand = union(.025, ellipsoid((.515, 0, .665), (.066, .052, .058)),
                     limb((.50, -.03, .68), (.515, -.072, .70), .026, .021))
        self.gloves = mirrored(grown(hand, .016)) if b.keeper else None
        neck = limb((0, 0, .90), (0, 0, 1.05), .072 * b.jaw, .075 * b.jaw)
        legs = mirrored(limb((.1, 0, .42), (.1, -.004, .12), .072 * b.legs, .046 * b.legs))
        limbs = arms if b.keeper else union(.03, arms, mirrored(hand))
        self.skin = union(.02, limbs, neck, legs)

        # Wide legs that end apart from each other, so that each has a hem of its own.
        self.hem_radius = .104 * b.legs
        self.hem = vector(max(.110, self.hem_radius + .008), -.003, .292)
        hip = vector(.088, 0, .47)
        leg = tube(hip, self.hem + (self.hem - hip) * .18, .096 * b.legs, self.hem_radius + .003, .01)
        seat = loft([.372, .42, .46, .52, .56], b.waist * vector(.13, .168, .178, .160, .14),
                    b.depth * vector(.105, .132, .143, .125, .11), .04)
        self.shorts = union(.05, seat, union(.012, leg, lambda points: leg(points * (-1, 1, 1))))
        self.sock_radius = .072 * b.legs ** .7
        self.socks = mirrored(tube((.1, 0, .05), (.1, -.004, .205), .058, self.sock_radius, .01))
        self.boots = mirrored(common(.018, union(.05, ellipsoid((.1, .012, .062), (.071, .078, .07)),
                                                 ellipsoid((.103, -.085, .048), (.074, .105, .055)),
                                                 limb((.1, 0, .07), (.1, 0, .10), .068, .066)),
                                     half_space((0, 0, -1), -.003), half_space((0, -.25, 1), .121)))
        self.head = head(b.jaw)
        self.solid = union(.001, *filter(None, [self.shirt, self.skin, self.shorts, self.socks, self.boots,
                                                self.head, self.gloves]))

    def below_hem(self, points):
        return (.06 * (np.abs(points[:, 0]) - self.hem[0]) - points[:, 2] + self.hem[2]) / np.hypot(1, .06)

    def armhole(self, points):
        """Where the sleeves are sewn on: above 0 outside."""
        return np.abs(points[:, 0]) + .19 * (points[:, 2] - .72) - .205 * self.build.shoulders


def skull(jaw=1.):
    return union(.10, ellipsoid((0, .01, 1.275), (.292, .282, .280)),
                 ellipsoid((0, -.025, 1.165), (.262 * jaw, .235, .195)))


def head(jaw):
    return union(.03, skull(jaw), ellipsoid((0, -.282, 1.185), (.036, .034, .030)))


def ear(side, detail):
    """Turned round an axis that points out of the head: a round rim with a hollow in it."""
    around = np.linspace(0, 2 * np.pi, 18 if detail < 1.3 else 11, endpoint=False)
    profile = ((.80, -.040), (.98, -.004), (1.04, .022), (.94, .040), (.76, .040), (.56, .020), (.30, .012))
    if detail > 1.3:
        profile = ((.80, -.040), (1.03, .010), (.92, .040), (.72, .036), (.46, .013))
    axis = unit(vector(.93, -.36, .05))
    up = unit(vector(0, 0, 1) - axis[2] * axis)
    back = np.cross(up, axis)
    # The lobe is narrower than the top.
    wide = .057 * (1 + .16 * np.sin(around))
    rings = [np.cos(around)[:, None] * back * (wide * r)[:, None] + np.sin(around)[:, None] * up * .074 * r + axis * h
             for r, h in profile]
    points = np.concatenate([*rings, [axis * profile[-1][1]]]) + (.284, .022, 1.205)
    count, triangles = len(around), []
    for i in range(count):
        j = (i + 1) % count
        for start in range(0, (len(profile) - 1) * count, count):
            a, b, c, d = start + i, start + j, start + count + j, start + count + i
            triangles += [(a, b, c), (a, c, d)]
        triangles.append((len(points) - 1, (len(profile) - 1) * count + i, (len(profile) - 1) * count + j))
    surface = smooth(points * (side, 1, 1), np.array(triangles)[:, ::side])
    light = np.repeat([.62, .86, 1, 1, .92, .62, .52] if detail < 1.3 else [.62, .95, 1, .90, .55], count)
    mesh = plain(surface, (1, 1, 1, 1), plain_uv(points), bone_weights(points, "head"))
    return replace(mesh, colours=np.append(light, .52)[:, None] * (1, 1, 1, 0) + (0, 0, 0, 1))


def inside_of_leg(figure, side):
    """Shaded cloth, seen when a leg is lifted."""
    angle = np.arange(12) * np.pi / 6
    rim = np.stack([np.cos(angle), np.sin(angle), np.cos(angle) * .06], 1) * figure.hem_radius
    points = (figure.hem + (0, 0, .010) + np.concatenate([rim, [(0, 0, .03)]])) * (side, 1, 1)
    triangles = np.array([(12, (i + 1) % 12, i) for i in range(12)])[:, ::side]
    surface = Surface(points, np.tile((0., 0, -1), (13, 1)), triangles)
    return plain(surface, (.45, .45, .45, 1), band_uv("shortsHem", surface), bone_weights(points, "trunk"))


def boot_sole(boots, side, steps):
    """A slab that stands out a little all round, raised under the arch; and how light its rings are."""
    middle, angle = vector(.102, -.052, SOLE), np.arange(steps) * 2 * np.pi / steps
    rays = np.stack([np.cos(angle), np.sin(angle), np.zeros(steps)], 1)
    near, far = np.zeros(steps), np.full(steps, .2)
    for _ in range(16):
        half = (near + far) / 2
        inside = boots(middle + rays * half[:, None]) < 0
        near, far = np.where(inside, half, near), np.where(inside, far, half)
    arch = np.exp(-((rays[:, 1] * near - .020) / .026) ** 2)[:, None] * (0, 0, .013)
    profile = ((-.012, SOLE + .006, .45), (.006, SOLE + .003, .95), (.010, SOLE - .008, 1.), (.008, .008, .90), (-.004, .001, .70))
    rings = [(middle + rays * (near + out)[:, None]) * (1, 1, 0) + (0, 0, height) + (arch if height < .01 else 0)
             for out, height, _ in profile]
    points, triangles = np.concatenate([*rings, [middle * (1, 1, 0) + (0, 0, .004)]]), []
    for i in range(steps):
        j = (i + 1) % steps
        for start in range(0, (len(profile) - 1) * steps, steps):
            a, b, c, d = start + i, start + j, start + steps + j, start + steps + i
            triangles += [(a, d, c), (a, c, b)]
        last = (len(profile) - 1) * steps
        triangles.append((last + j, last + i, len(points) - 1))
    surface = smooth(points * (side, 1, 1), np.array(triangles)[:, ::side])
    return surface, np.append(np.repeat([light for *_, light in profile], steps), .7)


# Places on the kit: each function takes points and normals and answers shares of the place, from its top left.

def across_front(half_width):
    """Keeps stripes equally wide where the body curves away."""
    def place(x):
        return .5 + np.arcsin(np.clip(x / half_width, -1, 1) * .97) / np.arcsin(.97) / 2
    return place


def on_place(name, u, v):
    x, y, width, height = inner(name)
    return np.stack([x + np.clip(u, 0, 1) * width, y + np.clip(v, 0, 1) * height], 1) / SIZE


def band_uv(name, surface):
    name, u, v = ("shortsFront", .1, 1.) if name == "shortsHem" else (name, .5, .5)
    return on_place(name, np.full(len(surface.points), u), np.full(len(surface.points), v))


def front_and_back(surface, front, back, half_width, top, bottom):
    """Two pieces, painted like a drawing of the garment."""
    behind = surface.points[surface.triangles].mean(1)[:, 1] > 0
    for name, chosen, flip in ((front, ~behind, 1), (back, behind, -1)):
        piece = surface.keep(surface.triangles[chosen])
        across = across_front(half_width(piece.points[:, 2]))
        yield piece, on_place(name, across(flip * piece.points[:, 0]), (top - piece.points[:, 2]) / (top - bottom))


def width_at_seam(surface):
    """Half the width at each height: stripes down the sides then follow the seam, however wide the cloth is there."""
    seam = surface.points[(np.abs(surface.points[:, 1]) < 1e-4) & (np.abs(surface.points[:, 0]) > .12)]
    curve = np.polyfit(seam[:, 2], np.abs(seam[:, 0]), 3)
    return lambda heights: np.polyval(curve, heights)


def sleeve_uv(piece, length):
    up = np.cross(ARM, (0, 1, 0)) * (1 if np.cross(ARM, (0, 1, 0))[2] > 0 else -1)
    folded = piece.points * (0, 1, 1) + np.abs(piece.points) * (1, 0, 0) - skeleton.SHOULDER
    angle = np.arctan2(-folded[:, 1], folded @ up)
    behind = piece.points[:, 1].mean() > 0
    angle = np.where(np.abs(folded[:, 1]) < 1e-4, np.where(folded @ up > 0, 0, -np.pi if behind else np.pi), angle)
    return on_place("sleeve", .5 + angle / (2 * np.pi), folded @ ARM / length)


def sock_uv(points):
    u = .5 + np.arctan2(points[:, 1], np.abs(points[:, 0]) - .1) / (2 * np.pi)
    return on_place("sock", u, (.205 - points[:, 2]) / .14)


def boot_uv(points):
    return on_place("boot", (.1 - points[:, 1]) / .30, (.135 - points[:, 2]) / (.135 - SOLE) * .76)


def glove_uv(points):
    return on_place("glove", (np.abs(points[:, 0]) - .43) / .17, (.745 - points[:, 2]) / .16)


# Skin weights: smooth steps along the limbs.

def step(start, end, values):
    share = np.clip((values - start) / (end - start), 0, 1)
    return share * share * (3 - 2 * share)


def bone_weights(points, part):
    """`part`: head, sock, boot, short sleeve (which the elbow must not bend), or trunk for all else."""
    weights = np.zeros((len(points), len(skeleton.NAMES)))
    side, z = np.abs(points[:, 0]), points[:, 2]

    def give(bone, share):
        if bone[-1] in "LR" and bone[-2].islower():
            share = share * ((points[:, 0] > 0) == (bone[-1] == "L"))
        weights[:, skeleton.NAMES.index(bone)] += share

    if part == "head":
        give("head", 1.)
        return weights
    leg = 1. if part in ("sock", "boot") else step(.50, .38, z) * step(0, .04, side)
    knee, ankle = step(.30, .22, z), 1. if part == "boot" else step(.10, .06, z)
    arm = step(.125, .235, side) * np.maximum(step(.60, .72, z), step(.21, .26, side)) * (z > .56)
    elbow = 0. if part == "short sleeve" else step(.29, .37, side) * (z > .56)
    wrist = step(.45, .485, side) * (z > .56)
    neck, above_hips = step(.97, 1.02, z) * (side < .12), step(.50, .62, z)
    chest = step(.68, .82, z)
    trunk = (1 - arm) * (1 - neck) * above_hips
    give("head", neck)
    give("chest", trunk * chest)
    give("spine", trunk * (1 - chest))
    give("hips", (1 - arm) * (1 - above_hips) * (1 - leg))
    for s in "LR":
        give("upperArm" + s, arm * (1 - elbow))
        give("forearm" + s, arm * elbow * (1 - wrist))
        give("hand" + s, arm * elbow * wrist)
        give("thigh" + s, leg * (1 - above_hips) * (1 - knee))
        give("shin" + s, leg * (1 - above_hips) * knee * (1 - ankle))
        give("foot" + s, leg * (1 - above_hips) * knee * ankle)
    return weights / weights.sum(1, keepdims=True)


def thin_detail(detail):
    """Hands, legs and boots fall apart where heads and shirts can still do with fewer triangles."""
    return min(detail, 1.5)


def soft_fold(shorts):
    """Between the legs, cloth that is lit by its true shape looks down into green light: a stain on white shorts."""
    points = shorts.points
    near = np.exp(-(points[:, :1] / .075) ** 2) * step(.47, .40, points[:, 2:])
    outward = np.stack([points[:, 0] * 2, np.clip(points[:, 1] / .05, -1, 1), np.full(len(points), .22)], 1)
    return replace(shorts, normals=unit(shorts.normals * (1 - .8 * near) + unit(outward) * .8 * near))


def kit_mesh(figure, detail):
    """Everything that the kit texture covers."""
    b, parts, thin = figure.build, [], thin_detail(detail)

    def part(surface, uv, kind="trunk"):
        return shaded(surface, figure.solid, .30, uv, bone_weights(surface.points, kind))

    def band(place, centre, axis, radius, half_width, thickness, squeeze=1., steps=18, kind="trunk"):
        if detail > 1.3:
            # Coarse cloth ends a little short of its round shape: a thicker band still sits on it without a gap.
            radius, half_width, thickness = radius - .004, half_width * 1.1, thickness * 1.45
        surface = ring(*circle(centre, axis, radius, squeeze), half_width, thickness, int(steps / thin),
                       6 if detail < 1.3 else 4)
        band = part(surface, band_uv(place, surface), kind)
        # The edges that touch the cloth see no sky. Spread over so thin a band, they would turn it into dark specks.
        return replace(band, colours=np.maximum(band.colours, .82))

    cell = .040 * thin if detail > 1.3 else .038
    shirt = surface_of(figure.shirt, LOW, HIGH, cell, 20)
    shirt = cut(shirt, figure.shirt, lambda p: p[:, 1], cell)
    shirt = cut(shirt, figure.shirt, figure.armhole, cell)
    outside = figure.armhole(shirt.points[shirt.triangles].mean(1)) > 0
    for piece, uv in front_and_back(shirt.keep(shirt.triangles[~outside]), "shirtFront", "shirtBack", lambda z: .20, .965, .485):
        parts.append(part(piece, uv))
    sleeves = shirt.keep(shirt.triangles[outside])
    behind = sleeves.points[sleeves.triangles].mean(1)[:, 1] > 0
    length = np.linalg.norm(figure.cuff - skeleton.SHOULDER)
    sleeve_kind = "trunk" if b.keeper else "short sleeve"
    for chosen in (behind, ~behind):
        piece = sleeves.keep(sleeves.triangles[chosen])
        parts.append(part(piece, sleeve_uv(piece, length), sleeve_kind))

    shorts = surface_of(figure.shorts, LOW, HIGH, cell, 20).without_buried(figure.shirt, .022 * detail)
    shorts = cut(shorts, figure.shorts, lambda p: p[:, 1], cell)
    # Halves of two colours meet in the middle.
    shorts = cut(shorts, figure.shorts, lambda p: p[:, 0], cell)
    shorts = cut(shorts, figure.shorts, figure.below_hem, cell)
    shorts = shorts.keep(shorts.triangles[figure.below_hem(shorts.points[shorts.triangles].mean(1)) < 0])
    shorts = soft_fold(shorts)
    for piece, uv in front_and_back(shorts, "shortsFront", "shortsBack", width_at_seam(shorts), .50, .275):
        cloth = part(piece, uv)
        # White cloth would look dirty in the full shade between the legs.
        parts.append(replace(cloth, colours=np.maximum(cloth.colours, .94)))
    socks = surface_of(figure.socks, LOW, HIGH, .029 * thin).without_buried(figure.boots, .022 * thin)
    parts.append(part(socks, sock_uv(socks.points), "sock"))
    boots = surface_of(figure.boots, LOW, HIGH, .030 * thin, 20)
    parts.append(part(boots, boot_uv(boots.points), "boot"))
    for side in (1, -1):
        sole, light = boot_sole(figure.boots, side, 26 if detail < 1.3 else 14)
        parts.append(plain(sole, (1, 1, 1, 1), on_place("boot", np.full(len(light), .5), np.full(len(light), .94)),
                           bone_weights(sole.points, "boot")))
        parts[-1] = replace(parts[-1], colours=light[:, None] * (1, 1, 1, 0) + (0, 0, 0, 1))
    if figure.gloves:
        gloves = surface_of(figure.gloves, LOW, HIGH, .030 * thin)
        parts.append(part(gloves, glove_uv(gloves.points)))

    parts.append(band("collar", (0, -.004, .962), (0, -.12, 1), .083, .020, .015, .92, 24))
    parts.append(band("shirtHem", (0, 0, .493), (0, 0, 1), .184 * b.waist, .021 * thin, .012,
                      .80 * b.depth / b.waist, 26))
    for s in (1, -1):
        flip = vector(s, 1, 1)
        parts.append(band("cuff", (figure.cuff - ARM * .002) * flip, ARM * flip, figure.cuff_radius * .94, .017, .013,
                          kind=sleeve_kind))
        parts.append(band("shortsHem", figure.hem * flip, (s * .06, 0, -1), figure.hem_radius - .003, .017, .012, steps=20))
        parts.append(inside_of_leg(figure, s))
        parts.append(band("sockTop", (s * .1, -.004, .203), (0, 0, 1), figure.sock_radius - .003, .017, .012, kind="sock"))
    kit = joined(parts)
    # Few vertices can't hold narrow shade: it would spread into dark specks at every hem.
    return kit if detail < 1.3 else replace(kit, colours=np.maximum(kit.colours, .6))


def skin_mesh(figure, detail):
    """Head, neck, arms and legs; all but the face wear one plain spot of the face picture."""
    thin = thin_detail(detail)
    limbs = surface_of(figure.skin, LOW, HIGH, .034 * thin)
    clothes = union(.001, *filter(None, [figure.shirt, figure.shorts, figure.socks, figure.gloves]))
    limbs = limbs.without_buried(clothes, .022 * thin).without_buried(figure.head, .03 * thin)
    top = surface_of(figure.head, LOW, HIGH, .042 * detail, 10)
    parts = [shaded(limbs, figure.solid, .30, plain_uv(limbs.points),
                    bone_weights(limbs.points, "trunk"))]
    normal = unit(top.normals[top.triangles].mean(1))
    face = (normal[:, 1] < -.12) & (np.abs(top.points[top.triangles][:, :, 0]).max(1) < .297)
    for piece, place in ((top.keep(top.triangles[face]), face_uv), (top.keep(top.triangles[~face]), plain_uv)):
        parts.append(shaded(piece, figure.solid, .30, place(piece.points), bone_weights(piece.points, "head")))
    return joined([*parts, ear(1, detail), ear(-1, detail)])


def plain_uv(points):
    return np.tile(FACE_PLAIN, (len(points), 1))


def face_uv(points):
    """The face picture is laid on flat, from the front."""
    offset = points - HEAD_CENTRE
    return .5 + np.stack([offset[:, 0], -offset[:, 2]], 1) * FACE_SCALE
