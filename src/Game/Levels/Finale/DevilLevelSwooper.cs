/*
 * Flies one winged swooper from its spawn to a hovering place, through dives at a player and back
 * to a new place. Init must come first, since it stores the flock and the tuning that the dive
 * reads; Swoop then starts one dive. The state field tells where it is in that round, from Intro
 * to Idle, then Swooping, Returning and Idle again. Die can cut in at any point and reports to the
 * flock before the object is destroyed.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>A blot with wings. It hovers before the mask, and dives at a player in a curve that takes it out at the top again.</summary>
public sealed class DevilLevelSwooper : AbstractCollidableObject
{
    private const float RiseSpeed = 200;

    public Effect explosion = null!;
    public State state;

    private DevilLevelFlock parent = null!;
    private LevelProperties.Devil.Swoopers properties = null!;
    private float yPos;

    public enum State { Intro, Idle, Swooping, Returning, Dying }

    /// <summary>Of the dives that are climbing again where the target is, the nearest. Without one it only rises.</summary>
    public static Vector2 Aim(Vector2 way, LevelProperties.Devil.Swoopers properties)
    {
        var (best, least) = (Vector2.Zero, float.MaxValue);
        for (var share = 0f; share < 1; share += 0.01f)
        {
            // Each start must have a positive X, as the next line divides by it; the side is put
            // back at the end. For a start of (300, -500), gravity 400 and a way of (600, -200),
            // the time is 2 and the height -1000 + 800 = -200, so the error is 0.
            var dive = MathUtils.AngleToDirection(-properties.launchAngle.GetFloatAt(share)) * properties.launchSpeed.GetFloatAt(share);
            var time = MathF.Abs(way.X) / dive.X;
            var error = MathF.Abs(way.Y - (dive.Y * time + properties.gravity / 2 * time * time));
            // Gravity counts upwards here, so this asks for a dive past its lowest point: -500 +
            // 400 * 2 = 300 passes. For a target straight below, the time is 0 and no downward
            // start can pass.
            if (dive.Y + properties.gravity * time >= 0 && error < least)
                (best, least) = (dive, error);
        }

        return best with { X = MathF.CopySign(best.X, way.X) };
    }

    public void Init(DevilLevelFlock parent, LevelProperties.Devil.Swoopers properties, float xPos)
    {
        (this.parent, this.properties, yPos) = (parent, properties, properties.yIdlePos);
        GiveHealth(properties.hp, Die, survivesZero: true);
        StartRoutine(spawn_cr(xPos));
    }

    public void Swoop()
    {
        // Set at once, ahead of any turn, so the swooper no longer counts as idle while it is
        // still turning.
        state = State.Swooping;
        PlayHere("mini_devil_attack");
        StartRoutine(swoop_cr());
    }

    /// <summary>
    /// Called by the puppet's Turn state at 0.12, when the bat is drawn at its narrowest.
    /// </summary>
    public void OnTurn() => transform.SetScale(x: -transform.LocalScale.X);

    public void Die()
    {
        if (state == State.Dying)
            return;
        state = State.Dying;

        // They would go on until the frame ends, and one that just reaches its place would count as idle again.
        StopAllRoutines();
        parent.OnSwooperDeath(this);
        PlayHere("mini_devil_die");
        explosion.Create(transform.Position);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> spawn_cr(float xPos)
    {
        yield return WaitForEndOf("Spawn");
        // Climbs out past the top of the view first, then takes 2 seconds to come down to its
        // place.
        yield return MoveTo(transform.Position2D with { Y = BrimbleLevelCamera.Current!.Bounds.MaxY + 50 }, RiseSpeed);
        yield return TweenPosition(transform.Position2D, new(xPos, yPos), 2, EaseType.linear);
        state = State.Idle;
    }

    private IEnumerator<Wait> swoop_cr()
    {
        var way = PlayerTarget.NextCenter() - transform.Position2D;
        // A positive scale faces left, so equal signs mean the player is behind it. The way was
        // measured before the turn, and the dive goes for where the player was then.
        if (way.X > 0 == transform.LocalScale.X > 0)
            yield return PlayThrough("Turn");
        animator!.SetBool("Spinning", true);
        PlayLoopHere("swooper_spin");
        // Aim counts gravity upwards, hence the minus for Arc. A zero start from Aim still ends,
        // because gravity alone lifts it to the top.
        var (dive, top) = (new Arc(Aim(way, properties), -properties.gravity), Level.Current!.Ceiling + 150);
        yield return EveryStep(step => transform.Position2D += dive.Step(step), until: () => transform.Position.Y >= top);

        state = State.Returning;
        // The flock picks the new x while the swooper is above the ceiling, so the sideways jump
        // happens up there and it only has to come straight down.
        transform.SetPosition(x: parent.PutSwooperInSlot(this));
        yield return WaitFor(0.5f);
        yield return TweenPositionY(top, yPos, 1.5f, EaseType.easeOutSine);
        state = State.Idle;
        animator.SetBool("Spinning", false);
        StopLoop("swooper_spin");
        PlayHere("swooper_spin_end");
    }
}
