/*
 * Flies one horseshoe in one of two ways, chosen by the call made right after it is copied. Wave
 * sends it across the scene on a sine course until it is past the far side. Drop sends it over to
 * the far side, back at hovering height to its place, and after a wait straight down to the
 * ground. Both leave a trail of sparkles.
 */
using static Game.LevelProperties.Clown;

namespace Game;

public sealed class ClownLevelHorseshoe : AbstractProjectile
{
    private const float WaveEndX = 690, TurnX = 740, HoverY = 260, SparkleDelay = 0.1f;

    /// <summary>The speed up and down for each unit of the tuning's amount.</summary>
    private const float WaveStrength = 30;

    public Effect greenSparkle = null!, pinkSparkle = null!, yellowSparkle = null!, deathPoof = null!;

    public bool IsHovering { get; private set; }

    /// <summary>1 if it was spat from the right.</summary>
    private float Side => transform.Position.X > 0 ? 1 : -1;

    /// <param name="rate">Its sign tells whether the wave begins upwards or downwards.</param>
    public void Wave(Horse horse, float rate)
    {
        animator!.Play("Wave");
        // Side is read now and passed on, as its sign changes once the shoe has crossed the
        // middle.
        StartRoutine(wave_cr(horse, rate, Side));
        Trail(CanParry ? pinkSparkle : greenSparkle);
    }

    public void Drop(Horse horse, float distance, float durationBeforeDrop)
    {
        StartRoutine(move_to_drop_point_cr(horse, distance, durationBeforeDrop, Side));
        Trail(yellowSparkle);
    }

    private IEnumerator<Wait> wave_cr(Horse horse, float rate, float side)
    {
        // WaveBulletAmount gives both the starting angle and the strength: 10 with a rate of -3
        // makes a strength of -300.
        var (angle, strength) = (horse.WaveBulletAmount, MathF.CopySign(horse.WaveBulletAmount * WaveStrength, rate));
        yield return EveryStep(
            seconds => transform.Position2D +=
                new Vector2(-side * horse.WaveBulletSpeed, strength * MathF.Sin(angle += rate * seconds)) * seconds,
            () => transform.Position.X * side <= -WaveEndX);
        Die();
    }

    private IEnumerator<Wait> move_to_drop_point_cr(Horse horse, float distance, float durationBeforeDrop, float side)
    {
        var x = side * (ClownScene.Edge - distance);
        yield return MoveTo(transform.Position2D with { X = -side * TurnX }, horse.DropBulletInitalSpeed);
        // Jumps to its hovering height at the turn, 740 out on the far side, and comes back along
        // it.
        transform.SetPosition(y: HoverY);
        animator!.Play("Top");
        yield return WaitFor(horse.DropBulletDelay);
        yield return MoveTo(new(x, HoverY), horse.DropBulletInitalSpeed);
        IsHovering = true;
        // Counted from its arrival. HoverTimes gives the shoes of a volley different waits, so
        // they fall in turn.
        yield return WaitFor(durationBeforeDrop);
        IsHovering = false;
        animator.Play("Down");
        PlayHere("clown_horseshoe_drop");
        yield return MoveTo(new(x, Level.Current!.Ground), horse.DropBulletSpeedDown);
        PlayHere("clown_horseshoe_land");
        deathPoof.Create(transform.Position);
        Die();
    }

    private void Trail(Effect sparkle) => Every(SparkleDelay, () =>
    {
        // Skipped rather than stopped, so the sparkles come back for the drop.
        if (!IsHovering)
            sparkle.Create(transform.Position);
    });
}
