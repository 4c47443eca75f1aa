namespace Game;

/// <summary>It comes out of the floor with the worm, who passes beneath.</summary>
public sealed class RetroArcadeWormPlatform : LevelPlatform
{
    private const float MOVE_Y = 50, MOVE_Y_SPEED = 50;

    public void Rise()
    {
        SceneObject.Active = true;
        MoveTo(transform.Position2D + new Vector2(0, MOVE_Y), MOVE_Y_SPEED);
    }
}
