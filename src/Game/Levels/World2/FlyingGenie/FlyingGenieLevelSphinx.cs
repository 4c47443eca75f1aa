/*
 * Rises, flies once to a player's place, waits and then breaks into its pieces. Init starts
 * move_cr, which ends by setting the Split trigger; the animator calls Split when that state is
 * over, and Split launches the pieces and destroys the whole.
 */
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>A pair of bookends. It flies to where a player is, and there slides apart.</summary>
public sealed class FlyingGenieLevelSphinx : FlyingGenieLevelTreasure
{
    /// <summary>Left and right.</summary>
    public FlyingGenieLevelSphinxPiece[] sphinxPieces = [];

    private Sphinx properties = null!;
    private PlayerTarget player = null!;
    private int pinkIndex;

    public void Init(Sphinx properties, PlayerTarget player, int pinkIndex)
    {
        (this.properties, this.player, this.pinkIndex) = (properties, player, pinkIndex);
        StartRoutine(move_cr());
    }

    public void Split()
    {
        PlayHere("genie_scarab_release");
        // The second piece starts two entries later in the pink pattern, so at two cats a piece
        // they read different entries.
        foreach (var (i, piece) in sphinxPieces.Index())
            piece.CopyAt(transform.Position2D).StartMoving(properties, player, moveRight: i % 2 == 1, pinkIndex + 2 * i);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> move_cr()
    {
        yield return StartRoutine(rise_cr());
        // The place is read once, after the rise, so a player can move away from it.
        yield return MoveTo(player.Position, properties.sphinxSpeed);
        yield return WaitFor(properties.splitDelay);
        animator!.SetTrigger("Split");
    }
}
