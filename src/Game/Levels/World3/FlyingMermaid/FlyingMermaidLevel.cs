using static Game.LevelProperties.FlyingMermaid;

namespace Game;

/// <summary>
/// The Figurehead, carved from planks and skirted in sea charts. She hails the winds, fishes and calls up the monsters of the margins; then
/// her paint peels off and she is a gorgon. On Normal and Hard her head goes on alone, through a passage of fan coral.
/// </summary>
public sealed class FlyingMermaidLevel() : BossLevel<LevelProperties.FlyingMermaid>(Levels.FlyingMermaid, GetMode)
{
    private const string Art = FlyingMermaidScene.Art;
    private const float EelPause = 1;

    public FlyingMermaidLevelMermaid mermaid = null!;
    public FlyingMermaidLevelGorgon gorgon = null!;
    public FlyingMermaidLevelGorgonHead gorgonHead = null!;

    /// <summary>Her creatures lose heart, and the weather turns.</summary>
    public bool GorgonTransformStarted { get; set; }

    /// <summary>For those who may also swim in another sea.</summary>
    internal static bool IsStormy => Current is FlyingMermaidLevel { GorgonTransformStarted: true };

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, Art + "portrait-mermaid.svg", "FlyingMermaidQuoteMain"),
        new(States.Gorgon, Art + "portrait-gorgon.svg", "FlyingMermaidQuoteGorgon"),
        new(States.Head, Art + "portrait-head.svg", "FlyingMermaidQuoteHead"),
    ];

    protected override void OnLevelStart()
    {
        mermaid.IntroContinue();
        Attack();
    }

    protected override void OnStateChanged()
    {
        Log.Info($"Changed State: {properties.CurrentState.stateName}");
        if (properties.CurrentState.stateName is not (States.Gorgon or States.Head))
            return;
        StopAllRoutines();
        StartRoutine(transform_cr());
    }

    /// <summary>However hard she is hit meanwhile, the gorgon has her entrance before she falls apart.</summary>
    private IEnumerator<Wait> transform_cr()
    {
        if (!mermaid.transformationStarting)
            mermaid.StartTransform();
        if (gorgon.state == FlyingMermaidLevelGorgon.State.Intro)
            yield return WaitUntil(() => gorgon.state == FlyingMermaidLevelGorgon.State.Idle);
        if (properties.CurrentState.stateName == States.Head)
            gorgon.StartTransform();
        Attack();
    }

    private void Attack() => StartAttacks(properties, delay: 0, attack: pattern => pattern switch
    {
        Pattern.Yell => OrderMermaid(mermaid.StartYell),
        Pattern.Summon => OrderMermaid(mermaid.StartSummon),
        Pattern.Fish => OrderMermaid(mermaid.StartFish),
        Pattern.Zap => WhenIdle(() => gorgon.state == FlyingMermaidLevelGorgon.State.Idle, gorgon.StartZap),
        Pattern.Bubble => OrderHead(gorgonHead.StartBubble),
        Pattern.HeadBlast => OrderHead(gorgonHead.StartHeadBlast),
        Pattern.BubbleHeadBlast => OrderHead(gorgonHead.StartHeadBubble),

        // The eels keep their own time.
        _ => WaitFor(EelPause),
    });

    private Routine OrderMermaid(Action order) => WhenIdle(() => mermaid.state == FlyingMermaidLevelMermaid.State.Idle, order);

    private Routine OrderHead(Action order) => WhenIdle(() => gorgonHead.state == FlyingMermaidLevelGorgonHead.State.Idle, order);
}
