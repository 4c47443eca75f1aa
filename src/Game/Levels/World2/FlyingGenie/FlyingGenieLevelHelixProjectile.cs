using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>One of two inverted commas that weave through each other.</summary>
public sealed class FlyingGenieLevelHelixProjectile : AbstractProjectile
{
    /// <summary>Its greatest speed up or down, for each unit of the loop's size.</summary>
    private const float Climb = 30;

    private const float EndX = -700;

    // Its wave may lead it out of the picture and in again: only the left edge ends it.
    public void Init(Coffin properties, bool topOne)
    {
        animator!.SetBool("OnTop", topOne);
        var (side, size, angle) = (topOne ? 1 : -1, properties.heartLoopYSize, 0f);
        EveryStep(seconds =>
        {
            angle += side * properties.heartShotYSpeed * seconds;
            transform.AddPosition(-properties.heartShotXSpeed * seconds, side * size * MathF.Sin(angle + size) * Climb * seconds);
            if (transform.Position.X < EndX)
                Remove();
        });
    }
}
