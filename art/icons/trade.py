#!/usr/bin/env python3
"""Draws the places where goods change hands into assets/sprites: shop, forge, colonies, the supply drop. With names, only those."""
import sys

import numpy as np

import territories
from territories import ROOT, Land, wanted
from bodies import Body

BONE, BOOTS, OLIVE, GREEN, DARK, SLATE, STEEL = "EDE3CB", "CDBF9F", "7C8A3E", "93A63F", "2C323B", "3E4650", "8C96A1"
LIME, FIRE, EMBER, RUST = "96FF1E!", "FFB23E!", "F26A1E!", "D8602F"


# ---- things

def crate(wall=OLIVE, lid=GREEN, band=BOOTS, lamp=LIME):
    body = Body().box((0, 0.04, 0), (1.3, 0.72, 0.9), wall).box((0, 0.74, 0), (1.38, 0.22, 0.98), lid, 0.06)
    for x in (-0.45, 0.45):
        body.box((x, 0, 0), (0.18, 1.0, 1.04), band).box((x, 0.6, 0.53), (0.1, 0.22, 0.06), DARK)
    body.box((0, 0.28, 0.45), (0.46, 0.3, 0.08), DARK)
    for x in (-0.67, 0.67):
        body.box((x, 0.45, 0), (0.08, 0.1, 0.44), DARK)
    return body.box((0, 0.36, 0.49), (0.3, 0.13, 0.05), lamp)


def advanced_box():
    body = crate("2F5878", "3C86B8", BONE, "4AC3FF!").box((0, 0.95, 0), (0.5, 0.1, 0.6), SLATE).box((0, 1.03, 0), (0.3, 0.04, 0.4), "4AC3FF!")
    return body.box((0, 0.69, 0), (1.33, 0.05, 0.93), "4AC3FF!", 0.01)


def superior_box():
    body = crate(SLATE, "D9A032", "F2C658", "FFE27A!").box((0, 0.68, 0), (1.33, 0.06, 0.93), "FFE27A!", 0.01)
    for x in (-0.66, 0.66):
        for z in (-0.46, 0.46):
            body.box((x, -0.04, z), (0.22, 0.3, 0.22), "D9A032").lathe([(0.14, 0.82), (0.14, 1.0), (0, 1.16)], "F2C658", (x, 0, z), 4)
    return body.lathe([(0.3, 0.95), (0.24, 1.04), (0.12, 1.04), (0.2, 1.22), (0, 1.48)], [DARK, DARK, "FFC02E!", "FFE27A!"], sides=6)


def hanging_crate():
    """Its front is bare: the game shows there what it holds."""
    body = Body().box((0, 0.03, 0), (1.2, 0.92, 0.8), OLIVE).box((0, 0.92, 0), (1.28, 0.16, 0.88), GREEN, 0.05)
    for x in (-0.56, 0.56):
        body.box((x, 0, 0), (0.16, 1.11, 0.94), BOOTS)
    return body.box((0, 0.12, 0.4), (0.9, 0.74, 0.05), "1D2423").box((0, 0.96, 0.44), (0.4, 0.07, 0.04), LIME)


def parachute():
    outline = [(1, 0), (0.98, 0.16), (0.84, 0.46), (0.55, 0.7), (0.16, 0.82)]
    body = Body().lathe(outline, lambda band, side: SLATE if band == 0 else (BONE, RUST)[side % 2], sides=12)
    for x in (-0.96, -0.5, 0, 0.5, 0.96):
        body.limb([(x, 0.02, 0.3), (x * 0.42, -0.85, 0.2)], 0.012, BONE, 4)
    return body


def pod():
    body = Body().put(parachute(), (0, 1.5, 0))
    return body.put(crate(), size=0.8, yaw=-20)


def missile():
    outline = [(0.1, 0), (0.15, 0.1), (0.15, 0.9), (0.16, 0.9), (0.16, 1.05), (0.1, 1.3), (0, 1.5)]
    body = Body().lathe(outline, ["34313D", "6E6976", "BF5A22", "BF5A22", "93392A", "FF3A2A!"])
    for side in (-1, 1):
        body.face([(0.1 * side, 0.5, 0), (0.42 * side, 0.05, 0), (0.42 * side, -0.1, 0), (0.1 * side, 0.08, 0)], "93392A")
    return body.lathe([(0.09, 0), (0.16, -0.2), (0.1, -0.6), (0, -1.3)], ["FFF6C8!", FIRE, EMBER])


