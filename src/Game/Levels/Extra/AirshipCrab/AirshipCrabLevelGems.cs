using System.Numerics;

namespace Game;

/// <summary>Bounces round the deck until it is parried, and then glides back to its hoop, pale and harmless.</summary>
public sealed class AirshipCrabLevelGems : ParrySwitch
{
    private Vector2 startPos, launch, velocity;
    private float speed;

    public bool moving { get; private set; }

    public bool parried { get; private set; }

    public Vector2 Velocity => velocity * speed;

    /// <summary>A parry that the crab has not yet heard of.</summary>
    public bool startTimer { get; set; }

    /// <param name="angle">0 is to the left, 90 up.</param>
    public void Init(float speed, float angle)
    {
        (this.speed, startPos, launch) = (speed, transform.Position2D, MathUtils.AngleToDirection(180 - angle));
        Fly(false);
        EveryStep(Move);
        EndWithBoss(() => Fly(false));
    }

    /// <summary>One that is out already flies on as it was.</summary>
    public void Release()
    {
        if (moving)
            return;
        (velocity, parried, startTimer) = (launch, false, false);
        Stir(false);
        Fly(true);
        PlayHere("airship_crab_gem_out");
    }

    /// <summary>At rest it rattles in its hoop, as it does before it flies.</summary>
    public void Stir(bool restless) => animator!.SetBool("Restless", restless);

    protected override bool PaysALittle => true;

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        base.OnParryPostPause(player);
        parried = startTimer = true;
        Fly(false);
        PlayHere("airship_crab_gem_home");
    }

    protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase) => Bounce(new(transform.Position.X > 0 ? -1 : 1, 0));

    protected override void OnCollisionCeiling(SceneObject hit, CollisionPhase phase) => Bounce(-Vector2.UnitY);

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase) => Bounce(Vector2.UnitY);

    // Only on its way out, so that no second touch can turn it back into the wall.
    private void Bounce(Vector2 inwards)
    {
        if (!moving || Vector2.Dot(velocity, inwards) >= 0)
            return;
        velocity = Vector2.Reflect(velocity, inwards);
        PlayHere("airship_crab_gem_bounce");
    }

    private void Move(float seconds) => transform.Position2D =
        moving ? transform.Position2D + Velocity * seconds : transform.Position2D.MoveTowards(startPos, speed * seconds);

    private void Fly(bool flies)
    {
        moving = IsOffered = flies;
        animator!.SetBool("Flying", flies);
    }
}
