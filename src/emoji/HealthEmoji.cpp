/*
 * Chooses the pictures for diseases, symptoms and drugs from the rows that describe them. Diseases
 * of pets and super pets are judged by their score alone, those of DataDiseaseType by name first
 * and by score only when the name has no entry. Symptoms and drugs go by name alone; a drug
 * without an entry falls back to a pill, a symptom to no picture. The keys have to be spelled as
 * the data spells the names, or the entry is not found.
 */
#include "emoji/HealthEmoji.h"

#include "data/DogsAndCats.h"
#include "data/Health.h"
#include "data/SmallPets.h"
#include "emoji/NameTable.h"

namespace Tavrine::EmojiHub {

// The worse, the less it can be smiled away.
static std::string FaceForScore(int score) {
    static constexpr const char* Faces[] = {"face-sad-slightly", "face-grimace", "face-sad", "face-mask",
                                            "face-spooked"};
    // A score of 1 takes the first face and 5 the last; 4, for instance, reads Faces[3],
    // "face-mask". A score outside that range gives an empty name, and the array is not touched.
    return score >= 1 && score <= 5 ? Faces[score - 1] : "";
}

// Nothing but the score counts, so two diseases with the same HealthImpactScore show the same
// face.
std::string EmojiForPetDiseaseType(const DataPetDiseaseType& disease) {
    return FaceForScore(disease.HealthImpactScore);
}

// Uses the same scale as the function above, so equal scores look alike for both kinds of animal.
// A change to FaceForScore also shows in the diseases below that have no entry.
std::string EmojiForSuperPetDiseaseType(const DataSuperPetDiseaseType& disease) {
    return FaceForScore(disease.HealthImpactScore);
}

// The name goes before the seriousness: "gout" shows footprints whatever its score, while a
// disease without an entry and with a SeriousnessScore of 2 gets "face-grimace". Giving a disease
// an entry therefore means that its picture no longer tells how bad it is.
std::string EmojiForDiseaseType(const DataDiseaseType& disease) {
    // Some of these names are symptoms too, with another picture: "hair loss" is "sign-male" here
    // and "face-nothing" there, "depression" is "face-crying" here and "face-sad" there. Merging
    // the two tables would change what is shown.
    static const NameTable diseases = {
        {"alien", {"alien hand syndrome"}},
        {"beer", {"auto-brewery syndrome"}},
        {"brain", {"Alzheimer's disease", "bipolar disorder", "dementia", "epilepsy", "schizophrenia"}},
        {"cow", {"mad cow disease"}},
        {"dinner-plate", {"pica"}},
        {"double-exclamation-mark", {"high blood pressure"}},
        {"ear", {"hearing loss", "middle ear infection"}},
        {"eye", {"pink eye"}},
        {"face-anxious", {"anxiety"}},
        {"face-blow", {"common cold", "hay fever"}},
        {"face-blushing", {"bowel polyps", "chlamydia", "genital herpes", "gonorrhea", "syphilis"}},
        {"face-crying", {"depression"}},
        {"face-explode", {"exploding head syndrome", "migraines"}},
        {"face-frown", {"constipation"}},
        {"face-green", {"ebola", "flu", "malaria", "salmonella", "swine flu", "tuberculosis"}},
        {"face-mask", {"bronchitis", "croup", "laryngitis", "pneumonia", "whooping cough"}},
        {"face-red", {"rabies", "scarlet fever"}},
        {"face-sick", {"appendicitis", "chicken pox", "mumps", "tonsillitis", "yellow fever"}},
        {"face-sleeping", {"narcolepsy"}},
        {"face-tired", {"insomnia"}},
        {"face-unamused", {"hemorrhoids"}},
        {"face-vomit", {"alcohol poisoning", "bulimia", "food poisoning"}},
        {"face-wolf", {"werewolf syndrome"}},
        {"fish", {"fish odor syndrome"}},
        {"flag-gay", {"gender dysphoria"}},
        {"footprints", {"athlete's foot", "bunions", "gout"}},
        {"heart-broken", {"heart disease"}},
        {"lips", {"cold sores"}},
        {"man-zombie", {"walking corpse syndrome"}},
        {"milk", {"lactose intolerance"}},
        {"poop", {"bowel incontinence", "diarrhea", "irritable bowel syndrome"}},
        {"shout", {"foreign accent syndrome"}},
        {"sign-female", {"bacterial vaginosis", "menopause", "vaginal dryness"}},
        {"sign-male", {"erectile dysfunction", "gynecomastia", "hair loss", "jock itch"}},
        {"symbol-dash", {"flatulence"}}};
    const std::string own = diseases.Find(disease.Name);
    // Only an empty result leads on to the score, so the lookup above must stay without a default
    // picture; with one, FaceForScore would no longer be reached.
    return own.empty() ? FaceForScore(disease.SeriousnessScore) : own;
}

std::string EmojiForSuperPetSymptomScenario(const DataSuperPetDiseaseSymptomScenario& symptom) {
    // One complaint may be worded in several ways, and each wording is a key of its own: "bloody
    // urine" and "blood in urine" both lead to "blood".
    static const NameTable symptoms = {
        {"blood", {"bleeding gums", "blood in stool", "blood in urine", "bloody diarrhea", "bloody urine"}},
        {"bone", {"inflamed joints", "joint pain", "joint stiffness"}},
        {"chart-down",
         {"decreased appetite", "decreased thirst", "loss of appetite", "loss of balance", "rapid weight loss",
          "weight loss"}},
        {"chart-up", {"excessive appetite", "excessive scratching", "increased thirst"}},
        {"circle", {"circling"}},
        {"cold-face", {"trembling"}},
        {"drop", {"dehydration"}},
        {"ear", {"ear discharge", "ear odor", "ear scratching"}},
        {"eye", {"cataracts", "eye discharge", "involuntary eye movements", "runny eyes"}},
        {"eyes", {"potbelly"}},
        {"face-angry-curse", {"aggression"}},
        {"face-anxious", {"convulsions", "inability to swallow"}},
        {"face-bandage", {"limping"}},
        {"face-blushing", {"anal itching"}},
        {"face-frown", {"head shaking"}},
        {"face-green", {"sepsis"}},
        {"face-horse", {"hoarseness"}},
        {"face-nothing", {"hair loss"}},
        {"face-regret", {"extreme sadness"}},
        {"face-sad", {"depression"}},
        {"face-shocked", {"poor coat", "poor grooming"}},
        {"face-sick", {"fever", "weakness"}},
        {"face-teeth", {"pale gums", "swollen gums"}},
        {"face-vomit", {"vomiting"}},
        {"face-weary", {"muscle spasms", "sore mouth", "stomach pain", "swollen abdomen"}},
        {"fire", {"irritated skin"}},
        {"foot", {"foot chewing"}},
        {"hot-face", {"gagging"}},
        {"ko-face", {"fainting", "seizures"}},
        {"lips", {"foaming at the mouth"}},
        {"lizard", {"crusty skin"}},
        {"lungs", {"difficulty breathing", "shortness of breath"}},
        {"mountain", {"lumps"}},
        {"nose", {"congestion", "nasal discharge", "nasal ulcers", "runny nose"}},
        {"paw-prints", {"difficulty walking", "itchy paws"}},
        {"pleading-face", {"clingy behavior"}},
        {"poop", {"black feces", "constipation", "diarrhea"}},
        {"prohibited", {"avoidance"}},
        {"real-heart", {"increased heart rate"}},
        {"red-circle", {"lesions"}},
        {"salt", {"thick dandruff"}},
        {"shout", {"coughing", "excessive sneezing", "honking cough", "reverse sneezing", "sneezing"}},
        {"skunk", {"bad breath"}},
        {"sweat", {"drooling"}},
        {"symbol-anger", {"abdominal pain", "irritability"}},
        {"thunderbolt", {"paralysis"}},
        {"toilet", {"excessive urination"}},
        {"tongue", {"excessive genital licking", "excessive licking", "pale tongue"}},
        {"upside-down-face", {"head tilting"}},
        {"worm", {"worms in feces", "worms in vomit"}},
        {"yellow-circle", {"cloudy urine", "difficulty urinating", "urinary incontinence", "urinary tract infection"}},
        {"zzz", {"lethargy"}}};
    // Neither a default nor a score steps in here, so a symptom without an entry ends in an empty
    // name.
    return symptoms.Find(symptom.Symptom);
}

std::string EmojiForDrug(const DataDrug& drug) {
    static const NameTable drugs = {
        {"snowflake", {"cocaine", "methamphetamine", "crack cocaine"}},
        {"weed", {"marijuana"}},
        {"magic-mushroom", {"magic mushrooms"}},
        {"top-hat", {"acid"}},
        {"prescription-bottle",
         {"oxycodone", "diazepam", "methylphenidate", "alprazolam", "amphetamine", "hydrocodone"}},
        {"syringe", {"heroin", "anabolic steroids", "morphine"}},
        {"poppy", {"opium"}},
        {"pill-green", {"ecstasy", "mescaline"}},
        {"vial", {"GHB", "ketamine", "PCP"}},
        {"green-leaves", {"salvia"}},
        {"nitrous", {"nitrous oxide"}},
        {"sleeping-pills", {"sleeping pills"}},
        {"cigarette", {"cigarettes"}},
        {"cough-syrup", {"cough syrup"}}};
    // A drug that is to show the plain pill needs no entry, and none in the table has that
    // picture; "pill-green" is a different one.
    return drugs.Find(drug.Name, "pill");
}

}  // namespace Tavrine::EmojiHub
