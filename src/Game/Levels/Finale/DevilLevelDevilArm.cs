namespace Game;

/// <summary>One of his hands, with a cymbal. It comes up by a wing, runs to the middle, and goes back under the boards.</summary>
public sealed class DevilLevelDevilArm : AbstractPausableComponent
{
    private const float ClapsAt = 0.85f, GlintTime = 0.35f;

    public State state;
    public float endX;

    /// <summary>Two hands make one clap: this one has its sounds.</summary>
    public bool isRight;

    private float startX, speed;

    public enum State { Idle, Attacking }

    /// <summary>Harmless as yet. The clap is too fast to be answered, so the cymbal glints at the moment to jump.</summary>
    public void Appear(float secondsToClap)
    {
        animator!.Play("Appear");
        DoAfter(secondsToClap - GlintTime, () =>
        {
            animator.Play("Poised");
            if (isRight)
                PlayHere("devil_cymbal_glint");
        });
    }

    /// <param name="speed">Seconds for the way, there and back alike.</param>
    public void Attack(float speed)
    {
        (state, this.speed) = (State.Attacking, speed);
        animator!.SetTrigger("ArmsIn");
        StartRoutine(attack_cr());
    }

    public void MoveAway() => StartRoutine(move_away_cr());

    public void HandclapSFX()
    {
        if (isRight)
            PlayHere("devil_hand_clap");
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        startX = transform.Position.X;
        IsSolid = false;
    }

    private IEnumerator<Wait> attack_cr()
    {
        IsSolid = true;
        DoAfter(ClapsAt * speed, () => animator!.SetTrigger("OnAttack"));
        yield return SlideTo(endX);
        ShakeCamera(20, 0.7f);
    }

    private IEnumerator<Wait> move_away_cr()
    {
        yield return SlideTo(startX);
        IsSolid = false;
        state = State.Idle;
    }

    private Routine SlideTo(float x) => TweenPositionX(transform.Position.X, x, speed, EaseUtils.EaseType.linear);
}
