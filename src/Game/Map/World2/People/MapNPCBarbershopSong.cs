namespace Game;

/// <summary>The quartet's thanks. The map holds still until they have finished, or somebody presses a button.</summary>
public sealed class MapNPCBarbershopSong : MapNPC
{
    public const string Sing = "QuartetSing", Song = "mus_barbershop";

    private const float FadeTime = 0.5f, DeafTime = 0.5f, Stagger = 1 / 12f;

    public Animator[] barbershopAnimators = [];

    private BrimbleInput.AnyPlayerInput input = null!;
    private Routine? songRoutine;

    // The press that ended the last line must not end the song
    private bool delay;

    protected override void WhenStarted() => input = new();

    protected override void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message != Sing)
            return;
        songRoutine?.Stop();
        songRoutine = StartRoutine(sing_cr());
    }

    protected override void EachFrame()
    {
        if (!delay || (AudioManager.CheckIfPlaying(Song) && !input.GetAnyButtonDown()))
            return;
        songRoutine!.Stop();
        delay = false;
        AudioManager.Stop(Song);
        StartRoutine(end_cr());
    }

    private IEnumerator<Wait> sing_cr()
    {
        AudioManager.FadeBGMVolume(0, FadeTime, fadeOut: true);
        AudioManager.Play(Song);

        // The talk lets go of the map first.
        yield return Wait.Frame;
        Map.Current!.CurrentState = Map.State.Event;
        foreach (var walker in Map.Current.players)
            walker?.Disable();
        foreach (var singer in barbershopAnimators)
            singer.SetTrigger("sing");
        yield return WaitFor(DeafTime);

        delay = true;
        foreach (var (pose, cue) in new[] { (QuartetPuppet.Breath, "trans"), (QuartetPuppet.Chord, "blink") })
        {
            while (!barbershopAnimators[^1].IsIn(pose))
                yield return Wait.Frame;
            foreach (var singer in barbershopAnimators)
            {
                singer.SetTrigger(cue);
                yield return Wait.Seconds(Stagger);
            }
        }
    }

    private IEnumerator<Wait> end_cr()
    {
        foreach (var singer in barbershopAnimators)
            singer.SetTrigger("endsong");

        // Until the fade has let go of the music, and the button that skipped can no longer open the pause.
        yield return WaitFor(Stagger);
        AudioManager.FadeBGMVolume(1, FadeTime, fadeOut: false);
        Map.Current!.CurrentState = Map.State.Ready;
        foreach (var walker in Map.Current.players)
            walker?.Enable();
    }
}
