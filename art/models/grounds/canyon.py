"""A shelf between a cliff and a chasm: the shape that all battlefields share.

The middle (x ±9, y ±4) stays flat, calm and of middle brightness, because that is where people have to be told apart.
Clutter belongs to the borders.
"""
import math

from mathutils import Vector

from ..kit.ground import NIGHT, Land, blend, rough
from ..kit.motion import smooth
from ..kit.paint import mixed, paint


class Canyon(Land):
    def __init__(self, light, colours, seed=7, bays=(), edge=-4.45, water=None):
        """`colours` by name: dust, earth, low, dark, rim, stone, wall (6), deep (6), plateau (2), mist, grass. `bays`
        widen the shelf: (x, how far, how wide). `edge` is where it ends, `water` how deep below a lake begins."""
        super().__init__(light, seed)
        self.seed = seed * 3.7
        self.bays, self.edge, self.water = bays, edge, water
        self.colour = {name: [paint(c) for c in code] if isinstance(code, (list, tuple)) else paint(code) for name, code in colours.items()}
        self._shelf()
        self._plateau()
        self._walls()

    def front(self, x):
        """Where the shelf breaks off towards the viewer."""
        return self.edge + rough(x * .3, 1.3 + self.seed) * .7 + rough(x * 1.1, 5.3 + self.seed) * .25

    def back(self, x):
        """Where the cliff begins."""
        bay = sum(far * max(0, 1 - abs(x - middle) / wide) ** .6 for middle, far, wide in self.bays)
        return 4.2 + rough(x * .28, 8.3 + self.seed) * .6 + rough(x * .9, 2.3 + self.seed) * .25 + bay

    def top(self, x):
        return 1.5 + rough(x * .25, 3.3 + self.seed) * .7

    def height(self, x, y):
        """How high the land is at a point: on the shelf 0, on the plateau more."""
        return 0 if y < self.back(x) + .1 else self._plateau_height(x, y)

    def _plateau_height(self, x, y):
        share = (y - self.back(x) - .12) / 6
        return self.top(x) - .01 + share * 1.2 + rough(x * .6, y * .6, 4) * .16 * min(1, share * 5)

    def _shelf(self):
        c = self.colour

        def colour(middle):
            x, y = middle.x, middle.y
            border = max((y - .2) / 3.9, (-y - .2) / (-.35 - self.edge)) + rough(x * .25 + 3, y * .45, 9) * .33
            found = blend(border, (.35, c["dust"]), (.74, c["earth"]), (1.02, c["low"]))
            # Where everybody drove, and the dark foot of the cliff
            track = max(0, 1 - abs(abs(y + .1 + rough(x * .2, 4) * .5) - .95) / .28)
            found = mixed(found, c["dark"], .16 * track + .10 * smooth(-.1, .5, rough(x * .4, y * .7, 3)))
            return mixed(found, NIGHT, .5 * (1 - smooth(0, .8, self.back(x) - y)))

        def place(x, share):
            y = self.front(x) + (self.back(x) - self.front(x)) * share
            calm = rough(x * .5, y * .5, 2) * .03 * min(1, share * 6, (1 - share) * 6)
            return x, y, calm - .005 - .16 * (1 - smooth(.055, .115, share))

        self.field(46, round(11 - 2 * self.edge), place, colour)

    def _plateau(self):
        near, far = self.colour["plateau"]
        self.field(40, 10, lambda x, share: (x, self.back(x) + .12 + share * 6,
                                             self._plateau_height(x, self.back(x) + .12 + share * 6) - .22 * (1 - smooth(.0, .085, share))),
                   lambda m: mixed(near, far, smooth(-.2, .4, rough(m.x * .6, m.y * .6, m.z * .6))), vary=.05)

    def _walls(self):
        c, top = self.colour, self.top
        self.cliff(self.back, [(-.05, -.18), (lambda x: top(x) * .26, .02), (lambda x: top(x) * .33, -.08), (lambda x: top(x) * .64, .08),
                               (lambda x: top(x) * .71, -.05),
                               (lambda x: top(x) * .92, .07), (lambda x: top(x) + .02, .26)], c["wall"], columns=64)
        self.cliff(self.front, [(.035, .50), (.03, .0), (-.20, -.10), (-.30, .04), (-.8, -.10), (-.9, .04), (-1.7, -.16), (-4.4, -.5)],
                   [c["rim"], c["rim"], *c["deep"]], columns=64)
        depth = self.water or -3.4
        self.surface([Vector((x, y, depth)) for x, y in ((-14, -14), (14, -14), (14, self.edge + 1), (-14, self.edge + 1))], [(0, 1, 2), (0, 2, 3)],
                     [c["mist"]] * 2)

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
        luck = self.luck
        for _ in range(count):
            self.rock(luck.uniform(-10, 10), luck.uniform(-3.5, 3.7), .05, luck.uniform(.03, .075), .05, [self.colour["rim"]], 5, layers=False)

    def boulders(self, places, colours=None):
        for x, y, radius, height in places:
            self.rock(x, y, self.height(x, y), radius, height, colours or self.colour["wall"])

    def crystals(self, x, y, size=1.0, count=5, colours=None):
        """Void stone; greyed, because what shines violet belongs to the fight."""
        luck, root = self.luck, self.height(x, y)
        dark, light = colours or self.colour["crystal"]
        for i in range(count):
            a, far = luck.uniform(0, 2 * math.pi), luck.uniform(.0, .22) * size
            tall, thick = luck.uniform(.45, 1.0) * size, luck.uniform(.07, .13) * size
            foot = Vector((x + far * math.cos(a), y + far * math.sin(a) * .8, root - .05))
            self.loft(foot, foot + Vector((.5 * tall * math.cos(a) * .6, .3 * tall * math.sin(a), tall)),
                      [(0, thick * .8, thick * .8), (.6, thick, thick), (.84, thick * .85, thick * .85), (1, .008, .008)],
                      [dark, mixed(dark, light, .5), light], 5)

    def pool(self, x, y, wide, deep, colour, rim):
        """Flat water with a bright shore; nothing for a foot to trip over."""
        luck, count = self.luck, 11
        uneven = [luck.uniform(.78, 1.15) for _ in range(count)]
        for size, z, paint in ((1.0, .030, rim), (.90, .036, colour)):
            points = [Vector((x, y, z))] + [Vector((x + math.cos(2 * math.pi * i / count) * wide * uneven[i] * size,
                                                    y + math.sin(2 * math.pi * i / count) * deep * uneven[i] * size, z)) for i in range(count)]
            self.surface(points, [(0, i + 1, (i + 1) % count + 1) for i in range(count)], [self.varied(paint, .03) for _ in range(count)])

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


