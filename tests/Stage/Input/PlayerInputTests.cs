/*
 * Checks how keys and joysticks become the actions of two players, and how chosen keys are kept.
 * The constructor gives both players the Pad map, player one Keys and player two OtherKeys, which
 * starts switched off. Tests press keys on the keyboard or a plugged-in pad, and World.Advance
 * makes those presses visible to players and to components such as Witness. DataFolder points to a
 * temporary folder, so kept keys do not leak between tests.
 */
namespace Stage.Tests;

public sealed class PlayerInputTests : IDisposable
{
    /// <summary>
    /// Climb has no key in the maps below and None lies far beyond the other numbers; asking for
    /// either must give nothing, not fail.
    /// </summary>
    private enum Act
    {
        Walk = 0,
        Climb = 1,
        Jump = 2,
        Fire = 63,
        None = 100000,
    }

    /// <summary>
    /// A pair gives an axis, the first key pulling towards -1 and the second towards 1.
    /// </summary>
    private static readonly ControlMap Pad = new("Gamepad")
    {
        { Act.Walk, (KeyCode.PadLeft, KeyCode.PadRight), (KeyCode.LeftStickLeft, KeyCode.LeftStickRight) },
        { Act.Jump, KeyCode.PadSouth },
        { Act.Fire, KeyCode.RightTrigger },
    };

    private static readonly ControlMap Keys = new("Keys")
    {
        { Act.Walk, (KeyCode.Left, KeyCode.Right) },
        { Act.Jump, KeyCode.Z, KeyCode.Space },
        { Act.Fire, KeyCode.X },
    };

    private static readonly ControlMap OtherKeys = new("Other keys", enabled: false) { { Act.Jump, KeyCode.Slash } };

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public PlayerInputTests()
    {
        // The path must be set before Configure, which reads the players' kept keys.
        DataFolder.Path = folder;
        World.Reset();
        Input.ChoosableActions = [(int)Act.Jump, (int)Act.Fire];
        Input.Configure<Act>(Pad, [Keys], [OtherKeys]);
    }

    private static InputPlayer One => Input.Players[0];
    private static InputPlayer Two => Input.Players[1];

