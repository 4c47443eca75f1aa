/*
 * Counts well graded levels and turns the count into a step from 0 to 4, kept in a dialogue
 * variable. MapNPCProfessional works out the step when the map starts, and ProfessionalLines reads
 * it to choose the talk. At the step Earned the talk ends by sending Gift, which comes back to the
 * NPC, shows the tooltip, unlocks the picture and moves the step on to Given.
 */
using static Stage.Clip;

namespace Game;

/// <summary>
/// A fork of the best silver in a starched napkin, who has eyes only for top marks. Fifteen of them earn the picture in two colours.
/// </summary>
public sealed class MapNPCProfessional : MapNPC
{
    /// <summary>
    /// Steps 0, 1 and 2 stand for none, five and ten grades; Earned and Given follow on from them,
    /// so the order of the numbers matters to the pattern in Talk.
    /// </summary>
    public const int Variable = 20, Earned = 3, Given = 4;
    public const string Gift = "RetroColorUnlock";

    private const int GradesForAStep = 5;

    internal static readonly AnimatorScript Script = PegPuppet.Script("Professional", [],
        Once(2,
            Pose(0.3, Turn("head", 12), Move("hand-left", 4, 50), Swap("eyes", "blink")),
            Hold(1),
            Lunge(1.25, Stretch("body", 0.08), Turn("head", -8), Show("glint"), Swap("eyes", "happy")),
            Hold(1.7),
            Settle(2),
            During(0.3, 1, Shiver("hand-left", 4))));

    protected override void WhenStarted()
    {
        Levels[] graded =
        [
            .. Level.world1BossLevels, .. Level.world2BossLevels, .. Level.world3BossLevels, .. Level.world4BossLevels,
            .. Level.platformingLevels,
        ];
        Recall(Variable, Given, Slot.unlocked2Strip);
        // Whole division drops the remainder and Min stops at Earned: 14 grades give step 2, 15
        // give 3, and 40 still give 3.
        Remember(Variable, Math.Min(Earned, Slot.CountLevelsHaveMinGrade(graded, LevelScoringData.Grade.AMinus) / GradesForAStep));
    }

    protected override void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message != Gift)
            return;
        MapEventNotification.Current!.ShowTooltipEvent(TooltipEvent.Professional);
        Slot.unlocked2Strip = true;
        Remember(Variable, Given);
    }
}

internal sealed class ProfessionalLines() : NeighbourLines(Dialogues.Professional_W3, "ProfessionalHome", "Professional1")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        var step = Dialogue.Get(MapNPCProfessional.Variable);
        string[] keys = step switch
        {
            0 => ["Professional1", "Professional2", "ProfessionalHow"],
            1 => ["ProfessionalFive", "ProfessionalHow"],
            2 => ["ProfessionalTen", "ProfessionalHow"],
            MapNPCProfessional.Earned => ["ProfessionalFifteen1", "ProfessionalFifteen2"],
            _ => ["ProfessionalGiven"],
        };
        // Step 0 already opens with these two lines, so they are added only for steps 1 to 3. A
        // stranger at step 2 hears Professional1, Professional2, ProfessionalTen and
        // ProfessionalHow.
        string[] errand = AreStrangers && step is > 0 and <= MapNPCProfessional.Earned ? ["Professional1", "Professional2"] : [];
        foreach (var key in errand.Concat(keys))
            yield return Say(key);
        if (step == MapNPCProfessional.Earned)
            Send(MapNPCProfessional.Gift);
    }
}
