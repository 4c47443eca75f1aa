/*
 * One routine, move_cr, serves both the thrown bomb, which flies straight, and its children, which
 * fly in arcs. On reaching the ground a bomb makes two children, unless its generation has reached
 * NumberOfChildSpawns, and then dies.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>Bursts on the floor into two that hop apart, and those again.</summary>
public sealed class ZavirStagePlayLevelShurikenBomb : AbstractProjectile
{
    private const float ChildSpread = 34, ChildHeight = 50;

    private Shuriken tuning = null!;
    private ZavirStagePlayLevelShurikenBomb template = null!;
    private int childSpawnCount;

    public override AbstractProjectile Create()
    {
        var copy = (ZavirStagePlayLevelShurikenBomb)base.Create();
        // Children are copied from this template, not from the bomb that has just burst.
        copy.template = this;
        return copy;
    }

    public void InitShuriken(Shuriken shuriken, float targetX)
    {
        tuning = shuriken;
        var way = transform.Position2D.DirectionTo(new(targetX, Level.Current!.Ground));
        StartRoutine(move_cr(way * shuriken.InitialMovementSpeed, gravity: 0));
    }

    private void InitChildShuriken(Shuriken shuriken, int side, int generation)
    {
        (tuning, childSpawnCount) = (shuriken, generation);
        // The first generation uses the ArcOne numbers and all later ones the ArcTwo numbers.
        StartRoutine(generation < 2
            ? move_cr(new(side * tuning.ArcOneHorizontalVelocity, tuning.ArcOneVerticalVelocity), tuning.ArcOneGravity)
            : move_cr(new(side * tuning.ArcTwoHorizontalVelocity, tuning.ArcTwoVerticalVelocity), tuning.ArcTwoGravity));
    }

    private IEnumerator<Wait> move_cr(Vector2 velocity, float gravity)
    {
        while (transform.Position.Y > Level.Current!.Ground)
        {
            transform.Position2D += velocity * LocalDeltaTime;
            // Gravity is taken off once per frame in which time runs, so it is not a per-second
            // value.
            if (LocalDeltaTime > 0)
                velocity.Y -= gravity;
            yield return Wait.Frame;
        }
        // A thrown bomb has count 0. With NumberOfChildSpawns at 2 it makes two of count 1, these
        // make four of count 2, and those make none. ChildHeight lifts them off the ground, which
        // would otherwise end their flight at once.
        for (var side = -1; side <= 1 && childSpawnCount < tuning.NumberOfChildSpawns; side += 2)
            template.CopyAt(transform.Position2D + new Vector2(side * ChildSpread, ChildHeight))
                .InitChildShuriken(tuning, side, childSpawnCount + 1);
        Die();
    }
}
