/*
 * Runs a squid that rises at a random place, spouts drops of ink and leaves, and the drops
 * themselves. LevelInit arms its health and waits in Enter; OnEnterAnimationComplete makes it
 * solid and starts both the spouting and the timer for its exit. Time running out, lost health and
 * the boss's death all end in Leave, which lets only the first of them through. Each drop flies on
 * its own until it meets a player, the ground or its time limit.
 */
namespace Game;

/// <summary>A bottle of ink with arms. It comes up behind the pier and spouts until its time is up or it is shot.</summary>
public sealed class PirateLevelSquid : LevelProperties.Pirate.Entity
{
    public static readonly Vector2 START_POS = new(-200, -220);

    private const float BOB_OFFSET = -20, SplashDepth = 40;

    public Transform inkOrigin = null!;
    public PirateLevelSquidProjectile inkBlob = null!;
    public Effect splashTemplate = null!;

    private LevelProperties.Pirate.Squid squid = null!;
    private float bobTime;

    public enum State { Init, Enter, Attack, Exit, Die }

    public State state { get; private set; }

    public override void LevelInit(LevelProperties.Pirate properties)
    {
        base.LevelInit(properties);
        (squid, state) = (properties.CurrentState.squid, State.Enter);
        IsSolid = false;
        transform.SetPosition(x: squid.xPos.RandomFloat());
        splashTemplate.Create(transform.Position2D - new Vector2(0, SplashDepth));
        AudioManager.Play("level_pirate_squid_splash");
        AudioManager.Play("level_pirate_squid_enter");
        GiveHealth(squid.hp, Die);
    }

    public void OnEnterAnimationComplete()
    {
        // The squid can die while it is still rising, and a late call must not start the attack
        // then.
        if (state != State.Enter)
            return;
        (state, IsSolid) = (State.Attack, true);
        PlayLoopHere("level_pirate_squid_attack_loop");
        Every(squid.blobDelay, Squirt, atOnce: true);
        DoAfter(squid.maxTime, () => Leave(State.Exit, "OnExit", "level_pirate_squid_exit"));
    }

    protected override void EachFrame()
    {
        // Half a cosine wave a second: the height is -220 at 0 seconds, -240 at 1 and -220 again
        // at 2.
        transform.SetPosition(y: START_POS.Y + BOB_OFFSET * (1 - MathF.Cos(MathF.PI * bobTime)) / 2);
        bobTime += BrimbleTime.Delta;
    }

    protected override void OnBossDeath() => Die();

    private void Die() => Leave(State.Die, "OnDeath", "level_pirate_squid_death");

    private void Leave(State how, string trigger, string sound)
    {
        if (state is State.Exit or State.Die)
            return;
        (state, IsSolid) = (how, false);
        // Ends the spouting and the exit timer, both started on entering Attack.
        StopAllRoutines();
        StopLoops();
        AudioManager.Play(sound);
        animator!.SetTrigger(trigger);
    }

    private void Squirt() => inkBlob.CopyAt(inkOrigin.Position2D).Init(new(new(squid.blobVelX, squid.blobVelY), squid.blobGravity));
}

/// <summary>A drop of ink. It does not hurt: it blots the picture.</summary>
public sealed class PirateLevelSquidProjectile : AbstractCollidableObject
{
    private const float MAX_LIFETIME = 5, Shake = 4, ShakeTime = 0.3f;

    private bool isDead;

    public void Init(Arc flight)
    {
        EveryStep(seconds =>
        {
            transform.Position2D += flight.Step(seconds);
            transform.Angle = MathUtils.DirectionToAngle(flight.velocity) + 90;
        });
        DoAfter(MAX_LIFETIME, () => SceneObject.Destroy());
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        // A drop that has burst may touch a player again; only the first touch blots the picture.
        if (isDead)
            return;
        (Level.Current as PirateLevel)?.inkOverlay.Hit();
        ShakeCamera(Shake, ShakeTime);
        Die();
    }

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase) => Die();

    private void Die()
    {
        if (isDead)
            return;
        (isDead, IsSolid) = (true, false);
        // Stops the flight and the lifetime timer together, so the drop bursts where it struck.
        StopAllRoutines();
        animator!.SetTrigger("OnDeath");
    }
}
