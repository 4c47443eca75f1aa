/*
 * Follows objects from creation to destruction and checks the order of their callbacks, above all
 * when a callback itself hides, frees or destroys something. Diaries record the callbacks, and
 * their During handlers interfere in the middle of a pass. Creation and enabling come at once when
 * a living object becomes active in the world; starting waits for a frame, and destruction for the
 * end of one.
 */
namespace Stage.Tests;

public sealed class LifeTests : WorldTest
{
    [Fact]
    public void CallbacksComeInOrder()
    {
        var diary = new Diary();
        World.Add(new SceneObject("A") { diary });
        Frames(1);
        diary.SceneObject.Destroy();
        // Destroy only marks the object: it lives through one more frame, with step, frame and
        // late, before it is disabled and destroyed.
        Assert.True(diary.IsAlive);
        Frames(1);
        Assert.False(diary.IsAlive);
        Assert.Equal(
            ["created", "enabled", "started", "step", "frame", "late", "step", "frame", "late", "disabled", "destroyed"], diary.book);
    }

    [Fact]
    public void SwitchedOffComponentIsCreatedButStartsOnlyWhenSwitchedOn()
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
    public void HiddenCopyWaitsForItsFirstActivation()
    {
        var copy = new SceneObject("Card", active: false) { new Diary() }.Copy();
        Frames(1);
        var diary = copy.Get<Diary>()!;
        // Hidden from the start, it has not even been created; activation then does both steps at
        // once, without a frame.
        Assert.Empty(diary.book);
        copy.Active = true;
        Assert.Equal(["created", "enabled"], diary.book);
    }

    [Fact]
    public void ObjectHiddenAndShownInACreationCallbackIsEnabledOnce()
    {
        var diary = new Diary();
        var fickle = new Diary();
        fickle.During = (_, what) =>
        {
            if (what != "created")
                return;
            // Both changes come between created and enabled, so no disabled is due and enabled
            // must come only once.
            fickle.SceneObject.Active = false;
            fickle.SceneObject.Active = true;
        };
        World.Add(new SceneObject("A") { fickle, diary });
        Assert.Equal(["created", "enabled"], fickle.book);
        Assert.Equal(["created", "enabled"], diary.book);
    }

    [Fact]
    public void ObjectShownAgainWhileItHidesIsOnWithAllItsComponents()
    {
        var (fickle, diary) = (new Diary(), new Diary());
        fickle.During = (_, what) => { if (what == "disabled") fickle.SceneObject.Active = true; };
        World.Add(new SceneObject("A") { fickle, diary });
        fickle.SceneObject.Active = false;
        // The second diary never hears of the hiding, since the first turns it back before the
        // other's turn comes.
        Assert.Equal(["created", "enabled"], diary.book);
        Frames(1);
        Assert.Contains("frame", diary.book);
    }

    [Fact]
    public void LastWordsBringNothingBack()
    {
        var ghost = new Diary();
        // The pair is assigned from left to right, so this switches off and then on again.
        ghost.During = (_, what) => { if (what == "destroyed") (ghost.Enabled, ghost.Enabled) = (false, true); };
        World.Add(new SceneObject("Ghost") { ghost }).Destroy();
        Frames(1);
        // It was destroyed before its first frame, so started is missing as well.
        Assert.Equal(["created", "enabled", "disabled", "destroyed"], ghost.book);
    }

    [Fact]
    public void CreationFindsTheChildrenAndMaySetThemFree()
    {
        var hand = new SceneObject("Hand") { new Diary() };
        Diary? found = null;
        World.Add(new SceneObject("Body")
        {
            new Diary
            {
                During = (diary, what) =>
                {
                    if (what != "created")
                        return;
                    found = diary.GetAllInChildren<Diary>()[^1];
                    // The hand leaves while the body is still being created; it must be brought to
                    // life neither twice nor not at all.
                    hand.Transform.SetParent(null);
                },
            },
            hand,
        });
        Assert.Same(hand.Get<Diary>(), found);
        Assert.Equal(["created", "enabled"], found!.book);
    }

    [Fact]
    public void SwitchedOnBySomeoneElsesLastWordsItIsSwitchedOffAgain()
    {
        var second = new Diary();
        var first = new Diary { During = (_, what) => { if (what == "destroyed") (second.Enabled, second.Enabled) = (false, true); } };
        World.Add(new SceneObject("A") { first, second }).Destroy();
        Frames(1);
        // Both are disabled before either is destroyed. The first one's last words then enable the
        // second, which has to be disabled once more before its own end.
        Assert.Equal(["created", "enabled", "disabled", "enabled", "disabled", "destroyed"], second.book);
    }

    [Fact]
    public void WhoGivesUpAtCreationNeverStarts()
    {
        var second = new Diary();
        second.During = (_, what) => { if (what == "created") second.SceneObject.Destroy(); };
        var maker = new Diary();
        // Adds it in the middle of a frame, at whose end it is already destroyed, without a start.
        maker.During = (_, what) => { if (what == "step") World.Add(new SceneObject("Second") { second }); };
        World.Add(new SceneObject("Maker") { maker });
        Frames(1);
        Assert.Equal(["created", "enabled", "disabled", "destroyed"], second.book);
    }

