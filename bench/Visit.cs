using Game;

namespace Bench;

/// <param name="World">Milliseconds for all that happened.</param>
/// <param name="Picture">Milliseconds to show it.</param>
internal readonly record struct Frame(double World, double Picture, long Bytes)
{
    public double Milliseconds => World + Picture;
}

/// <summary>What a scene cost.</summary>
/// <param name="Ready">Milliseconds by the clock from choosing it until it stood, with the fade before.</param>
/// <param name="LoadWork">Milliseconds that all threads worked meanwhile.</param>
/// <param name="Frames">From the rising of the curtain on.</param>
/// <param name="Cuts">The pictures that were made in these.</param>
internal sealed record Visit(
    Scenes Scene, double Ready, double LoadWork, List<Frame> Frames, string[] Cuts, long PictureBytes, long ProcessBytes, string Outcome)
{
    public const int Second = 60;

    public (double Milliseconds, int At) BusiestSecond => Frames.Chunk(Second)
        .Select(static (second, at) => (second.Sum(static frame => frame.Milliseconds) / Second, at)).DefaultIfEmpty().Max();

    public (double Milliseconds, int At) LongestFrame =>
        Frames.Select(static (frame, at) => (frame.Milliseconds, at / Second)).DefaultIfEmpty().Max();
}
