"""World 1: a bench of the quarry. The wheel ate the hill as far as the tunnel."""
import math
import random

from ..kit.ground import rough
from ..kit.paint import mixed, paint
from .landmarks import arch, beam, block
from .site import Site
from .works import CONCRETE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, WINDOW, barrels, floodlight, truss

LIGHT = {"sun": "FFEBD0", "sunStrength": 1.0, "sky": "869CC0", "ground": "4A4460", "haze": "B4B8C0", "depth": "24404C",
         "leftTint": "928472", "rightTint": "6E7288"}
COLOURS = {"dust": "#8E897C", "earth": "#827A6C", "low": "#74685E", "dark": "#4E4C56", "rim": "#A39C8C", "stone": "#8E887E",
           "wall": ("#77727A", "#B0A590", "#8A8280", "#B8AC94", "#948A82", "#BDB29A"),
           "deep": ("#8A8078", "#9A9080", "#6E6C74", "#5E6472", "#4A5A6A", "#3A5262"), "grass": ("#8A9C80", "#A8A880")}


def model():
    land = bench(scenery)
    for side in (-.42, .42):  # the excavator came this way
        for i in range(30):
            x, y = 6.4 - i * .24 + side * .35, -3.6 + i * .24 + rough(i * .12, 5) * .7 + side
            if abs(y + .6) > .75 and y < 3.6:
                land.stripe((x - .10, y - .10), (x + .10, y + .10), .1, mixed(land.soil(x, y), land.colour["dark"], .42), .008)
    land.air("Dust", (1.2, 4.0, .3), (-9, 4.0, .4))
    land.air("Fumes", (-1.75, 4.4, 1.2), size=.8)
    land.air("Ripples", (-4.5, -6.0, -1.45), (3.5, -6.0, -1.45), (7, -6, -1.45))
    return land.as_model()


def bench(scenery, seed=52):
    land = Site(LIGHT, COLOURS, seed, far=5.0)
    land.shelf(behind=.6)
    land.chasm()
    land.lake(-8, -4, -1.5, paint("#4C8C8C"), paint("#356A78"))
    wall = land.colour["wall"]
    for step in range(3):
        z = step * .62
        land.cliff(lambda x: land.back(x) + step * .55, [(z - .05, -.06), (z + .3, 0), (z + .33, .05), (z + .62, .08), (z + .63, .9)],
                   [wall[0], wall[1], wall[2], wall[5]], columns=30)
    rails(land)
    land.outlined(lambda: scenery(land))
    land.pebbles(46)
    land.grass(16, keep=lambda x, y: y < 4.8)
    return land


def rails(land):
    """Out of the tunnel and along the bench, nearly buried."""
    def at(t, side):
        turn = min(t / 5, math.pi / 2)
        return -4.2 + 5 - (5 + side) * math.cos(turn) + max(0, t - 2.5 * math.pi), 4.4 - (5 + side) * math.sin(turn)

    ballast(land, at)
    for i in range(42):
        t = i * .45
        if land.luck.random() > .18:
            land.stripe(at(t, -.55), at(t, .55), .17, mixed(land.soil(*at(t, 0)), paint("#4A3E3A"), land.luck.uniform(.45, .75)), .018)
        for side in (-.36, .36):
            land.stripe(at(t, side), at(t + .46, side), .085, paint("#686064"), .028)
            land.stripe(at(t, side - .02), at(t + .46, side - .02), .03, paint("#9C9894"), .038)


def ballast(land, at):
    """The bed of crushed stone, and how far the years have strewn it."""
    luck, dark = random.Random(7), land.colour["dark"]
    edge = [(luck.uniform(.72, .95), luck.uniform(.72, .95)) for _ in range(48)]
    for i, ((a, b), (c, d)) in enumerate(zip(edge, edge[1:])):
        t = i * .42
        land.flat([at(t, -a), at(t + .42, -c), at(t + .42, d), at(t, b)], .0, land.varied(mixed(land.soil(*at(t, 0)), dark, .3), .03))
    for _ in range(720):
        far = luck.gauss(0, .62)
        x, y = at(luck.uniform(0, 20), far)
        land.trodden(luck, x, y, luck.uniform(.045, .12) / (1 + max(0, abs(far) - .8)), .008, (.3, .7))


def scenery(land):
    block(land, -4.2, 5.0, 2.5, 1.0, 1.55, CONCRETE)
    land.loft((-4.2, 4.47, .3), (-4.2, 4.6, .3), [(0, .85, .85), (1, .85, .85)], HOLE, 14)
    arch(land, -4.2, 4.45, .92, .13, (PALE, CONCRETE), start=-20, end=200, steps=9, z=.3)
    excavator(land)
    floodlight(land, -6.2, 4.2, 1.3)
    for x, y, z, turn in ((-7.4, 4.3, 0, 6), (-8.3, 4.2, 0, -8), (-7.9, 4.3, .5, 14), (8.6, 4.3, 0, 10), (9.5, 4.1, 0, -12), (-1.6, -5.6, -1.6, 20)):
        with land.at((x, y, z), (0, 0, turn)):
            block(land, 0, 0, .8, .6, .5, land.varied(land.colour["wall"][3], .1))
    barrels(land, -2.7, 4.2, 2)
    land.rubble(40, size=(.1, .26))
    land.pillars([(-8.9, -6.0, .9, 2.4), (8.8, -6.1, .9, 2.6)])
    land.tear_crystals()


def excavator(land):
    for y in (4.25, 4.8):
        land.plate([(-1.9, .2), (-1.75, .4), (.05, .4), (.2, .2), (.05, 0), (-1.75, 0)], .3, IRON, middle=y, bevel=.03)
    for i in range(5):
        beam(land, (-1.6 + i * .375, 4.07, .2), (-1.6 + i * .375, 4.2, .2), .12, STEEL, 7)
    block(land, -.95, 4.5, 1.7, .8, .62, OCHRE, z=.45)
    block(land, -1.75, 4.5, .6, .9, .5, RUST, z=.75)
    block(land, -.3, 4.15, .5, .4, .42, PALE, z=.85)
    block(land, -.28, 3.95, .36, .03, .18, WINDOW, z=1.02)
    truss(land, (-.3, 4.5, .9), (2.1, 4.5, 1.15), .42, OCHRE, thick=.055)
    truss(land, (-.9, 4.5, 1.0), (-.5, 4.5, 2.1), .4, OCHRE, .1)
    for end in ((1.9, 4.5, 1.35), (-1.9, 4.5, 1.25)):
        beam(land, (-.5, 4.5, 2.1), end, .018, IRON)
    land.moving("bucketwheel", (2.1, 4.2, 1.1))
