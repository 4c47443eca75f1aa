/*
 * Builds the effect that brings a joining player in: a paper hoop, both heroes and one clip of
 * 1.05 seconds. The short templates only choose a figure and the pose of its leap, and the private
 * one puts the scene together. The hero stays hidden while the sheet shakes, bursts through at
 * 0.68, and at the end of the clip OnReviveStealAnimComplete revives the player.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public sealed partial class PlayerJoinEffect
{
    private const string Scraps = "scrap-1 scrap-2 scrap-3 scrap-4 scrap-5";

    public static PlayerJoinEffect Template() => Template(PlayerFigure.OnFoot);

    internal static PlayerJoinEffect Template(PlayerFigure onFoot) =>
        Template(onFoot, Pose(Waving, Move("foot-front", 8, 14), Move("foot-back", -8, 10)));

    public static PlayerJoinEffect InTheAir() => Template(PlayerFigure.InTheAir, Pose(Waving, Turn("craft", 10)));

    /// <summary>Head first through a paper hoop.</summary>
    private static PlayerJoinEffect Template(PlayerFigure figure, Gesture leap)
    {
        // Repeated in every cut up to 0.62. The poses from 0.68 on leave it out, and that is what
        // lets the hero appear.
        var unseen = Hide(figure.Parts);
        // Zero for PlayerFigure.OnFoot; any other figure shifts the hoop by as much as its middle
        // lies away from that one.
        var hoop = figure.Middle - PlayerFigure.OnFoot.Middle;
        var script = new AnimatorScript("Join", ints: "Mode")
        {
            {
                "A",
                Once(1.05,
                    Cut(0, unseen),
                    Hold(0.4),
                    Cut(0.5, unseen, Scale("sheet", 1.08, 0.96)),
                    Cut(0.56, unseen, Scale("sheet", 0.92, 1.06)),
                    Cut(0.62, unseen, Scale("sheet", 1.12, 1.02)),
                    Cut(0.68, Swap("sheet", "torn"), Scale("body", 0.7), leap),
                    Lunge(0.8, Swap("sheet", "torn"), Scale("body", 1.15), leap),
                    Settle(1.05, Swap("sheet", "torn"), Scale("hoop", 0.1), leap),
                    During(0, 0.25, Pop("hoop")),
                    During(0.68, 1.05, Show(Scraps), Flying("scrap-1", -80, 40), Flying("scrap-2", 90, 50), Flying("scrap-3", 100, -20),
                        Flying("scrap-4", -90, -10), Flying("scrap-5", 10, 90))),
                AtEnd<PlayerJoinEffect>(join => join.OnReviveStealAnimComplete())
            },
        };
        var (brimble, tolvar) = (figure.Show("brimble", 10), figure.Show("tolvar", 10));
        return new SceneObject("Join")
        {
            new PlayerJoinEffect { brimble = brimble.Get<Renderer>()!, tolvar = tolvar.Get<Renderer>()! },
            new Animator(script),
            new AnimationHelper(),
            Prop.On(SpriteLayer.Player, "Player/Shared/Art/hoop.svg", hoop.X, hoop.Y, order: 9),
            brimble,
            tolvar,
        }.Get<PlayerJoinEffect>()!;

        static Act Flying(string scrap, double x, double y) => Play(scrap, (ref part, beat) =>
        {
            // Sideways it drifts evenly, while the pull downwards grows with the square of the
            // share: scrap-1 stands at (-40, -10) halfway and at (-80, -80) when the share is 1.
            part.Move += new Vector2((float)x, (float)y - 120 * beat.Share) * beat.Share;
            part.Turn += 500 * beat.Share;
            part.Scale *= 1 - beat.Share * beat.Share;
        });
    }

    private static Gesture Waving => Pose(
        Move("hand-front", 18, 28), Move("hand-back", -18, 34), Swap("hand-front", "palm"), Swap("hand-back", "palm-back"),
        Swap("mouth", "grin"));
}
