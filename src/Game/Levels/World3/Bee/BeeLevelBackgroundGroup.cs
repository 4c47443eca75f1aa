/*
 * Sinks one storey at the level's speed and sends it round again. Init must come first, as it sets
 * the level and the shelves that the later steps use; then EachStep moves the storey and EachFrame
 * looks whether it has passed MIN_Y.
 */
namespace Game;

/// <summary>One storey with its shelves. Sunk out of sight, it comes back at the top, newly dressed.</summary>
public sealed class BeeLevelBackgroundGroup : AbstractSceneComponent
{
    private const float MIN_Y = -800;

    public SceneObject[] variations = [];

    private BeeLevelPlatforms platforms = null!;
    private BeeLevel level = null!;
    private int count;

    public void Init(BeeLevelPlatforms template, int storeys)
    {
        (level, count) = ((BeeLevel)Level.Current!, storeys);
        platforms = template.CopyAt(transform.Position2D);
        platforms.transform.SetParent(transform);
        platforms.Init();
        Randomize();
    }

    public void SetY(float y) => transform.Position2D = new(0, y);

    protected override void EachStep() => SetY(transform.Position.Y + level.Speed * BrimbleTime.FixedDelta);

    protected override void EachFrame()
    {
        if (transform.Position.Y >= MIN_Y)
            return;
        Randomize();
        // Lifts by the height of the whole stack instead of to a fixed place, so the overshoot is
        // kept and the spacing holds: with four storeys, -803 becomes 1017.
        SetY(transform.Position.Y + count * BeeLevelBackground.GROUP_OFFSET);
    }

    private void Randomize()
    {
        platforms.Randomize(level.MissingPlatformCount);
        var chosen = variations.GetRandom();
        foreach (var variation in variations)
            variation.Active = variation == chosen;
    }
}
