using static Game.EaseUtils;

namespace Game;

/// <summary>Ink in the players' eyes: each drop spatters the picture and darkens it further, until they keep dry for a while.</summary>
public sealed class PirateLevelSquidInkOverlay : LevelProperties.Pirate.Entity
{
    private const int DELAY_MAX = 10;
    private const float DELAY_WAIT = 0.025f;

    public Effect largeSplat = null!, smallSplat = null!;
    public Splat[][] splatGroups = [];

    private float targetAlpha;

    public float alpha
    {
        get => renderer.Color.A;
        private set => renderer.SetOpacity(value);
    }

    private Renderer renderer => Get<Renderer>()!;

    public void Hit()
    {
        if (!renderer.Enabled)
            AudioManager.Play("level_pirate_squid_blackout_screen");
        renderer.Enabled = true;
        StopAllRoutines();
        foreach (var splat in splatGroups.GetRandom())
            DoAfter(Chance.Int(0, DELAY_MAX) * DELAY_WAIT, () => (splat.isLarge ? largeSplat : smallSplat).Create(splat.position));
        StartRoutine(hit_cr(properties.CurrentState.squid));
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Clear();
    }

    // The ink clears in its own time, also after the last blow.
    protected override void OnBossDeath() { }

    private void Clear() => (alpha, targetAlpha, renderer.Enabled) = (0, 0, false);

    // Each frame blends on from where the last one got, so most of either change comes early.
    private IEnumerator<Wait> hit_cr(LevelProperties.Pirate.Squid squid)
    {
        targetAlpha = MathF.Min(1, targetAlpha + squid.opacityAdd);
        yield return TweenValue(0, 1, squid.opacityAddTime, EaseType.linear, share => Blend(targetAlpha, share));
        yield return WaitFor(squid.darkHoldTime);
        yield return TweenValue(0, 1, squid.darkFadeTime, EaseType.linear, share => targetAlpha = Blend(0, share));
        Clear();
    }

    private float Blend(float goal, float share) => BrimbleTime.Delta > 0 ? alpha = float.Lerp(alpha, goal, share) : alpha;

    public readonly record struct Splat(Vector2 position, bool isLarge = false);
}
