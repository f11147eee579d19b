/*
 * Turns one event of a planned life into a sentence for the life log. GetEventString picks a fixed
 * template by Type alone and leaves the words in angle brackets for its caller to fill in, as the
 * event itself knows no names, schools or companies. Fields passes on the two values that make up
 * an event, its type and the age at which it falls.
 */
#include "world/people/SimDestinyEvent.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void SimDestinyEvent::Fields(FieldVisitor& visit) {
    // Type is saved as well as compared, so an event keeps its meaning only while the numbers of
    // the enum stay the same.
    visit("Type", Type);
    visit("Age", Age);
}

// The view points to string literals, which last as long as the program, so it stays valid even
// after the event is gone. A caller has to check for an empty result before it prints a line.
std::string_view SimDestinyEvent::GetEventString() const {
    using enum DESTINY_YEAR_TYPE;
    switch (Type) {
        case SCHOOL_START_ELEMENTARY:
            return "<person> started <elementary-school>.";
        case SCHOOL_START_MIDDLE:
            return "<person> started <middle-school>.";
        case SCHOOL_START_HIGH:
            return "<person> started <high-school>.";
        case SCHOOL_FINISH_HIGH:
            return "<person> graduated from <high-school>.";
        case SCHOOL_START_UNDERGRADUATE:
            // The tokens differ by event: here <major> must be known, while the school events
            // before it need the name of a school. Whoever fills in a template has to handle each
            // token that its type can bring.
            return "<person> began studying <major> at university.";
        case SCHOOL_FINISH_UNDERGRADUATE:
            return "<person> graduated from university with an undergraduate degree in <major>.";
        case SCHOOL_START_POST_UNIVERSITY:
            return "<person> started <postuniversity>.";
        case SCHOOL_FINISH_POST_UNIVERSITY:
            return "<person> graduated from <postuniversity>.";
        case SCHOOL_UNIVERSITY_REJECTION:
            return "<person> was rejected from university.";
        case SCHOOL_START_COMMUNITY_COLLEGE:
            return "<person> started community college.";
        case SCHOOL_FINISH_COMMUNITY_COLLEGE:
            return "<person> graduated from community college.";

        case JOB_START:
            return "<person> started a new position as <job-title> for <company>.";
        case JOB_RETIRE:
            return "<person> retired.";
        case JOB_PROMOTION:
            return "<person> has been promoted to <job-title>.";
        case MILITARY_START_ENLISTED:
            return "<person> enlisted in the <military-branch>.";
        case MILITARY_START_OFFICER:
            return "<person> joined the <military-branch> as an officer.";
        case MILITARY_RETIRE:
            return "<person> has retired from the <military-branch>.";
        case MILITARY_PROMOTION:
            return "<person> has been promoted to <military-rank>.";
        // <his/her> is one token with a slash in it, to be replaced as a whole by the fitting
        // word.
        case SPECIAL_JOB_POLITICAL_TERM_FINISH:
            return "<person> completed <his/her> term as <special-job>.";
        case SPECIAL_JOB_ATHLETE_RETIRE:
            return "<person> announced <his/her> retirement as a professional athlete.";

        case MOVE_OUT:
            return "<person> moved out.";
        case WEDDING:
            return "<person> married <spouse-description>.";
        // Both name changes read alike and so share a template. The one after a divorce has its
        // own, as it says "back to", but it uses the same <new-name> token.
        case MARRIAGE_NAME_CHANGE:
        case GENDER_IDENTITY_TRANS_NAME_CHANGE:
            return "<person> changed <his/her> name to <new-name>.";
        case DIVORCE:
            return "<person> divorced <spouse>.";
        case DIVORCE_NAME_CHANGE:
            return "<person> changed <his/her> name back to <new-name>.";
        case WIDOWED:
            return "<person> was widowed after <spouse> died.";
        case COMES_OUT:
            return "<person> came out of the closet as <sexuality>.";
        case BABY:
            // The token stands for the whole sentence except the full stop, so its replacement
            // must not end with one.
            return "<baby-birth>.";
        case MOTHER_MARRIES_FATHER:
            // The three events about the parents have no tokens. They are told in the first
            // person, so they fit only the log of the child itself.
            return "My parents got married.";
        case MOTHER_AND_FATHER_BREAK_UP:
            return "My parents ended their relationship.";
        case MOTHER_AND_FATHER_DIVORCE:
            return "My parents divorced.";
        case GENDER_IDENTITY_TRANS:
        case GENDER_IDENTITY_OTHER:
            return "<person> began identifying as <gender-identity>.";

        // Contracting and curing use different tokens, <disease-new> and <disease-old>, so a year
        // that holds both events can name two diseases without mixing them up.
        case DISEASE_CONTRACT:
            return "<person> has been diagnosed with <disease-new>.";
        case DISEASE_CURE:
            return "<person> is no longer suffering from <disease-old>.";
        // Reached by NOTHING, by BABY_BY_HERO_UNKNOWN and by the accessory events. A new type
        // without a case also ends here and stays out of the log without notice.
        default:
            return "";
    }
}

// ---- Nothing in the game asks for this today

std::string SimDestinyEvent::Description() const {
    // A scoped enum doesn't convert to a number by itself, hence the cast. A wedding at 30 gives
    // "type = 1002, age = 30".
    return "type = " + std::to_string(static_cast<int>(Type)) + ", age = " + std::to_string(Age);
}

}  // namespace Tavrine
