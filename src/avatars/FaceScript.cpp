/*
 * Keeps a face's saved text and cached picture in step with its container. Both emoji methods put
 * the face under its name before they return it; the name is made when first needed and then
 * stays.
 */
#include "avatars/FaceScript.h"

#include "avatars/FacePictures.h"
#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void FaceScript::Fields(FieldVisitor& visit) {
    visit("SaveDataString", SaveDataString);
}

std::string FaceScript::GetData() const {
    return Container().GetData();
}

void FaceScript::SetDataWithImageUpdate(const std::string& lookText, bool update) {
    // What gets saved is read back from the container, not copied from lookText.
    Container().SetData(lookText);
    Changed(update);
}

const std::string& FaceScript::GetImageCacheID() {
    if (imageCacheId.empty()) imageCacheId = FacePictures::GenerateUniqueCacheID();
    return imageCacheId;
}

std::string FaceScript::EmojiForCurrentState() {
    FacePictures::Put(GetImageCacheID(), Container());
    return GetImageCacheID();
}

std::string FaceScript::EmojiForGhostState() {
    FacePictures::PutGhost(GetImageCacheID(), Container());
    return GetImageCacheID();
}

void FaceScript::Save() {
    SaveDataString = GetData();
}

void FaceScript::Changed(bool update) {
    Save();
    if (update) FacePictures::Put(GetImageCacheID(), Container());
}

}  // namespace Tavrine
