"""The map of world 2: what is left above the water, and the causeways between."""
from mathutils import Vector

from ..kit.ground import blend, rough
from ..kit.motion import smooth
from ..kit.paint import lamp, mixed, paint
from . import map_greensink
from .atlas import Atlas, seen
from .landmarks import (ALARM, IRON, OCHRE, PALE, RUST, STEEL, TEAL, arch, basin, beam, block, crane, crates, house, keep, tower, wall)

LIGHT = {"sun": "F4F3C8", "sunStrength": .92, "sky": "7FB0AC", "ground": "2F4550", "haze": "9CC4A8", "depth": "1F4A4C"}
COLOURS = {"wall": map_greensink.COLOURS["wall"], "stone": "#6E7E76", "rim": "#A3AE86", "grass": ("#A9B85A", "#7FB060", "#B8C870")}
LEVEL = -.28
SHALLOW, DEEP, TAINT, FOAM = paint("#4FA096"), paint("#24606E"), paint("#41407E"), paint("#BFE6DA", .7)
MEADOW, MOSS, MUD = paint("#8A9C62"), paint("#54865C"), paint("#8C8A6A")
PLANKS, SPORE = (paint("#9A8462"), paint("#7E6C56")), lamp("#E8D870", .5)
REGIONS = ((800, 606), (290, 872), (700, 334), (1290, 874), (300, 346), (720, 880), (205, 608), (1270, 348), (1340, 610))
SCAR = ((900, -60), (980, 180), (1010, 380), (1100, 580), (1010, 820), (1060, 1140))


def model():
    land = Atlas(LIGHT, COLOURS, REGIONS, SCAR, seed=11)
    centre, south_west, north, south_east, north_west, south, west, north_east, east = land.regions
    isles = [(at + Vector((.1, .1, 0)), 1.65, 1.25) for at in land.regions] + [
        (seen(left, top), wide, deep) for left, top, wide, deep in ((120, 90, 2.6, 1.5), (620, 40, 2.0, 1.2), (1480, 70, 2.6, 1.5), (1830, 420, 1.9, 2.4),
                                                                    (1760, 900, 1.7, 1.4), (520, 480, .6, .45), (490, 1070, 1.6, .8), (10, 760, .6, .6))]

    def water(at):
        shore = min(((at.x - middle.x) / wide) ** 2 + ((at.y - middle.y) / deep) ** 2 for middle, wide, deep in isles) ** .5
        return mixed(mixed(SHALLOW, DEEP, smooth(1.0, 1.7, shore)), TAINT, .85 * land.taint(at, 1.9))

    def soil(at):
        return blend(rough(at.x * .5, at.y * .5, 4), (-.3, MOSS), (.05, MEADOW), (.45, MUD))

    land.sheet(LEVEL, water, bumps=.015, vary=.025)
    grounds = [land.mesa(middle, wide, deep, 0, [*land.strata(.3, (1.02, 1.0, 1.07)), (.31, 1.13, FOAM)], soil, outlined=False)
               for middle, wide, deep in isles]

    def is_dry(at, margin=.85):
        return any(holds(at, margin) for holds in grounds)

    for way in ((north_west, seen(500, 330), north), (north_west, seen(190, 460), west), (west, seen(500, 612), centre), (west, seen(170, 750), south_west),
                (south_west, seen(500, 900), south), (north_east, seen(1400, 470), east), (east, seen(1420, 750), south_east), (south_east, seen(1520, 900), seen(1760, 890))):
        land.road(way, PLANKS, width=.42, thick=.12, gone=0)
    land.scar(LEVEL, lips=False)
    land.settle((weir, pump_house, greenhouse, filter_beds, reed_yard, dock, silo, bells, sluice))
    land.outlined(lambda: clutter(land, is_dry))
    for at in land.scattered(330, keep=lambda at: is_dry(at, .95)):
        land.grass(at, .7)
    for at in land.scattered(330, keep=lambda at: not is_dry(at, 1.2) and land.taint(at) < .6):
        at.z = LEVEL + .02
        if land.luck.random() < .45:
            land.speck(at, .016, mixed(FOAM, SHALLOW, .5), long=land.luck.uniform(8, 20))
        else:
            land.speck(at, land.luck.uniform(.04, .08), land.luck.choice(map_greensink.LEAF), long=1.5)

    land.dweller("rcr", .3, (seen(430, 608), seen(590, 608)), speed=.55, rest=4, enemy=False)
    land.dweller("drifterspitter", .42, (seen(440, 890), seen(570, 892)), speed=.4, rest=4)
    land.flyer("bombarddrone", .45, seen(1050, 500), 1.4, .8)
    land.flyer("watcher", .4, seen(520, 200), 1.0, .6)
    for at in ((500, 730), (480, 210), (60, 460), (1560, 700), (900, 740), (1120, 200), (860, 1000)):
        land.air("Ripples", seen(*at) + Vector((0, 0, LEVEL + .05)))
    for at in ((200, 250), (520, 520), (300, 800), (800, 820), (1400, 480), (1700, 860)):
        land.air("Fireflies", seen(*at) + Vector((0, 0, .3)))
    return land.as_model(keeper="warmachine")


