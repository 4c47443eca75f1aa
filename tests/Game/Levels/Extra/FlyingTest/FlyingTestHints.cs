/*
 * Tells the tests that this level cannot be finished.
 */
namespace Game.Tests;

/// <summary>An empty sky.</summary>
public sealed class FlyingTestHints() : Hints(Scenes.scene_level_flying_test)
{
    public override bool HasEnd => false;
}
