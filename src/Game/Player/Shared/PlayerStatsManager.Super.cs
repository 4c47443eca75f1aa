/*
 * Keeps the super meter between 0 and its maximum and tells listeners about each change. Gains go
 * through AddSuper, which ignores them while SuperInvincible is set; spending and draining change
 * SuperMeter directly and then call OnSuperChanged, which clamps before it raises the event. An
 * ordinary super art empties the meter at its start, the invincible one drains it after
 * OnSuperEnd.
 */
namespace Game;

/// <summary>The super meter: filled by hits and parries, emptied by EX shots and super arts.</summary>
public sealed partial class PlayerStatsManager
{
    /// <param name="damage">As the shot dealt it; the meter counts what it would have dealt alone and without charms.</param>
    public void OnDealDamage(float damage, DamageDealer dealer) =>
        AddSuper(damage * SUPER_ON_DEAL_DAMAGE / dealer.DamageMultiplier, playEffect: false);

    public void OnParry(float multiplier = 1)
    {
        AddSuper(multiplier * SUPER_ON_PARRY, playEffect: true);
        Level.ScoringData?.numParries += 1;
        OnlineManager.Instance.Interface.IncrementStat(id, "Parries", 1);
        CountParryChain();
        // Comparing floats for equality works here because the clamp in AddSuper stores the
        // maximum itself once it is reached.
        AudioManager.Play(SuperMeter == SuperMeterMax ? "player_parry_power_up_full" : "player_parry_power_up");
    }

    public void ParryOneQuarter() => OnParry(0.25f);

    /// <summary>A new jump, a new chain.</summary>
    public void ResetJumpParries() => ParriesThisJump = 0;

    public void OnSuper()
    {
        if (!HasInvincibleSuper)
        {
            SuperMeter = 0;
            OnSuperChanged(playEffect: true);
        }
        State = PlayerState.Super;
    }

    public void OnSuperEnd()
    {
        if (HasInvincibleSuper)
            StartRoutine(drain_cr());
        State = PlayerState.Ready;
    }

    public void OnEx()
    {
        // CanUseEx is not asked here; with less than the cost left, the clamp stops at 0.
        SuperMeter -= EX_COST;
        OnSuperChanged(playEffect: true);
    }

    public void AddEx() => AddSuper(EX_COST, playEffect: true);

    public void DebugAddSuper() => AddEx();

    public void DebugFillSuper()
    {
        SuperMeter = SUPER_MAX;
        OnSuperChanged(playEffect: true);
    }

    public void SetInvincible(bool invincible) => SuperInvincible = invincible;

    private void AddSuper(float amount, bool playEffect)
    {
        if (SuperInvincible)
            return;
        SuperMeter += amount;
        OnSuperChanged(playEffect);
    }

    private void OnSuperChanged(bool playEffect)
    {
        SuperMeter = Math.Clamp(SuperMeter, 0, SuperMeterMax);
        OnSuperChangedEvent?.Invoke(SuperMeter, id, playEffect);
    }

    private void CountParryChain()
    {
        // No level, either tutorial, or a fight in planes: the parry fills the meter but counts
        // for no chain.
        if (Level.Current is not { CurrentLevel: not (Levels.Tutorial or Levels.ShmupTutorial), playerMode: not PlayerMode.Plane })
            return;
        ParriesThisJump++;
        if (PlayerData.Data.GetNumParriesInRow(id) < ParriesThisJump)
            PlayerData.Data.SetNumParriesInRow(id, ParriesThisJump);
        // Equality, not "at least", so that a longer chain asks for the achievement once per jump.
        if (ParriesThisJump == ParriesForChain)
            OnlineManager.Instance.Interface.UnlockAchievement(id, "ParryChain");
    }

    private IEnumerator<Wait> superBuilder_cr()
    {
        // The loadout is null until LevelInit has run, which may be after this routine starts.
        while (Loadout is null)
            yield return Wait.Frame;
        while (Loadout.charm == Charm.charm_super_builder)
        {
            yield return BrimbleTime.WaitForSeconds(this, WeaponProperties.CharmSuperBuilder.delay);
            AddSuper(WeaponProperties.CharmSuperBuilder.amount, playEffect: false);
        }
    }

    /// <summary>The invincibility art is paid for while it lasts.</summary>
    private IEnumerator<Wait> drain_cr()
    {
        while (SuperMeter > 0)
        {
            // A full meter lasts durationFX seconds, a half-full one half as long. The clamp turns
            // the last overshoot into exactly 0, which ends the loop.
            SuperMeter -= SuperMeterMax * BrimbleTime.Delta / WeaponProperties.LevelSuperInvincibility.durationFX;
            OnSuperChanged(playEffect: true);
            yield return Wait.Frame;
        }
    }
}
