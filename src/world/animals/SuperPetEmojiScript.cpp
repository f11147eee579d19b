/*
 * Gives a dog or cat its face, made from a saved text, from a breed and a seed, or from the faces
 * of its parents. The face is held beside the text that the base class saves, and is built from
 * that text only when first needed after loading. Of() makes the script for an animal that has
 * none yet. Before a picture is drawn, EmojiStringForSuperPet() brings age and mood up to date,
 * since the drawing uses the face as it stands.
 */
#include "world/animals/SuperPetEmojiScript.h"

#include "avatars/FacePictures.h"
#include "avatars/pet/Breeds.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/saving/Pool.h"
#include "data/DogsAndCats.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {

static const SavedClass<SuperPetEmojiScript> saved;

SuperPetEmojiScript::SuperPetEmojiScript() = default;
SuperPetEmojiScript::~SuperPetEmojiScript() = default;

SuperPetEmojiScript::SuperPetEmojiScript(std::string_view lookText) {
    // Only the text is kept here; the face is parsed from it later by Face().
    SaveDataString = lookText;
    Save();
}

SuperPetEmojiScript::SuperPetEmojiScript(SUPER_PET_TYPE species, std::string_view breed, std::string_view who) {
    // With a name in who the seed depends on it alone, so the same animal always gets the same
    // face. Without one a new seed is drawn and the face is a matter of chance.
    const uint64_t seed = FaceSeed(who.empty() ? GameReference::SeedForOtherDice() : 0, who);
    const int number = Breeds::BreedIndexForBreedString(breed, FaceSeed(seed, 1));
    face = std::make_unique<VodozoFaceContainer>(seed, VODOZO_MOOD::HAPPY, 0, species, number);
    Save();
}

// The delegated constructor first makes a complete face of the right breed, seeded by breed and
// text. The early returns below can therefore leave at any point: text that can't be read, or that
// shows another species or breed, simply leaves that face in place.
SuperPetEmojiScript::SuperPetEmojiScript(std::string_view lookText, SUPER_PET_TYPE species, std::string_view breed)
    : SuperPetEmojiScript(species, breed, std::string(breed).append(lookText)) {
    auto written = std::make_unique<VodozoFaceContainer>();
    if (!written->SetData(lookText)) return;
    if (SUPER_PET_TYPE(written->Attributes.Species) != species || !Breeds::IsOfBreed(written->Attributes.Breed, breed))
        return;
    face = std::move(written);
    Save();
}

SuperPetEmojiScript::SuperPetEmojiScript(const SimSuperPet* mother, const SimSuperPet* father, SUPER_PET_TYPE species,
                                         std::string_view breed) {
    const auto faceOf = [](const SimSuperPet* parent) -> const VodozoFaceContainer* {
        // Pups are named after their colour, so it must not matter whether anybody has looked at their parents.
        const SuperPetEmojiScript* script = parent ? Of(*parent) : nullptr;
        // Of() makes the parent's face if it has none yet. A parent without a look for stage 0 has
        // nothing to pass on and counts as missing.
        return script && script->Face().LookOfStage(0) ? &script->Face() : nullptr;
    };
    const uint64_t seed = GameReference::SeedForOtherDice();
    const VodozoFaceContainer *one = faceOf(mother), *other = faceOf(father);
    int number = Breeds::BreedIndexForBreedString(breed, FaceSeed(seed, 1));
    if (!one && !other) {
        face = std::make_unique<VodozoFaceContainer>(seed, VODOZO_MOOD::HAPPY, 0, species, number);
    } else {
        // With one parent known it stands in for both, so the pup takes after that one alone and
        // neither pointer is null below.
        if (!one) one = other;
        if (!other) other = one;
        const VodozoFaceContainer* alike = FaceDice(FaceSeed(seed, 2)).Roll(50) ? one : other;
        // A mutt gets its variety from whichever parent the even roll picked; pups of a named
        // breed keep the number drawn from that breed.
        if (breed == "mutt") number = Breeds::MuttClosestToBreed(alike->Attributes.Breed);
        face = std::make_unique<VodozoFaceContainer>(seed, *one, *other, number);
    }
    Save();
}

