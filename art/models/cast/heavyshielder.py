"""The heavy shielder: a wall with a pistol."""
from ..kit.biped import Biped
from ..kit.model import Model
from ..kit.motion import Clip, keyed, plus
from ..kit.paint import ARMOUR, BOOTS, DARK, GUN, LIME, SHIELDER, darker
from .soldier import GUARD, arm, common, dazed, helmet, legs, shot, soldier, trunk

READY = {"gun": (0, 34, 12), "gun_shift": (-.06, .0, -.07), "shield": (0, 3, -13), "shield_shift": (-.01, .02, -.035), "chest": (0, 3, 2)}
AIM = {"gun": (0, 0, 17), "gun_shift": (.15, -.05, .08), "shield": (0, 0, -6), "shield_shift": (.0, .04, -.01), "chest": (0, 4, 10),
       "head": (0, 4, 8)}
KICK = {"gun_shift": (-.09, 0, .05), "gun": (0, -20, 0), "chest": (2, -4, -7), "head": (0, -2, 0)}
RAISED = {"gun": (0, -70, 0), "gun_shift": (-.06, -.14, .76), "shield": (0, -4, -10), "shield_shift": (.02, .06, .08), "elbow_R": (0, -1, .4)}
DROPPED = {"gun_drop_shift": (.35, -.28, -.60), "gun_drop": (85, 0, -50), "shield_drop_shift": (.55, .02, -.61), "shield_drop": (0, 97, 14)}


def model():
    shape = soldier()
    trunk(shape, weight=1.3, neck=1.0)
    feet = legs(shape, weight=1.32, spread=.145, stance=.12)
    shape.on("chest")
    shape.plate([(-.12, .64), (-.30, .68), (-.345, .82), (-.34, 1.0), (-.23, 1.12), (-.06, 1.09)], .44, darker(SHIELDER, .25), bevel=.055)
    shape.plate([(-.30, .78), (-.365, .80), (-.36, .92), (-.30, .94)], .26, DARK, bevel=.015)
    # Gorget: the helmet sits deep in it
    shape.loft((.02, 0, .98), (.035, 0, 1.12), [(0, .19, .25), (.5, .20, .24), (1, .155, .19)], BOOTS, bevel=.02)
    helmet(shape, at=(.07, 0, 1.02), face=grille)
    with shape.at((.07, 0, 1.02)):
        shape.plate([(-.06, .27), (-.10, .335), (.09, .33), (.175, .235), (.15, .20)], .15, SHIELDER, bevel=.015)
    arm(shape, "R", (.0, -.29, .98), (-.13, -.38, .72), (.10, -.36, .63), weight=1.4, pad=SHIELDER, pad_size=1.45)
    arm(shape, "L", (.05, .27, .98), (.22, .30, .78), (.43, .14, .72), weight=1.35, pad=SHIELDER, pad_size=1.3)
    pistol(shape, (.16, -.36, .66))
    tower_shield(shape, (.53, .10, .70))
    clips = common(READY, AIM, {"shield_shift": (-.02, 0, .0), "gun": (0, 22, 16), "gun_shift": (-.05, 0, -.03)}, DROPPED, stance=feet, speed=1.9,
                   period=.64, bounce=.026, sway=5, raised=RAISED) | {
        "idle_3": knock(), "stagger": dazed(plus(READY, {"shield_shift": (.10, 0, 0)})), "reload": reload(),
        "skill_1": shot(AIM, KICK, "shieldman_attack_pistolshot", .5),
        "skill_1_shotgun": shot(AIM, {**KICK, "gun_shift": (-.17, 0, .09), "gun": (0, -38, 0), "chest": (4, -13, -16), "hips_shift": (-.05, 0, 0)},
                                "shieldman_attack_pistolshot", .5),
        "skill_2": bash(), "skill_3": dusting_kit(), "skill_4": shield_up(), "skill_5": flying_armour()}
    for name, clip in clips.items():
        if name != "dead":
            clip.moment = clear_of_the_head(clip.moment)
    return Model(shape, clips, Biped, height=1.42, radius=.38)


