/*
 * Swaps the thinking body for one that heeds neither threats nor goal, for players on foot only;
 * others get null. Think surveys the terrain, and Move reads its ledges to decide on a jump.
 */
namespace Game.Tests;

/// <summary>Who only holds Right and Shoot, and jumps at edges and at what stops him: nothing that bars the way may let him pass.</summary>
public sealed class WalkOn(Scenes scene) : Hints(scene)
{
    public override UnderstudyBody? BodyOf(AbstractPlayerController player) =>
        player is LevelPlayerController walker ? new Body(walker) : null;

    private sealed class Body(LevelPlayerController me) : UnderstudyBody
    {
        private const float Ahead = 35, DeepestStep = 30, Blocked = 2;
        private const int FullJump = 20;

        private readonly Terrain terrain = new();
        private float lastX;
        private int jumping;

        public override bool IsStanding => me.motor.Grounded;

        public override void Think(Eyes eyes, Goal goal) =>
            terrain.Survey(eyes, me.transform.Position.AsVector2(), (int)me.motor.GravityReversalMultiplier);

        public override Grip Move(Eyes eyes, Goal goal)
        {
            var feet = terrain.Flip(me.transform.Position.AsVector2());
            // Less than 2 units gained since the last frame counts as being stopped.
            var isStopped = feet.X - lastX < Blocked;
            var isAtAnEdge = !terrain.Ledges.Exists(ledge =>
                ledge.HeightAt(feet.X + Ahead, 0, 0) is { } height && MathF.Abs(height - feet.Y) < DeepestStep);
            (lastX, jumping) = (feet.X, jumping > 0 ? jumping - 1 : IsStanding && (isStopped || isAtAnEdge) ? FullJump : 0);
            // The count runs from 20 to 0 and Jump is held down to 2: 19 frames pressed, then at
            // least two released before the next jump.
            return new() { X = 1, Jump = jumping > 1 };
        }
    }
}
