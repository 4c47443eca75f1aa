namespace Stage;

/// <summary>A clip as one drawing plays it: the names of its parts are looked up once, for all who show it.</summary>
internal sealed class Role
{
    private const float FastPassage = 0.25f;

    /// <param name="Left">When the way to the next pose begins.</param>
    private readonly record struct Key(float At, float Left, Way Way, Stance[] Stances);

    private readonly record struct Strand(int Part, Stance Stance, Motion? Motion, byte Choice, float From, float To, float Turn);

    private readonly Clip clip;
    private readonly List<Strand> strands = [];
    private readonly int[] posed;
    private readonly List<Key> keys = [];

    public Role(Clip clip, Cutout cutout)
    {
        this.clip = clip;
        Cutout = cutout;
        foreach (var act in clip.Acts)
            Learn(act, 0, clip.Seconds);

        Moment[] moments = [.. clip.Acts.OfType<Moment>().OrderBy(static moment => moment.Seconds)];
        var words = moments.SelectMany(static moment => moment.Pose?.Words ?? []);
        posed = [.. words.Select(word => Find(word.Part)).Where(static part => part >= 0).Distinct()];
        foreach (var moment in moments)
            if (moment.Pose is { } pose)
                keys.Add(new(moment.Seconds, moment.Seconds, moment.Way, StancesIn(pose)));
            else if (keys.Count > 0)
                keys[^1] = keys[^1] with { Left = moment.Seconds };

        // No way leads to a cut, so the puppet would stand as it was found until then, and show nothing else of the clip.
        if (!clip.Loops && keys is [{ Way: Way.Cut, At: > 0 }, ..])
            keys.Insert(0, new(0, 0, Way.Cut, StancesIn(Clip.Pose([]))));
        Parts = [.. posed, .. strands.Select(static strand => strand.Part)];
    }

    public Cutout Cutout { get; }

    /// <summary>All that it says something about.</summary>
    public int[] Parts { get; }

    /// <summary>Names that the drawing does not have, with what it has instead.</summary>
    public Dictionary<string, string> Unknown { get; } = [];

    /// <summary>
    /// How far the puppet has come from the pose it was found in to the first of the clip; beyond 1 when it comes with force.
    /// </summary>
    public float Arrival(int drawing)
    {
        if (clip.Loops || keys.Count == 0 || keys[0].At <= 0)
            return 1;
        var time = TimeOf(drawing);
        return time < keys[0].At ? ShareOf(keys[0].Way, time / keys[0].At) : 1 + Beyond(keys[0].Way, time - keys[0].At);
    }

    public void Play(int round, int drawing, Stance[] stances)
    {
        var time = TimeOf(drawing);
        if (keys.Count > 0)
            Pose(time, stances);
        foreach (var strand in strands)
        {
            ref var stance = ref stances[strand.Part];
            if (strand.Motion is not { } motion)
            {
                if ((time > strand.From || strand.From == 0) && (time <= strand.To || strand.To >= clip.Seconds))
                    stance.Add(strand.Stance);
                continue;
            }
            var share = strand.To > strand.From ? Math.Clamp((time - strand.From) / (strand.To - strand.From), 0, 1) : 1;
            motion(ref stance, new(share, drawing, round, strand.Turn));
            if (stance.Choice == byte.MaxValue)
                stance.Choice = strand.Choice;
        }
    }

    /// <summary>
    /// A drawing shows where the puppet gets while it stands, so that the first answers at once. Most stand for two of the fast ones.
    /// A pose that falls into one is what it shows, or the best of a blow would be passed over.
    /// </summary>
    private float TimeOf(int drawing)
    {
        var isFast = IsFastAt((float)drawing / Clip.DrawingsPerSecond);
        if (!isFast)
            drawing &= ~1;
        var start = (float)drawing / Clip.DrawingsPerSecond;
        var end = start + (isFast ? 1f : 2f) / Clip.DrawingsPerSecond;
        for (var i = keys.Count - 1; i >= 0; i--)
            if (keys[i].At <= end && (keys[i].At > start || drawing == 0 && !clip.Loops))
                return keys[i].At;
        return MathF.Min(end, clip.Seconds);
    }

    private bool IsFastAt(float time)
    {
        var next = 0;
        while (next < keys.Count && keys[next].At <= time)
            next++;
        var since = next > 0 ? keys[next - 1].At : 0;
        return clip.IsBrisk || clip.Seconds <= 2 * FastPassage
            || next < keys.Count && keys[next].At - since <= FastPassage
            || next > 0 && keys[next - 1].Way is Way.Strike or Way.Cut && time - since < FastPassage;
    }

