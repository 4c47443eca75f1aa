namespace Game;

/// <summary>Letters that stand along a curve, and tremble if they are told to.</summary>
public sealed class RichTextCurveAndJitter : Component
{
    private const float Hair = 0.0001f;

    /// <summary>The height, from 0 at the text's beginning to 1 at its end. Two humps, unless another is given.</summary>
    public Func<float, float> VertexCurve = static x => 1 - MathF.Cos(2 * MathF.Tau * x);
    public float CurveScale = 1;
    public float jitterAmplitude = 0.1f;
    public float jitterAngleAmplitude = 0.1f;

    internal static Vector2 Jitter(float reach) => reach == 0 ? default : new(Chance.Float(-reach, reach), Chance.Float(-reach, reach));

    protected override void EachFrameLate()
    {
        var text = Get<Text>()!;
        text.Rebuild();
        var bounds = text.TextBounds;
        foreach (ref var letter in text.Characters)
        {
            if (!letter.IsVisible)
                continue;
            var x = (letter.Center.X - bounds.MinX) / bounds.Width;
            var slope = float.RadiansToDegrees(MathF.Atan2(HeightAt(x + Hair) - HeightAt(x), Hair * bounds.Width));
            letter.Turn(slope + Jitter(jitterAngleAmplitude).X, new(letter.Center.X, letter.Baseline));
            letter.Move(new Vector2(0, HeightAt(x)) + Jitter(jitterAmplitude));
        }
    }

    private float HeightAt(float x) => VertexCurve(Math.Clamp(x, 0, 1)) * CurveScale;
}
