"""Sounds of buttons, panels, coins and messages. They share the key of the music, so they never clash with it."""
import numpy as np

from .synth import Tape, band, chime, guitar, level, marimba, noise, pitch, seconds, strike, tone


def notes(length, instrument, *sequence):
    """`sequence`: (seconds, note, loudness)."""
    tape = Tape(length)
    for at, note, loud in sequence:
        tape.add(at, instrument(pitch(note)), loud)
    return tape.sound


def tap():
    time = seconds(.10)
    knock = tone(560 + 380 * np.minimum(time / .025, 1)) * strike(time, .0015, .018)
    return knock + .22 * tone(1870, time) * strike(time, .0005, .006)


def hover():
    time = seconds(.06)
    return tone(1175, time) * strike(time, .002, .010)


def key_press():
    time = seconds(.06)
    click = level(band(noise(.06, 3), 1800, 6000)) * strike(time, .0005, .005)
    return tone(340, time) * strike(time, .001, .008) + .25 * click


def whoosh(length, start, end, seed):
    """Air that moves from one pitch to another."""
    time = seconds(length)
    share = time / length
    air, result = noise(length, seed), np.zeros(len(time))
    for i in range(6):
        centre = start * (end / start) ** (i / 5)
        result += band(air, centre * .8, centre * 1.25) * np.exp(-((share - i / 5) / .16) ** 2)
    return result * np.sin(np.pi * share) ** .8


def opening():
    return level(whoosh(.26, 500, 1900, 4), .45) + notes(.26, marimba, (.02, "D5", .5), (.075, "G5", .6))


def closing():
    return level(whoosh(.22, 1700, 450, 5), .45) + notes(.22, marimba, (.01, "G5", .45), (.06, "D5", .5))


def popup():
    return notes(.7, marimba, (0, "G4", .7), (.06, "B4", .75), (.12, "D5", .8), (.19, "G5", 1)) \
        + .2 * notes(.7, chime, (.19, "G6", 1))


def popup_close():
    return notes(.4, marimba, (0, "D5", .8), (.07, "G4", .8))


def error():
    time = seconds(.34)
    first, second = strike(time, .004, .06), strike(time - .12, .004, .09)
    buzz = tone(196, time) * first + tone(165, time) * second
    return np.tanh(2.2 * buzz) + .35 * (tone(392, time) * first + tone(330, time) * second)


def toggle():
    return notes(.22, marimba, (0, "B5", .6), (.045, "E6", .8))


def message():
    return notes(.75, chime, (0, "D6", .8), (.09, "B5", .6), (.18, "G6", .9))


def message_sent():
    return level(whoosh(.3, 700, 2600, 6), .35) + notes(.3, marimba, (.05, "B5", .7))


def coin(*sequence, length=.6):
    return notes(length, chime, *sequence)


def coin_start():
    return coin((0, "G6", .8), (.06, "B6", 1))


def coin_run():
    return coin((0, "D7", 1), length=.14)


def coin_finish():
    return coin((0, "G6", .7), (.07, "B6", .8), (.14, "D7", .9), (.23, "G7", 1), length=1.1)


def purchase():
    """Coins on the counter, then a small fanfare."""
    fanfare = (.16, "G4", .7), (.24, "B4", .75), (.32, "D5", .8), (.42, "G5", 1), (.42, "B5", .7)
    return .6 * coin((0, "D7", .7), (.05, "G6", .8), (.11, "B6", .9), length=1.5) + notes(1.5, marimba, *fanfare) \
        + .35 * notes(1.5, chime, (.42, "G6", 1), (.5, "D7", .7), (.58, "G7", .5)) + .3 * notes(1.5, guitar, (.42, "G3", 1))


def countdown():
    """One beat of a clock that runs out."""
    time = seconds(.2)
    return notes(.2, marimba, (0, "A5", 1)) + .35 * tone(880, time) * strike(time, .001, .03)


def countdown_end():
    return notes(.7, marimba, (0, "A5", .9), (.1, "A5", .9), (.2, "E6", 1))


def turn_start():
    return notes(.8, marimba, (0, "D5", .8), (.09, "G5", .85), (.18, "B5", .95)) + .25 * notes(.8, guitar, (0, "G3", 1))


def submit():
    return notes(.5, marimba, (0, "G5", .9), (.08, "D6", 1)) + .5 * notes(.5, guitar, (0, "G3", 1))


def move():
    return notes(.2, marimba, (0, "E5", .9))


def switch():
    return notes(.25, marimba, (0, "D5", .7), (.05, "A5", .9))


def power_ready():
    sequence = [(i * .055, note, .5 + .08 * i) for i, note in enumerate(("G4", "B4", "D5", "E5", "G5", "B5", "D6"))]
    return notes(1., marimba, *sequence) + .3 * notes(1., chime, (.36, "G6", 1))


def power_used():
    time = seconds(.8)
    rise = tone(180 * 2 ** (2.2 * np.minimum(time / .3, 1))) * strike(time, .03, .22)
    return .7 * rise + level(whoosh(.8, 500, 4200, 7), .4) + .5 * notes(.8, chime, (.26, "D6", .8), (.32, "G6", 1))


def replay():
    """A tape that runs back."""
    time = seconds(.6)
    wobble = 700 + 500 * np.sin(2 * np.pi * 9 * time) * (1 - time / .6)
    return .5 * tone(wobble) * np.sin(np.pi * time / .6) + level(whoosh(.6, 2400, 500, 8), .6)


def opponent_found():
    """A challenge: two knocks of a drum, then an open chord."""
    time = seconds(1.3)
    drum = sum(tone(110 * 2 ** (-time / .12)) * strike(time - at, .002, .1) for at in (0, .14))
    chord = notes(1.3, guitar, *((.28, note, .8) for note in ("G3", "D4", "G4", "B4")))
    return drum + chord + .5 * notes(1.3, marimba, (.28, "G5", .9), (.36, "B5", .9), (.44, "D6", 1))


def trophy(note):
    """A hammer on metal."""
    def make():
        time = seconds(.35)
        knock = tone(240 + 500 * np.exp(-time / .01)) * strike(time, .001, .03)
        return knock + .6 * notes(.35, chime, (0, note, 1))
    return make


def pack():
    """A card pack lands."""
    time = seconds(.9)
    thud = tone(90 + 90 * np.exp(-time / .03)) * strike(time - .1, .002, .09)
    return thud + level(whoosh(.9, 500, 2600, 9), .3) + .7 * notes(.9, chime, (.12, "D6", .7), (.2, "G6", .8), (.28, "B6", 1))


SOUNDS = {
    "tap": (tap, -9), "hover": (hover, -18), "type": (key_press, -14), "open": (opening, -9), "close": (closing, -9),
    "popup": (popup, -8), "popup-close": (popup_close, -9), "error": (error, -9), "toggle": (toggle, -10),
    "message": (message, -8), "message-sent": (message_sent, -9), "coin-start": (coin_start, -8),
    "coin-run": (coin_run, -12), "coin-finish": (coin_finish, -7), "purchase": (purchase, -6),
    "countdown": (countdown, -8), "countdown-end": (countdown_end, -7),
    "turn-start": (turn_start, -7), "turn-submit": (submit, -7), "move": (move, -10), "kick-switch": (switch, -10),
    "power-ready": (power_ready, -7), "power-used": (power_used, -6), "replay": (replay, -9),
    "opponent-found": (opponent_found, -6), "trophy-1": (trophy("G6"), -11), "trophy-2": (trophy("A6"), -11),
    "trophy-3": (trophy("B6"), -11), "pack": (pack, -7),
}
