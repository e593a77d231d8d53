"""What all battlefields are made of: a lane, and what may lie before and behind it.

The lane (x ±9, y ±4) stays flat, calm, grey and of middle brightness, because that is where people have to be told apart.
The picture ends where y + z is 7.4, so a landmark stands at y 4 to 5 and is about 2.4 high. The battle's bars leave it
x from -5 to 3.5; right of that hangs the tear.
"""
import math
import random

from mathutils import Vector

from ..kit.ground import NIGHT, WHITE, Land, blend, rough
from ..kit.model import Model
from ..kit.motion import smooth
from ..kit.paint import lamp, mixed, paint

TEAR = Vector((5.3, 4.3, 1.25))
TEAR_LIGHT = paint("#9C68EC")  # pale enough for violet enemies to stand out in it
VOID_STONE = lamp("#35205C", .3), lamp("#A070E8", .55)


class Site(Land):
    def __init__(self, light, colours, seed=7, bays=(), edge=-4.45, far=4.2):
        """`colours` by name, as far as they are used: dust, earth, low, dark, rim, stone, wall (6), deep (6), plateau (2), mist,
        grass. The lane reaches from `edge` to `far`; `bays` widen it behind: (x, how far, how wide)."""
        super().__init__(light, seed)
        self.seed = seed * 3.7
        self.bays, self.edge, self.far = bays, edge, far
        self.has_ridge = False
        self.movers, self.airs = [], []
        self.colour = {name: [paint(c) for c in code] if isinstance(code, (list, tuple)) else paint(code) for name, code in colours.items()}

    def as_model(self, tear=TEAR, tear_size=1.0, **changes):
        """With what the game must know of the place: x right, y up, z up the screen; sizes are widths and depths about the
        origin. Units come in from the left, enemies from the right, both from beyond the picture."""
        self.glow((tear.x, tear.y + .3, .6), 3.5 * tear_size ** .5, TEAR_LIGHT, .8)
        return Model(self, place={
            "light": self.sunlight,
            "tear": {"at": [tear.x, tear.z, tear.y], "size": tear_size},
            "ground": [17.6, 8],
            "fightArea": [16, 7],  # narrower than the picture, so that a fight at its edge is seen whole
            "walkable": [32, 8],
            "spawnMonsterRange": {"at": [10.2, 0, 0], "size": [1.6, 6.2]},
            "points": {
                "spawnRcr": [-6.7, 0, 1.7], "startRcr": [-14.5, 0, 1.7], "endRcr": [13, 0, 1.7], "startUnit": [-9.8, 0, 0],
                "spawnSubUnit": [[-3.3, 0, 1.3], [-2.7, 0, -.6], [-4.4, 0, -2.2], [-5, 0, -.4], [-6.4, 0, -2.6], [-7.3, 0, -1]]},
            "movers": self.movers, "airs": self.airs, **changes})

    # ---- what moves on it while nobody fights

    def moving(self, model, at, size=1.0, turn=0.0):
        """A model of `props/landmarks.py` in place of something built here."""
        x, y, z = self._place @ Vector(at)
        self.movers.append({"model": model, "at": [x, z, y], "size": size * self._place.to_scale().x, "turn": turn})

    def air(self, kind, *places, size=1.0):
        """Smoke, embers, falling water: see `AirKind` in the game."""
        self.airs += [{"kind": kind, "at": [x, z, y], "size": size} for x, y, z in places]

    def lit(self, corner, paint):
        # Big plain walls have corners only where they touch something, and would be dark all over.
        self.light[corner] = max(self.light[corner], .74)
        return super().lit(corner, paint)

    def _drop_hidden(self):
        self._keep(lambda *corners: any(abs(p.y + p.z - .3) < 8.3 for p in corners) or len({p.y + p.z > 0 for p in corners}) > 1)
        super()._drop_hidden()

    # ---- the lie of the land

    def front(self, x):
        """Where the lane ends towards the viewer."""
        return self.edge + rough(x * .3, 1.3 + self.seed) * .7 + rough(x * 1.1, 5.3 + self.seed) * .25

    def back(self, x):
        """Where it ends behind."""
        bay = sum(far * max(0, 1 - abs(x - middle) / wide) ** .6 for middle, far, wide in self.bays)
        return self.far + rough(x * .28, 8.3 + self.seed) * .6 + rough(x * .9, 2.3 + self.seed) * .25 + bay

    def top(self, x):
        return 1.5 + rough(x * .25, 3.3 + self.seed) * .7

    def height(self, x, y):
        """How high the land is at a point: on the shelf 0, on the plateau more."""
        return self._plateau_height(x, y) if self.has_ridge and y > self.back(x) + .1 else 0

    def _plateau_height(self, x, y):
        share = (y - self.back(x) - .12) / 6
        return self.top(x) - .01 + share * 1.2 + rough(x * .6, y * .6, 4) * .16 * min(1, share * 5)

    def soil(self, x, y):
        """The ground's colour: dust in the middle, other hues towards the borders."""
        c = self.colour
        border = max((y - .2) / 3.9, (-y - .2) / (-.35 - self.edge)) + rough(x * .25 + 3, y * .45, 9 + self.seed) * .33
        found = blend(border, (.35, c["dust"]), (.74, c["earth"]), (1.02, c["low"]))
        # Where everybody drove
        track = max(0, 1 - abs(abs(y + .1 + rough(x * .2, 4) * .5) - .95) / .28)
        return mixed(found, c["dark"], .16 * track + .10 * smooth(-.1, .5, rough(x * .4, y * .7, 3 + self.seed)))

    def shelf(self, behind=0.0):
        """The lane as a ledge; it reaches `behind` further than its back."""
        def place(x, share):
            return x, self.front(x) + (self.back(x) + behind - self.front(x)) * share, -.005 - .16 * (1 - smooth(.03, .08, share))

        def colour(at):
            return mixed(self.soil(at.x, at.y), NIGHT, .5 * (1 - smooth(0, .8, self.back(at.x) - at.y)) if self.has_ridge else 0)

        self.field(46, round(11 - 2 * self.edge + 2 * behind), place, colour)

    def plain(self, near, far, z=-.005, colour=None, vary=.035):
        """Level ground or water between two straight lines."""
        colour = colour or self.soil
        self.field(42, max(2, round((far - near) * 1.7)), lambda x, share: (x, near + (far - near) * share, z), lambda at: colour(at.x, at.y),
                   left=-12, vary=vary)

    def ridge(self):
        """A cliff behind the lane, and the plateau on it. Comes before the shelf, whose foot it darkens."""
        self.has_ridge = True
        near, far = self.colour["plateau"]
        self.field(40, 8, lambda x, share: (x, self.back(x) + .12 + share * 6,
                                            self._plateau_height(x, self.back(x) + .12 + share * 6) - .22 * (1 - smooth(.0, .085, share))),
                   lambda m: mixed(near, far, smooth(-.2, .4, rough(m.x * .6, m.y * .6, m.z * .6))), vary=.05)
        layers = ((.26, .02), (.33, -.08), (.64, .08), (.71, -.05), (.92, .07), (1.015, .26))
        self.cliff(self.back, [(-.05, -.18), *((lambda x, s=share: self.top(x) * s, behind) for share, behind in layers)], self.colour["wall"],
                   columns=64)

    def chasm(self):
        """The drop before the lane."""
        c = self.colour
        self.cliff(self.front, [(.035, .50), (.03, .0), (-.20, -.10), (-.30, .04), (-.8, -.10), (-.9, .04), (-1.7, -.16), (-4.4, -.5)],
                   [c["rim"], c["rim"], *c["deep"]], columns=64)

    def lake(self, near, far, z, shallow, deep):
        self.plain(near, far, z, lambda x, y: mixed(shallow, deep, smooth(-.4, .4, rough(x * .22, y * .6, self.seed))), vary=.025)
        luck = self.luck
        for _ in range(round((far - near) * 11)):
            x, y, wide = luck.uniform(-11, 11), luck.uniform(near, far), luck.uniform(.2, .8)
            self.flat([(x - wide, y), (x, y - .03), (x + wide, y + .01), (x, y + .03)], z + .012, mixed(shallow, WHITE, luck.uniform(.08, .25)))

    def sky(self, colours, eye=TEAR, stars=90):
        """Where the land has ended: the void, wound around the tear. Hangs at y 6.8, behind all else."""
        luck, arms, count = self.luck, 5, 60

        def point(ring, i):
            far = .25 + ring * .22 + ring * ring * .021
            angle = 2 * math.pi * i / count - 1.25 * math.log(1 + far)
            return Vector((eye.x + far * math.cos(angle) * 1.5, 6.8, eye.y + eye.z - 6.8 + far * math.sin(angle) * .95))

        for ring in range(21):
            for i in range(count):
                corners = [point(ring, i), point(ring, i + 1), point(ring + 1, i + 1), point(ring + 1, i)]
                if max(p.z for p in corners) > -4.2 and min(p.x for p in corners) < 12.5:
                    arm = (.5 + .5 * math.sin(2 * math.pi * i * arms / count)) ** 2
                    shade = ring / 21 + .12 - .3 * arm + rough(ring * .3, i * .5) * .07
                    found = blend(shade, *((k / (len(colours) - 1), c) for k, c in enumerate(colours)))
                    self.surface(corners, [(0, 1, 2), (0, 2, 3)], [found, self.varied(found, .025)])
        for _ in range(stars):
            x, z, size = luck.uniform(-11.5, 11.5), luck.uniform(-3, 1.2), luck.choice((.014, .018, .022, .04))
            self.surface([Vector((x + dx * size, 6.75, z + dz * size * 1.4)) for dx, dz in ((-1, 0), (0, -1), (1, 0), (0, 1))],
                         [(0, 1, 2), (0, 2, 3)], [lamp(luck.choice(("#FFFFFF", "#B8F0F0", "#E8D0FF")))] * 2)

    # ---- what is drawn on the lane

    def paving(self, near, far, long, deep, colour, gone=lambda x, y: 0, gap=.022, stagger=.5):
        """Courses of plates or planks; `colour` takes a place."""
        luck, rows, years = self.luck, round((far - near) / deep), random.Random(self.seed)
        deep = (far - near) / rows
        for row in range(rows):
            x, y = -12 - long * (row * stagger % 1), near + deep * (row + .5)
            while x < 11.5:
                a, b = long / 2 - gap, deep / 2 - gap
                x += long
                if luck.random() >= gone(x - long / 2, y):
                    cut = [luck.uniform(.1, .5) * min(a, b) if luck.random() < .16 else .012 for _ in range(4)]
                    outline = [(-a, -b + cut[0]), (-a + cut[0], -b), (a - cut[1], -b), (a, -b + cut[1]), (a, b - cut[2]), (a - cut[2], b),
                               (-a + cut[3], b), (-a, b - cut[3])]
                    paint = self.varied(colour(x - long / 2, y), .06)
                    self.flat([(x - long / 2 + dx, y + dy) for dx, dy in outline], .008, paint)
                    if b > .4:
                        self.wear(years, Vector((x - long / 2, y)), a, b, paint)

    def wear(self, luck, middle, a, b, paint, z=.016):
        """What the years did to a plate: large plain ones look like a floor that nobody has walked on."""
        dark, kind = mixed(paint, self.colour["dark"], .55), luck.random()
        if kind < .42:  # cracked from edge to edge
            side, steps = luck.choice((-1, 1)), 5
            x, lean = luck.uniform(-.6, .6) * a, luck.uniform(-.5, .5) * a
            line = [middle + Vector((x + lean * k / steps + luck.uniform(-.09, .09), side * b * (1 - 2 * k / steps))) for k in range(steps + 1)]
            self.crack(line[:luck.choice((3, 5, 6))], .034, dark, z)
            if luck.random() < .6:
                way = luck.choice((-1, 1))
                self.crack([line[1], line[1] + Vector((way * .16, -side * .10)), line[1] + Vector((way * .42, -side * .14))], .024, dark, z)
        elif kind < .72:  # something was spilt, or stood here
            wide, deep = luck.uniform(.35, .7) * a, luck.uniform(.35, .65) * b
            at = middle + Vector((luck.uniform(-1, 1) * (a - wide), luck.uniform(-1, 1) * (b - deep))) * .9
            reach = [luck.uniform(.65, 1) for _ in range(9)]
            self.flat([(at.x + math.cos(i * .698) * wide * r, at.y + math.sin(i * .698) * deep * r) for i, r in enumerate(reach)], z,
                      mixed(paint, self.colour["dark"] if kind < .6 else WHITE, .17 if kind < .6 else .07))
        elif kind < .88:  # a corner has gone
            x, y, size = luck.choice((-1, 1)), luck.choice((-1, 1)), luck.uniform(.22, .42)
            corner = middle + Vector((x * a, y * b))
            self.flat([tuple(corner + Vector(p)) for p in ((0, 0), (-x * size * 1.3, 0), (-x * size * .7, -y * size * .35), (0, -y * size))], z,
                      mixed(self.soil(*(self._place @ corner.to_3d()).xy), self.colour["dark"], .25))

    def crack(self, line, wide, colour, z):
        """Runs out to nothing."""
        width = [wide * (1 - k / len(line)) for k in range(len(line))]
        for (p, u), (q, v) in zip(zip(line, width), list(zip(line, width))[1:]):
            side = (q - p).orthogonal().normalized() / 2
            self.flat([tuple(p - side * u), tuple(q - side * v), tuple(q + side * v), tuple(p + side * u)], z, colour)

    def cells(self, near, far, size, gap, uneven):
        """Six-sided pieces that fit each other, as dried mud and cooled stone break: (middle, outline)."""
        def moved(at):
            return at + Vector((rough(at.x * 1.3 / size, at.y * 1.3 / size, 1), rough(at.x * 1.3 / size, at.y * 1.3 / size, 7))) * size * uneven

        for row in range(round((far - near) / (size * 1.5)) + 1):
            for column in range(round(24 / (size * 1.732))):
                middle = Vector((-12 + (column + row % 2 / 2) * size * 1.732, near + row * size * 1.5))
                corners = [moved(middle + Vector((math.sin(k * math.pi / 3), math.cos(k * math.pi / 3))) * size) for k in range(6)]
                yield middle, [tuple(p + (middle - p).normalized() * gap) for p in corners]

    def stripe(self, start, end, wide, colour, z=.018):
        start, end = Vector(start), Vector(end)
        side = (end - start).orthogonal().normalized() * wide / 2
        self.flat([tuple(p) for p in (start - side, end - side, end + side, start + side)], z, colour)

    def fissure(self, x, y, heading, long, wide, inside=None, z=.044):
        """Begins wide, forks and runs out. Its far wall shows, so it lies in the ground and not on it."""
        luck, at, steps = self.luck, Vector((x, y)), max(3, round(long / .38))
        spine = []
        for i in range(steps + 1):
            spine.append((at, wide * (1 - i / steps) * luck.uniform(.6, 1.2) + .004))
            turn = math.radians(heading + luck.uniform(12, 42) * (1 if i % 2 else -1))
            if 0 < i < steps - 1 and long > 1.2 and luck.random() < .4:
                self.fissure(*at, heading + luck.choice((-50, 50)), long * .36, spine[-1][1] * .6, inside, z)
            at = at + Vector((math.cos(turn), math.sin(turn))) * long / steps * luck.uniform(.6, 1.4)
        side = Vector((-math.sin(math.radians(heading)), math.cos(math.radians(heading))))
        layers = ((1, 0, mixed(self.colour["dark"], NIGHT, .2)), (.5, -.3, inside or mixed(self.colour["dark"], NIGHT, .65)))
        for lift, (share, down, colour) in enumerate(layers):
            for (a, u), (b, v) in zip(spine, spine[1:]):
                corners = ((a, -u), (b, -v), (b, v), (a, u))
                self.flat([tuple(p + side * w * share + Vector((0, down * abs(w)))) for p, w in corners], z + lift * .008, colour)

    def puddle(self, x, y, wide, deep, colour):
        """Lies in wet ground, below a little bank, with the sky in it."""
        def shore(size, down=0.0):
            turns = [(math.cos(i * math.pi / 10), math.sin(i * math.pi / 10)) for i in range(20)]
            reach = [size * (1 + .75 * rough(a * 1.3 + x, b * 1.3 + y)) for a, b in turns]
            return [(x + a * wide * r, y - down + b * deep * r) for (a, b), r in zip(turns, reach)]

        self.glow((x, y, 0), wide * 1.9, self.colour["dark"], .5)
        self.flat(shore(1), .044, mixed(colour, self.colour["dark"], .7))
        self.flat(shore(.95, .04), .052, colour)
        for dx, dy, long in ((-.2, .05, .3), (.2, -.3, .18)):
            self.stripe((x + (dx - long) * wide, y + dy * deep), (x + (dx + long) * wide, y + dy * deep), .03, mixed(colour, WHITE, .25), .06)

    # ---- what lies about

    def rubble(self, count, size=(.10, .30), keep=lambda x, y: True):
        """Stones along both borders, none on the lane."""
        luck = self.luck
        for _ in range(count):
            x = luck.uniform(-10.5, 10.5)
            y = self.back(x) - luck.uniform(.1, .6) if luck.random() < .6 else self.front(x) + luck.uniform(.2, .5)
            radius = luck.uniform(*size)
            if keep(x, y):
                self.rock(x, y, 0, radius, radius * luck.uniform(.9, 1.4),
                          [self.colour["stone"], mixed(self.colour["stone"], self.colour["rim"], .5)], 6, layers=False)

    def pebbles(self, count):
        """Few that stand out, and nests of small ones that are trodden into the soil."""
        luck, years = self.luck, random.Random(self.seed + count)
        for _ in range(16):
            x, y, wide = years.uniform(-10, 10), years.uniform(-3.6, 3.6), years.uniform(.3, .75)
            for _ in range(round(wide * 34)):
                self.trodden(years, x + years.gauss(0, wide), y + years.gauss(0, wide * .5), years.uniform(.03, .085))
        for _ in range(count):
            self.rock(luck.uniform(-10, 10), luck.uniform(-3.5, 3.7), .05, luck.uniform(.03, .075), .05, [self.colour["rim"]], 5, layers=False)

    def trodden(self, luck, x, y, size, z=.0, strength=(.2, .5)):
        """A flat stone, level with the soil; whatever is laid on the lane hides it."""
        turn, colour = luck.uniform(0, 6), self.colour[luck.choice(("dark", "dark", "rim"))]
        self.flat([(x + math.cos(turn + k * 1.257) * size * luck.uniform(.8, 1.2), y + math.sin(turn + k * 1.257) * size * .8) for k in range(5)], z,
                  mixed(self.soil(x, y), colour, luck.uniform(*strength)))

    def boulders(self, places, colours=None):
        for x, y, radius, height in places:
            self.rock(x, y, self.height(x, y), radius, height, colours or self.colour["wall"])

    def crystals(self, x, y, size=1.0, count=5, colours=VOID_STONE, z=None):
        luck, root = self.luck, self.height(x, y) if z is None else z
        dark, light = colours
        for i in range(count):
            a, spread = 2.4 * i + luck.uniform(-.4, .4), (i / count) ** .6
            tall, thick = size * (1 - .55 * spread) * luck.uniform(.85, 1.1), size * luck.uniform(.10, .14) * (1 - .3 * spread)
            out = Vector((math.cos(a), math.sin(a) * .6, 0)) * spread
            foot = Vector((x, y, root - .05)) + out * .22 * size
            self.loft(foot, foot + (out * .75 + Vector((.05, 0, 1))) * tall,
                      [(0, thick * .7, thick * .7), (.35, thick * .9, thick * .9), (.72, thick, thick), (1, .008, .008)],
                      [dark, mixed(dark, light, .5), light], 5)

    def tear_crystals(self, z=None):
        """What grows wherever the tear shines."""
        for dx, dy, size, count in ((-1.35, .05, 1.0, 6), (1.45, -.05, 1.25, 7), (-.65, -.35, .42, 4), (.55, -.3, .5, 4), (2.5, -.3, .6, 5)):
            self.crystals(TEAR.x + dx, TEAR.y + dy, size, count, z=z)

    def island(self, x, y, z, size):
        """Rock that went up and did not come back. Tipped away from the viewer, so that its root shows."""
        luck, wall = self.luck, self.colour["wall"]
        with self.at((x, y, z), (luck.uniform(-34, -22), luck.uniform(-16, 16), 0), size):
            uneven = [luck.uniform(.65, 1.25) for _ in range(7)]
            self.rings([[(math.cos(i * .9) * wide * far + shift, math.sin(i * .9) * wide * far * .7, height + luck.uniform(-.12, .12) * (height < -.1))
                         for i, far in enumerate(uneven)]
                        for wide, height, shift in ((.05, -1.9, .2), (.42, -1.1, .1), (.62, -.9, 0), (.8, -.35, 0), (1, -.2, 0), (.95, 0, 0))],
                       [wall[2], wall[1], wall[4], wall[3], self.colour["rim"]])
            self.spike((-.5, -.1, -.3), (-.6, -.1, -1.25), .28, wall[1], 5)
            self.rock(.3, .1, 0, .28, .4, wall[3:], 5, layers=False)

    def pillars(self, places):
        """Dark rocks in the chasm that frame the picture."""
        dark = [mixed(c, NIGHT, .55) for c in self.colour["wall"]]
        for x, y, radius, height in places:
            self.rock(x, y, -1.9, radius, height, dark)

    def grass(self, count, size=(.8, 1.3), keep=lambda x, y: True):
        luck = self.luck
        for _ in range(count):
            x, kind = luck.uniform(-10.5, 10.5), luck.random()
            y = self.back(x) - luck.uniform(.15, 1.0) if kind < .35 else self.front(x) + luck.uniform(.15,
                .9) if kind < .75 else self.back(x) + luck.uniform(.35, 1.8)
            if keep(x, y):
                for _ in range(luck.randint(1, 3)):
                    a, b = x + luck.uniform(-.25, .25), y + luck.uniform(-.12, .12)
                    self.tuft(a, b, self.height(a, b), self.colour["grass"], luck.uniform(*size))


