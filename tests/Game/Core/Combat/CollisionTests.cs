/*
 * Tests how a contact between colliders is handed on to the hooks of AbstractCollidableObject.
 * Shot overrides the hooks and logs each call as text, so a test can compare names, phases and
 * order at once. The first test touches a Shot directly; the second gives the collider to a
 * CollisionChild, which passes its contacts to a Shot that has none.
 */
namespace Game.Tests;

public sealed class CollisionTests : StageTest
{
    /// <summary>
    /// A null hook means that the general OnCollision is heard alone, because Shot refuses enemies.
    /// A tag without a hook of its own, such as Parry, ends in OnCollisionOther.
    /// </summary>
    [Theory]
    [InlineData("Wall", "OnCollisionWalls")]
    [InlineData("Enemy", null)]
    [InlineData("Player", "OnCollisionPlayer")]
    [InlineData("Parry", "OnCollisionOther")]
    public void ContactReachesOneTypedHookChosenByTag(string tag, string? hook)
    {
        var shot = new Shot();
        World.Add(new SceneObject("Shot") { Box(), new Body { Kinematic = true }, shot });
        World.Add(new SceneObject("Other", tag: tag) { Box() });
        // The first frame of contact brings Enter and the second brings Stay.
        Frames(2);
        // In both phases the general hook comes before the typed one.
        string[] expected = hook is null ? ["OnCollision Enter", "OnCollision Stay"]
            : ["OnCollision Enter", hook + " Enter", "OnCollision Stay", hook + " Stay"];
        Assert.Equal(expected, shot.Calls);
    }

    [Fact]
    public void ChildWithItsOwnColliderForwardsToItsParentUntilThatDies()
    {
        var parent = new Shot();
        var fist = new CollisionChild { collisionParent = parent };
        World.Add(new SceneObject("Boss") { parent });
        World.Add(new SceneObject("Fist", x: 100) { Box(), new Body { Kinematic = true }, fist });
        // A frame for parent and fist to settle in before there is anything to touch.
        Frames(1);
        World.Add(new SceneObject("Player", x: 100, tag: "Player") { Box() });
        Frames(2);
        Assert.Contains("OnCollisionPlayer Enter", parent.Calls);
        parent.SceneObject.Destroy();
        // The count is taken a frame after Destroy, once it has taken effect. The fist still
        // overlaps the player, so an unchanged count shows that forwarding has stopped.
        Frames(1);
        var calls = parent.Calls.Count;
        Frames(2);
        Assert.Equal(calls, parent.Calls.Count);
    }

    private static BoxCollider Box() => new() { Size = new(10, 10), IsTrigger = true };

    private sealed class Shot : AbstractCollidableObject
    {
        public List<string> Calls { get; } = [];

        /// <summary>
        /// Switches off only the typed enemy hook; OnCollision is still called for enemies.
        /// </summary>
        protected override bool allowCollisionEnemy => false;

        protected override void OnCollision(SceneObject hit, CollisionPhase phase) => Tell(nameof(OnCollision), phase);

        protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase) => Tell(nameof(OnCollisionWalls), phase);

        /// <summary>
        /// Overridden so that a wrongly delivered enemy contact would show up in the log.
        /// </summary>
        protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase) => Tell(nameof(OnCollisionEnemy), phase);

        protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase) => Tell(nameof(OnCollisionPlayer), phase);

        protected override void OnCollisionOther(SceneObject hit, CollisionPhase phase) => Tell(nameof(OnCollisionOther), phase);

        private void Tell(string hook, CollisionPhase phase) => Calls.Add($"{hook} {phase}");
    }
}
