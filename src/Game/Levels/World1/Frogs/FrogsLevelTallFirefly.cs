using static Game.EaseUtils;

namespace Game;

/// <summary>Spat out over the raft, it gathers its wits, and then comes for one player in short hops.</summary>
public sealed class FrogsLevelTallFirefly : AbstractProjectile
{
    /// <summary>So far from its place it begins to brake, for as long as the second way would take at full speed.</summary>
    private const float BrakeDistance = 200, CoastDistance = 400;

    protected override float DestroyLifetime => 0;

    public FrogsLevelTallFirefly Create(Vector2 position, Vector2 target, LevelProperties.Frogs.TallFireflies tuning, int layer)
    {
        var firefly = this.CopyAt(position);
        firefly.Get<Renderer>()!.Order = layer;
        firefly.StartRoutine(firefly.firefly_cr(target, tuning));
        return firefly;
    }

    protected override void WhenDead() => PlayHere("level_frogs_tall_firefly_death");

    private IEnumerator<Wait> firefly_cr(Vector2 target, LevelProperties.Frogs.TallFireflies tuning)
    {
        var (prey, body) = (PlayerTarget.Next(), Get<Collider>()!);
        GiveHealth(tuning.hp, Die);
        body.Enabled = false;
        DoAfter(tuning.invincibleDuration, () => body.Enabled = true);

        var way = transform.Position2D.DirectionTo(target);
        SetMovementPose(way);
        if (Vector2.Distance(transform.Position2D, target) > BrakeDistance)
            yield return MoveTo(target - way * BrakeDistance, tuning.speed);
        yield return TweenValue(
            tuning.speed, 0, CoastDistance / tuning.speed, EaseType.easeOutSine,
            speed => transform.Position2D += way * speed * LocalDeltaTime);

        while (true)
        {
            animator!.SetTrigger("OnIdle");
            yield return WaitFor(tuning.followDelay);
            var start = transform.Position2D;
            var hop = start.DirectionTo(prey.Center) * tuning.followDistance;
            SetMovementPose(hop);
            yield return TweenPosition(start, start + hop, tuning.followTime, EaseType.easeOutSine);
        }
    }

    private void SetMovementPose(Vector2 way)
    {
        transform.SetScale(x: way.X > 0 ? -1 : 1);
        animator!.SetTrigger(way.Y < 0 && MathF.Abs(way.X) >= -way.Y ? "OnMoveDown" : "OnMoveForward");
    }
}

/// <summary>A patch of air at which fireflies are spat.</summary>
public readonly record struct FrogsLevelTallFireflyRoot(float x, float y, float radius = 100)
{
    public Vector2 RandomPoint() => new Vector2(x, y) + MathUtils.AngleToDirection(Chance.Float(0, 360)) * (radius * Chance.Value);
}
