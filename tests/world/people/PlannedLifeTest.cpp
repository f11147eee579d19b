/*
 * Checks the lives planned for people: their plan is a list of events, each with an age, which the
 * script carries out as the years pass. MakeAnn gives full control over one year, while MakeOwner
 * draws a random life, so the tests either trace single events or look for contradictions in
 * hundreds of lives. Playing a year changes the person, the partners and the plan together, and it
 * may also return the sentences for the log. Later tests move people to another country, where
 * school and work have to be planned anew.
 */
#include <algorithm>

#include "SmallWorld.h"
#include "core/Random.h"
#include "core/saving/SavedStream.h"
#include "data/Countries.h"
#include "data/Health.h"
#include "data/Work.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatStreet.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimDisease.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using enum DESTINY_YEAR_TYPE;

class PlannedLifeTest : public SmallWorld {
protected:
    // A woman of thirty to whom these things happen this year, and nothing else ever.
    SimPerson& MakeAnn(std::initializer_list<DESTINY_YEAR_TYPE> events) {
        SimPerson& ann = *pool.Make<SimPerson>();
        ann.Name = ann.NameAtBirth = {"Ann", "Oak"};
        ann.Gender = ann.GenderAtBirth = GENDER::FEMALE;
        ann.Sexuality = SEXUALITY::HETERO;
        ann.Age = 30;
        ann.PlaceOfBirth = ann.PlaceOfResidence = city;
        ann.Script = pool.Make<SimThirdPersonScript>();
        ann.Script->TheDelegate = &ann;
        // Sixty years away, so that death stays out of the tests that don't set it themselves.
        ann.Script->Death.AgeAtDeath = 90;
        for (const DESTINY_YEAR_TYPE type : events) ann.Script->InsertDestinyEventThisYear(type);
        return ann;
    }

    // Adds the disease directly to the script, without drawing one. The age of contraction decides
    // whether it counts as this year's.
    void Infect(SimPerson& person, const char* name, int age) {
        SimDisease* disease = pool.Make<SimDisease>();
        disease->DiseaseTypeName = name;
        disease->AgeAtContraction = age;
        person.Script->DiseaseArray.push_back(disease);
    }
    SimPerson& MakeOwner() {
        return *PersonAndPetGenerator::GenerateMainOwnerInPlaceWithKindnessAndMoney(
            pool, *city, GameReference::GetRandomNumber(0, 101), GameReference::GetRandomNumber(0, 101));
    }
};

TEST_F(PlannedLifeTest, FindsAFreeYearNearby) {
    SimThirdPersonScript plan;
    // Leaves 17, 20 to 26 and 34 onwards free. From 30 the nearest free years, 26 and 34, are both
    // four away, which is farther than the search goes, so it gives 30 back. From 18 it skips the
    // free 17 and takes 20.
    for (const int age : {18, 19, 27, 28, 29, 30, 31, 32, 33}) plan.InsertDestinyEvent(DESTINY_YEAR_TYPE::BABY, age);
    EXPECT_EQ(plan.GetAvailableAgeNearAge(17), 17);
    EXPECT_EQ(plan.GetAvailableAgeNearAge(18), 20);  // an adult's wish stays in adulthood
    EXPECT_EQ(plan.GetAvailableAgeNearAge(30), 30);  // no year is free
    EXPECT_EQ(plan.GetAvailableAgeNearAge(33), 34);
}

