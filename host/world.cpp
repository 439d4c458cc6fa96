/*
 * Builds the map by running script files: the constructor hands the host a table of commands, and
 * each command the host meets fills the tree, the ending, the titles or the records. The labels
 * are read afterwards with a table of their own. Once constructed, the object only answers
 * lookups, so the pointers it gives out stay valid as long as it lives unchanged.
 */
#include "host/world.h"

#include <algorithm>
#include <set>

// Far more than any map needs, and little enough to reckon with.
static constexpr int MAP_REACH = 10000;

World::World(Host& host) {
    Calls calls = {
        {"branch_addNode", [&](const Args& node) { addNode(node); }},
        {"branch_setEnding",
         [&](const Args& a) {
             last.codename = a.text(0);
             last.datafile = a.text(1);
             last.poster = a.text(2);
             last.depth = 16;  // it lies beyond the tree, and beyond the remarks that depend on depth
         }},
        {"worldmap_addDesc",
         [&](const Args& a) {
             titles[a.text(0)][a.text(1)] = {a.text(2), a.text(3)};
         }},
        {"node_bestSolution",
         [&](const Args& a) {
             records[a.text(0)] = {a.number(1), a.text(2)};
         }},
    };
    std::set<std::string> beingRead;
    const auto include = [&](const std::string& file) {
        // Holds the files that are open at the moment, not all that were ever read: a file may be
        // included twice in a row, but not from within itself, directly or through others.
        if (!beingRead.insert(file).second) throw ScriptError(file + " includes itself");
        host.file_include(file, calls);
        beingRead.erase(file);
    };
    // Added after the table is made, because include() passes on this same table; it is captured
    // by reference, so files at any depth have all the commands.
    calls["file_include"] = [&](const Args& file) { include(file.text(0)); };
    include("script/worldmap.txt");
    // Has to wait until the whole map is read, since any later node could lie higher. Without
    // nodes the ending stays at 0, 0.
    if (!tree.empty()) {
        last.x = tree.front().x;
        last.y = std::ranges::min_element(tree, {}, &Node::y)->y;
    }
    // The host's file comes second, so its text replaces the script's where key and language are
    // the same.
    for (const char* file : {"script/labels.txt", "host/labels.txt"})
        host.file_include(file, {{"label_text", [&](const Args& a) { labels[a.text(0)][a.text(1)] = a.text(2); }}});
}

void World::addNode(const Args& node) {
    Node added;
    added.parent = node.text(0);
    added.codename = node.text(1);
    added.datafile = node.text(2);
    added.x = node.number(3);
    added.y = node.number(4);
    if (std::min(added.x, added.y) < -MAP_REACH || std::max(added.x, added.y) > MAP_REACH)
        throw ScriptError(added.codename + " lies outside the map");
    added.hidden = node.size() > 5 && node.value(5);
    if (node.size() > 6) added.poster = node.text(6);
    if (!added.parent.empty()) {
        const Node* parent = find(added.parent);
        // A parent must have been read before its children, and the ending cannot be one. The
        // depth is taken from it before push_back, which may move the nodes and leave this pointer
        // dangling.
        if (!parent || parent == &last) throw ScriptError("there is no level " + added.parent + " on the map");
        added.depth = parent->depth + 1;
    }
    tree.push_back(std::move(added));
}

const World::Node* World::find(const std::string& codename) const {
    if (codename == last.codename) return &last;
    const auto node = std::ranges::find(tree, codename, &Node::codename);
    return node == tree.end() ? nullptr : &*node;
}

template <class Text>
static Text inLanguage(const std::map<std::string, std::map<std::string, Text>>& table, const std::string& key,
                       const std::string& lang) {
    // The first code in the order of fallbacks() that has a text wins; an unknown key or no match
    // gives an empty one.
    if (const auto texts = table.find(key); texts != table.end())
        for (const std::string& code : fallbacks(lang))
            if (const auto text = texts->second.find(code); text != texts->second.end()) return text->second;
    return {};
}

World::Title World::title(const std::string& key, const std::string& lang) const {
    return inLanguage(titles, key, lang);
}

std::string World::label(const std::string& key, const std::string& lang) const {
    return inLanguage(labels, key, lang);
}

std::string World::languageName(const std::string& code) const {
    const auto names = labels.find("language");
    return names != labels.end() && names->second.contains(code) ? names->second.at(code) : code;
}

const World::Best* World::best(const std::string& codename) const {
    const auto record = records.find(codename);
    return record == records.end() ? nullptr : &record->second;
}

std::string nearestLanguage(const std::string& wanted, const std::vector<std::string>& offered) {
    // The first pass compares language and country, the second the language alone, so an exact
    // match wins wherever it stands in the list. "pt_PT" finds no equal among "en" and "pt_BR",
    // then meets "pt_BR" by "pt".
    for (const size_t letters : {size_t{5}, size_t{2}})
        for (const std::string& code : offered)
            if (code.substr(0, letters) == wanted.substr(0, letters)) return code;
    return "en";
}
