/*
 * Remaps controls through the options page with key presses alone, then reads the bindings and the
 * notice the page shows. Each test opens the page in a level and walks to a row by counted steps,
 * so a change in the order of rows breaks the paths. The cases cover one player, two at one
 * keyboard, a gamepad that is pulled out, joining, and altered stored text. In each case a player
 * must keep a working set of keys.
 */
namespace Game.Tests;

public sealed class ControlsPageTests : OptionsTest
{
    /// <summary>
    /// Both are counted from the row on which the page opens, so a test has to walk back there
    /// before it uses ToDefaults.
    /// </summary>
    private const string ToJump = "Down Down Down Down", ToDefaults = "Up Up";

    /// <summary>
    /// The key of the notice, not its wording, so the tests do not hang on a language.
    /// </summary>
    private static string Said => Menu.controlsObject.notice.translationElement!.key;

    /// <summary>
    /// Jump starts with Space, shoot with C and J. C in the filled jump slot swaps, so shoot gets
    /// Space; C in the empty second slot is simply taken away from shoot. Tab leaves jump its only
    /// key and brings shoot down to J, no further. Defaults asks first, and only a second Enter
    /// restores them.
    /// </summary>
    [Theory]
    [InlineData("Enter V", "V", "C J", "RemapGiven")]
    [InlineData("Enter Enter", "Enter", "C J", "RemapGiven")]
    [InlineData("Enter Backspace", "Backspace", "C J", "RemapGiven")]
    [InlineData("Enter Space", "Space", "C J", "RemapGiven")]
    [InlineData("Enter C", "C", "Space J", "RemapSwapped")]
    [InlineData("Right Enter C", "Space C", "J", "RemapTakenOver")]
    [InlineData("Right Enter LeftShift", "Space", "C J", "RemapLastKey")]
    [InlineData("Enter P", "Space", "C J", "RemapReserved")]
    [InlineData("Enter Escape", "Space", "C J", "RemapUnchanged")]
    [InlineData("Tab Down Tab Tab", "Space", "J", "RemapRemoved")]
    [InlineData("Enter C Up Up Up Up Up Up Enter", "C", "Space J", "RemapSure")]
    [InlineData("Enter C Up Up Up Up Up Up Enter Enter", "Space", "C J", "RemapRestored")]
    public void NoChoiceLeavesAMoveWithoutAKey(string presses, string jump, string shoot, string said)
    {
        OpenControls();
        Press($"{ToJump} {presses}");
        Assert.Equal((OptionsGUI.State.Controls, said), (Menu.state, Said));
        Assert.Equal((jump, shoot), (KeysFor(BrimbleButton.Jump), KeysFor(BrimbleButton.Shoot)));

        // What the page reported must also have been stored, whether the choice was accepted or
        // refused.
        Restart();
        DefaultControls.Apply();
        Assert.Equal((jump, shoot), (KeysFor(BrimbleButton.Jump), KeysFor(BrimbleButton.Shoot)));
    }

    [Fact]
    public void TwoAtOneKeyboardKeepOffEachOthersKeys()
    {
        OpenControls(players: 2);
        // The first Enter starts the wait for a key and the second is the key itself, which is
        // refused here because the other player uses it.
        Press($"{ToJump} Enter Enter");
        Assert.Equal("RemapOtherPlayers", Said);
        Press("Down Enter V Right Right Enter F");
        Assert.Equal(("V", "F"), (KeysFor(BrimbleButton.Shoot), KeysFor(BrimbleButton.Shoot, player: 1)));
        Press($"Left Left Up Up Up Up Up {ToDefaults} Enter Enter");
        // Player one's reset also takes F back from player two, who returns to Period; otherwise
        // both would shoot with one key.
        Assert.Equal(("F", "Period"), (KeysFor(BrimbleButton.Shoot), KeysFor(BrimbleButton.Shoot, player: 1)));
    }

    [Fact]
    public void AGamepadIsLaidOutWithItselfAndSignsFollow()
    {
        OpenControls();
        var pad = Input.PlugIn();
        Input.Players[0].AddJoystick(pad.Id);
        var sign = World.Add(BrimbleGlyph.Template(BrimbleButton.Jump)).Get<BrimbleGlyph>()!;
        // B was on Super, so the two buttons change places and the sign on the stage shows the new
        // one.
        Press("PadDown PadDown PadDown PadDown PadSouth PadEast", pad);
        Assert.Equal(("B", "A"), (sign.glyphText.Value, BrimbleInput.InputDisplayForButton(BrimbleButton.Super)));

        Press("PadSouth", pad);
        // Six seconds without an answer end the wait and change nothing.
        Frames(6 * BrimbleStatics.FPS);
        Assert.Equal("RemapUnchanged", Said);
        Press("PadSouth", pad);
        // Pulling the pad out has to end the wait as well, or the Escape below would only cancel
        // that and not leave the page.
        Input.PullOut(pad);
        Frames(3);
        Press("Escape");
        Assert.Equal((OptionsGUI.State.MainOptions, "SPACE"), (Menu.state, sign.glyphText.Value));
    }

    [Fact]
    public void AKeyThatPlayerOneHasTakenCallsNoPlayerTwo()
    {
        OpenControls();
        // M and Slash now belong to player one's jump, so the prompt for player two names another
        // key and neither may bring that player in.
        Press($"{ToJump} Enter M Right Enter Slash");
        Assert.Equal("FULL STOP", BrimbleInput.InputDisplayForButton(BrimbleButton.None, inputPlayerId: 1));
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, true, false);
        Press("M M Slash");
        Assert.False(PlayerManager.Multiplayer);
        Press("Comma");
        Assert.True(PlayerManager.Multiplayer);
    }

    [Fact]
    public void NoStoredTextMovesTheMenusKeys()
    {
        OpenControls();
        Press($"{ToJump} Enter V");
        const string key = "controls/0/Keyboard/Whole keyboard";
        // Added behind the page's back: V from the same text still counts, but Cancel keeps its
        // own keys.
        TextStore.Set(key, $"{TextStore.Get(key)} 13+F1 14+Enter");
        DefaultControls.Apply();
        Assert.Equal(("V", "Escape Backspace"), (KeysFor(BrimbleButton.Jump), KeysFor(BrimbleButton.Cancel)));
    }

    private static void OpenControls(int players = 1)
    {
        Open(Scenes.scene_level_slime, players);
        Press("Down Down Enter");
    }

    /// <summary>
    /// Lists the keys in the order of their slots, as in "C J"; gamepad buttons are left out.
    /// </summary>
    private static string KeysFor(BrimbleButton button, int player = 0) => string.Join(' ',
        from binding in Input.Players[player].BindingsOn(Input.Keyboard) where binding.Action == (int)button select binding.Key);
}
