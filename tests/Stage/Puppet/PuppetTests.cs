/*
 * Tests of puppets: SVG drawings cut into parts that clips move, turn, swap and hide. The
 * constructor gives a Studio the drawing Doll under the name doll.svg, Show puts a puppet with an
 * animator into World and takes one step, and then a test reads PlaceOf or lets Check draw the
 * puppet and compare colours at points. SVG counts y downwards, while poses and checked points
 * count it upwards, so a part drawn at -20 is found at 20. World is static, so Dispose resets it.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using static Stage.Clip;
using static Stage.StateNote;

namespace Stage.Tests;

public sealed class PuppetTests : IDisposable
{
    // A body with a head that has two faces, a hand, and an arm between them.
    private const string Doll = """
        <svg viewBox="-50 -90 100 90">
          <g id="body" data-at="0,0">
            <rect x="-10" y="-40" width="20" height="40" fill="#ff0000"/>
            <g id="head" data-at="0,-40" data-swap="calm">
              <g id="calm"><rect x="-10" y="-60" width="20" height="20" fill="#00ff00"/></g>
              <g id="cross" display="none"><rect x="-10" y="-60" width="20" height="20" fill="#0000ff"/></g>
              <g id="gone" display="none"/>
              <g id="long" display="none"><rect x="-10" y="-80" width="20" height="40" fill="#0000ff"/><g data-seat="hand" transform="translate(0 -30)"/></g>
            </g>
          </g>
          <path id="arm" data-limb="body hand" d="M0 -20 H40" stroke="#ffff00" stroke-width="6" fill="none"/>
          <g id="hand" data-at="40,-20"><rect x="35" y="-25" width="10" height="10" fill="#ff00ff"/></g>
        </svg>
        """;

    private readonly Studio studio = new();

    public PuppetTests() => studio.File("doll.svg", Doll);

    public void Dispose()
    {
        World.Reset();
        studio.Dispose();
    }

    /// <summary>
    /// The text to take out, with the space after it, must stand in Doll word for word, or the limb
    /// keeps its name. The point checked is the middle of the arm.
    /// </summary>
    [Fact]
    public void LimbNeedsNoName()
    {
        studio.File("nameless.svg", Doll.Replace("id=\"arm\" ", "", StringComparison.Ordinal));
        var puppet = new Puppet("nameless.svg");
        World.Add(new SceneObject("Doll") { puppet });
        World.Advance();
        Check(puppet, "yellow 20 20");
    }

    /// <summary>
    /// A clip that has worked out its roles for a drawing must not keep that drawing alive. The
    /// weak reference tells whether the collector could take it.
    /// </summary>
    [Fact]
    public void ClipsLetGoOfDrawingsMadeInPlay()
    {
        var clip = Loop(1, Breathe("body"));
        var drawing = Play(clip);

        // Once any test has drawn, its pictures are cut too, and lie on pages until the next scene.
        SpinWait.SpinUntil(static () => Background.IsIdle);
        // The atlas has to let go first, or the drawing could live on because of it and not
        // because of the clip.
        Atlas.ReleaseUnused();
        Atlas.ExpectScene();
        Atlas.ChangeScene();
        Atlas.ReleaseUnused();
        GC.Collect();
        Assert.False(drawing.IsAlive);
        // Using the clip after the collection keeps it reachable until here, so the drawing went
        // although the clip stayed.
        Assert.Equal(1, clip.Seconds);

        // Without inlining, the strong reference ends with this method and cannot linger in the
        // caller's frame.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Play(Clip clip)
        {
            var drawing = Drawing.Parse(Doll);
            clip.RoleOf(Cutout.Of(drawing));
            return new(drawing);
        }
    }

    /// <summary>
    /// A sight is a colour and a point. At rest the body covers -10 to 10 across and 0 to 40 up,
    /// the head stands on it up to 60, and the hand is centred on 40 20, with the arm leading there
    /// from 0 20. The head hangs on the body and shares its fate, but the hand does not: hiding or
    /// turning the body leaves it at 40 20. The face long has a seat that lifts the hand by 30,
    /// from 20 to 50.
    /// </summary>
    [Theory]
    [InlineData("at rest", "red -5 10, green 0 50, yellow 20 20, magenta 40 20, nothing 20 50")]
    [InlineData("a swap", "red -5 10, blue 0 50")]
    [InlineData("a swap that shifts another part", "blue 0 70, magenta 40 50, nothing 40 20")]
    [InlineData("an empty swap", "red -5 10, nothing 0 50")]
    [InlineData("a hidden part", "nothing -5 10, nothing 0 50, magenta 40 20")]
    [InlineData("a part hidden from the first drawing on", "nothing -5 10, magenta 40 20")]
    [InlineData("a part hidden before the first cut", "nothing -5 10, magenta 40 20")]
    [InlineData("a turn takes along what hangs on the part", "nothing -5 10, red -5 0, green -50 0, magenta 40 20")]
    [InlineData("a turn about its own joint", "red -5 10, green -10 40")]
    [InlineData("a lean leaves the foot where it is", "red 5 2, red -30 30, green -50 50, nothing 0 50")]
    [InlineData("a squash", "red 15 5, green 0 25, nothing 0 50")]
    [InlineData("a hand that moves takes the arm along", "magenta 40 70, yellow 20 45, nothing 20 20")]
    [InlineData("a reach from a turned body", "red -5 0, green 0 30")]
    public void PoseMovesSwapsAndHidesParts(string pose, string sights)
    {
        // A quarter turn takes (x, y) to (-y, x), so the head goes from 0 50 to -50 0; about its
        // own joint at 0 40 it comes to cover -20 to 0 across instead. A lean of 45 degrees shifts
        // a point left by its height and keeps that height: 0 50 goes to -50 50. A squash of 1
        // doubles the width and halves the height, so the head ends up between 20 and 30. With the
        // hand at 40 70, the middle of the arm is at 20 45.
        var puppet = Show(Once(1, pose switch
        {
            "a swap" => [Swap("head", "cross")],
            "a swap that shifts another part" => [Swap("head", "long")],
            "an empty swap" => [Swap("head", "gone")],
            "a hidden part" => [Hide("body")],
            "a part hidden from the first drawing on" => [Cut(0, Move("hand", 0)), During(0, 0.5, Hide("body"))],
            "a part hidden before the first cut" => [Hide("body"), Cut(0.7, Move("hand", 0, 50))],
            "a turn takes along what hangs on the part" => [Turn("body", 90)],
            "a turn about its own joint" => [Turn("head", 90)],
            "a lean leaves the foot where it is" => [Lean("body", 45)],
            "a squash" => [Squash("body", 1)],
            "a hand that moves takes the arm along" => [Move("hand", 0, 50)],
            "a reach from a turned body" => [Turn("body", 90), Reach("head", 0, 30), Turn("head", -90)],
            _ => Array.Empty<Act>(),
        }));

        // A name the switch does not list gives a clip without acts. That is how "at rest" is
        // made, so a new row needs its own arm above.
        Check(puppet, sights);
    }

    /// <summary>
    /// The hand is up at 40 by 0.4 seconds, lunges to -20 by 0.5, holds until 0.6 and settles by 1.
    /// Seventy frames, at 60 a second, outlast the clip, so the last height is that of rest.
    /// </summary>
    [Fact]
    public void PosesChangeAFewTimesASecondAndAreAllShown()
    {
        var puppet = Show(Once(1, Pose(0.4, Move("hand", 0, 40)), Lunge(0.5, Move("hand", 0, -20)), Hold(0.6), Settle(1)));
        var heights = new List<float>();
        for (var frame = 0; frame < 70; frame++)
        {
            // M32 is the upward shift from rest, so a resting hand gives 0 and not the 20 at which
            // it is drawn. Rounding keeps tiny differences from counting as new heights.
            heights.Add(MathF.Round(puppet.PlaceOf("hand")!.Value.M32, 2));
            World.Advance();
        }

        Assert.True(heights[0] > 0, "the first drawing answers at once");
        // A new height in each moving frame would give far more than 24, so a drawing has to be
        // held for several frames.
        Assert.InRange(heights.Distinct().Count(), 8, 24);
        Assert.Contains(40, heights);
        Assert.Contains(-20, heights);
        Assert.True(heights.Min() < -24, "a lunge goes beyond its pose");
        Assert.Equal(0, heights[^1]);
    }

    /// <summary>
    /// The first state holds the hand at 40, and ten frames into the second it must be on its way
    /// to 80. After 40 frames, about 0.67 seconds, the pose due at 0.5 is reached exactly. The
    /// second clip does not name the head, so its turn of 30 has to be gone: M12, the sine of the
    /// turn, is 0.
    /// </summary>
    [Fact]
    public void NewStateStartsFromThePoseItFindsAndPartsItDoesNotNameComeToRest()
    {
        var puppet = Show(Loop(1, Move("hand", 0, 40), Turn("head", 30)), Once(1, Pose(0.5, Move("hand", 0, 80))));
        World.Advance();
        puppet.Get<Animator>()!.SetTrigger("Next");
        for (var frame = 0; frame < 10; frame++)
            World.Advance();

        Assert.InRange(puppet.PlaceOf("hand")!.Value.M32, 41, 79);
        for (var frame = 0; frame < 30; frame++)
            World.Advance();
        Assert.Equal(80, puppet.PlaceOf("hand")!.Value.M32);
        Assert.Equal(0, puppet.PlaceOf("head")!.Value.M12);
    }

    /// <summary>
    /// Both layers move the hand, and the result is 40, not 10 + 40: the higher one replaces the
    /// lower. The head, which Arms does not name, keeps the 10 of Walk. A weight of 0 takes effect
    /// gradually, with the hand between the two after one frame and at 10 after five.
    /// </summary>
    [Fact]
    public void HigherLayerOwnsThePartsItSpeaksOf()
    {
        var script = new AnimatorScript("Two layers")
        {
            { "Walk", Loop(1, Move("hand head", 0, 10)) },
            new AnimatorLayer("Arms") { { "Aim", Loop(1, Move("hand", 0, 40)) } },
        };
        var puppet = Show(script);
        float Height(string part) => puppet.PlaceOf(part)!.Value.M32;

        Assert.Equal((40, 10), (Height("hand"), Height("head")));
        puppet.Get<Animator>()!.SetLayerWeight(1, 0);
        World.Advance();
        Assert.InRange(Height("hand"), 11, 39);
        for (var frame = 0; frame < 4; frame++)
            World.Advance();
        Assert.Equal(10, Height("hand"));
    }

    /// <summary>
    /// The fist lies at 50 20, which is 10 to the right of the hand's joint at 40 20. The hand
    /// rises by 30 to 40 50, and its quarter turn swings those 10 from right to up, giving 40 60.
    /// The doll stands at 100, hence 140 60.
    /// </summary>
    [Fact]
    public void PinnedObjectFollowsItsPart()
    {
        var script = new AnimatorScript("Fist") { { "Up", Loop(1, Move("hand", 0, 30), Turn("hand", 90)) } };
        var template = new SceneObject("Doll", 100)
        {
            new Puppet("doll.svg"), new Animator(script), new SceneObject("Fist", 50, 20) { new Pin("hand") },
        };

        var fist = template.Copy().Transform.Children[0];
        World.Advance();

        Assert.Equal(new(140, 60), new Vector2(MathF.Round(fist.Position.X, 3), MathF.Round(fist.Position.Y, 3)));
        Assert.Equal(90, fist.EulerAngles.Z);
    }

    /// <summary>
    /// Boxes give the smallest and largest x and y in the drawing's units, with y upwards. The arm
    /// is 6 wide about a height of 20, hence 17 to 23, and with the hand moved by 40 it reaches
    /// from 0 to 80. The empty face leaves the head without extent, which reads as zeros.
    /// </summary>
    [Theory]
    [InlineData("head", "at rest", "-10 40 10 60")]
    [InlineData("head", "squashed with the body", "-20 20 20 30")]
    [InlineData("head", "away", "0 0 0 0")]
    [InlineData("hand", "reaches out", "75 15 85 25")]
    [InlineData("arm", "reaches out", "0 17 80 23")]
    public void ColliderHasTheShapeOfItsPart(string part, string pose, string box)
    {
        // The collider is on the doll, while the puppet it takes its shape from is on a child. A
        // drawn point (x, y) lands at (100 - x, -10 - y), so smallest and largest change places
        // when the bounds are turned back below.
        var doll = new SceneObject("Doll", 100, scale: -1)
        {
            new PartCollider(part),
            new Animator(new("Doll")
            {
                {
                    "Pose",
                    Loop(1, pose switch
                    {
                        "squashed with the body" => [Squash("body", 1)],
                        "away" => [Swap("head", "gone")],
                        "reaches out" => [Move("hand", 40)],
                        _ => Array.Empty<Act>(),
                    })
                },
            }),
            new SceneObject("Look", 0, 10) { new Puppet("doll.svg") },
        };
        World.Add(doll);
        World.Advance();
        var bounds = doll.Get<Collider>()!.Bounds;

        // Ten units higher than in the drawing, and turned upside down.
        var drawn = bounds.Width == 0 ? default : new Rect(100 - bounds.MaxX, -10 - bounds.MaxY, 100 - bounds.MinX, -10 - bounds.MinY);
        Assert.Equal(box, FormattableString.Invariant($"{drawn.MinX:0} {drawn.MinY:0} {drawn.MaxX:0} {drawn.MaxY:0}"));
    }

    /// <summary>
    /// Swap names a known part with an unknown face, Turn an unknown part; Breathe is right and
    /// adds no line.
    /// </summary>
    [Fact]
    public void WrongNamesAreReportedWithTheRightOnes()
    {
        Show(Loop(1, Swap("head", "angry"), Turn("hed", 5), Breathe("body")));

        Assert.Equal(2, studio.Lines.Count);
        Assert.Contains("head angry, but doll has it only as calm, cross, gone, long", studio.Lines[0], StringComparison.Ordinal);
        Assert.Contains("hed, but doll has only body, head, arm, hand", studio.Lines[1], StringComparison.Ordinal);
    }

    /// <summary>
    /// The piece to replace must stand in Doll word for word. The report is there once the puppet
    /// is in World, before any step, and the body and the hand still show.
    /// </summary>
    [Theory]
    [InlineData("data-swap=\"calm\"", "data-swap=\"mild\"", "head at rest as mild, but has it only as calm, cross, gone, long")]
    [InlineData("data-limb=\"body hand\"", "data-limb=\"body fist\"", "between body fist, but only the parts body, head, arm, hand")]
    [InlineData("data-at=\"40,-20\"", "data-at=\"40\"", "hand at '40'")]
    public void SlipInADrawingIsNamedAndTheRestShows(string right, string wrong, string report)
    {
        studio.File("slip.svg", Doll.Replace(right, wrong, StringComparison.Ordinal));
        var puppet = new Puppet("slip.svg");
        World.Add(new SceneObject("Doll") { puppet });

        Assert.Contains(report, Assert.Single(studio.Lines), StringComparison.Ordinal);
        Check(puppet, "red -5 10, magenta 40 20");
    }

    /// <summary>
    /// Naming the body would bring along the head that hangs on it, so the second argument takes it
    /// out again. The head can also show without its body. In the first row the arm stays away
    /// although both its ends are shown, because it is not named.
    /// </summary>
    [Theory]
    [InlineData("hand body", "head", "red -5 10, nothing 0 50, magenta 40 20, nothing 20 20")]
    [InlineData("head", "", "nothing -5 10, green 0 50, nothing 40 20")]
    public void PuppetMayShowSomeOfItsPartsAndLeaveTheRestToAnother(string only, string without, string sights)
    {
        var puppet = new Puppet("doll.svg", only, without);
        World.Add(new SceneObject("Doll") { puppet });

        Check(puppet, sights);
    }

    /// <summary>
    /// The puppet still has a size, centred on its object, though there is no drawing to measure.
    /// </summary>
    [Fact]
    public void MissingDrawingIsNamedAndStoodInFor()
    {
        var puppet = new Puppet("nobody.svg");
        World.Add(new SceneObject("Nobody") { puppet });

        Assert.Contains("nobody.svg", Assert.Single(studio.Lines), StringComparison.Ordinal);
        Assert.Equal(new(-30.5f, -30.5f, 30.5f, 30.5f), puppet.Bounds);
    }

    /// <summary>
    /// Moved by -40, the hand lies over the body at 0 20. The parts must be put together first and
    /// then faded as one, which gives half of 255 as alpha and a pure magenta. Fading them singly
    /// would let the body's red through and bring blue down to about 170.
    /// </summary>
    [Fact]
    public void FadingPuppetDoesNotShowWhatIsBehindItsParts()
    {
        var puppet = Show(Once(1, Move("hand", -40)));
        puppet.Color = Color.White with { A = 0.5f };
        puppet.Shadow = 0;

        puppet.Draw(studio.Batch, Matrix3x2.Identity);

        var (red, green, blue, alpha) = Channels(0, 20);
        Assert.InRange(alpha, 126, 129);
        Assert.True(red > 200 && blue > 200 && green < 60, "only the hand shows, not the body behind it");
    }

    /// <summary>
    /// Here the parts fade singly. Two layers of half alpha cover 1 - 0.5 * 0.5 = 0.75, or 191 of
    /// 255, and a third would make it 223; both lie in the range, while fading as a whole gives
    /// about 128.
    /// </summary>
    [Fact]
    public void FadingPartByPartItIsDenserWherePartsOverlap()
    {
        var puppet = Show(Once(1, Move("hand", -40)));
        (puppet.Color, puppet.Shadow, puppet.FadesAsWhole) = (Color.White with { A = 0.5f }, 0, false);

        puppet.Draw(studio.Batch, Matrix3x2.Identity);

        var (_, _, _, alpha) = Channels(0, 20);
        Assert.InRange(alpha, 185, 230);
    }

    /// <summary>
    /// The state Then is reached only when a test sets the trigger Next, so its clip may be left
    /// out elsewhere.
    /// </summary>
    private static Puppet Show(Clip clip, Clip? next = null) => Show(new AnimatorScript("Doll", triggers: "Next")
    {
        { "First", clip, On("Next", "Then") },
        { "Then", next },
    });

    /// <summary>
    /// The one step lets the animator pose the puppet before the test looks at it.
    /// </summary>
    private static Puppet Show(AnimatorScript script)
    {
        var puppet = new Puppet("doll.svg");
        World.Add(new SceneObject("Doll") { puppet, new Animator(script) });
        World.Advance();
        return puppet;
    }

    /// <summary>
    /// Draws straight into the studio's batch, without View or a camera. The shadow is turned off,
    /// as it could colour points that should be empty. Comparing the whole sight, and not just the
    /// colour, makes a failure tell what was seen and where.
    /// </summary>
    private void Check(Puppet puppet, string sights)
    {
        puppet.Shadow = 0;
        Assert.True(puppet.Bounds.Width > 0);
        puppet.Draw(studio.Batch, Matrix3x2.Identity);
        foreach (var sight in sights.Split(", "))
        {
            var (red, green, blue, alpha) = Channels(int.Parse(sight.Split(' ')[1]), int.Parse(sight.Split(' ')[2]));
            var seen = alpha < 128 ? "nothing" : (red > 128, green > 128, blue > 128) switch
            {
                (true, false, false) => "red",
                (false, true, false) => "green",
                (false, false, true) => "blue",
                (true, true, false) => "yellow",
                (true, false, true) => "magenta",
                _ => "something else",
            };
            Assert.Equal(sight, $"{seen} {sight.Split(' ', 2)[1]}");
        }
    }

    /// <summary>
    /// The colour is a # followed by pairs of hex digits for red, green, blue and alpha, which
    /// begin at 1, 3, 5 and 7.
    /// </summary>
    private (int Red, int Green, int Blue, int Alpha) Channels(int x, int y)
    {
        var colour = studio.ColourAt(x, y);
        int Channel(int at) => Convert.ToInt32(colour.Substring(at, 2), 16);
        return (Channel(1), Channel(3), Channel(5), Channel(7));
    }
}
