namespace Game;

/// <summary>What an aeroplane leaves behind drifts back with the sky.</summary>
public class PlaneLevelEffect : Effect
{
    public const float SPEED = 300;

    public float speed = 1;

    protected override void EachFrame() => transform.AddPosition(x: -SPEED * speed * BrimbleTime.Delta);
}
