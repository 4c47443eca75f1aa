/*
 * Counts frames to check light effects that run on game time, at sixty frames to the second.
 */
namespace Game.Tests;

public sealed class LightTests : StageTest
{
    [Fact]
    public void ALampBlinksInBurstsAndEndsLit()
    {
        var lamp = new SpriteRenderer();
        World.Add(new SceneObject("Lamp") { lamp, new LevelLightFlicker { fadeWaitMinSecond = 2, fadeWaitMaxSecond = 2 } });
        // Two seconds of waiting make 120 frames; the few above that leave room for the fade to
        // begin.
        Assert.InRange(Until(() => lamp.Color.A < 1), 120, 125);
        for (var blink = 0; blink < 3; blink++)
        {
            Until(() => lamp.Color.A == 0, 25);
            Until(() => lamp.Color.A == 1, 25);
        }
        Assert.InRange(Until(() => lamp.Color.A < 1), 120, 127);
    }

    [Fact]
    public void EachRayKeepsItsOwnTimeAndStandsInThePause()
    {
        SpriteRenderer early = Ray(0), late = Ray(0.5f);
        Frames(61);
        PauseManager.Pause();
        Frames(30);
        // The 30 paused frames must add nothing to the value reached after 61 running ones.
        Assert.Equal(1, early.Material["t"], 0.05f);
        Assert.Equal(67.67f, late.Material["t"], 0.05f);

        static SpriteRenderer Ray(float offset) => World.Add(new SceneObject("Ray")
        {
            new SpriteRenderer { Sprite = new("Ray", 2, 1, new Color[2]) }, new LightRay { randomOffset = false, customOffset = offset },
        }).Get<SpriteRenderer>()!;
    }
}
