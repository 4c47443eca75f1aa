/*
 * Animates the metronome and chooses what he says from the progress in the save. Talk tests its
 * conditions from top to bottom, and the first that holds supplies the whole list. An open theatre
 * leaves him with nothing to say.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A metronome at work on his symphony. He knows what lifts the three barriers.</summary>
internal sealed class ComposerLines() : NeighbourLines(Dialogues.Composer_W3, "ComposerHome")
{
    public static readonly AnimatorScript Script = PegPuppet.Script("Composer",
        [Sway("wand", 24, times: 2)],
        Once(2.2,
            Lunge(0.25, Stretch("body", 0.12), Move("hand-right", 8, 40), Swap("mouth", "oh")),
            Hold(0.6),
            Pose(0.85, Turn("head", 12), Move("hand-left", 12, 4), Move("hand-right", -44, 0), PegPuppet.Glad),
            Hold(1.5),
            Pose(1.8, Squash("body", 0.1), Turn("head", -8), Swap("eyes", "blink")),
            Settle(2.2),
            During(0.85, 1.5, Shiver("hand-right", 4)),
            Sway("wand", 30, times: 6)));

    /// <summary>
    /// The level check comes before the one for strangers, so until Robot, FlyingMermaid and
    /// ZavirStagePlay are done both hear the same three lines. Afterwards a stranger gets Composer1
    /// ahead of the two ComposerOpen lines.
    /// </summary>
    protected override IEnumerable<DialogueLine> Talk() => IsTheatreOpen ? []
        : !Slot.CheckLevelsCompleted([Levels.Robot, Levels.FlyingMermaid, Levels.ZavirStagePlay])
            ? [Say("Composer1"), Say("Composer2"), Say("Composer3")]
        : AreStrangers ? [Say("Composer1"), Say("ComposerOpen1"), Say("ComposerOpen2")]
        : [Say("ComposerOpen1"), Say("ComposerOpen2")];
}
