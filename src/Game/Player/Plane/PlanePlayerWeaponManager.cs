/*
 * Turns the buttons of one player into basic fire, EX shots and supers. LevelInit mounts a copy of
 * each weapon; from the start of the level each fixed step looks at the buttons, but only while
 * state is Ready. Basic fire goes through StartBasic and EndBasic, which choose between the
 * current weapon and the seed gun of a shrunk bomber. An EX or a super runs as a routine that
 * makes the manager busy, waits for the animation or the super to move on, and makes it ready
 * again.
 */
namespace Game;

/// <summary>Turns buttons into fire. Every aeroplane begins with its seed gun, whatever the player carries on foot.</summary>
public sealed class PlanePlayerWeaponManager : AbstractPlanePlayerComponent
{
    public AbstractPlaneWeapon peashot = null!;
    public AbstractPlaneWeapon laser = null!;
    public AbstractPlaneWeapon bomb = null!;
    public AbstractPlaneSuper super = null!;
    public PlayerProjectileRoot bulletRoot = null!;

    // A shrunk aeroplane can't carry bombs.
    private bool usingShrinkWeapon;

    public event Action<Weapon>? OnWeaponChangeEvent;
    public event Action? OnExStartEvent;
    public event Action? OnExFireEvent;
    public event Action? OnSuperStartEvent;
    public event Action? OnSuperCountdownEvent;
    public event Action? OnSuperFireEvent;

    public enum State
    {
        Inactive,
        Ready,
    }

    /// <summary>
    /// Inactive comes first in the enum and so is the value at birth: buttons do nothing before
    /// OnLevelStart.
    /// </summary>
    public State state { get; private set; }

    public States states { get; } = new();

    public Weapon currentWeapon { get; private set; } = Weapon.plane_weapon_peashot;

    public bool IsShooting { get; set; }

    public bool CanInterupt { get; private set; } = true;

    internal string FireLoop =>
        player.id == PlayerId.PlayerOne ? "player_plane_weapon_fire_loop_brimble" : "player_plane_weapon_fire_loop_tolvar";

    private string FireLoopEnd =>
        player.id == PlayerId.PlayerOne ? "player_plane_weapon_fire_loop_end_brimble" : "player_plane_weapon_fire_loop_end_tolvar";

    private AbstractPlaneWeapon Current => GetWeapon(currentWeapon)!;

    /// <summary>
    /// To be called once, since it replaces the templates in the three fields with living copies
    /// and hooks up the events. The death and revive handlers need those copies.
    /// </summary>
    public void LevelInit()
    {
        (peashot, laser, bomb) = (Mount(peashot), Mount(laser), Mount(bomb));
        // This is the signal that ex_cr waits for before it lets the weapon fire.
        player.animationController.OnExFireAnimEvent += () => states.ex = States.Ex.Fire;
        player.stats.OnPlayerDeathEvent += _ => CeaseFire();
        player.OnReviveEvent += _ =>
        {
            // A death during an EX or a super can leave the manager busy, and the revived player
            // could not fire.
            CeaseFire();
            BecomeReady();
        };
    }

    public override void OnLevelStart()
    {
        state = State.Ready;
        ResumeBasic();
    }

    public override void OnLevelEnd()
    {
        base.OnLevelEnd();
        EndBasic();
    }

    public AbstractPlaneWeapon? GetWeapon(Weapon weapon) => weapon switch
    {
        Weapon.plane_weapon_peashot => peashot,
        Weapon.plane_weapon_laser => laser,
        Weapon.plane_weapon_bomb => bomb,
        _ => null,
    };

    public Vector2 GetBulletPosition() => bulletRoot.Position;

    /// <summary>For levels that hand a weapon over.</summary>
    public void SwitchToWeapon(Weapon weapon)
    {
        Log.Info($"Switch Weapon: {weapon}");
        if (GetWeapon(weapon) is null)
        {
            Log.Info($"Weapon is '{weapon}', not switching");
            return;
        }
        // The old weapon has to end its EX while Current still means that weapon.
        Current.EndEx();
        SwitchWeapon(weapon);
    }

    public void StartEx() => StartRoutine(ex_cr());

    public void StartSuper() => StartRoutine(super_cr());

    protected override void OnAwake()
    {
        base.OnAwake();
        Level.Current?.OnLevelEndEvent += StopSound;
    }

    protected override void EachStep()
    {
        if (state != State.Ready)
            return;
        CheckBasic();
        CheckEx();
        // The button goes between seed gun and bomb. The laser comes only through SwitchToWeapon,
        // and the button leads from it back to the seed gun.
        if (actions.GetButtonDown(BrimbleButton.SwitchWeapon) && PlayerData.Data.IsUnlocked(player.id, Weapon.plane_weapon_bomb))
        {
            PlayHere("player_weapon_switch");
            SwitchWeapon(currentWeapon == Weapon.plane_weapon_peashot ? Weapon.plane_weapon_bomb : Weapon.plane_weapon_peashot);
        }
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        AudioManager.Stop(FireLoop);
        // The level may outlive this player and would go on calling it.
        Level.Current?.OnLevelEndEvent -= StopSound;
    }

    private AbstractPlaneWeapon Mount(AbstractPlaneWeapon template)
    {
        var weapon = template.InstantiateTemplate<AbstractPlaneWeapon>()!;
        weapon.transform.SetParent(transform, Keep.Local);
        weapon.Initialize(this);
        return weapon;
    }

