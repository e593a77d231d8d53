"""Writes music down: chords, lines and rhythms become notes, each (beat, beats, pitch, loudness 0 to 1)."""
import re

STEPS = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
QUALITIES = {
    "": (0, 4, 7), "m": (0, 3, 7), "5": (0, 7, 12), "sus2": (0, 2, 7), "sus4": (0, 5, 7), "dim": (0, 3, 6), "aug": (0, 4, 8),
    "6": (0, 4, 7, 9), "m6": (0, 3, 7, 9), "7": (0, 4, 7, 10), "m7": (0, 3, 7, 10), "M7": (0, 4, 7, 11), "7sus4": (0, 5, 7, 10),
    "add9": (0, 4, 7, 14), "madd9": (0, 3, 7, 14), "m9": (0, 3, 7, 10, 14), "M9": (0, 4, 7, 11, 14), "9": (0, 4, 7, 10, 14), "M7#11": (0, 4, 11, 18),
}


def pitch(name):
    """C4 is 60, the middle C."""
    step, sign, octave = re.fullmatch(r"([A-G])([b#]?)(-?\d)", name).groups()
    return 12 * (int(octave) + 1) + STEPS[step] + {"b": -1, "#": 1, "": 0}[sign]


class Chord:
    def __init__(self, name, beat, beats):
        root, quality, bass = re.fullmatch(r"([A-G][b#]?)([^/]*)(?:/([A-G][b#]?))?", name).groups()
        self.name, self.beat, self.beats = name, beat, beats
        self.root = pitch(root + "0") % 12
        self.bass = pitch((bass or root) + "0") % 12
        self.tones = [(self.root + step) % 12 for step in QUALITIES[quality]]


def chords(text, bar=4, start=0):
    """"Dm | Bb C | F" has a chord for each bar, or several that share it."""
    out = []
    for at, names in enumerate(text.split("|")):
        names = names.split()
        share = bar / len(names)
        out += [Chord(name, start + at * bar + i * share, share) for i, name in enumerate(names)]
    return out


def line(text, start=0, loud=0.7, bar=4):
    """"D4:1.5 A4:.5 -:2 | ..." A length stays until the next one; "-" is a pause, "_" lengthens, "!" accents. Bars must be full."""
    out, at, beats = [], start, 1.0
    for number, measure in enumerate(text.split("|")):
        begin = at
        for word in measure.split():
            name, _, length = word.partition(":")
            beats = float(length) if length else beats
            accent = name.endswith("!")
            name = name.rstrip("!")
            if name == "_":
                at_before, held, note, strength = out[-1]
                out[-1] = (at_before, held + beats, note, strength)
            elif name != "-":
                out.append((at, beats, pitch(name), min(1, loud + (0.15 if accent else 0))))
            at += beats
        if abs(at - begin - bar) > 1e-6:
            raise ValueError(f"bar {number + 1} has {at - begin} beats: {measure}")
    return out


def near(tone, centre):
    """The pitch of this tone that lies closest."""
    return centre + (tone - centre + 6) % 12 - 6


def voiced(progression, centre=60, count=4):
    """Each chord in the position that moves the voices least."""
    out, before = [], None
    for chord in progression:
        # The bass has the root and nobody misses the fifth.
        spare = [chord.tones[0], chord.tones[2]][:max(0, len(chord.tones) - count)]
        tones = [tone for tone in chord.tones if tone not in spare]
        options = []
        for turn in range(len(tones)):
            order = tones[turn:] + tones[:turn]
            low = near(order[0], centre - 5)
            stack = [low]
            for tone in order[1:]:
                stack.append(stack[-1] + (tone - stack[-1] - 1) % 12 + 1)
            while len(stack) < count:
                stack.append(stack[len(stack) - len(tones)] + 12)
            options.append(sorted(stack))
        before = min(options, key=lambda stack: effort(stack, before, centre))
        out.append((chord, before))
    return out


def effort(stack, before, centre):
    """A half tone between voices, also an octave apart, sounds like a mistake: better to move further."""
    rubbing = sum((b - a) % 12 == 1 for i, a in enumerate(stack) for b in stack[i + 1:])
    middle = abs(sum(stack) / len(stack) - centre)
    return 40 * rubbing + (middle if before is None else middle * 0.4 + sum(abs(a - b) for a, b in zip(stack, before)))


