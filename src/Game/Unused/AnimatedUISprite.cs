/*
 * Steps an Image through Sprites, starting again from the first index whenever it is enabled.
 */
namespace Game;

/// <summary>A flip-book on the interface, by engine time. No screen has one yet.</summary>
public sealed class AnimatedUISprite : Component
{
    public bool Animating = true;
    public bool Loop = true;
    public Image UIImage = null!;
    public Sprite[] Sprites = [];
    public int FrameRate = 24;

    private int currentSpriteIndex;
    private float lastRefreshTime;

    public void ResetAnimation() => currentSpriteIndex = 0;

    protected override void WhenEnabled() => ResetAnimation();

    protected override void EachFrame()
    {
        // The test for an empty array also keeps the remainder below from dividing by zero.
        // Without Loop the last picture stays.
        var isOver = Sprites.Length == 0 || (!Loop && currentSpriteIndex == Sprites.Length - 1);
        // At 24 a second a picture lasts at least 1/24 s. A frame moves on by one picture at most,
        // so slow frames stretch the animation and skip nothing.
        if (!Animating || isOver || Clock.Time < lastRefreshTime + 1f / FrameRate)
            return;
        currentSpriteIndex = (currentSpriteIndex + 1) % Sprites.Length;
        (UIImage.Sprite, lastRefreshTime) = (Sprites[currentSpriteIndex], Clock.Time);
    }
}
