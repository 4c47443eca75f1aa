/*
 * Renders one voice slot, 128 samples at a time, and adds them to the mix. Each block first
 * follows the order, where a new Id starts over at position 0, then finds step and fade, reads the
 * channels and mixes them along a gain ramp before the position moves on. The main thread learns
 * of the end through Ended, and only then clears the slot.
 */
using System.Runtime.Intrinsics;

namespace Stage;

/// <summary>One sound as the speakers get it: where it is, and how loud it is on its way to how loud it should be.</summary>
internal sealed class VoiceRenderer
{
    private const int Block = SoundRenderer.Block;
    /// <summary>About one picture, so that a level set anew in every frame moves evenly.</summary>
    private const int GlideBlocks = Mixer.Rate / 60 / Block;
    private const int FadeOutBlocks = 4;
    private const int Attack = 32;

    /// <summary>
    /// Shared by all voices, which are rendered in turn. A step of 8 reaches 1016 samples ahead at
    /// most; with 128 taps that makes 1144, which fits into these 1152.
    /// </summary>
    private static readonly float[] Source = new float[Block * 8 + Resampler.MostTaps];
    private static readonly float[] Wave = new float[Block];

    private int id;
    private int ended;
    private long position;
    private bool isLooping;
    private Glide left;
    private Glide right;
    private Glide pitch;
    private float fade;

    /// <summary>The last order that was played to its end.</summary>
    public int Ended => Volatile.Read(ref ended);

    /// <summary>Seconds until the sound has ended.</summary>
    public float Remaining { get; set; }

    public void Render(in VoiceOrder order, float[] mixLeft, float[] mixRight)
    {
        // An ended order stays on the sheet until the main thread has noticed, so it can still
        // come in here.
        if (order.Id == ended)
            return;
        Follow(order);

        var recording = order.Recording!;
        var step = Step(order, pitch.Toward(order.Pitch, GlideBlocks));
        // The last whole block, so that there is sound left to fade out.
        var isLastBlock = !order.Loop && position + 2 * Block * step > recording.Frames * Resampler.One;
        var (fadeBefore, leftBefore, rightBefore) = (fade, left.Value, right.Value);
        // The last block fades to nothing within itself; a hold or a stop loses a quarter per
        // block. Once all is silent the position stands still, so a held sound resumes from there.
        fade = isLastBlock ? 0 : order.State == VoiceState.Playing ? 1 : MathF.Max(0, fade - 1f / FadeOutBlocks);
        if (fadeBefore > 0 || fade > 0)
        {
            var (leftAfter, rightAfter) = (left.Toward(order.Left, GlideBlocks), right.Toward(order.Right, GlideBlocks));
            Read(recording, 0, step, order.Loop);
            Mix(mixLeft, fadeBefore * leftBefore, fade * leftAfter);
            if (recording.IsStereo)
                Read(recording, 1, step, order.Loop);
            Mix(mixRight, fadeBefore * rightBefore, fade * rightAfter);
            position += Block * step;
        }
        End(order, fade == 0 && (isLastBlock || order.State == VoiceState.Stopped));
    }

    /// <summary>
    /// The cap at 8 also keeps the reads within Source.
    /// </summary>
    private static long Step(in VoiceOrder order, float pitch) =>
        (long)(Math.Min(8, (double)pitch * order.Recording!.Rate / Mixer.Rate) * Resampler.One);

    private void Follow(in VoiceOrder order)
    {
        if (order.Id != id)
        {
            (id, position, isLooping, fade) = (order.Id, 0, false, order.State == VoiceState.Playing ? 1 : 0);
            (left, right, pitch) = (new(order.Left), new(order.Right), new(order.Pitch));
        }
        // A loop stays in its second round, so that the kernel looks back on the sound's end and
        // not on silence. Of 1000 frames, 2300 becomes 1300; when looping is switched off, 1300
        // becomes 300 and the last 700 play out.
        if (order.Loop || isLooping)
            position = order.Recording!.Rewind(position >> 32, order.Loop) << 32 | position & (Resampler.One - 1);
        isLooping = order.Loop;
    }

    private void End(in VoiceOrder order, bool hasEnded)
    {
        // Infinity keeps a loop from being chosen when MakeRoom looks for a voice to stop.
        Remaining = order.Loop
            ? float.PositiveInfinity
            : (order.Recording!.Frames - (position >> 32)) / (order.Recording.Rate * order.Pitch);
        // This comes last, as the main thread may dispose the reel once it sees the Id.
        if (hasEnded)
            Volatile.Write(ref ended, order.Id);
    }

    private void Read(Recording recording, int channel, long step, bool loop)
    {
        var at = position >> 32;
        if (step == Resampler.One && at << 32 == position)
        {
            recording.Read(channel, at, Wave, loop);
        }
        else
        {
            var resampler = Resampler.For(step);
            var last = ((position & (Resampler.One - 1)) + (Block - 1) * step) >> 32;
            var source = Source.AsSpan(0, (int)last + resampler.Taps);
            recording.Read(channel, at - resampler.Before, source, loop);
            resampler.Read(source, Wave, position, step);
        }
        // A sound that doesn't begin at silence would begin with a click.
        if (position == 0)
            for (var i = 0; i < Attack; i++)
                Wave[i] *= (float)i / Attack;
    }

    private static void Mix(float[] mix, float gainBefore, float gainAfter)
    {
        var step = (gainAfter - gainBefore) / Block;
        // The ramp starts one step in and reaches gainAfter on the last sample, where the next
        // block takes over: from 0 to 1 it runs 1/128, 2/128, up to 128/128.
        var gain = Vector256.Create(gainBefore) + Vector256.CreateSequence(step, step);
        var growth = Vector256.Create(step * 8);
        for (nuint i = 0; i < Block; i += 8)
        {
            var sum = Vector256.MultiplyAddEstimate(Vector256.LoadUnsafe(ref Wave[0], i), gain, Vector256.LoadUnsafe(ref mix[0], i));
            sum.StoreUnsafe(ref mix[0], i);
            gain += growth;
        }
    }
}
