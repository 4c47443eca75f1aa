namespace Game;

public sealed partial class AudioManagerComponent
{
    /// <summary>One named sound in any number of variations, so that it can be heard often.</summary>
    public sealed class SoundGroup
    {
        public List<Source> sources = [];
        public Sfx trigger;
        /// <summary>Without one, the trigger's name.</summary>
        public string key = "";
        public Transform? emissionTransform;

        /// <summary>On the first visit to a level it loops in the playlist's place; in the rotation it is skipped.</summary>
        public bool overridePlaylist;
        /// <summary>Played only when asked for, never in the rotation.</summary>
        public bool activatedManually;
        /// <summary>On the first visit the rotation begins here.</summary>
        public bool playFirst;
        public bool isFadedOut;

        /// <summary>The last that was asked for; two at once would pull it to and fro.</summary>
        public Routine? fade;

        private int? begunInFrame;

        public SoundGroup()
        {
        }

        public SoundGroup(string key, params IEnumerable<Sound> variations)
        {
            this.key = key;
            sources.AddRange(variations.Select(static clip => new Source(clip)));
        }

        public SoundGroup(string key, Noise noise)
            : this(key, noise.Takes(key)) => sources.ForEach(source => source.volume = noise.Volume);

        public void Init(SceneObject owner, MixerGroup mixerGroup)
        {
            key = (key == "" ? trigger.ToString() : key).ToLowerInvariant();
            // An object of its own, so that it can follow others.
            var place = new SceneObject(key);
            owner.Add(place);
            foreach (var source in sources)
                source.Init(place, mixerGroup);
            sources.RemoveAll(static source => !source.audio.IsAlive);
        }

        public Source? GetSource() => sources.Count > 0 ? sources[Chance.Int(0, sources.Count)] : null;

        /// <summary>Once a frame at most: five that burst together would be one bang, five times as strong.</summary>
        public void Play()
        {
            if (GetSource() is { } source && begunInFrame != Clock.Frame)
                source.Play();
            begunInFrame = Clock.Frame;
        }

        public void PlayLoop() => GetSource()?.PlayLooped();

        public void Stop()
        {
            sources.ForEach(static source => source.Stop());
            begunInFrame = null;
        }

        public void Pause() => sources.ForEach(static source => source.Pause());

        public void Unpause() => sources.ForEach(static source => source.UnPause());

        public bool CheckIfPlaying() => sources.Exists(static source => source.isPlaying());

        public void FollowObject(Vector3 position)
        {
            foreach (var source in sources)
                source.FollowObject(position);
        }

        public void OnAttenuate(bool attenuating, float endVolume)
        {
            foreach (var source in sources)
                source.OnAttenuate(attenuating, endVolume);
        }

        public float ClipLength() => sources.Select(static source => source.ClipLength()).LastOrDefault();

        /// <summary>One variation after the other, as all ramps of a group.</summary>
        public IEnumerator<Wait> change_pitch_sfx(float end, float time)
        {
            foreach (var source in sources)
            {
                for (var ramp = source.change_pitch_cr(end, time); ramp.MoveNext();)
                    yield return ramp.Current;
                yield return Wait.Frame;
            }
        }

        public IEnumerator<Wait> change_volume_sfx(float end, float time)
        {
            foreach (var source in sources)
            {
                for (var ramp = source.change_volume_sfx(end, time); ramp.MoveNext();)
                    yield return ramp.Current;
                yield return Wait.Frame;
            }
        }

        public IEnumerator<Wait> change_volume_cr(float endVolume, float time, bool onFadeOut)
        {
            foreach (var source in sources)
            {
                isFadedOut = onFadeOut;
                for (var ramp = source.change_volume_cr(endVolume, time, onFadeOut); ramp.MoveNext();)
                    yield return ramp.Current;
                isFadedOut |= onFadeOut;
            }
        }
    }
}
