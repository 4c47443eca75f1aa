/*
 * Comes down to its height and shoots straight down on a timer; on dying it leaves and tells
 * RetroArcadeToadManager.
 */
namespace Game;

public sealed class RetroArcadeToad : RetroArcadeShooter
{
    private const float OFFSCREEN_Y = 300, BASE_Y = 250;

    private RetroArcadeToadManager parent = null!;

    public void Init(RetroArcadeToadManager parent, LevelProperties.RetroArcade.Toad p)
    {
        this.parent = parent;
        Arm(p.hp);
        transform.SetPosition(y: OFFSCREEN_Y);
        MoveToY(BASE_Y);
        StartRoutine(shoot_cr(p));
    }

    public override void Die()
    {
        base.Die();
        Leave(OFFSCREEN_Y);
        parent.OnToadDie();
    }

    private IEnumerator<Wait> shoot_cr(LevelProperties.RetroArcade.Toad p)
    {
        yield return WaitFor(p.initialAttackDelay);
        while (true)
        {
            Fire(Down, p.shotSpeed);
            // Read from the manager after each shot, so a change there also reaches toads already
            // in play.
            yield return WaitFor(parent.attackDelay);
        }
    }
}
