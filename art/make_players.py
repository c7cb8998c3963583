"""Writes the player bodies, their shared clips, and players.json, which names them."""
import json
import sys
from pathlib import Path

from animation import moving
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


def write_clips(assets, clips):
    glb = Glb()
    glb.add_skeleton()
    for clip in clips:
        glb.add_clip(clip.name, *clip.frames())
    glb.save(assets / "Models/player-clips.glb")


def write_looks(assets, clips):
    looks = {
        "bodies": {build.tag: {"height": build.height} for build in BUILDS},
        "clips": {clip.name: {"length": round(clip.length, 4), "loop": clip.loop}
                  | ({"contact": clip.contact} if clip.contact else {}) for clip in clips},
    }
    (assets / "Models/players.json").write_text(json.dumps(looks, indent=2) + "\n")


if __name__ == "__main__":
    target, clips = Path(sys.argv[1]), moving.clips()
    if "--clips-only" not in sys.argv:
        write_bodies(target)
    write_clips(target, clips)
    write_looks(target, clips)
