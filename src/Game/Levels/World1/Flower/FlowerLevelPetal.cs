/*
 * Drops and rocks the petal each frame, while two delays set at the start fade it and then end it.
 */
namespace Game;

/// <summary>Rocks down from pollen or a beaten plant, and fades.</summary>
public sealed class FlowerLevelPetal : Effect
{
    private const float RockSpeed = 7, RockAngle = 40;

    public float fallSpeed = 100;
    public float fadeDelay, fadeTime;

    private float time;

    protected override void WhenStarted()
    {
        // A random start in the sine keeps petals made together from rocking in step.
        time = Chance.Value;
        DoAfter(fadeDelay, () => FadeTo(0, fadeTime));
        DoAfter(fadeDelay + fadeTime, OnEffectComplete);
    }

    protected override void EachFrame()
    {
        time += BrimbleTime.Delta;
        transform.AddPosition(y: -fallSpeed * BrimbleTime.Delta);
        transform.Angle = MathF.Sin(time * RockSpeed) * RockAngle;
    }
}
