"""A world seen from far above, for the lobby: what the three maps share.

Places are given as they are seen, in canvas units from the upper left corner, because they have to fit between the lobby's bars.
Every region is a place of its own. A plate stands above it whenever a slot shows it, so neighbours keep 260 units apart.
"""
import math

from mathutils import Vector

from ..kit.ground import NIGHT, Land, rough
from ..kit.model import Model
from ..kit.motion import smooth
from ..kit.paint import lamp, mixed, paint

ABYSS, SEAM, GLARE = lamp("#1C0B38"), lamp("#7A2FE0"), lamp("#E4CFFA")
CRYSTAL = [lamp("#3B2562", .3), lamp("#6C38B8", .45), lamp("#A070E8", .5)]


def seen(left, top):
    """The point of the ground that the battle's camera shows there."""
    return Vector(((left - 960) / 108, .3 + (540 - top) / 76.4, 0))


def winding(corners, step):
    """Even steps along a smooth line through the corners."""
    line = list(corners)
    for _ in range(3):
        line = [line[0], *(a.lerp(b, share) for a, b in zip(line, line[1:]) for share in (.25, .75)), line[-1]]
    found, owed = [], 0
    for a, b in zip(line, line[1:]):
        length = (b - a).length
        while owed < length:
            found.append(a.lerp(b, owed / length))
            owed += step
        owed -= length
    return found


