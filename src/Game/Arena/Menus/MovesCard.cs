/*
 * Builds one player's half of the key reminder and keeps track of whether he has pressed a button.
 * Template lays out the head, name, ready label and a grid of keys with their words, then hands
 * back the card from the finished object. MovesPrompt calls Show when it is enabled, then Listen
 * once a frame after its deaf time, and reads IsSeen to know when it may go. The ready label holds
 * that state itself, so what is seen and what is known can't differ.
 */
namespace Game;

/// <summary>One player's moves on the keys under his hands, and whether he has seen them.</summary>
public sealed class MovesCard : Component
{
    private const float Title = 90, TopRow = 42, RowHeight = 42, SecondColumn = 258, KeyX = -218, WordX = KeyX + 80;

    // In two columns; moving has the widest key
    private static readonly (BrimbleButton Button, string TextKey)[] OnFoot =
    [
        (BrimbleButton.MoveHorizontal, "MovesMove"), (BrimbleButton.Jump, "RemapJump"), (BrimbleButton.Shoot, "RemapShoot"),
        (BrimbleButton.Dash, "RemapDash"), (BrimbleButton.Super, "RemapSuper"), (BrimbleButton.SwitchWeapon, "RemapSwitchWeapon"),
        (BrimbleButton.Lock, "RemapLock"),
    ];

    private static readonly (BrimbleButton Button, string TextKey)[] InTheAir =
    [
        (BrimbleButton.MoveHorizontal, "MovesFly"), (BrimbleButton.Jump, "MovesParry"), (BrimbleButton.Shoot, "RemapShoot"),
        (BrimbleButton.Dash, "MovesShrink"), (BrimbleButton.Super, "RemapSuper"), (BrimbleButton.SwitchWeapon, "RemapSwitchWeapon"),
    ];

    public PlayerId player;
    public SceneObject ready = null!;

    public bool IsSeen => ready.Active;

    /// <summary>
    /// Four moves fill a column before the next begins: index 5 gets x = 5 / 4 * 258 = 258 and y =
    /// 42 - 5 % 4 * 42 = 0. A ninth move would open a third column.
    /// </summary>
    internal static MovesCard Template(PlayerId player, float x, bool isInTheAir)
    {
        var (hero, name) = player == PlayerId.PlayerOne ? ("brimble", "RemapPlayerOne") : ("tolvar", "RemapPlayerTwo");
        // Made ahead of the object because the same label must be both the card's field and its
        // visible child.
        var ready = LocalizationHelper.Label("MovesReady", 210, Title, 26, Color.Hex("#2f7d79"));
        return new SceneObject($"Moves of {hero}", new RectTransform(x))
        {
            new MovesCard { player = player, ready = ready },
            new Image(new("Arena/Menus/Art/moves.svg")),
            new SceneObject("Head", -236, Title - 42, scale: 0.44f) { new Puppet($"Player/OnFoot/Art/{hero}.svg", only: "head") },
            LocalizationHelper.Label(name, -190, Title, 26, align: Anchor.Left),
            ready,
            (isInTheAir ? InTheAir : OnFoot).SelectMany((move, i) =>
                Move(move.Button, move.TextKey, player, i / 4 * SecondColumn, TopRow - i % 4 * RowHeight)),
        }.Get<MovesCard>()!;
    }

    /// <summary>
    /// Clears the last answer; without it a card shown again would count as seen at once.
    /// </summary>
    public void Show() => ready.Active = false;

    /// <summary>Once a frame, as soon as there was time to look at it.</summary>
    public void Listen() => ready.Active |= PlayerManager.GetPlayerInput(player).GetAnyButtonDown();

    /// <summary>
    /// With x = 258 the key stands at 40 and its word at 120.
    /// </summary>
    private static SceneObject[] Move(BrimbleButton button, string textKey, PlayerId player, float x, float y)
    {
        var key = BrimbleGlyph.Template(button, player);
        key.Transform.SetLocalPosition(KeyX + x, y);
        return [key, LocalizationHelper.Label(textKey, WordX + x, y, 21, align: Anchor.Left)];
    }
}
