/*
 * Runs a ghost mouse through its life and throws its bells. State leads from Unspawned through
 * Intro to Idle, into Attack and back, and by way of Dying to Unspawned again, so one object can
 * be spawned repeatedly. The attack routine handles the animation and its timing, while FireBlue
 * and FirePink do the throwing. A bell flies to the floor and there makes two rolling halves.
 */
using static Game.LevelProperties.Mouse;

namespace Game;

/// <summary>One of the clockmakers before him, slipped out through the cat's seams. It throws bells, but does not hurt to touch.</summary>
public sealed class MouseLevelGhostMouse : AbstractCollidableObject
{
    public const float RiseTime = 1.083f;
    private const float HeightVariation = 35, SpawnXRatio = 0.125f, SpawnX = 150;

    public MouseLevelGhostMouseBall blueBallTemplate = null!, pinkBallTemplate = null!;
    public Transform projectileRoot = null!;

    private Vector2 basePos;
    private GhostMouse tuning = null!;

    public enum State { Unspawned, Intro, Idle, Attack, Dying }

    public State state
    {
        get;
        private set
        {
            field = value;
            // Collision follows the state here, so no routine has to remember to switch it.
            IsSolid = IsAbout;
        }
    }

    public bool IsAbout => state is State.Intro or State.Idle or State.Attack;

    public void Spawn(LevelProperties.Mouse properties)
    {
        tuning = properties.CurrentState.ghostMouse;
        if (state == State.Unspawned)
            StartRoutine(spawn_cr());
    }

    /// <summary>
    /// Expects a mouse in Idle, because the routine sets Attack without looking at the state before
    /// it.
    /// </summary>
    public void Attack(bool pink) => StartRoutine(attack_cr(pink));

    public void Die()
    {
        // Turns away a second death, and a blow to a mouse that has not been spawned.
        if (!IsAbout)
            return;
        // Must come before death_cr starts, or a spawn or attack still under way would later set
        // the state back to Idle.
        StopAllRoutines();
        StartRoutine(death_cr());
    }

    internal void FireBlue() => Throw(blueBallTemplate);

    internal void FirePink() => Throw(pinkBallTemplate);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        basePos = transform.Position2D;
        // Unspawned is already the default, but the assignment runs the setter and so makes the
        // mouse intangible.
        state = State.Unspawned;
    }

    private void Throw(MouseLevelGhostMouseBall ball) => ball.Create(projectileRoot.Position2D, tuning.ballSpeed, tuning.splitSpeed);

    private IEnumerator<Wait> spawn_cr()
    {
        GiveHealth(tuning.hp, Die, survivesZero: true);
        // Varies around the stored height, not the present one, so repeated spawns cannot drift
        // away.
        transform.SetPosition(y: basePos.Y + Chance.Float(-HeightVariation, HeightVariation));
        // Undoes the random tilt of the last death.
        transform.ResetRotation();
        state = State.Intro;
        animator!.SetTrigger("Spawn");
        // With a scale of 1 and a base X of 400 it starts at 150 + 50 = 200 and glides out to 400.
        var start = SpawnX * transform.LocalScale.X + SpawnXRatio * basePos.X;
        yield return TweenPositionX(start, basePos.X, RiseTime, EaseUtils.EaseType.easeInOutSine);
        yield return WaitForState("Idle_A");
        state = State.Idle;
    }

    private IEnumerator<Wait> attack_cr(bool pink)
    {
        state = State.Attack;
        animator!.SetTrigger(pink ? "AttackPink" : "AttackBlue");
        yield return WaitForState(pink ? "Attack_Pink_Loop" : "Attack_Blue_Loop");
        yield return WaitFor(tuning.attackAnticipation);
        animator.SetTrigger("Continue");
        yield return WaitForState("Idle_B");
        state = State.Idle;
    }

    private IEnumerator<Wait> death_cr()
    {
        state = State.Dying;
        animator!.SetTrigger("Die");
        transform.Angle = Chance.Int(-16, 16);
        yield return WaitForEndOf("Death");
        state = State.Unspawned;
    }
}

/// <summary>It is thrown at a player's feet, and its two halves roll away from there.</summary>
public sealed class MouseLevelGhostMouseBall : AbstractProjectile
{
    /// <summary>They roll on the floor, not in it.</summary>
    private const float PieceHeight = 20;

    public BasicProjectile childProjectile = null!;

    public void Create(Vector2 position, float speed, float childSpeed)
    {
        var ball = this.CopyAt(position);
        // Keeps the player's X but takes the floor's Y, so a jumping player is still aimed at
        // along the ground.
        var direction = position.DirectionTo(PlayerTarget.NextCenter() with { Y = Level.Current!.Ground });
        ball.transform.Angle = MathUtils.DirectionToAngle(direction) - 90;
        ball.StartRoutine(ball.move_cr(direction * speed, childSpeed));
    }

    protected override void WhenDead() => transform.ResetLocalRotation();

    private IEnumerator<Wait> move_cr(Vector2 velocity, float childSpeed)
    {
        var ground = Level.Current!.Ground;
        yield return FlyOn(velocity, until: () => transform.Position.Y < ground);
        // The sign sets both the mirror and the speed: a childSpeed of 800 gives one half 800 and
        // the other -800. Their height comes from the floor, as the ball has already sunk below
        // it.
        foreach (var way in (float[])[1, -1])
            childProjectile.Create(new(transform.Position.X, ground + PieceHeight), 0, new(1, way), way * childSpeed);
        PlayHere("level_mouse_ghost_bell");
        Die();
    }
}
