/*
 * Draws its sprite through a shader that dims it by two sine waves, which drift across it in
 * opposite directions. WhenStarted gives the renderer a copy of the shared material and picks
 * where in the cycle to begin. From then on EachFrame moves t and hands it to the copy.
 */
namespace Game;

/// <summary>Makes a shaft of light of its sprite: brighter and dimmer streaks wander across it. No scene has one yet.</summary>
public sealed class LightRay : AbstractSceneComponent
{
    private const float Tick = 1 / 24f;
    private const float StreaksAspect = 2.3232484f;

    // The streaks come round after so many widths.
    private const float Round = 4;

    public float speed = 0.03f;
    public bool randomOffset = true;
    public float customOffset = 0.5f;

    private Material material = null!;
    private float t;
    private float accumulator;

    private static Material Shaft => field ??= new(
        "LightRay",
        """
        uniform shader picture;
        uniform float4 area;
        uniform float t, textureWidth, textureSpeed;
        half4 main(float2 at) {
            float across = (at.x - area.x) / area.z / textureWidth, gone = t * textureSpeed;
            half streaks = sin(6.2832 * (across * 7 + gone * 3)) + sin(6.2832 * (across * 17 - gone * 4.25));
            return picture.eval(at) * (0.7 + 0.15 * streaks);
        }
        """)
    {
        Blend = Blend.Additive,
    };

    protected override void WhenStarted()
    {
        var renderer = Get<SpriteRenderer>()!;
        renderer.Material = material = Shaft.Copy();
        // After t * speed has grown by 4, the waves have shifted by 12 and 17 whole turns and look
        // as before, so a share of 0.5 starts halfway, at 2.
        t = (randomOffset ? Chance.Value : customOffset) * Round / speed;
        material["textureWidth"] = StreaksAspect / (renderer.Sprite!.Size.X / renderer.Sprite.Size.Y);
        material["textureSpeed"] = speed;
    }

    protected override void EachFrame()
    {
        // Time moves only in whole ticks; what is left over waits for the next frame.
        for (accumulator += BrimbleTime.Delta; accumulator > Tick; accumulator -= Tick)
            t += Tick;
        material["t"] = t;
    }
}
