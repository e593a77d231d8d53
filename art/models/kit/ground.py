"""Scenery: land made of facets, and the light that falls on it once and for all.

Nothing here moves, so shadows and outlines are part of the mesh. Axes are those of the battle: x right, y up the screen,
z up; only what faces the camera exists.
"""
import math
import random

from mathutils import Vector, noise
from mathutils.bvhtree import BVHTree

from .motion import smooth
from .paint import mixed, paint
from .shape import Shape, triangles

SUN = Vector((-.55, -.42, 1)).normalized()
CAMERA = Vector((0, -1, 1)).normalized()
OUTLINE = tuple(c / 1.238 for c in paint("#120D18")[:3]) + (0.0,)  # what glows comes out brighter
WHITE, NIGHT = paint("#FFFFFF"), paint("#20243A")


class Land(Shape):
    """`light` has the sun's and the sky's colours as the game's file of the map names them."""

    stands = False
    occlusion_rays = 16

    def __init__(self, light, seed=7):
        super().__init__()
        self.sunlight = light
        self.luck = random.Random(seed)
        self.drawn = []
        self.soft = []
        self.bare = []
        self.glows = []

    # ---- open surfaces

    def surface(self, points, faces, paints):
        """Faces that look at the camera whichever way round they are given."""
        first = len(self.points)
        self.points += points
        self.point_bones += ["root"] * len(points)
        for face, colour in zip(faces, paints):
            a, b, c = (points[i] for i in face)
            towards = (b - a).cross(c - a).dot(CAMERA) >= 0
            self.faces.append(tuple(first + i for i in (face if towards else face[::-1])))
            self.paints.append(colour)

    def flat(self, outline, z, colour):
        """Paint on the ground. Layers lie .008 apart, to leave room for the shadows on each."""
        points = [self._place @ Vector((x, y, z)) for x, y in outline]
        faces = triangles(points, tuple(range(len(points))))
        self.bare.append((len(self.points), len(self.points) + len(points)))
        self.surface(points, faces, [colour] * len(faces))

    def field(self, columns, rows, place, colour, left=-11.5, right=11.5, jitter=.3, vary=.035):
        """A net of facets. `place` takes x and the share of the way up the field; `colour` takes a facet's middle."""
        luck, points, faces, paints = self.luck, [], [], []
        self.bare.append((len(self.points), len(self.points) + (rows + 1) * (columns + 1)))
        for j in range(rows + 1):
            for i in range(columns + 1):
                x = (i + (.5 if j % 2 else 0) + (luck.uniform(-jitter, jitter) if 0 < i < columns else 0)) / columns
                points.append(Vector(place(left + (right - left) * x, (j + (luck.uniform(-jitter, jitter) if 0 < j < rows else 0)) / rows)))
        for j in range(rows):
            for i in range(columns):
                a = j * (columns + 1) + i
                b = a + columns + 1
                for face in ((a, a + 1, b), (a + 1, b + 1, b)) if j % 2 == 0 else ((a, a + 1, b + 1), (a, b + 1, b)):
                    faces.append(face)
                    paints.append(self.varied(colour(sum((points[k] for k in face), Vector()) / 3), vary))
        self.surface(points, faces, paints)

    def cliff(self, edge, levels, colours, left=-11.5, right=11.5, columns=54, vary=.09):
        """Layers of rock along an edge. Each level: its height and how far it stands behind the edge; either may
        depend on x."""
        luck, points, faces, paints = self.luck, [], [], []
        last = len(levels) - 1
        shifts = [luck.uniform(-.14, .14) for _ in range(columns + 1)]
        value = lambda v, x: v(x) if callable(v) else v
        for i in range(columns + 1):
            x = left + (right - left) * i / columns
            for k, (height, behind) in enumerate(levels):
                inner = 0 < k < last
                points.append(Vector((x + luck.uniform(-.07, .07), edge(x) + value(behind, x) + (shifts[i] + luck.uniform(-.05, .05) if inner else 0),
                                      value(height, x) + (luck.uniform(-.05, .05) if inner else 0))))
        for i in range(columns):
            for k in range(last):
                a = i * (last + 1) + k
                b = a + last + 1
                colour = self.varied(colours[k], vary)
                faces += [(a, b, b + 1), (a, b + 1, a + 1)]
                paints += [colour, self.varied(colour, .04)]
        self.surface(points, faces, paints)

    def varied(self, colour, most):
        return mixed(colour, (WHITE if self.luck.random() < .5 else NIGHT)[:3] + (colour[3],), self.luck.random() * most)

    # ---- things that stand on it

    def rock(self, x, y, z, radius, height, colours, sides=7, lean=0.0, layers=True):
        luck = self.luck
        uneven = [luck.uniform(.75, 1.2) for _ in range(sides)]
        profile = [(0, 1.12), (.30, 1.0), (.34, 1.05), (.62, .88), (.66, .93), (.93, .78), (1, .62)] if layers else [(0, 1.08), (.55, .95), (1, .55)]
        rings = []
        for share, wide in profile:
            turn = luck.uniform(-.03, .03)
            rings.append([(x + lean * share + math.cos(2 * math.pi * i / sides + turn) * radius * wide * uneven[i],
                           y + math.sin(2 * math.pi * i / sides + turn) * radius * wide * uneven[i] * .85,
                           z - .06 + height * share + (luck.uniform(-.04, .04) * height if 0 < share < 1 else 0)) for i in range(sides)])
        self.rings(rings, [self.varied(colours[k % len(colours)], .06) for k in range(len(profile) - 1)])

    def tuft(self, x, y, z, colours, size=1.0, blades=6):
        """Grass: neither outlined nor shaded by its neighbours."""
        first = len(self.faces)
        for _ in range(blades):
            a = self.luck.uniform(0, 2 * math.pi)
            out = Vector((math.cos(a), math.sin(a) * .7, 0))
            self.spike(Vector((x, y, z - .02)) + out * .05, Vector((x, y, z + self.luck.uniform(.18, .38) * size)) + out * .2 * size, .032 * size,
                       self.varied(self.luck.choice(colours), .08), 3)
        self.soft.append((first, len(self.faces)))

    def outlined(self, build):
        """Draws an ink line around what `build` adds."""
        first = len(self.faces)
        build()
        self.drawn.append((first, len(self.faces)))

    # ---- light

    def glow(self, at, reach, colour, strength):
        """Tints all around a point: a lamp's pool, a stain, a dark corner."""
        self.glows.append((self._place @ Vector(at), reach, colour, strength))

    def lit(self, corner, paint):
        seen = super().lit(corner, paint)
        for at, reach, colour, strength in self.glows:
            far = (self.points[corner] - at).length
            if far < reach:
                # What is dark stays darker, or things would melt into the light.
                own = .45 + 1.15 * sum(seen) / 3
                seen = mixed(seen, [c * own for c in colour[:3]], strength * (1 - smooth(0, reach, far)))
        return seen

    def finish(self):
        super().finish()
        # Corners of a field are too far apart to tell where it is shaded; its colours do.
        for first, last in self.bare:
            self.light[first:last] = [1] * (last - first)
        self._cast_shadows()
        self._draw_lines(.014)
        self._drop_hidden()
        return self

    def _cast_shadows(self):
        """Lays darker pieces over every face where something else takes the sun from it."""
        # The edge of a plate would only throw specks.
        tree = BVHTree.FromPolygons(self.points, [face for face in self.faces if any(abs(self.points[i].z) > .08 for i in face)])
        soft = {i for first, last in self.soft for i in range(first, last)}
        sky, ground, sun = (_linear(self.sunlight[name]) for name in ("sky", "ground", "sun"))
        for number in range(len(self.faces)):
            face, colour = self.faces[number], self.paints[number]
            corners = [self.points[i] for i in face]
            normal = (corners[1] - corners[0]).cross(corners[2] - corners[0])
            if normal.length < 1e-7 or number in soft or colour[3] < .3:
                continue
            normal.normalize()
            bright = normal.dot(SUN)
            deep = max(p.z for p in corners) < -.25
            if bright < .03 or normal.dot(CAMERA) < .02 or max(p.z for p in corners) < -2:
                continue
            up = normal.z * .5 + .5
            shade = []
            for k in range(3):
                ambient = ground[k] * (1 - up) + sky[k] * up
                shade.append((ambient / (ambient + sun[k] * self.sunlight["sunStrength"] * bright)) ** (1 / 2.2))
            # Never quite as dark as the shadows of those who fight.
            dark = tuple(c * (s * .82 + .18) for c, s in zip(colour, shade)) + (colour[3],)

            def hidden(share):
                point = corners[0] * share[0] + corners[1] * share[1] + corners[2] * share[2]
                return tree.ray_cast(point + normal * .012 + SUN * .015, SUN, 9)[0] is not None

            placed = {}
            for piece in _shaded_pieces(hidden, max((corners[i] - corners[i - 1]).length for i in range(3)), .8 if deep else .32):
                for share in piece:
                    if share not in placed:
                        placed[share] = len(self.points)
                        self.points.append(corners[0] * share[0] + corners[1] * share[1] + corners[2] * share[2] + normal * .004)
                        self.light.append(sum(self.light[i] * s for i, s in zip(face, share)))
                        self.normals.append(normal)
                        self.point_bones.append("root")
                self.faces.append(tuple(placed[share] for share in piece))
                self.paints.append(dark)

    def _draw_lines(self, width):
        for first, last in self.drawn:
            moved = {}
            for number in range(first, last):
                for i in self.faces[number]:
                    if i not in moved:
                        moved[i] = len(self.points)
                        self.points.append(self.points[i] + self.normals[i] * width)
                        self.normals.append(self.normals[i])
                        self.light.append(1)
                        self.point_bones.append("root")
                self.faces.append(tuple(moved[i] for i in reversed(self.faces[number])))
                self.paints.append(OUTLINE)

    def _drop_hidden(self):
        """The camera never turns, so what looks away from it or lies behind something else is never seen."""
        self._keep(lambda a, b, c: (b - a).cross(c - a).dot(CAMERA) > 1e-8)
        tree = BVHTree.FromPolygons(self.points, self.faces)

        def is_seen(a, b, c):
            spots = (a + b + c) / 3, a, b, c, (a + b) / 2, (b + c) / 2, (c + a) / 2
            return (b - a).cross(c - a).length > .5 or any(tree.ray_cast(at + CAMERA * .08, CAMERA)[0] is None for at in spots)

        self._keep(is_seen)

    def _keep(self, holds):
        kept = [n for n, face in enumerate(self.faces) if holds(*(self.points[i] for i in face))]
        self.faces, self.paints = [self.faces[n] for n in kept], [self.paints[n] for n in kept]


