/*
 * Turns a list of part names, split at single spaces, into one word each with the same stance and
 * choice; joined gestures keep all their words in order, repeated parts included.
 */
namespace Stage;

/// <summary>What parts of a puppet do in one pose.</summary>
public sealed class Gesture : Act
{
    internal readonly record struct Word(string Part, Stance Stance, string? Choice = null);

    private Gesture(Word[] words) => Words = words;

    internal Gesture(string parts, Stance stance, string? choice = null)
        : this([.. parts.Split(' ').Select(part => new Word(part, stance, choice))])
    {
    }

    internal Gesture(IEnumerable<Gesture> gestures)
        : this([.. gestures.SelectMany(static gesture => gesture.Words)])
    {
    }

    internal Word[] Words { get; }
}
