"""World 2: a town drowned here. The plants did not mind."""
from ..kit.paint import mixed, paint
from .landmarks import block
from .site import Site, slabs
from .works import BLUE, PALE, RUST, STEEL, hoop, lorry, pipe, tank

LIGHT = {"sun": "FFF2E0", "sunStrength": .95, "sky": "90A2B0", "ground": "2F4550", "haze": "9CC0B0", "depth": "1F4A4C",
         "leftTint": "94866C", "rightTint": "6E7884"}
COLOURS = {
    "dust": "#8C8880", "earth": "#767C74", "low": "#4A6862", "dark": "#444E4E", "rim": "#8C927C", "stone": "#66706C",
    "plateau": ("#4F7870", "#6F8A70"),
    "wall": ("#33474F", "#5E7468", "#3C4F58", "#6C8070", "#46585E", "#8E9C7A"),
    "deep": ("#3A4F55", "#4E645C", "#33505A", "#2B5560", "#2A6468", "#24585E"), "grass": ("#8A9660", "#66906A", "#A89C64")}

PLATES = paint("#94948E"), paint("#787C7C")
PUDDLE, SHALLOW, DEEP = paint("#64868A"), paint("#3C7C78"), paint("#285660")
BARK, MOSS, LEAF = paint("#4B4A48"), paint("#66804E"), [paint("#4E8A5C"), paint("#6FA05A"), paint("#3E7A62")]
CROWNS = [paint("#3C6A58"), paint("#54805C"), paint("#78945E")]
GLASS = paint("#70A4A4", .45)


def model():
    return sink(scenery).as_model()


def sink(scenery, seed=12, on_the_lane=lambda land: None):
    """A ledge in the drowned town, and the water below it."""
    land = Site(LIGHT, COLOURS, seed, bays=((-1.0, 1.9, 5.0), (5.5, 1.5, 2.6)))
    land.ridge()
    land.shelf()
    land.chasm()
    land.lake(-8, -4, -.9, SHALLOW, DEEP)
    slabs(land, ((-1.55, 1.56), (.06, 1.5)), PLATES, lambda x, row: .42 + .16 * row)
    for x, y, wide, deep in ((-1.2, 2.9, 1.0, .36), (4.6, -2.9, 1.3, .45), (8.6, 2.3, 1.0, .4), (-5.6, -3.2, .9, .3)):
        land.puddle(x, y, wide, deep, PUDDLE)
    on_the_lane(land)
    land.outlined(lambda: scenery(land))
    lilies(land, -6.0, -5.0, -.9)
    land.pebbles(14)
    land.grass(80, size=(.9, 1.6))
    land.air("Leaves", (-7.0, 4.6, 0), (-1.7, 4.7, .6), (8.6, 4.4, 0))
    land.air("Ripples", (-7.5, -5.4, -.88), (1.8, -5.6, -.88), (6, -5.2, -.88))
    land.air("Fireflies", (-3.8, 4.2, .4), (2.4, 4.2, .4))
    return land


def scenery(land):
    greenhouse(land)
    tank(land, 1.5, 4.9, .62, 1.7, PALE, BLUE, MOSS)
    tank(land, 2.7, 4.7, .48, 1.2, PALE, RUST, MOSS)
    pipe(land, [(1.5, 4.25, 1.2), (.55, 4.25, 1.2), (.55, 4.25, 0)], .08)
    for x, y in ((2.1, 4.15), (.2, 4.3), (-4.3, 4.1)):
        bush(land, (x, y, .12), .32)
    for x, size in ((-9.0, 1.15), (-7.0, .9), (-5.2, 1.0), (8.4, 1.0), (10.2, 1.2)):
        tree(land, x, land.back(x) - .3, size)
    for x in (-10.2, -8.0, -6.1, 9.3):
        vine(land, x)
    lorry(land, (-1.4, -5.6, -1.25), (18, -12, 8), BLUE, .95)
    land.rubble(22)
    land.pillars([(-8.9, -6.0, .9, 2.4), (8.7, -6.1, .9, 2.5), (-9.7, -5.6, .8, 2.2), (9.5, -5.7, .9, 2.4)])
    land.tear_crystals()


