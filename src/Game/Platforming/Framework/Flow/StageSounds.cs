/*
 * Maps sound keys to noises mixed in code; moving platforms loop the propeller and parried
 * platforms play the "appear" one by these exact strings, so a key must change together with its
 * callers.
 */
namespace Game;

/// <summary>What every stage needs from the wings, and from the stalls.</summary>
internal static class StageSounds
{
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "platforming_announcer_bravo",
            Noise.Tune("Arena/Flow/Music/victory.ogg").Softer(1).With(LevelSounds.Announcer("brrah-voh!", .9f), .2f)
                .With(Noise.Rattle(1.8f, 40, 1500).Softer(11), .3f).Variety(1)
        },
        { "level_platform_propellor_loop", Noise.Ratchet(1, 420, .2f).Softer(19) },
        { "level_platform_appear", Noise.Cork(420).With(Noise.SlideWhistle(600, 1300, .18f).Softer(6)).Softer(4) },
    };
}
