"""The pilot's drone: a wedge on two ducted rotors, with a gun below."""
from math import cos, pi, sin

from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, sound, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, GUN, LIME, PILOT
from ..kit.shape import SIDES, Shape


def model():
    shape = Shape((1.25, 1.25, 1.25))
    shape.bone("body", "root", (0, 0, 0))
    shape.plate([(-.21, .02, .6), (-.15, .10, .7), (.03, .125, .8), (.20, .055, .7), (.235, .0, .6), (.18, -.045, .7), (.02, -.07, 1),
                 (-.15, -.05, .8)], .20, ARMOUR, bevel=.035)
    shape.plate([(-.19, .075), (-.27, .18), (-.22, .19), (-.06, .11)], .035, PILOT, bevel=.01)
    shape.plate([(.115, -.012, 1.1), (.235, -.01, .85), (.24, .035, .8), (.12, .062, 1.1)], .125, LIME, bevel=.012)
    shape.bone("gun", "body", (.0, 0, -.08)).loft((-.06, 0, -.095), (.27, 0, -.10),
                                                  [(0, .04, .035), (.4, .04, .035), (.42, .022, .022), (.8, .022, .022), (.82, .03, .03),
                                                   (1, .028, .028)], GUN, 6)
    shape.mark("Projectile", (.27, 0, -.10))
    for side, name in SIDES:
        x, y, z = -.07, side * .225, .05
        shape.on("body").loft((-.05, side * .05, .03), (x, y - side * .115, z), [(0, .045, .035), (1, .035, .025)], PILOT, bevel=.008)
        ring(shape, (x, y, z))
        shape.bone("rotor" + name, "body", (x, y, z))
        shape.loft((x, y, z - .02), (x, y, z + .04), [(0, .03, .03), (1, .018, .018)], DARK, 6)
        with shape.at((x, y, z + .012)):
            shape.plate([(-.105, -.012), (-.105, .03), (0, .016), (.105, .012), (.105, -.03), (0, -.016)], .016, DARK, bevel=.004, across='z')
    clips = {
        "idle": hover(), "idle_2": hover(2.2, 12), "idle_attack": hover(.9, 3), "run": hover(.8, 3, 18, 4.5), "skill_1": shot(), "skill_2": shock(),
        "skill_3": laser(), "hit": hit(), "stagger": wobble(), "dead": crash(),
        "depart": climb(1), "landing": climb(-1)}
    return Model(shape, clips, height=.35, radius=.25, flies=True)


def rotors(s):
    """Four turns a second look faster than forty: at forty the eye sees them stand."""
    return {"rotorL": (0, 0, -1440 * s), "rotorR": (0, 0, 1440 * s)}


def hover(length=1.5, sway=4, lean=2, speed=None):
    # Whole turns a clip keep the rotors from jumping.
    turns = 360 * round(4 * length)
    return Clip(length, lambda s: {"body_shift": (0, .02 * wave(s, length, .3), .045 * wave(s, length)),
                                   "body": (sway * wave(s, length, .05), lean + 2 * wave(s, length, .25), .5 * sway * wave(s, length, .2)),
                                   "rotorL": (0, 0, -turns * s / length), "rotorR": (0, 0, turns * s / length)}, loop=True, speed=speed)


def shot():
    kick = {"body_shift": (-.07, 0, .01), "body": (0, -11, 0), "gun_shift": (-.05, 0, 0)}
    return Clip(.35, layered(keyed({0: {}, .02: {}, .055: kick, .12: {"body_shift": (-.03, 0, 0), "body": (0, -3, 0)}, .35: {}}), rotors),
                events=[(.02, "Attack"), sound(.02, "drone_shot")], skill="dronepilot_attack_droneshotmode")


def shock():
    """Shakes with charge, drops, discharges."""
    def shiver(s):
        power = max(0, 1 - abs(s - .2) / .2)
        return {"body": (9 * power * wave(s, .06), 0, 0)}
    drop = {"body_shift": (0, 0, -.12), "body": (0, 10, 0)}
    return Clip(.8, layered(keyed({0: {}, .22: {"body_shift": (0, 0, .08)}, .3: {"body_shift": (0, 0, .08)}, .35: drop, .45: drop, .8: {}}), shiver,
                            rotors), events=[(.34, "Attack")], skill="dronepilot_auto_droneshock")


def laser():
    nod = {"body": (0, 22, 0), "body_shift": (0, 0, .05)}
    return Clip(.6, layered(keyed({0: {}, .16: nod, .44: nod, .6: {}}), rotors), events=[(.16, "Attack")], skill="dronepilot_auto_interceptionlaser")


def hit():
    return Clip(.24, layered(keyed({0: {}, .05: {"body_shift": (-.08, 0, .03), "body": (18, -14, -10)}, .24: {}}), rotors))


def wobble(length=.8):
    return Clip(length, lambda s: {"body": (18 * wave(s, length), 12 * wave(s, length, .25), 10 * wave(s, length / 2)),
                                   "body_shift": (.03 * wave(s, length, .1), .03 * wave(s, length, .4), -.06), "rotorL": (0, 0, -360 * s / length),
                                   "rotorR": (0, 0, 720 * s / length)}, loop=True)


def crash():
    """Turns over and comes down; the ground is where the air it stood in ends."""
    keys = {0: {}, .1: {"body": (30, -16, 20), "body_shift": (-.05, 0, .06)}, .5: {"body": (150, 20, 300), "body_shift": (-.1, 0, -.1)},
            .7: {"body": (172, 14, 420), "body_shift": (-.12, 0, -.14)}, .8: {"body": (176, 10, 430), "body_shift": (-.12, 0, -.12)},
            .9: {"body": (178, 12, 432), "body_shift": (-.12, 0, -.14)}}
    return Clip(.9, layered(keyed(keys), lambda s: {"rotorL": (0, 0, -900 * s * (1 - s / 2)), "rotorR": (0, 0, 500 * s * (1 - s / 2))}))


def climb(way):
    """Nose up to rise, nose down to come in."""
    pull = {"body": (0, -16 * way, 0), "body_shift": (0, 0, .05 * way)}
    return Clip(.6, layered(keyed({0: {}, .15: {"body_shift": (0, 0, -.04 * way)}, .35: pull, .6: {}}), rotors), events=[(.15, "Start"), (.5, "End")])


def ring(shape, centre, radius=.115, thick=.022, high=.05, sides=10, paint=BOOTS):
    """A duct around a rotor."""
    profile = [(radius, -high * .5), (radius + thick, -high * .35), (radius + thick * 1.1, high * .2), (radius + thick * .3, high * .5),
               (radius, high * .3)]
    points, faces = [], []
    n = len(profile)
    for i in range(sides):
        a = 2 * pi * i / sides
        points += [(centre[0] + r * cos(a), centre[1] + r * sin(a), centre[2] + z) for r, z in profile]
        for k in range(n):
            j, m = (i + 1) % sides, (k + 1) % n
            faces.append((i * n + k, j * n + k, j * n + m, i * n + m))
    shape.add(points, faces, paint)
