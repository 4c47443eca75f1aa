/*
 * Runs the inherited LevelTests on the bird fight, played with FlyingBirdHints.
 */
namespace Game.Tests;

public sealed class FlyingBirdFightTests : LevelTests<FlyingBirdHints>;
