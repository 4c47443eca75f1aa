namespace Game.Tests;

public sealed class SlimeFightTests : LevelTests<SlimeHints>
{
    // Middling players lose now and then. Who loses this often meets a fight that nobody can win.
    private const int MostTries = 6;

    [Theory]
    [MemberData(nameof(Casts))]
    public void CanBeBeatenWithThreeHearts(Level.Mode mode, int players) => Assert.Contains(Enumerable.Range(1, MostTries), seed =>
    {
        using var play = new Performance(Casting with { Mode = mode, Players = players, Seed = seed, IsMortal = true });
        return play.PlayToEnd();
    });
}
