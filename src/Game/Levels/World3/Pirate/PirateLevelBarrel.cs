/*
 * Moves a keg to and fro above the pier and drops it when a living player is beneath. move_cr runs
 * for the whole fight but takes a step only in Move or Safe; fall_cr leads the state through Fall,
 * Hold, Up and Safe back to Move. In Safe the keg travels again but cannot drop, which gives the
 * players a respite.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>A keg on a rope. It goes to and fro over the pier for the whole fight, and drops on whoever it finds below.</summary>
public sealed class PirateLevelBarrel : LevelProperties.Pirate.Entity
{
    /// <summary>
    /// RANGE is the full width of the watched strip; IsAbove halves it, so a player within 60 on
    /// either side sets off the drop.
    /// </summary>
    public const float MIN_X = -570, MAX_X = 235, UP_Y = 250, DOWN_Y = -225, RANGE = 120;

    private const float HitRate = 1, Shake = 8, ShakeTime = 0.6f;

    public Effect particlesEffect = null!, dustEffect = null!;

    private readonly DamageDealer damageDealer = new(1, HitRate);

    public enum State { Init, Move, Fall, Hold, Up, Safe }

    public State state { get; private set; }

    private LevelProperties.Pirate.Barrel Tuning => properties.CurrentState.barrel;

    public override void LevelInit(LevelProperties.Pirate properties)
    {
        base.LevelInit(properties);
        Level.Current!.OnLevelStartEvent += () => StartRoutine(move_cr());
        damageDealer.SetDirection(DamageDealer.Direction.Neutral, transform);
        state = State.Move;
    }

    protected override void EachFrame()
    {
        // Only Move may start a fall, and fall_cr leaves Move in its first step, which keeps later
        // frames from starting another.
        if (state == State.Move && !properties.IsDead && PlayerManager.Living.Any(IsAbove))
            StartRoutine(fall_cr(Tuning));
        damageDealer.Update();
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        // Set at each hit, since the phase and its damage may have changed.
        damageDealer.SetDamage(Tuning.damage);
        damageDealer.DealDamage(hit);
    }

    private bool IsAbove(AbstractPlayerController player) => MathF.Abs(player.center.X - transform.Position.X) < RANGE / 2;

    private IEnumerator<Wait> move_cr()
    {
        var goal = MIN_X;
        while (true)
        {
            // The way is 805 long, so a moveTime of 5 gives 161 a second.
            var step = (MAX_X - MIN_X) / Tuning.moveTime * BrimbleTime.Delta;
            // The state is tested first, so the keg is not moved at all while it falls, lies or
            // rises. On arrival the sum of both ends, -335, less the old goal gives the other end.
            if (state is State.Move or State.Safe && transform.MoveTowards(new(goal, UP_Y), step))
                goal = MIN_X + MAX_X - goal;
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// The tuning is passed in so that one drop keeps the same times from start to end.
    /// </summary>
    private IEnumerator<Wait> fall_cr(LevelProperties.Pirate.Barrel barrel)
    {
        PlayHere("level_pirate_barrel_drop_attack");
        Enter(State.Fall, "OnFall");
        yield return TweenPositionY(UP_Y, DOWN_Y, barrel.fallTime, EaseType.easeInQuart);

        dustEffect.Create(transform.Position);
        particlesEffect.Create(transform.Position);
        ShakeCamera(Shake, ShakeTime);
        Enter(State.Hold, "OnSmash");
        yield return WaitFor(barrel.groundHold);

        Enter(State.Up, "OnUp");
        yield return TweenPositionY(DOWN_Y, UP_Y, barrel.riseTime, EaseType.linear);
        Enter(State.Safe, "OnSafe");
        yield return WaitFor(barrel.safeTime);
        Enter(State.Move, "OnReady");
    }

    private void Enter(State next, string trigger)
    {
        state = next;
        animator!.SetTrigger(trigger);
    }
}
