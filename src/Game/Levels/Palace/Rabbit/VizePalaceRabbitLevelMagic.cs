/*
 * Drives one sign of the row through its two phases. FadeIn makes it appear and starts an endless
 * small drift; ActivateOrb ends that, makes the sign solid and sends it across the room, after
 * which it removes itself. FadeIn has to come first, because it records the position from which
 * the sweep starts.
 */
namespace Game;

/// <summary>A suit sign of the row. It hovers harmlessly while it appears, and then sweeps the room from top to bottom or back.</summary>
public sealed class VizePalaceRabbitLevelMagic : AbstractProjectile
{
    private const float IdleSpeed = 10, DriftTime = 0.1f, GoneY = 360;

    private Vector2 initialPosition;

    public void SetSuit(int suit) => animator!.SetInt("Suit", suit);

    /// <param name="isOffset">Neighbours bob in turn.</param>
    public void FadeIn(float appearTime, bool isOffset)
    {
        initialPosition = transform.Position2D;
        animator!.Play("Hover", 0, isOffset ? 0.5f : 0);
        PlayHere("projectile_magic_start");
        Get<Renderer>()!.Color = Color.White.WithAlpha(0);
        FadeTo(1, appearTime);
        StartRoutine(wait_activation_cr());
    }

    public void ActivateOrb(bool down, float speed)
    {
        // Ends the drift, which has no end of its own and would pull against the sweep.
        StopAllRoutines();
        // Undoes the drift, so that the row sets off in a straight line.
        transform.Position2D = initialPosition;
        IsSolid = true;
        // Full colour is set outright, so it does not depend on how far the fade has come.
        Get<Renderer>()!.Color = Color.White;
        animator!.SetTrigger("Attack");
        PlayHere("projectile_laser");
        StartRoutine(move_cr(down ? -GoneY : GoneY, speed));
    }

    private IEnumerator<Wait> wait_activation_cr()
    {
        while (true)
        {
            // A new direction is drawn every tenth of a second. At a speed of 10 that makes steps
            // of about one unit.
            var velocity = new Vector2(Chance.Int(-1, 1), Chance.Int(-1, 1)).Normalized() * IdleSpeed;
            for (var t = 0f; t < DriftTime; t += BrimbleTime.Delta)
            {
                transform.Position2D += velocity * BrimbleTime.Delta;
                yield return Wait.Frame;
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> move_cr(float endY, float speed)
    {
        yield return MoveTo(new(initialPosition.X, endY), speed);
        Remove();
    }
}
