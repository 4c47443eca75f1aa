/*
 * Drives the look of the aeroplane from what the player's motor, stats, weapons, parries and
 * damage report. LevelInit subscribes to those events and must run before they can have any effect
 * here; after that, handlers start clips and coroutines, while EachStep handles tilt and
 * shrinking. ShrinkState, isStoned and the animator's layer weights are shared by most of these
 * paths, so a handler that interrupts another has to reset them. Methods such as
 * OnShrinkInComplete and CreatePuff add the effects that belong to a moment of the animation.
 */
namespace Game;

/// <summary>How the aeroplane looks, and its shrinking: smaller, faster and weaker while the button is held.</summary>
public sealed class PlanePlayerAnimationController : AbstractPlanePlayerComponent
{
    // Tilt
    private const float ROTATION_MAX = 9, SHUNK_ROTATION_ADD = 5;
    private const float ROTATION_SPEED = 7;

    // Shrinking
    private const float SHRINK_COOLDOWN = 0.233f;

    // Thrown in from the wings
    private const float ThrowTime = 0.75f;
    /// <summary>
    /// Offsets from the plane's resting place, not positions in the level. The intro shrinks them
    /// to zero.
    /// </summary>
    private static readonly Vector2 BrimbleThrownFrom = new(-260, -230), TolvarThrownFrom = new(-360, 260);

    // Exhaust
    private const float PUFF_DELAY = 0.17f, PUFF_DELAY_MOVING = 0.07f;
    private static readonly Vector3 PUFF_OFFSET = new(-50, 0, 0);

    // Hits and stone
    private const float HitShakeAmount = 20, HitShakeTime = 0.6f;
    private const float PoofDelay = 0.1f;

    // The bomb throbs ever faster.
    private const float CalmShare = 0.4f, SlowShare = 0.7f;
    /// <summary>
    /// Scale factors, shown one after another. Three sizes at 1/12 second and six at 1/24 both make
    /// a round of 0.25 seconds, so the fast shake packs twice as many changes into the same time.
    /// </summary>
    private static readonly float[] SlowShake = [1, 1.184f, 1.09f], FastShake = [1, 1.184f, 1.09f, 1.34f, 1.09f, 1.184f];

    /// <summary>
    /// Indexes of animator layers, which must match the order of layers in the plane's animator.
    /// Poses are played on layer 0, and these two are switched on and off by weight.
    /// </summary>
    private const int ShrunkLayer = 1, BombLayer = 2;

    public SceneObject brimble = null!;
    public SceneObject tolvar = null!;
    public Effect breakoutTemplate = null!;
    public Effect poofTemplate = null!;
    public Effect greenTemplate = null!;
    public Effect hitSparkEffect = null!;
    public Effect hitDustEffect = null!;
    public Effect smokeDashEffect = null!;
    public Effect shrinkEffect = null!;
    public Effect growEffect = null!;
    public PlaneLevelEffect puffTemplate = null!;
    public PlaneLevelEffect deathEffect = null!;
    public PlanePlayerDeathPart[] deathPieces = [];

    private float shrinkCooldownTimeLeft;
    private float rotation;
    private bool isStoned;
    private Routine? colorRoutine;
    private Routine? flashRoutine;

    /// <summary>The wind-up of an EX shot is over.</summary>
    public event Action? OnExFireAnimEvent;

    /// <summary>
    /// Runs from Ready to Shrunk to Cooldown and back to Ready. Being turned to stone or revived
    /// jumps to Ready from anywhere.
    /// </summary>
    public enum ShrinkStates
    {
        Ready,
        Shrunk,
        Cooldown,
    }

    public ShrinkStates ShrinkState { get; private set; }

    /// <summary>On the way from large to small.</summary>
    public bool Shrinking { get; private set; }

    public bool Flashing => player.damageReceiver.state == PlayerDamageReceiver.State.Invulnerable;

    public Transform activeTransform => playerSprite.Transform;

    public Renderer renderer => playerSprite.Get<Renderer>()!;

    private SceneObject playerSprite => IsBrimble ? brimble : tolvar;

    /// <summary>
    /// Tests for not being player two, so any other id gets Brimble.
    /// </summary>
    private bool IsBrimble => player.id != PlayerId.PlayerTwo;

    /// <summary>
    /// Null when there is no loadout. The comparisons with a given charm are then false, and the
    /// plain variants are used.
    /// </summary>
    private Charm? charm => player.stats.Loadout?.charm;

