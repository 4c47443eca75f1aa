/*
 * Moves a needle through sideways runs joined by short climbs. Init starts two routines that share
 * only the transform: rotate_cr turns it on a timer, and move_cr pushes it along whatever way it
 * then faces, until it is above Top and is removed. A separate timer leaves the trail.
 */
namespace Game;

/// <summary>A needle that sews its way up one half of the shop, to and fro.</summary>
public sealed class BeeLevelQueenSpitProjectile : AbstractProjectile
{
    private const float TurnTime = 0.15f, Top = 720;

    public Effect trailTemplate = null!;

    protected override float DestroyLifetime => 1000;

    /// <param name="side">1 to the right, -1 to the left.</param>
    public void Init(float side, LevelProperties.Bee.Chain tuning)
    {
        transform.SetScale(side, 1);
        StartRoutine(rotate_cr(side, tuning));
        // The side goes into the speed as well as into the angles. On the left the first turn ends
        // at -90 degrees, where Right points down, and the negative speed makes that a climb.
        StartRoutine(move_cr(tuning.speed * side));
        EveryTick(4, _ => trailTemplate.Create(transform.Position));
    }

    private IEnumerator<Wait> move_cr(float speed)
    {
        while (transform.Position.Y <= Top)
        {
            transform.Position += transform.Right * speed * BrimbleTime.Delta;
            yield return Wait.Frame;
        }
        Remove();
    }

    private IEnumerator<Wait> rotate_cr(float side, LevelProperties.Bee.Chain tuning)
    {
        yield return WaitFor(0.05f);
        while (true)
        {
            yield return WaitFor(tuning.timeX);
            yield return Turn(0, 90);
            yield return WaitFor(tuning.timeY);
            yield return Turn(90, 180);
            PlayHere("bee_spit_bullet_turn");
            yield return WaitFor(tuning.timeX);
            yield return Turn(180, 90);
            yield return WaitFor(tuning.timeY);
            yield return Turn(90, 0);
        }

        Routine Turn(float from, float to) => TweenRotation2D(from * side, to * side, TurnTime, EaseUtils.EaseType.linear);
    }
}
