/*
 * Runs the tests inherited from LevelTests, with FlyingBlimpHints as their hints.
 */
namespace Game.Tests;

public sealed class FlyingBlimpFightTests : LevelTests<FlyingBlimpHints>;
