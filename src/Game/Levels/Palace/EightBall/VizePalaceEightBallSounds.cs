/*
 * Makes the fight's noises in code and files them under the names by which they are asked for. The
 * puppet's SoundAt cues give such names as plain strings, so a key they use can't be changed here
 * alone.
 */
namespace Game;

/// <summary>Chalk, ivory, and a voice from inside a hollow ball.</summary>
internal static class VizePalaceEightBallSounds
{
    private const float Voice = 92;

    /// <summary>
    /// In the intro the two scrapes come in at .55 and .8, inside the 0.5 to 1.05 stretch where the
    /// script sways the chalking hand.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "vize_palace_eight_ball_eight_intro",
            Noise.Mumble("huh?", Voice, .3f, .9f)
                .With(Noise.Scrape(1500, .14f).Softer(5), .55f).With(Noise.Scrape(1700, .14f).Softer(5), .8f)
        },
        { "vize_palace_eight_ball_intro", Noise.Mumble("mai-brayk!", Voice, .7f, .7f).Echo(.06f, 2) },
        { "vize_palace_eight_ball_roll", Noise.Scrape(110, 2.4f, .2f).Softer(14) },
        { "vize_palace_eight_ball_attack_start", Noise.Scrape(1400, .3f).Softer(4).Then(Noise.Kazoo(110, .75f, 250)).Louder(2) },
        { "vize_palace_eight_ball_eight_attack_fire", Noise.WoodBlock(1500, 1).With(Noise.Cork(260, 1)).With(Noise.Whoosh(800).Softer(6)) },
        { "vize_palace_eight_ball_attack_end", Noise.Mumble("heh-heh", Voice, .35f).Softer(6) },
        {
            "vize_palace_eight_ball_attack_death_loop",
            Noise.Mumble("ooh-ouh", Voice, .7f, 1).With(Noise.Rattle(.5f, 3, 900)).Loop(1, 3).Softer(2)
        },
        { "vize_palace_eight_ball_drop", Noise.SlideWhistle(1500, 620, .75f, .3f).Softer(7) },
        { "vize_palace_eight_ball_clack", Noise.Coconut(760, .8f).With(Noise.Thud(120, .14f).Softer(3)).Softer(5) },
    };
}
