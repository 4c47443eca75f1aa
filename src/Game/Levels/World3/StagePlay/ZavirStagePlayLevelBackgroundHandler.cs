namespace Game;

/// <summary>The stagehands' work: curtain, sets and lights, the supporting cast, and the scenes between the acts.</summary>
public sealed class ZavirStagePlayLevelBackgroundHandler : AbstractPausableComponent
{
    internal const float CurtainDownY = -186;

    private const float CurtainUpY = 400, CurtainShadowLag = 100, CurtainTime = 1.58f, CurtainWaitTime = 2.5f;
    private const float FlickerTime = 0.3f;
    private const float CalmSwing = 3, WildSwing = 8, SwingGain = 0.15f, SwingLoss = 0.05f;
    private const float SeatSlip = 1.5f;
    private const float PaceX = 240, PaceTime = 2, UnderChandelier = 20, CupidsGoneY = 800, CarGoneX = 1140;

    private static readonly MinMax FlickerDelay = new(8, 25), PeekDelay = new(8, 20);

    public ZavirStagePlayLevelZavir zavir = null!;
    public ZavirStagePlayApplauseHandler applauseHandler = null!;
    public ZavirStagePlayLevelHouse residence = null!;
    public SceneObject[] backgrounds = [];
    public Transform curtainSprite = null!, curtainShadow = null!, car = null!, carRoot = null!, chandelier = null!;
    public Renderer[] flickeringLights = [];
    public Transform[] churchSwingies = [], purgSwingies = [], finaleSwingies = [];
    public Cupid[] cupids = [];
    public Animator priest = null!, husband = null!, zavirBackground = null!, husbandPhase2 = null!, priestPhase2 = null!;

    /// <summary>Where either of the two looks in from the wings.</summary>
    public Transform[] peekRoots = [];

    private readonly List<Routine> phaseDependentRoutines = [];
    private LevelProperties.ZavirStagePlay properties = null!;
    private Routine? setChange, fidgeting;
    private bool husbandMoving = true, chandelierIsDown;

    public enum Backgrounds { Church, House, Nunnery, Purgatory, Finale }

    /// <summary>Both cupids are down, so the chandelier falls on the fiance, and the play takes its other course.</summary>
    public static bool HUSBAND_GONE { get; private set; }

    private Animator Peeker => HUSBAND_GONE ? priestPhase2 : husbandPhase2;

    /// <summary>With the tuning, the first act begins.</summary>
    public void GetProperties(LevelProperties.ZavirStagePlay properties, ZavirStagePlayLevel parent)
    {
        this.properties = properties;
        applauseHandler.SlideApplause(slideIn: true);
        foreach (var light in flickeringLights)
            StartRoutine(flicker_cr(light));
        foreach (var cupid in cupids)
            cupid.Watch = StartRoutine(cupid_check_falling(cupid));
        ForThisAct(check_bools_cr());
        Swing(churchSwingies);
        (PlayerManager.GetNext() as LevelPlayerController)?.motor.OnHitEvent += PlayYay;
        parent.OnLevelStartEvent += StartSupportingCast;
        parent.OnPhase2 += () => ChangeSet(HUSBAND_GONE ? crying_cr() : just_married_cr());
        parent.OnPhase3 += () => ChangeSet(phase3_background_cr());
        parent.OnPhase4 += () => ChangeSet(phase4_background_cr());
    }

    public void OpenCurtain(Backgrounds set)
    {
        if (set != Backgrounds.Finale)
            applauseHandler.SlideApplause(slideIn: false);
        if (set != Backgrounds.Church)
            Array.ForEach(cupids, static cupid => cupid.LetGo());
        for (var i = 0; i < backgrounds.Length; i++)
            backgrounds[i].Active = i == (int)set;
        PlayHere("zavir_bg_stage_curtain_raise");
        Haul(curtainSprite, new(0, CurtainUpY), CurtainTime);
        Haul(curtainShadow, new(0, CurtainUpY - CurtainShadowLag), CurtainTime);
    }

    public void RollUpCupids()
    {
        foreach (var cupid in cupids)
        {
            cupid.LetGo();
            cupid.Gather();
            Haul(cupid.cupidTransform, cupid.cupidTransform.Position2D with { Y = CupidsGoneY }, 3.5f);
        }
    }

    /// <summary>
    /// A cupid sinks under a player, and once its seat is on the boards it stays there. The seat wobbles: whoever only stands on it, as two
    /// who have time often do, soon slides off, so that nobody brings both down without wanting to.
    /// </summary>
    private IEnumerator<Wait> cupid_check_falling(Cupid cupid)
    {
        var (general, swing) = (properties.CurrentState.general, cupid.cupidTransform);
        var startY = swing.Position.Y;
        while (!(cupid.acceptableLevel = swing.Position.Y <= general.cupidDropMaxY))
        {
            var isRidden = false;
            foreach (var player in PlayerManager.Living)
                if (player.transform.Parent == swing)
                {
                    isRidden = true;
                    player.transform.AddPosition((player.transform.Position.X - swing.Position.X) * SeatSlip * LocalDeltaTime);
                }
            cupid.Animator.SetBool("isRidden", isRidden);
            var goal = isRidden ? general.cupidDropMaxY : startY;
            swing.SetPosition(y: MathUtils.MoveTowards(swing.Position.Y, goal, general.cupidMoveSpeed * LocalDeltaTime));
            yield return Wait.Frame;
        }
        cupid.Animator.SetBool("isRidden", false);
        PlayHere("zavir_bg_cupid_down");
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        HUSBAND_GONE = false;
    }

