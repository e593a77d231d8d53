"""The vocabulary of the drawn glyphs: who and what stands in the battle, and plain signs for what happens to it."""
import numpy as np

from stencil import arc, bar, bold, cut, disc, model, over, put, shape, star

# ---------------------------------------------------------------- who and what
FACING = {"dronepilot": -68, "assaultjumper": -62}


def helmet(troop):
    return model(troop, yaw=FACING.get(troop, -38), pitch=5, bones="head", seams=False)


def trooper():
    """Anybody of the squad. His rifle would make him too small."""
    return model("rifleman", "idle", 0, yaw=-38, pitch=5, seams=False,
                 bones="root hips chest thighL shinL footL thighR shinR footR head armL foreL armR foreR")


def stranger():
    """Whom one meets on the way."""
    return model("smuggler", "idle", 0, yaw=-60, pitch=5, seams=False)


def runner(troop):
    return model(troop, "run", 0.12, yaw=-8, pitch=0, seams=False, apart="shield" if troop == "heavyshielder" else "")


def rifle():
    return put(bold(model("rifleman", "idle_attack", 0, yaw=0, pitch=0, bones="gun magazine", seams=False), 5), turn=-28)


def pistol():
    """The shielder's is hidden by his hand."""
    slide = [(20, 150), (56, 110), (410, 110), (410, 216), (20, 216)]
    muzzle = [(428, 124), (492, 124), (492, 202), (428, 202)]
    frame = [(20, 232), (410, 232), (380, 300), (286, 300), (270, 352), (196, 352), (172, 480), (30, 480), (66, 320)]
    return put(shape(slide, muzzle, frame, [(208, 286), (258, 286), (248, 322), (202, 322)]), turn=-15)


def sword():
    return put(bold(model("sworduser", "idle_attack", 0, yaw=0, pitch=0, bones="gun", seams=False, lamps=False), 5))


def smg():
    return put(model("assaultjumper", "idle_attack", 0, yaw=0, pitch=0, bones="gunL", depth=0.2))


def whistle():
    return put(model("fangtracker", "idle_attack", 0, yaw=0, pitch=0, bones="gun", depth=0.2), turn=-35)


def riot_shield():
    return shape([(120, 10), (392, 10), (452, 70), (452, 442), (392, 502), (120, 502), (60, 442), (60, 70)],
                 [(140, 100), (372, 100), (372, 164), (140, 164)], [(60, 340), (452, 340), (452, 366), (60, 366)])


def magazine():
    body = [(120, 170), (380, 130), (410, 330), (440, 490), (170, 502), (146, 340)]
    rounds = [[(x, y + 118), (x - 8, y + 50), (x + 14, y), (x + 52, y + 44), (x + 64, y + 108)] for x, y in ((130, 24), (212, 12), (294, 0))]
    return shape(body, *rounds, *([(170 + d, 250 + 76 * i), (336 + d, 226 + 76 * i), (342 + d, 250 + 76 * i), (174 + d, 274 + 76 * i)] for i,
                                  d in enumerate((0, 16, 32))))


def bullet():
    """Its tip is up."""
    return shape([(166, 470), (166, 210), (200, 110), (256, 36), (312, 110), (346, 210), (346, 470)],
                 [(150, 378), (362, 378), (362, 400), (150, 400)])


def grenade():
    body = [[(170, 104), (342, 104), (404, 188), (108, 188)], [(92, 210), (420, 210), (432, 298), (420, 386), (92, 386), (80, 298)],
            [(108, 408), (404, 408), (342, 492), (170, 492)]]
    lever = [(326, 22), (392, 44), (440, 176), (410, 184), (362, 86), (326, 86)]
    return put(shape([(196, 16), (306, 16), (306, 86), (196, 86)], lever, *body, [(190, 270), (322, 270), (322, 326), (190, 326)]), turn=24)


def drone():
    return put(model("drone", yaw=-90, pitch=90, seams=False))


