"""
Sounds of the battle. Dozens play at once, so each is built to be short, to own a place in the spectrum and to leave
the lowest octave to what matters: explosions, the rover, bosses. Our guns crack: noise without a pitch. Theirs snarl: a sour
pitch that falls.
"""
import numpy as np

from interface_sounds import brass, chime, tick
from synth import *

SOUNDS = {}
sound = listed_in(SOUNDS)


# ---------------------------------------------------------------- what the sounds are made of
def shot(bass=150, body=900, bright=5000, length=0.2, punch=0.05, bolt=2600, seed=1, dirt=2.5):
    """A weapon: crack, pressure, the voice of the barrel, the bolt that runs back, the land that answers."""
    crack = high(noise(0.02, seed), 1200) * decay(0.02, 0.0013, 0.00005)
    pressure = wave(glide(bass * 3, bass * 0.45, 0.14, 7)) * decay(0.14, punch * 0.3, 0.0003)
    voice = band(noise(length, seed + 1), body * 0.4, bright) * decay(length, punch * 0.24, 0.0002)
    back = layers((tick(bolt, 0.005, 0.06, seed + 2), 1), (tick(bolt * 0.62, 0.008, 0.06, seed + 3), 0.7, 0.028))
    dry = drive(layers((pressure, 0.55), (voice, 0.85)), dirt)
    land = sweep_low(noise(length * 2.2, seed + 4, 0.5), glide(bright * 0.8, 400, length * 2.2, 3)) * decay(length * 2.2, length * 0.26, 0.004)
    return layers((crack, 0.9), (dry, 0.8), (back, 0.1, 0.045), (land, 0.14, 0.006))


def snarl(pitch, seconds, seed=1, flutter=70, fall=0.45):
    """The enemy's voice in every weapon: two pitches a tritone apart that sink together and flutter."""
    path = glide(pitch, pitch * fall, seconds, 2.5)
    pair = wave(path, shape="square") + 0.8 * wave(path * 2 ** 0.5, shape="saw") + 0.15 * noise(seconds, seed)
    throb = 0.65 + 0.35 * np.sin(2 * np.pi * flutter * times(seconds))
    return sweep_low(high(pair * throb, 260), glide(pitch * 4.5, pitch * 1.4, seconds, 2), 0.9) * decay(seconds, seconds * 0.24, 0.006)


def blast(size=1.0, seed=1, bright=3500, of="earth", debris=1.0, wet=0.28, voice=None):
    """
    An explosion; size 1 is a grenade, 3 a machine the size of a house. Its first moment says how near it was, its voice (in
    Hz, where small speakers play too) how large, and what is left of it what has burst.
    """
    length = 0.55 + 0.45 * size
    voice = voice or 560 / size ** 0.6
    low_end = wave(glide(130 / size ** 0.25, 30, length, 5)) * decay(length, 0.07 * size ** 0.7, 0.001)
    front = drive(low(noise(0.09, seed), 7000) * decay(0.09, 0.012, 0.0002), 3)
    fire = sweep_low(noise(length, seed + 1, 1), glide(bright, 220, length, 3.2)) * decay(length, 0.085 * size ** 0.6, 0.004)
    body = band(noise(length, seed + 3), voice * 0.7, voice * 1.6) * decay(length, 0.045 * size ** 0.6, 0.001)
    remains, share = REMAINS[of](size, seed)
    dry = drive(layers((low_end, 0.6), (front, 1.1), (fire, 0.6), (body, 0.75)), 1.3)
    return room(layers((dry, 1), (wide(remains, 9, 0.7), share * debris, 0.03)), 0.5 + 0.35 * size, wet, 2600, seed + 5)


def stones(size, seed):
    """What was thrown up comes down: first grit, then clods."""
    random, seconds = dice(seed), 0.75 + 0.6 * size
    grit = band(crackle(seconds, 110, seed + 2, 0.8), 700, 6500) * decay(seconds, 0.2 * size ** 0.5)
    clods = [(band(noise(0.09, seed + 10 + i), 180, 1100) * decay(0.09, 0.014, 0.002), random.uniform(0.3, 0.8) * 0.9 ** i, random.uniform(0.16, 0.35) + 0.07 * i) for i in range(5)]
    return layers((grit, 0.6), *clods), 0.34


def scrap(size, seed):
    """A hull rings once, and its parts clatter after it."""
    random, pitch = dice(seed), 430 / size ** 0.5
    hull = steel([pitch, pitch * 2.37, pitch * 4.1, pitch * 6.3], 0.09 * size ** 0.5, 0.5 + 0.3 * size, seed)
    parts = [(steel([random.uniform(900, 2400), random.uniform(2600, 5200)], 0.025, 0.2, seed + i), random.uniform(0.25, 0.6), random.uniform(0.12, 0.22) + 0.085 * i) for i in range(6)]
    return layers((hull, 1), *parts), 0.62


def splashes(size, seed):
    """Wet and without an echo: it falls in drops, and none of them rings."""
    random = dice(seed)
    drops = [(band(noise(0.08, seed + 20 + i), random.uniform(300, 600), random.uniform(1100, 2200)) * swell(0.08, 0.15), random.uniform(0.3, 0.7), 0.06 + 0.06 * i + random.uniform(0, 0.04)) for i in range(7)]
    squirt = sweep_low(noise(0.5, seed + 4), glide(4200, 350, 0.5, 3), 1.2) * decay(0.5, 0.07, 0.02)
    return layers((flesh(0.35, seed + 3, 1.5), 1), (squirt, 0.7, 0.02), *drops), 0.9


def arcs(size, seed):
    """The charge runs off in a falling tone, and tears the air."""
    fall = wave(glide(2300 / size ** 0.4, 140, 0.5 + 0.2 * size, 3)) * decay(0.5 + 0.2 * size, 0.09, 0.002)
    return layers((zap(1000 / size ** 0.3, 0.45 + 0.25 * size, seed + 6), 1), (fall, 0.6)), 0.85


def flames(size, seed):
    """Nothing flies: it roars and hisses out."""
    seconds = 0.7 + 0.4 * size
    return sweep_low(noise(seconds, seed + 8, 0.4), curve(seconds, (0, 1200), (0.12, 5200), (seconds, 700)), 0.8) * decay(seconds, 0.16, 0.05), 0.75


REMAINS = {"earth": stones, "steel": scrap, "flesh": splashes, "current": arcs, "fire": flames}


