#pragma once

#include <filesystem>

#include "engine/Inbox.h"

namespace Tavrine {

// A desktop has no one address book, but each of them can write a vCard file. This asks the player for one, in the
// desktop's own chooser or else as a drop on the window, and opens the takeover that offers its names.
class ContactsListManager {
public:
    explicit ContactsListManager(Engine::Inbox& inbox) : inbox(inbox) {}

    void ReadContacts();
    void FileDropped(const std::filesystem::path& file);  // counts only when one was asked for

private:
    void Read(const std::filesystem::path& file);

    Engine::Inbox& inbox;
    bool isChoosing = false, awaitsDrop = false;
};

}  // namespace Tavrine
