/*
 * Times the tumbler's attack against its animation. attack_cr waits for a turn, triggers the
 * wind-up, holds the warning and lets it go with Continue; the Attack clip then calls EnableSpray,
 * which starts the jet on an animator of its own. The state names awaited here must match those in
 * VizePalaceBoozePuppets.
 */
namespace Game;

/// <summary>He folds his coaster into a funnel, fills his cheeks and squirts: a jet at the height of a chest.</summary>
public sealed class VizePalaceBoozeLevelTumbler : VizePalaceBoozeLevelBossBase
{
    public Animator spray = null!;

    private LevelProperties.VizePalaceBooze.Tumbler tuning => properties.CurrentState.tumbler;

    public override void LevelInit(LevelProperties.VizePalaceBooze properties)
    {
        base.LevelInit(properties);
        Fill(tuning.tumblerHP);
        PlayHere("booze_tumbler_intro");
    }

    public void EnableSpray()
    {
        PlayHere("booze_tumbler_attack_spray");
        spray.Play("Attack_Spray");
    }

    protected override IEnumerator<Wait> attack_cr()
    {
        var delays = PatternCursor.AtRandom(tuning.beamDelayString);
        while (true)
        {
            yield return WaitForTurn(delays.Next().Number);
            animator!.SetTrigger("OnAttack");
            yield return WaitForEndOf("Attack_Start");
            // The Warning state loops until Continue is set, so this wait decides how long the
            // player has to get clear.
            yield return WaitFor(tuning.beamWarningDuration);
            animator.SetTrigger("Continue");
            yield return WaitForState("Attack");
            PlayHere("booze_tumbler_attack");
            yield return WaitForEndOf("Attack");
            yield return Wait.Frame;
        }
    }
}
