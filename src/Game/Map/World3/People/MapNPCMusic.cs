/*
 * Lets the player choose between the band and the piano as map music. MusicianLines asks the
 * question and sends the name of the wanted music as a message. MapNPCMusic receives it, stores
 * the choice in the slot, saves the file and then changes the music in a routine, so that the fade
 * can run over several frames.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A concertina who leads the band. He will send it to tea and leave the maps to the piano.</summary>
public sealed class MapNPCMusic : MapNPC
{
    public const string Piano = "MinimalistMusic", Band = "RegularMusic";

    private const float FadeOutTime = 0.2f, FadeInTime = 0.3f;

    internal static readonly AnimatorScript Script = PegPuppet.Script("Musician",
        [Play("bellows", static (ref bellows, beat) => bellows.Scale.X *= 1 + 0.1f * beat.Wave(2))],
        Once(1.8,
            WindUp(0.4, Scale("bellows", 0.72, 1.08), Squash("body", 0.08), Swap("eyes", "blink"), Swap("mouth", "oh")),
            Lunge(0.8, Scale("bellows", 1.45, 0.92), Move("hand-left", -16, 18), Move("hand-right", 16, 18), PegPuppet.Glad),
            Hold(1.3),
            Settle(1.8)));

    protected override void OnDialogueMessageEvent(string message, string metadata)
    {
        // A message other than these two names must not touch the setting, the save or the music.
        if (message is not (Piano or Band))
            return;
        Slot.pianoAudioEnabled = message == Piano;
        PlayerData.SaveCurrentFile();
        StartRoutine(change_bgm_cr());
    }

    private static IEnumerator<Wait> change_bgm_cr()
    {
        // The wait lasts as long as the fade, so the stop falls on silence. Both stops come before
        // SelectMusic, and the new music is then faded up from 0.
        AudioManager.FadeBGMVolume(0, FadeOutTime, fadeOut: true);
        yield return Wait.Seconds(FadeOutTime);
        AudioManager.StopBGM();
        AudioManager.StopBGMPlaylistManually();
        Map.SelectMusic();
        AudioManager.FadeBGMVolume(1, FadeInTime, fadeOut: false);
    }
}

internal sealed class MusicianLines() : NeighbourLines(Dialogues.Musician_W3, "MusicianHome", "Musician1")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        // Read once, because the message sent below flips the setting while this talk is still
        // running, and the last line must still describe the switch from the old side.
        var isPiano = Slot.pianoAudioEnabled;
        if (!isPiano)
            yield return Say("Musician1");
        yield return Say(isPiano ? "MusicianAtTea" : "Musician2");
        yield return Choose("MusicianKeep", isPiano ? "MusicianBand" : "MusicianPiano");
        // Answer 0 keeps the music as it is; any other answer switches it.
        if (Answer == 0)
        {
            yield return Say("MusicianKept");
            yield break;
        }

        Send(isPiano ? MapNPCMusic.Band : MapNPCMusic.Piano);
        yield return Say(isPiano ? "MusicianToBand" : "MusicianToPiano");
    }
}
