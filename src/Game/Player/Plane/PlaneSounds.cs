/*
 * Maps the names that game code plays to noises put together from simple ones, in two tables: All
 * for the common sounds and Super for those of the super. Both are filled when the class is
 * initialised. The names have to match the strings in the play calls: AbstractPlaneSuper plays
 * player_super_beam_start, PlaneSuperBomb loops and stops player_plane_bomb_ticktock_loop, and the
 * apples of PlaneWeaponBomb play plane_shmup_bomb_fire and plane_shmup_bomb_explosion. One entry
 * of Super is taken from SuperSounds.All, so without that key the lookup throws during
 * initialisation and neither table can be used.
 */
namespace Game;

/// <summary>Paper, a rubber band and a comb: the aeroplanes. What is heard all the time is very soft.</summary>
internal static class PlaneSounds
{
    // A seed leaves every sixth step.
    private const float SeedBeat = 6 / 60f;

    /// <summary>
    /// A Softer inside the brackets of With or Then touches only the noise added there, while one
    /// at the end of the chain touches the whole mix, so moving it changes the balance. Entries go
    /// in through Add, so a name given twice throws instead of replacing the first. Both fire loops
    /// use SeedBeat, 6 / 60f = 0.1 seconds; without the f it would be a division of whole numbers
    /// and give 0.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "player_plane_engine", Noise.Drone(96, 1, .35f).Softer(19) },
        { "player_plane_intro", Noise.Ratchet(.2f, 1500, 1).Softer(6).Then(Noise.Whoosh(700, .6f, .8f)).Softer(4) },
        {
            "player_plane_hit",
            Noise.Crack(1900, .16f, 1).With(Noise.Thud(130, .2f, 1)).With(Noise.Mumble("ow!", 330, .24f), .03f).Louder(4)
        },
        { "player_plane_shrink", Noise.Snap(2400, .3f).Softer(6).With(Noise.SlideWhistle(700, 1700, .14f)).Softer(8) },
        { "player_plane_expand", Noise.SlideWhistle(1400, 600, .11f).Then(Noise.Pop(430), -.03f).Softer(8) },
        { "player_plane_parry", Noise.Whoosh(1300, .26f, 1).With(Noise.Kazoo(330, .2f, 560).Softer(9)).Softer(1) },
        { "player_plane_stone", Noise.Scrape(340, .3f, 1).Then(Noise.Thud(80, .3f, 1), -.05f) },
        { "player_plane_stone_shake", Noise.Coconut(640, 1).With(Noise.Rattle(.1f, 1).Softer(6)).Softer(6).Variety(4) },
        { "player_plane_stone_breakout", Noise.Crack(700, .4f, 1).With(Noise.Mumble("hah!", 380, .2f).Softer(3), .08f) },

        { "player_plane_weapon_fire_loop_brimble", Noise.Cork(700, .1f).Loop(SeedBeat, 24).Softer(15) },
        { "player_plane_weapon_fire_loop_tolvar", Noise.Cork(880, .1f).Loop(SeedBeat, 24).Softer(15) },
        { "player_plane_weapon_fire_loop_end_brimble", Noise.Pop(1150, .2f).Softer(14).Variety(4) },
        { "player_plane_weapon_fire_loop_end_tolvar", Noise.Pop(1400, .2f).Softer(14).Variety(4) },
        { "player_plane_weapon_laser_fire", Noise.Bell(2640, .12f, .3f).Softer(9).Variety(4) },
        { "plane_shmup_bomb_fire", Noise.Cork(300, .2f).With(Noise.SlideWhistle(1300, 700, .35f, .2f).Softer(10), .08f).Softer(7) },
        { "plane_shmup_bomb_explosion", Noise.Splat(380, .28f, 1).With(Noise.Thud(100, .2f, 1)).Softer(4).Variety(4) },

        { "player_plane_weapon_special_fire", Noise.Ratchet(.2f, 1100, 1).With(Noise.Kazoo(220, .22f, 480).Softer(3)).Softer(2) },
        { "player_plane_up_ex", Noise.SlideWhistle(500, 1300, .2f).Softer(8) },
        { "player_plane_up_ex_end", Noise.Cork(260, .6f).With(Noise.Whoosh(700, .4f, 1)).Softer(2) },
        { "player_plane_weapon_ex_chomp", Noise.Coconut(430, 1).With(Noise.Mumble("nom", 190, .12f).Softer(3), .02f).Variety(4).Softer(6) },
        { "player_plane_weapon_ex_sting", Noise.Kazoo(620, .1f, 900, 1).With(Noise.Snap(), .06f).Softer(7).Variety(4) },
    };

    /// <summary>Heard over the fight, which is turned down for it.</summary>
    public static readonly Dictionary<string, Noise> Super = new()
    {
        { "player_super_beam_start", SuperSounds.All["player_super_beam_start"] },
        { "player_plane_bomb_ticktock_loop", Noise.WoodBlock(1150).With(Noise.WoodBlock(860), .19f).Loop(.38f, 4).Softer(5) },
        {
            "player_plane_bomb_explosion",
            Noise.Explosion(55, 1.1f, 1).With(Noise.Cymbal(1.2f, 420, 1).Softer(6)).With(Noise.Rattle(.6f, 7).Softer(7), .5f).Louder(3)
        },
        { "player_plane_bomb_laugh", Noise.Mumble("hi hi hi hii!", 400, .6f, .8f).Softer(2) },
    };
}
