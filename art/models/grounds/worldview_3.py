"""The map of world 3: shelves of rock that hang over the rift itself."""
from mathutils import Vector

from ..kit.ground import blend, rough
from ..kit.motion import smooth
from ..kit.paint import lamp, mixed, paint
from . import map_riftshelf
from .atlas import ABYSS, GLARE, SEAM, Atlas, seen
from .landmarks import ALARM, HOLE, IRON, PALE, RUST, STEEL, arch, beam, block, crane, crates, dish, house, keep, pylon, tower

LIGHT = {"sun": "DDEBFF", "sunStrength": .95, "sky": "9896C4", "ground": "46285E", "haze": "6A4FA8", "depth": "221F50"}
COLOURS = {"wall": map_riftshelf.COLOURS["wall"], "stone": "#6E6888", "rim": "#AFA5B6", "grass": ("#7C8CD8", "#6CA8D0", "#A890E0")}
LEVEL = -2.6
VOID, HAZE, NEAR = lamp("#12102C"), lamp("#1E2450"), lamp("#48248C")
ASH, FROST, SLATE = paint("#9C94A2"), paint("#B0B2C8"), paint("#74709A")
GLASS, EMBER, ROBE = [paint("#4C6C9C"), paint("#86B8DC", .8), paint("#D0ECF8", .6)], lamp("#FF9440"), paint("#7A2440")
OLD = map_riftshelf.OLD, map_riftshelf.OLD_DARK
REGIONS = ((760, 608), (200, 604), (690, 878), (1310, 346), (280, 866), (320, 344), (1270, 870), (1345, 608), (740, 332))

# Far below, so it is seen 200 units lower than this.
SCAR = ((1120, -280), (1040, -20), (1010, 200), (1080, 400), (980, 650), (1000, 940))


def model():
    land = Atlas(LIGHT, COLOURS, REGIONS, SCAR, seed=23)
    centre, west, south, north_east, south_west, north_west, south_east, east, north = land.regions
    land.taken = land.taken[:len(land.regions)]
    land.sheet(LEVEL, lambda at: mixed(mixed(VOID, HAZE, smooth(-.2, .5, rough(at.x * .25, at.y * .25, 6))), NEAR, land.taint(at, 3.6) ** 1.5), 0, .012)
    for _ in range(240):
        at = Vector((land.luck.uniform(-9, 9), land.luck.uniform(-4.5, 10), LEVEL + .02))
        land.speck(at, land.luck.uniform(.008, .022), mixed(GLARE, HAZE, land.luck.uniform(0, .7)))
    land.scar(LEVEL, width=.62, lips=False)

    def soil(at):
        return blend(rough(at.x * .5, at.y * .5, 8), (-.3, SLATE), (.0, ASH), (.4, FROST))

    def shelf(middle, wide, deep, top=0.0):
        return land.mesa(middle, wide, deep, top, land.strata(min(wide, 1.7) * 1.25, (1.03, .94, .9, .66, .45, .08)), soil)

    grounds = [shelf(at + Vector((.1, .1, 0)), 1.65, 1.2) for at in land.regions]
    grounds += [shelf(seen(left, top), wide, deep) for left, top, wide, deep in ((110, 90, 2.2, 1.2), (600, 50, 1.7, .9), (1500, 70, 2.0, 1.1),
                                                                                 (1850, 420, 1.6, 1.9), (1740, 880, 1.5, 1.1))]
    for left, top, size, height in ((520, 440, .42, -.3), (490, 740, .36, -.5), (40, 420, .34, -.2), (930, 150, .3, .1), (1150, 470, .22, .2),
                                    (1560, 700, .4, -.4), (900, 740, .2, 0), (480, 1000, .4, -.3), (30, 740, .28, -.6), (1120, 740, .17, -.3)):
        shelf(seen(left, top), size, size * .8, height)
        land.outlined(lambda: land.crystals(seen(left, top) + Vector((0, 0, height)), size * 1.1, 3))

    def is_firm(at):
        return any(holds(at) for holds in grounds)

    plates = map_riftshelf.PLATES
    land.road((west, seen(480, 610), centre), plates, width=.42, thick=.14, gone=0)
    for way in ((south_west, seen(480, 890), south), (south_west, seen(150, 740), west), (west, seen(170, 460), north_west), (north_west, seen(530, 320), north),
                (north_east, seen(1440, 470), east), (east, seen(1420, 750), south_east), (north, seen(1030, 300), north_east)):
        land.road(way, plates, thick=.14, gone=.18)
    land.settle((mouth, lift, glass_field, listening_post, stair, hanging_yard, kiln, reactor, signal))
    land.outlined(lambda: clutter(land, is_firm))
    for at in land.scattered(300, keep=is_firm):
        land.grass(at, .5)

    land.dweller("rcr", .3, (seen(425, 606), seen(560, 606)), speed=.55, rest=4, enemy=False)
    land.dweller("drifterstalker", .4, (seen(900, 312), seen(1150, 322)), speed=.4, rest=4)
    land.flyer("watcher", .4, seen(1040, 520), 1.2, .7)
    land.flyer("watcher", .34, seen(520, 220), .9, .55)
    for at in ((100, 460), (500, 500), (500, 800), (520, 200), (1540, 620), (1050, 900), (1050, 200)):
        land.air("Motes", seen(*at))
    return land.as_model(keeper="pilgrimhighdead")


