namespace Stage;

public sealed partial class Noise
{
    /// <summary>An engine, a buzz, a hum: runs on without a seam. Temper is how badly it is kept.</summary>
    public static Noise Drone(float pitch = 70, float length = 1, float temper = .5f) => new(take =>
    {
        // Everything comes round after the length; the filters run through once before, so that they come round too.
        var turns = MathF.Max(3, MathF.Round(take.Higher * pitch * length / 3) * 3);
        var misfires = Enumerable.Range(0, (int)turns).Select(i => take.Near(1 - .25f * temper * (i % 3), .25f * temper)).ToArray();
        var hiss = Enumerable.Range(0, (int)(length * Rate)).Select(_ => take.Hiss()).ToArray();
        Resonance pipe = new(), box = new(), chimney = new();
        var phase = 0f;
        float Turn(int i)
        {
            var at = turns * i / hiss.Length;
            phase = at - MathF.Floor(at);
            var stroke = MathF.Exp(-(5 + 5 * temper) * phase) * MathF.Min(1, phase * 12) * misfires[(int)at % misfires.Length];
            var bang = stroke * (1 + temper * hiss[i]);
            var air = temper * chimney.Band(hiss[i] * stroke, 1900, 1.2f);
            return pipe.Band(bang, pitch * 2.6f, 1.2f) + .5f * (box.Band(bang, 620, 2) + air);
        }
        for (var i = 0; i < hiss.Length; i++)
            Turn(i);
        take.Play(0, length, t => Turn((int)MathF.Round(t * Rate) % hiss.Length));
    }) { seconds = length, variety = 1 };
}
