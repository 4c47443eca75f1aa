/*
 * Runs the inherited stage tests along the route of MountainHints.
 */
namespace Game.Tests;

public sealed class MountainStageTests : CourseTests<MountainHints>;
