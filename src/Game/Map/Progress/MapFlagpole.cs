/*
 * Picks a cloth by the slot's record of the level and shows it on the flag. The base class decides
 * at the start: without a win the flag is hidden, an old win goes straight to idling, and fresh
 * news waits for DoTransition. Look is the suffix of the state and trigger names, so whatever it
 * returns must also stand in Looks.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Grade = Game.LevelScoringData.Grade;

namespace Game;

/// <summary>The flag beside a level that was won; its cloth tells how well.</summary>
public sealed class MapFlagpole : AbstractMapLevelDependentEntity
{
    private static readonly string[] Looks = ["BelowA", "BelowP", "P", "Easy", "NormalBelowA", "NormalA", "Expert", "ExpertS"];
    /// <summary>
    /// Has to stay below Looks: static fields are set in the order they are written, and Write
    /// reads that array.
    /// </summary>
    private static readonly AnimatorScript Script = Write();

    protected override bool ReactToGradeChange => true;

    protected override bool ReactToDifficultyChange => true;

    /// <summary>
    /// The first arm that fits wins. On a platforming level AMinus fails the first two arms and
    /// gives BelowP; elsewhere Normal with AMinus gives NormalA, and Hard with S gives ExpertS.
    /// </summary>
    private string Look => (Level.platformingLevels.Contains(_levels[0]), PlayerData.Data.GetLevelData(_levels[0])) switch
    {
        (true, { grade: < Grade.AMinus }) => "BelowA",
        (true, { grade: Grade.P }) => "P",
        (true, _) => "BelowP",
        (_, { difficultyBeaten: Level.Mode.Normal, grade: var grade }) => grade < Grade.AMinus ? "NormalBelowA" : "NormalA",
        (_, { difficultyBeaten: Level.Mode.Hard, grade: var grade }) => grade < Grade.S ? "Expert" : "ExpertS",
        _ => "Easy",
    };

    internal static SceneObject Template(Levels level = Levels.Slime) => new($"Flag of {level}", scale: Map.Unit)
    {
        new MapFlagpole { _levels = [level] },
        new Puppet("Map/Progress/Art/flag.svg") { SortingLayer = nameof(SpriteLayer.Map) },
        new Animator(Script),
        new AnimationHelper(),
    };

    public override void OnConditionNotMet() => SceneObject.Active = false;

    public override void OnConditionMet()
    {
        // After a first win the flag stays in Down, out of sight, until it is raised; a better
        // result on a level won before shows at once.
        if (Level.PreviouslyWon)
            OnConditionAlreadyMet();
    }

    public override void OnConditionAlreadyMet() => animator!.Play($"Idle{Look}");

    public override void DoTransition()
    {
        CurrentState = Level.PreviouslyWon ? State.Complete : State.Transitioning;
        if (!Level.PreviouslyWon)
            StartRoutine(raise_cr());
    }

    private static AnimatorScript Write()
    {
        var script = new AnimatorScript("Flag", string.Join(' ', Looks.Select(static look => $"Raise{look}")));
        script.Add("Down", Loop(1, Hide("all")), [.. Looks.Select(static look => On($"Raise{look}", $"Raise{look}"))]);
        foreach (var look in Looks)
        {
            var furled = Pose(Move("cloth", 0, -95), Scale("cloth", 0.25, 0.8));
            // The flag shoots up with its cloth furled until 0.25, holds until 0.4 and unfurls by
            // 0.85.
            script.Add($"Raise{look}",
                Once(1.1, Swap("cloth", look), Cut(0, Scale("all", 1, 0), furled), Lunge(0.25, furled), Hold(0.4), Lunge(0.85)),
                On("end", $"Idle{look}"));
            script.Add($"Idle{look}", Loop(1.3, Swap("cloth", look), Sway("cloth", 3), Breathe("cloth", 0.07, times: 2)));
        }

        return script;
    }

    private IEnumerator<Wait> raise_cr()
    {
        animator!.SetTrigger($"Raise{Look}");
        AudioManager.Play("world_map_flag_raise");
        yield return animator.WaitForAnimationToEnd(this, $"Raise{Look}");
        CurrentState = State.Complete;
    }
}
