"""Writes the player bodies, their hair and faces, the clips that they share, and players.json, which names them."""
import json
import sys
from pathlib import Path

from animation import ball_play, feelings, keeper, moving
from modelling.gltf import Glb
from modelling.hair import BEARDS, HAIR, hair_mesh
from modelling.player import BUILDS, Figure, kit_mesh, skin_mesh
from painting.faces import LAYERS, write_faces

SMALL = 1.85
SMALL_HAIR = 1.5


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


def write_hair(assets):
    for suffix, detail in (("", 1.), ("-small", SMALL_HAIR)):
        glb = Glb()
        glb.add_skeleton()
        for name in HAIR | BEARDS:
            glb.add_mesh(name, hair_mesh(name, detail), "Hair")
        glb.save(assets / f"Models/player-hair{suffix}.glb")


def write_clips(assets, clips):
    glb = Glb()
    glb.add_skeleton()
    for clip in clips:
        glb.add_clip(clip.name, *clip.frames())
    glb.save(assets / "Models/player-clips.glb")


def write_looks(assets, clips):
    looks = {
        "bodies": {build.tag: {"height": build.height} for build in BUILDS},
        "hair": list(HAIR),
        "beards": list(BEARDS),
        "faceLayers": list(LAYERS),
        "clips": {clip.name: {"length": round(clip.length, 4), "loop": clip.loop}
                  | ({"contact": clip.contact} if clip.contact else {}) for clip in clips},
    }
    (assets / "Models/players.json").write_text(json.dumps(looks, indent=2) + "\n")


if __name__ == "__main__":
    target, clips = Path(sys.argv[1]), [clip for part in (moving, ball_play, feelings, keeper) for clip in part.clips()]
    if "--clips-only" not in sys.argv:
        write_bodies(target)
        write_hair(target)
        write_faces(target / "Models/Faces")
    write_clips(target, clips)
    write_looks(target, clips)
