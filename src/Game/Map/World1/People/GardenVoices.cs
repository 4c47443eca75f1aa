/*
 * Gathers the voices of the garden's people into one dictionary, which GardenMap gives out as its
 * Sounds; a key that occurs twice makes the first use fail.
 */
namespace Game;

internal static class GardenVoices
{
    public static readonly Dictionary<string, Noise> All = new(
    [
        .. MapVoice.Of("traveller", 250, .8f, "hoo-loh!", "dee-dah doo", "wah-lee? hoh"),
        .. MapVoice.Of("axeman", 105, .4f, "hrrum doh", "moh-noh", "hoh rruh-hum"),
        .. MapVoice.Of("angel", 340, .3f, "ah-lee-loo", "hm? nee-nee", "loo lah-dee"),
        .. MapVoice.Of("fisher", 300, .6f, "buh-loo-buh", "woo-bah?", "bee buh-buh"),
        .. CanteenPuppet.Voice,
    ]);
}
