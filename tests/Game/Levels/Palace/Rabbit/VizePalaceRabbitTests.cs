/*
 * Tests the rabbit's two attacks one at a time: the ring of orbs that closes around a player, and
 * the rows of magic. Quiet starts the fight and stops the level's routines, so that nothing but
 * the attack under test is on stage. Ring and the local Row then call up that attack directly.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class VizePalaceRabbitTests : RoomTests<VizePalaceRabbitHints>
{
    private static VizePalaceRabbitLevelRabbit Rabbit => World.Find<VizePalaceRabbitLevelRabbit>()!;

    /// <summary>
    /// The digits lie as on a numeric keypad, with 1 at the lower left and 7 at the upper left. The
    /// 5 in the middle has no direction of its own and gives the top.
    /// </summary>
    [Theory]
    [InlineData(1, -1, -1)]
    [InlineData(6, 1, 0)]
    [InlineData(7, -1, 1)]
    [InlineData(5, 0, 1)]
    public void TheGapEndsWhereItsDigitLiesOnAKeypad(int digit, float x, float y)
    {
        using var play = Quiet();
        var ring = Ring(digit);
        play.Play(0.3f);
        ring.LetGo();
        Assert.True(play.PlayUntil(() => ring.transform.Children[0].LocalPosition.Length() < 250, 2));

        // Eight would balance, so seven lean away from the gap.
        var lean = World.FindAll<VizePalaceRabbitLevelOrb>()
            .Aggregate(Vector2.Zero, (sum, orb) => sum + ring.transform.Position2D - orb.transform.Position2D);
        // For digit 6 the seven offsets add up to a vector to the left, and subtracting them turns
        // it to the right, where the gap is. Both vectors are brought to length 1, so 0.01 allows
        // about half a degree.
        Assert.InRange(Vector2.Distance(Vector2.Normalize(new(x, y)), Vector2.Normalize(lean)), 0, 0.01f);
    }

    /// <summary>
    /// A ring becomes solid between 1.5 and 1.7 seconds of being held. It must not hurt while it is
    /// held, and the player stands idle in its middle as it closes.
    /// </summary>
    [Theory]
    [InlineData(1.5f, false)]
    [InlineData(1.7f, true)]
    public void OnlyARingThatHasBecomeSolidHurts(float held, bool hurts)
    {
        using var play = Quiet();
        var ring = Ring(8);
        play.Play(held);
        Assert.Empty(play.Hits);
        ring.LetGo();
        Assert.True(play.PlayUntil(() => !ring.IsAlive, 3));
        Assert.Equal(hurts, play.Hits.Count > 0);
    }

    [Theory]
    [InlineData(Level.Mode.Normal, new[] { -615f, -65 })]
    [InlineData(Level.Mode.Hard, new[] { -615f })]
    public void RowsComeFromTopAndBottomInTurnAndLeaveNoRoomBesideTheRabbit(Level.Mode mode, float[] firstHearts)
    {
        using var play = Quiet(mode);
        var first = Row();
        Assert.Equal(firstHearts, first.Where(static magic => magic.CanParry).Select(static magic => magic.transform.Position.X).Order());
        var right = first.Max(static magic => magic.Get<Collider>()!.Bounds.MaxX);
        // The space between the row's right edge and the rabbit's nearest shape is at most 49, and
        // may not be negative, so the two never overlap.
        Assert.InRange(Rabbit.GetAll<Collider>().Min(static shape => shape.Bounds.MinX) - right, 0, 49);

        var side = Math.Sign(first[0].transform.Position.Y);
        // The first row must be gone, or the next call of Row would return its cards along with
        // the new ones.
        Assert.True(play.PlayUntil(static () => World.Find<VizePalaceRabbitLevelMagic>() is null, 2));
        Assert.Equal(-side, Math.Sign(Row()[0].transform.Position.Y));

        List<VizePalaceRabbitLevelMagic> Row()
        {
            // Calls for a row by hand, as the routines are stopped, and collects it once the
            // rabbit is idle again.
            Rabbit.OnMagicParry();
            Assert.True(play.PlayUntil(static () => Rabbit.state == VizePalaceRabbitLevelRabbit.State.Idle, 5));
            return [.. World.FindAll<VizePalaceRabbitLevelMagic>()];
        }
    }

    private static VizePalaceRabbitLevelRing Ring(int digit)
    {
        var ring = Rabbit.ringTemplate.CopyAt(default);
        // Takes the Normal tuning whatever the mode of the performance. The ring stays open until
        // the caller calls LetGo.
        ring.Surround(PlayerManager.GetNext(), digit, LevelProperties.VizePalaceRabbit.GetMode(Level.Mode.Normal).CurrentState.magicWand);
        return ring;
    }

    private static Performance Quiet(Level.Mode mode = Level.Mode.Normal)
    {
        var play = Begin(Casting with { IsIdle = true, Mode = mode });
        // Waits for the start, so that it is the running fight that gets stopped.
        Assert.True(play.PlayUntil(static () => Level.Current!.Started, 6));
        Level.Current!.StopAllRoutines();
        return play;
    }
}
