/*
 * Names ids of the sound table. SoundMgr::Play casts an enumerator to int and looks up the row
 * with that id, so the numbers have to agree with the table. The other way, from text to
 * enumerator, is taken for the sounds that skill, bullet and monster rows name. The enum and the
 * described list below it must therefore change together.
 */
#pragma once

#include <boost/describe/enum.hpp>

namespace OrbFramework {

// The rows of the sound table that code and other tables ask for by name; the clips are named alike.
enum class SDEnum {
    sfx_bgm_battle = 0,
    sfx_bgm_main = 1,
    sfx_bgm_login = 2,
    sfx_ui_button = 3,
    sfx_ui_open = 4,
    sfx_ui_close = 5,
    sfx_ui_get_resource = 6,
    sfx_ui_get_item = 7,
    sfx_ui_level_up = 8,
    sfx_ui_lottery_reward = 9,
    sfx_ui_eliminate = 10,
    sfx_ui_open_box = 11,
    sfx_ui_teleport = 12,
    sfx_ui_lottery_start = 13,
    sfx_skill_melee_attack_1 = 14,
    sfx_skill_melee_attack_2 = 15,
    sfx_skill_arrow = 16,
    sfx_skill_arrow_hit = 17,
    sfx_skill_monster_attack = 18,
    sfx_battle_move = 19,
    sfx_battle_die_1 = 20,
    sfx_battle_die_2 = 21,
    sfx_skill_add_buff = 22,
    sfx_skill_cmzj = 23,
    sfx_skill_explosion = 24,
    sfx_skill_hyfb = 25,
    sfx_skill_hz = 26,
    sfx_skill_lycj = 27,
    sfx_skill_nj = 28,
    sfx_skill_shxw = 29,
    sfx_skill_sl = 30,
    sfx_skill_slj = 31,
    sfx_skill_tyhz = 32,
    sfx_skill_zyzf = 33,
    // The numbers leap from 33 to 38 here, so a value can't be found by counting lines. Ids 34 to
    // 37 have no enumerator and can be asked for only as plain integers.
    sfx_skill_sizzle = 38,
    sfx_skill_beam = 39,
    sfx_skill_cracker = 40,
    sfx_skill_petal = 41,
    sfx_skill_omen = 42,
    sfx_ui_gate = 43,
    sfx_battle_win = 44,
    sfx_battle_lose = 45,
    sfx_ui_get_resource_2 = 46,
    sfx_ui_get_resource_3 = 47,
    sfx_ui_get_resource_4 = 48,
    sfx_ui_get_resource_5 = 49,
    sfx_ui_cloud = 50
};
// Boost.Describe knows just the enumerators listed here. One that is added above but left out of
// this list still compiles and plays through its enumerator, yet reflection can't find it by name.
BOOST_DESCRIBE_ENUM(SDEnum, sfx_bgm_battle, sfx_bgm_main, sfx_bgm_login, sfx_ui_button, sfx_ui_open, sfx_ui_close,
                    sfx_ui_get_resource, sfx_ui_get_item, sfx_ui_level_up, sfx_ui_lottery_reward, sfx_ui_eliminate,
                    sfx_ui_open_box, sfx_ui_teleport, sfx_ui_lottery_start, sfx_skill_melee_attack_1,
                    sfx_skill_melee_attack_2, sfx_skill_arrow, sfx_skill_arrow_hit, sfx_skill_monster_attack,
                    sfx_battle_move, sfx_battle_die_1, sfx_battle_die_2, sfx_skill_add_buff, sfx_skill_cmzj,
                    sfx_skill_explosion, sfx_skill_hyfb, sfx_skill_hz, sfx_skill_lycj, sfx_skill_nj, sfx_skill_shxw,
                    sfx_skill_sl, sfx_skill_slj, sfx_skill_tyhz, sfx_skill_zyzf, sfx_skill_sizzle, sfx_skill_beam,
                    sfx_skill_cracker, sfx_skill_petal, sfx_skill_omen, sfx_ui_gate, sfx_battle_win, sfx_battle_lose,
                    sfx_ui_get_resource_2, sfx_ui_get_resource_3, sfx_ui_get_resource_4, sfx_ui_get_resource_5,
                    sfx_ui_cloud)

}
