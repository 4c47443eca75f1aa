/*
 * Builds in code the bubble that PlayerDeathEffect copies at a death: its animator script and its
 * object with both heroes' looks and the heart. Script and component drive each other. Entering
 * "Burst" calls OnAnimationComplete, whose float routine sets OnIdle and so lets the bubble swell;
 * a rescue sets OnParry or OnSteal, and the end of that clip calls back to finish the revival.
 * State and trigger names must therefore match the strings used there.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public partial class PlayerDeathEffect
{
    private const int InFront = 10;

    private const string Bubble = "bubble heart shine";

    /// <summary>
    /// On foot nothing extra happens at the blow, and the feet then shrink to 0.2 along with the
    /// body.
    /// </summary>
    private static readonly AnimatorScript OnFootScript = Script(
        PlayerFigure.OnFoot.Parts, Pose(), Scale("foot-back foot-front", 0.2));

    // The dart is in pieces by then.
    private static readonly AnimatorScript InTheAirScript = Script(
        PlayerFigure.InTheAir.Parts, Hide(PlanePuppet.Dart), Hide(PlanePuppet.Dart));

    /// <summary>
    /// A caller may hand in its own bubble, such as one of a derived class, to be fitted out like
    /// the standard one.
    /// </summary>
    public static PlayerDeathEffect Template(PlayerDeathEffect? bubble = null) =>
        Template(bubble ?? new(), PlayerFigure.OnFoot, OnFootScript, LevelPlayerDeathEffect.Template());

    /// <summary>
    /// A plain effect will do as the burst: Explode calls Init only on a LevelPlayerDeathEffect.
    /// </summary>
    public static PlayerDeathEffect InTheAir() => Template(new(), PlayerFigure.InTheAir, InTheAirScript, Effects.Smoke(1.5f));

    /// <summary>For other drawings of the heroes on foot.</summary>
    internal static PlayerDeathEffect Template(PlayerFigure figure, Effect burst) =>
        Template(new(), figure, Script(figure.Parts, Pose(), Scale("foot-back foot-front", 0.2)), burst);

    /// <summary>
    /// Struck joins the first pose of "Die", gone the last. "Burst" has no way out by time: it
    /// waits, with everything hidden, for OnIdle. "Swell" takes OnParry and OnSteal as "Float"
    /// does, so a rescue in its first 0.35 seconds isn't lost. In "Saved" the heart gives way to
    /// the hero at 0.3, in "Stolen" at 0.4; the Hide spans on both sides must meet there, or both
    /// or neither would show.
    /// </summary>
    private static AnimatorScript Script(string hero, Gesture struck, Gesture gone) =>
        new("Death bubble", triggers: "OnIdle OnParry OnSteal", bools: "CanParry", ints: "Mode")
    {
        {
            "Die",
            Once(0.4,
                Cut(0,
                    struck, Turn("body", 30), Swap("eyes", "hurt"), Swap("mouth", "shout"), Show("tuft"), Move("cap", -6, 24),
                    Turn("cap", 24), Move("hand-front", 22, 24), Move("hand-back", -22, 24),
                    Swap("hand-front", "palm"), Swap("hand-back", "palm-back")),
                Hold(0.25),
                Lunge(0.4, gone, Scale("body", 0.2, 1.4), Swap("eyes", "dizzy"), Swap("mouth", "oh")),
                Hide(Bubble),
                During(0, 0.25, Shiver("body", 4))),
            On("end", "Burst")
        },
        {
            "Burst",
            Once(0.1, Hide(hero), Hide(Bubble)),
            At<PlayerDeathEffect>(0, bubble => bubble.OnAnimationComplete()),
            On("OnIdle", "Swell")
        },
        { "Swell", Once(0.35, Hide(hero), Pop(Bubble)), On("OnParry", "Saved"), On("OnSteal", "Stolen"), On("end", "Float") },
        {
            "Float",
            Loop(1.6,
                Hide(hero), Breathe("bubble", 0.04), Bob("heart", 5, times: 2), Sway("heart", 5), Sway("hat", 7),
                Sway("wing-left wing-right", 16, times: 4)),
            On("OnParry", "Saved"),
            On("OnSteal", "Stolen")
        },
        {
            "Saved",
            Once(0.55,
                Lunge(0.12, Scale("bubble shine", 1.3), Awake(1.2)),
                Cut(0.16, Hide("bubble shine"), Awake(1.35)),
                Pose(0.3, Hide("bubble shine"), Awake(0.2)),
                Cut(0.32, Back(0.3)),
                Lunge(0.4, Back(1.1)),
                Settle(0.55, Back(1)),
                During(0, 0.3, Hide(hero)),
                During(0.3, 0.55, Hide(Bubble))),
            AtEnd<PlayerDeathEffect>(bubble => bubble.OnReviveParryAnimComplete())
        },
        {
            // A heart that the partner gives away
            "Stolen",
            Once(0.65,
                Cut(0, Hide("bubble shine"), Awake(0.3)),
                Lunge(0.15, Hide("bubble shine"), Awake(1.2)),
                Pose(0.4, Hide("bubble shine"), Awake(0.2)),
                Cut(0.42, Back(0.3)),
                Lunge(0.5, Back(1.1)),
                Settle(0.65, Back(1)),
                During(0, 0.4, Hide(hero)),
                During(0.4, 0.65, Hide(Bubble))),
            AtEnd<PlayerDeathEffect>(bubble => bubble.OnReviveStealAnimComplete())
        },
    };

    private static PlayerDeathEffect Template(PlayerDeathEffect bubble, PlayerFigure figure, AnimatorScript script, Effect burst)
    {
        var (brimble, tolvar) = (Looks("brimble", "hat-tolvar"), Looks("tolvar", "hat-brimble"));
        // The bubble's WhenCreated subscribes to parrySwitch, and its Init shows one of the two
        // looks by hero, so these references have to be filled in.
        var heart = new PlayerDeathParrySwitch { parrySpark = Effects.ParrySpark(1.3f) };
        (bubble.brimble, bubble.tolvar) = (brimble.Get<Renderer>()!, tolvar.Get<Renderer>()!);
        (bubble.parrySwitch, bubble.explosionTemplate) = (heart, burst);
        // The heart is an object of its own, so that switching off parrySwitch.SceneObject ends
        // the parrying while the bubble stays in view.
        return new SceneObject("Bubble")
        {
            bubble,
            new Animator(script),
            new AnimationHelper(),
            brimble,
            tolvar,
            new SceneObject("Heart", figure.Middle.X, figure.Middle.Y) { heart, new CircleCollider { Radius = 60, IsTrigger = true } },
        }.Get<PlayerDeathEffect>()!;

        SceneObject Looks(string hero, string otherHat)
        {
            var looks = figure.Show(hero, InFront);
            // One drawing serves both heroes, and each look leaves out the other's hat.
            looks.Add(Prop.On(
                SpriteLayer.Player, "Player/Shared/Art/bubble.svg", figure.Middle.X, figure.Middle.Y, order: InFront, without: otherHat));
            return looks;
        }
    }

    /// <summary>
    /// Called with rising and then small sizes, as 1.2, 1.35 and 0.2 in "Saved", it makes the heart
    /// swell before it vanishes.
    /// </summary>
    private static Gesture Awake(double size) => Pose(Scale("heart", size), Swap("dream", "awake"));

    /// <summary>
    /// The reverse of the shrinking in "Die": the body starts at 0.3, overshoots to 1.1 and settles
    /// at 1, its full size.
    /// </summary>
    private static Gesture Back(double size) => Pose(
        Scale("body", size), Swap("eyes", "happy"), Swap("mouth", "grin"), Swap("hand-front", "palm"), Swap("hand-back", "palm-back"),
        Move("hand-front", 16, 30), Move("hand-back", -16, 34));
}