    /// <summary>
    /// Fire starts on a press, and also when the button is merely held but nothing shoots, as after
    /// a spell of stone. It ends on release, on stone or when the hold is lost. The last case
    /// catches a change of size: a bomber passes through it once, because usingShrinkWeapon then
    /// agrees with Shrunk, whereas for the other guns that flag stays false.
    /// </summary>
    private void CheckBasic()
    {
        var isHeld = actions.GetButton(BrimbleButton.Shoot);
        if (!player.Stoned && (actions.GetButtonDown(BrimbleButton.Shoot) || (isHeld && !IsShooting)))
            StartBasic();
        else if (actions.GetButtonUp(BrimbleButton.Shoot) || (IsShooting && (player.Stoned || !isHeld)))
            EndBasic();
        else if (player.Shrunk != usingShrinkWeapon)
        {
            // With the seed gun this comes every step, which cuts its rattle into the single ticks of a small one.
            EndBasic();
            ResumeBasic();
        }
    }

    private void CheckEx()
    {
        if (!player.stats.CanUseEx && actions.GetButtonDown(BrimbleButton.Super))
            PlayHere("player_super_empty");
        // TakePress comes last because it uses up the press: one made while shrunk or parrying
        // must not be swallowed here.
        if (!player.stats.CanUseEx || player.Parrying || player.Shrunk || player.Stoned
            || !player.motor.TakePress(PlanePlayerMotor.BufferedInput.Super, BrimbleButton.Super))
            return;
        // A full meter gives the super, anything less that still allows an EX gives the EX.
        if (player.stats.SuperMeter >= player.stats.SuperMeterMax)
            StartSuper();
        else
            StartEx();
    }

    private void SwitchWeapon(Weapon weapon)
    {
        // EndBasic speaks to Current, so it must run before currentWeapon changes, or the old
        // weapon would never hear that it has to stop.
        EndBasic();
        currentWeapon = weapon;
        OnWeaponChangeEvent?.Invoke(weapon);
        ResumeBasic();
    }

    private void ResumeBasic()
    {
        if (state == State.Ready && !player.Stoned && actions.GetButton(BrimbleButton.Shoot))
            StartBasic();
    }

    private void StartBasic()
    {
        // Seeds replace the bomb only while shrunk. If the choice differs from the gun last used,
        // that gun is ended first, and the flag is set afterwards because EndBasic both reads and
        // resets it.
        var wantsSeeds = currentWeapon == Weapon.plane_weapon_bomb && player.Shrunk;
        if (wantsSeeds != usingShrinkWeapon)
            EndBasic();
        usingShrinkWeapon = wantsSeeds;
        (usingShrinkWeapon ? peashot : Current).BeginBasic();
    }

    private void EndBasic()
    {
        (usingShrinkWeapon ? peashot : Current).EndBasic();
        usingShrinkWeapon = false;
        StopSound();
    }

    private void CeaseFire()
    {
        EndBasic();
        peashot.EndEx();
        laser.EndEx();
        bomb.EndEx();
    }

    private void StopSound()
    {
        // Behind the pause menu it only rests, and would go on after it.
        var isHeard = AudioManager.CheckIfPlaying(FireLoop);
        // The loop was looked up before this stop, so the closing sound follows only a loop that
        // was playing.
        AudioManager.Stop(FireLoop);
        if (isHeard)
            PlayHere(FireLoopEnd);
    }

    /// <summary>
    /// Inactive makes EachStep return early, so no other shot or switch of weapon by button can cut
    /// in.
    /// </summary>
    private void BecomeBusy()
    {
        (state, CanInterupt) = (State.Inactive, false);
        EndBasic();
    }

    private void BecomeReady() => (state, states.ex, states.super, CanInterupt) = (State.Ready, States.Ex.Ready, States.Super.Ready, true);

    /// <summary>
    /// Becomes busy, pays for the shot through the stats and waits for the animation's signal. Then
    /// the weapon fires, and control returns once the animator has left Ex_End. A button held all
    /// along resumes basic fire at once.
    /// </summary>
    private IEnumerator<Wait> ex_cr()
    {
        AudioManager.Play("player_plane_weapon_special_fire");
        BecomeBusy();
        states.ex = States.Ex.Intro;
        player.stats.OnEx();
        OnExStartEvent?.Invoke();
        while (states.ex != States.Ex.Fire)
            yield return Wait.Frame;

        Current.BeginEx();
        OnExFireEvent?.Invoke();
        AudioManager.Play("player_plane_up_ex_end");
        states.ex = States.Ex.Ending;
        while (animator!.IsIn("Ex_End"))
            yield return Wait.Frame;
        BecomeReady();
        ResumeBasic();
    }

    /// <summary>
    /// Follows the state of the super it created, copying it into states.super each frame. The
    /// first wait lasts through Intro, the second until Ending; only then is the fire event raised
    /// and the player made ready.
    /// </summary>
    private IEnumerator<Wait> super_cr()
    {
        BecomeBusy();
        player.stats.OnSuper();
        var show = super.Create(player);
        OnSuperStartEvent?.Invoke();
        while ((states.super = show.State) == States.Super.Intro)
            yield return Wait.Frame;

        OnSuperCountdownEvent?.Invoke();
        while ((states.super = show.State) != States.Super.Ending)
            yield return Wait.Frame;

        OnSuperFireEvent?.Invoke();
        player.stats.OnSuperEnd();
        BecomeReady();
    }

    public sealed class States
    {
        public Ex ex;
        public Super super;

        public enum Ex
        {
            Ready,
            Intro,
            Fire,
            Ending,
        }

        public enum Super
        {
            Ready,
            Intro,
            Countdown,
            Ending,
        }
    }
}
