"""Music of the base: lobby, supply requests and the evening after a won battle."""
from orchestra import Piece
from score import *

# The expedition's call, a fifth up, a step down, a fifth up, is in nearly every piece.
CALL = "D3:1 A3:2 G3:1 | D4:3 C4:1 | A3:2 F3:1 G3:1 | A3:4 | D3:1 A3:2 G3:1 | F4:2 D4:1 C4:1 | E4:2 C4:1 G3:1 | A3:4"


def swung(notes, late=0.13):
    """Every second eighth comes late."""
    return [(at + (late if abs(at % 1 - 0.5) < 0.01 else 0), length, note, loud) for at, length, note, loud in notes]


def dusk():
    """The base at dusk: a guitar by the fire, the call in the cello."""
    p = Piece(74, 40)
    home = "Dm9 | BbM7 | F | Am7 | Dm9 | BbM7 | C | Dm9"
    intro, first = chords("Dm9 | Dm9 | BbM7 | C"), chords(home, start=16)
    away = chords("F | C/E | Dm7 | BbM7 | Gm7 | F/A | BbM7 | C", start=48)
    again = chords(home, start=80)
    open_air = chords("Dm7 | G | Dm7 | G | BbM7 | F/A | Gm7 | C", start=112)
    end, last = chords("Dm9 | BbM7 | Gm7 | A7sus4", start=144), chords("Dm9", start=160)
    everything = intro + first + away + again + open_air + end + last

    calm, flowing = ["0", "2", "3", "4", "1", "3", "2", "."], ["0", "2", "3", "2", "14", "3", "2", "3"]
    p.add("nylon guitar", picked(intro + first + end, calm, centre=57, loud=0.55) + picked(away + again + open_air, flowing, centre=57, loud=0.58) + picked(last, ["0", "1", "2", "3", "4", ".", ".", "."], centre=57, loud=0.5, ring=4), -24, -0.2, 0.3, jitter=0.009)
    p.add("warm pad", held(everything, 55, 3, 0.5), -31, 0, 0.5, cut=150, top=2800)
    p.add("fretless bass", low(first + away + again, "x..5", octave=2, loud=0.6) + low(open_air, "x...", octave=2, loud=0.55) + low(end + last, "x...", octave=2, loud=0.5), -26, 0, 0.05, top=900)
    p.add("cello", line(CALL, 16, 0.62) + line(CALL, 80, 0.75) + line("D3:4", 160, 0.55), -23.5, 0.15, 0.45, top=11000)
    p.add("strings", held(away, 62, 3, 0.5) + held(again, 62, 3, 0.6) + held(open_air, 64, 3, 0.4), -29, 0.1, 0.6, cut=180, top=7200)
    song = "C5:3 A4:1 | G4:3 E4:1 | F4:2 G4:1 A4 | D4:4 | Bb4:3 G4:1 | A4:2 C5 | D5:3 C5:1 | G4:4"
    p.add("clarinet", line(song, 48, 0.55), -25.5, -0.25, 0.5, top=9000)
    drops = "-:2 A5:1 F5 | D5:2 B4 | -:2 A5:1 C6 | B5:2 G5 | -:1 D5 F5 A5 | C6:2 A5 | -:1 Bb5 A5 G5 | E5:4"
    p.add("vibraphone", line(drops, 112, 0.4) + line("-:3 A5:1 | E5:4 | -:3 D5:1 | E5:4", 0, 0.3) + line("-:3 A5:1 | D5:4 | -:4 | -:4", 144, 0.3), -29, 0.35, 0.6, late=(0.75, 0.35))
    p.add("brushes", during(beats("x... o..- x..- o...", 38, 48, 144, 0.25, 0.32) + beats("x... .... ..o. ....", 36, 48, 144, 0.25, 0.5), (48, 112), (116, 144)), -33, 0.05, 0.25, top=11200)
    p.add("wind", [(0, 20, 50, 0.5), (108, 30, 53, 0.4), (140, 16, 55, 0.5)], -38, 0, 0.2)
    return p.mixed()