def clutter(land, is_firm):
    for at in land.scattered(150, .15, keep=is_firm):
        land.crystals(at, land.luck.uniform(.2, .55))
    for at in land.scattered(160, .05, keep=is_firm):
        land.stone(at, land.luck.uniform(.05, .15))


def mouth(land):
    block(land, 0, .05, 1.3, .6, .08, OLD[1])
    arch(land, 0, .15, .52, .1, OLD, start=-30, end=210, steps=9, z=.4)
    for radius, y, colour in ((.47, .15, SEAM), (.38, .13, GLARE), (.35, .11, ABYSS)):
        land.loft((0, y, .42), (0, y - .02, .42), [(0, radius, radius), (1, radius, radius)], colour, 11)
    for side in (-1, 1):
        land.crystals(Vector((side * .7, -.1, 0)), .55)
    land.air("Scar", (0, 0, .4))


def lift(land):
    for side in (-1, 1):
        pylon(land, side * .3, .15, 1.0, arms=False)
    block(land, 0, .15, .8, .14, .08, RUST, z=.95)
    beam(land, (0, .15, .95), (0, .15, .6), .012, HOLE)
    block(land, 0, .12, .32, .3, .28, PALE, z=.34)
    block(land, 0, -.03, .2, .02, .08, ALARM, z=.46)
    crates(land, -.5, -.35)


def glass_field(land):
    for x, y, size in ((0, .2, 1.0), (-.48, -.05, .6), (.45, -.1, .7), (0, -.42, .35)):
        land.crystals(Vector((x, y, 0)), size, 5, GLASS)


def listening_post(land):
    dish(land, .22, .2, .42, .5)
    house(land, -.4, -.1, .42, .32, .24, STEEL)
    dish(land, .4, -.4, .17, .2)


def stair(land):
    for step in range(6):
        block(land, -.55 + step * .19, 0, .2, .5, .1 + step * .11, OLD[0])
    for y in (-.2, .2):
        block(land, .44, y, .07, .07, .3, OLD[1], z=.65)
    block(land, .44, 0, .14, .6, .06, ROBE, z=.95)
    for x in (-.5, 0):
        beam(land, (x, -.38, 0), (x, -.38, .55), .015, IRON)
        block(land, x + .08, -.38, .15, .02, .26, ROBE, z=.27)


def hanging_yard(land):
    crane(land, -.5, .2, .85, .6)
    for x, y, z, turn, colour in ((.4, .1, .55, 25, STEEL), (.2, -.3, .25, -20, RUST), (-.3, -.35, 0, 0, PALE), (.55, .3, .12, 10, PALE)):
        with land.at((x, y, z), (turn / 2, turn, turn)):
            block(land, 0, 0, .4, .2, .19, colour)


def kiln(land):
    land.loft((-.1, .1, 0), (-.1, .1, .85), [(0, .5, .5), (.3, .46, .46), (.65, .2, .2), (.9, .15, .15), (1, .18, .18)], [IRON, RUST, IRON], 9)
    block(land, -.1, -.36, .22, .08, .18, EMBER)
    tower(land, .5, .1, .14, .5, IRON)
    land.air("Smoke", (-.1, .1, .88))


def reactor(land):
    land.loft((-.28, .2, 0), (-.28, .2, .8), [(0, .38, .38), (.4, .27, .27), (.7, .23, .23), (1, .27, .27)], PALE, 11)
    land.loft((-.28, .2, .78), (-.28, .2, .81), [(0, .21, .21), (1, .21, .21)], lamp("#7FD8F0", .8), 11)
    tower(land, .35, -.05, .3, .5, OLD[0], OLD[1], PALE)
    beam(land, (-.3, -.25, .08), (.2, -.35, .08), .05, STEEL, 6)


def signal(land):
    pylon(land, 0, .15, 1.05)
    land.ball((0, .15, 1.08), .07, ALARM)
    keep(land, -.45, -.1, .24, .25, OLD[0])
    dish(land, .45, -.1, .2, .25)
