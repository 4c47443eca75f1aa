/*
 * Puts together the camera, the mat, a dark sheet that clears as the lamp goes on, and the sign
 * with the component that times it all.
 */
namespace Game;

/// <summary>The maker's workshop: a cutting mat in the light of a lamp.</summary>
public sealed class SplashScene() : Scene("scene_splash")
{
    private const float LampTime = 0.25f;

    protected override IEnumerable<SceneObject> Objects()
    {
        yield return new("Camera", tag: nameof(Tags.MainCamera)) { new Camera() };
        var mat = new Sprite("FrontEnd/Splash/Art/mat.svg");
        yield return new("Mat") { new SpriteRenderer { Sprite = mat, SortingLayer = nameof(SpriteLayer.Background) } };

        // A single white pixel, scaled up to cover the view; being white, it takes on any colour
        // it is given.
        var fader = new SpriteRenderer { Sprite = new("Dark", 1, 1, [Color.White]), SortingLayer = nameof(SpriteLayer.Top) };
        yield return new("Fader", scale: BrimbleStatics.WIDTH)
        {
            fader,
            new Animator(new AnimatorScript("Lamp")
            {
                {
                    "On",
                    Clip.Once(LampTime, Act.On<SpriteRenderer>(static (dark, t) => dark.Color = Color.Black.WithAlpha(1 - t / LampTime)))
                },
            }),
        };
        var logo = FerrowLogo.Template();
        // It sits on the sign itself because it plays "Logo" on the animator there.
        logo.Add(new SplashScreenFerrow { fader = fader });
        yield return logo;
    }
}
