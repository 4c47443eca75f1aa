/*
 * Draws sounds as tiles in one PNG picture, up to five in a row. The public Draw sizes the sheet
 * and calls the private one for each sound, which writes the caption, then the wave, then the
 * spectrum under it. Lines and text go through the canvas while the spectrum is set pixel by pixel
 * in the same bitmap, so the order of drawing matters.
 */
using SkiaSharp;
using Stage;

namespace Band;

/// <summary>Sounds drawn side by side: the wave above, below it how strong each pitch is over time (50 Hz to 16 kHz).</summary>
internal static class Sheet
{
    private const int Width = 380, Wave = 60, Tall = 190, Caption = 34;

    /// <summary>
    /// The first fitting font that turns up; with none, Face is null. The folder itself must exist.
    /// </summary>
    private static readonly SKTypeface? Face =
        Directory.EnumerateFiles("/usr/share/fonts", "*Sans.ttf", SearchOption.AllDirectories).Select(SKTypeface.FromFile).FirstOrDefault();

    public static void Draw(IReadOnlyList<(string Name, float[] Samples)> sounds, string file)
    {
        // There must be at least one sound, as the next line divides by the columns.
        var columns = Math.Min(sounds.Count, 5);
        // Rounds up: seven sounds in five columns give (7 + 4) / 5 = 2 rows.
        var rows = (sounds.Count + columns - 1) / columns;
        using var bitmap = new SKBitmap(columns * (Width + 10), rows * (Wave + Tall + Caption + 10));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(24, 24, 30));
        for (var i = 0; i < sounds.Count; i++)
            Draw(bitmap, canvas, sounds[i], i % columns * (Width + 10) + 5, i / columns * (Wave + Tall + Caption + 10) + 5);
        canvas.Flush();
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, data.ToArray());
    }

    private static void Draw(SKBitmap bitmap, SKCanvas canvas, (string Name, float[] Samples) sound, int left, int top)
    {
        var (name, samples) = sound;
        var ear = Ear.Listen(samples);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var faint = new SKPaint { Color = new SKColor(255, 255, 255, 70) };
        using var font = new SKFont(Face, 12);
        canvas.DrawText($"{name}  {samples.Length * 1000f / Noise.Rate:0} ms", left, top + 12, SKTextAlign.Left, font, ink);
        canvas.DrawText($"bright {ear.Brightness:0}  {ear.Pitch}", left, top + 27, SKTextAlign.Left, font, ink);
        top += Caption;
        for (var x = 0; x < Width; x++)
        {
            // Each column covers its share of the sound, at least one sample: of 38000 samples,
            // 100. The product is taken as a long because it could outgrow an int in a long
            // recording.
            var part = samples.AsSpan((int)((long)samples.Length * x / Width), Math.Max(1, samples.Length / Width));
            float low = 0, high = 0;
            foreach (var sample in part)
                (low, high) = (MathF.Min(low, sample), MathF.Max(high, sample));
            // The extra pixel keeps silence visible as a thin line.
            canvas.DrawLine(left + x, top + Wave / 2 * (1 - high), left + x, top + Wave / 2 * (1 - low) + 1, ink);
        }
        // The canvas must be done before the pixels are written directly.
        canvas.Flush();

        top += Wave;
        const int window = 2048;
        var columns = new float[Width][];
        Parallel.For(0, Width, x =>
        {
            var middle = (int)((long)samples.Length * x / Width);
            var stretch = new float[window];
            // The window is centred on the column's moment, with zeros beyond either end of the
            // sound.
            for (var i = 0; i < window; i++)
                stretch[i] = middle + i - window / 2 is var at && at >= 0 && at < samples.Length ? samples[at] : 0;
            columns[x] = Spectrum.Of(stretch, window);
        });
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Tall; y++)
            {
                // Equal steps up the picture multiply the frequency equally: the top row is 16000
                // Hz, the middle one about 894.
                var hz = 50 * MathF.Pow(320, 1 - (float)y / Tall);
                var bin = hz * window / Noise.Rate;
                // The next bin counts by how far the frequency lies towards it, which softens the
                // steps between rows.
                var strength = Math.Max(columns[x][(int)bin], columns[x][Math.Min(window / 2 - 1, (int)bin + 1)] * (bin % 1));
                // -75 dB and less is 0, -5 dB and more is 1, and -40 dB lies halfway.
                var heat = Math.Clamp((Ear.Decibels(strength) + 75) / 70, 0, 1);
                bitmap.SetPixel(left + x, top + y, Glow(heat));
            }
        foreach (var hz in (int[])[100, 1000, 10000])
        {
            // The reverse of the formula for the rows, so that the lines meet the pixels: 1000 Hz
            // lies about 91 pixels down.
            var y = top + Tall * (1 - MathF.Log(hz / 50f) / MathF.Log(320));
            canvas.DrawLine(left, y, left + Width, y, faint);
        }
    }

    private static SKColor Glow(float heat)
    {
        // Blue rises first, then red, and green only above .5, where blue fades: silence is black
        // and the loudest yellow.
        return new(Byte(heat * 2 - .3f), Byte(heat * 2 - 1), Byte(heat < .5f ? heat * 2 : 1.6f - heat * 1.6f));

        static byte Byte(float part) => (byte)(255 * Math.Clamp(part, 0, 1));
    }
}
