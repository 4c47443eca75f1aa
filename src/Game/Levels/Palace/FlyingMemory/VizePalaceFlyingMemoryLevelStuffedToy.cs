using System.Numerics;
using static Game.EaseUtils;

namespace Game;

/// <summary>The owl. He bounces about with his wings pinned shut, rages at a wrong pair, and must open and sing for a right one.</summary>
public sealed class VizePalaceFlyingMemoryLevelStuffedToy : LevelProperties.VizePalaceFlyingMemory.Entity
{
    private const float EntranceTime = 1.5f;
    private const string Flutter = "vize_palace_memory_monkey_crane_movement", Shake = "vize_palace_memory_monkey_shake";

    private static readonly Rect Boundaries = new(-1280, -720, 1280, 720);

    public Transform projectileRoot = null!;
    public VizePalaceFlyingMemoryMusicNote projectile = null!;
    public VizePalaceFlyingMemoryLevelSpiralProjectile spiralProjectile = null!;
    public bool guessedWrong;

    private PatternCursor shotPattern = new();
    private Routine? attack, punishment;
    private int bounceCounter, wallsTouched;
    private float currentAngle, timer;

    public enum State { Open, Closed }

    public State state { get; private set; } = State.Closed;

    public float speed { get; private set; }

    public bool isMoving
    {
        get;
        private set
        {
            if (value == field)
                return;
            field = value;
            if (value)
                PlayLoopHere(Flutter);
            else
                StopLoop(Flutter);
        }
    }

    public bool currentlyColliding => wallsTouched > 0;

    private Vector2 velocity => MathUtils.AngleToDirection(currentAngle);

    private LevelProperties.VizePalaceFlyingMemory.StuffedToy Tuning => properties.CurrentState.stuffedToy;

    public override void LevelInit(LevelProperties.VizePalaceFlyingMemory properties)
    {
        base.LevelInit(properties);
        shotPattern = PatternCursor.AtFirst(Tuning.shotType);
        StartRoutine(intro_cr());
    }

    public void Open()
    {
        state = State.Open;
        animator!.SetTrigger("OnMatch");
        animator.SetBool("OnClosing", false);
        StopLoop(Shake);
        attack = StartRoutine(open_cr());
    }

    public void Closed()
    {
        state = State.Closed;
        animator!.SetBool("OnClosing", true);
        if (attack is null)
            return;
        attack.StopNested();
        (attack, isMoving) = (null, true);
    }

    /// <summary>As the wings meet.</summary>
    public void DisableDamageReceiver() => TakesHits = false;

    public void Fire(int code)
    {
        var mouth = projectileRoot.Position2D;
        switch (code)
        {
            case 1:
                projectile.Create(mouth, transform.Position2D.AngleTo(new PlayerTarget().Position), Tuning.regularSpeed);
                break;
            case 2:
                foreach (var angle in MathUtils.Fan(Tuning.spreadAngle.min, Tuning.spreadAngle.max, Tuning.spreadBullets))
                    projectile.Create(mouth, angle, Tuning.spreadSpeed, Tuning.musicDeathTimer);
                break;
            case 3:
                spiralProjectile.Create(mouth, 0, Tuning.spiralSpeed, Tuning.spiralMovementRate, direction: 1);
                break;
            default:
                Log.Info("PATTERN IS WRONG");
                break;
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        DisableDamageReceiver();
    }

    protected override void OnBossDeath()
    {
        Succumb("OnDeath");
        PlayLoopHere("vize_palace_memory_monkey_death");
        IsSolid = false;
    }

    protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase) =>
        ChangeDir(transform.Position.X > 0 ? -Vector2.UnitX : Vector2.UnitX, phase);

