/*
 * Chooses what the host says from the stage kept in a dialogue variable, with a few lines that
 * depend on the slot's bosses, deaths and contracts. HouseLevel writes the stage on arrival, and
 * Lines reads it when a dialogue asks for its text. The first dialogue also drives the room: its
 * messages reach both HouseLevel and HouseZeduvOvavev, and it moves the stage on from New to Met
 * itself.
 */
namespace Game;

/// <summary>How far the heroes have come, as Zeduv remembers it in the slot.</summary>
public enum HouseStage
{
    /// <summary>
    /// The stage is stored as its number, so New must stay 0 for slots already saved as new. The
    /// later numbers matter less to the house, since HouseLevel works them out afresh on each
    /// arrival.
    /// </summary>
    New,
    Met,
    Rehearsed,
    TwoBosses,
    FirstWorld,
    SecondWorld,
    HardOpen,
    HardWin,
    DevilOnHard,
}

/// <summary>What Zeduv says: a little about himself, and one thing that is of use now.</summary>
internal sealed class HouseLines() : DialogueTree(Dialogues.Zeduvovavev_W1)
{
    /// <summary>
    /// Messages, not lines: Send passes them to the listeners, which compare the text.
    /// </summary>
    public const string Bottle = "ZeduvOvavevBottle", FirstWeapon = "ZeduvOvavevFirstWeapon";
    /// <summary>
    /// Moods travel as a line's metadata. Each is also part of a sound key, as in "host_laugh", and
    /// the first two name animator triggers listed with spaces between them, so a mood must not
    /// contain a space.
    /// </summary>
    public const string Excited = "excitedburst", Laugh = "laugh", Mutter = "quorvane", Story = "warstory";

    private const int Variable = 0;

    public static HouseStage Stage
    {
        get => (HouseStage)Dialogue.Get(Variable);
        set => Dialogue.Set(Variable, (int)value);
    }

    /// <summary>
    /// The stage is read once per call, so a change made during a dialogue counts from the next
    /// one. Rehearsed covers no boss or one, since two already make TwoBosses on arrival.
    /// </summary>
    public override IEnumerable<DialogueLine> Lines() => Stage switch
    {
        HouseStage.New => FirstMorning(),
        HouseStage.Rehearsed =>
        [
            Say("ZeduvRehearsed1", Laugh), Say("ZeduvRehearsed2", Mutter),
            Say(Slot.CountLevelsCompleted(Level.world1BossLevels) == 0 ? "ZeduvRehearsed3" : "ZeduvOneBoss", Excited),
        ],
        HouseStage.TwoBosses => [Say("ZeduvTwoBosses1", Excited), Say("ZeduvTwoBosses2", Story), Say("ZeduvTwoBosses3", Mutter)],
        HouseStage.FirstWorld => [Say("ZeduvFirstWorld1", Laugh), Say("ZeduvFirstWorld2", Story), Say("ZeduvFirstWorld3", Mutter)],
        HouseStage.SecondWorld =>
        [
            Say(Slot.CheckLevelsCompleted(Level.world3BossLevels) ? "ZeduvThirdWorld" : "ZeduvSecondWorld", Excited),
            Say(Glue, Laugh), Say(NextStep, Mutter), Say("ZeduvGlove", Story),
        ],
        HouseStage.HardOpen => [Say("ZeduvHardOpen1", Excited), Say("ZeduvHardOpen2", Laugh), Say("ZeduvHardOpen3", Mutter)],
        HouseStage.HardWin => [Say("ZeduvHardWin1", Excited), Say("ZeduvHardWin2", Story)],
        HouseStage.DevilOnHard => [Say("ZeduvDevilOnHard1", Mutter), Say("ZeduvDevilOnHard2", Story), Say("ZeduvDevilOnHard3", Laugh)],
        _ => [Say("ZeduvMet1", Mutter), Say("ZeduvMet2", Laugh)],
    };

    private static PlayerData Slot => PlayerData.Data;

    private static string Glue => Slot.DeathCount(PlayerId.Any) switch
    {
        0 => "ZeduvNeverUnstuck",
        1 => "ZeduvOnceUnstuck",
        _ => "ZeduvUnstuck",
    };

    /// <summary>
    /// The palace is tested first, so once it is won the contracts no longer matter.
    /// </summary>
    private static string NextStep => Slot.CheckLevelCompleted(Levels.VizePalaceMain) ? "ZeduvPalaceWon"
        : Slot.MissingContracts == 0 ? "ZeduvAllContracts"
        : "ZeduvNoContractOnSimple";

    /// <summary>
    /// An iterator, so each step between two lines runs when the next line is asked for: the flask
    /// appears after ZeduvNew3, not at the start. The pauses outlast the clips they cover, 0.8
    /// against 0.6 for Bottle and 1.5 against 0.9 for Bottle_Pop.
    /// </summary>
    private static IEnumerable<DialogueLine> FirstMorning()
    {
        yield return Say("ZeduvNew1", Excited);
        yield return Say("ZeduvNew2", Laugh);
        yield return Say("ZeduvNew3", Story);
        Send(Bottle);
        Linger(0.8f);
        yield return Say("ZeduvNew4", Mutter);
        Send(FirstWeapon);
        // Leaving before this point keeps the stage at New, so the next visit begins the whole
        // scene again.
        Stage = HouseStage.Met;
        Linger(1.5f);
        yield return Say("ZeduvNew5", Excited);
        yield return Say("ZeduvNew6", Story);
    }
}
