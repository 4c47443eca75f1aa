namespace Game;

/// <summary>Shakes an object around the place where it started, on twos like all acting. No scene has one yet.</summary>
public sealed class JitterSceneObject : Component
{
    public float jitterAmplitude = 0.1f;

    private const float jitterDelay = 1 / 12f;

    private float currentJitterDelay;
    private Vector3 startingPosition;

    protected override void WhenStarted() => startingPosition = Transform.Position;

    protected override void EachFrame()
    {
        currentJitterDelay -= BrimbleTime.Delta;
        if (currentJitterDelay > 0)
            return;
        currentJitterDelay = jitterDelay;
        var (sin, cos) = MathF.SinCos(Chance.Float(0, MathF.Tau));
        Transform.Position = startingPosition + new Vector3(cos, sin, 0) * jitterAmplitude;
    }
}
