/*
 * Plays the slime's sounds and switches its question marks. Small and big slime share this class,
 * so LandAudio, PunchAudio and DeathAudio choose by isBig, while the methods named for one size
 * play their sound regardless.
 */
namespace Game;

/// <summary>What its clips call: sounds, and the question marks that spin about a dazed slime.</summary>
public sealed partial class SlimeLevelSlime
{
    public SlimeLevelQuestionMark[] questionMarks = [];

    /// <summary>
    /// While this is set, a repeated punch cue plays neither the blow nor the voice.
    /// </summary>
    private bool BigPunchPlaying;
    private bool deathAudioPlayed;

    public void QuestionMarksOn() => ShowQuestionMarks(true);

    public void QuestionMarksOff() => ShowQuestionMarks(false);

    public void IntroAudio()
    {
        PlayHere("slime_small_intro_anim");
        PlayHere("slime_tiphat");
    }

    public void LandAudio()
    {
        if (isBig)
            BigLandAudio();
        else
            SmallLandAudio();
    }

    public void PunchAudio()
    {
        if (isBig)
            BigPunchAudio();
        else
            SmallStretchPunchAudio();
    }

    /// <summary>
    /// The small slime makes no sound here.
    /// </summary>
    public void DeathAudio()
    {
        if (isBig)
            BigDeathAudio();
    }

    public void BlinkAudio() => AudioManager.Play("slime_blink");

    public void SmallJumpAudio() => AudioManager.Play("slime_small_jump");

    public void SmallLandAudio() => AudioManager.Play("slime_small_land");

    public void SmallStretchPunchAudio() => PlayHere("slime_small_stretch_punch");

    public void SmallTransformAudio() => AudioManager.Play("slime_small_transform");

    public void BigJumpAudio() => AudioManager.Play("slime_big_jump");

    public void BigLandAudio() => AudioManager.Play("slime_big_land");

    public void BoastAudio() => PlayHere("slime_big_boast");

    public void BigPunchAudio()
    {
        if (BigPunchPlaying)
            return;
        BigPunchPlaying = true;
        PlayHere("slime_big_punch");
        PlayHere("slime_big_punch_voice");
    }

    /// <summary>
    /// The flag is set before playing, so a clip that calls this again does not stack a second
    /// death cry on the first.
    /// </summary>
    public void BigDeathAudio()
    {
        if (deathAudioPlayed)
            return;
        deathAudioPlayed = true;
        AudioManager.Play("slime_big_death");
        AudioManager.Play("slime_big_death_voice");
    }

    /// <summary>
    /// A mark can be gone before the others, so each is checked first. The slime's own horizontal
    /// scale is passed on because its sign tells which way it is mirrored.
    /// </summary>
    private void ShowQuestionMarks(bool shown)
    {
        foreach (var mark in questionMarks)
            if (mark.IsAlive)
                mark.Show(shown, transform.LocalScale.X);
    }
}
