"""Ball, boots and whistle."""
import numpy as np

from .synth import RATE, band, hall, level, noise, seconds, strike, tone


def kick(weight, seed):
    """A deep knock with a slap on it; `weight` from 0 (a pass) to 1 (a shot)."""
    time = seconds(.26)
    body = tone(66 + (120 + 60 * weight) * np.exp(-time / .017)) * strike(time, .001, .045 + .02 * weight)
    knock = tone(340 + 250 * np.exp(-time / .008)) * strike(time, .001, .020)
    slap = level(band(noise(.26, seed), 700, 3000 + 1600 * weight)) * strike(time, .0005, .010)
    return np.tanh(1.6 * (body + .45 * knock + (.5 + .5 * weight) * slap))


def bounce(pitch_, decay, grit, seed):
    time = seconds(.2)
    body = tone(pitch_ * (1 + .9 * np.exp(-time / .010))) * strike(time, .001, decay)
    return body + grit * level(band(noise(.2, seed), 500, 3200)) * strike(time, .0008, .018)


def post():
    """A hollow tube that rings."""
    time = seconds(1.1)
    ring = sum(loud * tone(f, time) * strike(time, .0008, decay) for f, loud, decay in
               ((412, 1, .16), (1136, .75, .22), (2228, .5, .15), (3680, .28, .08), (5490, .12, .04)))
    return ring + np.pad(kick(.6, 21), (0, len(time) - int(.26 * RATE))) * .7


def net():
    time = seconds(.55)
    rustle = band(noise(.55, 31), 1100, 5200) * (strike(time, .02, .11) + .5 * strike(time - .13, .02, .08))
    thud = tone(95 + 60 * np.exp(-time / .03)) * strike(time, .004, .07)
    return level(rustle) + .5 * thud


def catch():
    time = seconds(.24)
    leather = level(band(noise(.24, 33), 500, 2400)) * (strike(time, .001, .018) + .55 * strike(time - .022, .001, .022))
    return leather + .8 * tone(120 + 90 * np.exp(-time / .015)) * strike(time, .001, .04)


def tackle():
    time = seconds(.34)
    scrape = level(band(noise(.34, 35), 600, 3600)) * np.clip(time / .05, 0, 1) * np.exp(-np.clip(time - .05, 0, None) / .07)
    return .7 * scrape + np.pad(kick(.2, 36), (0, len(time) - int(.26 * RATE)))


def step_on(ground, seed):
    """(low, high, softness, thud) of each ground."""
    low, high, decay, thud = {"mud": (180, 1100, .045, .8), "dirt": (500, 3400, .026, .55),
                              "concrete": (900, 5200, .012, .5),
                              "pavement": (800, 4600, .014, .45), "grass": (700, 3000, .032, .5)}[ground]
    time = seconds(.17)
    rng = np.random.default_rng(seed)
    roll = .035 + .012 * rng.random()
    brush = level(band(noise(.17, seed), low, high)) * (strike(time, .003, decay) + .55 * strike(time - roll, .003, decay))
    return brush + thud * tone((78 + 14 * rng.random()) * (1 + .5 * np.exp(-time / .01))) * strike(time, .002, .026)


def blow(length):
    """A pea whistle: two tones that beat, and a quick trill."""
    time = seconds(length)
    pea = np.sin(2 * np.pi * 34 * time + .6 * np.sin(2 * np.pi * 7 * time))
    frequency = 2480 + 70 * pea + 60 * np.minimum(time / .05, 1)
    shape = np.minimum(time / .015, 1) * np.clip((length - time) / .05, 0, 1) * (.72 + .28 * pea)
    air = band(noise(length, 41), 2000, 5200)
    return shape * (tone(frequency) + .45 * tone(frequency * 1.085) + .10 * tone(frequency * 2) + .10 * air / air.std())


def whistle(*blows):
    """`blows`: lengths and, negative, pauses."""
    parts = [blow(part) if part > 0 else np.zeros(int(-part * RATE)) for part in (*blows, -.3)]
    sound = np.concatenate(parts)
    return sound + .35 * hall(sound, .5, 5)


SOUNDS = {
    "kick-low-1": (lambda: kick(.15, 11), -3), "kick-low-2": (lambda: kick(.25, 12), -3),
    "kick-low-3": (lambda: kick(.05, 13), -4),
    "kick-high-1": (lambda: kick(.9, 14), -1.5), "kick-high-2": (lambda: kick(1., 15), -1.5),
    "post": (post, -3), "net": (net, -5), "catch": (catch, -4), "tackle": (tackle, -5),
    "whistle-short": (lambda: whistle(.28), -7), "whistle-end": (lambda: whistle(.22, -.08, .22, -.08, .95), -7),
    **{f"bounce-{ground}": (lambda sound=sound: bounce(*sound), -5) for ground, sound in
       {"mud": (92, .035, .8, 51), "dirt": (128, .032, .5, 52), "concrete": (182, .040, .25, 53),
        "pavement": (168, .038, .3, 54), "grass": (112, .036, .35, 55)}.items()},
    **{f"step-{ground}-{i}": (lambda ground=ground, i=i: step_on(ground, 60 + i), -11)
       for ground in ("mud", "dirt", "concrete", "pavement", "grass") for i in (1, 2, 3)},
}
