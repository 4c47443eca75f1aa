/*
 * Tests the helpers that AbstractSceneComponent gives its heirs: callbacks delayed by frames,
 * tweens, and copies of templates. An empty Prop, placed anew for each test, is enough to call
 * them on.
 */
using static Game.EaseUtils;

namespace Game.Tests;

public sealed class SceneComponentTests : StageTest
{
    private readonly Prop prop;

    public SceneComponentTests() => prop = Place(new Prop());

    /// <summary>
    /// Zero and negative delays call back within the same frame.
    /// </summary>
    [Theory]
    [InlineData(-3, 0)]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    public void DelayedCallbackCountsFramesAlsoWhilePaused(int frames, int calledAfter)
    {
        // Stays -1 if the callback never comes, which no row expects.
        var called = -1;
        PauseManager.Pause();
        var start = Clock.Frame;
        prop.FrameDelayedCallback(() => called = Clock.Frame - start, frames);
        Frames(4);
        PauseManager.Unpause();
        Assert.Equal(calledAfter, called);
    }

    [Fact]
    public void TweenShowsItsStartAndReachesItsEndExactly()
    {
        var seen = new List<float>();
        prop.TweenValue(0, 10, 1, EaseType.linear, seen.Add);
        Frames(70);
        // A one-second tween has 60 steps, so every fifteenth value is a quarter of the way, and
        // the first is the start itself.
        Assert.Equal([0, 2.5f, 5, 7.5f, 10], seen.Where((_, frame) => frame % 15 == 0).Select(value => MathF.Round(value, 3)));
        Assert.Equal(10, seen[^1]);
    }

    [Fact]
    public void TweenWithoutTimeIsAtItsEndAtOnceAndEndsAFrameLater()
    {
        var progress = 0f;
        prop.transform.Position = new(1, 2, 5);
        // With no duration the end is set during the call, and exactly, although easeOutBack
        // overshoots on its way. The two-part target also resets the depth from 5 to 0.
        var tween = prop.TweenPosition(new(3, 4), new(5, 6), 0, EaseType.easeOutBack, value => progress = value);
        Assert.Equal(new(5, 6, 0), prop.transform.Position);
        Assert.Equal(1, progress);
        // The tween still needs a frame to finish, so code waiting for it goes on one frame later.
        Assert.False(tween.HasEnded);
        Frames(1);
        Assert.True(tween.HasEnded);
    }

    [Fact]
    public void CopyOfATemplateLosesEveryMarkOfItsMaking()
    {
        // Both "(Clone)" endings go, and the copying adds no new one.
        var copy = new SceneObject("Card(Clone)(Clone)") { new Prop() }.Get<Prop>()!.InstantiateTemplate<Prop>()!;
        Assert.Equal("Card", copy.Name);
    }

    private sealed class Prop : AbstractSceneComponent;
}
