"""Building one model: closed low-poly parts, each painted and carried whole by one bone.

Axes while building: x ahead, y to the unit's left, z up; feet at the origin, one unit = one world unit.
"""
import math
import random
from contextlib import contextmanager

import bmesh
import numpy as np
from mathutils import Euler, Matrix, Vector
from mathutils.bvhtree import BVHTree
from mathutils.geometry import tessellate_polygon

LEFT, RIGHT = 1, -1
SIDES = ((LEFT, "L"), (RIGHT, "R"))

# Edges narrower than this are less than a pixel in the game.
FINEST = .0125

# Cross-sections of a loft: a number is a regular polygon, this is a square with its corners cut.
CHAMFERED = [(1, .5), (.5, 1), (-.5, 1), (-1, .5), (-1, -.5), (-.5, -1), (.5, -1), (1, -.5)]


def turned(degrees):
    """Rotation matrix from degrees about x (roll), y (pitch: positive leans ahead) and z (yaw: positive to the left)."""
    return Euler([math.radians(a) for a in degrees], 'XYZ').to_matrix()


def polygon(sides):
    return [(math.cos(2 * math.pi * (i + .5) / sides), math.sin(2 * math.pi * (i + .5) / sides)) for i in range(sides)]


class Bone:
    def __init__(self, name, parent, head):
        self.name, self.parent, self.head = name, parent, Vector(head)