    private void ForThisAct(IEnumerator<Wait> steps) => phaseDependentRoutines.Add(StartRoutine(steps));

    private void HaltRoutines()
    {
        phaseDependentRoutines.ForEach(static routine => routine.StopNested());
        phaseDependentRoutines.Clear();
    }

    /// <summary>A later act does not wait for the set of an earlier one.</summary>
    private void ChangeSet(IEnumerator<Wait> change)
    {
        fidgeting?.StopNested();
        setChange?.StopNested();
        setChange = StartRoutine(change);
    }

    /// <summary>As by hand on a rope: in jerks, each a share of the way that is left.</summary>
    private Routine Haul(Transform thing, Vector2 goal, float time, EaseUtils.EaseType ease = EaseUtils.EaseType.linear) =>
        TweenInTicks(24, time, ease, share => thing.Position2D = Vector2.Lerp(thing.Position2D, goal, share));

    private void Swing(Transform[] props) => Array.ForEach(props, prop => ForThisAct(swing_cr(prop)));

    private void StartSupportingCast()
    {
        priest.Play("Look_Around");
        fidgeting = StartRoutine(priest_animations_cr());
        husband.SetTrigger("Continue");
        ForThisAct(husband_move_cr());
    }

    private void PlayYay()
    {
        if (!husbandMoving || AudioManager.CheckIfPlaying("zavir_bg_church_fiance_yay"))
            return;
        PlayHere("zavir_bg_church_fiance_yay");
        husband.Play("Yay");
    }

    private IEnumerator<Wait> curtain_cr(Backgrounds next)
    {
        applauseHandler.SlideApplause(slideIn: true);
        PlayHere("zavir_bg_stage_curtain_lower");
        PlayHere(next switch
        {
            Backgrounds.Purgatory => "zavir_bg_stage_reset_phase2",
            Backgrounds.Finale => "zavir_bg_stage_reset_phase3",
            _ => "zavir_bg_stage_reset_phase1",
        });
        Haul(curtainSprite, new(0, CurtainDownY), CurtainTime);
        Haul(curtainShadow, new(0, CurtainDownY), CurtainTime);
        yield return WaitFor(CurtainWaitTime);
        OpenCurtain(next);
    }

    private IEnumerator<Wait> flicker_cr(Renderer light)
    {
        while (true)
        {
            yield return WaitFor(FlickerDelay);
            yield return FadeTo(0, FlickerTime, light);
            yield return FadeTo(1, FlickerTime, light);
            light.Color = new(1, 1, 1, 0);
            yield return FadeTo(1, FlickerTime, light);
        }
    }

