/*
 * Opens its windows in the order given by a tuning string and times what each one does. SetUp
 * copies the windows and listens for the third phase; StartAttacks then runs one of two endless
 * loops, nuns_cr or family_cr, both fed by InTurn. The third phase stops the loop and removes the
 * house a second later.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>Nine windows that open one after another: on her babies or, if she has no husband, on the nuns who took her in.</summary>
public sealed class ZavirStagePlayLevelHouse : AbstractPausableComponent
{
    public Vector2[] windowRoots = [];
    public ZavirStagePlayLevelWindow windowTemplate = null!;

    private ZavirStagePlayLevelWindow[] windows = [];
    private LevelProperties.ZavirStagePlay properties = null!;

    /// <summary>
    /// Must come before StartAttacks, which reads properties and the windows made here.
    /// </summary>
    public void SetUp(ZavirStagePlayLevel parent, LevelProperties.ZavirStagePlay properties)
    {
        this.properties = properties;
        parent.OnPhase3 += OnPhase3;
        windows = Array.ConvertAll(windowRoots, root => windowTemplate.CopyAt(root));
        Array.ForEach(windows, window => window.transform.SetParent(transform));
    }

    /// <summary>
    /// The choice and the tuning are taken once, at the start; a later change of state does not
    /// reach a loop already running.
    /// </summary>
    public void StartAttacks() => StartRoutine(
        ZavirStagePlayLevelBackgroundHandler.HUSBAND_GONE ? nuns_cr(properties.CurrentState.nun) : family_cr(properties.CurrentState.baby));

    private void OnPhase3()
    {
        StopAllRoutines();
        DoAfter(1, () => SceneObject.Destroy());
    }

    /// <summary>For ever, unless no number in the order is that of a window.</summary>
    private IEnumerable<ZavirStagePlayLevelWindow> InTurn(string[] orders)
    {
        // Orders count from 1, so with nine windows the steps 4, 12, 2 leave 4 and 2, and the loop
        // yields windows[3], windows[1], windows[3] and so on.
        var numbers = PatternCursor.AtFirst(orders).Steps
            .Select(static step => step.Int).Where(n => n >= 1 && n <= windows.Length).ToList();
        for (var i = 0; numbers.Count > 0; i = (i + 1) % numbers.Count)
            yield return windows[numbers[i] - 1];
    }

    private IEnumerator<Wait> nuns_cr(Nun nun)
    {
        foreach (var window in InTurn(nun.appearPosition))
        {
            window.WindowOpenNun();
            yield return WaitFor(nun.attackDelay);
            window.ShootRuler(nun.rulerSpeed);
            yield return WaitFor(nun.hesitate);
            window.WindowClosed();
            yield return WaitFor(nun.reappearDelayRange);
        }
    }

    private IEnumerator<Wait> family_cr(Baby baby)
    {
        foreach (var window in InTurn(baby.appearPosition))
        {
            window.WindowOpenBaby(baby);
            // Unlike the nuns' loop, this one does not close the window; it only waits before
            // opening the next.
            yield return WaitFor(baby.hesitate + baby.reappearDelayRange);
        }
    }
}
