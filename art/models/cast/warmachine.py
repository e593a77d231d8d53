"""The war machine: a step a second, and nothing left of the place in between."""
from mathutils import Vector

from ..kit.biped import Biped
from ..kit.gait import bob, stride
from ..kit.model import Model
from ..kit.motion import Clip, keyed, layered, plus, smooth, sound, times, wave
from ..kit.paint import DEEP, HAZARD, IRON, IRON_LIGHT, RED, RUST
from ..kit.shape import SIDES, Shape
from .machine import barrel, jolt, short_circuit, stripes

HIP = 1.28
AIM = {"chest": (0, 4, 14), "hips_shift": (0, 0, -.06), "podL": (0, -6, 0), "podR": (0, -6, 0)}


def model():
    shape = Shape((1.05, 1.05, 1.05))
    shape.bone("hips", "root", (0, 0, HIP))
    shape.loft((-.02, 0, HIP - .16), (0, 0, HIP + .16), [(0, .16, .22), (.4, .26, .34), (1, .20, .24)], IRON, bevel=.03)
    shape.plate([(.16, HIP - .20), (.22, HIP + .06), (.34, HIP + .02), (.28, HIP - .26)], .30, HAZARD, bevel=.03)
    for side, name in SIDES:
        leg(shape, side, name, -side * .16)
    hull(shape)
    for side, name in SIDES:
        pod(shape, side, name)
        cannon(shape, side, name)
    clips = {
        "idle": idle(), "idle_2": look(), "idle_3": flex(), "idle_attack": Clip(1.4, layered(AIM, hum(1.4)), loop=True), "run": walk(.5),
        "hit": jolt(AIM, "chest", .7), "stagger": short_circuit({}, "chest"), "landing": land(), "depart": leap(),
        "skill_1": sweep(), "skill_2": missiles(), "skill_3": countdown(), "dead": die()}
    return Model(shape, clips, Biped, height=2.75, radius=.8, lean=12)


def leg(shape, side, name, ahead):
    top, knee, hock = Vector((-.02, side * .34, HIP - .02)), Vector((ahead * .6 + .26, side * .46, .88)), Vector((ahead - .26, side * .50, .40))
    toe = ahead + .06
    shape.bone("thigh" + name, "hips", top)
    shape.loft(top + Vector((0, -side * .12, 0)), top + Vector((0, side * .16, 0)), [(0, .19, .19), (.8, .19, .19), (1, .14, .14)], IRON, 10)
    shape.loft(top + Vector((0, side * .06, .02)), knee, [(0, .13, .12), (.4, .17, .14), (1, .10, .10)], IRON_LIGHT, bevel=.02)
    shape.bone("shin" + name, "thigh" + name, knee)
    shape.loft(knee + Vector((0, -.13, 0)), knee + Vector((0, .13, 0)), [(0, .11, .11), (1, .11, .11)], DEEP, 8)
    shape.loft(knee + Vector((.03, 0, .06)), hock + Vector((0, 0, -.02)), [(0, .10, .10), (.18, .19, .16), (.7, .15, .13), (1, .09, .09)], RUST,
               bevel=.025)
    shape.bone("foot" + name, "shin" + name, hock)
    shape.loft(hock + Vector((0, -.11, 0)), hock + Vector((0, .11, 0)), [(0, .09, .09), (1, .09, .09)], DEEP, 8)
    y = hock.y
    shape.loft(hock, (toe - .12, y, .10), [(0, .09, .08), (1, .11, .11)], IRON_LIGHT, bevel=.015)
    shape.plate([(toe - .30, 0, .9), (toe - .28, .12, .8), (toe - .04, .22, .8), (toe + .14, .16, .9), (toe + .30, .02, 1), (toe + .28, 0, 1)], .34,
                IRON, middle=y, bevel=.03)
    for k in (-1, 1):
        shape.plate([(toe + .16, 0), (toe + .14, .13), (toe + .36, .05), (toe + .42, 0)], .12, RUST, middle=y + k * .10, bevel=.02)
    shape.mark("heel" + name, (toe - .28, y, 0)).mark("toe" + name, (toe + .38, y, 0))


