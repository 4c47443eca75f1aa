/*
 * Builds the pause menu and spaces out what it offers. Template wires labels, pointer, card and
 * Tolvar into the menu, and ShowWhoIsThere calls Arrange after it has offered or withdrawn an
 * item.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public partial class LevelPauseGUI
{
    private const float TopItem = 138, MostBetween = 52, BottomItem = -112;
    private const float Sides = -262;

    /// <summary>
    /// In the order of MenuItems, whose values index the labels made from these keys. A key out of
    /// place would put its label on another item's action.
    /// </summary>
    private static readonly string[] Keys =
    [
        "PauseMenuUnpause", "PauseMenuRestart", "PauseMenuOptions", "PauseMenuPlayer2Leave",
        "PauseMenuExitToMap", "PauseMenuExitToTitle", "PauseMenuExitToDesktop",
    ];

    private static readonly AnimatorScript Script = new("Pause")
    {
        { "Open", Once(0.6, During(0.16, 0.4, Bob("pot", 14)), During(0.2, 0.6, Sway("broom", 3, times: 2))), On("end", "Rest") },
        { "Rest", Loop(2.4, Sway("brush", 5), Breathe("puddle", 0.05)) },
    };

    private static readonly AnimatorScript Listening = new("Listening") { { "Wait", Loop(1.7, HeroPuppet.Waiting) } };

    /// <summary>
    /// A menu given by the caller is filled in and used; with none, a plain LevelPauseGUI is made.
    /// </summary>
    internal static SceneObject Template(LevelPauseGUI? menu = null)
    {
        menu ??= new();
        var pointer = MenuPointer.Template();
        var (brimble, tolvar) = (HeroPuppet.Brimble(-435, Sides, 0.8f, Listening), HeroPuppet.Tolvar(435, Sides, 0.8f, Listening));
        // Text and hand together stand in the middle of the stage.
        SceneObject[] items = [.. Keys.Select(static key => LocalizationHelper.Label(key, x: 16, size: 28))];
        var card = new SceneObject("Card", new RectTransform(), active: false)
        {
            new Puppet("Arena/Menus/Art/pause.svg"), new Animator(Script), items, pointer, brimble, tolvar,
        };
        menu.menuItems = [.. items.Select(static item => item.Get<Text>()!)];
        (menu.pointer, menu.card, menu.tolvar) = (pointer.Get<MenuPointer>()!, card, tolvar);
        return new("Pause menu", RectTransform.Fill())
        {
            menu,
            new CanvasGroup(),
            new SceneObject("Shade", RectTransform.Fill(-200)) { new Image { Color = PaperWord.Ink with { A = 0.45f } } },
            card,
            PlayerInvitation.Template(),
        };
    }

    /// <summary>What is offered shares the room on the card.</summary>
    private void Arrange()
    {
        var offered = Array.FindAll(menuItems, static item => item.SceneObject.Active);
        // Seven items get 250 / 6, about 41.7 each, and six get 50. Five would get 62.5 and are
        // held to 52, from 117 down to -91. A single item divides by zero, which in float is
        // infinity, so the minimum gives 52 and the item stands at 13.
        var between = MathF.Min(MostBetween, (TopItem - BottomItem) / (offered.Length - 1));
        for (var i = 0; i < offered.Length; i++)
            offered[i].Transform.SetLocalPosition(y: (TopItem + BottomItem + between * (offered.Length - 1)) / 2 - between * i);
    }
}
