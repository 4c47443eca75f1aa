namespace Game;

/// <summary>
/// Turns Shoot, Super and SwitchWeapon into fire: the weapon in hand, one EX shot at a time, a super art when the meter is full.
/// </summary>
public partial class LevelPlayerWeaponManager : AbstractLevelPlayerComponent
{
    public Dictionary<Weapon, AbstractLevelWeapon> weaponTemplates = [];
    public Dictionary<Super, AbstractPlayerSuper> superTemplates = [];
    public Effect? exDustEffect;
    public Effect? exChargeEffect;

    /// <summary>Where EX shots leave the body; clips move it.</summary>
    public SceneObject exRoot = null!;

    private readonly Dictionary<Weapon, AbstractLevelWeapon> weapons = [];
    private Transform weaponsRoot = null!;
    private Weapon currentWeapon = Weapon.None;
    private bool isFiringBasic;
    private bool isFiringEx;
    private bool exAirAble = true;
    private bool allowInput = true;

    public event Action<Weapon>? OnWeaponChangeEvent;
    public event Action? OnBasicStart;
    public event Action? OnExStart;
    public event Action? OnExFire;
    public event Action? OnExEnd;
    public event Action? OnSuperStart;
    public event Action? OnSuperEnd;
    public event Action? OnWeaponFire;

    /// <summary>A weapon is firing.</summary>
    public bool IsShooting { get; set; }

    public Vector2 ExPosition => exRoot.Transform.Position.AsVector2();

    private PlayerData.PlayerLoadouts.PlayerLoadout loadout => player.stats.Loadout!;

    /// <summary>A save may name none, or one that is no weapon on foot.</summary>
    protected virtual Weapon primaryWeapon =>
        weapons.ContainsKey(loadout.primaryWeapon) ? loadout.primaryWeapon : Weapon.level_weapon_peashot;

    protected virtual bool WantsSuper =>
        actions.GetButtonDown(BrimbleButton.Super) || player.motor.HasBufferedInput(LevelPlayerMotor.BufferedInput.Super);

    private InputPlayer actions => player.input.actions;

    public void LevelInit(PlayerId id)
    {
        foreach (var (weapon, template) in weaponTemplates)
        {
            var live = template.InstantiateTemplate<AbstractLevelWeapon>()!;
            live.transform.SetParent(weaponsRoot);
            live.Initialize(this, weapon);
            weapons[weapon] = live;
        }
        currentWeapon = primaryWeapon;
    }

    public void EnableInput() => allowInput = true;

    public void DisableInput()
    {
        Log.Info("DisableInput");
        allowInput = false;
        EndBasic();
    }

    public void TriggerWeaponFire() => OnWeaponFire?.Invoke();

    public override void OnLevelEnd()
    {
        EndBasic();
        base.OnLevelEnd();
    }

    /// <summary>What the partner holds; all fire of one's own ends.</summary>
    public void TakeOver(LevelPlayerWeaponManager partner)
    {
        EndBasic();
        _WeaponEndEx();
        currentWeapon = partner.currentWeapon;
    }

    /// <summary>The moment of the EX clip at which the shot leaves.</summary>
    public void _WeaponFireEx()
    {
        weapons[currentWeapon].BeginEx();
        OnExFire?.Invoke();
    }

    /// <summary>The end of the EX clip.</summary>
    public void _WeaponEndEx()
    {
        isFiringEx = false;
        OnExEnd?.Invoke();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        basePlayer.damageReceiver.OnDamageTaken += OnDamageTaken;
        Level.Current?.OnLevelEndEvent += OnLevelEnd;
        player.motor.OnDashStartEvent += OnDash;
        weaponsRoot = Child("Weapons");
        aim = Child("Aim");

        Transform Child(string name)
        {
            var child = new SceneObject(name);
            SceneObject.Add(child);
            return child.Transform;
        }
    }

    protected override void WhenEnabled() => allowInput = true;

    protected override void EachStep()
    {
        if (!player.levelStarted || !allowInput)
            return;
        HandleWeaponSwitch();
        HandleWeaponFiring();
        exAirAble |= player.motor.Grounded;
    }

    // Whoever dies or leaves while firing would be heard for ever.
    protected override void WhenDisabled()
    {
        if (!SceneObject.ActiveInHierarchy)
            EndBasic();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        EndBasic();
        Level.Current?.OnLevelEndEvent -= OnLevelEnd;
    }

    private void HandleWeaponSwitch()
    {
        if (!actions.GetButtonDown(BrimbleButton.SwitchWeapon) || !weapons.ContainsKey(loadout.secondaryWeapon))
            return;
        PlayHere("player_weapon_switch");
        SwitchWeapon(currentWeapon == primaryWeapon ? loadout.secondaryWeapon : primaryWeapon);
    }

    private void HandleWeaponFiring()
    {
        var motor = player.motor;
        if (motor.Dashing || motor.IsHit)
            return;
        if (WantsSuper)
        {
            motor.ClearBufferedInput();
            if (player.stats.SuperMeter >= player.stats.SuperMeterMax && SpendFullMeter())
                return;

            // In the air one EX shot until the next landing.
            if (player.stats.CanUseEx && exAirAble && !isFiringEx)
            {
                StartEx();
                return;
            }
            if (!player.stats.CanUseEx)
                PlayHere("player_super_empty");
        }
        if (isFiringEx)
            return;
        var held = actions.GetButton(BrimbleButton.Shoot);
        if (held && !isFiringBasic)
            StartBasic();
        else if (!held && isFiringBasic)
            EndBasic();
    }

    private void StartBasic()
    {
        UpdateAim();
        weapons[currentWeapon].BeginBasic();
        isFiringBasic = true;
        OnBasicStart?.Invoke();
    }

    private void EndBasic()
    {
        if (currentWeapon == Weapon.None)
            return;
        weapons[currentWeapon].EndBasic();
        isFiringBasic = false;
    }

    private void StartEx()
    {
        EndBasic();
        UpdateAim();
        (isFiringEx, exAirAble) = (true, false);
        player.stats.OnEx();
        exChargeEffect?.Create(player.center);
        OnExStart?.Invoke();
    }

    /// <returns>Whether that was the answer to the press; if not, it is taken for an EX shot.</returns>
    protected virtual bool SpendFullMeter()
    {
        if (!superTemplates.TryGetValue(loadout.super, out var template))
            return false;
        EndBasic();
        UpdateAim();
        player.stats.OnSuper();
        template.Create(player).OnEndedEvent += () => OnSuperEnd?.Invoke();
        OnSuperStart?.Invoke();
        return true;
    }

    private void SwitchWeapon(Weapon weapon)
    {
        Log.Info($"Switch Weapon: {weapon}");
        weapons[currentWeapon].EndBasic();
        weapons[currentWeapon].EndEx();
        currentWeapon = weapon;
        OnWeaponChangeEvent?.Invoke(weapon);
        if (actions.GetButton(BrimbleButton.Shoot))
            StartBasic();
    }

    // After a knock-up it may cut an EX clip short, which then never tells of its end.
    private void OnDash()
    {
        EndBasic();
        isFiringEx = false;
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info) => isFiringEx &= player.stats.SuperInvincible;
}
