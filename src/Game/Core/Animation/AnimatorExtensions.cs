namespace Game;

/// <summary>
/// Looks by lot, and waits for named states of an animator, looked at once a frame. The waits know no game clock: an animation that the
/// pause holds keeps its state, and the wait lasts longer. A wait ends when its animator is destroyed.
/// </summary>
public static class AnimatorExtensions
{
    /// <summary>Adds a layer with a state for each of these choices of a part, named like it.</summary>
    public static AnimatorScript WithLooks(this AnimatorScript script, string part, params string[] choices)
    {
        var looks = new AnimatorLayer(part);
        foreach (var choice in choices)
            looks.Add(choice, Clip.Once(0.1, Clip.Swap(part, choice)));
        script.Add(looks);
        return script;
    }

    /// <summary>For states that differ only in their looks.</summary>
    public static void PlayOneOf(this Animator animator, params ReadOnlySpan<string> states) =>
        animator.Play(states[Chance.Whim(states.Length)]);

    public static Routine WaitForAnimationToStart(
        this Animator animator, Component parent, string animationName, int layer, bool waitForEndOfFrame = false) =>
        parent.StartRoutine(waitForAnimStart_cr(animator, layer, animationName, waitForEndOfFrame));

    public static Routine WaitForAnimationToStart(
        this Animator animator, Component parent, string animationName, bool waitForEndOfFrame = false) =>
        animator.WaitForAnimationToStart(parent, animationName, 0, waitForEndOfFrame);

    /// <summary>Until the present state is left.</summary>
    public static Routine WaitForAnimationToEnd(this Animator animator, Component parent, bool waitForEndOfFrame = false) =>
        parent.StartRoutine(waitForAnimEnd_cr(animator, waitForEndOfFrame));

    /// <summary>Until the state has come and gone.</summary>
    public static Routine WaitForAnimationToEnd(
        this Animator animator, Component parent, string name, int layer, bool waitForEndOfFrame = false) =>
        parent.StartRoutine(waitForNamedAnimEnd_cr(parent, animator, name, layer, waitForEndOfFrame));

    public static Routine WaitForAnimationToEnd(this Animator animator, Component parent, string name, bool waitForEndOfFrame = false) =>
        animator.WaitForAnimationToEnd(parent, name, 0, waitForEndOfFrame);

    private static IEnumerator<Wait> waitForAnimStart_cr(Animator animator, int layer, string animationName, bool waitForEndOfFrame)
    {
        while (animator.IsAlive && !animator.IsIn(animationName, layer))
            yield return Rest(waitForEndOfFrame);
    }

    private static IEnumerator<Wait> waitForAnimEnd_cr(Animator animator, bool waitForEndOfFrame)
    {
        var present = animator.GetState().Hash;
        while (animator.IsAlive && animator.GetState().Hash == present)
            yield return Rest(waitForEndOfFrame);
    }

    private static IEnumerator<Wait> waitForNamedAnimEnd_cr(
        Component parent, Animator animator, string name, int layer, bool waitForEndOfFrame)
    {
        yield return animator.WaitForAnimationToStart(parent, name, layer, waitForEndOfFrame);
        while (animator.IsAlive && animator.IsIn(name, layer))
            yield return Rest(waitForEndOfFrame);
    }

    private static Wait Rest(bool waitForEndOfFrame) => waitForEndOfFrame ? Wait.EndOfFrame : Wait.Frame;
}
