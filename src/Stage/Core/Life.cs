/*
 * Leads components through creation, enabling, start, disabling and destruction, with flags on
 * each component that keep a step from happening twice. Activate wakes whole trees, which creates
 * and enables their components and queues them in Unstarted until StartPending. Doom only makes an
 * appointment; BuryDoomed keeps it at the end of a frame and then has the phases and other
 * registries forget the gone. Flags are set before the callback they belong to, because callbacks
 * may come back in here.
 */
namespace Stage;

/// <summary>Brings components to life and to an end, and makes their callbacks in the right order.</summary>
internal static class Life
{
    public static readonly Phase Steps = new("the physics step", static component => component.EachStep());
    public static readonly Phase Frames = new("the frame", static component => component.EachFrame());
    public static readonly Phase LateFrames = new("the late frame", static component => component.EachFrameLate());

    public static readonly Phase Drawings = new("the drawing", static component =>
    {
        if (component.Get<Renderer>() is { IsVisible: true })
            component.WhenSeen();
    });

    private static readonly List<SceneObject> Waking = [];
    private static readonly List<Component> Unstarted = [];
    private static readonly List<(Mortal Doomed, double At)> Doomed = [];

    /// <summary>Whether anything awaits its end, in this frame or later.</summary>
    public static bool IsAnyoneDoomed => Doomed.Count > 0;

    /// <summary>All of them count as active before the first creation callback runs, so that it finds the others.</summary>
    public static void Activate(params ReadOnlySpan<SceneObject> roots)
    {
        // A creation callback may activate more objects. The inner call adds its own behind these
        // and removes just those: with three waiting here it uses places from 3 on, and the outer
        // loop's indices stay right.
        var first = Waking.Count;
        foreach (var root in roots)
            root.Rise(Waking);
        var end = Waking.Count;
        for (var i = first; i < end; i++)
            Wake(Waking[i]);
        Waking.RemoveRange(first, end - first);
    }

    public static void Sleep(SceneObject hidden)
    {
        // A disabling callback may show the object again, which ends the loop. Routines stop here,
        // unlike when a component is merely switched off.
        for (var i = 0; i < hidden.Components.Count && !hidden.ActiveInHierarchy; i++)
        {
            Disable(hidden.Components[i]);
            Routines.StopAll(hidden.Components[i]);
        }
    }

    public static void Create(Component component)
    {
        // Set first, so a component that switches itself on in its creation callback is enabled at
        // once; the call to Enable below then does nothing.
        component.IsCreated = true;
        var callbacks = Callbacks.Of(component);
        if (callbacks.EachStep)
            Steps.Add(component);
        if (callbacks.EachFrame)
            Frames.Add(component);
        if (callbacks.EachFrameLate)
            LateFrames.Add(component);
        if (callbacks.WhenSeen)
            Drawings.Add(component);
        Call(component, "creation", static component => component.WhenCreated());
        if (component.IsActiveAndEnabled)
            Enable(component);
    }

    public static void EnabledChanged(Component component)
    {
        if (component.Enabled)
            Enable(component);
        else
            Disable(component);
    }

    public static void StartPending()
    {
        // The count is read anew each time, so whoever is enabled by a start callback starts in
        // this pass too. A component that is off now is dropped, and Enable queues it again later.
        for (var i = 0; i < Unstarted.Count; i++)
            Start(Unstarted[i]);
        Unstarted.Clear();
    }

    public static void Start(Component component)
    {
        if (component.IsStarted || component.Gone || !component.IsActiveAndEnabled)
            return;

        // Whoever found at its creation that it isn't needed must not begin to play.
        if (component.IsDoomed || component.SceneObject.IsDoomed)
            return;
        component.IsStarted = true;
        Call(component, "the start", static component => component.WhenStarted());
    }

    public static void Doom(Mortal doomed, float afterSeconds = 0)
    {
        // Only immediate destruction marks it now; a delayed one leaves it playing until it is
        // due. Called at frame 120 with 0.5 seconds, the moment is 2.5, which comes at frame 150.
        doomed.IsDoomed |= afterSeconds <= 0;
        Doomed.Add((doomed, Clock.Now + afterSeconds));
    }

