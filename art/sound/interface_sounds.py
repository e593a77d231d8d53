"""Sounds of the interface: short and dry; only what the player wins or loses may ring on."""
import numpy as np

from synth import *

SOUNDS = {}
sound = listed_in(SOUNDS)


def tick(pitch, half=0.006, seconds=0.05, seed=1):
    """A small hard thing hits another."""
    return ring(noise(seconds, seed) * decay(seconds, 0.0012, 0.0002), pitch, half) * 30


def chime(note, seconds, half=0.25, ratio=3.5, index=1.2):
    """A small clear bell, warmer than metal."""
    body = fm(hertz(note), ratio, index * decay(seconds, half * 0.2), seconds)
    return (body + 0.35 * wave(hertz(note) * 2.003, seconds)) * decay(seconds, half, 0.002)


def brass(note, seconds, attack=0.05, bright=9.0, seed=1):
    """A section of horns, as far as saws can be one."""
    f = hertz(note)
    shake = 1 + 0.0025 * np.sin(2 * np.pi * 5.2 * times(seconds) + seed) * np.minimum(times(seconds) / 0.5, 1)
    body = sum(wave(f * detune * shake, shape="saw", phase=0.13 * i * seed) for i, detune in enumerate([0.996, 1, 1.0045]))
    edge = f * (1.5 + bright * np.minimum(times(seconds) / (attack * 1.6), 1) * 0.5 ** (times(seconds) / 0.9))
    return sweep_low(body / 3, edge) * np.minimum(times(seconds) / attack, 1) * fade_end(seconds, 0.3)


# ---------------------------------------------------------------- buttons and popups
@sound("click")
def click():
    press = layers((tick(1900, 0.004), 0.6), (tick(3400, 0.002, seed=4), 0.25))
    thump = wave(glide(310, 170, 0.05)) * decay(0.05, 0.007, 0.0005)
    return layers((press, 1), (thump, 0.45), (tick(2500, 0.003, seed=6), 0.3, 0.022))


@sound("popup_close")
def popup_close():
    air = band(noise(0.14, 3), 500, 2600) * swell(0.14, 0.25, 1.6)
    latch = layers((tick(1350, 0.006, seed=2), 0.7), (wave(glide(240, 120, 0.07)) * decay(0.07, 0.012), 0.6))
    return layers((air, 0.35), (latch, 1, 0.055))


@sound("toast")
def toast():
    """A knuckle on a door, twice: there is something to read, mostly why not."""
    knock = layers((wave(glide(330, 250, 0.12)) * decay(0.12, 0.02), 1), (tick(780, 0.01, 0.08, 3), 0.45))
    return layers((knock, 1), (knock, 0.8, 0.1))


@sound("swish")
def swish():
    seconds = 0.24
    air = sweep_low(noise(seconds, 5), glide(900, 5200, seconds, 3)) - low(noise(seconds, 5), 420)
    return wide(air * swell(seconds, 0.42, 2.2), 4, 0.35)


@sound("swish_overlap")
def swish_overlap():
    seconds = 0.16
    air = sweep_low(noise(seconds, 8), glide(1600, 7000, seconds, 3)) - low(noise(seconds, 8), 700)
    return wide(air * swell(seconds, 0.35, 2.4), 3, 0.3)


@sound("item_pop")
def item_pop():
    pop = wave(glide(260, 620, 0.09, 5)) * decay(0.09, 0.018, 0.002)
    return layers((pop, 0.8), (tick(2800, 0.004, seed=3), 0.3), (chime(88, 0.28, 0.05), 0.22, 0.02))


@sound("equip")
def equip():
    slide = band(noise(0.1, 4), 1400, 5200) * swell(0.1, 0.8, 1.5)
    lock = layers((tick(950, 0.018, 0.12), 0.8), (tick(2300, 0.02, 0.12, 5), 0.4), (wave(glide(190, 85, 0.13)) * decay(0.13, 0.025), 0.9))
    return layers((slide, 0.3), (lock, 1, 0.085), (chime(81, 0.35, 0.07), 0.16, 0.1))


