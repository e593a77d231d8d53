#!/usr/bin/env python3
"""Writes the tables that follow a curve: what levels cost and what regions pay.

    python3 tools/curves.py

Change the numbers here, not in the files. Why they are so: assets/DataTable/Economy.md.
"""
import csv
import io
from pathlib import Path

TABLES = Path(__file__).resolve().parent.parent / "assets/DataTable"

WORLDS = 3
REGIONS = 9  # eight hot spots and the main region, which counts as the ninth
EXP_GROWTH = 1.15  # what a region teaches, for each level that its squad has
STEEP_LEVELS = 17  # later ones ask for little more: a shard teaches the same all month, and must still count at its end
LATE_EXP_GROWTH = 1.02
PAY_GROWTH = 1.062  # metal, from one region to the next
TROOP_LEVELS = 29
LEVELS_PER_REGION = 0.95  # what a squad gains while it wins a new region


def tidy(value):
    """Rounds to what a player can read: two digits and a half."""
    step = 1
    while value / step >= 200:
        step *= 10
    return int(round(value / step * 2) / 2 * step) if step > 1 else round(value)


def write(name, columns, rows):
    """columns: (name, kind, note)"""
    text = io.StringIO()
    table = csv.writer(text, lineterminator="\n")
    table.writerow([kind for _, kind, _ in columns])
    table.writerow([column for column, _, _ in columns])
    table.writerow([note for _, _, note in columns])
    for row in rows:
        assert len(row) == len(columns), (name, row)
        table.writerow(["|".join(map(str, cell)) if isinstance(cell, (list, tuple)) else cell for cell in row])
    (TABLES / f"{name}.csv").write_text(text.getvalue(), encoding="utf-8")


def metal_of_a_run(place):
    """At first a run pays for two levels of a troop, in the end ten runs for one. A third lies on the field (see stages.py)."""
    return 220 * PAY_GROWTH ** (place - 1)


def troop_levels():
    """
    Ten levels in the first three days, then one a day, in the last world one in two days, at last one in six. None costs more
    than a day brings, or metal would lie idle until there is enough.
    """
    rows = []
    for level in range(TROOP_LEVELS):
        steep = min(level, STEEP_LEVELS)
        last = max(0, level - 23)  # these come after the last stronghold: they last as long as the rift is worth going to
        exp = tidy((45 + 8 * steep + 0.85 * steep**2.78) * 1.12 ** (level - last - steep) * 1.28**last)
        shards = level**2 // 30 + 4 * max(0, level - 20) + 8 * last
        rows.append([level, exp, "Metal", tidy(100 + 14 * level + 1.6 * level**2.6 + 7000 * last**0.55), shards])
    rows.append([TROOP_LEVELS, -1, "Metal", 0, 0])
    write("LevelTroops", [("Level", "int", "the step to the next level"), ("MaxExp", "int", "-1: last level"),
                          ("LevelUpCostType", "Currency", ""), ("LevelUpCost", "int", ""),
                          ("ShardCost", "int", "of the troop's own shards")], rows)


