namespace Game;

/// <summary>The line below which nobody falls: it throws a player back up, at the price of a hit.</summary>
public sealed class LevelPit : AbstractCollidableObject
{
    private const float PLATFORMING_LEVEL_CAMERA_OFFSET_Y = -500;
    private const float PlatformingBounce = 1.3f;

    /// <summary>Raises the line.</summary>
    public float ExtraOffset;

    /// <summary>That of a platforming stage, which rides along below the camera.</summary>
    public static LevelPit? Instance { get => field.IsAlive ? field : null; private set; }

    private static bool InStage => Level.Current?.LevelType == Level.Type.Platforming;

    protected override void WhenStarted()
    {
        if (!InStage)
            return;
        Instance = this;
        transform.SetParent(BrimbleLevelCamera.Current!.transform);
        transform.ResetLocalTransforms();
        transform.SetLocalPosition(y: PLATFORMING_LEVEL_CAMERA_OFFSET_Y);
    }

    protected override void EachStep()
    {
        Catch(PlayerId.PlayerOne);
        Catch(PlayerId.PlayerTwo);
    }

    private void Catch(PlayerId id)
    {
        // Whoever comes back to life is hidden at first, and a hit then would never wear off.
        if (PlayerManager.GetPlayer<LevelPlayerController>(id) is not { IsDead: false, SceneObject.Active: true } player)
            return;
        var fallsUp = InStage && player.motor.GravityReversed;
        var line = fallsUp
            ? BrimbleLevelCamera.Current!.transform.Position.Y - PLATFORMING_LEVEL_CAMERA_OFFSET_Y - ExtraOffset
            : transform.Position.Y + ExtraOffset;
        var y = player.transform.Position.Y;
        if (fallsUp ? y >= line : y <= line)
            player.OnPitKnockUp(line, InStage ? PlatformingBounce : 1);
    }
}
