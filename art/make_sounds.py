"""Writes every sound."""
import subprocess
import sys
from pathlib import Path

import numpy as np

from sound import crowd, interface, ladder, music, pitch_side, prizes
from sound.synth import RATE

LOOPS = ("crowd-calm", "crowd-lively", "crowd-roaring", "music-front-end")
QUALITY, QUALITY_OF_VOICES = "3", "2"


def write(path, sound, peak, loop):
    """`peak` in decibels below full scale. Single sounds get soft ends, so that nothing clicks."""
    sound = np.atleast_2d(sound).astype(float)
    sound = sound - sound.mean(1, keepdims=True)
    if not loop:
        fade = int(.002 * RATE)
        sound[:, :fade] *= np.linspace(0, 1, fade)
        sound[:, -4 * fade:] *= np.linspace(1, 0, 4 * fade)
    samples = sound / np.abs(sound).max() * 10 ** (peak / 20) * 32767
    quality = QUALITY_OF_VOICES if path.stem.startswith("crowd") and not loop else QUALITY
    subprocess.run(["oggenc", "-Q", "-q", quality, "--serial", "1", "-r", "-R", str(RATE), "-B", "16", "-C", str(len(sound)),
                    "-o", path, "-"], input=samples.T.round().astype("<i2").tobytes(), check=True)


if __name__ == "__main__":
    folder = Path(sys.argv[1]) / "Sounds"
    folder.mkdir(parents=True, exist_ok=True)
    for part in (interface, prizes, ladder, pitch_side, crowd, music):
        for name, (make, peak) in part.SOUNDS.items():
            write(folder / f"{name}.ogg", make(), peak, name in LOOPS)
