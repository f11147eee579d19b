#pragma once

#include <cstddef>
#include <string_view>

#include "core/Types.h"

namespace Tavrine {

// A word as the argument of a template.
template <size_t Length>
struct NameOfValue {
    constexpr NameOfValue(const char (&word)[Length]) {
        for (size_t letter = 0; letter < Length; letter++) Letters[letter] = word[letter];
    }
    char Letters[Length];
};

// A value that says what it is. It reads as the plain value, but neither a plain value nor one of another name is
// taken for it. The checker of the tables calls it by the same name.
template <NameOfValue name, class Value>
class Named {
public:
    static constexpr const char* Name = name.Letters;
    constexpr explicit Named(Value value) : value(value) {}
    constexpr operator Value() const { return value; }

private:
    Value value;
};

// The value without its name, if it has one.
template <class Value>
struct WithoutName {
    using Type = Value;
};
template <NameOfValue name, class Value>
struct WithoutName<Named<name, Value>> {
    using Type = Value;
};
template <class Value>
using Plain = typename WithoutName<Value>::Type;

// What queries are asked with. Two numbers or two flags side by side are easily swapped, so each goes under its name,
// and a call that has them the wrong way round doesn't compile:
//
//     GetRandomBegReward(species, Arg::Kindness{person.Att_kindness}, Arg::Age{person.Age});
namespace Arg {

// ---- Attributes, from 0 to 100

using Appearance = Named<"appearance", float>;
using Craziness = Named<"craziness", float>;
using Health = Named<"health", float>;
using Heat = Named<"heat", float>;
using Kindness = Named<"kindness", float>;
using Love = Named<"love", float>;
using Relationship = Named<"relationship", float>;  // how fond somebody is of the hero

// ---- Whole numbers

using Age = Named<"age", int>;  // a person's, in years
using DisciplineScore = Named<"score", int>;
using MaxDifficulty = Named<"difficulty", int>;
using MinEnjoyment = Named<"enjoyment", int>;
using RiskScore = Named<"risk", int>;
using SizeScore = Named<"size", int>;  // of the hero's breed

// ---- What a person has and does

using CanWalk = Named<"walks", bool>;
using HasChild = Named<"child", bool>;  // a living one
using HasDisease = Named<"disease", bool>;
using HasJob = Named<"job", bool>;
using HasPet = Named<"pet", bool>;
using HasSpouse = Named<"spouse", bool>;
using HumanPays = Named<"pays", bool>;
using IsAdopted = Named<"adopted", bool>;
using IsExasperated = Named<"exasperated", bool>;  // it isn't the hero's first offense this quarter
using IsThirdPerson = Named<"third person", bool>;
using MustBeInNeed = Named<"in need", bool>;
using IsStranger = Named<"stranger", bool>;  // lives somewhere else than the hero
using Reciprocates = Named<"agrees", bool>;

// ---- What an animal is and has done

using HasKilled = Named<"killed", bool>;
using HasMate = Named<"mate", bool>;  // where it lives
using IsBaby = Named<"baby", bool>;
using IsFixed = Named<"fixed", bool>;
using IsFromKennel = Named<"kennel", bool>;
using IsHero = Named<"hero", bool>;
using IsMultipleOffender = Named<"again", bool>;
using IsPureBred = Named<"pure-bred", bool>;
using WasDead = Named<"was dead", bool>;

// ---- What the occasion is

using CanBeEvil = Named<"evil", bool>;
using CanBeHoliday = Named<"holiday", bool>;
using HasEncounter = Named<"encounter", bool>;  // one follows
using InvolvesHuman = Named<"human", bool>;
using IsCheap = Named<"cheap", bool>;
using IsExpensive = Named<"expensive", bool>;
using IsFaceToFace = Named<"face to face", bool>;
using IsHoliday = Named<"holiday season", bool>;
using IsInterspecies = Named<"interspecies", bool>;
using IsPlain = Named<"plain", bool>;  // a death that nobody jokes about
using IsPunishment = Named<"punishment", bool>;
using IsReaction = Named<"reaction", bool>;  // to what the hero has just done
using IsSameSex = Named<"same sex", bool>;
using IsSupplementary = Named<"supplementary", bool>;
using MustBeClean = Named<"clean", bool>;

// ---- Two of a kind

using OwnerGender = Named<"owner", GENDER>;
using PartnerGender = Named<"partner", GENDER>;  // a spouse's or a lover's
using Breed = Named<"breed", std::string_view>;
using Color = Named<"color", std::string_view>;

}  // namespace Arg
}  // namespace Tavrine
