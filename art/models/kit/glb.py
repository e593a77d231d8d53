"""Writes a model as binary glTF: one skinned mesh with vertex colours, one animation a clip."""
import json
import struct

import numpy as np
from mathutils import Matrix, Quaternion, Vector

FLOAT, BYTE, SHORT = 5126, 5121, 5123
# What a view is for. Clips may not lie among the corners, though their numbers are of the same kind.
CORNERS, FACES = 34962, 34963
KINDS = {1: "SCALAR", 3: "VEC3", 4: "VEC4", 16: "MAT4"}

# How far a dropped sample may stray from the line between its neighbours.
TURN_SLACK, SHIFT_SLACK = .004, .0012


def write(path, shape, clips):
    file = _File()
    names = list(shape.bones)
    points, normals, colours, joints, faces = _vertices(shape, names)
    assert len(points) < 65536 and len(names) <= 32, (len(points), len(names))
    attributes = {
        "POSITION": file.accessor(points, FLOAT, 3, CORNERS, bounds=True),
        "COLOR_0": file.accessor(colours, BYTE, 4, CORNERS, normalized=True),
    }
    # Facets find their own normals; only outlines need these.
    if shape.stands:
        attributes["NORMAL"] = file.accessor(normals, FLOAT, 3, CORNERS)
    mesh = {"primitives": [{"attributes": attributes, "indices": file.accessor(faces, SHORT, 1, FACES), "material": 0}]}
    nodes = []
    for name, bone in shape.bones.items():
        parent = shape.bones[bone.parent].head if bone.parent else Vector()
        node = {"name": name, "translation": _axes(bone.head - parent)}
        children = [i for i, n in enumerate(names) if shape.bones[n].parent == name]
        if children:
            node["children"] = children
        nodes.append(node)
    document = {
        "asset": {"version": "2.0", "generator": "Quarnel"}, "scene": 0, "nodes": nodes, "meshes": [mesh],
        "materials": [{"name": "unit", "pbrMetallicRoughness": {"metallicFactor": 0}}],
    }
    # Things that never move need no bones, and raylib draws them as plain meshes.
    if clips:
        attributes["JOINTS_0"] = file.accessor(joints, BYTE, 4, CORNERS)
        attributes["WEIGHTS_0"] = file.accessor([(255, 0, 0, 0)] * len(joints), BYTE, 4, CORNERS, normalized=True)
        binds = [_column(Matrix.Translation(Vector(_axes(-bone.head)))) for bone in shape.bones.values()]
        document["skins"] = [{"joints": list(range(len(names))), "skeleton": 0,
                              "inverseBindMatrices": file.accessor(binds, FLOAT, 16)}]
        nodes.append({"name": "body", "mesh": 0, "skin": 0})
        document["scenes"] = [{"nodes": [0, len(nodes) - 1]}]
        document["animations"] = [_animation(file, name, length, stamps, track, shape.bones)
                                  for name, (length, (stamps, track)) in clips.items()]
    else:
        document["nodes"] = [{"name": "body", "mesh": 0}]
        document["scenes"] = [{"nodes": [0]}]
    return file.save(path, document)


def _vertices(shape, names):
    """Corners split where the paint changes. Normals stay shared, so that the outline hull has no gaps."""
    index, points, normals, colours, joints, faces = {}, [], [], [], [], []
    for face, paint in zip(shape.faces, shape.paints):
        for corner in face:
            if (corner, paint) not in index:
                index[corner, paint] = len(points)
                points.append(_axes(shape.points[corner]))
                normals.append(_axes(shape.normals[corner]))
                seen = shape.lit(corner, paint) if paint[3] > .3 else paint[:3]
                colours.append([round(255 * max(0, min(1, c))) for c in seen] + [round(255 * paint[3])])
                joints.append([names.index(shape.point_bones[corner]), 0, 0, 0])
            faces.append(index[corner, paint])
    return points, normals, colours, joints, faces


