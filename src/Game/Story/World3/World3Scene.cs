/*
 * Tells in two pages how Zozo brings the raging Devil a letter, and how the heroes reach the
 * harbour. As in World2Scene, numScreens equals the number of pages given to Tell.
 */
using static Game.StoryCast;
using static Game.StorySets;

namespace Game;

/// <summary>From the fair to the harbour town.</summary>
public sealed class World3Scene() : StoryScene(Scenes.scene_cutscene_world3)
{
    /// <summary>
    /// Zozo is drawn facing left, so Mirrored turns him, and the letter in his hand, towards the
    /// Devil at 270.
    /// </summary>
    protected override IEnumerable<SceneObject> Objects() => Tell(
        new GenericCutscene { numScreens = 2 }, Band("Story/Music/onward.ogg"),
        Page("World3News",
            RivalHouse, Fire(480, -190, 0.9f), Zozo(-300, Floor, 0.85f, ZozoPuppet.Flattering, "letter").Mirrored,
            Devil(270, Floor, 0.85f, DevilPuppet.Raging), Imp(-30, Floor, 0.8f), Imp(-510, Floor, 0.8f).Mirrored),
        Page("World3Harbour", Harbour, Tolvar(-260, Floor, 0.8f, Walking, "bundle"), Brimble(-40, Floor, 0.8f, Pointing)));
}
