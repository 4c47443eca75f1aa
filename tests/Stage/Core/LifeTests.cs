namespace Stage.Tests;

public sealed class LifeTests : WorldTest
{
    [Fact]
    public void Callbacks_come_in_order()
    {
        var diary = new Diary();
        World.Add(new SceneObject("A") { diary });
        Frames(1);
        diary.SceneObject.Destroy();
        Assert.True(diary.IsAlive);
        Frames(1);
        Assert.False(diary.IsAlive);
        Assert.Equal(
            ["created", "enabled", "started", "step", "frame", "late", "step", "frame", "late", "disabled", "destroyed"], diary.book);
    }

    [Fact]
    public void Switched_off_component_is_created_but_starts_only_when_switched_on()
    {
        var diary = new Diary { Enabled = false };
        World.Add(new SceneObject("A") { diary });
        Frames(2);
        Assert.Equal(["created"], diary.book);
        diary.Enabled = true;
        Frames(1);
        Assert.Equal(["created", "enabled", "started", "step", "frame", "late"], diary.book);
    }

    [Fact]
    public void Hidden_copy_waits_for_its_first_activation()
    {
        var copy = new SceneObject("Card", active: false) { new Diary() }.Copy();
        Frames(1);
        var diary = copy.Get<Diary>()!;
        Assert.Empty(diary.book);
        copy.Active = true;
        Assert.Equal(["created", "enabled"], diary.book);
    }

    [Fact]
    public void Object_hidden_and_shown_in_a_creation_callback_is_enabled_once()
    {
        var diary = new Diary();
        var fickle = new Diary();
        fickle.During = (_, what) =>
        {
            if (what != "created")
                return;
            fickle.SceneObject.Active = false;
            fickle.SceneObject.Active = true;
        };
        World.Add(new SceneObject("A") { fickle, diary });
        Assert.Equal(["created", "enabled"], fickle.book);
        Assert.Equal(["created", "enabled"], diary.book);
    }

    [Fact]
    public void Object_shown_again_while_it_hides_is_on_with_all_its_components()
    {
        var (fickle, diary) = (new Diary(), new Diary());
        fickle.During = (_, what) => { if (what == "disabled") fickle.SceneObject.Active = true; };
        World.Add(new SceneObject("A") { fickle, diary });
        fickle.SceneObject.Active = false;
        Assert.Equal(["created", "enabled"], diary.book);
        Frames(1);
        Assert.Contains("frame", diary.book);
    }

    [Fact]
    public void Last_words_bring_nothing_back()
    {
        var ghost = new Diary();
        ghost.During = (_, what) => { if (what == "destroyed") (ghost.Enabled, ghost.Enabled) = (false, true); };
        World.Add(new SceneObject("Ghost") { ghost }).Destroy();
        Frames(1);
        Assert.Equal(["created", "enabled", "started", "step", "frame", "late", "disabled", "destroyed", "enabled", "disabled"], ghost.book);
    }

    [Fact]
    public void Child_taken_out_while_its_parent_hides_stays_active()
    {
        var rider = new SceneObject("Rider") { new Diary() };
        var platform = new SceneObject("Platform")
        {
            new Diary { During = (diary, what) => { if (what == "disabled") rider.Transform.SetParent(null); } },
            rider,
            new SceneObject("Plank"),
        };
        World.Add(platform);
        platform.Active = false;
        Assert.True(rider.ActiveInHierarchy);
        Assert.DoesNotContain("disabled", rider.Get<Diary>()!.book);
        Assert.False(platform.Transform.Children[0].SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void Child_taken_out_while_its_parent_dies_lives_on()
    {
        var coin = new SceneObject("Coin");
        var chest = new SceneObject("Chest")
        {
            new Diary { During = (diary, what) => { if (what == "destroyed") coin.Transform.SetParent(null); } },
            coin,
            new SceneObject("Lid"),
        };
        var lid = chest.Transform.Children[1];
        World.Add(chest);
        chest.Destroy();
        Frames(1);
        Assert.True(coin.IsAlive && coin.ActiveInHierarchy);
        Assert.False(lid.IsAlive || chest.IsAlive);
    }

    [Fact]
    public void Nothing_comes_to_life_on_the_dead()
    {
        var ghost = World.Add(new SceneObject("Ghost"));
        var (hand, orphan) = (new Diary(), World.Add(new SceneObject("Orphan")));
        ghost.Destroy();
        Frames(1);
        ghost.Add(hand);
        orphan.Transform.Parent = ghost.Transform;
        Frames(1);
        Assert.False(ghost.ActiveInHierarchy);
        Assert.Empty(hand.book);
        Assert.Null(orphan.Transform.Parent);
    }

    [Fact]
    public void Live_object_put_into_a_new_one_is_still_there_once()
    {
        var diary = new Diary();
        World.Add(new SceneObject("Bottle") { World.Add(new SceneObject("Letter") { diary }) });
        Assert.Same(diary, Assert.Single(World.FindAll<Diary>()));
        Assert.True(diary.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void Destroyed_after_some_seconds()
    {
        var spark = World.Add(new SceneObject("Spark"));
        spark.Destroy(0.5f);
        Frames(29);
        Assert.True(spark.IsAlive);
        Frames(2);
        Assert.False(spark.IsAlive);
    }

    [Fact]
    public void Fault_in_one_component_is_logged_once_and_stops_no_other()
    {
        var lines = new List<string>();
        var sink = Log.Sink;
        Log.Sink = (_, line) => lines.Add(line);
        var healthy = new Diary();
        World.Add(new SceneObject("Broken clock") { new Diary { During = (_, what) => { if (what == "frame") throw new FormatException("tick"); } } });
        World.Add(new SceneObject("B") { healthy });
        Frames(3);
        Log.Sink = sink;
        Assert.Equal(3, healthy.book.Count(what => what == "frame"));
        Assert.Contains("Broken clock", Assert.Single(lines));
    }

    [Fact]
    public void Flag_changed_during_a_pass_counts_at_once()
    {
        var second = new Diary();
        World.Add(new SceneObject("A") { new Diary { During = (_, what) => { if (what == "frame") second.Enabled = false; } } });
        World.Add(new SceneObject("B") { second });
        Frames(1);
        Assert.DoesNotContain("frame", second.book);
    }

    [Theory]
    [InlineData(1 / 60f, 60, 60)]
    [InlineData(1 / 30f, 30, 60)]
    [InlineData(1 / 120f, 120, 60)]
    [InlineData(0.5f, 1, 5)]
    public void Steps_keep_pace_with_frames(float delta, int frames, int steps)
    {
        var diary = new Diary();
        World.Add(new SceneObject("A") { diary });
        for (var i = 0; i < frames; i++)
            World.Advance(delta);
        Assert.Equal(steps, diary.book.Count(what => what == "step"));
    }
}
