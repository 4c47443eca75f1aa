namespace Game;

/// <summary>
/// Picks one of the looks that its animator has, and plays it a little faster or slower than its neighbours. No scene has one yet.
/// </summary>
public sealed class RandomAnimation : AbstractPausableComponent
{
    public float randomSpeed = 0.1f;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (animator is not { } played)
            return;
        played.SetInt("Animation", Chance.Int(0, played.GetInt("Count")));
        played.Speed += Chance.Float(-randomSpeed, randomSpeed);
    }
}
