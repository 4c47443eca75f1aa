using System.Numerics;

namespace Game;

/// <summary>The genie, looking out of a pillar. He feels every hit, and a few of them leave a hole.</summary>
public sealed class FlyingGenieLevelGenieHead : AbstractProjectile
{
    private static readonly Vector2 BurstOffset = new(-75, 0);

    public Effect headExplode = null!;

    public FlyingGenieLevelGenieHead Init(float health, FlyingGenieLevelGenie parent)
    {
        GiveHealth(health, Burst, survivesZero: true).OnDamaged += parent.DoDamage;
        return this;
    }

    private void Burst()
    {
        PlayHere("genie_pillar_destruction");
        headExplode.Create(transform.Position2D + BurstOffset);
        Die();
    }
}
