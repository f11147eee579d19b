#!/usr/bin/env bash
# Installs the game in an empty home folder, from a checkout with a blank in its path, opens a link, and uninstalls.
# The arguments are tools/desktop.sh and the folder of the build.
set -eux
root=$(mktemp -d)
trap 'rm -r "$root"' EXIT
build="$root/my games/build"
mkdir -p "$build" "$root/bin" "$root/home/.config" "$root/home/.local/share"
ln -s "$2/resources" "$2/applications" "$build"
printf '#!/bin/sh\necho "$@" >"%s/started"\n' "$root" >"$build/game"
# All that the real one leaves behind is this link.
cat >"$root/bin/systemctl" <<'END'
#!/bin/sh
[ "${3:-}" = enable ] || exit 0
cd ~/.config/systemd/user && mkdir -p timers.target.wants && ln -sf "$PWD/$5" timers.target.wants/
END
chmod +x "$build/game" "$root/bin/systemctl"
unset DISPLAY DBUS_SESSION_BUS_ADDRESS XDG_DATA_HOME XDG_CONFIG_HOME
export HOME=$root/home PATH=$root/bin:$PATH XDG_CURRENT_DESKTOP=X-Generic WAYLAND_DISPLAY=none XDG_RUNTIME_DIR=$root

"$1" install "$build"
"$1" install "$build"
desktop-file-validate ~/.local/share/applications/*.desktop
if command -v systemd-analyze; then
    complaints=$(systemd-analyze --user verify ~/.config/systemd/user/*-reminder.* 2>&1)
    [[ $complaints != *-reminder* ]]
fi
[ -e ~/.config/systemd/user/timers.target.wants/mivessa-reminder.timer ]
xdg-open 'mivessa://kennel_code?A-1'
[ "$(cat "$root/started")" = 'cat mivessa://kennel_code?A-1' ]
"$1" uninstall
[ -z "$(find ~/.config ~/.local/share -mindepth 1)" ]

# What the user had there before stays.
printf '[Default Applications]\ntext/plain=editor.desktop\n' | tee "$root/before" >~/.config/mimeapps.list
"$1" install "$build"
"$1" uninstall
cmp "$root/before" ~/.config/mimeapps.list
[ "$(find ~ ! -type d)" = ~/.config/mimeapps.list ]
