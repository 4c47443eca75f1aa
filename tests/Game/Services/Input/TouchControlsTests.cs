namespace Game.Tests;

public sealed class TouchControlsTests : StageTest
{
    [Fact]
    public void TheOverlayWaitsForATouchAndThenPlays()
    {
        using var folder = new SaveFolder();
        Playbill.Post();
        PlayerManager.Seat(1);
        Scene.Load(nameof(Scenes.scene_level_slime));
        var (one, pad) = (Input.Players[0], Input.PlugIn());
        one.AddJoystick(pad.Id);
        Frames(3);
        Assert.Null(BrimbleTouchControls.Current);

        Touch.Put(1, new(250, 510));
        Touch.Put(2, new(1065, 640));
        Frames(5);
        Assert.Equal((1, true), (one.GetAxis(nameof(BrimbleButton.MoveHorizontal)), one.GetButton(BrimbleButton.Shoot)));

        Touch.Lift(1);
        Scene.Load(nameof(Scenes.scene_slot_select));
        Frames(5);
        Assert.Equal((0, false), (one.GetAxis(nameof(BrimbleButton.MoveHorizontal)), one.GetButton(BrimbleButton.Shoot)));
        Assert.Equal([true, false, false], BrimbleTouchControls.Current!._layouts.Select(static layout => layout.Active));

        one.RemoveAllJoysticks();
        Frames(3);
        Assert.False(one.GetButton(BrimbleButton.Cancel));
    }
}
