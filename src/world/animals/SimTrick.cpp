/*
 * Keeps one trick's practice record by the trick's name and looks its row up in DataHub on each
 * request, so that saves hold no pointer into the table. Create() must set the name before Data()
 * can find anything.
 */
#include "world/animals/SimTrick.h"

#include "content/DogsAndCats.h"
#include "core/Impacts.h"
#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimTrick> saved;

void SimTrick::Create(const DataTrick& trick) {
    TrickName = trick.Name;
}

const DataTrick* SimTrick::Data() const {
    return DataHub::GetTrickForName(TrickName);
}

void SimTrick::ImpactSkill(int impactScore) {
    GameReference::Impact(Att_skill, impactScore);
}

void SimTrick::Fields(FieldVisitor& visit) {
    visit("TrickName", TrickName);
    visit("NumPractices", NumPractices);
    visit("AgeAtLastPractice", AgeAtLastPractice);
    visit("NumPracticesAtCurrentAge", NumPracticesAtCurrentAge);
    visit("Att_skill", Att_skill);
}

}  // namespace Tavrine