    protected override void OnCollisionCeiling(SceneObject hit, CollisionPhase phase) => ChangeDir(-Vector2.UnitY, phase);

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase) => ChangeDir(Vector2.UnitY, phase);

    /// <summary>For as long as he touches: a nudge just after a shallow bounce would send him out through the wall.</summary>
    private void ChangeDir(Vector2 normal, CollisionPhase phase)
    {
        wallsTouched += phase switch { CollisionPhase.Enter => 1, CollisionPhase.Exit => -1, _ => 0 };
        if (phase == CollisionPhase.Exit || !isMoving || Vector2.Dot(velocity, normal) >= 0)
            return;
        currentAngle = Vector2.Zero.AngleTo(Vector2.Reflect(velocity, normal));
        if (state == State.Closed)
            bounceCounter++;
        animator!.Play(normal.X == 0 ? "Bump_Flat" : "Bump_Tall", 1);
        PlayHere("vize_palace_memory_bounce");
    }

    private IEnumerator<Wait> intro_cr()
    {
        yield return TweenPositionY(transform.Position.Y, 0, EntranceTime, EaseType.easeInOutSine);
        animator!.SetTrigger("Continue");
        PlayHere("vize_palace_memory_monkey_intro");
        yield return WaitForEndOf("Intro");
        StartRoutine(pick_angle_cr());

        // Should he ever get out, nobody could win.
        yield return WaitUntil(() => !Boundaries.Contains(transform.Position2D));
        properties.DealDamage(properties.CurrentHealth);
    }

    private IEnumerator<Wait> pick_angle_cr()
    {
        var angles = PatternCursor.AtRandom(Tuning.angleString);
        var bounces = PatternCursor.AtRandom(Tuning.bounceCount);
        var additions = PatternCursor.AtRandom(Tuning.angleAdditionString);
        (currentAngle, speed, isMoving) = (angles.Next().Number, Tuning.bounceSpeed, true);
        EveryStep(seconds => transform.Position2D += velocity * (isMoving ? speed * seconds : 0));

        for (var maxCount = 0; ; maxCount = bounces.Next().Int)
        {
            do
                yield return Wait.Step;
            while (!guessedWrong && (state == State.Open || bounceCounter < maxCount));

            var add = additions.Next().Number;
            if (guessedWrong)
            {
                timer = 0;
                if (punishment is not { HasEnded: false })
                    punishment = StartRoutine(punishment_cr());
                yield return StartRoutine(stand_cr(Tuning.directionChangeDelay));
                currentAngle = angles.Next().Number;
            }
            else
                currentAngle += add;
            (bounceCounter, guessedWrong) = (0, false);
        }
    }

    /// <summary>He comes off the wall first.</summary>
    private IEnumerator<Wait> stand_cr(float seconds)
    {
        yield return WaitUntil(() => !currentlyColliding);
        isMoving = false;
        yield return WaitFor(seconds);
        isMoving = true;
    }

    private IEnumerator<Wait> punishment_cr()
    {
        animator!.SetTrigger("OnNoMatch");
        PlayLoopHere(Shake);
        yield return ChangeSpeed(Tuning.punishSpeed);
        for (; timer < Tuning.punishTime && state == State.Closed; timer += BrimbleTime.Delta)
            yield return Wait.Frame;

        // Once he is open, the same cue would cut his wind-up short.
        if (state == State.Closed)
            animator.SetTrigger("Continue");
        yield return ChangeSpeed(Tuning.bounceSpeed);
        StopLoop(Shake);
    }

    private Routine ChangeSpeed(float goal) =>
        EveryTick(60, _ => speed = MathUtils.MoveTowards(speed, goal, Tuning.incrementSpeedBy), until: () => speed == goal);

    private IEnumerator<Wait> open_cr()
    {
        yield return WaitForState("Open_Attack_A");
        TakesHits = true;
        yield return StartRoutine(stand_cr(Tuning.directionChangeDelay + Tuning.attackAnti));
        while (true)
        {
            animator!.SetTrigger("Continue");
            Fire(shotPattern.Next().Int);
            yield return WaitFor(Tuning.shotDelayRange);

            animator.SetTrigger("OnAttack");
            yield return WaitForState("Open_Attack_B");
            isMoving = false;
            yield return WaitFor(Tuning.attackAnti);
            isMoving = true;
        }
    }
}

/// <summary>A note that winds outwards round the place where it was sung.</summary>
public sealed class VizePalaceFlyingMemoryLevelSpiralProjectile : SpiralProjectile;
