/*
 * Runs a small enemy leftwards until he is off the table, with a jump that StartJump may begin on
 * the way. Run goes on at every step, but leaves him where he is while isJumping is set, so the
 * jump routine alone then moves him.
 */
namespace Game;

/// <summary>A footman with a cocktail stick. He runs along the table, and now and then pokes at whatever is above him.</summary>
public sealed class BaronessLevelJellybeans : AbstractProjectile
{
    private const float LeftEnd = -840, Doorstep = 40, StepDownSpeed = 100, FadeTime = 0.2f;

    private LevelProperties.Baroness.Jellybeans properties = null!;
    private float restY;
    private bool isJumping;
    private Routine? jump;

    public void Init(LevelProperties.Baroness.Jellybeans properties)
    {
        (this.properties, restY) = (properties, transform.Position.Y);
        // He starts 40 above his running height, and Run brings him down at 100 a second, in about
        // 0.4 seconds.
        transform.AddPosition(y: Doorstep);
        GiveHealth(properties.HP, Fall, survivesZero: true);
        PlayHere("level_baroness_jellybean_spawn");
        StartRoutine(BaronessGate.step_out_cr(this, FadeTime));
        EveryStep(seconds => Run(seconds * hitPauseCoefficient));
    }

    public void StartJump() => jump = StartRoutine(jump_cr());

    private void Run(float seconds)
    {
        var (x, y) = (transform.Position.X, transform.Position.Y);
        if (x <= LeftEnd)
            Remove();
        else if (!isJumping)
            transform.SetPosition(x - properties.movementSpeed * seconds, MathUtils.MoveTowards(y, restY, StepDownSpeed * seconds));
    }

    private IEnumerator<Wait> jump_cr()
    {
        isJumping = true;
        yield return PlayThrough("Jellybean_Jump_Antic");
        // The top is measured from heightDefault and not from where he stands; the way down ends
        // at his own running height.
        yield return Leap(properties.jumpSpeed, () => transform.Position.Y >= properties.heightDefault + properties.jumpHeight);
        animator!.SetTrigger("Land");
        yield return Leap(-properties.jumpSpeed, () => transform.Position.Y <= restY);
        // The last step down may carry him too far, so he is set back exactly.
        transform.SetPosition(y: restY);
        yield return PlayThrough("Jellybean_Jump_Land");
        isJumping = false;
    }

    private Routine Leap(float speed, Func<bool> until) =>
        EveryStep(seconds => transform.AddPosition(y: speed * seconds * hitPauseCoefficient), until);

    private void Fall()
    {
        jump?.StopNested();
        // Clearing isJumping hands him back to Run: he sinks from wherever he was hit and is
        // carried on to the left end, where he is removed.
        isJumping = IsSolid = false;
        animator!.Play(Rand.Bool() ? "Jellybean_Death_A" : "Jellybean_Death_B");
    }
}
