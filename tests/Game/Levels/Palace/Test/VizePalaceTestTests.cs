namespace Game.Tests;

public sealed class VizePalaceTestTests : RoomTests<VizePalaceTestHints>;
