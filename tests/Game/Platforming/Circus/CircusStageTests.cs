/*
 * Runs the shared course tests on the circus, led by CircusHints.
 */
namespace Game.Tests;

public sealed class CircusStageTests : CourseTests<CircusHints>;
