namespace Game;

/// <summary>Night falls once, when the moon begins to rise, and the wind freshens. All of the scenery goes by this.</summary>
public sealed class FlyingBlimpLevelSky : AbstractPausableComponent
{
    private const float fadeTime = 10;
    private const float NightWind = 1.3f;

    public FlyingBlimpLevelMoonLady moonLady = null!;

    /// <summary>It comes up in front of the day's sky.</summary>
    public Renderer replacementSprite = null!;

    public Color moonlight;

    /// <summary>From 0 by day to 1.</summary>
    public float Night { get; private set; }

    /// <summary>For what dims the scenery apart from the night.</summary>
    public float Brightness { get; set; } = 1;

    public float Wind => float.Lerp(1, NightWind, Night);

    public Color Light => Color.Lerp(Color.White, moonlight, Night) * new Color(Brightness, Brightness, Brightness);

    protected override void EachFrame()
    {
        if (moonLady.state != FlyingBlimpLevelMoonLady.State.Unspawned)
            Night = MathF.Min(1, Night + BrimbleTime.Delta / fadeTime);
        replacementSprite.Enabled = Night > 0;
        replacementSprite.Color = Color.White.WithAlpha(Night);
    }
}

/// <summary>The first time that she unravels, the land below takes fright.</summary>
public sealed class FlyingBlimpLevelDarken : AbstractPausableComponent
{
    private const float fadeMax = 0.75f, WhileSign = 0.87f;

    public FlyingBlimpLevelBlimpLady blimpLady = null!;

    protected override void WhenStarted() => StartRoutine(fade_cr(Get<FlyingBlimpLevelSky>()!));

    private IEnumerator<Wait> fade_cr(FlyingBlimpLevelSky sky)
    {
        yield return WaitUntil(() => blimpLady.fading);
        sky.Brightness = fadeMax;
        yield return WaitUntil(() => !blimpLady.fading);
        sky.Brightness = WhileSign;
        yield return WaitUntil(() => blimpLady.state == FlyingBlimpLevelBlimpLady.State.Idle);
        sky.Brightness = 1;
    }
}

/// <summary>A strip of clouds or land, in the sky's light and wind.</summary>
public sealed class FlyingBlimpLevelFadeBackground : ScrollingSprite
{
    public FlyingBlimpLevelSky sky = null!;

    protected override void EachFrame()
    {
        playbackSpeed = sky.Wind;
        foreach (var tile in copyRenderers)
            tile.Color = sky.Light;
        base.EachFrame();
    }
}

/// <summary>Farms and treetops, in the sky's light and wind: those on their way too, or they would slide over the fields.</summary>
public sealed class FlyingBlimpLevelFadeForeground : ScrollingSpriteSpawner
{
    public FlyingBlimpLevelSky sky = null!;

    private float daySpeed;

    protected override void WhenStarted() => daySpeed = speed;

    protected override void EachFrame()
    {
        speed = daySpeed * sky.Wind;
        foreach (var prop in transform.Children)
            (prop.SceneObject.Get<Renderer>()!.Color, prop.SceneObject.Get<OneTimeScrollingSprite>()!.speed) = (sky.Light, speed);
    }
}

/// <summary>The stars come out with the moon; the brightest of them come and go.</summary>
public sealed class FlyingBlimpLevelSparkle : ScrollingSprite
{
    private const float fadeTime = 0.8f;

    public FlyingBlimpLevelSky sky = null!;
    public ScrollingSprite starSprite = null!;
    public float minSecond, maxSecond;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(twinkle_cr());
    }

    private IEnumerator<Wait> twinkle_cr()
    {
        yield return WaitUntil(() => sky.Night > 0);
        yield return FadeTo(1, fadeTime, [.. starSprite.copyRenderers]);
        while (true)
        {
            yield return FadeTo(1, fadeTime);
            yield return FadeTo(0, fadeTime);
            yield return WaitFor(Chance.Float(minSecond, maxSecond));
        }
    }
}