def hull(shape):
    shape.bone("chest", "hips", (0, 0, HIP + .14))
    z = HIP + .16
    shape.loft((0, 0, z - .06), (0, 0, z + .10), [(0, .20, .20), (1, .24, .24)], DEEP, 10)
    shape.plate([(-.50, z + .08, .8), (-.60, z + .40, .9), (-.34, z + .70, .8), (.18, z + .66, .76), (.66, z + .36, .5), (.74, z + .20, .42),
                 (.50, z + .08, .6), (.0, z + .02, .9)], .80, RUST, bevel=.07)
    shape.plate([(-.56, z + .14), (-.70, z + .40), (-.52, z + .58), (-.34, z + .60), (-.30, z + .12)], .58, IRON, bevel=.04)
    # Brow and a slit under it
    shape.plate([(.28, z + .40, 1), (.30, z + .50, 1), (.60, z + .37, .66), (.72, z + .26, .5), (.56, z + .28, .7)], .64, RED, bevel=.015)
    shape.plate([(.16, z + .50, 1), (.14, z + .66, .9), (.44, z + .54, .8), (.76, z + .30, .5), (.58, z + .36, .7)], .66, IRON, bevel=.03)
    stripes(shape, (-.26, 0, z + .70), (.10, 0, z + .68), .22, .014, 3)
    for side, _ in SIDES:
        shape.loft((-.10, side * .30, z + .36), (-.10, side * .52, z + .40), [(0, .14, .14), (1, .12, .12)], IRON, 8)
        shape.loft((-.50, side * .16, z + .50), (-.64, side * .16, z + .92), [(0, .06, .06), (.7, .055, .055), (.72, .08, .08), (1, .07, .07)],
                   IRON_LIGHT, 6)
    shape.mark("Core", (.0, 0, z + .3))


def pod(shape, side, name):
    """Three by two, under a lid that opens."""
    x, y, z = -.08, side * .56, HIP + .74
    shape.bone("pod" + name, "chest", (x, y, z))
    with shape.at((x, y, z)):
        shape.loft((0, 0, -.22), (0, 0, .02), [(0, .08, .08), (1, .10, .10)], DEEP, 6)
        shape.plate([(-.34, -.10), (-.36, .20), (-.24, .28), (.28, .26), (.34, .18), (.32, -.12)], .38, HAZARD if side < 0 else RUST, bevel=.04)
        for row in (0, 1):
            for k in (-1, 0, 1):
                shape.loft((.28, k * .11, -.02 + row * .14), (.37, k * .11, -.02 + row * .14), [(0, .052, .052), (1, .052, .052)], DEEP, 6)
                shape.spike((.30, k * .11, -.02 + row * .14), (.46, k * .11, -.02 + row * .14), .04, RED if row else IRON_LIGHT, 6)
        shape.mark("Projectile2" if side < 0 else "Missiles", (.46, 0, .05))


def cannon(shape, side, name):
    x, y, z = -.02, side * .54, HIP + .38
    shape.bone("cannon" + name, "chest", (x, y, z))
    with shape.at((x, y, z)):
        shape.plate([(-.26, -.30), (-.28, -.02), (-.10, .08), (.16, .02), (.20, -.28), (.0, -.34)], .24, IRON_LIGHT, bevel=.035)
        barrel(shape, (.06, 0, -.20), (.92, 0, -.20), .085)
        shape.loft((.10, 0, -.31), (.46, 0, -.31), [(0, .05, .05), (1, .045, .045)], DEEP, 6)
        shape.mark("Projectile" if side < 0 else "Muzzle", (.94, 0, -.20))




# ---- clips

