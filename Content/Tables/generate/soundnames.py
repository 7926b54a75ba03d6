"""The sounds that code asks for by name: writes them as a header."""

import textwrap

from rows import write_header

HEADER = """#pragma once

#include <boost/describe/enum.hpp>

namespace OrbFramework {{

// The rows of the sound table that code and other tables ask for by name; the clips are named alike.
enum class SDEnum {{
{values}
}};
{description}

}}
"""


def write(root, sounds):
    """The project's root, and the names of the sounds by their ids. Only tables name the heroes' voices."""
    named = {name: id for id, name in enumerate(sounds) if not name.startswith("sfx_voice")}
    values = ",\n".join(f"    {name} = {id}" for name, id in named.items())
    description = textwrap.fill(f"BOOST_DESCRIBE_ENUM(SDEnum, {', '.join(named)})", 120, subsequent_indent=" " * 20)
    write_header(root / "OrbFramework/Module/SoundMgr/SDEnum.h", HEADER.format(values=values, description=description))
