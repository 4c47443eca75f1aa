using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public partial class PlayerDeathEffect
{
    // The bubble floats where the body was; its own point is at the feet.
    private const float Height = 62;

    private const int InFront = 10;

    private const string Hero = "body foot-back foot-front leg-back leg-front", Bubble = "bubble heart shine";

    private static readonly Clip Nothing = Once(0.1, Hide(Hero), Hide(Bubble));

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
        { "Burst", Nothing, At<PlayerDeathEffect>(0, bubble => bubble.OnAnimationComplete()), On("OnIdle", "Swell") },
        { "Burst_Plane", Nothing, At<PlayerDeathEffect>(0, bubble => bubble.OnAnimationCompletePlane()), On("OnIdle", "Swell") },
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
            Once(0.55,
                Lunge(0.12, Scale("bubble shine", 1.3), Awake(1.2)),
                Cut(0.16, Hide("bubble shine"), Awake(1.35)),
                Pose(0.3, Hide("bubble shine"), Awake(0.2)),
                Cut(0.32, Back(0.3)),
                Lunge(0.4, Back(1.1)),
                Settle(0.55, Back(1)),
                During(0, 0.3, Hide(Hero)),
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
                During(0, 0.4, Hide(Hero)),
                During(0.4, 0.65, Hide(Bubble))),
            AtEnd<PlayerDeathEffect>(bubble => bubble.OnReviveStealAnimComplete())
        },
    };

    public static PlayerDeathEffect Template()
    {
        var (brimble, tolvar) = (Looks("brimble", "hat-tolvar"), Looks("tolvar", "hat-brimble"));
        var heart = new PlayerDeathParrySwitch { parrySpark = Effects.ParrySpark(1.3f) };
        return new SceneObject("Bubble")
        {
            new PlayerDeathEffect
            {
                brimble = brimble.Get<Renderer>()!,
                tolvar = tolvar.Get<Renderer>()!,
                parrySwitch = heart,
                explosionTemplate = LevelPlayerDeathEffect.Template(),
            },
            new Animator(Script),
            new AnimationHelper(),
            brimble,
            tolvar,
            new SceneObject("Heart", y: Height) { heart, new CircleCollider { Radius = 60, IsTrigger = true } },
        }.Get<PlayerDeathEffect>()!;

        static SceneObject Looks(string hero, string otherHat)
        {
            var looks = Prop.On(SpriteLayer.Player, $"Player/OnFoot/Art/{hero}.svg", order: InFront);
            looks.Add(Prop.On(SpriteLayer.Player, "Player/Shared/Art/bubble.svg", y: Height, order: InFront, without: otherHat));
            return looks;
        }
    }

    private static Gesture Awake(double size) => Pose(Scale("heart", size), Swap("dream", "awake"));

    private static Gesture Back(double size) => Pose(
        Scale("body", size), Swap("eyes", "happy"), Swap("mouth", "grin"), Swap("hand-front", "palm"), Swap("hand-back", "palm-back"),
        Move("hand-front", 16, 30), Move("hand-back", -16, 34));
}
