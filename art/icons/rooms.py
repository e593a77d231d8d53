#!/usr/bin/env python3
"""Paints the halls of the base into assets/sprites: barracks, depot, workshop, lab, archive. With names, only those.

Somebody on a pedestal stands before their left half, and panels cover much of the right one.
"""
import sys

import numpy as np
from PIL import ImageFilter

from territories import ROOT, Land, wanted
from bodies import Body
from trade import BONE, BOOTS, DARK, GREEN, OLIVE, RUST, SLATE, STEEL, crate, view

WALL = -3.0
AMBER, LAMP, YELLOW = "FFB23E!", "FFF0C8!", "D9A02E"


def hall(wall, floor, band, lamp):
    """Ribs, a painted band and a row of lamps; the far wall stands at WALL."""
    body = Body()
    for x in range(-15, 16, 2):
        for z in range(-3, 10, 2):
            body.box((x, -0.3, z), (1.96, 0.3, 1.96), floor[(x + z) // 2 % 2], 0.03)
    for x in np.arange(-14.4, 15, 3.6):
        body.box((x, 0, WALL - 0.2), (3.56, 4.9, 0.4), wall).box((x, 4.96, WALL - 0.2), (3.56, 5, 0.4), wall)
        body.box((x, 4.3, WALL), (3.6, 0.3, 0.05), band).box((x, 0, WALL), (3.6, 0.3, 0.16), DARK)
        body.box((x + 1.8, 0, WALL + 0.1), (0.36, 10, 0.5), DARK).limb([(x + 1.8, 6.2, WALL + 0.2), (x + 1.8, 8.6, WALL + 3)], 0.2, DARK, 4)
        body.box((x, 5.75, WALL + 0.2), (1.5, 0.2, 0.5), DARK).box((x, 5.66, WALL + 0.25), (1.3, 0.1, 0.36), lamp)
    for y, radius in ((6.5, 0.16), (6.9, 0.09)):
        body.limb([(-16, y, WALL + 0.5), (16, y, WALL + 0.5)], radius, SLATE)
    return body


def locker(paint):
    body = Body().box((0, 0, 0), (0.86, 3.1, 0.8), paint).box((0.28, 1.35, 0.41), (0.07, 0.4, 0.05), DARK)
    for y in (2.3, 2.48, 2.66):
        body.box((0, y, 0.4), (0.5, 0.07, 0.04), DARK)
    return body.box((-0.1, 1.85, 0.41), (0.34, 0.18, 0.03), BONE)


def bunk():
    body = Body()
    for x in (-1.45, 1.45):
        for z in (-0.6, 0.6):
            body.box((x, 0, z), (0.12, 3.2, 0.12), STEEL)
    for y in (0.55, 2.15):
        body.box((0, y, 0), (3, 0.12, 1.3), SLATE).box((0, y + 0.12, 0), (2.8, 0.22, 1.2), BOOTS, 0.08)
        body.box((0.35, y + 0.14, 0), (2.0, 0.28, 1.28), OLIVE, 0.08).box((-1.03, y + 0.33, 0), (0.6, 0.18, 0.9), BONE, 0.08)
    for y in (1.1, 1.6):
        body.box((1.15, y, 0.62), (0.6, 0.07, 0.07), STEEL)
    return body.box((0.85, 0, 0.62), (0.08, 2.2, 0.08), STEEL)


def barrel(paint):
    outline = [(0.5, 0), (0.5, 0.4), (0.54, 0.42), (0.54, 0.5), (0.5, 0.52), (0.5, 0.9), (0.54, 0.92), (0.54, 1.0), (0.5, 1.02), (0.5, 1.4)]
    return Body().lathe(outline, paint, sides=10)


def tyres(count):
    body = Body()
    for i in range(count):
        body.lathe([(0.66, 0), (0.82, 0.1), (0.82, 0.4), (0.66, 0.5)], "343A48", (0.07 * (-1) ** i, 0.52 * i, 0), 12)
    return body


def bench():
    body = Body().box((0, 1.25, 0), (3, 0.16, 1.2), BOOTS).box((0.85, 0, 0), (1.1, 1.25, 1.1), RUST).box((-1.35, 0, 0), (0.14, 1.25, 1.1), SLATE)
    for y in (0.25, 0.6, 0.95):
        body.box((0.85, y, 0.56), (0.7, 0.07, 0.05), DARK)
    body.box((0, 1.9, -0.55), (2.8, 1.9, 0.08), "56616A")
    for i, x in enumerate(np.linspace(-1.1, 1.1, 7)):
        long = 0.55 + 0.28 * (i * 2 % 3)
        body.box((x, 3.4 - long, -0.48), (0.08, long, 0.05), (STEEL, RUST)[i % 3 == 1]).box((x, 3.36, -0.48), (0.24, 0.18, 0.07), STEEL)
    return body.box((-0.8, 1.41, 0.1), (0.7, 0.36, 0.4), GREEN)


def painted(body, sun, haze):
    land = Land(dict(sun=sun, strength=1.0, light="8094A0", shade="39404A", haze=haze, zenith=haze, cloud="000000", clouds=(),
                     sight=20, mist=0.0, glow=(0.25, 0.2)), 3)
    body.stand_in(land, 0, 9.4, y=0)

    # Dim and out of focus, so that who stands before it stands out.
    return view(land, 2.0, 0.5).filter(ImageFilter.GaussianBlur(2.4)).point(lambda level: level * 0.8)


def barracks():
    body = hall("46524A", ("4A5250", "444B4A"), OLIVE, LAMP)
    for x in (-10.8, 7.2):
        body.put(bunk(), (x + 0.2, 0, WALL + 1.1))
    for first in (-8.1, -4.5, 2.7, 9.9):
        for i in range(3):
            body.put(locker((OLIVE, "66733A", "5E6A66")[(i + round(first)) % 3]), (first + 0.9 * i, 0, WALL + 0.5))
    body.box((0, 0, WALL), (2.6, 4, 0.2), DARK).box((-0.56, 0, WALL + 0.1), (1.08, 3.7, 0.1), SLATE).box((0.56, 0, WALL + 0.1), (1.08, 3.7, 0.1), SLATE)
    body.put(crate(), (-6.9, 0, 1.4), yaw=18).put(crate(), (-7.0, 0.98, 1.3), 0.8, yaw=-8).put(crate(), (-1.7, 0, -0.9), yaw=-14)
    body.put(crate(), (6.6, 0, 1.4), yaw=-20)
    return painted(body, "F4F0D0", "1A2220")


def depot():
    body = hall("4A4E54", ("4C4E52", "46484C"), YELLOW, AMBER)
    for y in np.arange(0.5, 5.2, 0.4):
        body.box((-5.4, y, WALL + 0.5), (6.6, 0.37, 0.16), "6A7076", 0.06)
    body.box((-5.4, 0, WALL + 0.4), (6.6, 0.5, 0.1), "E8B878!").box((-5.4, 5.2, WALL + 0.5), (7.6, 0.5, 0.6), DARK)
    for x in (-8.95, -1.85):
        for i in range(13):
            body.box((x, i * 0.4, WALL + 0.6), (0.5, 0.4, 0.4), (YELLOW, DARK)[i % 2], 0.01)
        body.box((x, 0, 2.6), (0.16, 0.02, 10), YELLOW, 0.005)
    body.put(tyres(4), (-9.6, 0, -1.2)).put(barrel(RUST), (-0.9, 0, -1.2)).put(barrel(OLIVE), (0.2, 0, -1.6)).put(bench(), (3.6, 0, WALL + 0.7))
    body.put(tyres(3), (8.4, 0, 0))
    body.box((0, 6.5, 0.4), (30, 0.36, 0.4), YELLOW).box((-2.9, 6.0, 0.4), (0.8, 0.55, 0.6), DARK)
    body.limb([(-2.9, 6, 0.4), (-2.9, 4.7, 0.4)], 0.04, DARK).box((-2.9, 4.45, 0.4), (0.3, 0.36, 0.24), YELLOW)
    body.limb([(-2.9, 4.5, 0.4), (-2.9, 4.2, 0.4), (-3.06, 4.0, 0.4), (-2.9, 3.82, 0.4), (-2.7, 3.98, 0.4)], 0.055, STEEL)
    return painted(body, "FFD9A8", "221E1C")


def workshop():
    body = hall("3A5260", ("44505A", "3E4952"), "3C86B8", "BFE9FF!")
    for x in (-10.8, -7.2, 0, 7.2):
        body.put(bench(), (x, 0, WALL + 0.7))
    body.put(barrel(RUST), (-3.6, 0, -1.6)).put(crate(), (3.6, 0, -1.6), yaw=10)
    return painted(body, "D8ECFF", "141E24")


def tube(liquid):
    """What stands along the wall is out of use, but for its light."""
    outline = [(.95, 0), (.95, .5), (.8, .6), (.8, 3.3), (.95, 3.4), (.95, 3.9), (.5, 4.1), (.5, 6)]
    return Body().lathe(outline, lambda band, side: liquid if band == 2 and side % 4 else DARK if band > 3 else SLATE, sides=12)


def lab():
    body = hall("3E3A56", ("46425C", "3E3A54"), "7C52F0", "D8C8FF!")
    for x, liquid in zip(np.arange(-12.6, 14, 3.6), ("3A2068!", "1E4E42!", "442878!", "1E485E!") * 2):
        body.put(tube(liquid), (x, 0, WALL + 1))
    body.put(crate(), (-9.2, 0, 1.4), yaw=16).put(barrel("4A3A70"), (9.0, 0, 1.2)).put(barrel("4A3A70"), (10.1, 0, .8))
    return painted(body, "D8CCFF", "18142A")


def rack(luck):
    """Modules that somebody has seen work, each in its case; one in a few still glows."""
    body = Body().box((0, 0, -0.2), (3.0, 5.2, 0.3), DARK).box((0, 5.0, 0.1), (3.2, 0.3, 1.0), SLATE).box((0, 0, 0.1), (3.2, 0.35, 1.0), SLATE)
    for x in (-1.55, 1.55):
        body.box((x, 0, 0.1), (0.2, 5.2, 1.0), STEEL)
    for y in np.arange(0.35, 4.6, 0.93):
        body.box((0, y, 0.1), (3.0, 0.1, 0.9), SLATE)
        x = -1.36
        while x < 1.3:
            wide, high = luck.choice((0.2, 0.28, 0.4)), luck.uniform(0.5, 0.72)
            paint, lamp = ((BONE, "F0DCA8!"), (OLIVE, "96FF1E!"), ("3C86B8", "6FD0FF!"), ("B8862E", "FFC860!"), (SLATE, "5A6470"))[luck.choice(5, p=(.3, .22, .16, .12, .2))]
            if luck.random() < 0.88:
                body.box((x + wide / 2, y + 0.1, 0.1), (wide - 0.03, high, 0.66), paint, 0.03).box((x + wide / 2, y + 0.2, 0.44), (wide * 0.5, 0.09, 0.04), lamp, 0.01)
            x += wide
    return body


def archive():
    luck = np.random.default_rng(5)
    body = hall("5A4C3C", ("544A40", "4A423A"), "B8862E", LAMP)
    for x in np.arange(-10.8, 12, 3.6):
        body.put(rack(luck), (x, 0, WALL + 0.7))
    body.box((3.9, 0, -0.2), (0.1, 4.4, 0.1), STEEL).box((4.6, 0, -0.2), (0.1, 4.4, 0.1), STEEL)
    for y in np.arange(0.5, 4.4, 0.55):
        body.box((4.25, y, -0.2), (0.7, 0.08, 0.1), STEEL)
    body.put(crate(), (-9.4, 0, 1.2), yaw=14).put(crate(), (8.6, 0, 1.0), yaw=-16)
    return painted(body, "FFE0B0", "221C16")


PICTURES = {"barracks": barracks, "depot": depot, "workshop": workshop, "lab": lab, "archive": archive}

if __name__ == "__main__":
    for name in wanted(sys.argv[1:], PICTURES):
        PICTURES[name]().save(ROOT / "assets" / "sprites" / f"img_{name}.png", optimize=True)
        print(name)
