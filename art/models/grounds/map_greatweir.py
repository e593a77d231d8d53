"""World 2's stronghold: the apron below the weir. All the water of the Sink comes over it."""
from ..kit.ground import WHITE, rough
from ..kit.paint import darker, mixed, paint
from .landmarks import beam, block
from .map_greensink import COLOURS, DEEP, MOSS, PUDDLE, SHALLOW, bush
from .site import Site
from .works import BLUE, CONCRETE, IRON, OCHRE, PALE, RUST, WINDOW, chevrons, embankment, hoop, railing

LIGHT = {"sun": "E4F0F0", "sunStrength": .86, "sky": "8CA4BC", "ground": "2C4258", "haze": "7CA8B0", "depth": "183840",
         "leftTint": "968674", "rightTint": "6A7288"}
APRON, DAM = paint("#8E8C88"), paint("#848E8E")
FALLING, FOAM = paint("#6CAAB0", .6), paint("#B4D4D4", .6)
GATES = (-10.4, -7.9, -3.6, -1.1, 1.4, 9.4)


def model():
    land = Site(LIGHT, COLOURS, seed=96)
    land.lake(-9, -4, -1.2, SHALLOW, DEEP)
    land.lake(3.8, 5.6, -.25, mixed(SHALLOW, FOAM, .3), SHALLOW)
    land.lake(5.7, 9, 1.45, SHALLOW, DEEP)
    land.plain(-4.2, 3.8, colour=lambda x, y: darker(APRON, .25))
    land.paving(-4.2, 3.8, 2.5, 2.0, lambda x, y: mixed(APRON, land.colour["earth"], .3 + rough(x * .3, y * .3) * .7))
    chevrons(land, -12, 12, 3.2, .3, OCHRE)
    chevrons(land, -12, 12, -3.9, .3, OCHRE)
    for x, y, wide in ((-1.4, 2.6, 1.3), (2.0, 2.8, .7), (5.6, -2.5, 1.1), (-7.4, -2.9, .9)):
        land.puddle(x, y, wide, wide * .3, PUDDLE)
    land.fissure(5.3, 3.7, -100, 2.4, .09)
    land.outlined(lambda: scenery(land))
    for x in GATES:
        fall(land, x, [(5.4, 1.42), (5.15, 1.34), (4.95, .95), (4.8, .3), (4.55, -.22)], 1.6)
        land.glow((x, 3.9, 0), 1.7, paint("#9CC8CC"), .3)
    for x in (-6.25, -1.65, 2.95, 7.55):
        fall(land, x, [(-4.1, -.4), (-4.5, -.46), (-4.75, -.75), (-4.85, -1.2)], 1.0)
    land.air("Fall", *((x, 4.62, 0) for x in GATES[1:5]))
    land.air("Fall", *((x, -4.85, -1.2) for x in (-6.25, -1.65, 2.95, 7.55)), size=.6)
    return land.as_model()


def scenery(land):
    for i in range(12):
        land.plate([(4.85, -.3), (5.3, 1.3), (5.8, 1.3), (5.8, -.3)], 2.0, land.varied(darker(DAM, .25), .08), middle=-11 + i * 2, across='x')
    for x in sorted({round(gate + side * 1.25, 2) for gate in GATES for side in (-1, 1)}):
        land.plate([(4.2, -.3), (4.3, .3), (4.85, 1.5), (4.85, 1.75), (5.8, 1.75), (5.8, -.3)], .62, land.varied(DAM, .06), middle=x, bevel=.05,
                   across='x')
        land.plate([(4.17, -.3), (4.27, .25), (4.6, .1), (4.6, -.3)], .66, darker(MOSS, .15), middle=x, across='x')
        block(land, x, 4.83, .2, .04, .12, WINDOW, z=1.56)
    for x in GATES:
        block(land, x, 5.15, 1.9, .14, .34, RUST, z=1.5)
        hoop(land, (x, 5.03, 1.7), .17, .03, OCHRE, 8)
    for x in (-5.75, 3.3):
        block(land, x, 4.85, 1.05, 1.1, 1.75, PALE, z=-.3)
        block(land, x, 4.85, 1.3, 1.25, .42, IRON, z=1.45)
        block(land, x, 4.22, .95, .03, .12, WINDOW, z=1.6)
        land.loft((x, 4.85, 1.87), (x, 4.85, 2.25), [(0, 1.02, .98), (1, .15, .15)], BLUE, 4)
        beam(land, (x, 4.25, .6), (x, 4.4, .6), .3, IRON, 10)
        bush(land, (x - .4, 4.2, 0), .3)
    for x, y, radius in ((5.3, 4.5, 1.0), (4.1, 4.3, .5), (6.8, 4.3, .8), (7.8, 4.1, .4)):
        land.rock(x, y, -.3, radius, .38, [DAM, darker(DAM)], 6, layers=False)
    for i in range(12):
        block(land, -11 + i * 2, 3.82, 1.96, .22, .12, land.varied(CONCRETE, .08))
    embankment(land, -4.2, 1.1, CONCRETE)
    railing(land, -12, 12, -4.34, .08, .3, BLUE)
    land.tear_crystals()


def fall(land, x, course, wide):
    """Strands of water along (y, z), and the foam where they land."""
    luck, strands = land.luck, round(wide / .16)
    first = len(land.points)
    for i in range(strands):
        pale, lift = luck.uniform(0, .5), luck.uniform(0, .05)
        for step, ((y, z), (near, low)) in enumerate(zip(course, course[1:])):
            land.plate([(y - lift, z), (near - lift, low), (near + .05, low - .03), (y + .05, z - .03)], wide / strands,
                       mixed(FALLING, FOAM, min(1, pale + step * .14 + luck.uniform(-.1, .1))), middle=x + wide * ((i + .5) / strands - .5), bevel=0,
                       across='x')
    y, z = course[-1]
    for i in range(strands + 2):
        land.ball((x + wide * 1.1 * (i / (strands + 1) - .5), y - luck.uniform(0, .25), z + .03), luck.uniform(.11, .22),
                  mixed(FOAM, WHITE[:3] + (.6,), luck.uniform(0, .2)), rough=.15, seed=i)
    land.bare.append((first, len(land.points)))
