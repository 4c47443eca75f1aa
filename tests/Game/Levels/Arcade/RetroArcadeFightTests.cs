/*
 * Runs the tests of LevelTests on the retro arcade, guided by RetroArcadeHints.
 */
namespace Game.Tests;

public sealed class RetroArcadeFightTests : LevelTests<RetroArcadeHints>;
