/*
 * Builds the cutscene at the palace door as two chains of pages: two pages for players who have
 * all contracts, three for those who miss some. Each chain goes under its own name into one
 * AnimatorScript, and ZozoDireCutscene plays one of them and turns its pages. The two clips are
 * loops for Zozo, one for each chain.
 */
using static Game.StoryCast;
using static Game.StorySets;
using static Stage.Clip;

namespace Game;

public sealed class ContractsScene() : StoryScene(Scenes.scene_cutscene_zozodire)
{
    /// <summary>
    /// The last mark, Hold(1.6), stands at the loop's length, so the two numbers change together.
    /// </summary>
    private static readonly Clip Counting = Loop(1.6,
    [
        .. ZozoPuppet.Alive, Turn("body", 6), Turn("head", 8), Move("brow-right", 0, 9), Bob("hand-front", 14, times: 4),
        Pose(0.2, Move("jaw-left jaw-right", 0, -12)), Pose(0.4), Pose(0.6, Move("jaw-left jaw-right", 0, -12)), Pose(0.8), Hold(1.6),
    ]);

    /// <summary>
    /// The shiver runs from 0.8 to 1.7, after the lunge at 0.75 and before the Hold at 1.8.
    /// </summary>
    private static readonly Clip Swallowing = Loop(2,
    [
        .. ZozoPuppet.Alive, Turn("body", 5), Move("hand-front", -10, 50),
        Pose(0.25, ZozoPuppet.Flatter), Pose(0.5, ZozoPuppet.Threaten), Lunge(0.75, ZozoPuppet.Swallow), Hold(1.8), Settle(2),
        During(0.8, 1.7, Shiver("head", 2)),
    ]);

    protected override IEnumerable<SceneObject> Objects()
    {
        SceneObject[] all =
        [
            Page("ContractsAll",
                Night, Palace(-40, -135, 1), Zozo(330, Floor, 0.92f, ZozoPuppet.Flattering, "bundle"),
                Tolvar(-430, Floor, 0.78f, Cheering), Brimble(-240, Floor, 0.78f, Pointing)),
            Page("ContractsGame",
                Hall, Zozo(260, Floor, 0.88f, Swallowing), Thing("chips", 490, Floor), Thing("five", -20, Floor, 0.6f),
                Tolvar(-430, Floor, 0.78f, Aghast), Brimble(-250, Floor, 0.78f, Defiant)),
        ];
        // A page added or removed here also needs a new count in ZozoDireCutscene.main_cr: 3 for
        // this chain, 2 for the other.
        SceneObject[] missing =
        [
            Page("ContractsCounting",
                Night, Palace(-40, -135, 1), Zozo(330, Floor, 0.92f, Counting, "contract"),
                Tolvar(-430, Floor, 0.78f, Standing), Brimble(-240, Floor, 0.78f, Standing)),
            Page("ContractsMissing",
                Hall, Zozo(200, Floor, 0.95f, ZozoPuppet.Threatening), Tolvar(-400, Floor, 0.78f, Aghast),
                Brimble(-220, Floor, 0.78f, Aghast)),
            Page("ContractsAway",
                Night, Palace(290, -135, 0.9f), Zozo(290, -160, 0.5f, ZozoPuppet.Flattering), Plant("fir", -510, -140).ByNight,
                Tolvar(-340, Floor, 0.8f, Glum).Mirrored, Brimble(-130, Floor, 0.8f, Glum, "contract").Mirrored),
        ];
        var script = new AnimatorScript(Name, triggers: "Continue") { { "Closed", Loop(1) } };
        // Both names must be those that ZozoDireCutscene gives to Play.
        InOrder(script, all, "All_Contracts");
        InOrder(script, missing, "Missing_Contracts");
        // All five pages go into the scene, whichever chain is played.
        return Tell(new ZozoDireCutscene(), script, Band("Story/Contracts/Music/contracts.ogg"), [.. all, .. missing]);
    }
}