class Shape:
    """The mesh of a model with its bones. Parts go to the bone that was named last."""

    # What stands on the ground gets darker towards it.
    stands = True
    occlusion_rays = 40

    def __init__(self, scale=(1, 1, 1)):
        self.points = []
        self.point_bones = []
        self.faces = []
        self.paints = []
        self.bones = {"root": Bone("root", None, (0, 0, 0))}
        self.marks = {}
        self.scale = Vector(scale)
        self._bone = "root"
        self._place = Matrix()

    # ---- bones and places

    def bone(self, name, parent, head):
        """Adds a bone that turns about its head; the next parts belong to it."""
        self.bones[name] = Bone(name, parent, self._place @ Vector(head))
        self._bone = name
        return self

    def on(self, name):
        assert name in self.bones, name
        self._bone = name
        return self

    @contextmanager
    def at(self, position=(0, 0, 0), turn=(0, 0, 0), scale=1.0):
        """Parts built inside stand at this place, turned and scaled."""
        outer = self._place
        scales = scale if isinstance(scale, tuple) else (scale,) * 3
        self._place = outer @ Matrix.Translation(position) @ turned(turn).to_4x4() @ Matrix.Diagonal((*scales, 1))
        yield self
        self._place = outer

    def mark(self, name, point):
        """Names a point that the current bone carries: a muzzle, a grip, the sole of a foot."""
        self.marks[name] = (self._bone, self._place @ Vector(point))
        return self

    # ---- parts

    def add(self, points, faces, paint):
        """Any closed part. `paint` is one paint, or one for each face."""
        points = [self._place @ Vector(p) for p in points]
        paints = [paint] * len(faces) if isinstance(paint, tuple) else paint
        volume = sum(points[f[0]].dot(points[f[i]].cross(points[f[i + 1]])) for f in faces for i in range(1, len(f) - 1))
        first = len(self.points)
        self.points += points
        self.point_bones += [self._bone] * len(points)
        for face, colour in zip(faces, paints):
            for triangle in triangles(points, face):
                self.faces.append(tuple(first + i for i in (triangle if volume >= 0 else reversed(triangle))))
                self.paints.append(colour)
        return self

    def rings(self, rings, paint):
        """Skins a row of equally long rings and closes both ends. A list of paints colours ring by ring."""
        n = len(rings[0])
        paints = paint if isinstance(paint, list) else [paint]
        points = [p for ring in rings for p in ring]
        faces, colours = [], []
        for k in range(len(rings) - 1):
            for i in range(n):
                j = (i + 1) % n
                faces.append((k * n + i, k * n + j, k * n + n + j, k * n + n + i))
                colours.append(paints[min(k, len(paints) - 1)])
        last = (len(rings) - 1) * n
        faces += [tuple(reversed(range(n))), tuple(range(last, last + n))]
        colours += [paints[0], paints[-1]]
        return self.add(points, faces, colours)

    def loft(self, start, end, rings, paint, section=CHAMFERED, bevel=0.0, up=None):
        """A body from start to end. Each ring: (share of the way, half thickness ahead/up, half thickness sideways
        [, shift ahead/up, shift sideways]). `up` names the sideways direction when y is not right."""
        start, end = Vector(start), Vector(end)
        length = (end - start).length
        along = (end - start) / length
        side = Vector(up) if up else Vector((0, 1, 0))
        if abs(along.dot(side)) > .97:
            side = Vector((1, 0, 0))
        side = (side - along * side.dot(along)).normalized()
        ahead = side.cross(along)
        if ahead.x + ahead.z < 0:
            ahead = -ahead
        if bevel >= FINEST:
            rings = _bevelled(rings, bevel, bevel / length)
        outline = polygon(section) if isinstance(section, int) else section
        skin = []
        for share, thick, wide, *shift in rings:
            centre = start + along * (length * share)
            if shift:
                centre += ahead * shift[0] + side * (shift[1] if len(shift) > 1 else 0)
            skin.append([centre + ahead * (a * thick) + side * (b * wide) for a, b in outline])
        return self.rings(skin, paint)

    def plate(self, outline, width, paint, middle=0.0, bevel=.02, across='y'):
        """An outline given thickness across an axis, with bevelled edges. Points are (x, z) across y, (y, z) across x,
        (x, y) across z; a third number scales the width at that point."""
        flat = [Vector((p[0], p[1])) for p in outline]
        widths = [p[2] if len(p) > 2 else 1.0 for p in outline]
        n = len(flat)
        if sum(flat[i].cross(flat[(i + 1) % n]) for i in range(n)) < 0:
            flat.reverse()
            widths.reverse()
        inner = [_inset(flat[i - 1], flat[i], flat[(i + 1) % n], bevel) for i in range(n)]
        half = width / 2
        edge = min(bevel, half * .8)

        def point(p, t):
            return {'y': (p[0], t, p[1]), 'x': (t, p[0], p[1]), 'z': (p[0], p[1], t)}[across]

        skin = []
        for source, depth in ((inner, -half), (flat, -half + edge), (flat, half - edge), (inner, half)) if bevel >= FINEST else ((flat, -half),
            (flat, half)):
            skin.append([point(p, depth * w + middle) for p, w in zip(source, widths)])
        return self.rings(skin, paint)

    def ball(self, centre, radius, paint, detail=1, rough=0.0, seed=1):
        mesh = bmesh.new()
        bmesh.ops.create_icosphere(mesh, subdivisions=detail, radius=1)
        luck = random.Random(seed)
        size = radius if isinstance(radius, tuple) else (radius,) * 3
        points = [Vector([v.co[i] * size[i] for i in range(3)]) * (1 + luck.uniform(-rough, rough)) + Vector(centre)
                  for v in mesh.verts]
        faces = [tuple(v.index for v in f.verts) for f in mesh.faces]
        mesh.free()
        return self.add(points, faces, [paint] * len(faces))

    def spike(self, base, tip, radius, paint, sides=4, bend=0.0):
        """A thorn, claw or horn; `bend` bows it ahead/up."""
        rings = [(0, radius, radius), (1, .004, .004)]
        if bend:
            rings.insert(1, (.5, radius * .62, radius * .62, bend))
        return self.loft(base, tip, rings, paint, sides)

    # ---- what the finished mesh needs

    def finish(self):
        """Applies the build scale and computes normals and baked occlusion."""
        if self.scale != Vector((1, 1, 1)):
            self.points = [p * self.scale for p in self.points]
            for bone in self.bones.values():
                bone.head = bone.head * self.scale
            self.marks = {name: (bone, point * self.scale) for name, (bone, point) in self.marks.items()}
        self.normals = _normals(self.points, self.faces)
        self.light = _occlusion(self.points, self.faces, self.normals, self.occlusion_rays, feet=self.stands)
        if self.stands:
            self._drop_buried()
        carried = {}
        for point, bone in zip(self.points, self.point_bones):
            carried.setdefault(bone, []).append((*point, 1))
        self.carried = {bone: np.array(points).T for bone, points in carried.items()}
        return self

    def lit(self, corner, paint):
        """A paint with the light that is baked into a corner."""
        return [c * self.light[corner] for c in paint[:3]]

    def _drop_buried(self):
        """Parts are closed and stuck into each other; what no light reaches within one bone is never seen."""
        carried = {}
        for number, face in enumerate(self.faces):
            carried.setdefault(self.point_bones[face[0]], []).append(number)
        buried = set()
        for numbers in carried.values():
            tree = BVHTree.FromPolygons(self.points, [self.faces[n] for n in numbers])
            for number in numbers:
                corners = [self.points[i] for i in self.faces[number]]
                normal = (corners[1] - corners[0]).cross(corners[2] - corners[0]).normalized()
                middle = sum(corners, Vector()) / 3
                spots = [middle, *(c.lerp(middle, .12) for c in corners), *(corners[i - 1].lerp(corners[i], .5).lerp(middle, .1) for i in range(3))]
                if all(tree.ray_cast(spot + normal * .002, way)[0] is not None for spot in spots for way in _AROUND if way.dot(normal) > .05):
                    buried.add(number)
        self.paints = [p for n, p in enumerate(self.paints) if n not in buried]
        self.faces = [f for n, f in enumerate(self.faces) if n not in buried]

    def lowest(self, pose, bones=None):
        """The bone that reaches down furthest in a pose, and how high its lowest point is."""
        return min((float((np.array(pose.place(bone))[2] @ self.carried[bone]).min()), bone)
                   for bone in bones or self.carried if bone in self.carried)


