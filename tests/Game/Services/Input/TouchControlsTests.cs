/*
 * Tests when the touch overlay appears, what it feeds to player one and when it hides. Each test
 * loads a real scene with a save folder and one seated player, puts fingers on the screen by
 * number and position, and reads the axis, the buttons and the overlay's alpha some frames later.
 * BrimbleTouchControls.Current stays null until the first touch.
 */
namespace Game.Tests;

public sealed class TouchControlsTests : StageTest
{
    private static InputPlayer One => Input.Players[0];

    private static float Walk => One.GetAxis(nameof(BrimbleButton.MoveHorizontal));

    /// <summary>
    /// Needs a touch beforehand, since there is no overlay to read until then.
    /// </summary>
    private static float Sight => BrimbleTouchControls.Current!.Get<CanvasGroup>()!.Alpha;

    [Fact]
    public void TheOverlayWaitsForATouchAndThenPlays()
    {
        using var folder = new SaveFolder();
        Playbill.Post();
        PlayerManager.Seat(1);
        Scene.Load(nameof(Scenes.scene_level_slime));
        Frames(3);
        Assert.Null(BrimbleTouchControls.Current);

        Touch.Put(1, new(250, 510));
        Touch.Put(2, new(1065, 640));
        Frames(5);
        Assert.Equal((1, true), (Walk, One.GetButton(BrimbleButton.Shoot)));

        Touch.Lift(1);
        // Finger 2 is still down when the scene changes, yet Shoot must not stay held in the menu.
        Scene.Load(nameof(Scenes.scene_slot_select));
        Frames(5);
        Assert.Equal((0, false), (Walk, One.GetButton(BrimbleButton.Shoot)));
        Assert.Equal([true, false, false], BrimbleTouchControls.Current!._layouts.Select(static layout => layout.Active));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItGoesWithAKeyOrAPadAndComesBackWithATouch(bool withPad)
    {
        using var folder = new SaveFolder();
        Playbill.Post();
        PlayerManager.Seat(1);
        Scene.Load(nameof(Scenes.scene_level_slime));
        Touch.Put(1, new(1065, 640));
        Frames(5);
        Touch.Lift(1);
        // Lifting the finger doesn't hide the overlay, even after 30 frames; a key or a pad does.
        Frames(30);
        Assert.Equal(1, Sight);

        if (withPad)
            Input.PlugIn().Tap(KeyCode.PadSouth);
        else
            Input.Keyboard.Tap(KeyCode.C);
        Frames(5);
        Assert.Equal(0, Sight);

        Touch.Put(1, new(250, 510));
        Frames(5);
        Assert.Equal((1, 1), (Sight, Walk));
    }
}
