/*
 * Slides one way along its own angle and drops cats at intervals until its half of the count is
 * spent.
 */
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>One bookend, losing kittens as it goes.</summary>
public sealed class FlyingGenieLevelSphinxPiece : AbstractProjectile
{
    public FlyingGenieLevelMiniCat miniCat = null!;

    protected override bool DestroyedAfterLeavingScreen => true;

    public void StartMoving(Sphinx properties, PlayerTarget player, bool moveRight, int pinkIndex)
    {
        // The left piece backs away at a negative speed, so its angle stays as it is.
        EveryStep(seconds => transform.MoveForward2D(properties.sphinxSplitSpeed * seconds * (moveRight ? 1 : -1)));
        StartRoutine(spawn_minis_cr(properties, player, new(properties.scarabPinkString) { Index = pinkIndex }));
    }

    private IEnumerator<Wait> spawn_minis_cr(Sphinx properties, PlayerTarget player, PatternCursor pinkPattern)
    {
        // Round takes a half to the even number: 6 gives 3 cats, but 5 gives 2.5 and so 2.
        for (var left = MathF.Round(properties.sphinxSpawnNum / 2); left > 0; left--)
        {
            miniCat.Create(transform.Position2D, player.Player, properties).SetParryable(pinkPattern.Next().Letter == 'P');
            yield return WaitFor(properties.miniSpawnDelay);
        }
    }
}
