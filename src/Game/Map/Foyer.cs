/*
 * Runs a waiting room where players pick a difficulty and start one boss fight. FoyerScene builds
 * the objects, hands the ones that change to Foyer, and is registered under the names of the four
 * world maps, so that loading any of these leads here. Foyer reads the buttons each frame: up and
 * down change Level.CurrentMode and the card's "Row", Accept loads the fight and Cancel the slot
 * selection. The numbers of Level.Mode, the order of Rows and the states of Card must agree.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>
/// Until the isles can be walked, whoever has a ticket comes here: one boss, and three ways to meet it. The fight leads back here too.
/// </summary>
public sealed class Foyer : AbstractSceneComponent
{
    public Animator card = null!;
    public SceneObject tolvar = null!;
    public SceneObject tolvarsKeys = null!;
    public SceneObject invitation = null!;

    /// <summary>The best grade so far, in its circle.</summary>
    public SceneObject best = null!;
    public Puppet grade = null!;

    private BrimbleInput.AnyPlayerInput input = null!;
    /// <summary>
    /// Set by leave_cr and not cleared again, so neither the mode nor the destination can change
    /// once a choice is made.
    /// </summary>
    private bool isLeaving;

    protected override void WhenCreated()
    {
        Brimble.Init();
        input = new();
        PlayerData.inGame = true;
        PlayerData.Data.CurrentMapData.sessionStarted = true;
        // Saved after sessionStarted is set, so that the mark is in the file.
        PlayerData.SaveCurrentFile();
        Level.ResetPreviousLevelInfo();
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, true, true);
        InterruptingPrompt.SetCanInterrupt(true);
    }

    protected override void WhenStarted()
    {
        // The mode outlives the scene, so the card has to be brought to it here.
        card.SetInt("Row", (int)Level.CurrentMode);
        var record = PlayerData.Data.GetLevelData(Levels.Slime);
        // The grade is a child of this object, so it is hidden along with the circle while the
        // boss is unbeaten.
        best.Active = record.completed;
        grade.Show(WinScreenGradeDisplay.Draw(WinScreenGradeDisplay.NameOf(record.grade)));
    }

    protected override void EachFrame()
    {
        // Read each frame, because player two may join or leave while the room is open. The
        // invitation also gives way when the join prompt itself is to be shown.
        tolvar.Active = tolvarsKeys.Active = PlayerManager.Multiplayer;
        invitation.Active = !PlayerManager.Multiplayer && !PlayerManager.ShouldShowJoinPrompt;
        if (isLeaving)
            return;
        if (input.GetButtonDown(BrimbleButton.MenuDown) && Level.CurrentMode < Level.Mode.Hard)
            Choose(Level.CurrentMode + 1);
        // Tested after the step down and against the new mode: with both pressed on Normal, it
        // goes to Hard and back to Normal.
        if (input.GetButtonDown(BrimbleButton.MenuUp) && Level.CurrentMode > Level.Mode.Easy)
            Choose(Level.CurrentMode - 1);
        // Accept wins if both buttons are pressed in one frame.
        if (input.GetButtonDown(BrimbleButton.Accept))
            StartRoutine(leave_cr(static () => SceneLoader.LoadLevel(Levels.Slime, SceneLoader.Transition.Iris)));
        else if (input.GetButtonDown(BrimbleButton.Cancel))
            StartRoutine(leave_cr(static () =>
                SceneLoader.LoadScene(Scenes.scene_slot_select, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade)));
    }

    protected override void WhenDestroyed() => PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);

    private void Choose(Level.Mode mode)
    {
        Level.SetCurrentMode(mode);
        card.SetInt("Row", (int)mode);
        AudioManager.Play("level_menu_select");
    }

    /// <summary>The choice stands, even if the curtain is still going up.</summary>
    private IEnumerator<Wait> leave_cr(Action load)
    {
        isLeaving = true;
        AudioManager.Play("ui_playerconfirm");
        // A load may still be running when the button is pressed; the new one is held until it is
        // done.
        while (SceneLoader.CurrentlyLoading)
            yield return Wait.Frame;
        AudioManager.Play("level_select");
        load();
    }
}

/// <summary>It stands where the maps and the house will be.</summary>
public sealed class FoyerScene(Scenes scene) : Scene(scene.ToString())
{
    private const float HandPlace = -244;

    /// <summary>
    /// The index is the number of the mode. The same words name the parts that Chosen scales and
    /// end the keys of the labels, as in "Difficulty_easy", so a change here reaches all three.
    /// </summary>
    private static readonly string[] Rows = ["easy", "normal", "hard"];

    /// <summary>
    /// Moves between neighbours alone: with Row at 2, easy goes to normal first and from there to
    /// hard.
    /// </summary>
    private static readonly AnimatorScript Card = new("Card", ints: "Row")
    {
        { "easy", Chosen(0), On("Row != 0", "normal") },
        { "normal", Chosen(1), On("Row = 0", "easy"), On("Row = 2", "hard") },
        { "hard", Chosen(2), On("Row != 2", "normal") },
    };

    private static readonly AnimatorScript Waiting = new("Waiting")
    {
        { "Jump in", Once(0.4, HeroPuppet.ArmsUp, Pop("all")), On("end", "Wait") },
        { "Wait", Loop(1.7, HeroPuppet.Waiting) },
    };

    public static IEnumerable<Scene> InPlaceOfMaps =>
        new[]
        {
            Scenes.scene_map_world_1, Scenes.scene_map_world_2, Scenes.scene_map_world_3, Scenes.scene_map_world_4,
        }.Select(static scene => new FoyerScene(scene));

    protected override IEnumerable<SceneObject> Objects()
    {
        // Made ahead of the rest because the canvas below needs its camera.
        var view = Theatre.View();
        var grade = new Puppet();
        var best = new SceneObject("Best", 152, 222, scale: 0.42f)
        {
            new SceneObject("Circle", -120, 178)
            {
                new Puppet("FrontEnd/Results/Art/results.svg", only: "circle"),
                new Animator(new AnimatorScript("Circle") { { "Drawn", Loop(1, Show("circle")) } }),
            },
            new SceneObject("Grade", scale: 0.9f) { grade },
        };
        var card = new SceneObject("Card", new RectTransform(0, -20, scale: 0.92f))
        {
            new Puppet("Map/Menus/Art/difficulty.svg"),
            new Animator(Card),
            new SceneObject("Boss", y: 34, scale: 1.45f)
            {
                new Puppet("Levels/World1/Slime/Art/small-slime.svg"),
                new Animator(new AnimatorScript("Boss") { { "Idle", Loop(1.2, Breathe("all", 0.05)) } }),
            },
            best,
            LocalizationHelper.Label("Slime", 0, -36, 36),
            new SceneObject("Hand", HandPlace, RowHeight(0)) { new Puppet("FrontEnd/Art/pointer.svg") },
            Rows.Select(static (row, i) => LocalizationHelper.Label($"Difficulty_{row}", 44, RowHeight(i), 32, PaperWord.Cream)),
        };
        // Held in variables because each goes to two places: into the scene and into a field of
        // Foyer, which switches it on and off.
        var tolvar = HeroPuppet.Tolvar(-440, -262, 0.8f, Waiting, facing: 1);
        var tolvarsKeys = KeysBubble.Template(PlayerId.PlayerTwo, -425, 160);
        var invitation = PlayerJoinPrompt.Ticket(new(-425, -110, angle: 4), new("Row", new RectTransform(38))
        {
            new HorizontalLayoutGroup { Spacing = 12, FitsContent = true },
            LocalizationHelper.Label("JoinInvitation", size: 25),
            BrimbleGlyph.Template(BrimbleButton.None, PlayerId.PlayerTwo), // A key that player one has no use for.
        });

        yield return new("Foyer")
        {
            new Foyer
            {
                card = card.Get<Animator>()!, tolvar = tolvar, tolvarsKeys = tolvarsKeys, invitation = invitation,
                best = best, grade = grade,
            },
            new AudioManagerComponent(FrontEndSounds.All) { bgmSources = [new(new Sound("Map/World1/Music/world_1.ogg"))] },
        };
        yield return view;
        yield return Theatre.Template();
        yield return HeroPuppet.Brimble(440, -262, 0.8f, Waiting, facing: -1);
        yield return tolvar;
        yield return new("The boss's face", y: 75) { new Limelight() };
        yield return new("Interface", new RectTransform())
        {
            new Canvas { Camera = view.Get<Camera>(), SortingLayer = nameof(SpriteLayer.UI) },
            card,
            KeysBubble.Template(PlayerId.PlayerOne, 425, 160),
            tolvarsKeys,
            invitation,
        };
    }

    /// <summary>
    /// Rows lie 62 apart going down: -100, -162 and -224. Labels and hand both use this, so they
    /// stay level.
    /// </summary>
    private static float RowHeight(int row) => -100 - 62 * row;

    /// <summary>
    /// The hand takes the height of its row at once and makes one nudge to the right: half a sine
    /// wave brings it from -244 to -224 at 0.075 seconds and back at 0.15. The factor 0.15 in the
    /// sine must equal the length of the clip for it to end at rest.
    /// </summary>
    private static Clip Chosen(int row) => Once(0.15,
        Clip.Pose(0.08, Scale(Rows[row], 1.16)), Settle(0.15, Scale(Rows[row], 1.1)),
        Act.On<Transform>("Hand", (hand, time) =>
            hand.SetLocalPosition(HandPlace + 20 * MathF.Sin(time / 0.15f * MathF.PI), RowHeight(row))));
}
