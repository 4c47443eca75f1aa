/*
 * Turns the running routines of levels and collidable objects without a player controller into one
 * readable line per actor. Waits groups routines by owner; Tell prefers an animation wait, then
 * the animator's present state, then a bare "runs". The query is lazy, so states are read when the
 * result is enumerated.
 */
using System.Reflection;

namespace Game.Tests;

/// <summary>Tells who waits for which cue when a level hangs.</summary>
internal static class Prompter
{
    /// <summary>A line for each actor whose routines run.</summary>
    public static IEnumerable<string> Waits() => Routine.Running
        .Where(static routine => routine.Owner is AbstractCollidableObject or Level
            && routine.Owner.Get<AbstractPlayerController>() is null)
        .GroupBy(static routine => routine.Owner)
        .Select(static actor => Tell(actor.Key, [.. actor.Select(static routine => routine.Steps)]))
        .Distinct();

    private static string Tell(Component actor, IEnumerator<Wait>[] routines)
    {
        var running = string.Join(", ", routines.Select(NameOf).Distinct());
        // Ordinal order makes the choice among several animation waits independent of the order of
        // the routines.
        var wait = routines.Select(AnimationAwaited).OfType<string>().Order(StringComparer.Ordinal).FirstOrDefault()
            ?? (actor.Get<Animator>() is { } animator ? $"is in {animator.StateName()}" : "runs");
        return $"{Eyes.NameOf(actor)} {wait} ({running})";
    }

    // The compiler keeps a routine's arguments in fields, and its name between angle brackets.
    private static string NameOf(IEnumerator<Wait> routine) =>
        routine.GetType().Name.Split('<', '>').FirstOrDefault(static word => word != "") ?? "";

    private static string? AnimationAwaited(IEnumerator<Wait> routine)
    {
        var arguments = routine.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(static field => !field.Name.StartsWith('<'))
            .ToDictionary(static field => field.Name, field => field.GetValue(routine));
        // Only iterators declared in AnimatorExtensions that hold a live animator count as
        // animation waits; null sends Tell on to its fallback.
        if (routine.GetType().DeclaringType != typeof(AnimatorExtensions)
            || arguments.Values.OfType<Animator>().FirstOrDefault() is not { IsAlive: true } animator)
            return null;
        var present = animator.StateName(arguments.GetValueOrDefault("layer") as int? ?? 0);
        var moment = NameOf(routine).Contains("Start", StringComparison.Ordinal) ? "start" : "end";
        // Without a string argument the present state is named as the awaited one.
        return $"waits for the {moment} of {arguments.Values.OfType<string>().FirstOrDefault() ?? present}; it is in {present}";
    }
}
