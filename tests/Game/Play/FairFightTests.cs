namespace Game.Tests;

/// <summary>For a fight that the test player knows well enough to win without having its hearts refilled.</summary>
/// <param name="mostTries">Middling players lose now and then. Who loses this often meets a fight that nobody can win.</param>
/// <param name="everyCast">On Hard and as two as well.</param>
public abstract class FairFightTests<THints>(int mostTries = 20, bool everyCast = false) : LevelTests<THints>
    where THints : Hints, new()
{
    [Fact]
    public void CanBeBeatenWithThreeHearts()
    {
        Casting[] casts =
            [Casting with { Mode = Level.Mode.Easy }, Casting, Casting with { Mode = Level.Mode.Hard }, Casting with { Players = 2 }];
        foreach (var cast in everyCast ? casts : casts[..2])
            Assert.True(
                Enumerable.Range(1, mostTries).Any(seed => Wins(cast with { Seed = seed, IsMortal = true })),
                $"{cast.Players} lost {mostTries} times on {cast.Mode}");

        static bool Wins(Casting cast)
        {
            using var play = new Performance(cast);
            return play.PlayToEnd();
        }
    }
}
