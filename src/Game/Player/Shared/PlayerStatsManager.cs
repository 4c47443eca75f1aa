/*
 * Holds one player's health, meter and state, and decides whether a hit costs a heart. LevelInit
 * must run once the player's id is known, for it fetches the loadout, from which the maximum
 * health follows. Damage arrives through the receiver's event at OnDamageTaken, passes the guards
 * of TakeDamage, and ends in OnHealthChanged or, at 0 hearts, also in OnStatsDeath. The two
 * invincibility flags are static and so shared by all players.
 */
namespace Game;

/// <summary>
/// A player's numbers in every mode: hearts, super meter, deaths, the parries of one jump and petrification. Everyone else hears of a
/// change through its events, after it has happened.
/// </summary>
public sealed partial class PlayerStatsManager : AbstractPlayerComponent
{
    public const int HEALTH_MAX = 3;

    // Super meter
    public const float SUPER_MAX = 50;
    public const float SUPER_ON_PARRY = 10;
    /// <summary>
    /// Meter per point of damage: 160 points give 10, the price of one EX shot.
    /// </summary>
    public const float SUPER_ON_DEAL_DAMAGE = 0.0625f;
    public const float EX_COST = 10;

    // After a hit nothing counts for some frames, whoever asks.
    private const int HardInvincibilityFrames = 10;

    private const int ParriesForChain = 5;
    private const float VinylScratchDelay = 0.5f;

    /// <summary>
    /// Set by a hit that leaves the player alive and cleared by a callback 10 frames later.
    /// </summary>
    private bool hardInvincibility;
    private Routine? superBuilderRoutine;

    public delegate void OnHealthChangedHandler(int health, PlayerId playerId);

    public delegate void OnSuperChangedHandler(float super, PlayerId playerId, bool playEffect);

    public event OnHealthChangedHandler? OnHealthChangedEvent;
    public event OnSuperChangedHandler? OnSuperChangedEvent;
    public event Action<Weapon>? OnWeaponChangedEvent;
    public event Action<PlayerId>? OnPlayerDeathEvent;
    public event Action<PlayerId>? OnPlayerReviveEvent;

    public enum PlayerState
    {
        Ready,
        Super,
    }

    /// <summary>The level is over: nobody is hurt any more.</summary>
    public static bool GlobalInvincibility { get; private set; }

    public static bool DebugInvincible { get; private set; }

    public int HealthMax { get; private set; } = HEALTH_MAX;

    public int Health { get; private set; }

    public float SuperMeterMax { get; private set; } = SUPER_MAX;

    public float SuperMeter { get; private set; }

    public bool SuperInvincible { get; private set; }

    public float ExCost { get; private set; } = EX_COST;

    public int Deaths { get; private set; }

    public int ParriesThisJump { get; private set; }

    public PlayerData.PlayerLoadouts.PlayerLoadout? Loadout { get; private set; }

    public PlayerState State { get; private set; }

    /// <summary>
    /// While SuperInvincible is set no EX shot is allowed, however full the meter.
    /// </summary>
    public bool CanUseEx => SuperMeter >= ExCost && !SuperInvincible;

    /// <summary>
    /// The giver must keep at least one heart; OnPartnerStealHealth checks the same again.
    /// </summary>
    public bool PartnerCanSteal => Health > 1;

    private PlayerId id => basePlayer.id;

    /// <summary>
    /// Only in PlayerMode.Level. In other modes the same super art is treated as an ordinary one
    /// and empties the meter at once.
    /// </summary>
    private bool HasInvincibleSuper => Loadout?.super == Super.level_super_invincible && Level.Current?.playerMode == PlayerMode.Level;

    /// <summary>What a run through the dice palace carries along; none elsewhere.</summary>
    private VizePalaceMainLevelGameInfo.PlayerStats? Carried =>
        !Level.IsVizePalace && !Level.IsVizePalaceMain ? null
        : id == PlayerId.PlayerOne ? VizePalaceMainLevelGameInfo.PLAYER_ONE_STATS
        : VizePalaceMainLevelGameInfo.PLAYER_TWO_STATS;

    public static void DebugToggleInvincible()
    {
        DebugInvincible = !DebugInvincible;
        Log.Info($"DEBUG CONSOLE: player.invincible <color=\"{(DebugInvincible ? "green" : "red")}\">{DebugInvincible}</color>");
    }

    public void LevelInit()
    {
        if (Level.Current is { } level)
        {
            level.OnWinEvent += OnWin;
            level.OnLoseEvent += OnLose;
        }
        // Must come before CalculateHealthMax, which reads the charm. It also releases
        // superBuilder_cr, which waits for a loadout.
        Loadout = PlayerData.Data.Loadouts.GetPlayerLoadout(id);
        CalculateHealthMax();
        (Health, SuperMeter) = Carried is { } carried ? (carried.HP, carried.Super) : (HealthMax, 0);
    }

    /// <summary>
    /// The switch binds tighter than the plus, so it looks at the charm alone: without bonus or
    /// health charm the sum is 3 + 0 + 0. A missing loadout also lands in the last case.
    /// </summary>
    public void CalculateHealthMax() => HealthMax = HEALTH_MAX + (Carried?.BonusHP ?? 0) + Loadout?.charm switch
    {
        Charm.charm_health_up_1 => WeaponProperties.CharmHealthUpOne.healthIncrease,
        Charm.charm_health_up_2 => WeaponProperties.CharmHealthUpTwo.healthIncrease,
        _ => 0,
    };

    public void OnPitKnockUp()
    {
        Log.Warning("<color='red'>DAMAGED BY PIT</color>");
        var place = transform.Position.AsVector2();
        // Goes through the receiver like any other hit, so invincibility and the pit charm still
        // have their say in OnDamageTaken.
        basePlayer.damageReceiver.TakeDamage(new(1, DamageDealer.Direction.Neutral, place, DamageDealer.DamageSource.Pit));
    }

