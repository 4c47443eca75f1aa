/*
 * Runs along the ground after a player and throws up whoever lands on it. After a short wait one
 * routine works each frame while the object is enabled: it moves toward the present target, then
 * chooses the next frame's, and that choice also switches the jingling and the sleep flag. Both
 * its roaming and its watchfulness are measured from the place where it started, which is stored
 * before the routine begins.
 */
namespace Game;

/// <summary>A tambourine that runs to get under the players' feet, and throws whoever steps on it.</summary>
public sealed class CircusPlatformingLevelTrampoline : AbstractCollidableObject
{
    private const string Jingling = "circus_trampoline_idle_loop";

    /// <summary>How far it goes to either side.</summary>
    public float bounds = 150;
    public float AwakeningZone = 500;
    public float maxSpeed = 260, acceleration = 520;

    /// <summary>In the world: from here the throw begins.</summary>
    public float knockUpHeight = 100;

    private readonly PlayerTarget anybody = new();
    private float velocityX;
    private bool isJingling;
    private Vector2 startPos;

    private float Strayed => transform.Position.X - startPos.X;

    protected override void WhenStarted()
    {
        startPos = transform.Position2D;
        StartRoutine(loop_cr());
    }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        // Only a first touch by a motor on the ground counts, so staying in contact brings no
        // second throw.
        if (phase != CollisionPhase.Enter || hit.Get<LevelPlayerMotor>() is not { Grounded: true } motor)
            return;
        animator!.SetTrigger("Bounce");
        motor.OnTrampolineKnockUp(knockUpHeight);
    }

    private IEnumerator<Wait> loop_cr()
    {
        yield return WaitFor(0.2f);
        for (var TrackingPlayer = anybody.Player; ;)
        {
            if (Enabled)
            {
                if (TrackingPlayer.IsAlive)
                    Chase(TrackingPlayer.transform.Position.X > transform.Position.X ? 1 : -1);
                TrackingPlayer = CheckIfShouldSleep();
            }
            yield return Wait.Frame;
        }
    }

    private void Chase(int way)
    {
        // Strayed * way is how far out it is in the direction it wants to go. At 160 with bounds
        // of 150 it stops if the player is further right, but a player to the left gives -160 and
        // lets it run back. Turning from full speed takes 260 / 520, half a second, to come to
        // rest.
        velocityX = Strayed * way < bounds ? Math.Clamp(velocityX + way * acceleration * BrimbleTime.Delta, -maxSpeed, maxSpeed) : 0;
        transform.AddPosition(x: velocityX * BrimbleTime.Delta);
    }

    /// <returns>Whom to run to. Between two it wavers.</returns>
    private AbstractPlayerController? CheckIfShouldSleep()
    {
        var (one, two) = (IfInBounds(PlayerId.PlayerOne), IfInBounds(PlayerId.PlayerTwo));
        Jingle((one ?? two) is not null);
        if ((one ?? two) is { } near)
        {
            animator!.SetBool("Sleep", false);
            return one is null || two is null ? near : anybody.PickNext();
        }
        // With nobody near it still heads for the next player, and is put to sleep only past its
        // limit.
        if (MathF.Abs(Strayed) > bounds)
            animator!.SetBool("Sleep", true);
        return anybody.PickNext();
    }

    /// <summary>
    /// Called every frame, so it acts only on a change; otherwise the loop would be started again
    /// and again.
    /// </summary>
    private void Jingle(bool jingles)
    {
        if (jingles && !isJingling)
            PlayLoopHere(Jingling);
        else if (isJingling && !jingles)
            StopLoop(Jingling);
        isJingling = jingles;
    }

    private AbstractPlayerController? IfInBounds(PlayerId id) =>
        PlayerManager.GetPlayer(id) is { IsDead: false } player && IsInBounds(player.transform) ? player : null;

    /// <summary>
    /// Counted from the start and not from where it now stands: 150 + 500 = 650 to either side by
    /// default.
    /// </summary>
    private bool IsInBounds(Transform other) => MathF.Abs(other.Position.X - startPos.X) < bounds + AwakeningZone;
}