    /// <summary>
    /// Call it once for each plane: every call subscribes all handlers again, and each EX, parry or
    /// hit would then be answered twice.
    /// </summary>
    public void LevelInit()
    {
        brimble.Active = tolvar.Active = false;
        // Both sprites are switched off first, so only this player's own can be on. It shows at
        // once only if the level is already running; with no current level the test is false, and
        // PlayIntro shows the sprite later.
        SetSpriteVisible(Level.Current is { Started: true });
        player.weaponManager.OnExStartEvent += () => StartRoutine(ex_cr());
        player.weaponManager.OnSuperStartEvent += () => StartRoutine(bomb_cr());
        player.parryController.OnParryStartEvent += OnParryStart;
        player.parryController.OnParrySuccessEvent += () => animator!.SetBool("ParrySuccess", true);
        player.damageReceiver.OnDamageTaken += OnDamageTaken;
        player.stats.OnStoned += OnStoned;
        player.stats.OnStoneShake += () => animator!.SetTrigger("Shake");
        player.stats.OnPlayerDeathEvent += OnDeath;
        player.OnReviveEvent += OnRevive;
    }

    public void PlayIntro()
    {
        SetSpriteVisible(true);
        // On an inactive object the sprite is only marked visible. No intro runs then, and no
        // exhaust either, because intro_cr is what starts puffs_cr.
        if (!SceneObject.ActiveInHierarchy)
            return;
        StartRoutine(intro_cr());
    }

    public void SetSpriteVisible(bool visible) => playerSprite.Active = visible;

    public void SetAlpha(float alpha) => renderer.SetOpacity(alpha);

    public void SetColor(Color color) => renderer.SetTint(color);

    public void ResetColor() => SetColor(Color.White);

    public void SetColorOverTime(Color color, float time)
    {
        // Stops the previous fade first, or two routines would write the same tint in turns.
        StopColorRoutine();
        colorRoutine = StartRoutine(renderer.tint_cr(color, time));
    }

    public void StopColorRoutine() => colorRoutine?.Stop();

    public void CreatePuff() => puffTemplate.Create(activeTransform.Position + PUFF_OFFSET);

    public void Breakout()
    {
        // Can be asked for by any act through Perform, so it does nothing unless the plane still
        // looks like stone. Clearing the flag straight away keeps a second call from making a
        // second burst.
        if (!isStoned)
            return;
        isStoned = false;
        breakoutTemplate.Create(player.center).transform.SetParent(transform);
        PlayHere("player_plane_stone_breakout");
    }

    public void OnShrinkInComplete()
    {
        shrinkEffect.Create(player.center);
        // Ends only the transition. ShrinkState stays Shrunk and the layer keeps its weight until
        // the buttons are released.
        Shrinking = false;
    }

    public void OnShrinkOutComplete() => growEffect.Create(player.center);

    protected override void WhenEnabled() => flashRoutine = StartRoutine(flash_cr());

    protected override void WhenDisabled() => flashRoutine?.Stop();

    protected override void EachStep()
    {
        Tilt();
        UpdateShrink();
        animator!.SetInt("Y", player.motor.MoveDirection.y);
        // player.Stoned ends first, isStoned only when Breakout has run. In between, the trigger
        // is set on each step, so the animator is sure to get it.
        if (isStoned && !player.Stoned)
            animator.SetTrigger("Breakout");
    }

    private void Tilt()
    {
        // Leans against the direction of flight: x = 1 gives -9 degrees, or -14 while shrunk, and
        // x = 0 brings the plane level again.
        var goal = -(float)player.motor.MoveDirection.x * (ROTATION_MAX + (player.Shrunk ? SHUNK_ROTATION_ADD : 0));
        // Covers a share of the remaining angle on each step, so the tilt eases in. A step of 0.02
        // seconds would cover 0.14 of it; the cap of 1 keeps a very long step from overshooting
        // the goal.
        rotation = float.Lerp(rotation, goal, MathF.Min(1, BrimbleTime.FixedDelta * ROTATION_SPEED));
        activeTransform.SetEulerAngles(0, 0, rotation);
    }