    /// <summary>The partner takes a heart to come back.</summary>
    public void OnPartnerStealHealth()
    {
        if (Health <= 1)
            return;
        Health--;
        LoseBonusHP();
        OnHealthChanged();
    }

    public void SetHealth(int health)
    {
        Health = health;
        // Before OnHealthChanged, which would otherwise clamp the new hearts to the old maximum.
        CalculateHealthMax();
        OnHealthChanged();
    }

    /// <summary>
    /// What the partner had, also what he carries, or his hearts might not fit. A super art that breaks off is paid back.
    /// </summary>
    public void TakeOver(PlayerStatsManager partner)
    {
        VizePalaceMainLevelGameInfo.MoveUp();
        (Loadout, State, SuperInvincible, hardInvincibility, StoneTime) = (partner.Loadout, PlayerState.Ready, false, false, 0);
        // The partner's loadout is already in place, so the maximum computed in here includes his
        // health charm.
        SetHealth(partner.Health);
        SuperMeter = partner.State == PlayerState.Super ? SuperMeterMax : partner.SuperMeter;
        OnSuperChanged(playEffect: false);
    }

    public void OnWeaponChange(Weapon weapon) => OnWeaponChangedEvent?.Invoke(weapon);

    /// <summary>
    /// Silent: listeners hear of the heart only when OnRevive follows.
    /// </summary>
    public void OnPreRevive() => Health = 1;

    public void OnRevive()
    {
        OnHealthChanged();
        OnPlayerReviveEvent?.Invoke(id);
    }

    /// <summary>The end of a level leaves these running; only hiding the player ends them.</summary>
    public override void StopAllRoutines() { }

    protected override void OnAwake()
    {
        // Static flags outlive a level. Without this, the invincibility that OnWin or OnLose
        // switched on would last into the next one.
        GlobalInvincibility = DebugInvincible = false;
        basePlayer.damageReceiver.OnDamageTaken += OnDamageTaken;
        if (Get<LevelPlayerWeaponManager>() is { } weapons)
        {
            weapons.OnWeaponChangeEvent += OnWeaponChange;
            weapons.OnSuperEnd += OnSuperEnd;
        }
        Get<PlanePlayerWeaponManager>()?.OnWeaponChangeEvent += OnWeaponChange;
    }

    protected override void WhenEnabled()
    {
        // Stopped first, or enabling the player twice could leave two routines filling the meter
        // at double speed.
        superBuilderRoutine?.Stop();
        superBuilderRoutine = StartRoutine(superBuilder_cr());
    }

    protected override void EachStep() => UpdateStone();

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Undoes what LevelInit hooked up; with no current level there is nothing to let go of.
        if (Level.Current is not { } level)
            return;
        level.OnWinEvent -= OnWin;
        level.OnLoseEvent -= OnLose;
    }

    private void OnWin()
    {
        Log.Info("STATS: PLAYER WON");
        GlobalInvincibility = true;
    }

    private void OnLose() => GlobalInvincibility = true;

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (SuperInvincible)
            return;
        if (Loadout?.charm == Charm.charm_pit_saver)
        {
            // With this charm a pit costs nothing and gives nothing. Any other hit fills the
            // meter, even if TakeDamage then refuses it.
            if (info.damageSource == DamageDealer.DamageSource.Pit)
                return;
            AddSuper(WeaponProperties.CharmPitSaver.meterAmount, playEffect: true);
        }
        // Before the damage, because TakeDamage may set StoneTime back to 0.
        if (info.stoneTime > 0)
            GetStoned(info.stoneTime);
        if (info.damage > 0)
            TakeDamage();
    }

    private void TakeDamage()
    {
        if (SuperInvincible || hardInvincibility || State == PlayerState.Super || Level.Current is { Ending: true })
            return;
        // A hit that passes the first guard breaks the stone, even when one of the flags below
        // then spares the heart.
        StoneTime = 0;
        if (GlobalInvincibility || DebugInvincible)
            return;

        Health--;
        // Lowers the maximum where a bonus is carried, before OnHealthChanged clamps the hearts to
        // it.
        LoseBonusHP();
        OnHealthChanged();
        Level.ScoringData?.numTimesHit += 1;
        Vibrator.Vibrate(1, 0.2f, id);
        if (Health < 1)
            OnStatsDeath();
        else
        {
            hardInvincibility = true;
            FrameDelayedCallback(() => hardInvincibility = false, HardInvincibilityFrames);
        }
    }

    private void LoseBonusHP()
    {
        // Outside the dice palace there is no bonus to lose, and the maximum stays as it is.
        if (Carried is not { } carried)
            return;
        carried.LoseBonusHP();
        CalculateHealthMax();
    }

    private void OnHealthChanged()
    {
        // Clamped before the event, so listeners never receive a number below 0 or above
        // HealthMax.
        Health = Math.Clamp(Health, 0, HealthMax);
        OnHealthChangedEvent?.Invoke(Health, id);
    }

    private void OnStatsDeath()
    {
        AudioManager.Play("player_die");
        // The player is hidden by then, and hidden objects run no routines.
        SceneObjectHelper.Run("Vinyl Scratch", vinylScratch_cr);
        // Raised before Deaths goes up: a listener that reads Deaths here does not yet find this
        // death in it.
        OnPlayerDeathEvent?.Invoke(id);
        Deaths++;
        PlayerData.Data.Die(id);
    }

    private static IEnumerator<Wait> vinylScratch_cr(Component helper)
    {
        yield return BrimbleTime.WaitForSeconds(helper, VinylScratchDelay);
        AudioManager.Play("player_die_vinylscratch");
    }
}
