namespace Game;

/// <summary>
/// Shows what the motor and the weapons do: it feeds the animator, turns the player and answers every event with a pose, dust and sound.
/// </summary>
public partial class LevelPlayerAnimationController : AbstractLevelPlayerComponent
{
    // The arm stays up for a moment after the last shot.
    private const float STOP_SHOOTING_DELAY = 0.0833f;
    private const float ParryPoseTime = 0.07f;
    private const int FiringLayer = 1, FiringUpLayer = 2;

    public SceneObject brimble = null!;
    public SceneObject tolvar = null!;
    public SceneObject runDustRoot = null!;
    public Effect? dashEffect;
    public Effect? groundedEffect;
    public Effect? hitEffect;
    public Effect runEffect = null!;
    public Effect? smokeDashEffect;

    private Renderer renderer = null!;
    private Material wornMaterial = Material.Normal;
    private Trilean2 lastTrueLookDir = new(1, 0);
    private bool hitAnimation;
    private bool super;
    private bool shooting;
    private bool fired;
    private bool intropowerupactive;
    private float timeSinceStoppedShooting = 100;
    private Routine? flashRoutine;
    private Routine? colorRoutine;

    private enum Booleans
    {
        Dashing,
        Locked,
        Shooting,
        Grounded,
        Turning,
        Intro,
        HasParryCharm,
        HasParryAttack,
    }

    private enum Integers
    {
        MoveX,
        MoveY,
        LookX,
        LookY,
    }

    private enum Triggers
    {
        OnParry,
        OnWin,
        OnFire,
    }

    public bool Flashing => player.damageReceiver.state == PlayerDamageReceiver.State.Invulnerable;

    protected bool IsBrimble => player.id == PlayerId.PlayerOne;

    /// <summary>The one that it shows.</summary>
    protected virtual Charm charm => player.stats.Loadout?.charm ?? Charm.None;

    protected virtual bool IsShowingHit => animator!.IsIn("Hit.Hit_Ground") || animator.IsIn("Hit.Hit_Air");

    public void LevelInit()
    {
        var shown = IsBrimble ? brimble : tolvar;
        (IsBrimble ? tolvar : brimble).Active = false;
        shown.Active = true;
        renderer = shown.Get<Renderer>()!;
        ResetSpriteProperties();
    }

    public virtual void PlayIntro()
    {
        Set(Booleans.Intro, true);
        var isScared = SceneLoader.CurrentLevel == Levels.Devil;
        if (isScared && IsBrimble)
            AudioManager.Play("player_scared_intro");
        animator!.Play(isScared ? "Intro_Scared" : IsBrimble ? "Intro_Brimble" : "Intro_Tolvar");
    }

    public void Play(string state) => animator!.Play(state);

    /// <summary>What was just decided is seen at once.</summary>
    public void Refresh() => EachFrame();

    public void OnGravityReversed() => transform.SetScale(y: player.motor.GravityReversalMultiplier);

    /// <summary>The parry holds the game: the player stands out in pink, in full pose however short the way to it was.</summary>
    public virtual void OnParryPause()
    {
        animator!.Speed = 1;
        animator.Update(ParryPoseTime);
        animator.Enabled = false;
        renderer.Material = Material.Pink;
    }

    public void ResumeNormanAnim()
    {
        animator!.Enabled = true;
        renderer.Material = wornMaterial;
    }

    public void OnParryAnimEnd() => ResumeNormanAnim();

    public void OnParrySuccess()
    {
        if (charm == Charm.charm_parry_plus)
            Set(Booleans.HasParryCharm, false);
        if (charm == Charm.charm_parry_attack)
            Set(Booleans.HasParryAttack, false);
        SetAlpha(1);
    }

    /// <summary>Nobody is hurt any more, and whoever stands still cheers.</summary>
    public void OnLevelWin()
    {
        player.damageReceiver.OnWin();
        animator!.SetTrigger(nameof(Triggers.OnWin));
    }

    public override void OnPause() => SetAlpha(1);

    // Called by the clips.

    public void OnRunDust() => runEffect.Create(runDustRoot.Transform.Position, new(1, player.motor.GravityReversalMultiplier, 1));

    public void onHitAnimationComplete() => hitAnimation = false;

    public void SoundIntroPowerup()
    {
        if (intropowerupactive)
            return;
        intropowerupactive = true;
        PlayHere("player_powerup");
    }

    public void SoundParryAxe() => PlayHere("player_parry_axe");

