/*
 * Describes the animator of a ticket as layers that run side by side: the movement of the whole
 * ticket, and its paper, emblem and badge. SlotSelectScreenSlot drives it, with triggers for the
 * movement and bools for the other three. The movement can be interrupted from any state, and
 * "Renew" simply plays the arrival again. The names of triggers and bools must be the same here
 * and there.
 */
using static Stage.Clip;
using static Stage.StateNote;
using static Game.Glide;

namespace Game;

/// <summary>A ticket slides onto the counter, is held out, punched, or cut up.</summary>
internal static class TicketPuppet
{
    /// <summary>
    /// Width is how far to the side a ticket starts. With its delay, the third one arrives after
    /// 0.28 + 0.1 = 0.38 seconds.
    /// </summary>
    private const float Width = 1100, SlideTime = 0.28f, GrowTime = 0.12f, ChosenSize = 1.07f;

    /// <param name="late">Seconds after the first one.</param>
    public static AnimatorScript Script(float late) => new("Ticket", triggers: "Punch Fall Renew", bools: "Selected Begun Expert Complete")
    {
        { "Arrive", Once(SlideTime + late, X(Width, 0, SlideTime, late)), On("end", "Lie") },
        { "Lie", Loop(1) },
        {
            "Punch",
            Once(0.6,
                Cut(0, Show("pliers hole chad"), Squash("grip-front grip-back", -0.05)),
                Pose(0.1, Show("pliers hole chad")),
                Pose(0.4, Show("pliers hole chad"), Move("pliers", 0, -160), Turn("grip-front", 16), Turn("grip-back", -16)),
                Play("chad", Flutter),
                Tilt(static time => 3.5f * MathF.Exp(-7 * time) * MathF.Cos(time * 30))),
            At<Animator>(0, static _ => AudioManager.Play("ticket_punch"))
        },
        {
            "Fall",
            Once(1, Act.On<Transform>(static (scrap, time) =>
            {
                // Sideways and turn are set from the time, but the height is added frame by frame,
                // because each ticket starts from a different one. The speed begins at 260 upwards
                // and is 0 after 260 / 2400, about 0.11 seconds; then the scrap falls ever faster.
                scrap.SetLocalPosition(x: 120 * time);
                scrap.AddLocalPosition(y: (260 - 2400 * time) * Clock.Delta);
                scrap.SetLocalEulerAngles(z: -50 * time);
            })),
            At<Animator>(0, static _ => AudioManager.Play("ticket_cut"))
        },
        { "any", On("Punch", "Punch"), On("Fall", "Fall"), On("Renew", "Arrive") },
        new AnimatorLayer("Paper")
        {
            { "Plain", Once(GrowTime, Swap("ticket", "plain"), Size(ChosenSize, 1, GrowTime)), On("Selected", "Chosen") },
            { "Chosen", Once(GrowTime, Swap("ticket", "chosen"), Size(1, ChosenSize, GrowTime)), On("!Selected", "Plain") },
        },
        new AnimatorLayer("Emblem")
        {
            { "Empty", Loop(1.6, Swap("emblem", "empty"), Sway("emblem", 2)), On("Begun", "Begun") },
            { "Begun", Loop(1.6, Swap("emblem", "begun"), Sway("emblem", 2)), On("!Begun", "Empty") },
        },
        new AnimatorLayer("Badge")
        {
            { "None", Loop(1, Swap("badge", "none")) },
            { "Expert", Loop(2, Swap("badge", "expert"), Sway("badge", 3)) },
            { "Complete", Loop(2, Swap("badge", "complete"), Sway("badge", 3)) },
            { "any", On("Complete", "Complete"), On("!Complete, Expert", "Expert"), On("!Complete, !Expert", "None") },
        },
    };

    /// <summary>
    /// Throws the punched-out bit of paper in an arc, on top of whatever the pose has already done
    /// to it.
    /// </summary>
    private static void Flutter(ref Stance chad, Beat beat)
    {
        // Turns the share of the clip into seconds; 0.6 is the length of "Punch" and has to change
        // with it.
        var time = beat.Share * 0.6f;
        // Highest after 420 / 3000 = 0.14 seconds, at about 29; at the end, after 0.6 seconds, it
        // is 90 to the side and 288 below its start.
        chad.Move += new Vector2(150 * time, 420 * time - 1500 * time * time);
        chad.Turn += 700 * time;
    }
}
