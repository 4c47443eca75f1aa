/*
 * Checks that a player who ducks in either corner of the test room is hit within 15 seconds.
 */
namespace Game.Tests;

public sealed class VizePalaceTestTests : RoomTests<VizePalaceTestHints>
{
    [Theory]
    [InlineData(-615)]
    [InlineData(615)]
    public void DuckingInACornerIsNotSafe(float x)
    {
        using var play = Begin(Casting with { IsIdle = true });
        play.Play(1);
        var player = World.Find<LevelPlayerController>()!;
        player.transform.SetPosition(x: x);
        Assert.True(play.PlayUntil(() =>
        {
            // Set again at each check, so that he keeps ducking until the hit.
            player.input.actions.SetAxis(nameof(BrimbleButton.MoveVertical), -1);
            return play.Hits.Count > 0;
        }, 15));
    }
}
