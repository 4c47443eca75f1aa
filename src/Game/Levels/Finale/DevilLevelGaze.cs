namespace Game;

/// <summary>Tells its animator on which side the players are: "Gaze" is -1, 1, or 0 when they are right below.</summary>
public sealed class DevilLevelGaze : AbstractPausableComponent
{
    private const float Below = 90;

    protected override void EachFrame()
    {
        var aside = PlayerManager.Center.X - transform.Position.X;
        animator!.SetInt("Gaze", MathF.Abs(aside) < Below ? 0 : MathF.Sign(aside));
    }
}
