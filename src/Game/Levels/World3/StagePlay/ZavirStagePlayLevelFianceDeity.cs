/*
 * Init gives the deity its health and starts an endless loop that waits, plays the attack clip
 * through and fires one husbandProjectile from husbandRoot. Dead ends the loop and the collisions
 * but leaves the object in place. The exit is separate: whoever runs move_cr has it slide off to
 * the left and destroy itself.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>The fiance whom the chandelier killed comes back on a cloud, and throws the ring after all.</summary>
public sealed class ZavirStagePlayLevelFianceDeity : AbstractCollidableObject
{
    private const float GoneX = -1140, LeaveTime = 2.5f;

    public BasicProjectile husbandProjectile = null!;
    public Transform husbandRoot = null!;

    public void Init(Husband husband)
    {
        GiveHealth(husband.deityHP, Dead);
        StartRoutine(attack_cr(husband));
    }

    public void Dead()
    {
        // The attack loop must stop here, or a shot whose clip is still playing would be fired
        // after death.
        StopAllRoutines();
        IsSolid = false;
        animator!.SetTrigger("OnDeath");
    }

    public IEnumerator<Wait> move_cr()
    {
        yield return TweenPositionX(transform.Position.X, GoneX, LeaveTime, EaseUtils.EaseType.linear);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> attack_cr(Husband husband)
    {
        while (true)
        {
            yield return WaitFor(husband.shotDelayRange);
            yield return PlayThrough("Puppet_Attack_Start");
            husbandProjectile.Create(husbandRoot.Position2D, 0, new(husband.shotScale), husband.shotSpeed);
        }
    }
}
