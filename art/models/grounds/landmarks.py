"""What the regions of the world maps are built from. A landmark is about 1.5 wide and 1.1 high, around the origin."""
import math

from ..kit.paint import lamp, mixed, paint

CONCRETE, PALE, STEEL, IRON = paint("#A9A595"), paint("#C6BFA8"), paint("#7D9092"), paint("#4A525A")
RUST, OCHRE, TEAL, HOLE = paint("#A5674A"), paint("#C4A052"), paint("#4F8D90"), paint("#1B1A26")
ALARM, WINDOW = lamp("#FF3A2A"), lamp("#FFD98A", .8)


def block(land, x, y, wide, deep, high, colour, z=0.0):
    land.plate([(x - wide / 2, z - .02), (x - wide / 2, z + high), (x + wide / 2, z + high), (x + wide / 2, z - .02)], deep, colour, middle=y,
               bevel=min(.025, wide / 5, high / 3))


def beam(land, start, end, thick, colour, sides=4):
    land.loft(start, end, [(0, thick, thick), (1, thick, thick)], colour, sides)


def house(land, x, y, wide, deep, high, roof=RUST, wall=CONCRETE, light=WINDOW):
    block(land, x, y, wide, deep, high, wall)
    land.plate([(y - deep * .6, high), (y, high + deep * .38), (y + deep * .6, high)], wide * 1.12, roof, middle=x, bevel=.015, across='x')
    count = max(1, round(wide / .2))
    for i in range(count):
        block(land, x + (i - (count - 1) / 2) * .17, y - deep / 2, .08, .02, .09, light if land.luck.random() < .6 else HOLE, z=high * .4)


def tower(land, x, y, radius, high, colour=CONCRETE, band=RUST, cap=STEEL, z=0.0, sides=9):
    land.loft((x, y, z - .02), (x, y, z + high), [(share, radius * wide, radius * wide) for share, wide in
                                                  ((0, 1.08), (.55, 1), (.56, 1.05), (.68, 1.05), (.69, 1), (.85, 1), (.95, .7), (1, .2))],
              [colour, band, band, band, colour, cap, cap], sides)


def keep(land, x, y, wide, high, colour=CONCRETE):
    """A square tower from which somebody watches."""
    block(land, x, y, wide, wide, high, colour)
    block(land, x, y, wide * 1.3, wide * 1.3, .15, IRON, z=high)
    block(land, x, y - wide * .65, wide * .9, .02, .04, ALARM, z=high + .06)
    block(land, x, y, wide * 1.45, wide * 1.45, .04, RUST, z=high + .16)


def pylon(land, x, y, high, lean=0.0, arms=True):
    with land.at((x, y, 0), (0, lean, 0)):
        for dx, dy in ((-.13, -.08), (.13, -.08), (0, .13)):
            beam(land, (dx, dy, -.02), (dx * .12, dy * .12, high), .02, IRON)
        for share in (.25, .5):
            wide = .13 * (1 - share)
            beam(land, (-wide, -.06, high * share), (wide, -.06, high * (share + .1)), .014, STEEL)
        for share, wide in ((.72, .26), (.88, .18)) if arms else ():
            beam(land, (-wide, 0, high * share), (wide, 0, high * share), .02, PALE)


def truck(land, x, y, turn, colour, roll=0.0, z=0.0):
    with land.at((x, y, z), (roll, 0, turn)):
        block(land, -.09, 0, .42, .22, .2, colour, z=.08)
        block(land, .22, 0, .16, .21, .15, PALE, z=.08)
        block(land, .25, 0, .11, .22, .04, HOLE, z=.16)
        for along in (-.2, .2):
            beam(land, (along, -.125, .06), (along, .125, .06), .06, HOLE, 7)


def arch(land, x, y, radius, thick, colours, start=0, end=180, steps=7, z=0.0):
    def on(degrees):
        return x + radius * math.cos(math.radians(degrees)), y, z + radius * math.sin(math.radians(degrees))
    for i in range(steps):
        land.loft(on(start + (end - start) * i / steps), on(start + (end - start) * (i + .97) / steps), [(0, thick, thick * 1.3), (1, thick, thick * 1.3)],
                  colours[i % len(colours)], up=(0, 1, 0))


def basin(land, x, y, radius, filling):
    land.loft((x, y, -.02), (x, y, .13), [(0, radius, radius), (1, radius, radius)], CONCRETE, 11)
    land.loft((x, y, .1), (x, y, .14), [(0, radius * .82, radius * .82), (1, radius * .82, radius * .82)], filling, 11)
    beam(land, (x, y, .17), (x + radius * .8, y - radius * .5, .17), .022, RUST)


def dish(land, x, y, radius, high):
    land.loft((x, y, 0), (x, y, high), [(0, radius * .4, radius * .4), (1, .04, .04)], STEEL, 6)
    with land.at((x, y, high), (28, -30, 0)):
        land.loft((0, 0, 0), (0, 0, radius * .4), [(0, .05, .05), (.5, radius * .72, radius * .72), (1, radius, radius)], [STEEL, PALE], 10)
        land.spike((0, 0, 0), (0, 0, radius * 1.2), .04, IRON)


def crane(land, x, y, high, reach):
    pylon(land, x, y, high, arms=False)
    beam(land, (x - reach * .3, y, high - .06), (x + reach, y, high + .04), .032, OCHRE)
    beam(land, (x + reach * .9, y, high), (x + reach * .9, y, high * .55), .01, HOLE)
    block(land, x + reach * .9, y, .22, .14, .13, RUST, z=high * .55 - .13)


def crates(land, x, y):
    block(land, x, y, .17, .15, .13, TEAL)
    block(land, x + .17, y - .07, .13, .13, .1, OCHRE)


def wall(land, wide, high, gates, spill):
    """A dam, and what comes through its gates."""
    land.plate([(-.22, -.02), (-.08, high), (.14, high), (.2, -.02)], wide, CONCRETE, bevel=.03, across='x')
    for i in range(gates):
        x = (i - (gates - 1) / 2) * wide / (gates + .8)
        land.plate([(-.5, -.01), (-.42, .05), (-.26, .1), (-.12, high * .8), (0, high * .8), (0, -.01)], .17, spill, middle=x, bevel=.01, across='x')
        block(land, x, -.03, .24, .2, .1, mixed(RUST, IRON, .3), z=high * .85)
