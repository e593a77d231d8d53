#!/usr/bin/env python3
"""Sets how strong each region's enemies are, from real battles: the column Enemies of assets/Balance/Due.csv.

    python3 tools/balance.py --campaigns A,B [--rounds 12] [--regions world3,main] [--jobs 4]
    python3 tools/balance.py --campaigns A,B --newcomers

Each round plays a few battles in each region, fits a curve to all that were played there, and moves the enemies to where
it promises the share of victories that is wanted. Measure afterwards on other seeds: ./playtest balance --campaigns A,B --count 50
"""
import argparse
import csv
import json
import math
import subprocess
import sys
import tempfile
from pathlib import Path

ROOT = Path(__file__).resolve().parent.parent
DUE = ROOT / "assets/Balance/Due.csv"

WANTED, WANTED_OF_A_STRONGHOLD, WANTED_OF_A_WATCHER = 0.8, 0.57, 0.75
BATTLES_OF_A_ROUND = 6
FIRST_REGIONS = 5  # whoever still learns the game should win them, but lose one in four if he buys and neither moves nor aims
FIRST_SEED = 10000  # far from those that are measured on
STEEPNESS = 9  # log odds of a victory that are lost when the enemies' strength grows by the factor e
DOUBT = 0.2  # how far off, in log strength, the level that it starts from may be
LEVELS = range(-50, 3000)


def read_due():
    with open(DUE, encoding="utf-8") as file:
        return list(csv.DictReader(file))


def write_due(rows):
    with open(DUE, "w", encoding="utf-8", newline="") as file:
        table = csv.DictWriter(file, rows[0].keys(), lineterminator="\n")
        table.writeheader()
        table.writerows(rows)
    subprocess.run([sys.executable, ROOT / "tools/stages.py"], check=True, stdout=subprocess.DEVNULL)


def strength(level):
    """Its logarithm. A level is 1 % of an enemy's first hit points and 0.6 % of his damage; below 0, 1 % fewer come."""
    if level < 0:
        return math.log(1 + level / 100)
    return math.log((1 + 0.01 * level) * (1 + 0.006 * level)) / 2


def fit(first_level, battles, wanted):
    """The level at which the wanted share is most likely won. battles: (level, is_won)"""
    def likelihood(level):
        total = -((strength(level) - strength(first_level)) / DOUBT) ** 2 / 2
        for met, is_won in battles:
            odds = math.log(wanted / (1 - wanted)) + STEEPNESS * (strength(level) - strength(met))
            total -= math.log1p(math.exp(-odds if is_won else odds))
        return total
    return max(LEVELS, key=likelihood)


def play(seed, options):
    with tempfile.TemporaryDirectory() as folder:
        scores = Path(folder) / "scores"
        subprocess.run([ROOT / "playtest", "balance", "--count", str(BATTLES_OF_A_ROUND), "--seed", str(seed), "--scores", scores,
                        "--regions", options.regions, "--jobs", options.jobs,
                        "--campaigns", options.campaigns, *(["--watch"] if options.newcomers else [])], stdout=subprocess.DEVNULL)
        return [json.loads(line) for line in scores.read_text(encoding="utf-8").splitlines()]


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument("--rounds", type=int, default=12)
    parser.add_argument("--regions", help="only those whose name holds one of these")
    parser.add_argument("--jobs", default="4")
    parser.add_argument("--campaigns", required=True, help="folders of ./playtest campaign --keep: whose players fight")
    parser.add_argument("--newcomers", action="store_true", help="sets the first regions, by players who only watch")
    options = parser.parse_args()

    rows = read_due()
    # The very first region's enemies are laid out by hand.
    chosen = rows[1:FIRST_REGIONS] if options.newcomers else rows[FIRST_REGIONS:]
    options.regions = options.regions or ",".join(row["Region"] for row in chosen)
    tuned = {row["Region"]: (row, int(row["Enemies"]), []) for row in chosen}
    for number in range(options.rounds):
        write_due(rows)
        for score in play(FIRST_SEED + number * BATTLES_OF_A_ROUND, options):
            if score["Region"] in tuned:
                row, _, battles = tuned[score["Region"]]
                battles.append((int(row["Enemies"]), score["IsWon"]))
        for name, (row, first_level, battles) in tuned.items():
            wanted = WANTED_OF_A_WATCHER if options.newcomers else WANTED_OF_A_STRONGHOLD if name.endswith("main") else WANTED
            row["Enemies"] = fit(first_level, battles, wanted)
        print(f"round {number + 1}:", *[row["Enemies"] for row in rows], flush=True)
    write_due(rows)


if __name__ == "__main__":
    main()