def bomb_drone():
    return bold(model("suicidedrone", yaw=-45, pitch=90, seams=False), 6)


def crate():
    lid = [(90, 110), (422, 110), (482, 170), (482, 220), (30, 220), (30, 170)]
    body = [[(x, 238), (x + w, 238), (x + w, 470), (x, 470)] for x, w in ((50, 74), (140, 232), (388, 74))]
    return shape(lid, *body, [(200, 300), (312, 300), (312, 360), (200, 360)])


def dog(clip="run", at=0.1):
    return model("attackdog", clip, at, yaw=0, pitch=5, seams=False)


def dog_turret():
    return model("dogturret", yaw=-15, pitch=8, depth=0.2)


def duster():
    return model("drugdustingkit", yaw=-25, pitch=5)


def hive():
    """A case with a hole for each drone."""
    holes = [disc(256 + x, 216 + y, 46, 6, 0) for x, y in ((0, 0), (-96, 0), (96, 0), (-48, -84), (48, -84), (-48, 84), (48, 84))]
    return shape([(176, 20), (336, 20), (432, 120), (452, 250), (410, 396), (102, 396), (60, 250), (80, 120)], *holes,
                 [(110, 416), (402, 416), (452, 492), (60, 492)])


def first_aid():
    case = [(70, 130), (442, 130), (482, 170), (482, 440), (450, 472), (62, 472), (30, 440), (30, 170)]
    handle = [(160, 112), (176, 40), (336, 40), (352, 112), (300, 112), (292, 86), (220, 86), (212, 112)]
    return cut(shape(case, handle), put(cross(), 256, 300, 230))


def swarm(count=7):
    """Specks that fly together."""
    angles = np.arange(count) * 2.4
    return np.any([shape([(x - 8, y - 34), (x + 46, y), (x - 8, y + 34), (x - 26, y)]) for x, y in
                   zip(256 + 70 * np.sqrt(np.arange(count)) * np.sin(angles), 256 - 70 * np.sqrt(np.arange(count)) * np.cos(angles))], axis=0)


def plate():
    """A piece of armour that flies beside its owner."""
    return shape([(110, 30), (402, 30), (450, 110), (420, 400), (256, 490), (92, 400), (62, 110)], [(150, 120), (362, 120), (362, 156), (150, 156)])


def dog_head():
    return model("attackdog", "idle_attack", bones="head jaw", yaw=0, pitch=0, seams=False)


def drifter():
    return put(model("drifter", "idle_attack", yaw=-20, pitch=5, seams=False), flip=True)


def drifter_head():
    return model("drifter", "idle_attack", yaw=-90, pitch=5, bones="head jaw", seams=False)


# ---------------------------------------------------------------- plain signs
def faster():
    return shape(*([(x, 70), (x + 96, 70), (x + 226, 256), (x + 96, 442), (x, 442), (x + 130, 256)] for x in (30, 240)))


def more():
    return put(faster(), turn=-90)


def slower():
    return put(faster(), turn=90)


def heart():
    return shape([(256, 470), (40, 250), (40, 140), (112, 60), (196, 60), (256, 126), (316, 60), (400, 60), (472, 140), (472, 250)])


def cross():
    return shape([(176, 40), (336, 40), (336, 176), (472, 176), (472, 336), (336, 336), (336, 472), (176, 472), (176, 336), (40, 336), (40, 176),
                  (176, 176)])


def burst(points=9):
    return shape(star(256, 256, 250, 128, points, 0.3))


def spark():
    return shape(star(256, 256, 250, 94, 4))


def spike():
    """To the right."""
    return shape([(0, 100), (512, 256), (0, 412)])


def bolt():
    return shape([(300, 16), (110, 290), (236, 290), (176, 496), (410, 196), (276, 196), (350, 16)])


def drop():
    return shape([(256, 20), (390, 250), (400, 350), (340, 450), (256, 484), (172, 450), (112, 350), (122, 250)])


