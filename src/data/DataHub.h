#pragma once

// Every data table and its rows.
#include "data/AnimalEncounters.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "data/Fate.h"
#include "data/HabitatMoves.h"
#include "data/Health.h"
#include "data/HouseholdEvents.h"
#include "data/People.h"
#include "data/PersonEncounters.h"
#include "data/SmallPets.h"
#include "data/Things.h"
#include "data/Work.h"
#include "data/YearTexts.h"
