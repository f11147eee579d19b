#pragma once

// The names of the small pictures that stand beside everything in the game, by theme. An empty name: no picture.
#include "emoji/AvatarEmoji.h"
#include "emoji/CardEmoji.h"
#include "emoji/HealthEmoji.h"
#include "emoji/MenuEmoji.h"
#include "emoji/StatEmoji.h"
#include "emoji/ThingEmoji.h"
#include "emoji/WorkEmoji.h"
