namespace Game;

/// <summary>Ends a won fight: the game holds its breath, and a burst of paper slams into the half where the boss is not.</summary>
public sealed class LevelKOAnimation : AbstractLevelHUDComponent
{
    public Puppet word = null!;

    private State state;

    public enum State
    {
        Animating,
        Complete,
    }

    public static bool isMausoleum { get; private set; }

    protected override bool _parentToHudCanvas => true;

    public static LevelKOAnimation Create(bool isMausoleum)
    {
        LevelKOAnimation.isMausoleum = isMausoleum;
        return Level.Current!.LevelResources.levelKO.InstantiateTemplate<LevelKOAnimation>()!;
    }

    public IEnumerator<Wait> anim_cr()
    {
        if (isMausoleum)
            word.Show(KnockoutPuppet.Victory);
        if (BossIsAbove(LevelHUD.Current!.transform.Position2D))
            transform.SetLocalPosition(y: -transform.LocalPosition.Y);
        animator!.SetTrigger(isMausoleum ? "StartMaus" : "Start");
        while (state == State.Animating)
            yield return Wait.Frame;
    }

    public void OnAnimComplete() => state = State.Complete;

    // The shapes that it has left behind wait in the wings.
    private static bool BossIsAbove(Vector2 middle) => World.FindAll<LevelBossDeathExploder>()
        .Where(static shape => shape.Enabled).MinBy(shape => Vector2.Distance(shape.Middle, middle))?.Middle.Y > middle.Y;
}
