namespace Game;

/// <summary>A streak that only passes by, from right to left. It begins a whole length behind its place.</summary>
public sealed class FlyingBirdLevelLaser : AbstractSceneComponent
{
    private const float GoneX = -740;

    private float speed;

    public FlyingBirdLevelLaser Create(Vector2 pos, float speed)
    {
        var laser = InstantiateTemplate<FlyingBirdLevelLaser>()!;
        laser.transform.Position2D = pos + new Vector2(laser.GetInChildren<Renderer>()!.Bounds.Width, 0);
        laser.speed = speed;
        return laser;
    }

    protected override void EachFrame()
    {
        transform.AddPosition(x: -speed * BrimbleTime.Delta);
        if (transform.Position.X < GoneX)
            SceneObject.Destroy();
    }
}
