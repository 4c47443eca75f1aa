/*
 * Tells in two pages how the heroes leave the garden, waved off by three of its runaways, and come
 * to the fair. StoryScene.Tell leads through the pages in order; numScreens equals their number
 * and should change with it.
 */
using static Game.StoryCast;
using static Game.StorySets;

namespace Game;

/// <summary>From the garden to the fair.</summary>
public sealed class World2Scene() : StoryScene(Scenes.scene_cutscene_world2)
{
    protected override IEnumerable<SceneObject> Objects() => Tell(
        new GenericCutscene { numScreens = 2 }, Band("Story/Music/onward.ogg"),
        Page("World2Leaving",
            Day, Plant("oak", -480, -140, 1.5f), Plant("fir", -340, -130), Plant("signpost", 470, -190, 1.4f),
            Player(Levels.FlyingBlimp, -130, 70, 0.7f, Waving),
            Player(Levels.Frogs, -150, -170, 0.95f, Waving),
            Player(Levels.Slime, -420, Floor, 0.8f, Waving), Dust(20, Floor).Mirrored,
            Tolvar(100, Floor, 0.8f, Walking), Brimble(280, Floor, 0.8f, Walking, "contract")),
        Page("World2Fair", Fair, Confetti, Tolvar(-130, Floor, 0.8f, Cheering), Brimble(190, Floor, 0.8f, Pointing).Mirrored));

    /// <summary>
    /// All three wave in the same 1.2 s, so they sway together, unlike the crowd of the outro.
    /// </summary>
    private static Clip Waving => Clip.Loop(1.2, Clip.Breathe("all", 0.03), Clip.Sway("all", 2));
}
