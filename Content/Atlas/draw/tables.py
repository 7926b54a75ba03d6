"""What the game's tables say about those who are drawn."""
import json
from pathlib import Path

FOLDER = Path(__file__).resolve().parents[2] / "Tables"


def rows(name):
    """All rows of a table by their id."""
    return {row["id"]: row for row in json.loads((FOLDER / f"{name}TableData.json").read_text(encoding="utf8"))}