def workshop():
    """Spanner and coffee: somebody repairs things and whistles at it."""
    p = Piece(94, 48, hall=1.4)
    groove, lift = "Gm7 | C9 | Gm7 | C9 | Eb6 | Dm7 | Cm7 | D7sus4", "Bb | F/A | Gm7 | C | Eb6 | Bb/D | Cm7 | F7sus4"
    intro = chords("Gm7 | C9 | Gm7 | C9")
    parts = {at: chords(text, start=at * 4) for at, text in [(4, groove), (12, groove), (20, lift), (28, groove), (36, groove)]}
    end, last = chords("Eb6 | Dm7 | Cm7 | D7sus4", start=176), chords("Gm7", start=192)
    everything = intro + sum(parts.values(), []) + end

    p.add("double bass", swung(low(everything, "x..x5.3.", 0.5, 2, 0.7, length=0.8)) + low(last, loud=0.7), -23, 0, 0.08, top=1400)
    stabs = swung(pulsed(intro + parts[4] + parts[12] + parts[28] + end, "..x....o", 0.5, 65, 3, 0.5, 0.6))
    p.add("pizzicato", stabs + swung(pulsed(parts[36], "x.o...o.", 0.5, 67, 3, 0.55, 0.6)), -26.5, 0.25, 0.35, top=9600)
    p.add("electric piano", held(parts[12] + parts[20] + parts[28], 60, 4, 0.45, 0.3) + held(last, 60, 4, 0.45), -28, -0.25, 0.3, top=5600)
    tune = ("G3:.5 D4:1 C4:.5 G4:1 - | E4:.5 G4 E4 D4 C4:1 - | G3:.5 D4:1 C4:.5 Bb4:1 A4 | G4:.5 E4 C4:1 -:2 | "
            "Bb4:1.5 G4:.5 Eb4:1 - | A4:1.5 F4:.5 D4:1 - | G4:.5 F4 Eb4 D4 C4:1 D4 | D4:3 -:1")
    p.add("clarinet", swung(line(tune, 16, 0.6) + line(tune, 112, 0.65)), -23.5, -0.1, 0.3, top=7200)
    answer = ("-:2 D4:.5 G4 F4:1 | E4:2 -:2 | -:2 D4:.5 G4 Bb4:1 | G4:2 -:2 | G4:1.5 Bb4:.5 D5:1 - | C5:1.5 A4:.5 F4:1 - | Eb4:1 G4 F4 Eb4 | G4:3 -:1")
    p.add("muted trumpet", swung(line(answer, 48, 0.5)), -26, 0.3, 0.35, top=6000)
    song = "F4:1 Bb4:2 A4:1 | C5:2 A4:1 F4 | Bb4:1 D5:2 C5:1 | G4:4 | G4:1 Bb4:2 C5:1 | D5:2 Bb4:1 F4 | Eb4 G4 Bb4 C5 | C5:4"
    p.add("vibraphone", swung(line(song, 80, 0.55)) + swung(line("-:4 | -:2 G5:1 E5 | -:4 | -:2 C5:1 E5", 0, 0.35)) + line("-:1 Bb4 D5 G5", 192, 0.4), -25.5, 0.15, 0.4, top=8000)
    p.add("marimba", swung(during(picked(parts[36], ["1", ".", "3", "2", ".", "4", ".", "2"], 0.5, 65, 4, 0.5, 0.4), (144, 176))), -26, -0.3, 0.3, top=8000)
    brush = swung(beats("o.x- o.x-", 38, 0, 192, 0.5, 0.4) + beats("x...o...", 36, 16, 192, 0.5, 0.55)) + beats("x", 49, 192, loud=0.35)
    p.add("brushes", during(brush, (8, 144), (160, 193)), -31, 0, 0.2, top=12800)
    p.add("woodblock", swung(during(beats("..x...xo ..x..x.o", 72, 144, 176, 0.5, 0.45), (144, 176))), -34, 0.4, 0.35, top=8000)
    return p.mixed()


