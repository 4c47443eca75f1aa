/*
 * Checks that flying down and to the right turns the plane's parry off and that flying up brings
 * it back, besides the inherited run with the hints.
 */
using static Game.PlanePlayerParryController;

namespace Game.Tests;

public sealed class ShmupTutorialTests : LevelTests<ShmupTutorialHints>
{
    private static PlanePlayerController One => (PlanePlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    [Fact]
    public void NobodyRollsBeforeTheSign()
    {
        using var play = Begin(HandsOff.In(Casting.Scene));
        Input.Keyboard.Press(KeyCode.Right);
        Input.Keyboard.Press(KeyCode.Down);
        Assert.True(play.PlayUntil(static () => One.parryController.State == ParryState.Disabled, 5));

        // Right stays held, so the change from down to up is what must restore the parry.
        Input.Keyboard.Release(KeyCode.Down);
        Input.Keyboard.Press(KeyCode.Up);
        Assert.True(play.PlayUntil(static () => One.parryController.State == ParryState.Ready, 1));
    }
}
