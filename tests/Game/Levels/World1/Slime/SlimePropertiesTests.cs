/*
 * Checks the starting state, health and phase marks of the slime's three difficulties.
 */
using static Game.LevelProperties.Slime;

namespace Game.Tests;

public class SlimePropertiesTests
{
    [Theory]
    [InlineData(Level.Mode.Easy, 1000, "Generic 0.8, BigSlime 0.56")]
    [InlineData(Level.Mode.Normal, 1200, "BigSlime 0.76, Tombstone 0.31")]
    [InlineData(Level.Mode.Hard, 1400, "BigSlime 0.76, Tombstone 0.36")]
    public void EachDifficultyHasItsPhases(Level.Mode mode, float health, string phases)
    {
        var slime = GetMode(mode);
        Assert.Equal(States.Main, slime.CurrentState.stateName);
        Assert.Equal(health, slime.TotalHealth);
        // Marks are shares of health: 0.76 of 1200 is 912. Invariant keeps the decimal point
        // whatever the machine's culture.
        Assert.Equal(phases, string.Join(", ",
            slime.CreateTimeline().events.Select(mark => FormattableString.Invariant($"{mark.name} {mark.percentage}"))));
    }
}
