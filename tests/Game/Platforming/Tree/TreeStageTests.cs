/*
 * Runs the inherited stage tests along the route of TreeHints.
 */
namespace Game.Tests;

public sealed class TreeStageTests : CourseTests<TreeHints>;