def grille(shape, visor):
    """A slit above a jaw like a plough."""
    shape.plate([(.04, .12, 1), (.19, .12, .72), (.185, .215, .74), (.05, .225, 1)], .33, DARK, bevel=.018)
    shape.plate([(.09, .16, 1.02), (.205, .158, .78), (.2, .195, .78), (.09, .197, 1.02)], .325, visor, bevel=.006)
    shape.plate([(.0, -.01, 1), (.19, -.02, .6), (.25, .13, .55), (.02, .135, 1)], .37, SHIELDER, bevel=.02)
    for y in (-.055, 0, .055):
        shape.plate([(.19, .02), (.212, .02), (.248, .105), (.2, .105)], .024, DARK, middle=y, bevel=0)


def clear_of_the_head(moment):
    """The further the trunk leans, the further ahead the shield has to be."""
    def cleared(s):
        pose = moment(s)
        lean = pose.get("chest", (0, 0, 0))[1] + pose.get("hips", (0, 0, 0))[1] - 6
        return plus(pose, {"shield_shift": (min(.16, .011 * max(0, lean)), 0, 0)})
    return cleared


def bash():
    """Weight back, then all of it through the shield."""
    wind = {"hips_shift": (-.12, 0, -.07), "hips": (0, -4, 10), "chest": (0, -8, 22), "shield_shift": (-.12, .05, .0), "shield": (0, -6, 14),
            "head": (0, 2, 0)}
    slam = {"hips_shift": (.20, 0, -.10), "hips": (0, 10, -8), "chest": (0, 14, -20), "shield_shift": (.16, -.06, .04), "shield": (0, 10, -4),
            "foot_L": (.30, 0, 0), "head": (0, 6, 0), "step_R": (0, 24, 0)}
    keys = {0: {}, .16: wind, .23: wind, .28: plus(slam, {"foot_L": (-.08, 0, .08), "hips_shift": (-.08, 0, .03)}), .31: slam,
            .42: plus(slam, {"hips_shift": (-.02, 0, -.02)}),
            .62: {"foot_L": (.14, 0, .06), "hips_shift": (.06, 0, -.05)}, .9: {}}
    return Clip(.9, keyed(keys, plus(AIM, GUARD)), events=[(.3, "Attack")], skill="shieldman_auto_shieldbash")


def dusting_kit():
    """Ducks, and the pack spits the kit out."""
    duck = {"hips_shift": (-.03, 0, -.17), "hips": (0, 10, 0), "chest": (0, 24, 0), "head": (0, 8, 0), "shield_shift": (.08, 0, .05)}
    pop = {"hips_shift": (.0, 0, -.19), "hips": (0, 12, 0), "chest": (0, 31, 0), "head": (0, 14, 0), "shield_shift": (.09, 0, .06)}
    return Clip(.8, keyed({0: {}, .2: duck, .3: duck, .35: pop, .46: duck, .8: {}}, READY), events=[(.32, "Attack")],
                skill="shieldman_auto_drugdustingkit")


def shield_up():
    """Up with the wall, down with the wall, and shoulder behind it."""
    lift = {"shield_shift": (.0, -.04, .30), "shield": (0, -14, 0), "chest": (0, -10, 10), "hips_shift": (-.03, 0, .01), "head": (0, -10, 0),
            "gun_shift": (-.04, 0, 0)}
    plant = {"shield_shift": (.05, -.06, -.035), "shield": (0, 4, -6), "chest": (0, 20, -14), "hips": (0, 6, 0), "hips_shift": (.05, 0, -.13),
             "head": (0, 10, 0), "foot_R": (-.16, 0, 0), "gun": (0, -6, 0)}
    keys = {0: {}, .2: lift, .26: lift, .34: plant, .4: plus(plant, {"shield_shift": (0, 0, .012), "hips_shift": (0, 0, -.02)}), .58: plant, .8: {}}
    return Clip(.8, keyed(keys, plus(AIM, GUARD)), events=[(.34, "Attack")], skill="shieldman_action_shieldup")


def flying_armour():
    """Curls up, then bursts open and sheds plates."""
    curl = {"hips_shift": (-.03, 0, -.13), "chest": (0, 26, 0), "head": (0, 22, 0), "shield_shift": (-.07, -.04, .03), "gun_shift": (-.10, .05, .06)}
    burst = {"hips_shift": (-.02, 0, .01), "chest": (0, -20, -8), "head": (0, -18, 0), "shield": (0, -6, 52), "shield_shift": (-.20, .20, .08),
             "gun": (0, -20, -44), "gun_shift": (-.06, -.16, .14)}
    return Clip(.8, keyed({0: {}, .2: curl, .28: curl, .35: burst, .5: burst, .8: {}}, READY), events=[(.33, "Attack")],
                skill="shieldman_action_flyingexplosivearmor")


