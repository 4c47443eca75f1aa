/*
 * Runs LevelTests with RobotHints as the hints, adding nothing of its own.
 */
namespace Game.Tests;

public sealed class RobotFightTests : LevelTests<RobotHints>;
