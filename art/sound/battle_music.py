"""Music of the battles. It drives, but leaves the middle to guns and the top to warnings."""
from orchestra import Piece
from score import *


def road():
    """Hold the road: muted strings run, the call comes late and in one voice."""
    p = Piece(126, 64, hall=1.8)
    run, climb = "Em | Em | C | D | Em | G | Am | B7sus4 B7", "C | D | Em | Em | C | D | G | B7sus4 B7"
    intro = chords("Em | Em | Em | Em | C | C | D | D")
    a, b, c = chords(run, start=32) + chords(run, start=64), chords(climb, start=96) + chords(climb, start=128), chords("Em | Em | C | C | Am | Am | D | B7sus4", start=160)
    d, e = chords(run, start=192), chords("C | D | Em | Em | C | D | Em | D", start=224)
    end = chords("Em", start=256)

    p.add("pulse bass", low(intro + a + b + d + e, "x.xx.xx.", 0.25, 2, 0.6, length=0.8) + low(end, loud=0.7) + low(c, "x...x...", 0.5, 2, 0.55, length=0.7), -22.5, 0, 0.05, top=4000)
    p.add("muted guitar", low(a + b + d + e, "xx8xx8x5", 0.5, 2, 0.6, length=0.5), -26, -0.35, 0.15, top=7200)
    p.add("short bows", low(intro + c, "x.x8.x5.", 0.25, 2, 0.6, length=0.5) + low(b + d + e, "x.x8.x5.", 0.25, 2, 0.65, length=0.5), -25.5, 0.3, 0.3, top=8000)
    call = "-:4 | E4:1 B4:2 A4:1 | E5:3 D5:1 | A4:4 | -:4 | D4:1 G4:2 B4:1 | C5:2 A4 | F#4:2 B4"
    long_line = "E4:3 G4:1 | F#4:3 A4:1 | G4:2 B4 | B4:4 | E5:3 C5:1 | D5:3 A4:1 | B4:2 D5 | E5:2 D#5"
    p.add("horns", line(call, 64, 0.65) + line(long_line, 96, 0.65) + line(long_line, 128, 0.75) + line(call, 192, 0.75) + line("E4:4", 256, 0.75), -22.5, 0.1, 0.35, top=6400)
    p.add("strings", held(b, 64, 3, 0.6) + held(d + e + end, 64, 3, 0.6), -26.5, 0, 0.5, cut=180, top=8000)
    p.add("clean guitar", line("B4:3 A4:1 | E4:4 | G4:3 A4:1 | E4:4 | C5:3 B4:1 | A4:4 | F#4:2 A4 | E4:4", 160, 0.55), -25, -0.2, 0.4, top=6700, late=(0.75, 0.35))
    p.add("warm pad", held(intro + c, 57, 3, 0.5), -28, 0, 0.4, cut=150, top=3200)
    beat = beats("x......x..x.....", 36, 32, 160, 0.25, 0.8) + beats("....x.......x...", 38, 32, 160, 0.25, 0.7) + beats("x......x..x.....", 36, 192, 256, 0.25, 0.8) + beats("....x.......x..-", 38, 192, 252, 0.25, 0.7) + beats("x", 49, 256, loud=0.6)
    p.add("room drums", beat, -24, 0, 0.15, top=12800)
    p.add("room drums", beats("o-x-o-x-o-x-o-xo", 42, 32, 160, 0.25, 0.4) + beats("o-x-o-x-o-x-o-xo", 42, 192, 256, 0.25, 0.4), -36, 0.25, 0.1, top=13600)
    p.add("taiko", beats("x..o..x.o.x.oox.", 45, 0, 32, 0.25, 0.65) + beats("x.....o...x.....", 43, 32, 256, 0.25, 0.6) + beats("x.oox.oo", 45, 252, 256, 0.25, 0.7) + beats("x", 41, 256, loud=0.9), -26, 0, 0.35, top=5600)
    return p.mixed()


