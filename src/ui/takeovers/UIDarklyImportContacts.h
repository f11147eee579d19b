#pragma once

#include <map>
#include <set>
#include <vector>

#include "engine/ScrollView.h"
#include "services/Contacts.h"
#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

class UIDarklyTickRow;

// The player ticks the friends who are to turn up in lives. An address book may have thousands, so only the rows in
// sight exist.
class UIDarklyImportContacts final : public UIDarkly {
public:
    struct Options {
        std::vector<Contact> Contacts;
    };
    UIDarklyImportContacts(Node& parent, Options options);

private:
    void ShowRowsInSight();
    UIDarklyTickRow& AddRow(int index);
    void DoItButtonPress();

    const std::vector<Contact> contacts;
    std::set<int> selectedItems;
    std::map<int, UIDarklyTickRow*> nameButtons;
    Engine::ScrollView* scroller;
};

}  // namespace Tavrine