# Evenly spread directions
_AROUND = [Vector((math.cos(i * 2.39996) * (1 - z * z) ** .5, math.sin(i * 2.39996) * (1 - z * z) ** .5,
                   z)) for i in range(64) for z in (1 - (2 * i + 1) / 64,)]


def triangles(points, face):
    if len(face) == 3:
        return [face]
    if len(face) == 4:
        a, b, c, d = (points[i] for i in face)
        # The shorter diagonal gives the calmer facets.
        return [(face[0], face[1], face[2]), (face[0], face[2], face[3])] if (a - c).length <= (b - d).length \
            else [(face[0], face[1], face[3]), (face[1], face[2], face[3])]
    found = tessellate_polygon([[points[i] for i in face]])
    middle = sum((points[i] for i in face), Vector()) / len(face)
    normal = sum(((points[face[i - 1]] - middle).cross(points[face[i]] - middle) for i in range(len(face))), Vector())
    result = []
    for a, b, c in found:
        triangle = (face[a], face[b], face[c])
        p, q, r = (points[i] for i in triangle)
        result.append(triangle if (q - p).cross(r - p).dot(normal) >= 0 else triangle[::-1])
    return result


def _bevelled(rings, bevel, share):
    first, last = rings[0], rings[-1]

    def smaller(ring):
        return (ring[0], max(ring[1] - bevel, .002), max(ring[2] - bevel, .002), *ring[3:])

    return [smaller(first), (first[0] + share, *first[1:]), *rings[1:-1], (last[0] - share, *last[1:]), smaller(last)]


def _inset(before, here, after, distance):
    a, b = (here - before).normalized(), (after - here).normalized()
    a, b = Vector((-a.y, a.x)), Vector((-b.y, b.x))
    inward = a + b
    inward /= max(inward.length, .01)
    return here + inward / max(.5, inward.dot(a)) * distance


def _normals(points, faces):
    normals = [Vector() for _ in points]
    for a, b, c in faces:
        area = (points[b] - points[a]).cross(points[c] - points[a])
        for i in (a, b, c):
            normals[i] += area.normalized() if area.length > 1e-9 else area
    return [n.normalized() if n.length > 1e-6 else Vector((0, 0, 1)) for n in normals]


def _occlusion(points, faces, normals, rays, reach=.4, power=.75, feet=True):
    """How much light reaches each point: darker in folds and towards the feet."""
    tree = BVHTree.FromPolygons(points, faces)
    luck = random.Random(3)
    directions = []
    while len(directions) < rays:
        d = Vector([luck.uniform(-1, 1) for _ in range(3)])
        if .1 < d.length < 1:
            directions.append(d.normalized())
    height = max(.6, max(p.z for p in points) * .6)
    light = []
    for point, normal in zip(points, normals):
        blocked = 0.0
        for d in directions:
            _, _, _, distance = tree.ray_cast(point + normal * .012, (d + normal * 1.05).normalized(), reach)
            if distance is not None:
                blocked += 1 - distance / reach
        ground = .8 + .2 * min(1, max(0, point.z / height)) if feet else 1
        light.append((1 - power * blocked / rays) * ground)
    return light
