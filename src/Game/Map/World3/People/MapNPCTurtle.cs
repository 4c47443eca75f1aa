/*
 * Rewards a player who earns grade P in all platforming levels with the black and white picture.
 * On start the turtle turns the number of such levels into a step in a dialogue variable, which
 * TurtleLines reads to choose the talk. At Earned the talk ends by sending Gift, and the handler
 * here unlocks the picture and sets the step to Given. Meanwhile the turtle turns to the player as
 * the talk starts and back when it ends.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>He has never hurt a fly. Who harms nobody in all six stages gets the picture in black and white.</summary>
public sealed class MapNPCTurtle : MapDialogueInteraction
{
    public const int Variable = 19, Begun = 1, Earned = 2, Given = 3;
    public const string Gift = "Pacifist";

    private const int StagesToBegin = 2;

    internal static readonly AnimatorScript Script = Write();

    /// <summary>
    /// True from Activate until the next dialogue ends, which marks the ended dialogue as his own.
    /// </summary>
    private bool hasTurned;

    public MapNPCTurtle() => dialogueInteraction = Dialogues.Pacifist_W3;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Both handlers are taken off again in WhenDestroyed. TurnBack belongs to this object, so
        // leaving it on the event would keep a destroyed turtle reachable and have it called.
        Dialogue.OnMessageEvent += OnDialogueMessageEvent;
        Dialogue.OnEnded += TurnBack;
        MapNPC.Recall(Variable, Given, PlayerData.Data.unlockedBlackAndWhite);
        var peaceful = PlayerData.Data.CountLevelsHaveMinGrade(Level.platformingLevels, LevelScoringData.Grade.P);
        // Earned is tested first, since a full count also passes the lower bar. With six levels, a
        // count of 1 gives 0, 2 to 5 give Begun, and 6 gives Earned.
        MapNPC.Remember(Variable, peaceful == Level.platformingLevels.Length ? Earned : peaceful >= StagesToBegin ? Begun : 0);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Dialogue.OnMessageEvent -= OnDialogueMessageEvent;
        Dialogue.OnEnded -= TurnBack;
    }

    protected override void Activate()
    {
        hasTurned = true;
        // A player to the left sets turn_b, which leads to the state Left; one to the right, or at
        // the very same X, sets turn_a and leads to Right.
        animator!.SetTrigger(playerActivating!.Position.X < Position.X ? "turn_b" : "turn_a");
    }

    private static void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message != Gift)
            return;
        MapEventNotification.Current!.ShowTooltipEvent(TooltipEvent.Turtle);
        PlayerData.Data.unlockedBlackAndWhite = true;
        MapNPC.Remember(Variable, Given);
    }

    private static AnimatorScript Write()
    {
        var script = PegPuppet.Script("Turtle",
            [Sway("hand-left", 6)],
            Once(3.2,
                Pose(1, Move("hand-left", 20, 20), Turn("head", 10), Swap("eyes", "blink")),
                Pose(1.8, Move("hand-left", 20, 20), Stretch("head", 0.14), Swap("eyes", "happy")),
                Hold(2.3),
                Settle(3.2)),
            "turn_a turn_b return", exits: [On("turn_a", "Right"), On("turn_b", "Left")]);
        // Neither side ends by itself: the turtle keeps looking at the player until TurnBack sets
        // "return".
        script.Add("Right", Facing(1), On("return", "Idle"));
        script.Add("Left", Facing(-1), On("return", "Idle"));
        return script;

        // The sign of side mirrors the sideways values: 1 shifts the eyes by 6 and turns the head
        // by -9, while -1 gives -6 and 9. The eyes' -2 is the same for both.
        static Clip Facing(int side) =>
            Loop(2.4, [Look("eyes mouth", 6 * side, -2), Turn("head", -9 * side), Move("head", 4 * side), .. PegPuppet.Alive]);
    }

    /// <summary>Every dialogue's end comes here, and a trigger set for another's would wait for his next turn.</summary>
    private void TurnBack()
    {
        if (hasTurned)
            animator!.SetTrigger("return");
        hasTurned = false;
    }
}

internal sealed class TurtleLines() : NeighbourLines(Dialogues.Pacifist_W3, "TurtleHome", "Turtle1")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        var step = Dialogue.Get(MapNPCTurtle.Variable);
        // A stranger who has already earned the gift gets TurtleBegun1 first, in place of the
        // longer start at step 0.
        string[] keys = step switch
        {
            0 => ["Turtle1", "Turtle2", "Turtle3"],
            MapNPCTurtle.Begun => ["TurtleBegun1", "TurtleBegun2"],
            MapNPCTurtle.Earned when AreStrangers => ["TurtleBegun1", "TurtleAll1", "TurtleAll2"],
            MapNPCTurtle.Earned => ["TurtleAll1", "TurtleAll2"],
            _ => ["TurtleGiven"],
        };
        foreach (var key in keys)
            yield return Say(key);
        // The step was read before the first line, and the gift goes out only after the last one
        // has been said.
        if (step == MapNPCTurtle.Earned)
            Send(MapNPCTurtle.Gift);
    }
}
