/*
 * Tells the automatic player how to get through the retro arcade: what is worth shooting, where to
 * stand and which spots to avoid. BodyInArcade does the playing on foot. Think notes the targets
 * and the hunger, LeastMiss rates places to shoot from, and PullsTrigger decides on each shot; the
 * last two both measure with Beside.
 */
namespace Game.Tests;

public sealed class RetroArcadeHints() : Hints(Scenes.scene_level_retro_arcade)
{
    public override float Seconds => 600;

    public override UnderstudyBody BodyOf(AbstractPlayerController player) => new BodyInArcade((LevelPlayerController)player, this);

    /// <summary>
    /// At 0 the trigger is not pulled. Those worth 1 are shot at but rank far below the rest at
    /// 1000, and of the caterpillar's parts only the head is among them.
    /// </summary>
    public override int Worth(DamageReceiver target) => target.Get<RetroArcadeEnemy>() switch
    {
        null or RetroArcadeQShipTentacle or RetroArcadeUFOMole or RetroArcadeWorm => 0,
        RetroArcadePasser or RetroArcadeCaterpillarSpider or RetroArcadeBigRobot or RetroArcadeCaterpillarBodyPart { isHead: true } => 1,
        _ => 1000,
    };

    // The corners are the one place that the caterpillar does not crawl through.
    public override Errand? Now(AbstractPlayerController player) =>
        World.FindAll<RetroArcadeCaterpillarBodyPart>().Count(static part => !part.IsDead && part.atBottom) > 2
            ? Errand.Stand(player.center.X < 0 ? -400 : 400, Level.Current!.Ground)
            : null;

    /// <summary>
    /// A square of 50 below or above each attacking mole, at the fixed height of -135, marks where
    /// it will strike.
    /// </summary>
    public override IEnumerable<Rect> Announced() => World.FindAll<RetroArcadeUFOMole>().Where(static mole => mole.IsAttacking)
        .Select(static mole => Rect.Around(new(mole.transform.Position.X, -135), new(50, 50)));

    /// <summary>It stands under its target, and pulls the trigger when the one pea will meet something.</summary>
    private sealed class BodyInArcade(LevelPlayerController hero, Hints hints) : BodyOnFoot(hero, size: 0.66f)
    {
        private const float Muzzle = 115, PeaPerFrame = WeaponProperties.ArcadeWeaponPeashot.Basic.speed * Clock.Delta;
        private const int FramesToGetThere = 20;

        private List<Sighting> targets = [];
        private float hunger;

        /// <summary>
        /// Both are noted before the base class thinks, so that whatever it asks of LeastMiss rests
        /// on this frame's values.
        /// </summary>
        public override void Think(Eyes eyes, Goal goal)
        {
            (targets, hunger) = (eyes.Targets, goal.Hunger);
            base.Think(eyes, goal);
        }

        public override bool PullsTrigger(int frame)
        {
            var muzzle = Player.transform.Position2D + new Vector2(0, Muzzle);
            // Of all that is above the muzzle and less than 6 off the pea's path, the lowest is
            // hit first. If that one is dead or worth nothing the shot is held back, even with a
            // better target behind it.
            var first = targets.Where(seen => seen.Box.MaxY > muzzle.Y && Beside(muzzle, seen, 0) < 6).MinBy(static seen => seen.Box.MinY);
            // Two frames down and two up, because a held button fires only one pea.
            return frame % 4 < 2 && first is { Receiver.IsAlive: true } && hints.Worth(first.Receiver) > 0;
        }

        /// <summary>
        /// Left empty, so the grip stays as it is: peas only fly straight up.
        /// </summary>
        protected override void Aim(ref Grip grip, Sighting target) { }

        // What moves comes by sooner or later; what stands still is worth leaving a safe place for, and after a while a heart.
        protected override float LeastMiss(Vector2 muzzle, Sighting target, bool ducks) =>
            Beside(muzzle, target, FramesToGetThere) * (target.Speed == default ? 10 + hunger : 1);

        /// <summary>
        /// Sideways distance by which a pea misses, 0 for a hit. The box is taken where it will be
        /// after the wait and the pea's flight, with no flight time for a target at or below the
        /// muzzle. Only the middle 80 percent of the width counts: a box 50 wide whose centre is
        /// 100 away misses by 100 - 20 = 80.
        /// </summary>
        private static float Beside(Vector2 muzzle, Sighting target, int later)
        {
            var box = target.At(later + (int)MathF.Max(0, (target.Box.MinY - muzzle.Y) / PeaPerFrame));
            // The centre is held within 330 of the middle, so targets further out are measured
            // from that edge.
            return MathF.Max(0, MathF.Abs(Math.Clamp(box.Center.X, -330, 330) - muzzle.X) - box.Width * 0.4f);
        }
    }
}
