/*
 * Runs the ladybugs and the spawner that feeds them in. The spawner reads a kind and a side from
 * two patterns and has the template make a copy. When the copy starts, Setup turns its kind into
 * an animation, a sound and a speed, and picks one of two routines: runners wait for the first
 * edge, bouncers jump whenever they touch the ground.
 */
using Direction = Game.PlatformingLevelGroundMovementEnemy.Direction;
using Kind = Game.TreePlatformingLevelLadyBug.Type;

namespace Game;

/// <summary>Runs or bounces straight on, and over any edge.</summary>
public sealed class TreePlatformingLevelLadyBug : PlatformingLevelGroundMovementEnemy
{
    public Type type;

    public enum Type
    {
        GroundFast,
        GroundSlow,
        BounceFast,
        BounceSlow,
        BouncePink,
    }

    public TreePlatformingLevelLadyBug Spawn(Vector2 position, Direction dir, bool destroy, Type type)
    {
        var ladybug = (TreePlatformingLevelLadyBug)Spawn(position, dir, destroy);
        // The kind has to be in place before WhenStarted, as Setup reads it once. A later change
        // would have no effect on her looks or speed.
        ladybug.type = type;
        return ladybug;
    }

    protected override void WhenStarted()
    {
        Setup();
        base.WhenStarted();
    }

    protected override void Die()
    {
        // A second call while she is dying doesn't repeat the sound.
        if (!Dead)
            PlayHere("level_platform_ladybug_death");
        base.Die();
    }

    private void Setup()
    {
        var (fast, slow) = (TreeEnemies.Ladybug.fastMovement, TreeEnemies.Ladybug.slowMovement);
        var (state, sound, speed) = type switch
        {
            Type.GroundFast => ("Fast_Ground", "level_platform_ladybug_ground_fast_loop", fast),
            Type.GroundSlow => ("Slow_Ground", "level_platform_ladybug_ground_slow_loop", slow),
            Type.BounceFast => ("Fast_Bounce", "level_platform_ladybug_bounce_fast_loop", fast),
            Type.BounceSlow => ("Slow_Bounce", "level_platform_ladybug_bounce_slow_loop", slow),
            _ => ("Pink_Slow_Ground", "level_platform_ladybug_ground_slow_loop", slow),
        };
        var runs = type is Type.GroundFast or Type.GroundSlow;
        if (runs)
            GoToGround();
        // If she is no longer alive after being put on the ground, no loop is started that would
        // outlast her.
        if (!this.IsAlive)
            return;
        animator!.Play(state);
        PlayLoopHere(sound);
        SetMoveSpeed(speed);
        if (type == Type.BouncePink)
            SetParryable(true);
        noTurn = manuallySetJumpX = true;
        StartRoutine(runs ? no_y_cr() : y_cr());
    }

    private IEnumerator<Wait> no_y_cr()
    {
        // Once she has left the ground the flag stays set, and the routine is over. Bouncers don't
        // use it, since they leave the ground at every jump.
        yield return WaitUntil(() => !Grounded);
        fallInPit = true;
    }

    private IEnumerator<Wait> y_cr()
    {
        while (true)
        {
            // While the clock stands still she stays grounded, and without the second test she
            // would jump and sound in each frame of a pause.
            if (Grounded && BrimbleTime.Delta > 0)
            {
                Jump();
                animator!.Play("Bounce", 1);
                PlayHere("level_platform_ladybug_bounce");
            }
            yield return Wait.Frame;
        }
    }
}

public sealed class TreePlatformingLevelLadybugSpawner : PlatformingLevelEnemySpawner
{
    public TreePlatformingLevelLadyBug ladybugTemplate = null!;

    /// <summary>"GF", "GS", "BF", "BS": on the ground or bouncing, fast or slow. "P" is pink.</summary>
    public string typeString = "";

    /// <summary>The way that runners go; bouncers always go left.</summary>
    public string sideString = "";

    private PatternCursor types = null!, sides = null!;
    private float x;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (types, sides) = (PatternCursor.AtRandom(typeString), PatternCursor.AtRandom(sideString));
    }

    protected override void Spawn()
    {
        var (code, side, view) = (types.Next().Text, sides.Next().Letter, Lookout.View);
        // The side was drawn all the same, so both patterns move on by one at every spawn,
        // whatever the kind.
        if (code is "BS" or "BF" or "P")
            side = 'L';
        // 'L' is the way she goes, so she enters on the right. A letter other than L or R uses the
        // x of the last spawn and sends her right.
        x = side is 'L' or 'R' ? Entrance(onTheRight: side == 'L').X : x;
        // "BF" has no line of its own and falls to the last one, as does an unknown code.
        var kind = code switch
        {
            "GF" => Kind.GroundFast,
            "GS" => Kind.GroundSlow,
            "BS" => Kind.BounceSlow,
            "P" => Kind.BouncePink,
            _ => Kind.BounceFast,
        };
        ladybugTemplate.Spawn(new(x, view.Center.Y), side == 'L' ? Direction.Left : Direction.Right, true, kind);
    }
}
