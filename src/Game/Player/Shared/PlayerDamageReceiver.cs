/*
 * Stands between a hit and the base receiver, dropping what the player can't be hurt by. A hit
 * with damage that gets through starts a countdown in timer, and while it is above zero other
 * damage is refused; EachFrame runs it down and makes the player vulnerable again. A revival
 * starts a longer countdown through the controller's event.
 */
namespace Game;

/// <summary>Decides whether a hit on a player counts, and gives the player time to get away after one.</summary>
public sealed class PlayerDamageReceiver : DamageReceiver
{
    public const float TIME_HIT = 2;
    public const float TIME_REVIVED = 3;

    private AbstractPlayerController player = null!;
    private float timer;

    public enum State
    {
        Vulnerable,
        Invulnerable,
        Other,
    }

    public State state { get; private set; }

    public override void TakeDamage(DamageDealer.DamageInfo info)
    {
        if (player.stats.SuperInvincible)
            return;
        // A hit without damage but with stoneTime skips these checks, so it gets through even
        // during the countdown and starts none.
        if (info.damage > 0)
        {
            if (!player.CanTakeDamage || !Enabled || timer > 0)
                return;
            var isPitSaver = player.stats.Loadout?.charm == Charm.charm_pit_saver;
            // Set before the base hears of the hit, so anything that strikes during its handling
            // already finds the timer running.
            Invulnerable(TIME_HIT * (isPitSaver ? WeaponProperties.CharmPitSaver.invulnerabilityMultiplier : 1));
        }
        else if (info.stoneTime <= 0)
            return;
        base.TakeDamage(info);
    }

    public void OnWin() => state = State.Other;

    public void OnDeath() => state = State.Other;

    public void Vulnerable() => state = State.Vulnerable;

    public void Invulnerable(float time) => (state, timer) = (State.Invulnerable, time);

    protected override void WhenCreated()
    {
        if (type != Type.Player)
            Log.Warning("Set PlayerDamageReceiver:Type to Type.Player", this);
        type = Type.Player;
        base.WhenCreated();
        player = Get<AbstractPlayerController>()!;
        player.OnReviveEvent += _ => Invulnerable(TIME_REVIVED);
    }

    protected override void EachFrame()
    {
        if (state != State.Invulnerable || timer <= 0)
            return;
        timer -= BrimbleTime.Delta;
        if (timer <= 0)
            state = State.Vulnerable;
    }
}