def flame():
    return shape([(270, 10), (300, 120), (380, 190), (396, 130), (450, 290), (420, 420), (330, 500), (180, 500), (90, 420), (70, 290), (130, 180),
                  (170, 250),
                  (190, 120)], [(256, 300), (330, 390), (310, 460), (256, 480), (200, 460), (184, 380)])


def clock():
    return cut(shape(disc(256, 256, 240), disc(256, 256, 186)) | shape(bar([(256, 130), (256, 270), (350, 330)], 52)))


def reticle():
    ring = shape(disc(256, 256, 196, 16), disc(256, 256, 140, 16))
    ticks = [shape(bar([(256 + a * 250, 256 + b * 250), (256 + a * 96, 256 + b * 96)], 50)) for a, b in ((1, 0), (-1, 0), (0, 1), (0, -1))]
    return np.any([ring, *ticks], axis=0)


def mark():
    """What the fang tracker's shots leave on their victims."""
    corners = [shape([(256 + a * 240, 256 + b * 240), (256 + a * 240, 256 + b * 90), (256 + a * 180, 256 + b * 90), (256 + a * 180, 256 + b * 180),
                      (256 + a * 90, 256 + b * 180), (256 + a * 90, 256 + b * 240)]) for a in (-1, 1) for b in (-1, 1)]
    return np.any([*corners, shape([(256, 170), (342, 256), (256, 342), (170, 256)])], axis=0)


def boot():
    return shape([(130, 20), (330, 20), (340, 230), (470, 300), (496, 396), (110, 396), (110, 230)],
                 [(100, 416), (498, 416), (498, 486), (330, 486), (300, 456),
                 (250, 456), (230, 486), (100, 486)], [(130, 92), (300, 92), (300, 122), (130, 122)])


def skull():
    head = [(256, 20), (390, 60), (466, 170), (460, 290), (380, 350), (380, 480), (132, 480), (132, 350), (52, 290), (46, 170), (122, 60)]
    teeth = [[(x, 420), (x + 22, 420), (x + 22, 490), (x, 490)] for x in (186, 245, 304)]
    return shape(head, [(110, 200), (210, 230), (200, 310), (120, 310)], [(402, 200), (302, 230), (312, 310), (392, 310)],
                 [(256, 320), (284, 376), (228, 376)], *teeth)


def parasite():
    """What the tracker's burrowing shots are."""
    legs = [shape(bar([(256, 256 + y), (256 + s * 170, 190 + 1.3 * y), (256 + s * 240, 256 + 2.2 * y)], 34)) for y in (-70, 0, 70) for s in (-1, 1)]
    return over(np.any(legs, axis=0), shape([(256, 20), (340, 150), (350, 300), (256, 492), (162, 300), (172, 150)], star(256, 210, 50, 24, 4)),
                gap=8)


def arrow():
    """To the right."""
    return shape([(20, 186), (260, 186), (260, 60), (492, 256), (260, 452), (260, 326), (20, 326)])


def wider():
    """Arrows into the four corners."""
    corner = shape([(500, 12), (500, 200), (440, 142), (330, 250), (262, 182), (370, 72), (312, 12)])
    return corner | corner[::-1] | corner[:, ::-1] | corner[::-1, ::-1]


def inwards():
    corner = shape([(298, 214), (298, 40), (350, 92), (444, 0), (512, 68), (420, 162), (472, 214)])
    return corner | corner[::-1] | corner[:, ::-1] | corner[::-1, ::-1]


def again():
    """A round arrow with room in its middle."""
    return shape(bar(arc(256, 270, 206, 62, 350, 14), 58)) | shape([(212, -26), (212, 154), (350, 64)])


def cloud():
    return np.any([shape(disc(x, y, r)) for x, y, r in ((130, 300, 110), (250, 210, 140), (380, 290, 120), (256, 330, 110))], axis=0)


