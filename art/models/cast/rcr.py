"""The rover: six wheels, a wedge of armour, and room for a gun on top and a weapon on the deck."""
from ..kit.model import Model, Trail
from ..kit.motion import Clip, keyed, layered, plus, smooth, times, wave
from ..kit.paint import ARMOUR, BOOTS, DARK, GUN, LIME, OLIVE, RIFLEMAN, STEEL, TORSO, darker, lamp
from ..kit.shape import SIDES, Shape
from .vehicle import wheel

AXLES = (("1", 1.17), ("2", -.08), ("3", -1.20))
RADIUS = .36
BRAKE = lamp("#FF8A2E")


def model():
    shape = Shape()
    shape.bone("body", "root", (0, 0, .5))
    hull(shape)
    cabin(shape)
    deck(shape)
    for name, x in AXLES:
        for side, side_name in SIDES:
            shape.on("body").loft((x, side * .30, .50), (x, side * .62, .37), [(0, .07, .05), (1, .055, .05)], DARK, 4)
            wheel(shape, "wheel" + name + side_name, (x, side * .74, RADIUS), RADIUS)
    antenna(shape)
    shape.on("body").mark("Turret", (-.14, 0, 1.07)).mark("Parts", (-1.12, 0, 1.05)).mark("Shield", (1.72, 0, .80)).mark("Suction",
        (-.6, 0, .7)).mark("Smoke", (.55, -.2, 1.2))
    clips = {
        "idle": idle(), "idle_2": settle(), "walk": drive(1.2, 1.6, .4), "run": drive(1.2, 1.6, .4), "drive_front_1": start(1),
        "drive_front_2": drive(.6, 8, 1), "drive_back_1": start(-1),
        "drive_back_2": drive(.6, -8, 1), "hit": hit(), "dead": wreck(), "tw_areashelling_request": request(), "tw_areashelling_smoking": smoking(),
        "tw_coverdrop_aim": aim(),
        "tw_coverdrop_launch_1": launch(2), "tw_coverdrop_launch_2": launch(3)}
    return Model(shape, clips, height=1.55, radius=1.1, lean=8, trails=[Trail("antenna", (-1.68, .56, 2.05), 150, 3.5, wind=2.2)])


def hull(shape):
    shape.plate([(-1.58, .44), (-1.66, .74), (-1.48, .88), (1.30, .88), (1.74, .68), (1.70, .46), (1.42, .32), (-1.38, .30)], 1.04, TORSO, bevel=.07)
    # Armour over the wheels, cut out above each
    for side, _ in SIDES:
        shape.plate([(-1.72, .80), (-1.66, 1.00), (-.74, 1.00), (-.60, .90), (.34, .90), (.52, .99), (1.18, .97), (1.86, .76), (1.90, .64),
                     (1.62, .62), (1.48, .78), (.86, .78), (.62, .66), (.44, .66), (.24, .79),
                     (-.40, .79), (-.56, .66), (-.74, .66), (-.90, .79), (-1.50, .79), (-1.62, .68)], .40, ARMOUR, middle=side * .66, bevel=.045)
        shape.plate([(-1.48, .835), (-1.48, .885), (.98, .885), (1.06, .835)], .05, LIME, middle=side * .862, bevel=.01)
        shape.plate([(.42, .44), (.36, .66), (.68, .66), (.76, .46)], .16, BOOTS, middle=side * .60, bevel=.02)
        shape.plate([(-.78, .44), (-.74, .66), (-.50, .66), (-.46, .44)], .16, BOOTS, middle=side * .60, bevel=.02)
    shape.plate([(-1.62, .84), (-1.60, 1.02), (.40, 1.00), (1.16, .985), (1.88, .75), (1.80, .60), (1.2, .70)], 1.0, ARMOUR, bevel=.05)
    # Ram and lamps
    shape.plate([(1.62, .36), (1.70, .62), (1.93, .60), (1.98, .44), (1.84, .33)], 1.18, BOOTS, bevel=.05)
    for side, _ in SIDES:
        shape.plate([(1.62, .70), (1.60, .80), (1.845, .745), (1.90, .655)], .34, LIME, middle=side * .40, bevel=.018)
        shape.plate([(-1.70, .74), (-1.70, .84), (-1.64, .84), (-1.64, .74)], .20, BRAKE, middle=side * .56, bevel=.01)
    shape.plate([(1.30, .93), (1.34, .965), (1.62, .872), (1.58, .835)], .5, STEEL, bevel=.012)


