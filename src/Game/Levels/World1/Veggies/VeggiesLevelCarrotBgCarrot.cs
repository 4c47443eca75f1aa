namespace Game;

/// <summary>A pupil on his way up from a far bed. Above the picture he turns round, and comes back to hurt.</summary>
public sealed class VeggiesLevelCarrotBgCarrot : AbstractPausableComponent
{
    private const float RANGE_MIN = 150, RANGE_MAX = 600;
    private const float StartY = -360, TurnY = 720;

    public void Create(int side, float speed, VeggiesLevelCarrot parentCarrot)
    {
        var pupil = this.CopyAt(new(side * Chance.Float(RANGE_MIN, RANGE_MAX), StartY));
        pupil.StartRoutine(pupil.float_cr(speed, parentCarrot));
    }

    private IEnumerator<Wait> float_cr(float speed, VeggiesLevelCarrot parentCarrot)
    {
        yield return MoveTo(new(transform.Position.X, TurnY), speed);
        parentCarrot.ShootHoming();
        SceneObject.Destroy();
    }
}
