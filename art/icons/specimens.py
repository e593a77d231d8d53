"""What the forge takes in: the metal that grows in the sun, and the parts of the insects that came out of the void."""
import numpy as np

from signs import drop, heart
from stencil import bar, cut, disc, over, put, shape


def _all(*masks):
    return np.any(masks, axis=0)


# ---------------------------------------------------------------- sola metallum
def crystal(wide=90):
    """Its tip is up."""
    return shape([(256, 6), (256 + wide, 120), (256 + wide * .8, 470), (256 + wide * .4, 506), (256 - wide * .4, 506), (256 - wide * .8, 470), (256 - wide, 120)],
                 [(256 + wide * .12, 130), (256 + wide * .3, 130), (256 + wide * .24, 460), (256 + wide * .1, 460)])


def sun_flake():
    angles = np.arange(6) * 60
    return _all(shape(disc(256, 256, 62, 6, 0), disc(256, 256, 26, 6, 0)),
                *(put(crystal(130), 256 + 160 * np.sin(a), 256 - 160 * np.cos(a), 158, np.degrees(a)) for a in np.radians(angles)))


def sun_nodule():
    stone = shape([(130, 220), (370, 210), (480, 330), (440, 480), (90, 486), (30, 340)])
    seams = ([(130, 220), (220, 350), (90, 486)], [(370, 210), (220, 350)], [(220, 350), (480, 330)])
    stubs = over(put(crystal(), 110, 170, 230, -30), put(crystal(), 400, 160, 230, 30), put(crystal(), 256, 130, 260))
    return over(stubs, cut(stone, *(shape(bar(points, 16)) for points in seams)))


def sun_thorn():
    return over(put(crystal(80), 110, 350, 310, -24), put(crystal(80), 410, 340, 330, 22), put(crystal(70), 256, 250, 500))


def sun_lattice():
    cells = [(256, 256)] + [(256 + 165 * np.sin(a), 256 - 165 * np.cos(a)) for a in np.radians(np.arange(6) * 60 + 30)]
    return _all(*(shape(disc(x, y, 90, 6, 0), disc(x, y, 54, 6, 0)) for x, y in cells))


def sun_heart():
    seams = ([(40, 190), (190, 190), (256, 126)], [(472, 190), (322, 190), (256, 126)], [(190, 190), (322, 190)], [(190, 190), (256, 470)], [(322, 190), (256, 470)])
    return cut(heart(), *(shape(bar(points, 18)) for points in seams))


def sun_crown():
    tips = [(70, 250, 230, -26), (442, 250, 230, 26), (160, 190, 290, -13), (352, 190, 290, 13), (256, 170, 330, 0)]
    return over(*(put(crystal(), *tip) for tip in tips), shape([(60, 370), (452, 370), (420, 490), (92, 490)], [(256, 392), (292, 430), (256, 468), (220, 430)]))


# ---------------------------------------------------------------- voidptera
def void_larva():
    """Rolled up around what it has eaten."""
    rings = [(256 + 150 * np.sin(a), 262 - 150 * np.cos(a), r) for a, r in zip(np.radians(np.linspace(215, -50, 7)), np.linspace(58, 100, 7))]
    head = shape(disc(132, 190, 88, 7), disc(112, 176, 24, 6)) | shape([(76, 268), (60, 330), (116, 282)]) | shape([(130, 284), (140, 340), (174, 276)])
    return over(*(shape(disc(x, y, r, 8)) for x, y, r in rings), head, gap=10)


def void_husk():
    """Whoever lived in it has left through its back."""
    half = shape([(244, 30), (130, 90), (60, 230), (80, 400), (170, 490), (226, 440), (190, 300), (196, 150)])
    half = cut(half, *(shape([(20, y), (256, y + 34), (256, y + 54), (20, y + 20)]) for y in (170, 270, 370)))
    return half | half[:, ::-1]


def void_wing():
    upper = shape([(284, 250), (330, 100), (440, 14), (508, 70), (490, 190), (380, 290)],
                  [(326, 236), (360, 130), (436, 66), (450, 80), (386, 150), (344, 246)], [(376, 256), (440, 180), (466, 130), (474, 150), (456, 200), (390, 264)])
    lower = shape([(286, 290), (390, 320), (470, 400), (430, 486), (330, 420)], [(320, 330), (424, 420), (414, 434), (330, 360)])
    body = shape([(256, 90), (286, 140), (278, 210), (234, 210), (226, 140)], [(234, 226), (278, 226), (286, 330), (256, 500), (226, 330)])
    return _all(upper, lower, upper[:, ::-1], lower[:, ::-1], body)


def void_gland():
    tubes = _all(*(shape(bar(points, 44)) for points in ([(200, 200), (150, 90), (60, 60)], [(312, 200), (362, 90), (452, 60)], [(256, 180), (256, 10)])))
    return over(tubes, cut(put(shape(disc(256, 256, 250, 9)), 256, 330, 350), put(drop(), 256, 340, 190)))


def void_sting():
    """Its owner has no further use for it."""
    tail = [shape([(x - w, y - 44), (x + w, y - 44), (x + w * .82, y + 44), (x - w * .82, y + 44)]) for x, y, w in ((150, 60, 110), (150, 164, 96), (162, 268, 78))]
    hook = shape([(110, 330), (236, 330), (270, 400), (350, 420), (420, 370), (500, 230), (480, 400), (400, 490), (270, 506), (160, 450)])
    return _all(*tail, hook)


def void_queen():
    face = shape([(150, 190), (362, 190), (430, 290), (350, 420), (300, 440), (256, 500), (212, 440), (162, 420), (82, 290)],
                 [(120, 280), (226, 330), (206, 376), (150, 350)], [(392, 280), (286, 330), (306, 376), (362, 350)])
    horns = _all(*(shape([(x - 34, 172), (x + 34, 172), (x + lean, top)]) for x, lean, top in ((256, 0, 4), (180, -50, 44), (332, 50, 44), (110, -90, 110), (402, 90, 110))))
    jaws = shape([(70, 330), (130, 440), (190, 500), (90, 480), (30, 400)])
    return face | horns | cut(jaws | jaws[:, ::-1], shape(disc(256, 300, 10, 8)))


SPECIMENS = {name.replace("_", "-"): thing for name, thing in list(globals().items()) if name.startswith(("sun_", "void_"))}
