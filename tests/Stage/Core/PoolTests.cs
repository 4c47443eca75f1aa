/*
 * Checks through Take and GiveBack that a pooled copy comes back with fresh placement but its old
 * components, and that a destroyed copy is not handed out.
 */
using System.Numerics;

namespace Stage.Tests;

public sealed class PoolTests : WorldTest
{
    private readonly SceneObject template = new("Duck", scale: 2) { new Diary() };

    [Fact]
    public void ACopyServesAgainAsIfItWereNew()
    {
        Pool.Prepare(template, 1);
        Pool.Prepare(template, 5);
        Assert.Empty(World.FindAll<Diary>());
        var duck = Take(1);
        var raft = World.Add(new SceneObject("Raft", x: 50));
        duck.Transform.SetParent(raft.Transform);
        duck.Transform.LocalScale = -Vector3.One;
        Frames(1);
        Pool.GiveBack(duck);
        // Giving back twice must store the duck once, or Take(3) below would return the object
        // that Take(2) has just handed out.
        Pool.GiveBack(duck);

        Assert.Same(duck, Take(2));
        Assert.Equal((new Vector3(2, 0, 0), new Vector3(2, 2, 1)), (duck.Transform.Position, duck.Transform.LocalScale));
        // The second round adds only "disabled" and "enabled": creation and start happen once in a
        // copy's life.
        Assert.Equal(["created", "enabled", "started", "step", "frame", "late", "disabled", "enabled"], duck.Get<Diary>()!.book);
        Assert.NotSame(duck, Take(3));
    }

    [Fact]
    public void TheDeadAreNotTakenAgain()
    {
        var duck = Take(1);
        Pool.GiveBack(duck);
        duck.Destroy();
        Frames(1);
        Assert.True(Take(2).ActiveInHierarchy);
    }

    private SceneObject Take(float x) => Pool.Take(template, new(x, 0, 0));
}
