/*
 * Runs the whole fight from the castle's side. StartIntro takes the order of servants, and
 * fight_cr opens the gate for one, waits until it is gone, and goes on to the next. Then easy mode
 * leaves the Baroness shooting from her turret, while the other modes stop all routines and begin
 * the chase. The routines talk through shared fields: state tells the jellybeans when they may
 * come and the cloth when it moves, and counters raised from outside the waiting routines hold
 * back the next step until the animation has got there.
 */
using Force = Game.LevelPlayerMotor.VelocityManager.Force;

namespace Game;

/// <summary>The chocolate box. It lets out one servant after another, and at last hauls in the cloth with all that is on it.</summary>
public sealed class BaronessLevelCastle : LevelProperties.Baroness.Entity
{
    public const float ScrollSpeed = 190;

    /// <summary>Whoever is higher does not stand on the cloth.</summary>
    private const float ClothBelow = -160;

    /// <summary>
    /// Counts that the routines wait for: the lady's popUpCounter, this castle's transitionCounter
    /// and the lady's transformCounter must reach them before the next animation is triggered.
    /// </summary>
    private const int PopUps = 4, Stamps = 3, Shudders = 5;

    public BaronessLevelBaroness baronessPhase1 = null!;
    public BaronessLevelPlatform platform = null!;
    public Transform emergePoint = null!;

    /// <summary>The Baroness as a part of the castle: hits on her count for it.</summary>
    public SceneObject baronessPhase2 = null!;

    public BaronessLevelGumball gumballTemplate = null!;
    public BaronessLevelWaffle waffleTemplate = null!;
    public BaronessLevelCandyCorn candyCornTemplate = null!;
    public BaronessLevelCupcake cupcakeTemplate = null!;
    public BaronessLevelJawbreaker jawBreakerTemplate = null!;
    public BaronessLevelJellybeans greenJellyTemplate = null!, pinkJellyTemplate = null!;
    public BaronessLevelPeppermint peppermintTemplate = null!;

    /// <summary>
    /// One object serves for all players, so adding and removing always speak of the same force.
    /// </summary>
    private readonly Force scrollForce = new(Force.Type.Ground, ScrollSpeed);
    private int transitionCounter;
    /// <summary>
    /// The first is true while shoot_cr has her up, so that a chase beginning in mid-volley knows
    /// she must leave first. The second is set at each opening and used up once by the jellybeans.
    /// </summary>
    private bool baronessPoppedUp, jellyChangeDelay;

    public enum State { Intro, Idle, ChaseIntro, Chase, Open, Dead, EasyFinal }

    /// <summary>
    /// In the chase the teeth go round from Idle to StartOpen when a peppermint is due, to Open in
    /// OpenTeeth, to Off once it is out, and back to Idle in CloseTeeth.
    /// </summary>
    public enum TeethState { Unspawned, Idle, Off, StartOpen, Open }

    public enum BossPossibility { Gumball = 1, Waffle, CandyCorn, Cupcake, Jawbreaker }

    public State state { get; private set; }

    public TeethState teethState { get; private set; }

    /// <summary>How many servants have been let out.</summary>
    public int bossIndex { get; private set; }

    /// <summary>While its hands reach for a new hold.</summary>
    public bool pauseScrolling { get; private set; }

    public bool IsScrolling => state == State.Chase && !pauseScrolling;

    /// <summary>
    /// Reads as null as soon as the stored servant is no longer alive, so nobody has to clear it
    /// and the waiting loops can simply test it.
    /// </summary>
    public BaronessLevelMiniBossBase? CURRENT_MINI_BOSS { get => field.IsAlive ? field : null; private set; }

    private LevelProperties.Baroness.State tuning => properties.CurrentState;

    private BaronessLevelBaroness lady => baronessPhase1;

