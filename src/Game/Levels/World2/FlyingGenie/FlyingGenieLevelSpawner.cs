/*
 * Hops the hat after a player and fires volleys from points that turn with it. Init hangs the
 * points on the hat and starts move_cr, which sets the pace and asks the animator for each burst.
 * The animator's Volley state then calls Attack, which fires and counts, and attackCount tells
 * move_cr when to stop. Init has to run first, since it sets properties and the points.
 */
using System.Numerics;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>The clerk's hat, a bottle's cap. It hops after a player, and now and then squirts from all its nibs.</summary>
public sealed class FlyingGenieLevelSpawner : AbstractProjectile
{
    private const float HalfWidth = 55, Margin = 200;

    /// <summary>
    /// Degrees from a random first angle, a quarter turn apart. Four points make a cross; a fifth
    /// and later ones would share the last entry.
    /// </summary>
    private static readonly float[] Cross = [90, -90, 0, -180];

    public FlyingGenieLevelSpawnerPoint pointTemplate = null!;

    private readonly List<FlyingGenieLevelSpawnerPoint> points = [];
    private Bullets properties = null!;
    private int attackCount;

    /// <summary>It finishes what it is at, and leaves.</summary>
    public bool isDead { get; set; }

    protected override float DestroyLifetime => 0;

    public void Init(PlayerTarget player, Bullets properties)
    {
        this.properties = properties;
        var angle = Chance.Float(0, 360);
        for (var i = 0; i < properties.spawnerCount; i++)
        {
            var point = pointTemplate.CopyAt(transform.Position2D);
            point.transform.SetParent(transform);
            point.transform.Angle = angle + Cross[Math.Min(i, Cross.Length - 1)];
            points.Add(point);
        }
        EveryStep(seconds => points.ForEach(point => point.transform.Angle += properties.spawnerRotateSpeed * seconds));
        StartRoutine(move_cr(player));
    }

    public void Attack()
    {
        points.ForEach(point => point.Shoot(properties.childSpeed));
        if (++attackCount >= properties.spawnerShotCount)
            animator!.SetTrigger("End");
    }

    private IEnumerator<Wait> move_cr(PlayerTarget player)
    {
        yield return MoveTo(Vector2.Zero, properties.spawnerSpeed);
        var movesLeft = properties.spawnerMoveCountRange.RandomInt();
        while (!isDead)
        {
            yield return Hop(properties.spawnerDistance, FlyingGenieLevel.Edge - new Vector2(HalfWidth));
            yield return WaitFor(properties.spawnerMoveDelay);
            // With movesLeft at 4, three hops loop back and the fourth goes on to the volley.
            if (--movesLeft > 0)
                continue;
            // Nothing is added here: Attack raises the count when the animation reaches its shot.
            // A shot count of 0 skips the volley.
            for (attackCount = 0; attackCount < properties.spawnerShotCount;)
            {
                animator!.SetTrigger("Attack");
                yield return WaitFor(properties.spawnerShotDelay);
            }
            yield return WaitFor(properties.spawnerHesitate);
            movesLeft = properties.spawnerMoveCountRange.RandomInt();
        }
        yield return Hop(DestroyDistance, FlyingGenieLevel.Edge + new Vector2(Margin));
        SceneObject.Destroy();

        // Towards the player, and no farther than the bounds.
        Routine Hop(float distance, Vector2 bounds)
        {
            var (from, way) = (transform.Position2D, MathUtils.AngleToDirection(transform.Position2D.AngleTo(player.Position)));
            // The way left to the bound on each axis, for example 300 / 0.6 = 500 and 160 / 0.8 =
            // 200, so a hop of 300 stops at 200. MinNumber passes over the NaN of 0 / 0.
            var room = (Vector2.CopySign(bounds, way) - from) / way;
            return MoveTo(from + way * float.MinNumber(distance, float.MinNumber(room.X, room.Y)), properties.spawnerSpeed);
        }
    }
}
