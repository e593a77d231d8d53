#!/usr/bin/env python3
"""Draws the glyphs of what is this game's own into drawn-glyphs.txt; then run glyphs.py. With names, only those."""
import sys
from pathlib import Path

import numpy as np

from signs import *  # noqa: F403
from specimens import SPECIMENS
from stencil import arc, bar, bold, cut, disc, model, over, path, put, shape, star

FILE = Path(__file__).with_name("drawn-glyphs.txt")


def on(thing, sign, size=236):
    """What is meant, and in its corner what happens to it."""
    return over(put(thing, 214, 214, 428), put(sign, 512 - size / 2, 512 - size / 2, size))


def within(frame, thing, size=270, x=256, y=256):
    return over(frame, put(thing, x, y, size))


def together(*masks):
    return np.any(masks, axis=0)


def some(thing, *places):
    """The same several times: middle, size, degrees."""
    return together(*(put(thing, *place) for place in places))


def around(thing, radius, size, count, first=0):
    """In a ring, each with its top outwards."""
    turns = np.arange(count) * 360 / count + first
    return some(thing, *((256 + radius * np.sin(a), 256 - radius * np.cos(a), size, np.degrees(a)) for a in np.radians(turns)))


def line(*points, width=44):
    return shape(bar(points, width))


def waves(x, y, radii, towards, half, width=40):
    return together(*(shape(bar(arc(x, y, radius, towards - half, towards + half), width)) for radius in radii))


def beam(start=0, end=512):
    return line((start, 256), (end, 256), width=80)


def ground():
    return shape([(10, 452), (502, 452), (462, 496), (50, 496)])


def puddle(top):
    return shape([(0, top + 50), (110, top), (402, top), (512, top + 50), (402, top + 110), (110, top + 110)])


def crack():
    return shape([(230, 0), (290, 140), (215, 235), (300, 335), (245, 512), (275, 512), (337, 335), (252, 235), (327, 140), (267, 0)])


TROOPS = {"rifleman": rifle, "heavyshielder": pistol, "dronepilot": drone, "fangtracker": whistle}
DRAWINGS = {}
for troop, weapon in TROOPS.items():
    DRAWINGS |= {
        f"{troop}-faster": lambda weapon=weapon: on(weapon(), faster()),
        f"{troop}-heart": lambda troop=troop: on(put(helmet(troop), flip=True), heart()),
        f"{troop}-aims": lambda weapon=weapon: over(reticle(), put(weapon(), 256, 256, 330)),
        f"{troop}-runs": lambda troop=troop: over(speed_lines(), put(runner(troop), 300, 256, 500)),
        f"{troop}-clock": lambda troop=troop: over(put(clock(), 200, 200, 400), put(helmet(troop), 362, 362, 300)),
    }