    /// <summary>For a clip that is a super art by itself. There is none yet: all are objects of their own, which tell of their end.</summary>
    public void _OnSuperAnimEnd()
    {
        player.UnpauseAll();
        player.motor.OnSuperEnd();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        LevelInit();
    }

    protected override void WhenStarted()
    {
        var (motor, weapons) = (player.motor, player.weaponManager);
        player.OnPlayIntroEvent += PlayIntro;
        player.OnReplacedEvent += OnReplaced;
        motor.OnParryEvent += OnParryStart;
        motor.OnGroundedEvent += OnGrounded;
        motor.OnDashStartEvent += OnDashStart;
        motor.OnDashEndEvent += OnDashEnd;
        player.damageReceiver.OnDamageTaken += OnDamageTaken;
        weapons.OnExStart += OnEx;
        weapons.OnSuperStart += OnSuper;
        weapons.OnSuperEnd += OnSuperEnd;
        weapons.OnWeaponFire += () => fired = true;
        lastTrueLookDir = motor.TrueLookDirection;
        if (charm == Charm.charm_parry_plus)
            Set(Booleans.HasParryCharm, true);
    }

    protected override void WhenEnabled()
    {
        flashRoutine?.Stop();
        flashRoutine = StartRoutine(flash_cr());
    }

    protected override void EachFrame()
    {
        if (player.IsDead || !player.levelStarted)
            return;
        var motor = player.motor;
        transform.SetScale(x: motor.Dashing ? motor.DashDirection : motor.TrueLookDirection.x);
        ShowDirections(motor);
        ShowMoves(motor, fired);
        fired = false;

        // Several changes may follow from one press, and all are to be seen in this picture.
        animator!.Update(Clock.Delta);
        for (var i = 0; i < 3; i++)
            animator.Update(0);

        // A hit clip that was cut short never tells of its end.
        hitAnimation &= IsShowingHit;
    }

    /// <param name="hasFired">Since the last frame.</param>
    protected virtual void ShowMoves(LevelPlayerMotor motor, bool hasFired)
    {
        Set(Booleans.Locked, motor.Locked);
        ShowShooting(motor, hasFired);
        ShowDash(motor);
    }

    private void ShowDirections(LevelPlayerMotor motor)
    {
        var (x, y) = (motor.LookDirection.x, motor.LookDirection.y);
        Set(Booleans.Turning, !hitAnimation && x != 0 && lastTrueLookDir.x != motor.TrueLookDirection.x);
        lastTrueLookDir = motor.TrueLookDirection;
        Set(Booleans.Grounded, motor.Grounded);
        Set(Integers.MoveX, motor.Locked ? 0 : x);
        Set(Integers.MoveY, motor.Ducking ? 0 : motor.MoveDirection.y);
        Set(Integers.LookX, x);
        Set(Integers.LookY, y);
    }

    private void ShowShooting(LevelPlayerMotor motor, bool hasFired)
    {
        var (x, y) = (motor.LookDirection.x, motor.LookDirection.y);
        var isShooting = player.weaponManager.IsShooting;
        Set(Booleans.Shooting, isShooting);

        // An EX shot has its own pose for both arms.
        var weight = !motor.IsUsingSuperOrEx && (isShooting || timeSinceStoppedShooting < STOP_SHOOTING_DELAY) ? 1 : 0;
        animator!.SetLayerWeight(FiringLayer, weight);
        animator.SetLayerWeight(FiringUpLayer, y >= 1 ? weight : 0);
        timeSinceStoppedShooting = shooting ? 0 : timeSinceStoppedShooting + BrimbleTime.Delta;

        // Standing, each shot jerks the arm; the running arm has its own layer.
        if (hasFired && motor.Grounded && (x == 0 || motor.Locked || y < 0))
            animator.SetTrigger(nameof(Triggers.OnFire));
        else if (!isShooting)
            animator.ResetTrigger(nameof(Triggers.OnFire));
        shooting = isShooting;
    }

    private void ShowDash(LevelPlayerMotor motor)
    {
        if (motor.Dashing && !animator!.GetBool(nameof(Booleans.Dashing)))
        {
            animator.Play("Dash.Air");
            if (charm != Charm.charm_smoke_dash)
                dashEffect?.Create(transform.Position, transform.LocalScale);
        }
        Set(Booleans.Dashing, motor.Dashing);
    }

    private void Set(Booleans name, bool value) => animator!.SetBool(Enum.GetName(name)!, value);

    private void Set(Integers name, int value) => animator!.SetInt(Enum.GetName(name)!, value);
}
