"""What each region is about: one sentence that a player would tell a friend, and who plays it. tools/stages.py writes the battles.

A region is a cast and a plot: who comes, and by which recipe in each stage. Waves are bought with danger points (KillPoint in
Monsters.csv: a plain drifter costs 10). How to write one, and what the files can do: regions.md.
"""
from dataclasses import dataclass, field

DRIFTER, GUNNER, BRUTE, SPITTER, STALKER, MAULER = 5001, 5002, 5003, 5004, 5011, 5013
RUNT, SPORED, SPORED_BRUTE, GLASS, DROWNED, EMBER = 5005, 5006, 5007, 5008, 5009, 5010
WEIGHER, CONDUCTOR = 5021, 5022
MARTYR, WATCHER, PILGRIM, RISEN, HIGH_DEAD, REAPER, BELL_RINGER = 5101, 5102, 5201, 5202, 5203, 5204, 5205
SENTRY, WORKER, WAR_MACHINE, BOMBARD, DRIVEN, POST_GUN = 5301, 5302, 5303, 5304, 5305, 5306
CRATE, VOID_STONE, MOD_BOX = 1001, 1003, 1004

ENEMIES, RIVALS = 0, 1  # rivals fight the squad and the other enemies; the stage waits for their end too

# Where else than ahead they can come from. Only the scenery's edges: in the open they would appear from nothing.
BEHIND, WATER, BASINS, TUNNEL = "behind", "water", "basins", "tunnel"


@dataclass
class Wave:
    heat: float  # its share of the stage's points
    mix: dict  # by role: a share of the points, or with a whole number that many
    arrives: float = 12  # seconds from its first to its last
    lasts: float = 0  # seconds until the next, where the stage's own don't do
    also: dict = field(default_factory=dict)  # by place: further heat of the pack, or of each role; with a whole number that many
    levels: int = 0
    side: int = ENEMIES


@dataclass
class Recipe:
    """A stage. Each begins below the last one's peak: time to breathe and to try the new module."""
    waves: list
    camp: dict = field(default_factory=dict)  # who stands on the field when the squad arrives, mixed like a wave
    camp_heat: float = 0.6
    camp_side: int = ENEMIES
    last: float = 45  # seconds from its last wave's first enemy until the game hurries the player


