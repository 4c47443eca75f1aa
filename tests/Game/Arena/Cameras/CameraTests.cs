/*
 * Checks camera movement by running frames and reading the camera's position. One test shakes the
 * level camera across a pause, the other lets a cutscene camera sway or, with noShake, stand
 * still.
 */
namespace Game.Tests;

public sealed class CameraTests : StageTest
{
    [Fact]
    public void JoltDiesAwayInGameTime()
    {
        World.Add(BrimbleLevelCamera.Template());
        var camera = BrimbleLevelCamera.Current!;
        camera.Enabled = true;
        Frames(1);

        PauseManager.Pause();
        camera.Shake(10, 0.5f);
        Frames(BrimbleStatics.FPS);
        // The shake is already on, yet moves nothing and uses up none of its half second while
        // paused.
        Assert.Equal((true, default), (camera.isShaking, Offset()));

        PauseManager.Unpause();
        var most = 0f;
        for (var frame = 0; frame < 20; frame++)
        {
            Frames(1);
            most = MathF.Max(most, MathF.Max(MathF.Abs(Offset().X), MathF.Abs(Offset().Y)));
        }
        // The largest offset on either axis counts, since a single frame may happen to lie near
        // zero.
        Assert.InRange(most, 1, 5);
        Frames(12);
        Assert.Equal((false, default), (camera.isShaking, Offset()));

        Vector2 Offset() => camera.transform.Position.AsVector2();
    }

    [Theory]
    [InlineData(false, 0.1f, 8)]
    [InlineData(true, 0, 0)]
    public void StoryIsSeenAsIfHeldByHand(bool noShake, float least, float most)
    {
        var camera = new BrimbleCutsceneCamera { Enabled = false, noShake = noShake };
        World.Add(new SceneObject("Camera") { new Camera(), camera });
        camera.Init();
        Frames(BrimbleStatics.FPS);
        Assert.InRange(camera.transform.Position.X, least, most);
        Assert.InRange(camera.transform.Position.Y, least, most);
    }
}