    /// <summary>The end of a frame: whoever was destroyed in it goes now, and counts as gone from here on.</summary>
    public static void BuryDoomed()
    {
        if (Doomed.Count == 0)
            return;
        var buried = false;
        for (var i = 0; i < Doomed.Count; i++)
        {
            var (doomed, at) = Doomed[i];
            if (!Clock.HasCome(at))
                continue;
            // Several appointments for one victim are fine: Bury ignores the gone, and they alone
            // cause no clearing up.
            buried |= !doomed.Gone;
            doomed.IsDoomed = true;
            Contacts.EndDoomed();
            if (doomed is SceneObject sceneObject)
                Bury(sceneObject);
            else if (doomed is Component component)
                Bury(component);
            // Stepping back keeps the next entry from being skipped. Whoever is doomed at once by
            // a last callback joins the end of the list and still goes in this pass.
            Doomed.RemoveAt(i--);
        }
        if (buried)
            ForgetTheGone();
    }

    public static void Bury(SceneObject dead)
    {
        if (dead.Gone)
            return;

        // Last words may need the other components, and save children by taking them out of here.
        for (var i = 0; i < dead.Components.Count; i++)
            Disable(dead.Components[i]);
        for (var i = 0; i < dead.Components.Count; i++)
            HearOut(dead.Components[i]);
        // Each burial takes the child out of this list, so the first place is used until none is
        // left. The components below go the same way.
        while (dead.Transform.Children.Count > 0)
            Bury(dead.Transform.Children[0].SceneObject);
        while (dead.Components.Count > 0)
            Bury(dead.Components[0]);
        dead.IsLive = false;
        dead.Transform.SetParent(null, Keep.Local);
        dead.RefreshActive();
        dead.Vanish();
    }

    /// <summary>What outlives the scenes is called first, also in the scene that made it.</summary>
    public static void PutKeptFirst()
    {
        Steps.PutKeptFirst();
        Frames.PutKeptFirst();
        LateFrames.PutKeptFirst();
    }

    public static void ForgetTheGone()
    {
        // Burying leaves the gone in these lists. BuryDoomed calls this once for all, but whoever
        // calls Bury directly has to see to it.
        Steps.Forget();
        Frames.Forget();
        LateFrames.Forget();
        Drawings.Forget();
        View.ForgetTheGone();
        Animator.ForgetTheGone();
        World.ForgetTheGone();
    }

    public static void Clear()
    {
        // Drops the lists without any callback, so nobody is disabled or destroyed by this.
        Steps.Clear();
        Frames.Clear();
        LateFrames.Clear();
        Drawings.Clear();
        Waking.Clear();
        Unstarted.Clear();
        Doomed.Clear();
    }

    /// <summary>A fault in it stops no other callback.</summary>
    public static void Call(Component component, string during, Action<Component> callback)
    {
        try
        {
            callback(component);
        }
        catch (Exception fault)
        {
            Fault.Report(component, during, fault);
        }
    }

    private static void Wake(SceneObject woken)
    {
        // If a callback hides the object, the remaining components stay uncreated until it is
        // woken again.
        for (var i = 0; i < woken.Components.Count && woken.ActiveInHierarchy; i++)
        {
            var component = woken.Components[i];
            if (!component.IsCreated)
                Create(component);
            else if (component.Enabled)
                Enable(component);
        }
    }

    private static void Bury(Component component)
    {
        if (component.Gone)
            return;
        // Does nothing if the whole object is being buried and has heard its components out
        // already.
        HearOut(component);
        Routines.StopAll(component);
        component.Vanish();
        component.SceneObject.Components.Remove(component);
    }

    private static void HearOut(Component component)
    {
        // What was never created gets no destruction callback either.
        if (!component.IsCreated || component.IsHeardOut)
            return;
        // Set before disabling, or the disabling callback could switch the component on again.
        component.IsHeardOut = true;
        Disable(component);
        Call(component, "destruction", static component => component.WhenDestroyed());
    }

    // A creation callback may hide its own object, and show it again: enabling and disabling still take turns.
    private static void Enable(Component component)
    {
        if (component.IsOn || component.IsHeardOut)
            return;
        component.IsOn = true;
        Call(component, "enabling", static component => component.WhenEnabled());
        // It may be queued twice if it was switched off and on before its start; Start lets only
        // the first count.
        if (!component.IsStarted)
            Unstarted.Add(component);
    }

    private static void Disable(Component component)
    {
        if (!component.IsOn)
            return;
        component.IsOn = false;
        Call(component, "disabling", static component => component.WhenDisabled());
    }
}
