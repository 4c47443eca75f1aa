namespace Game;

/// <summary>A box around a player that the camera follows: within it the player moves freely, its edges are pushed.</summary>
public sealed class PlayerCameraController : AbstractPlayerComponent
{
    private const float WIDTH = 200, HEIGHT = 300;

    private Rect rect;

    public Vector2 center => rect.Center;

    public void LevelInit() => rect = Rect.Around(transform.Position.AsVector2(), new(WIDTH, HEIGHT));

    protected override void EachFrame()
    {
        var x = Push(rect.MinX, rect.MaxX, basePlayer.left, basePlayer.right);
        var y = Push(rect.MinY, rect.MaxY, basePlayer.bottom, basePlayer.top);
        rect = rect.Moved(new(x, y));
    }

    private static float Push(float from, float to, float low, float high) => low < from ? low - from : MathF.Max(0, high - to);
}
