using static Game.LevelProperties.Mouse;

namespace Game;

/// <summary>
/// Tinker Thimble defends his clock: in his sardine tin, then on what is left of it. On Normal and Hard the noise wakes the cat.
/// </summary>
public sealed class MouseLevel() : BossLevel<LevelProperties.Mouse>(Levels.Mouse, GetMode)
{
    public MouseLevelCanMouse mouseCan = null!;
    public MouseLevelBrokenCanMouse mouseBrokenCan = null!;
    public MouseLevelCat cat = null!;
    public Animator wallAnimator = null!;

    private bool hasMoved, canIsDoomed;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, MouseScene.Art + "portrait-tin.svg", "MouseQuoteMain"),
        new(States.BrokenCan, MouseScene.Art + "portrait-cart.svg", "MouseQuoteBrokenCan"),
        new(States.Cat, MouseScene.Art + "portrait-cat.svg", "MouseQuoteCat"),
    ];

    protected override void OnLevelStart() => StartPatterns();

    protected override void OnStateChanged()
    {
        var phase = properties.CurrentState.stateName;
        Log.Info($"STATE: {phase}");
        StopAllRoutines();

        // A hard blow may skip the wreck's phase, but the cat comes only for a mouse who is out of his tin.
        if (!canIsDoomed)
            mouseCan.Explode(StartMouseCanPlatform, StartPatterns);
        canIsDoomed = true;
        if (phase == States.Cat)
            StartRoutine(catIntro_cr());
    }

    private void StartPatterns() => StartAttacks(properties, Attack, properties.CurrentState.canMove.initialHesitate);

    private Routine Attack(Pattern pattern)
    {
        hasMoved |= pattern != Pattern.Dash;
        return pattern switch
        {
            // The fight never opens with a dash
            Pattern.Dash => hasMoved ? Can(mouseCan.StartDash) : WaitFor(0),
            Pattern.CherryBomb => Can(mouseCan.StartCherryBomb),
            Pattern.Catapult => Can(mouseCan.StartCatapult),
            Pattern.RomanCandle => Can(mouseCan.StartRomanCandle),
            Pattern.LeftClaw or Pattern.RightClaw => Cat(() => cat.StartClaw(left: pattern == Pattern.LeftClaw)),
            Pattern.GhostMouse => Cat(cat.StartGhostMouse),
            _ => WaitFor(1),
        };

        Routine Can(Action start) => WhenIdle(() => mouseCan.state == MouseLevelCanMouse.State.Idle, start);

        Routine Cat(Action start) => WhenIdle(() => cat.state == MouseLevelCat.State.Idle, start);
    }

    private void StartMouseCanPlatform()
    {
        wallAnimator.SetTrigger("OnContinue");
        AudioManager.Play("level_mouse_phase2_background_shelf_drop");
    }

    private IEnumerator<Wait> catIntro_cr()
    {
        mouseBrokenCan.HandOver();
        yield return WaitUntil(() => cat.state == MouseLevelCat.State.Idle);
        StartPatterns();
    }
}
