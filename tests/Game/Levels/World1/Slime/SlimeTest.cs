/*
 * Sets up the three slime forms and drives them for the derived tests. The constructor adds them
 * to the world, but a test has to call Tune before it starts a slime, as Tune gives the three one
 * shared set of properties. After that Swell brings in the big slime, and Jump follows one jump
 * from take-off to landing.
 */
using static Game.LevelProperties.Slime;

namespace Game.Tests;

/// <summary>The slimes and their tombstone in an empty arena, with tuning that is easy to count on.</summary>
public abstract class SlimeTest : ArenaTest
{
    /// <summary>
    /// Speed squared over twice the gravity: 2000 * 2000 / 10000 = 400 and 1000 * 1000 / 10000 =
    /// 100.
    /// </summary>
    protected const float HighJump = 400, LowJump = 100;

    // A low jump takes 0.4 seconds and goes 80 units far.
    private static readonly Jump Jumping = new(
        groundDelay: 0.1f,
        highJumpVerticalSpeed: 2000, highJumpHorizontalSpeed: 200, highJumpGravity: 5000,
        lowJumpVerticalSpeed: 1000, lowJumpHorizontalSpeed: 200, lowJumpGravity: 5000,
        numJumps: new(100, 101), patternString: "LJ", bigSlimeInitialJumpPunchCount: 2);

    private static readonly Tombstone Sliding = new(1000, new(0.1f, 0.1f), 0.35f, "-100,50", 0, 0, 0, 0);

    protected SlimeTest()
    {
        (Small, Big, Stone) = SlimeScene.Forms();
        World.Add(Small.SceneObject);
        World.Add(Big.SceneObject);
        World.Add(Stone.SceneObject);
        One.transform.SetPosition(x: 600);
    }

    protected SlimeLevelSlime Small { get; }

    protected SlimeLevelSlime Big { get; }

    protected SlimeLevelTombstone Stone { get; }

    protected LevelProperties.Slime Block { get; private set; } = null!;

    protected static float XOf(Component actor) => actor.Transform.Position.X;

    protected static float HeightOf(Component actor) => actor.Transform.Position.Y - Ground;

    protected void Tune(Func<Jump, Jump>? change = null)
    {
        var jump = change is null ? Jumping : change(Jumping);
        // With one state, Main, from full health, damage starts no other phase.
        Block = new(1000, default, [new(1, [[Pattern.Jump]], States.Main, jump, new(preHold: 0.5f, mainHold: 0.4f), Sliding)]);
        Small.LevelInit(Block);
        Big.LevelInit(Block);
        Stone.LevelInit(Block);
    }

    /// <summary>The big slime comes in at once, at the small one's place.</summary>
    protected void Swell(float x = 0)
    {
        Small.transform.SetPosition(x: x);
        Small.TurnBig();
        Until(() => HeightOf(Big) > 0);
    }

    /// <returns>How high it jumped.</returns>
    protected static float Jump(SlimeLevelSlime slime)
    {
        var peak = 0f;
        // In mid-air this wait ends at once, and the peak covers just what is left of the jump.
        Until(() => HeightOf(slime) > 0);
        Until(() =>
        {
            peak = MathF.Max(peak, HeightOf(slime));
            return HeightOf(slime) == 0;
        });
        return peak;
    }
}
