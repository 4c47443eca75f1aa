/*
 * Checks the static AudioManager by itself, with plain handlers in place of components: which key
 * each request passes on, and how the answers of several listeners are joined. The events are
 * static, so handlers must be taken off again or they would hear later tests.
 */
namespace Game.Tests;

public sealed class AudioManagerTests
{
    [Fact]
    public void RequestsReachTheLowerCaseKeyExceptThoseThatBendASound()
    {
        List<string> heard = [];
        AudioManager.OnSfxHandler play = key => heard.Add("play " + key);
        AudioManager.OnTransformHandler follow = (key, _) => heard.Add("follow " + key);
        AudioManager.OnChangeSFXHandler fade = (key, _, _) => heard.Add("fade " + key);
        AudioManager.OnPlayEvent += play;
        AudioManager.OnFollowObject += follow;
        AudioManager.OnSFXFadeVolume += fade;

        AudioManager.Play("Player_Parry");
        AudioManager.Play(Sfx.Player_Parry);
        // This value has no name in the enum, so its number becomes the key.
        AudioManager.Play((Sfx)8);
        AudioManager.FollowObject(["Level_A", "level_b"], null);
        AudioManager.FadeSFXVolume("Player_Parry", 0, 1);

        AudioManager.OnPlayEvent -= play;
        AudioManager.OnFollowObject -= follow;
        AudioManager.OnSFXFadeVolume -= fade;
        AudioManager.Play("late");
        Assert.Equal(["play player_parry", "play player_parry", "play 8", "follow level_a", "follow level_b", "fade Player_Parry"], heard);
    }

    [Fact]
    public void EveryoneIsAskedWhetherASoundPlays()
    {
        Assert.False(AudioManager.CheckIfPlaying("a"));
        var asked = 0;
        // Both handlers count their calls; the comparisons with 0 merely fix the answer, so "yes"
        // depends on the key alone and "no" is false. Two questions to two listeners make four, so
        // a first yes must not end the asking.
        AudioManager.OnCheckIfPlaying yes = key => ++asked > 0 && key == "a", no = _ => ++asked < 0;
        AudioManager.OnCheckEvent += yes;
        AudioManager.OnCheckEvent += no;
        Assert.True(AudioManager.CheckIfPlaying("A"));
        Assert.False(AudioManager.CheckIfPlaying("b"));
        AudioManager.OnCheckEvent -= yes;
        AudioManager.OnCheckEvent -= no;
        Assert.Equal(4, asked);
    }
}
