/*
 * Spawns enemies that jump up behind the path, come to the front and run. The spawner draws a spot
 * each time spawnDelayRange has passed, and a direction if the spot is in view. From WhenStarted a
 * satyr does two things side by side: satyr_land_cr sees to the jump, the landing and the bow,
 * while a timer calls ComeForward without waiting for the landing.
 */
using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;

namespace Game;

/// <summary>Leaps onto the path from behind it, takes a bow, and skips along.</summary>
public sealed class MountainPlatformingLevelSatyr : PlatformingLevelGroundMovementEnemy
{
    private const float InTheBackground = 0.5f;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsSolid = false;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(satyr_land_cr());
        DoAfter(InTheBackground, ComeForward);
    }

    /// <summary>
    /// Only the first touch of a wall counts, and not during a turn, or he would turn again while
    /// still in contact.
    /// </summary>
    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (phase == CollisionPhase.Enter && !turning && hit.Get<MountainPlatformingLevelWall>() is not null)
            Turn();
    }

    protected override void Die()
    {
        PlayIfNear("castle_generic_death_honk");
        base.Die();
    }

    private void ComeForward()
    {
        GetInChildren<Renderer>()!.PutOn(SpriteLayer.Enemies, 20);
        IsSolid = true;
    }

    private IEnumerator<Wait> satyr_land_cr()
    {
        PlayHere("castle_imp_spawn");
        Jump();
        yield return WaitUntil(() => Grounded);
        landing = true;
        PlayHere("castle_imp_land");
        // Leaves the looping leap for Intro_Continue; landing stays true until that has ended.
        animator!.SetTrigger("Continue");
        yield return WaitForEndOf("Intro_Continue");
        landing = false;
    }
}

/// <summary>Lets satyrs go while its stretch is in view: to the left, to the right or at a player ("L,R,P").</summary>
public sealed class MountainPlatformingLevelSatyrSpawner : AbstractPausableComponent
{
    public MountainPlatformingLevelSatyr satyrTemplate = null!;
    public MinMax spawnDelayRange;
    public float xRange;
    public string directionString = "";

    protected override void WhenStarted() => StartRoutine(spawn_cr());

    private IEnumerator<Wait> spawn_cr()
    {
        // direction lives outside the loop because an unknown letter repeats the last one, or
        // Right at first.
        var (directions, direction) = (PatternCursor.AtRandom(directionString), Direction.Right);
        while (true)
        {
            yield return WaitFor(spawnDelayRange);
            var (spot, player) = (transform.Position2D + new Vector2(Chance.Float(-xRange, xRange), 0), PlayerTarget.NextCenter());
            // Tested before the cursor moves, so a spot out of view costs a delay but no letter of
            // the pattern.
            if (!Lookout.IsAbreast(spot))
                continue;
            direction = directions.Next().Letter switch
            {
                'L' => Direction.Left,
                'R' => Direction.Right,
                'P' => player.X < spot.X ? Direction.Left : Direction.Right,
                _ => direction,
            };
            satyrTemplate.Spawn(spot, direction, destroyEnemyAfterLeavingScreen: true);
        }
    }
}
