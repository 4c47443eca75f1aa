namespace Game;

/// <summary>One thing to learn. Its slate is ticked when somebody has done it, and whatever stood in the way makes room.</summary>
public sealed class TutorialLesson : AbstractPausableComponent
{
    private const float TickTime = 0.3f, DropTime = 0.5f, Flies = 420;
    private const float Applause = 1.1f;

    public SceneObject slate = null!, tick = null!;

    /// <summary>Shown while two play.</summary>
    public SceneObject[] forTwo = [];

    /// <summary>How often it must be done.</summary>
    public int times = 1;

    /// <summary>Takes its place: for a stage on which there is room for one lesson at a time.</summary>
    public TutorialLesson? next;

    private Func<AbstractPlayerController, bool>? isDoing;

    public event Action? OnPassed;

    public bool IsPassed => times <= 0;

    /// <param name="isDoing">Asked of every player within sight of the slate.</param>
    public TutorialLesson When(Func<AbstractPlayerController, bool> isDoing)
    {
        this.isDoing = isDoing;
        return this;
    }

    public void Score()
    {
        if (--times != 0)
            return;
        tick.Active = true;
        TweenValue(0, 1, TickTime, EaseUtils.EaseType.easeOutBack, size => tick.Transform.SetScale(size, size));
        AudioManager.Play("tutorial_passed");
        OnPassed?.Invoke();
        if (next is not null)
            StartRoutine(makeRoom_cr(next));
    }

    /// <summary>The slate comes down from the flies, and its props are there.</summary>
    public void Begin()
    {
        SceneObject.Active = true;
        AudioManager.Play("level_menu_card_down");
        Fly(Flies, 0, EaseUtils.EaseType.easeOutBack);
    }

    protected override void EachFrame()
    {
        foreach (var shown in forTwo)
            shown.Active = PlayerManager.Multiplayer;
        if (IsPassed || isDoing is null)
            return;
        foreach (var player in PlayerManager.OnStage)
            if (MathF.Abs(player.center.X - transform.Position.X) < Window.DesignWidth / 2 && isDoing(player))
                Score();
    }

    private Routine Fly(float from, float to, EaseUtils.EaseType ease) =>
        TweenValue(from, to, DropTime, ease, y => slate.Transform.SetLocalPosition(y: y));

    private IEnumerator<Wait> makeRoom_cr(TutorialLesson following)
    {
        yield return WaitFor(Applause);
        yield return Fly(0, Flies, EaseUtils.EaseType.easeInBack);
        slate.Active = false;
        following.Begin();
    }
}
