/*
 * Controls the last boss through routines that run side by side from StartBoss: one moves it to
 * and fro, one spits fire while the door is open, and one throws droppers. A parried tail starts a
 * further routine that asks for the door to open, waits, asks for it to shut and then offers the
 * tail again. The routines mostly set triggers; the animation's cues call back the public methods
 * that launch projectiles and change the door's state. Death resets the animation layers and
 * leaves the engine limping back and forth.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Off its wheels, the engine runs like a hare. A parry of its tail opens the door to its heart for a while.</summary>
public sealed class TrainLevelEngineBoss : AbstractTrainLevelBoss
{
    /// <summary>
    /// Must match the place of the Chimney layer in the animator script, counted after the base
    /// layer 0.
    /// </summary>
    private const int ATTACK_LAYER = 1;
    private const float StopHitAnimTime = 0.25f, ArriveTime = 3;
    private const float LimpLeft = -300, LimpRight = 100, LimpTime = 2.5f;

    public DamageReceiverChild heartDamageReceiver = null!;
    public TrainLevelEngineBossTail tailSwitch = null!;
    public Transform footDustRoot = null!, dropperRoot = null!, fireRoot = null!;
    public Effect footDustTemplate = null!;
    public TrainLevelEngineBossDropperProjectile dropperTemplate = null!;
    public TrainLevelEngineBossFireProjectile fireTemplate = null!;

    /// <summary>
    /// What the door timer wants, as against doorState, which is how far the animation has got. The
    /// gap between them is closed at the next stride's cue.
    /// </summary>
    private DoorState desiredDoorState = DoorState.Closed;
    private Routine? stopHitAnim;

    public enum DoorState { Open, Closed, Opening, Closing }

    public DoorState doorState { get; private set; } = DoorState.Closed;

    private LevelProperties.Train.Engine engine => tuning.engine;

    public override void LevelInit(LevelProperties.Train properties)
    {
        base.LevelInit(properties);
        Live(engine.health, Die);
    }

    public void StartBoss()
    {
        IsThere = true;
        animator!.Play("Run", 0);
        PlayHere("train_engine_boss_run_start");
        StartRoutine(move_cr());
        StartRoutine(fireProjectiles_cr());
        StartRoutine(attack_cr());
        StartTailTimer();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        tailSwitch.OnActivate += OnTailParried;
        IsThere = heartDamageReceiver.Enabled = tailSwitch.tailEnabled = false;
    }

    // The run

    public void SpawnDustOnFeet() => footDustTemplate.Create(footDustRoot.Position, footDustRoot.LocalScale);

    private Routine RunTo(float x, float time, EaseType ease = EaseType.easeInOutSine) =>
        TweenPositionX(transform.Position.X, x, time, ease);

    private IEnumerator<Wait> move_cr()
    {
        // Runs in once from wherever it stands, slowing towards minDist; the loop below then
        // shuttles between maxDist and minDist, each way with its own time.
        yield return RunTo(engine.minDist, ArriveTime, EaseType.easeOutSine);
        AudioManager.FadeSFXVolume("train_engine_boss_run_start", 0, 3);
        PlayLoopHere("train_engine_boss_run_loop");
        PlayLoopHere("train_engine_boss_fire_idle");
        while (true)
        {
            yield return RunTo(engine.maxDist, engine.forwardTime);
            yield return RunTo(engine.minDist, engine.backTime);
        }
    }

    // Tail and door. The door only moves in step with the run.

    public void DoorAnimOpenStarted()
    {
        // The cue comes round with each stride. MoveDoor succeeds only from Closed, so the trigger
        // is set once per opening.
        if (desiredDoorState == DoorState.Open && MoveDoor(DoorState.Closed, DoorState.Opening))
            animator!.SetTrigger("Open");
    }

    public void DoorOpenAnimComplete()
    {
        if (MoveDoor(DoorState.Opening, DoorState.Open))
            PlayHere("train_engine_boss_door");
    }

    public void DoorAnimCloseStarted()
    {
        if (desiredDoorState == DoorState.Closed && MoveDoor(DoorState.Open, DoorState.Closing))
            animator!.SetTrigger("Close");
    }

    public void DoorCloseAnimComplete()
    {
        if (MoveDoor(DoorState.Closing, DoorState.Closed))
            PlayHere("train_engine_boss_door_shut");
    }

    private bool MoveDoor(DoorState from, DoorState to)
    {
        if (doorState != from)
            return false;
        doorState = to;
        // The heart can be hurt while the door is open and still while it closes, but not yet
        // while it opens.
        heartDamageReceiver.Enabled = to is DoorState.Open or DoorState.Closing;
        return true;
    }

    /// <summary>
    /// Called at the start and again once the door is fully shut, so the tail isn't offered in the
    /// middle of a door cycle.
    /// </summary>
    private void StartTailTimer() => DoAfter(engine.tailDelay, () => tailSwitch.tailEnabled = true);

    private void OnTailParried()
    {
        tailSwitch.tailEnabled = false;
        StartRoutine(doorTimer_cr());
    }

    private IEnumerator<Wait> doorTimer_cr()
    {
        // Read at the parry, so damage dealt during this opening affects only the next one's
        // length.
        var openTime = engine.doorTime.GetFloatAt(HealthShare);
        desiredDoorState = DoorState.Open;
        yield return WaitUntil(() => doorState == DoorState.Open);
        yield return WaitFor(openTime);
        desiredDoorState = DoorState.Closed;
        yield return WaitUntil(() => doorState == DoorState.Closed);
        StartTailTimer();
    }

    // Attacks

    public void SpawnProjectile()
    {
        float up = engine.fireVelocityY, across = engine.fireVelocityX;
        fireTemplate.Create(fireRoot.Position2D, new Arc(new(across, up), engine.fireGravity));
    }

    /// <summary>
    /// Despite its name it is called by the cue at 0.62 of the one-second attack, so the dropper
    /// leaves in mid-lunge.
    /// </summary>
    public void OnAttackAnimComplete() =>
        dropperTemplate.Create(dropperRoot.Position2D, engine.projectileUpSpeed, engine.projectileXSpeed, engine.projectileGravity);

    public void SmokeFX() => animator!.SetTrigger("Smoke");

    private IEnumerator<Wait> fireProjectiles_cr()
    {
        while (true)
        {
            if (doorState == DoorState.Open)
            {
                animator!.SetTrigger("FireAttack");
                // Spaces the shots while the door is open. The door is tested again afterwards, so
                // none is triggered once it has begun to close.
                yield return WaitFor(engine.fireDelay);
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> attack_cr()
    {
        while (true)
        {
            yield return WaitFor(engine.projectileDelay);
            animator!.SetTrigger("OnAttack");
            PlayHere("train_engine_boss_attack");
            // The next delay starts only when the swing is over, so attacks are spaced by
            // projectileDelay plus the animation.
            yield return WaitForEndOf("Attack", ATTACK_LAYER);
        }
    }

    // Hurt and beaten

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        animator!.SetBool("Hit", true);
        // Drops the earlier timer, which would otherwise end the flinch too soon: hits at 0 and
        // 0.2 seconds clear the flag at 0.45, not at 0.25.
        stopHitAnim?.StopNested();
        stopHitAnim = DoAfter(StopHitAnimTime, () => animator.SetBool("Hit", false));
        base.OnDamageTaken(info);
    }

    protected override void OnBossDeath() => StartRoutine(limp_cr());

    private void Die()
    {
        TakesHits = tailSwitch.tailEnabled = false;
        // Starts at 1 because layer 0 holds Run and Death. Sending the rest to "Off" cuts short
        // any attack or door movement along with its pending cues.
        for (var layer = 1; layer < animator!.LayerCount; layer++)
            animator.Play("Off", layer);
        animator.SetBool("Hit", false);
        Succumb("OnDeath");
        PlayHere("train_engine_boss_die");
        ReportDeath();
    }

    private IEnumerator<Wait> limp_cr()
    {
        // Scales the time to the distance so that the first leg keeps the limp's average pace of
        // 400 units in 2.5 seconds: from x 300 it is 600 units and takes 3.75 seconds. Abs covers
        // a start to the left of LimpLeft.
        yield return RunTo(LimpLeft, MathF.Abs(LimpLeft - transform.Position.X) * LimpTime / (LimpRight - LimpLeft));
        while (true)
        {
            yield return RunTo(LimpRight, LimpTime);
            yield return RunTo(LimpLeft, LimpTime);
        }
    }
}

/// <summary>The tail, while it can be parried.</summary>
public sealed class TrainLevelEngineBossTail : ParrySwitch
{
    public bool tailEnabled
    {
        get => IsOffered;
        // Sets both together, so that the tail is visible exactly when it can be parried.
        set => IsOffered = Get<Renderer>()!.Enabled = value;
    }
}
