/*
 * Sends a nurse's pill up, brakes it and splits it into two halves that fly apart. InitPill starts
 * move_cr, which steers the climb only through the braking that a step callback reads, then
 * creates both halves and destroys the pill. Whether the pill can be parried decides the colours,
 * and SetPillColor turns a colour back into parrying and look.
 */
using System.Numerics;
using PillColor = Game.FlyingBirdLevelNursePillProjectile.PillColor;

namespace Game;

/// <summary>It rises, slows down and comes apart: one half goes for a player, the other the opposite way.</summary>
public sealed class FlyingBirdLevelNursePill : AbstractProjectile
{
    private const float BrakingPerStep = 10;

    public FlyingBirdLevelNursePillProjectile half = null!;

    public void InitPill(LevelProperties.FlyingBird.Nurses properties, PlayerId target, bool parryable)
    {
        SetParryable(parryable);
        StartRoutine(move_cr(properties, target));
    }

    private IEnumerator<Wait> move_cr(LevelProperties.FlyingBird.Nurses properties, PlayerId target)
    {
        var (speed, braking) = (properties.pillSpeed, 0f);
        // Braking comes off once per step, not per second: a pill of 450 that loses 10 a step
        // stands still after 45 steps and would then sink.
        EveryStep(seconds => transform.Position2D += new Vector2(0, (speed -= braking) * seconds));
        yield return WaitUntil(() => transform.Position.Y >= properties.pillMaxHeight);
        braking = BrakingPerStep;
        animator!.Play("Fizz");
        yield return WaitFor(properties.pillExplodeDelay);

        // The aim is taken at the split, so the player's moves during the fuse count.
        var aim = transform.Position2D.AngleTo(new PlayerTarget(PlayerManager.GetPlayer(target)).Center);
        Send(aim, CanParry ? PillColor.LightPink : PillColor.Yellow);
        Send(aim + 180, CanParry ? PillColor.DarkPink : PillColor.Blue);
        AudioManager.Play("level_flyingbird_pill_split");
        SceneObject.Destroy();

        void Send(float angle, PillColor color) =>
            ((FlyingBirdLevelNursePillProjectile)half.Create(transform.Position2D, angle, properties.bulletSpeed)).SetPillColor(color);
    }
}

public sealed class FlyingBirdLevelNursePillProjectile : BasicProjectile
{
    public enum PillColor { Yellow, Blue, LightPink, DarkPink }

    public void SetPillColor(PillColor color)
    {
        SetParryable(color is PillColor.LightPink or PillColor.DarkPink);
        if (color is PillColor.Blue or PillColor.DarkPink)
            animator!.Play("Dark");
    }
}
