/*
 * Names the domino room's scene and keeps the default hints.
 */
namespace Game.Tests;

public sealed class VizePalaceDominoHints() : RoomHints(Scenes.scene_level_vize_palace_domino);
