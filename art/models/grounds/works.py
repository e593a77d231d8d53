"""The industrial belt from close by: what battlefields are furnished with. Duller than on the world maps, because units stand before it."""
import math

from mathutils import Vector

from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import beam, block

CONCRETE, PALE, STEEL, IRON = paint("#94938A"), paint("#ADA896"), paint("#74868A"), paint("#454C56")
RUST, OCHRE, BLUE, HOLE = paint("#8F6048"), paint("#B08F4C"), paint("#527C88"), paint("#1F1E2A")
WINDOW, LAMPLIGHT = lamp("#E0B060", .85), paint("#E8C080")


def disc(land, x, y, z, radius, high, colour, sides=16):
    land.loft((x, y, z), (x, y, z + high), [(0, radius, radius), (1, radius, radius)], colour, sides)


def hoop(land, middle, radius, thick, colour, steps=14, start=0, end=360):
    """Upright, facing the viewer."""
    points = [Vector(middle) + Vector((math.cos(a), 0, math.sin(a))) * radius
              for a in (math.radians(start + (end - start) * i / steps) for i in range(steps + 1))]
    for a, b in zip(points, points[1:]):
        beam(land, a, b, thick, colour)


def truss(land, start, end, wide, colour, narrow=None, thick=.04):
    """Two chords and the zigzag between them."""
    start, end = Vector(start), Vector(end)
    side = (end - start).cross(Vector((0, 1, 0))).normalized()
    narrow = wide if narrow is None else narrow
    bays = max(2, round((end - start).length / (wide + narrow) * 2.2))

    def chord(share, way):
        return start.lerp(end, share) + side * way * (wide + (narrow - wide) * share) / 2

    for way in (-1, 1):
        beam(land, chord(0, way), chord(1, way), thick, colour)
    for i in range(bays):
        beam(land, chord(i / bays, (-1) ** i), chord((i + 1) / bays, -(-1) ** i), thick * .62, darker(colour, .12))


def pylon(land, at, high, turn=(0, 0, 0), colour=STEEL):
    with land.at(at, turn):
        truss(land, (0, 0, 0), (0, 0, high), high * .28, colour, .08)
        for share, wide in ((.68, .3), (.85, .2)):
            land.plate([(-wide * high, share * high), (0, share * high + .13), (wide * high, share * high)], .05, colour, bevel=0)


def pipe(land, points, radius, colour=STEEL, flange=RUST, every=1.7):
    points = [Vector(p) for p in points]
    for a, b in zip(points, points[1:]):
        count, along = max(1, round((b - a).length / every)), (b - a).normalized() * .05
        # In lengths: the shadows on one long thin face would take thousands of pieces.
        land.loft(a, b, [(i / count, radius, radius) for i in range(count + 1)], colour, 8)
        for i in range(count):
            at = a.lerp(b, (i + .5) / count)
            beam(land, at - along, at + along, radius * 1.22, flange, 8)
    for bend in points[1:-1]:
        land.ball(bend, radius * 1.25, colour)


def tank(land, x, y, radius, high, colour=PALE, band=RUST, roof=STEEL, z=0.0):
    rings = ((0, 1.04), (.08, 1.04), (.09, 1), (.55, 1), (.72, 1), (.97, 1), (1, 1.04), (1 + .28 * radius / high, .15))
    land.loft((x, y, z), (x, y, z + high), [(share, radius * wide, radius * wide) for share, wide in rings],
              [IRON, IRON, colour, band, colour, IRON, roof], 14)
    truss(land, (x - radius * .35, y - radius * .97, z), (x - radius * .35, y - radius * .97, z + high), .16, IRON, thick=.02)


def chimney(land, x, y, radius, high, colour=CONCRETE, band=RUST):
    land.loft((x, y, 0), (x, y, high), [(s, radius * (1 - .35 * s), radius * (1 - .35 * s)) for s in (0, .55, .67, .79, .91, 1)],
              [colour, band, colour, band, IRON], 10)
    disc(land, x, y, high, radius * .5, .01, HOLE, 10)


