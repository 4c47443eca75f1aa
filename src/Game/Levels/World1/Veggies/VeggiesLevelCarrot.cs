namespace Game;

/// <summary>
/// The professor. He calls up his class, who rise far behind him and come down on the players, and in between he burns rings at them
/// through his glass. He himself hurts nobody.
/// </summary>
public sealed class VeggiesLevelCarrot : LevelProperties.Veggies.Entity
{
    private const int RingsInBeam = 5;
    private const float RingDelay = 0.1f;

    /// <summary>Where his pupils come down, above the picture and on one side; every other one takes the mirror image.</summary>
    public Vector2[] homingRoots = [];

    public Transform straightRoot = null!;
    public VeggiesLevelCarrotHomingProjectile homingTemplate = null!;
    public VeggiesLevelCarrotRegularProjectile straightTemplate = null!;
    public VeggiesLevelCarrotBgCarrot bgTemplate = null!;
    public BasicProjectile ringTemplate = null!;
    public Effect ringEffectTemplate = null!, spark = null!;

    private int homingSide = -1;

    private LevelProperties.Veggies.Carrot carrot => properties.CurrentState.carrot;

    public override void LevelInit(LevelProperties.Veggies properties)
    {
        base.LevelInit(properties);
        Live(carrot.hp);
        IsSolid = HurtsOnTouch = false;
    }

    public void OnInAnimComplete()
    {
        IsSolid = true;
        StartRoutine(rings_cr());
    }

    /// <summary>A single straight shot. None of his clips calls for it yet.</summary>
    public void ShootRegular()
    {
        spark.Create(straightRoot.Position);
        straightTemplate.Create(this, straightRoot.Position2D, carrot.bulletSpeed, Aim());
    }

    public void ShootHoming() =>
        homingTemplate.Create(PlayerManager.GetNext(), this, GetHomingRoot(), carrot.homingSpeed, carrot.homingRotation, carrot.homingHP);

    protected override void Die()
    {
        IsSolid = false;
        AudioManager.Play("level_veggies_carrot_die");
        Succumb("Dead");
        FrameDelayedCallback(properties.WinInstantly, 1);
    }

    private float Aim() => straightRoot.Position2D.AngleTo(PlayerTarget.NextCenter());

    private Vector2 GetHomingRoot() => homingRoots.GetRandom() * new Vector2(homingSide = -homingSide, 1);

    private IEnumerator<Wait> rings_cr()
    {
        while (true)
        {
            StartRoutine(carrot_cr());
            yield return WaitFor(carrot.idleRange);
            animator!.SetTrigger("AttackStart");
            yield return WaitForEndOf("Attack_Start");
            for (var beam = 0; beam < carrot.bulletCount; beam++)
                yield return StartRoutine(beam_cr());
            animator.SetTrigger("AttackEnd");
        }
    }

    /// <summary>It is aimed once: a step aside is enough.</summary>
    private IEnumerator<Wait> beam_cr()
    {
        yield return WaitFor(carrot.bulletDelay / 2);
        ringEffectTemplate.Create(straightRoot.Position);
        animator!.Play("Focus");
        yield return WaitFor(carrot.bulletDelay / 2);
        animator.Play("Burn");
        var angle = Aim();
        for (var ring = 0; ring < RingsInBeam; ring++)
        {
            PlayHere("level_veggies_carrot_beam");
            ringTemplate.Create(straightRoot.Position2D, angle, carrot.bulletSpeed);
            yield return WaitFor(RingDelay);
        }
    }

    private IEnumerator<Wait> carrot_cr()
    {
        PlayHere("level_veggies_mindmeld_start");
        PlayLoopHere("level_veggies_mindmeld_loop");
        yield return WaitFor(carrot.startIdleTime);
        for (int left = carrot.homingNumOfCarrots.RandomInt(), side = -1; left > 0; left--, side = -side)
        {
            bgTemplate.Create(side, carrot.homingBgSpeed, this);
            yield return WaitFor(carrot.homingDelay);
        }
    }
}
