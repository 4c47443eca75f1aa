using States = Game.LevelProperties.RetroArcade.States;

namespace Game;

/// <summary>
/// A penny machine of punched card, with the pests of a sewing box in cross-stitch: three rounds of aliens, caterpillar and robots, and a
/// ship after each. Every wave knows when it is over, and moves the tuning on to the next. Whoever is beaten has a portrait on the cloth.
/// </summary>
public sealed class RetroArcadeLevel() : BossLevel<LevelProperties.RetroArcade>(Levels.RetroArcade, LevelProperties.RetroArcade.GetMode)
{
    private const float BetweenWaves = 1;

    public RetroArcadeAlienManager alienManager = null!;
    public RetroArcadeCaterpillarManager caterpillarManager = null!;
    public RetroArcadeRobotManager robotManager = null!;
    public RetroArcadePaddleShip paddleShip = null!;
    public RetroArcadeQShip qShip = null!;
    public RetroArcadeUFO ufo = null!;
    public RetroArcadeToadManager toadManager = null!;
    public RetroArcadeWorm worm = null!;
    public RetroArcadeBigPlayer bigBrimble = null!;
    public RetroArcadeBigPlayer bigTolvar = null!;
    public Animator sampler = null!;

    private float? loggedPoints;
    private int wavesBeaten;

    /// <summary>Of all plays since the machine was switched on. It is no part of the grade.</summary>
    public static float TOTAL_POINTS { get; set; }

    public static float ACCURACY_BONUS { get; private set; }

    protected override Taunt[] Taunts { get; } = [new(States.Main, RetroArcadeScene.Art + "portrait.svg", "RetroArcadeQuote")];

    public override void OnLevelEnd()
    {
        base.OnLevelEnd();
        Cheer();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        ACCURACY_BONUS = properties.CurrentState.general.accuracyBonus;
        bigBrimble.Init(PlayerManager.GetPlayer(PlayerId.PlayerOne) as ArcadePlayerController);
        // Only now: whoever joins later finds nobody at the machine.
        bigTolvar.Init(PlayerManager.GetPlayer(PlayerId.PlayerTwo) as ArcadePlayerController);
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (loggedPoints == TOTAL_POINTS)
            return;
        loggedPoints = TOTAL_POINTS;
        Log.Info(FormattableString.Invariant($"CURRENT SCORE: {TOTAL_POINTS}"));
    }

    protected override void OnLevelStart()
    {
        bigBrimble.LevelStart();
        bigTolvar.LevelStart();
        StartStateRoutine();
    }

    protected override void OnStateChanged()
    {
        AudioManager.Play("arcade_wave_cleared");
        Cheer();
        SewPortrait();
        StartStateRoutine();
    }

    protected override void OnWin()
    {
        base.OnWin();
        SewPortrait();
    }

    private void SewPortrait() => sampler.Play($"{++wavesBeaten}");

    private void Cheer()
    {
        bigBrimble.OnVictory();
        bigTolvar.OnVictory();
    }

    private void StartStateRoutine()
    {
        Action? wave = properties.CurrentState.stateName switch
        {
            States.Main or States.Aliens => alienManager.StartAliens,
            States.Caterpillar => caterpillarManager.StartCaterpillar,
            States.Robots => robotManager.StartRobots,
            States.PaddleShip => paddleShip.StartPaddleShip,
            States.QShip => qShip.StartQShip,
            States.UFO => ufo.StartUFO,
            States.Toad => toadManager.StartToad,
            States.Worm => worm.StartWorm,
            _ => null,
        };
        if (wave is not null)
            DoAfter(BetweenWaves, wave);
    }
}
