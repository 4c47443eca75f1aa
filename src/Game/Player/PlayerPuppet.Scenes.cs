/*
 * Adds the clips that overcome a hero, dash and hits, and those that open a fight. Each is a state
 * of the shared script with its own way out: the dash waits for a flag, the hits report to
 * LevelPlayerAnimationController and then choose by Ways, and the openings fall into Idle. Arms,
 * Hatless and Arrow are gestures shared between the clips, so a change to one shows in several of
 * them.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <content>What happens to the heroes, and how they present themselves.</content>
internal static partial class PlayerPuppet
{
    /// <summary>
    /// The dash has no exit at its end. The clip takes 0.3 s, but only Dashing going false leads
    /// on, so a longer dash holds the last pose. Arrow stays the same in all three poses while the
    /// stretch eases from 1.45 by 0.72 to 1.05 by 0.95.
    /// </summary>
    private static void Struck(AnimatorScript script)
    {
        // Flat as an arrow, hat and ears streaming.
        script.Add("Dash.Air",
            Once(0.3,
                Cut(0, Scale("all", 1.45, 0.72), Arrow),
                Pose(0.1, Scale("all", 1.2, 0.86), Arrow),
                Pose(0.3, Scale("all", 1.05, 0.95), Arrow),
                Sway("cap-tip", 10, times: 3)),
            [.. Ways.Select(way => On($"!Dashing, {way.When}", way.State))]);

        // Only the front foot is thrown up; the other stays planted, which sets this apart from
        // the hit in the air. Arms mirrors its first number: Arms(20, 30) moves the front hand by
        // (20, 30) and the back hand by (-20, 30).
        script.Add("Hit.Hit_Ground",
            Once(0.35,
                Lunge(0.05, Turn("body", 24), Turn("head", 14), Arms(20, 30), Swap("eyes", "hurt"), Swap("mouth", "shout"), Hatless, Move("cap", -4, 26), Turn("cap", 18), Move("foot-front", 14, 14), Turn("foot-front", 40)),
                Pose(0.2, Turn("body", 16), Turn("head", 6), Arms(16, 36), Swap("eyes", "hurt"), Swap("mouth", "shout"), Hatless, Move("cap", 0, 16), Turn("cap", -10), Move("foot-front", 10, 10)),
                Settle(0.35, Arms(4, 20), Swap("eyes", "dizzy"), Swap("mouth", "frown"))),
            Recovering());
        // With no ground to brace against, the body swings from 34 right over to -12 and both feet
        // fly. It is as long as the hit on the ground, so being struck in the air costs no more
        // time.
        script.Add("Hit.Hit_Air",
            Once(0.35,
                Lunge(0.05, Turn("body", 34), Squash("body", 0.15), Arms(24, 14), Swap("eyes", "hurt"), Swap("mouth", "shout"), Hatless, Move("cap", -6, 26), Turn("cap", 26), Move("foot-front", 16, 22), Move("foot-back", 2, 16), Turn(Feet, 40)),
                Pose(0.2, Turn("body", -12), Arms(18, 30), Swap("eyes", "hurt"), Swap("mouth", "shout"), Hatless, Move("cap", 2, 18), Turn("cap", -14), Move("foot-front", 4, 12), Move("foot-back", -10, 18)),
                Settle(0.35, Arms(4, 20), Swap("eyes", "dizzy"), Swap("mouth", "frown"), Move(Feet, 0, 6))),
            Recovering());

        // Both hits end alike: the controller is told that the hit is over, and the state that
        // suits the moment is picked only then, as the player may have landed or taken off
        // meanwhile.
        static StateNote[] Recovering() =>
            [AtEnd<LevelPlayerAnimationController>(player => player.onHitAnimationComplete()), .. Ways.Select(way => On($"end, {way.When}", way.State))];
    }

    /// <summary>
    /// Goes with each lift of the cap, which would otherwise leave the head bare.
    /// </summary>
    private static readonly Gesture Hatless = Show("tuft");

    /// <summary>
    /// Hands and feet are mostly placed with Reach, not shifted from rest, because the body leans
    /// by 52 degrees and they have to lie in one line with it.
    /// </summary>
    private static readonly Gesture Arrow = Clip.Pose(
        Move("body", 6, -2), Turn("body", -52), Turn("head", 34), Reach("hand-back", 72, 30), Move("hand-front", -30, -14),
        Reach("foot-front", -38, 20), Reach("foot-back", -46, 30), Turn(Feet, -70), Turn("cap-tip", 40), Turn("ear", 20), Swap("eyes", "squint"), Swap("mouth", "grit"));

    /// <summary>
    /// The angles of the twirl are not wrapped: from 60 to 420 the pod makes one whole turn, and it
    /// comes to rest at 360, which looks like 0. Ending at 0 instead would spin it all the way
    /// back. Each sound is tied to a moment of its clip, 0.3 s as Brimble's crouch ends and 0.6 s
    /// as Tolvar's second shake of the head does, so the two must be moved together.
    /// </summary>
    private static void Opening(AnimatorScript script)
    {
        // Draws the pod, twirls it and is very pleased.
        script.Add("Intro_Brimble",
            Once(1.6,
                WindUp(0.3, Squash("body", 0.22), Look("face", 0, -4), Swap("eyes", "blink"), Move("hand-back", 10, -4), Move("hand-front", -4, 8), Turn("cap-tip", -14)),
                Lunge(0.55, Stretch("body", 0.2), Swap("hand-back", "pod"), Reach("hand-back", 40, 118), Turn("hand-back", 60), Turn("head", 6), Look("face", 2, 6), Swap("mouth", "grin"), Turn("cap-tip", 24)),
                Pose(0.8, Stretch("body", 0.1), Swap("hand-back", "pod"), Reach("hand-back", 44, 108), Turn("hand-back", 420), Turn("head", 4), Look("face", 2, 5), Swap("mouth", "grin")),
                Pose(1.05, Turn("body", -8), Swap("hand-back", "pod"), Reach("hand-back", 54, 66), Turn("hand-back", 370), Move("hand-front", -14, -2), Swap("eyes", "squint"), Swap("mouth", "grin")),
                Hold(1.35),
                Settle(1.6, Turn("hand-back", 360)),
                Sway("cap-tip", 8, times: 3)),
            [At<LevelPlayerAnimationController>(0.3f, player => player.SoundIntroPowerup()), On("end", "Idle")]);

        // The hat slips over the eyes, and only a good blow gets it up again.
        script.Add("Intro_Tolvar",
            Once(1.7,
                Lunge(0.15, Squash("body", 0.12), Move("cap", 0, -17), Swap("mouth", "oh"), Turn("cap-tip", -20)),
                Pose(0.4, Move("cap", 0, -17), Turn("head", 8), Arms(6, 12), Swap("mouth", "frown")),
                Pose(0.6, Move("cap", 0, -17), Turn("head", -8), Arms(6, 14), Swap("mouth", "frown")),
                WindUp(0.85, Move("cap", 0, -18), Squash("body", 0.2), Swap("mouth", "grit")),
                Lunge(1, Stretch("body", 0.2), Hatless, Move("cap", 0, 44), Turn("cap", -24), Arms(10, 30), Swap("eyes", "wide"), Swap("mouth", "oh")),
                Pose(1.2, Move("cap", 0, 4), Squash("body", 0.08), Arms(-2, 44), Swap("eyes", "happy"), Swap("mouth", "grin")),
                Hold(1.45),
                Settle(1.7),
                Sway("cap-tip", 10, times: 4)),
            [At<LevelPlayerAnimationController>(0.6f, player => player.SoundIntroPowerup()), On("end", "Idle")]);

        // The shiver sets in at 0.4 s, a little before the cowering pose is reached at 0.5, so
        // that the hero never freezes. It stops with the hold at 1.9, and the last 0.3 s are left
        // for calming down.
        script.Add("Intro_Scared",
            Once(2.2,
                Lunge(0.15, Stretch("body", 0.15), Arms(-10, 24), Move("cap", 0, 12), Swap("eyes", "wide"), Swap("mouth", "oh")),
                Pose(0.5, Squash("body", 0.18), Move("cap", 0, -8), Move("hand-front", -20, 12), Move("hand-back", 26, 12), Swap("eyes", "wide"), Swap("mouth", "grit")),
                Hold(1.9),
                Settle(2.2, Swap("mouth", "frown")),
                During(0.4, 1.9, Shiver("body", 2), Shiver("cap-tip", 3))),
            [On("end", "Idle")]);
    }

    /// <summary>Both hands up and out, open.</summary>
    private static Gesture Arms(double outward, double up) => Clip.Pose(
        Swap("hand-front", "palm"), Swap("hand-back", "palm-back"), Move("hand-front", outward, up), Move("hand-back", -outward, up));
}
