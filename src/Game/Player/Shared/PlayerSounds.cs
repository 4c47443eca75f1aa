/*
 * Names the sounds of the heroes and describes each as a mix of small noises, so that a player's
 * code needs to know only the name. An entry starts from one noise, may layer or chain others with
 * With and Then, and is then made softer or louder. PlayerStatsManager chooses among them by
 * state: a parry plays the full variant when the meter has reached its maximum, and player_die is
 * followed half a second later by the scratch.
 */
namespace Game;

/// <summary>The heroes on foot, and what happens to them in either kind of fight. Often heard ones are soft and short.</summary>
internal static class PlayerSounds
{
    /// <summary>
    /// Built once, when the class is first used. The initializer calls Add for each entry, so a
    /// name given twice throws there and takes the whole table with it. Where a Softer stands
    /// matters: inside the brackets of With it touches that layer alone, at the end of the chain it
    /// follows the finished mix. In player_jump the whistle is therefore softened by 5 and then
    /// again by 8 with the rest. The cracks sink from 1500 to 780 and lengthen from .14 to .42 as
    /// their level rises.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "player_jump", Noise.Whoosh(800, .14f, .9f).With(Noise.SlideWhistle(420, 760, .12f).Softer(5)).Softer(8) },
        { "player_dash", Noise.Whoosh(1500, .26f, .9f).With(Noise.Snap().Softer(8)).Softer(4) },
        { "player_grounded", Noise.Thud(150, .09f, .3f).With(Noise.Coconut(380).Softer(6), .012f).Softer(8) },
        { "player_hit", Noise.Thud(130, .2f, 1).With(Noise.WoodBlock(520).Softer(4)).With(Noise.Mumble("ow!", 330, .24f), .03f).Louder(6) },
        { "player_parry", Noise.Snap(1500, 1).With(Noise.Bell(1760, .7f, .7f)).With(Noise.Pop(700), .05f).Louder(4) },
        { "player_parry_axe", Noise.Whoosh(1100, .22f, 1).Then(Noise.Bell(830, .5f, 1), -.09f).Louder(4) },
        { "player_ex_forward_ground", Noise.Cork(300, .2f).With(Noise.Kazoo(240, .3f, 520)).With(Noise.Whoosh(700, .4f, 1)).Softer(3) },
        { "player_super_empty", Noise.Snap(900, .2f).With(Noise.Mumble("uh", 300, .12f, .2f).Softer(4), .06f).Softer(3) },
        { "player_weapon_switch", Noise.Coconut(700, .3f).With(Noise.Ratchet(.07f, 1500, 1).Softer(4), .05f).Softer(4) },
        { "player_powerup", Noise.SlideWhistle(450, 1350, .45f).Then(Noise.Bell(2100, .8f, .6f).Softer(4), -.04f).Softer(4) },
        { "player_scared_intro", Noise.Ratchet(.7f, 1900, 1).Softer(4).With(Noise.Mumble("uu-uuh?", 380, .8f, 1), .1f) },

        { "player_damage_crack_level1", Noise.Crack(1500, .14f, .2f).Louder(4) },
        { "player_damage_crack_level2", Noise.Crack(1250, .2f, .4f).Louder(4) },
        { "player_damage_crack_level3", Noise.Crack(1000, .3f, .7f).Louder(4) },
        { "player_damage_crack_level4", Noise.Crack(780, .42f, 1).With(Noise.Bell(620, .6f, .3f).Softer(8)).Louder(6) },
        {
            "player_die",
            Noise.Mumble("ooh!", 420, .3f).Then(Noise.SlideWhistle(1200, 260, .6f), -.05f).Then(Noise.Splat(300, .2f)).Louder(4)
        },
        { "player_die_vinylscratch", Noise.Scratch(.5f) },
        { "player_revive", Noise.Pop(480, 1).Then(Noise.SlideWhistle(380, 1500, .35f)).Then(Noise.Bell(1980, .8f)) },
        { "player_revive_thank_you", Noise.Mumble("tenk yuu!", 360, .55f) },
        { "player_parry_power_up", Noise.Bell(1175, .35f, .8f).With(Noise.Bell(1760, .5f, .8f), .08f).Softer(5) },
        {
            "player_parry_power_up_full",
            Noise.Bell(1175, .35f, .8f)
                .With(Noise.Bell(1480, .35f, .8f), .07f).With(Noise.Bell(2350, 1, .8f), .14f)
                .With(Noise.Cymbal(.8f, 420, .2f).Softer(10), .14f).Louder(1)
        },

        { "player_shoot_hit_brimble", Noise.Coconut(950, .3f).Softer(13).Variety(6) },
        { "player_weapon_peashot_miss", Noise.WoodBlock(1500, .2f).Softer(14).Variety(6) },
        { "player_ex_impact_hit", Noise.Splat(520, .2f, 1).With(Noise.Thud(110, .22f, 1)).Softer(3) },

        // A pea leaves every eighth step.
        { "player_default_fire_start", Noise.Cork(620, .1f).Softer(11) },
        { "player_default_fire_loop", Noise.Pop(620).With(Noise.Whoosh(1700, .07f, 1).Softer(9)).Loop(8 / 60f, 24).Softer(15) },
        { "player_default_fire_loop_p2", Noise.Pop(820).With(Noise.Whoosh(2100, .07f, 1).Softer(9)).Loop(8 / 60f, 24).Softer(15) },
    };
}
