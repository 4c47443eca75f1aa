/*
 * Holds, by name, the sounds that levels on foot and in the air have in common; both templates of
 * LevelAudio hand the table to an AudioManagerComponent. Entries are composed in code from Noise
 * pieces, some of them around a tune read from a file. Other code plays them by key, as the seed
 * packets do with the two parry sounds, so a key can only be renamed together with its callers.
 */
namespace Game;

/// <summary>What every fight needs from the wings. Nothing is louder than the knockout.</summary>
internal static class LevelSounds
{
    /// <summary>
    /// Softer and Louder work on what the chain holds so far. In level_announcer_ready, Softer(4)
    /// touches the jingle alone, as the announcer joins later; in level_intro_snips the closing
    /// Softer(8) takes in all six snips.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_announcer_ready", Jingle("ready").Softer(4).With(Announcer("rreh-dee?", .8f), .5f).Variety(1) },
        { "level_announcer_begin", Jingle("begin").Softer(2).With(Announcer("goh!", .5f), .05f).Louder(1).Variety(1) },
        { "level_announcer_knockout", Jingle("knockout").With(Announcer("nok-owwt!", 1), .25f).Louder(4).Variety(1) },
        {
            "level_announcer_knockout_bell",
            Noise.Bell(740, 1.2f, 1)
                .With(Noise.Bell(740, 1.2f, 1), .15f).With(Noise.Bell(740, 1.6f, 1), .3f).Louder(2)
        },
        { "level_announcer_victory", Jingle("victory").Softer(1).With(Announcer("vik-toh-rree!", 1), .3f).Variety(1) },
        { "level_boss_defeat_sting", Jingle("sting") },
        { "level_bell_intro", Noise.Bell(880, 1.3f, .8f).With(Noise.Bell(880, 1.3f, .8f).Softer(2), .16f).Softer(6) },
        { "level_intro_snips", Snip.With(Snip, .055f).With(Snip, .11f).With(Snip, .165f).With(Snip, .22f).With(Snip, .275f).Softer(8) },
        { "level_explosion_boss_death", Noise.Explosion(80, .55f, .6f).With(Noise.Cork(260).Softer(4)).Softer(2).Variety(5) },
        {
            "level_coin_pickup",
            Noise.Snap(2400, .4f).Softer(4).With(Noise.Bell(2093, .25f, .4f)).With(Noise.Bell(2637, .25f, .4f), .045f)
                .With(Noise.Bell(3520, .5f, .4f), .09f).With(Noise.Rattle(.16f, 3, 4200).Softer(9), .12f).Softer(5)
        },
        { "level_menu_select", Noise.WoodBlock(1050, .3f).Softer(8) },
        { "level_menu_card_up", Noise.Whoosh(1300, .16f).Then(Noise.Snap(1200, .2f), -.04f).Softer(6) },
        { "level_menu_card_down", Noise.Whoosh(900, .18f).Then(Noise.Thud(170, .08f, .4f), -.04f).Softer(6) },
        { "player_spawn", Noise.Cork(480).Then(Noise.SlideWhistle(500, 1200, .25f)).Softer(4) },
        { "player_despawn", Noise.SlideWhistle(1200, 420, .3f).Then(Noise.Pop(420)).Softer(4) },
        { "player_parry_power_increment_brimble", Noise.Snap(1700).With(Noise.Bell(1320, .35f, .5f)).Softer(8) },
        { "player_parry_power_increment_tolvar", Noise.Snap(1500).With(Noise.Bell(1050, .35f, .5f)).Softer(8) },
    };

    /// <summary>
    /// A property, since static fields are set from top to bottom: a field down here would still be
    /// null while All is built.
    /// </summary>
    private static Noise Snip => Noise.Scrape(2600, .04f, .2f).Softer(6).Then(Noise.Snap(2900, .8f), -.02f);

    // A stout man with a paper cone.
    internal static Noise Announcer(string word, float length) =>
        Noise.Mumble(word, 125, length, 1).With(Noise.Mumble(word, 250, length, 1).Softer(9)).Echo(.11f, 2, 11);

    /// <summary>
    /// Takes a bare name: "ready" becomes Arena/Flow/Music/ready.ogg.
    /// </summary>
    private static Noise Jingle(string name) => Noise.Tune($"Arena/Flow/Music/{name}.ogg");
}
