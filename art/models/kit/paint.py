"""The game's paints. A paint is (red, green, blue, lit): sRGB from 0 to 1; lit 1 takes light, 0 glows by itself."""


def paint(code, lit=1.0):
    return tuple(int(code[i:i + 2], 16) / 255 for i in (1, 3, 5)) + (lit,)


def lamp(code, glow=1.0):
    return paint(code, 1.0 - glow)


def mixed(a, b, share):
    return tuple(x + (y - x) * share for x, y in zip(a, b))


def darker(colour, share=0.25):
    return mixed(colour, (0.07, 0.05, 0.1, colour[3]), share)


# The squad: pale armour, slate undersuit, lime lamps.
ARMOUR = paint("#EDE3CB")
BOOTS = paint("#CDBF9F")
SUIT = paint("#66707D")
TORSO = paint("#3E4650")
DARK = paint("#2C323B")
GUN = paint("#363B45")
STEEL = paint("#8C96A1")
OLIVE = paint("#7C8A3E")
LIME = lamp("#96FF1E")

# One role colour a troop, on one big part.
RIFLEMAN = paint("#93A63F")
SHIELDER = paint("#3E9CA8")
PILOT = paint("#E0A526")
TRACKER = paint("#E5803A")
SWORD = paint("#6C86DE")
JUMPER = paint("#E6E04A")

# What came out of the void.
INK = paint("#32264A")
PLATE = paint("#4F3A6B")
DEEP = paint("#1F172B")
FLESH = paint("#8E2F4D")
CLAW = paint("#C9563F")
PILGRIM = paint("#7A2440")
PILGRIM_DARK = paint("#571A33")

# Machines that never got the order to stop.
IRON = paint("#34313D")
IRON_LIGHT = paint("#4E4956")
RUST = paint("#93392A")
HAZARD = paint("#BF5A22")
RED = lamp("#FF3A2A")

# Void stone, from root to tip.
VOID = (lamp("#3B2562", 0.5), lamp("#6C38B8", 0.55), lamp("#B96BFF", 0.6))