def bug(wing):
    """Flies to the right, its hooks ready."""
    body = Body().limb([(-1.25, -0.3, 0), (-0.95, -0.1, 0), (-0.7, 0, 0), (-0.45, 0.05, 0), (-0.2, 0.08, 0)],
                       [0.01, 0.2, 0.31, 0.3, 0.12], ["C9563F", "4F3A6B", "8E2F4D", "4F3A6B"], 7)
    body.limb([(-0.25, 0.08, 0), (0, 0.12, 0), (0.3, 0.08, 0), (0.42, 0, 0), (0.62, -0.04, 0), (0.8, -0.14, 0)],
              [0.12, 0.3, 0.27, 0.13, 0.21, 0.08], ["32264A", "4F3A6B", "32264A", "4F3A6B", "32264A"], 7)
    for z in (-1, 1):
        body.lathe([(0, -0.08), (0.09, 0), (0, 0.08)], "FF3A2A!", (0.64, 0.02, 0.16 * z), 6)
        body.limb([(0.74, -0.14, 0.1 * z), (0.98, -0.2, 0.16 * z), (0.96, -0.44, 0.04 * z)], [0.06, 0.05, 0.005], "C9563F", 4)
        for x in (-0.14, 0.06, 0.26):
            body.limb([(x, -0.08, 0.15 * z), (x * 2.2 - 0.1, -0.4, 0.36 * z), (x * 2, -0.68, 0.3 * z), (x * 1.2, -0.85, 0.15 * z)],
                      [0.055, 0.05, 0.04, 0.005], ["32264A", "4F3A6B", "C9563F"], 4)
        blade = Body().face([(0, 0, 0), (-0.5, 0.2, 0), (-1.15, 0.2, 0), (-1.3, 0, 0)], "B79BE8")
        blade.face([(0, 0, 0), (-1.3, 0, 0), (-0.85, -0.17, 0)], "8A6CC8")
        body.put(blade, (0.1, 0.34, 0.2 * z), roll=-wing - 13 * z)
    return body


def blast():
    luck, body = np.random.default_rng(4), Body()
    ball = [(0, -1), (0.7, -0.7), (1, 0), (0.7, 0.7), (0, 1)]
    for count, away, size, z, paint in ((9, 0.8, 0.36, 0, "B53A1E!"), (8, 0.58, 0.38, 1, EMBER), (6, 0.36, 0.34, 2, FIRE), (3, 0.14, 0.3, 3, "FFF6C8!")):
        for turn in np.arange(count) * 2 * np.pi / count + z:
            at = (np.cos(turn) * away, np.sin(turn) * away, z)
            body.put(Body().lathe(ball, paint, sides=6), at, size * luck.uniform(0.75, 1.15), roll=luck.uniform(0, 90))
    return body


def plane():
    body = Body().limb([(-2.4, 0.35, 0), (-1.2, 0.08, 0), (-0.9, 0.03, 0), (1.3, 0, 0), (1.9, -0.08, 0), (2.2, -0.18, 0)],
                       [0.12, 0.45, 0.5, 0.5, 0.36, 0.1], [BONE, OLIVE, BONE, BONE, SLATE], 8)
    body.box((0.3, 0.4, 0), (0.95, 0.12, 5), BOOTS).box((-2.15, 0.45, 0), (0.5, 0.08, 1.9), BOOTS).box((1.62, 0.12, 0), (0.42, 0.22, 0.66), LIME)
    body.skin([[(-2.45, 0.4, z), (-1.55, 0.4, z), (-2.15, 1.35, z), (-2.55, 1.35, z)] for z in (-0.05, 0.05)], OLIVE)
    for z in (-1.7, -0.95, 0.95, 1.7):
        body.limb([(-0.3, 0.3, z), (-0.1, 0.3, z), (0.9, 0.3, z), (1.1, 0.3, z)], [0.1, 0.2, 0.22, 0.12], [FIRE, SLATE, OLIVE])
    return body


def power_cells():
    outline = [(0.42, 0), (0.46, 0.08), (0.46, 0.3), (0.36, 0.32), (0.36, 0.6), (0.36, 0.66), (0.36, 0.94), (0.46, 0.96), (0.46, 1.16),
               (0.36, 1.26), (0.16, 1.26), (0.16, 1.4)]
    cell = Body().lathe(outline, [DARK, BONE, DARK, "FFD23E!", "FFF3B0!", "FFD23E!", DARK, BONE, BONE, SLATE, STEEL])
    for turn in np.radians((20, 160, 90, 270)):
        cell.box((0.4 * np.cos(turn), 0.28, 0.4 * np.sin(turn)), (0.09, 0.7, 0.09), SLATE)
    body = Body().lathe([(1.45, -0.2), (1.45, -0.06), (1.35, 0)], [DARK, SLATE], sides=10)
    return body.put(cell, (-0.8, 0, -0.2), 0.85).put(cell, (0.8, 0, -0.2), 0.85).put(cell, (0, 0, 0.4), 1.25)


