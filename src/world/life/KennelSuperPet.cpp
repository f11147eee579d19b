#include "world/life/KennelSuperPet.h"

#include <nlohmann/json.hpp>

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

namespace {

using Json = nlohmann::ordered_json;

template <class Record, class Visit>
void EachField(Record& record, Visit&& visit) {
    visit("Version", record.Version);
    visit("Name", record.Name);
    visit("Index", record.Index);
    visit("IsPurebredMix", record.IsPurebredMix);
    visit("Gender", record.Gender);
    visit("HabitatType", record.HabitatType);
    visit("CountryCode", record.CountryCode);
    visit("City", record.City);
    visit("Att_happiness", record.Att_happiness);
    visit("Att_health", record.Att_health);
    visit("Att_intelligence", record.Att_intelligence);
    visit("Att_appearance", record.Att_appearance);
    visit("Att_respect", record.Att_respect);
    visit("MaxFightingAttribute", record.MaxFightingAttribute);
    visit("VodozoString", record.VodozoString);
    visit("DateRedeemed", record.DateRedeemed);
    visit("IsAvailable", record.IsAvailable);
}

}  // namespace

void KennelSuperPet::Fields(FieldVisitor& visit) {
    EachField(*this, visit);
}

std::string KennelSuperPet::ToJson() const {
    Json object;
    EachField(*this, [&](const char* name, const auto& field) {
        if constexpr (std::is_same_v<decltype(field), const std::string&>) {
            object[name] = field.empty() ? Json() : Json(field);
        } else {
            object[name] = field;
        }
    });
    return object.dump();
}

std::optional<KennelSuperPet> KennelSuperPet::FromJson(std::string_view text) {
    KennelSuperPet record;
    try {
        const Json object = Json::parse(text);
        if (!object.is_object()) return std::nullopt;
        EachField(record, [&](const char* name, auto& field) {
            const auto found = object.find(name);
            if (found != object.end() && !found->is_null()) found->get_to(field);
        });
    } catch (const Json::exception&) {
        return std::nullopt;
    }
    return record;
}

}  // namespace Tavrine
