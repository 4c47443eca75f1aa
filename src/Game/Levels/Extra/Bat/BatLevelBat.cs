/*
 * Drives the boss through bat, coffin and wolf. BatLevel calls in from outside: it starts an
 * attack only while state is Idle, and a phase when the health state changes. As a bat he crosses
 * the screen in bat_movement_cr, while each attack holds him still through moving. StartPhase2
 * only clears a flag, and the movement routine itself goes over to the coffin at the end of its
 * crossing; StartPhase3 stops everything and changes him at once.
 */
namespace Game;

/// <summary>Count Mizzle in all three shapes. He is drawn looking left.</summary>
public sealed class BatLevelBat : LevelProperties.Bat.Entity
{
    // Flight
    private const float IntroTime = 5;
    private const float TurningX = 440;
    /// <summary>
    /// At 600 a second squared, 100 is enough to brake from 350 to 50, as 350 * 350 - 50 * 50 = 2 *
    /// 600 * 100. A higher movementSpeed would reach the turn faster than SlowestSpeed.
    /// </summary>
    private const float BrakingDistance = 100, SlowestSpeed = 50, Acceleration = 600;
    private const float CoffinDrop = 100;

    // Goblins
    private const float GoblinHeight = 100;

    /// <summary>The puddle splashes so long before one jumps out, for whoever stands at the wall.</summary>
    private const float GoblinNotice = 0.7f;

    public Transform bouncerRoot = null!, coffinRoot = null!, pentagramRoot = null!;
    public BatLevelBouncer bouncerTemplate = null!;
    public BatLevelGoblin goblinTemplate = null!;
    public BatLevelLightning lightningTemplate = null!;
    public BatLevelMiniBat minibatTemplate = null!;
    public BatLevelPentagram pentagramTemplate = null!;
    public BatLevelCross crossTemplate = null!;
    public BasicProjectile wolfProjectile = null!;
    public BatLevelHomingSoul soulTemplate = null!;

    /// <summary>Hides a change of shape.</summary>
    public Effect puff = null!;

    private Direction direction = Direction.Left;
    /// <summary>
    /// The first ends the crossings for good; the second only holds him in place during an attack.
    /// </summary>
    private bool inMovingPhase = true, moving = true;
    private PatternCursor anglePattern = new();
    private Routine? pattern;
    /// <summary>
    /// The clip for his death in the present shape; ChangeInto keeps it up to date.
    /// </summary>
    private string death = "Bat_Death";

    public enum Direction { Right, Left }

    public enum State { Idle, Bouncer, Lightning, Phase2 }

    public State state { get; private set; }

    private LevelProperties.Bat.State tuning => properties.CurrentState;

    /// <summary>
    /// The sign of his direction along x. The art looks left, so the scale in OnTurnAnimComplete is
    /// its negative.
    /// </summary>
    private int Way => direction == Direction.Right ? 1 : -1;

    public override void LevelInit(LevelProperties.Bat properties)
    {
        base.LevelInit(properties);
        transform.SetPosition(y: tuning.movement.startPosY);
        anglePattern = PatternCursor.AtRandom(tuning.batBouncer.bounceAngleString);

        // With nothing to throw he is only a target, and stays where he hangs.
        if (anglePattern.Count > 0)
            StartRoutine(bat_movement_cr());
    }

    public void StartBouncer() => Attack(State.Bouncer, bouncer_cr());

    public void StartLightning() => Attack(State.Lightning, lightning_cr());

    public void StartGoblin() => StartRoutine(goblin_cr());

    /// <summary>He finishes his crossing first.</summary>
    public void StartPhase2() => inMovingPhase = false;

    public void StartPhase3()
    {
        // This ends his goblins' routine as well as flight, attacks and coffin, so whatever the
        // wolf needs must be started after it.
        StopAllRoutines();
        ChangeInto("Wolf");
        StartRoutine(shoot_cr());
        soulTemplate.CopyAt(bouncerRoot.Position2D).Init(tuning.wolfSoul);
    }

    public void OnTurnAnimComplete() => transform.SetScale(x: -Way);

    protected override void OnLevelIntro() => animator!.SetTrigger("OnIntro");

