/*
 * Compares the names written in the game's code with what the game really holds: text keys,
 * sounds, and the states and parameters of animators. Code supplies the names that reach certain
 * methods. Two tests look up text and sound keys for the game as a whole. A third plays each scene
 * briefly, records its cast, scripts and sounds, and then checks each name against the scenes in
 * which its class appears. The last tries the search itself on a small class.
 */
using System.Reflection;

namespace Game.Tests;

/// <summary>A wrong name anywhere in the game is found here, and not by the player who meets the one attack that uses it.</summary>
[PlaysLong]
public sealed class NameTests
{
    private static readonly string[] StateTakers = [nameof(Animator.Play), nameof(Animator.IsIn)];
    private static readonly string[] ParameterTakers =
        ["SetTrigger", "ResetTrigger", "SetBool", "GetBool", "SetInt", "GetInt", "SetFloat", "GetFloat"];

    private static readonly string[] SoundTakers = [nameof(AudioManager.Play), nameof(AudioManager.PlayLoop)];

    /// <summary>
    /// Made on first use and then kept, since it reads all types of the game's assembly and several
    /// tests need it.
    /// </summary>
    private static Literals Code => field ??= new(typeof(Level).Assembly.GetTypes());

    [Fact]
    public void EveryTextKeyIsInATable()
    {
        using var log = new LogListener();
        var keys = Code.HandedTo(typeof(Localization), nameof(Localization.Find), nameof(Localization.Translate)).ToList();
        // Without this, a search that finds nothing would pass as a game without faults.
        Assert.NotEmpty(keys);
        AssertNone(keys.Where(static key => key.Text != "" && Localization.Find(key.Text) is null)
            .Select(static key => $"{key.Owner.Name} shows the text {key.Text}, which no texts.csv has"));
    }

    [Fact]
    public void EveryKeyThatIsPlayedHasASound()
    {
        var keys = Code.HandedTo(typeof(AudioManager), SoundTakers).ToList();
        Assert.Contains(keys, static key => key.Text == nameof(Sfx.Player_Revive));
        var written = NoiseTests.Written.Select(static sound => sound.Key).ToHashSet(StringComparer.OrdinalIgnoreCase);
        AssertNone(keys.Where(key => key.Text != "" && !written.Contains(key.Text))
            .Select(static key => $"{key.Owner.Name} plays {key.Text}, which nobody wrote"));
    }

    /// <summary>Templates count too. What a class names must be in one of the scenes that it plays in.</summary>
    [Fact]
    public void EveryPartStateParameterAndSoundIsInItsScene()
    {
        var faults = new List<string>();
        // The index here is also the index of the scene in Repertoire.Scenes, which Check relies
        // on for its message.
        var stages = new List<(HashSet<Type> Cast, AnimatorScript[] Scripts, HashSet<string> Sounds)>();
        foreach (var scene in Repertoire.Scenes)
        {
            using var play = new Performance(Casting.Of(scene));
            play.Play(0.1f);
            var cast = Wardrobe.Of(World.FindAll<Component>(inactiveToo: true));
            var animators = cast.OfType<Animator>().Where(static animator => animator.IsAlive && animator.Script is not null).ToList();
            animators.ForEach(static animator => animator.Rehearse());
            faults.AddRange(play.Complaints.Select(line => $"{scene}: {line}"));
            stages.Add((
                [.. cast.Select(static component => component.GetType())],
                [.. animators.Select(static animator => animator.Script!).Distinct()],
                cast.OfType<AudioManagerComponent>().SelectMany(static player => player.sounds).Select(static sound => sound.key)
                    .ToHashSet(StringComparer.OrdinalIgnoreCase)));
        }

        Check("state", Code.HandedTo(typeof(Animator), StateTakers),
            (stage, name) => stages[stage].Scripts.Any(script => script.Any(layer => layer.Contains(name))));
        Check("parameter", Code.HandedTo(typeof(Animator), ParameterTakers),
            (stage, name) => stages[stage].Scripts.Any(script => script.Declares(name)));
        Check("sound", Code.HandedTo(typeof(AudioManager), SoundTakers),
            (stage, name) => stages[stage].Sounds.Contains(name));
        AssertNone(faults);

        // A class that is in several scenes needs its name in only one of them, and a class in
        // none is passed over. With a class in scenes 2 and 5 and its state in 5, there is no
        // fault; with the state in neither, the message names scene 2.
        void Check(string kind, IEnumerable<Literals.Literal> names, Func<int, string, bool> has) => faults.AddRange(
            from name in names
            let own = Enumerable.Range(0, stages.Count).Where(stage => stages[stage].Cast.Contains(name.Owner)).ToList()
            where name.Text != "" && own.Count > 0 && !own.Exists(stage => has(stage, name.Text))
            select $"{name.Owner.Name} names the {kind} {name.Text}, which {Repertoire.Scenes[own[0]]} lacks");
    }

    [Fact]
    public void NamesAreFollowedThroughChoicesVerbsAndRoutines()
    {
        // Bodies of routines are compiled into nested classes, so these have to be read along with
        // the types themselves.
        var code = new Literals([.. new[] { typeof(Actor), typeof(AnimatorExtensions) }.SelectMany(static type =>
            type.GetNestedTypes(BindingFlags.NonPublic).Append(type))]);
        // Left and Right come from a choice, Bow passes through a verb, and Leave sits in a
        // variable that outlives a yield. "No state" must be missing, for it goes to a trigger.
        Assert.Equal(["Bow", "Leave", "Left", "Right"],
            code.HandedTo(typeof(Animator), StateTakers).Select(static name => name.Text).Order());
    }

    private static void AssertNone(IEnumerable<string> faults)
    {
        if (string.Join('\n', faults) is not "" and var all)
            Assert.Fail(all);
    }

    /// <summary>
    /// Never run; its compiled code is what the test above reads.
    /// </summary>
    private sealed class Actor : Component
    {
        public IEnumerator<Wait> act_cr(Animator animator, bool left)
        {
            animator.Play(left ? "Left" : "Right", 0, 0.5f);
            animator.SetTrigger("No state");
            var last = "Leave";
            yield return animator.WaitForAnimationToEnd(this, "Bow");
            animator.Play(last);
        }
    }
}
