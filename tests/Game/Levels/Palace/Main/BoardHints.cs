/*
 * Tells the test player how to get through the palace board when it starts on the last space.
 * Prepare puts the marker there, Now sends the body to parry the die while that can be struck, and
 * BodyOf supplies a body that crosses the marches of cards. That body remembers the direction of
 * the march and the pink card it is aiming for from one Move to the next.
 */
namespace Game.Tests;

/// <summary>The board from its last space: one roll, and the host's fight.</summary>
public class BoardHints() : Hints(Scenes.scene_level_vize_palace_main)
{
    public override Level.Mode[] Modes => [Level.Mode.Normal, Level.Mode.Hard];

    // Nothing happens until somebody rolls.
    public override bool IdlePlayerLoses => false;

    public override void Prepare(PlayerData slot, Level.Mode mode) =>
        VizePalaceMainLevelGameInfo.PLAYER_SPACES_MOVED = VizePalaceMainScene.Track.Length;

    public override Errand? Now(AbstractPlayerController player) =>
        World.Find<VizePalaceMainLevelVize>() is { } die && die.Get<Collider>()!.Enabled ? Errand.Parry(die) : null;

    public override UnderstudyBody BodyOf(AbstractPlayerController player) => new MarchCrosser((LevelPlayerController)player);

    /// <summary>The usual body plans no chain of parries, and would pay a heart for most marches.</summary>
    private sealed class MarchCrosser(LevelPlayerController me) : BodyOnFoot(me)
    {
        /// <summary>
        /// The pink card aimed at; it is chosen anew whenever the body stands, and passed on in the
        /// air only as a hop begins.
        /// </summary>
        private VizePalaceMainLevelCard? stone;
        private int way = 1;

        private Vector3 Feet => Player.transform.Position;

        /// <summary>Backs off to gain room, then hops from pink to pink, and twice on the same where the wall is too near.</summary>
        public override Grip Move(Eyes eyes, Goal goal)
        {
            var host = World.Find<VizePalaceMainLevelZozoDire>()!.animator!;
            var dealing = host.IsIn("Deal_Left") ? 1 : host.IsIn("Deal_Right") ? -1 : 0;
            // Keeps the last direction after the dealing ends, because cards are still crossing
            // then.
            way = dealing != 0 ? dealing : way;
            var coming = World.FindAll<VizePalaceMainLevelCard>()
                .Where(card => card.transform.LocalScale.X == way && Ahead(card) > -70).OrderBy(Ahead).ToList();
            var (stands, rises) = (Player.motor.Grounded, Player.motor.velocityManager.Total.Y > 0);
            if (coming.Count == 0)
                return !host.GetBool("IsBattling") ? base.Move(eyes, goal)
                    : MathF.Abs(Feet.X) > 30 ? new() { X = -Math.Sign(Feet.X), Y = 1 }
                    : new() { Y = 1, Lock = true, HasLeisure = stands && !host.GetBool("IsAttacking") };

            // On the ground the nearest pink card is the target. Just after a hop the target moves
            // to the next one behind it, unless the wall that the cards come from is within reach;
            // then the same card serves again. With no next card, the old one is given up only
            // when dealing is over.
            if (stands)
                stone = coming.Find(static card => card.CanParry);
            else if (rises && Feet.Y < 20 && stone.IsAlive && Ahead(stone) < 100)
            {
                var next = coming.Find(card => card.CanParry && Ahead(card) > Ahead(stone) + 1);
                if (next is null ? dealing == 0 : Feet.X * way > -200)
                    stone = next;
            }

            // Zero means the right spot: 40 short of meeting the stone, or 110 beyond the last
            // card. A stone 300 ahead gives 260, which is just too little for a dash.
            var far = stone.IsAlive ? Ahead(stone) - 40 : Ahead(coming[^1]) + 110;
            return new()
            {
                X = !stands ? -way * Math.Sign(far) : Feet.X * way < 450 ? way : 0,
                Y = 1,
                Jump = stands ? Ahead(coming[0]) < 250 : rises || (stone.IsAlive && Feet.Y < 30),
                Dash = !stands && !rises && Feet.Y > 40 && far > 260,
            };
        }

        /// <summary>
        /// Distance a card still has to come, negative once it has passed: with way 1, feet at 100
        /// and a card at -150 it is 250.
        /// </summary>
        private float Ahead(VizePalaceMainLevelCard card) => (Feet.X - card.transform.Position.X) * way;
    }
}
