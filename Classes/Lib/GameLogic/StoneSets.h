#pragma once

// Go on a few points, whose stones are the bits of a number, for readings that try very many moves. The caller passes
// `beside`, which returns the points next to a set of points, and `has_liberty`, which says whether a string has a
// liberty.

template <class Set, class Beside>
Set Spread(Set from, Set within, const Beside& beside) {
    Set reached = 0;
    for (Set fresh = from; fresh; fresh = beside(fresh) & within & ~reached) reached |= fresh;
    return reached;
}

// The stones of `others` that a new stone captures
template <class Set, class Beside, class HasLiberty>
Set TakenBy(Set stone, Set others, const Beside& beside, const HasLiberty& has_liberty) {
    Set taken = 0;
    for (Set rest = beside(stone) & others; rest;) {
        const Set string = Spread<Set>(rest & -rest, others, beside);
        if (!has_liberty(string)) taken |= string;
        rest &= ~string;
    }
    return taken;
}

// Whether the stone starts a ko, so that it may not be recaptured at once: it has captured a single stone, and all
// other points beside it hold stones of the other side.
template <class Set, class Beside>
bool StartsKo(Set stone, Set taken, Set others, const Beside& beside) {
    return taken && !(taken & (taken - 1)) && !(beside(stone) & ~others & ~taken);
}