    protected override void OnBossDeath()
    {
        HurtsOnTouch = false;
        animator!.Play(death);
        Succumb();
        AudioManager.Play("bat_death");
    }

    private void Attack(State attack, IEnumerator<Wait> routine)
    {
        // An earlier attack must not live on, or it would set moving and state in the middle of
        // the new one.
        pattern?.StopNested();
        (state, moving) = (attack, false);

        // The attack may cut a turn short.
        OnTurnAnimComplete();
        pattern = StartRoutine(routine);
    }

    private void ChangeInto(string shape)
    {
        // Every shape needs a clip named with _Intro and one with _Death.
        death = shape + "_Death";
        animator!.Play(shape + "_Intro");
        puff.Create(transform.Position);
        OnTurnAnimComplete();
    }

    private IEnumerator<Wait> bat_movement_cr()
    {
        yield return WaitFor(IntroTime);
        var speed = tuning.movement.movementSpeed;
        do
        {
            var goal = Way * TurningX;
            // The exact comparison works because MoveTowards stops on the goal itself and does not
            // overshoot it.
            yield return EveryStep(Fly, until: () => transform.Position.X == goal);
            // The direction changes before the turn is shown. The picture is mirrored only in
            // OnTurnAnimComplete, which reads the new value.
            direction = direction == Direction.Left ? Direction.Right : Direction.Left;
            animator!.SetTrigger("OnTurn");

            void Fly(float seconds)
            {
                var slowDown = MathF.Abs(goal - transform.Position.X) < BrakingDistance;
                // The speed is worked out even while an attack holds him, so he sets off again at
                // the speed that suits his place, without a fresh run-up.
                speed = MathUtils.MoveTowards(speed, slowDown ? SlowestSpeed : tuning.movement.movementSpeed, Acceleration * seconds);
                if (moving)
                    transform.SetPosition(x: MathUtils.MoveTowards(transform.Position.X, goal, speed * seconds));
            }
        }
        while (inMovingPhase);
        // The direction has just been flipped at the edge, so the coffin faces the middle, and Way
        // sends its mini bats and pentagrams from there.
        StartRoutine(phase_2_handler_cr());
    }