def cabin(shape):
    shape.plate([(.12, .96, 1), (.16, 1.30, .88), (.30, 1.42, .8), (.76, 1.40, .78), (1.34, 1.00, .98), (1.30, .94, 1)], 1.14, ARMOUR, bevel=.075)
    shape.plate([(.80, 1.08, .98), (.74, 1.36, .82), (.84, 1.385, .8), (1.345, 1.03, .94), (1.28, 1.0, 1)], 1.0, DARK, bevel=.03)
    shape.plate([(.28, 1.08, 1), (.30, 1.28, .91), (.58, 1.30, .9), (.72, 1.10, 1)], 1.175, DARK, bevel=.025)
    shape.plate([(.24, 1.40), (.26, 1.47), (.46, 1.47), (.52, 1.40)], .62, BOOTS, bevel=.02)
    shape.plate([(.44, 1.415), (.44, 1.462), (.53, 1.455), (.56, 1.405)], .54, LIME, bevel=.01)
    # Snorkel and jerry can
    shape.loft((.20, -.50, .98), (.16, -.50, 1.50), [(0, .045, .045), (.8, .045, .045), (.82, .065, .065), (1, .06, .06)], GUN, 6)


def deck(shape):
    """A ring for the turret, a plate for the weapon behind it, and everybody's luggage."""
    shape.loft((-.14, 0, .98), (-.14, 0, 1.075), [(0, .34, .34), (.55, .34, .34), (1, .28, .28)], TORSO, 10)
    shape.plate([(-1.50, .98), (-1.50, 1.055), (-.76, 1.055), (-.76, .98)], .56, TORSO, bevel=.02)
    for x in (-1.42, -.84):
        shape.plate([(x - .045, 1.03), (x - .035, 1.08), (x + .035, 1.08), (x + .045, 1.03)], .46, STEEL, bevel=.01)
    for side, _ in SIDES:
        for x, tall, paint in ((-1.36, .27, OLIVE), (-.98, .22, darker(OLIVE, .2)), (-.62, .25, RIFLEMAN)):
            shape.plate([(x - .17, .98), (x - .165, .98 + tall), (x + .165, .98 + tall), (x + .17, .98)], .36, paint, middle=side * .52, bevel=.04)
            shape.plate([(x - .03, .98), (x - .03, 1.0 + tall), (x + .03, 1.0 + tall), (x + .03, .98)], .385, DARK, middle=side * .52, bevel=.012)
    # Spare wheel
    shape.loft((-1.70, 0, .70), (-1.86, 0, .72), [(0, .20, .20), (.2, .27, .27), (.8, .27, .27), (1, .20, .20)], GUN, 10)
    shape.loft((-1.84, 0, .72), (-1.89, 0, .72), [(0, .15, .15), (1, .12, .12)], BOOTS, 6)


def antenna(shape):
    shape.on("body").loft((-1.56, .56, .98), (-1.56, .56, 1.16), [(0, .045, .045), (1, .035, .035)], DARK, 6)
    shape.bone("antenna", "body", (-1.56, .56, 1.14))
    shape.loft((-1.56, .56, 1.14), (-1.68, .56, 2.05), [(0, .022, .022), (.93, .016, .016), (.935, .045, .045), (1, .04, .04)], [DARK, DARK, LIME], 6)


# ---- clips: the body hardly moves against its ring and deck, because what is mounted there stands still

def rolled(turns):
    return {"wheel" + name + side: (0, 360 * turns, 0) for name, _ in AXLES for _, side in SIDES}


def bumps(s, length, height, waves=2):
    """Each axle meets the same stone a little later."""
    return {"wheel" + name + side + "_shift": (0, 0, height * max(0, wave(s, length / waves, number * -.3 + (.37 if side == "R" else 0)))) for number,
            (name, _) in enumerate(AXLES) for _, side in SIDES}


def idle(length=1.2):
    return Clip(length, lambda s: {"body_shift": (0, 0, .004 * wave(s, length / 6) + .004 * wave(s, length)),
                                   "body": (.25 * wave(s, length / 4), 0, 0)}, loop=True)


