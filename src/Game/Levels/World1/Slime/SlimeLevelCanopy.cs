namespace Game;

/// <summary>The leaves above the clearing. Whatever shakes the ground shakes them, and some come down.</summary>
public sealed class SlimeLevelCanopy : AbstractPausableComponent
{
    /// <summary>Small jumps don't reach them.</summary>
    private const float LeastShake = 7;

    private const float LeavesPerShake = 0.25f;
    private const float Width = 1100, Height = 260;

    public SlimeLevelLeaf leafTemplate = null!;

    protected override void WhenStarted() => BrimbleLevelCamera.Current?.OnShakeEvent += Rustle;

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        BrimbleLevelCamera.Current?.OnShakeEvent -= Rustle;
    }

    private void Rustle(float amount, float time)
    {
        if (amount < LeastShake)
            return;
        animator!.SetTrigger("Rustle");
        for (var i = 0; i < amount * LeavesPerShake; i++)
            leafTemplate.CopyAt(new(Chance.Float(-Width / 2, Width / 2), Height + Chance.Float(0, 60)));
    }
}
