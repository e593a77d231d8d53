"""The map of world 1: a dry basin between table rocks, and the road that once held it together."""
from mathutils import Vector

from ..kit.ground import blend, rough
from ..kit.motion import smooth
from ..kit.paint import mixed, paint
from . import map_oldroad
from .atlas import Atlas, seen, shaded
from .landmarks import (ALARM, CONCRETE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, TEAL, arch, beam, block, crane, crates, house, keep, pylon, tower,
                        truck)

COLOURS = {"wall": ("#5A4E58", "#94745C", "#6B5A5E", "#A8825E", "#7A6662", "#B89E78"), "stone": "#7A6C6C", "rim": "#B5A27E",
           "grass": ("#7FA08C", "#5F8A80", "#B4B47C")}
SAND, DUNE, SCRUB, TAINT = paint("#A08E6C"), paint("#B09A70"), paint("#66806A"), paint("#6C5C84")
REGIONS = ((770, 612), (310, 348), (690, 878), (1300, 352), (215, 606), (730, 336), (270, 868), (1335, 612), (1250, 872))
SCAR = ((1170, -60), (1090, 170), (1030, 380), (1090, 600), (990, 830), (930, 1140))


def model():
    land = Atlas(map_oldroad.LIGHT, COLOURS, REGIONS, SCAR, seed=5)
    centre, north_west, south, north_east, west, north, south_west, east, south_east = land.regions

    def soil(at):
        found = blend(rough(at.x * .22, at.y * .26, 1) + rough(at.x * .8, at.y * .8, 7) * .2, (-.38, SCRUB), (-.05, SAND), (.4, DUNE))
        return shaded(mixed(found, TAINT, .8 * land.taint(at)), .3 * smooth(5, 7.5, at.y))

    land.sheet(0, soil)
    plates = paint("#77756F"), paint("#8A867A")
    for way in ((seen(-40, 930), south_west, seen(480, 905), south, seen(890, 850)), (south_west, seen(90, 760), west, seen(110, 470), north_west),
                (north_west, seen(520, 300), north, seen(950, 290)), (west, seen(490, 622), centre, seen(990, 630)),
                (seen(1130, 340), north_east, seen(1500, 470), east, seen(1470, 760), south_east), (seen(1090, 880), south_east, seen(1600, 830), seen(1960, 900))):
        land.road(way, plates)
    land.scar(width=.34)
    for left, top, wide, deep, high in ((60, 150, 2.2, 1.7, 1.0), (560, 70, 2.0, 1.1, .9), (900, 110, .9, .8, .6), (1480, 100, 2.2, 1.3, 1.0),
                                        (1880, 300, 1.7, 2.2, 1.2), (515, 500, .8, .62, .6), (1760, 680, 1.5, 1.2, .8), (485, 790, .55, .42, .45),
                                        (-30, 470, .6, .7, .7), (480, 1110, 2.0, .9, .7), (1560, 1100, 2.2, 1.1, .8)):
        middle = seen(left, top)
        holds = land.mesa(middle, wide, deep, high, land.strata(high + .05), lambda at: mixed(soil(at + Vector((0, -2, 0))), DUNE, .3))
        for at in land.scattered(260, keep=holds):
            land.grass(at + Vector((0, 0, high)))
        land.taken.append((middle, max(wide, deep) * 1.15))
    land.settle((tollhouse, checkpoint, pumps, weighbridge, overpass, quarry, pylons, graveyard, tunnel))
    land.outlined(lambda: clutter(land))
    for at in land.scattered(420, keep=lambda at: land.taint(at) < .5 and rough(at.x * .22, at.y * .26, 1) < .1):
        land.grass(at)

    land.dweller("rcr", .3, (seen(440, 620), seen(570, 621)), speed=.55, rest=4, enemy=False)
    land.dweller("drifter", .42, (seen(900, 305), seen(850, 330), seen(930, 345)), speed=.45, rest=3)
    land.dweller("workingmachine", .42, (seen(1470, 790), seen(1500, 700)), speed=.4, rest=5)
    land.flyer("watcher", .4, seen(1060, 470), 1.3, .7)
    for at in ((60, 300), (200, 760), (600, 500), (1100, 760), (1200, 240)):
        land.air("Dust", seen(*at) + Vector((0, 0, .3)))
    return land.as_model(keeper="pilgrim")


