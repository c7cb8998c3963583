"""Poses a figure by what an animator thinks of: where hands and feet are, how the trunk leans, where the head looks.

Places are (outwards, forwards, up) for hands and feet and (left, forwards, up) for the hips; turns are (forwards,
to the left, round to the left) in degrees. Hands are measured from the shoulder and ride on the chest; feet are
measured from where they stand at rest, so a foot that stays at one value stays on one spot of the pitch.
"""
import numpy as np

from modelling import skeleton
from modelling.shapes import vector
from modelling.skeleton import between, rotated, times, turn, undone

STANCE = {
    "hips": (0, 0, -.022),
    "lean": (3, 0, 0),           # the hips, and all that they carry
    "chest": (3, 0, 0),
    "head": (-4, 0, 0),
    "tumble": (0, 0, 0),         # the whole figure round its hips, feet included: dives and falls
    "handL": (.13, .06, -.300), "handR": (.13, .06, -.300),
    "elbowL": (.9, -1, -.3), "elbowR": (.9, -1, -.3),          # the direction in which the elbow points
    "fistL": (0, 0, 0), "fistR": (0, 0, 0),
    "footL": (.025, 0, 0), "footR": (.025, 0, 0),
    "toesL": (0, 12), "toesR": (0, 12),                        # down, outwards
    "kneeL": (.25, 1, 0), "kneeR": (.25, 1, 0),
}
BALL_OF_FOOT = vector(0, -.105, -.088)
SOLE = np.array([(x, y, -.088) for x in (-.06, .06) for y in (-.185, .085)])
BULK = [("head", (0, 0, .31), .285), ("hips", (0, 0, 0), .17), ("chest", (0, 0, 0), .17),
        *[(bone + side, (0, 0, 0), radius) for side in "LR" for bone, radius in
          (("upperArm", .10), ("forearm", .07), ("hand", .11), ("shin", .10), ("foot", .12))]]
NUMBER = {name: i for i, name in enumerate(skeleton.NAMES)}


def direction(place, side):
    """(outwards, forwards, up) in modelling axes."""
    return vector(place[0] * side, -place[1], place[2])


def turned(angles):
    forwards, left, round_ = angles
    return times(turn((0, 0, 1), round_), times(turn((0, 1, 0), left), turn((1, 0, 0), forwards)))


def middle_joint(start, end, first, second, pole):
    """The elbow or knee between two fixed joints. An end that is out of reach is drawn in."""
    way = end - start
    distance = np.linalg.norm(way)
    reach = np.clip(distance, abs(first - second) + .01, (first + second) * .999)
    way = way / max(distance, 1e-9)
    along = (reach * reach + first * first - second * second) / (2 * reach)
    aside = pole - (pole @ way) * way
    aside = aside / max(np.linalg.norm(aside), 1e-9)
    return start + way * along + aside * np.sqrt(max(first * first - along * along, 0)), start + way * reach


class Rig:
    """Solves one pose into local rotations, one a bone, and the offset of the hips."""

    def __init__(self, pose):
        self._pose = STANCE | pose
        self._local = np.tile(skeleton.STILL, (len(skeleton.NAMES), 1))
        self._turned, self._joints = {}, {}

    def solve(self):
        pose = self._pose
        tumble = turned(pose["tumble"])
        self._root = skeleton.HIPS + direction(pose["hips"], 1)
        self._set("hips", times(tumble, turned(pose["lean"])), self._root)
        half = np.array(pose["chest"], float) / 2
        self._hang("spine", turned(half))
        self._hang("chest", turned(half))
        self._hang("head", times(undone(turned(np.array(pose["chest"]) * .5)), turned(pose["head"])))
        for letter, side in (("L", 1), ("R", -1)):
            self._leg(letter, side, tumble)
            self._arm(letter, side)
        sunk = self._deepest_point() if tumble[0] < .9999 else 0
        return self._local, self._root - skeleton.HIPS - (0, 0, min(sunk, 0))

    def _deepest_point(self):
        """How high the lowest part of a falling figure is, so that it lands on the pitch and not in it."""
        return min((self._joints[bone] + rotated(self._turned[bone], vector(*centre)))[2] - radius
                   for bone, centre, radius in BULK)

    def _set(self, bone, world, joint):
        parent = skeleton.BONES[bone][0]
        self._local[NUMBER[bone]] = times(undone(self._turned[parent]), world) if parent else world
        self._turned[bone], self._joints[bone] = world, joint

    def _joint(self, bone):
        parent, joint = skeleton.BONES[bone]
        return self._joints[parent] + rotated(self._turned[parent], joint - skeleton.BONES[parent][1])

    def _hang(self, bone, local):
        self._set(bone, times(self._turned[skeleton.BONES[bone][0]], local), self._joint(bone))

    def _limb(self, bones, end, pole):
        upper, lower, tip = bones
        start, rest = self._joint(upper), [skeleton.BONES[bone][1] for bone in bones]
        first, second = np.linalg.norm(rest[1] - rest[0]), np.linalg.norm(rest[2] - rest[1])
        middle, end = middle_joint(start, end, first, second, pole)
        for bone, joint, aim, way in ((upper, start, middle, rest[1] - rest[0]), (lower, middle, end, rest[2] - rest[1])):
            carried = self._turned[skeleton.BONES[bone][0]]
            self._set(bone, times(between(rotated(carried, way), aim - joint), carried), joint)
        return end

    def _arm(self, letter, side):
        pose, chest = self._pose, self._turned["chest"]
        end = self._joint("upperArm" + letter) + rotated(chest, direction(pose["hand" + letter], side))
        pole = rotated(chest, direction(pose["elbow" + letter], side))
        end = self._limb(["upperArm" + letter, "forearm" + letter, "hand" + letter], end, pole)
        bend, out, twist = pose["fist" + letter]
        self._set("hand" + letter, times(self._turned["forearm" + letter], turned((bend, out * side, twist * side))), end)

    def _leg(self, letter, side, tumble):
        pose = self._pose
        down, out = pose["toes" + letter]
        foot = times(turn((0, 0, 1), out * side), turn((1, 0, 0), down))
        rest = skeleton.BONES["foot" + letter][1]
        ankle = rest + BALL_OF_FOOT + direction(pose["foot" + letter], side) - rotated(foot, BALL_OF_FOOT)
        if tumble[0] > .9999:
            ankle = ankle + (0, 0, max(0, -(ankle + rotated(foot, SOLE))[:, 2].min()))
        # Feet stand on the pitch until the figure falls; then they go where the hips go.
        falling = min(np.arccos(min(abs(tumble[0]), 1)) / np.radians(15), 1)
        ankle = self._root + rotated(tumble, ankle + falling * (self._root - skeleton.HIPS) - self._root)
        hips = self._turned["hips"]
        pole = times(tumble, turn((0, 0, 1), out * side * .5))
        end = self._limb(["thigh" + letter, "shin" + letter, "foot" + letter], ankle,
                         rotated(pole, direction(pose["knee" + letter], side)) * .7
                         + rotated(hips, direction(pose["knee" + letter], side)) * .3)
        self._set("foot" + letter, times(tumble, foot), end)