    private void Pose(float time, Stance[] stances)
    {
        var next = 0;
        while (next < keys.Count && keys[next].At < time)
            next++;
        if (!clip.Loops && (next == 0 || keys.Count == 1))
        {
            Hold(keys[0].Stances, stances);
            return;
        }

        // In a loop the first pose comes after the last.
        var (last, before, coming) = (At(next - 2), At(next - 1), At(next));
        var since = time - before.At + (next == 0 ? clip.Seconds : 0);
        var way = coming.At - before.Left + (coming.At <= before.At ? clip.Seconds : 0);
        var gone = since - (before.Left - before.At);
        var share = gone <= 0 || next == keys.Count && !clip.Loops ? 0 : ShareOf(coming.Way, gone / way);
        var beyond = Beyond(before.Way, since);
        for (var i = 0; i < posed.Length; i++)
        {
            var from = beyond == 0 ? before.Stances[i] : Stance.Between(last.Stances[i], before.Stances[i], 1 + beyond);
            stances[posed[i]].Add(share == 0 ? from : Stance.Between(from, coming.Stances[i], share));
        }

        Key At(int index) => keys[clip.Loops ? (index + keys.Count) % keys.Count : Math.Clamp(index, 0, keys.Count - 1)];
    }

    private void Hold(Stance[] pose, Stance[] stances)
    {
        for (var i = 0; i < posed.Length; i++)
            stances[posed[i]].Add(pose[i]);
    }

    private static float ShareOf(Way way, float p) => way switch
    {
        Way.Gather => 1 - (1 - p) * (1 - p),
        Way.Strike => p * p,
        Way.Relax => 1 - (1 - p) * (1 - p) * (1 - p),
        Way.Cut => p < 1 ? 0 : 1,
        _ => p * p * (3 - 2 * p),
    };

    /// <summary>How much of the way it goes on after it has arrived, before it comes to rest.</summary>
    private static float Beyond(Way way, float since)
    {
        var (much, seconds) = way switch
        {
            Way.Strike => (0.2f, 0.25f),
            Way.Relax => (0.06f, 0.2f),
            _ => (0, 1),
        };
        return since < seconds ? much * MathF.Sin(MathF.PI * since / seconds) : 0;
    }

    private void Learn(Act act, float from, float to)
    {
        switch (act)
        {
            case Gesture gesture:
                foreach (var word in gesture.Words)
                    if (Find(word.Part) is >= 0 and var part)
                        strands.Add(new(part, StanceOf(word, part), null, 0, from, to, 0));
                break;
            case MotionAct motion:
                var count = (float)motion.Parts.Length;
                for (var i = 0; i < count; i++)
                    if (Find(motion.Parts[i]) is >= 0 and var part)
                        strands.Add(new(part, Stance.Rest, motion.Motion, ChoiceOf(part, motion.Choice), from, to, i / count));
                break;
            case Passage passage:
                foreach (var inner in passage.Acts)
                    Learn(inner, from + passage.From, Math.Min(to, from + passage.To));
                break;
        }
    }

    private Stance[] StancesIn(Gesture pose)
    {
        var stances = new Stance[posed.Length];
        Array.Fill(stances, Stance.Rest);
        foreach (var word in pose.Words)
            if (Find(word.Part) is >= 0 and var part)
                stances[Array.IndexOf(posed, part)].Add(StanceOf(word, part));
        return stances;
    }

    private Stance StanceOf(Gesture.Word word, int part) => word.Stance with { Choice = ChoiceOf(part, word.Choice) };

    private int Find(string name)
    {
        var part = Cutout.Find(name);
        if (part < 0)
            Unknown[name] = $"{Cutout.Name} has only {Cutout.Names}";
        return part;
    }

    private byte ChoiceOf(int part, string? choice)
    {
        if (choice is null)
            return 0;
        var (name, choices) = (Cutout.Parts[part].Name, Cutout.Parts[part].Choices);
        var index = choices.IndexOf(choice);
        if (index < 0)
            Unknown[$"{name} {choice}"] = choices.Count > 0
                ? $"{Cutout.Name} has it only as {string.Join(", ", choices)}"
                : $"{Cutout.Name} never swaps it";
        return (byte)(index + 1);
    }
}
