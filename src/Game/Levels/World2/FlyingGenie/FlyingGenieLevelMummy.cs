using System.Numerics;
using static Game.EaseUtils;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>Stationery in bandages of paper tape. It can be shot down, which the genie does not feel.</summary>
public sealed class FlyingGenieLevelMummy : BasicProjectile
{
    private const float PurpleTime = 1.5f, BrakeTime = 0.5f, WobbleRate = 10, WobbleStep = 2;

    public MummyType type;

    /// <summary>The violet ink that clings to it at first.</summary>
    public Renderer purpleSprite = null!;

    private Coffin properties = null!;

    public enum MummyType { Classic, Chomper, Grabby }

    public void Init(float speed, float rotation, Coffin properties, int sortingOrder)
    {
        (Speed, transform.Angle, this.properties) = (speed, rotation, properties);
        (Get<Renderer>()!.Order, purpleSprite.Order) = (sortingOrder, sortingOrder + 1);
        GiveHealth(properties.mummyGenieHP, Unravel, survivesZero: true);
        PlayHere("genie_mummy_voice_attack");
        FadeTo(0, PurpleTime, purpleSprite);
        if (type == MummyType.Classic && properties.mummyASinWave)
            Wobble(MathUtils.AngleToDirection(rotation) - transform.Position2D);
    }

    public void ChangeSpeed()
    {
        if (properties.mummyCSlowdown)
            TweenValue(-properties.mummyCSpeed, 0, BrakeTime, EaseType.linear, speed => Speed = speed);
    }

    /// <summary>Across the line to the middle of the sky, unless that is level.</summary>
    private void Wobble(Vector2 line)
    {
        if (line.Y == 0)
            return;
        var (axis, angle) = (new Vector2(1, -line.X / line.Y).Normalized(), 0f);
        EveryStep(seconds => transform.Position2D += axis * (MathF.Sin(angle += WobbleRate * seconds) * WobbleStep));
    }

    private void Unravel()
    {
        Die();
        purpleSprite.Enabled = false;
        AudioManager.Stop("genie_mummy_voice_attack");
        PlayHere("genie_mummy_voice_die");
    }
}
