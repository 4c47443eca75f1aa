/*
 * Checks what a pause stops and what it leaves running. PauseManager is driven by Pause and
 * Unpause, or by Hold and LetGo with an object that stands for whoever asks. The tests then look
 * at components, clocks, sounds and animators, and end with the pause lifted.
 */
namespace Game.Tests;

public sealed class PauseTests : StageTest
{
    [Fact]
    public void PausesDoNotNestAndBringBackWhatWasOn()
    {
        var on = Place(new Actor());
        var off = Place(new Actor { Enabled = false });
        PauseManager.Pause();
        PauseManager.Pause();
        // OnPause has to run before the component is switched off; the other way round it would
        // have seen itself disabled.
        Assert.True(on.SawItselfEnabled);
        Assert.False(on.Enabled);
        Assert.True(BrimbleTime.IsPaused());
        // Whoever arrives during a pause is not switched off by it.
        var late = Place(new Actor());
        Assert.True(late.Enabled);
        // One Unpause undoes both pauses. It wakes only what the pause put to sleep, so the actor
        // that was off before stays off.
        PauseManager.Unpause();
        Assert.True(on.Enabled && late.Enabled);
        Assert.False(off.Enabled);
        Assert.Equal(1, BrimbleTime.GlobalSpeed);
    }

    [Fact]
    public void GameTimeStandsStillAndEngineTimeGoesOn()
    {
        var actor = Place(new Actor());
        var wait = BrimbleTime.WaitForSeconds(actor, 0.5f);
        Frames(15);
        PauseManager.Pause();
        Frames(100);
        Assert.Equal((0f, 0f, 0f), ((float)BrimbleTime.Delta, BrimbleTime.Delta[BrimbleTime.Layer.Enemy], BrimbleTime.FixedDelta));
        Assert.Equal(Clock.Delta, BrimbleTime.GlobalDelta);
        Assert.False(wait.HasEnded);
        PauseManager.Unpause();
        // The 15 frames before the pause and these 14 make 29, just short of half a second at 60
        // frames a second. Two more pass it, so the 100 paused frames did not count.
        Frames(14);
        Assert.False(wait.HasEnded);
        Frames(2);
        Assert.True(wait.HasEnded);
    }

    /// <summary>Behind a message, and behind the menu that is still open when the message has gone.</summary>
    [Fact]
    public void NoisesRestUntilTheLastWhoWantsSilenceLetsGo()
    {
        var laser = new Sound("laser", static () => new float[Mixer.Rate]);
        World.Add(new("Noises") { new AudioManagerComponent { sounds = { new("laser", laser) } } });
        AudioManager.PlayLoop("laser");
        var (menu, message, knockout) = (new object(), new object(), new object());
        // A hold without inSilence leaves the loop sounding; only the two silent ones below stop
        // it.
        PauseManager.Hold(knockout);
        Assert.True(AudioManager.CheckIfPlaying("laser"));
        PauseManager.Hold(menu, inSilence: true);
        PauseManager.Hold(message, inSilence: true);
        PauseManager.LetGo(message);
        Assert.False(AudioManager.CheckIfPlaying("laser"));
        PauseManager.LetGo(menu);
        Assert.True(AudioManager.CheckIfPlaying("laser"));
        PauseManager.LetGo(knockout);
    }

    [Fact]
    public void LayersSlowTheirOwnAndAnimationsFollow()
    {
        var animator = new Animator(new AnimatorScript("Frog") { { "Idle" } });
        var helper = new AnimationHelper { Speed = 2, Layer = BrimbleTime.Layer.Enemy };
        World.Add(new SceneObject("Frog") { animator, helper });
        BrimbleTime.SetLayerSpeed(BrimbleTime.Layer.Enemy, 0.5f);
        // The helper's 2 times the layer's 0.5 makes 1, while the general Delta keeps its full
        // length.
        Assert.Equal(1, animator.Speed);
        Assert.Equal(Clock.Delta, BrimbleTime.Delta, 6);
        PauseManager.Pause();
        Assert.Equal(0, animator.Speed);
        // Ignoring the global speed lifts only the pause: the layer still halves the 2, and the
        // animator follows without a frame in between.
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
