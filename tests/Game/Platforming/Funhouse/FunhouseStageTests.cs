/*
 * Runs the inherited course tests with FunhouseHints guiding the players.
 */
namespace Game.Tests;

public sealed class FunhouseStageTests : CourseTests<FunhouseHints>;
