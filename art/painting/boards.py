"""Advertising boards of sponsors that don't exist."""
from .svg import write_picture

WIDTH, HEIGHT = 640, 128
BOLT = "M 62 12 L 26 70 H 52 L 40 116 L 84 52 H 56 L 74 12 Z"
LEAF = "M 20 104 C 10 40 50 16 100 18 C 100 74 66 110 32 96 M 20 112 Q 40 66 76 42"
CUP = "M 22 44 H 80 V 70 Q 80 104 51 104 Q 22 104 22 70 Z M 80 52 Q 104 52 100 68 Q 96 84 78 82 M 38 32 Q 32 22 40 14 M 58 32 Q 52 22 60 14"
WAVE = "M 10 44 Q 30 20 50 44 T 90 44 M 10 70 Q 30 46 50 70 T 90 70 M 10 96 Q 30 72 50 96 T 90 96"
PEAK = "M 8 104 L 44 28 L 62 64 L 74 46 L 104 104 Z"
STAR = "M 56 12 L 69 45 L 104 47 L 77 70 L 86 104 L 56 85 L 26 104 L 35 70 L 8 47 L 43 45 Z"

# name: background, letters, mark, whether the mark is filled
SPONSORS = {
    "Voltella": ("#1c2f7a", "#ffd23a", BOLT, True),
    "Tarla Farms": ("#2e7d3a", "#fff6d8", LEAF, False),
    "Café Pomba": ("#7a3b22", "#ffe3b8", CUP, False),
    "Windolu": ("#e9f4ff", "#1769aa", WAVE, False),
    "Montika": ("#d8402f", "#ffffff", PEAK, True),
    "Play Fair": ("#f5a623", "#23264f", STAR, True),
}


def write_boards(folder):
    for name, (back, front, mark, filled) in SPONSORS.items():
        fill, width = (front, 0) if filled else ("none", 9)
        size = min(86, 760 / len(name))
        drawing = (
            f'<rect width="{WIDTH}" height="{HEIGHT}" fill="{back}"/>'
            f'<path d="M 0 0 H {WIDTH} V 14 Q {WIDTH / 2} 44 0 26 Z" fill="#fff" fill-opacity=".10"/>'
            f'<g transform="translate(36 6)"><path d="{mark}" fill="{fill}" stroke="{front}" stroke-width="{width}" '
            f'stroke-linecap="round" stroke-linejoin="round"/></g>'
            f'<text x="{WIDTH / 2 + 56}" y="{64 + size * .35}" text-anchor="middle" font-family="URW Gothic" font-weight="600" '
            f'font-size="{size}" fill="{front}">{name}</text>')
        write_picture(folder / f"{name.lower().replace(' ', '-').replace('é', 'e')}.png", WIDTH, HEIGHT, drawing)
