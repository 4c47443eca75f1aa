/*
 * Puts small objects into a world, moves it on frame by frame and compares what their witnesses
 * heard of contacts with the lines expected. Add gives every object a trigger box 10 wide and a
 * Witness that writes into the shared list book. Frames runs the world, and AssertHeard compares
 * the list in order and empties it, so each check covers only the frames since the last one. Tests
 * step into a running frame through a witness's Then or a Diary's During.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class ContactTests : WorldTest
{
    /// <summary>
    /// Each witness that Add makes holds this very list, so the order of its lines is the order of
    /// the callbacks across objects. Empty it, but don't swap it for another.
    /// </summary>
    private readonly List<string> book = [];

    [Fact]
    public void ContactBeginsOnceLastsAndEndsOnceOnBothSides()
    {
        var wall = Add("Wall", 0);
        var shot = Add("Shot", 100, hasBody: true);
        Frames(1);
        AssertHeard();
        shot.Transform.Position = new(5, 0, 0);
        Frames(1);
        AssertHeard("Wall +Shot", "Shot +Wall");
        // Two steps give two "=" lines a side, while the step that began the contact gave none.
        Frames(2);
        AssertHeard("Wall =Shot", "Shot =Wall", "Wall =Shot", "Shot =Wall");
        shot.Transform.Position = new(100, 0, 0);
        // The second frame is there to show that the end isn't told twice.
        Frames(2);
        AssertHeard("Wall -Shot", "Shot -Wall");

        wall.Get<Collider>()!.IsTrigger = shot.Get<Collider>()!.IsTrigger = false;
        // Boxes 10 wide with centres 10 apart only share an edge, and that already counts as a
        // contact. "solid" comes from the collision callbacks, which speak once neither side is a
        // trigger.
        shot.Transform.Position = new(10, 0, 0);
        Frames(1);
        AssertHeard("Wall solid +Shot", "Shot solid +Wall");
    }

    [Theory]
    [InlineData("nobody has a body", false, false, false, 0, false)]
    [InlineData("one has a body", true, false, false, 0, true)]
    [InlineData("both have", true, true, false, 0, true)]
    [InlineData("a part on its owner's body", true, false, true, 0, false)]
    [InlineData("a rider with its own body", true, true, true, 0, true)]
    [InlineData("a layer that passes", true, true, false, 13, false)]
    public void BodiesAndLayersDecideWhoHears(string what, bool oneBody, bool otherBody, bool isChild, int layer, bool areHeard)
    {
        LayerMatrix.Part(0, 13, 14);
        var one = Add("One", 0, oneBody);
        var other = Add("Other", 0, otherBody);
        other.Layer = layer;
        // A part without a body counts with its owner's body and so can't touch it; with a body of
        // its own it can.
        if (isChild)
            other.Transform.Parent = one.Transform;
        Frames(1);
        // The ">" binds tighter than "==", so this compares areHeard with whether anything was
        // written.
        Assert.True(areHeard == book.Count > 0, what);
    }

    [Fact]
    public void WhoLosesItsBodyOrLayerLetsGo()
    {
        LayerMatrix.Part(0, 13);
        var pan = Add("Pan", 0);
        var part = Add("Part", 0, hasBody: true);
        Frames(1);
        part.Get<Body>()!.Destroy();
        Frames(1);
        // Drops what the first frame after Destroy wrote: the end is expected in the second.
        book.Clear();
        Frames(1);
        AssertHeard("Pan -Part", "Part -Pan");
        part.Add(new Body());
        Frames(1);
        AssertHeard("Pan +Part", "Part +Pan");
        pan.Layer = 13;
        Frames(1);
        AssertHeard("Pan -Part", "Part -Pan");
    }

    [Theory]
    [InlineData("disabled")]
    [InlineData("hidden")]
    [InlineData("destroyed")]
    [InlineData("destroyed in a step")]
    public void WhoVanishesIsMissedAndHearsNothing(string how)
    {
        var pan = Add("Pan", 0);
        var player = Add("Player", 0, hasBody: true);
        // This line has no "=", so it would outlive the filter below and fail the test if Pan were
        // told of a player whose parts are gone.
        pan.Get<Witness>()!.Then = (_, _) => { if (player.Get<Witness>() is null) book.Add("Pan hears of a ghost"); };
        Frames(1);
        book.Clear();
        var collider = player.Get<Collider>()!;
        switch (how)
        {
            case "disabled": collider.Enabled = false; break;
            case "hidden": player.Active = false; break;
            case "destroyed": player.Destroy(); break;
            // Set after the contact began, so it fires at the "=" line of the next step, in the
            // middle of the callbacks.
            default: player.Get<Witness>()!.Then = (witness, _) => witness.SceneObject.Destroy(); break;
        }
        Frames(3);
        // Lasting lines are left out because their number depends on how the player vanishes.
        // "Player -Pan" must be absent.
        Assert.Equal(["Pan -Player"], book.Where(line => !line.Contains('=')));

        // A destroyed player can't come back, so only the disabled and the hidden one go on.
        if (!player.IsAlive)
            return;
        book.Clear();
        collider.Enabled = player.Active = true;
        Frames(1);
        AssertHeard("Pan +Player", "Player +Pan");

        // Off and on again between two steps is a new contact too.
        collider.Enabled = false;
        collider.Enabled = true;
        Frames(1);
        // Pan hears the old contact end before the new one begins; Player, whose collider was
        // switched off, hears only the beginning.
        AssertHeard("Pan -Player", "Pan +Player", "Player +Pan");
    }

    [Theory]
    [InlineData("step")]
    [InlineData("frame")]
    public void RiderSavedFromItsDyingPlatformHearsThatItEnds(string when)
    {
        var (platform, rider) = (Add("Platform", 0), Add("Rider", 0, hasBody: true));
        rider.Transform.Parent = platform.Transform;
        // Frees the rider while its platform is being destroyed, so that it lives on to hear the
        // end.
        platform.Add(new Diary { During = (_, what) => { if (what == "destroyed") rider.Transform.Parent = null; } });
        Frames(1);
        // Added after the first frame, so that the contact has begun before the platform is
        // destroyed in the row's phase.
        World.Add(new SceneObject("Fuse") { new Diary { During = (_, what) => { if (what == when) platform.Destroy(); } } });
        Frames(2);
        book.RemoveAll(static line => line.Contains('='));
        AssertHeard("Platform +Rider", "Rider +Platform", "Rider -Platform");
    }

    [Theory]
    [InlineData("disabled")]
    [InlineData("hidden")]
    [InlineData("destroyed")]
    public void ShotThatDiesOfItsFirstContactTouchesNobodyElse(string how)
    {
        // With centres at 0, 5 and 2 all three boxes overlap, so Shot would touch Far as well if
        // it lived. The lines between Near and Far are filtered out at the end.
        Add("Near", 0, hasBody: true);
        Add("Far", 5, hasBody: true);
        var shot = Add("Shot", 2);
        shot.Get<Witness>()!.Then = (witness, _) =>
        {
            switch (how)
            {
                case "disabled": witness.Get<Collider>()!.Enabled = false; break;
                case "hidden": witness.SceneObject.Active = false; break;
                default: witness.SceneObject.Destroy(); break;
            }
        };
        Frames(3);
        // Near hears of Shot before Shot dies in its own callback, and then hears the end, which
        // Shot doesn't.
        Assert.Equal(["Near +Shot", "Shot +Near", "Near -Shot"], book.Where(line => line.Contains("Shot")));
    }

    [Fact]
    public void ShotMadeInAStepStartsBeforeItTouches()
    {
        SceneObject? shot = null;
        Add("Target", 0, hasBody: true);
        var weapon = new Diary();
        weapon.During = (_, what) =>
        {
            // Without the second condition every later step would add one more shot.
            if (what != "step" || shot is not null)
                return;
            shot = Add("Shot", 0);
            // Set when the shot is already in the world, so the test needs the start to come later
            // than World.Add.
            shot.Get<Witness>()!.Started = _ => book.Add("Shot started");
        };
        World.Add(new SceneObject("Weapon") { weapon });
        Frames(1);
        AssertHeard("Shot started");
        Frames(1);
        AssertHeard("Target +Shot", "Shot +Target");
    }

    [Fact]
    public void ListenerSwitchedOnInTheStepOfTheContactStartsAndHearsOfIt()
    {
        var target = Add("Target", 0, hasBody: true);
        var witness = target.Get<Witness>()!;
        (witness.Enabled, witness.Started) = (false, _ => book.Add("Target started"));
        // The "|=" switches the witness on in the step and leaves it as it is at other calls.
        World.Add(new SceneObject("Alarm") { new Diary { During = (_, what) => witness.Enabled |= what == "step" } });
        Add("Shot", 0);
        Frames(1);
        AssertHeard("Target started", "Target +Shot", "Shot +Target");
    }

    [Fact]
    public void FaultInOneListenerLeavesTheOthersAlone()
    {
        var sink = Log.Sink;
        Log.Sink = (_, _) => { };
        // Witness writes its line before it calls Then, so "One +Other" is in the book although
        // this throws.
        Add("One", 0, hasBody: true).Get<Witness>()!.Then = (_, _) => throw new InvalidOperationException();
        Add("Other", 0);
        Frames(1);
        // Put back before the checks, so that a failed one doesn't leave the log silent.
        Log.Sink = sink;
        Assert.Equal(1, Log.ErrorCount);
        AssertHeard("One +Other", "Other +One");
    }

    /// <summary>
    /// Objects have no body unless asked, so each test shows which side carries it. Two of them
    /// touch when their x differ by 10 or less.
    /// </summary>
    private SceneObject Add(string name, float x, bool hasBody = false)
    {
        var added = new SceneObject(name, x)
        {
            new BoxCollider { Size = new(10, 10), IsTrigger = true },
            new Witness { book = book },
        };
        if (hasBody)
            added.Add(new Body { Kinematic = true });
        return World.Add(added);
    }

    /// <summary>
    /// Called without lines, it demands that nothing was heard.
    /// </summary>
    private void AssertHeard(params string[] lines)
    {
        Assert.Equal(lines, book);
        book.Clear();
    }
}
