"""World 1's stronghold: the toll gates at dusk, walled up into a fort. The tear has eaten its right wing."""
from ..kit.ground import rough
from ..kit.motion import smooth
from ..kit.paint import darker, mixed, paint
from .landmarks import beam, block
from .site import Site
from .works import BLUE, CONCRETE, HOLE, IRON, LAMPLIGHT, OCHRE, PALE, RUST, WINDOW, barrels, chevrons, container, embankment, floodlight, lorry, railing

LIGHT = {"sun": "FFD2A8", "sunStrength": .95, "sky": "8494C4", "ground": "503A58", "haze": "B07868", "depth": "1C1E34",
         "leftTint": "968470", "rightTint": "6C6E8C"}
COLOURS = {"dust": "#7A8080", "earth": "#747876", "low": "#6A6260", "dark": "#484650", "rim": "#948C80", "stone": "#7C7874",
           "wall": ("#4E4E5C", "#857868", "#5B5663", "#8F7F6A", "#655E68", "#A39A80"), "grass": ("#8A8C6C", "#A09870")}
SAND, MARKING = paint("#94866E"), paint("#B4AE9C")


def model():
    land = Site(LIGHT, COLOURS, seed=63, edge=-4.2)
    land.plain(-4.3, 9, colour=lambda x, y: mixed(land.soil(x, y), SAND, .7 * smooth(.1, .6, rough(x * .25, y * .5, 2) + abs(y) * .05)), vary=.025)
    markings(land)
    for x, y, heading in ((5.0, 4.0, -110), (6.4, 3.9, -60), (-3, -4.1, 60)):
        land.fissure(x, y, heading, 2.0, .07)
    land.outlined(lambda: scenery(land))
    land.pebbles(18)
    land.air("Candles", (-8.2, 4.1, .1))
    land.air("Fireflies", (8, 4.2, 1.3), (-1, 4.0, .6))
    land.air("Fumes", (-2.6, -4.8, -.5))
    return land.as_model()


def markings(land):
    def worn():
        return mixed(MARKING, land.colour["dust"], land.luck.uniform(.35, .7))

    for i in range(12):
        x = -12 + i * 2
        for y in (-1.15, 1.15):
            land.stripe((x, y), (x + 1.1, y), .11, worn())
        for y in (-3.4, 3.2):
            land.stripe((x, y), (x + 1.96, y), .09, mixed(worn(), OCHRE, .4))
    for y in (-2.3, 0, 2.2):
        land.flat([(1.2, y - .1), (2.5, y - .1), (2.4, y - .38), (3.3, y), (2.4, y + .38), (2.5, y + .1), (1.2, y + .1)], .018, worn())
    chevrons(land, -4.4, 2.2, 3.55, .35, OCHRE)


def scenery(land):
    gates(land)
    for x, high in ((-5.0, 1.9), (2.9, 2.0), (-9.2, 1.7)):
        watchtower(land, x, high)
    for left, right, high in ((-12, -5.4, 1.15), (7.9, 12, 1.0)):
        block(land, (left + right) / 2, 4.7, right - left, .5, high, darker(CONCRETE, .15))
        for i in range(round((right - left) / .6)):
            block(land, left + .3 + i * .6, 4.42, .5, .06, high * land.luck.uniform(.7, 1.25), land.varied(land.luck.choice((RUST, IRON, BLUE)), .1))
    for x, y, z, turn in ((3.9, 5.2, .1, (10, 30, 20)), (7.3, 5.2, .1, (0, -35, -10)), (4.1, 5.2, 1.4, (30, 20, 40)), (6.7, 5.0, 1.1, (20, -40, 10))):
        with land.at((x, y, z), turn):
            block(land, 0, 0, .8 - z * .3, .45, .55 - z * .2, CONCRETE)
    container(land, (-7.0, 4.05, 0), (0, 0, 4), BLUE, .85)
    barrels(land, 8.2, 4.1, 3)
    embankment(land, -4.3, .7, CONCRETE)
    railing(land, -12, 12, -4.42, .08, .2, RUST)
    for x in (-9.7, -5.1, -.5, 4.1, 8.7):
        land.plate([(x - 1.5, -.8), (x - .5, -1.5), (x - .42, -5), (x + .42, -5), (x + .5, -1.5), (x + 1.5, -.8)], .5, darker(CONCRETE, .5),
                   middle=-4.3, bevel=.05)
        land.glow((x, -4.5, -3.4), 2.8, paint("#242844"), .9)
    lorry(land, (-2.6, -5.0, -.9), (10, 62, -10), RUST, .8)
    floodlight(land, 8.0, 4.3, 1.4)
    land.tear_crystals()


def gates(land):
    block(land, -1.05, 5.0, 7.2, .9, 1.2, darker(CONCRETE, .2))
    for i in range(4):
        x = -3.6 + i * 1.7
        block(land, x, 4.54, 1.2, .05, 1.0, WINDOW if i in (1, 2) else HOLE)
        for k in range(6):
            beam(land, (x - .5 + k * .2, 4.48, .0 if i != 2 else .45), (x - .5 + k * .2, 4.48, 1.0), .04, IRON)
        if i in (1, 2):
            land.glow((x, 3.9, 0), 1.9, LAMPLIGHT, .55)
        if i < 3:
            block(land, x + .85, 4.3, .44, .6, 1.15, PALE)
            block(land, x + .85, 4.0, .3, .03, .22, HOLE, z=.5)
            for k in range(4):
                rise = (.02, .17, .05)[i]
                beam(land, (x + .65 - k * .26, 3.98, .32 + k * rise), (x + .39 - k * .26, 3.98, .32 + (k + 1) * rise), .04, (PALE, RUST)[k % 2])
    block(land, -1.05, 4.75, 7.3, 1.0, .26, RUST, z=1.15)
    for i in range(12):
        x = -4.35 + i * .6
        block(land, x, 4.24, .3, .03, .16, OCHRE, z=1.21)
        land.spike((x, 4.4, 1.4), (x, 4.25, 1.78), .06, IRON)
    block(land, -1.05, 5.0, 2.6, .6, .7, CONCRETE, z=1.4)
    for i in range(5):
        block(land, -2.05 + i * .5, 4.69, .32, .03, .2, WINDOW, z=1.65)


def watchtower(land, x, high):
    land.plate([(x - .62, 0), (x - .45, high - .5), (x + .45, high - .5), (x + .62, 0)], .95, CONCRETE, middle=4.5, bevel=.06)
    block(land, x, 4.5, 1.25, 1.1, .46, IRON, z=high - .5)
    block(land, x, 3.94, .9, .03, .1, WINDOW, z=high - .3)
    land.loft((x, 4.5, high - .04), (x, 4.5, high + .3), [(0, 1.0, .9), (1, .2, .2)], RUST, 4)
    land.moving("banner", (x, 3.97, high - .52), .85)
