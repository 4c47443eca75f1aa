namespace Stage.Tests;

public sealed class RoutineTests : WorldTest
{
    private readonly List<string> book = [];
    private readonly Diary owner = new();

    public RoutineTests() => World.Add(new SceneObject("Owner") { owner });

    [Fact]
    public void Runs_to_its_first_wait_inside_the_call_and_never_twice_a_frame()
    {
        owner.StartRoutine(Count(3));
        Assert.Equal(["1"], book);
        Frames(1);
        Assert.Equal(["1", "2"], book);
    }

    [Fact]
    public void Waiter_goes_on_in_the_frame_in_which_the_awaited_ends()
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
    public void Awaiting_an_ended_routine_costs_no_frame()
    {
        owner.StartRoutine(Outer());
        Assert.Equal(["1", "outer"], book);

        IEnumerator<Wait> Outer()
        {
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
    public void Waits_engine_seconds(float seconds, int frames)
    {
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
    public void Waits_are_as_even_after_hours_as_at_the_start()
    {
        World.Advance(20_000);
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
    public void Stopped_from_inside_it_finishes_its_segment_only()
    {
        owner.StartRoutine(Suicide());
        Frames(3);
        Assert.Equal(["last words"], book);

        IEnumerator<Wait> Suicide()
        {
            yield return Wait.Frame;
            owner.StopAllRoutines();
            book.Add("last words");
            yield return Wait.Frame;
            book.Add("ghost");
        }
    }

    [Fact]
    public void Hiding_the_object_ends_routines_and_a_hidden_one_starts_none()
    {
        var running = owner.StartRoutine(Count(5));
        owner.SceneObject.Active = false;
        Assert.True(running.HasEnded);
        Assert.True(owner.StartRoutine(Count(5)).HasEnded);
        owner.SceneObject.Active = true;
        Frames(3);
        Assert.Equal(["1"], book);
    }

    [Fact]
    public void Steps_and_ends_of_frames_have_their_own_places()
    {
        owner.During = (_, what) => book.Add(what);
        Frames(1);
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
            if (i < to)
                yield return Wait.Frame;
        }
    }
}
