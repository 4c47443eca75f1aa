/*
 * Plays each musician of a tune on a synthesizer of his own, adds the tracks up and brings the sum
 * to its loudness. Record leads through it: Play renders and filters one track, Close joins the
 * end of a ring to its beginning or Trim cuts a jingle's silence, and Finish sets the level in
 * place. Save pipes two finished channels into sox, and Press calls it with falling quality until
 * the file is small enough. No state is kept between calls.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using MeltySynth;
using Stage;

namespace Band;

/// <summary>Records the players one by one, mixes them and cuts the master.</summary>
internal static class Studio
{
    private const int Rate = Noise.Rate;

    /// <summary>A little below the noises, whose loudest moment is a jingle's as well.</summary>
    private const float Loudness = -20, JingleLoudness = -17;
    private const float Ceiling = .89f;
    private const int Room = 30;
    private const int BestQuality = 3, MostBytes = 1_100_000;

    /// <summary>
    /// Musicians without notes are left out before anything is rendered for them.
    /// </summary>
    public static (float[] Left, float[] Right) Record(Tune tune, Dictionary<Musician, List<Note>> band, SoundFont sounds)
    {
        var length = (int)Math.Round(tune.Seconds * Rate);
        // A bar in samples: four beats at tempo 120 are 4 * 60 / 120 = 2 seconds, so 2 * Rate.
        var bar = (int)Math.Round(tune.Beats * 60 / tune.Tempo * Rate);
        // In the two bars past the end a jingle rings out, and a ring plays its beginning again
        // for Close to use.
        var (left, right) = (new float[length + 2 * bar], new float[length + 2 * bar]);
        var tracks = band.Where(player => player.Value.Count > 0).AsParallel().AsOrdered().Select(player =>
        {
            // The orders have to be sorted by time: TakeWhile stops at the first that is two bars
            // in or later. ToArray copies the repeated ones before AddRange changes the list they
            // are read from.
            var orders = new Performance(player.Key, tune.Tempo).Play(player.Value);
            // A ring begins with what still sounds from its end.
            if (!tune.IsJingle)
                orders.AddRange(orders.TakeWhile(order => order.Time < 2d * bar / Rate)
                    .Select(order => order with { Time = order.Time + (double)length / Rate }).ToArray());
            return (Play(player.Key, orders, length + 2 * bar, sounds), Gain(player.Key.Level));
        });
        // Always in the same order: a sum rounded otherwise would make another file of the same tune.
        foreach (var ((own, other), gain) in tracks)
        {
            // Only the rendering is parallel; the sums are made here on one thread, so they need
            // no lock.
            for (var i = 0; i < left.Length; i++)
            {
                left[i] += own[i] * gain;
                right[i] += other[i] * gain;
            }
        }
        (left, right) = tune.IsJingle ? Trim(left, right) : (Close(left, length, bar), Close(right, length, bar));
        // Comes after the ends are cut, so that the loudness is measured on just what will be
        // heard.
        Finish(left, right, tune.IsJingle);
        return (left, right);
    }

    /// <summary>As fine as fits into about a megabyte.</summary>
    public static void Press(string ogg, float[] left, float[] right)
    {
        // Each round overwrites the file of the one before. The file of quality 0 stays, whatever
        // its size.
        for (var quality = BestQuality; quality >= 0; quality--)
        {
            Save(ogg, left, right, quality);
            if (new FileInfo(ogg).Length <= MostBytes)
                return;
        }
    }

    /// <summary>Through sox, which goes by the file's ending, and with -R leaves nothing to chance.</summary>
    public static void Save(string file, float[] left, float[] right, int quality = BestQuality)
    {
        var samples = new float[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (left[i], right[i]);
        // Raw floats on standard input have no header, so format, rate and channels are spelled
        // out before the dash. What follows the dash belongs to the written file.
        string[] arguments = ["-R", "-V1", "-t", "f32", "-r", $"{Rate}", "-c", "2", "-", "-C", $"{quality}", file];
        using var sox = Process.Start(new ProcessStartInfo("sox", arguments) { RedirectStandardInput = true })!;
        // Closing the stream tells sox that the input has ended; otherwise it would go on reading
        // and WaitForExit would not return.
        using (var tape = sox.StandardInput.BaseStream)
            tape.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        sox.WaitForExit();
        if (sox.ExitCode != 0)
            throw new IOException($"sox could not write {file}");
    }

    private static (float[] Left, float[] Right) Play(Musician musician, List<Order> orders, int length, SoundFont sounds)
    {
        // A message takes effect from the next block on, so short blocks keep notes close to their
        // time.
        var synthesizer = new Synthesizer(sounds, new SynthesizerSettings(Rate) { BlockSize = 32 });
        // The pit's upright has been in tune once: every key has a second string, a little flat.
        var channels = musician.IsPianist ? new[] { 0, 1 } : musician.IsDrummer ? [9] : [0];
        foreach (var channel in channels)
        {
            synthesizer.ProcessMidiMessage(channel, 0xC0, musician.Program, 0);
            // Pan -1 gives 1, 0 gives the middle, 64, and 1 gives 127.
            Set(channel, 10, (int)(64 + 63 * musician.Pan));
            Set(channel, 91, Room);
            // Controllers 100 and 101 choose a parameter and 6 then sets it, so the order matters.
            // Parameter 0 is the range of the pitch bend in semitones, parameter 1 the fine
            // tuning: 64 is in tune, and 60 is 4/64 of a semitone, about 6 cents, flat.
            Set(channel, 100, 0);
            Set(channel, 101, 0);
            Set(channel, 6, Performance.Reach);
            Set(channel, 100, 1);
            Set(channel, 6, channel == 1 ? 60 : 64);
        }
        var (left, right, done) = (new float[length], new float[length], 0);
        foreach (var order in orders)
        {
            // Never before what is already rendered, nor past the end: either would make an
            // invalid range.
            var until = Math.Clamp((int)(order.Time * Rate), done, length);
            synthesizer.Render(left.AsSpan(done..until), right.AsSpan(done..until));
            done = until;
            foreach (var channel in channels)
                synthesizer.ProcessMidiMessage(channel, order.Command, order.First, order.Second);
        }
        synthesizer.Render(left.AsSpan(done), right.AsSpan(done));
        return (Cut(left, musician), Cut(right, musician));

        void Set(int channel, int controller, int value) => synthesizer.ProcessMidiMessage(channel, 0xB0, controller, value);
    }

    private static float[] Cut(float[] samples, Musician musician)
    {
        Resonance low = new(), high = new();
        return [.. samples.Select(sample => high.Low(low.High(sample, musician.LowCut), musician.HighCut))];
    }

    // The first bar is taken from the second round, and hands over to the first round where both are the same.
    private static float[] Close(float[] tape, int length, int bar)
    {
        // The bar must be at least this long, or the indices below turn negative.
        const int fade = Rate / 20;
        var ring = tape[..length];
        Array.Copy(tape, length, ring, 0, bar);
        for (var i = 0; i < fade; i++)
            ring[bar - fade + i] = float.Lerp(tape[length + bar - fade + i], tape[bar - fade + i], (float)i / fade);
        return ring;
    }

    private static (float[] Left, float[] Right) Trim(float[] left, float[] right)
    {
        const int fade = Rate / 5;
        var heard = .01f * left.Max(MathF.Abs);
        var start = Math.Min(First(left), First(right));
        // The last sample heard lies at end - fade, where the factor is 1, so the fade takes only
        // the quiet rest, unless the tape ends sooner.
        var end = Math.Min(left.Length, fade + Math.Max(Last(left), Last(right)));
        for (var i = 1; i <= fade; i++)
            (left[end - i], right[end - i]) = (left[end - i] * i / fade, right[end - i] * i / fade);
        return (left[start..end], right[start..end]);

        int First(float[] tape) => Array.FindIndex(tape, sample => MathF.Abs(sample) > heard);
        int Last(float[] tape) => Array.FindLastIndex(tape, sample => MathF.Abs(sample) > heard);
    }

    private static void Finish(float[] left, float[] right, bool isJingle)
    {
        // A soft opening is heard after another tune, a loud end under a fight: both count.
        var opening = Math.Min(left.Length, 20 * Rate);
        // The first 20 seconds count again as half of the average. A shorter tune is simply
        // measured twice.
        var average = (Ear.Average(left, right) + Ear.Average(left[..opening], right[..opening])) / 2;
        var gain = Gain(isJingle ? JingleLoudness - Ear.Loudest(left, right) : Loudness - average);
        for (var i = 0; i < left.Length; i++)
            (left[i], right[i]) = (Soften(left[i] * gain), Soften(right[i] * gain));
    }

    /// <summary>
    /// Leaves samples up to the knee alone and bends louder ones towards Ceiling without a corner:
    /// .89 becomes .5 + .39 * tanh(1), about .8, and 2 stays just below .89.
    /// </summary>
    private static float Soften(float x)
    {
        const float knee = .5f;
        var over = MathF.Abs(x) - knee;
        return over <= 0 ? x : MathF.CopySign(knee + (Ceiling - knee) * MathF.Tanh(over / (Ceiling - knee)), x);
    }

    /// <summary>
    /// Decibels to a factor: -20 gives .1, and 6 about 2.
    /// </summary>
    private static float Gain(float decibels) => MathF.Pow(10, decibels / 20);
}
