/*
 * Runs the shared course tests on the forest, led by ForestHints.
 */
namespace Game.Tests;

public sealed class ForestStageTests : CourseTests<ForestHints>;