@sound("unequip")
def unequip():
    lock = layers((tick(1500, 0.012, 0.1, 3), 0.7), (wave(glide(150, 210, 0.09)) * decay(0.09, 0.018), 0.6))
    slide = band(noise(0.13, 9), 900, 3600) * swell(0.13, 0.2, 1.6)
    return layers((lock, 1), (slide, 0.3, 0.03))


@sound("upgrade_workshop")
def upgrade_workshop():
    """Three blows of a hammer, then the thing answers."""
    def blow(seed, gain):
        anvil = sum(ring(noise(0.6, seed) * decay(0.6, 0.0015), f, h) * g for f, h, g in
                    [(1480, 0.07, 30), (2730, 0.05, 26), (4120, 0.03, 20), (640, 0.03, 18)])
        return gain * layers((anvil, 0.6), (wave(glide(170, 62, 0.16)) * decay(0.16, 0.03), 0.9))
    answer = layers(*[(chime(note, 1.1, 0.22), 0.3, 0.055 * i) for i, note in enumerate([69, 74, 78, 81])])
    return room(layers((blow(1, 0.75), 1), (blow(2, 0.85), 1, 0.17), (blow(3, 1.1), 1, 0.36), (answer, 1, 0.42)), 0.6, 0.22, 5000)


@sound("level_up")
def level_up():
    """A rush of air, and bells that run up a chord."""
    rise = sweep_low(noise(0.3, 11), glide(700, 7000, 0.3, 3)) * swell(0.3, 0.8, 2)
    bells = layers(*[(chime(note, 1.0, 0.2), 0.4, 0.06 * i) for i, note in enumerate([74, 78, 81, 86, 90])])
    horns = layers(*[(brass(note, 0.7, 0.03, seed=i + 1), 0.2) for i, note in enumerate([62, 69, 74])])
    return room(layers((rise, 0.25), (bells, 1, 0.08), (horns, 1, 0.26)), 0.7, 0.24, 6000)


@sound("promotion")
def promotion():
    """Boots on the ground, and a short call of horns."""
    boots = wave(glide(150, 48, 0.3)) * decay(0.3, 0.06)
    call = [(brass(note, 0.34, 0.02, seed=i + 1), 0.45, 0.12 + 0.14 * i) for i, note in enumerate([57, 62, 66])]
    chord = [(brass(note, 1.3, 0.04, seed=i + 2), 0.3, 0.56) for i, note in enumerate([50, 62, 69, 74])]
    bells = [(chime(note, 1.2, 0.3), 0.2, 0.56 + 0.07 * i) for i, note in enumerate([86, 90, 93])]
    return room(layers((boots, 1), (boots, 0.7, 0.56), *call, *chord, *bells), 0.9, 0.26, 5500)


@sound("custom_mod")
def custom_mod():
    """A ratchet, a heavy latch, and the new thing comes to life."""
    ratchet = [(tick(1500 + 130 * i, 0.006, seed=i + 1), 0.5, 0.045 * i) for i in range(6)]
    latch = layers((tick(620, 0.03, 0.2), 0.8), (wave(glide(160, 52, 0.25)) * decay(0.25, 0.05), 1))
    hum = sweep_low(wave(glide(55, 147, 0.9, 3), shape="saw"), glide(300, 3200, 0.9)) * swell(0.9, 0.4, 1.5)
    bells = [(chime(note, 1.1, 0.25), 0.3, 0.6 + 0.07 * i) for i, note in enumerate([74, 81, 86])]
    return room(layers(*ratchet, (latch, 1, 0.3), (hum, 0.35, 0.32), *bells), 0.7, 0.22, 5000)


@sound("speech", loops=-30)
def speech():
    """Words on a bad radio: syllables without a language."""
    random = dice(21)
    out, at = [], 0.0
    while at < 1.56:
        seconds = random.uniform(0.05, 0.085)
        pitch = hertz(52 + random.choice([0, 2, 3, 5, 7])) * (1 + 0.02 * random.standard_normal())
        throat = wave(glide(pitch * 1.05, pitch * 0.95, seconds), shape="saw")
        vowel = random.choice([(600, 1100), (420, 1900), (520, 900), (350, 2200), (700, 1500)])
        said = sum(ring(throat, f, 0.0035) for f in vowel) * 12
        out.append((said * np.sin(np.linspace(0, np.pi, len(said))) ** 0.7, random.uniform(0.6, 1), at))
        at += seconds + random.choice([0.028, 0.035, 0.07], p=[0.5, 0.35, 0.15])
    words = band(layers(*out), 380, 3000)
    return drive(wrapped(words, 1.6), 2.2) + 0.012 * stereo(band(noise(1.6, 2), 900, 3200))


