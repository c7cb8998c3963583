"""Sounds of a season: places won and lost in a table, and the way from one division to another."""
import numpy as np

from .interface import notes, whoosh
from .synth import Tape, band, bass, chime, guitar, hall, level, marimba, noise, pitch, seconds, strike, tone

SCALE = "G4 A4 B4 D5 E5 G5 A5 B5 D6 E6 G6".split()


def thump(length, deep=62):
    time = seconds(length)
    return tone(deep + 90 * np.exp(-time / .02)) * strike(time, .002, .1)


def brass(frequency, length):
    """A bright, broad tone that swells."""
    time = seconds(length)
    shape = np.clip(time / .03, 0, 1) * np.clip((length - time) / .18, 0, 1) * (.72 + .28 * np.exp(-time / .25))
    glow = np.clip(time / .07, 0, 1)
    wobble = 1 + .003 * np.sin(2 * np.pi * 5.4 * time) * np.clip((time - .2) / .3, 0, 1)
    return sum(tone(frequency * k * wobble) * glow ** (k / 3) / k ** 1.15 for k in range(1, 9)) * shape


def chord(tape, at, length, names, loud=1.):
    for name in names.split():
        tape.add(at, brass(pitch(name), length), loud / 3)


def cymbal(length, seed):
    time = seconds(length)
    return level(band(noise(length, seed), 4200, 14000)) * strike(time, .002, length / 4)


def in_hall(sound, seed, share=.22):
    return sound + share * level(hall(sound, 1.2, seed), np.abs(sound).max())


def climb():
    """The name rises for three seconds, and lands."""
    tape = Tape(5)
    tape.add(.25, level(whoosh(3.1, 300, 3600, 21), .3))
    for i in range(22):
        share = i / 22
        at = .35 + 2.9 * share ** .8
        tape.add(at, marimba(pitch(SCALE[min(i // 2, 10)]) * (1 if i % 2 == 0 else 1.5)), .3 + .5 * share)
    tape.add(3.36, thump(.5), 1.1)
    for i, name in enumerate("G5 B5 D6 G6".split()):
        tape.add(3.36 + .05 * i, chime(pitch(name)), .8)
    for name in "G3 B3 D4 G4".split():
        tape.add(3.36, guitar(pitch(name), .9), .5)
    return in_hall(tape.sound, 31)


def slip():
    """Names pass by on their way up; this one sinks, softly."""
    tape = Tape(4.4)
    tape.add(.3, level(whoosh(3., 1500, 260, 22), .3))
    for i, name in enumerate("D5 B4 A4 G4 E4 D4 B3 A3".split()):
        tape.add(.45 + i * .36, marimba(pitch(name)), .75 - .04 * i)
    tape.add(3.36, thump(.6, 48), .9)
    tape.add(3.36, bass(pitch("E2")), .6)
    for name in "E3 G3 B3".split():
        tape.add(3.4, guitar(pitch(name), .9), .45)
    return in_hall(tape.sound, 32, .15)


def promotion():
    """The old wreath closes, up goes the ladder, and the fanfare greets the new division."""
    tape = Tape(6.4)
    tape.add(.2, notes(.8, marimba, (0, "G5", .6), (.1, "D5", .6), (.2, "B4", .6)), .7)
    tape.add(1.15, level(whoosh(1.15, 260, 4200, 23), .55))
    for i in range(14):
        roll = level(band(noise(.09, 300 + i), 700, 5200)) * strike(seconds(.09), .001, .03)
        tape.add(1.25 + i * .07, roll, .12 + .03 * i)
    for at, length, names, loud in ((2.2, .18, "D4 G4 B4", .75), (2.4, .18, "D4 G4 B4", .75), (2.6, .42, "G4 B4 D5", .9),
                                    (3.05, .3, "E4 A4 C5", .85), (3.38, 1.9, "G4 B4 D5 G5", 1.15)):
        chord(tape, at, length, names, loud)
        tape.add(at, thump(.4), .8)
    tape.add(3.38, bass(pitch("G2"), 1.2), .9)
    tape.add(2.2, cymbal(1.2, 41), .3)
    tape.add(3.38, cymbal(2.4, 42), .5)
    for i, name in enumerate("G5 B5 D6 G6 B6 D7".split()):
        tape.add(3.5 + .09 * i, chime(pitch(name)), .45)
    return in_hall(tape.sound, 33, .3)


def relegation():
    """Down a step, and a soft landing: next season is another one."""
    tape = Tape(4.8)
    tape.add(.2, notes(.8, marimba, (0, "D5", .6), (.12, "B4", .6), (.24, "G4", .6)), .7)
    tape.add(1.15, level(whoosh(1.15, 1900, 220, 24), .5))
    tape.add(2.2, thump(.7, 46), 1.1)
    for at, length, names in ((2.2, .5, "E4 G4 B4"), (2.75, .5, "D4 F#4 A4"), (3.3, 1.2, "C4 E4 G4")):
        chord(tape, at, length, names, .5)
    tape.add(3.3, bass(pitch("C3"), .9), .6)
    return in_hall(tape.sound, 34, .25)


SOUNDS = {"standings-rise": (climb, -6), "standings-fall": (slip, -8), "division-rise": (promotion, -4), "division-fall": (relegation, -7)}
