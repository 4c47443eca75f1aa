/*
 * Puts together the bubble that a beaten player leaves, and scripts it from the blow to the
 * rescue. Die leads into one of two bursts, the bubble swells and floats, and a parry or a steal
 * brings the body back. The script and the PlayerDeathEffect beside it take turns: clips call its
 * methods when a burst begins and when a rescue is over, and its triggers move the script on.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public partial class PlayerDeathEffect
{
    // The bubble floats where the body was; its own point is at the feet.
    private const float Height = 62;

    private const string Hero = "body foot-back foot-front leg-back leg-front", Bubble = "bubble heart shine";

    /// <summary>
    /// Mode alone leads out of Die: 0 to Burst, 1 to Burst_Plane, so a further mode needs an exit
    /// of its own. The bursts look alike and differ only in the method they call. Neither ends by
    /// time: all stays hidden until OnIdle is set. Swell takes OnParry and OnSteal as Float does,
    /// so a rescue need not wait for the bubble to be full. In Saved the heart has shrunk by 0.3 s,
    /// just as the body pops out at 0.29.
    /// </summary>
    private static readonly AnimatorScript Script = new("Death bubble", triggers: "OnIdle OnParry OnSteal", bools: "CanParry", ints: "Mode")
    {
        {
            "Die",
            Once(0.4,
                Cut(0, Turn("body", 30), Swap("eyes", "hurt"), Swap("mouth", "shout"), Show("tuft"), Move("cap", -6, 24), Turn("cap", 24),
                    Move("hand-front", 22, 24), Move("hand-back", -22, 24), Swap("hand-front", "palm"), Swap("hand-back", "palm-back")),
                Hold(0.25),
                Lunge(0.4, Scale("body", 0.2, 1.4), Scale("foot-back foot-front", 0.2), Swap("eyes", "dizzy"), Swap("mouth", "oh")),
                Hide(Bubble),
                During(0, 0.25, Shiver("body", 4))),
            On("end, Mode = 0", "Burst"),
            On("end, Mode = 1", "Burst_Plane")
        },
        { "Burst", Once(0.1, Hide(Hero), Hide(Bubble)), At<PlayerDeathEffect>(0, bubble => bubble.OnAnimationComplete()), On("OnIdle", "Swell") },
        { "Burst_Plane", Once(0.1, Hide(Hero), Hide(Bubble)), At<PlayerDeathEffect>(0, bubble => bubble.OnAnimationCompletePlane()), On("OnIdle", "Swell") },
        { "Swell", Once(0.35, Hide(Hero), Pop(Bubble)), On("OnParry", "Saved"), On("OnSteal", "Stolen"), On("end", "Float") },
        {
            "Float",
            Loop(1.6,
                Hide(Hero), Breathe("bubble", 0.04), Bob("heart", 5, times: 2), Sway("heart", 5), Sway("hat", 7),
                Sway("wing-left wing-right", 16, times: 4)),
            On("OnParry", "Saved"),
            On("OnSteal", "Stolen")
        },
        {
            "Saved",
            Once(0.5,
                Lunge(0.12, Scale("bubble shine", 1.3), Swap("dream", "awake"), Scale("heart", 1.25)),
                Cut(0.16, Hide("bubble shine"), Swap("dream", "awake"), Scale("heart", 1.35)),
                Pose(0.3, Hide("bubble shine"), Swap("dream", "awake"), Scale("heart", 0.2)),
                Hold(0.5),
                During(0, 0.29, Hide(Hero)),
                During(0.29, 0.5, Hide(Bubble), Pop("body"), Out)),
            AtEnd<PlayerDeathEffect>(bubble => bubble.OnReviveParryAnimComplete())
        },
        {
            "Stolen",
            Once(0.6,
                Cut(0, Scale("heart", 0.3), Hide("bubble shine"), Swap("dream", "awake")),
                Lunge(0.15, Scale("heart", 1.2), Hide("bubble shine"), Swap("dream", "awake")),
                Pose(0.4, Scale("heart", 0.2), Hide("bubble shine"), Swap("dream", "awake")),
                Hold(0.6),
                During(0, 0.39, Hide(Hero)),
                During(0.39, 0.6, Hide(Bubble), Pop("body"), Out)),
            AtEnd<PlayerDeathEffect>(bubble => bubble.OnReviveStealAnimComplete())
        },
    };

    /// <summary>
    /// Worked out at each use, and it has to be: as a static field down here it would still be
    /// unset when Script, further up, is filled.
    /// </summary>
    private static Gesture Out => Pose(
        Swap("eyes", "happy"), Swap("mouth", "grin"), Move("hand-front", 16, 30), Move("hand-back", -16, 34), Swap("hand-front", "palm"), Swap("hand-back", "palm-back"));

    public static PlayerDeathEffect Template()
    {
        // Each hero's bubble leaves out the hat of the other, as one drawing holds both.
        var (brimble, tolvar) = (Looks("brimble", "hat-tolvar"), Looks("tolvar", "hat-brimble"));
        // Kept in a variable because it is needed twice, as the switch that the bubble knows and
        // as a component of the heart's object.
        var heart = new PlayerDeathParrySwitch { parrySpark = Effects.ParrySpark(1.3f) };
        var bubble = new PlayerDeathEffect
        {
            brimble = brimble.Get<Renderer>()!,
            tolvar = tolvar.Get<Renderer>()!,
            parrySwitch = heart,
            explosionTemplate = LevelPlayerDeathEffect.Template(),
        };
        // The animator sits above both drawings, so one script moves whichever is shown. The
        // heart's circle of 60 around a height of 62 reaches from 2 to 122 above the feet, about
        // where the body stood.
        _ = new SceneObject("Bubble")
        {
            bubble,
            new Animator(Script),
            new AnimationHelper(),
            brimble,
            tolvar,
            new SceneObject("Heart", y: Height) { heart, new CircleCollider { Radius = 60, IsTrigger = true }, new Body { Kinematic = true } },
        };
        return bubble;

        static SceneObject Looks(string hero, string otherHat) => new(hero)
        {
            new Puppet($"Player/{hero}.svg") { SortingLayer = nameof(SpriteLayer.Player), Order = 10 },
            new SceneObject("Bubble", y: Height) { new Puppet("Player/bubble.svg", without: otherHat) { SortingLayer = nameof(SpriteLayer.Player), Order = 10 } },
        };
    }
}