def user_levels():
    """A run gives 5 to 9 experience. Every fifth level gives a purse of crystals, the others something to use at once."""
    gifts = [(4, 3), (10, 2), (26, 10), (9, 15)]  # flares, tech plans, common shards, crystals
    rows = []
    last = 40
    for level in range(last + 1):
        exp = 5 * (1 + level * 4 // 5) if level < last else -1
        item, count = (9, 60) if level and level % 5 == 0 else gifts[level % len(gifts)]
        rows.append([level, exp, 60 + 2 * level, 10, item, count])
    write("LevelUser", [("Level", "int", ""), ("MaxExp", "int", "-1: last level"),
                        ("MaxPower", "int", "up to which power comes back by itself"),
                        ("RewardPower", "int", "for reaching this level"), ("RewardId", "int", "the same"),
                        ("RewardCount", "int", "")], rows)


def superconductors(late):
    """For the rover and its weapons, from the levels on at which the second world's finds come in."""
    return max(0, late) * 3 // 2


def weapon_levels():
    """Troop weapons open something at levels 1 to 6, rover weapons at 4, 9 and 14."""
    copies = [1, 1, 2, 3, 5, 7]
    materials = [12, 22, 39, 70, 126, 600]  # who has the copies for the last step has had all others for days
    rows = [[level, count, "Material", cost] for level, (count, cost) in enumerate(zip(copies, materials))]
    write("LevelWeapon", [("Level", "int", ""), ("LevelUpCount", "int", "further copies; -1: last level"),
                          ("LevelUpCostType", "Currency", ""), ("LevelUpCost", "int", "")],
          rows + [[len(copies), -1, "Material", 0]])

    rows = [[level, 1 + level // 4, tidy(400 * 1.2**level * (1 + 0.3 * max(0, level - 7))), superconductors(level - 4)] for level in range(14)]
    write("LevelRcrWeapon", [("Level", "int", ""), ("LevelUpCount", "int", "further copies; -1: last level"),
                             ("MetalCost", "int", ""), ("SuperconductorCost", "int", "")], rows + [[14, -1, 0, 0]])


def rover_levels():
    """The rover gets its base weapons at levels 0, 5 and 10: the step before asks for deeds too."""
    deeds = {
        4: [("GradeMonsterKill", 102, 40), ("TotalTechCount", -1, 10), ("HotSpotClear", -1, 5)],
        9: [("GradeMonsterKill", 103, 20), ("TotalRcrGearLevelUp", -1, 6), ("HotSpotClear", -1, 12)],
    }
    last = 20
    rows = []
    for level in range(last + 1):
        cost = [5 + 2 * level + 8 * max(0, level - 13) ** 2, tidy(250 * 1.18**level), superconductors(level - 7)] if level < last else [-1, 0, 0]
        missions = deeds.get(level, [("None", -1, 0)] * 3)
        rows.append([level, *cost, *[cell for mission in missions for cell in mission]])
    columns = [("Level", "int", ""), ("ResourcesCollectingRoverCost", "int", "-1: last level"),
               ("MetalCost", "int", ""), ("SuperconductorCost", "int", "")]
    for i in "123":
        columns += [(f"MissionType_{i}", "MissionType", ""), (f"MissionValue_{i}", "int", "-1: any"),
                    (f"MissionCount_{i}", "int", "")]
    write("LevelRcr", columns, rows)


# Prizes for the first clear of regions 1 to 8 and of the main region: item, or item(count).
FIRST_CLEARS = [
    ["10|9(20)", "10(3)|9(20)", "406|9(20)", "409(2)|9(20)", "401(10)|9(20)", "502|9(20)", "410(10)|9(20)",
     "407|9(30)", "407|10(5)|9(100)"],
    ["408|9(30)", "409(4)|10(3)", "402(20)|9(30)", "502(2)|9(30)", "410(20)|9(30)", "343(2)|9(30)", "401(25)|9(30)",
     "503|9(40)", "408|10(8)|9(150)"],
    ["408|9(40)", "27(10)|9(40)", "409(8)|9(40)", "412(2)|9(40)", "503|9(40)", "402(40)|9(40)", "410(40)|9(40)",
     "503(2)|9(50)", "408(2)|10(12)|9(250)"],
]


def region_rewards():
    rows = []
    for world in range(1, WORLDS + 1):
        for region in range(1, REGIONS + 1):
            d = (world - 1) * REGIONS + region
            level = LEVELS_PER_REGION * (d - 1)
            is_main = region == REGIONS
            metal = metal_of_a_run(d) * (1.5 if is_main else 1)
            rows.append([
                f"world{world}/main" if is_main else f"world{world}/region{region}",
                tidy(50 * EXP_GROWTH ** min(level, STEEP_LEVELS) * LATE_EXP_GROWTH ** max(0, level - STEEP_LEVELS)),
                FIRST_CLEARS[world - 1][region - 1],
                (4 + world) + (2 if is_main else 0),
                [2 + world + region // 5, 4 + world + region // 5],
                tidy(metal * 0.55),
                [tidy(metal * 0.15), tidy(metal * 0.25)],
                2 if is_main else 1,
                [1, 3],
                520 + world,
                3 if is_main else 2,
                530 + world,
                [60, 30, 10] if is_main else [80, 20],
            ])
    write("DefenseWorldsReward", [
        ("Id", "string", "the region's world data, in lower case"), ("Exp", "int", "for each troop"),
        ("FirstClearReward", "string[]", "item, or item(count)"),
        ("CostPower", "int", "to enter; also the player's experience"),
        ("VoidFactorCount", "int[]", "from, to (without the last)"), ("ClearMetalCount", "int", "on a full clear"),
        ("MetalRangeCount", "int[]", "added; a lost run gets a part of it"), ("ClearFlareCount", "int", ""),
        ("FlareRangeCount", "int[]", ""), ("MatBoxItemId", "int", "ItemBox"), ("MatCount", "int", "boxes"),
        ("ChipBoxItemId", "int", "ItemBox"), ("ChipCountRate", "float[]", "weights of 1, 2, 3 boxes")], rows)


if __name__ == "__main__":
    troop_levels()
    user_levels()
    weapon_levels()
    rover_levels()
    region_rewards()