def slabs(land, rows, paints, gone, marks=None):
    """Rows of road plates: (where it starts, how wide). `gone` tells how likely one is missing at x."""
    luck, years = land.luck, random.Random(land.seed)
    for row, (start, width) in enumerate(rows):
        x = -12 + row * .8
        while x < 11.5:
            length = luck.uniform(1.6, 3.0)
            if luck.random() > gone(x, row):
                a, b = length / 2 - .03, width / 2 - .03
                cut = [luck.uniform(.04, .5) if luck.random() < .42 else .03 for _ in range(8)]
                colour = mixed(mixed(*paints, luck.random()), land.colour["dust"], .35)
                first = len(land.points)
                with land.at((x + length / 2, start + width / 2, luck.uniform(-.02, -.012)), (0, 0, luck.uniform(-1.2, 1.2))):
                    land.plate([(-a + cut[0], -b), (a - cut[1], -b), (a, -b + cut[2] * .7), (a, b - cut[3] * .7), (a - cut[4], b), (-a + cut[5], b),
                                (-a, b - cut[6] * .7), (-a, -b + cut[7] * .7)], .09, colour, bevel=.025, across='z')
                    if marks:
                        marks(land, a, b, row, colour)
                    else:
                        land.wear(years, Vector((0, 0)), a - .03, b - .03, colour, .053)
                land.bare.append((first, len(land.points)))
            x += length


def around(middle, radius, degrees, tilt=18):
    """A point on a ring that stands upright and leans back a little."""
    a = math.radians(degrees)
    x, y, z = middle
    return x + radius * math.cos(a), y + math.sin(a) * radius * math.sin(math.radians(tilt)), z + radius * math.sin(a)
