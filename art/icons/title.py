#!/usr/bin/env python3
"""Draws what the game is known by into assets/sprites: logo, tear, window icon and the opening's land. With names, only those."""
import sys

import numpy as np
from PIL import Image, ImageDraw, ImageFilter
from scipy import ndimage

import territories
from territories import ROOT, Land, mesas, rgb, scatter, tear, wanted

SHARP = 2
HIGH, STROKE, CUT, GAP = 200, 50, 36, 20
SLANT = 0.14


def box(left, top, right, bottom, cuts):
    """A box whose corners are cut by so much, clockwise from the upper left."""
    a, b, c, d = cuts
    return [(left, top + a), (left + a, top), (right - b, top), (right, top + b), (right, bottom - c), (right - c, bottom), (left + d, bottom), (left, bottom - d)]


def bar(left, top, right, bottom):
    return box(left, top, right, bottom, (0, 0, 0, 0))


S, C, H = STROKE, CUT, HIGH
# Width, what is filled, what is taken away again.
LETTERS = {
    "Q": (176, [box(0, 0, 176, H, (C, C, C, C))], [box(S, S - 4, 176 - S, H - S + 4, (10, 10, 10, 10))]),
    "U": (156, [box(0, 0, 156, H, (0, 0, C, C))], [box(S, -1, 156 - S, H - S + 4, (0, 0, 10, 10))]),
    "A": (156, [box(0, 0, 156, H, (C, C, 0, 0))], [box(S, S - 4, 156 - S, 100, (10, 10, 0, 0)), bar(S, 142, 156 - S, H + 1)]),
    "R": (160, [bar(0, 0, S, H), box(0, 0, 156, 136, (0, C, 28, 0)), [(66, 130), (122, 130), (164, H), (106, H)]], [box(S, S - 4, 156 - S, 94, (0, 10, 8, 0))]),
    "N": (162, [bar(0, 0, S, H), bar(162 - S, 0, 162, H), [(0, 0), (S + 4, 0), (162, H), (158 - S, H)]], []),
    "E": (134, [box(0, 0, 134, H, (0, 0, 0, 0))], [bar(S, S - 4, 135, 78), bar(S, 122, 135, H - S + 4), bar(118, 70, 135, 130)]),
    "L": (136, [box(0, 0, 136, H, (0, 0, 0, 0))], [bar(S, -1, 137, H - S + 4), [(104, H - S + 3), (137, H - S + 3), (137, H - S + 36)]]),
}
# The tear that is the Q's tail: its middle line, and half its width there.
TAIL = [(62, 70, 0), (84, 104, 7), (84, 126, 11), (116, 150, 15), (120, 180, 16), (156, 204, 13), (164, 234, 8), (206, 274, 0)]
TEAR_BANDS = ((1.75, "#6A2BD0"), (1.38, "#C58BFF"), (1.05, "#F6E9FF"), (0.62, "#140824"))