def hum(length):
    return lambda s: {"hips_shift": (0, 0, .008 * wave(s, length)), "chest": (0, .8 * wave(s, length, .2), 0),
                      "podL": (0, 1.5 * wave(s, length, .3), 0), "podR": (0, 1.5 * wave(s, length, .4), 0),
                      "cannonL": (0, 1.5 * wave(s, length, .1), 0),
                      "cannonR": (0, 1.5 * wave(s, length), 0)}


def idle(length=2.0):
    return Clip(length, hum(length), loop=True)


def look(length=3.6):
    """The hull turns like a turret; the feet stay."""
    return Clip(length, layered(hum(length / 2), keyed({0: {}, .5: {"chest": (0, 3, 40)}, 1.4: {"chest": (0, 3, 40)}, 2.1: {"chest": (0, 3, -26)},
                                                        2.9: {"chest": (0, 3, -26)}}, loop=length)), loop=True)


def flex(length=2.8):
    """Tries every joint it can still feel."""
    keys = {0: {}, .4: {"podL": (0, -30, 0), "podR": (0, 10, 0)}, .7: {"podL": (0, 8, 0), "podR": (0, -30, 0)},
            1.0: {"cannonL": (0, -22, 0), "cannonR": (0, 18, 0)}, 1.3: {"cannonL": (0, 18, 0), "cannonR": (0, -22, 0)},
            1.7: {"hips_shift": (0, 0, -.14)}, 2.1: {}}
    return Clip(length, layered(hum(length / 2), keyed(keys, loop=length)), loop=True)


def walk(speed, period=1.9):
    """Everything swings over the standing leg, and the ground answers."""
    def moment(s):
        lean = wave(s, period, .02)
        thud = max(0, wave(s, period / 2, .22)) ** 4
        return plus(stride(s, period, speed, contact=.60, lift=.34, toe=16, heel=6, stance=(-.16, .16)), bob(s, period, .05, .09, .02),
                    {"hips_shift": (0, -.09 * lean, -.025 * thud), "hips": (4 * lean, 0, 5 * wave(s, period, .25)),
                     "chest": (-3 * lean, 3 + 2 * thud, -6 * wave(s, period, .2)), "podL": (0, -3 * thud, 0), "podR": (0, -3 * thud, 0),
                     "cannonL": (0, 6 * wave(s, period, .15), 0), "cannonR": (0, -6 * wave(s, period, .15), 0)})
    return Clip(period, moment, loop=True, speed=speed)


def sweep():
    """Spins up, then washes the ground before it from one side to the other."""
    brace = {"hips_shift": (-.06, 0, -.24), "chest": (0, -6, -34), "cannonL": (0, 10, 0), "cannonR": (0, 10, 0)}
    start, end = {"hips_shift": (.05, 0, -.26), "chest": (0, 8, -26), "cannonL": (0, 8, 4), "cannonR": (0, 8, -4)}, {"hips_shift": (.05, 0, -.26),
        "chest": (0, 8, 24), "cannonL": (0, 8, 4), "cannonR": (0, 8, -4)}

    def shake(s):
        power = smooth(.62, .66, s) * (1 - smooth(1.28, 1.36, s))
        beat = wave(s, .07)
        return {"cannonL_shift": (-.09 * power * (beat + .5), 0, 0), "cannonR_shift": (-.09 * power * (.5 - beat), 0, 0),
                "chest": (0, 1.2 * power * beat, 0), "hips_shift": (-.02 * power * beat, 0, 0)}
    return Clip(1.8, layered(AIM, keyed({0: {}, .4: brace, .58: brace, .68: start, 1.3: end, 1.45: end, 1.8: {}}), shake),
                events=[(.66, "Attack"), (1.3, "End"), *(sound(.66 + .16 * i, "warmachine_gunfire") for i in range(5))],
                skill="warmachine_attack_cone")


