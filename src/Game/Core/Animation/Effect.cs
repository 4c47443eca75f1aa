namespace Game;

/// <summary>A spark, a puff, a burst: plays once, with a look drawn by lot, and is gone.</summary>
public class Effect : AbstractCollidableObject
{
    public bool randomRotation;
    public bool randomMirrorX;
    public bool randomMirrorY;

    public virtual Effect Create(Vector3 position) => Create(position, Vector3.One);

    public virtual Effect Create(Vector3 position, Vector3 scale)
    {
        var effect = InstantiateTemplate<Effect>()!;
        if (randomMirrorX && Rand.Bool())
            scale.X = -scale.X;
        if (randomMirrorY && Rand.Bool())
            scale.Y = -scale.Y;
        effect.Initialize(position, scale, randomRotation);
        return effect;
    }

    public virtual void Initialize(Vector3 position, Vector3 scale, bool randomR)
    {
        animator?.SetInt("Effect", Chance.Int(0, animator.GetInt("Count")));
        transform.Position = position;
        transform.LocalScale = scale;
        if (randomR)
            transform.SetEulerAngles(0, 0, Chance.Float(0, 360));
    }

    /// <summary>The end of its clip.</summary>
    public virtual void OnEffectComplete() => SceneObject.Destroy();

    public void Play() => animator?.Play("A");

    public void PlaySound(Sfx sfx) => AudioManager.Play(sfx);
}

public static class EffectExtensions
{
    // No overload of the effect's own, which would make every "Create(new(x, y, z))" ambiguous.
    public static Effect Create(this Effect template, Vector2 position) => template.Create(new Vector3(position, 0));
}

/// <summary>Leaves a trail of effects behind whatever moves.</summary>
public sealed class EffectSpawner : AbstractSceneComponent
{
    public Effect effectTemplate = null!;

    /// <summary>Turns and grows with the object.</summary>
    public Vector2 offset;

    public float delay = 1;

    protected override void WhenStarted() => StartRoutine(loop_cr());

    private IEnumerator<Wait> loop_cr()
    {
        while (true)
        {
            yield return BrimbleTime.WaitForSeconds(this, delay);
            var effect = effectTemplate.Create(transform.Position).transform;
            effect.SetParent(transform);
            effect.ResetLocalTransforms();
            effect.LocalPosition = new(offset, 0);
            effect.SetParent(null);
        }
    }
}

/// <summary>Drops effects somewhere in a circle, more of them near its middle.</summary>
public sealed class EffectRadius : AbstractPausableComponent
{
    public Effect effect = null!;
    public float radius = 100;
    public Vector2 offset;

    public void CreateInRadius()
    {
        var way = new Vector2(Chance.Value * Rand.PosOrNeg(), Chance.Value * Rand.PosOrNeg());
        if (way != Vector2.Zero)
            way = Vector2.Normalize(way);
        var middle = transform.Position.AsVector2() + offset;
        effect.Create(new(middle + way * (radius * Chance.Value), 0));
    }
}
