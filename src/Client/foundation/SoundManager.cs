/*
 * Builds the scene object that carries the game's Sound component and fills in the names it works
 * with: music, effects, and two smaller groups picked out of the effects. Nothing is played or
 * loaded here, and every call makes a new object with lists of its own.
 */
using Zel.Engine;

namespace Zel;

/// <summary>The object that plays all sounds, with the list of what there is.</summary>
internal static class SoundManager
{
    [Template(Sound.Template)]
    public static SceneObject Create() => new()
    {
        Components =
        {
            new Sound
            {
                // Names are plain strings that the compiler can't check against each other. Those
                // in VariedEffects and Fanfares all stand in senameList too, so renaming
                // "62_goal", for instance, means changing it in both places.
                bgmnameList =
                [
                    "02_shiai_tyu", "03_shiai_jyunbi", "04_tujyou", "05_syouri", "06_haiboku", "07_draw", "10_gatya", "60_title",
                    "61_present",
                ],
                senameList =
                [
                    "08_levelup", "11_syoukaku", "13_button", "15_popup_tuujyou", "16_popup_error", "17_gamen", "20_kansei_sippai",
                    "21_boal_touch", "22_shoot", "23_countdown", "24_start", "25_miss", "26_suuti", "30_excellent", "31_good",
                    "32_ball_kick_L", "33_clap_S", "34_clap_L", "37_goal_S", "38_goal_L", "39_kansei_sippai_L", "62_goal",
                    "63_whistle_S", "64_whistle_L", "65_whistle_end", "67_panel_in", "69_coin", "70_star", "75_reel_spin",
                    "76_reel_stop", "77_notification", "78_stamp", "79_net", "80_post", "81_save", "82_crowd_S", "83_crowd_L",
                    "84_chant_L",
                ],
                VariedEffects = ["21_boal_touch", "22_shoot", "32_ball_kick_L"],
                Fanfares = ["08_levelup", "11_syoukaku", "62_goal"],
            },
        },
    };
}
