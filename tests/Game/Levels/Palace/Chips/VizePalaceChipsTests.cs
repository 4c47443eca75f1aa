/*
 * Measures the chip stack while it is spread out and after it has closed. The spread must leave
 * gaps a player can use, and the closed stack must stand exactly in line on alternating sides.
 */
namespace Game.Tests;

public sealed class VizePalaceChipsTests : RoomTests<VizePalaceChipsHints>
{
    /// <summary>
    /// Heights above the ground; a jump is added to the standing height, so 398 clears a standing
    /// player's jump.
    /// </summary>
    private const float Ducking = 45, Standing = 115, Jump = 283;

    private static VizePalaceChipsLevelChips Stack => World.Find<VizePalaceChipsLevelChips>()!;

    [Fact]
    public void TheOpenColumnLeavesRoomToDuckStandAndJump()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Assert.True(play.PlayUntil(static () => Stack.chips.Any(static chip => chip.chipTransform.Position.X < 300), 12));
        var undersides = Array.ConvertAll(Stack.chips, static chip =>
        {
            // The underside is the box's centre, offset included, less half its height, taken
            // relative to the ground.
            var box = chip.chipTransform.SceneObject.Get<BoxCollider>()!;
            return chip.chipTransform.Position.Y + box.Offset.Y - box.Size.Y / 2 - Level.Current!.Ground;
        });
        // Chip 7 hangs too low to duck under, chip 6 passes over a ducker but not a stander, and
        // chip 5 clears both.
        Assert.InRange(undersides[7], 0, Ducking);
        Assert.InRange(undersides[6], Ducking + 10, Standing);
        Assert.True(undersides[5] > Standing);
        Assert.True(undersides[0] > Standing + Jump);
    }

    [Fact]
    public void TheStackClosesWholeOnEitherSideAndFacesTheRoom()
    {
        using var play = Begin(Casting with { IsIdle = true, Mode = Level.Mode.Hard });
        // The stack closes on the left first; the third round shows that it comes back there after
        // the right.
        foreach (var side in new[] { -1, 1, -1 })
        {
            Assert.True(play.PlayUntil(static () => Stack.animator!.IsIn("Spread_Close"), 15));
            Assert.True(play.PlayUntil(static () => Stack.animator!.IsIn("Idle"), 2));
            Assert.All(Stack.chips, chip => Assert.Equal(new(side * 540, chip.startY), chip.chipTransform.Position2D));
            Assert.Equal(side, Stack.mainLayer.LocalScale.X);
        }
    }
}
