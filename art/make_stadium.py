"""Writes the ball, the goal, the spectator and all that stands round the pitch."""
import sys
from pathlib import Path

from modelling.ball import ball_mesh
from modelling.flag import flag
from modelling.gltf import Glb
from modelling.props import NET_CELL, NET_SPAN, PROPS, goal_frame, goal_net
from modelling.spectator import spectator
from painting.boards import write_boards
from painting.svg import write_picture


def write_model(path, **meshes):
    glb = Glb()
    for name, mesh in meshes.items():
        glb.add_mesh(name, mesh, "Painted")
    glb.save(path)


def write_spectator(path):
    glb = Glb()
    for name, (mesh, shapes) in {"Spectator": spectator(), "SmallSpectator": spectator(.69), "Flag": flag()}.items():
        glb.add_mesh(name, mesh, shapes=shapes)
    glb.save(path)


def write_net_picture(path):
    """Threads at even gaps, so that it also repeats."""
    cells, size = round(NET_SPAN / NET_CELL), 1024
    gap = size / cells
    lines = "".join(f"M {i * gap} 0 V {size} M 0 {i * gap} H {size} " for i in range(cells + 1))
    write_picture(path, size, size, f'<path d="{lines}" stroke="#fff" stroke-width="4" fill="none"/>')


if __name__ == "__main__":
    models = Path(sys.argv[1]) / "Models"
    write_model(models / "ball.glb", Ball=ball_mesh())
    write_model(models / "goal.glb", Frame=goal_frame(), Net=goal_net())
    write_model(models / "props.glb", **{name: build() for name, build in PROPS.items()})
    write_spectator(models / "spectator.glb")
    write_net_picture(models / "net.png")
    write_boards(models / "Boards")
