/*
 * Turns the notes beside a state into what a track plays: cues are sorted at construction, exits
 * joined to their states in Prepare. Condition texts become parameter indexes and numbers, so a
 * track compares floats without looking up names. Exits keep the order of the notes, and a track
 * takes the first that holds.
 */
using System.Globalization;

namespace Stage;

internal readonly record struct Condition(int Parameter, string Operator, float Value)
{
    /// <summary>
    /// Real indexes start at 0, so IsTrigger has to rule this one out before it looks into
    /// Parameters.
    /// </summary>
    public const int ClipEnd = -1;
}

internal sealed record StateExit(AnimatorState Next, Condition[] Conditions, int[] Clears, bool UsesTrigger);

internal sealed class AnimatorState(AnimatorLayer layer, string name, Clip? clip, StateNote[] notes)
{
    /// <summary>
    /// Longer signs come first: were "=" tried before "&gt;=", "Speed&gt;=2" would split into
    /// "Speed&gt;" and "2".
    /// </summary>
    private static readonly string[] Operators = ["!=", ">=", "<=", "=", "<", ">"];

    public string Name { get; } = name;
    public int Hash { get; } = Animator.Hash($"{layer.Name}.{name}");
    public Clip? Clip { get; } = clip;
    public float Seconds => Clip?.Seconds ?? 0;
    /// <summary>
    /// AtEnd gives infinity, which Within cuts down to the clip's length, or to 0 without a clip.
    /// The sort is stable, so cues of one moment keep the order of the notes.
    /// </summary>
    public Cue[] Cues { get; } = [.. notes.OfType<Cue>().Select(cue => Within(clip, cue)).OrderBy(static cue => cue.Seconds)];
    public List<StateExit> Exits { get; } = [];

    public void Prepare(AnimatorScript script)
    {
        foreach (var exit in notes.OfType<Exit>())
        {
            if (layer.Find(exit.NextState) is not { } next)
            {
                Log.Error($"{script.Name}: {Name} leads to {exit.NextState}, which {layer.Name} does not have");
                continue;
            }
            Condition[] conditions = [.. exit.Conditions.Split(',', StringSplitOptions.TrimEntries).Select(text => Read(script, text))];
            // UsesTrigger lets an exit of "any" enter the current state anew.
            int[] triggers = [.. conditions.Where(condition => IsTrigger(script, condition)).Select(static condition => condition.Parameter)];
            var clears = exit.Clears.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(trigger => Find(script, trigger));
            Exits.Add(new(next, conditions, [.. triggers, .. clears], triggers.Length > 0));
        }
    }

    private static bool IsTrigger(AnimatorScript script, Condition condition) =>
        condition.Parameter >= 0 && script.Parameters[condition.Parameter].Kind == ParameterKind.Trigger;

    private static Cue Within(Clip? clip, Cue cue) => cue with { Seconds = Math.Min(cue.Seconds, clip?.Seconds ?? 0) };

    private Condition Read(AnimatorScript script, string text)
    {
        if (text == "end")
            return new(Condition.ClipEnd, "", 0);
        foreach (var sign in Operators)
            if (text.Split(sign, 2, StringSplitOptions.TrimEntries) is [var parameter, var value])
                return new(Find(script, parameter), sign, float.Parse(value, CultureInfo.InvariantCulture));
        // "!Grounded" becomes Grounded = 0, a bare "Jump" becomes Jump != 0.
        return text.StartsWith('!') ? new(Find(script, text[1..]), "=", 0) : new(Find(script, text), "!=", 0);
    }

    /// <summary>
    /// An undeclared name is added as a float of 0, which keeps the index valid and lets later
    /// lookups find it without another report.
    /// </summary>
    private int Find(AnimatorScript script, string parameter)
    {
        var index = script.IndexOf(parameter);
        if (index >= 0)
            return index;
        Log.Error($"{script.Name}: an exit of {Name} asks for {parameter}, which is not declared");
        script.Parameters.Add(new(parameter, ParameterKind.Float, 0));
        return script.Parameters.Count - 1;
    }
}
