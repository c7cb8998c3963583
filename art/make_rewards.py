"""Writes the set on which prizes are opened."""
import sys
from pathlib import Path

import numpy as np

from animation import opening
from modelling import rewards
from modelling.gltf import SCALE, Glb


def prize(bones):
    glb = Glb()
    places = np.array([(0, 0, height) for height in bones.values()]) / SCALE
    glb.add_skeleton(list(bones), [-1] + [0] * (len(bones) - 1), places)
    return glb


def write_bag(path):
    glb = prize(rewards.BAG_BONES)
    glb.add_mesh("Cloth", rewards.bag_cloth())
    glb.add_mesh("Bow", rewards.bag_bow())
    opening.add_clip(glb, "Wait", opening.bag_pose, opening.BAG_WAITS, 2)
    opening.add_clip(glb, "Open", opening.bag_pose, opening.BAG, 3.2)
    glb.save(path)


def write_trophy(path):
    glb = prize(rewards.TROPHY_BONES)
    glb.add_mesh("Base", rewards.trophy_base())
    glb.add_mesh("Cup", rewards.trophy_cup())
    glb.add_mesh("Star", rewards.trophy_star())
    glb.add_mesh("Lid", rewards.trophy_lid())
    opening.add_clip(glb, "Wait", opening.trophy_pose, opening.TROPHY_WAITS, 2)
    opening.add_clip(glb, "Open", opening.trophy_pose, opening.TROPHY, 3.2)
    glb.save(path)


def write_rigid(path, **meshes):
    glb = Glb()
    for name, mesh in meshes.items():
        glb.add_mesh(name, mesh)
    glb.save(path)


if __name__ == "__main__":
    models = Path(sys.argv[1]) / "Models/Rewards"
    write_bag(models / "bag.glb")
    write_trophy(models / "trophy.glb")
    write_rigid(models / "card.glb", Card=rewards.card())
    write_rigid(models / "stand.glb", Stand=rewards.stand())
