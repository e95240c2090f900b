/*
 * Adds no flag drawings: the table passed in stays as it was.
 */
#include "Pictures.h"
void AddFlags(Drawings&) {}
