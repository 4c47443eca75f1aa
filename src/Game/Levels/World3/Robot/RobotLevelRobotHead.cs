/*
 * Aims a beam at the players in turn while whole and fires fans of hardware once broken.
 * OnPrimaryAttack takes aim, warns, burns and clears the beam. After Break, OnSecondaryAttack only
 * picks a fan into loaded and triggers the animation, and CannonSpreadShot does the firing in a
 * separate call. attackStringGroup and attackStringIndex keep the place in the rows of fans
 * between attacks.
 */
namespace Game;

/// <summary>First piece, the nose: a drawing lamp that rules a line and burns along it. Behind it is a tube of nuts and bolts.</summary>
public sealed class RobotLevelRobotHead : RobotLevelRobotBodyPart
{
    private const string Charge = "robot_raygun_charge";

    public RobotLevelHoseLaser primary = null!;
    public BasicProjectile secondary = null!, nutProjectile = null!;
    public Transform cannonRoot = null!;
    public Effect headcannonSmoke = null!;

    private RobotLevelHoseLaser? laser;
    private AbstractPlayerController? currentPlayer;
    private int attackStringGroup, attackStringIndex;
    private PatternStep loaded;

    public void CannonSpreadShot()
    {
        // Keeps a shot already set off by HeadAttack from firing once Die has put the state to
        // none.
        if (current != State.secondary)
            return;
        // Fans are numbered from 1: on Normal S4 reads group 3, "S300,N6,125-245", which gives six
        // shots at speed 300 between 125 and 245 degrees, the two kinds alternating.
        var spread = new PatternCursor(tuning.cannon.spreadVariableGroups[loaded.Int - 1]);
        var angles = spread.Steps.First(static step => step.Letter == '\0').Group;
        PlayHere("robot_head_shoot");
        headcannonSmoke.Create(cannonRoot.Position);
        foreach (var (i, angle) in MathUtils.Fan(angles[0].Number, angles[1].Number, (int)spread.NumberOf('N')).Index())
            (i % 2 == 0 ? secondary : nutProjectile).Create(cannonRoot.Position2D, angle, spread.NumberOf('S'));
    }

    protected override (float, float, float) Prepare()
    {
        currentPlayer = PlayerManager.GetNext();
        attackStringGroup = Chance.Int(0, tuning.cannon.shootString.Length);
        attackStringIndex = PatternCursor.AtRandom(tuning.cannon.shootString[attackStringGroup]).Index;
        return (tuning.hose.health, tuning.hose.attackDelayRange.RandomFloat(), tuning.hose.delayMinus);
    }

    protected override IEnumerator<Wait> OnPrimaryAttack()
    {
        var hose = tuning.hose;
        // Picks the player who was not the last target; if that one is dead or was PlayerTwo, it
        // is PlayerOne.
        var other = currentPlayer.IsAlive && currentPlayer.id == PlayerId.PlayerOne ? PlayerId.PlayerTwo : PlayerId.PlayerOne;
        var target = new PlayerTarget(PlayerManager.GetPlayer(other));
        yield return WaitFor(hose.warningDuration);

        var way = target.Center - transform.Position2D;
        // Measured from straight up towards the left: a player level with it on the left gives 90,
        // one equally far left and below gives 135. Limits of 90 and 170 leave 0 to 80 for Create.
        // The aim is fixed here, so the second wait is the time to get out of the line.
        var angle = Math.Clamp(float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)), hose.aimAngleParameter.min, hose.aimAngleParameter.max);
        currentPlayer = target.Player;
        laser = primary.Create(angle - 90, this);
        acting.Play("Hose_Charge");
        PlayHere(Charge);
        yield return WaitFor(hose.warningDuration);

        laser.animator!.SetTrigger("OnAttack");
        acting.Play("Hose_Fire");
        PlayHere("robot_raygun_shoot");
        yield return WaitFor(hose.beamDuration);
        ExitCurrentAttacks();
        parent.MaybeLaugh();
    }

    protected override Routine? Break()
    {
        // The routine that would have cleared the beam has just been stopped, so it must be done
        // here.
        ExitCurrentAttacks();
        acting.SetBool("HeadStageTwoTransition", true);
        AudioManager.Play("robot_head_antennae_destroyed");
        PlayHere("robot_upper_chest_port_destroyed");
        deathEffect.Create(transform.Position);
        return null;
    }

    // Only a start by chance gets to the last fan of a row, or to the last row.
    protected override IEnumerator<Wait> OnSecondaryAttack()
    {
        var cannon = tuning.cannon;
        var (row, delay) = (new PatternCursor(cannon.shootString[attackStringGroup]), cannon.attackDelay);
        loaded = row.Steps[attackStringIndex];
        // From the start of a row of three the index goes 0, 1 and then to 0 of the next row;
        // coming round to the first row takes the longer random delay.
        if (++attackStringIndex >= row.Count - 1)
        {
            attackStringIndex = 0;
            if (++attackStringGroup >= cannon.shootString.Length - 1)
                (attackStringGroup, delay) = (0, cannon.attackDelayRange.RandomFloat());
        }
        acting.SetTrigger("HeadAttack");
        yield return WaitFor(delay);
    }

    protected override void ExitCurrentAttacks()
    {
        if (!laser.IsAlive)
            return;
        laser.SceneObject.Destroy();
        AudioManager.Stop(Charge);
        acting.Play("Hose_Rest");
    }
}