TEST_F(PlannedLifeTest, EveryOwnerHasLivedALifeThatHoldsTogether) {
    int married = 0, parents = 0, employed = 0, houses = 0, bornToWomenOf45 = 0;
    for (int i = 0; i < 300; i++) {
        const SimPerson& owner = MakeOwner();
        const SimThirdPersonScript& life = *owner.Script;
        const std::string who = owner.Name.FullName() + ", " + std::to_string(owner.Age);
        EXPECT_TRUE(owner.Alive) << who;
        EXPECT_GE(owner.Age, 18) << who;
        // The life so far has been played through, so the planned death must still lie ahead.
        EXPECT_GT(life.Death.AgeAtDeath, owner.Age) << who;

        employed += life.OccupationType == OCCUPATION_TYPE::EMPLOYEE;
        // Holds both ways: an employee has a job, and nobody else keeps one.
        EXPECT_EQ(life.OccupationType == OCCUPATION_TYPE::EMPLOYEE, life.Job != nullptr) << who;
        if (life.Job) {
            EXPECT_TRUE(life.Job->Company && life.Job->Career()) << who;
            EXPECT_GT(life.Job->Salary(), 0) << who;
        }

        married += owner.Spouse != nullptr;
        if (owner.Spouse) {
            EXPECT_TRUE(owner.Spouse->Alive && owner.Spouse->Age >= 18 && owner.Spouse->Age < 100) << who;
            EXPECT_EQ(owner.Spouse->HumanType, HUMAN_TYPE::OWNER) << who;
        }

        // Former spouses first, then the present one: the order of the weddings. The loop below
        // relies on it to match the nth past wedding with the nth partner.
        std::vector<SimPerson*> partners = owner.ExSpouseArray;
        if (owner.Spouse) partners.push_back(owner.Spouse);
        size_t weddings = 0;
        for (const SimDestinyEvent& event : life.DestinyEventArray) {
            if (event.Type != DESTINY_YEAR_TYPE::WEDDING || event.Age > owner.Age) continue;
            // Stops here rather than reading past the end of the partners.
            ASSERT_LT(weddings, partners.size()) << who;
            const SimPerson& partner = *partners[weddings++];
            // The partner's age is taken back to the wedding day. An owner of 50 who married at 30
            // with a partner now 46 gives 46 - 20 = 26. The younger is then 26 and the older 30,
            // and 26 is above 30 / 2 + 7 = 22.
            const auto [younger, older] = std::minmax({event.Age, partner.Age - (owner.Age - event.Age)});
            EXPECT_GE(younger, std::max(city->Country()->SchoolGraduationAge + 1, 19)) << who;
            EXPECT_GE(younger, older / 2.0 + 7) << who;
            // An age of 0 means that the plan has no such event.
            EXPECT_EQ(partner.Script->GetAgeForDestinyEventType(COMES_OUT), 0) << who;
        }

        parents += !owner.ChildArray.empty();
        size_t births = 0;
        for (const SimDestinyEvent& event : life.DestinyEventArray) {
            if (event.Type != DESTINY_YEAR_TYPE::BABY) continue;
            EXPECT_GE(event.Age, 19) << who;
            // Births still to come were checked for age, but they have no child yet.
            if (event.Age > owner.Age) continue;
            ASSERT_LT(births, owner.ChildArray.size()) << who;
            const SimPerson& child = *owner.ChildArray[births++];
            // A dead child's age stands still, so the years since are added: dead at 3, ten years
            // ago, makes 13 years since birth.
            const int years = child.Age + (child.Alive ? 0 : child.YearsSinceDeath);
            EXPECT_GE(years, owner.Age - event.Age) << who;
            // A child born to the owner is exactly as old as the event is long ago; an adopted one
            // may be older.
            EXPECT_TRUE(child.WasAdopted || years == owner.Age - event.Age) << who;
            // Counts by the mother's age now, not at the birth. It guards against women past
            // childbearing being given no children from their earlier years.
            bornToWomenOf45 += !child.WasAdopted && owner.Gender == GENDER::FEMALE && owner.Age >= 45;
        }
        // Each past birth has its child, and no child is without a birth.
        EXPECT_EQ(births, owner.ChildArray.size()) << who;
        houses += !owner.Assets->HouseArray.empty();
    }
    // It is a world with families, work and houses.
    EXPECT_GT(married, 50);
    EXPECT_GT(parents, 40);
    EXPECT_GT(employed, 120);
    EXPECT_GT(houses, 20);
    EXPECT_GT(bornToWomenOf45, 3);  // when they were younger
}