def orders():
    """Orders from nobody: the belt's machines work on, in time and without a face."""
    p = Piece(132, 64, hall=1.6, dark=2600)
    line_1, line_2 = "Cm | Cm | Db | Cm | Cm | Cm | Ab | G7sus4", "Fm | Fm | Cm | Cm | Db | Db | Ab | G7sus4"
    intro, a, b = chords("Cm | Cm | Cm | Cm | Cm | Cm | Db | Db"), chords(line_1, start=32) + chords(line_1, start=64), chords(line_2, start=96)
    halt, a2, b2 = chords("Cm | Ab | Fm | Db | Cm | Ab | Fm | G7sus4", start=128), chords(line_1, start=160) + chords(line_1, start=192), chords(line_2, start=224)
    everything = intro + a + b + halt + a2 + b2
    end = chords("Cm", start=256)

    p.add("pulse bass", low(intro + a + b + a2 + b2, "x.x8x.x.x.8xx.5.", 0.25, 2, 0.62, length=0.7) + low(end, loud=0.7), -22, 0, 0.05, top=4100)
    p.add("glass", during(picked(everything, ["1", "3", ".", "2", "4", ".", "3", "."], 0.25, 60, 4, 0.45, 0.4), (64, 256)), -28.5, 0.3, 0.4, top=6000, late=(0.75, 0.4))
    p.add("short bows", low(a + b + a2 + b2, "x..x..x.", 0.5, 2, 0.7, length=0.5), -26, -0.2, 0.3, top=5600)
    orders_given = "C3:2 G3 | F3:1 Eb3 C3:2 | Db3:2 Ab3 | G3:4 | C3:2 G3 | Bb3:1 G3 Eb3:2 | C4:2 Ab3 | G3:4"
    p.add("trombone", line(orders_given, 64, 0.6) + line(orders_given, 160, 0.6) + line(orders_given, 192, 0.72) + line("C3:4", 256, 0.75), -23.5, -0.1, 0.35, top=5100)
    far = "C5:4 | Ab4:4 | F4:2 G4 | C5:4 | Db5:4 | F5:2 Db5 | Eb5:4 | D5:4"
    p.add("strings", line(far, 96, 0.6) + line(far, 224, 0.7) + held(halt + end, 60, 3, 0.45), -25, 0.15, 0.5, top=7200)
    p.add("electric piano", line("G4:2 Eb4:1 C4 | Eb4:3 C4:1 | Ab4:2 F4:1 C4 | F4:4 | G4:2 C5:1 G4 | Eb4:3 C4:1 | Ab4:2 C5 | C5:2 D5", 128, 0.5), -25, -0.2, 0.5, top=5600, late=(0.75, 0.3))
    p.add("warm pad", held(intro + halt, 55, 3, 0.5), -28, 0, 0.4, cut=130, top=2800)
    p.add("iron", beats("....x.......x..o", 60, 32, 128, 0.25, 0.6) + beats("....x.......x..o", 60, 160, 256, 0.25, 0.6) + beats("............x...", 55, 0, 32, 0.25, 0.5) + beats("x", 48, 256, loud=0.8), -28.5, 0.1, 0.35, top=8000)
    p.add("deep hit", beats("x.....x...x.....", 33, 32, 128, 0.25, 0.9) + beats("x...............", 31, 128, 160, 0.25, 0.8) + beats("x.....x...x.....", 33, 160, 256, 0.25, 0.9) + beats("x", 31, 256, loud=1), -23, 0, 0.15, top=4800)
    p.add("electronic drums", beats("..x...x...x...xo", 42, 16, 128, 0.25, 0.5) + beats("..x...x...x...xo", 42, 160, 256, 0.25, 0.5), -35, -0.25, 0.1, top=12800)
    p.add("toms", beats("......o.....oox.", 43, 64, 128, 0.25, 0.55) + beats("......o.....oox.", 43, 192, 256, 0.25, 0.55), -29, 0.2, 0.25, top=5600)
    return p.mixed()