// The script is made on first use and stored in the animal, with SuperPetID as seed, so a later
// call returns the same one. The result is null when the animal has neither a script nor a type,
// and callers have to check for that.
SuperPetEmojiScript* SuperPetEmojiScript::Of(const SimSuperPet& animal) {
    if (const DataSuperPetType* breed = animal.EmojiScript ? nullptr : animal.PetType())
        animal.EmojiScript =
            animal.Home->Make<SuperPetEmojiScript>(breed->SuperPetType, breed->Breed, animal.SuperPetID);
    return animal.EmojiScript;
}

void SuperPetEmojiScript::Fields(FieldVisitor& visit) {
    FaceScript::Fields(visit);
    // A face built earlier would no longer match the text just read. Dropping it makes Face()
    // parse the new one.
    if (visit.IsReading()) face.reset();
}

VodozoFaceContainer& SuperPetEmojiScript::Face() const {
    if (face) return *face;
    face = std::make_unique<VodozoFaceContainer>();
    if (face->SetData(SaveDataString)) return *face;
    // The looks are damaged, but the text may still say which breed it was: it gets a new face of that breed.
    const FaceAttributes known = FaceContainer::ReadAttributes(FaceKind::Pets(), SaveDataString);
    // Seeded by the damaged text, so the replacement looks the same each time it is loaded. Any
    // stage above 0 becomes age 4, and stage 0 becomes age 0.
    face = std::make_unique<VodozoFaceContainer>(FaceSeed(0, SaveDataString), known.Mood, known.Stage ? 4 : 0,
                                                 SUPER_PET_TYPE(known.Species), known.Breed);
    return *face;
}

FaceContainer& SuperPetEmojiScript::Container() const {
    return Face();
}

Engine::PicturePtr SuperPetEmojiScript::TextureForCurrentState() const {
    return FacePictures::Draw(Face(), 400);
}

// ---- The face of an animal as it is today

static int MoodOf(const SimSuperPet& animal) {
    if (!animal.Alive) return VODOZO_MOOD::NORMAL;
    const Life* life = GameManager::Inst().Life.get();
    // The hero's face shows its own feelings, with karma deciding between sad and angry. The other
    // animals show how they stand with the hero.
    if (life && &animal == life->Hero) {
        if (animal.Att_happiness >= 25) return VODOZO_MOOD::HAPPY;
        return animal.Att_karma > 25 ? VODOZO_MOOD::SAD : VODOZO_MOOD::ANGRY;
    }
    if (animal.Att_respect < 20) return VODOZO_MOOD::SAD;
    if (animal.HeroRelationshipStrength < 20) return VODOZO_MOOD::ANGRY;
    // A middling relationship, from 20 to below 50, turns angry only in the animal at the top of
    // the hierarchy. With 50 or more even that one looks happy.
    const bool looksDown = animal.HeroRelationshipStrength < 50 && life && life->Habitat &&
                           life->Habitat->GetTopAnimalInDominanceHierarchy().SuperPet == &animal;
    return looksDown ? VODOZO_MOOD::ANGRY : VODOZO_MOOD::HAPPY;
}

std::string SuperPetEmojiScript::EmojiStringForSuperPet(const SimSuperPet& animal) {
    VodozoFaceContainer& face = Face();
    int mood = MoodOf(animal);
    // The age has to be set before GetStage() is asked, or an animal that has just grown up would
    // still be treated as young.
    face.SetAge(animal.Age);
    // The young are never shown sad or angry.
    if (face.GetStage() == 0 && mood != VODOZO_MOOD::HAPPY) mood = VODOZO_MOOD::NORMAL;
    face.SetMood(mood);
    // Comes after age and mood are set and before the cache ID is read, so that the ID returned
    // belongs to the face as it is now.
    Changed(true);
    return GetImageCacheID();
}

std::optional<std::string> SuperPetEmojiScript::GetColorString() const {
    return Face().GetPrimaryColorString();
}

}  // namespace Tavrine
