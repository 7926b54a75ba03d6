#pragma once

// Many on a chapter's field, for as long as the battle is measured.
struct Crowd {
    // Who don't fall.
    static void SeatNineHeroes();
    // Replaces the monsters that have fallen.
    static void FillField(int monsters);
};
