/*
 * Checks how one scene gives way to another: the order of endings and beginnings, failed and
 * overtaken loads, and what outlives a change. The constructor registers two good rooms and a
 * broken one; each good Room yields an object whose Diary writes its callbacks into the static
 * Book. Tests ask for a load, play frames to let it happen, then read Book, the world and the
 * load's state.
 */
namespace Stage.Tests;

public sealed class SceneTests : WorldTest
{
    private static readonly List<string> Book = [];

    public SceneTests()
    {
        Book.Clear();
        Scene.Add(new Room("hall"), new Room("cellar"), new Room("ruin", broken: true));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OldSceneEndsBeforeTheNewOneBegins(bool inBackground)
    {
        Scene.LoadsInBackground = inBackground;
        Scene.Load("hall");
        Frames(1);
        World.Add(new SceneObject("Core")).KeepAcrossScenes();
        Book.Clear();
        // Index 1 is the second scene added, the cellar.
        var load = Scene.LoadInBackground(1);
        // A background load needs real time as well as frames, hence the short sleep; the limit of
        // 1000 turns a load that hangs into a failed assertion.
        for (var i = 0; i < 1000 && !load.IsDone; i++)
        {
            Frames(1);
            Thread.Sleep(1);
        }
        Assert.True(load.IsDone);
        Assert.Equal("cellar", Scene.Active);
        // The hall plays on while the cellar loads, for an unknown number of frames, so the
        // repeated lines are filtered out and only the order of life is compared.
        Assert.Equal(["hall disabled", "hall destroyed", "cellar created", "cellar enabled"], Book.Where(line => !line.Contains(' ') || line.Split(' ')[1] is not ("started" or "step" or "frame" or "late")));
        Assert.Null(World.FindByName("hall"));
        Assert.NotNull(World.FindByName("Core"));
    }

    [Theory]
    [InlineData("attic")]
    [InlineData("ruin")]
    public void MissingOrBrokenSceneEndsInAnErrorAndTheOldOnePlaysOn(string name)
    {
        var sink = Log.Sink;
        // An error is expected, so its output is silenced; ErrorCount still counts it.
        Log.Sink = static (_, _) => { };
        Scene.Load("hall");
        Frames(1);
        // The attic was not added in this test, and the ruin throws when its objects are
        // enumerated. Both loads must end as done and failed, so that nobody waits on them.
        var load = Scene.LoadInBackground(name);
        Frames(2);
        Log.Sink = sink;
        Assert.True(load is { IsDone: true, HasFailed: true });
        Assert.Equal(1, Log.ErrorCount);
        Assert.NotNull(World.FindByName("hall"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithoutAFirstSceneTheGameEnds(bool inBackground)
    {
        var sink = Log.Sink;
        Log.Sink = static (_, _) => { };
        Scene.LoadsInBackground = inBackground;
        Scene.LoadInBackground("ruin");
        MainLoop.Run(static (_, _) => { });
        Log.Sink = sink;
        Assert.True(MainLoop.HasGivenUp);
    }

    [Fact]
    public void NobodyWaitsForEverForASceneThatAnotherOneOvertook()
    {
        var sink = Log.Sink;
        Log.Sink = static (_, _) => { };
        // All three are asked for before a frame passes. The cellar overtakes the hall, and the
        // missing attic must not undo the cellar, yet all three loads must report that they are
        // done.
        var (hall, cellar, attic) = (Scene.Load("hall"), Scene.Load("cellar"), Scene.Load("attic"));
        Frames(1);
        Log.Sink = sink;
        Assert.True(hall.IsDone && cellar.IsDone && attic.IsDone);
        Assert.Equal("cellar", Scene.Active);
    }

    [Fact]
    public void WhatTheOldSceneLeavesBehindEndsWithIt()
    {
        Scene.Load("hall");
        Frames(1);
        var rider = World.Add(new SceneObject("Rider"));
        var platform = World.Add(new SceneObject("Platform")
        {
            new Diary
            {
                During = (_, what) =>
                {
                    if (what != "destroyed")
                        return;
                    // Tries to save the rider and to leave something new behind while the old
                    // scene is being destroyed; neither may reach the cellar.
                    rider.Transform.Parent = null;
                    World.Add(new SceneObject("Debris"));
                },
            },
        });
        rider.Transform.Parent = platform.Transform;
        Scene.Load("cellar");
        Frames(1);
        Assert.False(rider.IsAlive);
        Assert.Null(World.FindByName("Debris"));
    }

    [Fact]
    public void WhoGivesUpAtCreationNeverBegins()
    {
        // Destroying itself at creation still leaves matched pairs of callbacks, but no start,
        // step or frame.
        Scene.Add(new Room("attic", during: (diary, what) => { if (what == "created") diary.SceneObject.Destroy(); }));
        Scene.Load("attic");
        Frames(2);
        Assert.Equal(["attic created", "attic enabled", "attic disabled", "attic destroyed"], Book);
    }

    [Fact]
    public void TheCoreComesFirstEvenInTheSceneThatMadeIt()
    {
        Scene.Add(new Room("attic", during: static (diary, what) =>
        {
            if (what == "created" && diary.name == "attic ")
                World.Add(new SceneObject("Core") { new Diary { book = Book, name = "core " } }).KeepAcrossScenes();
        }));
        Scene.Load("attic");
        Frames(2);
        // The last six lines are one whole frame. The core was added after the attic's object and
        // still leads in each phase.
        Assert.Equal(["core step", "attic step", "core frame", "attic frame", "core late", "attic late"], Book[^6..]);
    }

    private sealed class Room(string name, bool broken = false, Action<Diary, string>? during = null) : Scene(name)
    {
        protected internal override IEnumerable<SceneObject> Objects()
        {
            if (broken)
                throw new InvalidOperationException("no floor");
            // The trailing space separates name and callback, as in "hall created"; the filter on
            // Book splits at it.
            yield return new SceneObject(Name) { new Diary { book = Book, name = Name + " ", During = during } };
        }
    }
}
