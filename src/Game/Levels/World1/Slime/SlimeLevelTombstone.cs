namespace Game;

/// <summary>The slime's own tombstone: it drops on it, slides from edge to edge, and smashes down where a player is about to be.</summary>
public sealed class SlimeLevelTombstone : LevelProperties.Slime.Entity
{
    private const float startY = 550, onGroundY = -80;
    private const float fallTime = 0.2f;

    /// <summary>Below this the slime is under it.</summary>
    private const float crushSlimeY = 70;

    private const float maxX = 500;
    private const float CrushShake = 20, SmashShake = 30, ShakeTime = 0.7f;

    public SlimeLevelSlime bigSlime = null!;

    // What its slide throws up
    public SceneObject dirt = null!;
    public SceneObject dust = null!;
    public SceneObject dust2 = null!;

    public Effect dustTemplate = null!;
    public Effect smashDustFrontTemplate = null!;
    public Effect smashDustBackTemplate = null!;

    private readonly DamageDealer damageDealer = DamageDealer.NewEnemy();
    private DamageReceiver damageReceiver = null!;
    private int way;
    private int offsetIndex;
    private bool wantsToSmash;
    private bool dealDamage;

    public enum State
    {
        Init,
        Intro,
        Move,
        Smash,
    }

    public State state { get; private set; }

    private LevelProperties.Slime.Tombstone tuning => properties.CurrentState.tombstone;

    public void StartIntro(float x)
    {
        state = State.Intro;
        transform.SetPosition(x: x);
        offsetIndex = Chance.Int(0, tuning.attackOffsetString.Split(',').Length);
        Appear(true);
        StartRoutine(intro_cr());
    }

    // Called by its clips.

    public void DustDirection()
    {
        dirt.Transform.SetScale(x: way);
        dust.Transform.SetScale(x: -way);
        dust2.Transform.SetScale(x: way);
    }

    public void EnableDamageReceiver() => damageReceiver.Enabled = true;

    public void DisableDamageReceiver() => damageReceiver.Enabled = false;

    public void EnableDamageDealer() => dealDamage = true;

    public void DisableDamageDealer() => dealDamage = false;

    public void OnSmash()
    {
        BrimbleLevelCamera.Current?.Shake(SmashShake, ShakeTime);
        smashDustFrontTemplate.Create(transform.Position);
        smashDustBackTemplate.Create(transform.Position);
    }

    public void TombstoneTauntsAudio() => AudioManager.Play("slime_tombstone_taunts");

    protected override void WhenCreated()
    {
        base.WhenCreated();
        damageReceiver = Get<DamageReceiver>()!;
        damageReceiver.OnDamageTaken += info => properties.DealDamage(info.damage);
        Appear(false);
    }

    protected override void EachFrame() => damageDealer.Update();

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        if (dealDamage && phase != CollisionPhase.Exit)
            damageDealer.DealDamage(hit);
    }

    private void Appear(bool there)
    {
        foreach (var collider in GetAllInChildren<Collider>(inactiveToo: true))
            collider.Enabled = there;
        Get<LevelBossDeathExploder>()!.Enabled = there;
    }

    private void OnBossDeath()
    {
        StopAllRoutines();
        animator!.SetTrigger("Death");
        ReelAtOnce();
        AudioManager.Play("slime_tombstone_death");
    }

    private IEnumerator<Wait> intro_cr()
    {
        StartRoutine(crush_slime_cr());
        PlayHere("slime_tombstone_drop_onto_slime");
        yield return TweenPositionY(startY, onGroundY, fallTime, EaseUtils.EaseType.linear);
        animator!.SetTrigger("Continue");
        dustTemplate.Create(transform.Position);

        // Beaten while it falls, it lands first.
        if (properties.IsDead)
        {
            OnBossDeath();
            yield break;
        }
        properties.OnBossDeath += OnBossDeath;
        StartMove();
    }

    private IEnumerator<Wait> crush_slime_cr()
    {
        while (transform.Position.Y > crushSlimeY)
            yield return Wait.Frame;
        bigSlime.Explode();
        BrimbleLevelCamera.Current?.Shake(CrushShake, ShakeTime);
    }

    private void StartMove()
    {
        state = State.Move;
        wantsToSmash = false;
        StartRoutine(move_cr());
        StartRoutine(waitForSmash_cr());
    }

    private IEnumerator<Wait> waitForSmash_cr()
    {
        yield return BrimbleTime.WaitForSeconds(this, tuning.attackDelay);
        wantsToSmash = true;
    }

    private IEnumerator<Wait> move_cr()
    {
        way = Rand.PosOrNeg();
        var offsets = tuning.attackOffsetString.Split(',');
        offsetIndex = (offsetIndex + 1) % offsets.Length;
        for (var isFirst = true; ; isFirst = false)
        {
            animator!.SetTrigger(way > 0 ? "MoveRight" : "MoveLeft");
            var isLast = wantsToSmash;
            yield return animator.WaitForAnimationToStart(this, way > 0 ? "Move_Right" : "Move_Left");
            if (!isLast)
                animator.Play("Dirt");
            animator.Play(isFirst && !isLast ? "Dust_Start" : "Dust_Start_End");
            PlayHere("slime_tombstone_slide");
            if (isLast)
                break;
            var x = transform.Position.X;
            var time = MathF.Abs(x - way * maxX) / tuning.moveSpeed;
            yield return TweenPositionX(x, way * maxX, time, EaseUtils.EaseType.easeInOutSine);
            way = -way;
        }
        yield return StartRoutine(approach_cr(offsets[offsetIndex].ToFloat()));
        animator.Play("Dust_End");
        animator.Play("Dirt_Off");
        state = State.Smash;
        StartRoutine(smash_cr());
    }

    /// <summary>Slides on until it is over the player, or beside by as much as the offset wants.</summary>
    private IEnumerator<Wait> approach_cr(float offset)
    {
        var target = PlayerManager.GetNext();
        var (start, end) = (transform.Position.X, way * maxX);
        var time = MathF.Abs(start - end) / tuning.moveSpeed;
        var goal = end;
        for (var t = 0f; t < time;)
        {
            yield return Wait.Step;
            t += BrimbleTime.FixedDelta * (damageReceiver.IsHitPaused ? 0 : 1);
            transform.SetPosition(x: EaseUtils.Ease(EaseUtils.EaseType.easeInOutSine, start, end, t / time));
            if (target is null or { IsDead: true } || !target.IsAlive)
                target = PlayerManager.GetNext();
            goal = target is null ? end : target.center.X + offset;
            if (way * (goal - transform.Position.X) < 0)
                break;
        }
        transform.SetPosition(x: Math.Clamp(goal, -maxX, maxX));
    }

    private IEnumerator<Wait> smash_cr()
    {
        animator!.SetTrigger("StartSmash");
        yield return animator.WaitForAnimationToStart(this, "Smash_Pre_Hold");
        PlayHere("slime_tombstone_splat");
        PlayHere("slime_tombstone_splat_start");
        AudioManager.Stop("slime_tombstone_slide");
        yield return BrimbleTime.WaitForSeconds(this, tuning.anticipationHold);
        animator.SetTrigger("Continue");
        StartMove();
    }
}
