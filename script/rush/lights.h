// The lights of the cars, which tell the player where a car is going or is about to go.
//
// A horizontal car is w wide; its cylinder fills the model's first two rows, the car itself the rows r - 1 and r.
// A vertical car's cylinder fills the columns c - 1 and c and is b high; the car itself fills the first two columns
// between the rows a and d.
#pragma once

#include <algorithm>
#include <array>

#include "models.h"

namespace rush {

enum Light { dark = 0, goesLeft = 1, goesRight = 2, outside = 3, mourning = 4, goesUp = 1, goesDown = 2 };

constexpr int CAR_PARK_WALL = 17;  // the column of its right wall

struct Lights : RushModels {
    // The horizontal cars come first: a vertical one may be about to drop because one of them is about to leave.
    void updateLights() {
        if (isPairPushed()) {
            lightPair();
        } else {
            svitVauto(hnede, 6, 22);
            svitVauto(zlute, 4, 19);
        }
        for (const auto& [car, w, r] : horizontalCars())
            if (car != hnede && car != zlute) svitVauto(car, w, r);
        svitNauto(ruzove, 20, 9, 6);
        svitNauto(sede, 16, 7, 22);
        svitNauto(cerne, 15, 7, 2);
        svitNauto(zelene, 19, 9, 22);
    }

  private:
    struct HorizontalCar {
        Model* car;
        int w, r;
    };
    std::array<HorizontalCar, 7> horizontalCars() const {
        return {{{hnede, 6, 22},
                 {zlute, 4, 19},
                 {cervene, 4, 17},
                 {cyan, 6, 14},
                 {fialove, 4, 16},
                 {modre, 4, 18},
                 {oranzove, 4, 15}}};
    }

    // Every block is two cells thick: the cell x, y and the one below it, or the one right of it.
    bool isSideFree(int x, int y) { return isWater(x, y) && isWater(x, y + 1); }
    bool isEndFree(int x, int y) { return isWater(x, y) && isWater(x + 1, y); }
    // Beside both blocks of a horizontal car.
    bool isColumnFree(int x, int y, int r) { return isSideFree(x, y) && isSideFree(x, y + r - 1); }

    bool isHeLeftOf(const Model* car) const { return big->Y == car->Y && big->X + 4 == car->X && !big->isLeft(); }
    bool isSheRightOf(const Model* car, int w) const {
        const int x = car->X, y = car->Y;
        return small->X == x + w && (small->Y == y || small->Y == y + 1) && small->isLeft();
    }

    void svitVauto(Model* car, int w, int r) {
        car->afaze = horizontalLight(car, w, r);
        if (small->dir != dir_up) car->updateAnim();
    }

    Light horizontalLight(const Model* car, int w, int r) {
        const int x = car->X, y = car->Y;
        if (car == cervene && !(small->isAlive() && big->isAlive())) return mourning;
        if (x > CAR_PARK_WALL) return outside;
        if (car->dir == dir_right || (isHeLeftOf(car) && isColumnFree(x + w, y, r))) return goesRight;
        if (car->dir == dir_left || (isSheRightOf(car, w) && isColumnFree(x - 1, y, r))) return goesLeft;
        return dark;
    }

    // The yellow car and the brown one share a row. Bumper to bumper, each pushes the other along.
    bool isPairPushed() const {
        return hnede->X == zlute->X + 4 && !hnede->isMoving() && !zlute->isMoving() &&
               (isHeLeftOf(zlute) || isSheRightOf(hnede, 6));
    }

    void lightPair() {
        const int zX = zlute->X, zY = zlute->Y, hX = hnede->X, hY = hnede->Y;
        const Light light = isColumnFree(zX - 1, zY, 19) && isSideFree(hX - 1, hY)   ? goesLeft
                            : isColumnFree(hX + 6, hY, 22) && isSideFree(zX + 4, zY) ? goesRight
                                                                                     : dark;
        for (Model* car : {hnede, zlute}) car->showPhase(light);
    }

    // Whether a horizontal car in row y shows light k: going right with its left end at x, or going left with its
    // right end at x + 3.
    bool svitiauto(int x, int y, Light k) const {
        return std::ranges::any_of(horizontalCars(), [&](const HorizontalCar& one) {
            const auto& [car, w, r] = one;
            return car->afaze == k && isAt(car, k == goesRight ? x : x + 4 - w, y - r + 1);
        });
    }

    void svitNauto(Model* car, int c, int b, int a) {
        svitDauto(car, c, b, a + 14 - b);
        const int x = car->X, y = car->Y;
        if (car->dir == dir_up || (canSheLift(x + c, y + b) && isEndFree(x + c - 1, y - 1) && isEndFree(x, y + a)))
            car->afaze = goesUp;
        car->updateAnim();
    }

    void svitDauto(Model* car, int c, int b, int d) {
        const int x = car->X, y = car->Y;
        const auto nothingHoldsIt = [&] { return isEndFree(x + c - 1, y + b) && isGivingWay(x, y + d); };
        const auto sheIsAtThePad = [&] {
            return isAt(small, x + c - 5, y + b) && !small->isLeft() && isEndFree(x, y + d);
        };
        const bool isPushing = small->dir == dir_left || big->dir == dir_right;
        car->afaze = car->dir == dir_down || (!isPushing && (nothingHoldsIt() || sheIsAtThePad())) ? goesDown : dark;
    }

    // The two cells under a vertical car are free, or one is and the car in the other is about to drive off.
    bool isGivingWay(int x, int y) {
        if (isWater(x, y)) return isWater(x + 1, y) || svitiauto(x + 1, y, goesRight);
        return isWater(x + 1, y) && svitiauto(x - 3, y, goesLeft);
    }

    // x, y is the cell under a cylinder's right half. She lifts the cylinder itself, or the right end of its pad
    // when that has been pushed one cell or two to the right.
    bool canSheLift(int x, int y) {
        if (small->Y == y) return small->X == x - 1 || small->X == x;
        if (isAt(small, x + 1, y + 1)) return !isWater(x, y + 1) && !isWater(x - 1, y);
        return isAt(small, x + 2, y + 1) && isWater(x - 1, y) && !isWater(x, y);
    }
};

}  // namespace rush