def night_shift():
    """The lab at night: lamps, glass, and someone who can't sleep at the piano."""
    p = Piece(66, 32, hall=3.4, dark=2600)
    wide_open, turning = "FM9 | Am7 | Em7 | G | FM9 | C/E | Dm9 | G", "Am7 | FM7 | C | G/B | Am7 | FM7 | Dm7 | Em7"
    parts = [chords(wide_open), chords(wide_open, start=32), chords(turning, start=64), chords(wide_open, start=96)]
    everything, last = sum(parts, []), chords("CM9", start=128)

    p.add("warm pad", held(everything + last, 57, 4, 0.5), -26.5, 0, 0.5, cut=120, top=2500)
    drops = ["1", ".", "3", "4", ".", "2", "5", "."]
    p.add("glass", moved(picked(parts[0] + parts[1], drops, 0.5, 64, 4, 0.4, 1.0), up=12) + moved(picked(parts[2], ["1", "3", "2", "4", "3", "5", "4", "2"], 0.5, 64, 4, 0.45, 1.0), up=12) + moved(during(picked(parts[3], drops, 0.5, 64, 4, 0.35, 1.0), (96, 124)), up=12),
          -29, 0.2, 0.6, top=15000, late=(0.75, 0.4))
    night = "A4:1 E5:2 D5:1 | A5:3 G5:1 | E5:2 B4:1 D5 | D5:4 | A4:1 E5:2 D5:1 | C5:2 G4 | F4:1 A4 D5 E5 | D5:4"
    other = "-:1 E5 C5 A4 | C5:3 A4:1 | G4:2 E5 | D5:4 | -:1 C5 E5 A5 | G5:3 E5:1 | F5:2 D5:1 C5 | B4:4"
    left = [note for chord in everything for note in [(chord.beat, 3.8, near(chord.bass, 41), 0.4), (chord.beat + 1, 2.8, near(chord.tones[2], 50), 0.3)]]
    p.add("piano", line(night, 32, 0.5) + line(other, 64, 0.52) + line(night, 96, 0.42) + during(left, (32, 128)) + line("C3:4", 128, 0.4) + line("-:.5 G3:.5 E4 B4 D5:2", 128, 0.35), -23.5, -0.15, 0.5, top=14000, jitter=0.012)
    p.add("low strings", low(parts[2] + parts[3] + last, "x", octave=2, loud=0.45, length=1), -29, 0.1, 0.5, top=3500)
    p.add("voices", held(parts[2], 64, 2, 0.4) + held(parts[3], 64, 2, 0.35), -31, 0.1, 0.7, cut=250, top=9000)
    p.add("fretless bass", low(parts[1] + parts[2], "x...", octave=2, loud=0.5), -28, 0, 0.1, top=700)
    p.add("wind", [(at, 24, 50 + at % 7, 0.5) for at in (0, 20, 44, 70, 98)], -37, 0, 0.2)
    return p.mixed()


def won():
    """The evening after: everybody is still here."""
    p = Piece(88, 24)
    first = chords("D | A/C# | Bm7 | G | D/F# | Em7 | G A | D")
    second = chords("Bm7 | G | D | A | Bm7 | G | Em7 | A7sus4", start=32)
    third = chords("D | A/C# | Bm7 | G | D/F# | Em7 | G A | D", start=64)
    everything, last = first + second + third, chords("D", start=96)
    call = "D4:1 A4:2 G4:1 | E4:2 C#5 | D5:3 A4:1 | B4:4 | A4:1 D5:2 F#5:1 | E5:2 B4:1 G4 | B4:2 C#5 | D5:4"
    p.add("steel guitar", strummed(everything, "d.du.udu", 0.5, 57, 4, 0.5) + strummed(last, "d.......", 0.5, 57, 5, 0.5, ring=8), -25, -0.25, 0.25, top=10400, jitter=0.008)
    p.add("nylon guitar", picked(everything, ["0", "3", "2", "4", "1", "3", "2", "4"], centre=62, loud=0.5), -27, 0.3, 0.3)
    p.add("horns", line(call, 0, 0.6) + line(call, 64, 0.72) + line("D4:4", 96, 0.6), -23.5, 0.1, 0.4, top=6700)
    p.add("violin", line("F#5:3 E5:1 | D5:4 | A4:2 D5 | C#5:4 | D5:2 F#5 | B4:3 D5:1 | G5:2 F#5:1 E5 | E5:4", 32, 0.55), -25.5, -0.15, 0.5, top=8000)
    p.add("strings", held(second + third + last, 62, 4, 0.5), -28, 0, 0.5, cut=160, top=7200)
    p.add("fretless bass", low(everything, "x.5.", octave=2, loud=0.6) + low(last, loud=0.6), -24.5, 0, 0.05, top=900)
    p.add("brushes", beats("o.x. o.x-", 38, 32, 96, 0.5, 0.45) + beats("x...x..o", 36, 0, 96, 0.5, 0.55), -30, 0, 0.2, top=11200)
    p.add("vibraphone", line("-:2 F#5:1 A5 | -:4 | -:2 D5:1 F#5 | -:4 | -:2 F#5:1 D5 | -:4 | -:4 | A5:2 F#5", 64, 0.4), -30, 0.35, 0.5, top=8000)
    return p.mixed()