def clutter(land):
    land.shore_crystals()
    for at in land.scattered(120, .1):
        land.stone(at, land.luck.uniform(.05, .17))
    for at in land.scattered(26, .35):
        land.rock(at.x, at.y, 0, land.luck.uniform(.13, .2), land.luck.uniform(.35, .6), land.colour["wall"], 6)


def tollhouse(land):
    block(land, 0, .15, 1.5, .26, .36, CONCRETE)
    block(land, 0, .02, .4, .06, .28, HOLE)
    house(land, 0, .35, .6, .4, .58, light=ALARM)
    for side in (-1, 1):
        keep(land, side * .55, .02, .26, .62)
        block(land, side * .42, -.5, .34, .1, .1, OCHRE)
    land.air("Smoke", (.2, .4, .8))


def checkpoint(land):
    house(land, -.35, .12, .5, .36, .3, TEAL)
    keep(land, .42, .28, .2, .62, STEEL)
    block(land, -.3, -.32, .1, .1, .2, IRON)
    for i in range(5):
        beam(land, (-.3 + i * .15, -.32, .19 + i * .035), (-.15 + i * .15, -.32, .225 + i * .035), .03, (PALE, RUST)[i % 2])


def pumps(land):
    tower(land, .38, .3, .26, .6, STEEL)
    for x, y, tilt in ((-.35, .2, 14), (.0, -.32, -12)):
        block(land, x, y, .6, .2, .05, CONCRETE)
        pylon(land, x, y, .45, arms=False)
        with land.at((x, y, .47), (0, tilt, 0)):
            beam(land, (-.3, 0, 0), (.26, 0, 0), .04, OCHRE)
            land.plate([(-.28, .1), (-.38, .06), (-.4, -.06), (-.3, -.14)], .09, RUST)


def weighbridge(land):
    block(land, 0, -.18, 1.2, .44, .06, IRON)
    truck(land, -.05, -.18, 0, RUST, z=.06)
    for y in (-.44, .08):
        block(land, .38, y, .07, .07, .62, OCHRE)
    block(land, .38, -.18, .12, .62, .08, OCHRE, z=.6)
    house(land, -.25, .4, .6, .32, .34, TEAL)


def overpass(land):
    for x in (-.6, -.15, .62):
        block(land, x, .1, .14, .26, .5, CONCRETE)
    for x, wide in ((-.42, .8), (.66, .4)):
        block(land, x, .1, wide, .44, .08, PALE, z=.5)
        block(land, x, .1, wide, .3, .02, IRON, z=.58)
    with land.at((.24, .04, .24), (6, 48, 0)):
        block(land, 0, 0, .62, .42, .08, PALE)
    truck(land, -.4, .1, 6, TEAL, z=.58)


def quarry(land):
    for step in range(3):
        land.rock(-.15, .3 + step * .08, step * .2, .68 - step * .19, .28, land.colour["wall"][3:], 8, layers=False)
    block(land, -.15, -.22, .3, .2, .22, HOLE)
    crane(land, .6, -.05, .8, -.5)
    crates(land, -.55, -.4)


def pylons(land):
    for x, y, high, lean in ((-.5, .1, .9, 0), (.02, .3, .85, 4), (.45, -.1, .9, 22)):
        pylon(land, x, y, high, lean)
    house(land, -.1, -.35, .36, .24, .18, STEEL)


def graveyard(land):
    for x, y, turn, colour, roll, z in ((-.42, .25, 20, RUST, 0, 0), (.3, .35, 160, TEAL, 0, 0), (-.05, .3, 60, OCHRE, 14, .26),
                                        (-.3, -.3, -25, STEEL, 0, 0), (.35, -.18, 35, RUST, 70, .1)):
        truck(land, x, y, turn, colour, roll, z)
    land.air("Smoke", (0, .3, .5))


def tunnel(land):
    land.rock(0, .42, 0, .72, .85, land.colour["wall"], 8)
    land.loft((0, .1, .05), (0, -.3, .05), [(0, .36, .36), (1, .36, .36)], HOLE, 10)
    arch(land, 0, -.3, .38, .07, (CONCRETE, PALE))
    block(land, 0, -.41, .1, .03, .05, ALARM, z=.36)
