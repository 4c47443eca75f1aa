namespace Game.Tests;

/// <summary>For tests that press the keys themselves: even an idle test player would let go of them.</summary>
public sealed class HandsOff(Scenes scene) : Hints(scene)
{
    public static Casting In(Scenes scene, int players = 1) => new(scene) { Players = players, Hints = () => new HandsOff(scene) };

    public override UnderstudyBody? BodyOf(AbstractPlayerController player) => null;
}
