"""Sounds of bags and cups that open, of the cards in them, and of arenas that unlock. In the key of the interface."""
import numpy as np

from .interface import notes, whoosh
from .synth import Tape, band, chime, level, marimba, noise, seconds, strike, tone


def thud(pitch, length=.3):
    """Something soft and heavy that comes down."""
    time = seconds(length)
    return tone(pitch * (1 + 1.4 * np.exp(-time / .02))) * strike(time, .002, .07) + .3 * level(band(noise(length, 11), 200, 1400)) * strike(time, .002, .03)


def rustle(length, seed):
    time = seconds(length)
    crumple = np.abs(np.sin(2 * np.pi * 13 * time + 3 * np.sin(2 * np.pi * 3.1 * time))) ** 6
    return level(band(noise(length, seed), 2200, 7500)) * crumple * np.sin(np.pi * time / length)


def prize_open():
    """Two hops, a held breath, and at 1.4 seconds the top flies off."""
    tape = Tape(3.2)
    for at, pitch in ((.32, 260), (.83, 300)):
        tape.add(at, level(whoosh(.26, 500, 1300, int(pitch))), .22)
    for at, pitch in ((.60, 92), (1.09, 104)):
        tape.add(at, thud(pitch), .8)
        tape.add(at, rustle(.25, int(pitch)), .25)
    tape.add(1.12, rustle(.3, 5), .4)
    tape.add(1.12, notes(.3, marimba, *[(i * .045, note, .3 + .1 * i) for i, note in enumerate(("G4", "A4", "B4", "D5", "E5"))]), .5)
    tape.add(1.40, thud(70, .6), 1)
    tape.add(1.38, level(whoosh(.7, 500, 5200, 9)), .5)
    fanfare = (0, "G4", .9), (0, "D5", .8), (.10, "G5", .9), (.20, "B5", .9), (.30, "D6", 1), (.30, "G5", .8)
    tape.add(1.42, notes(1.7, marimba, *fanfare), .75)
    tape.add(1.42, notes(1.7, chime, (.30, "D6", .8), (.38, "G6", 1), (.46, "B6", .7), (.58, "D7", .5)), .35)
    return tape.sound


def prize_out(note, seed):
    """A card that shoots up."""
    time = seconds(.4)
    pop = tone(300 + 900 * np.minimum(time / .06, 1)) * strike(time, .002, .035)
    return .7 * pop + level(whoosh(.4, 700, 4200, seed), .5) + .4 * notes(.4, marimba, (.01, note, 1))


def prize_card(root, fifth, high, seed):
    """A card that falls, lands after a third of a second and shines."""
    tape = Tape(1.2)
    tape.add(0, level(whoosh(.36, 3400, 600, seed)), .35)
    tape.add(.34, thud(130), .6)
    tape.add(.34, notes(.8, marimba, (0, root, .9), (.05, fifth, .9), (.10, high, 1)), .7)
    tape.add(.40, notes(.8, chime, (0, high, 1)), .25)
    return tape.sound


def arena_unlock():
    """A lock that rattles for two seconds, then bells over an open gate."""
    tape = Tape(4.2)
    time = seconds(2.1)
    tape.add(0, tone(60 * 2 ** (1.6 * (time / 2.1) ** 2)) * (time / 2.1) ** 2 * np.clip((2.1 - time) / .05, 0, 1), .6)
    for i in range(18):
        at = 2.0 * (i / 18) ** .8
        tape.add(at, notes(.12, chime, (0, "BD"[i % 2] + "5", 1)), .06 + .012 * i)
    tape.add(2.05, thud(64, .7), 1)
    tape.add(2.0, level(whoosh(.8, 400, 5200, 21)), .45)
    chord = (0, "G4", 1), (0, "B4", .9), (0, "D5", .9), (.12, "G5", .9), (.24, "B5", .9), (.36, "D6", 1), (.48, "G6", .8)
    tape.add(2.08, notes(2.1, marimba, *chord), .8)
    tape.add(2.08, notes(2.1, chime, (.36, "D6", .8), (.48, "G6", 1), (.6, "B6", .8), (.72, "D7", .6)), .4)
    return tape.sound


SOUNDS = {
    "prize-open": (prize_open, -5), "arena-unlock": (arena_unlock, -5),
    "prize-out-1": (lambda: prize_out("G5", 31), -9), "prize-out-2": (lambda: prize_out("B5", 32), -9), "prize-out-3": (lambda: prize_out("D6", 33), -9),
    "prize-card-1": (lambda: prize_card("G4", "D5", "G5", 41), -7), "prize-card-2": (lambda: prize_card("B4", "E5", "B5", 42), -7),
    "prize-card-3": (lambda: prize_card("D5", "G5", "D6", 43), -7),
}
