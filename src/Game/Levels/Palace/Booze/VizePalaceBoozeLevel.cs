/*
 * Ties the three glasses together as the parts of one fight and swings the bar's lamps when the
 * camera shakes. The glasses attack and die by their own code; each lamp runs its own endless
 * routine here.
 */
using static Game.LevelProperties.VizePalaceBooze;

namespace Game;

/// <summary>Three glasses at once. Each minds its own attack, and the last to fold ends the fight.</summary>
public sealed class VizePalaceBoozeLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceBooze>(VizePalaceLevels.VizePalaceBooze, GetMode)
{
    /// <summary>Degrees that a lamp's swing loses in a frame.</summary>
    private const float LampDamping = 0.05f;

    public Transform[] lamps = [];
    public VizePalaceBoozeLevelDecanter decanter = null!;
    public VizePalaceBoozeLevelMartini martini = null!;
    public VizePalaceBoozeLevelTumbler tumbler = null!;

    protected override Taunt[] Taunts { get; } = [new(VizePalaceBoozeScene.Art + "portrait.svg", "VizePalaceBoozeQuote")];

    protected override IEnumerable<Entity> Parts => [decanter, martini, tumbler];

    protected override void WhenStarted()
    {
        base.WhenStarted();
        foreach (var lamp in lamps)
            StartRoutine(lamps_cr(lamp));
    }

    private IEnumerator<Wait> lamps_cr(Transform lamp)
    {
        while (true)
        {
            yield return WaitUntil(static () => BrimbleLevelCamera.Current is { isShaking: true });
            // Each lamp draws its own strength and direction, so they do not swing in step.
            var (t, amplitude, way) = (0f, Chance.Float(5, 15), Rand.PosOrNeg());
            while (amplitude > 0)
            {
                t += way * BrimbleTime.Delta;
                lamp.SetLocalEulerAngles(z: MathF.Sin(t) * amplitude);
                yield return Wait.Frame;
                // A frame in which no time passes costs no swing, so a pause does not use it up.
                // At 0.05 a frame, a swing of 5 degrees lasts about 100 frames and one of 15 about
                // 300.
                if (BrimbleTime.Delta > 0)
                    amplitude -= LampDamping;
            }
        }
    }
}
