/*
 * Drives small scripted state machines and checks when states change, cues play and faults are
 * reported. Play puts an Animator and the diary on one object; cues write into that diary, which
 * also records life cycle callbacks, so tests filter or count by word. Time moves either with
 * Frames, through the world, or with Update, by hand. The first frame shows a state at time zero,
 * so a clip of n frames is over only after n + 1.
 */
using static Stage.StateNote;

namespace Stage.Tests;

public sealed class AnimatorTests : WorldTest
{
    private static readonly Clip Short = Clip.Once(0.1f);
    private static readonly Clip Round = Clip.Loop(0.1f);

    private readonly Diary diary = new();

    [Fact]
    public void EveryStatePassedThroughIsSeenForAFrame()
    {
        var animator = Play(new("Frog", triggers: "Jump Land")
        {
            { "Idle", Round, On("Jump", "Squish") },
            { "Squish", On("end", "Up") },
            { "Up", On("Land", "Idle") },
        });
        animator.SetTrigger("Jump");
        // Land is set two states before it is needed and has to wait until Up uses it.
        animator.SetTrigger("Land");
        var seen = new List<string>();
        for (var i = 0; i < 6; i++)
        {
            Frames(1);
            seen.Add(new[] { "Idle", "Squish", "Up" }.Single(state => animator.IsIn(state)));
        }
        Assert.Equal(["Idle", "Squish", "Up", "Idle", "Idle", "Idle"], seen);
    }

    /// <summary>
    /// Both rows cover about one second, or ten loops of 0.1; a step of 0.25 spans two and a half
    /// loops and must still play the cues of each.
    /// </summary>
    [Theory]
    [InlineData(1 / 60f, 60)]
    [InlineData(0.25f, 4)]
    public void CuesPlayOnceALoopHoweverLongTheStep(float delta, int frames)
    {
        var animator = Play(new("Bird") { { "Fly", Round, Write(0, "start"), Write(0.05f, "flap"), AtEnd<Diary>(d => d.book.Add("end")) } });
        for (var i = 0; i <= frames; i++)
            animator.Update(delta);
        // The loop above makes one update more than fills the second, so one flap either way is
        // allowed.
        Assert.Equal(10, diary.book.Count(cue => cue == "flap"), 1.0);
        Assert.Equal(["start", "flap", "end", "start", "flap", "end"], diary.book.Where(IsCue).Take(6));
    }

    [Theory]
    [InlineData(6)]
    [InlineData(64)]
    [InlineData(83)]
    public void RoundingCostsNeitherCuesNorFrames(int frames)
    {
        var length = frames / 60.0;
        var animator = Play(new("Wheel")
        {
            { "Turn", Clip.Loop(length), Write(0, "start"), AtEnd<Diary>(d => d.book.Add("end")) },
            new AnimatorLayer("Once") { { "Wait", Clip.Once(length), On("end", "Gone") }, { "Gone" } },
        });
        Frames(1 + frames);
        // The first frame and one full length have passed, so the clip must be over now; rounding
        // may not cost another frame.
        Assert.True(animator.IsIn("Gone", 1));
        Frames(99 * frames);
        // One first frame and 100 rounds have passed: the 101st start has played, its end has not.
        Assert.Equal((101, 100), (diary.book.Count(cue => cue == "start"), diary.book.Count(cue => cue == "end")));
    }

    [Fact]
    public void LastFramePlaysItsCueBeforeTheStateIsLeftAndAStepOfNothingRepeatsNone()
    {
        var animator = Play(new("Shot")
        {
            { "Die", Short, Write(0, "start"), AtEnd<Diary>(d => d.book.Add("end")), On("end", "Gone") },
            { "Gone" },
        });
        Frames(1);
        animator.Update(0);
        animator.Update(0.1f);
        animator.Update(0);
        Assert.Equal(["start", "end"], diary.book.Where(IsCue));
        Assert.True(animator.IsIn("Gone"));
    }

    [Fact]
    public void SteppedByHandItDoesNotRunAtDoubleSpeed()
    {
        var animator = Play(new("Hero") { { "Run", Round } });
        Frames(1);
        for (var i = 0; i < 3; i++)
        {
            animator.Update(Clock.Delta);
            Frames(1);
        }
        // Three steps of 1/60 second are 0.05, half the clip. Had the world's frames counted as
        // well, six steps would have filled it.
        Assert.Equal(0.5f, animator.GetState().NormalisedTime, 3);
    }

    [Fact]
    public void HeldAnimatorKeepsItsStateButTakesOneAskedFor()
    {
        var animator = Play(new("Boss", triggers: "Go") { { "A", Short, On("end", "B") }, { "B", On("Go", "A") }, { "Dash.Air" } });
        Frames(1);
        animator.Speed = 0;
        Frames(20);
        Assert.True(animator.IsIn("A"));
        animator.Play("Dash.Air");
        // Play only asks; the change comes with the next frame, even at speed 0.
        Assert.True(animator.IsIn("A"));
        Frames(1);
        // The full name begins with the layer, and the dot in the state's own name stays part of
        // it.
        Assert.Equal(Animator.Hash("Base.Dash.Air"), animator.GetState().Hash);
    }

