"""Draws built models as the game does: same camera, light, outline and shadow. Needs numpy and Pillow, no window.

Axes here are those of the files: x right, y up, z towards the camera.
"""
import json
import struct

import numpy as np
from PIL import Image

SUN = np.array((-.55, 1, .42)) / np.linalg.norm((-.55, 1, .42))
EYE = np.array((0, .5 ** .5, .5 ** .5))
HULL = .018


def _linear(code):
    return np.array([int(code[i:i + 2], 16) / 255 for i in (1, 3, 5)]) ** 2.2


SUNLIGHT = _linear("#FFE3B8") * 1.05
OUTLINE = np.array((18, 13, 24)) / 255
LIGHTS = {  # sky, ground, rim colour, rim strength
    "squad": (_linear("#8FA9C9") * 1.2, _linear("#5B4A58") * 1.2, _linear("#BFE3FF"), .5),
    "enemy": (_linear("#8C9BD0") * 1.2, _linear("#5A3A60") * 1.2, _linear("#D7B8FF"), .75),
    "ground": (_linear("#7F9BB8"), _linear("#4A3F5A"), _linear("#000000"), 0),
}


class Model:
    """A .glb file as the exporter of this folder writes it."""

    def __init__(self, path):
        data = open(path, "rb").read()
        size, = struct.unpack_from("<I", data, 12)
        self.json, self.data = json.loads(data[20:20 + size]), data[28 + size:]
        part = self.json["meshes"][0]["primitives"][0]
        get = {name: self._read(index) for name, index in part["attributes"].items()}
        self.points, self.normals = get["POSITION"], get.get("NORMAL")
        self.colours = get["COLOR_0"] / 255
        self.joints = get["JOINTS_0"][:, 0] if "JOINTS_0" in get else np.zeros(len(self.points), int)
        self.faces = self._read(part["indices"]).reshape(-1, 3)
        self.nodes = self.json["nodes"]
        self.parents = {child: i for i, node in enumerate(self.nodes) for child in node.get("children", ())}
        self.clips = {a["name"]: a for a in self.json.get("animations", ())}
        self.bones = self.json["skins"][0]["joints"] if "skins" in self.json else []
        if self.bones:
            self.binds = self._read(self.json["skins"][0]["inverseBindMatrices"]).reshape(-1, 4, 4).transpose(0, 2, 1)

    def length(self, clip):
        return max(self._read(s["input"]).max() for s in self.clips[clip]["samplers"]) - .001

    def posed(self, clip=None, seconds=0.0):
        """Points and normals at a moment of a clip."""
        if not self.bones:
            return self.points, self.normals
        local = [[np.array(n.get("translation", (0, 0, 0)), float), np.array((0, 0, 0, 1.)), np.ones(3)] for n in self.nodes]
        for channel in self.clips[clip]["channels"] if clip else ():
            sampler = self.clips[clip]["samplers"][channel["sampler"]]
            times, values = self._read(sampler["input"])[:, 0], self._read(sampler["output"])
            value = np.array([np.interp(seconds, times, values[:, k]) for k in range(values.shape[1])])
            slot = ("translation", "rotation", "scale").index(channel["target"]["path"])
            local[channel["target"]["node"]][slot] = value / np.linalg.norm(value) if slot == 1 else value
        world = {}

        def place(i):
            if i not in world:
                (t, (x, y, z, w), s), m = local[i], np.eye(4)
                m[:3, :3] = np.array(((1 - 2 * (y * y + z * z), 2 * (x * y - z * w), 2 * (x * z + y * w)),
                                      (2 * (x * y + z * w), 1 - 2 * (x * x + z * z), 2 * (y * z - x * w)),
                                      (2 * (x * z - y * w), 2 * (y * z + x * w), 1 - 2 * (x * x + y * y)))) * s
                m[:3, 3] = t
                world[i] = place(self.parents[i]) @ m if i in self.parents else m
            return world[i]

        skin = np.array([place(bone) @ bind for bone, bind in zip(self.bones, self.binds)])[self.joints]
        points = np.einsum("nij,nj->ni", skin[:, :3, :3], self.points) + skin[:, :3, 3]
        return points, np.einsum("nij,nj->ni", skin[:, :3, :3], self.normals)

    def _read(self, index):
        entry = self.json["accessors"][index]
        view = self.json["bufferViews"][entry["bufferView"]]
        kind = {5126: np.float32, 5121: np.uint8, 5123: np.uint16}[entry["componentType"]]
        width = {"SCALAR": 1, "VEC3": 3, "VEC4": 4, "MAT4": 16}[entry["type"]]
        start = view.get("byteOffset", 0) + entry.get("byteOffset", 0)
        return np.frombuffer(self.data, kind, entry["count"] * width, start).reshape(-1, width)


