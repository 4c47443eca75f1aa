/*
 * Moves bodies through the world step by step and compares where they end with places worked out
 * by hand. Walkers must slide along solid shapes, cross seams without catching and be pushed out
 * of an edge that overlaps them. The expected places rest on sixty steps making one second, so
 * speeds read as units per second.
 */
using System.Numerics;

namespace Stage.Tests;

/// <summary>A walker of a map, where a screen is 12.8 units wide.</summary>
public sealed class BodyTests : WorldTest
{
    private readonly Body body = new();

    [Theory]
    [InlineData("nothing in the way", 0, 2.5f, 0, 2.5f)]
    [InlineData("into a wall", 2.5f, 0, 0.9f, 0)]
    [InlineData("along a wall", 2.5f, 2.5f, 0.9f, 2.5f)]
    [InlineData("along a slope", -2.5f, 0, -1.65f, 0.85f)]
    [InlineData("into the edge of the view", 0, 9, 0, 3.5f)]
    [InlineData("into the corner of wall and edge", 9, 9, 0.9f, 3.5f)]
    public void SlidesAlongWhatIsSolid(string what, float x, float y, float endX, float endY)
    {
        World.Add(new SceneObject("Walker") { body, new BoxCollider { Size = new(0.2f, 0.2f) } });
        World.Add(new SceneObject("Wall", x: 1.5f) { new BoxCollider { Size = new(1, 20) } });
        World.Add(new SceneObject("Slope") { new PolygonCollider { Points = [new(3, -4), new(-5, 4), new(-5, -4)] } });
        // A trigger around the starting point, which must not hold the walker up.
        World.Add(new SceneObject("Zone") { new BoxCollider { Size = new(5, 5), IsTrigger = true } });
        World.Add(new SceneObject("View")
        {
            new EdgeCollider { Points = [new(-6.4f, -3.6f), new(-6.4f, 3.6f), new(6.4f, 3.6f), new(6.4f, -3.6f), new(-6.4f, -3.6f)] },
        });

        for (var i = 0; i < 60; i++)
        {
            // Set before each step, so the outcome does not rest on what a collision leaves of the
            // velocity.
            body.Velocity = new(x, y);
            World.Advance();
        }
        // The wall's face is at 1 and the walker is 0.1 wide to each side, so it stops at 0.9. On
        // the slope x + y = -1 its lower left corner touches at x = -0.8 after 0.32 seconds; for
        // the other 0.68 it slides at 1.25 each way, 0.85 in all, and ends at (-1.65, 0.85).
        var (ended, expected) = (body.Transform.Position.AsVector2(), new Vector2(endX, endY));
        Assert.True(Vector2.Distance(ended, expected) < 1e-3f, $"{what}: {ended}");
    }

    public static TheoryData<Collider> Shapes =>
    [
        new BoxCollider { Size = new(0.2f, 0.3f) },
        new CircleCollider { Radius = 0.1f },
        new PolygonCollider { Points = [new(-0.1f, 0), new(0, -0.1f), new(0.1f, 0), new(0, 0.2f)] },
    ];

    [Theory]
    [MemberData(nameof(Shapes))]
    public void NeverSticksToAWallWhateverItsSlope(Collider collider)
    {
        // Two tiles, whose seam the walker crosses.
        var ground = World.Add(new SceneObject("Wall")
        {
            new BoxCollider { Size = new(50, 1), Offset = new(-24, -0.5f) },
            new BoxCollider { Size = new(50, 1), Offset = new(26, -0.5f) },
        });
        World.Add(new SceneObject("Walker") { body, collider });
        for (var angle = 0; angle < 360; angle += 7)
        {
            ground.Transform.EulerAngles = new(0, 0, angle);
            var along = ground.Transform.Right.AsVector2();
            // A quarter turn from along, pointing away from the ground.
            var up = new Vector2(-along.Y, along.X);
            body.Transform.Position = new(up * 0.5f, 0);
            for (var i = 0; i < 60; i++)
            {
                body.Velocity = along * 2 - up * 2;
                World.Advance();
            }
            // Pressing into the ground must cost nothing: one second at speed 2 along it gives 2
            // at each angle. The walker itself is not turned, so different sides of it meet the
            // ground.
            Assert.Equal(2, Vector2.Dot(body.Transform.Position.AsVector2(), along), 1e-3f);
        }
    }

    [Fact]
    public void EdgeThatMovedOverTheWalkerPushesItBackInside()
    {
        var heard = new Witness();
        // The circle reaches to 5.45, past the edge at 5.4, and has to come back to 5.3.
        World.Add(new SceneObject("Walker", x: 5.35f) { body, heard, new CircleCollider { Radius = 0.1f } });
        var edge = new EdgeCollider { Points = [new(5.4f, -3), new(5.4f, 3)] };
        World.Add(new SceneObject("View") { edge });

        body.Velocity = new(0, 2.5f);
        Frames(1);
        Assert.Equal(5.3f, body.Transform.Position.X, 1e-4f);
        Frames(30);
        Assert.Equal(5.3f, body.Transform.Position.X, 1e-4f);
        // The first frame reports the start of the touch and the thirty after it that it lasts,
        // without a break as the walker glides upwards.
        Assert.Equal(["Walker solid +View", .. Enumerable.Repeat("Walker solid =View", 30)], heard.book);
    }

    [Fact]
    public void KinematicBodyMovesByItsVelocity()
    {
        var lift = new Body { Kinematic = true, Velocity = new(0, 3) };
        World.Add(new SceneObject("Lift") { lift });
        Frames(600);
        // 600 steps are ten seconds at speed 3.
        Assert.Equal(30, lift.Transform.Position.Y, 0.01f);
    }
}
