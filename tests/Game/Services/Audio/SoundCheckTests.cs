/*
 * Checks sound keys against sounds, for the whole game and for a single stage. For the game,
 * SoundCheck gathers the keys that each type plays, and these are compared with the dictionaries
 * that reflection finds in static fields. For a stage, it starts from components and reports the
 * keys that no placed AudioManagerComponent holds.
 */
using System.Reflection;

namespace Game.Tests;

public sealed class SoundCheckTests : StageTest
{
    private static readonly KeyValuePair<string, Noise>[] Written = [.. typeof(AudioManager).Assembly.GetTypes()
        .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(static field => field.FieldType == typeof(Dictionary<string, Noise>))
        .SelectMany(static field => (Dictionary<string, Noise>)field.GetValue(null)!)];

    [Fact]
    public void EveryKeyThatIsPlayedHasASound()
    {
        var played = typeof(AudioManager).Assembly.GetTypes().SelectMany(SoundCheck.KeysPlayedBy).ToHashSet();
        // The expected subset comes first. Without these known keys, a search that found nothing
        // would pass the next assertion.
        Assert.Superset(new HashSet<string> { "player_jump", "level_announcer_ready", "slime_big_punch_voice", "player_revive" }, played);
        Assert.Empty(played.Except(Written.Select(static sound => sound.Key), StringComparer.OrdinalIgnoreCase));
    }

    [Fact]
    public void EverySoundCanBeHeardAndNoneIsLouderThanTheKnockout()
    {
        var most = Written.First(static sound => sound.Key == "level_announcer_knockout").Value.Volume;
        var fight = MathF.Pow(10, AudioManagerMixer.GetGroups().levelSfx.Level / 20);
        Parallel.ForEach(Written, sound =>
        {
            var isTurnedDown = PlayerSounds.All.ContainsKey(sound.Key) || PlaneSounds.All.ContainsKey(sound.Key);
            Assert.True(Loudness.Loudest(sound.Value.Record(0)) > -26, sound.Key);
            Assert.True(sound.Value.Volume * (isTurnedDown ? fight : 1) <= most, sound.Key);
        });
    }

    [Fact]
    public void AStageIsToldWhichSoundsItLacks()
    {
        // Drummer sits only in a template that Holder refers to, so the search has to follow
        // fields to objects that aren't placed.
        var template = new SceneObject("Template") { new Drummer() };
        var holder = Place(new Holder { template = template });
        var missing = SoundCheck.FindMissing([holder]).OrderBy(static missing => missing.Key);
        // Keys are reported in lower case: "Cymbal" comes back as "cymbal". Sorting by key fixes
        // the order.
        Assert.Equal([(typeof(Drummer), "cymbal"), (typeof(Drummer), "player_parry")], missing);

        Place(new AudioManagerComponent { sounds = { new("Cymbal", Noise.Pop()), new("player_parry", Noise.Pop()) } });
        Assert.Empty(SoundCheck.FindMissing(World.FindAll<Component>()));
    }

    private sealed class Holder : Component
    {
        public SceneObject? template;
    }

    private sealed class Drummer : Component
    {
        /// <summary>
        /// The test doesn't call Play: both keys, a literal and an Sfx value, have to be found in
        /// its code.
        /// </summary>
        public static IEnumerator<Wait> Play()
        {
            yield return Wait.Frame;
            AudioManager.Play("Cymbal");
            AudioManager.Play(Sfx.Player_Parry);
        }
    }
}
