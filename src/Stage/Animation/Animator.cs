namespace Stage;

/// <summary>The state that a layer is in. The hash is that of "Layer.State".</summary>
public readonly record struct StateInfo(int Hash, float Seconds, float NormalisedTime);

/// <summary>Plays an <see cref="AnimatorScript"/> on its object: poses, operations called on the way, changes of state.</summary>
public sealed class Animator : Component
{
    private static readonly List<Animator> All = [];

    [Authored]
    private AnimatorScript? script;

    [Authored]
    private float[] values = [];

    private List<Puppet>? puppets;
    private List<Pin>? pins;
    private AnimatorTrack[] tracks = [];
    private float alreadyPlayed;
    private bool wasHidden;
    private ulong used;
    private float played;

    public Animator() { }

    public Animator(AnimatorScript script) => Script = script;

    public AnimatorScript? Script
    {
        get => script;
        set
        {
            script = value;
            script?.Prepare();
            values = script is null ? [] : [.. script.Parameters.Select(static parameter => parameter.Default)];
            tracks = [];
        }
    }

    /// <summary>0 holds pose and state, below 0 counts as 0.</summary>
    [field: Authored]
    public float Speed { get; set; } = 1;

    /// <summary>Its clips play on, but they lead to no other state and call nothing any more.</summary>
    public bool StaysPut { get; set; }

    public int LayerCount => Tracks.Length;

    /// <summary>Those it poses.</summary>
    internal List<Puppet> Puppets => puppets ??= ListPool<Puppet>.Rent();

    /// <summary>What follows their parts.</summary>
    internal List<Pin> Pins => pins ??= ListPool<Pin>.Rent();

    private AnimatorTrack[] Tracks
    {
        get
        {
            if (tracks.Length > 0 || script is null)
                return tracks;
            tracks = new AnimatorTrack[script.Layers.Count];
            for (var i = 0; i < tracks.Length; i++)
                tracks[i] = new(this, script.Layers[i]);
            return tracks;
        }
    }

    public static int Hash(string text)
    {
        var hash = 2166136261;
        foreach (var sign in text)
            hash = (hash ^ sign) * 16777619;
        return (int)hash;
    }

    public void SetTrigger(string name) => Set(name, 1);

    public void ResetTrigger(string name) => Set(name, 0);

    public void SetBool(string name, bool value) => Set(name, value ? 1 : 0);

    public bool GetBool(string name) => Read(name) != 0;

    public void SetInt(string name, int value) => Set(name, value);

    public int GetInt(string name) => (int)Read(name);

    public void SetFloat(string name, float value) => Set(name, value);

    /// <summary>
    /// Asks for a state, from its start or a share of its length; it is current from the animator's next step on, also when it
    /// is current already. Without a layer the first that has the state takes it.
    /// </summary>
    public void Play(string state, int layer = -1, float normalisedTime = 0)
    {
        var candidates = Tracks;
        for (var i = 0; i < candidates.Length; i++)
            if ((layer < 0 || layer == i) && candidates[i].Layer.Find(state) is { } found)
            {
                candidates[i].Ask(found, normalisedTime);
                return;
            }
        Log.Once(LogLevel.Warning, $"There is no state {state} to play", this);
    }

    /// <summary>Steps by hand, also by 0; the frame's own step then gives only what is left of it.</summary>
    public void Update(float seconds)
    {
        alreadyPlayed += seconds;
        Step(seconds);
    }

    public StateInfo GetState(int layer = 0) => layer < Tracks.Length ? Tracks[layer].Info : default;

    public bool IsIn(string state, int layer = 0)
    {
        if (layer >= Tracks.Length)
            return false;
        if (Tracks[layer].State?.Name == state)
            return true;

        // Whoever waits for it would wait for ever.
        if (Tracks[layer].Layer.Find(state) is null)
            Log.Once(LogLevel.Warning, $"There is no state {state} to be in", this);
        return false;
    }

    /// <summary>For tools and messages.</summary>
    public string StateName(int layer = 0) => (layer < Tracks.Length ? Tracks[layer].State?.Name : null) ?? "no state";

    public string GetLayerName(int layer) => layer < Tracks.Length ? Tracks[layer].Layer.Name : "";

    public void SetLayerWeight(int layer, float weight)
    {
        if (layer < Tracks.Length)
            Tracks[layer].Weight = weight;
    }

    /// <summary>
    /// Reports names in its clips that its puppets don't know. The first animator with a script does so by itself when it comes on.
    /// </summary>
    public void Rehearse() => script?.Rehearse(this);

    internal static void StepAll()
    {
        var count = All.Count;
        for (var i = 0; i < count; i++)
        {
            var animator = All[i];
            if (!animator.Gone && animator.IsActiveAndEnabled)
                Life.Call(animator, "the acting", static animator => ((Animator)animator).StepFrame());
        }
    }

    internal static void ForgetTheGone() => All.RemoveAll(static animator => animator.Gone);

    internal static void Clear() => All.Clear();

    internal void Direct(Puppet puppet) => puppet.Perform(Tracks, played);

    /// <summary>Shows one moment of a state and calls nothing on the way, for those who print it.</summary>
    internal void Hold(string state, int layer, float seconds)
    {
        tracks = [];
        if (Tracks[layer].Layer.Find(state) is { } held)
            Tracks[layer].Hold(held, seconds);
        foreach (var track in Tracks)
            track.Pose();
        foreach (var puppet in Puppets)
            puppet.Forget();
    }

    internal float ValueOf(int parameter) => values[parameter];

    internal void Use(StateExit exit)
    {
        foreach (var cleared in exit.Clears)
            used |= 1UL << cleared;
    }

    protected internal override void WhenCreated()
    {
        All.Add(this);
        if (script is { IsRehearsed: false })
            Rehearse();
    }

    protected internal override void WhenEnabled()
    {
        // Hidden and shown again, it starts over; merely switched off and on, it goes on.
        if (wasHidden)
        {
            tracks = [];
            for (var i = 0; i < values.Length; i++)
                values[i] = script!.Parameters[i].Default;
        }
        wasHidden = false;
    }

    protected internal override void WhenDisabled() => wasHidden = !SceneObject.ActiveInHierarchy;

    internal override void Vanish()
    {
        base.Vanish();
        ListPool<Puppet>.Return(ref puppets);
        ListPool<Pin>.Return(ref pins);
    }

    private void StepFrame()
    {
        var left = Math.Max(0, Clock.Delta - alreadyPlayed);
        alreadyPlayed = 0;
        Step(left);
    }

    private void Step(float seconds)
    {
        seconds *= Math.Max(0, Speed);
        var playing = Tracks;
        foreach (var track in playing)
        {
            track.Step(seconds);
            if (Gone || !SceneObject.ActiveInHierarchy || tracks != playing)
                return;
        }

        // Layers may answer the same trigger, so it is spent only when all have seen it.
        for (var i = 0; used != 0; i++, used >>= 1)
            if ((used & 1) != 0)
                values[i] = 0;
        foreach (var track in playing)
            track.Pose();
        played += seconds;
        foreach (var puppet in Puppets)
            puppet.Perform(playing, played);
    }

    private void Set(string name, float value)
    {
        if (Find(name) is not (var index and >= 0))
            return;
        values[index] = value;
        used &= ~(1UL << index);
    }

    private float Read(string name) => Find(name) is var index and >= 0 ? values[index] : 0;

    private int Find(string name)
    {
        var index = script?.IndexOf(name) ?? -1;
        if (index < 0)
            Log.Once(LogLevel.Warning, $"The animator has no parameter {name}", this);
        return index;
    }
}
