/*
 * Checks the lamp's two laser rings, from their speed under damage to the warning before one
 * burns, and the placing of a platform when the scene loads.
 */
namespace Game.Tests;

public sealed class VizePalaceLightTests : RoomTests<VizePalaceLightHints>
{
    [Fact]
    public void RingsTurnAgainstEachOtherFasterWithDamageAndOnlyOneBurnsAfterItsWarning()
    {
        using var play = Begin(Casting with { IsIdle = true });
        var lamp = World.Find<VizePalaceLightLevelLight>()!;
        VizePalaceLightLevelLaser[] rings = [lamp.laserGroup1, lamp.laserGroup2];
        Assert.Equal(25, lamp.speed);
        // Damage must act on the speed at once, as no time is played before it is read.
        Level.Current!.Tuning!.DealDamage(250);
        Assert.Equal(67.5f, lamp.speed);

        Assert.True(play.PlayUntil(() => rings.Any(static ring => ring.animator!.IsIn("Warning")), 10));
        var warned = rings.Single(static ring => ring.animator!.IsIn("Warning"));
        // Neither ring may burn for 1.6 seconds after the warning is seen; 0.2 seconds later the
        // warned one alone does.
        Assert.False(play.PlayUntil(() => rings.Any(static ring => ring.IsBurning), 1.6f));
        play.Play(0.2f);
        Assert.Equal([warned], rings.Where(static ring => ring.IsBurning));
        // Rings that mirror each other have angles adding up to a multiple of 360, such as 30 and
        // 330.
        Assert.Equal(0, MathF.IEEERemainder(rings[0].transform.Angle + rings[1].transform.Angle, 360), 0.1f);
    }

    [Fact]
    public void BoardsHangInTheirPlacesFromTheFirstFrame() =>
        AssertPlacedOnLoading(static () => World.Find<VizePalaceLightLevelLight>()!.platform2);
}