def supplies():
    """Something flies in from the supply planes, and not all of it is friendly."""
    p = Piece(112, 24, hall=1.3)
    sneaking = "Cm | Cm | Fm | Cm | Ab | Fm | G | G7"
    parts = [chords(sneaking), chords(sneaking, start=32), chords("Ab | Bb | Cm | Cm | Fm | Ab | G | G7", start=64)]
    everything, last = sum(parts, []), chords("Cm", start=96)
    p.add("pizzicato", low(everything, "x.8.5.8.", 0.5, 3, 0.65, length=0.5) + low(last, octave=3, loud=0.8) + pulsed(everything, "..o...o.", 0.5, 67, 3, 0.5, 0.4), -23.5, -0.1, 0.3, top=9600)
    sneak = "C3:.5 G3 - F3 C4:1 - | Eb3:.5 G3 - Eb3 D3:1 C3 | F3:.5 Ab3 - F3 C4:1 Ab3 | G3:2 -:2 | Ab3:.5 Eb4 - C4 Ab3:1 - | F3:.5 C4 - Ab3 F3:1 - | G3:.5 Ab3 G3 F#3 G3:1 B3 | D4:.5 - B3 - G3:1 -"
    p.add("bassoon", line(sneak, 0, 0.65) + line(sneak, 32, 0.65) + line("C3:1 -:3", 96, 0.7), -23.5, 0.15, 0.25, top=6400)
    p.add("clarinet", line("-:4 | -:2 G4:.5 Ab4 G4:1 | -:4 | -:2 Eb4:.5 F4 G4:1 | -:4 | -:2 C5:.5 Ab4 F4:1 | D5:2 C5 | B4:4", 32, 0.55), -25.5, -0.3, 0.3, top=7200)
    p.add("strings", line("C5:3 Eb5:1 | D5:4 | Eb5:2 G5 | G5:4 | F5:3 C5:1 | Eb5:2 C5 | D5:4 | B4:2 G4 | C5:1 -:3", 64, 0.6), -25, 0.1, 0.4, top=7200)
    p.add("short bows", low(parts[2], "xx8x5x8x", 0.5, 3, 0.6, length=0.4), -26, 0.2, 0.3, top=6400)
    p.add("woodblock", beats("x..x..x. x..x.oo.", 70, 0, 96, 0.25, 0.45), -33, 0.35, 0.3, top=8000)
    p.add("orchestra drums", beats("x.......o.......", 36, 0, 96, 0.25, 0.6) + beats("....o.......o.oo", 38, 64, 96, 0.25, 0.35) + beats("x", 36, 96, loud=0.8), -29, 0, 0.3, top=9600)
    p.add("celesta", during(picked(parts[0] + parts[1], [".", ".", ".", ".", ".", ".", "3", "4"], 0.5, 72, 4, 0.4, 0.5), (12, 64)), -32, -0.35, 0.5, top=9600)
    return p.mixed()


PIECES = {"bgm_outgame_1": dusk, "bgm_outgame_2": workshop, "bgm_outgame_3": night_shift, "bgm_ingame_victory": won, "bgm_supplyrequest": supplies}
