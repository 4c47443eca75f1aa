/*
 * Builds the object tree of the slot select menu and wires it to one SlotSelectScreen, which runs
 * it from then on. Objects() first makes the panels, hints and audience as locals, because the
 * controller is yielded before them and already needs references to them. Card() makes the two
 * hanging cards, the main menu and the delete question, and Ticket() makes one save slot. Which
 * panel is to be seen is not settled here but in SlotSelectScreen.SetState.
 */
using static Stage.Clip;
using static Stage.StateNote;
using static Game.Glide;
using static Game.LocalizationHelper;

namespace Game;

/// <summary>The box office, set up on the empty stage.</summary>
public sealed class SlotSelectScene() : Scene(nameof(Scenes.scene_slot_select))
{
    /// <summary>
    /// Both cards come from this one drawing. The part name given to Card() picks the piece and
    /// also names the scene object, so it has to match a part of the drawing.
    /// </summary>
    private const string Art = "FrontEnd/SlotSelect/Art/menu.svg";
    private const float BetweenTickets = 140;
    private const float DropTime = 0.32f;

    /// <summary>
    /// From 150 above and 5 degrees askew to rest, in 0.32 seconds. The script is shared, but each
    /// card plays it on an Animator of its own.
    /// </summary>
    private static readonly AnimatorScript Drop = new("Card")
    {
        { "Drop", Once(DropTime, Y(150, 0, DropTime), Tilt(5, 0, DropTime)) },
    };

    /// <summary>They watch what is chosen.</summary>
    private static readonly AnimatorScript Audience = new("Audience", triggers: "Cheer", ints: "Row")
    {
        { "Wait", Loop(1.7, HeroPuppet.Waiting), On("Cheer", "Cheer") },
        { "Cheer", Loop(0.4, HeroPuppet.ArmsUp, Bob("all", 60), Sway("hand-back hand-front", 20)) },
        new AnimatorLayer("Eyes")
        {
            { "Top", Loop(1, Look("face", 5, 8)), On("Row != 0", "Middle") },
            { "Middle", Loop(1, Look("face", 6, 1)), On("Row = 0", "Top"), On("Row = 2", "Bottom") },
            { "Bottom", Loop(1, Look("face", 5, -6)), On("Row != 2", "Middle") },
        },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        var view = Theatre.View();
        // The labels stand in the order of SlotSelectScreen.MainMenuItem, because the chosen index
        // is cast to that enum. A new entry needs the same place in both.
        var (menu, menuItems, menuPointer) =
            Card("menu", ("SlotSelectStart", 8, 56), ("SlotSelectOptions", 8, -16), ("SlotSelectExit", 8, -88));
        // Again in the order of the enum, ConfirmDeleteItem: Yes is 0 and No is 1. The two stand
        // beside each other, which is why left and right move the pointer there too.
        var (question, answers, answerPointer) = Card("question", ("SlotSelectYes", -84, -62), ("SlotSelectNo", 104, -62));
        // Left without a value here; UpdateSlotSelect writes the slot's title and a question mark
        // into it when the question is opened.
        var ask = new Text { Size = 36, Color = PaperWord.Ink };
        question.Add(Label("SlotSelectCutUp", 0, 58, 27));
        question.Add(new SceneObject("Slot", new RectTransform(0, 6)) { ask });
        // Shade and card share a parent, so that SetState shows and hides them with one switch.
        // The shade comes first to lie beneath the card.
        var shadedQuestion = new SceneObject("Question", RectTransform.Fill())
        {
            new SceneObject("Shade", RectTransform.Fill(-200)) { new Image { Color = PaperWord.Ink with { A = 0.45f } } }, question,
        };
        // The index in this array is the number of the save slot: Init, ClearSlot and
        // CurrentSaveFileIndex are all given it.
        SlotSelectScreenSlot[] slots = [.. Enumerable.Range(0, 3).Select(Ticket)];
        var tickets = new SceneObject("Tickets", new RectTransform(0, 6)) { slots.Select(static slot => slot.SceneObject) };
        var loading = Label("SlotSelectLoading", size: 40);
        // Kept apart as well as in the strip: the screen hides the whole strip in some states, but
        // back and delete also one by one.
        var (confirm, back, delete) = (
            BrimbleGlyph.Hint(BrimbleButton.Accept, "SlotSelectConfirm"),
            BrimbleGlyph.Hint(BrimbleButton.Cancel, "SlotSelectBack"),
            BrimbleGlyph.Hint(BrimbleButton.EquipMenu, "SlotSelectDelete"));
        var (prompts, options) = (BrimbleGlyph.Strip(confirm, back, delete), OptionsGUI.Template());
        // Mirrored at the two sides and facing each other. Their Row is the chosen slot, and the
        // eyes go from "Top" to "Bottom" by way of "Middle": when the choice jumps from 0 to 2,
        // "Row != 0" leads to "Middle" and "Row = 2" on from there.
        SceneObject[] audience =
            [HeroPuppet.Tolvar(-452, -262, 0.8f, Audience, facing: 1), HeroPuppet.Brimble(452, -262, 0.8f, Audience, facing: -1)];

        // The controller has an object of its own, outside the panels it switches off, so that
        // hiding a panel does not touch it.
        yield return new("Slots")
        {
            new SlotSelectScreen
            {
                LoadingChild = loading, mainMenuChild = menu, slotSelectChild = tickets, confirmDeleteChild = shadedQuestion,
                prompts = prompts, options = options, confirmPrompt = confirm, backPrompt = back, deletePrompt = delete,
                mainMenuItems = menuItems, mainMenuPointer = menuPointer, slots = slots,
                audience = [.. audience.Select(static hero => hero.Get<Animator>()!)],
                confirmDeleteSlotText = ask, confirmDeleteItems = answers, confirmDeletePointer = answerPointer,
            },
            new AudioManagerComponent(FrontEndSounds.All, SlotSelectSounds.All),
        };
        yield return view;
        yield return Theatre.Template();
        foreach (var hero in audience)
            yield return hero;
        // The question follows the tickets so that it lies over them: both are shown while a
        // deletion is being confirmed.
        yield return new("Interface", new RectTransform())
        {
            new Canvas { Camera = view.Get<Camera>(), SortingLayer = nameof(SpriteLayer.UI) },
            menu,
            tickets,
            shadedQuestion,
            loading,
            UserProfileDisplay.Template(PlayerId.PlayerOne, -590, -326),
            prompts,
            options.SceneObject,
        };
    }

