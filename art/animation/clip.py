"""A clip: a pose for every moment of its length."""
from collections.abc import Callable
from dataclasses import dataclass, replace

import numpy as np

from .figure import STANCE, Rig
from .tracks import Track

FRAMES_A_SECOND = 30


@dataclass(frozen=True)
class Clip:
    name: str
    length: float
    pose: Callable[[float], dict]
    loop: bool = False
    contact: float | None = None         # when foot, head or hands meet the ball

    def frames(self):
        """Times, local rotations (frame, bone, quaternion) and hip offsets."""
        times = np.linspace(0, self.length, round(self.length * FRAMES_A_SECOND) + 1)
        solved = [Rig(self.pose(time)).solve() for time in times]
        rotations = np.array([rotation for rotation, _ in solved])
        for frame in range(1, len(rotations)):
            far = (rotations[frame] * rotations[frame - 1]).sum(-1) < 0
            rotations[frame, far] *= -1
        return times, rotations, np.array([offset for _, offset in solved])

    def mirrored(self, name):
        return replace(self, name=name, pose=lambda time: mirrored_pose(self.pose(time)))


def keyed(name, length, contact=None, **keys):
    """A clip that leaves the stance and comes back to it. Each argument is a channel with its {seconds: value}."""
    return fallen(name, length, contact,
                  **{channel: {0: STANCE[channel], length: STANCE[channel]} | values for channel, values in keys.items()})


def fallen(name, length, contact, **keys):
    """A clip that ends in its last pose."""
    return Clip(name, length, _pose(keys), contact=contact)


def loop(name, length, **keys):
    return Clip(name, length, _pose(keys, length), loop=True)


def _pose(keys, *period):
    tracks = {channel: Track([*values.items()], *period) for channel, values in keys.items()}
    return lambda time: {channel: track.at(time) for channel, track in tracks.items()}


def mirrored_pose(pose):
    result = {}
    for channel, value in pose.items():
        if channel[-1] in "LR":
            result[channel[:-1] + ("R" if channel[-1] == "L" else "L")] = value
        elif channel == "hips":
            result[channel] = np.array(value) * (-1, 1, 1)
        else:
            result[channel] = np.array(value) * (1, -1, -1)
    return result