    private IEnumerator<Wait> bouncer_cr()
    {
        if (anglePattern.Count == 0)
            yield break;
        var orb = tuning.batBouncer;
        animator!.Play("Throw");
        yield return WaitFor(orb.stopDelay);
        // The angle says where the stone comes from: 45 flies down to the left, and with 90 added,
        // down to the right. That is a quarter turn, which mirrors the throw only at 45.
        bouncerTemplate.CopyAt(bouncerRoot.Position2D).Init(orb, anglePattern.Next().Number + (direction == Direction.Right ? 90 : 0));
        moving = true;
        // He already flies again during this pause; it only puts off the next attack.
        yield return WaitFor(orb.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> lightning_cr()
    {
        var storm = tuning.batLightning;
        var offsets = PatternCursor.AtFirst(storm.centerOffset);
        // The row starts halfway between the middle and the left edge. Each cloud then stands
        // cloudDistance further right, shifted by its own offset.
        var firstX = -(Level.Current!.Right / 2);
        animator!.Play("Summon");
        PlayHere("bat_summon");
        DoAfter(storm.cloudWarning, static () => AudioManager.Play("bat_thunder"));
        BatLevelLightning? lightning = null;
        for (var i = 0; i < storm.cloudCount; i++)
        {
            lightning = lightningTemplate.CopyAt(new(firstX + storm.cloudDistance * i + offsets.Next().Number, storm.cloudHeight));
            lightning.Init(storm);
        }
        // The clouds all start in the same frame with the same numbers, so the last one stands for
        // all. cloudCount must be at least 1, or there is none to ask.
        yield return WaitUntil(() => !lightning.IsAlive);
        animator.SetTrigger("Continue");
        moving = true;
        yield return WaitFor(storm.hesitate);
        state = State.Idle;
    }

    /// <summary>Their beat is drawn once for the whole fight; how tough each one is, the phase says.</summary>
    private IEnumerator<Wait> goblin_cr()
    {
        var delay = PatternCursor.AtRandom(tuning.goblins.appearDelayString).Current.Number;
        var entrances = PatternCursor.AtRandom(tuning.goblins.entranceString);
        // Drawn once, and must not be 0, as it divides below. With 3, the goblins numbered 3, 6
        // and 9 by sent are shooters, that is the fourth, seventh and tenth; the first never is.
        var pickShooter = tuning.goblins.shooterOccuranceRange.RandomInt();
        for (var sent = 0; ; sent++)
        {
            var onLeft = entrances.Next().Letter == 'L';
            var x = onLeft ? -BatLevelGoblin.EdgeX : BatLevelGoblin.EdgeX;
            // The notice is part of the delay, so the beat from goblin to goblin stays equal to
            // delay, which has to be longer than 0.7.
            yield return WaitFor(delay - GoblinNotice);
            goblinTemplate.splash.Create(new Vector2(x, Level.Current!.Ground));
            AudioManager.Play("bat_goblin_enter");
            yield return WaitFor(GoblinNotice);
            goblinTemplate.CopyAt(new(x, Level.Current.Ground + GoblinHeight))
                .Init(tuning.goblins, onLeft, isShooter: sent > 0 && sent % pickShooter == 0);
        }
    }

    private IEnumerator<Wait> phase_2_handler_cr()
    {
        state = State.Phase2;
        ChangeInto("Coffin");
        // The coffin's three attacks start only once it has sunk, and then run side by side.
        yield return MoveTo(transform.Position2D - new Vector2(0, CoffinDrop), tuning.movement.movementSpeed);
        StartRoutine(mini_bats_cr());
        StartRoutine(pentagram_cr());
        StartRoutine(cross_cr());
    }

    private IEnumerator<Wait> mini_bats_cr()
    {
        var angles = PatternCursor.AtRandom(tuning.miniBats.batAngleString);
        while (true)
        {
            minibatTemplate.CopyAt(coffinRoot.Position2D).Init(tuning.miniBats, angles.Next().Number, Way);
            animator!.SetTrigger("OnMiniBat");
            yield return WaitFor(tuning.miniBats.delay);
            // One frame passes between two bats even if the delay is 0, so the loop can't spin
            // without end.
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> pentagram_cr()
    {
        var delays = PatternCursor.AtRandom(tuning.pentagrams.pentagramDelayString);
        while (true)
        {
            yield return WaitFor(delays.Next().Number);
            pentagramTemplate.CopyAt(new(pentagramRoot.Position.X, Level.Current!.Ground - 10)).Init(tuning.pentagrams, Way);
        }
    }

    private IEnumerator<Wait> cross_cr()
    {
        var delays = PatternCursor.AtRandom(tuning.crossToss.crossDelayString);
        var counts = PatternCursor.AtRandom(tuning.crossToss.attackCount);
        while (true)
        {
            yield return WaitFor(delays.Next().Number - BatPuppet.TossWindUp);
            animator!.Play("Toss");
            yield return WaitFor(BatPuppet.TossWindUp);
            var cross = crossTemplate.CopyAt(bouncerRoot.Position2D);
            cross.Init(tuning.crossToss, counts.Next().Int);
            // Only one cross is out at a time, and the next delay counts from its end.
            yield return WaitUntil(() => !cross.IsAlive);
        }
    }

    private IEnumerator<Wait> shoot_cr()
    {
        var (fire, target) = (tuning.wolfFire, PlayerTarget.Next());
        for (var shots = 1; ; shots++)
        {
            yield return WaitFor(fire.bulletDelay - BatPuppet.BarkWindUp);
            direction = target.Position.X > transform.Position.X ? Direction.Right : Direction.Left;
            // He faces the target at once, without a turn clip, before the bark begins.
            OnTurnAnimComplete();
            animator!.Play("Bark");
            yield return WaitFor(BatPuppet.BarkWindUp);
            // The angle is taken after the wind-up, so the shot goes to where the target is now,
            // not to where it was when he turned.
            wolfProjectile.Create(bouncerRoot.Position2D, bouncerRoot.Position2D.AngleTo(target.Position), fire.bulletSpeed).EndWithBoss();
            // Counting starts at 1, so with a bulletAimCount of 3 the target is picked anew after
            // shots 3, 6 and 9. The count must not be 0.
            if (shots % fire.bulletAimCount == 0)
                target.PickNext();
        }
    }
}
