/*
 * Makes the house's sounds in code: two takes of each of the host's moods, and the two noises of
 * his flask. HouseZeduvOvavev puts the voice keys together from "host_", the mood and an optional
 * "2", so both takes must exist for each mood.
 */
namespace Game;

/// <summary>An old voice with a whistle in its teeth, and a flask with a temper.</summary>
internal static class HouseSounds
{
    /// <summary>
    /// HouseLevel plays the poof 0.15 after the FirstWeapon message, so its cymbal, delayed by .88,
    /// falls at about 1.03, just as the curtain winds up at 1.05.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "host_excitedburst", Zeduv("oh-hoh! wah?", 215, .7f, 1) },
        { "host_excitedburst2", Zeduv("hah! wee-hee!", 230, .7f, 1) },
        { "host_laugh", Zeduv("hoh hoh hoh hoh", 170, .95f, .8f) },
        { "host_laugh2", Zeduv("heh heh hee-hee", 195, .9f, .8f) },
        { "host_quorvane", Zeduv("mmuh nuh-noh", 150, .8f, .3f) },
        { "host_quorvane2", Zeduv("hmm noh-muh?", 158, .8f, .3f) },
        { "host_warstory", Zeduv("wuh-lah rroh nah-dee", 160, 1.25f, .6f) },
        { "host_warstory2", Zeduv("rrah-doo mah loh-nuh", 148, 1.3f, .6f) },
        {
            "sfx_potion_reveal",
            Noise.Whoosh(1100, .25f).Softer(5).With(Noise.Bell(1760, .7f), .3f).With(Noise.Bell(2350, .9f), .38f).Softer(5)
        },
        {
            "sfx_potion_poof",
            Noise.Cork(360, 1)
                .With(Noise.Rattle(.6f, 7, 5200).Softer(9), .05f).With(Noise.SlideWhistle(380, 1500, .75f, 1).Softer(4), .15f)
                .With(Noise.Cymbal(.9f).Softer(7), .88f)
        },
    };

    /// <summary>
    /// The whistle of .09 starts .1 before the end, so a line of .7 has it from .6 to .69. A length
    /// below .1 would make that delay negative.
    /// </summary>
    private static Noise Zeduv(string words, float pitch, float length, float temper) =>
        Noise.Mumble(words, pitch, length, temper).With(Noise.SlideWhistle(2300, 2600, .09f).Softer(20), length - .1f).Softer(4);
}