RECIPES = {
    "march": Recipe([Wave(0.72, {"pack": 1.0}), Wave(1.0, {"pack": 0.75, "shot": 0.25}), Wave(1.28, {"pack": 0.6, "shot": 0.4})]),
    # Small packs at a run, the next before the last is down: no rest to reload in.
    "rush": Recipe([
        Wave(0.45, {"pack": 1.0}, 2, 11), Wave(0.5, {"pack": 1.0}, 2, 11), Wave(0.55, {"pack": 0.6, "odd": 0.4}, 2, 11),
        Wave(0.65, {"pack": 1.0}, 2, 12), Wave(0.8, {"pack": 0.6, "odd": 0.4}, 2)]),
    # Two long streams: it pays to hit many at once.
    "horde": Recipe([Wave(1.3, {"pack": 1.0}, 22, 36), Wave(1.6, {"pack": 0.85, "odd": 0.15}, 24)]),
    # They are there first, and shoot: the squad must go to them before relief comes.
    "siege": Recipe([Wave(0.5, {"pack": 1.0}, 14), Wave(0.9, {"pack": 0.5, "shot": 0.5}), Wave(1.0, {"elite": 1, "pack": 1.0})],
                    camp={"shot": 0.7, "pack": 0.3}),
    # Some come from behind, for the rover: somebody must be kept back.
    "ambush": Recipe([
        Wave(0.7, {"pack": 0.7, "shot": 0.3}), Wave(0.7, {"pack": 1.0}, 8, also={BEHIND: 0.2}),
        Wave(0.9, {"pack": 0.6, "shot": 0.4}, also={BEHIND: 0.3})]),
    # Shooters in a line behind a wall.
    "volley": Recipe([
        Wave(0.6, {"shot": 0.6, "pack": 0.4}, 5), Wave(0.8, {"wall": 0.5, "shot": 0.5}, 5), Wave(1.0, {"wall": 0.4, "shot": 0.6}, 5)]),
    # Martyrs one by one, then in the shelter of a crowd: the ground fills with puddles.
    "sappers": Recipe([
        Wave(0.6, {"odd": 0.6, "pack": 0.4}, 14, 22), Wave(1.0, {"pack": 0.6, "odd": 0.4}), Wave(1.2, {"odd": 0.5, "shot": 0.5})]),
    # Over blades and blasts, and past the front.
    "raid": Recipe([
        Wave(0.55, {"air": 1.0}, 8, 18), Wave(0.85, {"pack": 1.0}, 8, 16), Wave(0.7, {"air": 1.0}, 4, 20),
        Wave(0.9, {"air": 0.5, "pack": 0.5}, 8)]),
    # Few and strong: it pays to hit one hard, and to step aside.
    "champions": Recipe([
        Wave(0.6, {"elite": 1, "pack": 1.0}, 4, 26), Wave(0.75, {"elite": 1, "shot": 1.0}, 4, levels=5),
        Wave(1.1, {"elite": 2, "wall": 1.0}, 6, levels=8)]),
    # The last stages. Few come before a boss, so that its warning is heard.
    "escort": Recipe([Wave(0.72, {"elite": 1, "pack": 0.5, "shot": 0.3}), Wave(0.55, {"pack": 1.0}), Wave(1.28, {"boss": 1, "pack": 1.0})]),
    # He comes alone, and his people only if he isn't down in time.
    "duel": Recipe([Wave(0.5, {"pack": 1.0}, 8), Wave(0, {"boss": 1}, 1, 22), Wave(0.8, {"pack": 0.6, "shot": 0.4}, 16)]),
    "twins": Recipe([Wave(0.5, {"pack": 1.0}, 8), Wave(0, {"second": 1}, 1, 30), Wave(0.9, {"boss": 1, "pack": 1.0}, 6)]),
    "throne": Recipe([Wave(0.5, {"pack": 1.0}, 14), Wave(0.5, {"odd": 0.4, "pack": 0.6}), Wave(1.28, {"boss": 1, "pack": 1.0})],
                     camp={"elite": 1, "shot": 1.0}, camp_heat=0.45),
}

