/*
 * Builds each noise from a recipe, a function that lays layers of sound into the take it is
 * handed; mumbled words go on to Larynx. Functions given to take.Play get the time in seconds and
 * carry phase and filters over from sample to sample, so they rely on being called once per
 * sample, in order. Swell and Hump shape loudness over time.
 */
namespace Stage;

/// <summary>What the effects man does with his own breath.</summary>
public sealed partial class Noise
{
    /// <summary>A finger out of the cheek.</summary>
    public static Noise Pop(float pitch = 560, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch, .05f);
        // Blip slides the note up in a straight line to 1.5 + temper times its start: at temper
        // .5, 560 Hz ends at 1120.
        Blip(take, 0, hz, 1.5f + temper, .055f, 1);
        take.Ring(0, hz * 2.9f, .014f, .35f);
        take.Knock(0, .005f, 2600, .8f * temper);
    });

    /// <summary>Air: a stick swung past the ear, a leap, a dash.</summary>
    public static Noise Whoosh(float pitch = 900, float length = .3f, float temper = .5f) => new(take =>
    {
        Resonance lips = new(), teeth = new();
        var (hz, end, peak) = (take.Pitch(pitch, .06f), take.Near(length), float.Lerp(.55f, .2f, temper));
        take.Play(0, end, t =>
        {
            var swing = Hump(t / end, peak);
            // Swing drives brightness as well as loudness: 900 Hz opens from 405 to 1215 at the
            // peak and closes again.
            var open = hz * (.45f + .9f * swing);
            return (lips.Band(take.Hiss(), open, 2 + 3 * temper) + .5f * teeth.Band(take.Hiss(), open * 2.7f, 2.5f)) * swing;
        });
    });

    public static Noise SlideWhistle(float from = 500, float to = 1400, float length = .4f, float temper = .5f) => new(take =>
    {
        var (low, high, end) = (take.Pitch(from), take.Pitch(to), take.Near(length, .08f));
        var (phase, tremble) = (0f, take.Between(5.5f, 7));
        Resonance tube = new(), lip = new();
        take.Play(0, end, t =>
        {
            var way = t / end;
            way *= way * (3 - 2 * way);
            // A power of the ratio climbs in even musical steps, so halfway from 500 to 1400 lies
            // about 837, not 950.
            var hz = low * MathF.Pow(high / low, way) * (1 + .012f * temper * MathF.Sin(MathF.Tau * tremble * t));
            // Phase is summed because hz changes; the sine of hz times t would make the pitch
            // overshoot.
            phase += hz / Rate;
            phase -= MathF.Floor(phase);
            var (first, third) = (MathF.Sin(MathF.Tau * phase), MathF.Sin(3 * MathF.Tau * phase));
            var breath = take.Hiss();
            var air = tube.Band(breath, hz, 12) * .9f + lip.Band(breath, hz * 3, 3) * (.06f + .5f * MathF.Exp(-t * 90));
            return (first + (.05f + .1f * temper) * third + .03f * MathF.Sin(2 * MathF.Tau * phase) + air)
                * Swell(t, end, .018f, MathF.Min(.06f, end * .3f));
        });
    });

    /// <summary>
    /// A mumbled word, spelt as it sounds: "ya-hoo!", "hm?", "uh oh". Small creatures speak high, big ones low.
    /// Letters stretch when doubled; ! and ? tune the end.
    /// </summary>
    public static Noise Mumble(string word, float pitch = 240, float length = .5f, float temper = .5f) =>
        new(take => Larynx.Speak(take, word, take.Pitch(pitch, .05f), take.Near(length), temper));

    /// <summary>Hummed into a comb and paper.</summary>
    public static Noise Kazoo(float pitch = 260, float length = .4f, float to = 0, float temper = .5f) => new(take =>
    {
        var (low, high, end) = (take.Pitch(pitch), take.Pitch(to > 0 ? to : pitch), take.Near(length));
        var (phase, tremble) = (0f, take.Between(5, 6.5f));
        Resonance paper = new(), tin = new(), hum = new();
        take.Play(0, end, t =>
        {
            var scoop = 1 - .12f * MathF.Exp(-t * 45);
            var waver = 1 + .015f * MathF.Sin(MathF.Tau * tremble * t) + .006f * take.Hiss();
            phase += low * MathF.Pow(high / low, t / end) * scoop * waver / Rate;
            phase -= MathF.Floor(phase);
            // The paper follows the voice one way only and slaps back.
            var voice = MathF.Sin(MathF.Tau * phase) + .4f * MathF.Sin(2 * MathF.Tau * phase);
            // The lower half of the wave is folded up at about a third, so -1 becomes .35,
            // roughened by hiss as temper grows.
            var buzz = voice > 0 ? voice : -.35f * voice * (1 + .5f * temper * take.Hiss());
            buzz += phase is > .5f and < .55f ? 2.2f : 0;
            return (1.3f * paper.Band(buzz, 1100, 2) + 1.6f * tin.Band(buzz, 2700, 2.5f) + .12f * hum.Low(voice, 700))
                * Swell(t, end, .02f, .05f);
        });
    });

    /// <summary>
    /// Goes straight up from 0, holds 1 and falls to 0 at end: with a rise of .02, t = .01 gives
    /// .5. Rise and fall must be above 0.
    /// </summary>
    private static float Swell(float t, float end, float rise, float fall) =>
        MathF.Min(1, MathF.Min(t / rise, (end - t) / fall));

    /// <summary>
    /// Climbs from 0 to 1 at peak and sinks to 0 at x = 1; halfway up it gives .5. Peak must lie
    /// strictly between 0 and 1.
    /// </summary>
    private static float Hump(float x, float peak)
    {
        var side = x < peak ? x / peak : (1 - x) / (1 - peak);
        return MathF.Pow(MathF.Sin(MathF.PI / 2 * side), 2);
    }
}