def missiles():
    """Kneels, points both pods at the sky, and empties them one by one."""
    kneel = {"hips_shift": (-.06, 0, -.34), "chest": (0, -14, -8), "podL": (0, -48, 0), "podR": (0, -48, 0), "cannonL": (0, 26, 0),
             "cannonR": (0, 26, 0)}
    starts = [.70 + .14 * i for i in range(8)]

    def kicks(s):
        total = {}
        for number, at in enumerate(starts):
            power = smooth(at, at + .025, s) * (1 - smooth(at + .025, at + .17, s))
            total = plus(total, times({"pod" + "RL"[number % 2] + "_shift": (-.08, 0, -.08), "pod" + "RL"[number % 2]: (0, -7, 0),
                                       "chest": (0, -1.5, 0)}, power))
        return total
    return Clip(2.5, layered(AIM, keyed({0: {}, .45: kneel, .55: plus(kneel, {"hips_shift": (0, 0, .02)}), 1.95: kneel, 2.5: {}}), kicks),
                events=[(at, "Attack") for at in starts], skill="warmachine_missilerain")


def countdown(length=5.0):
    """Nothing works any more but the core. It shakes harder and harder."""
    sunk = {"hips_shift": (-.02, 0, -.46), "chest": (4, 20, 6), "podL": (10, 30, 0), "podR": (-14, 20, 0), "cannonL": (0, 46, 0),
            "cannonR": (0, 52, 0)}

    def shake(s):
        power = smooth(.8, length - .3, s) ** 2
        return {"chest": (5 * power * wave(s, .06), 3 * power * wave(s, .09), 3 * power * wave(s, .11)),
                "hips_shift": (.03 * power * wave(s, .05), 0, .02 * power), "podL": (9 * power * wave(s, .07), 0, 0),
                "podR": (9 * power * wave(s, .08), 0, 0)}
    return Clip(length, layered(keyed({0: AIM, .12: plus(AIM, {"chest": (0, -14, -10)}), .5: sunk, .58: plus(sunk, {"hips_shift": (0, 0, .04)}),
                                       .7: sunk, length - .3: sunk, length: {**sunk, "chest": (0, -20, 0), "hips_shift": (0, 0, -.2)}}), shake),
                events=[(length - .05, "Attack")], skill="warmachine_explosion")


def die(length=1.6):
    """Burnt out: settles on its knees and stays there as a ruin."""
    down = {"hips_shift": (-.06, .03, -.56), "hips": (4, 6, 0), "chest": (8, 28, 10), "podL": (24, 34, 0), "podR": (-30, 26, 0),
            "podR_shift": (0, -.06, -.10), "cannonL": (0, 42, 0), "cannonR": (10, 40, 0), "cannonR_shift": (0, 0, -.04)}
    return Clip(length, keyed({0: AIM, .1: plus(AIM, {"chest": (5, -18, -12), "hips_shift": (-.08, 0, 0)}), .35: times(down, .4),
                               .5: times(down, .45), .85: down, .94: plus(down, {"hips_shift": (0, 0, .05), "chest": (0, -4, 0)}), 1.05: down,
                               length: down}))


def land():
    squat = {"hips_shift": (-.04, 0, -.46), "chest": (0, 14, 0), "cannonL": (0, 16, 0), "cannonR": (0, 16, 0), "podL": (0, 14, 0), "podR": (0, 14, 0)}
    return Clip(.9, keyed({0: {"hips_shift": (0, 0, .03)}, .1: squat, .24: squat, .6: {"hips_shift": (0, 0, .0)}, .9: {}}),
                events=[(.02, "Start"), (.66, "End")])


def leap():
    squat = {"hips_shift": (-.04, 0, -.42), "chest": (0, 12, 0)}
    return Clip(.6, keyed({0: {}, .26: squat, .34: squat, .44: {"hips_shift": (.02, 0, .04), "foot_L": (0, 0, .08), "foot_R": (0, 0, .05),
                                                                "step_L": (0, 20, 0), "step_R": (0, 16, 0)},
                                                                .6: {"hips_shift": (.02, 0, .04), "foot_L": (0, 0, .10), "foot_R": (0, 0, .07),
                                                                     "step_L": (0, 20, 0), "step_R": (0, 16, 0)}}),
                events=[(.34, "Start"), (.58, "End")])
