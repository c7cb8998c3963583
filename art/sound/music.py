"""The front end's tune: 24 bars in G, a nylon guitar on the off-beats, a marimba that sings, light hands."""
import numpy as np

from .synth import Tape, band, bass, chime, guitar, hall, level, marimba, noise, pitch, seconds, strike, tone, whistle_tone

BEAT = 60 / 108
BAR = 4 * BEAT
SWING = .06                               # how late the off-beat eighths come, in beats

CHORDS = {
    "G": ("G2", "G3 B3 D4 G4"), "Em": ("E2", "G3 B3 E4 G4"), "C": ("C3", "G3 C4 E4 G4"), "D": ("D3", "F#3 A3 D4 F#4"),
    "Am": ("A2", "A3 C4 E4 A4"), "Bm": ("B2", "F#3 B3 D4 F#4"), "D7": ("D3", "F#3 C4 D4 A4"),
}
VERSE = [  # chord, eighth notes: - holds, . rests
    ("G", "D5 - B4 D5 G5 - E5 -"), ("Em", "D5 - B4 G4 B4 - . ."), ("C", "C5 - E5 G5 E5 - C5 -"), ("D", "D5 - F#5 - A5 - . ."),
    ("G", "B5 - A5 G5 D5 - E5 -"), ("Em", "G5 - E5 D5 B4 - . ."), ("Am", "C5 - E5 - D5 C5 B4 C5"), ("D", "D5 - - - . . A4 B4"),
]
BRIDGE = [
    ("C", "E5 - - G5 - - E5 -"), ("D", "F#5 - - A5 - - F#5 -"), ("Bm", "D5 - F#5 - B5 - A5 F#5"), ("Em", "G5 - - - E5 - D5 -"),
    ("C", "E5 - G5 - C6 - B5 A5"), ("Am", "A5 - E5 - C5 - E5 -"), ("D", "F#5 - A5 - F#5 - D5 -"), ("D7", "C5 - A4 - F#4 - A4 B4"),
]
SONG = [(bar, "verse") for bar in VERSE] + [(bar, "reprise") for bar in VERSE] + [(bar, "bridge") for bar in BRIDGE]


def eighth(index):
    return (index / 2 + (SWING if index % 2 else 0)) * BEAT


def sung(line):
    """(eighth, note, eighths held)."""
    tokens = line.split()
    for i, token in enumerate(tokens):
        if token not in "-.":
            held = 1
            while i + held < len(tokens) and tokens[i + held] == "-":
                held += 1
            yield i, token, held


def tune():
    length = len(SONG) * BAR
    tapes = {name: Tape(length, loop=True) for name in ("marimba", "flute", "guitar", "bass", "hands", "shine")}
    for bar, ((chord, melody), section) in enumerate(SONG):
        start = bar * BAR
        for i, note, held in sung(melody):
            loud = .9 if i % 4 == 0 else .72
            if section == "bridge":
                tapes["flute"].add(start + eighth(i), whistle_tone(pitch(note), held * BEAT / 2 * .96), .75)
                tapes["marimba"].add(start + eighth(i), marimba(pitch(note) / 2), .45 * loud)
            else:
                tapes["marimba"].add(start + eighth(i), marimba(pitch(note)), loud)
            if section == "reprise" and held > 1:
                tapes["shine"].add(start + eighth(i), chime(pitch(note) * 2), .5)
        accompany(tapes, chord, start)
        keep_time(tapes["hands"], start, bar, section)
    return mixed(tapes)


def accompany(tapes, chord, start):
    root, strings = CHORDS[chord]
    for i, factor, loud in ((0, 1, 1), (3, 1, .7), (4, 1.5, .8), (7, 1, .6)):
        tapes["bass"].add(start + eighth(i), bass(pitch(root) * factor / (2 if pitch(root) * factor > 165 else 1)), loud)
    for i, loud in ((1, .75), (2, .35), (3, .8), (5, .75), (6, .35), (7, .7)):
        names = strings.split() if i % 2 else strings.split()[2:]
        for order, name in enumerate(names):
            tapes["guitar"].add(start + eighth(i) + .009 * order, guitar(pitch(name), .6, .20 if i % 2 else .28), loud / 3)


def keep_time(tape, start, bar, section):
    time = seconds(.12)
    for i in range(8):
        grain = level(band(noise(.12, 200 + i), 5200, 11000)) * strike(time, .012 if i % 2 else .006, .022)
        tape.add(start + eighth(i), grain, .85 if i % 2 else .45)
    thump = tone(58 + 70 * np.exp(-time / .02)) * strike(time, .002, .05)
    snap = level(band(noise(.12, 210), 1100, 4200)) * (strike(time, .001, .012) + .6 * strike(time - .011, .001, .03))
    for i in (0, 4):
        tape.add(start + eighth(i), thump, .9)
    if section != "verse" or bar >= 4:
        for i in (2, 6):
            tape.add(start + eighth(i), snap, .75)


def mixed(tapes):
    loudness = {"marimba": .50, "flute": .30, "guitar": .55, "bass": .55, "hands": .42, "shine": .10}
    side = {"marimba": -.18, "flute": .12, "guitar": .35, "bass": 0, "hands": -.1, "shine": -.45}
    echo = {"marimba": .30, "flute": .45, "guitar": .22, "bass": 0, "hands": .12, "shine": .6}
    left, right = 0, 0
    for name, tape in tapes.items():
        dry = tape.sound * loudness[name]
        left = left + dry * (1 - side[name]) + echo[name] * hall(dry, .9, 301, True)
        right = right + dry * (1 + side[name]) + echo[name] * hall(dry, .9, 302, True)
    return np.tanh(.8 * np.stack([left, right]))


SOUNDS = {"music-front-end": (tune, -8)}
