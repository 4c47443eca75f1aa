/*
 * Builds each prop from layers laid into one take: rings for what resonates, knocks for the blow,
 * tones for gliding notes, and take.Play for what has to be worked out sample by sample. The first
 * argument of each layer is its start in seconds, so layers that should sound as one blow share
 * it. Filters and phases are made inside the recipe and keep their state between samples, so each
 * run starts afresh. Blip, at the end, makes the rising notes used here and by Pop.
 */
namespace Stage;

/// <summary>
/// The props on the effects man's table. Pitch in hertz, length in seconds; temper goes from 0, gently, to 1, with a vengeance.
/// </summary>
public sealed partial class Noise
{
    public static Noise WoodBlock(float pitch = 900, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch);
        take.Ring(0, hz, .11f);
        // The overtones stand at uneven ratios, so they don't melt into one sung note, and the
        // higher they are the sooner they fade.
        take.Ring(0, hz * 1.53f, .06f, .45f);
        take.Ring(0, hz * 2.7f, .03f, .2f + .4f * temper);
        take.Knock(0, .012f, 2800, .6f + temper);
    });

    /// <summary>Half a shell clapped on the table: hollow, like a hoof.</summary>
    public static Noise Coconut(float pitch = 520, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch, .05f);
        take.Ring(0, hz, .09f);
        take.Ring(0, hz * 2.14f, .06f, .7f);
        take.Ring(0, hz * 3.4f, .03f, .4f * temper);
        // This knock follows the pitch, while the click after it stays at 3400 Hz and vanishes at
        // temper 0, as the top ring does.
        take.Knock(0, .03f, hz * 1.5f, 1.5f, 2);
        take.Knock(0, .006f, 3400, 1.4f * temper);
    });

    /// <summary>A ruler or a jew's harp, twanged: the reed stays, the mouth round it wobbles.</summary>
    public static Noise Boing(float pitch = 110, float length = .6f, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch);
        var end = take.Near(length, .08f);
        var wobble = take.Near(7 + 5 * temper, .1f);
        Resonance mouth = new(), throat = new();
        var phase = 0f;
        take.Play(0, end, t =>
        {
            var left = 1 - t / end;
            // The factor with t in it speeds the wobble up: its rate at the end is twice that at
            // the start, 9.5 a second becoming 19.
            var sway = MathF.Cos(MathF.Tau * wobble * t * (1 + .5f * t / end));
            // The twang starts sharp and settles: at t = 0 the factor is 1.37, so 110 Hz begins
            // near 151.
            phase += hz * (1 + .12f * left * sway + .25f * MathF.Exp(-40 * t)) / Rate;
            phase -= MathF.Floor(phase);
            // Each cycle jumps to 1.7 and dies away. Taking off .3 keeps its average near 0, as
            // the swell alone averages about 2/7.
            var reed = MathF.Exp(-7 * phase) * 2 - .3f;
            // The mouth moves by a little over an octave each way: at temper .5 from about 446 to
            // 2050 Hz.
            var open = 850 * (1 + .25f * temper) * MathF.Pow(2, 1.1f * sway);
            return (mouth.Band(reed, open, 5) + .5f * throat.Band(reed, open * 2.6f, 6) + .12f * reed)
                * left * left * MathF.Min(1, t * 800);
        });
        take.Knock(0, .015f, 1800, temper);
    });

    /// <summary>A cork out of a bottle, with the squeak before and the bottle's own note after.</summary>
    public static Noise Cork(float pitch = 420, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch);
        var squeak = .035f * temper;
        // The squeak climbs from 1500 Hz, reaching 1955 at temper .5, and grows from silence until
        // the cork leaves; the layers after it are timed from that moment.
        take.Tone(0, squeak, t => 1500 + 26000 * t, t => .12f * t / squeak);
        Blip(take, squeak, hz, 2.1f, .07f, 1);
        take.Ring(squeak + .006f, hz * .62f, .14f, .35f);
        take.Knock(squeak, .009f, 2200, .9f);
        take.Knock(squeak, .1f, 4200, .12f + .1f * temper);
    });

    /// <summary>A wooden cog under a tongue of lath. Temper winds it faster.</summary>
    public static Noise Ratchet(float length = .5f, float pitch = 1300, float temper = .5f) => new(take =>
    {
        var at = 0f;
        var hz = take.Pitch(pitch);
        while (at < length)
        {
            // One draw sets the force of all three layers, so a weak tooth is weak throughout.
            var tooth = take.Between(.7f, 1);
            take.Ring(at, take.Near(hz, .04f), .03f, tooth);
            take.Ring(at, take.Near(hz * 1.9f, .04f), .018f, tooth * .6f);
            take.Knock(at, .008f, 3600, tooth * 1.5f);
            // The gaps widen to 1.6 times by the end, as if the cog ran down: about .034 s at
            // first for temper .5, about .054 at last.
            at += take.Near(float.Lerp(.05f, .018f, temper), .12f) * (1 + .6f * at / length);
        }
    });

    /// <summary>Dried peas in a gourd, shaken so many times.</summary>
    public static Noise Rattle(float length = .3f, int shakes = 2, float pitch = 3600, float temper = .5f) => new(take =>
    {
        Resonance gourd = new(), shell = new();
        var (hz, stroke) = (take.Pitch(pitch), length / shakes);
        var peas = 0f;
        // The extra .05 s has no force in it and only lets the last peas and the filters die away.
        take.Play(0, length + .05f, t =>
        {
            var force = t > length ? 0 : MathF.Pow(MathF.Sin(MathF.PI * (t / stroke % 1)), 2);
            // Squaring the force again crowds the hits into the middle of each shake; at temper .5
            // the limit peaks at .025 per sample.
            if (take.Between(0, 1) < force * force * (.01f + .03f * temper))
                peas += force * take.Between(.3f, 1);
            // Halves the sound of the peas about every 46 samples, so single hits stay apart
            // unless they come thick.
            peas *= .985f;
            var hit = peas * take.Hiss();
            return gourd.Band(hit, hz, 4) + .6f * shell.Band(hit, hz * 1.7f, 5);
        });
    });

    /// <summary>Fingers, or a dry twig.</summary>
    public static Noise Snap(float pitch = 1900, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch, .06f);
        take.Knock(0, .012f, hz * 1.8f, .2f);
        // This and the two layers below start together, 9 ms after the soft slide above, and are
        // heard as the snap itself.
        take.Knock(.009f, .035f, hz, 2, 2.5f);
        take.Knock(.009f, .006f, hz * 2.2f, 1 + 2 * temper);
        take.Ring(.009f, hz * .55f, .025f, .5f);
    });

    /// <summary>Wood or china giving way: one break, then splinters.</summary>
    public static Noise Crack(float pitch = 1100, float length = .25f, float temper = .5f) => new(take =>
    {
        var (at, force) = (0f, 1f);
        while (at < length)
        {
            // Each splinter draws its own pitch, and the later ones lie higher, up to twice as
            // high at the end.
            var hz = take.Pitch(pitch, .3f) * (1 + at / length);
            take.Knock(at, .012f, hz * 1.8f, force * 2.5f, .8f);
            take.Ring(at, hz, .05f, force * .5f);
            take.Ring(at, hz * 1.71f, .035f, force * .4f);
            take.Ring(at, hz * 2.43f, .02f, force * .3f);
            // Only the first break has the full force of 1. At temper .5 the splinters reach at
            // most about .43, sinking to 0 towards the end.
            force = (.25f + .35f * temper) * take.Between(.4f, 1) * (1 - at / length);
            at += take.Between(.006f, .02f + .05f * (1 - temper)) * (1 + 2 * at / length);
        }
        // The body of the wood sounds once, outside the loop, and takes the plain pitch because hz
        // belongs to a single splinter.
        take.Ring(0, pitch * .3f, .06f, .8f);
    });

    /// <summary>Something heavy on the boards.</summary>
    public static Noise Thud(float pitch = 90, float length = .25f, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch, .04f);
        // The note drops from 2.4 times hz, 216 for 90, in a few hundredths of a second. The
        // factor 6.9 brings the volume to a thousandth by the end, and the last term fades in over
        // about 1 ms to avoid a click.
        take.Tone(0, length, t => hz * (1 + 1.4f * MathF.Exp(-t * 45)), t => .7f * MathF.Exp(-6.9f * t / length) * MathF.Min(1, t * 900));
        take.Ring(0, hz * 2.3f, length * .7f, .5f);
        take.Ring(0, hz * 3.7f, length * .5f, .45f);
        take.Ring(0, hz * 5.1f, length * .4f, .4f);
        take.Knock(0, length * .6f, 380, 4, .8f);
        take.Knock(0, .02f, 1300, 2.5f * temper, .7f);
    });

    /// <summary>Stone or furniture dragged over the boards: it sticks and slips. Temper is the weight on it.</summary>
    public static Noise Scrape(float pitch = 300, float length = .8f, float temper = .5f) => new(take =>
    {
        Resonance stone = new(), boards = new(), grit = new(), drag = new();
        var (hz, slip) = (take.Pitch(pitch), 0f);
        take.Play(0, length, t =>
        {
            // Low-passed hiss wanders slowly, so pull does too. It never falls below .6, which
            // keeps the slips coming.
            var pull = .6f + 9 * MathF.Abs(drag.Low(take.Hiss(), 9));
            if (take.Between(0, 1) < .006f * pull)
                slip = take.Between(.4f, 1) * pull;
            // A new slip replaces the old one, which halves about every 57 samples; the .1 added
            // below keeps some rubbing between slips.
            slip *= .988f;
            var rub = take.Hiss() * (slip + .1f);
            return (stone.Band(rub, hz, 1.5f) * 2 + boards.Band(rub, hz * .45f, 2) * 3 * temper + grit.Band(rub, hz * 6, .8f) * .35f)
                * Swell(t, length, .05f, .12f);
        });
    });

    /// <summary>The needle pulled across the record: a bar of the tune, much too fast, to and fro.</summary>
    public static Noise Scratch(float length = .45f, float temper = .5f) => new(take =>
    {
        Resonance horn = new(), dust = new();
        var (groove, tune) = (0f, take.Pitch(500));
        take.Play(0, length, t =>
        {
            var way = t / length;
            // The root makes the first strokes short and the later ones long. At temper .5 there
            // are three, turning at 1/9 and 4/9 of the length, and a negative speed runs the
            // groove backwards.
            var speed = MathF.Sin(MathF.Tau * (1 + temper) * MathF.Sqrt(way)) * (1.6f - way);
            // Groove is left unwrapped: the notes are not whole multiples of it, so dropping whole
            // turns would make them jump.
            groove += speed * tune / Rate;
            var band = 0f;
            foreach (var note in Chord)
                band += 2 * MathF.Abs(2 * (groove * note - MathF.Floor(groove * note)) - 1) - 1;
            var rub = take.Hiss() * MathF.Abs(speed);
            return (horn.Band(band * MathF.Abs(speed), 1300, .7f) + .8f * dust.Band(rub, 600 + 2600 * MathF.Abs(speed), 1.2f))
                * Swell(t, length, .004f, .06f);
        });
    });

    /// <summary>
    /// Ratios to the one groove position, so the notes slow down, stop and turn together.
    /// </summary>
    private static readonly float[] Chord = [1, 1.26f, 1.5f, 2.24f, 3.02f];

    /// <summary>An old film running by: hiss, and dust that clicks. Goes on without a seam.</summary>
    public static Noise Crackle(float length = 3, float temper = .5f) => new(take =>
    {
        var air = new Resonance();
        take.Play(0, length, _ => .02f * air.Band(take.Hiss(), 3200, .5f));
        // Temper shortens the longest gap between clicks, from .3 s at 0 to .1 s at 1.
        for (var at = take.Between(0, .1f); at < length; at += take.Between(.004f, .3f - .2f * temper))
            take.Knock(at, take.Between(.001f, .005f), take.Between(900, 5000), take.Between(.1f, 1), 1.5f);
    }) { seconds = length, variety = 1 };

    /// <summary>A wet sponge, thrown.</summary>
    public static Noise Splat(float pitch = 420, float length = .3f, float temper = .5f) => new(take =>
    {
        var wet = new Resonance();
        var hz = take.Pitch(pitch);
        take.Play(0, length * .7f, t =>
        {
            var left = MathF.Exp(-t * 9 / length);
            // The filter closes as the sound fades: at temper .5, 420 Hz starts with a cutoff near
            // 3190 and sinks towards 252. By .7 of the length the loudness is below .002, so it
            // can stop there.
            return 1.6f * wet.Low(take.Hiss(), hz * (.6f + 7 * (.5f + temper) * left), 1.5f) * left * MathF.Min(1, t * 700);
        });
        take.Tone(0, .12f, t => hz * .35f * (1 + 1.5f * MathF.Exp(-t * 50)), t => .9f * MathF.Exp(-t * 35));
        // Drops may overlap, as a gap can be shorter than a drop, and they weaken to nothing
        // towards the end.
        for (var at = take.Between(.01f, .03f); at < length; at += take.Between(.008f, .05f))
            Blip(take, at, take.Near(hz * 2, .5f), 1.9f, take.Between(.015f, .035f), .55f * (1 - at / length));
    });

    /// <summary>A small bell; below 500 Hz a big one. Temper is the hardness of the clapper.</summary>
    public static Noise Bell(float pitch = 1400, float length = 1.2f, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch, .004f);
        ReadOnlySpan<(float Ratio, float Gain)> partials =
            [(.5f, .35f), (1, 1), (1.19f, .4f), (1.5f, .3f), (2, .7f), (2.66f, .35f), (3.01f, .3f), (4.17f, .25f), (5.43f, .2f)];
        foreach (var (ratio, gain) in partials)
        {
            // High partials die sooner: with a length of 1.2, the lowest rings for 1.2 s and the
            // highest for about .29.
            var fade = length / MathF.Pow(ratio + .5f, .8f);
            // A soft clapper dulls what lies above the main note: at temper .5 the partial at 2
            // drops from .7 to about .47. At 1 the gains stay as listed, and Max spares the
            // partials at or below 1.
            var bright = gain * MathF.Pow(.35f + .65f * temper, MathF.Max(0, ratio - 1));
            take.Ring(0, hz * ratio, fade, bright);
            // A twin slightly sharp beats against the first ring, about three times a second at
            // 1400 Hz.
            take.Ring(0, hz * ratio * 1.0022f, fade * .9f, bright * .6f);
        }
        take.Knock(0, .01f, hz * 3, temper);
    });

    /// <summary>Temper 0 is a soft stick that lets it swell, 1 a crash.</summary>
    public static Noise Cymbal(float length = 1.2f, float pitch = 420, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch);
        for (var i = 0; i < 70; i++)
        {
            // The power packs the partials closer at the bottom: apart from the random spread, i =
            // 35 gives about 9.6 and i = 69 about 26.4.
            var ratio = 1 + 26 * MathF.Pow(i / 70f, 1.6f) * take.Near(1, .08f);
            var fade = length * take.Between(.6f, 1.1f) / (1 + .035f * ratio);
            // A soft stick spreads the starts over up to 12 ms and a hard one lines them up at 0,
            // with more weight on the high partials.
            take.Ring(take.Between(0, .012f) * (1 - temper), hz * ratio, fade, take.Between(.4f, 1) * (.5f + .03f * ratio * temper));
        }
        var air = new Resonance();
        // Sets how fast the air builds up: a time constant of 50 ms at temper 0, about 2.4 ms at
        // 1.
        var swell = 20 + 400 * temper;
        take.Play(0, length, t => 9 * air.Band(take.Hiss(), 5600, .6f) * MathF.Exp(-7 * t / length) * (1 - MathF.Exp(-t * swell)));
        take.Knock(0, .02f, 2500, 8 * temper);
    });

    /// <summary>A tap on a small drum with wires under its skin; temper 0 is a brush, 1 a hard stick.</summary>
    public static Noise Snare(float pitch = 190, float length = .16f, float temper = .5f) => new(take =>
    {
        var hz = take.Pitch(pitch);
        var wires = new Resonance();
        take.Tone(0, length * .6f,
            t => hz * (1 + .7f * MathF.Exp(-t * 70)),
            t => .9f * MathF.Exp(-8 * t / length) * MathF.Min(1, t * 2000));
        take.Play(0, length, t =>
            (1.5f + temper) * wires.Band(take.Hiss(), 3200 + 2600 * temper, .5f) * MathF.Exp(-6 * t / length) * MathF.Min(1, t * 2500));
        take.Knock(0, .008f, 1700, 1.5f * temper);
    });

    /// <summary>Bass drum, thunder sheet and a handful of gravel.</summary>
    public static Noise Explosion(float pitch = 60, float length = 1, float temper = .5f) => new(take =>
    {
        Resonance sheet = new(), shake = new();
        var hz = take.Pitch(pitch);
        take.Play(0, length, t =>
        {
            var left = MathF.Exp(-5.5f * t / length);
            // Slow hiss makes the loudness heave; being random, it can also push the factor below
            // 0, which flips the wave.
            var rumble = 1 + 14 * shake.Low(take.Hiss(), 22);
            // Tanh holds the sheet within 1.5 however high the rumble goes, and thickens the loud
            // start. At temper .5 the cutoff falls from 4120 Hz towards 320.
            return 1.5f * MathF.Tanh(3 * sheet.Low(take.Hiss(), 320 + (1800 + 4000 * temper) * left * left, .9f) * rumble * left)
                * MathF.Min(1, t * 500);
        });
        take.Tone(0, length * .6f,
            t => hz * (1 + 1.8f * MathF.Exp(-t * 22)),
            t => .8f * MathF.Exp(-9 * t / length) * MathF.Min(1, t * 500));
        // Gravel comes after the blast and thins out in force; a length of about .07 s or less
        // leaves no room for it.
        for (var at = .05f; at < length * .7f; at += take.Between(.01f, .08f))
            take.Knock(at, .015f, take.Between(900, 3500), .9f * temper * (1 - at / length), 2);
    });

    // A bubble or a hollow cheek: the hole closes and the note runs up.
    private static void Blip(Take take, float at, float hz, float rise, float length, float gain) =>
        take.Tone(at, length, t => hz * (1 + (rise - 1) * t / length), t => gain * MathF.Exp(-5.5f * t / length) * MathF.Min(1, t * 1500));
}
