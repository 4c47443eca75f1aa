/*
 * InitProjectile starts one routine that takes the walker down to the floor, out to the wall on
 * its side, up to the ceiling and back across. It drops and dies once a living player is within
 * Aim of its x, or is removed past the far side.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>Walks to the wing, up it and back along the flies, until a player is below.</summary>
public sealed class ZavirStagePlayLevelUmbrellaProjectile : AbstractProjectile
{
    private const float Legs = 38, WallX = 630, CeilingY = 310, OffStageX = 760, Aim = 10;

    public Effect scraps = null!;

    /// <summary>
    /// False when no player is living, so the walker then goes on until it is off the stage.
    /// </summary>
    private bool IsAbovePlayer => PlayerManager.Living.Any(player => MathF.Abs(player.center.X - transform.Position.X) <= Aim);

    public void InitProjectile(Umbrella umbrella, float direction) => StartRoutine(move_cr(umbrella, direction));

    protected override void WhenDead() => scraps.Create(transform.Position);

    private IEnumerator<Wait> move_cr(Umbrella umbrella, float direction)
    {
        var (speed, floor) = (umbrella.objectSpeed, Level.Current!.Ground + Legs);
        transform.SetScale(x: -direction);
        yield return MoveTo(transform.Position2D with { Y = floor }, speed);
        animator!.SetTrigger("OnDrop");
        yield return MoveTo(new(direction * WallX, floor), speed);
        animator.SetTrigger("OnClimb");
        yield return MoveTo(new(direction * WallX, CeilingY), speed);
        animator.Play("Ceiling");
        while (!IsAbovePlayer)
        {
            // Measures progress towards the far side: with direction 1 it is -630 at the start of
            // the ceiling and 630 at the far wall. Beyond that wall the walker goes at half speed,
            // and past 760 it is removed.
            var gone = -direction * transform.Position.X;
            transform.AddPosition(-direction * (gone < WallX ? speed : speed / 2) * LocalDeltaTime);
            if (gone > OffStageX)
                Remove();
            yield return Wait.Frame;
        }
        animator.SetTrigger("OnFall");
        yield return MoveTo(transform.Position2D with { Y = floor }, umbrella.objectDropSpeed);
        Die();
    }
}
