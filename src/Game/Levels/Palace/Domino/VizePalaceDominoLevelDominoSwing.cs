/*
 * Holds the swing at its resting height until the domino's intro has played, then moves it up and
 * down on a sine wave.
 */
namespace Game;

/// <summary>The point above the picture that the domino hangs from. It rises and sinks.</summary>
public sealed class VizePalaceDominoLevelDominoSwing : AbstractCollidableObject
{
    public VizePalaceDominoLevelDomino domino = null!;

    public void InitSwing(LevelProperties.VizePalaceDomino properties) => StartRoutine(move_cr(properties.CurrentState.domino));

    private IEnumerator<Wait> move_cr(LevelProperties.VizePalaceDomino.Domino p)
    {
        transform.SetPosition(y: p.swingPosY);
        yield return domino.animator!.WaitForAnimationToEnd(this, "Intro");
        var receiver = domino.Get<DamageReceiver>()!;
        // The angle is summed up rather than read from a clock, so a hit pause freezes the swing
        // and it goes on from the same spot. Starting at 0 avoids a jump.
        for (var angle = 0f; ; angle += receiver.IsHitPaused ? 0 : p.swingSpeed * BrimbleTime.Delta)
        {
            transform.SetPosition(y: p.swingPosY + MathF.Sin(angle) * p.swingDistance);
            yield return Wait.Frame;
        }
    }
}
