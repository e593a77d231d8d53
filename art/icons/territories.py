"""Paints lands without Blender: what the title, the colonies, the shop and the halls are painted with.

Axes: x right, y up, z away from the viewer.
"""
import sys
from pathlib import Path

import numpy as np
from PIL import Image, ImageFilter

ROOT = Path(__file__).resolve().parents[2]
sys.path[:0] = [str(ROOT / "art"), str(ROOT / "art" / "models")]
from picture import _fragments, _linear  # noqa: E402
from wanted import wanted  # noqa: E402, F401

SIZE = (1600, 900)
SHARP = 2
EYE_HEIGHT = 3.4
HORIZON = 0.4


def rgb(code):
    return _linear("#" + code)


def noise(x, y, seed):
    """Smooth chance between 0 and 1."""
    def corner(i, j):
        h = np.sin(i * 127.1 + j * 311.7 + seed * 74.7) * 43758.5453
        return h - np.floor(h)
    i, j = np.floor(x), np.floor(y)
    u, v = x - i, y - j
    u, v = u * u * (3 - 2 * u), v * v * (3 - 2 * v)
    return (corner(i, j) * (1 - u) + corner(i + 1, j) * u) * (1 - v) + (corner(i, j + 1) * (1 - u) + corner(i + 1, j + 1) * u) * v


def rough(x, y, seed, octaves=4):
    return sum(noise(x * 2 ** k, y * 2 ** k, seed + k) / 2 ** k for k in range(octaves)) / sum(1 / 2 ** k for k in range(octaves))


