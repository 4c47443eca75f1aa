/*
 * Runs the dash as a small state machine that HandleDash advances by one fixed step per call. A
 * press takes it from Ready through StartDash to Dashing, the timer or an interruption ends it
 * through DashComplete, and touching ground makes it Ready again. While it returns true, the dash
 * owns the step.
 */
namespace Game;

/// <summary>A flat burst along the facing: one for each stay in the air.</summary>
public partial class LevelPlayerMotor
{
    private const float dashTime = 0.3f;
    private const float DASH_COOLDOWN_DURATION = 0.1f;

    private DashManager.State dashState;
    private float dashTimer;
    private bool groundDash;
    /// <summary>
    /// Holds back only dashes begun on the ground. OnGrounded sets it to 1000, so a dash right
    /// after landing need not wait.
    /// </summary>
    private float timeSinceGroundDash = DASH_COOLDOWN_DURATION;

    public static class DashManager
    {
        public enum State
        {
            Ready,
            Start,
            Dashing,
            Ending,
            End,
        }
    }

    public bool Dashing => dashState is DashManager.State.Start or DashManager.State.Dashing or DashManager.State.Ending;

    internal bool CanDash => dashState == DashManager.State.Ready;

    public int DashDirection { get; private set; }

    public float GetTimeUntilDashEnd() => Dashing ? dashTime - dashTimer : 0;

    public void DashComplete()
    {
        // Must precede the reset below only in effect on the parry: the charm opens its window as
        // the dash ends, unless ForceParry refuses, as it does during a hit.
        if (player.stats.Loadout?.charm == Charm.charm_parry_plus)
            ForceParry();
        dashState = DashManager.State.End;
        dashTimer = velocityManager.dash = 0;
        OnDashEndEvent?.Invoke();
    }

    /// <returns>Whether the dash has the player for this step.</returns>
    private bool HandleDash()
    {
        switch (dashState)
        {
            case DashManager.State.Ready:
                if ((Grounded && timeSinceGroundDash <= DASH_COOLDOWN_DURATION) || !WantsTo(BufferedInput.Dash, BrimbleButton.Dash))
                    return false;
                StartDash();
                return true;

            case DashManager.State.End:
                if (!Grounded)
                    groundDash = false;
                else
                {
                    dashState = DashManager.State.Ready;
                    if (groundDash)
                        timeSinceGroundDash = 0;
                }
                return false;

            default:
                dashState = DashManager.State.Dashing;
                velocityManager.dash = properties.dashSpeed * DashDirection;
                velocityManager.y = 0;
                dashTimer += BrimbleTime.FixedDelta;
                // The step that reaches dashTime has its speed zeroed again, so 1100 for 0.3
                // seconds covers a little less than 330 units.
                if (dashTimer >= dashTime)
                    DashComplete();
                // OnGrounded needs this flag; a dash that cuts a rise short is flat and may meet a
                // floor.
                ableToLand |= !Grounded;
                return true;
        }
    }

    private void StartDash()
    {
        ClearBufferedInput();
        AudioManager.Play("Player_Dash");
        dashState = DashManager.State.Start;
        DashDirection = TrueLookDirection.x;
        groundDash = Grounded;
        // Otherwise a jump still held would go on rising after the dash.
        if (jumpState == JumpManager.State.Hold)
            jumpState = JumpManager.State.Used;
        OnDashStartEvent?.Invoke();
        velocityManager.move = 0;
    }
}
