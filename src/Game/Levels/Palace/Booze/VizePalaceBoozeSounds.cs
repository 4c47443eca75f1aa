/*
 * Composes the fight's sounds from layered noises, under the names that PlayHere and the puppets'
 * SoundAt cues ask for. The names are matched as strings, so a changed key must be changed where
 * it is played as well.
 */
namespace Game;

/// <summary>Glass that rings, corks, and a good deal spilt.</summary>
internal static class VizePalaceBoozeSounds
{
    /// <summary>
    /// A key entered twice throws when the table is built, since this form of initializer calls
    /// Add. The intros' delays of 0.7, 0.95 and 1.2 s follow the puppets' late values of 0, 0.25
    /// and 0.5, each 0.1 s after the folded hold ends, so change them together.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "booze_tumbler_intro", PopUp(1047, "hrum hah!", 105).Late(.7f) },
        { "booze_martini_intro", PopUp(1319, "yoo-hoo!", 380).Late(.95f) },
        { "booze_decanter_intro", PopUp(1568, "haw haw", 150).Late(1.2f) },
        { "booze_fold", Noise.Whoosh(600, .12f).Softer(5).Then(Noise.Snap(800), -.02f).Softer(2) },

        // He folds his coaster, and draws breath.
        {
            "booze_tumbler_breath",
            Noise.Snap(1300).Echo(.1f, 1).Softer(2).With(Noise.SlideWhistle(240, 760, .5f).Softer(4))
                .With(Noise.Rattle(.8f, 7, 2600).Softer(5), .45f).Louder(2)
        },
        { "booze_tumbler_attack", Noise.Kazoo(130, .5f, 90, 1).Softer(3) },
        { "booze_tumbler_attack_spray", Noise.Whoosh(1700, .6f, 1).With(Noise.Splat(520, .4f).Softer(4)).Softer(2) },
        { "tumbler_death_vox", Cracked(1047).With(Noise.Mumble("hoh-blubbub", 100, .9f, 1), .1f).Softer(2) },

        { "booze_martini_attack", Noise.Pop(700).Softer(4).With(Noise.Mumble("ah-lay-oop!", 370, .6f), .2f).Softer(3) },
        { "martini_death_vox", Cracked(1319).With(Noise.Mumble("ooh-aaah", 400, .9f, 1), .1f).Softer(2) },
        { "booze_olive_attack", Noise.Kazoo(420, .5f, 760).Softer(6).Then(Noise.Pop(820, 1), .08f).Softer(4) },
        { "booze_olive_death", Noise.Splat(760, .2f).With(Noise.SlideWhistle(1500, 600, .3f).Softer(7)).Softer(4) },

        {
            "booze_decanter_attack",
            Noise.Mumble("hmmp", 140, .3f).Softer(4).With(Noise.Cork(300, 1), .36f).With(Noise.Whoosh(800, .5f), .45f)
        },
        { "booze_decanter_spray_down", Noise.SlideWhistle(1600, 450, .7f).Softer(6) },
        { "booze_decanter_splash", Noise.Splat(280, .55f, 1).Softer(2) },
        { "booze_decanter_death", Cracked(784).Softer(2) },
    };

    /// <summary>
    /// The word comes 0.4 s after the snap. For the tumbler that is 1.1 s into the intro, between
    /// the spring up and the bow.
    /// </summary>
    private static Noise PopUp(float ring, string word, float voice) =>
        Noise.Snap(1100).With(Noise.Bell(ring, .7f).Softer(4), .08f).With(Noise.Mumble(word, voice, .45f).Softer(2), .4f).Softer(5);

    /// <summary>
    /// Tumbler and martini break on the same ring as in their intros; the decanter's 784 is half
    /// its 1568, an octave lower.
    /// </summary>
    private static Noise Cracked(float ring) => Noise.Crack(2400, .4f, 1).With(Noise.Bell(ring, .8f, 1).Softer(4));
}