def settle(length=2.4):
    return Clip(length, layered(idle(length / 2).moment, keyed({0: {}, .5: {"body_shift": (0, 0, -.02)}, .8: {"body_shift": (0, 0, .006)}, 1.1: {}},
                                                               loop=length)), loop=True)


def drive(length, speed, power):
    """A loop must turn the wheels by whole sixths."""
    turns = round(speed * length / (2 * 3.14159 * RADIUS) * 6) / 6
    return Clip(length, lambda s: plus(rolled(turns * s / length), bumps(s, length, .025 + .02 * power),
                                       {"body_shift": (0, 0, .006 * wave(s, length / 2) * (1 + power)),
                                        "body": (.5 * wave(s, length, .1), .5 * wave(s, length / 2, .3), 0)}),
                loop=True, speed=abs(speed) if abs(speed) < 4 else None)


def start(way):
    """Squats on its springs, spins, and is gone."""
    def moment(s):
        return plus(rolled(way * 3.0 * s * s), bumps(s, .5, .03 * s))
    keys = {0: {}, .18: {"body": (0, -1.2 * way, 0), "body_shift": (-.02 * way, 0, -.02)},
            .5: {"body": (0, -2.2 * way, 0), "body_shift": (0, 0, -.01)}, 1.0: {}}
    return Clip(1.0, layered(moment, keyed(keys)))


def hit():
    return Clip(.3, keyed({0: {}, .05: {"body": (1.5, -1.5, 0), "body_shift": (-.03, 0, -.02)}, .14: {"body": (-.6, .4, 0)}, .3: {}}))


def wreck():
    """One blow from below; it comes down on its rims and stays."""
    up = {"body_shift": (0, 0, .30), "body": (9, -7, 0), **{f"wheel{n}{s}_shift": (0, 0, z) for n, s,
                                                            z in (("1", "L", .22), ("1", "R", .34), ("2", "L", .15), ("2", "R", .26), ("3", "L", .10),
                                                                  ("3", "R", .2))}}
    down = {"body_shift": (0, 0, -.17), "body": (-7, 7, 0), "wheel1L_shift": (.14, .12, .02), "wheel1L": (24, 0, 26),
            "wheel1R_shift": (.10, -.14, .03), "wheel1R": (-32, 0, -14), "wheel3L": (16, 0, 0), "wheel3L_shift": (0, .04, .02),
            "wheel3R_shift": (-.05, -.08, .02), "wheel3R": (-22, 0, 10), "wheel2R": (-8, 0, 0)}
    return Clip(1.0, keyed({0: {}, .14: up, .22: up, .38: down, .46: plus(down, {"body_shift": (0, 0, .035), "body": (1.5, -1, 0)}), .56: down,
                            1.0: down}))


def request():
    """Braces, and a flare leaves the deck."""
    brace = {"body_shift": (0, 0, -.03)}
    return Clip(1.0, keyed({0: {}, .35: brace, .5: brace, .54: {"body_shift": (-.02, 0, -.05), "body": (0, -1.2, 0)},
                            .75: {"body_shift": (0, 0, .006)}, 1.0: {}}), events=[(.5, "FIRE")])


def smoking(length=1.2):
    return Clip(length, lambda s: {"body_shift": (0, 0, -.01 + .005 * wave(s, length / 6)), "body": (.4 * wave(s, length / 3), 0, 0)}, loop=True)


def aim():
    return Clip(.6, keyed({0: {}, .3: {"body_shift": (0, 0, -.035), "body": (0, -.8, 0)}, .6: {"body_shift": (0, 0, -.03), "body": (0, -.8, 0)}}))


def launch(count):
    """A kick for every cover that leaves."""
    brace = {"body_shift": (0, 0, -.03), "body": (0, -.8, 0)}
    times_of = [.12 + .35 * i for i in range(count)]
    length = times_of[-1] + .6

    def kicks(s):
        return plus({}, *(times({"body_shift": (-.03, 0, -.04), "body": (0, -1.6, 0)},
                                smooth(at, at + .04, s) * (1 - smooth(at + .04, at + .3, s))) for at in times_of))

    return Clip(length, layered(keyed({0: brace, length - .4: brace, length: {}}), kicks),
                events=[(at, f"SPAWN_{i + 1}") for i, at in enumerate(times_of)])