TEST_F(PlannedLifeTest, NobodyIsBornInTheQuarterOfAWeddingOrADivorce) {
    int births = 0;
    for (int i = 0; i < 600; i++) {
        SimThirdPersonScript& plan = *MakeOwner().Script;
        // Half of the lives are checked as generated. The others are set back to 20 and get a
        // second love life on top of the first, where new events could fall on old ones.
        if (i % 2) {  // and loves again
            plan.TheDelegate->Age = 20;
            plan.SetupFutureLoveLifeAndIncludeBabies(true);
        }
        for (const SimDestinyEvent& event : plan.DestinyEventArray) {
            if (event.Type != BABY) continue;
            births++;
            EXPECT_FALSE(plan.IsEventTypeHappeningAtAge(WEDDING, event.Age)) << i;
            EXPECT_FALSE(plan.IsEventTypeHappeningAtAge(DIVORCE, event.Age)) << i;
        }
    }
    EXPECT_GT(births, 300);
}

TEST_F(PlannedLifeTest, NobodyIsDivorcedInTheQuarterOfADeath) {
    // Ann is 30. With death planned for 31 the divorce goes ahead, with death at 30 it doesn't,
    // and a husband who is already dead can't be divorced.
    const struct {
        bool IsWidow;
        int AgeAtDeath;
        bool IsDivorced;
    } cases[] = {{false, 31, true}, {false, 30, false}, {true, 31, false}};
    for (const auto& one : cases) {
        SimPerson& ann = MakeAnn({DIVORCE, DIVORCE_NAME_CHANGE});
        ann.ThirdPersonMarries(ann.Age);
        // She takes his name, so that there is something to change back.
        ann.Name.LastName = ann.Spouse->Name.LastName;
        ann.Spouse->Alive = !one.IsWidow;
        ann.Script->Death.AgeAtDeath = one.AgeAtDeath;
        // The pointer difference is the index of the case, shown if the check fails.
        EXPECT_EQ(!ann.Script->LogStringAfterAgeIncrement().empty(), one.IsDivorced) << &one - cases;
        EXPECT_EQ(!ann.Spouse, one.IsDivorced) << &one - cases;
    }
}

TEST_F(PlannedLifeTest, TheWidowedDoNotMarryBeforeTheirSecondBirthday) {
    SimPerson &ann = MakeAnn({}), &bob = MakeAnn({});
    bob.Alive = false;
    ann.ExSpouseArray = {&bob};
    // Love lives are drawn by chance, so one plan without an early wedding would prove little.
    for (int i = 0; i < 100; i++) {
        ann.Script->SetupFutureLoveLifeAndIncludeBabies(false);
        EXPECT_FALSE(ann.Script->IsEventTypeHappeningAtAge(WEDDING, ann.Age + 1));
    }
}

TEST_F(PlannedLifeTest, NobodyAtHomeSharesAName) {
    SimHabitatHousehold household;
    household.HabitatType = HABITAT::HOUSEHOLD;
    life->Habitat = &household;
    // Half of the names go to animals at home; the other half is left for husbands and children.
    std::set<std::string> taken;  // every second name of the country
    for (const auto* names : {&city->Country()->MaleNames, &city->Country()->FemaleNames}) {
        for (size_t i = 0; i < names->size(); i += 2) {
            SimSuperPet* animal = pool.Make<SimSuperPet>();
            animal->Name.Name = (*names)[i]->Name;
            taken.insert(animal->Name.Name);
            household.SuperPetArray.push_back(animal);
        }
    }
    SimPerson& ann = MakeAnn({});
    for (int i = 0; i < 10; i++) {
        ann.ThirdPersonMarries(ann.Age);
        // Inserting fails for a name that is already there, so one step both checks the name and
        // records it. This also covers the husbands and children of earlier rounds.
        EXPECT_TRUE(taken.insert(ann.Spouse->Name.FirstName).second);
        ann.ThirdPersonTriesForBaby(ann.Age);
        EXPECT_TRUE(taken.insert(ann.ChildArray.back()->Name.FirstName).second);
        // She must be single again before the next round can marry her.
        ann.ThirdPersonDivorces();
    }
    household.HumanArray = {&ann};
    // The first three belong to Ann, her child and an animal at home, so they must be passed over.
    // That leaves two names for three calls.
    const std::vector<std::string> names = {"Ann", ann.ChildArray[0]->Name.FirstName,
                                            household.SuperPetArray[0]->Name.Name, "Rex", "Teaspoon"};
    for (const char* name : {"Rex", "Teaspoon", "Rex"})  // which an animal elsewhere has had, when there is no other
        EXPECT_EQ(Surroundings::NameNewAnimal(SimHabitatStreet(), names), name);
    // The life outlasts this local household and must not go on pointing to it.
    life->Habitat = nullptr;
}

