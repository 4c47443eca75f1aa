using Pattern = Game.LevelProperties.Bat.Pattern;
using States = Game.LevelProperties.Bat.States;

namespace Game;

/// <summary>
/// A black umbrella over the roofs. Open he is a bat, furled he lies in his case as in a coffin, and blown inside out he is a wolf.
/// No map leads here.
/// </summary>
public sealed class BatLevel() : BossLevel<LevelProperties.Bat>(Levels.Bat, LevelProperties.Bat.GetMode)
{
    public BatLevelBat bat = null!;

    protected override Taunt[] Taunts { get; } = [new(States.Main, BatScene.Art + "portrait.svg", "BatQuote")];

    /// <summary>Hard has neither coffin nor wolf, but Easy not even a bat that moves.</summary>
    protected override Mode? OverrideDifficulty => CurrentMode == Mode.Easy ? Mode.Normal : null;

    protected override void OnLevelStart()
    {
        StartAttacks(properties, pattern => pattern switch
        {
            Pattern.Bouncer => WhenIdle(IsIdle, bat.StartBouncer),
            Pattern.Lightning => WhenIdle(IsIdle, bat.StartLightning),
            _ => null,
        });
        if (properties.CurrentState.goblins.Enabled)
            bat.StartGoblin();

        bool IsIdle() => bat.state == BatLevelBat.State.Idle;
    }

    protected override void OnStateChanged()
    {
        StopAttacks();
        if (properties.CurrentState.stateName == States.Coffin)
            bat.StartPhase2();
        else if (properties.CurrentState.stateName == States.Wolf)
            bat.StartPhase3();
    }
}
