/*
 * Runs a devil double who works through the tuned patterns, sending out a moving wall or a volley
 * of projectiles. StartPatterns starts patterns_cr, which waits for one attack's routine to end
 * before it picks the next. Wall and projectiles hold on to their devil: at each step they call
 * his Shade, so they turn to shadow when he does, and they die once he is dead. The devils read
 * each other's pattern field to keep their walls apart.
 */
using Pattern = Game.LevelProperties.Devil.Pattern;

namespace Game;

/// <summary>
/// One of two doubles in the wings, for a phase that no difficulty has. While every player's back is turned, he and all that he sends are
/// only shadows.
/// </summary>
public sealed class DevilLevelSplitDevil : LevelProperties.Devil.Entity
{
    public int facingDirection;
    public DevilLevelSplitDevil otherDevil = null!;
    public DevilLevelSplitDevilWall wallTemplate = null!;
    public DevilLevelSplitDevilProjectile projectileTemplate = null!;
    public Transform projectileRoot = null!;

    private Pattern pattern;

    /// <summary>
    /// Holds when the sign of each staged player's x scale equals facingDirection, which must
    /// therefore be 1 or -1. With nobody on stage Any is false, so he is a shadow then too.
    /// </summary>
    public bool IsSilhouetted => !PlayerManager.OnStage.Any(player => MathF.Sign(player.transform.LocalScale.X) != facingDirection);

    public void StartPatterns() => StartRoutine(patterns_cr());

    /// <summary>Makes something of his a shadow, or solid on its layer.</summary>
    public void Shade(Component thing, SpriteLayer layer)
    {
        // Needs a renderer on the thing or below it and a collider on the thing itself. The Lit
        // material is left untinted, but layer and collider change for it as well.
        var (look, isShadow) = (thing.GetInChildren<Renderer>()!, IsSilhouetted);
        if (look.Material != Material.Lit)
            look.Color = isShadow ? Color.Black : Color.White;
        look.PutOn(isShadow ? SpriteLayer.Default : layer);
        thing.Get<Collider>()!.Enabled = !isShadow;
    }

    protected override void EachFrame() => Shade(this, SpriteLayer.Enemies);

    private IEnumerator<Wait> patterns_cr()
    {
        // Starts anywhere in the list and wraps by modulo: with three patterns and a start at 2 it
        // takes 2, 0, 1, 2. The list must not be empty.
        for (var index = Chance.Int(0, tuning.patterns.Length); ; index++)
        {
            var next = tuning.patterns[index % tuning.patterns.Length];
            if (next is not (Pattern.SplitDevilWallAttack or Pattern.SplitDevilProjectileAttack))
                yield break;
            // Never two walls at once.
            if (next == Pattern.SplitDevilWallAttack && otherDevil.pattern == next)
            {
                // The wall is skipped, not put off, as continue moves the index on. Without this
                // frame's wait, a list of nothing but walls would loop here without ever yielding.
                yield return Wait.Frame;
                continue;
            }

            // Set before the attack starts, because the other devil checks it. It keeps its value
            // through the pause after the attack, so a wall blocks the other's wall until that
            // pause is over.
            pattern = next;
            yield return StartRoutine(next == Pattern.SplitDevilWallAttack ? wall_cr() : projectile_cr());
        }
    }

    private IEnumerator<Wait> wall_cr()
    {
        var p = tuning.splitDevilWall;
        // Start and speed are both mirrored by facingDirection: for an xRange of -600 to 600 and a
        // direction of -1, the wall starts at 600 and moves left over a distance of 1200.
        var wall = wallTemplate.CopyAt(new(p.xRange.min * facingDirection, DevilLevelSplitDevilWall.Y_POS));
        wall.Init(p.speed * facingDirection, p.xRange.max - p.xRange.min, this);
        animator!.SetBool("Wall", true);
        yield return WaitUntil(() => !wall.IsAlive);
        animator.SetBool("Wall", false);
        yield return WaitFor(p.hesitateAfterAttack);
    }

    private IEnumerator<Wait> projectile_cr()
    {
        var (p, target) = (tuning.splitDevilProjectiles, new PlayerTarget());
        float delay = p.delayBetweenProjectiles;
        for (var i = 0; i < p.numProjectiles.RandomInt(); i++)
        {
            // One target serves the whole volley, but its Center is read afresh for each shot, so
            // the aim follows it.
            var from = projectileRoot.Position2D;
            ((DevilLevelSplitDevilProjectile)projectileTemplate.Create(from, from.AngleTo(target.Center), p.projectileSpeed)).Init(this);
            animator!.SetTrigger("Shoot");
            yield return WaitFor(delay);
        }

        yield return WaitFor(p.hesitateAfterAttack);
    }
}

public sealed class DevilLevelSplitDevilWall : AbstractProjectile
{
    public const float Y_POS = 30;

    public void Init(float xVelocity, float distance, DevilLevelSplitDevil devil)
    {
        DestroyDistance = distance;
        BrimbleLevelCamera.Current!.StartShake(4);
        EveryStep(step =>
        {
            if (!devil.IsAlive)
            {
                Die();
                return;
            }

            transform.AddPosition(x: xVelocity * step);
            transform.SetScale(x: Chance.Float(0.9f, 1));
            devil.Shade(this, SpriteLayer.Projectiles);
        });
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // The shake belongs to all walls together, so only the last one ends it. The search may or
        // may not still find this wall; TrueForAll holds in both cases, as it does for an empty
        // list.
        if (World.FindAll<DevilLevelSplitDevilWall>().TrueForAll(wall => wall == this))
            BrimbleLevelCamera.Current?.EndShake(0.5f);
    }
}

public sealed class DevilLevelSplitDevilProjectile : BasicProjectile
{
    public void Init(DevilLevelSplitDevil devil) => EveryStep(_ =>
    {
        if (devil.IsAlive)
            devil.Shade(this, SpriteLayer.Projectiles);
        else
            Die();
    });
}
