// The path finder: a breadth-first search over the places of a model's whole box.
#include "script/share/prog_finder.h"

#include <deque>
#include <set>

int findDir(Host& host, int model, int destX, int destY) {
    if (!host.model_isAlive(model) || host.model_isOut(model)) return dir_no;
    const Cell start = host.model_getLoc(model);
    const int w = host.model_getW(model), h = host.model_getH(model);
    const auto isWater = [&](int x, int y) { return host.model_equals(-1, x, y); };
    const auto covers = [&](Cell at) { return at.x <= destX && destX < at.x + w && at.y <= destY && destY < at.y + h; };
    // Cells outside the room are neither water nor any model, so the search ends at its edges.
    const auto isFree = [&](Cell at) {
        // The model's own cells count as free, since a box larger than one cell still overlaps its
        // old place after a step.
        for (int y = at.y; y < at.y + h; ++y)
            for (int x = at.x; x < at.x + w; ++x)
                if (!isWater(x, y) && !host.model_equals(model, x, y)) return false;
        return true;
    };
    if (covers(start) || !isWater(destX, destY)) return dir_no;

    struct Entry {
        Cell at;
        int firstDir;
    };
    std::deque<Entry> queue;
    std::set<std::pair<int, int>> taken{{start.x, start.y}};
    const auto addNeighbours = [&](Cell at, int firstDir) {
        for (const int dir : {dir_left, dir_right, dir_up, dir_down}) {
            const Cell step = getDirShift(dir), next{at.x + step.x, at.y + step.y};
            // A place is marked when it is queued, so it is queued only once. Neighbours of the
            // start bring their own direction and later places inherit it: left and then up still
            // answers left.
            if (taken.emplace(next.x, next.y).second) queue.push_back({next, firstDir == dir_no ? dir : firstDir});
        }
    };
    for (addNeighbours(start, dir_no); !queue.empty(); queue.pop_front()) {
        const auto [at, firstDir] = queue.front();
        if (!isFree(at)) continue;
        // Places leave the queue in order of distance, so the first free one that covers the goal
        // ends a shortest way. Among equally short ways the order left, right, up, down decides.
        if (covers(at)) return firstDir;
        addNeighbours(at, firstDir);
    }
    return dir_no;
}
