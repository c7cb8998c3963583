"""Face pictures in layers: laid over bare skin in a chosen mix they give every player a look of his own.

All layers cover the face picture (drawn here at 1024 x 1024). White ones take the hair's colour.
"""
from .svg import write_picture

SIZE = 512
EYE_X, EYE_Y, EYE_WIDTH, EYE_HEIGHT = 158, 530, 67, 92
LINE = "#2a1c20"
IRIS = {"Brown": ("#4a2a16", "#9a6236"), "Blue": ("#1d4a80", "#6fb4e8"), "Green": ("#24573a", "#7fc184")}


def both_sides(draw):
    """Draws around x = 0, the outer side being positive, once for each half of the face."""
    return "".join(f'<g transform="translate({512 + side * EYE_X} {EYE_Y}) scale({side} 1)">{draw(side)}</g>'
                   for side in (-1, 1))


def stroke(path, width, colour=LINE):
    return (f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" '
            f'stroke-linecap="round" stroke-linejoin="round"/>')


def eyes(colour, lashes=False, lid=0):
    """`lid` is how far the upper lid hangs, for a relaxed look."""
    dark, bright = IRIS[colour]

    def one(side):
        w, h = EYE_WIDTH, EYE_HEIGHT
        shine = side  # light falls from one side on both eyes
        fringe = "".join(stroke(f"M {w - 6 - 12 * i} {-46 - 17 * i} L {w + 24 - 10 * i} {-68 - 20 * i}",
                                11) for i in range(3))
        drooping = (f'<rect x="{-w - 10}" y="{-h - 10}" width="{2 * w + 20}" height="{lid + 10}" fill="#000" fill-opacity=".16"/>'
                    + stroke(f"M {-w} {-h + lid} Q 0 {-h + lid - 12} {w} {-h + lid + 6}", 13)) if lid else ""
        return (
            f'<clipPath id="white{side}"><ellipse rx="{w}" ry="{h}"/></clipPath>'
            f'<linearGradient id="iris{side}" x1="0" y1="0" x2="0" y2="1">'
            f'<stop stop-color="{dark}"/><stop offset="1" stop-color="{bright}"/></linearGradient>'
            f'<ellipse cy="6" rx="{w + 16}" ry="{h + 14}" fill="#a04a30" fill-opacity=".19" filter="url(#soft)"/>'
            f'<g clip-path="url(#white{side})"><ellipse rx="{w}" ry="{h}" fill="#fff"/>'
            f'<ellipse cy="{-h - 12}" rx="{w * 1.4}" ry="46" fill="#b9c4dc" filter="url(#soft)"/>'
            f'<ellipse cx="-8" cy="4" rx="48" ry="62" fill="url(#iris{side})" stroke="{dark}" stroke-width="7"/>'
            f'<ellipse cx="-8" cy="4" rx="26" ry="36" fill="#14101c"/>'
            f'<circle cx="{-8 + 18 * shine}" cy="-26" r="18" fill="#fff"/><circle cx="{-8 - 16 * shine}" cy="34" r="9" fill="#fff"/>'
            f'{drooping}</g>'
            + stroke(f"M {-w - 2} -22 C {-w + 8} {-h - 12} {w - 8} {-h - 12} {w + 2} -22", 14) + (fringe if lashes else ""))
    return both_sides(one)


def closed_eyes():
    return both_sides(lambda side: stroke("M -62 12 Q 0 48 62 12", 17))


def laughing_eyes():
    return both_sides(lambda side: stroke("M -62 26 Q 0 -52 62 26", 18))


def brows(inner=0, outer=0, width=25, arch=26):
    """`inner` and `outer` lift the ends."""
    top = -132 - arch - (inner + outer) / 2
    return both_sides(lambda side: stroke(f"M -62 {-124 - inner} Q 4 {top} 70 {-120 - outer}", width, "#fff"))


def open_mouth(path, top, bottom):
    return (f'<clipPath id="lips"><path d="{path}"/></clipPath><path d="{path}" fill="#6b1f2b"/>'
            f'<g clip-path="url(#lips)"><ellipse cx="512" cy="{bottom + 8}" rx="62" ry="40" fill="#f0707a"/>'
            f'<rect x="430" y="{top - 22}" width="164" height="50" rx="18" fill="#fff"/></g>' + stroke(path, 9, "#5a1c24"))


def freckles():
    spots = [(-276, 640), (-240, 668), (-212, 636), (-250, 612), (-196, 676), (-288, 684), (-30, 618), (34, 622)]
    return "".join(f'<ellipse cx="{512 + x * side}" cy="{y}" rx="9" ry="8" fill="#a0562c" fill-opacity=".55"/>'
                   for x, y in spots for side in ((1, -1) if x < -100 else (1,)))


def cheeks():
    glow = "".join(f'<ellipse cx="{512 + side * 262}" cy="660" rx="74" ry="50" fill="#ff6a5a" '
                   'fill-opacity=".38" filter="url(#softer)"/>' for side in (-1, 1))
    return glow + '<ellipse cx="512" cy="640" rx="60" ry="22" fill="#a04a30" fill-opacity=".22" filter="url(#soft)"/>'


SMILE = "M 424 704 Q 512 730 600 704 C 592 806 432 806 424 704 Z"
SHOUT = "M 436 743 A 76 67 0 1 1 588 743 A 76 67 0 1 1 436 743 Z"
GRIN = "M 414 706 Q 512 742 610 706 Q 600 772 512 776 Q 424 772 414 706 Z"
STUBBLE = "M 236 600 Q 250 860 512 880 Q 774 860 788 600 Q 740 690 620 672 Q 512 650 404 672 Q 284 690 236 600 Z"

LAYERS = {
    **{f"Eyes{colour}": eyes(colour) for colour in IRIS},
    **{f"Eyes{colour}Lashes": eyes(colour, lashes=True) for colour in IRIS},
    **{f"Eyes{colour}Calm": eyes(colour, lid=46) for colour in IRIS},
    "EyesClosed": closed_eyes(),
    "EyesLaughing": laughing_eyes(),
    "BrowsSoft": brows(inner=4, outer=-12),
    "BrowsBold": brows(width=36, arch=18),
    "BrowsThin": brows(inner=2, outer=-10, width=15, arch=34),
    "BrowsStern": brows(inner=-22, outer=8, width=30, arch=10),
    "BrowsWorried": brows(inner=26, outer=-14),
    "MouthSmile": open_mouth(SMILE, 704, 790),
    "MouthGrin": f'<path d="{GRIN}" fill="#fff"/>' + stroke("M 420 738 Q 512 762 604 738", 5, "#c9cfdd") + stroke(GRIN, 10, "#5a1c24"),
    "MouthShout": open_mouth(SHOUT, 676, 806),
    "MouthCalm": stroke("M 446 730 Q 524 766 590 722", 13, "#5e2a2a"),
    "MouthSad": stroke("M 448 764 Q 512 712 576 764", 13, "#5e2a2a"),
    "Cheeks": cheeks(),
    "Freckles": freckles(),
    "Stubble": f'<path d="{STUBBLE}" fill="#fff" fill-opacity=".34" filter="url(#soft)"/>',
}
FILTERS = "".join(f'<filter id="{name}" x="-50%" y="-50%" width="200%" height="200%">'
                  f'<feGaussianBlur stdDeviation="{size}"/></filter>'
                  for name, size in (("soft", 13), ("softer", 26)))


def write_faces(folder):
    for name, drawing in LAYERS.items():
        write_picture(folder / f"{name}.png", SIZE, SIZE, f"<defs>{FILTERS}</defs>{drawing}", view=(1024, 1024))