def zap(pitch=900, seconds=0.25, seed=1, fall=0.5):
    """An electric arc: a buzz that tears, with sparks."""
    random = dice(seed)
    jitter = np.repeat(random.uniform(0.6, 1.7, int(seconds * 90) + 1), RATE // 90)[:samples(seconds)]
    jitter = np.pad(jitter, (0, samples(seconds) - len(jitter)), "edge")
    arc = wave(glide(pitch, pitch * fall, seconds) * jitter, shape="saw")
    tear = np.repeat(random.uniform(0, 1, int(seconds * 160) + 1), RATE // 160)[:samples(seconds)] ** 2
    tear = np.pad(tear, (0, samples(seconds) - len(tear)))
    sparks = high(crackle(seconds, 500, seed + 1, 0.6), 2500)
    return layers((band(arc * tear, 400, 7500), 1), (sparks, 0.45)) * decay(seconds, seconds * 0.3, 0.001)


def steel(pitches, half=0.12, seconds=0.6, seed=1):
    """Struck metal; the pitches are not a chord, or it would be a bell."""
    return layers(*[(ring(noise(seconds, seed) * decay(seconds, 0.0012), pitch, half * (pitches[0] / pitch) ** 0.6), 0.9 ** i)
                    for i, pitch in enumerate(pitches)])


def whoosh(seconds, start, top, seed=1, peak=0.4):
    path = curve(seconds, (0, start), (seconds * peak, top), (seconds, start * 0.8))
    return (sweep_low(noise(seconds, seed), path) - low(noise(seconds, seed), start * 0.5)) * swell(seconds, peak, 2)


def flesh(seconds=0.2, seed=1, heavy=1.0):
    """A wet, soft hit."""
    slap = band(noise(seconds, seed, 0.5), 250, 2400) * decay(seconds, 0.014, 0.0008)
    wet = sweep_low(noise(seconds, seed + 1), glide(3800, 500, seconds, 5)) * decay(seconds, 0.03, 0.006)
    return layers((slap, 1), (wet, 0.35, 0.008), (wave(glide(170 / heavy, 60, seconds)) * decay(seconds, 0.022 * heavy), 0.9))


def throat(pitch, seconds, vowel, seed=1, rough=0.25, bend=0.7):
    """Something that was human once. It growls in formants."""
    random = dice(seed)
    shake = 1 + rough * low(random.standard_normal(samples(seconds)), 45) * 8
    cords = wave(glide(pitch, pitch * bend, seconds, 1.5) * np.clip(shake, 0.4, 1.8), shape="saw") + 0.12 * noise(seconds, seed + 1)
    voice = sum(ring(cords, f, 0.004) for f in vowel)
    return drive(voice / np.abs(voice).max(), 2)


def servo(seconds, start, end, seed=1):
    motor = wave(curve(seconds, (0, start), (seconds * 0.75, end), (seconds, end * 0.9)), shape="square")
    return band(motor + 0.4 * noise(seconds, seed), 300, 4200) * swell(seconds, 0.6, 0.6)


def pulse_field(note, seconds, beat=7.0, seed=1):
    """The hum of a force field: two pitches that beat against each other under a veil of air."""
    f = hertz(note)
    hum = sum(wave(f * m, seconds, "triangle") * g for m, g in [(1, 1), (1.0 + beat / f, 1), (2.01, 0.5), (3.02, 0.3)])
    air = band(noise(seconds, seed), 1500, 6000) * (0.6 + 0.4 * np.sin(2 * np.pi * beat * times(seconds)))
    return layers((hum, 1), (air, 0.16))


# ---------------------------------------------------------------- everybody
@sound("reload")
def reload():
    out = layers((tick(1250, 0.012, 0.1, 2), 0.8), (band(noise(0.09, 4), 900, 3800) * swell(0.09, 0.4), 0.35, 0.02))
    into = layers((tick(820, 0.016, 0.12, 5), 1), (wave(glide(210, 110, 0.08)) * decay(0.08, 0.014), 0.7))
    bolt = layers((tick(2100, 0.009, 0.08, 6), 0.8), (tick(1400, 0.01, 0.08, 7), 0.7, 0.05))
    return layers((out, 0.7), (into, 1, 0.2), (bolt, 0.8, 0.34))


@sound("healkit_get")
def healkit_get():
    """A strap is torn open, and two warm notes rise."""
    strap = band(crackle(0.14, 900, 2), 1800, 6500) * swell(0.14, 0.7)
    return layers((strap, 0.4), (chime(76, 0.4, 0.08, 2, 1), 0.8, 0.09), (chime(83, 0.5, 0.1, 2, 1), 0.9, 0.19))


@sound("start_shield")
def start_shield():
    rise = pulse_field(69, 0.45, 11) * curve(0.45, (0, 0), (0.06, 1), (0.45, 0))
    return room(layers((rise, 0.8), (chime(81, 0.5, 0.09, 2.0, 1.5), 0.5)), 0.4, 0.25, 6000)


@sound("electronic")
def electronic():
    return wide(zap(1300, 0.26, 3), 5, 0.5)


@sound("explosiondisorder_count")
def count():
    return layers((wave(988, 0.09, "square") * decay(0.09, 0.03), 0.6), (wave(494, 0.09) * decay(0.09, 0.03), 0.6), (tick(3000, 0.003), 0.3))


# ---------------------------------------------------------------- rifleman
@sound("rifleman_rifleshot", takes=3)
def rifle(take):
    return shot(150 - 5 * take, 1150 + 90 * take, 5600 - 300 * take, 0.17, 0.045, 2700 + 170 * take, 11 + 40 * take)


@sound("rifleman_overfiresystem", loops=-23)
def overfire():
    beat = 0.0625
    parts = [(shot(165, 1250, 5200, 0.09, 0.026, 2900, 20 + i * 7), 0.9 + 0.1 * (i % 2), beat * i) for i in range(16)]
    motor = steady(wave(220, 1.0, "saw"), lambda x: band(x, 300, 1500))
    return wrapped(layers(*parts, (motor, 0.1)), 1.0)


@sound("rifleman_grenade_launch")
def grenade_launch():
    thump = wave(glide(260, 90, 0.18, 6)) * decay(0.18, 0.03)
    tube = ring(noise(0.22, 3) * decay(0.22, 0.006), 430, 0.035)
    return layers((thump, 1), (tube / np.abs(tube).max(), 0.7), (band(noise(0.2, 5), 600, 3200) * decay(0.2, 0.025), 0.35))


@sound("rifleman_throw")
def throw():
    return layers((tick(2400, 0.008, 0.06, 4), 0.35), (whoosh(0.3, 380, 2200, 7, 0.4), 1, 0.03))


@sound("rifleman_grenade_explosion")
def grenade():
    return blast(1.0, 31, voice=640)


@sound("rifleman_fireworks_explosion")
def fireworks():
    stars = high(crackle(1.0, 330, 9, 0.8), 2600) * decay(1.0, 0.25)
    tone = layers(*[(chime(n, 0.8, 0.12, 1.41, 2), 0.5, 0.03 * i) for i, n in enumerate([86, 91, 95])])
    return layers((blast(0.7, 41, 4500, "fire", 0.6), 1), (wide(stars, 8, 0.8), 0.55, 0.04), (stereo(tone), 0.2, 0.04))


@sound("rifleman_gravitygrenade", loops=-22)
def gravity():
    seconds = 2.3
    deep = wave(46 + 7 * np.sin(2 * np.pi * 1.5 * times(seconds)), shape="triangle")
    swirl = sweep_low(noise(seconds, 4, 0.7), 900 + 600 * np.sin(2 * np.pi * 3 * times(seconds)), 1.5)
    return looped(layers((stereo(deep), 0.8), (wide(swirl, 13, 0.8), 0.6)), 0.3)


@sound("rifleman_gravitygrenade_hit")
def gravity_hit():
    strike = layers((wave(glide(240, 28, 0.9, 4)) * decay(0.9, 0.14), 1), (band(noise(0.4, 8), 300, 1800) * decay(0.4, 0.05), 0.8))
    return room(layers((strike, 1), (whoosh(0.5, 300, 3400, 6, 0.6), 0.45, 0.06)), 0.8, 0.3, 2200)


@sound("rifleman_shieldgenerator_spawn")
def generator_spawn():
    return room(layers((tick(700, 0.02, 0.15, 3), 0.6), (servo(0.25, 300, 900), 0.25, 0.03),
                       (pulse_field(57, 0.7, 8) * curve(0.7, (0, 0), (0.08, 1), (0.7, 0)), 0.8, 0.2), (chime(76, 0.5, 0.1), 0.3, 0.2)), 0.5, 0.25, 5000)


@sound("rifleman_shieldgenerator_destroy")
def generator_destroy():
    glass = layers(*[(tick(f, 0.03, 0.3, i), 0.7, 0.012 * i) for i, f in enumerate([3100, 4200, 2600, 5300, 3700, 6100])])
    return room(layers((glass, 0.8), (wave(glide(420, 70, 0.5)) * decay(0.5, 0.09), 0.7), (zap(700, 0.35, 8), 0.4)), 0.5, 0.25, 5000)


@sound("rifleman_smartbullet_hit", takes=3)
def smart_hit(take):
    return layers((tick(3300 - 240 * take, 0.012, 0.12, 4 + take), 0.8), (wave(glide(2400 - 200 * take, 900, 0.1)) * decay(0.1, 0.02), 0.3), (flesh(0.12, 5 + 3 * take, 0.7), 0.7))


@sound("rifleman_smartbullet_explosion", takes=3)
def smart_blast(take):
    return blast(0.45 - 0.04 * take, 36 + 300 * take, 5600 - 500 * take, "fire", 0.5, 0.2, voice=1250 + 130 * take)


def particle_release(pitch, seed):
    rise = wave(glide(pitch, pitch * 2.6, 0.2, 2)) * decay(0.2, 0.05, 0.008)
    return room(layers((rise, 0.8), (band(noise(0.15, seed), 500, 3000) * decay(0.15, 0.02), 0.35)), 0.3, 0.2, 4000)


@sound("rifleman_particlerelease_spawn_1")
def particle_release_low():
    return particle_release(190, 3)


@sound("rifleman_particlerelease_spawn_2")
def particle_release_high():
    return particle_release(240, 4)


@sound("rifleman_particlerelease_pop")
def particle_pop():
    return room(layers((wave(glide(320, 1500, 0.12, -2)) * decay(0.12, 0.03, 0.004), 0.7), (band(noise(0.2, 6), 900, 6500) * decay(0.2, 0.025), 0.7), (chime(90, 0.3, 0.05, 1.41, 2), 0.3)), 0.3, 0.2, 5000)


@sound("rifleman_spacesinking_charge")
def sinking_charge():
    seconds = 1.1
    rise = wave(glide(52, 240, seconds, -1.5), shape="saw") * np.linspace(0, 1, samples(seconds)) ** 1.5
    return wide(layers((sweep_low(rise, glide(200, 3500, seconds, -1)), 1), (whoosh(seconds, 200, 5000, 5, 0.95), 0.6)) * fade_end(seconds, 0.04), 9, 0.5)


@sound("rifleman_spacesinking_pull")
def sinking_pull():
    deep = wave(glide(190, 24, 1.3, 2.5)) * decay(1.3, 0.25, 0.01)
    return room(layers((deep, 1), (sweep_low(noise(1.3, 7, 0.6), glide(5000, 150, 1.3, 2)) * decay(1.3, 0.25, 0.01), 0.6)), 1.0, 0.35, 2200)


@sound("rifleman_toxicadditives_spawn")
def toxic():
    hiss = band(noise(0.9, 3), 1800, 7500) * curve(0.9, (0, 0), (0.03, 1), (0.9, 0)) ** 1.5
    bubbles = layers(*[(wave(glide(300 + 90 * i % 400, 900, 0.05, -2)) * swell(0.05, 0.5), 0.5, 0.09 * i + 0.02 * (i % 3)) for i in range(8)])
    return wide(layers((hiss, 0.8), (bubbles, 0.45)), 8, 0.5)


# ---------------------------------------------------------------- heavy shielder
@sound("heavyshielde_gunfire")
def pistol():
    """Short and blunt: a sidearm behind a shield."""
    return layers((shot(118, 620, 2900, 0.11, 0.035, 1700, 51), 1), (steel([640, 1490], 0.02, 0.12, 5), 0.22, 0.01))


@sound("heavyshielde_gunfire_shotgunmod")
def shotgun():
    pump = layers((tick(900, 0.016, 0.12, 8), 1), (tick(1250, 0.016, 0.12, 9), 0.9, 0.09))
    return layers((shot(95, 620, 4800, 0.3, 0.085, 1500, 61, 3.2), 1), (pump, 0.22, 0.24))


@sound("heavyshielde_shield_up")
def shield_up():
    plates = layers(*[(steel([420 + 60 * i, 1130, 2050], 0.05, 0.3, i + 2), 0.7, 0.055 * i) for i in range(3)])
    return room(layers((servo(0.2, 180, 420, 3), 0.25), (plates, 0.8, 0.06), (wave(glide(130, 48, 0.4)) * decay(0.4, 0.06), 1, 0.18),
                       (pulse_field(52, 0.6, 6) * curve(0.6, (0, 0), (0.05, 1), (0.6, 0)), 0.35, 0.18)), 0.5, 0.25, 4000)


@sound("heavyshielder_shield_hit")
def shield_hit():
    return room(layers((steel([310, 745, 1390, 2480], 0.07, 0.4, 4), 0.9), (wave(glide(160, 70, 0.15)) * decay(0.15, 0.025), 0.8)), 0.3, 0.18, 4000)


@sound("heavyshielder_swing_shield")
def shield_swing():
    return layers((wide(whoosh(0.32, 220, 2600, 3, 0.55), 6, 0.4), 0.8), (stereo(steel([260, 590], 0.04, 0.2, 6)), 0.15, 0.02))


@sound("heavyshielder_godofdestroy")
def god_of_destroy():
    gong = steel([74, 163, 251, 398, 612, 977], 0.5, 2.2, 3)
    return layers((blast(1.7, 71, 2800, "steel", 0.8), 1), (room(gong, 1.2, 0.35, 2500), 0.55))


@sound("heavyshielder_magneticexplosion")
def magnetic():
    pull = wave(glide(420, 60, 0.45, 2), shape="triangle") * swell(0.45, 0.2, 1.5)
    return layers((blast(1.1, 81, 3800, "current"), 1), (stereo(pull), 0.4, 0.05))


@sound("heavyshielder_hypermagneticshield_pull")
def magnet_pull():
    seconds = 0.75
    tone = wave(glide(420, 95, seconds, 2) * (1 + 0.06 * np.sin(2 * np.pi * 28 * times(seconds))), shape="triangle")
    bits = layers(*[(tick(1500 + 320 * (i % 4), 0.02, 0.12, i), 0.5, 0.35 + 0.05 * i) for i in range(6)])
    return room(layers((tone * swell(seconds, 0.7, 1.4), 0.9), (whoosh(seconds, 300, 2200, 5, 0.8), 0.4), (bits, 0.45)), 0.4, 0.2, 4000)


@sound("heavyshielder_drugdustingkit", loops=-26)
def dusting():
    seconds = 1.8
    spray = band(noise(seconds, 5), 2200, 9000) * (0.75 + 0.25 * np.sin(2 * np.pi * 4 * times(seconds)))
    return looped(layers((wide(spray, 9, 0.7), 1), (stereo(low(noise(seconds, 6, 1), 500)), 0.25)), 0.3)


@sound("heavyshielder_flyingexplosivearmor", loops=-26)
def flying_armor():
    seconds = 1.5
    jets = band(noise(seconds, 3, 0.5), 250, 2600) * (0.8 + 0.2 * np.sin(2 * np.pi * 10 * times(seconds)))
    whine = wave(640 + 12 * np.sin(2 * np.pi * 4 * times(seconds)), shape="triangle")
    return looped(layers((wide(jets, 10, 0.6), 1), (stereo(whine), 0.16)), 0.3)


@sound("heavyshielder_flyingexplosivearmor_explosion")
def flying_armor_blast():
    return layers((blast(1.2, 91, 4200, "steel"), 1), (stereo(steel([520, 1240, 2210, 3700], 0.1, 0.7, 5)), 0.3, 0.02))


@sound("heavyshielder_shieldstorm")
def shield_storm():
    blades = [(pan(whoosh(0.24, 500, 4200, i + 2), (-1) ** i * 0.6), 0.8, 0.09 * i) for i in range(4)]
    return layers(*blades, (stereo(steel([840, 1930, 3350], 0.09, 0.6, 8)), 0.35, 0.05), (stereo(pulse_field(64, 0.6, 9) * swell(0.6, 0.3)), 0.35))


# ---------------------------------------------------------------- drone pilot
@sound("drone_shot", takes=3)
def drone_gun(take):
    """A needle from a coil: thin and high, above all that burns powder."""
    coil = wave(glide(2600 - 150 * take, 4300 - 350 * take, 0.07, 3)) * decay(0.07, 0.016)
    return layers((high(shot(230, 4500 - 300 * take, 9000, 0.06, 0.02, 4600 - 200 * take, 101 + 20 * take, 2), 1500), 1), (coil, 0.45))


@sound("drone_interceptionlaser", loops=-24)
def laser():
    seconds = 1.35
    beam = sum(wave(f, seconds, "saw") for f in (440, 443.0, 882, 1325)) * (0.85 + 0.15 * np.sin(2 * np.pi * 40 * times(seconds)))
    burn = high(crackle(seconds, 420, 3), 2500)
    return looped(layers((wide(band(beam, 350, 5200), 7, 0.5), 0.9), (wide(burn, 5, 0.8), 0.4)), 0.25)


@sound("drone_heatexplosion")
def heat():
    return layers((blast(0.9, 111, 5200, "fire"), 1), (wide(band(noise(0.9, 6), 1800, 8000) * decay(0.9, 0.18, 0.02), 8, 0.6), 0.35, 0.03))


@sound("drone_empemitter_explosion")
def emp():
    drop = wave(glide(1700, 60, 0.6, 5), shape="square") * decay(0.6, 0.1)
    return room(layers((band(drop, 80, 3500), 0.6), (zap(1100, 0.6, 14), 0.8), (wave(glide(110, 34, 0.6)) * decay(0.6, 0.1), 1)), 0.7, 0.3, 4500)


@sound("drone_bladepropeller")
def propeller():
    seconds = 0.5
    blades = whoosh(seconds, 500, 4500, 4) * (0.35 + 0.65 * np.abs(np.sin(2 * np.pi * 21 * times(seconds))))
    return wide(layers((blades, 1), (servo(seconds, 500, 900, 2), 0.2)), 6, 0.5)


@sound("drone_highvoltagenet", loops=-24)
def voltage_net():
    seconds = 1.6
    arcs = [(pan(zap(700 + 130 * (i % 5), 0.24, i + 5, 0.9), (i % 3 - 1) * 0.6), 0.6 + 0.1 * (i % 4), 0.16 * i) for i in range(10)]
    hum = steady(wave(100, seconds, "saw"), lambda x: band(x, 80, 1800))
    return wrapped(layers(*arcs, (stereo(hum), 0.35)), seconds)


@sound("drone_residualcurrentshock")
def residual():
    return wide(layers((zap(1900, 0.22, 31), 1), (tick(2600, 0.01, 0.1, 3), 0.4)), 5, 0.5)


@sound("drone_steelrain_shoot")
def steel_rain():
    return wide(layers((shot(260, 2000, 7500, 0.08, 0.02, 4000, 125, 1.8), 1), (whoosh(0.16, 1500, 7000, 3, 0.2), 0.5)), 4, 0.4)


@sound("drone_steelrain_hit")
def steel_rain_hit():
    return layers((tick(2700, 0.012, 0.12, 6), 0.8), (wave(glide(260, 90, 0.09)) * decay(0.09, 0.014), 0.8), (band(noise(0.1, 3), 900, 5000) * decay(0.1, 0.01), 0.6))


@sound("dronepilot_secondwave")
def second_wave():
    ring_out = wave(glide(900, 180, 0.6, 2.5)) * decay(0.6, 0.12, 0.004)
    return room(layers((ring_out, 0.7), (zap(1000, 0.4, 18), 0.7, 0.05), (whoosh(0.5, 400, 5200, 7, 0.2), 0.5)), 0.6, 0.3, 5000)


def take_off(seed, pitch=1.0):
    seconds = 0.65
    rotors = wave(glide(130 * pitch, 460 * pitch, seconds, -1.5), shape="saw") * (0.7 + 0.3 * np.sin(2 * np.pi * 34 * times(seconds)))
    return layers((band(rotors, 200, 3500), 0.8), (band(noise(seconds, seed), 700, 5000), 0.4)) * swell(seconds, 0.45, 1.1)


@sound("dronepilot_bombdronehive_takeoff_single")
def take_off_single():
    return wide(take_off(3), 6, 0.4)


@sound("dronepilot_bombdronehive_takeoff_multiple")
def take_off_multiple():
    return layers(*[(pan(take_off(i + 2, 0.9 + 0.06 * i), (i - 2) * 0.4), 0.8, 0.07 * i) for i in range(5)])


@sound("dronepilot_nanodronehive_spawn")
def nano_hive():
    swarm = layers(*[(pan(take_off(i + 20, 2.6 + 0.35 * i), (i - 3) * 0.3), 0.7, 0.04 * i) for i in range(7)])
    return layers((swarm, 1), (stereo(servo(0.3, 250, 700, 5)), 0.2), (stereo(tick(900, 0.02, 0.15)), 0.4))


@sound("assaultjumper_grenade_explosion")
def drone_bomb():
    return blast(0.7, 121, 5200, "steel", 0.55, 0.2, voice=980)


# ---------------------------------------------------------------- fang tracker, dogs and what they carry
@sound("fangtracker_shot", takes=3)
def whistle_rifle(take):
    whistle = wave(glide(3100 - 170 * take, 1700 - 90 * take, 0.14, 2)) * decay(0.14, 0.035, 0.004)
    return layers((shot(105 + 4 * take, 760 - 40 * take, 6400 - 300 * take, 0.3, 0.07, 2300 - 120 * take, 131 + 600 * take, 3), 1), (whistle, 0.34, 0.012))


@sound("fangtracker_projectile_hit")
def marked():
    """The hit and the small beep of the mark that sticks."""
    return layers((flesh(0.13, 137, 0.7), 1), (chime(96, 0.16, 0.025), 0.35, 0.03))


@sound("fangtracker_highdensitybulle_aim")
def dense_aim():
    charge = wave(glide(180, 1250, 0.85, -2.2)) * np.linspace(0, 1, samples(0.85)) ** 1.4 * fade_end(0.85, 0.05)
    beeps = layers(*[(chime(93, 0.1, 0.015), 0.6, 0.5 * (1 - 0.62 ** i) / 0.62) for i in range(5)])
    return layers((charge, 0.55), (beeps, 0.55))


@sound("fangtracker_highdensitybulle_hit")
def dense_hit():
    return layers((blast(1.0, 141, 5000, voice=420), 0.7), (stereo(shot(80, 700, 7500, 0.35, 0.1, 1500, 142, 3.5)), 1))


@sound("fangtracker_parasiticburstshot_fly")
def parasite_fly():
    seconds = 0.45
    wings = wave(190 + 30 * np.sin(2 * np.pi * 9 * times(seconds)), shape="saw") * (0.5 + 0.5 * np.sin(2 * np.pi * 62 * times(seconds)))
    return wide(band(wings, 400, 4200) * swell(seconds, 0.4, 0.8), 6, 0.5)


@sound("fangtracker_parasiticburstshot_attach")
def parasite_attach():
    return layers((flesh(0.25, 151, 0.8), 1), (layers(*[(tick(1700 + 260 * i, 0.006, 0.05, i), 0.6, 0.025 * i) for i in range(5)]), 0.4, 0.03))


@sound("fangtracker_parasiticburstshot_laugh")
def parasite_laugh():
    """It enjoys itself. Nobody else does."""
    ha = [(throat(420 - 28 * i, 0.075, (900, 1700, 2900), i + 3, 0.15, 0.8) * swell(0.075, 0.3, 0.7), 1 - 0.08 * i, 0.1 * i) for i in range(5)]
    return room(layers(*ha), 0.35, 0.25, 5000)


@sound("fangtracker_parasiticburstshot_explosion")
def parasite_blast():
    return blast(0.8, 161, 3200, "flesh")


@sound("dog_bite")
def dog_bite():
    snarl = throat(150, 0.2, (520, 1250, 2500), 4, 0.4) * swell(0.2, 0.35, 0.9)
    return layers((snarl, 0.6), (tick(1500, 0.006, 0.05, 4), 0.7, 0.1), (flesh(0.15, 171, 0.9), 0.8, 0.1))


@sound("dog_dogstorm", loops=-23)
def dog_storm():
    seconds = 2.2
    snarls = [(pan(throat(130 + 18 * i, 0.27, (480, 1150, 2400), i + 9, 0.5) * swell(0.27, 0.35, 0.9), (-1) ** i * 0.6), 0.8, 0.26 * i) for i in range(8)]
    teeth = [(stereo(flesh(0.16, 180 + i, 0.8)), 0.6, 0.13 + 0.27 * i) for i in range(8)]
    return wrapped(layers(*snarls, *teeth), seconds)


@sound("dog_turret_shot", takes=3)
def dog_turret(take):
    """A thin barrel that rings, where a soldier's gun only cracks."""
    barrel = layers(*[(tick(pitch + 60 * take, 0.011, 0.12, 193 + take), 1) for pitch in (790, 2130)])
    return layers((shot(250, 2300, 4800, 0.07, 0.018, 3600, 191 + 500 * take, 1.8), 1), (barrel, 0.45))


@sound("dog_turret_launch_missile")
def dog_missile():
    jet = sweep_low(noise(0.65, 4, 0.5), glide(5500, 800, 0.65, 2)) * curve(0.65, (0, 0), (0.02, 1), (0.25, 0.6), (0.65, 0))
    return layers((wide(jet, 9, 0.6), 1), (stereo(wave(glide(150, 60, 0.2)) * decay(0.2, 0.03)), 0.8), (stereo(tick(800, 0.02, 0.12)), 0.4))


# ---------------------------------------------------------------- sword user
def blade(pitch, seconds, seed, heavy=1.0):
    air = whoosh(seconds, 500 / heavy, 6500 / heavy, seed, 0.35)
    edge = layers(*[(fm(pitch * m, 1.41, 1.5, seconds), 0.8 / (i + 1)) for i, m in enumerate([1, 2.76, 4.1])]) * decay(seconds, 0.05 * heavy, 0.006)
    return layers((air, 1), (edge, 0.16, 0.02))


@sound("sworduser_slash", takes=3)
def slash(take):
    return wide(layers((blade(2300 - 210 * take, 0.22 + 0.015 * take, 4 + 11 * take), 1), (flesh(0.12, 201 + take, 0.7), 0.45, 0.07)), 5, 0.4)


@sound("sworduser_heavyslash")
def heavy_slash():
    return wide(layers((blade(1250, 0.36, 7, 1.7), 1), (flesh(0.2, 211, 1.4), 0.7, 0.13), (wave(glide(120, 45, 0.3)) * decay(0.3, 0.045), 0.7, 0.13)), 6, 0.4)


@sound("sworduser_roadofslash")
def road_of_slash():
    cuts = [(pan(blade(1800 + 240 * i, 0.2, i + 3), -0.8 + 0.27 * i), 0.75, 0.35 + 0.055 * i) for i in range(7)]
    dash = wide(whoosh(0.5, 300, 7000, 8, 0.75), 8, 0.6)
    last = layers((steel([1050, 2360, 3900], 0.25, 1.2, 5), 0.6), (wave(glide(120, 38, 0.6)) * decay(0.6, 0.1), 1))
    return room(layers((dash, 0.9), *cuts, (stereo(last), 0.8, 0.78)), 0.8, 0.28, 6000)


@sound("sworduser_counter")
def counter():
    return room(layers((steel([1620, 2980, 4470, 6100], 0.16, 0.6, 9), 1), (tick(3600, 0.01, 0.08), 0.6), (blade(2600, 0.2, 3), 0.5, 0.06)), 0.4, 0.2, 8000)


# ---------------------------------------------------------------- assault jumper
@sound("assaultjumper_smg", takes=3)
def smg(take):
    return shot(200 - 8 * take, 1500 - 110 * take, 6200 - 350 * take, 0.11, 0.03, 3300 - 240 * take, 221 + 700 * take, 2.4)


@sound("assaultjumper_jump")
def jump():
    jet = sweep_low(noise(0.6, 3, 0.4), glide(1200, 6500, 0.6, -1.5)) * curve(0.6, (0, 0), (0.03, 1), (0.6, 0)) ** 1.3
    return layers((wide(jet, 9, 0.6), 1), (stereo(wave(glide(90, 190, 0.4)) * decay(0.4, 0.08)), 0.6))


@sound("assaultjumper_landing")
def landing():
    return room(layers((wave(glide(125, 40, 0.4)) * decay(0.4, 0.055), 1), (steel([260, 610, 1180], 0.05, 0.3, 3), 0.35), (low(noise(0.4, 5, 0.6), 2600) * decay(0.4, 0.05), 0.6)), 0.4, 0.2, 2800)


# ---------------------------------------------------------------- drifters and their faith
@sound("danger")
def danger():
    """Somebody heavy reaches back: he draws his breath, and growls as he does."""
    seconds = 0.75
    rise = curve(seconds, (0, 0), (0.6, 1), (seconds, 0)) ** 1.6
    path = glide(210, 400, seconds, -1.5)
    growl = sweep_low(high(wave(path, shape="square") + 0.8 * wave(path * 2 ** 0.5, shape="saw"), 260), path * 4)
    return layers((growl * rise, 0.6), (whoosh(seconds, 350, 3200, 232, 0.8), 0.6))


@sound("enemy_attack", takes=3)
def claw(take):
    return layers((whoosh(0.13, 600, 4500 - 500 * take, 4 + take, 0.5), 0.6), (flesh(0.14, 231 + 800 * take, 0.8 + 0.1 * take), 1, 0.06))


@sound("drifter_club", takes=2)
def club(take):
    return layers((whoosh(0.2, 250, 1900, 6 + take, 0.7), 0.5), (flesh(0.24, 241 + 3 * take, 1.6 - 0.2 * take), 1, 0.12))


@sound("enemy_shot", takes=3)
def drifter_gun(take):
    return snarl(820 - 45 * take, 0.22, 251 + take, 70 - 6 * take)


@sound("enemy_hit", takes=2)
def enemy_hit(take):
    """One of ours is struck. His armour answers where neither blasts nor music are loud."""
    plate = steel([1480 + 160 * take, 2450 + 210 * take, 3600 + 330 * take], 0.045, 0.25, 9 + take)
    return layers((flesh(0.18, 255 + take, 0.6), 0.45), (plate, 0.9), (snarl(1250, 0.12, 256 + take, 60), 0.3))


@sound("die_troop")
def die_troop():
    """One of ours falls: the radio calls out and breaks off, then armour meets the ground."""
    call = layers((wave(glide(880, 830, 0.2, 1), shape="square"), 1), (wave(glide(660, 420, 0.35, 1.5), shape="square"), 1, 0.22))
    fall = layers((steel([420, 1010, 1830], 0.08, 0.5, 12), 0.8), (wave(glide(140, 50, 0.3)) * decay(0.3, 0.05), 0.8))
    return room(layers((band(call, 500, 3200) * fade_end(0.57, 0.06), 0.7), (fall, 0.8, 0.34)), 0.7, 0.25, 4000)


@sound("drifter_spit")
def spit():
    gulp = throat(240, 0.16, (650, 1300), 6, 0.3, 1.5) * swell(0.16, 0.5, 0.8)
    return layers((gulp, 0.8), (band(noise(0.14, 8), 900, 5200) * decay(0.14, 0.03, 0.01), 0.7, 0.1))


def dying(pitch, seconds, vowel, seed, heavy=1.0):
    return layers((throat(pitch, seconds, vowel, seed, 0.35, 0.45) * curve(seconds, (0, 0), (0.02, 1), (seconds, 0)) ** 1.2, 0.8), (flesh(0.25, seed + 3, heavy), 0.9, 0.02))


@sound("die_creature", takes=3)
def die_drifter(take):
    return dying((190, 168, 214)[take], 0.32 + 0.03 * take, ((560, 1150, 2500), (480, 1020, 2350), (640, 1240, 2650))[take], 261 + 900 * take)


@sound("die_glass", takes=2)
def die_glass(take):
    """A pane, then its pieces on stone: high and short, for they fall by the dozen."""
    random, seed = dice(321 + take), 322 + take * 20
    burst = high(noise(0.05, seed), 2200) * decay(0.05, 0.008, 0.0003)
    pieces = [(steel([random.uniform(1700, 3400), random.uniform(3600, 6800)], 0.03, 0.16, seed + i), random.uniform(0.3, 0.8) * 0.88 ** i, 0.01 + 0.028 * i + random.uniform(0, 0.02))
              for i in range(9)]
    return layers((burst, 0.9), (band(noise(0.08, seed + 15), 500, 1800) * decay(0.08, 0.012), 0.6), *pieces)


@sound("die_creature_big")
def die_boss():
    cry = dying(74, 1.5, (340, 780, 1900), 281, 2)
    return room(layers((cry, 1), (blast(1.6, 282, 2400, "flesh"), 0.7, 0.9)), 1.2, 0.35, 2600)


@sound("die_machine")
def die_machine():
    """It is done for: the motor runs down, and what was a machine is a heap."""
    motor = band(wave(glide(760, 70, 0.7, 1.2), shape="square"), 250, 3000) * curve(0.7, (0, 0), (0.04, 1), (0.7, 0))
    return layers((blast(0.7, 291, 3800, "steel", 1.2, 0.2, voice=820), 1), (stereo(motor), 0.5, 0.06))


@sound("die_machine_big")
def die_machine_big():
    motor = band(wave(glide(430, 40, 1.3, 1.2), shape="square"), 150, 2400) * curve(1.3, (0, 0), (0.05, 1), (1.3, 0))
    return layers((blast(1.5, 295, 3600, "steel", 1.3, voice=520), 1), (blast(0.6, 296, of="steel"), 0.5, 0.3), (stereo(motor), 0.5, 0.08))


@sound("die_object")
def die_object():
    """A crate, a stone, a wall: a dull crack, and pieces that don't ring. Nobody has died."""
    random = dice(651)
    crack = drive(band(noise(0.12, 652), 350, 3600) * decay(0.12, 0.014, 0.0003), 2)
    pieces = [(steel([random.uniform(300, 560), random.uniform(760, 1500)], 0.012, 0.12, 653 + i), 0.9 * 0.84 ** i, 0.05 + 0.05 * i + random.uniform(0, 0.025)) for i in range(8)]
    return layers((crack, 1), (wave(glide(230, 75, 0.22)) * decay(0.22, 0.035), 0.9), *pieces)


@sound("martyr_roll")
def rolling():
    bumps = [(low(noise(0.16, i + 3, 1), 700) * decay(0.16, 0.03, 0.004), 1 - 0.08 * i, 0.12 * i + 0.02 * (i % 3)) for i in range(7)]
    return layers(*bumps, (throat(125, 0.8, (420, 900), 7, 0.5, 0.9) * swell(0.8, 0.3, 0.8), 0.35))


@sound("martyr_explosion")
def martyr_blast():
    """A prayer that ends in the middle of a word."""
    cry = throat(330, 0.5, (700, 1250, 2700), 303, 0.12, 1.5) * curve(0.5, (0, 1), (0.42, 0.8), (0.5, 0))
    return layers((blast(0.9, 301, 1900, "flesh", 0.4, voice=340), 1), (stereo(cry), 0.55), (stereo(snarl(620, 0.9, 302, 11, 0.3)), 0.7, 0.05))


@sound("watcher_depart")
def flap():
    return layers(*[(low(noise(0.14, i + 2, 0.7), 1500) * swell(0.14, 0.3, 1.5), 1 - 0.2 * i, 0.17 * i) for i in range(3)])


@sound("pilgrim_slam")
def pilgrim():
    choir = sum(throat(hertz(n), 1.6, (480, 1050), i + 5, 0.08, 1.0) for i, n in enumerate([45, 52, 57])) * swell(1.6, 0.35, 1.1)
    return room(layers((choir, 0.8), (wave(glide(100, 33, 1.0)) * decay(1.0, 0.17), 1, 0.02), (snarl(470, 0.6, 6, 20), 0.9, 0.02)), 1.4, 0.45, 2800)


@sound("conductor_charge")
def ride():
    """A tram that doesn't brake: its horn, its wheels, and the rails that scream."""
    seconds = 0.95
    horn = sum(brass(note, seconds, 0.02, 9, i + 1) for i, note in enumerate((57, 63, 68)))
    wheels = [(steel([170 + 9 * (i % 3), 410, 930], 0.03, 0.2, 5 + i), 0.9, 0.07 * i) for i in range(8)]
    rails = band(noise(seconds, 315), 1900, 4600) * swell(seconds, 0.45, 1.5)
    return room(layers((horn, 0.8), *wheels, (rails, 0.3), (wave(glide(95, 45, seconds)) * decay(seconds, 0.2, 0.01), 0.5)), 0.9, 0.25, 4200)


@sound("reaper_attack")
def reaper_attack():
    return room(layers((blade(760, 0.5, 12, 2.4), 1), (throat(82, 0.5, (380, 820), 8, 0.3) * swell(0.5, 0.4, 0.8), 0.35)), 0.6, 0.3, 3500)


@sound("reaper_frenzy_hit")
def reaper_hit():
    return layers((snarl(700, 0.3, 312, 50), 0.5), (stereo(flesh(0.35, 311, 1.8)), 1), (room(steel([890, 2040, 3570], 0.14, 0.6, 3), 0.4, 0.2), 0.45), (stereo(wave(glide(110, 36, 0.4)) * decay(0.4, 0.06)), 0.9))


@sound("reaper_judgement")
def judgement():
    bell = layers(*[(fm(hertz(38) * m, 1.4, 2.2 * decay(2.2, 0.2), 2.2) * decay(2.2, 0.45 / m ** 0.4, 0.003), 0.8 / m ** 0.5) for m in (1, 2.01, 2.4, 3.0, 4.2, 5.9, 8.4, 11.9)])
    return room(layers((bell, 1), (whoosh(0.4, 300, 3000, 4, 0.8), 0.4)), 1.5, 0.4, 3200)


@sound("bell_toll")
def bell_toll():
    """From under water: its hum lasts, its strike is dull. A minor third, as bells have it."""
    partials = ((0.5, 1.3, 0.9), (1, 0.9, 1), (1.2, 0.7, 0.9), (1.5, 0.5, 0.5), (2, 0.45, 0.9), (2.67, 0.25, 0.4), (3.01, 0.2, 0.35), (4.1, 0.12, 0.2))
    tones = layers(*[(wave(np.full_like(times(2.4), 330 * ratio)) * decay(2.4, length, 0.002), share) for ratio, length, share in partials])
    strike = band(noise(0.06, 331), 500, 2600) * decay(0.06, 0.012, 0.001)
    return room(layers((tones, 0.6), (strike, 0.5), (wave(glide(110, 58, 0.3)) * decay(0.3, 0.07), 0.7)), 1.3, 0.35, 2800)


@sound("boss_arrives")
def boss_arrives():
    """A step, a breath through brass that no player would hold so low, and a second step."""
    step = layers((wave(glide(95, 32, 0.9)) * decay(0.9, 0.14), 1), (band(noise(0.5, 318), 250, 1500) * decay(0.5, 0.05), 0.6))
    chord = sum(brass(note, 1.7, 0.25, 7, i + 1) for i, note in enumerate((40, 46, 52, 58)))
    return room(layers((step, 1), (chord, 0.8, 0.1), (snarl(640, 1.2, 319, 9, 0.5), 0.5, 0.1), (step, 0.9, 0.75)), 1.2, 0.3, 3200)


# ---------------------------------------------------------------- the belt's machines
@sound("sentrymachine_shot")
def sentry():
    return layers((crush(snarl(600, 0.26, 321, 45), 5), 1), (steel([410, 980], 0.03, 0.2, 3), 0.35), (servo(0.14, 500, 300, 3), 0.12, 0.09))


@sound("sentrymachine_sniping")
def sniping():
    return room(layers((snarl(1250, 0.6, 331, 32, 0.3), 1), (shot(85, 700, 3000, 0.3, 0.1, 1100, 331, 3.4), 0.5)), 0.9, 0.3, 3200)


@sound("bombarddrone_bomb")
def bomb():
    """Theirs: it has a voice, and the ground doesn't rain down after it."""
    return layers((blast(0.8, 341, 1500, "current", 0.4, 0.2), 0.7), (snarl(880, 0.75, 342, 18, 0.35), 1.3))


@sound("bombarddrone_drop")
def bomb_drop():
    fall = wave(glide(1350, 620, 0.6, 1)) * swell(0.6, 0.6, 1.2)
    return layers((tick(900, 0.02, 0.12, 4), 0.8), (servo(0.12, 400, 250, 3), 0.2), (fall, 0.35, 0.08))


@sound("warmachine_gunfire")
def war_gun():
    return layers((snarl(430, 0.3, 351, 38), 1), (shot(72, 520, 1800, 0.2, 0.1, 800, 351, 3.5), 0.55), (steel([210, 480, 930], 0.06, 0.35, 6), 0.2))


@sound("warmachine_missile")
def war_missile():
    return layers(*[(pan(dog_missile()[:, 0], (i - 1) * 0.5), 0.8, 0.09 * i) for i in range(3)], (snarl(380, 0.9, 355, 18, 2.2), 0.9))


@sound("warmachine_explosion")
def war_blast():
    return layers((blast(2.8, 361, 3600, "steel", 1.2, 0.4), 1), (blast(1.0, 362, of="current"), 0.6, 0.28), (stereo(snarl(330, 1.4, 363, 12, 0.3)), 0.8, 0.05), (room(steel([95, 231, 420, 760], 0.5, 2.0, 7), 1.2, 0.35), 0.3, 0.05))


def saw(pitch, seconds, seed):
    teeth = wave(pitch * (1 + 0.02 * np.sin(2 * np.pi * 5 * times(seconds))), shape="saw")
    bite = band(noise(seconds, seed), 900, 5200) * (0.6 + 0.4 * np.sign(np.sin(2 * np.pi * pitch / 4 * times(seconds))))
    return drive(layers((band(teeth, 90, 3800), 1), (bite, 0.6)), 2.4)


@sound("workingmachine_attack", loops=-21)
def working_saw():
    return looped(wide(saw(118, 1.45, 3), 7, 0.4), 0.25)


@sound("workingmachine_maxspeed")
def working_fast():
    """The saw reaches its full speed and lets everybody know."""
    seconds = 0.9
    rise = wave(glide(118, 230, seconds, 2), shape="saw")
    return wide(layers((drive(band(rise, 90, 4200), 2.5) * swell(seconds, 0.45, 0.7), 1), (steel([890, 2130, 3720], 0.1, 0.5, 5), 0.3, 0.1)), 6, 0.4)


@sound("workingmachine_perfectshredder")
def shredder():
    out = saw(glide(150, 290, 0.6, -2)[0] + 0 * times(0.6), 0.6, 7) * swell(0.6, 0.4, 0.7)
    return layers((wide(out, 6, 0.4), 0.8), (stereo(flesh(0.3, 371, 1.4)), 0.8, 0.15))


# ---------------------------------------------------------------- the rover, its weapons, the mining machine
@sound("rcr_kineticcannon", takes=3)
def cannon(take):
    return layers((shot(68 + 5 * take, 560 - 50 * take, 4600 - 400 * take, 0.42, 0.12, 700 + 60 * take, 381 + 20 * take, 3.4), 1), (steel([180, 420, 815], 0.08, 0.5, 5 + take), 0.2, 0.04))


@sound("rcr_kineticcannon_projectile_hit", takes=3)
def cannon_hit(take):
    """It drills itself in before it bursts, so it has little fire."""
    return blast(0.8 + 0.1 * take, 391 + 20 * take, 2300, voice=330 - 25 * take, debris=1.4, wet=0.2)


@sound("rcr_knockback")
def knockback():
    return room(layers((wave(glide(135, 32, 0.7, 4)) * decay(0.7, 0.11), 1), (whoosh(0.5, 300, 4500, 6, 0.12), 0.7), (pulse_field(45, 0.5, 9) * decay(0.5, 0.1), 0.4)), 0.6, 0.28, 3500)


@sound("rcr_explosion")
def rover_blast():
    """What must never happen: its own alarm goes down with it."""
    alarm = band(wave(glide(740, 110, 1.5, 1.5), shape="square"), 200, 3000) * curve(1.5, (0, 0), (0.03, 1), (1.5, 0))
    return layers((blast(2.2, 401, 4000, "fire", 1.2, 0.36), 1), (blast(0.8, 402), 0.6, 0.35), (blast(0.9, 403), 0.5, 0.62), (stereo(steel([140, 330, 640, 1210], 0.3, 1.5, 5)), 0.35, 0.04), (stereo(alarm), 0.55, 0.12))


@sound("areashelling_drop", loops=-21)
def shelling():
    seconds = 2.4
    falls = [(pan(wave(glide(1500 - 90 * i, 520, 0.5, 1.2)) * swell(0.5, 0.7, 1.4), (-1) ** i * 0.5), 0.3, 0.3 * i) for i in range(8)]
    far = [(stereo(low(noise(0.6, i + 2, 1), 420) * decay(0.6, 0.09, 0.01)), 0.9, 0.3 * i + 0.12 * (i % 2)) for i in range(8)]
    return wrapped(layers(*falls, *far), seconds)


@sound("droppod_fall")
def pod_fall():
    """Something large comes down, and brakes at the last moment."""
    air = sweep_low(noise(1.3, 415, 0.4), glide(700, 4200, 1.3, -1.2)) * curve(1.3, (0, 0), (1.0, 1), (1.15, 0.9), (1.3, 0)) ** 1.5
    return wide(layers((air, 1), (wave(glide(980, 420, 1.3, 1)) * swell(1.3, 0.75, 1.3), 0.35)), 9, 0.5)


@sound("areashelling_explosion")
def shelling_blast():
    return blast(1.5, 411, 3000, debris=1.3, wet=0.34, voice=260)


@sound("orbitallaserstrike")
def orbital():
    charge = wave(glide(140, 1900, 0.7, -2.4)) * np.linspace(0, 1, samples(0.7)) ** 2 * fade_end(0.7, 0.04)
    beam = sum(wave(f, 1.3, "saw") for f in (98, 98.7, 196.5, 294, 588)) * curve(1.3, (0, 0), (0.01, 1), (0.9, 0.8), (1.3, 0))
    return room(layers((charge, 0.4), (wide(band(beam, 70, 5200), 9, 0.5), 0.9, 0.68), (blast(1.8, 421, 5200, "current", 0.6), 0.9, 0.68)), 0.9, 0.3, 4000)


@sound("dropcover_launch")
def cover_launch():
    return layers((stereo(wave(glide(160, 55, 0.25)) * decay(0.25, 0.04)), 1), (wide(band(noise(0.5, 4), 400, 4500) * decay(0.5, 0.08, 0.004), 8, 0.5), 0.7), (stereo(tick(650, 0.025, 0.15)), 0.4))


@sound("dropcover_arrive")
def cover_arrive():
    return room(layers((wave(glide(115, 34, 0.6)) * decay(0.6, 0.085), 1), (steel([190, 445, 870, 1660], 0.12, 0.7, 3), 0.5), (low(noise(0.6, 6, 0.7), 2400) * decay(0.6, 0.07), 0.6),
                       (servo(0.25, 240, 420, 4), 0.15, 0.3), (tick(1100, 0.012, 0.1, 5), 0.3, 0.56)), 0.5, 0.25, 3000)


@sound("miningmachine_equip_turret")
def equip_turret():
    return room(layers((servo(0.45, 180, 520, 3), 0.35), (steel([360, 850, 1620], 0.06, 0.35, 4), 0.7, 0.42), (wave(glide(150, 60, 0.25)) * decay(0.25, 0.04), 0.9, 0.42), (chime(76, 0.4, 0.08), 0.2, 0.5)), 0.4, 0.22, 4000)


@sound("miningmachine_spawn_barrier")
def spawn_barrier():
    return room(layers((pulse_field(45, 1.1, 5) * curve(1.1, (0, 0), (0.25, 1), (1.1, 0)), 0.9), (whoosh(0.7, 250, 4800, 5, 0.35), 0.5), (chime(69, 0.8, 0.16, 2.0, 1.5), 0.3, 0.25)), 0.8, 0.32, 4500)


@sound("miningmachine_landing")
def machine_landing():
    jets = sweep_low(noise(1.6, 5, 0.6), curve(1.6, (0, 900), (1.1, 3200), (1.6, 500))) * curve(1.6, (0, 0), (0.5, 0.8), (1.1, 1), (1.6, 0))
    return room(layers((wide(jets, 11, 0.6), 0.8), (stereo(cover_arrive()), 1, 1.15)), 0.7, 0.22, 2800)


@sound("miningmachine_takeoff")
def machine_takeoff():
    seconds = 2.0
    jets = sweep_low(noise(seconds, 6, 0.6), glide(500, 4200, seconds, -1)) * curve(seconds, (0, 0), (0.15, 1), (1.2, 0.8), (seconds, 0))
    turbine = wave(glide(70, 420, seconds, -0.8), shape="saw") * curve(seconds, (0, 0), (0.3, 1), (seconds, 0))
    return room(layers((wide(jets, 11, 0.6), 1), (stereo(band(turbine, 60, 2600)), 0.3), (stereo(wave(glide(120, 40, 0.5)) * decay(0.5, 0.08)), 0.7)), 0.8, 0.25, 3000)


@sound("miningmachine_mining", loops=-24)
def mining():
    seconds = 1.6
    blows = [(layers((wave(glide(105, 46, 0.2)) * decay(0.2, 0.03), 1), (steel([330, 780, 1490], 0.04, 0.25, 3 + i), 0.4), (low(noise(0.2, i + 5, 0.5), 2200) * decay(0.2, 0.025), 0.5)), 0.85 + 0.15 * (i % 2), 0.4 * i) for i in range(4)]
    drill = wave(95, seconds, "saw") * (0.75 + 0.25 * np.sin(2 * np.pi * 5 * times(seconds)))
    return wrapped(layers(*blows, (steady(drill, lambda x: band(x, 80, 1500)), 0.25)), seconds)


@sound("machinegunturret_shot", takes=3)
def turret_gun(take):
    return layers((shot(120 - 4 * take, 880 - 50 * take, 4200, 0.1, 0.03, 2100, 431 + 600 * take, 3.2), 1), (ring(noise(0.16, 432 + take) * decay(0.16, 0.003), 1180 - 40 * take, 0.03) * 30, 0.35))


@sound("machinegunturret_hit")
def turret_hit():
    return layers((tick(2100, 0.008, 0.08, 5), 0.6), (flesh(0.12, 435, 0.8), 1))


@sound("heshelllauncher_shot")
def shell_launcher():
    thump = wave(glide(210, 50, 0.3, 6)) * decay(0.3, 0.045)
    return layers((thump, 1), (band(noise(0.3, 5), 250, 2400) * decay(0.3, 0.035), 0.7), (steel([520, 1190], 0.04, 0.3, 4), 0.2, 0.06))


@sound("heshelllauncher_hit")
def shell_hit():
    return blast(1.1, 437, 4600, "steel", 0.7, voice=480)


@sound("antimaterialround_shot")
def antimaterial():
    return layers((shot(75, 620, 7000, 0.4, 0.11, 900, 441, 3.5), 1), (steel([290, 680, 1310], 0.07, 0.4, 8), 0.16, 0.09))


@sound("antimaterialround_hit")
def antimaterial_hit():
    return layers((stereo(flesh(0.3, 445, 1.7)), 1), (blast(0.6, 446, 5500, "steel", 1.2, 0.22), 0.7), (stereo(steel([610, 1450, 2900], 0.06, 0.3, 4)), 0.25))


@sound("bloodsucker_bloodbath", loops=-22)
def blood_bath():
    seconds = 2.4
    heart = [(wave(glide(80, 42, 0.22)) * decay(0.22, 0.04, 0.006), g, at) for k in range(3) for g, at in [(1, 0.8 * k), (0.7, 0.8 * k + 0.22)]]
    bubbles = [(pan(wave(glide(180 + 37 * i % 160, 620, 0.06, -2)) * swell(0.06, 0.5), (i % 5 - 2) * 0.35), 0.3, 0.115 * i) for i in range(20)]
    edge = np.tile(700 + 300 * np.sin(2 * np.pi * times(seconds) / 0.8), 2)
    wet = steady(noise(seconds, 5, 0.8), lambda x: sweep_low(x, edge))
    return wrapped(layers(*heart, *bubbles, (stereo(wet), 0.2)), seconds)


# ---------------------------------------------------------------- waiting for supplies
@sound("supplyrequest_siren", loops=-26)
def siren():
    seconds = 3.2
    pitch = 420 + 170 * (0.5 - 0.5 * np.cos(2 * np.pi * times(seconds) / seconds))
    turns = np.round(pitch.sum() / RATE) / (pitch.sum() / RATE)
    horn = wave(pitch * turns, shape="saw")
    far = room(steady(horn, lambda x: band(x, 350, 2200)), 1.4, 0.7, 1800)
    return wrapped(far, seconds)


@sound("supplyrequest_missile_launch")
def missile_launch():
    return room(dog_missile(), 0.7, 0.3, 3500)


@sound("supplyrequest_missile_explosion")
def missile_blast():
    return blast(1.3, 451, 3600, "fire", 1.2, 0.34)


def buzz(pitch, seconds, seed):
    random = dice(seed)
    drift = 1 + 0.08 * low(random.standard_normal(samples(seconds)), 6) * 20
    wings = wave(pitch * np.clip(drift, 0.7, 1.4), shape="saw") * (0.6 + 0.4 * noise(seconds, seed + 1))
    return band(wings, 300, 4800)


@sound("supplyrequest_bug_fly")
def bug_fly():
    seconds = 0.9
    out = buzz(172, seconds, 3) * swell(seconds, 0.5, 1.2)
    side = curve(seconds, (0, -0.9), (seconds, 0.9))
    return np.stack([out * np.cos((side + 1) * np.pi / 4), out * np.sin((side + 1) * np.pi / 4)], axis=1)


@sound("supplyrequest_bug_run")
def bug_run():
    random = dice(8)
    return layers(*[(pan(tick(random.uniform(1200, 2600), 0.006, 0.04, i), random.uniform(-0.6, 0.6)), random.uniform(0.4, 1), 0.035 * i + random.uniform(0, 0.012)) for i in range(22)])


@sound("supplyrequest_onemore_cheer")
def cheer():
    """Four tired people, glad for once."""
    random = dice(12)
    voices = []
    for i in range(9):
        seconds = random.uniform(0.7, 1.1)
        shout = throat(random.uniform(150, 290), seconds, [(700, 1150, 2600), (560, 1900, 2700)][i % 2], i + 2, 0.05, random.uniform(0.9, 1.25)) * swell(seconds, 0.3, 0.9)
        voices.append((pan(shout, random.uniform(-0.8, 0.8)), random.uniform(0.5, 1), random.uniform(0, 0.18)))
    claps = [(pan(band(noise(0.05, i + 40), 900, 3500) * decay(0.05, 0.006), random.uniform(-0.7, 0.7)), random.uniform(0.4, 0.9), random.uniform(0.2, 1.3)) for i in range(26)]
    return room(layers(*voices, *claps), 0.6, 0.25, 3800)


@sound("ambient_supplyrequest_missile", loops=-30)
def ambient_missile():
    seconds = 8.0
    wind = sweep_low(noise(seconds, 3, 1), 500 + 250 * np.sin(2 * np.pi * 2 * times(seconds) / seconds))
    far = [(pan(low(noise(0.9, i + 5, 1), 260) * decay(0.9, 0.14, 0.02), (-1) ** i * 0.6), 0.7, at) for i, at in enumerate([0.6, 1.9, 2.4, 4.1, 5.2, 5.6, 7.0])]
    return looped(layers((wide(wind, 17, 0.7), 0.5), *far), 0.8)


@sound("ambient_supplyrequest_bug", loops=-31)
def ambient_bug():
    seconds = 8.0
    swarm = layers(*[(pan(buzz(150 + 23 * i, seconds, i + 3) * (0.5 + 0.5 * np.sin(2 * np.pi * (i + 1) * times(seconds) / seconds + i)), (i - 2) * 0.45), 0.5) for i in range(5)])
    chirps = high(crackle(seconds, 22, 6), 2800)
    return looped(layers((low(swarm, 2200), 1), (wide(ring(chirps, 4200, 0.006), 9, 0.7), 0.25)), 0.8)


# ---------------------------------------------------------------- mutations: flesh and breath, never steel
@sound("mutation_growl")
def mutation_growl():
    voice = throat(105, 0.55, (420, 900, 2300), 301, 0.4, 0.8) * curve(0.55, (0, 0), (0.05, 1), (0.3, 0.7), (0.55, 0))
    return room(layers((voice, 1), (flesh(0.2, 302, 1.4), 0.6)), 0.35, 0.18)


@sound("mutation_scream")
def mutation_scream():
    shape = curve(0.7, (0, 0), (0.03, 1), (0.3, 0.8), (0.7, 0))
    voices = [(throat(pitch, 0.7, (850, 1400, 2900), 303 + i, 0.12, 0.72) * shape, 0.8 ** i) for i, pitch in enumerate((410, 436, 205))]
    return room(wide(layers(*voices, (whoosh(0.5, 500, 4000, 307, 0.1), 0.4))), 0.6, 0.28)


@sound("mutation_claw")
def mutation_claw():
    return layers(*[(whoosh(0.09, 1400, 6500, 310 + i, 0.3), 0.7, 0.03 * i) for i in range(3)], (flesh(0.18, 314, 0.7), 0.8, 0.05))


@sound("mutation_chill")
def mutation_chill():
    return room(layers((chime(93, 0.35, 0.06, 2.0, 1.5), 0.6), (high(noise(0.25, 315), 5000) * swell(0.25, 0.2), 0.3)), 0.3, 0.2, 7000)


def crunch(seed):
    return band(crackle(0.12, 900, seed, 0.7), 600, 5000) * decay(0.12, 0.035)


def bubble(pitch, seconds=0.1):
    return wave(glide(pitch, pitch * 2.2, seconds, -2)) * decay(seconds, seconds * 0.3, 0.004)


@sound("mutation_bite")
def mutation_bite():
    return layers((crunch(316), 1), (flesh(0.2, 317, 1.2), 0.9), (crunch(318), 0.6, 0.14), (flesh(0.15, 319), 0.5, 0.15))


@sound("mutation_sip")
def mutation_sip():
    return layers((bubble(420, 0.07), 1), (bubble(560, 0.06), 0.6, 0.06), (whoosh(0.14, 700, 2600, 320, 0.7), 0.3))


@sound("mutation_gulp")
def mutation_gulp():
    return layers((bubble(130, 0.16), 1), (flesh(0.18, 321, 1.5), 0.4), (bubble(190, 0.12), 0.6, 0.15))


@sound("mutation_splash")
def mutation_splash():
    drops = [(bubble(pitch, 0.05), 0.3, 0.07 + 0.045 * i) for i, pitch in enumerate((700, 520, 880, 610))]
    return wide(layers((flesh(0.3, 322, 0.8), 1), (band(noise(0.3, 323), 1200, 6000) * decay(0.3, 0.06, 0.01), 0.5), *drops))


@sound("mutation_gas")
def mutation_gas():
    hiss = sweep_low(noise(0.9, 324), glide(6000, 900, 0.9, 2)) * decay(0.9, 0.22, 0.03)
    return wide(layers((high(hiss, 400), 1), (flesh(0.2, 325, 1.4), 0.6), *[(bubble(200 + 70 * i), 0.25, 0.13 * i) for i in range(5)]))


@sound("mutation_blaze")
def mutation_blaze():
    sparks = band(crackle(1.3, 60, 327, 0.5), 1200, 7000) * swell(1.3, 0.25)
    return wide(layers((whoosh(0.9, 220, 2200, 326, 0.15), 1), (sparks, 0.4, 0.05)))


@sound("mutation_dash")
def mutation_dash():
    return wide(layers((flesh(0.15, 328, 1.3), 0.7), (whoosh(0.32, 500, 5200, 329, 0.25), 1, 0.02)))


@sound("mutation_adapt")
def mutation_adapt():
    rise = [(chime(note, 0.4, 0.08, 2.0, 1.5), 0.5, 0.05 + 0.05 * i) for i, note in enumerate((74, 81, 86))]
    return room(layers((crunch(330), 0.7), *rise), 0.4, 0.22, 6000)


@sound("mutation_void")
def mutation_void():
    voice = throat(70, 0.5, (300, 700, 2100), 332, 0.35, 1.2) * swell(0.5, 0.3)
    return room(layers((pulse_field(41, 0.7, 5) * swell(0.7, 0.25), 0.8), (whoosh(0.35, 300, 3000, 331, 0.8), 0.6), (voice, 0.7, 0.25)), 0.7, 0.3)


@sound("mutation_burst")
def mutation_burst():
    return layers((blast(1.3, 333, 2600, "flesh", voice=300), 1), (throat(90, 0.4, (420, 900), 339, 0.4) * swell(0.4, 0.2), 0.5))
