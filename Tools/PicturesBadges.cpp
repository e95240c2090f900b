/*
 * Adds no badge drawings: the table passed in stays as it was.
 */
#include "Pictures.h"
void AddBadges(Drawings&) {}