def dome(width=40, inner=0):
    """The half sphere of a shield zone, on its ground."""
    skin = [shape(bar(arc(256, 400, 230, -84, 84, 9), width))]
    if inner:
        skin.append(shape(bar(arc(256, 400, 230 - inner, -80, 80, 7), width * 0.6)))
    return np.any([*skin, shape([(10, 424), (502, 424), (470, 476), (42, 476)])], axis=0)


def habitat():
    """A house of the colony under its flag."""
    house = cut(shape(arc(256, 420, 240, -90, 90, 12)), shape([(0, 306), (512, 306), (512, 330), (0, 330)]))
    door = shape([(186, 420), (186, 290), (216, 250), (296, 250), (326, 290), (326, 420)], [(222, 420), (222, 310), (290, 310), (290, 420)])
    flag = shape([(246, 10), (266, 10), (266, 200), (246, 200)], [(276, 16), (400, 50), (276, 96)])
    return over(flag, house, door) | shape([(0, 436), (512, 436), (476, 486), (36, 486)])


def ring(radius=230, width=40, sides=12):
    return shape(disc(256, 256, radius, sides), disc(256, 256, radius - width, sides))


def swirl(arms=3, width=54):
    """What gravity does."""
    arm = [(256 + r * np.sin(a), 256 - r * np.cos(a)) for r, a in zip(np.linspace(236, 66, 9), np.radians(np.linspace(0, 190, 9)))]
    whole = shape(disc(256, 256, 48, 8))
    for i in range(arms):
        whole |= _spun(shape(bar(arm, width)), 360 / arms * i)
    return whole


def _spun(mask, degrees):
    from PIL import Image
    return np.array(Image.fromarray(mask.astype(np.uint8) * 255).rotate(degrees, Image.BILINEAR)) > 127


def crescent():
    """A cut through the air."""
    return shape(arc(190, 256, 240, -8, 188, 16) + arc(110, 256, 236, 150, 30, 12))


def speed_lines():
    return np.any([shape([(x, y - 20), (x + w, y - 20), (x + w, y + 20), (x, y + 20)]) for x, y, w in ((0, 130, 120), (30, 250, 90), (0, 370, 120))],
                  axis=0)


def claws():
    """Three cuts of a hand that is no hand any more."""
    return np.any([shape([(x + 130, 10), (x + 168, 120), (x + 130, 300), (x + 10, 500), (x + 66, 290), (x + 100, 130)]) for x in (0, 150, 300)],
                  axis=0)


def eye():
    return shape([(10, 256), (130, 130), (256, 90), (382, 130), (502, 256), (382, 382), (256, 422), (130, 382)], disc(256, 256, 118),
                 [(256, 160), (290, 256), (256, 352), (222, 256)])


def jaws():
    """Open, with a meal's room between them."""
    upper = [(20, 130), (110, 50), (402, 50), (492, 130), (492, 190), (440, 130), (400, 230), (350, 136), (300, 240), (256, 136), (212, 240),
             (162, 136), (112, 230), (72, 130), (20, 190)]
    return shape(upper, [(x, 512 - y) for x, y in upper])


def fangs():
    return shape([(20, 60), (492, 60), (470, 190), (400, 210), (370, 420), (310, 210), (202, 210), (142, 420), (112, 210), (42, 190)])


def rift():
    """The tear in the sky."""
    return shape([(256, 0), (300, 120), (350, 200), (330, 300), (296, 400), (256, 512), (216, 400), (170, 310), (180, 200), (220, 110)],
                 [(256, 90), (284, 180), (300, 256), (280, 330), (256, 420), (232, 330), (214, 256), (230, 170)])


def thorned():
    """Armour that has grown."""
    thorns = [put(shape([(0, 130), (512, 256), (0, 382)]), x, y, 150, a) for x, y,
              a in ((60, 150, 205), (50, 300, 180), (452, 150, -25), (462, 300, 0), (160, 50, -115), (352, 50, -65))]
    return over(np.any(thorns, axis=0), put(plate(), 256, 280, 380))