    public void Dispose()
    {
        World.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Writes down in which frames and steps a press was news to it.</summary>
    private sealed class Witness : Component
    {
        public readonly List<string> Saw = [];

        protected internal override void WhenStarted()
        {
            // Routines resume at other points of a frame than the callbacks do, so each kind of
            // listener is tested for its own view of a press.
            StartRoutine(Watch(Wait.Step, "step routine"));
            StartRoutine(Watch(Wait.Frame, "frame routine"));
        }

        protected internal override void EachStep() => Look("step");

        protected internal override void EachFrame() => Look("frame");

        private IEnumerator<Wait> Watch(Wait wait, string who)
        {
            while (true)
            {
                yield return wait;
                Look(who);
            }
        }

        private void Look(string who)
        {
            if (One.GetButtonDown((int)Act.Jump))
                Saw.Add(who + " down");
            if (One.GetButtonUp((int)Act.Jump))
                Saw.Add(who + " up");
        }
    }

    [Fact]
    public void APressIsNewsOnceToFramesAndOnceToSteps()
    {
        var witness = new Witness();
        World.Add(new SceneObject("Witness") { witness });
        // Lets the witness start, and with it its routines, before the key goes down.
        World.Advance();

        Input.Keyboard.Press(KeyCode.Z);
        for (var i = 0; i < 8; i++)
            World.Advance();

        // Eight frames with the key held give one line for each of the four listeners. They are
        // sorted because only the number of reports matters here, not their order.
        Assert.Equal(["frame down", "frame routine down", "step down", "step routine down"], witness.Saw.Order());
        Assert.True(One.GetButton((int)Act.Jump));
    }

    [Fact]
    public void APressAndReleaseWithinOnePollIsBoth()
    {
        var witness = new Witness();
        World.Add(new SceneObject("Witness") { witness });
        World.Advance();

        Input.Keyboard.Press(KeyCode.Z);
        Input.Keyboard.Release(KeyCode.Z);
        World.Advance();
        World.Advance();

        // Four listeners with one "down" and one "up" each make eight lines; equal counts with and
        // without Distinct show that none came twice.
        Assert.Equal(8, witness.Saw.Distinct().Count());
        Assert.Equal(8, witness.Saw.Count);
        Assert.False(One.GetButton((int)Act.Jump));
    }

    [Fact]
    public void ActionsFollowAllTheirKeys()
    {
        Input.Keyboard.Press(KeyCode.Z);
        Input.Keyboard.Press(KeyCode.Space);
        World.Advance();
        Assert.True(One.GetButton((int)Act.Jump));

        Input.Keyboard.Release(KeyCode.Z);
        World.Advance();
        Assert.True(One.GetButton((int)Act.Jump));
        // Space still holds the action, so letting go of Z is no release.
        Assert.False(One.GetButtonUp((int)Act.Jump));

        Input.Keyboard.Press(KeyCode.Left);
        World.Advance();
        Assert.Equal(-1, One.GetAxis(nameof(Act.Walk)));
        Input.Keyboard.Press(KeyCode.Right);
        World.Advance();
        // Left and right held together cancel out: -1 + 1 = 0.
        Assert.Equal(0, One.GetAxis(nameof(Act.Walk)));

        Assert.False(One.GetButton((int)Act.None));
        Assert.False(One.GetButton(-1));
        Assert.Equal(0, One.GetAxis("Fly"));
    }

    [Fact]
    public void AJoystickHasOneOwnerAndLetsGoWhenItLeaves()
    {
        var pad = Input.PlugIn();
        pad.Press(KeyCode.PadSouth);
        World.Advance();
        Assert.True(pad.GetAnyButtonDown());
        Assert.False(Input.IsOwned(pad));

        // The press that joins a player is not that player's first jump.
        One.AddJoystick(pad.Id);
        Assert.True(One.GetButton((int)Act.Jump));
        Assert.False(One.GetButtonDown((int)Act.Jump));

        Two.AddJoystick(pad.Id);
        // Joining player two takes the pad away from player one, and the held button goes with it.
        Assert.Empty(One.Joysticks);
        Assert.False(One.GetButton((int)Act.Jump));
        Assert.True(Two.GetButton((int)Act.Jump));

        var lost = new List<int>();
        Input.ControllerDisconnected += lost.Add;
        Input.PullOut(pad);
        World.Advance();
        Assert.Equal([pad.Id], lost);
        Assert.Empty(Two.Joysticks);
        // Pulling the pad out counts as letting go, so the action does not stay held by a device
        // that is gone.
        Assert.True(Two.GetButtonUp((int)Act.Jump));

        Input.PlugIn(pad);
        World.Advance();
        Assert.False(pad.GetAnyButtonHeld());
        // Coming back does not restore the old owner; the pad has to join again.
        Assert.False(Input.IsOwned(pad));
    }

    [Fact]
    public void AnyButtonIsThePlayersOwn()
    {
        Two.EnableMap("Other keys", true);
        var pad = Input.PlugIn();
        Two.AddJoystick(pad.Id);

        // Slash is in player two's map, now switched on, so the press is theirs alone.
        Input.Keyboard.Tap(KeyCode.Slash);
        World.Advance();
        Assert.Equal((false, true), (One.GetAnyButtonDown(), Two.GetAnyButtonDown()));

        // F is in nobody's map and falls to player one.
        Input.Keyboard.Tap(KeyCode.F);
        World.Advance();
        Assert.Equal((true, false), (One.GetAnyButtonDown(), Two.GetAnyButtonDown()));

        // PadNorth is in no map either, but a pad's buttons belong to its owner.
        pad.Tap(KeyCode.PadNorth);
        World.Advance();
        Assert.Equal((false, true), (One.GetAnyButtonDown(), Two.GetAnyButtonDown()));

        // A stick leaning is not a button, even though its directions are key codes.
        pad.Press(KeyCode.LeftStickLeft);
        World.Advance();
        Assert.False(Two.GetAnyButtonDown());
        Assert.False(pad.GetAnyButtonHeld());
    }

    [Fact]
    public void PromptsNameTheFirstKeyThatWorks()
    {
        Assert.Equal("Z", One.GetKeyName((int)Act.Jump));
        Assert.Null(One.GetKeyName((int)Act.Jump, onJoysticksOnly: true));
        Assert.Null(One.GetKeyName((int)Act.Climb));
        // Player two's only keyboard map is switched off and no pad has joined, so there is no key
        // to name.
        Assert.Null(Two.GetKeyName((int)Act.Jump));

        One.AddJoystick(Input.PlugIn().Id);
        Assert.Equal("A", One.GetKeyName((int)Act.Jump, onJoysticksOnly: true));
        Assert.Equal("Right Trigger", One.GetKeyName((int)Act.Fire, onJoysticksOnly: true));
    }

    [Fact]
    public void ScriptsPlayThroughTheSameKeys()
    {
        Two.AddJoystick(Input.PlugIn().Id);
        Two.Tap((int)Act.Jump);
        Two.SetAxis(nameof(Act.Walk), -0.7f);
        World.Advance();
        Assert.True(Two.GetButton((int)Act.Jump));
        // The tap goes through the pad itself, so the controller sees it as well as the player; it
        // is over one frame later.
        Assert.True(Two.Joysticks[0].GetAnyButtonDown());
        Assert.Equal(-0.7f, Two.GetAxis(nameof(Act.Walk)));

        World.Advance();
        Assert.False(Two.GetButton((int)Act.Jump));
        Assert.True(Two.GetButtonUp((int)Act.Jump));
    }

    [Fact]
    public void ChosenKeysAreKeptForThePlayerAndTheModel()
    {
        var mapper = new ControlMapper();
        World.Add(new SceneObject("Mapper") { mapper });
        mapper.Open();
        var pad = Input.PlugIn();
        One.AddJoystick(pad.Id);

        // X belonged to Fire, so the two actions swap keys: Jump gets X and Fire gets Z.
        Choose(Input.Keyboard, KeyCode.X);
        Choose(pad, KeyCode.PadWest);
        // Escape calls the choice off, and Jump stays on PadWest.
        Choose(pad, KeyCode.Escape);
        Assert.Equal("X", One.GetKeyName((int)Act.Jump));
        Assert.Equal("Z", One.GetKeyName((int)Act.Fire));

        // Configuring anew reads the choices back from the store.
        Input.Configure<Act>(Pad, [Keys], [OtherKeys]);
        One.RemoveAllJoysticks();
        One.AddJoystick(pad.Id);
        Assert.Equal("X", One.GetKeyName((int)Act.Jump));
        // This X is the name of PadWest on the pad, not the key on the keyboard.
        Assert.Equal("X", One.GetKeyName((int)Act.Jump, onJoysticksOnly: true));
        Two.AddJoystick(pad.Id);
        // The same pad gives player two the unchanged PadSouth, named "A", as the choice was
        // player one's.
        Assert.Equal("A", Two.GetKeyName((int)Act.Jump, onJoysticksOnly: true));

        void Choose(Controller controller, KeyCode key)
        {
            mapper.Listen(One, controller, One.BindingsOn(controller).First(binding => binding.Action == (int)Act.Jump));
            // A frame without a press must leave the mapper listening; the tap that follows ends
            // it.
            World.Advance();
            Assert.True(mapper.IsListening);
            (Input.Keyboard.Has(key) ? Input.Keyboard : controller).Tap(key);
            World.Advance();
            Assert.False(mapper.IsListening);
        }
    }

    [Theory]
    [InlineData("2+Nonsense")]
    [InlineData("-Z")]
    [InlineData("99999999999+Z")]
    [InlineData("")]
    [InlineData("63+X")]
    [InlineData("2+X 63+X")]
    [InlineData("2+PadSouth 63+X")]
    [InlineData("2+None 63+X")]
    public void KeptKeysThatMakeNoSenseAreLeftAlone(string kept)
    {
        // Kept keys read as action+key with spaces between, so "2+X" is Jump on X. The rows hold
        // an unknown key, a missing or oversized action number, nothing at all, a list without
        // Jump, X given to two actions, a pad button on the keyboard and the key None. In each
        // case Jump must stay on Z, also where one entry alone would have been valid.
        TextStore.Set("controls/0/Keyboard/Keys", kept);
        Input.Configure<Act>(Pad, [Keys], [OtherKeys]);
        Assert.Equal("Z", One.GetKeyName((int)Act.Jump));
    }
}
