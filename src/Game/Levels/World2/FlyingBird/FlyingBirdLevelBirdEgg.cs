using System.Numerics;

namespace Game;

/// <summary>An egg by airmail. It breaks at the left edge, and its shell comes back at whoever let it pass.</summary>
public sealed class FlyingBirdLevelBirdEgg : BasicProjectile
{
    private const float WallX = -640, Rebound = 42, OffTheWall = -90;

    public BasicProjectile childTemplate = null!;
    public Effect effectTemplate = null!;

    private static float[] ShellAngles => Level.Current!.mode switch
    {
        Level.Mode.Easy => [90, -90],
        Level.Mode.Normal => [0, -45, 45],
        _ => [0, -45, 45, 90, -90],
    };

    protected override void Move()
    {
        base.Move();
        if (transform.Position.X < WallX)
            Explode();
    }

    private void Explode()
    {
        PlayHere("level_flying_bird_egg_explode");
        PlayHere("level_flying_bird_egg_break");
        effectTemplate.Create(transform.Position).transform.Angle = OffTheWall;
        foreach (var angle in ShellAngles)
            childTemplate.Create(transform.Position2D + new Vector2(Rebound, 0), angle, -Speed);
        Die();
    }
}
