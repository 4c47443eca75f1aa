namespace Game;

/// <summary>Rises on its bellows and blows one long word, which rises and sinks with it.</summary>
public sealed class FunhousePlatformingLevelTuba : AbstractPlatformingLevelEnemy
{
    // From one letter to the next
    private const float AfterHead = 96, AfterVowel = 62;

    // Its way out
    private const float SlideTime = 3, BelowFloor = -860, AboveCeiling = 1220;

    public Transform root = null!;
    public FunhousePlatformingLevelTubaProjectile projectile = null!;

    /// <summary>From where it rests to where it blows.</summary>
    public float rise;
    public float offset = 50;

    private readonly List<BasicProjectile> bwaaList = [];

    private static FunhouseEnemies.TubaRow Row => FunhouseEnemies.Tuba;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(attack_cr());
    }

    protected override void Die()
    {
        StopAllRoutines();
        bwaaList.Clear();
        HurtsOnTouch = false;
        animator!.SetTrigger("OnDeath");
        StartRoutine(slide_off_cr());
    }

    private IEnumerator<Wait> attack_cr()
    {
        var rest = transform.Position.Y;
        yield return WaitUntilInView(offset);
        yield return WaitFor(Row.tubaInitialDelay);
        while (true)
        {
            yield return WaitUntilInView(offset);
            animator!.SetBool("isAttacking", true);
            yield return WaitForEndOf("Tuba_Anti");
            animator.Play(Rand.Bool() ? "Attack_A" : "Attack_B", 1);
            StartRoutine(shoot_cr());
            yield return StartRoutine(move_cr(rest + rise * transform.LocalScale.Y));
            yield return StartRoutine(move_cr(rest));
            yield return WaitFor(Row.tubaMainDelayRange);
        }
    }

    /// <summary>Each step starts from where it has got to: quick at first, and long in arriving.</summary>
    private IEnumerator<Wait> move_cr(float goal)
    {
        for (var t = 0f; t < Row.MoveSpeed;)
        {
            yield return Wait.Frame;
            if (BrimbleTime.Delta == 0)
                continue;
            t += BrimbleTime.Delta;
            var step = (goal - transform.Position.Y) * MathF.Min(1, t / Row.MoveSpeed);
            transform.AddPosition(y: step);

            // Not as its children: they would stop the players' shots.
            bwaaList.RemoveAll(static letter => !letter.IsAlive || letter.dead);
            foreach (var letter in bwaaList)
                letter.transform.AddPosition(y: step);
        }
    }

    private IEnumerator<Wait> shoot_cr()
    {
        PlayHere("funhouse_jackbox_attack");
        yield return Blow("BW", AfterHead);
        for (var i = 0; i < Row.tubaACount; i++)
            yield return Blow("A" + Chance.Int(1, 4), AfterVowel);
        yield return Blow("EXCLAIM", AfterVowel);
        animator!.SetBool("isAttacking", false);
    }

    private Routine Blow(string state, float room)
    {
        var letter = projectile.Create(root.Position2D, 180, Row.ProjectileSpeed);
        letter.animator!.Play(state);
        bwaaList.Add(letter);
        return WaitFor(room / Row.ProjectileSpeed);
    }

    private IEnumerator<Wait> slide_off_cr()
    {
        var away = transform.LocalScale.Y > 0 ? BelowFloor : AboveCeiling;
        yield return TweenPositionY(transform.Position.Y, away, SlideTime, EaseUtils.EaseType.linear);
        base.Die();
    }
}

/// <summary>A letter lasts until it has left the view.</summary>
public sealed class FunhousePlatformingLevelTubaProjectile : BasicProjectile
{
    public FunhousePlatformingLevelTubaProjectile() => DestroyDistance = 0;

    protected override float DestroyLifetime => 0;
}
