"""The skeleton that all figures share, and rotations as quaternions (w, x, y, z). At rest no bone is turned."""
import numpy as np

from .shapes import vector

HIPS, KNEE, ANKLE = vector(0, 0, .46), vector(.1, -.005, .26), vector(.1, 0, .09)
HIP_JOINT, SHOULDER = vector(.09, 0, .45), vector(.15, 0, .86)
ELBOW, WRIST = vector(.33, 0, .765), vector(.47, 0, .69)
CHEST, NECK = vector(0, 0, .73), vector(0, 0, .95)
LEFT_TO_RIGHT = vector(-1, 1, 1)


def _bones():
    """name -> (parent, joint in the resting figure); parents come first."""
    bones = {
        "hips": (None, HIPS),
        "spine": ("hips", vector(0, 0, .58)),
        "chest": ("spine", CHEST),
        "head": ("chest", NECK),
    }
    for side, flip in (("L", vector(1, 1, 1)), ("R", LEFT_TO_RIGHT)):
        bones |= {
            "upperArm" + side: ("chest", SHOULDER * flip),
            "forearm" + side: ("upperArm" + side, ELBOW * flip),
            "hand" + side: ("forearm" + side, WRIST * flip),
            "thigh" + side: ("hips", HIP_JOINT * flip),
            "shin" + side: ("thigh" + side, KNEE * flip),
            "foot" + side: ("shin" + side, ANKLE * flip),
        }
    return bones


BONES = _bones()
NAMES = list(BONES)
REST = np.array([joint for _, joint in BONES.values()])
PARENTS = [NAMES.index(parent) if parent else -1 for parent, _ in BONES.values()]

STILL = vector(1, 0, 0, 0)


def turn(axis, degrees):
    half = np.radians(degrees) / 2
    return np.concatenate([[np.cos(half)], np.sin(half) * vector(*axis)])


def times(a, b):
    """First b, then a."""
    return np.concatenate([[a[0] * b[0] - a[1:] @ b[1:]], a[0] * b[1:] + b[0] * a[1:] + np.cross(a[1:], b[1:])])


def undone(q):
    return q * (1, -1, -1, -1)


def rotated(q, points):
    axis = np.broadcast_to(q[1:], np.shape(points))
    twice = 2 * np.cross(axis, points)
    return points + q[0] * twice + np.cross(axis, twice)


def between(start, end):
    """The shortest rotation from one direction to another."""
    start, end = start / np.linalg.norm(start), end / np.linalg.norm(end)
    q = np.concatenate([[1 + start @ end], np.cross(start, end)])
    return q / np.linalg.norm(q)


def from_axes(x, y, z):
    """The rotation that brings the three axes to these three directions."""
    m = np.stack([x, y, z], 1)
    squares = np.maximum([1 + m[0, 0] + m[1, 1] + m[2, 2], 1 + m[0, 0] - m[1, 1] - m[2, 2],
                          1 - m[0, 0] + m[1, 1] - m[2, 2], 1 - m[0, 0] - m[1, 1] + m[2, 2]], 0)
    w, a, b, c = np.sqrt(squares) / 2
    largest = np.argmax(squares)
    if largest == 0:
        return vector(w, (m[2, 1] - m[1, 2]) / (4 * w), (m[0, 2] - m[2, 0]) / (4 * w), (m[1, 0] - m[0, 1]) / (4 * w))
    if largest == 1:
        return vector((m[2, 1] - m[1, 2]) / (4 * a), a, (m[0, 1] + m[1, 0]) / (4 * a), (m[0, 2] + m[2, 0]) / (4 * a))
    if largest == 2:
        return vector((m[0, 2] - m[2, 0]) / (4 * b), (m[0, 1] + m[1, 0]) / (4 * b), b, (m[1, 2] + m[2, 1]) / (4 * b))
    return vector((m[1, 0] - m[0, 1]) / (4 * c), (m[0, 2] + m[2, 0]) / (4 * c), (m[1, 2] + m[2, 1]) / (4 * c), c)


def world_pose(rotations, offset):
    """Local rotations (one row a bone) and the offset of the hips -> rotation and joint of each bone in the figure."""
    turned, joints = np.zeros((len(NAMES), 4)), np.zeros((len(NAMES), 3))
    for i, parent in enumerate(PARENTS):
        if parent < 0:
            turned[i], joints[i] = rotations[i], REST[i] + offset
        else:
            turned[i] = times(turned[parent], rotations[i])
            joints[i] = joints[parent] + rotated(turned[parent], REST[i] - REST[parent])
    return turned, joints


def skinned(points, weights, pose):
    """Where the pose takes points of the resting figure."""
    turned, joints = pose
    moved = np.zeros_like(points)
    for bone, (rotation, joint) in enumerate(zip(turned, joints)):
        moved += weights[:, bone, None] * (rotated(rotation, points - REST[bone]) + joint)
    return moved
