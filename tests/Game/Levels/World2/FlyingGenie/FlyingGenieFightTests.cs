/*
 * Runs the inherited LevelTests on the genie fight, played with FlyingGenieHints.
 */
namespace Game.Tests;

public sealed class FlyingGenieFightTests : LevelTests<FlyingGenieHints>;
