/*
 * InitHeart decides whether the heart can be parried, then starts the one routine that moves it
 * until it is well past the edge and removes itself.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>A blown kiss. It swells where it was made, then waves about the middle of the picture.</summary>
public sealed class ZavirStagePlayLevelHeart : AbstractProjectile
{
    private const float Beyond = 150;

    public void InitHeart(Kiss kiss, float direction, bool isParryable)
    {
        SetParryable(isParryable);
        if (!isParryable)
            Get<Renderer>()!.Color = new(0, 0, 1);
        StartRoutine(wave_cr(kiss, direction));
    }

    private IEnumerator<Wait> wave_cr(Kiss kiss, float direction)
    {
        yield return WaitForEndOf("Intro");
        var (start, time) = (transform.Position.X, 0f);
        for (; MathF.Abs(transform.Position.X) <= Level.Current!.Right + Beyond; time += LocalDeltaTime)
        {
            // The place is worked out afresh from the elapsed time, not added up; at time 0 the
            // sine is 0, so the heart goes to height 0 whatever height it was made at.
            transform.SetPosition(start + direction * kiss.heartSpeed * time, MathF.Sin(time * kiss.sineWaveSpeed) * kiss.sineWaveStrength);
            yield return Wait.Frame;
        }
        Remove();
    }
}
