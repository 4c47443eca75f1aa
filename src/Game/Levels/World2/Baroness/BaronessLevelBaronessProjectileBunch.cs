/*
 * Moves a group of sugar lumps along one fixed direction while each lump keeps its own health. The
 * group has no health itself and goes once its last child is gone.
 */
namespace Game;

/// <summary>Three lumps of sugar from her tongs. They keep together, but each is shot down on its own.</summary>
public sealed class BaronessLevelBaronessProjectileBunch : AbstractPausableComponent
{
    private const float GrowTime = 0.3f;

    public void Init(Vector2 pointAt, LevelProperties.Baroness.BaronessLady tuning)
    {
        foreach (var lump in GetAllInChildren<BaronessLevelBaronessProjectile>())
            lump.Init(tuning.projectileHP);
        TweenScale(new(0.01f), Vector2.One, GrowTime, EaseUtils.EaseType.linear);
        EveryStep(seconds =>
        {
            // The direction is used at the length it is given, so a vector longer than one also
            // makes the bunch faster.
            transform.Position2D += pointAt * tuning.projectileSpeed * seconds;
            if (transform.Children.Count == 0)
                SceneObject.Destroy();
        });
    }
}

public sealed class BaronessLevelBaronessProjectile : AbstractProjectile
{
    protected override bool DestroyedAfterLeavingScreen => true;

    public void Init(float health) => EndWithBoss(GiveHealth(health, Die, survivesZero: true).Kill);
}