def greenhouse(land):
    """Its tree has left through the roof."""
    with land.at((-2.1, 4.9, 0), (0, 4, 0)):
        block(land, 0, 0, 3.9, 1.4, .26, PALE, z=-.1)
        with land.at(turn=(0, 0, 90), scale=(.62, 1, 1.15)):
            for i in range(7):
                hoop(land, (0, -1.8 + i * .6, .1), 1.05, .045, PALE, 6, 0, 180)
        corners = ((-.65, .11), (-.56, .72), (-.33, 1.16), (0, 1.32), (.33, 1.16))
        for (y, z), (far, high) in zip(corners, corners[1:]):
            land.loft((-1.8, far, high), (1.8, far, high), [(0, .03, .03), (1, .03, .03)], STEEL, 4)
            for i in range(6):
                if land.luck.random() > .25 and (i != 3 or z < .5):
                    land.plate([(y, z), (far, high), (far + .04, high - .04), (y + .04, z - .04)], .56, land.varied(GLASS, .25),
                               middle=-1.5 + i * .6, bevel=0, across='x')
        block(land, 0, 0, 3.4, .7, .4, CROWNS[0])
    tree(land, -1.7, 4.9, 1.0)


def bush(land, at, size):
    """Dark below, light where the sun is."""
    x, y, z = at
    for dx, dy, dz, share, shade in ((.55, 0, -.1, .75, 0), (-.6, -.1, -.15, .7, 1), (0, 0, .2, .9, 1), (-.25, -.3, .55, .55, 2)):
        land.ball((x + dx * size, y + dy * size, z + dz * size), (size * share, size * share * .8, size * share * .75),
                  land.varied(CROWNS[shade], .08), rough=.2, seed=land.luck.random())


def tree(land, x, y, size):
    """Stands on stilts, as all that grew after the flood."""
    with land.at((x, y, 0), scale=size):
        land.loft((0, 0, .3), (.1, 0, 1.2), [(0, .17, .17), (.5, .11, .11, .06), (1, .1, .1)], BARK, 6)
        for dx, dy in ((-.42, -.1), (.4, -.15), (-.05, -.35)):
            land.spike((0, 0, .5), (dx, dy, -.15), .11, BARK, 5, bend=.06)
        for dx, dz, crown in ((-.6, 1.4, .45), (.65, 1.5, .42), (.05, 1.85, .55)):
            land.spike((.08, 0, .9), (dx * 1.1, 0, dz + .1), .09, BARK, 5)
            bush(land, (dx, 0, dz), crown)


def vine(land, x):
    """Leaves that climbed over the edge and kept going."""
    luck = land.luck
    for k in range(5):
        at = x + (k - 2) * .17 + luck.uniform(-.05, .05)
        top, edge = land.top(at), land.back(at)
        long = (1 - abs(k - 2) * .28) * luck.uniform(.55, .95) * top
        colour = land.varied(luck.choice(CROWNS), .12)
        land.loft((at, edge + .16, top + .05), (at + luck.uniform(-.08, .08), edge - .16, top - long),
                  [(0, .02, .05), (.12, .05, .13), (.5, .05, .12, .03), (.8, .035, .08), (1, .006, .01)], [mixed(colour, MOSS, .5), colour], 4)


def lilies(land, near, far, z):
    luck = land.luck
    for _ in range(26):
        with land.at((luck.uniform(-10, 10), luck.uniform(near, far), z), (0, 0, luck.uniform(0, 360)), luck.uniform(.1, .2)):
            land.flat([(0, 0), (.9, .4), (.3, 1), (-.6, .8), (-1, 0), (-.6, -.8), (.3, -1), (.9, -.4)], .15, luck.choice(CROWNS))


def reeds(land, x, y, z, count=5):
    for _ in range(count):
        land.tuft(x + land.luck.uniform(-.5, .5), y + land.luck.uniform(-.15, .15), z, land.colour["grass"], land.luck.uniform(1.5, 2.4), 5)
