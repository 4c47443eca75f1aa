namespace Game;

/// <summary>A puffball that flies to where a player was, waits, and bursts.</summary>
public sealed class FlowerLevelCloudBomb : AbstractCollidableObject
{
    public void OnCloudBombStart(Vector2 target, LevelProperties.Flower.PuffUp tuning)
    {
        EndWithBoss();
        StartRoutine(explode_cr(target, tuning));
    }

    private IEnumerator<Wait> explode_cr(Vector2 target, LevelProperties.Flower.PuffUp tuning)
    {
        yield return MoveTo(target, tuning.speed);
        yield return WaitFor(tuning.delayExplosion);
        animator!.SetTrigger("Explode");
    }
}
