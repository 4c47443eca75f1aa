using States = Game.LevelProperties.Slime.States;

namespace Game;

/// <summary>
/// The slime in the forest clearing. Small, it jumps about and punches; hurt, it swells and does the same with more weight. On Normal and
/// Hard it dies of that, and its own tombstone drops on it and carries on.
/// </summary>
public sealed class SlimeLevel() : BossLevel<LevelProperties.Slime>(Levels.Slime, LevelProperties.Slime.GetMode)
{
    public SlimeLevelSlime smallSlime = null!;
    public SlimeLevelSlime bigSlime = null!;
    public SlimeLevelTombstone tombStone = null!;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, SlimeScene.Art + "portrait-small.svg", "SlimeQuoteSmall"),
        new(States.BigSlime, SlimeScene.Art + "portrait-big.svg", "SlimeQuoteBig"),
        new(States.Tombstone, SlimeScene.Art + "portrait-tombstone.svg", "SlimeQuoteTombstone"),
    ];

    protected override void OnLevelStart() => smallSlime.StartJump();

    protected override void OnStateChanged()
    {
        var state = properties.CurrentState;
        Log.Info($"STATE: {state.stateName}");
        bigSlime.CurrentPropertyState = state;

        // Until it swells, the small slime keeps its pace. If a hard blow skips the big one's phase, that dies as soon as it has swollen.
        if (state.stateName is States.BigSlime or States.Tombstone)
            smallSlime.wantsToTransform = true;
        else
            smallSlime.CurrentPropertyState = state;
        if (state.stateName == States.Tombstone)
            bigSlime.DeathTransform();
    }
}
