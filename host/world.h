// The world map with its titles and records, and the texts of menus and notes, as the system's tables give them.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "host/stage.h"

class World {
  public:
    struct Node {
        std::string codename, parent, datafile, poster;
        int x = 0, y = 0, depth = 1;
        bool hidden = false;
    };
    struct Title {
        std::string level, branch;
    };
    struct Best {
        int moves = 0;
        std::string solver;
    };

    explicit World(Host& host);

    const std::vector<Node>& nodes() const { return tree; }
    // It has no parent. Its place on the map is straight above the first level, at the upper edge.
    const Node& ending() const { return last; }
    // A level of the tree or the ending; nullptr for an unknown codename.
    const Node* find(const std::string& codename) const;
    // In the player's language, or the nearest there is.
    Title title(const std::string& key, const std::string& lang) const;
    std::string label(const std::string& key, const std::string& lang) const;
    // What a language calls itself, or its code where nobody has said.
    std::string languageName(const std::string& code) const;
    const Best* best(const std::string& codename) const;

  private:
    void addNode(const Args& node);

    std::vector<Node> tree;
    Node last;
    std::map<std::string, std::map<std::string, Title>> titles;
    std::map<std::string, std::map<std::string, std::string>> labels;
    std::map<std::string, Best> records;
};

// The offered language nearest to what the system's locale or an option names, such as "pt_BR" for "pt_PT".
std::string nearestLanguage(const std::string& wanted, const std::vector<std::string>& offered);
