/*
 * Sends the two players to the cupid platforms until both cupids count as down, and gives no
 * errand once the husband is gone.
 */
namespace Game.Tests;

/// <summary>Rides both cupids down, so that the chandelier falls on the fiance.</summary>
public sealed class ZavirStagePlayOtherCourseHints : ZavirStagePlayHints
{
    public override Errand? Now(AbstractPlayerController player)
    {
        if (Level.Current is not ZavirStagePlayLevel { backgroundHandler: { cupids: [var left, var right] } stage, Started: true }
            || ZavirStagePlayLevelBackgroundHandler.HUSBAND_GONE || !stage.backgrounds[0].Active)
            return null;
        // Each player takes a cupid of their own first and turns to the other only when that one
        // is down.
        var (own, other) = player.id == PlayerId.PlayerOne ? (left, right) : (right, left);
        return (own.acceptableLevel ? other : own) is { acceptableLevel: false } cupid
            ? Errand.Stand(cupid.cupidTransform.SceneObject.Get<LevelPlatform>()!).Until(() => cupid.acceptableLevel)
            : null;
    }
}
