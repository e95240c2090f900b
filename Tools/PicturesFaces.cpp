/*
 * Adds no face drawings: the table passed in stays as it was.
 */
#include "Pictures.h"
void AddFaces(Drawings&) {}
