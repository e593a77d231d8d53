import csv
from pathlib import Path
DUE = Path(__file__).resolve().parent.parent / "assets/Balance/Due.csv"
def read_due():
    with open(DUE, encoding="utf-8") as file:
        return list(csv.DictReader(file))
