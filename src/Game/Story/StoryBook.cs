namespace Game;

/// <summary>The pop-up book. A page folds flat, the leaf goes over, and the next page rises from back to front.</summary>
public sealed class StoryBook : AbstractPausableComponent
{
    private const float FoldTime = 0.18f, LeafTime = 0.24f, RiseTime = 0.3f, RiseSpread = 0.25f;
    private const float Flat = 0.01f;

    public SceneObject[] pages = [];
    public Animator leaf = null!;

    private Routine? turning;

    /// <summary>The page that stands, or rises; none while the leaf is in the air.</summary>
    public SceneObject? Open { get; private set; }

    /// <summary>Without a leaf: for the first page, and for a change in the dark.</summary>
    public void OpenAt(string page)
    {
        turning?.Stop();
        Show(page);
    }

    /// <param name="page">None for the blank one after a chapter.</param>
    public void TurnTo(string? page)
    {
        turning?.Stop();
        turning = StartRoutine(turn_cr(page));
    }

    private void Show(string? name)
    {
        Open?.Active = false;
        Open = Array.Find(pages, page => page.Name == name);
        Open?.Active = true;
    }

    /// <param name="height">Of a piece, by how near the front it stands, from 0 to 1.</param>
    private void Raise(Func<float, float> height)
    {
        var pieces = Open?.Transform.Children ?? [];
        for (var i = 0; i < pieces.Count; i++)
            pieces[i].SetScale(y: MathF.Max(Flat, height((float)i / pieces.Count)));
    }

    private IEnumerator<Wait> turn_cr(string? page)
    {
        for (var t = 0f; t < FoldTime; t += BrimbleTime.Delta)
        {
            Raise(_ => 1 - t * t / (FoldTime * FoldTime));
            yield return Wait.Frame;
        }
        Show(null);
        leaf.Play("Turn");
        for (var t = 0f; t < LeafTime; t += BrimbleTime.Delta)
            yield return Wait.Frame;
        Show(page);
        for (var t = 0f; t < RiseTime + RiseSpread; t += BrimbleTime.Delta)
        {
            Raise(front => EaseUtils.EaseOutBack(0, 1, Math.Clamp((t - front * RiseSpread) / RiseTime, 0, 1)));
            yield return Wait.Frame;
        }
        Raise(static _ => 1);
    }
}
