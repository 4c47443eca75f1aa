namespace Game;

/// <summary>Drifts along the deck on a slow wave, and bursts at the picture's edge.</summary>
public sealed class AirshipCrabLevelBubbles : AbstractProjectile
{
    private const float EdgeX = -640;

    public void Init(LevelProperties.AirshipCrab.Bubbles properties)
    {
        var wave = Chance.Float(0, MathF.Tau);
        EveryStep(seconds =>
        {
            transform.AddPosition(-properties.bubbleSpeed * seconds, MathF.Sin(wave) * properties.sinWaveStrength * 60 * seconds);
            wave += seconds;
            if (transform.Position.X <= EdgeX)
                Die();
        });
    }
}