def dome():
    outline = [(1.05, 0), (1.05, 0.25), (1, 0.27), (0.98, 0.36), (0.84, 0.68), (0.52, 0.95), (0.2, 1.04), (0.18, 1.14)]
    body = Body().lathe(outline, lambda band, side: (SLATE, SLATE, LIME, "5F9AA8" if side % 3 == 0 else BONE, BONE, BOOTS, OLIVE)[band], sides=12)
    return body.box((0, 0, 1), (0.6, 0.6, 0.5), BOOTS, 0.08).box((0, 0, 1.24), (0.32, 0.44, 0.05), "FFE3A0!")


def mast():
    body = Body().limb([(0, 0, 0), (0, 3, 0)], [0.09, 0.03], STEEL).lathe([(0, 2.95), (0.09, 3.05), (0, 3.15)], LIME)
    return body.face([(0, 2.85, 0), (0.95, 2.75, 0.1), (0.75, 2.55, 0), (0.95, 2.3, 0.1), (0, 2.3, 0)], GREEN)


def stall():
    body = Body().box((0, 0, -0.9), (3.5, 3.5, 0.15), "4A4640")
    for x in (-1.7, 1.7):
        body.limb([(x, 0, 0.7), (x, 3.5, 0.7)], 0.06, STEEL)
    for k in range(8):
        a, b, paint = -1.9 + k * 0.475, -1.425 + k * 0.475, (BONE, RUST)[k % 2]
        body.face([(a, 4.3, -0.9), (b, 4.3, -0.9), (b, 3.5, 1), (a, 3.5, 1)], paint)
        body.face([(a, 3.5, 1), (b, 3.5, 1), (b, 3.28, 1), ((a + b) / 2, 3.16, 1), (a, 3.28, 1)], paint)
        body.lathe([(0, -0.07), (0.06, 0), (0, 0.07)], "FFE3A0!", (a, 3.05, 1), 6)
    goods = (crate(), advanced_box(), power_cells(), superior_box())
    for row, y in enumerate((0.3, 1.25, 2.2)):
        body.box((0, y - 0.08, -0.5), (3.4, 0.08, 0.8), "8F7F6A")
        for k in range(4):
            body.put(goods[(k + row) % 4], (k * 0.84 - 1.26, y + 0.04, -0.45), 0.27 if (k + row) % 4 == 2 else 0.5, yaw=k * 9 - 12)
    return body


def furnace():
    outline = [(2.2, 0), (2.2, 0.4), (1.9, 0.5), (2, 2), (2.1, 2), (2.1, 2.2), (1.95, 2.2), (1.9, 2.32), (1.1, 3.2), (0.8, 3.3), (0.8, 3.5), (0.7, 7)]
    body = Body().lathe(outline, [DARK, SLATE, "66707D", BOOTS, BOOTS, DARK, EMBER, "66707D", SLATE, BOOTS, SLATE], sides=10)
    body.box((0, 0.2, 1.8), (2.1, 1.7, 0.7), BOOTS, 0.2).box((0, 0.42, 2.14), (1.6, 1.25, 0.1), EMBER).box((0, 0.42, 2.2), (1.2, 0.8, 0.1), FIRE)
    body.box((0, 0.42, 2.26), (0.7, 0.4, 0.1), "FFF6C8!")
    for x in (-0.5, 0, 0.5):
        body.box((x, 0.4, 2.34), (0.09, 1.3, 0.08), DARK)
    for x, liquid in ((-3.2, "A566FF!"), (3.2, "FFC02E!")):
        body.lathe([(0.7, 0), (0.7, 0.6), (0.55, 0.65), (0.55, 1.9), (0.7, 1.95), (0.7, 2.2), (0.3, 2.45)],
                   lambda band, side, liquid=liquid: liquid if band == 2 and side % 3 else BOOTS if band > 3 else SLATE, (x, 0, 0.4), 12)
        body.limb([(x, 2.4, 0.4), (x, 2.9, 0.4), (x * 0.85, 3.2, 0.3), (x * 0.25, 3.1, 0)], 0.17, STEEL)
    return body


# ---- places

def view(land, eye, horizon):
    territories.EYE_HEIGHT, territories.HORIZON = eye, horizon
    return land.paint()


