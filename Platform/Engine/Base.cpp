/*
 * Deletes objects when their count reaches zero; autorelease() only queues a release for
 * emptyPool().
 */
#include "Base.h"

#include <vector>

static std::vector<Ref*>& Pool() {
    static auto* pool = new std::vector<Ref*>;
    return *pool;
}

void Ref::release() {
    if (--m_count == 0) delete this;
}

Ref* Ref::autorelease() {
    Pool().push_back(this);
    return this;
}

void Ref::emptyPool() {
    // a destructor may call autorelease()
    while (!Pool().empty()) {
        // Swapped out first, because a push_back() during the loop would invalidate its iterators.
        std::vector<Ref*> batch;
        batch.swap(Pool());
        for (Ref* object : batch) object->release();
    }
}
