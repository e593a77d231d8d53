"""World 3: a freight yard where the ground forgets which way is down."""
from ..kit.ground import rough
from ..kit.motion import smooth
from ..kit.paint import lamp, paint
from .landmarks import block
from .site import Site, slabs
from .works import BLUE, OCHRE, container, lorry, truss

LIGHT = {"sun": "F4F0E8", "sunStrength": .95, "sky": "9098B0", "ground": "463458", "haze": "4C3C80", "depth": "1C1840",
         "leftTint": "968472", "rightTint": "6C6E8A"}
COLOURS = {
    "dust": "#8A8886", "earth": "#76787C", "low": "#526C72", "dark": "#4C485A", "rim": "#8C8A94", "stone": "#6E6880",
    "plateau": ("#4E7078", "#6C7088"),
    "wall": ("#37345A", "#655E88", "#403C66", "#726A96", "#4A4672", "#A69CB8"),
    "deep": ("#3C3864", "#4E4878", "#332F5E", "#2A2858", "#221F50", "#1E1B4A"), "grass": ("#5CA0A0", "#4C8090", "#88B8B0")}

PLATES = paint("#958F98"), paint("#847F8A")
OLD, OLD_DARK = paint("#9C96A8"), paint("#565270")
SEAM = lamp("#7050B8", .6)
GLASS = paint("#34586C", .8), paint("#90D0D0", .6)
VOID = [lamp(code) for code in ("#D8A0FF", "#8A44E0", "#4A2098", "#23155A", "#12203E", "#080A1C")]


def model():
    land = ledge(scenery)
    land.air("Motes", (-8.6, 3.9, .5), (2.9, 4.3, .4), (-2, -4.6, 0))
    return land.as_model()


def ledge(scenery, seed=21, on_the_lane=lambda land: None):
    """What the rift has left of a yard. Cracks lead to the tear."""
    land = Site(LIGHT, COLOURS, seed, bays=((-1.0, 1.7, 5.0), (5.6, 1.6, 2.8)))
    land.ridge()
    land.shelf()
    land.chasm()
    slabs(land, ((-1.9, 1.5), (-.35, 1.5)), PLATES, lambda x, row: .2 + .5 * smooth(-4, 8, x))
    for x, y, heading, long in ((4.9, 4.2, -125, 3.4), (6.0, 4.2, -55, 3.0), (1.2, -4.2, 50, 2.2), (-6.0, -4.2, 120, 1.8)):
        land.fissure(x, y, heading, long, .12, SEAM if y > 0 else None)
    on_the_lane(land)
    land.outlined(lambda: scenery(land))
    land.pebbles(22)
    land.grass(50, size=(.6, 1.0), keep=lambda x, y: rough(x * .4, y) > -.1)
    return land


def scenery(land):
    gantry(land)
    land.moving("radar", (-4.9, 4.1, 0))
    for x, y, size, count in ((-8.6, 3.8, 1.1, 6), (-6.6, 3.9, .6, 4), (2.9, 4.3, .6, 4), (9.9, 3.6, 1.0, 5), (-10.0, -4.0, .6, 4), (-2.4, -4.4, .45, 4)):
        land.crystals(x, y, size, count, GLASS)
    land.boulders([(8.9, 5.2, .8, 2.0), (-9.6, 5.2, .7, 1.4)])
    land.rubble(26)
    for x, y, z, size in ((-2.6, -5.8, -.1, .42), (.2, -5.7, .1, .6), (-9.0, -5.6, .2, .8)):
        land.island(x, y, z, size)
    for x, y, z, size in ((-6.3, -5.7, 0, .55), (5.1, -5.9, -.2, .48), (8.8, -5.7, .2, .85)):
        land.moving("driftrock", (x, y, z), size)
    land.tear_crystals()


def gantry(land):
    """Its load no longer hangs: it pulls upwards on its chains."""
    for x in (-3.5, 1.9):
        block(land, x, 4.5, .9, .6, .2, OLD_DARK)
        truss(land, (x, 4.5, .2), (x, 4.5, 1.9), .6, OCHRE, .3, .055)
    truss(land, (-4.0, 4.5, 1.85), (.2, 4.5, 1.85), .34, OCHRE, thick=.055)
    truss(land, (1.0, 4.5, 2.15), (2.9, 4.5, 1.8), .34, OCHRE, thick=.055)
    container(land, (-2.3, 4.5, 0), (0, 0, 5), BLUE)
    container(land, (-2.1, 4.55, .56), (0, -9, -6), OLD, .9)
    for x in (-1.0, .5):
        land.moving("driftload", (x, 4.3, 0))
    lorry(land, (3.2, 5.0, 1.0), (20, -38, 10), OLD, .55)
