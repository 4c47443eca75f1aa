/*
 * Names the eight-ball room's scene and keeps the default hints.
 */
namespace Game.Tests;

public sealed class VizePalaceEightBallHints() : RoomHints(Scenes.scene_level_vize_palace_eight_ball);
