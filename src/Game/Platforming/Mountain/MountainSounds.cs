/*
 * Puts together the sounds of the mountain stage from Noise calls and files them under the names
 * that the animations ask for. MountainWallPuppet, for one, asks for the wall's spawn, its attack
 * and the bounce of its oil through SoundAt, so a key renamed here must be renamed there too. An
 * entry starts from one noise, may join others to it by With, and may then change the loudness,
 * echo or variety of the result. The table is filled once, by the static initialiser, and is read
 * by name from then on.
 */
namespace Game;

/// <summary>Stone, rope and cowbells, and an echo on whatever is loud.</summary>
internal static class MountainSounds
{
    /// <summary>
    /// The place of a call in the chain matters. Softer inside the brackets of With lowers that one
    /// part, while Softer after them lowers all that was joined so far: in castle_generic_death the
    /// whistle is taken down by 4 and then, together with the pop, by 3. Likewise the voice in
    /// castle_giant_rock_chase_death echoes, but its thud and explosion do not. The cork in
    /// castle_mountain_wall_attack is joined at .52, just before the wall shoots at 0.54 and 0.56,
    /// so move these numbers together. A key entered twice throws while the table is being filled,
    /// and then no sound here can be reached.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "castle_imp_spawn", Noise.Mumble("yo-lo-lee!", 400, .5f, .9f).Echo(.16f, 2, 11).Softer(7).Variety(3) },
        { "castle_imp_land", Noise.Coconut(620).With(Noise.Coconut(500), .07f).Softer(6) },
        { "castle_generic_death_honk", Noise.Kazoo(330, .25f, 190, 1).With(Noise.Pop(600, 1)).Softer(4).Variety(3) },
        { "castle_generic_death", Noise.Pop(420, 1).With(Noise.SlideWhistle(2100, 900, .3f).Softer(4)).Softer(3) },

        { "castle_miner_spawn", Noise.Ratchet(.8f, 1100, .2f).With(Noise.SlideWhistle(1500, 700, .7f).Softer(5)).Softer(6) },
        { "castle_miner_throw", Noise.Mumble("hnn-hup!", 260, .55f, 1).With(Noise.Whoosh(1100, .3f, 1), .55f).Softer(4) },
        { "castle_miner_catch_pick", Noise.WoodBlock(700).With(Noise.Bell(2400, .25f, 1).Softer(7)).Softer(6) },

        { "castle_rock_lion_breath", Noise.Whoosh(500, .8f, .1f).With(Noise.SlideWhistle(240, 520, .75f).Softer(8)).Softer(7) },
        { "castle_rock_lion_roar", Noise.Mumble("whooooo", 115, 1.6f, 1).Softer(3).With(Noise.Whoosh(700, 2.1f, .9f)).Softer(4) },
        { "castle_rock_lion_death", Noise.Crack(700, .35f, 1).With(Noise.Mumble("mew?", 520, .35f).Softer(3), .3f).Softer(2) },

        { "castle_flamer_loop", Noise.Crackle(2, 1).Softer(12) },
        { "castle_scales_tip_up", Noise.Scrape(900, .7f, .2f).Softer(14) },
        { "castle_scales_tip_down", Noise.Ratchet(.8f, 1900, .2f).Softer(13) },
        { "castle_platforms_rise", Noise.Bell(620, .7f, 1).With(Noise.Scrape(160, 1.3f, .9f).Softer(2), .15f).Softer(2) },

        {
            "castle_mountain_wall_spawn",
            Noise.Scrape(200, .4f, 1).With(Noise.Mumble("halt!", 125, .4f, 1), .25f).Echo(.2f, 2, 10).Louder(3)
        },
        { "castle_mountain_wall_attack", Noise.Mumble("hrrrm", 110, .45f).Softer(4).With(Noise.Cork(240, 1), .52f).Softer(2) },
        { "castle_mountain_wall_oil_bounce", Noise.Splat(520, .14f).With(Noise.Boing(190, .2f).Softer(5)).Softer(9).Variety(3) },
        {
            "castle_mountain_wall_death",
            Noise.Crack(450, .6f, 1).With(Noise.Mumble("oh nooo", 120, 1.1f, 1), .2f).With(Noise.Explosion(55, 1.4f), 1.3f).Softer(2)
        },

        { "castle_giant_head_peer", Noise.Mumble("hmmm?", 78, .9f).Echo(.25f, 2, 10).Softer(5) },
        { "castle_giant_startle", Noise.Mumble("hoo-aah!", 82, .9f, 1).Echo(.25f, 3, 9).Louder(4) },
        { "castle_giant_rock_throw_appear", Noise.Scrape(130, .6f, 1).With(Noise.Mumble("hnnng", 74, .6f, 1)).Louder(2) },
        { "castle_giant_rock_throw", Noise.Whoosh(380, .5f, 1).With(Noise.SlideWhistle(1500, 450, 1.1f).Softer(7), .7f).Softer(2) },
        { "castle_giant_rock_smash", Noise.Thud(70, .3f, 1).With(Noise.Crack(650, .35f, 1).Softer(2)).Softer(3).Variety(3) },
        { "castle_giant_rock_chase_footstep", Noise.Thud(52, .45f, 1).With(Noise.Rattle(.25f, 2, 1500).Softer(12), .05f).Softer(2) },
        {
            "castle_giant_rock_chase_death",
            Noise.Thud(80, .3f, 1).With(Noise.Mumble("oh oh yo-lo-loooo", 105, 1.7f, 1).Echo(.25f, 2, 10), .15f)
                .With(Noise.Explosion(45, 1.3f), 2).Softer(2)
        },

        {
            "castle_lift_start",
            Noise.Bell(1250, .5f, 1).With(Noise.Bell(1250, .6f, 1), .2f).With(Noise.Ratchet(.7f, 600, 1), .25f).Softer(2)
        },
        { "castle_lift_loop", Noise.WoodBlock(330, .2f).With(Noise.Ratchet(.25f, 800, .1f).Softer(5), .12f).Loop(.5f).Softer(15) },
        { "castle_lift_end", Noise.Thud(75, .35f, 1).With(Noise.Bell(1250, .9f, 1).Softer(3), .2f).Softer(2) },

        { "castle_dragon_spawn", Noise.Rattle(.7f, 5, 1500, .3f).Softer(10) },
        { "castle_dragon_breath", Noise.Mumble("ah-aah", 420, .5f, .8f).Softer(8) },
        { "castle_dragon_attack", Noise.Pop(340, 1).With(Noise.Whoosh(1300, .3f, 1)).Softer(4) },
        { "castle_dragon_death", Noise.Rattle(.2f, 2, 2400).With(Noise.Kazoo(560, .22f, 300).Softer(4)).Softer(7) },

        { "castle_mudman_small_spawn", Noise.Splat(200, .4f).With(Noise.Mumble("blub blub", 95, .6f), .4f).Softer(5) },
        { "castle_mudman_large_spawn", Noise.Splat(420, .25f).With(Noise.Mumble("blib blib", 280, .45f), .4f).Softer(7) },
        { "castle_mudman_large_death", Noise.Splat(230, .45f, 1).Softer(2) },
        { "castle_mudman_small_death", Noise.Splat(520, .25f, 1).Softer(4) },
    };
}
