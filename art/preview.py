"""Draws finished models without a graphics card, to look at them while working on the scripts.

    /usr/bin/python3 preview.py OUT.png GolmanTelo KeeperCatch KeeperDiveLeft     ten moments of each clip
"""
import json
import struct
import subprocess
import sys
from functools import cache
from pathlib import Path

import numpy as np

ASSETS = Path(__file__).resolve().parent.parent / "assets"
BODIES = ASSETS / "DataFiles/master-server/customization/resources/player-bodies"
MODELS = ASSETS / "Models"
SUN = np.array((.38, .80, -.46))
FORMATS = {5121: "u1", 5123: "<u2", 5126: "<f4"}
WIDTHS = {"SCALAR": 1, "VEC2": 2, "VEC3": 3, "VEC4": 4, "MAT4": 16}


class Model:
    def __init__(self, path):
        data = path.read_bytes()
        length = struct.unpack("<I", data[12:16])[0]
        self.json, self._data = json.loads(data[20:20 + length]), data[28 + length:]
        self.nodes = self.json["nodes"]
        self.meshes = {m["name"]: m["primitives"][0] for m in self.json.get("meshes", [])}

    def read(self, index):
        accessor = self.json["accessors"][index]
        view = self.json["bufferViews"][accessor["bufferView"]]
        width = WIDTHS[accessor["type"]]
        values = np.frombuffer(self._data, FORMATS[accessor["componentType"]], accessor["count"] * width, view["byteOffset"])
        values = values.reshape(-1, width)
        return values / 255. if accessor.get("normalized") else values

    def pose(self, clip, seconds):
        """Local rotation and translation of each node."""
        rotations = {i: np.array((0, 0, 0, 1.)) for i in range(len(self.nodes))}
        places = {i: np.array(n.get("translation", (0, 0, 0)), float) for i, n in enumerate(self.nodes)}
        animation = next((a for a in self.json.get("animations", []) if a["name"] == clip), None)
        for channel in animation["channels"] if animation else []:
            sampler = animation["samplers"][channel["sampler"]]
            times, values = self.read(sampler["input"])[:, 0], self.read(sampler["output"])
            value = np.array([np.interp(seconds, times, column) for column in values.T])
            target = rotations if channel["target"]["path"] == "rotation" else places
            target[channel["target"]["node"]] = value
        return rotations, places


def matrix(rotation, place):
    x, y, z, w = rotation / np.linalg.norm(rotation)
    result = np.eye(4)
    result[:3, :3] = [[1 - 2 * (y * y + z * z), 2 * (x * y - z * w), 2 * (x * z + y * w)],
                      [2 * (x * y + z * w), 1 - 2 * (x * x + z * z), 2 * (y * z - x * w)],
                      [2 * (x * z - y * w), 2 * (y * z + x * w), 1 - 2 * (x * x + y * y)]]
    result[:3, 3] = place
    return result


def bone_matrices(model, clips, clip, seconds):
    """Own joints, turned by the shared clips."""
    rotations, places = clips.pose(clip, seconds)
    world = {}

    def visit(node, parent):
        world[node] = parent @ matrix(rotations[node], places[node])
        for child in clips.nodes[node].get("children", []):
            visit(child, world[node])
    skin = model.json["skins"][0]
    visit(skin["skeleton"], np.eye(4))
    back = model.read(skin["inverseBindMatrices"]).reshape(-1, 4, 4).transpose(0, 2, 1)
    return {model.nodes[j]["name"]: world[j] @ back[i] for i, j in enumerate(skin["joints"])}


