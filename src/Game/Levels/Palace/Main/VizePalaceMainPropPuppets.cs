/*
 * Holds the animation scripts of the die, the marker, the rules card, the hearts, the jaws and the
 * marching cards. A script starts in its first state, and On names the trigger, value or end of
 * clip that leads to another. The scene ties the scripts to drawings. Two of them call back into
 * the game: the die reports its face through PostRoll, and a fallen card calls
 * OnDieAnimationComplete.
 */
using static Game.Cues;
using static Game.VizePalaceMainLevelVize;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the things on the host's table act.</summary>
internal static class VizePalaceMainPropPuppets
{
    /// <summary>Long enough to aim a jump at a face.</summary>
    private const double FaceTime = 0.4;

    public static readonly AnimatorScript Die = DieScript();

    /// <summary>
    /// Move waits for the Marker trigger even when its 0.3 s are over. Land hears Move as well, so
    /// several steps in a row go Move, Land, Move without a stop in Idle.
    /// </summary>
    public static readonly AnimatorScript Marker = new("Marker", "Move Marker")
    {
        { "Idle", Loop(1.2, Breathe("pawn", 0.04), Sway("flag", 9, times: 2)), On("Move", "Move") },
        { "Move", Once(0.3, Bob("pawn", 42), Stretch("pawn", 0.15), Turn("flag", 24)).Briskly(), On("Marker", "Land") },
        { "Land", Once(0.3, Land("pawn")).Briskly(), On("Move", "Move"), On("end", "Idle") },
    };

    /// <summary>
    /// No rule leads out of Stand, so Fall has to be played by name.
    /// </summary>
    public static readonly AnimatorScript Rules = new("Rules")
    {
        { "Stand", Loop(2.4, Sway("die", 9, times: 2), Breathe("heart", 0.1, times: 3)) },
        { "Fall", Once(0.35, WindUp(0.12, Stretch("rules", 0.05)), Lunge(0.3, Scale("rules", 1, 0))).Briskly(), On("end", "Flat") },
        { "Flat", Loop(1, Hide("rules")) },
    };

    public static readonly AnimatorScript Beating = new("Heart") { { "Beat", Loop(0.7, Breathe("heart", 0.12)) } };

    public static readonly AnimatorScript Rising = new("Heart")
    {
        {
            "Rise",
            Once(1.5, Lunge(0.3, Move("heart", 0, 130), Scale("heart", 2.4)), Hold(1.5), Sway("heart", 10, times: 3),
                During(1.2, 1.5, Vanish("heart")))
        },
    };

    /// <summary>
    /// The cut throws the four jaws out towards the corners, and the empty pose brings them back to
    /// where they are drawn, which is shut.
    /// </summary>
    public static readonly AnimatorScript Jaws = new("Jaws")
    {
        {
            "Shut",
            Once(0.35,
                Cut(0, Move("jaw-1", -640, 380), Move("jaw-2", 640, 380), Move("jaw-3", 640, -380), Move("jaw-4", -640, -380)),
                Pose(0.35)).Briskly()
        },
    };

    /// <summary>
    /// Spade is the first state and so serves PickSuit 0; only 1 and 2 need a rule.
    /// </summary>
    public static readonly AnimatorScript Card = new("Card", "OnDeath", bools: "Parry", ints: "Variant MaxVariants PickSuit")
    {
        { "Spade", Marching("spade"), On("PickSuit = 1", "Diamond"), On("PickSuit = 2", "Club") },
        { "Diamond", Marching("diamond") },
        { "Club", Marching("club") },
        { "Fall", Once(0.2, Melt("all", 1)), AtEnd<AbstractProjectile>(static card => card.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Fall") },
    };

    private static Clip Marching(string suit) => Loop(0.3,
        Swap("suit", suit), Step("foot-front foot-back", 44, 14), Bob("body", 4, times: 2), Sway("body", 2), Sway("arm", 28),
        Sway("lid", 5, times: 2)).Briskly();

    private static AnimatorScript DieScript()
    {
        var script = new AnimatorScript("Die", "StartRoll Hit", bools: "Reverse")
        {
            { "Away", Loop(1, Hide("die")), On("StartRoll", "Appear") },
            { "Appear", Once(0.3, Pop("die")).Briskly(), On("Hit", "Roll_One"), On("end", "One") },
        };
        var faces = Enum.GetValues<Roll>();
        foreach (var face in faces)
        {
            var pips = Swap("pips", $"pips-{(int)face + 1}");
            // One step on and two steps on, wrapped at the end. With three faces, two on is the
            // same as one back: index 0 leads to 1, or to 2 under Reverse. The values of Roll must
            // count up from 0, as they serve as indexes.
            var (next, last) = (faces[((int)face + 1) % faces.Length], faces[((int)face + 2) % faces.Length]);
            // The rule with Reverse stands before the plain one, which would otherwise take each
            // end of the clip.
            script.Add(
                $"{face}", Once(FaceTime, pips, Cut(0, Scale("die", 0.7, 1.08), Turn("die", 14)), Settle(0.15)).Briskly(),
                On("Hit", $"Roll_{face}"), On("end, Reverse", $"{last}"), On("end", $"{next}"));
            // The face that was hit is the face that is posted, so no chance enters the roll.
            // PostRoll comes at 0.7 s, while the die lands. There is no rule for Hit here, so a
            // second one cannot start the roll again.
            script.Add(
                $"Roll_{face}",
                Once(1.5,
                    pips, During(0, 0.5, Spin("die", 2), Bob("die", 50)), During(0.5, 0.9, Land("die", 0.2)),
                    Hold(0.4), Lunge(0.55, Scale("die", 1.3)), Hold(1.5), During(1.3, 1.5, Vanish("die"))).Briskly(),
                SoundAt(0, "vize_roll"), At<VizePalaceMainLevelVize>(0.7f, die => die.PostRoll(face)), On("end", "Away"));
        }
        return script;
    }
}
