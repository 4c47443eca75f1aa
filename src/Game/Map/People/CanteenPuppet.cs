using static Stage.Clip;

namespace Game;

/// <summary>The flying instructor, a lunch tin who has never left the ground. He stands on two maps.</summary>
internal static class CanteenPuppet
{
    public const string Art = "Map/People/Art/canteen.svg";

    private static readonly Gesture Wings = Pose(Move("hand-left", -16, 20), Move("hand-right", 16, 20), Turn("lid", 16), PegPuppet.Glad);

    public static readonly AnimatorScript Script = PegPuppet.Script("Canteen",
        [Spin("windmill", 0.5)],
        Once(2,
            WindUp(0.2, Squash("body", 0.1)),
            Pose(0.6, Wings, Turn("body", 14)),
            Pose(1.1, Wings, Turn("body", -14)),
            Pose(1.6, Wings, Turn("body", 8)),
            Settle(2),
            Spin("windmill", 5)));

    public static IEnumerable<KeyValuePair<string, Noise>> Voice =>
        MapVoice.Of("canteen", 175, .9f, "wah-hoh!", "rrah-doo dah", "lah-lee hoh!");
}
