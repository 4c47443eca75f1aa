/*
 * Runs the two pigeons' attack between a routine and the animation. InitNurse starts attack_cr,
 * which raises a bool; the throw in the puppet script then calls ShootLeft or ShootRight, and
 * Shoot lowers the bool and launches the pill. Both birds share the target and the pink pattern.
 * Die ends the loop.
 */
namespace Game;

/// <summary>Two carrier pigeons who bear the stretcher, and take turns at sending up pills.</summary>
public sealed class FlyingBirdLevelNurses : AbstractCollidableObject
{
    private const float HeartLift = 8, GarbageLift = 6;

    public FlyingBirdLevelNursePill pillTemplate = null!;
    public Transform shootLeftPosRoot = null!, shootRightPosRoot = null!;
    public Effect spitFX = null!;

    private LevelProperties.FlyingBird.Nurses properties = null!;
    private PatternCursor pinkPattern = new();
    private PlayerId target = PlayerId.PlayerOne;

    public void InitNurse(LevelProperties.FlyingBird.Nurses properties)
    {
        (this.properties, pinkPattern, HurtsOnTouch) = (properties, new(properties.pinkString), true);
        StartRoutine(attack_cr());
    }

    public void ShootLeft() => Shoot(shootLeftPosRoot, "ANurseATK");

    public void ShootRight() => Shoot(shootRightPosRoot, "BNurseATK");

    public void NursesHeartHeight() => transform.SetLocalPosition(y: HeartLift);

    public void NursesGarbageHeight() => transform.SetLocalPosition(y: GarbageLift);

    public void NursesReset() => transform.SetLocalPosition(y: 0);

    public void Die()
    {
        StopAllRoutines();
        animator!.SetBool("Die", true);
    }

    /// <summary>
    /// The bool is lowered here, since one left up would start another throw as soon as the head
    /// nods again.
    /// </summary>
    private void Shoot(Transform beak, string asked)
    {
        animator!.SetBool(asked, false);
        spitFX.Create(beak.Position);
        pillTemplate.CopyAt(beak.Position2D).InitPill(properties, target, parryable: pinkPattern.Next().Letter == 'P');
    }

    private IEnumerator<Wait> attack_cr()
    {
        var counts = PatternCursor.AtRandom(properties.attackCount);
        var (shootLeft, twoPlayers) = (Rand.Bool(), PlayerManager.GetPlayer(PlayerId.PlayerTwo) is not null);
        while (true)
        {
            // The side carries over from one volley to the next. A volley of 6 with a delay of 3
            // asks for its last pill after 15 seconds.
            for (int i = 0, count = counts.Next().Int; i < count; i++, shootLeft = !shootLeft)
            {
                if (i > 0)
                    yield return WaitFor(properties.attackRepeatDelay);
                // The target changes after the throw is asked for but before its pill leaves, so
                // with two players the first pill goes for player two.
                animator!.SetBool(shootLeft ? "ANurseATK" : "BNurseATK", true);
                if (twoPlayers)
                    target = PlayerManager.PartnerOf(target);
            }
            yield return WaitFor(properties.attackMainDelay);
        }
    }
}