# World 1: where do I stand?
RECIPES |= {
    # Between the crates stand those who burst: shot in time they break the wood, too late the squad.
    "pumps": Recipe([Wave(0.6, {"pack": 1.0}, 8, 20), Wave(0.9, {"pack": 0.8, "odd": 0.2}, 8, 22), Wave(1.0, {"pack": 0.7, "shot": 0.3}, 10)],
                    camp={"odd": 1.0}, camp_heat=0.45),
    "six_brutes": Recipe([Wave(0.7, {"pack": 1.0}, 6, 18), Wave(0, {"wall": 2}, 4, 22), Wave(0, {"wall": 4, "shot": 2}, 8)]),
    # One big one after the other, with next to nobody around.
    "brutes": Recipe([Wave(0, {"wall": 1}, 1, 14), Wave(0, {"wall": 2, "pack": 2}, 3, 18), Wave(0, {"wall": 3, "shot": 2}, 4)]),
    "stalkers": Recipe([Wave(0, {"wall": 2, "shot": 2}, 3, 16), Wave(0, {"elite": 1, "pack": 4}, 4, 22), Wave(0, {"elite": 1, "wall": 2}, 4)]),
    "two_of_each": Recipe([Wave(0, {"wall": 3}, 3, 18), Wave(0, {"elite": 2}, 3, 24), Wave(0, {"elite": 2, "wall": 2}, 6)]),
    "heaviest": Recipe([Wave(0, {"wall": 3, "shot": 2}, 4, 20), Wave(0, {"elite": 1, "wall": 1}, 3, 24), Wave(0, {"boss": 1}, 1)]),
    # From both ends at once, the slow at one, the quick at the other: there is time to turn round. Later the larger half comes from behind.
    "pincers": Recipe([
        Wave(0.5, {"pack": 1.0}, 6, 22, also={BEHIND: 0.3}), Wave(0.6, {"wall": 0.6, "shot": 0.4}, 8, 24, also={BEHIND: 0.4}),
        Wave(0.7, {"shot": 0.5, "pack": 0.5}, 8, also={BEHIND: 0.5})]),
    # Now from here, now from there.
    "to_and_fro": Recipe([
        Wave(0.45, {"pack": 1.0}, 2, 11), Wave(0.1, {"pack": 1.0}, 2, 12, also={BEHIND: 0.35}), Wave(0.55, {"pack": 0.6, "odd": 0.4}, 2, 11),
        Wave(0.1, {"pack": 1.0}, 2, 13, also={BEHIND: 0.5}), Wave(0.7, {"pack": 0.6, "odd": 0.4}, 2)]),
    "turned_round": Recipe([
        Wave(0.3, {"pack": 1.0}, 6, 22, also={BEHIND: 0.6}), Wave(0.35, {"shot": 1.0}, 6, 24, also={BEHIND: {"wall": 0.3, "pack": 0.4}}),
        Wave(0.4, {"shot": 1.0}, 8, also={BEHIND: {"wall": 0.3, "pack": 0.5}})]),
    "both_stalkers": Recipe([
        Wave(0.5, {"pack": 1.0}, 6, 20, also={BEHIND: 0.5}), Wave(0, {"elite": 1}, 2, 30, also={BEHIND: {"elite": 1}}),
        Wave(0.4, {"pack": 0.6, "shot": 0.4}, 8, also={BEHIND: 0.5})]),
    "two_maulers": Recipe([Wave(0.8, {"pack": 1.0}, 8), Wave(0.6, {"elite": 1, "shot": 1.0}, 6, 30), Wave(0.8, {"elite": 2, "pack": 1.0}, 10)]),
    # Runts run past the squad for the rover, all at once: it pays to hit many, and to stand in their way.
    "stampede": Recipe([
        Wave(0.6, {"runt": 1.0}, 3, 14), Wave(0.5, {"pack": 1.0}, 4, 12), Wave(0.9, {"runt": 1.0}, 3, 16),
        Wave(1.1, {"runt": 0.75, "pack": 0.25}, 4)]),
    "nest": Recipe([Wave(0.9, {"runt": 0.6, "pack": 0.4}, 5, 20), Wave(0, {"boss": 1}, 1, 12), Wave(0.8, {"runt": 1.0}, 3)]),
    # A machine was left running: it saws whoever is nearest. The pack must pass it, and so must the squad.
    "runaway": Recipe([
        Wave(0.9, {"pack": 1.0}, 8, 22), Wave(1.1, {"pack": 0.8, "shot": 0.2}, 8, 24), Wave(1.2, {"pack": 0.7, "odd": 0.3})],
        camp={"rival": 1}, camp_side=RIVALS),
    "two_running": Recipe([Wave(1.1, {"pack": 1.0}, 8, 24), Wave(1.2, {"pack": 0.7, "shot": 0.3}, 8)], camp={"rival": 2}, camp_side=RIVALS),
    # Out of the tunnel beside the rover, behind the squad's line.
    "tunnel": Recipe([
        Wave(0.5, {"pack": 1.0}, 8, 18), Wave(0.4, {"shot": 1.0}, 8, 24, also={TUNNEL: 0.3}),
        Wave(0.7, {"pack": 0.7, "odd": 0.3}, 10, also={TUNNEL: 0.3})]),
    "last_train": Recipe([
        Wave(0.6, {"pack": 0.7, "shot": 0.3}, 8, 20, also={TUNNEL: 0.4}), Wave(0, {}, 1, 22, also={TUNNEL: {"boss": 1}}),
        Wave(0.7, {"pack": 1.0}, 8)]),
}

STREAM = {"pack": 0.25, "heavy": 0.23, "air": 0.28, "shot": 0.24}  # about as many of each, or only the commonest come in the end