def held(progression, centre=60, count=4, loud=0.6, gap=0.0):
    return [(chord.beat, chord.beats - gap, note, loud) for chord, stack in voiced(progression, centre, count) for note in stack]


def low(progression, rhythm="x", step=None, octave=2, loud=0.75, walk=None, length=0.95):
    """The bass. A rhythm has a sign for each step: x root, 5 fifth, 8 octave, 3 third, . nothing."""
    out = []
    for chord in progression:
        unit = step or chord.beats / len(rhythm)
        for i in range(round(chord.beats / unit)):
            sign = rhythm[i % len(rhythm)]
            if sign == ".":
                continue
            third = next((t for t in chord.tones if (t - chord.root) % 12 in (3, 4, 5)), chord.root)
            fifth = next((t for t in chord.tones if (t - chord.root) % 12 in (6, 7, 8)), chord.root)
            tone = {"x": chord.bass, "8": chord.bass, "5": fifth, "3": third}[sign]
            base = 12 * (octave + 1)
            note = base + chord.bass + (tone - chord.bass) % 12 + (12 if sign == "8" else 0)
            # From F sharp up the basses sit better an octave lower.
            note -= 12 if chord.bass > 7 else 0
            hold = next((j for j in range(1, len(rhythm) * 4) if rhythm[(i + j) % len(rhythm)] != "."), 1)
            out.append((chord.beat + i * unit, min(hold * unit, chord.beats - i * unit) * length, note, loud + (0.1 if i == 0 else 0)))
    return out


def picked(progression, pattern, step=0.5, centre=60, count=4, loud=0.6, ring=2.0):
    """Fingers on strings: 0 is the bass, 1 and up are the voices; "." pauses. What is picked rings until the chord changes."""
    out = []
    for chord, stack in voiced(progression, centre, count):
        bass = near(chord.bass, centre - 15)
        strings = [bass, *stack, *[note + 12 for note in stack]]
        for i in range(round(chord.beats / step)):
            for sign in pattern[i % len(pattern)]:
                if sign == ".":
                    continue
                left = chord.beats - i * step
                out.append((chord.beat + i * step, min(ring, left), strings[int(sign)], loud + (0.12 if sign == "0" else 0) + (0.05 if i % 2 == 0 else 0)))
    return out


def strummed(progression, rhythm, step=0.5, centre=57, count=5, loud=0.6, spread=0.03, ring=1.0):
    """d strikes down, u up and softer, x short and muted."""
    out = []
    for chord, stack in voiced(progression, centre, count):
        for i in range(round(chord.beats / step)):
            sign = rhythm[round((chord.beat + i * step) / step) % len(rhythm)]
            if sign == ".":
                continue
            order = stack if sign != "u" else stack[::-1][:3]
            for j, note in enumerate(order):
                out.append((chord.beat + i * step + j * spread, (0.12 if sign == "x" else ring) * step, note, loud * (0.75 if sign == "u" else 1) - 0.02 * j))
    return out


def pulsed(progression, rhythm, step=0.25, centre=60, count=3, loud=0.6, length=0.5):
    """Repeated chords; digits tell how loud."""
    out = []
    for chord, stack in voiced(progression, centre, count):
        for i in range(round(chord.beats / step)):
            sign = rhythm[round((chord.beat + i * step) / step) % len(rhythm)]
            if sign != ".":
                out += [(chord.beat + i * step, step * length, note, loud * strength(sign)) for note in stack]
    return out


def strength(sign):
    return {"x": 1.0, "o": 0.7, "-": 0.45}.get(sign) or int(sign) / 9


def beats(rhythm, note, start=0, until=None, step=0.25, loud=0.8, length=0.2):
    """A drum's part: x hard, o softer, - barely, . nothing, digits for anything between; it repeats until the given beat."""
    rhythm = rhythm.replace(" ", "")
    total = round(((until if until is not None else start + len(rhythm) * step) - start) / step)
    return [(start + i * step, length, note, loud * strength(rhythm[i % len(rhythm)])) for i in range(total) if rhythm[i % len(rhythm)] != "."]


def moved(notes, by=0, up=0, softer=1.0):
    return [(at + by, length, note + up, loud * softer) for at, length, note, loud in notes]


def during(notes, *spans):
    """Only what begins within the spans of beats."""
    return [n for n in notes if any(a - 1e-6 <= n[0] < b - 1e-6 for a, b in spans)]