class Atlas(Land):
    def __init__(self, light, colours, regions, scar, seed):
        """`colours` by name: wall (6), stone, rim, grass. `regions` has the main one first; `scar` is the rift's course."""
        super().__init__(light, seed)
        self.colour = {name: [paint(c) for c in code] if isinstance(code, tuple) else paint(code) for name, code in colours.items()}
        self.regions = [seen(*at) for at in regions]
        self.spine = winding([seen(*at) for at in scar], .36)
        self.taken = [(at, 1.05) for at in self.regions] + [(at, .7) for at in self.spine]
        self.dwellers, self.airs = [], []

    # ---- where things are

    def taint(self, at, reach=2.4):
        """1 at the scar, 0 beyond its reach."""
        return 1 - smooth(.3, reach, min((at.xy - p.xy).length for p in self.spine) + rough(at.x * .7, at.y * .7, 5) * .7)

    def is_free(self, at, room=0.0):
        return all((at.xy - middle.xy).length > radius + room for middle, radius in self.taken)

    def scattered(self, count, room=0.0, keep=lambda at: True):
        for _ in range(count):
            at = Vector((self.luck.uniform(-9.2, 9.2), self.luck.uniform(-6.6, 7.4), 0))
            if self.is_free(at, room) and keep(at):
                yield at

    # ---- land

    def sheet(self, level, colour, bumps=.03, vary=.035):
        """Covers the whole picture."""
        def place(x, share):
            y = -7.6 - level + share * 16
            return x, y, level - .02 + rough(x * .6, y * .6, 2) * bumps
        self.field(40, 36, place, colour, left=-10, right=10, vary=vary)

    def mesa(self, middle, wide, deep, top, layers, colour, seed=0.0, outlined=True):
        """A table of rock. `layers` from its rim down: (how far below the top, how wide, paint). Answers whether a point is on it."""
        count = max(9, round((wide + deep) * 7))

        def reach(angle):
            x, y = math.cos(angle), math.sin(angle)
            return 1 + rough(x * 1.2 + middle.x, y * 1.2 + middle.y, seed) * .36 + rough(x * 3.5 + middle.y, y * 3.5, seed) * .24

        def ring(share, z, jitter=0.0):
            return [Vector((middle.x + math.cos(a) * wide * reach(a) * share + self.luck.uniform(-jitter, jitter),
                            middle.y + math.sin(a) * deep * reach(a) * share + self.luck.uniform(-jitter, jitter),
                            z + self.luck.uniform(-jitter, jitter) * .5 * (share > .97 or z < top - .01)))
                    for a in (2 * math.pi * i / count for i in range(count))]

        first = len(self.faces)
        self.rings([ring(1, top - .012), *(ring(share, top - below, .05) for below, share, _ in layers)], [layer[2] for layer in layers])
        self.paints[first:] = [self.varied(c, .08) for c in self.paints[first:]]
        if outlined:
            self.drawn.append((first, len(self.faces)))

        steps = max(2, round(max(wide, deep) / .5))
        points = [p for k in range(steps) for p in ring(.96 * (1 - k / steps), top, .09 if k else 0)] + [Vector((middle.x, middle.y, top))]
        faces = [(len(points) - 1, (steps - 1) * count + i, (steps - 1) * count + (i + 1) % count) for i in range(count)]
        for k in range(steps - 1):
            for i in range(count):
                a, b = k * count + i, k * count + (i + 1) % count
                faces += [(a, b, b + count), (a, b + count, a + count)]
        self.bare.append((len(self.points), len(self.points) + len(points)))
        self.surface(points, faces, [self.varied(colour(sum((points[i] for i in face), Vector()) / 3), .04) for face in faces])

        def holds(at, margin=.85):
            x, y = (at.x - middle.x) / wide, (at.y - middle.y) / deep
            return math.hypot(x, y) < reach(math.atan2(y, x)) * margin
        return holds

    def strata(self, height, shares=(1.03, 1.0, 1.07, 1.04, 1.13, 1.2)):
        """Layers of the world's own rock for a mesa."""
        return [(height * (k + 1) / len(shares), share, self.colour["wall"][-1 - k]) for k, share in enumerate(shares)]

    def road(self, corners, paints, width=.36, thick=.07, gone=.1, keep=lambda at: True):
        """Slab after slab; it stops short of the places that it joins."""
        line = winding(corners, .46)
        for a, b in zip(line, line[1:]):
            middle, luck = (a + b) / 2, self.luck
            self.taken.append((middle, width * .7))
            if luck.random() < gone or not keep(middle) or any((middle - at).length < .8 for at in self.regions):
                continue
            turn = math.degrees(math.atan2(b.y - a.y, b.x - a.x)) + luck.uniform(-4, 4)
            with self.at(middle + Vector((0, 0, .04 - thick / 2)), (0, 0, turn)):
                self.plate([(-.215, -width / 2), (.215, -width / 2), (.215, width / 2), (-.215, width / 2)], thick,
                           mixed(*paints, luck.random()), bevel=.02, across='z')

    def scar(self, level=0.0, width=.42, lips=True):
        """The rift: a tear with burning edges, and stars behind it."""
        luck, spine = self.luck, self.spine
        sides = []
        for side in (-1, 1):
            edge = []
            for i, at in enumerate(spine):
                along = (spine[min(i + 1, len(spine) - 1)] - spine[max(i - 1, 0)]).normalized()
                out = Vector((-along.y, along.x, 0)) * side
                edge.append((at + Vector((0, 0, level)), out, width * (1 + rough(i * .16, 3) * .7) + luck.uniform(-.02, .16) * (1 if i % 2 else -1)))
            sides.append(edge)
        bands = [(.15, .05, SEAM), (.045, .056, GLARE), (-.005, .062, lamp("#5A1FB8")), (-.1, .068, lamp("#32126A")), (-.2, .074, ABYSS)]
        for more, lift, colour in ([(.34, .044, paint("#3A3050"))] if lips else []) + bands:
            points = [at + out * max(.02, far + more) + Vector((0, 0, lift)) for pair in zip(*sides) for at, out, far in pair]
            faces = [f for i in range(0, len(points) - 2, 2) for f in ((i, i + 1, i + 3), (i, i + 3, i + 2))]
            self.bare.append((len(self.points), len(self.points) + len(points)))
            self.surface(points, faces, [self.varied(colour, .03) for _ in faces])
        for at in spine:
            self.speck(at + Vector((luck.uniform(-.5, .5) * width, luck.uniform(-.2, .2), level + .085)), luck.uniform(.012, .03), GLARE)
        for at in spine[3::5]:
            self.air("Scar", at + Vector((0, 0, level + .1)))

    def speck(self, at, size, colour, long=1.0):
        self.surface([at + Vector(d) * size for d in ((-long, 0, 0), (0, -1.4, 0), (long, 0, 0), (0, 1.4, 0))], [(0, 1, 2), (0, 2, 3)], [colour] * 2)

    def crystals(self, at, size, count=4, colours=CRYSTAL):
        for _ in range(count):
            a, tall = self.luck.uniform(0, 2 * math.pi), self.luck.uniform(.45, 1) * size
            out, thick = Vector((math.cos(a), math.sin(a), 0)), tall * .17
            self.loft(at + out * .12 * size - Vector((0, 0, .04)), at + out * (.12 * size + .35 * tall) + Vector((0, 0, tall)),
                      [(0, thick * .8, thick * .8), (.55, thick, thick), (.8, thick * .8, thick * .8), (1, .006, .006)], colours, 5)

    def shore_crystals(self, keep=lambda at: True, level=0.0):
        for at in self.spine[::2]:
            at = at + Vector((self.luck.choice((-1, 1)) * self.luck.uniform(.8, 1.15), 0, level))
            if keep(at):
                self.crystals(at, self.luck.uniform(.22, .48))

    def stone(self, at, radius):
        self.rock(at.x, at.y, at.z + .03, radius, radius * self.luck.uniform(.9, 1.4),
                  [self.colour["stone"], mixed(self.colour["stone"], self.colour["rim"], .5)], 6, layers=False)

    def grass(self, at, size=.6):
        for _ in range(self.luck.randint(1, 2)):
            self.tuft(at.x + self.luck.uniform(-.16, .16), at.y + self.luck.uniform(-.1, .1), at.z, self.colour["grass"], size, 4)

    def settle(self, landmarks):
        """Builds each region's landmark on its place."""
        for number, (at, build) in enumerate(zip(self.regions, landmarks)):
            with self.at(at, (0, 0, -14), 1.0 if number else 1.15):
                self.outlined(lambda: build(self))

    # ---- what the game sets in motion

    def dweller(self, model, size, way, speed=0.0, rest=0.0, enemy=True):
        self.dwellers.append({"model": model, "isEnemy": enemy, "size": size, "speed": speed, "restSeconds": rest, "way": [_game(p) for p in way]})

    def flyer(self, model, size, middle, radius, speed):
        self.dweller(model, size, [middle + Vector((math.cos(a) * radius, math.sin(a) * radius * .5, .9)) for a in (i * math.pi / 8 for i in range(16))],
                     speed)

    def air(self, kind, at):
        """Inside a landmark `at` counts from its place."""
        self.airs.append({"kind": kind, "at": _game(self._place @ Vector(at))})

    def as_model(self, keeper):
        return Model(self, place={"light": self.sunlight, "regions": [_game(at) for at in self.regions], "keeper": keeper,
                                  "dwellers": self.dwellers, "airs": self.airs})


def shaded(colour, share):
    return mixed(colour, NIGHT, share)


def _game(point):
    return [round(point.x, 2), round(point.z, 2), round(point.y, 2)]