def first_light():
    """First light: the expedition sets out, and for once believes in it."""
    p = Piece(116, 64, hall=2.0)
    march, hope = "Dm | Bb | F | C | Dm | Bb | Gm | A7sus4 A", "F | C/E | Dm | Bb | F | C | Gm Bb | A7sus4"
    intro = chords("Dm | Dm | Dm | Dm | Bb | Bb | C | C")
    a, b = chords(march, start=32) + chords(march, start=64), chords(hope, start=96) + chords(hope, start=128)
    c, d = chords("Dm | Dm | Bb | Bb | Gm | Gm | C | A7sus4", start=160), chords(march, start=192) + chords("Bb | C | Dm | Dm | Bb | C | Dm | C", start=224)
    end = chords("D", start=256)

    p.add("short bows", low(intro + a + c + d, "x.xx8.xx", 0.5, 2, 0.6, length=0.45), -25, 0.25, 0.25, top=7200)
    p.add("picked bass", low(a + b + d, "x..x..x.", 0.5, 2, 0.65, length=0.85) + low(end, loud=0.7) + low(intro + c, "x.......", 0.5, 2, 0.6), -22.5, 0, 0.05, top=2500)
    p.add("steel guitar", strummed(a + b + d, "d.dud.du", 0.5, 57, 4, 0.5) + strummed(end, "d.......", 0.5, 57, 5, 0.6, ring=8), -26.5, -0.35, 0.2, top=9600, jitter=0.006)
    call = "D4:1 A4:2 G4:1 | D5:3 C5:1 | A4:2 F4:1 A4 | G4:3 -:1 | D4:1 A4:2 G4:1 | F5:2 D5:1 Bb4 | D5:2 Bb4:1 G4 | A4:3 -:1"
    song = "C5:3 A4:1 | G4:3 C5:1 | A4:2 F4 | D4:3 F4:1 | C5:3 F5:1 | E5:2 C5 | D5:2 Bb4 | A4:4"
    p.add("horns", line(call, 64, 0.7) + line(song, 128, 0.65) + line(call, 192, 0.78) + line("D4:4", 256, 0.78) + line("A4:4", 256, 0.6), -22, 0.1, 0.35, top=6700)
    p.add("violin", line(song, 96, 0.6) + moved(line(song, 128, 0.5), up=0), -25.5, -0.15, 0.45, top=8000)
    p.add("strings", held(b, 62, 3, 0.55) + held(d, 62, 3, 0.6) + held(intro[4:], 60, 3, 0.4) + held(end, 62, 4, 0.6), -27, 0, 0.5, cut=180, top=7600)
    p.add("whistle", line("-:4 | A4:1 D5:2 C5:1 | D5:4 | F5:2 D5 | D5:4 | Bb4:2 D5 | C5:4 | A4:4", 160, 0.45), -26.5, 0.2, 0.6, top=5600)
    p.add("nylon guitar", picked(c, ["0", "2", "3", "4", "2", "3", "4", "3"], centre=60, loud=0.5), -25.5, -0.2, 0.3)
    snare = beats("x..ox.oox..ox.xx", 38, 16, 96, 0.25, 0.42) + beats("x..ox.oox..ox.xx", 38, 192, 256, 0.25, 0.42) + beats("....x.......x.-o", 38, 96, 160, 0.25, 0.55)
    p.add("orchestra drums", snare, -29, 0.1, 0.3, top=10400)
    p.add("taiko", beats("x.....x.x.......", 43, 0, 160, 0.25, 0.7) + beats("x...............", 41, 160, 192, 0.25, 0.6) + beats("x.....x.x...o.o.", 43, 192, 256, 0.25, 0.75) + beats("x", 41, 256, loud=0.9), -24, 0, 0.3, top=4800)
    p.add("room drums", beats("x.o.x.o.", 54, 96, 160, 0.5, 0.35) + beats("x.o.x.o.", 54, 224, 256, 0.5, 0.35), -36, -0.3, 0.2, top=12000)
    return p.mixed()


