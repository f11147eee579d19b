#!/usr/bin/env bash
# Makes both editions known to this user's desktop, or takes that back, and names each file: an entry in the menu that
# also opens the edition's kennel links, its icon, and the timer for the evening reminders. ./play calls it.
#
#   desktop.sh install BUILD_FOLDER
#   desktop.sh uninstall
set -eu
data=${XDG_DATA_HOME:-$HOME/.local/share}
config=${XDG_CONFIG_HOME:-$HOME/.config}
units=$config/systemd/user
icons=$data/icons/hicolor
# The entries start the game through this link, because xdg-open can't start a program with a blank in its path.
game=$data/tavrine/game

has_systemd() { systemctl --user show-environment >/dev/null 2>&1; }

write() {
    mkdir -p "$(dirname "$1")"
    cat >"$1"
    echo "Wrote $1"
}

remove() {
    for file; do
        if [ -e "$file" ] || [ -L "$file" ]; then rm "$file" && echo "Removed $file"; fi
    done
}

# Below the first folder, which stays: the others, and what they lie in.
remove_empty_folders() {
    (cd "$1" && shift && rmdir --parents --ignore-fail-on-non-empty "$@") 2>/dev/null || true
}

# The arguments of all that follows: the edition's animal, its name for programs, and its name for people.
install_entry() {
    local program=$game
    [[ $game =~ ^[[:alnum:]/._+@-]+$ ]] || program=\"$game\"
    write "$icons/512x512/apps/$2.png" <"$build/resources/images/$1/APP_ICON.png"
    write "$icons/128x128/apps/$2.png" <"$build/resources/images/$1/APP_ICON_SMALL.png"
    local entry
    entry=$(<"$build/applications/$2.desktop")
    entry=${entry/TryExec=tavrine/TryExec="$game"}
    write "$data/applications/$2.desktop" <<<"${entry/$'\n'Exec=tavrine/$'\n'Exec="$program"}"
    mkdir -p "$config"
    xdg-mime default "$2.desktop" "x-scheme-handler/$2"
    echo "Wrote a line for $2:// links into $config/mimeapps.list"
}

install_reminder() {
    write "$units/$2-reminder.service" <<END
[Unit]
Description=A note from your $1 in $3
ConditionPathExists=$data/$2/reminders.json

[Service]
Environment="XDG_DATA_HOME=$data"
ExecStart="$game" $1 --remind
RuntimeMaxSec=20h
END
    write "$units/$2-reminder.timer" <<END
[Unit]
Description=The evening reminder of $3

[Timer]
OnCalendar=19:00
Persistent=true

[Install]
WantedBy=timers.target
END
    systemctl --user daemon-reload
    systemctl --user --quiet enable --now "$2-reminder.timer"
    echo "Started $2-reminder.timer"
}

uninstall_edition() {
    if [ -e "$units/$2-reminder.timer" ] && has_systemd; then
        systemctl --user stop "$2-reminder.timer" "$2-reminder.service" || true
    fi
    remove "$units"/{timers.target.wants/,}"$2-reminder.timer" "$units/$2-reminder.service" \
        "$data/systemd/timers/stamp-$2-reminder.timer" "$data/$2/reminders.json" \
        "$data/applications/$2.desktop" "$icons"/{512x512,128x128}/apps/"$2.png"
    if grep -qs "^x-scheme-handler/$2=" "$config/mimeapps.list"; then
        sed -i --follow-symlinks "\|^x-scheme-handler/$2=|d" "$config/mimeapps.list"
        echo "Removed the line for $2:// links from $config/mimeapps.list"
        # With no other line it is a list that installing began.
        [ -L "$config/mimeapps.list" ] || grep -q = "$config/mimeapps.list" || remove "$config/mimeapps.list"
    fi
}

for_both_editions() {
    "$1" dog ruvalen Ruvalen
    "$1" cat mivessa Mivessa
}

if [ "$1" = install ]; then
    if [[ $data == *[\"\'\`\$\\%$'\n']* ]]; then
        echo "Neither a desktop entry nor a timer can name the folder $data." >&2
        exit 1
    fi
    build=$(realpath "$2")
    mkdir -p "$(dirname "$game")"
    ln -sfn "$build/game" "$game"
    echo "Wrote $game, a link to $build/game"
    for_both_editions install_entry
    if has_systemd; then
        for_both_editions install_reminder
    else
        echo "There will be no reminders: systemd doesn't run for this user."
    fi
else
    for_both_editions uninstall_edition
    remove "$game"
    remove_empty_folders "$data" tavrine applications systemd/timers icons/hicolor/{512x512,128x128}/apps
    remove_empty_folders "$config" systemd/user/timers.target.wants
    if has_systemd; then systemctl --user daemon-reload; fi
    echo "The game is no longer installed. Saved lives stay where they are."
fi