TEST_F(PlannedLifeTest, ACureSavesFromTheDeathThatWasPlannedAlsoAfterALoad) {
    SimPerson& owner = MakeOwner();
    owner.Age = 40;
    const DataDiseaseType* deadly = nullptr;
    for (const DataDiseaseType& type : DataHub::DiseaseTypeSet) {
        // The search keeps the last type that fits. It must be one that can kill, or there would
        // be no planned death to escape.
        if (type.CanBeFatal && type.HealthImpactScore >= 5) deadly = &type;
    }
    ASSERT_TRUE(deadly);
    SimDisease* disease = pool.Make<SimDisease>();
    disease->DiseaseTypeName = deadly->Name;
    owner.Script->DiseaseArray = {disease};
    owner.Script->Death.AgeAtDeath = 42;
    // Ties the death planned for 42 to this disease, so that a cure can tell which death to call
    // off.
    owner.Script->Death.UpdateWithFatalDisease(*disease);

    Pool other;
    SimPerson* loaded = other.Make<SimPerson>();
    // Loading makes new objects. The cure works on the loaded disease, so the tie between death
    // and disease has to survive as well.
    SavedStream::ReadGraph(SavedStream::WriteGraph(owner), *loaded, other);
    loaded->Script->CureDisease(*loaded->Script->DiseaseArray.at(0));
    EXPECT_NE(loaded->Script->Death.DeathType, DEATH_TYPE::DISEASE);
    // The cured disease leaves the list but is still remembered by name.
    EXPECT_EQ(loaded->Script->LastCuredDisease->DiseaseTypeName, deadly->Name);
    EXPECT_TRUE(loaded->Script->DiseaseArray.empty());
}

TEST_F(PlannedLifeTest, TheYearIsToldAsItHappened) {
    // The events are told in this order. The divorce must come after the wedding, and each change
    // of name after the event that causes it. The sunglasses leave no trace in the text, since she
    // never had a pair.
    SimPerson& bride = MakeAnn({WEDDING, MARRIAGE_NAME_CHANGE, ACCESSORY_SUNGLASSES_OFF, DIVORCE, DIVORCE_NAME_CHANGE});
    const std::string year = bride.Script->LogStringAfterAgeIncrement();
    // The marriage ends in the same year, so the groom is already among the former spouses.
    const SimPersonName& groom = bride.ExSpouseArray.at(0)->Name;
    EXPECT_TRUE(year.starts_with("Ann Oak married " + groom.FullName() + ", a")) << year;
    // Start and end are fixed; what lies between describes the groom, who is drawn by chance.
    EXPECT_TRUE(year.ends_with(groom.LastName + ". She divorced " + groom.FullName() +
                               ". She changed her name back to Ann Oak."))
        << year;

    // Of staff the hero only hears why they are called otherwise.
    SimPerson& clerk = MakeAnn({JOB_RETIRE, GENDER_IDENTITY_OTHER});
    // Retirement comes first in the plan, yet the text begins with the new identity.
    EXPECT_TRUE(clerk.Script->LogStringAfterAgeIncrement(true).starts_with("Ann Oak began identifying as "));

    // A cure is no news to a hero who never heard of the illness, nor is the end of last year's flu.
    SimPerson& patient = MakeAnn({DISEASE_CURE, DISEASE_CURE, DISEASE_CURE, DISEASE_CURE});
    // Caught at 25, five years ago, so all four are old enough to be cured. There are as many
    // cures as diseases.
    for (const char* disease : {"depression", "anxiety", "gout", "flu"}) Infect(patient, disease, 25);
    // Keeping gout from the hero leaves flu as the illness that is known but too trivial to
    // report.
    for (SimDisease* disease : patient.Script->DiseaseArray) disease->HeroKnows = disease->DiseaseTypeName != "gout";
    const std::string cures = patient.Script->LogStringAfterAgeIncrement();
    for (const char* disease : {"gout", "flu"}) EXPECT_EQ(cures.find(disease), std::string::npos) << cures;
    for (const char* disease : {"from depression.", "from anxiety."})
        EXPECT_NE(cures.find(disease), std::string::npos) << cures;
}

