namespace Game;

/// <summary>Notes beside a state of an animator that need no operation on the actor, so many seconds into the state.</summary>
public static class Cues
{
    /// <summary>The sound follows the animator's object.</summary>
    public static Cue SoundAt(float seconds, string key) => StateNote.At<Animator>(seconds, animator =>
    {
        AudioManager.Play(key);
        AudioManager.FollowObject(key, animator.Transform);
    });

    /// <summary>In a loop's first round only: a long noise begun in every round would pile up.</summary>
    public static Cue SoundOnEntry(string key) => StateNote.At<Animator>(0, animator =>
    {
        if (animator.GetState().NormalisedTime >= 1)
            return;
        AudioManager.Play(key);
        AudioManager.FollowObject(key, animator.Transform);
    });

    /// <summary>It ends with the animator's object, if nothing stops it before.</summary>
    public static Cue LoopAt(float seconds, string key) =>
        StateNote.At<Animator>(seconds, animator => SoundLoops.Of(animator.SceneObject).Play(key, animator.Transform));

    public static Cue StopLoopAt(float seconds, string key) =>
        StateNote.At<Animator>(seconds, animator => animator.Get<SoundLoops>()?.Stop(key));

    public static Cue ShakeAt(float seconds, float amount, float time) =>
        StateNote.At<Animator>(seconds, _ => BrimbleLevelCamera.Current?.Shake(amount, time));

    /// <summary>For the last clip of something that has no more to do.</summary>
    public static Cue GoneAtEnd() => StateNote.AtEnd<Animator>(static animator => animator.SceneObject.Destroy());
}
