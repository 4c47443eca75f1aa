/*
 * Moves the flying bird with three endless to-and-fro routines, for sweep, bob and swell, which
 * run independently and set its tempo by its remaining health. Hits, parries and death only drive
 * the animator and the effects around it. The sitting bird has no routine at all and answers
 * nothing but a parry.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>A bird with a bull's-eye for a belly. It sweeps, bobs and swells, the faster the more it is hit.</summary>
public sealed class TestLevelFlyingPibbet : LevelProperties.Test.Entity
{
    private const float BobDepth = 100, FullSize = 2;

    /// <summary>Turned to face the way it flies.</summary>
    public SceneObject childSprite = null!;

    private LevelProperties.Test.Moving moving => properties.CurrentState.moving;

    public override void LevelInit(LevelProperties.Test properties)
    {
        base.LevelInit(properties);
        Level.Current!.OnLevelStartEvent += OnLevelStart;
        PlayLoopHere("test_sound");
    }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        animator!.SetTrigger("OnHit");
        base.OnDamageTaken(info);
        Get<AudioWarble>()!.HandleWarble();
    }

    protected override void OnBossDeath()
    {
        animator!.Play("Beaten");
        Succumb();
    }

    private void OnLevelStart()
    {
        var start = transform.LocalPosition;
        // The sweep mirrors the starting x: placed at 400, the bird flies to -400 and back.
        StartRoutine(toAndFro_cr(start.X, -start.X, (from, to) =>
        {
            // Comparing floats exactly works because the two ends are only swapped, never
            // recalculated.
            childSprite.Transform.SetScale(x: from == start.X ? 1 : -1);
            return TweenLocalPositionX(from, to, Seconds(moving.timeX), EaseType.easeInOutSine);
        }));
        StartRoutine(toAndFro_cr(
            start.Y, start.Y - BobDepth, (from, to) => TweenLocalPositionY(from, to, Seconds(moving.timeY), EaseType.easeInOutSine)));
        StartRoutine(toAndFro_cr(
            1, FullSize, (from, to) => TweenScale(new(from), new(to), Seconds(moving.timeScale), EaseType.easeInOutSine)));
    }

    /// <summary>
    /// Asked anew for each leg, so a hit quickens the next leg and not the one under way. With 7
    /// and 2, a leg takes 7 seconds at full health and nears 2 as health runs out.
    /// </summary>
    private float Seconds(MinMax time) => time.GetFloatAt(1 - properties.HealthShare);

    private static IEnumerator<Wait> toAndFro_cr(float from, float to, Func<float, float, Routine> go)
    {
        for (; ; (from, to) = (to, from))
            yield return go(from, to);
    }
}

/// <summary>Its pink cousin, who sits still to be parried.</summary>
public sealed class TestLevelStationaryPibbet : LevelProperties.Test.Entity
{
    public override void OnParry(AbstractPlayerController player)
    {
        animator!.SetTrigger("OnHit");
        player.stats.OnParry();
    }
}