def ramp(low, high, x):
    t = np.clip((x - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


class Land:
    def __init__(self, look, seed):
        self.look, self.luck = look, np.random.default_rng(seed)
        self.seed = seed
        self.triangles, self.colours, self.glow, self.clear = [], [], [], []
        self.sun = np.array((-0.62, 0.55, -0.3)) / np.linalg.norm((-0.62, 0.5, -0.3))

    # ---- what stands there

    def add(self, corners, faces, colour, glow=0.0, clear=0.0):
        """Points, triples of them, and a colour for each triangle or for all. What is clear is seen through any haze."""
        self.triangles.append(np.asarray(corners, float)[np.asarray(faces)])
        self.colours.append(np.broadcast_to(colour, (len(faces), 3)))
        self.glow.append(np.full(len(faces), glow))
        self.clear.append(np.full(len(faces), clear))

    def ground(self, height, colour, near=1.2, far=150, columns=96, rows=84):
        """A net that is finer near the viewer, so that all its facets look equally large."""
        depth = near * (far / near) ** np.linspace(0, 1, rows)
        across = np.linspace(-1.25, 1.25, columns)
        x = across[None, :] * depth[:, None] + self.luck.uniform(-0.35, 0.35, (rows, columns)) * depth[:, None] * 2.5 / columns
        z = depth[:, None] + self.luck.uniform(-0.3, 0.3, (rows, columns)) * depth[:, None] * 0.04
        points = np.stack((x, height(x, z), z), -1).reshape(-1, 3)
        i = (np.arange(rows - 1)[:, None] * columns + np.arange(columns - 1)).ravel()
        faces = np.concatenate((np.stack((i, i + columns, i + 1), 1), np.stack((i + 1, i + columns, i + columns + 1), 1)))
        self.add(points, faces, colour(points[faces].mean(1), np.ptp(points[faces][:, :, 1], axis=1)))

    def column(self, at, wide, high, colour, sides=6, top=0.8, lean=(0, 0), glow=0.0, flat=1.0):
        """Pillars, posts, trunks, crystals: a prism that ends in another size; top 0 is a point."""
        turn = np.linspace(0, 2 * np.pi, sides, endpoint=False) + self.luck.uniform(0, 1)
        ring = np.stack((np.cos(turn), np.zeros(sides), np.sin(turn) * flat), 1)
        at = np.asarray(at, float)
        points = np.concatenate((at + ring * wide, at + ring * wide * top + (lean[0], high, lean[1]), [at + (lean[0], high * (1.0 if top else 1.001), lean[1])]))
        k = np.arange(sides)
        n = (k + 1) % sides
        faces = np.concatenate((np.stack((k, n, k + sides), 1), np.stack((n, n + sides, k + sides), 1), np.stack((k + sides, n + sides, np.full(sides, 2 * sides)), 1)))
        self.add(points, faces, colour, glow)

    def rock(self, at, size, colour, squash=0.8):
        """A chunk with few corners."""
        corners = np.array([(0, 1, 0), (1, .2, 0), (.3, .1, 1), (-.8, .25, .6), (-.8, .15, -.6), (.3, .2, -1), (0, -1, 0)], float)
        corners *= self.luck.uniform(0.75, 1.25, (7, 1)) * np.asarray(size) * (1, squash, 1)
        faces = [(0, i, i % 5 + 1) for i in range(1, 6)] + [(6, i, i % 5 + 1) for i in range(1, 6)]
        self.add(corners + at, faces, colour * self.luck.uniform(0.88, 1.12, (10, 1)))

    # ---- the picture

    def paint(self):
        look, (width, height) = self.look, (SIZE[0] * SHARP, SIZE[1] * SHARP)
        image = self._sky(width, height)
        world = np.concatenate(self.triangles)
        colours, glow, clear = np.concatenate(self.colours), np.concatenate(self.glow)[:, None], np.concatenate(self.clear)[:, None]
        kept = world[:, :, 2].min(1) > 0.6
        world, colours, glow, clear = world[kept], colours[kept], glow[kept], clear[kept]
        normal = np.cross(world[:, 1] - world[:, 0], world[:, 2] - world[:, 0])
        normal /= np.linalg.norm(normal, axis=1, keepdims=True) + 1e-12
        middle = world.mean(1)
        normal *= np.where((normal * (middle - (0, EYE_HEIGHT, 0))).sum(1) > 0, -1, 1)[:, None]
        up = normal[:, 1:2] * 0.5 + 0.5
        lit = colours * (rgb(look["shade"]) * (1 - up) + rgb(look["light"]) * up + rgb(look["sun"]) * look["strength"] * np.maximum(normal @ self.sun, 0)[:, None])
        lit = lit * (1 - glow) + colours * 1.6 * glow
        far = 1 - np.exp(-np.maximum(middle[:, 2:] - 4, 0) / look["sight"])
        # Mist lies low.
        far = np.clip(far + look["mist"] * ramp(3, 0, middle[:, 1:2]) * ramp(8, 40, middle[:, 2:]), 0, 0.96) * (1 - 0.5 * glow) * (1 - clear)
        lit = lit * (1 - far) + rgb(look["haze"]) * far
        scale = height * 0.95
        seen = np.empty_like(world)
        seen[:, :, 0] = width / 2 + world[:, :, 0] / world[:, :, 2] * scale
        seen[:, :, 1] = height * HORIZON - (world[:, :, 1] - EYE_HEIGHT) / world[:, :, 2] * scale
        seen[:, :, 2] = 1 / world[:, :, 2]
        found = [np.concatenate(part) for part in zip(*_fragments(seen, width, height, both=True))]
        order = np.argsort(found[1], kind="stable")
        image[found[0][order]] = lit[found[2][order]]
        bright = np.zeros((height * width, 3))
        bright[found[0][order]] = (lit * glow)[found[2][order]]
        image = image.reshape(height // SHARP, SHARP, width // SHARP, SHARP, 3).mean((1, 3))
        bright = bright.reshape(height // SHARP, SHARP, width // SHARP, SHARP, 3).mean((1, 3))
        return Image.fromarray((self._finished(image + self._halo(bright)) * 255).round().astype(np.uint8))

    def _halo(self, bright):
        """What glows lights up the air around."""
        out = np.zeros_like(bright)
        picture = Image.fromarray((bright.clip(0, 1) ** (1 / 2.2) * 255).astype(np.uint8))
        for radius, share in ((14, 0.5), (60, 0.55)):
            out += (np.asarray(picture.filter(ImageFilter.GaussianBlur(radius)), float) / 255) ** 2.2 * share
        return out

    def _finished(self, image):
        """Darker towards the corners, where titles and buttons lie."""
        height, width, _ = image.shape
        y, x = np.mgrid[0:height, 0:width]
        edge = ((x / width - 0.5) / 0.75) ** 2 + ((y / height - 0.46) / 0.8) ** 2
        return (image * (1 - 0.55 * np.clip(edge, 0, 1))[..., None]).clip(0, 1) ** (1 / 2.2)

    def _sky(self, width, height):
        look = self.look
        y, x = np.mgrid[0:height, 0:width]
        share = np.clip(y / (height * HORIZON), 0, 1)[..., None] ** 1.6
        sky = rgb(look["zenith"]) * (1 - share) + rgb(look["haze"]) * share
        # Flat banks of cloud, each with a clean edge.
        for k, (level, tone) in enumerate(look["clouds"]):
            bank = rough(x / width * 5 + k * 3.1, y / height * 22, self.seed + 30 + k, 3)
            sky = np.where((bank > level)[..., None], sky * (1 - tone) + rgb(look["cloud"]) * tone, sky)
        distance = np.hypot(x / width - look["glow"][0], (y / height - look["glow"][1]) * height / width)
        sky = sky + rgb(look["sun"]) * (0.5 * np.exp(-distance * 7) + 0.25 * np.exp(-distance * 2.5))[..., None]
        return sky.reshape(-1, 3)


def mesas(land, colours, seed, steps, valley=9.0, wide=0.045, calm=0.25):
    """Table mountains with bands of stone, on both sides of an open valley."""
    plain, top, bands = [rgb(c) for c in colours["plain"]], rgb(colours["top"]), [rgb(c) for c in colours["wall"]]

    def height(x, z):
        return calm * (rough(x * 0.35, z * 0.35, seed + 9) - 0.5) * (0.4 + ramp(2, 10, np.abs(x)))

    def colour(middle, _):
        x, _, z = middle.T
        return (plain[0] + (plain[1] - plain[0]) * ramp(0.35, 0.65, rough(x * 0.15, z * 0.15, seed + 5))[:, None]) * land.luck.uniform(0.94, 1.06, (len(x), 1))

    land.ground(height, colour)
    z = 12.0
    while z < 150:
        size = 2.2 + z * 0.05
        for x in np.arange(-1.2 * z, 1.2 * z, size * 1.5) + land.luck.uniform(0, size):
            open_way = ramp(valley * 0.5, valley * 1.6, abs(x - 3 * np.sin(z * 0.05)) - size * 0.8)
            high = sum(rise for at, rise in steps if (rough(x * wide, z * wide, seed) + 0.25) * open_way > at)
            if high:
                butte(land, (x, z + land.luck.uniform(-0.4, 0.4) * size), size * land.luck.uniform(0.9, 1.3), high * land.luck.uniform(0.6, 0.9), bands, top)
        z += size * 1.6
    return height


def butte(land, at, size, high, bands, top, sides=7, bed=0.85):
    """Beds of stone on a slope of scree. They lie at the same heights everywhere, so they run on from one butte to the next."""
    turn = np.linspace(0, 2 * np.pi, sides, endpoint=False) + land.luck.uniform(0, 1)
    outline = np.stack((np.cos(turn), np.zeros(sides), np.sin(turn)), 1) * land.luck.uniform(0.75, 1.15, (sides, 1)) * size
    k = np.arange(sides)
    n = (k + 1) % sides
    walls = np.concatenate((np.stack((k, n, k + sides), 1), np.stack((n, n + sides, k + sides), 1)))
    lid = np.stack((np.zeros(sides - 2, int), k[1:-1], k[2:]), 1)
    for level in range(max(2, round(high / bed))):
        upper = 1 - 0.025 * level + land.luck.uniform(-0.035, 0.035)
        ring = outline * upper + (at[0], (level + 1) * bed - 0.2, at[1])
        land.add(np.concatenate((outline * (upper + (0.03 if level else 0.4)) + (at[0], level * bed - 0.2, at[1]), ring)), walls, bands[level % len(bands)])
        land.add(ring, lid, top)


def works(land, x, z, size, wall, band):
    """Tanks and chimneys: what is left of the industrial belt."""
    for dx, dz, wide, high, narrowing in ((0, 0, 1.5, 2.4, 1), (2.6, 1.5, 1.1, 3.2, 1), (-2.0, 2, 0.5, 8, 0.9), (-3.4, 3, 0.42, 6, 0.9)):
        for part in range(4):
            land.column((x + dx * size, high * size * part / 4, z + dz * size), wide * size * narrowing ** part, high * size / 4,
                        rgb(band if part == 2 else wall), 10, narrowing)


def old_road():
    land = Land(dict(sun="FFDDA8", strength=2.1, light="8FA9BF", shade="4A3F5A", haze="A9BDB0", zenith="4F7488", cloud="E8D9B8", clouds=((0.62, 0.25), (0.7, 0.3)),
                     sight=130, mist=0.1, glow=(0.27, 0.3)), 5)
    height = mesas(land, dict(plain=("8E866F", "7A7A64"), top="8E937F", wall=("857868", "6B6066", "A39A80", "5B5663", "8F7F6A")), 11, ((0.52, 4.2), (0.66, 4.0), (0.78, 4.5)))
    # The road: plates that have moved, and what is left of its line.
    z = 2.0
    while z < 150:
        step = 0.9 + z * 0.045
        bend = 3 * np.sin(z * 0.05)
        for side in (-1, 0, 1):
            if side == 0 or land.luck.random() > 0.1:
                tilt, x = land.luck.uniform(-0.05, 0.07, 4), bend + side * 1.15
                y = height(np.array(x), np.array(z)) + 0.13
                corners = [(x - .55, y + tilt[0], z), (x + .55, y + tilt[1], z), (x + .55, y + tilt[2], z + step * .92), (x - .55, y + tilt[3], z + step * .92)]
                land.add(corners, [(0, 1, 2), (0, 2, 3)], rgb("6F6E66") * land.luck.uniform(0.85, 1.1))
                if side == 0:
                    land.add([(x - .06, y + .09, z + .1), (x + .06, y + .09, z + .1), (x + .06, y + .09, z + step * .6), (x - .06, y + .09, z + step * .6)], [(0, 1, 2), (0, 2, 3)], rgb("D8CBA0"))
        z += step
    # Masts along it, more or less upright, and their wires' arms.
    for k in range(10):
        z = 13 + k * 7.5
        side = 1 if k % 2 else -1
        x = 3 * np.sin(z * 0.05) + side * 3.4
        lean = land.luck.uniform(-0.7, 0.7)
        land.column((x, 0, z), 0.16, 5.6, rgb("4E4E5C"), 5, 0.55, (lean, 0))
        land.add([(x + lean - 1.1, 5.0, z), (x + lean + 1.1, 5.25, z), (x + lean + 1.1, 5.42, z), (x + lean - 1.1, 5.17, z)], [(0, 1, 2), (0, 2, 3)], rgb("4E4E5C"))
    # A bridge that ends in the air.
    for k in range(5):
        x = 9 + k * 4.2
        land.column((x, 0, 46), 0.9, 7.2, rgb("77705E"), 4, 0.9)
        if k != 2:
            tilt = 0 if k != 1 else -1.2
            land.add([(x - 2.1, 7.2, 44.5), (x + 2.1, 7.2 + tilt, 44.5), (x + 2.1, 7.2 + tilt, 47.5), (x - 2.1, 7.2, 47.5), (x - 2.1, 8.1, 44.5), (x + 2.1, 8.1 + tilt, 44.5), (x + 2.1, 8.1 + tilt, 47.5), (x - 2.1, 8.1, 47.5)],
                     [(0, 1, 5), (0, 5, 4), (4, 5, 6), (4, 6, 7), (1, 2, 6), (1, 6, 5)], rgb("8E8977"))
    scatter(land, height, [rgb("6E7563"), rgb("77705E")], 90, 0.35)
    works(land, -5.5, 52, 1.0, "A8A08C", "A5674A")
    tear(land, (12, 24, 110), 12, 1.8)
    return land


def green_sink():
    land = Land(dict(sun="F4F3C8", strength=1.5, light="86B5AC", shade="2F4550", haze="8FBCA0", zenith="3B7478", cloud="D6E8C0", clouds=((0.6, 0.2), (0.68, 0.25)),
                     sight=90, mist=0.2, glow=(0.68, 0.26)), 9)
    height = mesas(land, dict(plain=("6B8560", "4C6B58"), top="6F8F74", wall=("5E7468", "3C4F58", "8B9677", "33474F", "6C8070")), 23, ((0.55, 3.2), (0.68, 4.6), (0.8, 5.0)), valley=11, calm=0.5)
    # Water stands in every hollow.
    for _ in range(26):
        z = land.luck.uniform(4, 60)
        x, wide = land.luck.uniform(-0.55, 0.55) * z, land.luck.uniform(0.6, 1.6) * (0.8 + z * 0.045)
        turn = np.linspace(0, 2 * np.pi, 11, endpoint=False)
        reach = wide * land.luck.uniform(0.75, 1.2, 11)
        rim = np.stack((x + np.cos(turn) * reach * 1.5, np.full(11, 0.17), z + np.sin(turn) * reach), 1)
        water = np.concatenate((rim, [(x, 0.17, z)]))
        k = np.arange(11)
        land.add(water, np.stack((k, (k + 1) % 11, np.full(11, 11)), 1), rgb("3C7C7C"), 0.15)
        land.add(water * (1, 1, 1) + (0, 0.01, wide * 0.12), np.stack((k, (k + 1) % 11, np.full(11, 11)), 1)[:5], rgb("5C9C98"), 0.15)
    for _ in range(46):
        z = land.luck.uniform(9, 80)
        x = (land.luck.uniform(0.22, 0.9) * z + 1.5) * land.luck.choice((-1, 1))
        high, lean = land.luck.uniform(1.8, 4.2), land.luck.uniform(-0.4, 0.4, 2)
        land.column((x, -0.2, z), 0.12 + high * 0.035, high, rgb("5A5048"), 5, 0.5, lean)
        for _ in range(9):
            away = land.luck.uniform(-1, 1, 3) * (0.34, 0.17, 0.3)
            land.rock((x + lean[0], high, z + lean[1]) + away * high, high * land.luck.uniform(0.17, 0.28), rgb("8CA45E" if away[1] > 0.04 else "4C8060"))
    works(land, 3, 36, 1.1, "B4B4A0", "A5674A")
    tear(land, (-10, 24, 110), 12, 1.8)
    scatter(land, height, [rgb("4F7F78"), rgb("6F8F74"), rgb("9AB85C")], 130, 0.3)
    return land


def rift_shelf():
    land = Land(dict(sun="DDEBFF", strength=1.3, light="8C90B8", shade="46345E", haze="7A5AB8", zenith="2A2060", cloud="B79BE8", clouds=((0.6, 0.16), (0.68, 0.2)),
                     sight=110, mist=0.15, glow=(0.5, 0.3)), 14)
    height = mesas(land, dict(plain=("8A8299", "625D86"), top="8480A8", wall=("655E88", "37345A", "A79DB8", "403C66", "726A96")), 41, ((0.54, 3.6), (0.67, 4.4), (0.79, 5.2)), valley=10)
    tear(land, (0.5, 14, 62), 12, 2.4)
    works(land, -4, 40, 0.7, "9C96A8", "8F6048")
    # Land that has come loose and hangs around the tear.
    for _ in range(34):
        turn, away = land.luck.uniform(0, 2 * np.pi), land.luck.uniform(8, 26)
        size = land.luck.uniform(0.5, 2.4)
        land.rock((0.5 + np.cos(turn) * away, 14 + np.sin(turn) * away * 0.55, 60 + land.luck.uniform(-14, 6)), size, rgb(land.luck.choice(("625D86", "8480A8", "4A4672"))), 1.1)
    # Crystals stand in bunches and lean away from each other.
    for _ in range(30):
        z = land.luck.uniform(9, 60)
        x = (land.luck.uniform(0.18, 0.95) * z + 1) * land.luck.choice((-1, 1))
        y = height(np.array(x), np.array(z))
        for _ in range(land.luck.integers(3, 7)):
            high, lean = land.luck.uniform(0.5, 2.6), land.luck.uniform(-0.9, 0.9, 2)
            foot = (x + lean[0] * 0.35, y, z + lean[1] * 0.35)
            bright = land.luck.random() < 0.35
            land.column(foot, 0.1 + high * 0.11, high, rgb("B96BFF" if bright else "6A3FA0"), 5, 0, lean * high * 0.5, 0.55 if bright else 0.12)
    scatter(land, height, [rgb("4A4672"), rgb("726A96")], 100, 0.35)
    return land


def scatter(land, height, colours, count, size):
    for _ in range(count):
        z = land.luck.uniform(2.2, 40)
        x = land.luck.uniform(-0.95, 0.95) * z
        if abs(x - 3 * np.sin(z * 0.05)) > 2.2:
            land.rock((x, height(np.array(x), np.array(z)), z), land.luck.uniform(0.3, 1.2) * size * (1 + z * 0.02), colours[land.luck.integers(len(colours))])


def tear(land, at, high, wide):
    """The sky is open there: dark inside, then white, then violet."""
    x, y, z = at
    steps = 15
    up = np.linspace(-1, 1, steps)
    way = np.cumsum(land.luck.uniform(-1, 1, steps)) * wide * 0.45
    way -= np.linspace(way[0], way[-1], steps)
    body = (1 - np.abs(up) ** 1.7) * land.luck.uniform(0.75, 1.2, steps)
    for share, colour, glow, nearer in ((1.9, "6A2BD0", 0.8, 0), (1.35, "C58BFF", 1, 0.3), (1.08, "F6E9FF", 1, 0.6), (0.8, "140824", 0.0, 0.9)):
        half = body * wide * share
        left = np.stack((x + way - half, y + up * high * (0.85 + 0.06 * share), np.full(steps, z - nearer)), 1)
        right = left + np.stack((2 * half, np.zeros(steps), np.zeros(steps)), 1)
        k = np.arange(steps - 1)
        faces = np.concatenate((np.stack((k, k + 1, k + steps), 1), np.stack((k + 1, k + steps + 1, k + steps), 1)))
        land.add(np.concatenate((left, right)), faces, rgb(colour), glow, clear=0.85)


WORLDS = {"1": old_road, "2": green_sink, "3": rift_shelf}
