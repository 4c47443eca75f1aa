/*
 * Keeps the death screen within reach through Current, from its creation until its destruction.
 */
namespace Game;

/// <summary>Shown to those who lost.</summary>
public sealed class LevelGameOverGUI : AbstractSceneComponent
{
    public static LevelGameOverGUI? Current { get; private set; }

    public void In() { }

    protected override void WhenCreated() => Current = this;

    protected override void WhenDestroyed() => Current = null;
}