def _animation(file, name, length, stamps, track, bones):
    channels, samplers = [], []

    def add(node, path, values, width, slack):
        values = np.array(values, np.float32)
        kept = _needed(values, slack)
        times = np.array([stamps[i] for i in kept], np.float32)
        # raylib falls back to the first keys when a frame meets the last stamp exactly.
        times[-1] += .001
        samplers.append({"input": file.accessor(times, FLOAT, 1, bounds=True), "output": file.accessor(values[kept], FLOAT, width)})
        channels.append({"sampler": len(samplers) - 1, "target": {"node": node, "path": path}})

    for node, (bone_name, bone) in enumerate(bones.items()):
        turns, shifts, sizes = zip(*(moment[bone_name] for moment in track))
        if node == 0:
            # The root always moves, if only by nothing: its last key tells how long the clip is.
            turns = [turn or Matrix.Identity(3) for turn in turns]
        if any(t is not None for t in turns):
            rotations, last = [], Quaternion()
            for turn in turns:
                rotation = turn.to_quaternion() if turn is not None else Quaternion()
                if rotation.dot(last) < 0:
                    rotation.negate()
                last = rotation
                x, y, z = _axes(Vector((rotation.x, rotation.y, rotation.z)))
                rotations.append((x, y, z, rotation.w))
            if node == 0 or np.ptp(rotations, axis=0).max() > 0 or rotations[0][3] < 1:
                add(node, "rotation", rotations, 4, TURN_SLACK)
        if any(s is not None and s.length > 1e-6 for s in shifts):
            rest = bone.head - (bones[bone.parent].head if bone.parent else Vector())
            add(node, "translation", [_axes(rest + (s or Vector())) for s in shifts], 3, SHIFT_SLACK)
        if any(s is not None for s in sizes):
            add(node, "scale", [(s[0], s[2], s[1]) if s else (1, 1, 1) for s in sizes], 3, .002)
    return {"name": name, "channels": channels, "samplers": samplers}


def _needed(values, slack):
    """The samples that straight lines between them reproduce the rest from; always the first and the last."""
    kept, start = [0], 0
    while start < len(values) - 1:
        end = start + 1
        while end + 1 < len(values):
            share = np.linspace(0, 1, end + 2 - start)[1:-1, None]
            line = values[start] * (1 - share) + values[end + 1] * share
            if np.abs(line - values[start + 1:end + 1]).max() > slack:
                break
            end += 1
        kept.append(end)
        start = end
    return kept


def _axes(v):
    return [v.x, v.z, -v.y + 0.0]


def _column(matrix):
    return [matrix[row][column] for column in range(4) for row in range(4)]


def _from(start):
    """Where a list begins; at 0 that goes without saying."""
    return {"byteOffset": start} if start else {}


class _File:
    """Numbers of one kind and use lie in one view; equal lists of them are kept once."""

    def __init__(self):
        self.parts = {}
        self.accessors = []
        self.known = {}

    def accessor(self, values, kind, width, use=None, bounds=False, normalized=False):
        array = np.array(values, {FLOAT: np.float32, BYTE: np.uint8, SHORT: np.uint16}[kind]).reshape(-1, width)
        key = (kind, width, use, array.tobytes())
        if key not in self.known:
            self.known[key] = len(self.accessors)
            part = self.parts.setdefault((kind, width, use), bytearray())
            entry = {"bufferView": list(self.parts).index((kind, width, use)), **_from(len(part)), "componentType": kind,
                     "count": len(array), "type": KINDS[width]}
            if normalized:
                entry["normalized"] = True
            if bounds:
                # Exactly as they are, in the fewest digits.
                entry["min"], entry["max"] = ([float(str(v)) for v in f(array, axis=0)] for f in (np.min, np.max))
            self.accessors.append(entry)
            part += array.tobytes() + b"\0" * (-array.nbytes % 4)
        return self.known[key]

    def save(self, path, document):
        views, data = [], bytearray()
        for (kind, width, use), part in self.parts.items():
            view = {"buffer": 0, **_from(len(data)), "byteLength": len(part)}
            if use:
                view["target"] = use
            if use == CORNERS:
                view["byteStride"] = width * (4 if kind == FLOAT else 1)
            views.append(view)
            data += part
        document |= {"bufferViews": views, "accessors": self.accessors, "buffers": [{"byteLength": len(data)}]}
        text = json.dumps(document, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        size = 12 + 8 + len(text) + 8 + len(data)
        with open(path, "wb") as file:
            file.write(struct.pack("<III", 0x46546C67, 2, size))
            file.write(struct.pack("<II", len(text), 0x4E4F534A) + text)
            file.write(struct.pack("<II", len(data), 0x004E4942) + data)
        return size
