namespace Game;

/// <summary>A star of umbrella ribs: it rolls along below the ridge until it is under a player, and goes up like a rocket.</summary>
public sealed class BatLevelPentagram : AbstractCollidableObject
{
    private const float TopY = 560;

    /// <param name="way">In which it slides; it never turns back.</param>
    public void Init(LevelProperties.Bat.Pentagrams properties, int way)
    {
        transform.SetScale(properties.pentagramSize, properties.pentagramSize, 1);
        IsSolid = false;
        EndWithBoss();
        StartRoutine(move_cr(properties, way));
    }

    private IEnumerator<Wait> move_cr(LevelProperties.Bat.Pentagrams properties, int way)
    {
        var target = PlayerTarget.Next();
        yield return EveryStep(
            seconds => transform.AddPosition(x: way * Math.Clamp(Ahead(), 0, properties.xSpeed * seconds)),
            until: () => Ahead() < 0.01f);
        IsSolid = true;
        animator!.Play("Rise");
        yield return MoveTo(transform.Position2D with { Y = TopY }, properties.ySpeed);
        SceneObject.Destroy();

        float Ahead() => way * (target.Position.X - transform.Position.X);
    }
}