@sound("warning")
def warning():
    """Two calls of a machine hall's horns, the high one falling: look up."""
    def horn(note, seconds):
        body = sum(wave(hertz(note) * d, seconds, "saw") for d in (0.994, 1, 1.006, 1.5))
        return drive(sweep_low(body / 4, curve(seconds, (0, 500), (0.05, 2600), (seconds, 900))), 2.5) * curve(seconds, (0, 0), (0.02, 1), (seconds * 0.7, 0.9), (seconds, 0))
    return room(layers((horn(46, 0.42), 1), (horn(46, 0.62), 1, 0.5), (horn(45, 0.62), 0.5, 0.5), (horn(70, 0.42), 0.8), (horn(64, 0.62), 0.8, 0.5)), 0.9, 0.3, 3000)


@sound("full_move_cooltime")
def full_move_cooltime():
    return layers((chime(83, 0.3, 0.045), 0.6), (chime(90, 0.35, 0.05), 0.7, 0.06), (tick(2600, 0.004), 0.3))


@sound("start_burning_time")
def start_burning_time():
    """The pace rises: a breath in, a strike, fire."""
    rise = sweep_low(noise(0.7, 3, 0.5), glide(300, 8000, 0.7, -2.2)) * np.linspace(0, 1, samples(0.7)) ** 2.4
    strike = layers((wave(glide(150, 40, 0.7)) * decay(0.7, 0.11), 1.2), (band(noise(0.5, 9), 300, 5000) * decay(0.5, 0.05), 0.7))
    fire = sweep_low(noise(1.5, 6, 1) + 0.5 * crackle(1.5, 160, 3, 1), curve(1.5, (0, 4200), (1.5, 500))) * decay(1.5, 0.35, 0.03)
    chord = sum(brass(n, 1.3, 0.03, 8, i + 1) for i, n in enumerate([50, 57, 62, 65]))
    return room(layers((rise, 0.5), (strike, 1, 0.68), (fire, 0.9, 0.68), (chord, 0.3, 0.68)), 1.0, 0.25, 4500)


# ---------------------------------------------------------------- a battle's course
def drum(pitch=120, half=0.07):
    return layers((wave(glide(pitch, pitch * 0.42, 0.5)) * decay(0.5, half), 1), (band(noise(0.3, 4), 250, 3000) * decay(0.3, 0.025), 0.45))


@sound("wave_begins")
def wave_begins():
    """To your posts: two beats and one low call. It comes often, so it stays short."""
    return room(layers((drum(), 0.8), (drum(), 1, 0.16), (brass(57, 0.55, 0.03, 6), 0.6, 0.16), (brass(50, 0.55, 0.03, 6, 2), 0.5, 0.16)), 0.7, 0.25, 3600)


@sound("stage_won")
def stage_won():
    """The same horns, upwards, and all of them breathe out."""
    call = [(brass(note, seconds, 0.02, 9, i + 1), 0.6, at) for i, (note, at, seconds) in enumerate([(62, 0, 0.2), (69, 0.15, 0.2), (74, 0.3, 1.1), (66, 0.3, 1.1), (57, 0.3, 1.1)])]
    return room(layers((drum(), 0.7), (drum(130, 0.09), 1, 0.3), *call, (chime(86, 1.0, 0.2), 0.2, 0.3)), 1.0, 0.28, 5000)


@sound("revival_count")
def revival_count():
    """A heart, and the instrument that listens to it."""
    beat = layers((wave(glide(92, 46, 0.16)) * decay(0.16, 0.035, 0.004), 1), (band(noise(0.1, 6), 250, 900) * decay(0.1, 0.016, 0.003), 0.5))
    return layers((beat, 1), (beat, 0.7, 0.19), (wave(988, 0.08) * decay(0.08, 0.025), 0.3))


