/*
 * Steers the player in the mouse level by answering three questions: which rectangles are about to
 * be dangerous, where to stand now, and how much a target is worth. Each answer is worked out
 * afresh from the objects in the running scene, so no state is kept between calls.
 */
namespace Game.Tests;

public sealed class MouseHints() : Hints(Scenes.scene_level_mouse)
{
    private const float Ground = MouseScene.Ground, Shelf = Ground + MouseScene.ShelfHeight;

    public override IEnumerable<Rect> Announced() =>
    [
        .. World.FindAll<MouseLevelFlame>().Where(static flame => flame.Size > 0.3f && IsCharging(flame))
            .Select(static flame => new Rect(-640, flame.transform.Position.Y - 50, 640, flame.transform.Position.Y + 50)),
        // It hops as it goes, so a jump is no way out.
        .. PawWays().Select(static way => Rect.Around(new(-220 * way, 0), new(840, 720))),
    ];

    /// <summary>Beyond the paw's reach, or on whichever storey the blowlamp has left.</summary>
    public override Errand? Now(AbstractPlayerController player)
    {
        // The way is used as a sign for the side to flee to. With -1 and the player at -100, the
        // product is 100, so the errand leads to -300, which lies 50 past the limit and ends the
        // errand.
        foreach (var way in PawWays())
            if (player.center.X * way < 250)
                return Errand.Stand(300 * way, Ground);
        if (World.Find<MouseLevelBrokenCanMouse>() is not { } cart)
            return null;
        // CopySign keeps the player on its own half, at 220 or -220, or at 528 on Easy. Five units
        // of slack still count as standing on the shelf.
        var (x, isHigh) = (MathF.CopySign(220, player.center.X), player.bottom > Shelf - 5);
        return (cart.state, isHigh) switch
        {
            (MouseLevelBrokenCanMouse.State.Down, false) => Errand.Stand(Level.Current!.mode == Level.Mode.Easy ? x * 2.4f : x, Shelf),
            (MouseLevelBrokenCanMouse.State.Up, true) => Errand.Stand(Level.Current!.mode == Level.Mode.Easy ? x * 2.4f : x, Ground),
            _ => null,
        };
    }

    public override int Worth(DamageReceiver target) => target.Get<MouseLevelGhostMouse>() is not null ? 2 : base.Worth(target);

    private static IEnumerable<float> PawWays() => InState<MouseLevelCatPaw>("Ready", "Attack_First", "Attack_Next", "Attack_Hit")
        .Select(static paw => paw.transform.Parent!.LocalScale.X);

    private static bool IsCharging(MouseLevelFlame flame) => flame.transform.Parent!.FindAbove<Animator>()!.IsIn("Charge", 4);
}
