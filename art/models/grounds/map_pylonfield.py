"""World 1: the line that fed the pumps. It still hums, and what is small comes to it in the evening."""
from ..kit.ground import rough
from ..kit.motion import smooth
from ..kit.paint import lamp, mixed, paint
from .landmarks import beam, block
from .map_drypumps import COLOURS, LIGHT
from .site import Site
from .works import BLUE, CONCRETE, HOLE, IRON, OCHRE, PALE, RUST, STEEL, barrels

CABLE, ALARM = paint("#4E4A52"), lamp("#FF5A3A", .8)


def model():
    land = Site(LIGHT, COLOURS | {"dust": "#908A78", "earth": "#8A8264", "low": "#7C7450"}, seed=43)
    land.plain(-8.2, 8.8)
    for middle, outline in land.cells(-3.6, 3.6, .42, .02, .7):
        if rough(middle.x * .3, middle.y * .5, 5) + .1 > smooth(1.0, 4.0, abs(middle.y)) * .8:
            land.flat(outline, .008, land.varied(mixed(land.soil(*middle), paint("#A8A488"), .3), .05))
    fallen_cable(land)
    for x in range(-10, 11, 4):
        land.glow((x, -7.6, 0), 4.2, paint("#3E3444"), .7)
    land.outlined(lambda: scenery(land))
    land.pebbles(24)
    land.grass(110, size=(.8, 1.5))
    land.air("Sparks", (3.1, 3.8, .2), (-2.0, 4.3, 1.1))
    land.air("Dust", (-9, 4.4, .5), (-8, -4.4, .2))
    return land.as_model()


def fallen_cable(land):
    """Across the lane; the ground around it has been burnt."""
    points = [(3.3, 3.7), (2.9, 2.6), (3.5, 1.5), (3.0, .4), (2.2, -.6), (2.6, -1.8), (2.1, -2.9), (2.5, -4.2)]
    for (x, y), (far, low) in zip(points, points[1:]):
        land.glow(((x + far) / 2, (y + low) / 2, 0), .8, land.colour["dark"], .35)
        land.stripe((x, y), (far, low), .09, mixed(CABLE, land.colour["dark"], .3), .026)
        land.stripe((x, y + .02), (far, low + .02), .03, paint("#8A868C"), .034)


def scenery(land):
    masts = ((-9.9, 5.2, 2.1), (-3.6, 4.7, 1.75), (1.7, 5.0, 1.8))
    for x, y, high in masts:
        mast(land, (x, y, 0), high)
    for (x, y, high), (right, far, tall) in zip(masts, masts[1:]):
        for share, wide in ((.66, .72), (.66, -.72), (.86, .46), (.86, -.46)):
            cable(land, (x + wide, y, high * share), (right + wide, far, tall * share), .5)
    with land.at((8.6, 5.0, .1), (0, -68, 14)):  # the next one lies; its cable is the one on the lane
        mast(land, (0, 0, 0), 2.0)
    with land.at((-7.2, -5.6, .1), (0, 78, 6)):
        mast(land, (0, 0, 0), 2.4)
    for x, size in ((-.9, 1.0), (.0, .8), (-6.0, 1.0)):
        transformer(land, x, 4.3, size)
    block(land, -1.9, 5.5, 1.5, .8, .9, CONCRETE)
    block(land, -1.9, 5.5, 1.7, 1.0, .12, RUST, z=.9)
    block(land, -2.2, 5.08, .34, .03, .6, HOLE)
    block(land, -1.5, 5.07, .3, .03, .26, OCHRE, z=.4)
    barrels(land, 3.2, 4.4, 2)
    for i in range(14):  # a fence, as far as it stands
        x = -11.5 + i * 1.7
        with land.at((x, -5.0, 0), (land.luck.uniform(-8, 8), land.luck.uniform(-14, 14), 0)):
            beam(land, (0, 0, 0), (0, 0, .5), .04, RUST)
        if i % 5 not in (2, 3):
            for high in (.22, .42):
                beam(land, (x, -5.0, high), (x + 1.7, -5.0, high - .05), .014, CABLE, 3)
    land.boulders([(-8.6, -6.9, 1.0, 1.0), (8.8, -7.0, 1.1, 1.2), (10.6, 4.6, .7, 1.5)])
    land.rubble(22)
    land.tear_crystals()


def mast(land, at, high):
    with land.at(at):
        for dx in (-.34, .34):
            block(land, dx, 0, .3, .34, .12, CONCRETE)
            beam(land, (dx, 0, .1), (dx * .15, 0, high), .055, STEEL)
        for k in range(5):
            low, top = high * k / 5.5, high * (k + 1) / 5.5
            side = (-1) ** k
            beam(land, (side * .34 * (1 - .85 * k / 5.5), 0, low + .1), (-side * .34 * (1 - .85 * (k + 1) / 5.5), 0, top + .1), .032, IRON)
        for share, wide in ((.7, .78), (.9, .5)):
            land.plate([(-wide, share * high), (0, share * high + .16), (wide, share * high), (0, share * high + .05)], .07, STEEL, bevel=0)
            for side in (-1, 1):
                for drop in (.03, .09):
                    beam(land, (side * wide * .93, 0, share * high - drop), (side * wide * .93, 0, share * high - drop - .035), .055, PALE, 6)


def cable(land, start, end, sag):
    points = [tuple(a + (b - a) * i / 7 for a, b in zip(start[:2], end[:2])) + (
        start[2] + (end[2] - start[2]) * i / 7 - sag * 4 * (i / 7) * (1 - i / 7),) for i in range(8)]
    for a, b in zip(points, points[1:]):
        beam(land, a, b, .016, CABLE, 3)


def transformer(land, x, y, size):
    with land.at((x, y, 0), scale=size):
        block(land, 0, 0, .7, .5, .12, CONCRETE)
        block(land, 0, 0, .56, .4, .46, BLUE, z=.1)
        for i in range(5):
            block(land, -.2 + i * .1, -.22, .05, .08, .34, IRON, z=.15)
        for dx in (-.16, 0, .16):
            land.loft((dx, 0, .55), (dx, 0, .82), [(0, .05, .05), (.3, .07, .07), (.5, .04, .04), (.7, .06, .06), (1, .03, .03)], PALE, 7)
        block(land, .2, -.24, .08, .03, .06, ALARM, z=.46)
