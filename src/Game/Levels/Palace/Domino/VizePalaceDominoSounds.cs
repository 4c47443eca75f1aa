/*
 * Builds the sounds of the domino fight out of simple noises. The scene hands All to the level,
 * and the puppets ask for entries by key, so a key must match the string given to SoundAt to the
 * letter.
 */
namespace Game;

/// <summary>Bone on bone, creaking rope, and two voices that never agree.</summary>
internal static class VizePalaceDominoSounds
{
    /// <summary>
    /// The pitch of each voice, his far below hers, so that the two can be told apart even where
    /// they overlap.
    /// </summary>
    private const float His = 105, Hers = 380;

    /// <summary>
    /// Offsets in the attack sounds follow the puppet's clock, since both start at 0. The cork at
    /// .56 and her cry at .6 lead up to the ball at 0.62, and the last whistle of the bird attack
    /// comes at .68, together with the bird. Retime one and the other must follow.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "vize_palace_domino_intro_start_loop",
            Noise.Mumble("nya-nya!", Hers, .35f, .9f).With(Noise.WoodBlock(700).Softer(4), .5f).With(Noise.Mumble("bah!", His, .3f), .52f)
                .Loop(.9f, 3).Softer(5)
        },
        { "vize_palace_domino_intro", Noise.Mumble("oh!", Hers, .2f).Then(Noise.Mumble("hou-dedoo", His, .55f), .1f) },
        {
            "vize_palace_domino_projectile_attack",
            Noise.SlideWhistle(420, 980, .5f).Softer(6).With(Noise.Cork(480, 1), .56f).With(Noise.Mumble("poo!", Hers, .2f).Softer(5), .6f)
        },
        {
            "vize_palace_domino_bird_attack",
            Noise.Rattle(.5f, 4, 1400).Softer(4).With(Noise.Mumble("oouh", His, .4f), .55f)
                .With(Noise.SlideWhistle(1500, 2100, .12f).Then(Noise.SlideWhistle(1300, 1200, .18f)).Softer(3), .68f)
        },
        { "vize_palace_domino_bird_dive", Noise.SlideWhistle(2000, 600, .9f, .7f).Softer(4) },
        { "vize_palace_domino_death_start_loop", Noise.WoodBlock(820).With(Noise.Coconut(560), .07f).Loop(.14f).Softer(4) },
        {
            "vize_palace_domino_death",
            Noise.Crack(900, .3f, 1).With(Noise.Mumble("yoor-fault!", Hers, .6f, 1), .15f)
                .With(Noise.Mumble("ooh-deer", His, .7f), .7f).Softer(2)
        },
        { "swing_forward", Noise.Scrape(620, .35f, .2f).Softer(16) },
        { "swing_back", Noise.Scrape(470, .35f, .2f).Softer(16) },
        { "bird_bird_flap", Noise.Whoosh(1500, .1f).Softer(13) },
        { "vize_bird_die", Noise.Pop(700).With(Noise.Kazoo(900, .22f, 500, 1), .04f).Softer(2) },
        { "vize_projectile_bounce", Noise.WoodBlock(1150).With(Noise.Boing(260, .15f).Softer(8)).Softer(6) },
    };
}
