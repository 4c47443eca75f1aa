using System.Numerics;
using static Game.VizePalaceFlyingMemoryLevelGameManager;
using Bots = Game.LevelProperties.VizePalaceFlyingMemory.Bots;

namespace Game;

/// <summary>A thimble on legs. It crawls between the cards and turns at their corners, until a leg takes it off the table.</summary>
public sealed class VizePalaceFlyingMemoryLevelBot : AbstractProjectile
{
    private const float OffsetEnd = 200;

    public void Init(Bots properties, VizePalaceFlyingMemoryLevelGameManager gameManager, int column, int row, bool moveOnY)
    {
        transform.SetScale(properties.botsScale, properties.botsScale);
        GiveHealth(properties.botsHP, Die, survivesZero: true);
        StartRoutine(move_cr());

        IEnumerator<Wait> move_cr()
        {
            var player = PlayerTarget.Next();
            var movements = PatternCursor.AtRandom(properties.movementString);
            var directions = PatternCursor.AtFirst(properties.directionString);
            for (var follows = false; ; moveOnY = !moveOnY)
            {
                follows = directions.Next().Letter switch { 'P' => true, 'N' => false, _ => follows };
                var here = transform.Position2D;
                var (axis, from, last) = moveOnY ? (1, row, GridDimY) : (0, column, GridDimX);

                // Rows count downwards: so it makes for a player's height, but shuns their side.
                var way = (follows ? player.Position[axis] <= here[axis] : from <= last / 2) ? 1 : -1;
                var to = from + way * movements.Next().Int;
                var setPosition = Math.Clamp(to, 0, last);
                var reachedEnd = setPosition != to;
                (column, row) = moveOnY ? (column, setPosition) : (setPosition, row);

                var beyond = reachedEnd ? new Vector2(way, -way) * OffsetEnd : default;
                here[axis] = (gameManager.ContactPoint(column, row) + beyond)[axis];
                yield return MoveTo(here, properties.botsSpeed);
                if (reachedEnd)
                    break;
                yield return Wait.Frame;
            }

            Remove();
        }
    }
}