def slabs(land, rows, paints, gone, marks=lambda *slab: None):
    """Rows of road plates: (where it starts, how wide). `gone` tells how likely one is missing at x."""
    luck = land.luck
    for row, (start, width) in enumerate(rows):
        x = -12 + row * .8
        while x < 11.5:
            length = luck.uniform(1.6, 3.0)
            if luck.random() > gone(x, row):
                a, b = length / 2 - .03, width / 2 - .03
                cut = [luck.uniform(.04, .5) if luck.random() < .42 else .03 for _ in range(8)]
                colour = mixed(mixed(*paints, luck.random()), land.colour["dust"], .35)
                with land.at((x + length / 2, start + width / 2, luck.uniform(-.03, -.015)),
                             (luck.uniform(-.4, .4), luck.uniform(-.4, .4), luck.uniform(-1.6, 1.6))):
                    land.plate([(-a + cut[0], -b), (a - cut[1], -b), (a, -b + cut[2] * .7), (a, b - cut[3] * .7), (a - cut[4], b), (-a + cut[5], b),
                                (-a, b - cut[6] * .7), (-a, -b + cut[7] * .7)], .09, colour, bevel=.025, across='z')
                    marks(land, a, b, row, colour)
            x += length


def battlefield(light, **changes):
    """What the game must know of the place: x right, y up, z up the screen; sizes are widths and depths about the
    origin. Units come in from the left, enemies from the right, both from beyond the picture."""
    return {
        "light": light,
        "ground": [17.6, 8],
        "fightArea": [17, 7],
        "walkable": [32, 8],
        "spawnMonsterRange": {"at": [10.2, 0, 0], "size": [1.6, 6.2]},
        "points": {
            "spawnRcr": [-6.7, 0, 1.7], "startRcr": [-14.5, 0, 1.7], "endRcr": [13, 0, 1.7], "startUnit": [-9.8, 0, 0],
            "spawnSubUnit": [[-3.3, 0, 1.3], [-2.7, 0, -.6], [-4.4, 0, -2.2], [-5, 0, -.4], [-6.4, 0, -2.6], [-7.3, 0, -1]]},
        **changes}


def around(middle, radius, degrees, tilt=18):
    """A point on a ring that stands upright and leans back a little."""
    a = math.radians(degrees)
    x, y, z = middle
    return x + radius * math.cos(a), y + math.sin(a) * radius * math.sin(math.radians(tilt)), z + radius * math.sin(a)
