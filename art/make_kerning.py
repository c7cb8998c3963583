"""Writes which characters of a font stand closer together than others, or farther apart, in thousandths of the text's size."""
import re
import subprocess
import sys
from itertools import groupby
from pathlib import Path

# Latin letters with all accents of Europe, and the marks of printed texts.
CHARACTERS = [chr(code) for code in [*range(0x20, 0x7F), *range(0xA1, 0x180)]] + [*"–—’“”„…"]


def widths(font, texts):
    shape = ["hb-shape", "--font-size=1000", "--features=-liga", "--no-glyph-names", "--no-clusters", "--text-file=-", font]
    lines = subprocess.run(shape, input="\n".join(texts), stdout=subprocess.PIPE, text=True, check=True).stdout.splitlines()
    return [sum(map(int, re.findall(r"\+(\d+)", line))) for line in lines]


def write_pairs(font):
    alone = dict(zip(CHARACTERS, widths(font, CHARACTERS)))
    pairs = [(first, second) for first in CHARACTERS for second in CHARACTERS]
    shifts = [width - alone[first] - alone[second] for (first, second), width in zip(pairs, widths(font, map("".join, pairs)))]

    # Characters of the same shape have the same neighbours, and share a line.
    lines = {}
    for first, row in groupby(zip(pairs, shifts), lambda pair: pair[0][0]):
        seconds = {}
        for (_, second), shift in row:
            seconds.setdefault(shift, []).append(second)
        for shift, found in seconds.items():
            if shift: lines.setdefault(("".join(found), shift), []).append(first)
    text = "".join(f"{''.join(firsts)}\t{seconds}\t{shift}\n" for (seconds, shift), firsts in lines.items())
    font.with_suffix(".kerning").write_text(text, encoding="utf-8")


for path in sorted(Path(sys.argv[1], "Fonts").glob("*.ttf")):
    write_pairs(path)
