/*
 * Flies the fan out to the left, holds it out of sight, and brings it back lower down with its
 * speed reversed. FlowerLevelFlower copies it, calls OnBoomerangStart, and sets a negative Speed
 * after a delay; boomerang_cr then works by position alone.
 */
namespace Game;

/// <summary>Her fan: out over the pots, and back under them.</summary>
public sealed class FlowerLevelBoomerang : BasicProjectile
{
    private const string First = "flower_boomerang_1", Further = "flower_boomerang_2";
    private const float TurnsBeyondLeft = 100, EndsBeyondRight = 500;
    private const float FadeInTime = 1, FadeOutTime = 3;

    public Transform shadow = null!;

    private string hum = First;

    /// <summary>
    /// It turns 100 beyond the left edge, so leaving the screen must not destroy it.
    /// </summary>
    protected override bool DestroyedAfterLeavingScreen => false;

    public void OnBoomerangStart(float offScreenDelay)
    {
        Hum();
        StartRoutine(boomerang_cr(Level.Current!, offScreenDelay));
    }

    public override void OnLevelEnd()
    {
        AudioManager.Stop(First);
        AudioManager.Stop(Further);
        base.OnLevelEnd();
    }

    /// <summary>The first that is out hums higher than any other. It outlasts the fan, so it is no loop of its own.</summary>
    private void Hum()
    {
        // The count includes this fan, so more than 1 means that another is out.
        if (World.FindAll<FlowerLevelBoomerang>().Count > 1)
            hum = Further;
        if (!AudioManager.CheckIfPlaying(hum))
            AudioManager.Attenuation(hum, attenuation: true, 0);
        AudioManager.PlayLoop(hum);
        AudioManager.FollowObject(hum, transform);
        AudioManager.FadeSFXVolume(hum, FlowerSounds.All[hum].Volume, FadeInTime);
    }

    private IEnumerator<Wait> boomerang_cr(Level level, float offScreenDelay)
    {
        shadow.SetPosition(y: level.Ground);
        yield return WaitUntil(() => transform.Position.X <= level.Left - TurnsBeyondLeft);

        // It must have its leftward speed by now, as the way back is that speed negated. It
        // returns a sixth of the level's height above the ground.
        move = false;
        yield return WaitFor(offScreenDelay);
        (move, Speed) = (true, -Speed);
        transform.SetPosition(y: level.Ground + level.Height / 6);
        shadow.SetPosition(y: level.Ground);
        yield return WaitUntil(() => transform.Position.X >= level.Right + EndsBeyondRight);
        AudioManager.FadeSFXVolume(hum, 0, FadeOutTime);
        Remove();
    }
}