    [Fact]
    public void TriggerWaitsUntilUsedOrClearedAndAllLayersSeeIt()
    {
        var animator = Play(new("Slime", triggers: "Turn Land Fire", ints: "MoveX=2", bools: "Big")
        {
            { "Up", On("Land, !Big, MoveX >= 2", "Down", clears: "Turn") },
            { "Down", On("Turn", "Up"), On("Fire", "Up") },
            new AnimatorLayer("Arms") { { "Rest", On("Fire", "Shoot") }, { "Shoot" } },
        });
        animator.SetTrigger("Turn");
        animator.SetTrigger("Land");
        // Leaving Up clears Turn; were it still set, Down would go back to Up.
        Frames(4);
        Assert.True(animator.IsIn("Down"));
        animator.SetTrigger("Fire");
        Frames(1);
        // One Fire moves both layers, so the first to use it must not hide it from the second.
        Assert.True(animator.IsIn("Up") && animator.IsIn("Shoot", 1));
    }

    [Fact]
    public void ShownAgainItStartsOverButSwitchedOnAgainItGoesOn()
    {
        var animator = Play(new("Card", bools: "Open") { { "Shut", On("Open", "Wide") }, { "Wide" } });
        animator.SetBool("Open", true);
        Frames(2);
        animator.Enabled = false;
        animator.Enabled = true;
        Frames(1);
        Assert.True(animator.IsIn("Wide"));
        // Hiding the object resets state and parameters; switching off only the component, as
        // above, keeps them.
        animator.SceneObject.Active = false;
        animator.SceneObject.Active = true;
        Frames(1);
        Assert.True(animator.IsIn("Shut"));
        Assert.False(animator.GetBool("Open"));
    }

    /// <summary>
    /// Bang is asked for at 0.05, so Tick is left before its cue at 0.06, and the end of Bang
    /// destroys the object from inside its own update.
    /// </summary>
    [Fact]
    public void CueMayDestroyTheObjectOrAskForAnotherState()
    {
        var animator = Play(new("Bomb")
        {
            { "Tick", Short, At<Animator>(0.05f, a => a.Play("Bang")), Write(0.06f, "too late") },
            { "Bang", Short, AtEnd<Diary>(d => d.SceneObject.Destroy()) },
        });
        Frames(20);
        Assert.False(animator.IsAlive);
        Assert.DoesNotContain("too late", diary.book);
    }

    [Fact]
    public void ClipsWriteToPartsAndNamesThatLeadNowhereAreReportedAtOnce()
    {
        var lines = new List<string>();
        var sink = Log.Sink;
        Log.Sink = (_, line) => lines.Add(line);
        var wave = Clip.Once(1, Act.On<Transform>("Hand", (hand, time) => hand.LocalPosition = new(time, 0, 0)));
        // Building the animator is enough for the report; it never enters the world.
        _ = new Animator(new("Broken", triggers: "Go") { { "A", wave, On("Go", "Nowhere"), On("Went", "A") } });
        Log.Sink = sink;
        Assert.Equal(2, lines.Count);
        Assert.Contains("Nowhere", lines[0]);
        Assert.Contains("Went", lines[1]);

        var animator = new Animator(new("Waver") { { "Wave", wave } });
        var hand = new SceneObject("Hand");
        World.Add(new SceneObject("Body") { animator, new SceneObject("Arm") { hand } });
        // One frame at time zero and thirty steps of 1/60 make 0.5, which the clip writes to a
        // hand two levels down.
        Frames(31);
        Assert.Equal(0.5f, hand.Transform.LocalPosition.X, 3);
    }

    [Fact]
    public void NamesThatTheScriptLacksAreReportedOnce()
    {
        var lines = new List<string>();
        var sink = Log.Sink;
        Log.Sink = (_, line) => lines.Add(line);
        var animator = Play(new("Fox") { { "Sit" } });
        for (var i = 0; i < 2; i++)
        {
            animator.Play("Sitt");
            animator.SetTrigger("Jump");
            Assert.False(animator.IsIn("Stand") || animator.GetBool("Hungry"));
        }
        Log.Sink = sink;
        // Eight calls leave four lines, in the order of the first calls, each with just one of the
        // names.
        Assert.Equal(["Sitt", "Jump", "Stand", "Hungry"], lines.Select(line => new[] { "Sitt", "Jump", "Stand", "Hungry" }.Single(line.Contains)));
    }

    /// <summary>
    /// Leaves out what the diary writes on its own, such as created and frame.
    /// </summary>
    private static bool IsCue(string line) => line is "start" or "flap" or "end" or "too late";

    private static Cue Write(float at, string what) => At<Diary>(at, d => d.book.Add(what));

    /// <summary>
    /// The test's one diary goes onto the new object, so call this only once in a test.
    /// </summary>
    private Animator Play(AnimatorScript script)
    {
        var animator = new Animator(script);
        World.Add(new SceneObject(script.Name) { animator, diary });
        return animator;
    }
}
