# Sourced by ./run and ./test, which stand at the root: what this machine needs, and how the game is built.

# Debian 12 has two versions of Boost, and only the newer one, with its number in the name, will do.
boost=
grep -qs '^12\.' /etc/debian_version && boost=1.81
packages=(
  g++ cmake ninja-build ccache mold pkg-config
  libboost$boost-dev libboost-json$boost-dev libprotobuf-dev protobuf-compiler
  libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev libsdl2-mixer-dev fonts-wqy-microhei fonts-smiley-sans
  libcurl4-openssl-dev ca-certificates libssl-dev libzip-dev zipcmp zipmerge ziptool libsqlite3-dev
  libfmt-dev libicu-dev libgtest-dev libbenchmark-dev
  python3-numpy vorbis-tools
)

as_root() {
  if [ "$(id -u)" = 0 ]; then "$@"; else sudo "$@"; fi
}

install_missing_packages() {
  local installed missing
  # It fails when it has never heard of one of them.
  installed=$(dpkg-query -W -f '${Package} ${db:Status-Status}\n' "${packages[@]}" 2>/dev/null || true)
  missing=$(comm -23 <(printf '%s\n' "${packages[@]}" | sort) <(sed -n 's/ installed$//p' <<<"$installed" | sort -u))
  [ -z "$missing" ] && return
  echo "Installing what is missing:" $missing
  as_root apt-get -q -o DPkg::Lock::Timeout=300 update
  as_root env DEBIAN_FRONTEND=noninteractive \
    apt-get -q -y -o DPkg::Lock::Timeout=300 install --no-install-recommends $missing
}

# build FOLDER TARGET [CMAKE OPTIONS]: only what has changed. The largest sources take 2 GB each.
build() {
  local folder=$1 target=$2 cores memory
  shift 2
  cores=$(nproc)
  memory=$(awk '/MemAvailable/ {print int($2 / 2000000) + 1}' /proc/meminfo)
  [ -f "$folder/build.ninja" ] || cmake -S . -B "$folder" -G Ninja "$@"
  ninja -C "$folder" -j "$((cores < memory ? cores : memory))" "$target"
}
