/*
 * Builds the fair's single table of noises by cue name, which FairMap hands to its scene through
 * Sounds. Each speaker's entries are spread in from a voice, and the last two are the bass's jump
 * out of hiding and the quartet's song.
 */
namespace Game;

internal static class FairSounds
{
    /// <summary>
    /// Filled once, when the type is first used. A Dictionary built from pairs throws on a repeated
    /// key, so a new cue must differ from those spread in by the voices too.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new(
    [
        .. MapVoice.Of("gingerbread", 390, .8f, "tee-hee!", "lah-dee-dah", "ooh? nee-nah"),
        .. MapVoice.Of("juggler", 235, 1, "hup! hup!", "ah-lay hoh!", "woo-dah hup"),
        .. MapVoice.Of("peanut", 430, .9f, "nee-nee-nah!", "wee doo?", "dee-bee dee"),
        .. MapVoice.Of("scholar", 150, .3f, "ah-hem", "hmm noh-dee-mum", "eh-rruh doh?"),
        .. MapVoice.Of("tetragon", 280, .1f, "oo-loo", "wee-oo-ah", "loo-moo?"),
        .. MapVoice.Of("tenor", 330, .6f, "mee-mee-mee", "lah-lee", "nee-dah?"),
        .. MapVoice.Of("lead", 247, .8f, "dee-dah!", "lah-lah lee", "nah-nee doh"),
        .. MapVoice.Of("baritone", 165, .4f, "moo-wah", "loh-loh", "mah-noo?"),
        .. MapVoice.Of("bass", 92, .5f, "bom bom", "boh-doh-bom", "hoh-bom?"),
        .. CanteenPuppet.Voice,
        new("find_barbershop_member", Noise.SlideWhistle(300, 900, .25f).With(Noise.Boing(98, .5f), .2f).Softer(6)),
        new(MapNPCBarbershopSong.Song, Noise.Tune("Map/World2/Music/quartet.ogg")),
    ]);
}
