/*
 * Checks angles, changes of parent and the passage between local and world space. Make builds a
 * lone object and returns its Transform, and Near compares within 0.001, since turns and scales
 * leave rounding errors.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class TransformTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(180, 180)]
    [InlineData(-90, 270)]
    [InlineData(360, 0)]
    [InlineData(725, 5)]
    public void ReportsAnglesUpToAFullTurn(float set, float reported)
    {
        // Angles are brought into the range from 0 up to, but not including, 360: 725 - 720 = 5
        // and -90 + 360 = 270.
        var transform = Make();
        transform.EulerAngles = new(0, 0, set);
        Assert.Equal(reported, transform.EulerAngles.Z);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-8.7e-8f)]
    public void FacingLeftIsHalfATurnAboutY(float rounding)
    {
        // A half turn about Z would also face left but put things upside down: (10, 5, 0) would
        // land at (-10, -5, 0). The tiny rounding error must not tip the choice that way.
        var transform = Make();
        transform.Right = new(-1, rounding, 0);
        Assert.Equal(new Vector3(0, 180, 0), transform.EulerAngles);
        Near(new(-10, 5, 0), transform.ToWorld(new(10, 5, 0)));
    }

    [Theory]
    [InlineData(Keep.World)]
    [InlineData(Keep.Local)]
    [InlineData(Keep.WorldWithLocalScale)]
    public void ChangesParentsAndKeepsWhatItShould(Keep keep)
    {
        var parent = Make(100, 50, angle: 90, scale: 2);
        // A turned and mirrored parent is the hard case, since world values can be kept only by
        // undoing both.
        parent.LocalScale = new(-2, 2, 1);
        var child = Make(10, 20, angle: 30);
        child.SetParent(parent, keep);
        // Keep.Local keeps the local numbers and lets the world position change, so the checks
        // below do not apply.
        if (keep == Keep.Local)
        {
            Near(new(10, 20, 0), child.LocalPosition);
            return;
        }
        Near(new(10, 20, 0), child.Position);
        Assert.Equal(30, child.EulerAngles.Z, 3);
        if (keep == Keep.WorldWithLocalScale)
            Assert.Equal(Vector3.One, child.LocalScale);
        child.SetParent(null, keep);
        Near(new(10, 20, 0), child.Position);
        Near(Vector3.One, child.LocalScale);
    }

    [Fact]
    public void ChildFollowsThroughTurnsAndMirrors()
    {
        var parent = Make(100, 0, angle: 90);
        var child = Make(10, 0);
        child.SetParent(parent, Keep.Local);
        // Turned by 90 degrees, the parent carries local (10, 0) to (0, 10), which added to (100,
        // 0) gives (100, 10).
        Near(new(100, 10, 0), child.Position);
        parent.LocalEulerAngles = new(0, 180, 0);
        Near(new(90, 0, 0), child.Position);
        child.EulerAngles = new(0, 0, 0);
        Near(Vector3.UnitX, child.Right);
        child.Position = new(1, 2, 3);
        Near(new(1, 2, 3), child.Position);
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(0, 180, 45)]
    [InlineData(90, 0, 0)]
    [InlineData(350, 5, 270)]
    public void EulerAnglesSurviveTheWayThroughQuaternions(float x, float y, float z)
    {
        // Different triples can describe the same turn, so a turned vector is compared and not the
        // angles.
        var turn = Angles.ToQuaternion(new(x, y, z));
        var back = Angles.ToQuaternion(Angles.ToEuler(turn));
        Near(Vector3.Transform(new(1, 2, 3), turn), Vector3.Transform(new(1, 2, 3), back));
    }

    private static Transform Make(float x = 0, float y = 0, float angle = 0, float scale = 1) =>
        new SceneObject("T", x, y, angle: angle, scale: scale).Transform;

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, got {actual}");
}
