// Bore jokes: what the fish say to each other when the player leaves them idle for long.
#pragma once

#include <functional>
#include <string>
#include <vector>

class Level;

class BoreJokes {
  public:
    explicit BoreJokes(Level& level);

    void insertBoreJoke(std::function<void()> joke);
    void stdBoreJokeLoad();
    void stdBoreJoke();

  private:
    bool boredUnits();
    bool wasUsedRecently(int joke) const;
    void rememberUsed(int joke);
    void selectJoke(int joke);

    void neverGettingOut();
    void ideas();
    void playersTurn();
    void nothingHappens();
    void callingThePlayer();
    void passingTime();

    Level& level;
    std::vector<std::function<void()>> boredDialogTable;
    std::vector<int> usedJokes;  // the jokes drawn last
    int usedJokesCapacity = 3;
    int peek = -1;        // the slot of usedJokes written last
    int boredRate = 0;    // cycles in a row in which every fish rested
    double delayForJoke;  // how many of them it takes; grows with every joke
};