def hall(land, x, y, wide, deep, high, wall=CONCRETE, roof=RUST, lit=.3):
    """A shed under a saw-toothed roof."""
    block(land, x, y, wide, deep, high, wall)
    block(land, x, y, wide + .06, deep + .06, .16, darker(wall))
    teeth = max(1, round(wide / .8))
    for i in range(teeth):
        left, long = x - wide / 2 + i * wide / teeth, wide / teeth
        land.plate([(left, high), (left + long * .85, high + .36), (left + long, high)], deep + .12, land.varied(roof, .1), middle=y, bevel=.015)
        for share in (.3, .7):
            block(land, left + long * share, y - deep / 2, long * .26, .04, high * .4, WINDOW if land.luck.random() < lit else HOLE, z=high * .42)


def container(land, at, turn, colour, size=1.0):
    with land.at(at, turn, size):
        block(land, 0, 0, 1.3, .55, .55, colour)
        for i in range(6):
            land.plate([(-.55 + i * .2, .04), (-.55 + i * .2, .565), (-.47 + i * .2, .565), (-.47 + i * .2, .04)], .58, darker(colour, .18), bevel=0)


def lorry(land, at, turn, colour, size=1.0):
    with land.at(at, turn, size):
        block(land, 0, 0, 2.1, .5, .12, IRON, z=.2)
        container(land, (-.38, 0, .32), (0, 0, 0), RUST if colour != RUST else STEEL, 1.08)
        land.plate([(.42, .28), (.42, .92), (.82, .92), (.95, .62), (1.15, .56), (1.15, .28)], .62, colour, bevel=.04)
        land.plate([(.55, .62), (.55, .84), (.81, .84), (.92, .62)], .64, HOLE, bevel=0)
        for x in (-.8, -.38, .78):
            beam(land, (x, -.34, .18), (x, .34, .18), .2, HOLE, 8)
            beam(land, (x, -.36, .18), (x, -.3, .18), .09, STEEL, 6)


def barrels(land, x, y, count, z=0.0):
    for i in range(count):
        at = Vector((x + i * .3, y + land.luck.uniform(-.14, .14), z))
        colour = land.luck.choice((RUST, BLUE, STEEL))
        land.loft(at, at + Vector((0, 0, .38)), [(s, .14, .14) for s in (0, .4, .6, 1)], [colour, darker(colour), colour], 8)


def railing(land, left, right, y, z=0.0, gone=.25, colour=STEEL):
    for i in range(round((right - left) / .8)):
        x = left + i * .8
        if land.luck.random() > gone:
            beam(land, (x, y, z), (x, y, z + .36), .035, IRON)
            beam(land, (x, y, z + .33), (x + .8, y, z + (.33 if land.luck.random() > gone else .05)), .03, colour)


def floodlight(land, x, y, high, light=WINDOW, pool=LAMPLIGHT):
    beam(land, (x, y, 0), (x, y, high), .05, IRON, 6)
    block(land, x, y - .08, .46, .14, .22, IRON, z=high)
    for dx in (-.11, .11):
        block(land, x + dx, y - .16, .16, .03, .13, light, z=high + .05)
    land.glow((x, y - 1.0, 0), 2.0, pool, .4)


def chevrons(land, left, right, y, deep, colour, z=.018):
    """What is left of a warning stripe."""
    for i in range(round((right - left) / .6)):
        x = left + i * .6
        if land.luck.random() > .15:
            land.flat([(x, y), (x + .3, y), (x + .3 + deep, y + deep), (x + deep, y + deep)], z, mixed(colour, land.colour["dust"], land.luck.uniform(.2, .6)))


def embankment(land, y, down, colour, every=2.3):
    """A built edge before the lane: a kerb, a wall below it, buttresses."""
    for i in range(round(24 / every)):
        x = -12 + (i + .5) * every
        block(land, x, y - .1, every - .04, .44, .26, land.varied(colour, .08), z=-.17)
        block(land, x, y, every, .3, down, land.varied(darker(colour, .35), .08), z=-down - .15)
        land.plate([(y - .7, -down - .15), (y - .28, -.2), (y, -.2), (y, -down - .15)], .4, darker(colour, .22), middle=x - every / 2, across='x')
