/*
 * Maps the keys that the forest's actors play to noises put together in code, with no recordings
 * involved. ForestScene hands the table to OnCourse together with the course and the music. Actors
 * ask by plain string, as the flower grunt does with level_flowergrunt_death, so a key renamed
 * here must be renamed at its callers too, and the compiler won't notice a mismatch.
 */
namespace Game;

/// <summary>Dry things: rustling, pods that pop, seeds in a tin, and small cross voices.</summary>
internal static class ForestSounds
{
    /// <summary>
    /// Calls chain from the left, so a Softer inside With touches only the layer being added, while
    /// one after it touches everything mixed so far. In level_blobrunner the rattle passes through
    /// Softer(4) and then Softer(11), the mumble only through the 11. Keys must be unique: the
    /// initializer adds them one by one, and a repeated key throws when the class is first used.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_blobrunner", Noise.Rattle(.4f, 5, 2600).Softer(4).With(Noise.Mumble("huh huh", 190, .35f)).Softer(11).Variety(3) },
        { "level_frogs_tall_firefly_death", Noise.Snap(2200).With(Noise.Rattle(.4f, 4, 3000).Softer(3)).With(Sigh(330)).Softer(5) },
        { "level_blobrunner_reform", Noise.Rattle(.9f, 9, 2800).With(Noise.SlideWhistle(260, 700, .5f).Softer(2), .45f).Softer(9) },

        { "level_flowergrunt", Noise.Mumble("hup hup!", 360, .35f, .8f).Softer(11).Variety(3) },
        { "level_flowergrunt_float", Noise.SlideWhistle(1400, 800, .9f, .2f).Softer(13) },
        { "level_flowergrunt_land", Noise.Coconut(600).With(Noise.Mumble("hah!", 380, .2f, 1), .2f).Softer(8) },
        { "level_flowergrunt_death", Noise.Pop(700, 1).With(Noise.Mumble("ooh!", 440, .25f, 1).Softer(3)).Softer(4).Variety(3) },

        { "level_mushroom_emerge", Noise.Cork(300).Then(Noise.SlideWhistle(300, 620, .4f).Softer(7), .1f).Softer(6) },
        { "level_mushroom_shoot", Noise.Pop(420, 1).With(Noise.Whoosh(1500, .18f).Softer(5)).Softer(3) },
        { "level_mermaid_turtle_shell_pop", Noise.Cork(340, 1).With(Noise.Splat(600, .2f).Softer(4)).With(Sigh(280), .05f).Softer(3) },

        {
            "level_forestlobber_shoot",
            Noise.Mumble("ah-aah", 230, .5f, .8f).Softer(5).With(Noise.Rattle(.3f, 4, 3800).Softer(8), .2f).With(Noise.Cork(260, 1), .56f)
                .Softer(3)
        },
        { "level_lobber_projectile_explosion", Noise.Crack(1300, .18f, .8f).With(Noise.Rattle(.25f, 3, 4200).Softer(5), .03f).Softer(4) },

        { "level_chomper_peek", Noise.Rattle(.35f, 4, 1500).With(Noise.Mumble("nyum", 260, .25f).Softer(2)).Softer(11) },
        { "level_chomper_up", Noise.Boing(150, .3f).Softer(4).With(Noise.SlideWhistle(350, 950, .35f).Softer(5)).Softer(5) },
        { "level_chomper_bite", Noise.Snap(1300, 1).With(Noise.WoodBlock(620, 1)).Softer(4).Late(.47f) },

        { "level_acorn_fly", Noise.Ratchet(1, 900, .9f).Softer(17) },
        { "level_acorn_drop", Noise.Snap(2100).Softer(3).With(Noise.SlideWhistle(2600, 1300, .6f).Softer(4), .05f).Softer(6) },
        { "level_frogs_tall_spit_shoot", Noise.Pop(380, 1).With(Noise.Crack(1500, .12f).Softer(5)).Softer(3).Variety(3) },
        { "level_acorn_maker_idle", Noise.Ratchet(.7f, 600, .3f).Softer(14) },
        { "level_acorn_maker_grunt", Noise.Mumble("hnnnuh!", 105, .45f, 1).Softer(3).With(Noise.Cork(200, 1), .45f).Softer(2) },
        {
            "level_acorn_maker_death",
            Noise.Crack(500, .6f, 1).With(Noise.Mumble("tim-buuur", 100, .9f, 1), .1f).With(Noise.Thud(60, .4f, 1), 1.05f).Softer(2)
        },
    };

    /// <summary>
    /// Passes Kazoo the pitch and its half, an octave below: 330 gives 165, 280 gives 140. Its own
    /// Softer(7) comes before whatever the caller's chain applies to the whole mix.
    /// </summary>
    private static Noise Sigh(float pitch) => Noise.Kazoo(pitch, .25f, pitch / 2).Softer(7);
}
