/*
 * Runs the decanter's attack: wait, lift the stopper, then drop a spray from above on one player.
 * Health, dying and the shortened waits come from VizePalaceBoozeLevelBossBase, whose OnLevelIntro
 * starts attack_cr.
 */
namespace Game;

/// <summary>He lifts his stopper and spouts. What went up comes down on a player's head.</summary>
public sealed class VizePalaceBoozeLevelDecanter : VizePalaceBoozeLevelBossBase
{
    /// <summary>It warns, pours and removes itself.</summary>
    public BasicDamageDealingObject sprayTemplate = null!;

    public Transform sprayYRoot = null!;

    private PlayerId nextPlayerTarget = PlayerId.PlayerOne;

    private LevelProperties.VizePalaceBooze.Decanter tuning => properties.CurrentState.decanter;

    public override void LevelInit(LevelProperties.VizePalaceBooze properties)
    {
        base.LevelInit(properties);
        Fill(tuning.decanterHP);
        PlayHere("booze_decanter_intro");
    }

    protected override IEnumerator<Wait> attack_cr()
    {
        var delays = PatternCursor.AtRandom(tuning.attackDelayString);
        while (true)
        {
            // WaitForTurn takes ATTACK_DELAY off the listed delay, so he attacks sooner once
            // another glass has died.
            yield return WaitForTurn(delays.Next().Number);
            animator!.SetTrigger("OnAttack");
            yield return WaitForState("Attack");
            PlayHere("booze_decanter_attack");
            // Turns alternate while there is a second player, and since the field starts at
            // PlayerOne, the first spray goes to PlayerTwo. Alone, PlayerOne is chosen every time.
            nextPlayerTarget = nextPlayerTarget == PlayerId.PlayerOne && PlayerManager.GetPlayer(PlayerId.PlayerTwo) is not null
                ? PlayerId.PlayerTwo
                : PlayerId.PlayerOne;

            yield return WaitFor(tuning.beamAppearDelayRange);
            PlayHere("booze_decanter_spray_down");

            // That one may be dead, or gone.
            var target = new PlayerTarget(PlayerManager.GetPlayer(nextPlayerTarget));
            // The player was chosen before the wait, but the position is read only now, so the
            // spray falls where the target has moved to.
            sprayTemplate.CopyAt(new(target.Center.X, sprayYRoot.Position.Y));
        }
    }
}