def sky(world):
    return view(territories.WORLDS[world](), 13, 0.76)


def colony(world):
    land = territories.WORLDS[world]()
    for x, z, size, yaw in ((0.6, 15, 3.3, -12), (-4.6, 12.5, 1.9, 25), (5.2, 12.5, 1.7, -35)):
        dome().stand_in(land, x, z, size, 0.25, 1.2, yaw=yaw)
    mast().stand_in(land, -2.6, 12, 1.8)
    Body.of_model("miningmachine").stand_in(land, 3.4, 9.4, 1.1, 0.25, 0.9, yaw=-150)
    Body.of_model("rcr").stand_in(land, -3.4, 8.6, 1.0, 0.25, yaw=-25)
    for x, y, z in ((0.2, 0.25, 8.6), (1.1, 0.25, 8.9), (0.6, 0.85, 8.8)):
        crate().stand_in(land, x, z, 0.6, y, yaw=x * 40 - 30)
    return view(land, 3.4, 0.4)


def shop():
    land = territories.old_road()
    land.look.update(sun="FFB678", strength=1.5, light="6F7FA8", haze="B88A74", zenith="27384F", cloud="E8A070")
    stall().stand_in(land, -5.5, 7.6, yaw=22)
    for x, z in ((4, 18), (9, 15)):
        dome().stand_in(land, x, z, 2.4, yaw=-20)
    return view(land, 3.4, 0.4)


def forge():
    land = Land(dict(sun="FFC090", strength=2.0, light="8094B0", shade="B05C34", haze="3A2620", zenith="0E1214", cloud="000000", clouds=(),
                     sight=22, mist=0.0, glow=(0.5, 0.3)), 3)
    hall = Body()
    for x in range(-18, 19, 3):
        for z in range(-3, 12, 3):
            hall.box((x, -0.3, z), (2.92, 0.3, 2.92), ("4A5058", "42484F")[(x + z) % 2])
        hall.box((x, 0, -4), (2.9, 9, 0.4), SLATE).box((x + 1.5, 0, -3.6), (0.5, 9, 0.6), DARK).box((x, 1.2, -3.75), (1.4, 0.14, 0.1), EMBER)
    for y in (2.6, 3.2):
        hall.limb([(-19, y, -3.1), (19, y, -3.1)], 0.18, "93592A")
    hall.box((0, 0, 2.6), (2.2, 0.12, 1.2), DARK).box((0, 0.05, 2.6), (1.7, 0.1, 0.8), EMBER).put(furnace(), size=0.92)
    hall.stand_in(land, 0.7, 11.6, y=0)
    return view(land, 3.4, 0.18)


PICTURES = {
    "shopbox_common": lambda: crate().cut_out(480, 440, yaw=-28, pitch=20, frame=((0, 0.6), 2.0)),
    "shopbox_advanced": lambda: advanced_box().cut_out(480, 440, yaw=-28, pitch=20, frame=((0, 0.6), 2.0)),
    "shopbox_superior": lambda: superior_box().cut_out(480, 440, yaw=-28, pitch=20, frame=((0, 0.6), 2.0)),
    "drop_crate": lambda: hanging_crate().cut_out(280, 256, pitch=10),
    "drop_parachute": lambda: parachute().cut_out(400, 340, 2, pitch=4),
    "drop_missile": lambda: missile().cut_out(400, 140, 3, roll=-90),
    "drop_bug_0": lambda: bug(52).cut_out(440, 440, yaw=-15, pitch=10, frame=((-0.15, 0.35), 2.7)),
    "drop_bug_1": lambda: bug(14).cut_out(440, 440, yaw=-15, pitch=10, frame=((-0.15, 0.35), 2.7)),
    "drop_blast": lambda: blast().cut_out(400, 400, 0),
    "drop_plane": lambda: plane().cut_out(900, 440, yaw=-20, pitch=16),
    "supply_pod": lambda: pod().cut_out(300, 360, pitch=8),
    "power_cells": lambda: power_cells().cut_out(600, 480, pitch=14),
    "shop": shop,
    "forge": forge,
    **{f"sky_{world}": lambda world=world: sky(world) for world in territories.WORLDS},
    **{f"colony_{world}": lambda world=world: colony(world) for world in territories.WORLDS},
}


def main(names):
    for name in wanted(names, PICTURES):
        PICTURES[name]().save(ROOT / "assets" / "sprites" / f"img_{name}.png", optimize=True)
        print(name)


if __name__ == "__main__":
    main(sys.argv[1:])