# World 2: when do I act?
RECIPES |= {
    # Three strokes, over and over: who has found the beat is always where he must be. An empty field calls the next at once.
    "pump": Recipe([Wave(0.22 + 0.025 * beat, {["pack", "shot", "wall"][beat % 3]: 1.0}, 1.5, 8) for beat in range(10)]),
    "full_pump": Recipe([Wave(0.32 + 0.03 * beat, {["pack", "shot", "wall"][beat % 3]: 1.0}, 1.5, 8) for beat in range(10)]),
    # Nobody of them touches the ground.
    "flock": Recipe([Wave(0.5, {"air": 1.0}, 6, 18), Wave(0.7, {"air": 1.0}, 4, 20), Wave(0.9, {"air": 1.0}, 8)]),
    "three_sides": Recipe([
        Wave(0.6, {"air": 1.0}, 4, 20), Wave(0.6, {"air": 4}, 2, 22, also={WATER: {"air": 4}}),
        Wave(0, {"air": 4}, 2, also={WATER: {"air": 4}, BEHIND: {"air": 2}})]),
    # The martyrs belong to nobody: shot in the right moment, they take the pack along.
    "mines": Recipe([
        Wave(1.0, {"pack": 1.0}, 6, 5), Wave(0, {}, 3, 20, also={BASINS: 0.6}, side=RIVALS),
        Wave(1.3, {"pack": 0.9, "shot": 0.1}, 6, 5), Wave(0, {}, 3, also={BASINS: 0.8}, side=RIVALS)]),
    "mined_boss": Recipe([
        Wave(0.9, {"pack": 1.0}, 6, 5), Wave(0, {}, 3, 20, also={BASINS: 0.5}, side=RIVALS),
        Wave(0.5, {"boss": 1, "pack": 1.0}, 5, 6), Wave(0, {}, 3, also={BASINS: 0.8}, side=RIVALS)]),
    # Over both edges, right beside the squad.
    "reeds": Recipe([
        Wave(0.2, {"shot": 1.0}, 6, 18, also={WATER: 0.4}), Wave(0.3, {"wall": 1.0}, 8, 20, also={WATER: {"pack": 0.3, "shot": 0.2}}),
        Wave(0.4, {"pack": 0.5, "shot": 0.5}, 8, also={WATER: {"pack": 0.3, "wall": 0.4}})]),
    "tide": Recipe([
        Wave(0, {}, 3, 13, also={WATER: 0.45}), Wave(0, {}, 3, 13, also={WATER: {"pack": 0.3, "shot": 0.25}}),
        Wave(0.3, {"air": 1.0}, 3, 13, also={WATER: 0.4}), Wave(0, {}, 3, also={WATER: {"pack": 0.5, "wall": 0.4}})]),
    "reaped": Recipe([
        Wave(0, {}, 8, 16, also={WATER: {"pack": 0.4, "shot": 0.2}}), Wave(0, {"boss": 1}, 1, 24),
        Wave(0.2, {"shot": 1.0}, 8, also={WATER: {"pack": 0.3, "wall": 0.3}})]),
    # Two gangs, one from the road and one from the water, both want the rover.
    "feud": Recipe([
        Wave(1.2, {"pack": 1.0}, 6, 6), Wave(0, {}, 4, 22, also={BASINS: 0.7}, side=RIVALS),
        Wave(1.2, {"pack": 0.8, "shot": 0.2}, 6, 6), Wave(0, {}, 4, also={BASINS: 0.9}, side=RIVALS)]),
    "three_gangs": Recipe([
        Wave(1.0, {"pack": 1.0}, 6, 6), Wave(0, {}, 4, 24, also={BASINS: 0.8}, side=RIVALS), Wave(0.5, {"boss": 1, "pack": 1.0}, 6)]),
    # He can't be beaten, only outlived.
    "bell": Recipe([
        Wave(0.5, {"pack": 1.0}, 6, 14), Wave(0, {"bell": 1}, 1, 24), Wave(0.8, {"pack": 0.6, "shot": 0.4}, 6, 22), Wave(0, {"bell": 1}, 1)]),
    "two_bells": Recipe([Wave(0.7, {"pack": 1.0}, 6, 18), Wave(0, {"bell": 1}, 1, 24), Wave(0, {"bell": 2}, 6)]),
    "all_bells": Recipe([Wave(0.7, {"pack": 0.6, "shot": 0.4}, 6, 18), Wave(0, {"bell": 2}, 4, 26), Wave(0, {"bell": 3}, 9)]),
    # One wave: a stream of all that the gate has held back.
    "trickle": Recipe([Wave(6.6, STREAM, 110)], last=140),
    "sluice": Recipe([Wave(8.1, STREAM, 120)], last=150),
    "opened_sluice": Recipe([Wave(6.7, {"boss": 1} | STREAM, 90)], last=125),
}

