/*
 * Patrols a level path between the moth's starting point and the edge on its own side. The height
 * is set before the routine starts, because the routine takes the current position as one end.
 */
namespace Game;

/// <summary>A moth that flies from the lamp to the edge of the picture and back, and slows before each turn.</summary>
public sealed class VizePalaceLightLevelObject : LevelProperties.VizePalaceLight.Entity
{
    private const float Edge = 640, StopDistance = 100, SlowSpeed = 40, Acceleration = 1200;

    public bool onLeft;

    public override void LevelInit(LevelProperties.VizePalaceLight properties)
    {
        base.LevelInit(properties);
        var objects = properties.CurrentState.objects;
        transform.SetPosition(y: VizePalaceLightLevel.PictureBottom + objects.objectStartHeight);
        StartRoutine(move_cr(objects.objectSpeed));
    }

    private IEnumerator<Wait> move_cr(float fullSpeed)
    {
        var (start, speed) = (transform.Position2D, fullSpeed);
        var end = start with { X = onLeft ? -Edge : Edge };
        while (true)
        {
            var isNear = MathF.Abs(end.X - transform.Position.X) < StopDistance;
            // On Normal it brakes from 200 to 40 in about 0.13 seconds. After a turn the far end
            // is distant again, so it regains full speed.
            speed = MathUtils.MoveTowards(speed, isNear ? SlowSpeed : fullSpeed, Acceleration * BrimbleTime.Delta);
            if (transform.MoveTowards(end, speed * BrimbleTime.Delta))
                (start, end) = (end, start);
            yield return Wait.Frame;
        }
    }
}
