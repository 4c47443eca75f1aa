namespace Game;

/// <summary>What everything in a stage keeps asking: where are the players, and what do they see?</summary>
public static class Lookout
{
    public static Rect View => BrimbleLevelCamera.Current!.Bounds;

    /// <summary>
    /// Whether the players' middle is past it. To ask also draws the view there, once one of them is: whoever hangs back doesn't keep it.
    /// </summary>
    public static bool Reaches(float x)
    {
        const float Enough = 5;
        if (!PlayerPast(x))
            return false;
        BrimbleLevelCamera.Current!.DrawTo(x + Enough);
        return MathF.Max(PlayerManager.Center.X, View.Center.X) > x;
    }

    /// <summary>The margins grow the view on each side.</summary>
    public static bool Sees(Vector2 point, float marginX = 0, float marginY = 0) =>
        BrimbleLevelCamera.Current?.ContainsPoint(point, new(marginX, marginY)) ?? false;

    /// <summary>Between the sides of the view, however far above or below.</summary>
    public static bool IsAbreast(Vector2 point) => Sees(point, 0, 1000);

    /// <summary>Abreast of the view, give or take.</summary>
    public static bool Hears(Vector2 point) => Sees(point, 100, 1000);

    /// <summary>Where somebody died nobody is any more.</summary>
    public static bool PlayerIn(Rect area)
    {
        foreach (var player in PlayerManager.Living)
            if (area.Contains(player.center.AsVector2()))
                return true;
        return false;
    }

    public static bool PlayerPast(float x, bool deadToo = false)
    {
        foreach (var player in new PlayerGroup(deadToo))
            if (player.center.X > x)
                return true;
        return false;
    }
}

/// <summary>A rectangle that waits for players, measured from its owner.</summary>
public readonly record struct TriggerProperties(Vector2 Position, Vector2 Size)
{
    public TriggerProperties(float x)
        : this(new(x, 0), new(100, 100))
    {
    }

    public Rect Around(Transform owner) => Rect.Around(owner.Position2D + Position, Size);
}

/// <summary>Keeps a sound going while its object is within earshot. Several of them share the one sound.</summary>
public sealed class LoopWhileNear : AbstractPausableComponent
{
    /// <summary>It may change; without one there is silence.</summary>
    public string? key;

    private string? heard;

    protected override void EachFrame()
    {
        var sound = Lookout.Hears(transform.Position2D) ? key : null;
        if (sound == heard)
            return;
        StopLoops();
        if ((heard = sound) is not null)
            PlayLoopHere(heard);
    }
}
