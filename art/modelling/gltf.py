"""Writes binary glTF files: small, and the same bytes for the same input."""
import json
import struct

import numpy as np

from . import skeleton

# Figures are modelled 1.55 high with their front at -y and z up; the game wants half of that, y up, front at -z.
SCALE = .5
TYPES = {"u1": 5121, "u2": 5123, "f4": 5126}
VERTEX_BUFFER, INDEX_BUFFER = 34962, 34963


def to_game(vectors):
    return np.stack([-vectors[..., 0], vectors[..., 2], vectors[..., 1]], -1)


class Glb:
    def __init__(self):
        self._bytes = bytearray()
        self._places = {}
        self._known = {}
        self._json = {"asset": {"version": "2.0"}, "scene": 0, "scenes": [{"nodes": []}], "nodes": [], "meshes": [],
                      "materials": [], "accessors": [], "bufferViews": []}

    def add_skeleton(self, names=skeleton.NAMES, parents=skeleton.PARENTS, rest=skeleton.REST):
        """Must come before skinned meshes and clips. That of the players unless told otherwise."""
        nodes = self._json["nodes"]
        first = len(nodes)
        for i, name in enumerate(names):
            parent = parents[i]
            joint = rest[i] - (rest[parent] if parent >= 0 else 0)
            nodes.append({"name": name, "translation": _rounded(to_game(joint) * SCALE)})
            if parent >= 0:
                nodes[first + parent].setdefault("children", []).append(first + i)
        back = np.tile(np.eye(4, dtype="f4"), (len(names), 1, 1))
        back[:, 3, :3] = -to_game(rest) * SCALE
        self._json["skins"] = [{"joints": list(range(first, len(nodes))), "skeleton": first,
                                "inverseBindMatrices": self._accessor(back.reshape(-1, 16), "MAT4")}]
        self._json["scenes"][0]["nodes"].append(first)

    def add_mesh(self, name, mesh, material=None, shapes=None):
        """`shapes`: name -> how far each point moves."""
        attributes = {
            "POSITION": self._accessor((to_game(mesh.points) * SCALE).astype("f4"), "VEC3", VERTEX_BUFFER, bounds=True),
            "NORMAL": self._accessor(to_game(mesh.normals).astype("f4"), "VEC3", VERTEX_BUFFER),
            "COLOR_0": self._accessor(_as_bytes(mesh.colours), "VEC4", VERTEX_BUFFER, normalized=True),
        }
        if mesh.uv is not None:
            attributes["TEXCOORD_0"] = self._accessor(mesh.uv.astype("f4"), "VEC2", VERTEX_BUFFER)
        if mesh.weights is not None:
            bones, shares = _strongest(mesh.weights)
            attributes["JOINTS_0"] = self._accessor(bones, "VEC4", VERTEX_BUFFER)
            attributes["WEIGHTS_0"] = self._accessor(shares, "VEC4", VERTEX_BUFFER, normalized=True)
        indices = self._accessor(mesh.triangles.reshape(-1, 1).astype("u2"), "SCALAR", INDEX_BUFFER)
        node = {"name": name, "mesh": len(self._json["meshes"])}
        if mesh.weights is not None:
            node["skin"] = 0
        primitive = {"attributes": attributes, "indices": indices, "material": self._material(material or name)}
        entry = {"name": name, "primitives": [primitive]}
        if shapes:
            primitive["targets"] = [{"POSITION": self._accessor((to_game(offsets) * SCALE).astype("f4"), "VEC3",
                                                                VERTEX_BUFFER, bounds=True)}
                                    for offsets in shapes.values()]
            entry |= {"weights": [0] * len(shapes), "extras": {"targetNames": list(shapes)}}
        self._json["meshes"].append(entry)
        self._json["scenes"][0]["nodes"].append(len(self._json["nodes"]))
        self._json["nodes"].append(node)

    def add_clip(self, name, times, rotations, offsets):
        """A player's. `rotations`: frame, bone, quaternion. `offsets`: where the hips are, against their place at rest."""
        tracks = [(bone, "rotation", _quaternions(rotations[:, bone]), "VEC4") for bone in range(len(skeleton.NAMES))]
        self._add_tracks(name, times, [*tracks, (0, "translation", to_game(skeleton.REST[0] + offsets) * SCALE, "VEC3")])

    def add_free_clip(self, name, times, places, rotations, sizes):
        """For a skeleton whose bones also move apart and change their size. All by frame and bone, relative to the parent."""
        tracks = []
        for bone in range(places.shape[1]):
            tracks += [(bone, "translation", to_game(places[:, bone]) * SCALE, "VEC3"),
                       (bone, "rotation", _quaternions(rotations[:, bone]), "VEC4"),
                       (bone, "scale", np.abs(to_game(sizes[:, bone])), "VEC3")]
        self._add_tracks(name, times, tracks)

    def _add_tracks(self, name, times, tracks):
        joints = self._json["skins"][0]["joints"]
        samplers, channels = [], []
        for bone, path, values, kind in tracks:
            still = np.ptp(values, axis=0).max() < 1e-5
            stamps = times[[0, -1]] if still else times
            values = values[[0, -1]] if still else values
            channels.append({"sampler": len(samplers), "target": {"node": joints[bone], "path": path}})
            samplers.append({"input": self._accessor(stamps.astype("f4")[:, None], "SCALAR", bounds=True),
                             "output": self._accessor(values.astype("f4"), kind)})
        self._json.setdefault("animations", []).append({"name": name, "samplers": samplers, "channels": channels})

    def save(self, path):
        self._json["buffers"] = [{"byteLength": len(self._bytes)}]
        text = json.dumps({k: v for k, v in self._json.items() if v}, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        path.parent.mkdir(parents=True, exist_ok=True)
        path.write_bytes(struct.pack("<4sIII4s", b"glTF", 2, 28 + len(text) + len(self._bytes), len(text), b"JSON") + text
                         + struct.pack("<I4s", len(self._bytes), b"BIN\0") + self._bytes)

    def _material(self, name):
        return self._share("materials", {"name": name})

    def _accessor(self, values, kind, target=None, bounds=False, normalized=False):
        values = np.ascontiguousarray(values)
        accessor = {"bufferView": self._view(values.tobytes(), target), "componentType": TYPES[values.dtype.str[1:]],
                    "count": len(values), "type": kind}
        if bounds:
            accessor |= {"min": values.min(0).tolist(), "max": values.max(0).tolist()}
        if normalized:
            accessor["normalized"] = True
        return self._share("accessors", accessor)

    def _view(self, data, target):
        if data not in self._places:
            # Rigid meshes repeat one bone for all their points: a short row of these lies inside a longer one.
            place = self._bytes.find(data)
            if place < 0 or place % 4:
                place = len(self._bytes)
                self._bytes += data + bytes(-len(data) % 4)
            self._places[data] = place
        view = {"buffer": 0, "byteOffset": self._places[data], "byteLength": len(data)}
        return self._share("bufferViews", view | ({"target": target} if target else {}))

    def _share(self, kind, entry):
        """The number of an entry; equal ones are written once."""
        known = self._known.setdefault(kind, {})
        key = json.dumps(entry)
        if key not in known:
            known[key] = len(known)
            self._json[kind].append(entry)
        return known[key]


def _quaternions(rotations):
    return np.concatenate([to_game(rotations[:, 1:]), rotations[:, :1]], 1)


def _rounded(values):
    return [round(float(v), 6) for v in values]


def _as_bytes(shares):
    return np.round(np.clip(shares, 0, 1) * 255).astype("u1")


def _strongest(weights):
    """The four strongest bones of each point; their shares, as bytes, add up to 255."""
    weights = np.pad(weights, ((0, 0), (0, max(0, 4 - weights.shape[1]))))
    bones = np.argsort(-weights, axis=1, kind="stable")[:, :4]
    shares = np.take_along_axis(weights, bones, 1)
    shares = np.round(shares / shares.sum(1, keepdims=True) * 255).astype(int)
    shares[:, 0] += 255 - shares.sum(1)
    return np.where(shares > 0, bones, 0).astype("u1"), shares.astype("u1")
