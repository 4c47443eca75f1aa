/*
 * Pins down when routines run, wait and end, using a Diary on a world object as their owner. The
 * tests start small iterators on it, play frames and compare what was written to book, or the
 * frame number, with the expected timing. The Count iterator serves as the common routine whose
 * progress can be read from its numbers.
 */
namespace Stage.Tests;

public sealed class RoutineTests : WorldTest
{
    private readonly List<string> book = [];
    private readonly Diary owner = new();

    public RoutineTests() => World.Add(new SceneObject("Owner") { owner });

    [Fact]
    public void RunsToItsFirstWaitInsideTheCallAndNeverTwiceAFrame()
    {
        owner.StartRoutine(Count(3));
        Assert.Equal(["1"], book);
        Frames(1);
        Assert.Equal(["1", "2"], book);
    }

    [Fact]
    public void WaiterGoesOnInTheFrameInWhichTheAwaitedEnds()
    {
        owner.StartRoutine(Outer());
        Frames(2);
        Assert.Equal(["1", "2", "outer"], book);

        IEnumerator<Wait> Outer()
        {
            yield return owner.StartRoutine(Count(2));
            book.Add("outer");
        }
    }

    [Fact]
    public void AwaitingAnEndedRoutineCostsNoFrame()
    {
        owner.StartRoutine(Outer());
        Assert.Equal(["1", "outer"], book);

        IEnumerator<Wait> Outer()
        {
            // Count(1) has no wait and so ends inside StartRoutine. Stopping it again changes
            // nothing, and yielding it must not suspend Outer, as no frame is played here.
            var inner = owner.StartRoutine(Count(1));
            inner.Stop();
            yield return inner;
            book.Add("outer");
        }
    }

    [Theory]
    [InlineData(0f, 1)]
    [InlineData(1f, 60)]
    [InlineData(0.25f, 15)]
    public void WaitsEngineSeconds(float seconds, int frames)
    {
        // Zero would mean that the sleeper did not wake within 100 frames. Otherwise the waking
        // frame equals the wait: 0.25 seconds at 60 frames a second is frame 15.
        var end = 0;
        owner.StartRoutine(Sleep());
        Frames(100);
        Assert.Equal(frames, end);

        IEnumerator<Wait> Sleep()
        {
            yield return Wait.Seconds(seconds);
            end = Clock.Frame;
        }
    }

    [Fact]
    public void WaitsAreAsEvenAfterHoursAsAtTheStart()
    {
        // Starts 20,000 seconds in, where neighbouring float values lie about 0.002 seconds apart,
        // so summing up float time could shift a wake by a frame. Each gap must still be 0.3 * 60
        // = 18 frames.
        Clock.Frame = 20_000 * Clock.FramesPerSecond;
        var ends = new List<int>();
        owner.StartRoutine(Tick());
        Frames(400);
        Assert.Equal([18], ends.Zip(ends.Skip(1), (one, next) => next - one).Distinct());

        IEnumerator<Wait> Tick()
        {
            while (true)
            {
                yield return Wait.Seconds(0.3f);
                ends.Add(Clock.Frame);
            }
        }
    }

    [Fact]
    public void StoppedFromInsideItFinishesItsSegmentOnly()
    {
        owner.StartRoutine(Suicide());
        Frames(3);
        Assert.Equal(["last words"], book);

        IEnumerator<Wait> Suicide()
        {
            yield return Wait.Frame;
            // Stopping cannot cut into code that is already running: the segment goes on to its
            // next yield and is not resumed from there.
            owner.StopAllRoutines();
            book.Add("last words");
            yield return Wait.Frame;
            book.Add("ghost");
        }
    }

    [Fact]
    public void HidingTheObjectEndsRoutinesAndAHiddenOneStartsNone()
    {
        var running = owner.StartRoutine(Count(5));
        owner.SceneObject.Active = false;
        Assert.True(running.HasEnded);
        Assert.True(owner.StartRoutine(Count(5)).HasEnded);
        // Showing the object again revives nothing. The single "1" comes from the first routine;
        // the one started while hidden does not even run its first segment.
        owner.SceneObject.Active = true;
        Frames(3);
        Assert.Equal(["1"], book);
    }

    [Fact]
    public void HidingAChildBeforeItsCreationEndsItsRoutinesToo()
    {
        var part = new Diary();
        Routine? early = null;
        World.Add(new SceneObject("Whole")
        {
            new Diary
            {
                During = (_, _) =>
                {
                    // Runs in a callback of the outer object, before part has been created. During
                    // is called for later callbacks too, so ??= keeps the first routine as the one
                    // to examine.
                    early ??= part.StartRoutine(Count(5));
                    part.SceneObject.Active = false;
                },
            },
            new SceneObject("Part") { part },
        });
        Assert.True(early!.HasEnded);
    }

    [Fact]
    public void StepsAndEndsOfFramesHaveTheirOwnPlaces()
    {
        owner.During = (_, what) => book.Add(what);
        Frames(1);
        // Drops the first frame's lines, among them those of creation and start, so that the list
        // below holds two plain frames.
        book.Clear();
        owner.StartRoutine(Placed());
        Frames(2);
        Assert.Equal(["step", "in step", "frame", "late", "end", "step", "frame", "late"], book);

        IEnumerator<Wait> Placed()
        {
            yield return Wait.Step;
            book.Add("in step");
            yield return Wait.EndOfFrame;
            book.Add("end");
        }
    }

    private IEnumerator<Wait> Count(int to)
    {
        for (var i = 1; i <= to; i++)
        {
            book.Add($"{i}");
            // No wait follows the last number, so Count(n) ends n - 1 frames after its start.
            if (i < to)
                yield return Wait.Frame;
        }
    }
}
