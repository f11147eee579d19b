/*
 * Bodies for the stream functions: the writers return an empty string, the readers leave root and
 * value unchanged.
 */
#include "core/saving/SavedStream.h"

namespace Tavrine::SavedStream {

std::string WriteGraph(Saved& root) {
    return {};
}
void ReadGraph(std::string_view bytes, Saved& root, Pool& pool) {}
std::string WriteRoot(const FieldType& type, void* value) {
    return {};
}
void ReadRoot(std::string_view bytes, const FieldType& type, void* value, Pool* pool) {}

}  // namespace Tavrine::SavedStream