class Picture:
    """An orthographic view `wide` by `high` units around a point of the ground, seen from 45 degrees above."""

    def __init__(self, wide, high, scale, ground="#7D8A86", middle=(0, 0), sharp=2):
        self.scale, self.sharp = scale * sharp, sharp
        self.size = int(wide * self.scale) // sharp * sharp, int(high * self.scale) // sharp * sharp
        self.middle = middle
        self.ground = np.array([int(ground[i:i + 2], 16) / 255 for i in (1, 3, 5)])
        self.triangles, self.colours, self.shadows = [], [], []

    def add(self, model, x=0.0, z=0.0, high=0.0, clip=None, seconds=0.0, face=1, light="squad", turn=22, lean=16,
            outline=HULL, shadow=True, size=1.0):
        """Puts a unit on the ground: x to the right, z up the picture."""
        points, normals = model.posed(clip, seconds)
        a, b = np.radians(-turn), np.radians(-lean)
        yaw = np.array(((np.cos(a), 0, np.sin(a)), (0, 1, 0), (-np.sin(a), 0, np.cos(a))))
        tip = np.array(((1, 0, 0), (0, np.cos(b), -np.sin(b)), (0, np.sin(b), np.cos(b))))
        place = tip @ np.diag((face, 1, 1)) @ yaw * size
        move = np.array((x, high, -z))
        faces = model.faces if face > 0 else model.faces[:, ::-1]
        body = points @ place.T + move
        self._draw(body, faces, self._lit(body, faces, model.colours, light))
        if outline:
            hull = (points + normals * outline) @ place.T + move
            self._draw(hull, faces[:, ::-1], np.broadcast_to(OUTLINE, (len(faces), 3)))
        if shadow:
            fall = body - body[:, 1:2] * (SUN / SUN[1])
            self.shadows.append(self._flat(fall)[faces])

    def save(self, path=None):
        width, height = self.size
        image = np.broadcast_to(self.ground, (height * width, 3)).copy()
        if self.shadows:
            shade = np.zeros(height * width, bool)
            for spots, _, _ in _fragments(np.concatenate(self.shadows), width, height, both=True):
                shade[spots] = True
            image[shade] *= (.56, .68, .82)
        triangles, colours = np.concatenate(self.triangles), np.concatenate(self.colours)
        found = [np.concatenate(part) for part in zip(*_fragments(triangles, width, height))]
        order = np.argsort(found[1], kind="stable")
        image[found[0][order]] = colours[found[2][order]]
        image = image.reshape(height // self.sharp, self.sharp, width // self.sharp, self.sharp, 3).mean((1, 3))
        picture = Image.fromarray((image.clip(0, 1) * 255).round().astype(np.uint8))
        if path:
            picture.save(path)
        return picture

    def pixel(self, x, z, high=0.0):
        """Where a point of the world stands in the finished picture."""
        flat = self._flat(np.array([(x, high, -z)]))[0] / self.sharp
        return flat[0], flat[1]

    def _flat(self, points):
        """Pixels across and down, and nearness."""
        r = .5 ** .5
        across = (points[:, 0] - self.middle[0]) * self.scale + self.size[0] / 2
        down = self.size[1] / 2 - ((points[:, 1] - points[:, 2]) * r - self.middle[1] * r) * self.scale
        return np.stack((across, down, (points[:, 1] + points[:, 2]) * r), 1)

    def _draw(self, points, faces, colours):
        self.triangles.append(self._flat(points)[faces])
        self.colours.append(colours)

    def _lit(self, points, faces, colours, light):
        sky, ground, rim, strength = LIGHTS[light]
        a, b, c = (points[faces[:, i]] for i in range(3))
        normal = np.cross(b - a, c - a)
        normal /= np.linalg.norm(normal, axis=1, keepdims=True) + 1e-12
        paint = colours[faces].mean(1)
        base = paint[:, :3] ** 2.2
        up = normal[:, 1:2] * .5 + .5
        lit = base * (ground * (1 - up) + sky * up + SUNLIGHT * np.maximum(normal @ SUN, 0)[:, None])
        edge = (1 - np.clip(normal @ EYE, 0, 1)) ** 2.5 * np.clip(.5 - .6 * normal[:, 2], 0, 1)
        lit += rim * strength * edge[:, None]
        alpha = paint[:, 3:]
        return (base * 1.6 * (1 - alpha) + lit * alpha).clip(0, None) ** (1 / 2.2)


def _fragments(triangles, width, height, both=False):
    """Pixels, nearness and triangle numbers of everything that faces the camera, in batches of like size."""
    a, b, c = triangles[:, 0], triangles[:, 1], triangles[:, 2]
    area = (b[:, 0] - a[:, 0]) * (c[:, 1] - a[:, 1]) - (b[:, 1] - a[:, 1]) * (c[:, 0] - a[:, 0])
    low = np.floor(triangles[:, :, :2].min(1)).astype(int)
    span = np.ceil(triangles[:, :, :2].max(1)).astype(int) - low + 1
    seen = (np.abs(area) > 1e-6) if both else area < -1e-6
    seen &= (low[:, 0] < width) & (low[:, 1] < height) & ((low + span) > 0).all(1)
    longest = span.max(1)
    # Shares of the first and second corner at a pixel are planes over the picture.
    planes = []
    for p, q in ((b, c), (c, a)):
        slope = np.stack((p[:, 1] - q[:, 1], q[:, 0] - p[:, 0]), 1) / np.where(area == 0, 1, area)[:, None]
        start = slope[:, 0] * (low[:, 0] + .5 - p[:, 0]) + slope[:, 1] * (low[:, 1] + .5 - p[:, 1])
        planes.append(np.column_stack((start, slope)).astype(np.float32))
    step = 4
    while step < 2 * max(width, height, 4):
        chosen = np.nonzero(seen & (longest <= step) & (longest > (step // 2 if step > 4 else 0)))[0]
        grid = np.arange(step, dtype=np.float32)
        block = max(1, 200_000 // step ** 2)
        for first in range(0, len(chosen), block):
            ids = chosen[first:first + block]
            u, v = (f[:, 0, None, None] + f[:, 1, None, None] * grid[None, None, :] + f[:, 2, None, None] * grid[None, :, None]
                    for f in (plane[ids] for plane in planes))
            hit = np.flatnonzero((u >= 0) & (v >= 0) & (u + v <= 1))
            which, rest = np.divmod(hit, step * step)
            ids, (row, column) = ids[which], np.divmod(rest, step)
            row, column = row + low[ids, 1], column + low[ids, 0]
            kept = (row >= 0) & (row < height) & (column >= 0) & (column < width)
            ids, hit = ids[kept], hit[kept]
            u, v = u.ravel()[hit], v.ravel()[hit]
            yield row[kept] * width + column[kept], u * a[ids, 2] + v * b[ids, 2] + (1 - u - v) * c[ids, 2], ids
        step *= 2