def rift():
    """The rift: three against two, deep drums, and voices that know no words."""
    p = Piece(216, 72, bar=6, hall=3.0, dark=2400)
    deep, open_sky = "Bm | Bm | G | Em | Bm | Bm | Em | F#7sus4", "G | A | Bm | Bm | Em | G | F#7sus4 | F#7"
    bar = 6
    at = lambda number: number * bar
    intro = chords("Bm | Bm | Bm | Bm | G | G | Em | F#7sus4", bar)
    a, b = chords(deep, bar, at(8)) + chords(deep, bar, at(16)), chords(open_sky, bar, at(24)) + chords(open_sky, bar, at(32))
    still = chords("Bm | G | Em | Em | Bm | G | Em | F#7sus4", bar, at(40))
    c, d = chords(deep, bar, at(48)) + chords(open_sky, bar, at(56)), chords("Bm | Bm | G | Em | Bm | Bm | Em | F#7sus4", bar, at(64))
    end = chords("Bm", bar, at(72))
    everything = intro + a + b + still + c + d

    p.add("low strings", low(everything + end, "x", octave=2, loud=0.6, length=1), -25.5, 0.1, 0.4, top=4000)
    p.add("pulse bass", low(a + b + c + d, "x.xx.x", 1, 2, 0.5, length=0.7), -24, 0, 0.05, top=2800)
    p.add("glass", picked(a + b + still + c, ["1", "2", "4", "3", "2", "4"], 1, 62, 4, 0.45, 1.5), -28, 0.3, 0.5, top=9000, late=(1.5, 0.35))
    p.add("short bows", low(b + c, "xx8x5x", 1, 2, 0.6, length=0.5), -26, -0.3, 0.3, top=6400)
    mourning = "F#4:6 | E4:3 D4 | D4:6 | G4:3 E4 | F#4:6 | B4:3 F#4 | G4:3 B4 | C#5:3 B4"
    rising = "D5:6 | C#5:3 A4 | B4:6 | F#4:6 | G4:3 B4 | D5:6 | C#5:3 B4 | A#4:6"
    p.add("choir", line(mourning, at(16), 0.6, bar) + line(rising, at(32), 0.7, bar) + line(rising, at(56), 0.75, bar) + line(mourning, at(64), 0.55, bar) + line("B3:6", at(72), 0.55, bar) + line("F#4:6", at(72), 0.45, bar), -23.5, 0, 0.6, cut=180, top=5700)
    p.add("horns", line("B3:2 F#4:3 E4:1 | B4:5 A4:1 | F#4:3 D4 | E4:6 | B3:2 F#4:3 E4:1 | D5:3 B4 | G4:3 B4 | C#5:6", at(48), 0.7, bar) + line("G3:6 | A3:6 | B3:3 D4 | F#4:6 | E4:3 G4 | D4:6 | C#4:6 | E4:6", at(24), 0.6, bar), -23.5, 0.15, 0.4, top=5700)
    p.add("bowed glass", held(intro + still, 64, 3, 0.5), -29, -0.1, 0.7, cut=200, top=4800)
    p.add("warm pad", held(intro + still + d + end, 55, 3, 0.5), -28, 0, 0.5, cut=130, top=2500)
    war = "x..x.o x..o.. x..x.o x.oxoo"
    p.add("taiko", beats(war, 41, at(8), at(40), 1, 0.75) + beats(war, 41, at(48), at(70), 1, 0.8) + beats("x..... ......", 38, 0, at(8), 1, 0.6), -22.5, 0, 0.35, top=4800)
    p.add("deep hit", beats("x..... ......", 30, at(8), at(73), 1, 0.9), -25, 0, 0.3, top=1500)
    p.add("wind", [(0, 60, 50, 0.5), (at(39), 60, 53, 0.5), (at(63), 50, 55, 0.5)], -35, 0, 0.2)
    p.add("iron", beats("...... ...x..", 52, at(24), at(40), 1, 0.5) + beats("...... ...x..", 52, at(48), at(64), 1, 0.5), -31, -0.2, 0.5, top=6400)
    p.add("orchestra drums", beats("..o..o", 42, at(24), at(40), 1, 0.3) + beats("..o..o", 42, at(48), at(64), 1, 0.3), -36, 0.3, 0.2, top=11200)
    p.add("room drums", beats("x.oxo.", 54, at(8), at(40), 1, 0.45) + beats("x.oxoo", 54, at(48), at(70), 1, 0.5), -33, -0.3, 0.3, cut=3000, top=14000)
    p.add("room drums", beats("o..o..", 70, 0, at(72), 1, 0.4), -37, 0.35, 0.4, cut=4000, top=14000)
    return p.mixed()


PIECES = {"bgm_ingame_1": road, "bgm_ingame_2": orders, "bgm_ingame_3": first_light, "bgm_ingame_4": rift}