    [Fact]
    public void LastWordsStillFindTheOtherComponents()
    {
        var (first, last) = (new Diary(), new Diary());
        // A failed assertion in a callback is caught and logged, so the test also has to count the
        // errors.
        last.During = (_, what) => Assert.True(first.IsAlive, what);
        World.Add(new SceneObject("A") { first, last }).Destroy();
        Frames(1);
        Assert.Equal(0, Log.ErrorCount);
        Assert.Equal("destroyed", last.book[^1]);
        Assert.False(first.IsAlive || last.IsAlive);
    }

    [Fact]
    public void ChildTakenOutWhileItsParentHidesStaysActive()
    {
        var rider = new SceneObject("Rider") { new Diary() };
        // Plank stands behind the rider, so it shows whether the children are still followed to
        // the end when one drops out.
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
        // With the rider gone, child 0 is the plank.
        Assert.False(platform.Transform.Children[0].SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void ChildTakenOutWhileItsParentDiesLivesOn()
    {
        var coin = new SceneObject("Coin");
        var chest = new SceneObject("Chest")
        {
            new Diary { During = (diary, what) => { if (what == "destroyed") coin.Transform.SetParent(null); } },
            coin,
            new SceneObject("Lid"),
        };
        // Fetched now, while the coin is still child 0.
        var lid = chest.Transform.Children[1];
        World.Add(chest);
        chest.Destroy();
        Frames(1);
        Assert.True(coin.IsAlive && coin.ActiveInHierarchy);
        Assert.False(lid.IsAlive || chest.IsAlive);
    }

    [Fact]
    public void NothingComesToLifeOnTheDead()
    {
        var ghost = World.Add(new SceneObject("Ghost"));
        var (hand, orphan) = (new Diary(), World.Add(new SceneObject("Orphan")));
        ghost.Destroy();
        Frames(1);
        ghost.Add(hand);
        // Neither way round may a dead object become part of a tree.
        orphan.Transform.Parent = ghost.Transform;
        ghost.Transform.Parent = orphan.Transform;
        Frames(1);
        Assert.False(ghost.ActiveInHierarchy);
        Assert.Empty(hand.book);
        Assert.Null(orphan.Transform.Parent);
        Assert.Empty(orphan.Transform.Children);
    }

    [Fact]
    public void TheDeadShowNothingOfTheirSuccessors()
    {
        var template = new SceneObject("Shot") { new Diary(), new BoxCollider() };
        var dead = template.Copy();
        // Both are asked for in life and read after death: the list must then be empty, and the
        // collider must not show the successor's place.
        var (parts, collider) = (dead.GetAll<Diary>(), dead.Get<BoxCollider>()!);
        dead.Destroy();
        World.Advance();

        var successor = template.Copy(new(500, 0, 0));
        Assert.Equal(500, successor.Get<BoxCollider>()!.Bounds.Center.X);
        Assert.Equal(0, collider.Bounds.Center.X);
        Assert.Empty(parts);
        Assert.Null(dead.Get<Diary>());
    }

    [Fact]
    public void LiveObjectPutIntoANewOneIsStillThereOnce()
    {
        var diary = new Diary();
        // The inner Add has already made the letter live; joining the bottle must not enter it a
        // second time.
        World.Add(new SceneObject("Bottle") { World.Add(new SceneObject("Letter") { diary }) });
        Assert.Same(diary, Assert.Single(World.FindAll<Diary>()));
        Assert.True(diary.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void DestroyedAfterSomeSeconds()
    {
        var spark = World.Add(new SceneObject("Spark"));
        spark.Destroy(0.5f);
        // Half a second is 30 frames; the frame on either side leaves room for rounding.
        Frames(29);
        Assert.True(spark.IsAlive);
        Frames(2);
        Assert.False(spark.IsAlive);
    }

    [Fact]
    public void FaultInOneComponentIsLoggedOnceAndStopsNoOther()
    {
        var lines = new List<string>();
        var sink = Log.Sink;
        Log.Sink = (_, line) => lines.Add(line);
        var healthy = new Diary();
        // Throws in each of the three frames, but only one line may be logged.
        World.Add(new SceneObject("Broken clock") { new Diary { During = (_, what) => { if (what == "frame") throw new FormatException("tick"); } } });
        World.Add(new SceneObject("B") { healthy });
        Frames(3);
        Log.Sink = sink;
        Assert.Equal(3, healthy.book.Count(what => what == "frame"));
        Assert.Contains("Broken clock", Assert.Single(lines));
    }

    [Fact]
    public void FlagChangedDuringAPassCountsAtOnce()
    {
        var second = new Diary();
        // This object's turn comes before the second's, so the switch must count within the same
        // pass.
        World.Add(new SceneObject("A") { new Diary { During = (_, what) => { if (what == "frame") second.Enabled = false; } } });
        World.Add(new SceneObject("B") { second });
        Frames(1);
        Assert.DoesNotContain("frame", second.book);
    }
}
