namespace Game;

/// <summary>A sulking cloud. It drizzles where its bolt will stand; only the bolt hurts, and each player once.</summary>
public sealed class BatLevelLightning : AbstractCollidableObject
{
    public SceneObject lightning = null!;
    public Effect puff = null!;

    public void Init(LevelProperties.Bat.BatLightning properties)
    {
        EndWithBoss(Die);
        StartRoutine(lightning_cr(properties));
    }

    private IEnumerator<Wait> lightning_cr(LevelProperties.Bat.BatLightning properties)
    {
        yield return WaitFor(properties.cloudWarning);
        lightning.Active = true;
        animator!.Play("Strike");
        yield return WaitFor(properties.lightningOnDuration);
        Die();
    }

    private void Die()
    {
        puff.Create(transform.Position);
        SceneObject.Destroy();
    }
}