EVERYTHING = {"pack": 0.4, "shot": 0.2, "wall": 0.2, "odd": 0.2}

# World 3: what do I believe?
RECIPES |= {
    "three_sentries": Recipe([Wave(0.8, {"pack": 1.0}, 8, 20), Wave(0, {"elite": 3}, 8, 30), Wave(0.4, {"boss": 1, "pack": 1.0}, 6)]),
    # Guns that shoot at whatever moves, also at them.
    "post": Recipe([Wave(1.1, {"pack": 1.0}, 12, 24), Wave(1.3, {"pack": 0.8, "odd": 0.2}, 12, 24), Wave(1.4, {"pack": 1.0}, 10)],
                   camp={"rival": 2}, camp_side=RIVALS),
    "last_post": Recipe([Wave(1.0, {"pack": 0.8, "odd": 0.2}, 10, 24), Wave(0.8, {"boss": 1, "pack": 1.0}, 8)],
                        camp={"rival": 3}, camp_side=RIVALS),
    # Nobody but the great ones.
    "step_dead": Recipe([Wave(0, {"risen": 1}, 1, 45), Wave(0, {"risen": 1}, 1)]),
    "step_high": Recipe([Wave(0, {"high": 1}, 1, 30), Wave(0, {"high": 1}, 1)]),
    "step_top": Recipe([Wave(0, {"boss": 1}, 1)]),
    # When the machine breaks, whoever sat in it goes on.
    "driven": Recipe([Wave(0.5, {"pack": 1.0}, 8, 18), Wave(0, {"driven": 1}, 1, 26), Wave(0.8, {"pack": 0.7, "shot": 0.3}, 8)]),
    "convoy": Recipe([Wave(0, {"driven": 1}, 1, 24), Wave(0.6, {"pack": 1.0}, 8, 20), Wave(0, {"driven": 2}, 8)]),
    # Time to break what stands there, then all at once.
    "silence": Recipe([Wave(0, {"pack": 1}, 16, 16), Wave(1.7, EVERYTHING, 3, 20), Wave(1.2, {"elite": 1} | EVERYTHING, 3)]),
    "broken_silence": Recipe([Wave(0, {"pack": 1}, 16, 16), Wave(1.6, EVERYTHING, 3, 24), Wave(0, {"boss": 1}, 1, 24)]),
} | {
    # Each of the old bosses, where he was met first, and with those who were there.
    role: Recipe([Wave(0.7, {f"{role}_pack": 1.0}, 8, 20), Wave(0, {role: 1}, 1)]) for role in ("first", "other", "third", "fourth")
}

# Who is new shows what he does, with nothing else to look at.
LESSON = Recipe([Wave(0.3, {"new": 1.0}, 6, 20), Wave(0.5, {"new": 0.6, "pack": 0.4}, 8)])

MEETINGS = ["quartermaster", "medic", "smuggler"]
OTHER_MEETINGS = ["straggler", "peddler"]  # those whom only one kind of region has

# What lies on the field, stage by stage; in the last one nothing, unless the region says so.
USUAL_FINDS = [{CRATE: 2}, {CRATE: 1}, {MOD_BOX: 1}, {VOID_STONE: 1}]


