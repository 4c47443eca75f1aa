/*
 * Spreads what MapVoice.Of yields for five map people into one table of noises, where a key that
 * came twice would throw as the table is built.
 */
namespace Game;

internal static class HarbourVoices
{
    public static readonly Dictionary<string, Noise> All = new(
    [
        .. MapVoice.Of("musician", 230, .7f, "hee-haw hee", "wee-wah wee-wah", "hah-loo-wee!"),
        .. MapVoice.Of("composer", 150, 1, "dah-dah-dee!", "bom bom? bom", "noh noh noh!"),
        .. MapVoice.Of("bottle", 98, .8f, "bloop-hah!", "yoh-loh rruh", "buh-luh-buh hah"),
        .. MapVoice.Of("turtle", 125, .1f, "hmm loo", "moo-woh mm", "ah-hmm"),
        .. MapVoice.Of("professional", 195, .3f, "hm-hm dee", "nee-doo lah?", "rrah-dee-hm"),
    ]);
}