class Sheet:
    """Layers on nothing. Shapes are given in units, of which `scale` pixels make one."""

    def __init__(self, wide, high, scale, origin=(0, 0), slant=0.0):
        self.scale, self.origin, self.slant = scale * SHARP, origin, slant
        self.image = Image.new("RGBA", (int(wide * self.scale), int(high * self.scale)))

    def mask(self, shapes, holes=()):
        mask = Image.new("L", self.image.size)
        for polygons, ink in ((shapes, 255), (holes, 0)):
            for polygon in polygons:
                points = [((x + (H / 2 - y) * self.slant + self.origin[0]) * self.scale, (y + self.origin[1]) * self.scale) for x, y in polygon]
                ImageDraw.Draw(mask).polygon(points, ink)
        return np.asarray(mask) > 0

    def lay(self, mask, colour, blur=0.0, alpha=1.0):
        """A colour, or a picture of them between 0 and 1, through a mask."""
        layer = Image.new("RGBA", self.image.size, colour) if isinstance(colour, str) else Image.fromarray((colour.clip(0, 1) * 255).astype(np.uint8)).convert("RGBA")
        layer.putalpha(Image.fromarray((mask * 255 * alpha).astype(np.uint8)).filter(ImageFilter.GaussianBlur(blur * self.scale)))
        self.image.alpha_composite(layer)

    def grown(self, mask, units):
        return ndimage.distance_transform_edt(~mask) <= units * self.scale

    def enamel(self, face):
        """Thick plates of bone enamel with bevelled edges, on a lip of dark steel."""
        body = face.copy()
        for step in range(1, int(16 * self.scale), 2):
            body |= np.roll(face, (step, step // 3), (0, 1))
        outline = self.grown(body, 6)
        self.lay(np.roll(outline, int(10 * self.scale), 0), "#000000", 10, 0.6)
        self.lay(outline, "#120D18")
        self.lay(body, "#46524E")

        down = (np.arange(face.shape[0])[:, None, None] / self.scale - self.origin[1]) / H
        paint = np.array((1.0, 0.985, 0.93)) + (np.array((0.8, 0.76, 0.64)) - (1.0, 0.985, 0.93)) * down.clip(0, 1) - 0.05 * (down > 0.54)
        rise = ndimage.gaussian_filter(np.minimum(ndimage.distance_transform_edt(face), 9 * self.scale), self.scale * 0.6)
        dy, dx = np.gradient(rise)
        light = (0.45 * dx + 0.9 * dy)[..., None]
        self.lay(face, paint + 0.16 * light.clip(0, 1) + light.clip(-1, 0) * np.array((0.4, 0.4, 0.28)))

    def tear(self, line, glow):
        line = np.array(line, float)
        along = line[-1, :2] - line[0, :2]
        across = np.array((along[1], -along[0])) / np.linalg.norm(along)

        def band(share):
            side = line[:, 2:] * across * share
            return self.mask([[*map(tuple, line[:, :2] + side), *map(tuple, (line[:, :2] - side)[::-1])]])

        self.lay(band(3), "#A566FF", glow, 0.9)
        for share, colour in TEAR_BANDS:
            self.lay(band(share), colour)

    def finished(self):
        return self.image.convert("RGBa").reduce(SHARP).convert("RGBA")


def logo():
    sheet = Sheet(1360, 380, 1.4, (80, 50), SLANT)
    face, left = np.zeros(sheet.image.size[::-1], bool), 0
    for letter in "QUARNEL":
        wide, shapes, holes = LETTERS[letter]
        face |= sheet.mask(*([[(x + left, y) for x, y in polygon] for polygon in part] for part in (shapes, holes)))
        left += wide + GAP
    sheet.enamel(face)
    # The lamp in the cut corner, as on every plate of the interface.
    right = left - GAP + 8
    lamp = sheet.mask([[(right - 30, H - S - 4), (right, H - S - 4), (right, H - S + 26)]])
    sheet.lay(sheet.grown(lamp, 8), "#96FF1E", 10, 0.8)
    sheet.lay(lamp, "#B4FF50")
    sheet.tear(TAIL, 14)
    return sheet.finished()


def tear_alone():
    luck = np.random.default_rng(12)
    up = np.linspace(-1, 1, 17)
    way = luck.uniform(6, 26, 17) * np.where(np.arange(17) % 2, 1, -1) - up * 30
    wide = (1 - np.abs(up) ** 1.6) * luck.uniform(36, 54, 17)
    sheet = Sheet(520, 1100, 1, (260, 550))
    sheet.tear(list(zip(way, up * 500, wide)), 36)
    return sheet.finished()


def icon():
    sheet = Sheet(320, 320, 0.8, (66, 40), SLANT * 0.6)
    upright = Sheet(320, 320, 0.8)
    plate = upright.mask([box(4, 4, 316, 316, (14, 70, 14, 14))])
    down = np.linspace(0, 1, plate.shape[0])[:, None, None] * np.ones((1, plate.shape[1], 1))
    sheet.lay(plate, np.array((0.23, 0.27, 0.26)) * (1 - down) + np.array((0.13, 0.09, 0.22)) * down)
    sheet.lay(upright.mask([[(264, 4), (316, 4), (316, 56)]]), "#96FF1E")
    sheet.enamel(sheet.mask(*LETTERS["Q"][1:]))
    sheet.tear([(x, y, wide * 1.25) for x, y, wide in TAIL], 10)
    return sheet.finished()


def opening():
    """The last light on the old road, and the sky torn open over it."""
    territories.SIZE, territories.HORIZON = (1920, 1080), 0.6
    land = Land(dict(sun="FFB070", strength=1.9, light="8478C0", shade="3A2458", haze="C8808A", zenith="1C1848", cloud="B07AC0", clouds=((0.6, 0.12), (0.68, 0.16)),
                     sight=85, mist=0.3, glow=(0.36, 0.58)), 21)
    height = mesas(land, dict(plain=("7C7470", "5E5868"), top="7A7280", wall=("6B5C66", "4A4058", "8F7A76", "403852", "75626A")), 11, ((0.52, 3.0), (0.66, 3.2), (0.78, 3.6)), valley=17)
    tear(land, (42, 30, 82), 34, 3.4)
    for _ in range(40):
        turn, away = land.luck.uniform(0, 2 * np.pi), land.luck.uniform(8, 20)
        land.rock((36 + np.cos(turn) * away * 0.8, 24 + np.sin(turn) * away, 70 + land.luck.uniform(-6, 6)), land.luck.uniform(0.4, 1.8), rgb("403852"), 1.1)
    for _ in range(22):
        z = land.luck.uniform(12, 50)
        x = land.luck.uniform(0.3, 0.95) * z
        for _ in range(land.luck.integers(3, 6)):
            high, lean = land.luck.uniform(0.4, 2.0), land.luck.uniform(-0.9, 0.9, 2)
            bright = land.luck.random() < 0.4
            foot = (x + lean[0] * 0.35, height(np.array(x), np.array(z)), z + lean[1] * 0.35)
            land.column(foot, 0.1 + high * 0.11, high, rgb("B96BFF" if bright else "6A3FA0"), 5, 0, lean * high * 0.5, 0.55 if bright else 0.12)
    scatter(land, height, [rgb("5E5868"), rgb("75626A")], 110, 0.3)
    return land.paint()


PICTURES = {"img_logo": logo, "img_tear": tear_alone, "img_window_icon": icon, "img_opening": opening}

if __name__ == "__main__":
    for name in wanted(sys.argv[1:], PICTURES):
        picture = PICTURES[name]()
        picture.save(ROOT / "assets" / "sprites" / f"{name}.png", optimize=True)
        if name == "img_window_icon":
            picture.save(ROOT / "src" / "Quarnel" / "Quarnel.ico", sizes=[(side, side) for side in (16, 24, 32, 48, 64, 256)])
        print(name)
