using Pattern = Game.LevelProperties.AirshipClam.Pattern;

namespace Game;

/// <summary>The clam swings over the deck and throws barnacles. She opens only when a pink one is parried back up at her.</summary>
public sealed class AirshipClamLevel() : BossLevel<LevelProperties.AirshipClam>(Levels.AirshipClam, LevelProperties.AirshipClam.GetMode)
{
    public AirshipClamLevelClam clam = null!;

    private bool attacking;

    protected override Taunt[] Taunts { get; } =
        [new(LevelProperties.AirshipClam.States.Main, AirshipClamScene.Art + "portrait.svg", "AirshipClamQuote")];

    /// <summary>On the others she throws nothing, and would never open.</summary>
    protected override Mode? OverrideDifficulty => Mode.Normal;

    protected override void OnLevelStart() => StartAttacks(properties, pattern => pattern switch
    {
        Pattern.Spit => Attack(clam.OnSpitStart),
        Pattern.Barnacles => Attack(clam.OnBarnaclesStart),
        _ => null,
    });

    private Routine Attack(Action<Action> start)
    {
        attacking = true;
        start(EndAttack);
        return WaitUntil(() => !attacking);
    }

    private void EndAttack() => attacking = false;
}