@dataclass
class Region:
    idea: str  # one sentence that a player would say to a friend. If it needs an "and", it is two regions
    cast: dict
    plot: str  # a recipe for each stage, "meet", "lesson", or somebody to meet. "again:" before it: only for those who have won here before
    places: list  # hour (see assets/models/hours.json) and ground. More than one: stage by stage, where the squad travels
    troops: int = 0  # where the world's own don't do
    modules: list = field(default_factory=list)  # kill points of each stage, where they aren't alike
    finds: list = field(default_factory=lambda: USUAL_FINDS)
    crates: list = field(default_factory=list)  # in place of the finds: how many in each stage, the denser the farther out


def cast(pack, shot, odd, elite, boss, **others):
    return {"pack": pack, "shot": shot, "odd": odd, "elite": elite, "boss": boss, "wall": BRUTE} | others


# It teaches the game, and is laid out by hand in tools/stages.py.
FIRST_REGION, FIRST_PLACE = "You begin alone, and a shield falls from the sky.", "dawn Checkpoint"

# Regions 1 to 8, then the stronghold. The first world asks where one stands, the second when one acts, the third what one
# believes. A stronghold's boss is met nowhere before it.
WORLDS = [
    {"troops": 2, "regions": [
        Region("The further out you go, the more crates.", cast(DRIFTER, GUNNER, MARTYR, BRUTE, None),
               "march pumps meet pumps six_brutes", ["dust DryPumps"], crates=[3, 4, 5, 6]),
        Region("Each one is heavier than the last.", cast(DRIFTER, GUNNER, MARTYR, STALKER, WEIGHER, new=STALKER),
               "brutes lesson stalkers meet two_of_each stalkers heaviest", ["noon Weighbridge"]),
        Region("They come from both ends.", cast(DRIFTER, GUNNER, MARTYR, STALKER, None),
               "pincers to_and_fro meet turned_round pincers both_stalkers", ["fog OldRoad"]),
        Region("Everything there is big.", cast(BRUTE, GUNNER, MARTYR, MAULER, None, new=MAULER),
               "sappers lesson horde champions meet siege two_maulers", ["noon Quarry"]),
        Region("They don't want you. They want the rover.", cast(DRIFTER, GUNNER, MARTYR, STALKER, HIGH_DEAD, runt=RUNT),
               "stampede volley meet stampede siege nest", ["dawn PylonField"]),
        Region("Somebody left the machine running. It saws everybody.", cast(DRIFTER, GUNNER, MARTYR, MAULER, None, rival=WORKER),
               "march runaway meet runaway champions two_running", ["dusk TruckGraveyard"]),
        Region("You go in alone. The others are already inside.", cast(DRIFTER, GUNNER, MARTYR, MAULER, CONDUCTOR),
               "rush straggler tunnel horde straggler tunnel champions last_train", ["dusk TunnelsEnd"], troops=1),
        Region("All that you get, you get at the gate.", cast(DRIFTER, GUNNER, MARTYR, MAULER, REAPER),
               "siege rush volley meet champions ambush throne", ["night Tollhouse"], modules=[240, 180, 60, 40, 40, 40]),
    ]},
    {"troops": 3, "regions": [
        Region("The faster you shoot, the faster it pumps.", cast(DROWNED, SPITTER, MARTYR, STALKER, None, new=SPITTER),
               "horde lesson pump meet pump full_pump", ["rain PumpHouse"]),
        Region("Nothing there touches the ground.", cast(WATCHER, SPITTER, WATCHER, MAULER, None, air=WATCHER, new=WATCHER),
               "lesson raid flock meet flock raid three_sides", ["noon GreenSink"]),
        Region("Shoot the bombs while the others stand beside them.", cast(DROWNED, SPITTER, MARTYR, MAULER, HIGH_DEAD, gang=MARTYR),
               "march mines meet mines horde mined_boss", ["dawn FilterBeds"]),
        Region("They climb out of the water right beside you.", cast(DROWNED, SPITTER, WATCHER, STALKER, REAPER, air=WATCHER),
               "reeds tide reeds meet tide reaped", ["fog ReedYard"]),
        Region("Two gangs want your rover. Let them meet.", cast(DROWNED, GUNNER, WATCHER, MAULER, WORKER, gang=BRUTE),
               "feud feud meet horde feud three_gangs again:escort", ["noon Dock"]),
        Region("Everything there dies twice.", cast(SPORED, SPITTER, MARTYR, SPORED_BRUTE, RISEN, wall=SPORED_BRUTE),
               "march rush meet champions horde escort", ["green SporeSilo"]),
        Region("You can't beat the bell ringer. Run till he falls apart.", cast(DROWNED, GUNNER, MARTYR, MAULER, None, bell=BELL_RINGER),
               "march bell meet horde two_bells all_bells", ["dusk DrownedBells"]),
        Region("One wave. Three minutes.", cast(DROWNED, SPITTER, WATCHER, STALKER, REAPER, air=WATCHER, heavy=BRUTE),
               "trickle meet sluice meet opened_sluice", ["storm LastSluice"]),
        Region("The only place where you really travel.", cast(DROWNED, SPITTER, MARTYR, MAULER, PILGRIM, air=WATCHER),
               "horde raid sappers meet siege champions throne", ["dawn Dock", "noon Dock", "green GreenSink", "dusk GreenSink", "dusk GreatWeir", "night GreatWeir"]),
    ]},
    {"troops": 3, "regions": [
        Region("On every floor one of yours is waiting.", cast(EMBER, GUNNER, MARTYR, SENTRY, WORKER, new=SENTRY),
               "march lesson straggler siege straggler champions straggler volley three_sentries", ["storm StalledLift"], troops=2),
        Region("They break at a touch. So do you.", cast(GLASS, GUNNER, MARTYR, MAULER, REAPER, air=BOMBARD, new=BOMBARD),
               "rush lesson raid meet ambush horde raid duel", ["dawn GlassField"]),
        Region("The guns shoot at everything. Also at them.", cast(BRUTE, GUNNER, MARTYR, SENTRY, HIGH_DEAD, rival=POST_GUN),
               "post march post meet post last_post", ["night ListeningPost"]),
        Region("Three steps, five bosses, nobody else.", cast(EMBER, SPITTER, MARTYR, HIGH_DEAD, PILGRIM, risen=RISEN, high=HIGH_DEAD),
               "step_dead meet step_high meet step_top", ["ember PilgrimsStair"], modules=[240, 200, 100]),
        Region("After every fight somebody sells you something.", cast(EMBER, WATCHER, MARTYR, MAULER, REAPER, air=BOMBARD),
               "raid peddler champions peddler march peddler duel", ["noon RiftShelf"]),
        Region("When the machine breaks, the driver gets out.", cast(EMBER, GUNNER, MARTYR, MAULER, None, driven=DRIVEN, air=BOMBARD),
               "driven raid meet driven sappers convoy", ["night AshKiln"]),
        Region("Sixteen seconds of nothing. Then everything.", cast(EMBER, SPITTER, MARTYR, MAULER, PILGRIM),
               "silence silence meet silence silence broken_silence", ["green QuietReactor"]),
        Region("All of them again, each where you first met him.",
               cast(EMBER, GUNNER, WATCHER, STALKER, PILGRIM, first=WORKER, other=HIGH_DEAD, third=REAPER, fourth=RISEN,
                    first_pack=DRIFTER, other_pack=RUNT, third_pack=GUNNER, fourth_pack=SPORED),
               "first other meet third fourth meet step_top", ["dawn Checkpoint", "dawn PylonField", "night Tollhouse", "green SporeSilo", "storm GreatWeir"]),
        Region("A wall, behind it the war.", cast(BRUTE, GUNNER, BOMBARD, SENTRY, WAR_MACHINE, air=BOMBARD),
               "volley raid champions meet ambush siege throne", ["storm RiftMouth"]),
    ]},
]
