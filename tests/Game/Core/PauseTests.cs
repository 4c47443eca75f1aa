/*
 * Tests pausing and the clocks that depend on it. PauseManager and BrimbleTime are static, so a
 * test that pauses has to unpause before it ends, or the next would start in a standstill. Actor
 * notes whether it was still enabled when OnPause reached it.
 */
namespace Game.Tests;

public sealed class PauseTests : StageTest
{
    [Fact]
    public void Pauses_do_not_nest_and_bring_back_what_was_on()
    {
        var on = Place(new Actor());
        var off = Place(new Actor { Enabled = false });
        PauseManager.Pause();
        // The second call must neither need a second Unpause nor forget that the actor was on
        // before the first.
        PauseManager.Pause();
        // OnPause is called before the component is switched off.
        Assert.True(on.SawItselfEnabled);
        Assert.False(on.Enabled);
        Assert.True(BrimbleTime.IsPaused());
        // Whoever arrives during the pause is not switched off by it.
        var late = Place(new Actor());
        Assert.True(late.Enabled);
        PauseManager.Unpause();
        Assert.True(on.Enabled && late.Enabled);
        // Unpausing turns on only what the pause had turned off.
        Assert.False(off.Enabled);
        Assert.Equal(1, BrimbleTime.GlobalSpeed);
    }

    [Fact]
    public void Game_time_stands_still_and_engine_time_goes_on()
    {
        var actor = Place(new Actor());
        // Half a second is 30 frames: 15 before the pause and 14 after it make 29, not yet enough,
        // and two more complete it. The 100 paused frames don't count.
        var wait = BrimbleTime.WaitForSeconds(actor, 0.5f);
        Frames(15);
        PauseManager.Pause();
        Frames(100);
        Assert.Equal((0f, 0f, 0f), ((float)BrimbleTime.Delta, BrimbleTime.Delta[BrimbleTime.Layer.Enemy], BrimbleTime.FixedDelta));
        Assert.Equal(Clock.StepDelta, BrimbleTime.GlobalDelta);
        Assert.False(wait.HasEnded);
        PauseManager.Unpause();
        Frames(14);
        Assert.False(wait.HasEnded);
        Frames(2);
        Assert.True(wait.HasEnded);
    }

    [Fact]
    public void Layers_slow_their_own_and_animations_follow()
    {
        var animator = new Animator(new AnimatorScript("Frog") { { "Idle" } });
        var helper = new AnimationHelper { Speed = 2, Layer = BrimbleTime.Layer.Enemy };
        World.Add(new SceneObject("Frog") { animator, helper });
        BrimbleTime.SetLayerSpeed(BrimbleTime.Layer.Enemy, 0.5f);
        // The helper's speed of 2 times the layer's 0.5 gives 1.
        Assert.Equal(1, animator.Speed);
        // The default delta is not touched by the enemy layer's speed.
        Assert.Equal(Clock.StepDelta, BrimbleTime.Delta, 6);
        PauseManager.Pause();
        Assert.Equal(0, animator.Speed);
        // Without the global factor, which is 0 in the pause, the layer's half speed still applies
        // and the result is 1 again.
        helper.IgnoreGlobal = true;
        Assert.Equal(1, animator.Speed);
        PauseManager.Unpause();
    }

    private sealed class Actor : AbstractPausableComponent
    {
        public bool SawItselfEnabled { get; private set; }

        public override void OnPause() => SawItselfEnabled = Enabled;
    }
}
