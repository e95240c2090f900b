#pragma once

// Go on a few points, whose stones are the bits of a number, for readings that try very many moves. The reader says by
// `beside` which points lie next to a set of them, and by `has_liberty` which strings may stay.

template <class Set, class Beside>
Set Spread(Set from, Set within, const Beside& beside) {
    Set reached = 0;
    for (Set fresh = from; fresh; fresh = beside(fresh) & within & ~reached) reached |= fresh;
    return reached;
}

// What a stone takes of the others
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

// May the stone not be taken back at once? It stands alone among the others that are left, and has taken one.
template <class Set, class Beside>
bool StartsKo(Set stone, Set taken, Set others, const Beside& beside) {
    return taken && !(taken & (taken - 1)) && !(beside(stone) & ~others & ~taken);
}
