/*
 * Picks items by chance and reorders lists in place by swapping.
 */
namespace Game;

public static class ListExtensions
{
    /// <summary>
    /// Needs at least one item.
    /// </summary>
    public static T RandomChoice<T>(this IReadOnlyList<T> list) => list[Chance.Int(0, list.Count)];

    public static void Shuffle<T>(this IList<T> list)
    {
        // Draws only from i onwards, so settled places stay; drawing from the whole list would
        // favour some orders.
        for (var i = 0; i < list.Count; i++)
            list.Swap(i, Chance.Int(i, list.Count));
    }

    /// <summary>One place towards the front (-1) or the end (1), if there is one.</summary>
    public static void Move<T>(this IList<T> list, int index, int direction)
    {
        // Only the sign counts; 0 changes nothing.
        var other = index + Math.Sign(direction);
        if (other >= 0 && other < list.Count)
            list.Swap(index, other);
    }

    private static void Swap<T>(this IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);
}

public static class ArrayExtensions
{
    public static T GetRandom<T>(this T[] array) => array[Chance.Int(0, array.Length)];
}
