/*
 * StartWave sends the wave once from StartX to EndX, and isMoving is true for just that run, so a
 * caller can tell when it is over.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>A painted wave that a stagehand runs across with; his boots show.</summary>
public sealed class ZavirStagePlayLevelWave : AbstractCollidableObject
{
    internal const float StartX = -900;

    private const float EndX = 900;

    public bool isMoving { get; private set; }

    public void StartWave(Tidal tidal) => StartRoutine(move_cr(tidal.tidalSpeed));

    private IEnumerator<Wait> move_cr(float speed)
    {
        isMoving = true;
        // Each run begins at the left again, as the last one ended at EndX.
        transform.SetPosition(x: StartX);
        animator!.Play("Run");
        PlayHere("zavir_wave_sweet");
        yield return MoveTo(transform.Position2D with { X = EndX }, speed);
        animator.Play("Wait");
        isMoving = false;
    }
}