    private IEnumerator<Wait> swing_cr(Transform prop)
    {
        var (amplitude, way) = (CalmSwing, Rand.PosOrNeg());
        for (var t = 0f; ; t += way * LocalDeltaTime)
        {
            prop.Angle = MathF.Sin(t) * amplitude;
            var isShaken = BrimbleLevelCamera.Current is { isShaking: true };
            if (LocalDeltaTime > 0)
                amplitude = MathUtils.MoveTowards(amplitude, isShaken ? WildSwing : CalmSwing, isShaken ? SwingGain : SwingLoss);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> husband_move_cr()
    {
        yield return husband.WaitForAnimationToStart(this, "Move");
        for (var end = PaceX; husbandMoving; end = -end)
        {
            var start = husband.Transform.Position.X;
            for (var t = 0f; t < PaceTime && husbandMoving; t += husband.IsIn("Move") ? LocalDeltaTime : 0)
            {
                husband.Transform.SetPosition(x: EaseUtils.Ease(EaseUtils.EaseType.easeInOutSine, start, end, t / PaceTime));
                yield return Wait.Frame;
            }
        }
    }

    private IEnumerator<Wait> check_bools_cr()
    {
        yield return WaitUntil(() => cupids[0].acceptableLevel && cupids[1].acceptableLevel);
        var offset = -15;
        var jiggle = EveryTick(24, _ => chandelier.AddPosition(offset = -offset));
        PlayHere("zavir_bg_chandelier_shakes");

        // First, or an idle bride would be off to her wedding.
        HUSBAND_GONE = true;
        properties.DealDamageToNextNamedState();
        yield return WaitUntil(() => MathF.Abs(husband.Transform.Position.X) <= UnderChandelier);
        husbandMoving = false;
        husband.SetTrigger("Dead");
        husband.Get<LevelBossDeathExploder>()!.StartExplosion();
        yield return husband.WaitForAnimationToEnd(this, "Death");
        jiggle.Stop();
        yield return Haul(chandelier, chandelier.Position2D with { Y = zavirBackground.Transform.Position.Y - 30 }, 0.15f);
        PlayHere("zavir_bg_chandelier");
        ShakeCamera(10, 0.4f);
        chandelierIsDown = true;
    }

    /// <summary>For a while he bears the brawl in his church, and then for a while he ducks.</summary>
    private IEnumerator<Wait> priest_animations_cr()
    {
        while (true)
        {
            for (var looks = 3 + Chance.Whim(4); looks > 0; looks--)
            {
                yield return AWhile();
                priest.SetTrigger("Continue");
            }
            priest.Play("Tuck_Down");
            for (int look = 0, looks = 5 + Chance.Whim(4); look < looks; look++)
            {
                yield return AWhile();
                priest.SetBool("isLookingRight", look % 2 == 0);
            }
            priest.Play("Stand_Up");
        }

        Wait AWhile() => WaitFor(2 + Chance.Whim(31) / 10f);
    }

    private IEnumerator<Wait> just_married_cr()
    {
        var kerb = car.Position2D with { X = husband.Transform.Position.X };
        zavir.animator!.SetTrigger("OnPhase2");
        priest.SetTrigger("CarAppeared");
        husbandMoving = false;
        husband.SetTrigger("Married");
        yield return husband.WaitForAnimationToEnd(this, "Tada_Start");
        zavirBackground.Play("Wave");
        AudioManager.Play("zavir_ph1_bg_car_enter");
        zavirBackground.Transform.SetParent(car);
        zavirBackground.Transform.Position = carRoot.Position;
        yield return Haul(car, kerb, 1.5f, EaseUtils.EaseType.easeInOutSine);
        husband.SetTrigger("Drive");
        husband.Transform.SetParent(car);
        AudioManager.Play("zavir_ph1_bg_car_exit");
        yield return WaitFor(0.5f);
        yield return Haul(car, kerb with { X = CarGoneX }, 2, EaseUtils.EaseType.easeInSine);
        yield return StartRoutine(curtain_cr(Backgrounds.House));
        MoveIn();
    }

    private IEnumerator<Wait> crying_cr()
    {
        zavir.animator!.SetTrigger("OnPhase2");
        yield return WaitFor(1.5f);

        // He may still be on his way to where it falls.
        yield return WaitUntil(() => chandelierIsDown);
        priest.Play("Tuck_Down_Disappear");
        zavirBackground.Play("Cry");
        yield return WaitFor(1);
        husband.Get<LevelBossDeathExploder>()!.StopExplosions();
        yield return StartRoutine(curtain_cr(Backgrounds.Nunnery));
        MoveIn();
    }

    private void MoveIn()
    {
        HaltRoutines();
        residence.SetUp((ZavirStagePlayLevel)Level.Current!, properties);
        zavir.StartPhase2();
        ForThisAct(peek_cr());
    }

    private IEnumerator<Wait> peek_cr()
    {
        while (true)
        {
            yield return WaitFor(PeekDelay);
            var spot = Chance.Int(0, peekRoots.Length);
            Peeker.Transform.Position = peekRoots[spot].Position;
            Peeker.Transform.SetScale(x: MathF.Sign(peekRoots[spot].Position.X));
            Peeker.SetBool("isDiag", (spot == 1 && HUSBAND_GONE) || Rand.Bool());
            Peeker.SetTrigger("Peek");
        }
    }

    private IEnumerator<Wait> phase3_background_cr()
    {
        HaltRoutines();
        husbandMoving = false;
        Swing(purgSwingies);
        Peeker.Play(HUSBAND_GONE ? "Shake" : "Cry");
        yield return WaitFor(2);
        yield return StartRoutine(curtain_cr(Backgrounds.Purgatory));
    }

    private IEnumerator<Wait> phase4_background_cr()
    {
        HaltRoutines();
        Swing(finaleSwingies);
        yield return StartRoutine(curtain_cr(Backgrounds.Finale));
    }

    public sealed class Cupid(Transform swing)
    {
        public Transform cupidTransform => swing;

        public Animator Animator { get; } = swing.SceneObject.Get<Animator>()!;

        /// <summary>It has come down. With both down, the chandelier falls.</summary>
        public bool acceptableLevel { get; set; }

        public Routine? Watch { get; set; }

        /// <summary>The seat hangs so far down that it would stay in the picture.</summary>
        public void Gather() => Animator.Play("Roll_Up");

        public void LetGo()
        {
            Watch?.Stop();
            swing.SceneObject.Get<LevelPlatform>()!.LetRidersGo();
            swing.SceneObject.Get<Collider>()!.Enabled = false;
        }
    }
}