def clutter(land, is_dry):
    land.shore_crystals(lambda at: not is_dry(at, 1.1), LEVEL)
    for at in land.scattered(150, .3, keep=is_dry):
        tree(land, at, land.luck.uniform(.26, .46))
        land.taken.append((at, .22))
    for at in land.scattered(70, .15, keep=lambda at: not is_dry(at, 1.15)):
        land.stone(at + Vector((0, 0, LEVEL)), land.luck.uniform(.07, .18))
    for left, top, turn in ((500, 740, 20), (560, 790, -30), (470, 190, -12), (1570, 660, 25), (60, 450, 10)):
        with land.at(seen(left, top) + Vector((0, 0, LEVEL - .14)), (8, 6, turn)):
            house(land, 0, 0, .5, .4, .24)


def tree(land, at, size):
    """The battlefield's capped trees, as little of them as is seen from here."""
    top, leaf = at + Vector((0, 0, size * 1.3)), land.luck.choice(map_greensink.LEAF)
    land.loft(at, top, [(0, size * .2, size * .2), (1, size * .1, size * .1)], map_greensink.BARK, 4)
    land.loft(top, top + Vector((0, 0, size * .5)), [(0, size, size * .9), (.4, size * .85, size * .78), (1, size * .35, size * .3)],
              [leaf, mixed(leaf, MEADOW, .4)], 7)


def weir(land):
    wall(land, 1.35, .5, 3, FOAM)
    for side in (-1, 1):
        keep(land, side * .66, 0, .25, .62)
    house(land, 0, .42, .6, .3, .6, TEAL, light=ALARM)


def pump_house(land):
    house(land, -.15, .1, .75, .48, .4)
    tower(land, .42, .3, .11, .95, cap=IRON)
    for x in (-.35, 0):
        beam(land, (x, -.1, .14), (x, -.6, .08), .07, TEAL, 7)
    land.air("Smoke", (.42, .3, .95))


def greenhouse(land):
    with land.at((0, .05, -.04), (0, 7, 0)):
        land.loft((0, -.3, 0), (0, .4, 0), [(0, .52, .52), (1, .52, .52)], paint("#8CC8BC", .8), 12)
        for y in (-.32, .05, .42):
            arch(land, 0, y, .54, .025, (PALE,), steps=6)
    land.ball((.2, 0, .55), (.24, .22, .16), map_greensink.LEAF[1], rough=.15)
    block(land, 0, -.31, .2, .03, .28, IRON)


def filter_beds(land):
    for x, y, filling in ((-.42, -.12, SHALLOW), (.28, -.28, MOSS), (.1, .38, DEEP)):
        basin(land, x, y, .33, filling)
    tower(land, -.45, .45, .16, .6, STEEL)


def reed_yard(land):
    house(land, -.25, .3, .6, .36, .3, OCHRE, PLANKS[1])
    for x, y in ((.35, .25), (.5, -.1), (.1, -.3), (-.4, -.3)):
        land.loft((x, y, 0), (x, y, .48), [(0, .16, .16), (.6, .06, .06), (.68, .06, .06), (1, .1, .1)], [OCHRE, RUST, OCHRE], 7)


def dock(land):
    with land.at((-.05, -.15, .1), (32, -8, 12)):
        land.plate([(-.6, .16), (-.52, -.14), (.4, -.14), (.7, .2, .15)], .4, RUST, bevel=.04)
        block(land, -.25, 0, .36, .26, .2, PALE, z=.16)
        tower(land, -.25, 0, .06, .22, IRON, z=.36)
    crane(land, .45, .4, .85, -.6)
    crates(land, -.55, .35)


def silo(land):
    tower(land, -.25, .2, .3, .85, PALE, TEAL, MOSS)
    tower(land, .3, .1, .22, .6, PALE, TEAL, MOSS)
    for x, y, z, radius in ((-.45, -.15, .1, .15), (-.1, -.1, .45, .1), (.1, -.3, .06, .13), (.42, -.1, .35, .08), (.5, -.3, .04, .09)):
        land.ball((x, y, z), radius, SPORE, rough=.1)
    land.air("Fireflies", (0, 0, .6))


def bells(land):
    house(land, .25, .1, .7, .42, .22, TEAL)
    with land.at((-.3, 0, 0), (0, -9, 0)):
        block(land, 0, 0, .32, .32, .72, PALE)
        block(land, 0, -.16, .18, .02, .22, IRON, z=.44)
        land.spike((0, 0, .72), (0, 0, 1.1), .28, TEAL)
    with land.at((.2, -.42, .1), (0, 60, -30)):
        land.loft((0, 0, -.1), (0, 0, .18), [(0, .17, .17), (.25, .12, .12), (.8, .09, .09), (1, .03, .03)], OCHRE, 8)


def sluice(land):
    wall(land, 1.1, .42, 1, FOAM)
    for side in (-1, 1):
        block(land, side * .24, 0, .09, .12, .8, IRON)
    block(land, 0, 0, .64, .16, .08, RUST, z=.78)
    arch(land, .45, -.12, .13, .022, (OCHRE,), end=360, steps=8, z=.55)
