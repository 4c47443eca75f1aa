using System.Numerics;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>
/// The Inkpot Genie. He opens his writing box, hides in pillars of type, lets the paste out of the pencil case, works a marionette, and on
/// Normal and Hard ends as a giant. His bodies run their own attacks: the level only tells them when a phase is over.
/// </summary>
public sealed class FlyingGenieLevel() : BossLevel<LevelProperties.FlyingGenie>(Levels.FlyingGenie, GetMode)
{
    public const float SHADE_PERIOD = 12;

    /// <summary>Half the picture.</summary>
    public static readonly Vector2 Edge = new(640, 360);

    private const float SHADE_START_TIME = 9.25f;
    private const string Art = FlyingGenieScene.Art;

    public FlyingGenieLevelGenie genie = null!;
    public FlyingGenieLevelGenieTransform genieTransformed = null!;

    private Routine? handOver;

    /// <summary>The clock that sun and shade go by.</summary>
    public float mainTimer { get; private set; } = SHADE_START_TIME;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, Art + "portrait-genie.svg", "FlyingGenieQuoteMain"),
        new(States.Disappear, Art + "portrait-pillar.svg", "FlyingGenieQuoteDisappear"),
        new(FlyingGenieLevelGenie.State.Coffin, Art + "portrait-paste.svg", "FlyingGenieQuoteCoffin"),
        new(States.Marionette, Art + "portrait-clerk.svg", "FlyingGenieQuoteMarionette"),
        new(States.Giant, Art + "portrait-giant.svg", "FlyingGenieQuoteGiant"),
    ];

    protected override Enum? TauntPhase =>
        properties.CurrentState.stateName == States.Disappear && genie.state != FlyingGenieLevelGenie.State.Disappear
            ? FlyingGenieLevelGenie.State.Coffin
            : null;

    /// <summary>"650-50" counts from the top left corner. A later pair replaces an earlier one; what is missing stays.</summary>
    public static Vector2 Place(PatternStep text, Vector2 before)
    {
        foreach (var (i, piece) in text.Group.Index())
            before = i % 2 == 0 ? before.Set(x: piece.Number - Edge.X) : before.Set(y: Edge.Y - piece.Number);
        return before;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        EveryStep(seconds => mainTimer += seconds);
    }

    protected override void OnStateChanged()
    {
        var phase = properties.CurrentState.stateName;
        Log.Info($"State changed: {phase}");
        genie.attackLooping = false;
        if (phase is States.Generic or States.Disappear)
            WhenIdle(GenieIsIdle, phase == States.Generic ? genie.StartTreasure : genie.StartObelisk);
        else
            handOver ??= StartRoutine(phase2_cr());
        if (phase == States.Giant)
            StartRoutine(phase3_cr());
    }

    private bool GenieIsIdle() => genie.state == FlyingGenieLevelGenie.State.Idle;

    private IEnumerator<Wait> phase2_cr()
    {
        yield return WaitUntil(GenieIsIdle);
        genie.animator!.SetTrigger("ToPhase2");
    }

    // However hard he was hit, the marionette is on stage before it leaves.
    private IEnumerator<Wait> phase3_cr()
    {
        yield return WaitUntil(() => genieTransformed.state != FlyingGenieLevelGenieTransform.State.Intro);
        if (!properties.IsDead)
            genieTransformed.EndMarionette();
    }
}
