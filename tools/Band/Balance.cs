using Game;
using Game.Tests;
using Stage;

namespace Band;

/// <summary>
/// A fight played twice, once without its effects and once without its music: how long the one covers the other where the clarinet plays.
/// </summary>
internal static class Balance
{
    /// <summary>As long as a short note.</summary>
    private const float Moment = .05f;
    private const float Lowest = 400, Highest = 1300;
    /// <summary>By so many decibels more, a tune isn't only covered but gone.</summary>
    private const float Buried = 6;

    private static readonly Dictionary<string, float> Strengths = [];

    /// <param name="words">The scene, and the options with which Film takes it too.</param>
    public static string Weigh(string[] words)
    {
        Playbill.Post();
        var casting = Casting.Of(Playbill.Find(words[0]));
        for (var i = 1; i < words.Length; i++)
            casting = casting.With(words[i], () => words[++i]) ?? throw new FormatException($"there is no option {words[i]}");

        var blame = new Dictionary<string, float>();
        var music = Hear(casting, () => AudioManager.sfxOptionsVolume = AudioManager.VOLUME_MIN);
        var effects = Hear(casting, () =>
        {
            AudioManager.bgmOptionsVolume = AudioManager.VOLUME_MIN;
            foreach (var source in World.FindAll<AudioSource>().Where(source => source.IsPlaying))
                blame[source.SceneObject.Name] = blame.GetValueOrDefault(source.SceneObject.Name) + StrengthOf(source);
        });
        var leads = music.Zip(effects, (tune, noise) => Ear.Decibels(noise) - Ear.Decibels(tune)).ToArray();
        var all = blame.Values.Sum();
        var loudest = blame.OrderByDescending(sound => sound.Value).Take(6).Select(sound => $"{sound.Key} {sound.Value / all:P0}");
        return $"{casting.SceneName.Replace("scene_level_", ""),-22} effects cover the music for {Share(0):P0} of {leads.Length * Moment:0} s, "
            + $"bury it for {Share(Buried):P0}; most by {string.Join(", ", loudest)}";

        float Share(float decibels) => (float)leads.Count(lead => lead > decibels) / leads.Length;
    }

    /// <summary>How strong each moment of the fight is between the two pitches.</summary>
    private static List<float> Hear(Casting casting, Action eachFrame)
    {
        using var play = new Game.Tests.Performance(casting);
        // The last fight's end may have left the desk as loading scenes have it, with the effects turned down.
        AudioManager.mixer.Blend([AudioManager.mixer.Find(nameof(AudioManager.Snapshots.Unpaused))!], [1], 0);
        var moments = new List<float>();
        var (power, count) = (0d, 0);
        Resonance low = new(), high = new(), steeper = new(), steepest = new();
        Mixer.Recorder = samples =>
        {
            if (Level.Current is not { Started: true } || play.IsOver)
                return;
            for (var i = 0; i < samples.Length; i += 2)
            {
                var x = low.High(high.Low((samples[i] + samples[i + 1]) / 2, Highest), Lowest);
                x = steeper.High(steepest.Low(x, Highest), Lowest);
                power += x * x;
                if (++count < Moment * Noise.Rate)
                    continue;
                moments.Add((float)Math.Sqrt(power / count));
                (power, count) = (0, 0);
            }
        };
        try
        {
            play.PlayToEnd(eachFrame);
        }
        finally
        {
            Mixer.Recorder = null;
        }
        return moments;
    }

    private static float StrengthOf(AudioSource source)
    {
        var name = source.SceneObject.Name;
        if (!Strengths.TryGetValue(name, out var strength) && Noises.All.TryGetValue(name, out var noise))
        {
            Resonance low = new(), high = new();
            strength = noise.Record(0).Average(x => MathF.Pow(low.High(high.Low(x, Highest), Lowest), 2));
            Strengths.Add(name, strength);
        }
        return strength * source.Volume * source.Volume;
    }
}