def reload():
    """Rests the pistol on the shield's rim and swaps the magazine there."""
    up = {"gun": (10, -56, 10), "gun_shift": (.02, .10, .22), "shield_shift": (-.06, -.06, .06), "chest": (0, 6, 0), "head": (0, 12, 4)}
    slap = plus(up, {"gun_shift": (0, 0, -.05), "shield_shift": (0, 0, .05)})
    keys = {0: {}, .2: up, .27: plus(up, {"gun": (0, -16, 0)}), .3: plus(up, {"gun": (0, 6, 0)}),
            .6: plus(up, {"gun": (22, 8, 0), "gun_shift": (0, 0, -.08)}), .72: slap, .78: plus(up, {"gun_shift": (0, 0, .03)}), 1.1: {}}
    return Clip(1.1, keyed(keys, READY), events=[(.28, "Magazine"), (.73, "Loaded")])


def knock():
    """Knocks on the shield: still there."""
    near = {"gun": (0, -34, 40), "gun_shift": (.16, .10, .12), "chest": (0, 4, 8), "head": (0, 6, 14), "shield": (0, 0, -10)}
    hit = plus(near, {"gun_shift": (.05, .05, -.02), "gun": (0, 16, 10), "shield_shift": (.012, 0, 0)})
    keys = {0: {}, .6: near, .7: hit, .84: near, .94: hit, 1.1: near, 1.5: plus(near, {"head": (0, -6, -20)}), 2.1: {}}
    return Clip(2.6, keyed(keys, READY, loop=2.6), loop=True)


def pistol(shape, at):
    shape.bone("gun", "root", at)
    with shape.at(at):
        shape.plate([(-.14, -.02), (-.14, .085), (.22, .10), (.25, .06), (.25, -.01), (.06, -.02), (-.01, -.14), (-.08, -.13)], .12, GUN, bevel=.02)
        shape.loft((.22, 0, .045), (.36, 0, .045), [(0, .045, .045), (.4, .045, .045), (.42, .058, .058), (1, .054, .054)], DARK, 8)
        shape.plate([(-.10, .08), (-.08, .115), (.10, .12), (.12, .09)], .05, BOOTS, bevel=.01)
        shape.mark("gripR", (-.045, 0, -.06)).mark("Projectile", (.36, 0, .045)).mark("Magazine", (-.04, 0, -.13))


def tower_shield(shape, at):
    """Broad, with a pale rim and a slit to look through. Turned to the viewer, who would else see its edge."""
    def outline(wide, high, corner):
        return [(-wide * .55, -high), (wide * .55, -high), (wide, corner * 1.5 - high), (wide, high - corner), (wide - corner, high),
                (corner - wide, high), (-wide, high - corner), (-wide, corner * 1.5 - high)]

    shape.bone("shield", "root", at)
    with shape.at(at, (0, -7, 0)):
        with shape.at((.05, .05, -.06), (0, 0, -24)):
            shape.plate(outline(.39, .55, .14), .11, ARMOUR, bevel=.035, across='x')
            shape.plate(outline(.295, .45, .1), .07, SHIELDER, middle=.04, bevel=.025, across='x')
            shape.plate([(-.21, .17), (-.21, .32), (.21, .32), (.21, .17)], .04, DARK, middle=.07, bevel=0, across='x')
            shape.plate([(-.18, .2), (-.18, .29), (.18, .29), (.18, .2)], .04, LIME, middle=.08, bevel=0, across='x')
            shape.plate([(-.17, .02), (0, -.1), (.17, .02), (.17, -.12), (0, -.25), (-.17, -.12)], .04, ARMOUR, middle=.075, bevel=0, across='x')
        shape.loft((-.10, 0, .02), (-.03, 0, .02), [(0, .05, .12), (1, .05, .12)], DARK, bevel=.012)
        shape.mark("gripL", (-.085, .02, .02)).mark("Shield", (.06, 0, .05))
