namespace Game;

/// <summary>A ruler that slides in from a corner on the right and shuts off more of the sky the further it gets.</summary>
public sealed class RobotLevelBlockade : BasicDamageDealingObject
{
    private const float HeightOffset = 300, OffStage = -760;

    /// <param name="dir">1 from above, -1 from below.</param>
    public RobotLevelBlockade Create(Vector2 origin, int dir) => this.CopyAt(origin + new Vector2(0, HeightOffset * dir));

    public void InitBlockade(int dir, float xSpeed, float ySpeed)
    {
        PlayHere("robot_blockade");
        StartRoutine(move_cr(new(-xSpeed, -dir * ySpeed)));
    }

    private IEnumerator<Wait> move_cr(Vector2 velocity)
    {
        yield return FlyOn(velocity, until: () => transform.Position.X < OffStage);
        SceneObject.Destroy();
    }
}
