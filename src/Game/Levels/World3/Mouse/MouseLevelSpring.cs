namespace Game;

/// <summary>It leaps out of the tin before a charge, and throws whoever parries it high above the danger.</summary>
public sealed class MouseLevelSpring : ParrySwitch
{
    /// <summary>The height of its button above the floor.</summary>
    private const float Offset = 90;

    private const float KnockUpHeight = -60;

    /// <summary>It stays in the case, where it is seen and the tin gets at it.</summary>
    private const float FurthestX = MouseScene.Edge - 50;

    public Effect smallExplosion = null!;

    private Arc? flight;

    public bool isLaunched => flight is not null;

    public void LaunchSpring(Vector2 position, Vector2 velocity, float gravity)
    {
        transform.Position2D = position;
        flight = new(velocity, gravity);
        SceneObject.Active = true;
        Offer(false);
        animator!.Play("Fly");
    }

    public override void OnParryPrePause(AbstractPlayerController player)
    {
        base.OnParryPrePause(player);
        (player as LevelPlayerController)?.motor.OnTrampolineKnockUp(KnockUpHeight);
        animator!.SetTrigger("OnLaunch");
    }

    internal void GotRunOver() => SceneObject.Active = false;

    protected override void EachFrame()
    {
        if (flight is null)
            return;
        transform.Position2D += flight.Step(BrimbleTime.Delta);
        transform.SetPosition(x: Math.Clamp(transform.Position.X, -FurthestX, FurthestX));
        var rest = Level.Current!.Ground + Offset;
        if (transform.Position.Y >= rest)
            return;
        transform.SetPosition(y: rest);
        flight = null;
        Offer(true);
        animator!.SetTrigger("OnLand");
        PlayHere("level_mouse_can_springboard_land");
    }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Enter || isLaunched || hit.Get<MouseLevelCanMouse>() is null)
            return;
        smallExplosion.Create(transform.Position);
        animator!.SetTrigger("OnDeath");
    }

    /// <summary>It is pink only where it can be parried.</summary>
    private void Offer(bool isOffered)
    {
        IsOffered = isOffered;
        ParryPaint.Show(SceneObject, isOffered);
    }
}
