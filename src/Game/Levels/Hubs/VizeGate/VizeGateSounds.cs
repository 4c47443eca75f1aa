/*
 * Holds the booth's four sounds by name, and VizeGateScene hands them to OnFoot. The two voices
 * are played by VizeGateLevelZozoDire, and the other two are cued from the Exit and Turn clips, so
 * a renamed key must be changed there too.
 */
namespace Game;

/// <summary>The host at his booth, and his turnstile.</summary>
internal static class VizeGateSounds
{
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "vizegate_zozodire_flatter", Noise.Mumble("lah-dee mah noo?", 185, 1, .6f).With(Noise.Snap(1500).Softer(14)).Softer(4) },
        { "vizegate_zozodire_threaten", Noise.Snap(1100, 1).Softer(6).With(Noise.Mumble("rrah noh gah!", 105, .9f, 1), .05f).Softer(3) },
        {
            "vizegate_zozodire_exit",
            Noise.Mumble("hah hah hah!", 130, .7f, 1).With(Noise.Snap(1300, 1), .88f).With(Noise.SlideWhistle(420, 2100, .45f), 1.1f)
        },
        { "vizegate_turnstile", Noise.Ratchet(.6f, 900).With(Noise.Bell(1900, .8f), .6f).Softer(4) },
    };
}