    private void UpdateShrink()
    {
        if (ShrinkState == ShrinkStates.Cooldown)
        {
            // The test comes before the subtraction, so the plane is ready one step after the time
            // runs out. With steps of 0.02 seconds, 0.233 is used up after twelve and the
            // thirteenth sets Ready, in time for a press on that same step.
            if (shrinkCooldownTimeLeft <= 0)
                ShrinkState = ShrinkStates.Ready;
            shrinkCooldownTimeLeft -= BrimbleTime.FixedDelta;
        }
        // Stands below the cooldown, which therefore goes on during a parry, a shot or stone. A
        // press in that time is lost, as GetButtonDown reports only the moment itself, but a
        // release is still noticed afterwards because the held state is read anew.
        if (player.Parrying || player.WeaponBusy || player.Stoned)
            return;

        if (ShrinkState == ShrinkStates.Ready && (actions.GetButtonDown(BrimbleButton.Dash) || actions.GetButtonDown(BrimbleButton.Lock)))
        {
            SetShrink(ShrinkStates.Shrunk);
            Perform("Shrink_In");
            if (charm == Charm.charm_smoke_dash)
                smokeDashEffect.Create(player.center);
            AudioManager.Play("player_plane_shrink");
        }
        // Either button shrinks the plane, and both must be up before it grows. Changing from one
        // to the other while holding keeps it small.
        if (ShrinkState == ShrinkStates.Shrunk && !actions.GetButton(BrimbleButton.Dash) && !actions.GetButton(BrimbleButton.Lock))
        {
            SetShrink(ShrinkStates.Cooldown);
            Perform("Shrink_Out");
            shrinkCooldownTimeLeft = SHRINK_COOLDOWN;
            AudioManager.Play("player_plane_expand");
        }
    }

    private void SetShrink(ShrinkStates state)
    {
        (ShrinkState, Shrinking) = (state, state == ShrinkStates.Shrunk);
        // The weight follows the new state: 1 for Shrunk, 0 for Ready and Cooldown. Go through
        // this method instead of setting ShrinkState, or the small drawing and the state drift
        // apart.
        animator!.SetLayerWeight(ShrunkLayer, Shrinking ? 1 : 0);
    }

    /// <summary>Who acts the moment the stone gives way breaks out with that act.</summary>
    private void Perform(string state)
    {
        // Must come before the new state is played, because that takes the animator out of its
        // stone states and isStoned would otherwise stay true.
        Breakout();
        animator!.Play(state, 0);
    }

    private void OnParryStart()
    {
        // Clears the result of the last parry before the new clip starts, or it would count as a
        // success from its first frame.
        animator!.SetBool("ParrySuccess", false);
        animator.SetBool("ParryPlusCharm", charm == Charm.charm_parry_plus);
        Perform(charm == Charm.charm_parry_attack ? "ParryAttack" : "Parry");
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        // Hits without damage show nothing, and a deadly one is left to OnDeath.
        if (player.stats.Health <= 0 || info.damage <= 0)
            return;
        animator!.SetTrigger("Hit");
        hitSparkEffect.Create(player.center);
        hitDustEffect.Create(player.center);
        ShakeCamera(HitShakeAmount, HitShakeTime);
    }

    private void OnStoned()
    {
        // Drops the small form and any cooldown, since UpdateShrink does nothing while the player
        // is stone.
        SetShrink(ShrinkStates.Ready);
        greenTemplate.Create(player.center);
        PlayHere("player_plane_stone");
        animator!.Play("Stone_Idle", 0);
        // Triggers stay set until they are used. One left over from an earlier stoning would break
        // or shake the new statue at once.
        animator.ResetTrigger("Breakout");
        animator.ResetTrigger("Shake");
        isStoned = true;
        StartRoutine(poofs_cr());
    }

    private void OnDeath(PlayerId id)
    {
        // Pieces get the player's id along with the place. With the default empty array only the
        // death effect appears.
        foreach (var piece in deathPieces)
            piece.CreatePart(id, transform.Position);
        deathEffect.Create(transform.Position);
    }

    private void OnRevive(Vector3 position)
    {
        // Undoes whatever death may have interrupted: a flicker that left the sprite faint, the
        // small form, a bomb shake that left the scale off 1, and stone.
        SetAlpha(1);
        SetShrink(ShrinkStates.Ready);
        transform.SetScale(1, 1);
        isStoned = false;
        animator!.Play("Idle", 0);
    }

