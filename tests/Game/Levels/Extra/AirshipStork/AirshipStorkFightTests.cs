/*
 * Checks the path of the stork's pinwheels and that his attacks, taken together, reach the whole
 * deck.
 */
namespace Game.Tests;

public sealed class AirshipStorkFightTests : LevelTests<AirshipStorkHints>
{
    [Theory]
    [InlineData(1, -1)]
    [InlineData(2, 1)]
    public void APinwheelWindsOutwardsThroughDeckAndRail(int direction, int side)
    {
        using var play = Begin(Casting with { IsIdle = true });
        var root = new Vector2(420, 55);
        var shot = World.Find<AirshipStorkLevelStork>()!.projectile.Create(root, 0, 95, 0.36f, direction);
        // At 0.36 turns a second this is a quarter turn, about 0.69 seconds. Moving outwards at 95
        // a second the shot is then 66 from its root, straight below it for direction 1 and above
        // it for 2.
        play.Play(0.25f / 0.36f);
        Assert.InRange(Vector2.Distance(shot.transform.Position2D, root + new Vector2(0, side * 66)), 0, 6);
        Assert.True(play.PlayUntil(() => shot.dead, 5));
        Assert.InRange(shot.transform.Position.Y, 360, 380);
    }

    [Fact]
    public void NoPlaceOnTheDeckIsSafeForEver()
    {
        using var play = Begin(Casting with { IsIdle = true });
        // The 247 places stand 5 apart, from -615 to 615, each centred 27 above the deck.
        var ducking = Enumerable.Range(-123, 247)
            .Select(static i => Rect.Around(new(i * 5, AirshipDeck.Ground + 27), new(50, 35))).ToList();
        // The condition strikes off the places touched at each step. Its result is not needed,
        // since the assertion names the places that are left.
        play.PlayUntil(IsAllSwept, 150);
        Assert.Empty(ducking.Select(static place => place.Center.X));

        bool IsAllSwept()
        {
            foreach (var collider in World.FindAll<Collider>())
                if (collider.IsActiveAndEnabled && Hazards.Hurts(collider.SceneObject))
                    ducking.RemoveAll(place => place.Overlaps(collider.Bounds));
            return ducking.Count == 0;
        }
    }
}
