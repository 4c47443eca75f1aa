/*
 * Twelve times a second at most, it rebuilds the text, then turns and shifts each letter and gives
 * its corners to the shadow's letter at the same index. Each letter's angle is a lasting part from
 * initialAngles plus a small new one.
 */
namespace Game;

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
        if ((currentJitterDelay -= BrimbleTime.Delta) > 0)
            return;
        currentJitterDelay = jitterDelay;
        // This must come before the turning, since the whole lasting angle is applied anew each
        // time.
        m_TextComponent.Rebuild();
        var letters = m_TextComponent.Characters;
        var shadows = m_ShadowTextComponent is { } shadow ? shadow.Characters : [];
        // The list only grows, so an angle belongs to a place in the text and outlasts a change of
        // wording.
        while (initialAngles.Count < letters.Length)
            initialAngles.Add(Chance.Float(-m_AngleAmplitude, m_AngleAmplitude));
        for (var i = 0; i < letters.Length; i++)
        {
            letters[i].Turn(initialAngles[i] + Chance.Float(-m_JitterAngleAmplitude, m_JitterAngleAmplitude), letters[i].Center);
            letters[i].Move(RichTextCurveAndJitter.Jitter(m_JitterOffsetAmplitude));
            if (i < shadows.Length)
                shadows[i].Corners = letters[i].Corners;
        }
    }
}
