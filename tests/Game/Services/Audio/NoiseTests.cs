/*
 * Finds the game's sounds by reflection, in static fields of type Dictionary<string, Noise>, and
 * records each one. A recording must pass a floor of loudness, and the volume must stay within
 * that of the knockout announcement.
 */
using System.Reflection;

namespace Game.Tests;

public sealed class NoiseTests
{
    public static readonly KeyValuePair<string, Noise>[] Written = [.. typeof(AudioManager).Assembly.GetTypes()
        .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(static field => field.FieldType == typeof(Dictionary<string, Noise>))
        .SelectMany(static field => (Dictionary<string, Noise>)field.GetValue(null)!)];

    [Fact]
    public void EverySoundCanBeHeardAndNoneIsLouderThanTheKnockout()
    {
        var most = Written.First(static sound => sound.Key == "level_announcer_knockout").Value.Volume;
        // Level is in decibels, so this turns it into a factor on amplitude: -6 would give about
        // 0.5.
        var fight = MathF.Pow(10, AudioManagerMixer.GetGroups().levelSfx.Level / 20);
        Parallel.ForEach(Written, sound =>
        {
            var isTurnedDown = PlayerSounds.All.ContainsKey(sound.Key) || PlaneSounds.All.ContainsKey(sound.Key);
            Assert.True(Loudness.Loudest(sound.Value.Record(0)) > -26, sound.Key);
            Assert.True(sound.Value.Volume * (isTurnedDown ? fight : 1) <= most, sound.Key);
        });
    }
}
