using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>She comes back as a goddess on two ropes. A card announces each of her storms; in the last act she takes her bows.</summary>
public sealed class ZavirStagePlayLevelAngel : Entity
{
    internal const float OutOfSightY = 860, SignY = 372;

    private const float Edge = ZavirStagePlayScene.Edge, FliesY = 460;

    // In the storm she leaves the right half to the meteors and their stars.
    private const float Phase3Y = 118, EntranceTime = 3, HusbandX = -520, HusbandEntranceTime = 3.5f;

    private const float SignDrop = 100, SignTime = 0.1f, SignStay = 1;

    // High enough to hop the umbrella beneath her.
    private const float Phase4Y = 160, HalfWidth = 225, UmbrellaX = 140;

    private const float BirdsY = 130, BirdsTime = 2;

    public ZavirStagePlayApplauseHandler applauseHandler = null!;
    public ZavirStagePlayLevelFianceDeity husband = null!;
    public ZavirStagePlayLevelWave wave = null!;
    public ZavirStagePlayLevelMeteor meteorTemplate = null!;
    public ZavirStagePlayLevelLightning lightningTemplate = null!;
    public ZavirStagePlayLevelUmbrella umbrellaTemplate = null!;
    public Animator sign = null!;
    public SceneObject birdsDeath = null!;

    /// <summary>On the backcloth of the storm.</summary>
    public SceneObject shadow = null!;

    private readonly List<ZavirStagePlayLevelMeteor> meteors = [];
    private PatternCursor lightningShots = null!, lightningAngles = null!, lightningSpawns = null!, meteorSpawns = null!;
    private int lightningMax, lightningMaxCounter;
    private bool killedHusband;
    private Routine? announcement;

    private LevelProperties.ZavirStagePlay.State Act => properties.CurrentState;

    public override void LevelInit(LevelProperties.ZavirStagePlay properties)
    {
        base.LevelInit(properties);
        lightningMax = Act.lightning.lightningDelayRange.RandomInt();
        lightningShots = PatternCursor.AtRandom(Act.lightning.lightningShotCount);
        lightningAngles = PatternCursor.AtRandom(Act.lightning.lightningAngleString);
        lightningSpawns = PatternCursor.AtRandom(Act.lightning.lightningSpawnString);
        meteorSpawns = PatternCursor.AtRandom(Act.meteor.meteorSpawnString);
    }

    public void StartPhase3(bool killedHusband)
    {
        // The last act may have begun while the actress was still rising.
        if (Act.stateName != States.Angel)
            return;
        this.killedHusband = killedHusband;
        StartRoutine(intro_cr());
    }

    public void OnPhase4()
    {
        AudioManager.Stop("zavir_zavir_lightning_move_loop");
        Succumb("OnPh3Death");
        SlideSign(SignY);
        Get<LevelBossDeathExploder>()!.StartExplosion();
        if (killedHusband)
            husband.Dead();
        StartRoutine(start_phase_4_cr());
    }

    protected override void OnBossDeath()
    {
        if (Act.stateName != States.Final)
        {
            Succumb("OnPh3Death");
            if (killedHusband)
                husband.Dead();
        }
        else
        {
            Succumb("OnPh4Death");
            DoAfter(1.5f, static () => AudioManager.Play("zavir_p4_angel_death_vox"));
            StartRoutine(birds_death_cr());
        }
        HurtsOnTouch = false;
    }

    private Routine FlyTo(float y, float time, EaseUtils.EaseType ease = EaseUtils.EaseType.linear) =>
        TweenPositionY(transform.Position.Y, y, time, ease);

    private void Announce(char attack)
    {
        announcement?.StopNested();
        announcement = StartRoutine(sign_slide_cr(attack));
    }

    private Routine SlideSign(float y) =>
        TweenValue(sign.Transform.Position.Y, y, SignTime, EaseUtils.EaseType.linear, at => sign.Transform.SetPosition(y: at));

    private IEnumerator<Wait> intro_cr()
    {
        shadow.Active = true;
        DoAfter(4, () => PlayHere("zavir_vox_maniacal"));
        if (killedHusband)
            StartRoutine(spawn_husband_cr());
        yield return FlyTo(Phase3Y, EntranceTime, EaseUtils.EaseType.easeInOutBounce);
        Announce('M');
        yield return WaitFor(1);
        StartRoutine(main_cr());
    }

    private IEnumerator<Wait> spawn_husband_cr()
    {
        husband.SceneObject.Active = true;
        yield return husband.TweenPositionX(
            husband.transform.Position.X, HusbandX, HusbandEntranceTime, EaseUtils.EaseType.easeInOutBounce);
        husband.Init(Act.husband);
    }

    private IEnumerator<Wait> sign_slide_cr(char attack)
    {
        sign.Play(attack switch { 'L' => "Lightning", 'M' => "Meteor", _ => "Wave" });
        yield return SlideSign(SignY - SignDrop);
        yield return WaitFor(SignStay);
        yield return SlideSign(SignY);
    }

