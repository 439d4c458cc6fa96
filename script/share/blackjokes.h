// Death remarks: what the survivor says, how often a restart is suggested, and the restart of its own accord in
// the final levels. The deeper the level lies in the world map, the less is said.
#pragma once

class Level;

class BlackJokes {
  public:
    explicit BlackJokes(Level& level) : level(level) {}

    void stdBlackJokeLoad();
    void stdBlackJoke();

  private:
    enum Kind { hzadna, hbezna, hzertik, hmiluji, hzahrobni, hobe, hauto };
    struct Remark {
        Kind kind = hzadna;
        bool hlrestart = false;  // a restart is suggested as well
    };

    Remark decide();
    Remark survivorsRemark(int depth);
    void smallSpeaks(Kind kind);
    void bigSpeaks(Kind kind);
    void bothSpeak();
    void suggestRestart();
    void countDownToRestart();

    Level& level;
    int alive_time = 0;      // the last cycle in which both fish were alive
    int PoslSmrtVelke = -1;  // the last remark on the big fish's death: a line's number, or one of those below
    int PoslSmrtMale = -1;   // likewise on the small fish's death
    bool PoslSmrtObou = false;
    bool autoRestart = false;
    int restartCountDown = 0;
};
