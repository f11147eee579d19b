/*
 * Passes the fields of a KennelSuperPet to a FieldVisitor in a fixed order, each under a key equal
 * to the member's name. The Att_ keys and MaxFightingAttribute are spelled as in
 * SimSuperPet::Fields, so a rename in one place parts the two.
 */
#include "core/KennelSuperPet.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void KennelSuperPet::Fields(FieldVisitor& visit) {
    visit("Version", Version);
    visit("Name", Name);
    visit("Index", Index);
    visit("IsPurebredMix", IsPurebredMix);
    visit("Gender", Gender);
    visit("HabitatType", HabitatType);
    visit("CountryCode", CountryCode);
    visit("City", City);
    visit("Att_happiness", Att_happiness);
    visit("Att_health", Att_health);
    visit("Att_intelligence", Att_intelligence);
    visit("Att_appearance", Att_appearance);
    visit("Att_respect", Att_respect);
    visit("MaxFightingAttribute", MaxFightingAttribute);
    visit("VodozoString", VodozoString);
    visit("DateRedeemed", DateRedeemed);
    visit("IsAvailable", IsAvailable);
}

}  // namespace Tavrine