    private IEnumerator<Wait> flash_cr()
    {
        while (true)
        {
            // The flicker gets its own condition and ends when invulnerability does or when the
            // component is disabled. The wait after it gives the loop a pause in every round, even
            // when there is nothing to flicker.
            if (Flashing)
                yield return StartRoutine(PlayerLooks.flicker_cr(renderer, () => Flashing && Enabled));
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> intro_cr()
    {
        var (intro, from) = IsBrimble ? ("Intro", BrimbleThrownFrom) : ("Intro_Alt", TolvarThrownFrom);
        animator!.Play(intro, 0);
        // The value runs from 1 to 0 and scales the offset: at 0.5 Brimble is at -130, -115, at 0
        // in place. easeOutBack overshoots its goal, so the plane swings slightly past its place
        // and returns.
        TweenValue(1, 0, ThrowTime, EaseUtils.EaseType.easeOutBack, left => activeTransform.SetLocalPosition(from.X * left, from.Y * left));
        yield return WaitForEndOf(intro);
        StartRoutine(puffs_cr());
    }

    private IEnumerator<Wait> puffs_cr()
    {
        while (true)
        {
            Vector2 way = player.motor.MoveDirection;
            // No exhaust while flying backwards, hidden or stoned, yet the loop keeps running, so
            // puffs resume by themselves.
            if (way.X >= 0 && playerSprite.Active && !isStoned)
                CreatePuff();
            // Waits 0.17 seconds at rest or when backing off and 0.07 otherwise. Flying straight
            // up or down counts as moving, since only X is tested for less than 0.
            yield return WaitFor(way == Vector2.Zero || way.X < 0 ? PUFF_DELAY : PUFF_DELAY_MOVING);
        }
    }

    /// <summary>Grit trickles while the statue is shaken.</summary>
    private IEnumerator<Wait> poofs_cr()
    {
        while (player.Stoned)
        {
            // Only the shaking statue sheds grit. While it stands still the routine looks again
            // each frame, and it ends when the player is no longer stone.
            if (!animator!.IsIn("Stone_Shake"))
            {
                yield return Wait.Frame;
                continue;
            }
            var poof = poofTemplate.Create(player.center).GetInChildren<Renderer>()!;
            // The layer is drawn anew for each puff, so the grit doesn't all lie at one depth.
            poof.SortingLayer = Rand.Bool() ? nameof(SpriteLayer.Enemies) : nameof(SpriteLayer.Effects);
            PlayHere("player_plane_stone_shake");
            yield return WaitFor(PoofDelay);
        }
    }

    private IEnumerator<Wait> ex_cr()
    {
        // Level flight counts as down; only a positive y gives the upward pose.
        var isUp = player.motor.MoveDirection.y.value > 0;
        var pose = isUp ? "Ex_Up" : "Ex_Down";
        Perform(pose);
        if (isUp)
            AudioManager.Play("player_plane_up_ex");

        // Stone may come before the pose does.
        while (!animator!.IsIn(pose) && !isStoned)
            yield return Wait.Frame;
        // Perform has just cleared isStoned, so if it was true in the wait above, stone struck
        // before the pose began. This loop is then passed at once, and the event is still raised,
        // so whoever waits for the shot isn't left hanging.
        while (animator.IsIn(pose))
            yield return Wait.Frame;
        OnExFireAnimEvent?.Invoke();
    }

    private IEnumerator<Wait> bomb_cr()
    {
        var states = player.weaponManager.states;
        // Lets a frame pass before the state is read. If it weren't Intro or Countdown yet, both
        // loops below would be skipped and the bomb would show no throb.
        yield return Wait.Frame;
        animator!.SetLayerWeight(BombLayer, 1);
        while (states.super == PlanePlayerWeaponManager.States.Super.Intro)
            yield return Wait.Frame;

        var t = 0f;
        while (states.super == PlanePlayerWeaponManager.States.Super.Countdown)
        {
            // The share of the countdown that is over decides the shake: none below 0.4, slow up
            // to 0.7, fast from there. It is worked out again only after a full round of sizes, so
            // a change of pace, or the end of the countdown, can show up to about 0.25 seconds
            // late.
            var share = t / WeaponProperties.PlaneSuperBomb.countdownTime;
            if (share < CalmShare)
            {
                t += BrimbleTime.Delta;
                yield return Wait.Frame;
                continue;
            }
            var (sizes, beat) = share < SlowShare ? (SlowShake, 1 / 12f) : (FastShake, 1 / 24f);
            foreach (var size in sizes)
            {
                transform.SetScale(size, size);
                yield return WaitFor(beat);
                t += beat;
            }
        }
        // Reached however the countdown ended, by explosion or otherwise, since the loop watches
        // only the state. A round may stop on a size other than 1, so the scale is put back along
        // with the layer.
        animator.SetLayerWeight(BombLayer, 0);
        transform.SetScale(1, 1);
    }
}
