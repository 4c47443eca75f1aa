/*
 * Keeps the rows of shelves of one storey and decides which shelves are missing. Init doubles the
 * rows and must run once, before Randomize, as a second call would double the twins too. Randomize
 * first restores every shelf and then opens new gaps.
 */
namespace Game;

/// <summary>The shelves of one storey.</summary>
public sealed class BeeLevelPlatforms : AbstractSceneComponent
{
    internal const float OFFSET = -230;

    public Transform[] rows = [];

    /// <summary>Where the last gap was, in whichever row.</summary>
    internal static int lastPlatform { get; set; }

    /// <summary>Every row gets a twin below it.</summary>
    public void Init() => rows = [.. rows, .. rows.Select(row =>
    {
        var twin = row.SceneObject.Copy().Transform;
        twin.SetParent(transform);
        twin.Position2D = row.Position2D + new Vector2(0, OFFSET);
        return twin;
    })];

    public void Randomize(int missingCount)
    {
        foreach (var row in rows)
        {
            List<SceneObject> shelves = [.. row.Children.Select(static shelf => shelf.SceneObject)];
            foreach (var shelf in shelves)
            {
                // Riders are let go before a shelf vanishes or the storey jumps to the top, so
                // that they are not taken along.
                shelf.Get<LevelPlatform>()!.LetRidersGo();
                shelf.Active = true;
            }
            // The test on Count leaves at least one shelf in a row, however large missingCount is.
            for (var i = 0; i < missingCount && shelves.Count > 1; i++)
            {
                // Spare corners
                var gap = Chance.Int(0, shelves.Count);
                // Ends the row instead of drawing again: after a gap at 2, a 3 leaves the
                // remaining shelves whole. The last gap is static, so it carries over from other
                // rows and storeys.
                if ((gap, lastPlatform) is (3, 2) or (0, 0))
                    break;
                shelves[gap].Active = false;
                shelves.RemoveAt(gap);
                lastPlatform = gap;
            }
        }
    }
}