    /// <summary>Comes down on a string each time it is shown.</summary>
    private static (SceneObject Card, Text[] Items, MenuPointer Pointer) Card(string part, params (string Key, float X, float Y)[] items)
    {
        // One label for each item, in the order given; the returned Items keep that order, and the
        // selection counts on it.
        SceneObject[] labels = [.. items.Select(static item => Label(item.Key, item.X, item.Y, 42))];
        var pointer = MenuPointer.Template();
        var card = new SceneObject(part, new RectTransform()) { new Puppet(Art, only: part), new Animator(Drop), labels, pointer };
        return (card, [.. labels.Select(static label => label.Get<Text>()!)], pointer.Get<MenuPointer>()!);
    }

    private static SlotSelectScreenSlot Ticket(int number)
    {
        var (title, place, empty) = (new Text { Size = 34 }, new Text { Size = 24 }, new Text { Size = 32 });
        // Two faces in the same place, of which SlotSelectScreenSlot.Init shows just one. The
        // LocalizationHelper must stay on the same object as the empty text, because Init looks it
        // up from there.
        var (begun, unused) = (
            new SceneObject("Begun") { new SceneObject("Title", 76, 16) { title }, new SceneObject("Place", 76, -22) { place } },
            new SceneObject("Unused", 76) { empty, new LocalizationHelper("SlotSelectNew") });
        // Slot 0 stands at 140, slot 1 at 0 and slot 2 at -140, so the first is on top, where the
        // audience looks for Row 0. Each ticket slides in 0.05 seconds after the one before.
        return new SceneObject($"Ticket {number}", y: BetweenTickets * (1 - number))
        {
            new SlotSelectScreenSlot
            {
                emptyChild = unused, mainChild = begun, slotText = title, worldMapText = place, emptyText = empty,
            },
            new Animator(TicketPuppet.Script(0.05f * number)),
            new Puppet("FrontEnd/SlotSelect/Art/ticket.svg"),
            begun,
            unused,
            new SceneObject("Punch", -157) { new Puppet("FrontEnd/SlotSelect/Art/punch.svg") },
        }.Get<SlotSelectScreenSlot>()!;
    }
}
