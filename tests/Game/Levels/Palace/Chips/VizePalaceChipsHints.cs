/*
 * Names the chips room's scene and keeps the default hints.
 */
namespace Game.Tests;

public sealed class VizePalaceChipsHints() : RoomHints(Scenes.scene_level_vize_palace_chips);
