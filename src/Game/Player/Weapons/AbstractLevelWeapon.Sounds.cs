/*
 * Chooses between the two players' versions of a weapon sound and turns sounds down to QuietVolume
 * when both players are firing. FollowWithSound raises a flag shared by all weapons on each frame
 * that one is switched on, and EndBasic lowers it; the attenuation methods only read it.
 */
namespace Game;

/// <summary>Each player's weapons sound a little different, and two that fire together don't drown the fight.</summary>
public abstract partial class AbstractLevelWeapon
{
    private const float QuietVolume = 0.1f;

    /// <summary>
    /// Null until the first loop is started, and kept after the loop stops, which is why
    /// FollowWithSound also asks whether it is playing.
    /// </summary>
    private string? WeaponSound;

    /// <summary>Some weapon has fired since any last stopped.</summary>
    private static bool ONE_PLAYER_FIRING { get; set; }

    private bool IsFirstPlayer => player.id == PlayerId.PlayerOne;

    private static bool AreTwo => PlayerManager.GetPlayer(PlayerId.PlayerTwo) is not null;

    protected virtual void BasicSoundOneShot(string soundP1, string soundP2) => PlayHere(IsFirstPlayer ? soundP1 : soundP2);

    protected virtual void BeginBasicCheckAttenuation(string soundP1, string soundP2)
    {
        if (AreTwo)
            AudioManager.Attenuation(IsFirstPlayer ? soundP1 : soundP2, ONE_PLAYER_FIRING, QuietVolume);
    }

    protected virtual void EndBasicCheckAttenuation(string soundP1, string soundP2)
    {
        if (!AreTwo)
            return;
        // The partner's sound follows the shared flag, while the player's own is always released.
        AudioManager.Attenuation(IsFirstPlayer ? soundP2 : soundP1, ONE_PLAYER_FIRING, QuietVolume);
        AudioManager.Attenuation(IsFirstPlayer ? soundP1 : soundP2, false, QuietVolume);
    }

    protected virtual void BasicSoundLoop(string loopP1, string loopP2)
    {
        WeaponSound = IsFirstPlayer ? loopP1 : loopP2;
        AudioManager.PlayLoop(WeaponSound);
        AudioManager.Attenuation(WeaponSound, ONE_PLAYER_FIRING, QuietVolume);
    }

    protected virtual void StopLoopSound(string loopP1, string loopP2)
    {
        AudioManager.Stop(IsFirstPlayer ? loopP1 : loopP2);
        // A first player alone has no partner whose loop needs adjusting.
        if (!IsFirstPlayer || AreTwo)
            AudioManager.Attenuation(IsFirstPlayer ? loopP2 : loopP1, ONE_PLAYER_FIRING, QuietVolume);
    }

    private void FollowWithSound()
    {
        // Only ever raises the flag, so an idle weapon cannot wipe out what a firing one has set.
        ONE_PLAYER_FIRING |= isBasicOn || isExOn;
        if (WeaponSound is not null && AudioManager.CheckIfPlaying(WeaponSound))
            emitAudioFromObject.Add(WeaponSound);
    }
}
