/*
 * Keeps the current language in one static variable, ENGLISH until set.
 */
#include "State/Nation.h"

static int g_Nation = 3;

int NationCode() { return g_Nation; }
void SetNationCode(int code) { g_Nation = code; }
