"""World 3: the furnaces that nobody put out, under their own ash."""
from ..kit.ground import rough
from ..kit.motion import smooth
from ..kit.paint import darker, lamp, mixed, paint
from .landmarks import beam, block
from .map_riftshelf import GLASS, OLD, OLD_DARK
from .site import Site
from .works import HOLE, IRON, RUST, STEEL, chimney, disc, hall, pipe, tank, truss

LIGHT = {"sun": "F4ECE0", "sunStrength": .92, "sky": "9098B0", "ground": "6A3C44", "haze": "54405C", "depth": "241828",
         "leftTint": "968470", "rightTint": "70708A"}
COLOURS = {"dust": "#888684", "earth": "#747274", "low": "#565260", "dark": "#46424E", "rim": "#6E6870", "stone": "#504C5A",
           "wall": ("#302C40", "#504A60", "#38344A", "#5A5468", "#403C52", "#7C7684"),
           "deep": ("#403848", "#50424C", "#44343E", "#5A3A38", "#7A4430", "#7A4430")}
EMBER, HEAT, CRUST = lamp("#E0903C"), paint("#E08848"), paint("#3A2E38")
SLAG = lamp("#C87830"), lamp("#7A3420"), lamp("#A86030", .7)


def model():
    land = hearth(scenery)
    land.air("Furnace", (-2.9, 3.9, .35), (-.3, 4.0, .3))
    land.air("Fumes", (9.4, 4.5, 1.7), (-4.7, 4.5, .9), (2.3, 5.0, 1.6))
    land.air("Lava", (-7, -5.2, -.95), (-2, -5.3, -.95), (3, -5.2, -.95), (7.5, -5.2, -.95))
    return land.as_model()


def hearth(scenery, seed=107, melt=SLAG, heat=HEAT, on_the_lane=lambda land: None):
    """A floor above what the furnaces let out. `melt`: its colour where it is hot, where it is cold, and in the cracks."""
    land = Site(LIGHT, COLOURS, seed)
    land.shelf(behind=4.5)
    land.chasm()
    land.plain(-8, -4, -1.0, lambda x, y: mixed(melt[0], melt[1], smooth(-.4, .4, rough(x * .4, y))))
    for middle, outline in land.cells(-7.6, -4.4, .42, .05, .7):
        if rough(middle.x * .35, middle.y * .9, 3) < .28:
            land.flat(outline, -.98, land.varied(CRUST, .08))
    for x in range(-10, 11, 3):
        land.glow((x, -4.9, -1.1), 1.5, heat, .5)
    land.paving(-2.0, 2.0, 1.0, 1.0, lambda x, y: mixed(land.soil(x, y), paint("#6C7078"), .45),
                lambda x, y: smooth(-.25, .1, rough(x * .25, y * .45, 8)), stagger=0)
    for x, y, heading in ((-2.6, -4.2, 70), (3.8, -4.2, 115), (8, -4.1, 80)):
        land.fissure(x, y, heading, 1.5, .1, melt[2])
    on_the_lane(land)
    land.outlined(lambda: scenery(land))
    land.pebbles(36)
    return land


def scenery(land):
    furnace(land, -2.9, 1.0)
    furnace(land, -.3, .85)
    land.loft((2.3, 5.3, 0), (2.3, 5.3, 1.9), [(0, 1.15, 1.15), (.12, 1.08, 1.08), (.4, .8, .8), (.62, .69, .69), (.74, .67, .67), (1, .76, .76)],
              [OLD_DARK, OLD, OLD, RUST, OLD], 16)
    disc(land, 2.3, 5.3, 1.9, .66, .01, HOLE)
    pipe(land, [(-2.9, 4.8, 1.75), (-4.7, 4.6, 1.35), (-4.7, 4.6, .6)], .15, STEEL)
    pipe(land, [(-2.4, 4.7, 1.0), (-.6, 4.7, 1.0)], .17, STEEL)
    tank(land, -4.7, 4.6, .45, .8, OLD_DARK, RUST)
    truss(land, (-6.2, 5.4, .2), (-3.2, 5.3, 2.0), .3, RUST)
    hall(land, -7.9, 4.9, 3.6, 1.0, .9, OLD_DARK, IRON, .6)
    for x, y, high in ((-1.6, 5.7, 2.4), (.9, 5.9, 2.0), (8.4, 4.9, 2.3), (9.4, 4.6, 1.7)):
        chimney(land, x, y, .3, high, OLD_DARK, OLD)
    for x, y, radius in ((4.6, 6.2, 1.0), (6.6, 6.0, 1.2), (-10.6, 4.4, .9)):
        land.spike((x, y, -.05), (x, y, radius * .7), radius, land.colour["stone"], 9)
    land.crystals(-5.7, 4.0, .55, 4, GLASS)
    land.rubble(30)
    land.tear_crystals()


def furnace(land, x, size):
    with land.at((x, 4.85, 0), scale=size):
        land.loft((0, 0, 0), (0, 0, 2.2), [(s, r, r) for s, r in ((0, .85), (.3, .9), (.32, 1.0), (.38, 1.0), (.4, .86), (.72, .5), (.74, .6), (.79, .6),
                                                                  (.8, .4), (1, .34))],
                  [IRON, RUST, RUST, RUST, darker(RUST), IRON, STEEL, IRON, IRON], 12)
        disc(land, 0, 0, 2.2, .24, .01, EMBER, 10)
        block(land, 0, -.8, .9, .3, .66, OLD_DARK)
        block(land, 0, -.95, .62, .03, .46, EMBER, z=.04)
        for dx in (-.16, 0, .16):
            beam(land, (dx, -.98, 0), (dx, -.98, .52), .03, HOLE)
        land.glow((0, -1.3, 0), 1.8, HEAT, .6)
