/*
 * Adds no animal drawings: the table passed in stays as it was.
 */
#include "Pictures.h"
void AddAnimals(Drawings&) {}
