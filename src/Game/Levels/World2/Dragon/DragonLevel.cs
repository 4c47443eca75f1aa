using Pattern = Game.LevelProperties.Dragon.Pattern;
using States = Game.LevelProperties.Dragon.States;

namespace Game;

/// <summary>
/// Old Kite, above the clouds. From the right he blows pinwheels and fire wheels while his tail stabs up; then he comes round to the left
/// and unrolls his tongue for a lantern procession. On Normal and Hard he ends as three kites on one line, in a storm.
/// </summary>
public sealed class DragonLevel() : BossLevel<LevelProperties.Dragon>(Levels.Dragon, LevelProperties.Dragon.GetMode)
{
    private const float WindRises = 3;
    private const float StormFade = 6, FlashTime = 0.041f;
    private const float Flash1Probability = 0.25f, Flash2Probability = 0.25f;

    private static readonly Color PlayersInStorm = Color.Hex("#d8d8d8"), CloudsInStorm = Color.Hex("#9c9da6");
    private static readonly Color Dark = Color.Hex("#333333"), Darker = Color.Hex("#191919"), Darkest = Color.Hex("#0c0c0c");

    public DragonLevelDragon dragon = null!;
    public DragonLevelLeftSideDragon leftSideDragon = null!;
    public DragonLevelTail tail = null!;
    public DragonLevelPlatformManager manager = null!;

    /// <summary>Those that are there from the start.</summary>
    public DragonLevelCloudPlatform[] platforms = [];

    public DragonLevelLightning lightningStrikes = null!;
    public DragonLevelBackgroundFlash lightningFlash = null!;
    public Renderer darkSpire = null!;

    private Routine? tailAttacks;
    private LightningState lightningState;
    private float gloom;
    private bool cloudsSameDir, hasLeft;

    public enum LightningState { Off, FirstFlash, SecondFlash }

    /// <summary>The wind, from 0 to 1: clouds and scenery go by at this share of their speed.</summary>
    public static float SPEED { get; private set; }

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, DragonScene.Art + "portrait.svg", "DragonQuoteMain"),
        new(States.FireMarchers, DragonScene.Art + "portrait-fire.svg", "DragonQuoteFireMarchers"),
        new(States.ThreeHeads, DragonScene.Art + "portrait-three.svg", "DragonQuoteThreeHeads"),
    ];

    private LevelProperties.Dragon.State tuning => properties.CurrentState;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SPEED = 0;
    }

    protected override void OnLevelStart()
    {
        RaiseWind();
        manager.Init(tuning.clouds);
        SetPlatformVariables(firstTime: true);
        if (hasLeft)
            return;
        tailAttacks = StartRoutine(tail_cr());
        StartAttacks(properties, pattern => pattern switch
        {
            Pattern.Meteor => WhenIdle(DragonIsIdle, dragon.StartMeteor),
            Pattern.Peashot => WhenIdle(DragonIsIdle, dragon.StartPeashot),
            _ => null,
        });
    }

    protected override void OnStateChanged()
    {
        manager.UpdateProperties(tuning.clouds);
        SetPlatformVariables(firstTime: false);
        if (tuning.clouds.movingRight != cloudsSameDir)
            RaiseWind();
        Log.Info($"State Changed: {tuning.stateName} ({tuning.healthTrigger})");

        // Also when a heavy blow has skipped the procession.
        if (tuning.stateName is States.FireMarchers or States.ThreeHeads && !hasLeft)
        {
            hasLeft = true;
            StopAttacks();
            tailAttacks?.StopNested();
            dragon.Leave();
        }
        if (tuning.stateName == States.ThreeHeads)
            StartRoutine(phase3ColorTransition());
    }

    private bool DragonIsIdle() => dragon.state == DragonLevelDragon.State.Idle && !properties.IsDead;

    private void RaiseWind()
    {
        cloudsSameDir = tuning.clouds.movingRight;
        TweenValue(0, 1, WindRises, EaseUtils.EaseType.linear, static share => SPEED = share);
    }

    private void SetPlatformVariables(bool firstTime)
    {
        foreach (var cloud in platforms.Where(static cloud => cloud.IsAlive))
            cloud.GetProperties(tuning.clouds, firstTime);
    }

    private IEnumerator<Wait> tail_cr()
    {
        yield return WaitUntil(DragonIsIdle);
        while (true)
        {
            yield return WaitUntil(() => tuning.tail.active && !properties.IsDead);
            var stab = tuning.tail;
            yield return WhenIdle(() => tail.state == DragonLevelTail.State.Idle, () => tail.TailStart(stab));
            yield return WaitFor(stab.attackDelay);
        }
    }

    // The storm

    private IEnumerator<Wait> phase3ColorTransition()
    {
        // Hits count while he changes sides, but he has to arrive before he can come apart.
        yield return WaitUntil(() => leftSideDragon.state == DragonLevelLeftSideDragon.State.Fire);
        leftSideDragon.StartThreeHeads();
        yield return WaitUntil(() => leftSideDragon.state == DragonLevelLeftSideDragon.State.ThreeHeads);
        StartRoutine(lightning_cr());

        // Won or lost, the picture is held, which must not be a dark one.
        OnLevelEndEvent += Calm;
        var shown = lightningState;
        for (; ; gloom = MathF.Min(1, gloom + BrimbleTime.Delta / StormFade))
        {
            Light(hasChanged: shown != lightningState);
            shown = lightningState;
            yield return Wait.Frame;
        }
    }

    private void Calm()
    {
        lightningState = LightningState.Off;
        Light(hasChanged: true);
    }

    /// <summary>Against a flash everything in front is a silhouette.</summary>
    private void Light(bool hasChanged)
    {
        var (players, kite, clouds) = lightningState switch
        {
            LightningState.FirstFlash => (Dark, Dark, Darker),
            LightningState.SecondFlash => (Darker, Darker, Darkest),
            _ => (Color.Lerp(Color.White, PlayersInStorm, gloom), Color.White, Color.Lerp(Color.White, CloudsInStorm, gloom)),
        };
        foreach (LevelPlayerController player in PlayerManager.OnStage)
            player.animationController.SetColor(players);
        foreach (var cloud in manager.platforms)
            cloud.Tint(clouds);
        if (!hasChanged)
            return;
        leftSideDragon.Tint(kite);
        darkSpire.SetTint(kite);
        foreach (var shot in World.FindAllByTag(nameof(Tags.PlayerProjectile)))
            shot.GetInChildren<Renderer>()?.SetTint(players);
        lightningFlash.Show(lightningState);
    }

    private IEnumerator<Wait> lightning_cr()
    {
        while (true)
        {
            lightningState = LightningState.Off;
            yield return WaitFor(1 + MathUtils.ExpRandom(2));
            lightningStrikes.PlayLightning();
            LightningState[] flashes = Chance.Value switch
            {
                < Flash1Probability => [LightningState.FirstFlash],
                < Flash1Probability + Flash2Probability => [LightningState.SecondFlash],

                // No darkness between the two, or the whole picture would strobe.
                _ => [LightningState.FirstFlash, LightningState.FirstFlash, LightningState.SecondFlash],
            };
            foreach (var flash in flashes)
            {
                lightningState = flash;
                yield return WaitFor(FlashTime);
            }
        }
    }
}
