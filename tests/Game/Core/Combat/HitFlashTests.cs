/*
 * Tests that a hit flash changes a sprite's look for a moment and then gives it back, even if the
 * victim is hidden, dyed or pink meanwhile. The tests call Flash, compare colour and material at
 * once, and let 20 frames pass for the blink to end.
 */
namespace Game.Tests;

public sealed class HitFlashTests : StageTest
{
    [Fact]
    public void WhoeverHidesInABlinkComesBackAsPaintedAndBlinksAgain()
    {
        var picture = new SpriteRenderer { Color = new(0.2f, 0.4f, 0.6f) };
        // Colour and material are compared as a pair, because a blink may show in either.
        var painted = (picture.Color, picture.Material);
        var flash = new HitFlash();
        var victim = World.Add(new SceneObject("Victim") { picture, flash });
        flash.Flash();
        Assert.NotEqual(painted, (picture.Color, picture.Material));

        victim.Active = false;
        // Hiding restores the look at once, with no frame in between.
        Assert.Equal(painted, (picture.Color, picture.Material));
        // A flash asked for while hidden must not leave the component believing that it is still
        // blinking, or the next one would not show.
        flash.Flash();
        victim.Active = true;
        flash.Flash();
        Assert.NotEqual(painted, (picture.Color, picture.Material));
        Frames(20);
        Assert.Equal(painted, (picture.Color, picture.Material));
        Assert.False(flash.flashing);
    }

    [Fact]
    public void WhatIsDyedInABlinkKeepsItsNewColour()
    {
        var picture = new SpriteRenderer();
        var dyed = (Color: new Color(0.2f, 0.4f, 0.6f), picture.Material);
        var flash = new HitFlash();
        World.Add(new SceneObject("Victim") { picture, flash });
        flash.Flash();
        // The new colour is set in mid-blink, so the end of the blink may not write the earlier
        // colour back over it.
        picture.Color = dyed.Color;
        Frames(20);
        Assert.Equal(dyed, (picture.Color, picture.Material));
    }

    [Fact]
    public void WhatIsPinkStaysPinkWhileItIsShot()
    {
        var picture = new SpriteRenderer { Material = Material.Pink };
        var flash = new HitFlash();
        World.Add(new SceneObject("Victim") { picture, flash });
        flash.Flash();
        // Pink has a lit material of its own, so the blink does not take the colour away.
        Assert.Equal(Material.LitPink, picture.Material);
        Frames(20);
        Assert.Equal(Material.Pink, picture.Material);
    }
}
