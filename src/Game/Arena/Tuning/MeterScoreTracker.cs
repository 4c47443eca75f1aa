namespace Game;

/// <summary>Counts a super art or an EX shot for the grade once, at its first hit, however many follow.</summary>
public sealed class MeterScoreTracker(MeterScoreTracker.Type type)
{
    private const int ScoreOfSuper = 5, ScoreOfEx = 1;

    private bool alreadyAddedScore;

    public enum Type
    {
        Super,
        Ex,
    }

    public void Add(DamageDealer dealer) => dealer.OnDealDamage += OnDealDamage;

    public void Add(AbstractProjectile projectile) => projectile.AddToMeterScoreTracker(this);

    private void OnDealDamage(float damage, DamageReceiver receiver, DamageDealer dealer)
    {
        if (alreadyAddedScore)
            return;
        alreadyAddedScore = true;
        Level.ScoringData?.superMeterUsed += type == Type.Super ? ScoreOfSuper : ScoreOfEx;
    }
}