TEST_F(PlannedLifeTest, WhatDoesNotComeAboutIsNeitherToldNorKept) {
    // No spouse's name to take, none to give back, nothing to tell, and the only disease is this year's.
    for (const DESTINY_YEAR_TYPE type : {MARRIAGE_NAME_CHANGE, DIVORCE_NAME_CHANGE, COMES_OUT, DISEASE_CURE}) {
        SimPerson& ann = MakeAnn({type});
        // Caught at her present age, so there is nothing that could be cured yet.
        Infect(ann, "anxiety", ann.Age);
        EXPECT_EQ(ann.Script->LogStringAfterAgeIncrement(), "");
        // An event that came to nothing is also removed from the plan, so later questions about
        // this year don't find it.
        EXPECT_FALSE(ann.Script->IsEventTypeHappeningThisYear(type)) << static_cast<int>(type);
    }
}

TEST_F(PlannedLifeTest, AJobPaysFromItsSecondYearAndLeavesAPension) {
    SimPerson& ann = MakeAnn({JOB_START});
    SimThirdPersonScript& plan = *ann.Script;
    plan.InsertDestinyEvent(JOB_RETIRE, 55);
    ann.Assets = pool.Make<SimThirdPersonAssets>();
    ann.Assets->TheDelegate = &ann;

    plan.UpdateStatesForAge(30);
    const double afterFirstYear = ann.Assets->BankBalance;
    // The first year brings no pay, so the balance falls below zero; the next one brings the first
    // income.
    EXPECT_LT(afterFirstYear, 0);
    plan.UpdateStatesForAge(31);
    EXPECT_GT(ann.Assets->BankBalance, afterFirstYear);

    const float salary = plan.GetAnnualIncome();
    plan.UpdateStatesForAge(55);
    EXPECT_EQ(plan.OccupationType, OCCUPATION_TYPE::RETIREE);
    // From 30 to 55 is 25 years: 0.4 for the first twenty and 0.01 for each of the other five make
    // 0.45. The years between are not played, so the salary at 31 is still the last one.
    EXPECT_FLOAT_EQ(plan.GetAnnualIncome(), 0.45f * salary);
}

TEST_F(PlannedLifeTest, WorkIsFoundInTheNewCountry) {
    SimPerson& owner = MakeAnn({});
    owner.Script->InsertDestinyEvent(JOB_START, 20);
    owner.Script->UpdateStatesForAge(20);
    ASSERT_TRUE(owner.Script->Job);

    SimPlace* abroad = life->AllPlacesArray.back();
    // The new residence has to be set first, because the move plans for the country the person
    // lives in by then.
    owner.PlaceOfResidence = abroad;
    owner.Script->EmigrateWithHero();
    EXPECT_EQ(owner.Script->OccupationType, OCCUPATION_TYPE::NONE);
    EXPECT_EQ(owner.Script->Job, nullptr);
    // The old job ends with the move, but a new one starts a year later at the earliest here.
    owner.Age++;
    owner.Script->UpdateStatesForAge(owner.Age);
    ASSERT_TRUE(owner.Script->Job);
    EXPECT_GT(std::ranges::count(abroad->CompanyArray, owner.Script->Company), 0);
    EXPECT_EQ(owner.Script->Job->CountryCode, abroad->CountryCode);

    // It is too late for that shortly before people retire there.
    owner.Age = abroad->Country()->RetirementAgeFemale - 1;
    owner.Script->EmigrateWithHero();
    EXPECT_EQ(owner.Script->OccupationType, OCCUPATION_TYPE::RETIREE);
    EXPECT_EQ(owner.Script->AgeAtRetirement, owner.Age);
    EXPECT_GT(owner.Script->Pension, 0);
}

