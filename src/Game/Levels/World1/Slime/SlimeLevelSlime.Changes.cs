namespace Game;

/// <summary>From the small slime to the big one, and from that to its tombstone.</summary>
public sealed partial class SlimeLevelSlime
{
    private const float TimeDead = 3.5f, TimeWarned = 1.1f;
    private const float FallShake = 12.5f, FallShakeTime = 0.5f;

    private bool dieOnLand;
    private bool diesWhenBorn;

    /// <summary>The end of the small slime's change.</summary>
    public void TurnBig()
    {
        bigSlime!.Grow(this);
        SceneObject.Destroy();
    }

    /// <summary>Its new weight makes itself felt at once.</summary>
    public void PlumpDown()
    {
        BigLandAudio();
        Land(BigWeight);
    }

    /// <summary>The tombstone is due: first the slime has to lie down.</summary>
    public void DeathTransform()
    {
        if (state == State.Intro)
        {
            diesWhenBorn = true;
            return;
        }
        if (inAir)
            dieOnLand = true;
        else
            Die();
        StartRoutine(transformToTombstone_cr());
    }

    /// <summary>Crushed.</summary>
    public void Explode()
    {
        explosionTemplate.Create(transform.Position);
        SceneObject.Destroy();
    }

    private void Grow(SlimeLevelSlime small)
    {
        transform.Position = small.transform.Position;
        facingDirection = small.facingDirection;
        transform.LocalScale = small.transform.LocalScale;
        Appear(true);
        StartJump();
        if (diesWhenBorn)
            DeathTransform();
    }

    private IEnumerator<Wait> transformToTombstone_cr()
    {
        yield return animator!.WaitForAnimationToStart(this, "Death_Loop");
        yield return BrimbleTime.WaitForSeconds(this, TimeDead - TimeWarned);
        animator!.SetTrigger("Continue");
        AudioManager.Play("slime_tombstone_falls");

        // First comes its shadow, over the slime.
        (shadow.Enabled, shadow.SortingLayer) = (true, nameof(SpriteLayer.Player));
        TweenValue(1, 0, TimeWarned, EaseUtils.EaseType.easeInSine, CastShadow);
        yield return BrimbleTime.WaitForSeconds(this, TimeWarned);
        tombStone!.StartIntro(transform.Position.X);
    }

    /// <summary>If it lies dead already, the fight was won by the last shots in the air: then no tombstone comes.</summary>
    private void Die()
    {
        StopAllRoutines();
        shadow.Enabled = inAir;
        if (state == State.Dying || (isBig && state == State.Intro))
            return;
        state = State.Dying;
        animator!.ResetTrigger("Continue");
        animator.SetTrigger(inAir ? "AirDeath" : "GroundDeath");
        if (properties.IsDead)
            ReelAtOnce();
        if (inAir)
            StartRoutine(airDeath_cr());
    }

    private IEnumerator<Wait> airDeath_cr()
    {
        velocityY = MathF.Min(0, velocityY);
        while (transform.Position.Y > onGroundY)
        {
            yield return Wait.Step;
            Fall(0);
        }
        transform.SetPosition(y: onGroundY);
        shadow.Enabled = inAir = false;
        BrimbleLevelCamera.Current?.Shake(FallShake, FallShakeTime);
        dustTemplate.Create(transform.Position);
        animator!.SetTrigger("Continue");
    }
}
