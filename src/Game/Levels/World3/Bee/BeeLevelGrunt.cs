/*
 * Flies one bee straight across the stage, to be destroyed once it is past GoneAt on either side.
 * If its health runs out first, Die stops the flight, lets the briefcase go and plays the death
 * where the bee was hit.
 */
namespace Game;

/// <summary>An errand bee with a sample case, who stops for nobody.</summary>
public sealed class BeeLevelGrunt : AbstractCollidableObject
{
    internal const float GoneAt = 1280;

    public BeeLevelGruntBriefcase briefcaseTemplate = null!;

    /// <param name="side">Where it comes from: 1 is the right.</param>
    public void Init(int side, LevelProperties.Bee.Grunts tuning)
    {
        transform.SetScale(side, 1);
        GiveHealth(tuning.health, Die);
        StartRoutine(fly_cr(-side * tuning.speed));
    }

    private IEnumerator<Wait> fly_cr(float velocity)
    {
        yield return FlyOn(new(velocity, 0), until: () => MathF.Abs(transform.Position.X) > GoneAt);
        SceneObject.Destroy();
    }

    private void Die()
    {
        StopAllRoutines();
        AudioManager.Play(Sfx.Level_Bee_Grunt_Death);
        // Must stay above the random scale set below: LocalScale.X still holds the side here, and
        // the case takes its direction from it.
        briefcaseTemplate.CopyAt(transform.Position2D).Init(transform.LocalScale.X);
        IsSolid = false;
        animator!.Play("Die");
        transform.Angle = Chance.Int(0, 360);
        transform.SetScale(MathUtils.PlusOrMinus(), MathUtils.PlusOrMinus());
    }
}