TEST_F(PlannedLifeTest, PupilsGoOnAtSchoolAbroad) {
    using enum SCHOOL_TYPE;
    // The new country's system and the pupil's age decide the school, not the school left behind.
    // At 11 in "us" both a high school pupil and, a year later, an elementary one end up in middle
    // school, with high school to begin at 14. The undergraduate isn't moved.
    const struct {
        int Age;
        SCHOOL_TYPE Before;
        const char* Country;
        SCHOOL_TYPE After;
        // Zero if no further school is to begin.
        int NextBegins;  // at that age
    } cases[] = {{4, NONE, "gb", NONE, 5},
                 {12, MIDDLE, "fi", MIDDLE, 16},
                 {15, HIGH, "ru", HIGH, 0},
                 {11, HIGH, "us", MIDDLE, 14},
                 {12, ELEMENTARY, "us", MIDDLE, 14},
                 {14, MIDDLE, "gb", HIGH, 0},
                 {20, UNDERGRADUATE, "us", UNDERGRADUATE, 0}};
    for (const auto& one : cases) {
        SimPerson& ann = MakeAnn({});
        SimThirdPersonScript& plan = *ann.Script;
        ann.Age = one.Age;
        plan.SchoolType = one.Before;
        plan.OccupationType = one.Before == NONE ? OCCUPATION_TYPE::NONE : OCCUPATION_TYPE::STUDENT;
        const OCCUPATION_TYPE before = plan.OccupationType;
        plan.InsertDestinyEvent(SCHOOL_FINISH_HIGH, 18);
        // A new place that has a country and nothing else, which is enough for planning school.
        ann.PlaceOfResidence = pool.Make<SimPlace>();
        ann.PlaceOfResidence->SetCountry(*DataHub::GetCountryForCountryCode(one.Country));
        plan.EmigrateWithHero();

        int next = 0;
        // From the last school to the first, so that the earliest start still ahead is the one
        // that remains. For the child of 4 in "gb" the start at 5 overwrites the later ones.
        for (const DESTINY_YEAR_TYPE type : {SCHOOL_START_HIGH, SCHOOL_START_MIDDLE, SCHOOL_START_ELEMENTARY}) {
            const int age = plan.GetAgeForDestinyEventType(type);
            if (age > ann.Age) next = age;
        }
        EXPECT_EQ(plan.OccupationType, before) << &one - cases;
        EXPECT_EQ(plan.SchoolType, one.After) << &one - cases;
        EXPECT_EQ(next, one.NextBegins) << &one - cases;
    }
}

TEST_F(PlannedLifeTest, NobodyJoinsTheNavyOfALandlockedCountry) {
    using enum MILITARY_BRANCH;
    for (SimPlace* place : life->AllPlacesArray) {
        std::set<MILITARY_BRANCH> branches;
        // Enough draws for the navy to turn up where it may. The check works both ways: it must be
        // among the branches of a country with ports and missing elsewhere.
        for (int i = 0; i < 300; i++) {
            SimPerson& ann = MakeAnn({MILITARY_START_ENLISTED});
            ann.PlaceOfResidence = place;
            ann.Script->UpdateStatesForAge(ann.Age);
            branches.insert(ann.Script->MilitaryBranch);
        }
        EXPECT_EQ(branches.contains(NAVY), !place->Country()->PortCities.empty()) << place->Description();
    }
}

}  // namespace Tavrine
