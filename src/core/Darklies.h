#pragma once

namespace Tavrine {

// The screens with which a full-screen takeover can begin: what has the whole screen to itself between lives and outside
// of time. One that needs a subject says here what that is.
enum class DARKLY_TYPE : int {
    STATS = 1,             // after a death: the stone, and what the life came to
    CHOOSE_LIFE = 2,       // the next one
    TIME_MACHINE = 3,      // or the same one, some time ago
    CUSTOM_LIFE = 5,       // one of the player's own making
    EDIT = 13,             // of a person, dog or cat: the std::shared_ptr<ScenarioGodModeEdit> that it answers
    CHALLENGE = 15,        // its number, an int
    IMPORT_CONTACTS = 19,  // the std::vector<Contact> of an address book
};

}  // namespace Tavrine