@sound("revival")
def revival():
    """The shock, and everybody gets up."""
    shock = band(noise(0.25, 8), 400, 6000) * decay(0.25, 0.03)
    rise = wave(glide(147, 587, 0.9, 1.5), shape="triangle") * swell(0.9, 0.7, 1.4)
    chord = [(brass(note, 1.2, 0.05, 8, i + 1), 0.35, 0.5) for i, note in enumerate([50, 57, 62, 69])]
    return room(layers((shock, 0.8), (drum(110, 0.12), 1), (rise, 0.4, 0.05), *chord, *[(chime(note, 0.9, 0.2), 0.25, 0.6 + 0.06 * i) for i, note in enumerate([74, 81, 86])]), 1.0, 0.28, 5500)


# ---------------------------------------------------------------- winning and losing
@sound("victory")
def victory():
    """The base's own theme, the way a tired brass band would be glad to play it."""
    line = [(62, 0, 0.2), (69, 0.2, 0.2), (67, 0.4, 0.2), (74, 0.6, 1.9)]
    chords = [((50, 57, 66), 0, 0.55), ((55, 62, 71), 0.6, 0.5), ((50, 57, 62, 66, 69), 1.05, 1.7)]
    parts = [(brass(n, s + 0.12, 0.025, 10, 2), 0.75, at) for n, at, s in line]
    parts += [(brass(n, s + 0.2, 0.05, 6, i), 0.3, at) for notes, at, s in chords for i, n in enumerate(notes)]
    drum = layers((wave(glide(120, 52, 0.5)) * decay(0.5, 0.08), 1), (band(noise(0.3, 4), 200, 3500) * decay(0.3, 0.03), 0.35))
    cymbal = high(noise(2.2, 5), 3500) * decay(2.2, 0.4, 0.004)
    parts += [(drum, 0.9, at) for at in (0, 0.6, 1.05)] + [(cymbal, 0.16, 1.05)]
    return room(wide(layers(*parts), 11, 0.35), 1.6, 0.32, 5000)


@sound("defeat")
def defeat():
    """Three steps down; the machine runs out."""
    notes = [((50, 57, 62, 65), 0, 0.8), ((48, 55, 60, 63), 0.75, 0.8), ((45, 52, 57, 61), 1.5, 1.9)]
    parts = [(brass(n - 5, s, 0.09, 3.5, i + 1), 0.36, at) for chord, at, s in notes for i, n in enumerate(chord)]
    engine = sweep_low(wave(glide(95, 24, 2.6, 1.6), shape="saw"), curve(2.6, (0, 700), (2.6, 120))) * curve(2.6, (0, 0), (0.2, 1), (2.6, 0))
    hit = wave(glide(90, 34, 1.1)) * decay(1.1, 0.2)
    return room(layers(*parts, (engine, 0.45, 0.7), (hit, 1, 0), (hit, 0.8, 1.5)), 2.0, 0.36, 2600)


@sound("firework")
def firework():
    rise = wave(glide(500, 2100, 0.5, -1.2) * (1 + 0.01 * np.sin(2 * np.pi * 31 * times(0.5)))) * swell(0.5, 0.7, 1.3)
    bang = layers((wave(glide(170, 48, 0.4)) * decay(0.4, 0.05), 1), (low(noise(0.6, 3), 3200) * decay(0.6, 0.06), 0.9))
    sparks = high(crackle(1.3, 260, 8, 0.9), 2200) * decay(1.3, 0.4)
    return room(layers((rise, 0.14), (bang, 1, 0.5), (wide(sparks, 7, 0.8), 1.1, 0.56)), 1.2, 0.3, 3800)


@sound("sfx_logo_hit1")
def logo_hit1():
    steel = sum(ring(noise(1.4, 4) * decay(1.4, 0.002), f, h) * 22 for f, h in [(187, 0.3), (431, 0.22), (933, 0.14), (1710, 0.08)])
    return room(layers((steel, 0.7), (wave(glide(110, 42, 1.0)) * decay(1.0, 0.16), 1.1)), 1.8, 0.4, 3500)


@sound("sfx_logo_hit2")
def logo_hit2():
    chord = sum(brass(n, 2.0, 0.02, 5, i + 1) for i, n in enumerate([38, 45, 50, 57, 64]))
    return room(layers((logo_hit1(), 0.8), (stereo(chord), 0.32, 0.01)), 2.4, 0.35, 4200)


