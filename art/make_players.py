"""Writes the player bodies."""
import json
import sys
from pathlib import Path

from modelling.gltf import Glb
from modelling.player import BUILDS, Figure, kit_mesh, skin_mesh

SMALL = 1.5


def write_bodies(assets):
    folder = assets / "DataFiles/master-server/customization/resources/player-bodies"
    for build in BUILDS:
        figure = Figure(build)
        for suffix, detail in (("", 1.), ("-small", SMALL)):
            glb = Glb()
            glb.add_skeleton()
            glb.add_mesh(build.tag, kit_mesh(figure, detail), "Kit")
            glb.add_mesh("Skin", skin_mesh(figure, detail))
            glb.save(folder / f"{build.tag}{suffix}.glb")


def write_looks(assets):
    looks = {"bodies": {build.tag: {"height": build.height} for build in BUILDS}}
    path = assets / "Models/players.json"
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(json.dumps(looks, indent=2) + "\n")


if __name__ == "__main__":
    write_bodies(Path(sys.argv[1]))
    write_looks(Path(sys.argv[1]))
