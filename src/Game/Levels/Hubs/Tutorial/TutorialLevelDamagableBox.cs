namespace Game;

/// <summary>Stands in the way until it is shot to bits.</summary>
public sealed class TutorialLevelDamagableBox : AbstractCollidableObject
{
    public float boxHealth = 20;
    public SceneObject toDisable = null!, toEnable = null!;
    public PlatformingLevelGenericExplosion explosionTemplate = null!;
    public Vector3 explosionPosition;
    public TutorialLesson? lesson;

    protected override void WhenStarted()
    {
        var health = GiveHealth(boxHealth, Break);

        // A big shot hits in passing, and from close by only once or twice. To a beginner it must never seem to have missed.
        Get<DamageReceiver>()!.OnDamageTaken += info =>
        {
            if (info.damageSource == DamageDealer.DamageSource.Ex)
                health.Kill();
        };
    }

    private void Break()
    {
        (toEnable.Active, toDisable.Active) = (true, false);
        explosionTemplate.Create(transform.Position + explosionPosition);
        PlayHere("sfx_object_explode");
        lesson?.Score();
        SceneObject.Destroy();
    }
}
