/*
 * Wraps one clip and the AudioSource that plays it, for a variation of an effect or a layer of
 * music. Init must run first: it creates the player if there is none and records the original
 * volume. Methods that play or change sound do nothing when the player is missing or gone. The
 * ramps are routines that step once a frame and check again after each wait, as the player can
 * vanish meanwhile.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

public sealed partial class AudioManagerComponent
{
    /// <summary>One variation of a sound, or one layer of the music.</summary>
    public sealed class Source
    {
        public Sound? clip;
        public float volume = 1;
        /// <summary>Where it is mixed; without one, where the component's channel says.</summary>
        public MixerGroup? mixerGroup;

        public AudioSource? audio;
        /// <summary>
        /// Taken once in Init; the end of an attenuation and of a fade out both return to it.
        /// </summary>
        public float originalVolume;
        public bool isFadedOut;

        public Source()
        {
        }

        public Source(Sound clip) => this.clip = clip;

        public Source(Noise tune)
            : this(tune.Takes("tune")[0]) => volume = tune.Volume;

        /// <summary>Lets it sound from this object, also under the pause menu.</summary>
        public void Init(SceneObject place, MixerGroup defaultGroup)
        {
            if (!audio.IsAlive && clip is not null)
            {
                // Starts without a place in the scene; FollowObject gives it one.
                audio = new() { Clip = clip, Volume = volume, HasPlace = false };
                place.Add(audio);
            }
            // Without a clip there is nothing to set up, and SoundGroup.Init then drops this
            // source.
            if (!IsUsable)
                return;
            // A group already set on the player wins, then this source's own, then the default.
            audio.Group ??= mixerGroup ?? defaultGroup;
            audio.IgnoresPause = true;
            originalVolume = audio.Volume;
        }

        /// <summary>
        /// Tells the compiler that audio is not null after a true result, so callers need no check
        /// of their own.
        /// </summary>
        [MemberNotNullWhen(true, nameof(audio))]
        private bool IsUsable => audio is { Clip: not null } && audio.IsAlive;

        public void Play()
        {
            if (!IsUsable)
                return;
            LogPlaying(audio.Name, variation: true);
            audio.PlayOneShot();
        }

        public void PlayLooped()
        {
            if (!IsUsable)
                return;
            LogPlaying(audio.Name, variation: true);
            audio.Loop = true;
            audio.Play();
        }

        public void Stop()
        {
            if (!IsUsable)
                return;
            // Undoes the loop flag that PlayLooped sets.
            audio.Loop = false;
            audio.Stop();
        }

        public void Pause() => audio?.Pause();

        public void UnPause() => audio?.Resume();

        public bool isPlaying() => IsUsable && audio.IsPlaying;

        public float ClipLength()
        {
            if (IsUsable)
                return audio.Clip!.Length;
            Log.Error("Clip is null");
            return 0;
        }

        public void FollowObject(Vector3 position)
        {
            // A position sent before the sound plays is dropped, not kept for later.
            if (!Mixer.IsHeard || !isPlaying())
                return;
            audio!.HasPlace = true;
            audio.Transform.Position = position;
        }

        public void OnAttenuate(bool attenuating, float endVolume)
        {
            if (IsUsable)
                audio.Volume = attenuating ? endVolume : originalVolume;
        }

        public IEnumerator<Wait> change_pitch_cr(float end, float time)
        {
            // Each step starts from the current pitch, not the first one, so the change runs ahead
            // of a straight line: from 1 to 0 over 1 s in quarter steps it goes 1, 0.75, 0.375,
            // 0.09. The line after the loop sets the exact end. A time of 0 skips the loop, and
            // with it the division.
            for (var t = 0f; t < time && IsUsable; t += Clock.Delta)
            {
                audio.Pitch = float.Lerp(audio.Pitch, end, t / time);
                yield return Wait.Frame;
            }
            if (IsUsable)
                audio.Pitch = end;
        }

        public IEnumerator<Wait> change_volume_sfx(float end, float time)
        {
            for (var t = 0f; t < time && IsUsable; t += Clock.Delta)
            {
                audio.Volume = float.Lerp(audio.Volume, end, t / time);
                yield return Wait.Frame;
            }
            if (!IsUsable)
                yield break;
            audio.Volume = end;
            // Only a fade to exactly 0 also stops the sound.
            if (end == 0)
                Stop();
        }

        /// <summary>Out, it ends stopped, with its own volume back in place; in, it begins anew and rises to that.</summary>
        public IEnumerator<Wait> change_volume_cr(float endVolume, float time, bool onFadeOut)
        {
            isFadedOut = onFadeOut;
            if (IsUsable)
            {
                // Fading in rises from 0 to the player's present volume, so endVolume counts only
                // on the way out.
                var (start, end) = onFadeOut ? (audio.Volume, endVolume) : (0, audio.Volume);
                if (!onFadeOut)
                    audio.Play();
                for (var t = 0f; t < time && IsUsable; t += Clock.Delta)
                {
                    audio.Volume = float.Lerp(start, end, t / time);
                    yield return Wait.Frame;
                }
                if (onFadeOut)
                {
                    // Stop comes before the volume is restored, or the music would be heard at
                    // full strength for a moment.
                    audio.Stop();
                    audio.Volume = originalVolume;
                    isFadedOut = true;
                }
                else
                {
                    audio.Volume = end;
                }
            }
            yield return Wait.Frame;
        }

        /// <summary>Lets the pitch waver between bounds, phase by phase, as a worn record does. It steps once a frame.</summary>
        public IEnumerator<Wait> warble_pitch_cr(float[] minValue, float[] maxValue, float[] incrementAmount, float[] playTime)
        {
            var decreasing = Rand.Bool();
            // One phase per entry of minValue; the other three arrays need at least as many
            // entries, or indexing them throws.
            for (var i = 0; i < minValue.Length && IsUsable; i++)
            {
                for (var t = 0f; t < playTime[i] && IsUsable;)
                {
                    t += BrimbleTime.Delta;
                    // The bound is tested before the step, so the pitch can pass it by less than
                    // one step: from 1 with a minimum of 0.9 and steps of 0.04 it falls to 0.88.
                    // The next frame only turns the direction round.
                    if (decreasing ? audio.Pitch > minValue[i] : audio.Pitch < maxValue[i])
                        audio.Pitch += decreasing ? -incrementAmount[i] : incrementAmount[i];
                    else
                        decreasing = !decreasing;
                    yield return Wait.Frame;
                }
                yield return Wait.Frame;
            }
            // Ends at normal pitch, whatever it was before the warble.
            if (IsUsable)
                audio.Pitch = 1;
        }
    }
}
