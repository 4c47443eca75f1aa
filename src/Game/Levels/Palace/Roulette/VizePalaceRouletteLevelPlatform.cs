namespace Game;

/// <summary>A pink counter on its edge. A parry knocks it flat, and for a while it can be stood on.</summary>
public sealed class VizePalaceRouletteLevelPlatform : ParrySwitch
{
    private static readonly MinMax SparkleDelay = new(0.25f, 1), SheenEvery = new(1, 4);

    public Collider platform = null!;
    public Renderer sheen = null!;

    /// <summary>Out of step with its neighbours.</summary>
    public bool isOffset;

    private LevelProperties.VizePalaceRoulette.Platform properties = null!;
    private int untilSheen;

    /// <summary>To be parried; otherwise to be stood on.</summary>
    public bool IsUp
    {
        get => !platform.Enabled;
        private set
        {
            (IsOffered, platform.Enabled, sheen.Enabled) = (value, !value, false);
            animator!.SetBool("isFlipped", !value);
            ParryPaint.Show(SceneObject, value);
        }
    }

    public void Init(LevelProperties.VizePalaceRoulette.Platform group) => properties = group;

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        IsUp = false;
        DoAfter(properties.platformOpenDuration, () => IsUp = true);
    }

    public void CheckSheen()
    {
        sheen.Enabled = untilSheen-- == 0 && IsUp;
        if (untilSheen < 0)
            untilSheen = SheenEvery.RandomInt();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (untilSheen, IsUp) = (SheenEvery.RandomInt(), true);
        animator!.SetBool("isOffset", isOffset);
        Every(SparkleDelay, Sparkle);
    }

    private void Sparkle()
    {
        if (IsUp)
            animator!.SetTrigger("onSparkle");
    }
}