def _shaded_pieces(hidden, size, finest):
    """The parts of a triangle where `hidden` holds, as shares of its corners."""
    known = {}

    def dark(share):
        key = tuple(round(s, 5) for s in share)
        if key not in known:
            known[key] = hidden(share)
        return known[key]

    def between(a, b):
        return tuple((p + q) / 2 for p, q in zip(a, b))

    def edge(a, b):
        """Where the shadow ends on the way from the dark a to the lit b."""
        for _ in range(5):
            middle = between(a, b)
            a, b = (middle, b) if hidden(middle) else (a, middle)
        return between(a, b)

    def split(a, b, c, size):
        ab, bc, ca = between(a, b), between(b, c), between(c, a)
        middle = tuple((p + q + r) / 3 for p, q, r in zip(a, b, c))
        states = [dark(s) for s in (a, b, c, ab, bc, ca, middle)]
        if not any(states) and size < max(.6, finest):
            return
        if all(states) and size < max(1.2, finest):
            yield a, b, c
        elif size > finest:
            for piece in ((a, ab, ca), (ab, b, bc), (ca, bc, c), (ab, bc, ca)):
                yield from split(*piece, size / 2)
        else:
            corners = [(s, dark(s)) for s in (a, b, c)]
            inside = []
            for (p, p_dark), (q, q_dark) in zip(corners, corners[1:] + corners[:1]):
                if p_dark:
                    inside.append(p)
                if p_dark != q_dark:
                    inside.append(edge(p, q) if p_dark else edge(q, p))
            for i in range(1, len(inside) - 1):
                yield inside[0], inside[i], inside[i + 1]

    return list(split((1.0, 0.0, 0.0), (0.0, 1.0, 0.0), (0.0, 0.0, 1.0), size))


def _linear(code):
    return [c ** 2.2 for c in paint("#" + code)[:3]]


def rough(x, y=0.0, z=0.0):
    return noise.noise(Vector((x, y, z)))


def blend(x, *stops):
    """A colour along (x, colour) stops."""
    for (a, first), (b, second) in zip(stops, stops[1:]):
        if x < b:
            return mixed(first, second, smooth(a, b, x))
    return stops[-1][1]
