/*
 * Shifts and turns the letters of a Text after it has been laid out. Each component calls Rebuild
 * first, so that its offsets start from the laid-out places and do not add up, and then changes
 * the letters in place. UIRichTextAnimator runs on a routine, while the other two work in the late
 * frame step and borrow its Jitter.
 */
namespace Game;

/// <summary>Letters that tremble where they stand.</summary>
public sealed class UIRichTextAnimator : AbstractSceneComponent
{
    private const float Step = 0.07f, Reach = 0.25f;

    /// <summary>
    /// The two axes are drawn separately, so the offset lies in a square, not a circle. A reach of
    /// 0 draws no random numbers.
    /// </summary>
    internal static Vector2 Jitter(float reach) => reach == 0 ? default : new(Chance.Float(-reach, reach), Chance.Float(-reach, reach));

    protected override void WhenEnabled() => StartRoutine(tremble_cr(Get<Text>()!));

    /// <summary>
    /// Ends the endless loop, so that enabling again leaves one running and not two.
    /// </summary>
    protected override void WhenDisabled() => StopAllRoutines();

    private static IEnumerator<Wait> tremble_cr(Text text)
    {
        while (true)
        {
            text.Rebuild();
            foreach (ref var letter in text.Characters)
                letter.Move(Jitter(Reach));
            yield return Wait.Seconds(Step);
        }
    }
}

/// <summary>Letters that stand along a curve, and tremble if they are told to.</summary>
public sealed class RichTextCurveAndJitter : Component
{
    private const float Hair = 0.0001f;

    /// <summary>The height, from 0 at the text's beginning to 1 at its end. Two humps, unless another is given.</summary>
    public Func<float, float> VertexCurve = static x => 1 - MathF.Cos(2 * MathF.Tau * x);
    /// <summary>
    /// The default curve peaks at 2, a quarter and three quarters along, so a scale of 5 moves
    /// letters there by 10.
    /// </summary>
    public float CurveScale = 1;
    public float jitterAmplitude = 0.1f;
    public float jitterAngleAmplitude = 0.1f;

    protected override void EachFrameLate()
    {
        var text = Get<Text>()!;
        text.Rebuild();
        var bounds = text.TextBounds;
        foreach (ref var letter in text.Characters)
        {
            if (!letter.IsVisible)
                continue;
            // A centre at 150 in a text that begins at 100 and is 200 wide gives 0.25.
            var x = (letter.Center.X - bounds.MinX) / bounds.Width;
            // The slope is measured between two points a hair apart; the hair is multiplied by the
            // width so that rise and run are in the same unit.
            var slope = float.RadiansToDegrees(MathF.Atan2(HeightAt(x + Hair) - HeightAt(x), Hair * bounds.Width));
            // Turns about the foot of the letter, before the move, because the pivot is taken from
            // where the letter stands now.
            letter.Turn(slope + UIRichTextAnimator.Jitter(jitterAngleAmplitude).X, new(letter.Center.X, letter.Baseline));
            letter.Move(new Vector2(0, HeightAt(x)) + UIRichTextAnimator.Jitter(jitterAmplitude));
        }
    }

    private float HeightAt(float x) => VertexCurve(Math.Clamp(x, 0, 1)) * CurveScale;
}

/// <summary>Letters that were pasted on crooked, and tremble together with their shadow. No screen has one yet.</summary>
public sealed class RichTextRandomAngle : Component
{
    private const float jitterDelay = 1 / 12f;

    public Text m_TextComponent = null!;
    public Text? m_ShadowTextComponent;
    public float m_AngleAmplitude = 5;
    public float m_JitterAngleAmplitude = 0.7f;
    public float m_JitterOffsetAmplitude = 0.1f;

    private readonly List<float> initialAngles = [];
    private float currentJitterDelay;

    protected override void EachFrameLate()
    {
        // The delay starts at 0, so the first frame acts at once; afterwards the letters keep
        // their pose for about a twelfth of a second.
        if ((currentJitterDelay -= BrimbleTime.Delta) > 0)
            return;
        currentJitterDelay = jitterDelay;
        m_TextComponent.Rebuild();
        var letters = m_TextComponent.Characters;
        var shadows = m_ShadowTextComponent is { } shadow ? shadow.Characters : [];
        // Each index draws its crooked angle once and keeps it, so only the small jitter changes
        // between ticks, even when the text does.
        while (initialAngles.Count < letters.Length)
            initialAngles.Add(Chance.Float(-m_AngleAmplitude, m_AngleAmplitude));
        for (var i = 0; i < letters.Length; i++)
        {
            letters[i].Turn(initialAngles[i] + Chance.Float(-m_JitterAngleAmplitude, m_JitterAngleAmplitude), letters[i].Center);
            letters[i].Move(UIRichTextAnimator.Jitter(m_JitterOffsetAmplitude));
            // The shadow takes the finished corners, so it trembles identically; shadow letters
            // beyond the text's length are left alone.
            if (i < shadows.Length)
                shadows[i].Corners = letters[i].Corners;
        }
    }
}
