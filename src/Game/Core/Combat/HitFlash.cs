namespace Game;

/// <summary>Lights up an object's pictures as long as hits keep coming, like paper in front of a lamp.</summary>
public class HitFlash : AbstractSceneComponent
{
    private const float TimePerHit = 0.1f;
    private const float Lit = 0.0416f, Unlit = 0.0832f;

    /// <summary>The colour of the light.</summary>
    public Color damageColor = Color.White;

    public DamageReceiver? damageReceiver;
    public bool includeSelf = true;
    public Renderer[] otherRenderers = [];

    private RendererProperties? self;
    private RendererProperties[] renderers = [];
    private float time;

    public bool flashing { get; private set; }

    public void Flash()
    {
        time = TimePerHit;
        if (!flashing && SceneObject.ActiveInHierarchy)
            StartRoutine(flash_cr());
    }

    /// <param name="t">0 for the pictures as they are, 1 for fully lit.</param>
    public void SetColor(float t)
    {
        self?.SetColor(damageColor, t);
        foreach (var renderer in renderers)
            renderer.SetColor(damageColor, t);
    }

    public void SetScale(Vector3 original, float s)
    {
        self?.transform.LocalScale = original * s;
        foreach (var renderer in renderers)
            renderer.transform.LocalScale = renderer.scale * s;
    }

    public override void StopAllRoutines()
    {
        base.StopAllRoutines();
        SetColor(0);
        SetScale(Vector3.One, 1);
        time = 0;
        flashing = false;
    }

    protected override void WhenCreated()
    {
        if (includeSelf && Get<Renderer>() is { } own)
            self = new(own);
        renderers = [.. otherRenderers.Select(static renderer => new RendererProperties(renderer))];
        damageReceiver ??= Get<DamageReceiver>();
        damageReceiver?.OnDamageTaken += Flash;
    }

    protected override void EachFrame()
    {
        time -= BrimbleTime.Delta;

        // A long freeze would catch it in the middle of a blink.
        if (flashing && BrimbleTime.Delta == 0)
            SetColor(0);
    }

    // Hidden in the middle of a blink, it would come back in the wrong colour and never flash again.
    protected override void WhenDisabled()
    {
        if (!flashing || SceneObject.ActiveInHierarchy)
            return;
        SetColor(0);
        flashing = false;
    }

    private void Flash(DamageDealer.DamageInfo info) => Flash();

    private IEnumerator<Wait> flash_cr()
    {
        flashing = true;
        while (time > 0)
        {
            SetColor(1);
            yield return BrimbleTime.WaitForSeconds(this, Lit);
            SetColor(0);
            yield return BrimbleTime.WaitForSeconds(this, Unlit);
        }
        flashing = false;
    }

    private sealed class RendererProperties(Renderer renderer)
    {
        // How it looked before the light came on: it may have faded or turned pink since it was made.
        private (Color Color, Material Material)? unlit;
        private Color lit;

        public Transform transform { get; } = renderer.Transform;

        public Vector3 scale { get; } = renderer.Transform.LocalScale;

        public void SetColor(Color damage, float t)
        {
            var (color, material) = unlit ??= (renderer.Color, renderer.Material);

            // Dyed in the middle of a blink, it keeps the new colour.
            if (renderer.Color != lit.WithAlpha(renderer.Color.A))
                unlit = (color = renderer.Color, material);
            renderer.Color = lit = Color.Lerp(color, damage, t).WithAlpha(renderer.Color.A);
            if (t > 0)
            {
                renderer.Material = material == Material.Pink ? Material.LitPink : Material.Lit;
                return;
            }
            if (renderer.Material == Material.Lit || renderer.Material == Material.LitPink)
                renderer.Material = material;
            unlit = null;
        }
    }
}