    /// <summary>
    /// The last arm takes the jawbreaker, and would take any undefined value as well.
    /// </summary>
    public int HealthOf(BossPossibility servant) => servant switch
    {
        BossPossibility.Gumball => tuning.gumball.HP,
        BossPossibility.Waffle => tuning.waffle.HP,
        BossPossibility.CandyCorn => tuning.candyCorn.HP,
        BossPossibility.Cupcake => tuning.cupcake.HP,
        _ => tuning.jawbreaker.jawbreakerHomingHP,
    };

    public override void LevelInit(LevelProperties.Baroness properties)
    {
        base.LevelInit(properties);
        platform.getProperties(tuning.platform, this);
    }

    public void StartIntro(IReadOnlyList<BossPossibility> servants) => StartRoutine(fight_cr(servants));

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Until the chase the castle neither hurts nor can be hit. SetTarget(true) and
        // HurtsOnTouch come in chase_intro_cr, at different moments.
        HurtsOnTouch = false;
        SetTarget(false);
    }

    protected override void OnBossDeath()
    {
        // Read before the next line overwrites state, or the easy ending could not be told from
        // the other.
        var death = state == State.EasyFinal ? "DeathEasy" : "Death";
        (state, teethState) = (State.Dead, TeethState.Off);
        pauseScrolling = true;
        HurtsOnTouch = scrollForce.enabled = false;
        animator!.Play("Unspawned", 1);
        Succumb(death);
    }

    private void SetTarget(bool on) => IsSolid = baronessPhase2.Active = TakesHits = on;

    private IEnumerator<Wait> fight_cr(IReadOnlyList<BossPossibility> servants)
    {
        yield return StartRoutine(intro_cr());
        var isEasy = Level.Current!.mode == Level.Mode.Easy;
        for (var i = 0; i < servants.Count; i++)
        {
            yield return StartRoutine(open_cr(servants[i]));
            var isLastOnEasy = isEasy && i == servants.Count - 1;
            // The last servant on easy need only be dying, so the Baroness takes over during its
            // death; otherwise the gate waits until the servant is gone.
            yield return WaitUntil(() => CURRENT_MINI_BOSS is not { } servant || (isLastOnEasy && servant.isDying));
        }
        if (isEasy)
            StartRoutine(shoot_easy_cr());
        else
            StartChase();
    }

    // The servants

    public void SetEyes() => animator!.SetBool("ToCastleLoop", true);

    private IEnumerator<Wait> intro_cr()
    {
        yield return WaitFor(0.6f);
        lady.animator!.SetTrigger("Continue");
        yield return WaitFor(2);
        yield return PlayThrough("Castle_Open");
        yield return WaitFor(1.5f);
    }

    /// <summary>
    /// Entering Open holds back the jellybeans until the gate is shut again and state returns to
    /// Idle.
    /// </summary>
    private IEnumerator<Wait> open_cr(BossPossibility servant)
    {
        (state, jellyChangeDelay) = (State.Open, true);
        // For the first servant intro_cr has already opened the gate, so only later ones need the
        // opening and her fit of temper.
        if (bossIndex > 0)
        {
            yield return PlayThrough("Castle_Open");
            // Cleared before the animation starts, or the count from the last opening would end
            // the wait at once.
            lady.popUpCounter = 0;
            lady.animator!.Play("Baroness_Mad_Start");
            yield return WaitUntil(() => lady.popUpCounter >= PopUps);
            lady.animator.SetTrigger("PopIn");
            yield return WaitFor(1.5f);
        }
        Release(servant);
        // The gate stays open long enough for the cadets to follow: with two of them 3 + 0.5 * 2 =
        // 4 seconds, against 1 for the others.
        yield return WaitFor(servant == BossPossibility.Jawbreaker ? 3 + 0.5f * tuning.jawbreaker.jawbreakerMinis : 1);

        animator!.SetBool("ToCastleLoop", false);
        // Counted up first, so a startingPoint of 1 means with the first servant. The test is for
        // equality, so the routine starts once and runs on through later openings.
        if (++bossIndex == tuning.jellybeans.startingPoint)
            StartRoutine(spawnJellybeans_cr(tuning.jellybeans));
        yield return WaitForEndOf("Castle_Close");
        if (bossIndex == tuning.baronessLady.miniBossStart)
            StartRoutine(shoot_cr(tuning.baronessLady));
        state = State.Idle;
    }

    private void Release(BossPossibility id)
    {
        var gate = emergePoint.Position2D;
        BaronessLevelMiniBossBase servant = id switch
        {
            BossPossibility.Gumball => gumballTemplate.CopyAt(gate + new Vector2(0, 100)),
            BossPossibility.Waffle => waffleTemplate.CopyAt(gate),
            BossPossibility.CandyCorn => candyCornTemplate.CopyAt(gate + new Vector2(0, 40)),
            BossPossibility.Cupcake => cupcakeTemplate.CopyAt(gate + new Vector2(200, 0)),
            _ => jawBreakerTemplate.CopyAt(gate + new Vector2(0, 10)),
        };
        servant.Init(id, tuning, HealthOf(id));
        // Damage done to the servant also moves the level's timeline, as the servants have health
        // of their own.
        servant.ownHealth!.OnDamaged += Level.Current!.timeline!.DealDamage;
        CURRENT_MINI_BOSS = servant;
    }

    /// <summary>Every opening of the gate makes them come a little sooner.</summary>
    private IEnumerator<Wait> spawnJellybeans_cr(LevelProperties.Baroness.Jellybeans beans)
    {
        var (colours, change) = (PatternCursor.AtFirst(beans.typeArray), 0f);
        while (true)
        {
            // Delay and colour are drawn before the check, so the pattern moves on even in frames
            // when no jellybean may come.
            var delay = beans.spawnDelay.RandomFloat();
            var template = colours.Next().Letter == 'P' ? pinkJellyTemplate : greenJellyTemplate;
            if (state == State.EasyFinal || (state == State.Idle && CURRENT_MINI_BOSS is not null))
            {
                template.CopyAt(emergePoint.Position2D - new Vector2(0, 20)).Init(beans);
                yield return WaitFor(delay - change);
            }
            else
                yield return Wait.Frame;
            // The cut is a share of the delay just drawn, and adds up: at 10 percent a delay of 4
            // adds 0.4, and a next delay of 4 becomes 3.6. The flag is already set when this
            // routine starts, so the first opening counts too.
            if (jellyChangeDelay)
                (change, jellyChangeDelay) = (change + delay * beans.spawnDelayChangePercentage / 100, false);
        }
    }

    // The Baroness in her turret

    private IEnumerator<Wait> shoot_cr(LevelProperties.Baroness.BaronessLady shots)
    {
        var times = PatternCursor.AtRandom(shots.timeString);
        while (true)
        {
            yield return WaitFor(times.Next().Number);
            baronessPoppedUp = true;
            lady.PopUp();
            // The limit is drawn again before every shot. With a range of 2 to 4 and three shots
            // counted, another follows only if this draw is above 3.
            while (shots.attackCount.RandomFloat() > lady.shootCounter && !lady.shotEnough)
            {
                lady.animator!.SetTrigger("ToShoot");
                yield return WaitFor(shots.attackDelay);
            }
            baronessPoppedUp = false;
            lady.Leave();
        }
    }

    /// <summary>
    /// Unlike StartChase it stops no routines, and jellybeans that have begun keep coming, since
    /// spawnJellybeans_cr also accepts EasyFinal.
    /// </summary>
    private IEnumerator<Wait> shoot_easy_cr()
    {
        (state, lady.isEasyFinal) = (State.EasyFinal, true);
        lady.PopUp();
        while (true)
        {
            lady.animator!.SetTrigger("ToShoot");

            // Drawn anew each frame, the delay ends soon after its least.
            for (var t = 0f; t < tuning.baronessLady.attackDelay.RandomFloat(); t += BrimbleTime.Delta)
                yield return Wait.Frame;
        }
    }

    // The chase

    public void TransitionCounter() => transitionCounter++;

    public void PauseScroll(bool pause) => pauseScrolling = pause;

    public void OpenTeeth()
    {
        // Works only when peppermint_cr has asked for an opening; a call at any other time does
        // nothing.
        if (teethState == TeethState.StartOpen)
            StartRoutine(open_teeth_cr());
    }

    public void CloseTeeth()
    {
        if (teethState != TeethState.Off)
            return;
        teethState = TeethState.Idle;
        animator!.SetBool("TeethOpen", false);
    }

    public void ActivateTeeth()
    {
        teethState = TeethState.Idle;
        animator!.Play("Teeth_Idle", 1);
        lady.animator!.Play("Baroness_Chase");
    }

    private void StartChase()
    {
        // This also ends fight_cr, which called it, along with the jellybeans and her shooting.
        // The chase must therefore be started afterwards, as a routine of its own.
        StopAllRoutines();
        state = State.ChaseIntro;
        StartRoutine(chase_intro_cr());
    }

    private IEnumerator<Wait> chase_intro_cr()
    {
        if (baronessPoppedUp)
        {
            lady.Leave();
            yield return WaitFor(1);
        }
        // From here hits count, although touching the castle does no harm until the chase itself
        // begins.
        SetTarget(true);
        lady.animator!.Play("Baroness_To_Idle_1");
        yield return WaitUntil(() => lady.transformCounter >= Stamps);
        lady.animator.SetTrigger("Continue");
        yield return lady.animator.WaitForAnimationToEnd(this, "Baroness_Transition_3", 0);

        animator!.SetTrigger("StartPhase2");
        PlayHere("level_baroness_grab_castle");
        yield return WaitUntil(() => transitionCounter >= Shudders);
        animator.SetTrigger("Continue");
        yield return WaitForEndOf("Castle_Transition_11");

        (state, HurtsOnTouch) = (State.Chase, true);
        // Runs on every step even when the cloth is still, because the same check takes the force
        // off again.
        EveryStep(_ => DragCloth());
        StartRoutine(peppermint_cr());
        StartRoutine(final_shoot_cr(tuning.baronessLady));
    }

    private void DragCloth()
    {
        foreach (LevelPlayerController player in PlayerManager.OnStage)
        {
            // A player at -200 is dragged while the cloth moves, one at -100 is not; jumping off
            // or a pause lifts the force on the next step.
            if (IsScrolling && player.transform.Position.Y < ClothBelow)
                player.motor.AddForce(scrollForce);
            else
                player.motor.RemoveForce(scrollForce);
        }
    }

    private IEnumerator<Wait> peppermint_cr()
    {
        while (true)
        {
            yield return WaitFor(tuning.peppermint.peppermintSpawnDurationRange);
            // Only a request: the peppermint comes once OpenTeeth is called.
            teethState = TeethState.StartOpen;
        }
    }

    private IEnumerator<Wait> open_teeth_cr()
    {
        teethState = TeethState.Open;
        animator!.SetBool("TeethOpen", true);
        yield return WaitFor(1);
        peppermintTemplate.CopyAt(emergePoint.Position2D).Init(tuning.peppermint.peppermintSpeed);
        yield return WaitFor(0.5f);
        teethState = TeethState.Off;
    }

    private IEnumerator<Wait> final_shoot_cr(LevelProperties.Baroness.BaronessLady heads)
    {
        var tosses = PatternCursor.AtRandom(heads.finalProjectileHeadToss);
        yield return WaitFor(heads.finalProjectileInitialDelay);
        while (true)
        {
            var toss = tosses.Next();
            if (!toss.IsWait)
                lady.animator!.SetTrigger("Toss");
            // A wait in the pattern lasts its own number of seconds and tosses nothing; any other
            // entry tosses and then takes a random delay.
            yield return WaitFor(toss.IsWait ? toss.Number : heads.finalProjectileAttackDelayRange.RandomFloat());
        }
    }
}
