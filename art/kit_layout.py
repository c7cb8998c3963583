"""Where each part of a kit lies on its square texture; run as a script it draws the template picture."""
import json
import sys
from pathlib import Path

from painting.svg import write_picture

FILE = Path(__file__).with_name("kit-layout.json")
LAYOUT = json.loads(FILE.read_text())
SIZE = LAYOUT["size"]

COLOURS = {
    "jersey-shirts-main": "#f4c7c3",
    "jersey-shirts-sleeve": "#f7dfb0",
    "jersey-shorts": "#c3d9f4",
    "jersey-socks": "#c9e9cd",
    "jersey-cleats": "#dccdf0",
    "none": "#ffffff",
}


def inner(name):
    """The part of a place that bodies use: its edge is left as bleed, so that mipmaps don't mix neighbours."""
    place, bleed = LAYOUT["places"][name], LAYOUT["bleed"]
    return (place["x"] + bleed, place["y"] + bleed, place["width"] - 2 * bleed, place["height"] - 2 * bleed)


def template():
    shapes = []
    for name, p in LAYOUT["places"].items():
        x, y, width, height = inner(name)
        shapes += [
            f'<rect x="{p["x"]}" y="{p["y"]}" width="{p["width"]}" height="{p["height"]}" '
            f'fill="{COLOURS[p["layer"]]}" stroke="#333"/>',
            f'<rect x="{x}" y="{y}" width="{width}" height="{height}" fill="none" stroke="#777" stroke-dasharray="4 3"/>',
            f'<text x="{x + 5}" y="{y + 13}" font-size="11">{name}</text>',
        ]
    for name, p in {**LAYOUT["texts"], "crest": LAYOUT["crest"]}.items():
        shapes += [
            f'<rect x="{p["x"] - p["width"] / 2}" y="{p["y"] - p["height"] / 2}" width="{p["width"]}" '
            f'height="{p["height"]}" fill="#fff" fill-opacity=".6" stroke="#c33"/>',
            f'<text x="{p["x"]}" y="{p["y"] + 3}" font-size="9" text-anchor="middle">{name}</text>',
        ]
    return f'<g font-family="DejaVu Sans">{"".join(shapes)}</g>'


if __name__ == "__main__":
    write_picture(Path(sys.argv[1]), 2 * SIZE, 2 * SIZE, template(), view=(SIZE, SIZE))
