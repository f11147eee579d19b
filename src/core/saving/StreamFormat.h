#pragma once

#include <cstdint>
#include <cstring>
#include <string>
#include <string_view>

#include "core/saving/FieldVisitor.h"

// The numbers and names of the public MS-NRBF format, as far as saved objects need them. Only its writer and
// reader include this.
namespace Tavrine::SavedStream {

enum RecordKind : uint8_t {
    STREAM_HEADER = 0,
    CLASS_WITH_ID = 1,  // of a class that an earlier record has described
    SYSTEM_CLASS = 4,
    CLASS = 5,
    TEXT_RECORD = 6,
    ARRAY = 7,
    BOXED_NUMBER = 8,
    REFERENCE = 9,
    NULL_RECORD = 10,
    MESSAGE_END = 11,
    LIBRARY = 12,
    FEW_NULLS = 13,  // a count of up to 255
    MANY_NULLS = 14,
    NUMBER_ARRAY = 15,
    OBJECT_ARRAY = 16,
    TEXT_ARRAY = 17,
};

// What a class says of a member.
enum MemberKind : uint8_t {
    NUMBER_MEMBER = 0,
    TEXT_MEMBER = 1,
    OBJECT_MEMBER = 2,
    SYSTEM_CLASS_MEMBER = 3,
    CLASS_MEMBER = 4,
    OBJECT_ARRAY_MEMBER = 5,
    TEXT_ARRAY_MEMBER = 6,
    NUMBER_ARRAY_MEMBER = 7,
};

enum NumberKind : uint8_t { NO_NUMBER = 0, BOOLEAN = 1, DOUBLE = 6, INT32 = 8, INT64 = 9, SINGLE = 11 };

constexpr NumberKind NumberOf(FieldKind kind) {
    switch (kind) {
        case FieldKind::BOOL:
            return BOOLEAN;
        case FieldKind::INT:
            return INT32;
        case FieldKind::LONG:
            return INT64;
        case FieldKind::FLOAT:
            return SINGLE;
        case FieldKind::DOUBLE:
            return DOUBLE;
        default:
            return NO_NUMBER;
    }
}

// In bytes; 0 for a kind that never stands in our files.
constexpr size_t SizeOf(NumberKind kind) {
    switch (kind) {
        case BOOLEAN:
            return 1;
        case INT32:
        case SINGLE:
            return 4;
        case INT64:
        case DOUBLE:
            return 8;
        default:
            return 0;
    }
}

// Texts up to this length are written once and referred to afterwards.
constexpr size_t LongestSharedText = 64;

// Lists of lists and records in records: no saved class comes near this.
constexpr int DeepestNesting = 100;

// A stream's last object is a text that nothing refers to: a sum of all bytes before it, so that no flipped
// bit goes unnoticed. These are its digits and the message end.
constexpr size_t SealLength = 17;
std::string Seal(std::string_view bytes);

}  // namespace Tavrine::SavedStream
