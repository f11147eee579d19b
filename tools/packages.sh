# Installs what the game needs to be built and played. Sourced by ./play and ./test from the project's folder.
packages="ca-certificates ccache cmake g++ mold ninja-build pkg-config
    libsdl2-dev libsdl2-ttf-dev libsdl2-mixer-dev libcurl4-openssl-dev nlohmann-json3-dev
    libcairo2-dev libfreetype-dev libpixman-1-dev libpng-dev libharfbuzz-dev
    libdbus-1-dev xdg-utils file fonts-lato fonts-noto-color-emoji ${test_packages:-}"

missing=""
for package in $packages; do
    dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing="$missing $package"
done
if [ -n "$missing" ]; then
    if ! command -v apt-get >/dev/null; then
        echo "This needs a Debian system, or these packages installed by hand:$missing" >&2
        exit 1
    fi
    as_root=""
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            echo "Please install these packages as root, then try again:$missing" >&2
            exit 1
        fi
        as_root="sudo"
    fi
    echo "Installing:$missing"
    $as_root apt-get update -qq &&
        $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null || {
        echo "The packages could not be installed; apt-get says why above." >&2
        exit 1
    }
fi
