namespace Game;

/// <summary>A strip of sky that goes by with the wind, and crawls without one.</summary>
public class DragonLevelScrollingSprite : ScrollingSprite
{
    private const float MIN_SPEED = 0.1f;

    protected override void WhenStarted()
    {
        negativeDirection = ((DragonLevel)Level.Current!).properties.CurrentState.clouds.movingRight;
        base.WhenStarted();
    }

    protected override void EachFrame()
    {
        playbackSpeed = float.Lerp(MIN_SPEED, 1, DragonLevel.SPEED);
        base.EachFrame();
    }
}

/// <summary>One that gives way to another when the storm comes.</summary>
public sealed class DragonLevelBackgroundChange : DragonLevelScrollingSprite
{
    private const float fadeTime = 6;

    /// <summary>Hidden and clear until then.</summary>
    public SceneObject replacementSprite = null!;

    public void StartChange() => StartRoutine(change_cr());

    private IEnumerator<Wait> change_cr()
    {
        replacementSprite.Active = true;

        // A strip lays out its copies when it starts.
        yield return Wait.Frame;
        yield return Wait.Frame;
        FadeTo(1, fadeTime, [.. replacementSprite.GetAllInChildren<Renderer>()]);
        yield return FadeTo(0, fadeTime);
        SceneObject.Active = false;
    }
}

/// <summary>A lamp behind the tissue. It stays dimmer than any shot, and dies away slowly.</summary>
public sealed class DragonLevelBackgroundFlash : AbstractPausableComponent
{
    private const float FirstLight = 0.7f, SecondLight = 1, Afterglow = 0.6f;

    public void Show(DragonLevel.LightningState lightning)
    {
        var lamp = Get<Renderer>()!;
        StopAllRoutines();
        if (lightning == DragonLevel.LightningState.Off)
            TweenValue(lamp.Color.A, 0, Afterglow, EaseUtils.EaseType.easeOutSine, lamp.SetOpacity);
        else
            lamp.SetOpacity(lightning == DragonLevel.LightningState.FirstFlash ? FirstLight : SecondLight);
    }
}

/// <summary>The fair's helter-skelter, which reaches up through the clouds. Its vane turns with the wind.</summary>
public sealed class DragonLevelSpire : AbstractPausableComponent
{
    private const float fadeTime = 3;

    private static readonly Color Dusk = Color.Hex("#6a6aa8");

    public Renderer replacementSprite = null!;

    public void StartChange()
    {
        FadeTo(1, fadeTime, replacementSprite);

        // Left bright against the storm, the vane would pass for a firework.
        StartRoutine(GetInChildren<Puppet>()!.tint_cr(Dusk, fadeTime));
    }

    protected override void EachFrame() => Get<AnimationHelper>()!.Speed = DragonLevel.SPEED;
}

public sealed class DragonLevelRain : AbstractPausableComponent
{
    private const float fadeTime = 3;

    public void StartRain() => StartRoutine(fade_cr());

    private IEnumerator<Wait> fade_cr()
    {
        foreach (var sheet in transform.Children)
            sheet.SceneObject.Active = true;
        yield return Wait.Frame;
        yield return Wait.Frame;
        FadeTo(1, fadeTime);
    }
}

public sealed class DragonLevelLightning : AbstractPausableComponent
{
    internal const int Bolts = 10;

    /// <summary>Behind the tissue, behind the tower, or before it.</summary>
    private static readonly int[] layerOrder = [3, 5, 8];

    public void PlayLightning()
    {
        animator!.Play($"Bolt_{Chance.Int(0, Bolts) + 1}");
        Get<Renderer>()!.Order = layerOrder.GetRandom();
        AudioManager.Play("level_dragon_amb_thunder");
    }
}
