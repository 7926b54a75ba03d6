"""Texts that code shows have names in texts.json: writes them as a header, and refuses those that no source uses."""

import re
import sys

from rows import write_header

HEADER = """#pragma once

namespace OrbFramework {{

// The texts that code shows, by name. Content/Tables/generate/ writes them from the names in texts.json.
struct Texts {{
{names}
}};

}}
"""


def used_names(root):
    sources = (file for folder in ("OrbFramework", "Scripts", "App", "Tests") for file in (root / folder).rglob("*.[ch]*"))
    return {name for file in sources for name in re.findall(r"\bTexts::(\w+)", file.read_text(encoding="utf-8"))}


def write(root, rows):
    """The project's root, and the rows of texts.json."""
    names = {row["name"]: row["id"] for row in rows if "name" in row}
    unused = names.keys() - used_names(root)
    if unused:
        sys.exit(f"No source uses these names of texts.json: {', '.join(sorted(unused))}")
    lines = "\n".join(f"    static constexpr int {name} = {id};" for name, id in names.items())
    write_header(root / "OrbFramework/Module/TableMgr/Texts.h", HEADER.format(names=lines))
