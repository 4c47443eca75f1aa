/*
 * Handles the lady's visits: PopUp refills her own health and makes her a target, and Leave ends
 * that. In between, hits wear her health down until shotEnough turns true, which only reports it;
 * sending her off is up to the caller. The two Fire methods copy a projectile template to its spot
 * and start it with the current state's tuning.
 */
namespace Game;

/// <summary>The lady in the turret. The castle calls her up and down; her puppet cues the throws.</summary>
public sealed class BaronessLevelBaroness : LevelProperties.Baroness.Entity
{
    public Transform baronessTossPoint = null!, baronessProjectileShootPoint = null!;
    public BaronessLevelBaronessProjectileBunch baronessProjectileBunch = null!;
    public BaronessLevelFollowingProjectile baronessFollowProjectile = null!;

    /// <summary>Only then do hits on her cost the boss's health.</summary>
    public bool isEasyFinal;

    public int popUpCounter, transformCounter;

    private float health;

    public int shootCounter { get; private set; }

    /// <summary>
    /// Exactly 0 is not enough: with 20 HP, two hits of 10 leave her up until the next.
    /// </summary>
    public bool shotEnough => health < 0;

    private LevelProperties.Baroness.BaronessLady tuning => properties.CurrentState.baronessLady;

    public void PopUp()
    {
        (health, shootCounter) = (tuning.HP, 0);
        SetTarget(true);
        animator!.Play("Baroness_Pop_Up");
    }

    public void Leave()
    {
        SetTarget(false);
        // A ToShoot still waiting would otherwise set off a throw later.
        animator!.ResetTrigger("ToShoot");
        animator.Play("Baroness_Leave");
    }

    public void FireProjectileBunch()
    {
        shootCounter++;
        PlayHere("level_baroness_gun_fire");
        var aim = transform.Position2D.DirectionTo(new PlayerTarget().Position);
        baronessProjectileBunch.CopyAt(baronessProjectileShootPoint.Position2D).Init(aim, tuning);
    }

    public void FireFinalProjectile() => baronessFollowProjectile.CopyAt(baronessTossPoint.Position2D).Init(tuning);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // She cannot be hit before her first PopUp.
        SetTarget(false);
    }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        health -= info.damage;
        if (isEasyFinal)
            base.OnDamageTaken(info);
    }

    protected override void OnBossDeath() => Succumb("Death");

    private void SetTarget(bool on) => IsSolid = TakesHits = on;
}