class Picture:
    """An orthographic view with a depth buffer, drawn at twice the size and halved."""

    def __init__(self, width, height, scale, pitch=12, background=(.47, .74, .92)):
        self.size, self.scale = (height * 2, width * 2), scale * 2
        self.colour = np.tile(np.array(background), (*self.size, 1))
        self.depth = np.full(self.size, -np.inf)
        self.pitch = np.radians(pitch)

    def draw(self, points, normals, triangles, albedo, at, yaw=0.):
        """`albedo(barycentric, triangle index)` gives colours; `at` is the pixel of the model's foot point."""
        turn = np.radians(yaw)
        spin = np.array([[np.cos(turn), 0, np.sin(turn)], [0, 1, 0], [-np.sin(turn), 0, np.cos(turn)]])
        tilt = np.array([[-1, 0, 0], [0, np.cos(self.pitch), np.sin(self.pitch)],
                         [0, np.sin(self.pitch), -np.cos(self.pitch)]])
        view = points @ spin.T @ tilt.T
        x, y = at[0] * 2 + view[:, 0] * self.scale, at[1] * 2 - view[:, 1] * self.scale
        turned = normals @ spin.T
        eye = np.array((0, np.sin(self.pitch), -np.cos(self.pitch)))
        a, b, c = triangles.T
        area = (x[b] - x[a]) * (y[c] - y[a]) - (x[c] - x[a]) * (y[b] - y[a])
        for i in np.nonzero(area < -1e-9)[0]:
            self._fill(triangles[i], i, x, y, view[:, 2], turned, eye, albedo, area[i])

    def _fill(self, t, index, x, y, depth, normals, eye, albedo, area):
        px, py = x[t], y[t]
        left, right = max(int(px.min()), 0), min(int(px.max()) + 2, self.size[1])
        top, bottom = max(int(py.min()), 0), min(int(py.max()) + 2, self.size[0])
        if left >= right or top >= bottom:
            return
        gx, gy = np.meshgrid(np.arange(left, right) + .5, np.arange(top, bottom) + .5)
        v = ((gx - px[0]) * (py[2] - py[0]) - (px[2] - px[0]) * (gy - py[0])) / area
        w = ((px[1] - px[0]) * (gy - py[0]) - (gx - px[0]) * (py[1] - py[0])) / area
        shares = np.stack([1 - v - w, v, w], -1)
        z = shares @ depth[t]
        window = self.depth[top:bottom, left:right]
        seen = (shares.min(-1) >= -1e-6) & (z > window)
        if not seen.any():
            return
        window[seen] = z[seen]
        shares = shares[seen]
        colour, light = albedo(shares, t)
        self.colour[top:bottom, left:right][seen] = lit(colour, shares @ normals[t], light, eye)

    def save(self, path):
        h, w = self.size
        small = self.colour.reshape(h // 2, 2, w // 2, 2, 3).mean((1, 3))
        write_png(path, np.clip(small, 0, 1))


def write_png(path, colours):
    height, width = colours.shape[:2]
    subprocess.run(["ffmpeg", "-v", "error", "-y", "-f", "rawvideo", "-pix_fmt", "rgb24", "-s", f"{width}x{height}", "-i", "-",
                    "-frames:v", "1", str(path)], input=np.round(colours * 255).astype("u1").tobytes(), check=True)


def lit(colour, normal, light, eye):
    normal = normal / np.maximum(np.linalg.norm(normal, axis=-1, keepdims=True), 1e-9)
    occluded = (light * light * .88 + .12)[:, None]
    up, sun = normal[:, 1:2], (normal @ SUN)[:, None]
    key = np.clip((sun + .3) / 1.15, 0, 1)
    key = key * key * (3 - 2 * key)
    sky = np.array((.56, .56, .50)) + (np.array((.66, .74, .92)) - (.56, .56, .50)) * (up * .5 + .5)
    shade = sky * .72 * occluded + np.array((1, .93, .80)) * .62 * key * (.5 + .5 * occluded)
    rim = np.clip(1 - (normal @ eye)[:, None], 0, 1) ** 3
    return colour * shade + np.array((.75, .88, 1)) * rim * .3 * (up * .5 + .5) * occluded


@cache
def texture(path):
    size = subprocess.run(["ffprobe", "-v", "error", "-show_entries", "stream=width,height", "-of", "csv=p=0", path],
                          capture_output=True, check=True, text=True).stdout.strip().split(",")
    raw = subprocess.run(["ffmpeg", "-v", "error", "-i", path, "-f", "rawvideo", "-pix_fmt", "rgba", "-"],
                         capture_output=True, check=True).stdout
    return np.frombuffer(raw, "u1").reshape(int(size[1]), int(size[0]), 4) / 255


def sampler(model, mesh, colour=None, picture=None):
    """Vertex light times either one colour or a picture."""
    light = model.read(mesh["attributes"]["COLOR_0"])[:, 0]
    uv = model.read(mesh["attributes"]["TEXCOORD_0"]) if picture is not None else None

    def albedo(shares, t):
        if picture is None:
            return np.tile(colour, (len(shares), 1)), shares @ light[t]
        place = np.clip(shares @ uv[t], 0, .9999) * (picture.shape[1], picture.shape[0])
        found = picture[place[:, 1].astype(int), place[:, 0].astype(int)]
        base = np.array(colour if colour is not None else (1, 1, 1))
        return found[:, :3] * found[:, 3:] + base * (1 - found[:, 3:]), shares @ light[t]
    return albedo


def draw_figure(picture, model, clips, clip, seconds, at, yaw=0., kit=None, skin=(.93, .70, .56), face=None, hair=(),
                hair_colour=(.35, .2, .12), hair_model=None, size=1.):
    bones = bone_matrices(model, clips, clip, seconds)
    palette = np.stack(list(bones.values()))
    for name, mesh in model.meshes.items():
        get = {k: model.read(v) for k, v in mesh["attributes"].items()}
        matrices = np.einsum("pi,pijk->pjk", get["WEIGHTS_0"], palette[get["JOINTS_0"]])
        points = (np.einsum("pjk,pk->pj", matrices[:, :3, :3], get["POSITION"]) + matrices[:, :3, 3]) * size
        normals = np.einsum("pjk,pk->pj", matrices[:, :3, :3], get["NORMAL"])
        albedo = sampler(model, mesh, skin, face) if name == "Skin" else sampler(model, mesh, (1, 1, 1), kit)
        picture.draw(points, normals, model.read(mesh["indices"]).reshape(-1, 3).astype(int), albedo, at, yaw)
    for name in hair:
        mesh, head = hair_model.meshes[name], bones["head"]
        points = hair_model.read(mesh["attributes"]["POSITION"]) @ head[:3, :3].T + head[:3, 3]
        normals = hair_model.read(mesh["attributes"]["NORMAL"]) @ head[:3, :3].T
        picture.draw(points * size, normals, hair_model.read(mesh["indices"]).reshape(-1, 3).astype(int),
                     sampler(hair_model, mesh, hair_colour), at, yaw)


def draw_clips(path, body, names, moments=10, width=200, height=250):
    model, clips = Model(BODIES / f"{body}-small.glb"), Model(MODELS / "player-clips.glb")
    known = json.loads((MODELS / "players.json").read_text())["clips"]
    kit = texture(str(Path(__file__).with_name("kit-layout.png")))
    picture = Picture(moments * width, len(names) * height, 270)
    for row, name in enumerate(names):
        for column in range(moments):
            time = known[name]["length"] * column / (moments - 1)
            draw_figure(picture, model, clips, name, time, ((column + .5) * width, (row + 1) * height - 20), 40, kit)
    picture.save(path)


if __name__ == "__main__":
    draw_clips(sys.argv[1], sys.argv[2], sys.argv[3:])