DRAWINGS |= {
    # for everybody
    "trooper": trooper,
    "stranger": stranger,
    "cloud-up": lambda: cut(put(cloud(), 256, 256, 512), put(arrow(), 256, 270, 230, -90)),
    "habitat": habitat,
    "magazine-again": lambda: within(again(), magazine(), 250, 256, 270),
    "magazine-burst": lambda: on(magazine(), burst()),
    "heart-cross": lambda: cut(heart(), put(cross(), 256, 220, 210)),
    "bubble": lambda: within(ring(252, 34, 6), helmet("rifleman"), 290),
    "gauge-twice": lambda: within(again(), put(bolt(), 190, 256, 480) | put(bolt(), 340, 256, 480), 230, 256, 270),
    "boot-again": lambda: within(again(), boot(), 220, 256, 270),
    "sore-spot": lambda: over(put(drifter(), 256, 256, 512), put(reticle(), 290, 210, 270)),
    "skull-reticle": lambda: on(skull(), reticle(), 270),

    # rifle
    "bullet-burst": lambda: on(bullet(), burst(), 270),
    "rifle-far": lambda: over(put(rifle(), 190, 330, 380), put(reticle(), 410, 104, 200)),
    "magazine-ring": lambda: within(waves(256, 256, (170, 236), 90, 38) | waves(256, 256, (170, 236), 270, 38), magazine(), 400),
    "bullet-chases": lambda: over(line((40, 470), (40, 250), (110, 130), (250, 130), width=54), put(bullet(), 370, 130, 250, 90)),
    "bullets-chase": lambda: together(line((40, 490), (40, 250), (100, 110), (290, 110)), put(bullet(), 400, 110, 210, 90),
                                      line((140, 490), (140, 420), (196, 340), (290, 340)), put(bullet(), 400, 340, 210, 90)),
    "bullet-bursts": lambda: over(burst(11), put(bullet(), 150, 362, 330, 45)),
    "burst-wider": lambda: over(wider(), put(burst(), 256, 256, 300)),
    "bullet-through": lambda: over(drifter(), line((0, 230), (360, 230)) | put(bullet(), 430, 230, 200, 90)),
    "magazine-fireworks": lambda: over(some(bullet(), (90, 150, 190, -38), (256, 96, 190, 0), (422, 150, 190, 38)), put(magazine(), 256, 370, 280)),
    "grenade": grenade,
    "grenade-burst": lambda: on(grenade(), burst()),
    "grenade-cloud": lambda: over(put(cloud(), 256, 330, 500), put(grenade(), 256, 160, 310)),
    "cloud-slower": lambda: over(put(cloud(), 256, 200, 500), put(slower(), 256, 370, 260)),
    "three-grenades": lambda: over(*(put(grenade(), *place) for place in ((130, 200, 250, -24), (382, 200, 250, 24), (256, 300, 290)))),
    "grenade-wider": lambda: over(wider(), put(grenade(), 256, 256, 310)),
    "magazine-grenade": lambda: over(put(magazine(), 170, 256, 480), put(grenade(), 360, 350, 300)),
    "grenade-hops": lambda: together(some(burst(), (70, 430, 140), (290, 430, 140)), waves(180, 400, (110,), -4, 66, 30),
                                     put(grenade(), 390, 190, 240)),

    # shield zone
    "zone": lambda: over(dome(), put(model("shieldgenerator", yaw=-20, pitch=5, depth=0.2), 256, 300, 230)),
    "zone-thicker": lambda: over(dome(34, 62), put(model("shieldgenerator", yaw=-20, pitch=5, depth=0.2), 256, 336, 160)),
    "zone-wider": lambda: over(put(dome(), 256, 270, 330), put(arrow(), 60, 120, 130, 225), put(arrow(), 452, 120, 130, -45)),
    "zone-clock": lambda: over(dome(), put(clock(), 256, 320, 200)),
    "zone-bolts": lambda: over(put(dome(), 256, 330, 400), *(put(bolt(), x, y, 210, a) for x, y,
                                                             a in ((70, 150, -50), (256, 90, 0), (442, 150, 50)))),
    "zone-rifle": lambda: over(dome(), put(rifle(), 256, 320, 290)),
    "zone-faster": lambda: over(dome(), put(faster(), 256, 320, 190)),
    "zone-ends": lambda: over(dome(), *(put(bolt(), x, 210, 400, a) for x, a in ((120, 12), (392, -12)))),
    "zone-helmet": lambda: over(dome(), put(helmet("rifleman"), 256, 310, 220)),

    # spree
    "rifle-spree": lambda: over(put(rifle(), 200, 330, 400), put(burst(), 410, 110, 210)),
    "rifle-flame": lambda: on(rifle(), flame(), 270),
    "three-bullets-burst": lambda: on(some(bullet(), (90, 256, 330), (256, 256, 330), (422, 256, 330)), burst(), 280),
    "many-bullets": lambda: some(bullet(), *((x, y, 230) for y in (126, 386) for x in (70, 194, 318, 442))),
    "drifter-slower": lambda: on(drifter(), slower()),
    "bullet-flame": lambda: over(put(flame(), 256, 300, 420), put(bullet(), 256, 180, 330)),
    "drifter-thrown": lambda: over(put(drifter(), 350, 230, 440, 24), line((0, 400), (110, 400), width=40) | put(bullet(), 170, 400, 120, 90)),
    "burning-ground": lambda: over(some(flame(), (100, 310, 230), (412, 310, 230), (256, 230, 380)), ground()),

    # gravity
    "gravity": swirl,
    "gravity-more": lambda: on(swirl(), more()),
    "gravity-gathers": lambda: over(inwards(), shape(disc(256, 256, 76, 8))),
    "gravity-teeth": lambda: cut(shape(disc(256, 256, 250, 16)), shape(star(256, 256, 206, 110, 9))) | shape(disc(256, 256, 60, 8)),
    "gravity-falls": lambda: over(put(burst(11), 300, 350, 330), together(*(line((x, y), (x + 130, y + 130), width=34) for x,
                                                                            y in ((20, 90), (80, 20), (10, 10)))),
                                  put(grenade(), 270, 300, 230)),
    "gravity-holds": lambda: over(put(drifter(), 256, 220, 420), waves(256, 330, (220,), 180, 80), shape(disc(256, 480, 45), disc(256, 480, 21))),
    "gravity-particles": lambda: put(swirl(), 256, 256, 290) | around(shape(disc(256, 256, 36, 8)), 215, 72, 6),
    "sinkhole": lambda: put(ring(250, 54, 16), 256, 256, 500) | put(arrow(), 256, 256, 300, 90),

    # sword
    "sword": sword,
    "sword-heavy": lambda: over(put(crescent(), 330, 256, 500, 20), put(sword(), 220, 256, 480)),
    "sword-counter": lambda: over(put(again(), 256, 256, 512), put(sword(), 256, 270, 300)),
    "sword-answers": lambda: over(put(drifter_head(), 300, 220, 420), put(sword(), 230, 290, 470)),
    "sword-flame": lambda: on(sword(), flame(), 290),
    "drifter-cut": lambda: over(put(drifter(), 256, 256, 500), put(crescent(), 256, 256, 480, 40)),

    # shield and pistol
    "pistol": pistol,
    "pistol-burst": lambda: on(pistol(), burst()),
    "shield": riot_shield,
    "shield-bolts": lambda: over(put(riot_shield(), 256, 256, 400), *(put(bolt(), x, y, 230, a) for x, y, a in
                                 ((62, 130, -30), (450, 130, 30), (62, 390, 20), (450, 390, -20)))),
    "pistol-spreads": lambda: put(pistol(), 130, 256, 260, 20) | some(shape(disc(256, 256, 26, 8)), *((x, y, 52) for x, y in
                                      ((300, 256), (380, 190), (380, 322), (470, 120), (470, 256), (470, 392)))),
    "pellets-far": lambda: some(shape(disc(256, 256, 40, 8)), (60, 256, 80), (180, 170, 80), (180, 342, 80)) | put(arrow(), 370, 256, 260),
    "pistol-close": lambda: over(put(drifter_head(), 350, 250, 320), put(pistol(), 120, 300, 260, 20)),
    "bullet-stops": lambda: together(put(bullet(), 140, 256, 270, 90), line((306, 90), (306, 422), width=40), put(arrow(), 390, 256, 230)),
    "magazine-shield": lambda: on(magazine(), riot_shield(), 290),
    "pistol-bolt": lambda: on(pistol(), bolt(), 290),
    "shield-storm": lambda: over(burst(13), put(riot_shield(), 256, 256, 290)),
    "shield-bash": lambda: over(speed_lines(), put(riot_shield(), 270, 256, 420), put(burst(), 440, 256, 190)),
    "shield-sharp": lambda: over(some(spike(), (70, 130, 130, 180), (70, 382, 130, 180), (442, 130, 130), (442, 382, 130),
                                      (256, 50, 130, -90), (256, 462, 130, 90)), put(riot_shield(), 256, 256, 350)),
    "shield-again": lambda: within(again(), riot_shield(), 250, 256, 270),
    "shield-slower": lambda: on(riot_shield(), slower()),
    "shield-crushes": lambda: over(put(skull(), 256, 400, 220), put(riot_shield(), 256, 160, 320)),
    "skull-more": lambda: on(skull(), more()),
    "shield-wave": lambda: put(riot_shield(), 150, 256, 420) | waves(120, 256, (270, 350), 90, 38),
    "shield-crushes-all": lambda: over(some(skull(), (86, 350, 170), (426, 350, 170), (256, 420, 180)), put(riot_shield(), 256, 160, 320)),

    # dusting kit
    "duster": duster,
    "duster-clock": lambda: on(duster(), clock(), 260),
    "duster-burst": lambda: on(duster(), burst()),
    "duster-stars": lambda: put(duster(), 256, 300, 400) | some(spark(), (70, 90, 130), (442, 90, 130), (60, 300, 130), (452, 300, 130)),
    "duster-cross": lambda: on(duster(), cross()),
    "two-dusters": lambda: over(put(duster(), 340, 200, 380, 10), put(duster(), 180, 310, 390, -10)),
    "duster-more": lambda: on(duster(), more()),
    "cloud-runner": lambda: over(put(cloud(), 256, 256, 512), put(runner("rifleman"), 256, 256, 380)),
    "duster-skull": lambda: on(duster(), skull(), 270),

    # energy shield
    "energy-shield": lambda: within(ring(252, 34, 6), riot_shield(), 330),
    "shield-squad": lambda: over(some(helmet("rifleman"), (120, 150, 230), (392, 150, 230)), put(riot_shield(), 256, 290, 420)),
    "two-shields": lambda: over(put(riot_shield(), 340, 210, 400), put(riot_shield(), 180, 300, 420)),
    "shield-weakens": lambda: over(put(riot_shield(), 180, 230, 440), put(drifter_head(), 370, 370, 270)),
    "shield-pulls": lambda: over(inwards(), put(riot_shield(), 256, 256, 250)),
    "shield-faster": lambda: on(riot_shield(), faster()),
    "shield-bursts": lambda: on(riot_shield(), burst(), 290),
    "blackout": lambda: over(put(drifter(), 130, 330, 320) | put(drifter(), 390, 330, 320), put(bolt(), 256, 220, 440)),

    # flying plates
    "plates": lambda: over(put(plate(), 256, 190, 300), put(plate(), 120, 340, 260, -20), put(plate(), 392, 340, 260, 20)),
    "plates-more": lambda: some(plate(), *((x, y, 148) for x in (90, 256, 422) for y in (90, 256, 422) if (x, y) != (256, 256))),
    "plate-answers": lambda: over(put(plate(), 200, 256, 440), put(arrow(), 390, 256, 260, 180)),
    "plate-burst": lambda: on(plate(), burst(), 270),
    "plate-guards": lambda: over(put(helmet("heavyshielder"), 180, 256, 360), put(plate(), 390, 256, 300)),
    "plate-flame": lambda: on(plate(), flame(), 280),
    "plate-thrusts": lambda: over(speed_lines(), put(runner("heavyshielder"), 290, 256, 440), put(burst(), 90, 420, 180)),
    "plates-whirl": lambda: over(ring(200, 30), around(plate(), 190, 190, 3)),

    # drones
    "drone": drone,
    "drone-burst": lambda: on(drone(), burst()),
    "drone-clock": lambda: on(drone(), clock(), 250),
    "drone-magazine": lambda: on(drone(), magazine(), 270),
    "drone-mows": lambda: over(shape(star(256, 256, 256, 176, 12)), put(drone(), 256, 256, 400), gap=12),
    "blades": lambda: over(around(shape([(216, 470), (130, 190), (200, 40), (340, 20), (400, 150), (296, 470)]), 140, 250, 3),
                           shape(disc(256, 256, 52, 8))),
    "drone-bolts": lambda: over(put(drone(), 256, 170, 380), some(bolt(), (120, 390, 220, 20), (256, 390, 220), (392, 390, 220, -20))),
    "drone-stuns": lambda: on(drone(), bolt(), 300),
    "two-drones": lambda: put(drone(), 150, 160, 290) | put(drone(), 362, 350, 290),
    "three-drones": lambda: put(drone(), 256, 120, 230) | put(drone(), 130, 372, 230) | put(drone(), 382, 372, 230),

    # EMP
    "emp": lambda: over(ring(252, 30) | ring(180, 30), put(bolt(), 256, 256, 420)),
    "bolt-burst": lambda: over(burst(11), put(bolt(), 256, 256, 330)),
    "bolt-wider": lambda: over(wider(), put(bolt(), 256, 256, 380)),
    "net": lambda: together(ring(252, 30, 8), ring(150, 24, 8), *(shape(bar([(256, 256), disc(256, 256, 240, 8, i)[0]], 24)) for i in range(8))),
    "net-chases": lambda: over(put(DRAWINGS["net"](), 200, 256, 400), put(drifter(), 380, 330, 330)),
    "bolt-jumps": lambda: line((40, 100), (190, 160), (150, 260), (330, 290), (290, 390),
                               (460, 430)) | shape(disc(46, 100, 46, 8)) | shape(disc(460, 430, 46, 8)),
    "bullet-bolt": lambda: on(bullet(), bolt(), 300),
    "bolt-twice": lambda: put(bolt(), 150, 230, 420) | put(bolt(), 370, 290, 420),

    # laser
    "laser": lambda: together(put(drone(), 130, 120, 250), line((210, 175), (395, 405), width=64), put(burst(), 420, 420, 170)),
    "laser-burst": lambda: over(beam(0, 300), put(burst(), 350, 256, 320)),
    "laser-focus": lambda: together(shape([(0, 110), (0, 402), (130, 370), (130, 142)],
                                          [(180, 30), (236, 30), (276, 256), (236, 482), (180, 482), (150, 256)],
                                      [(300, 196), (420, 236), (420, 276), (300, 316)]), put(burst(), 440, 256, 150)),
    "laser-clock": lambda: over(beam(), put(clock(), 256, 256, 300)),
    "laser-faster": lambda: over(beam(), put(faster(), 256, 256, 300)),
    "lasers": lambda: put(drone(), 110, 256, 220) | together(*(line((210, 256), (500, y), width=36) for y in (90, 256, 422))),
    "laser-skull": lambda: over(beam(), put(skull(), 290, 256, 330)),
    "laser-bends": lambda: line((10, 90), (250, 420), (490, 90)) | put(drifter_head(), 256, 100, 190),

    # bomb drones
    "bomb-drone": bomb_drone,
    "bomb-drones": lambda: put(bomb_drone(), 150, 170, 300) | put(bomb_drone(), 370, 330, 300),
    "bomb-drones-more": lambda: some(bomb_drone(), (130, 110, 210), (390, 110, 210), (256, 256, 210), (130, 400, 210), (390, 400, 210)),
    "bomb-drone-burst": lambda: on(bomb_drone(), burst(), 270),
    "bomb-drone-wider": lambda: over(wider(), put(bomb_drone(), 256, 256, 300)),
    "bomb-drone-stuns": lambda: on(bomb_drone(), bolt(), 290),
    "bomb-drone-made": lambda: within(again(), bomb_drone(), 240, 256, 270),
    "bomb-drone-faster": lambda: on(bomb_drone(), faster()),
    "bomb-drone-fires": lambda: over(put(bomb_drone(), 180, 180, 340), some(bullet(), (300, 420, 150, 135), (410, 310, 150, 135),
                                                                            (430, 440, 150, 135))),

    # nano drones
    "hive": hive,
    "hive-clock": lambda: on(hive(), clock(), 260),
    "swarm-more": lambda: put(swarm(14), 256, 256, 512),
    "swarm-clings": lambda: over(put(drifter(), 256, 256, 500), put(swarm(6), 250, 240, 300)),
    "swarm-maddens": lambda: over(put(drifter_head(), 256, 290, 440), put(swarm(6), 256, 110, 300)),
    "swarm-both": lambda: together(put(helmet("dronepilot"), 120, 256, 230), put(drifter_head(), 400, 256, 210), put(swarm(5), 256, 256, 160)),
    "swarm-swirls": lambda: over(swirl(2), put(hive(), 256, 256, 200)),
    "swarm-eats": lambda: over(put(skull(), 256, 256, 460), put(swarm(6), 380, 380, 260)),

    # jumper
    "smg-flame": lambda: on(smg(), flame(), 280),
    "jumper-shield": lambda: on(runner("assaultjumper"), riot_shield(), 270),
    "jumper-burst": lambda: on(runner("assaultjumper"), burst(), 270),
    "jumper-lands": lambda: over(put(burst(13), 256, 430, 400) & shape([(0, 0), (512, 0), (512, 460), (0, 460)]),
                                 put(model("assaultjumper", "landing", 0.3, yaw=-8, pitch=0, seams=False), 256, 220, 400)),
    "jumper-again": lambda: within(again(), runner("assaultjumper"), 270, 256, 270),

    # marks
    "whistle": whistle,
    "mark-burst": lambda: on(mark(), burst(), 270),
    "whistle-reticle": lambda: on(whistle(), reticle(), 300),
    "dog-guards": lambda: on(dog("idle"), riot_shield(), 270),
    "mark-splits": lambda: together(line((10, 256), (200, 256)), *(line((200, 256), (360, y), width=40) for y in (100, 412)),
                                    some(mark(), (420, 90, 170), (420, 422, 170))),
    "mark-skull": lambda: over(mark(), put(skull(), 256, 256, 300)),
    "marks-more": lambda: on(mark(), more(), 260),
    "marks": lambda: some(mark(), (150, 150, 290), (400, 250, 200), (220, 410, 200)),
    "bleeding": lambda: some(drop(), (256, 170, 320), (100, 370, 210), (412, 370, 210)),

    # dogs
    "dog-collar": lambda: on(dog_head(), bolt(), 290),
    "dog-stronger": lambda: on(dog("idle"), more()),
    "dog-cross": lambda: on(dog("idle"), cross()),
    "dog-thorns": lambda: over(shape(star(256, 256, 256, 186, 14)), put(dog("idle"), 256, 262, 330)),
    "thorns": lambda: on(shape(star(256, 256, 250, 90, 8)), dog_head(), 270),
    "dog-bites-back": lambda: within(again(), dog_head(), 270, 256, 270),
    "dog-clock": lambda: on(dog("idle"), clock(), 260),
    "three-dogs": lambda: some(dog(), (150, 100, 270), (150, 412, 270)) | put(dog("run", 0.3), 362, 256, 270),
    "dog-turret": dog_turret,
    "dog-turret-burst": lambda: on(dog_turret(), burst(), 270),
    "dog-turret-clock": lambda: on(dog_turret(), clock(), 270),
    "dog-turret-shield": lambda: on(dog_turret(), riot_shield(), 290),
    "dog-turret-missile": lambda: over(put(dog_turret(), 210, 350, 410), put(model("missile", pitch=0, yaw=0), 350, 110, 300, -25)),
    "dog-ejects": lambda: over(put(dog_turret(), 256, 410, 300), put(dog(), 256, 120, 400, -15)),
    "dog-turret-skull": lambda: on(dog_turret(), skull(), 270),
    "dog-turret-faster": lambda: on(dog_turret(), faster(), 270),

    # sniper
    "sniper": lambda: over(reticle(), put(bullet(), 256, 256, 330, 45)),
    "heavy-bullet": lambda: over(burst(13), put(bullet(), 256, 256, 400)),
    "dog-leaps": lambda: over(put(dog("run", 0.1), 230, 180, 440, 12), put(burst(), 400, 400, 210)),
    "dog-races": lambda: over(speed_lines(), put(dog("run", 0.1), 290, 256, 440)),
    "helmet-quiet": lambda: on(put(helmet("fangtracker"), flip=True), riot_shield(), 290),
    "mark-wider": lambda: over(wider(), put(mark(), 256, 256, 250)),
    "bullet-pierces": lambda: together(*(line((x, y), (x, y + 140), width=40) for x in (90, 190, 290) for y in (60, 312)),
                                       line((0, 256), (330, 256)), put(bullet(), 420, 256, 180, 90)),
    "bullet-pierces-more": lambda: on(DRAWINGS["bullet-pierces"](), more(), 250),
    "bullet-again": lambda: within(again(), bullet(), 280, 256, 270),

    # parasites
    "parasite": parasite,
    "parasite-burst": lambda: on(parasite(), burst(), 270),
    "parasites": lambda: some(parasite(), (150, 170, 290, -20), (390, 150, 220, 20), (330, 390, 240, 60)),
    "parasite-mark": lambda: over(mark(), put(parasite(), 256, 256, 290)),
    "giant": lambda: over(put(model("drifterbrute", "idle_attack", yaw=-20, pitch=5, seams=False), 290, 240, 470, flip=True),
                          put(parasite(), 120, 400, 210, -20)),
    "parasite-stuns": lambda: on(parasite(), bolt(), 290),
    "parasite-skull": lambda: on(parasite(), skull(), 280),
    "host-panics": lambda: over(put(drifter(), 256, 290, 440, 14), some(spark(), (80, 80, 130), (256, 50, 130), (440, 90, 130))),

    # what is found
    "fan": lambda: on(DRAWINGS["blades"](), clock(), 250),
    "metal-more": lambda: on(model("metal"), more()),
    "crate-more": lambda: on(crate(), more()),
    "healing-kit": first_aid,
    "helmets-heart": lambda: over(put(helmet("rifleman"), 130, 150, 250) | put(helmet("heavyshielder"), 390, 150, 250), put(heart(), 256, 350, 300)),
    "void-detector": lambda: put(DRAWINGS["void-factor"](), 256, 330, 330) | waves(256, 300, (220, 286), 0, 50),
    "module-box": lambda: model("modbox", depth=0.2),

    # the mining machine's
    "machine-gun": lambda: put(model("parts_machinegunturret", depth=0.15), turn=-18),
    "shell-launcher": lambda: put(model("parts_heshelllauncher", depth=0.15), turn=-25),
    "anti-material": lambda: put(model("parts_antimaterialround", depth=0.15), turn=-35),
    "machine-gun-burst": lambda: on(DRAWINGS["machine-gun"](), burst(), 270),
    "machine-gun-faster": lambda: on(DRAWINGS["machine-gun"](), faster(), 270),
    "machine-gun-pushes": lambda: over(put(DRAWINGS["machine-gun"](), 180, 330, 360), put(drifter(), 400, 190, 320, 20)),
    "shell": lambda: model("heshell", yaw=0, pitch=0, seams=False),
    "shell-flame": lambda: on(put(DRAWINGS["shell"](), turn=-35), flame(), 290),
    "shell-reticle": lambda: over(reticle(), put(DRAWINGS["shell"](), 256, 256, 330, -35)),
    "acid": lambda: put(drop(), 256, 170, 330) | puddle(390),
    "acid-clock": lambda: on(DRAWINGS["acid"](), clock(), 270),
    "shrapnel": lambda: shape(disc(256, 256, 70, 8)) | around(shape([(200, 512), (256, 0), (370, 452)]), 180, 150, 8),
    "shrapnel-burst": lambda: on(DRAWINGS["shrapnel"](), burst(), 270),
    "barrier": lambda: bold(model("flamebarrier", yaw=-20, pitch=5, depth=0.2), 4),
    "barrier-heart": lambda: on(DRAWINGS["barrier"](), heart(), 250),
    "barrier-plate": lambda: on(DRAWINGS["barrier"](), plate(), 250),
    "barrier-cross": lambda: on(DRAWINGS["barrier"](), cross(), 250),
    "barrier-flame": lambda: on(DRAWINGS["barrier"](), flame(), 270),
    "barrier-pushes": lambda: on(DRAWINGS["barrier"](), arrow(), 260),
    "barrier-bolt": lambda: on(DRAWINGS["barrier"](), bolt(), 290),
    "drifter-burst": lambda: on(drifter(), burst(), 260),
    "claws-less": lambda: on(claws(), slower(), 260),
    "drifter-stuck": lambda: over(put(drifter(), 256, 210, 420), shape([(0, 430), (90, 360), (200, 400), (312, 360), (422, 400), (512, 430),
                                                                        (420, 500), (90, 500)])),
    "two-stones": lambda: put(model("voidfactor", lamps=False), 150, 220, 380) | put(model("voidfactor", lamps=False), 370, 310, 380),
    "stone-more": lambda: on(model("voidstone", lamps=False, depth=0.2), more(), 260),

    # weapons
    "rifle": rifle,
    "pistol-shield": lambda: over(put(pistol(), 170, 256, 340), put(riot_shield(), 360, 256, 420)),
    "rover-gun": lambda: model("parts_kineticcannon", depth=0.15),
    "rover": lambda: cut(model("rcr", yaw=-62, pitch=10, bones="root body wheel1L wheel1R wheel2L wheel2R wheel3L wheel3R",
                               apart="wheel1R wheel2R wheel3R"), shape([(296, 178), (350, 174), (404, 232), (326, 240)])),
    "rover-plate": lambda: over(put(DRAWINGS["rover"](), 230, 200, 460), put(plate(), 370, 350, 270)),
    "rover-dome": lambda: over(dome(), put(DRAWINGS["rover"](), 256, 340, 330)),
    "cover-drops": lambda: over(put(model("dropcover", yaw=-50, depth=0.2), 256, 340, 330), put(arrow(), 256, 90, 170, 90)),
    "beam": lambda: over(line((256, 0), (256, 400), width=160), put(burst(13), 256, 400, 300) | ground()),
    "shells-rain": lambda: some(DRAWINGS["shell"](), (110, 90, 170, 115), (270, 180, 170, 115), (430, 70, 170, 115)) | some(burst(), (70, 430, 150),
                                                                                                                            (230, 430, 150),
                                                                                                                                (400, 430, 150)),

    # mutations
    "helmet-rages": lambda: over(burst(13), put(helmet("rifleman"), 256, 256, 310)),
    "rage-clock": lambda: over(burst(13), put(clock(), 256, 256, 290)),
    "claws": claws,
    "rage-skull": lambda: over(burst(13), put(skull(), 256, 256, 270)),
    "eye": eye,
    "eye-again": lambda: within(again(), eye(), 260, 256, 270),
    "drop-plate": lambda: on(drop(), plate(), 270),
    "drifter-flees": lambda: over(speed_lines(), put(drifter(), 300, 256, 500, 0, True)),
    "wounds-burn": lambda: over(put(claws(), 200, 230, 400), put(more(), 380, 370, 270)),
    "heart-half": lambda: cut(heart(), crack()),
    "heart-stuns": lambda: over(burst(11), put(DRAWINGS["heart-half"](), 256, 266, 270)),
    "skull-heart": lambda: on(skull(), heart(), 270),
    "heart-cold": lambda: cut(heart(), *(line(disc(256, 230, 100, 6, i)[0], disc(256, 230, 100, 6, i + 3)[0], width=32) for i in range(3))),
    "jaws-skull": lambda: over(put(skull(), 256, 256, 250), put(jaws(), 256, 256, 512) & ~put(skull(), 256, 256, 300)),
    "skull-cross": lambda: on(skull(), cross(), 250),
    "skull-again": lambda: within(again(), skull(), 240, 256, 270),
    "jaws": jaws,
    "fangs-drop": lambda: put(fangs(), 256, 170, 440) | put(drop(), 256, 380, 230),
    "drop-more": lambda: on(drop(), more(), 270),
    "drops-drifter": lambda: on(drifter(), drop(), 290),
    "blood-pool": lambda: over(puddle(330), put(cross(), 256, 190, 330)),
    "jaws-drifter": lambda: over(put(jaws(), 256, 256, 512), put(drifter_head(), 256, 256, 230)),
    "jaws-more": lambda: on(jaws(), more(), 270),
    "jaws-plate": lambda: on(jaws(), plate(), 280),
    "jaws-cross": lambda: on(jaws(), cross(), 260),
    "eats-blasts": lambda: over(put(jaws(), 256, 256, 512), put(burst(), 256, 256, 240)),
    "flesh-returns": lambda: over(put(helmet("heavyshielder"), 170, 290, 340), put(arrow(), 360, 130, 290, -35)),
    "flesh-heart": lambda: on(plate(), heart(), 270),
    "flesh-thorns": lambda: over(shape(star(256, 256, 256, 150, 11)), put(heart(), 256, 266, 250)),
    "tornado": lambda: shape(*([(a, y), (b, y), (b - 34, y + 56), (a + 34, y + 56)] for a, b, y in
                              ((10, 502, 10), (70, 450, 104), (160, 420, 198), (180, 340, 292), (230, 330, 386)))),
    "scream": lambda: put(helmet("rifleman"), 150, 256, 300) | waves(200, 280, (150, 220, 290), 90, 40),
    "scream-burst": lambda: waves(20, 256, (110, 190, 270), 90, 40, 46) | put(burst(), 410, 256, 200),
    "scream-wider": lambda: together(shape(disc(256, 256, 50, 8)), *(waves(256, 256, (120, 180, 240), a, 40, 36) for a in (90, 270))),
    "screams": lambda: together(put(helmet("rifleman"), 130, 130, 250), waves(190, 140, (130, 190), 90, 45, 34),
                                put(helmet("fangtracker"), 390, 370, 250, 0, True), waves(322, 380, (130, 190), 270, 45, 34)),
    "cloud-leaves": lambda: over(put(cloud(), 200, 220, 400), put(arrow(), 380, 350, 280)),
    "cloud-cross": lambda: on(cloud(), cross(), 260),
    "cloud-burst": lambda: on(cloud(), burst(), 270),
    "cloud-drifter": lambda: over(put(cloud(), 220, 180, 440), put(drifter(), 340, 330, 340, 0, True)),
    "leaps-back": lambda: over(put(runner("assaultjumper"), 190, 200, 380), put(arrow(), 350, 420, 300, 180)),
    "burning-skin": lambda: over(put(flame(), 256, 256, 512), put(runner("rifleman"), 256, 310, 330)),
    "drifter-burns": lambda: on(drifter(), flame(), 290),
    "flame-more": lambda: on(flame(), more(), 270),
    "flames": lambda: some(flame(), (256, 130, 260), (110, 370, 260), (402, 370, 260)),
    "bolts-more": lambda: on(DRAWINGS["bolt-jumps"](), more(), 260),
    "bolt-stars": lambda: bolt() | some(spark(), (90, 120, 150), (430, 400, 150)),
    "explodes": lambda: over(burst(11), put(runner("rifleman"), 256, 256, 350)),
    "burst-flame": lambda: on(burst(), flame(), 290),
    "bursts": lambda: some(burst(), (256, 256, 260), (80, 90, 150), (432, 90, 150), (80, 422, 150), (432, 422, 150)),
    "rift": rift,
    "thorned": thorned,
    "plates-two": lambda: over(put(plate(), 320, 220, 400), put(plate(), 190, 290, 420)),
    "plate-claws": lambda: on(plate(), claws(), 280),
    "plate-clock": lambda: on(plate(), clock(), 270),
    "blood-sprays": lambda: put(heart(), 256, 256, 230) | around(put(drop(), turn=180), 200, 110, 6, 30),
    "drop-wider": lambda: over(wider(), put(drop(), 256, 256, 290)),
    "drop-drifter": lambda: over(put(drop(), 190, 256, 460), put(drifter_head(), 370, 360, 270)),
    "drops-chain": lambda: over(line((90, 110), (256, 400), (422, 110), width=30), some(drop(), (90, 110, 210), (422, 110, 210), (256, 390, 210))),
    "cloud-plate": lambda: on(cloud(), plate(), 290),
    "braced": lambda: together(put(runner("heavyshielder"), 256, 256, 400), put(arrow(), 50, 256, 110), put(arrow(), 470, 256, 100, 180)),

    # the state of somebody
    "bullets": lambda: some(bullet(), (90, 256, 330), (256, 256, 330), (422, 256, 330)),
    "bullet": lambda: put(bullet(), turn=45),
    "bullet-faster": lambda: on(put(bullet(), turn=0), faster(), 290),
    "clock-faster": lambda: on(clock(), faster(), 270),
    "cut-faster": lambda: on(put(crescent(), turn=20), faster(), 270),
    "magazine": magazine,
    "reticle-far": lambda: over(put(arrow(), 130, 256, 260), put(reticle(), 380, 256, 264)),
    "heart-again": lambda: within(again(), heart(), 230, 256, 270),
    "drop-heart": lambda: on(drop(), heart(), 270),
    "runs": lambda: over(speed_lines(), put(runner("fangtracker"), 300, 256, 500)),
    "boot-slower": lambda: on(boot(), slower(), 270),
    "plate": plate,
    "eye-sign": eye,
    "fangs": fangs,
    "mark": mark,
    "staggers": lambda: over(put(runner("rifleman"), 270, 270, 440, -28), some(spark(), (90, 90, 150), (60, 280, 150))),
    "stars": lambda: some(spark(), (110, 300, 220), (270, 120, 220), (410, 330, 220)),
    "plate-shines": lambda: over(burst(13), put(plate(), 256, 256, 280)),
    "plate-cross": lambda: on(plate(), cross(), 260),
    "map": lambda: shape([(16, 90), (166, 30), (166, 430), (16, 490)], [(184, 30), (328, 90), (328, 490), (184, 430)],
                         [(346, 90), (496, 30), (496, 430), (346, 490)],
                         star(420, 190, 56, 22, 4), [(60, 330), (120, 306), (120, 340), (60, 364)], [(226, 300), (286, 326), (286, 360), (226, 334)]),
    "helmet-more": lambda: on(put(helmet("rifleman"), flip=True), more(), 260),
    "helmet-heavy": lambda: helmet("heavyshielder"),
    "machine": lambda: model("warmachine", "idle_attack", yaw=-8, pitch=0, apart="thighR shinR footR cannonR"),
    "flame": flame,
    "drop": drop,
    "clock": clock,
    "heart": heart,
    "boot": boot,
    "bullet-slower": lambda: on(bullet(), slower(), 290),
    "module-more": lambda: on(DRAWINGS["module-box"](), more(), 260),
    "two-modules": lambda: over(put(DRAWINGS["module-box"](), 350, 200, 320), put(DRAWINGS["module-box"](), 180, 300, 360)),
    "plate-broken": lambda: cut(plate(), crack()),
    "plate-less": lambda: on(plate(), slower(), 270),
    "dodges": lambda: over(put(runner("rifleman"), 200, 256, 440), put(some(bullet(), (256, 256, 300, 90)), 400, 130, 200)),
    "shield-more": lambda: on(riot_shield(), more(), 270),
    "shield-clock": lambda: on(riot_shield(), clock(), 270),
    "helmet-reticle": lambda: on(put(helmet("rifleman"), flip=True), reticle(), 290),
    "bolt": bolt,
    "bolt-again": lambda: within(again(), bolt(), 290, 256, 270),
    "skull": skull,
    "drifter-head": drifter_head,
    "swords": lambda: over(put(sword(), turn=0), put(sword(), flip=True)),
    "dog-head": dog_head,
    "helmet-rifleman": lambda: helmet("rifleman"),
    "supply-crate": crate,
    "drop-pod": lambda: model("droppod", "closed", yaw=-20, pitch=5, depth=0.15),
    "jumper": lambda: runner("assaultjumper"),
    "dish": lambda: model("parts_orbitallaserstrike", depth=0.2),
    "metal": lambda: model("metal"),
    "void-factor": lambda: model("voidfactor", lamps=False),
}
DRAWINGS |= SPECIMENS


def main(names):
    known = dict(line.split(" ", 1) for line in FILE.read_text().splitlines()) if FILE.exists() else {}
    if unknown := set(names) - set(DRAWINGS):
        sys.exit(f"No such drawing: {', '.join(sorted(unknown))}")
    for name in names or DRAWINGS:
        known[name] = path(DRAWINGS[name]())
    FILE.write_text("".join(f"{name} {known[name]}\n" for name in sorted(known) if name in DRAWINGS))


if __name__ == "__main__":
    main(sys.argv[1:])
