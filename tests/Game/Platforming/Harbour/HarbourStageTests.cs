/*
 * Runs the inherited course tests with HarbourHints guiding the players.
 */
namespace Game.Tests;

public sealed class HarbourStageTests : CourseTests<HarbourHints>;
