using NVorbis;

namespace Stage;

/// <summary>
/// A tune as one voice plays it, round after round. Only the next few seconds are decoded, beside the game: all of it would be 25 MB.
/// </summary>
/// <param name="beginning">What is played until the decoder has come to its work.</param>
internal sealed class Reel(string file, int frames, short[][] beginning) : IDisposable
{
    // Eleven seconds outlast any load that keeps all threads busy.
    private const int Size = 1 << 19, LeastAtOnce = Size / 8, KeptBehind = 1 << 13;

    private short[][] ring = [];
    private VorbisReader? reader;
    private Task winding = Task.CompletedTask;
    private bool isBroken;

    // Both count on through all rounds.
    private long decoded, played;

    private long Room => Volatile.Read(ref played) - KeptBehind + Size - decoded;

    /// <summary>Once a frame, on the main thread.</summary>
    public void Wind(bool wait)
    {
        if (winding.IsCompleted && !isBroken && Room >= LeastAtOnce)
            winding = Task.Run(Decode);
        if (wait && !winding.IsCompleted)
            winding.Wait();
    }

    /// <summary>For the device's thread: samples from a place in the tune near the last one on; none if they aren't there yet.</summary>
    public ReadOnlySpan<short> From(int channel, int at)
    {
        var ahead = (at - played % frames + frames + frames / 2) % frames - frames / 2;
        Volatile.Write(ref played, played + ahead);
        if (played < beginning[channel].Length)
            return beginning[channel].AsSpan(at);
        var (place, ready) = ((int)(played % Size), Volatile.Read(ref decoded) - played);
        return ready > 0 ? ring[channel].AsSpan(place, (int)Math.Min(ready, Size - place)) : [];
    }

    public void Dispose() => winding.ContinueWith(_ => reader?.Dispose(), TaskScheduler.Default);

    private void Decode()
    {
        try
        {
            if (ring is [])
                ring = Array.ConvertAll(beginning, static _ => new short[Size]);
            while (Room >= Recording.DecodedAtOnce)
            {
                var (at, place) = ((int)(decoded % frames), (int)(decoded % Size));
                if (at == 0)
                {
                    reader?.Dispose();
                    reader = new(file);
                }
                var count = Math.Min(Recording.DecodedAtOnce, Math.Min(frames - at, Size - place));
                Recording.Decode(reader!, ring, place, count);
                Volatile.Write(ref decoded, decoded + count);
            }
        }
        catch (Exception fault)
        {
            // It was there when the scene loaded. The disk it was on may not be.
            Log.Error($"Sound {file} breaks off: {fault.Message}");
            isBroken = true;
        }
    }
}
