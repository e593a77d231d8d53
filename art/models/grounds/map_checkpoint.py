"""World 1: the ninth checkpoint. Its barrier is down, and nobody has come to open it."""
from ..kit.paint import mixed
from .landmarks import beam, block
from .map_oldroad import RUSTY, STRIPE, colony_ring, rail, roadside
from .works import BLUE, HOLE, IRON, LAMPLIGHT, OCHRE, PALE, RUST, WINDOW, barrels, floodlight, lorry, railing


def model():
    land = roadside(scenery, 31, (-.4, 1.5, 4.6), number)
    land.air("Dust", (-9, 4.8, .6), (-9, -3.9, .2))
    land.air("Fireflies", (1.1, 4.2, .9))
    return land.as_model()


def number(land):
    """Painted over both tracks, for those who come from above."""
    worn = mixed(STRIPE, land.colour["dust"], .3)
    ring = [(-.55, .95), (-.25, 1.2), (.25, 1.2), (.55, .95), (.55, .25), (.25, 0), (-.25, 0), (-.55, .25)]
    for (x, y), (far, high) in zip(ring, ring[1:] + ring[:1]):
        land.stripe((1.9 + x, y - .4), (1.9 + far, high - .4), .2, worn, .052)
    land.stripe((2.45, .1), (2.2, -1.25), .2, worn, .052)
    for x in (.5, 3.4):
        land.stripe((x, -1.9), (x, 1.6), .12, worn, .052)


def scenery(land):
    colony_ring(land, (-6.4, 4.6, -.1), 1.9)
    block(land, -1.5, 4.6, 1.9, 1.0, 1.0, PALE)
    block(land, -1.5, 4.6, 2.2, 1.25, .14, RUST, z=1.0)
    for i in range(5):
        beam(land, (-2.5 + i * .5, 4.0, 1.15), (-2.5 + i * .5, 5.2, 1.15), .03, mixed(RUST, IRON, .5))
    beam(land, (-.8, 4.9, 1.1), (-.8, 4.9, 1.9), .03, IRON)
    block(land, -1.5, 4.08, 1.3, .03, .38, WINDOW, z=.46)
    for x in (-1.85, -1.2):
        beam(land, (x, 4.05, .46), (x, 4.05, .84), .03, IRON)
    block(land, -.35, 4.08, .3, .03, .7, HOLE)
    land.glow((-1.5, 3.7, 0), 1.7, LAMPLIGHT, .45)
    block(land, .35, 4.0, .3, .3, .62, IRON)
    for i in range(7):
        beam(land, (.35 + i * .38, 4.0, .52 + i * .035), (.73 + i * .38, 4.0, .555 + i * .035), .055, (PALE, RUST)[i % 2])
    for row, count in ((0, 6), (1, 5)):
        for i in range(count):
            land.ball((-4.7 + (i + row * .5) * .34, 4.0, .1 + row * .17), (.2, .15, .11), land.varied(OCHRE, .2), rough=.06, seed=i)
    floodlight(land, 1.2, 4.5, 1.5)
    lorry(land, (2.5, 5.1, -.05), (0, 0, 176), BLUE, .7)
    barrels(land, -3.1, 4.1, 2)
    rail(land)
    railing(land, -4, 0, 5.6, .9, .3, RUSTY)
    land.boulders([(9.6, 5.4, 1.0, 2.4), (8.3, 6.5, .7, 2.3), (-9.6, 5.5, .9, 1.8), (10.6, 4.4, .8, 1.7)])
    land.rubble(34)
    land.pillars([(-8.7, -5.8, .8, 3.0), (8.5, -5.9, .9, 3.1), (-9.4, -5.5, .9, 2.4), (9.2, -5.6, 1.0, 2.6), (1.2, -6.6, .7, 1.0), (10.6, -5.2, .8, 3.0)])
    land.tear_crystals()
