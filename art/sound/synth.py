"""The building blocks of every sound: waves, envelopes, filters, rooms, instruments.

Filters and rooms work on the whole circle when asked to, so that a loop has no seam.
"""
import numpy as np

RATE = 44100


def seconds(length):
    return np.arange(int(length * RATE)) / RATE


def noise(length, seed):
    return np.random.default_rng(seed).standard_normal(int(length * RATE))


def tone(frequency, time=None):
    """A sine; the frequency may change over time."""
    if time is not None:
        return np.sin(2 * np.pi * frequency * time)
    return np.sin(2 * np.pi * np.cumsum(frequency) / RATE)


def strike(time, attack, decay):
    """Rises at once and dies away; silent before 0."""
    held = np.maximum(time, 0)
    return (time >= 0) * np.minimum(held / attack, 1) * np.exp(-held / decay)


def band(sound, low, high, softness=.25):
    frequency = np.fft.rfftfreq(len(sound), 1 / RATE) + 1e-9
    gain = 1 / (1 + (low / frequency) ** (2 / softness)) / (1 + (frequency / high) ** (2 / softness))
    return np.fft.irfft(np.fft.rfft(sound) * gain, len(sound))


def level(sound, peak=1.):
    return sound * peak / np.abs(sound).max()


def hall(sound, length, seed, loop=False):
    """The echo alone."""
    time = seconds(length)
    room = np.random.default_rng(seed).standard_normal(len(time)) * np.exp(-time / (length / 5))
    room /= np.sqrt((room ** 2).sum())
    size = len(sound) if loop else len(sound) + len(room)
    return np.fft.irfft(np.fft.rfft(sound, size) * np.fft.rfft(room, size), size)[:len(sound)]


class Tape:
    """Sounds laid over each other. On a loop, what runs past the end goes on at the start."""

    def __init__(self, length, loop=False):
        self.sound = np.zeros(int(length * RATE))
        self._loop = loop

    def add(self, at, sound, gain=1.):
        place = int(round(at * RATE)) + np.arange(len(sound))
        if self._loop:
            np.add.at(self.sound, place % len(self.sound), sound * gain)
        else:
            fits = (place >= 0) & (place < len(self.sound))
            self.sound[place[fits]] += sound[fits] * gain


STEPS = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}


def pitch(name):
    """'F#4' -> hertz."""
    return 440 * 2 ** ((STEPS[name[0]] + ("#" in name) - 9 + 12 * (int(name[-1]) - 4)) / 12)


def partials(frequency, length, parts):
    """Bell-like: parts are (ratio, loudness, decay)."""
    time = seconds(length)
    return sum(loud * tone(frequency * ratio, time) * strike(time, .0015, decay) for ratio, loud, decay in parts)


def marimba(frequency, length=.9):
    sustain = .30 * (440 / frequency) ** .4
    return partials(frequency, length, ((1, 1, sustain), (3.93, .28, sustain * .30), (9.2, .10, .025)))


def chime(frequency, length=1.2):
    return partials(frequency, length, ((1, 1, .28), (2.01, .42, .16), (2.76, .26, .09), (5.4, .14, .035)))


def guitar(frequency, length=.7, sustain=.34):
    """A nylon string, plucked near the middle."""
    parts = [(k, np.sin(np.pi * k * .27) / k, sustain / (1 + .35 * (k - 1))) for k in range(1, 12)]
    return partials(frequency, length, parts)


def bass(frequency, length=.6):
    time = seconds(length)
    body = tone(frequency, time) + .38 * tone(2 * frequency, time) * np.exp(-time / .12)
    body += .12 * tone(3 * frequency, time) * np.exp(-time / .05)
    return body * strike(time, .006, .34) * np.clip((length - time) / .04, 0, 1)


def whistle_tone(frequency, length):
    """A soft flute for long notes."""
    time = seconds(length)
    wobble = 1 + .0045 * np.sin(2 * np.pi * 5.2 * time) * np.clip((time - .12) / .2, 0, 1)
    shape = np.clip(time / .045, 0, 1) * np.clip((length - time) / .07, 0, 1)
    return (tone(frequency * wobble) + .16 * tone(2 * frequency * wobble) + .05 * tone(3 * frequency * wobble)) * shape
