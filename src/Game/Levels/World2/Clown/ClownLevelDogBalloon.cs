/*
 * Flies one balloon dog from its pipe. Init picks the target once, turns the dog towards it and
 * gives it health; move_cr waits for the intro animation, then moves it along that fixed line
 * until it is below the scene.
 */
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>It swells at its horn, looks at a player, and wobbles straight to where that one stood.</summary>
public sealed class ClownLevelDogBalloon : AbstractProjectile
{
    private const float WobbleRate = 10, WobbleSpeed = 120, GoneY = -560;

    public void Init(HeliumClown helium, bool flipped)
    {
        var target = new PlayerTarget().Position;
        transform.Angle = transform.Position2D.AngleTo(target);
        transform.SetScale(y: flipped ? -1 : 1);
        CollisionDeath.Ground = helium.dogDieOnGround;
        GiveHealth(helium.dogHP, Die, survivesZero: true);
        PlayHere("clown_dog_balloon_regular_intro");
        StartRoutine(move_cr(transform.Position2D.DirectionTo(target), helium.dogSpeed));
    }

    protected override void WhenDead() => PlayHere("clown_dog_balloon_regular_death");

    private IEnumerator<Wait> move_cr(Vector2 way, float speed)
    {
        yield return WaitForEndOf("Intro");
        // At right angles to the way. The sideways speed peaks at 120, and at a rate of 10 the dog
        // strays from 0 to about 24 to one side and back.
        var (across, angle) = (new Vector2(-way.Y, way.X), 0f);
        yield return EveryStep(
            seconds => transform.Position2D += (way * speed + across * MathF.Sin(angle += WobbleRate * seconds) * WobbleSpeed) * seconds,
            () => transform.Position.Y <= GoneY);
        Remove();
    }
}
