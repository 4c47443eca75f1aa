/*
 * Adds the clips that interrupt or frame ordinary play: the air dash, two hits, the intros, the
 * power-up, the scare and the cheer. AddBlows and AddScenes write into the shared Script, so the
 * static constructor runs them after creating it. The gestures here are building blocks that
 * several keys or clips reuse. Each clip goes with notes that call back into the player's
 * components or name the state to follow.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <content>Dashes, hits, and how the heroes present themselves.</content>
internal static partial class PlayerPuppet
{
    // Flat as an arrow, hat and ears streaming
    private static readonly Gesture Arrow = Pose(
        Move("body", 6, -2), Turn("body", -52), Turn("head", 34), Reach("hand-back", 72, 30), Move("hand-front", -30, -14),
        Reach("foot-front", -38, 20), Reach("foot-back", -46, 30), Turn(Feet, -70), Turn("cap-tip", 40), Turn("ear", 20),
        Swap("eyes", "squint"), Swap("mouth", "grit"));

    /// <summary>
    /// Only what both hits have in common in their first two keys. The last key leaves it out, so
    /// the hurt face and the tuft give way to dizzy eyes and a frown.
    /// </summary>
    private static readonly Gesture Ouch = Pose(Swap("eyes", "hurt"), Swap("mouth", "shout"), Show("tuft"));

    // Now and then something behind them rustles.
    private static readonly Act Glance = Play("face", static (ref face, beat) =>
    {
        // True in one round of four (3, 7, 11 and so on), and then only for the middle of it. The
        // 9 is subtracted rather than assigned, so the glance adds to whatever offset the face
        // already has.
        if (beat.Round % 4 == 3 && beat.Share is > 0.2f and < 0.8f)
            face.Move.X -= 9;
    });

    private static void AddBlows()
    {
        // The exits wait for Dashing to turn false, not for the end of the clip, so the game
        // decides how long a dash lasts. With Dashing off, in the air and MoveY at 0 or less, for
        // example, the note for Fall applies.
        Script.Add("Dash.Air",
            Once(0.3,
                Cut(0, Scale("all", 1.45, 0.72), Arrow),
                Pose(0.1, Scale("all", 1.2, 0.86), Arrow),
                Pose(0.3, Scale("all", 1.05, 0.95), Arrow),
                Sway("cap-tip", 10, times: 3)),
            [.. Ways.Select(way => On($"!Dashing, {way.When}", way.State))]);

        // Shared by both hits. The callback tells the controller that the hit is over, and every
        // exit waits for the end, so a hit can't be cut short from here by walking or jumping.
        StateNote[] recover = [AtEnd<LevelPlayerAnimationController>(player => player.onHitAnimationComplete()), .. LeaveAtEnd()];
        Script.Add("Hit.Hit_Ground",
            Once(0.3,
                Lunge(0.05,
                    Ouch, Turn("body", 24), Turn("head", 14), Arms(20, 22), Move("cap", -4, 26), Turn("cap", 18),
                    Move("foot-front", 14, 14), Turn("foot-front", 40)),
                Pose(0.2,
                    Ouch, Turn("body", 16), Turn("head", 6), Arms(16, 28), Move("cap", 0, 16), Turn("cap", -10),
                    Move("foot-front", 10, 10)),
                Settle(0.3, Arms(4, 12), Swap("eyes", "dizzy"), Swap("mouth", "frown"))),
            recover);
        // Same times as the ground hit, so both keep the player for 0.3 seconds. The feet are
        // lifted in every key, because there is no ground to stand on.
        Script.Add("Hit.Hit_Air",
            Once(0.3,
                Lunge(0.05,
                    Ouch, Turn("body", 34), Squash("body", 0.15), Arms(24, 8), Move("cap", -6, 26), Turn("cap", 26),
                    Move("foot-front", 16, 22), Move("foot-back", 2, 16), Turn(Feet, 40)),
                Pose(0.2,
                    Ouch, Turn("body", -12), Arms(18, 22), Move("cap", 2, 18), Turn("cap", -14),
                    Move("foot-front", 4, 12), Move("foot-back", -10, 18)),
                Settle(0.3, Arms(4, 12), Move(Feet, 0, 6), Swap("eyes", "dizzy"), Swap("mouth", "frown"))),
            recover);
    }

    private static void AddScenes()
    {
        // Makes the sound cue for the two intros, each at its own moment: 0.3 for Brimble, when
        // the wind-up ends and the pod is drawn, and 0.6 for Tolvar, when the head has stopped
        // shaking.
        var powerUp = (float seconds) => At<LevelPlayerAnimationController>(seconds, player => player.SoundIntroPowerup());

        // Draws the pod, twirls it and is very pleased
        var drawn = Pose(Swap("hand-back", "pod"), Swap("mouth", "grin"));
        // The pod's angle goes from 60 to 420, which is one whole turn more, then back a little to
        // 370 and 360. Ending on 360 looks the same as 0 but spares the pod from unwinding the
        // whole turn while settling. Change these angles together.
        Script.Add("Intro_Brimble",
            Once(1.6,
                WindUp(0.3,
                    Squash("body", 0.22), Look("face", 0, -4), Swap("eyes", "blink"), Move("hand-back", 10, -4), Move("hand-front", -4, 8),
                    Turn("cap-tip", -14)),
                Lunge(0.55,
                    drawn, Stretch("body", 0.2), Reach("hand-back", 40, 118), Turn("hand-back", 60), Turn("head", 6), Look("face", 2, 6),
                    Turn("cap-tip", 24)),
                Pose(0.8,
                    drawn, Stretch("body", 0.1), Reach("hand-back", 44, 108), Turn("hand-back", 420), Turn("head", 4), Look("face", 2, 5)),
                Pose(1.05,
                    drawn, Turn("body", -8), Reach("hand-back", 54, 66), Turn("hand-back", 370), Move("hand-front", -14, -2),
                    Swap("eyes", "squint")),
                Hold(1.35),
                Settle(1.6, Turn("hand-back", 360)),
                Sway("cap-tip", 8, times: 3)),
            powerUp(0.3f),
            On("end", "Idle"));

        // The hat slips over the eyes, and only a good blow gets it up again.
        var blind = Pose(Move("cap", 0, -17), Swap("mouth", "frown"));
        // The cap stays near -17 through both shakes of the head and dips to -18 in the wind-up,
        // so that the blow at 1 second throws it up to 44 from its lowest point. By 1.2 it is back
        // at 4, on the head.
        Script.Add("Intro_Tolvar",
            Once(1.7,
                Lunge(0.15, Squash("body", 0.12), Move("cap", 0, -17), Swap("mouth", "oh"), Turn("cap-tip", -20)),
                Pose(0.4, blind, Turn("head", 8), Arms(6, 4)),
                Pose(0.6, blind, Turn("head", -8), Arms(6, 6)),
                WindUp(0.85, Move("cap", 0, -18), Squash("body", 0.2), Swap("mouth", "grit")),
                Lunge(1,
                    Stretch("body", 0.2), Move("cap", 0, 44), Turn("cap", -24), Show("tuft"), Arms(10, 22),
                    Swap("eyes", "wide"), Swap("mouth", "oh")),
                Pose(1.2,
                    Squash("body", 0.08), Move("cap", 0, 4), Show("tuft"), Arms(10, 26), Swap("eyes", "happy"), Swap("mouth", "grin")),
                Hold(1.45),
                Settle(1.7),
                Sway("cap-tip", 10, times: 4)),
            powerUp(0.6f),
            On("end", "Idle"));

        // A shiver from the feet up, the hat pops off, and they try their new muscles.
        var brimming = Pose(Squash("body", 0.28), Move("cap", 0, -10), Move(Hands, 0, 6), Swap("eyes", "blink"), Swap("mouth", "grit"));
        // Used by three keys in a row, the jump, the landing and the stand, each of which adds
        // only its own height and squash. A change here shows in all three.
        var proud = Pose(Arms(14, 34), Stretch("body", 0.08), Swap("eyes", "happy"), Swap("mouth", "grin"));
        // The height of the whole figure is 46 at 0.9, 36 at 1.15 and not given at 1.35, so that
        // lunge is the landing, which is why it squashes everything. The shiver ends at 0.7
        // together with the wind-up, just before the leap.
        Script.Add("Power_Up",
            Once(2,
                Lunge(0.12, Stretch("body", 0.1), Swap("eyes", "wide"), Swap("mouth", "oh")),
                WindUp(0.7, brimming),
                Lunge(0.9,
                    Move("all", 0, 46), Stretch("body", 0.25), Arms(26, 40), Move("cap", 0, 48), Turn("cap", -20), Show("tuft"),
                    Move("foot-front", 14, 6), Move("foot-back", -14, 6), Swap("eyes", "wide"), Swap("mouth", "shout")),
                Pose(1.15, proud, Move("all", 0, 36), Move("cap", 0, 34), Turn("cap", 16), Show("tuft")),
                Lunge(1.35, proud, Squash("all", 0.16)),
                Pose(1.55, proud),
                Hold(1.8),
                Settle(2),
                During(0.15, 0.7, Shiver("body", 3), Shiver("cap", 2)),
                Sway("cap-tip", 14, times: 5)),
            On("end", "Idle"));
        // Kept apart because the intro passes through this pose and the Scared loop stays in it.
        // Going from one to the other therefore shows no change of posture.
        var scared = Pose(
            Squash("body", 0.18), Move("cap", 0, -8), Hide("arm-front"), Move("hand-front", -20, 8), Move("hand-back", 26, 12),
            Swap("eyes", "wide"), Swap("mouth", "grit"));
        // Shivering starts at 0.4, shortly before the pose is reached, and stops at 1.9 with the
        // hold, so the hero settles calmly.
        Script.Add("Intro_Scared",
            Once(2.2,
                Lunge(0.15, Stretch("body", 0.15), Arms(-10, 16), Move("cap", 0, 12), Swap("eyes", "wide"), Swap("mouth", "oh")),
                Pose(0.5, scared),
                Hold(1.9),
                Settle(2.2, Swap("mouth", "frown")),
                During(0.4, 1.9, Shiver("body", 2), Shiver("cap-tip", 3))),
            On("end", "Idle"));
        // No notes are given, so this entry names no way out: whoever plays the loop must also
        // play what comes after it.
        Script.Add("Scared", Loop(0.5, scared, Shiver("body", 2), Shiver("cap-tip", 3)));
        // Reached from Idle through OnWin, while the condition for Idle still holds. That exit is
        // left out, or the cheer would end at once; any other way the player turns still ends it.
        Script.Add("Cheer",
            Loop(0.6,
                Bob("all", 22), Land("body", 0.15), Arms(12, 26), Sway(Hands, 18, times: 2), Swap("eyes", "happy"), Swap("mouth", "grin"),
                Move("cap", 0, 4), Sway("cap-tip", 14, times: 2)),
            [.. Leave("Idle")]);
    }
}
