/*
 * Counts which of four hidden coins are still missing and lets the angel speak of it. The count is
 * read from the save slot whenever it is needed; once it reaches zero, a dialogue variable
 * remembers that. UpdateCoins checks this when the map starts and again when a coin is collected,
 * and AngelLines turns the variable and the count into lines.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The theatre's angel, which is what actors call whoever pays. He keeps count of the hidden coins.</summary>
public sealed class MapNPCCoinMoneyman : MapNPC
{
    public const int Variable = 4;

    private static readonly string[] hiddenCoinIds =
        [.. Enumerable.Range(0, 4).Select(static i => MapCoin.HiddenOn(Scenes.scene_map_world_1 + i))];

    internal static readonly AnimatorScript Script = PegPuppet.Script("Angel",
        [Sway("wing-left", 9, times: 2), Sway("wing-right", -9, times: 2), Bob("halo", 4, late: 0.3)],
        Once(2.2,
            Pose(0.3, Look("eyes mouth", -8), Turn("head", 9), Turn("halo", -12)),
            Hold(0.9),
            Pose(1.2, Look("eyes mouth", 8), Turn("head", -9), Turn("halo", 12)),
            Hold(1.8),
            Settle(2.2)));

    public static int Missing => hiddenCoinIds.Count(static id => !Slot.GetCoinCollected(id));

    public static void UpdateCoins()
    {
        // Nothing is written before the last coin, so calling this often does no harm.
        if (Missing == 0)
            Remember(Variable);
    }

    protected override void WhenStarted()
    {
        // Covers coins collected before this map started, for which no event will come.
        UpdateCoins();
        // If there is no MapCoin in the world, nothing is subscribed.
        World.Find<MapCoin>()?.OnCollectedEvent += UpdateCoins;
    }
}

internal sealed class AngelLines() : NeighbourLines(Dialogues.Angel_W1, "AngelHome", "Angel1")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        var missing = Dialogue.Get(MapNPCCoinMoneyman.Variable) != 0 ? 0 : MapNPCCoinMoneyman.Missing;
        string[] news = missing switch
        {
            0 => ["AngelAll1", "AngelAll2"],
            1 => ["AngelOneMissing", "AngelWhere"],
            2 => ["AngelTwoMissing", "AngelWhere"],
            3 => ["AngelThreeMissing", "AngelWhere"],
            _ => ["Angel3"],
        };
        // With none found, 4 are missing and he says Angel1, Angel2, Angel3. A stranger who lacks
        // two hears the errand first and then AngelTwoMissing and AngelWhere; an acquaintance
        // hears just those last two.
        string[] errand = AreStrangers || missing > 3 ? ["Angel1", "Angel2"] : [];
        return errand.Concat(news).Select(static key => Say(key));
    }
}
