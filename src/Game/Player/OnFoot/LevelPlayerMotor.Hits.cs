/*
 * Handles what takes control of the body away from the player. Hits and knock-ups both go through
 * Interrupt, which ends dash, EX and footing, and only then set their own upward speed; HandleHit
 * and HandleKnockUp later time the stun out by the shared hitTimer. An EX runs from StartEx
 * through OnExFired, whose recoil routine lasts until ResetSuperAndEx gives back input and
 * gravity.
 */
namespace Game;

/// <summary>What throws the player about: hits, pits, springs, a revival, and the recoil of the player's own EX shots.</summary>
public partial class LevelPlayerMotor
{
    // Hit
    private const float hitStunTime = 0.3f;
    private const float hitJumpPower = -0.6f;

    // Knock-up
    private const float knockUpStunTime = 0.2f;
    /// <summary>
    /// Negative is upward. VelocityManager.Total caps the rise at a share of 1, so a value beyond
    /// -1 does not rise faster but stays at top speed for longer.
    /// </summary>
    private const float pitKnockUpPower = -1.5f;
    private const float platformingPitKnockUpPower = -1.5f;
    private const float HeightOfDeadInPit = 200;
    private const float LaunchTime = 0.1f;

    // Super arts
    private const float superInvincibleKnockUp = -1.2f;

    private HitState hitState;
    private float hitTimer;
    private int hitDirection;
    private LevelPlayerWeaponManager.Pose exFirePose;
    private Routine? exRoutine;

    private enum HitState
    {
        Inactive,
        Hit,
        KnockedUp,
    }

    public bool IsHit => hitState == HitState.Hit;

    public bool IsUsingSuperOrEx { get; private set; }

    private static float PitPower =>
        Level.Current is { LevelType: Level.Type.Platforming } ? platformingPitKnockUpPower : pitKnockUpPower;

    public void OnPitKnockUp(float y, float velocityScale = 1)
    {
        if (player.IsDead)
        {
            // The dead are only placed, not thrown: a y of -400 gives -200, or -600 under reversed
            // gravity.
            transform.SetPosition(y: y + HeightOfDeadInPit * GravityReversalMultiplier);
            return;
        }
        transform.SetPosition(y: y);
        KnockUp(PitPower * velocityScale);
        // Has to follow KnockUp, whose DashComplete leaves the dash in End and whose forced parry
        // may use up canParry.
        AllowNewDashAndParry();
    }

    public void OnTrampolineKnockUp(float y)
    {
        if (player.IsDead)
        {
            transform.SetPosition(y: y * GravityReversalMultiplier);
            return;
        }
        StartRoutine(launch_player_cr(y));
        KnockUp(PitPower);
        AllowNewDashAndParry();
    }

    public void OnRevive(Vector3 position)
    {
        // The position is meant for upright feet. With the middle 50 from the feet, reversed feet
        // go 100 higher, which keeps the middle where it would have been.
        if (GravityReversed)
            position.Y -= 2 * (player.center.Y - transform.Position.Y);
        transform.Position = position;
        LeaveRoof();
        KnockUp(properties.reviveKnockUpPower);
        player.animationController.Refresh();
    }

    /// <summary>The player hangs in place while the shot builds up.</summary>
    public void StartEx()
    {
        // Taken at the start, so the recoil follows the aim of this moment even if the pose
        // changes before the shot.
        exFirePose = player.weaponManager.GetDirectionPose();
        DisableInput();
        DisableGravity();
        IsUsingSuperOrEx = true;
    }

    public void OnExFired()
    {
        // Straight up and down there is no recoil.
        if (exFirePose is not (LevelPlayerWeaponManager.Pose.Up or LevelPlayerWeaponManager.Pose.Down))
            exRoutine = StartRoutine(exMove_cr());
    }

    public void ResetSuperAndEx()
    {
        exRoutine?.Stop();
        // Interrupt calls this on every hit; without the check it would hand back input and
        // gravity that something else had taken.
        if (!IsUsingSuperOrEx)
            return;
        // A jump that was held before the shot must not resume its rise.
        if (jumpState != JumpManager.State.Ready)
            jumpState = JumpManager.State.Used;
        IsUsingSuperOrEx = false;
        velocityManager.move = 0;
        EnableInput();
        EnableGravity();
    }

    public void StartSuper()
    {
        LeaveGround();
        jumpState = JumpManager.State.Used;
        jumpTimer = velocityManager.y = 0;
    }

    public void OnSuperEnd()
    {
        if (Grounded)
        {
            jumpState = JumpManager.State.Ready;
            return;
        }
        LeaveGround();
        velocityManager.y = player.stats.Loadout?.super == Super.level_super_invincible ? superInvincibleKnockUp : properties.superKnockUp;
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (player.stats.SuperInvincible)
            return;
        // Set before Interrupt, because ForceParry, reached from there through DashComplete and
        // LeaveGround, refuses during a hit.
        hitState = HitState.Hit;
        OnHitEvent?.Invoke();
        Interrupt();
        hitDirection = -TrueLookDirection.x;
        velocityManager.y = hitJumpPower;
    }

    private void KnockUp(float power)
    {
        hitState = HitState.KnockedUp;
        Interrupt();
        hitDirection = 0;
        // Stays after Interrupt, since Clear and LeaveGround both set y to zero.
        velocityManager.y = power;
    }

    /// <summary>Whatever the player was doing ends in the air.</summary>
    private void Interrupt()
    {
        DashComplete();
        velocityManager.Clear();
        ResetSuperAndEx();
        LeaveGround();
        hitTimer = 0;
    }

    private void AllowNewDashAndParry() => (dashState, canParry) = (DashManager.State.Ready, true);

    private void HandleHit()
    {
        if (hitTimer > hitStunTime)
        {
            EndHit();
            return;
        }
        // The push fades evenly: 300 at first, 150 after 0.15 seconds, 0 at 0.3.
        velocityManager.hit = float.Lerp(properties.hitKnockbackPower, 0, hitTimer / hitStunTime) * hitDirection;
        hitTimer += BrimbleTime.FixedDelta;
    }

    private void HandleKnockUp()
    {
        hitTimer += BrimbleTime.FixedDelta;
        if (hitTimer > knockUpStunTime)
            EndHit();
    }

    private void EndHit()
    {
        hitState = HitState.Inactive;
        velocityManager.hit = 0;
    }

    private IEnumerator<Wait> exMove_cr()
    {
        while (IsUsingSuperOrEx)
        {
            velocityManager.move = properties.exKnockback * -TrueLookDirection.x;
            yield return Wait.Frame;
        }
    }

    /// <summary>Springs pull the feet to their own height first.</summary>
    private IEnumerator<Wait> launch_player_cr(float end)
    {
        // Each step closes a growing share of what is left. With steps of 0.02 and no other
        // motion, a gap of 100 shrinks to 80, 48, 19.2, 3.84 and 0. A step of zero length moves
        // nothing and does not use up the time.
        for (var t = 0f; t < LaunchTime;)
        {
            t += BrimbleTime.FixedDelta;
            if (BrimbleTime.FixedDelta > 0)
                transform.SetPosition(y: float.Lerp(transform.Position.Y, end, MathF.Min(1, t / LaunchTime)));
            yield return Wait.Step;
        }
    }
}
