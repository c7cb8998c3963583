"""Values that change over time: smooth through their keys, never past them."""
import numpy as np


class Track:
    """Keys are (seconds, value); a value is a number or a tuple. A loop's last key is followed by its first."""

    def __init__(self, keys, length=None):
        keys = sorted(keys, key=lambda key: key[0])
        self._times = np.array([time for time, _ in keys], float)
        self._values = np.array([np.atleast_1d(value) for _, value in keys], float)
        if length and len(keys) > 1:
            self._wrap(length)
        self._slopes = self._gentle_slopes()

    def _wrap(self, length):
        times, values = self._times, self._values
        fresh = times < length - 1e-6
        times, values = times[fresh], values[fresh]
        self._times = np.concatenate([times - length, times, times + length])
        self._values = np.concatenate([values] * 3)

    def _gentle_slopes(self):
        """A key where the value turns round gets slope 0; others a mean that can't overshoot."""
        slopes = np.zeros_like(self._values)
        if len(self._times) < 3:
            return slopes
        gaps = np.diff(self._times)[:, None]
        rates = np.diff(self._values, axis=0) / gaps
        before, after = rates[:-1], rates[1:]
        total = np.where(before * after > 0, before + after, 1)
        slopes[1:-1] = np.where(before * after > 0, 2 * before * after / total, 0)
        return slopes

    def at(self, time):
        times, values = self._times, self._values
        if time <= times[0]:
            return values[0]
        if time >= times[-1]:
            return values[-1]
        i = np.searchsorted(times, time, side="right") - 1
        gap = times[i + 1] - times[i]
        u = (time - times[i]) / gap
        return ((1 + 2 * u) * (1 - u) ** 2 * values[i] + u * (1 - u) ** 2 * gap * self._slopes[i]
                + u * u * (3 - 2 * u) * values[i + 1] + u * u * (u - 1) * gap * self._slopes[i + 1])
