"""The tables being built: rows are added by table name and written as JSON, one row a line."""

import json
from pathlib import Path

HERE = Path(__file__).parent
RECORDS = {
    "Article": ("id", "count"),
    "ItemRate": ("id", "weights"),
    "ItemRateFloat": ("id", "rate"),
    "Range": ("min", "max"),
    "AttributeValue": ("id", "attribute"),
}
DEFAULTS = {"int32": 0, "float": 0, "double": 0, "bool": False, "string": ""}


def read_layouts():
    """Table name -> {key: value type}, keys in writing order."""
    layouts = {}
    for line in (HERE / "layouts.tsv").read_text(encoding="utf-8").splitlines():
        if not line.startswith("#"):
            table, key, kind = line.split("\t")
            layouts.setdefault(table.removesuffix("TableData"), {})[key] = kind
    return layouts


LAYOUTS = read_layouts()
tables = {name: [] for name in LAYOUTS}
# the texts that the game names by fixed ids are written by hand; those of the rows join them
written_texts = json.loads((HERE / "texts.json").read_text(encoding="utf-8"))
texts = {row["id"]: row["dataDic"] for row in written_texts}


def shape(value, kind):
    """A value in its JSON form: records are given as plain pairs."""
    if kind.startswith("list of "):
        return [shape(item, kind.removeprefix("list of ")) for item in value or ()]
    if kind in RECORDS:
        return dict(zip(RECORDS[kind], value, strict=True)) if value else None
    return DEFAULTS[kind] if value is None else value


def add(table, id, **values):
    """Adds a row; keys that are not given get the default of their type."""
    layout = LAYOUTS[table]
    unknown = values.keys() - layout.keys()
    if unknown:
        raise KeyError(f"{table} has no {sorted(unknown)}")
    values["id"] = id
    tables[table].append({key: shape(values.get(key), kind) for key, kind in layout.items()})


class TextBlock:
    """Hands out text ids from its first id on; equal texts share one id."""

    def __init__(self, first):
        self.next = first
        self.known = {}

    def __call__(self, chinese, english):
        if (chinese, english) not in self.known:
            self.known[chinese, english] = self.next
            texts[self.next] = {"Chinese": chinese, "English": english}
            self.next += 1
        return self.known[chinese, english]


def write_rows(path, rows):
    lines = (json.dumps(row, ensure_ascii=False, separators=(",", ":")) for row in rows)
    path.write_text("[\n" + ",\n".join(lines) + "\n]\n", encoding="utf-8")


def write_header(path, text):
    """Only if it changes: the build takes all sources that include it anew."""
    if path.read_text(encoding="utf-8") != text:
        path.write_text(text, encoding="utf-8")


def write_all(folder):
    for name, rows in tables.items():
        write_rows(folder / f"{name}TableData.json", rows)
    write_rows(folder / "TextTableData.json", ({"id": id, "dataDic": texts[id]} for id in sorted(texts)))
