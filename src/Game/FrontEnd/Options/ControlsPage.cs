/*
 * Lets players change which keys trigger which action, controller by controller. Open resets the
 * choice, subscribes to the mapper and to changes of the controls, and calls Deal, which works out
 * the hands and has Arrange draw them. Work then runs each frame and moves, accepts, removes or
 * closes. Accepting a key sets the mapper listening, and the result comes back later through
 * OnChosen. All of them share row and place as the current position, and WhenDisabled undoes the
 * subscriptions.
 */
using static Stage.ControlMapper;

namespace Game;

/// <summary>
/// Who pulls which string: a column for each controller that is in somebody's hands now, with two keys for each action. The menus'
/// keys are not on it, so there is always a way back.
/// </summary>
public sealed partial class ControlsPage : Component
{
    private const int KeysEach = 2;

    private static readonly (string Name, Binding Binding)[] Actions =
    [
        Axis("Up", BrimbleButton.MoveVertical, 1), Axis("Down", BrimbleButton.MoveVertical, -1),
        Axis("Left", BrimbleButton.MoveHorizontal, -1), Axis("Right", BrimbleButton.MoveHorizontal, 1),
        Press(BrimbleButton.Jump), Press(BrimbleButton.Shoot), Press(BrimbleButton.Dash), Press(BrimbleButton.Super),
        Press(BrimbleButton.SwitchWeapon), Press(BrimbleButton.Lock),
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so this has to stay below Actions. With
    /// ten actions the two rows are 10 and 11.
    /// </summary>
    private static readonly int DefaultsRow = Actions.Length, BackRow = DefaultsRow + 1;

    public RectTransform board = null!;
    public Transform cross = null!;
    public Text[] labels = [];
    public MenuPointer pointer = null!;
    public Column[] columns = [];
    public LocalizationHelper notice = null!;

    private readonly MenuSteps steps = new();
    private ControlMapper mapper = null!;
    private List<(InputPlayer Player, Controller Controller)> hands = [];
    /// <summary>
    /// place counts keys across all the hands: 3 is the second key of hand 1, as 3 / 2 = 1 and 3 %
    /// 2 = 1.
    /// </summary>
    private int row, place;
    private bool isRestoreAsked;

    /// <summary>Only a spare key can be given up.</summary>
    public bool CanClear => row < DefaultsRow && !mapper.IsListening && KeysOf(Hand, row).Count > 1 && Chosen.Key != KeyCode.None;

    private int Hand => place / KeysEach;

    /// <summary>
    /// An empty slot gives the action's own binding with KeyCode.None, so Listen still learns which
    /// action is meant. Ask only on rows above DefaultsRow, as Actions has no entry for the others.
    /// </summary>
    private Binding Chosen => KeysOf(Hand, row).Skip(place % KeysEach).FirstOrDefault(Actions[row].Binding);

    public void Open(ControlMapper mapper)
    {
        (this.mapper, row, place, isRestoreAsked) = (mapper, 0, 0, false);
        mapper.Open();
        mapper.Chosen += OnChosen;
        PlayerManager.OnControlsChanged += Deal;
        steps.LetGo();
        Deal();
        pointer.PointAt(labels, row, atOnce: true);
        Say("RemapAdvice");
    }

    /// <summary>Once a frame, while it is open.</summary>
    public void Work(BrimbleInput.AnyPlayerInput input)
    {
        if (InterruptingPrompt.IsInterrupting())
            mapper.Reset();
        // Comes before the return, so that the cap can show its question mark while the mapper
        // listens. A move made further down is marked on the next call.
        Mark();
        if (mapper.IsListening)
            return;
        // OnChosen replaces the listening notice when there is a result. If it still stands here,
        // listening has ended without one.
        if (notice.translationElement?.key is "RemapListening" or "RemapListeningPad")
            Say("RemapUnchanged");

        // Read even if another button wins below, so that the wait of a held direction goes on
        // counting.
        var (right, down, _) = steps.Read(input);
        if (input.GetButtonDown(BrimbleButton.Cancel) || input.GetButtonDown(BrimbleButton.Pause))
            mapper.Close();
        else if (input.GetButtonDown(BrimbleButton.Accept))
            Accept();
        else if (input.GetButtonDown(BrimbleButton.EquipMenu) && CanClear)
            Remove();
        else if (right != 0 || down != 0)
            Move(right, down);
        else
            return;
        AudioManager.Play("level_menu_select");
    }

    protected override void WhenDisabled()
    {
        // Open subscribes anew each time, so without this a second opening would have each choice
        // handled twice.
        mapper.Chosen -= OnChosen;
        PlayerManager.OnControlsChanged -= Deal;
    }

    /// <summary>
    /// Opposite directions share one axis and differ in pull: Up is MoveVertical with 1, Down the
    /// same with -1.
    /// </summary>
    private static (string, Binding) Axis(string name, BrimbleButton axis, int pull) =>
        ($"Remap{name}", new((int)axis, KeyCode.None, pull));

    private static (string, Binding) Press(BrimbleButton button) => Axis($"{button}", button, 1);

    /// <summary>
    /// Gives -1 for a binding that no row stands for, which Deal and OnChosen both test.
    /// </summary>
    private static int RowOf(Binding binding) => Array.FindIndex(Actions, action => action.Binding.DoesTheSameAs(binding));

    private static string HeroOf(InputPlayer player) => player.Id == 0 ? "RemapPlayerOne" : "RemapPlayerTwo";

    private List<Binding> KeysOf(int hand, int action) =>
        [.. hands[hand].Player.BindingsOn(hands[hand].Controller).Where(Actions[action].Binding.DoesTheSameAs)];

    /// <summary>A gamepad comes before the keyboard that its player has too.</summary>
    private void Deal()
    {
        // Two players with a gamepad each could fill four hands; the last, the second player's
        // keyboard, is cut as there are three columns. A controller without a key for any row gets
        // none.
        hands = [.. (
            from player in Input.Players.Take(mapper.showsPlayers ? 2 : 1)
            from controller in player.Joysticks.Take(1).Append(Input.Keyboard)
            where (mapper.showsKeyboard || controller is Joystick) && player.BindingsOn(controller).Any(static key => RowOf(key) >= 0)
            select (player, controller)).Take(columns.Length)];
        // Between two hands-over nobody may hold anything.
        if (hands.Count == 0)
            hands.Add((Input.Players[0], Input.Keyboard));
        // Hands may have gone since the last deal: with two left, place 5 becomes 3.
        place = Math.Min(place, hands.Count * KeysEach - 1);
        Arrange();
    }

    private void Move(int right, int down)
    {
        var places = hands.Count * KeysEach;
        row = MenuPointer.Next(labels, row, down);
        // Adding places keeps the sum from going negative: left from 0 with two hands is (0 - 1 +
        // 4) % 4 = 3. Below the keys a step is a whole hand, so 1 goes to 3.
        place = (place + right * (row < DefaultsRow ? 1 : KeysEach) + places) % places;
        // Any step takes the question back, so the next press on the defaults row asks again.
        isRestoreAsked = false;
        pointer.PointAt(labels, row);
        Say(row == DefaultsRow ? "RemapDefaultsAdvice" : "RemapAdvice");
    }

    private void Accept()
    {
        pointer.Tap();
        if (row == BackRow)
            mapper.Close();
        else if (row == DefaultsRow)
            Restore();
        else
        {
            // Work doesn't read the steps while the mapper listens, so a direction held from
            // before could otherwise go on repeating afterwards.
            steps.LetGo();
            mapper.Listen(hands[Hand].Player, hands[Hand].Controller, Chosen);
            Say(hands[Hand].Controller is Joystick ? "RemapListeningPad" : "RemapListening", ("ACTION", Actions[row].Name));
        }
    }

    private void Remove()
    {
        hands[Hand].Player.Unbind(hands[Hand].Controller, Chosen);
        Say("RemapRemoved");
    }

    /// <summary>For all who share the controller: one's usual keys may be what the other has chosen.</summary>
    private void Restore()
    {
        // The first press only asks, and the second one restores.
        isRestoreAsked = !isRestoreAsked;
        Say(isRestoreAsked ? "RemapSure" : "RemapRestored");
        if (isRestoreAsked)
            return;
        var controller = hands[Hand].Controller;
        foreach (var player in Input.Players)
            player.RestoreDefaults(controller);
    }

    private void OnChosen(Choice choice)
    {
        var (controller, rival) = (hands[Hand].Controller, RowOf(choice.Rival));
        // The owner is tested before the row, so another player's key is reported as such even
        // when no row stands for it.
        var words = choice.Outcome != Outcome.Refused ? $"Remap{choice.Outcome}"
            : choice.Owner != hands[Hand].Player ? "RemapOtherPlayers"
            : rival < 0 ? "RemapReserved"
            : "RemapLastKey";
        AudioManager.Play(choice.Outcome == Outcome.Refused ? "level_menu_card_down" : "level_menu_select");
        Say(words, ("ACTION", rival < 0 ? "" : Actions[rival].Name), ("HERO", HeroOf(choice.Owner)));
        if (choice.Outcome == Outcome.Given)
            return;
        // Say sets the colour back to Pencil, so the alarm has to come after it.
        notice.textComponent!.Color = Alarm;
        // The rival's column is the one with its owner and the same controller. If that isn't on
        // the board, IndexOf gives -1 and nothing shakes.
        if (rival >= 0 && hands.IndexOf((choice.Owner, controller)) is >= 0 and var hand)
            for (var i = 0; i < KeysEach; i++)
                columns[hand].caps[rival * KeysEach + i].Shake();
    }

    private void Say(string key, params (string Name, string Key)[] words)
    {
        notice.ApplyTranslation(
            Localization.Find(key), [.. words.Select(static word => new LocalizationHelper.LocalizationSubtext(word.Name, word.Key))]);
        notice.textComponent!.Color = OptionsGUI.Pencil;
    }
}
