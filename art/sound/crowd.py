"""A crowd made of single voices: buzzing throats through the resonances of vowels, in a big hall."""
import numpy as np

from .synth import RATE, Tape, band, hall, level, seconds, tone

# frequency, width and loudness of the resonances
VOWELS = {
    "a": ((750, 120, 1), (1250, 160, .6), (2600, 260, .25)), "o": ((480, 90, 1), (880, 120, .5), (2500, 260, .10)),
    "e": ((530, 90, 1), (1800, 200, .45), (2550, 260, .25)), "u": ((330, 80, 1), (800, 130, .25), (2300, 260, .05)),
}


def spoken(sound, vowel):
    frequency = np.fft.rfftfreq(len(sound), 1 / RATE)
    gain = sum(loud / (1 + ((frequency - centre) / width) ** 2) for centre, width, loud in VOWELS[vowel])
    return np.fft.irfft(np.fft.rfft(sound) * gain / (1 + (frequency / 4200) ** 4), len(sound))


def throat(frequency, rng, breath):
    return 2 * (np.cumsum(frequency) / RATE % 1) - 1 + breath * rng.standard_normal(len(frequency))


def voice_pitch(rng, lift=1.):
    return lift * rng.choice([rng.uniform(105, 190), rng.uniform(190, 330)])


def in_hall(dry, size, amount, seeds, loop):
    return np.stack([dry + amount * hall(dry, size, seed, loop) for seed in seeds])


def stands(syllables, lift, shouting, clapping, seed, length=12.):
    """A seamless loop of people talking, calling and clapping."""
    rng = np.random.default_rng(seed)
    tapes = {vowel: Tape(length, loop=True) for vowel in VOWELS}
    for _ in range(syllables):
        called = rng.random() < shouting
        time = np.linspace(0, 1, int(rng.uniform(.25, .9) * RATE) if called else int(rng.uniform(.12, .5) * RATE))
        base = voice_pitch(rng, lift * (1.35 if called else 1))
        bend = rng.uniform(-.12, .12) * time + .015 * np.sin(2 * np.pi * 5 * time)
        if called:
            bend = bend + .15 * np.sin(np.pi * time)
        sound = throat(base * (1 + bend), rng, .25) * np.sin(np.pi * time) ** 1.5 * rng.uniform(.15, 1) ** 2
        tapes[rng.choice(["a", "e", "o"] if called else list(VOWELS))].add(rng.uniform(0, length), sound,
                                                                           1.4 if called else 1)
    voices = sum(spoken(tape.sound, vowel) for vowel, tape in tapes.items())
    voices /= voices.std()
    if clapping:
        claps = clap_tape(length, int(clapping * length), rng, loop=True)
        voices += .55 * claps / claps.std()
    air = band(rng.standard_normal(len(voices)), 180, 900)
    turn = np.arange(len(voices)) / len(voices) * 2 * np.pi
    swell = 1 + .16 * np.sin(turn) + .10 * np.sin(3 * turn + 1)
    sound = (in_hall(.45 * voices, 1.4, 2.4, (1, 2), True) + .35 * air / air.std()) * swell
    return np.tanh(sound / (2.6 * sound.std()))          # no single clap or shout sticks out


def clap_tape(length, count, rng, loop=False, start=0., end=None):
    tape = Tape(length, loop)
    for _ in range(count):
        hit = rng.standard_normal(900) * np.exp(-np.arange(900) / rng.uniform(90, 150))
        tape.add(rng.uniform(start, end or length), hit, rng.uniform(.2, 1))
    return band(tape.sound, 900, 3200)


def shout(length, people, vowels, rise, fall, hold, spread, breath, seed):
    """Many open their mouths at nearly the same time; pitches rise, then fall."""
    rng = np.random.default_rng(seed)
    time = seconds(length)
    buses = {vowel: np.zeros(len(time)) for vowel in vowels}
    for _ in range(people):
        since = np.clip(time - rng.gamma(2, spread), 0, None)
        base = rng.choice([rng.uniform(130, 230), rng.uniform(230, 420)])
        bend = 1 + rise * np.minimum(since / .35, 1) - fall * since / length
        bend += .012 * np.sin(2 * np.pi * rng.uniform(4, 7) * time + rng.uniform(0, 6))
        shape = np.minimum(since / .10, 1) * np.exp(-np.clip(since - rng.uniform(.6, 1.3) * hold, 0, None) / (.35 * hold))
        buses[vowels[rng.integers(len(vowels))]] += throat(base * bend, rng, breath) * shape * rng.uniform(.3, 1)
    return level(sum(spoken(bus, vowel) for vowel, bus in buses.items()))


def finished(dry, seeds, length, size=1.2):
    time = seconds(length)
    return in_hall(dry, size, 1.5, seeds, False) * np.clip((length - time) / .6, 0, 1)


def cheer(length, people, claps, seed, rise, hold):
    dry = shout(length, people, "aae", rise, .16, hold, .055, .5, seed)
    time = seconds(length)
    hands = clap_tape(length, claps, np.random.default_rng(seed + 1), start=.25, end=length - .3)
    return finished(dry + .3 * level(hands * np.exp(-np.clip(time - length * .45, 0, None) / .6)), (3, 4), length)


def goal():
    """A roar that swells for a moment, then bursts into claps and whistles."""
    length = 5.5
    dry = shout(length, 150, "oaa", .30, .12, 2.6, .10, .55, 17)
    time = seconds(length)
    hands = clap_tape(length, 620, np.random.default_rng(18), start=.6, end=length - .4)
    rng, calls = np.random.default_rng(19), Tape(length)
    for at in (.9, 1.5, 2.2, 2.9):
        moment = seconds(.45)
        glide = 1900 + 900 * np.sin(np.pi * moment / .45) * rng.uniform(.7, 1.1)
        calls.add(at + rng.uniform(0, .3), tone(glide) * np.sin(np.pi * moment / .45),
                  rng.uniform(.4, 1))
    return finished(dry + .34 * level(hands) * np.clip(time / .8, 0, 1) + .07 * calls.sound, (5, 6), length, 1.6)


def groan():
    """Ohh: everybody sinks."""
    return finished(shout(2.4, 100, "oou", -.06, .55, 1.0, .06, .35, 27), (7, 8), 2.4)


def gasp():
    """Ooh: a near miss or a long ball."""
    return finished(shout(1.9, 90, "ou", .16, .30, .7, .05, .4, 37), (9, 10), 1.9)


def applause():
    length = 3.6
    time = seconds(length)
    hands = clap_tape(length, 900, np.random.default_rng(47), end=length - .2)
    return finished(level(hands) * np.clip(time / .4, 0, 1) * np.exp(-np.clip(time - 2, 0, None) / .7), (11, 12), length, .9)


SOUNDS = {
    "crowd-calm": (lambda: stands(900, .95, .01, 0, 101), -13),
    "crowd-lively": (lambda: stands(1700, 1.06, .06, 18, 102), -8),
    "crowd-roaring": (lambda: stands(2600, 1.22, .20, 45, 103), -4),
    "crowd-goal": (goal, -2), "crowd-win": (lambda: cheer(5., 150, 700, 57, .28, 2.4), -2.5),
    "crowd-save": (lambda: cheer(2.6, 80, 260, 67, .12, .7), -4), "crowd-gasp": (gasp, -5), "crowd-groan": (groan, -4),
    "crowd-applause": (applause, -5),
}
