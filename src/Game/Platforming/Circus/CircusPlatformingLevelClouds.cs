/*
 * Moves each cloud layer between its first height and its last by the camera's progress, and
 * changes the speed of its strips by whether the camera moves. One routine serves the layers in
 * turn, one in each frame with a further frame after the round, so three layers are each seen to
 * every fourth frame. The speed steps are counted in turns and not in seconds, and so more layers
 * make slower changes.
 */
namespace Game;

/// <summary>The clouds sink or rise as the walk goes on, and hurry while the camera does.</summary>
public sealed class CircusPlatformingLevelClouds : AbstractPausableComponent
{
    public CloudPiece[] cloudPieces = [];
    public float incrementAmount = 2;

    /// <summary>
    /// Shared by all layers: it holds the camera as the layer before saw it, usually one frame ago.
    /// </summary>
    private Vector2 lastPosition;

    protected override void WhenStarted() => StartRoutine(change_y_axis());

    /// <summary>
    /// The camera's share of the way from the left edge of the level to x. With the edge at 0, x at
    /// 4000 and the camera at 1000 it is 0.25. The caller clamps it; x must not be the edge itself.
    /// </summary>
    private static float RelativePosition(float x) => (Lookout.View.Center.X - Level.Current!.Left) / (x - Level.Current.Left);

    private IEnumerator<Wait> change_y_axis()
    {
        var layers = Array.ConvertAll(cloudPieces, static piece =>
        {
            var strips = piece.cloud.SceneObject.GetAllInChildren<ScrollingSprite>();
            // The last strip's speed stands for the whole layer, so each cloud needs at least one
            // strip.
            return (piece, strips, startY: piece.cloud.Position.Y, startSpeed: strips[^1].speed);
        });
        while (true)
        {
            foreach (var (piece, strips, startY, startSpeed) in layers)
            {
                if (Enabled)
                    Blow(piece, strips, startY, startSpeed);
                yield return Wait.Frame;
            }
            yield return Wait.Frame;
        }
    }

    private void Blow(CloudPiece piece, List<ScrollingSprite> strips, float startY, float startSpeed)
    {
        piece.cloud.SetPosition(y: float.Lerp(startY, piece.cloudEndY, Math.Clamp(RelativePosition(piece.cameraRelativePosX), 0, 1)));
        var camera = Lookout.View.Center;
        var isStill = camera == lastPosition;
        if (piece.cloud.SceneObject.Get<PlatformingLevelParallax>() is { } parallax)
        {
            // The base has to be renewed after the height was set above, or the parallax would go
            // on from the old one.
            parallax.Enabled = isStill;
            parallax.UpdateBasePosition();
        }
        // A strip that starts at 100 with a factor of 1.5 gains 2 a turn up to 150, and loses 2 a
        // turn down to 100 when the camera stands still or goes left.
        foreach (var strip in strips)
            if (isStill || (camera.X < lastPosition.X && strip.speed > startSpeed))
                strip.speed = MathF.Max(startSpeed, strip.speed - incrementAmount);
            else if (strip.speed < startSpeed * piece.speedMultiplyAmount)
                strip.speed += incrementAmount;
        lastPosition = camera;
    }

    /// <param name="cameraRelativePosX">With the camera here it has reached its last height.</param>
    /// <param name="speedMultiplyAmount">How many times as fast it gets.</param>
    public sealed record CloudPiece(Transform cloud, float cloudEndY, float cameraRelativePosX, float speedMultiplyAmount);
}