    private IEnumerator<Wait> main_cr()
    {
        // Meteor first
        var attacks = PatternCursor.AtRandom(Act.general.attackString);
        while (attacks.Current.Letter != 'M')
        {
            attacks.Index++;
            yield return Wait.Frame;
        }
        while (true)
        {
            var attack = attacks.Next().Letter;
            Announce(attack);
            animator!.SetBool("OnPh3Attack", true);
            animator.Play("Phase3_Attack_Start");
            yield return StartRoutine(attack switch { 'L' => lightning_cr(), 'M' => meteor_cr(), _ => tidal_wave_cr() });
            animator.SetBool("OnPh3Attack", false);
            yield return WaitFor(attack == 'T' ? Act.tidal.tidalHesitate : Act.general.attackDelayRange.RandomFloat());
        }
    }

    private IEnumerator<Wait> lightning_cr()
    {
        var lightning = Act.lightning;
        for (var left = lightningShots.Next().Int; left > 0; left--)
        {
            var start = new Vector2(lightningSpawns.Next().Number - Edge, FliesY);
            lightningTemplate.CopyAt(start).Init(AimBolt(start), lightning.lightningSpeed, lightningLast: left == 1);
            yield return WaitFor(lightning.lightningDelayRange);
        }
    }

    /// <summary>A run of bolts at set angles, then one at a player. With a first run of none, all are aimed.</summary>
    private float AimBolt(Vector2 start)
    {
        if (lightningMaxCounter >= lightningMax)
        {
            lightningMaxCounter = 0;
            return start.AngleTo(new PlayerTarget().Position);
        }
        if (lightningMaxCounter++ == 0)
            lightningMax = Act.lightning.lightningDirectAimRange.RandomInt();
        return lightningAngles.Next().Number;
    }

    private IEnumerator<Wait> meteor_cr()
    {
        meteors.RemoveAll(static meteor => !meteor.IsAlive || meteor.state == ZavirStagePlayLevelMeteor.State.Leaving);
        for (var tries = 0; tries < meteorSpawns.Count; tries++)
        {
            yield return Wait.Frame;
            var place = meteorSpawns.Next().Number;
            if (meteors.Exists(meteor => meteor.spawnPosition == place))
                continue;
            meteors.Add(meteorTemplate.CopyAt(new(place - Edge, ZavirStagePlayScene.Top)));
            meteors[^1].Init(place, Act.meteor);
            break;
        }
    }

    private IEnumerator<Wait> tidal_wave_cr()
    {
        wave.StartWave(Act.tidal);
        yield return WaitUntil(() => !wave.isMoving);
    }

    private IEnumerator<Wait> start_phase_4_cr()
    {
        yield return WaitFor(0.5f);
        if (killedHusband)
            StartRoutine(husband.move_cr());
        yield return FlyTo(OutOfSightY, 2.5f);
        Get<LevelBossDeathExploder>()!.StopExplosions();
        shadow.Active = false;
        animator!.Play("Phase4_Idle");
        animator.Play("Star");
        yield return WaitFor(1);
        transform.SetPosition(x: HalfWidth - Edge);
        yield return FlyTo(Phase4Y, 1);
        StartRoutine(spawn_roses_cr(Act.roses));
        StartRoutine(umbrella_cr());
        for (var x = transform.Position.X; ; x = -x)
            yield return TweenPositionX(x, -x, Act.general.finalMovementSpeed, EaseUtils.EaseType.easeInOutSine);
    }

    private IEnumerator<Wait> umbrella_cr()
    {
        var umbrella = umbrellaTemplate.CopyAt(new(Rand.Bool() ? -UmbrellaX : UmbrellaX, FliesY));
        umbrella.Init(Act.umbrella);
        while (true)
        {
            umbrella.Homing.TrackingPlayer = PlayerManager.GetNext();
            yield return WaitFor(Act.umbrella.homingUntilSwitchPlayer);
        }
    }

    private IEnumerator<Wait> spawn_roses_cr(Roses roses)
    {
        var places = PatternCursor.AtRandom(roses.spawnString);
        while (true)
        {
            for (var beforeAimed = roses.playerAimRange.RandomInt(); beforeAimed >= 0; beforeAimed--)
            {
                var x = places.Next().Number - Edge;
                applauseHandler.ThrowRose(new(beforeAimed > 0 ? x : new PlayerTarget().Position.X, FliesY), roses);
                yield return WaitFor(roses.spawnDelayRange);
            }
        }
    }

    private IEnumerator<Wait> birds_death_cr()
    {
        birdsDeath.Active = true;
        var birds = birdsDeath.Transform;
        yield return TweenValue(0, 1, BirdsTime, EaseUtils.EaseType.easeInOutSine,
            share => birds.SetLocalPosition(y: float.Lerp(birds.LocalPosition.Y, BirdsY, share)));
    }
}
