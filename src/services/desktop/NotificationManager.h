#pragma once

#include <string>
#include <vector>

#include "core/text/Time.h"

// While the player is away, the hero writes a note on twenty evenings. The game leaves them in a file when it is
// minimised or closed, and takes that away when the player is back. Each evening a timer of the user's own, which
// `./play --install` sets up, starts the program just to Remind.
namespace Tavrine::NotificationManager {

struct Notification {
    DateTime FireTime;
    std::string Title, Text;

    bool operator==(const Notification&) const = default;
};

void SetLocalNotificationsOnClose();  // none without the timer, or when the settings say so
void CancelLocalNotificationsOnNewSession();
std::vector<Notification> Scheduled();

// Waits for the minute of today's note, if there is one, and shows it. Some desktops take a note away when its sender
// ends, so it returns only when the note is closed or the player is back. False when the desktop would not take it.
bool Remind();

}  // namespace Tavrine::NotificationManager
