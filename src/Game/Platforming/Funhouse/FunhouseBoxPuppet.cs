/*
 * Builds the animator scripts for the jack-in-the-box and for the hat it throws. Triggers set from
 * outside start the eye's hint and the jack's leap, and during the leap the script calls back into
 * the box to hide, shoot and slide. A hat begins in one of the HatStarts, goes on to "Projectile"
 * and waits there for Move before it flies; OnDeath bursts it from any state.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Box = Game.FunhousePlatformingLevelJackinBox;

namespace Game;

/// <summary>A box that cannot keep a secret: its eye looks where it will come out, screwed up into a ball.</summary>
internal static class FunhouseBoxPuppet
{
    /// <summary>
    /// Places in Script, counted from 0: "Idle" is the base layer, then come Eye, Face and Jack.
    /// Adding or moving a layer there shifts these numbers.
    /// </summary>
    public const int EyeLayer = 1, JackLayer = 3;

    /// <summary>In the order of the box's sides.</summary>
    public static readonly string[] HatStarts = ["Top_Start", "Left_Start", "Bottom_Start", "Right_Start"];

    /// <summary>
    /// Must stay above Script, which reads it while static fields are being set; HatStarts must
    /// likewise stay above Hat.
    /// </summary>
    private static readonly Gesture Inside = Pose(Move("head", 96), Scale("head", 0.5), Scale("spring", 0.1, 1));

    public static readonly AnimatorScript Script = new("Box", "OnDirection OnHead", bools: "Dazed", ints: "Direction")
    {
        { "Idle", Loop(1.2, Breathe("box", 0.025, times: 2)) },
        Eye(),
        new AnimatorLayer("Face")
        {
            { "Gleeful", On("Dazed", "Dazed") },
            { "Dazed", Loop(0.5, Swap("face", "dazed"), Dizzy("face", 3, 1)), On("!Dazed", "Gleeful") },
        },
        new AnimatorLayer("Jack")
        {
            { "Jack_In", Loop(1, Inside, Hide("head spring")), On("OnHead", "Jack_Head") },
            {
                "Jack_Head",
                Once(1.4,
                    Cut(0, Inside),
                    Lunge(0.2),
                    WindUp(0.65, Move("head", 24), Scale("spring", 0.6, 1.15), Turn("head", 14)),
                    Lunge(0.75, Move("head", -10), Scale("spring", 1.2, 0.9), Turn("head", -10)),
                    Settle(1.1),
                    Lunge(1.35, Inside),
                    During(0.75, 1.4, Hide("worn"))),
                At<Box>(0, static box => box.HideSprite()),
                SoundAt(0, "funhouse_jackbox_jack_head"),
                At<Box>(0.75f, static box => box.ShootProjectile()),
                At<Box>(1.3f, static box => box.SlideSprite()),
                On("end", "Jack_In")
            },
        },
    };

    public static readonly AnimatorScript Hat = HatScript();

    private static AnimatorLayer Eye()
    {
        var sides = Enum.GetValues<Box.Side>();
        var eye = new AnimatorLayer("Eye");
        // The number of a side serves twice: as the Direction value that picks its state, and as
        // the count of quarter turns for the pointer, so side 2 points at 180 degrees. Renumbering
        // the sides would turn the eye too.
        eye.Add(
            "Eye_Spin",
            Loop(0.7, Spin("swirl")),
            [.. sides.Select(static side => On($"OnDirection, Direction = {(int)side}", "Eye_" + side))]);
        foreach (var side in sides)
            eye.Add(
                "Eye_" + side,
                Once(1.5, Hide("swirl"), Show("pointer"), Turn("pointer", 90 * (int)side), During(0, 0.3, Shiver("pointer", 3))),
                On("end", "Eye_Spin"));
        return eye;
    }

    private static AnimatorScript HatScript()
    {
        var hat = new AnimatorScript("Hat", "OnDeath Move", bools: "Parry", ints: "Variant MaxVariants")
        {
            { "Projectile", Loop(0.3, Spin("hat")).Briskly(), On("Move", "Projectile_Move_Start") },
            { "Projectile_Move_Start", Once(0.2, WindUp(0.2, Scale("hat", 0.7, 1.25))), On("end", "Fly") },
            { "Fly", Loop(0.2, Show("streamers"), Sway("streamers", 12)).Briskly() },
            { "Burst", Once(0.15, Vanish("hat")), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()) },
            { "any", On("OnDeath", "Burst") },
        };
        // Turns run 90, 180, 270 and 360 degrees for top, left, bottom and right, which are the
        // angles of the box's lids in the same order.
        for (var i = 0; i < HatStarts.Length; i++)
            hat.Add(HatStarts[i], Once(0.15, Turn("hat", 90 * (i + 1)), Land("hat", 0.2)), On("end", "Projectile"));
        return hat;
    }
}