# ---------------------------------------------------------------- the excavation's slot machine
@sound("riftstone_get")
def riftstone_get():
    glass = layers(*[(chime(n, 0.9, 0.16, 2.76, 1.8), 0.4, 0.05 * i) for i, n in enumerate([74, 81, 86, 93])])
    hum = wave(glide(110, 220, 0.6, -2)) * swell(0.6, 0.5)
    return room(layers((glass, 1), (hum, 0.3)), 0.9, 0.35, 6000)


@sound("slotmachine_open")
def slot_open():
    gate = sweep_low(noise(0.75, 4, 1), curve(0.75, (0, 400), (0.6, 2200), (0.75, 300))) * curve(0.75, (0, 0), (0.08, 1), (0.65, 0.8), (0.75, 0))
    teeth = layers(*[(tick(900 + 40 * i, 0.008, 0.06, i + 1), 0.5, 0.07 * i) for i in range(10)])
    stop = layers((wave(glide(130, 48, 0.4)) * decay(0.4, 0.07), 1), (tick(620, 0.03, 0.2), 0.6))
    return room(layers((gate, 1), (teeth, 0.7), (stop, 1, 0.72)), 0.7, 0.25, 3500)


@sound("slotmachine_lever")
def slot_lever():
    """A ratchet that quickens, and the spring that lets the reels go."""
    ratchet = layers(*[(tick(700 + 70 * i, 0.008, 0.06, i + 1), 0.6, 0.7 * (i / 9) ** 0.5) for i in range(9)])
    release = layers((wave(glide(150, 52, 0.35)) * decay(0.35, 0.06), 1), (tick(520, 0.03, 0.2), 0.7))
    return room(layers((ratchet, 1), (release, 1, 0.76)), 0.5, 0.2, 3500)


@sound("slotmachine_tick")
def slot_tick():
    return tick(1250, 0.006, 0.05)


@sound("slotmachine_stop")
def slot_stop():
    return room(layers((wave(glide(190, 70, 0.25)) * decay(0.25, 0.04), 1), (tick(780, 0.02, 0.15), 0.8), (chime(74, 0.4, 0.08), 0.2)), 0.3, 0.15, 4500)


@sound("slotmachine_hope")
def slot_hope():
    """Climbs and doesn't arrive: the third reel has the last note."""
    return room(layers(*[(chime(n, 0.7, 0.14), 0.3 + 0.03 * i, 0.09 * i) for i, n in enumerate([69, 73, 76, 73, 76, 79, 76, 79, 85])]), 0.9, 0.3, 6500)


@sound("slotmachine_reward_fail")
def slot_fail():
    return room(layers(*[(brass(n, 0.34, 0.02, 4, 2), 0.6, at) for n, at in [(57, 0), (56, 0.2), (50, 0.42)]],
                       (wave(glide(100, 45, 0.4)) * decay(0.4, 0.07), 0.8, 0.42)), 0.5, 0.2, 2600)


@sound("slotmachine_reward_success")
def slot_success():
    run = [62, 66, 69, 74, 78, 81, 86]
    bells = layers(*[(chime(n + 12, 1.3, 0.24), 0.36, 0.06 * i) for i, n in enumerate(run)])
    chord = sum(brass(n, 1.2, 0.03, 9, i) for i, n in enumerate([62, 66, 69, 74]))
    return room(layers((bells, 1), (chord, 0.28, 0.36), (wave(glide(130, 55, 0.4)) * decay(0.4, 0.06), 0.9, 0.36)), 1.3, 0.32, 6500)


@sound("slotmachine_reward_drop")
def slot_drop():
    def coin(seed):
        return sum(ring(noise(0.5, seed) * decay(0.5, 0.001), f, 0.05) * 24 for f in (2900 + 130 * seed, 4700 + 90 * seed, 6400))
    random = dice(5)
    fall = [(pan(coin(i + 1), random.uniform(-0.6, 0.6)), random.uniform(0.3, 0.7), 0.07 * i + random.uniform(0, 0.03)) for i in range(9)]
    return room(layers(*fall, (stereo(wave(glide(190, 80, 0.2)) * decay(0.2, 0.03)), 0.5)), 0.4, 0.18, 7000)
