# Installs what the game needs to be built and played, and sets up its build folder. Sourced by ./play and ./test from
# the project's folder.
packages="ca-certificates ccache cmake g++ mold ninja-build pkg-config
    libsdl2-dev libsdl2-ttf-dev libsdl2-mixer-dev libcurl4-openssl-dev nlohmann-json3-dev
    libcairo2-dev libexpat1-dev libfreetype-dev libpixman-1-dev libpng-dev libharfbuzz-dev
    libdbus-1-dev xdg-utils file fonts-lato fonts-noto-color-emoji libdecor-0-plugin-1-cairo ${test_packages:-}"

# Names those of the packages that are not installed. Where there is no dpkg, CMake says what it misses.
missing_packages() {
    command -v dpkg-query >/dev/null || return 0
    for package in $packages; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || echo "$package"
    done
}

# Runs apt-get. While another program has one of apt's locks, it names that one and tries again, for half an hour.
run_apt() {
    local told holder waiting_for="" end=$((SECONDS + 1800))
    until { told=$($as_root env LC_ALL=C DEBIAN_FRONTEND=noninteractive apt-get -qq "$@" 2>&1 >&3); } 3>&1; do
        if [[ $told != *"Could not get lock"* || $SECONDS -gt $end ]]; then
            echo "$told" >&2
            return 1
        fi
        holder=$(sed -n 's/^E: Could not get lock .* held by \(process [1-9]\)/\1/p' <<<"$told")
        holder=${holder:-another program}  # it has just let go, or runs outside this container
        [ "$holder" = "$waiting_for" ] || echo "Waiting for $holder, which is using apt" >&2
        waiting_for=$holder
        sleep 3
    done
    [ -z "$told" ] || echo "$told" >&2
}

install_packages() {
    local as_root=""
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || return 1
        as_root=sudo
    fi
    echo "Installing: $*"
    run_apt update || return 1
    LC_ALL=C apt-get install --print-uris --no-install-recommends "$@" 2>/dev/null | grep '^Need to get' || true
    # Nobody would see dpkg ask about a configuration file that was changed here, so it keeps that.
    run_apt install -y --no-install-recommends -o APT::Status-Fd=1 -o Dpkg::Options::=--force-confold "$@" |
        show_progress
    return "${PIPESTATUS[0]}"
}

# Of apt's many reports, a line for each tenth of the way.
show_progress() {
    local kind package percent rest line last=""
    while IFS=: read -r kind package percent rest; do
        case $kind in
            dlstatus) line="Downloaded" ;;
            pmstatus) line="Installed" ;;
            *) continue ;;
        esac
        percent=${percent%%.*}
        line="$line $((percent / 10 * 10)) %"
        [ "$line" = "$last" ] || echo "$line"
        last=$line
    done
}

# prepare FOLDER [SETTING...]: the folder is ready to be built in.
prepare() {
    local missing told moved=""
    missing=$(missing_packages | tr '\n' ' ')
    if [ -n "$missing" ]; then
        if (. /etc/os-release 2>/dev/null && [ "${ID:-}" = debian ] && [ "${VERSION_ID:-12}" -lt 12 ]); then
            echo "This Debian is too old: the game needs Debian 12 or newer." >&2
            exit 1
        fi
        if ! install_packages $missing; then
            echo "These packages could not be installed. As root: apt-get install $missing" >&2
            exit 1
        fi
    fi
    local foreign  # left behind by `sudo ./play`
    foreign=$(find "$1" ! -writable -print -quit 2>/dev/null || true)
    if [ -e "$foreign" ]; then  # and not just deleted by another build
        echo "The folder $PWD/$1 belongs to $(stat -c %U "$foreign")." >&2
        echo "To get it back: sudo chown -R $(id -un) '$PWD/$1'" >&2
        exit 1
    fi
    # Two at once would spoil each other's build. Whoever goes on without the folder lets it go with 9>&-.
    mkdir -p "$1"
    exec 9>"$1/.lock"
    flock --nonblock 9 || { echo "Waiting until another ./play or ./test is done with $PWD/$1"; flock 9 || true; }
    local cache  # where it can't be written, ccache would end the build
    cache=$(ccache --get-config cache_dir 2>/dev/null || true)
    mkdir -p "$cache" 2>/dev/null && [ -w "$cache" ] || export CCACHE_DISABLE=1
    # The settings of a build hold full paths. After the project has moved they are made anew.
    if [ -e "$1/CMakeCache.txt" ]; then
        [ "$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$1/CMakeCache.txt")" -ef . ] || moved=--fresh
    fi
    if ! told=$(cmake $moved -S . -B "$@" -G Ninja); then
        echo "$told" >&2  # its last lines name what is missing
        exit 1
    fi
}
