#pragma once

#include <memory>

#include "scenarios/hazards/DoctorCard.h"

// A visit to the vet. It begins in VetVisit.cpp and ends there, in VetBill.cpp or in VetEuthanasia.cpp.
namespace Tavrine {

class SimVeterinaryClinic;

SimVeterinaryClinic& Clinic();  // of the city where the hero lives now

// A card of the visit. It is made for the person who has brought the hero.
class VetCard : public DoctorCard {
protected:
    VetCard(const char* className, SimPerson& person) : DoctorCard(className, &person), person(person) {}

    // Texts may now speak of "<vet>" and "<person>". The card is about the one who is named here.
    void MeetAndLookAt(SimPerson& someone);
    static SimPerson& Vet();

    SimPerson& person;
};

// The vet gets to work: the operation, the diagnosis or the last advice.
std::shared_ptr<Scenario> VetGoesOn(SimPerson& person, bool willFix);

// The hero has made a scene or attacked the vet, who goes on with the visit or throws it out.
struct Trouble {
    int Annoyance;  // the percent by which it lowers the vet's patience
    int Offense;    // to the person, if the two are thrown out
};
std::shared_ptr<Scenario> VetAfterTrouble(SimPerson& person, bool willFix, Trouble trouble);

std::shared_ptr<Scenario> VetActUp(SimPerson& person, bool willFix);
std::shared_ptr<Scenario> VetPayment(SimPerson& person, Diseases diseases, float cost);

}  // namespace Tavrine
