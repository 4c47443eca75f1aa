/*
 * Follows the cigar from one side of the room to the other and back, checking his collider, facing
 * and spit, and then that an idle player is hit at each of three spots. The player is moved by
 * hand to force the situation under test.
 */
namespace Game.Tests;

public sealed class VizePalaceCigarTests : RoomTests<VizePalaceCigarHints>
{
    private static VizePalaceCigarLevelCigar Bill => World.Find<VizePalaceCigarLevelCigar>()!;

    [Fact]
    public void HeArrivesHarmlessAndTurnsToAPlayerBehindHim()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Assert.True(play.PlayUntil(static () => Bill.transform.Position.X < 0, 15));
        // The player goes behind him before his collider comes on. He still faces right then, with
        // scale -1, and turns to scale 1 by the time he spits.
        PlayerManager.GetPlayer(PlayerId.PlayerOne)!.transform.SetPosition(x: -600);
        Assert.True(play.PlayUntil(static () => Bill.Get<Collider>()!.Enabled, 3));
        Assert.True(Bill.animator!.IsIn("Idle"));
        Assert.Equal(-1, Bill.transform.LocalScale.X);

        // Earlier spit is set aside so that the new ring can be picked out on the frame it
        // appears, while it is still within 15 of the mouth.
        var old = World.FindAll<VizePalaceCigarLevelCigarSpit>().ToList();
        Assert.True(play.PlayUntil(() => World.FindAll<VizePalaceCigarLevelCigarSpit>().Except(old).Any(), 3));
        var ring = World.FindAll<VizePalaceCigarLevelCigarSpit>().Except(old).Single();
        Assert.Equal(1, Bill.transform.LocalScale.X);
        Assert.InRange(System.Numerics.Vector2.Distance(Bill.mouth.Position2D, ring.transform.Position2D), 0, 15);
        play.Play(1);
        Assert.True(ring.transform.Position.X < Level.Current!.Left);

        Assert.True(play.PlayUntil(static () => Bill.transform.Position.X > 0, 10));
        Assert.Equal((1, true, false), (Bill.transform.LocalScale.X, Bill.leftAsh.Active, Bill.rightAsh.Active));
    }

    [Theory]
    [InlineData(-610)]
    [InlineData(-230)]
    [InlineData(610)]
    public void NoPlaceIsSafeForEver(float x)
    {
        using var play = Begin(Casting with { IsIdle = true });
        play.Play(1);
        // The player stays at this x, so a hit within 40 seconds must come from the room's attacks
        // reaching him there.
        PlayerManager.GetPlayer(PlayerId.PlayerOne)!.transform.SetPosition(x: x);
        Assert.True(play.PlayUntil(() => play.Hits.Count > 0, 40));
    }
}
