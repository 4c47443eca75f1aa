using static Stage.Clip;

namespace Game;

/// <summary>The deck on which the four paper lanterns are met, each under the sky of its own hour.</summary>
internal static class AirshipDeck
{
    public const string Tune = "Levels/Extra/Airship/Music/lanterns.ogg";

    public const float Ground = -200;

    private const string Art = "Levels/Extra/Airship/Art/";

    private static readonly AnimatorScript Tackle = new("Tackle")
    {
        { "Under_Way", Loop(3, Spin("screw", 2), Sway(Several("flag", 8), 16, times: 3), Sway(Several("bag", 3), 7)) },
    };

    /// <param name="light">What the hour makes of the ship's colours.</param>
    /// <param name="haze">And of the white of the clouds.</param>
    public static SceneObject Under(string sky, Color light, Color haze) => new("Airship")
    {
        Scenery.Layer(sky, 0, distance: 0.9f),
        Clouds("clouds-far.svg", SpriteLayer.Background, 1, y: 0, speed: 14, Color.Lerp(haze, light, 0.15f)),
        Clouds("clouds-near.svg", SpriteLayer.Background, 2, y: -150, speed: 55, haze),
        Dyed(Scenery.Layer(Art + "ship.svg", 3), light),
        Dyed(Scenery.Living(Art + "tackle.svg", Tackle, 4), light),
        Clouds("clouds-front.svg", SpriteLayer.Foreground, 0, y: -352, speed: 150, haze),
        Scenery.Vignette(),
    };

    /// <summary>The ship rides the air, and the view with it.</summary>
    public static void Float() => BrimbleLevelCamera.Current?.StartFloat(25, 3);

    /// <summary>The light that a lantern spreads behind itself.</summary>
    public static SceneObject Halo(float x, float y, float radius, Color colour)
    {
        const float DrawnRadius = 62;
        var halo = Prop.Still(SpriteLayer.Background, Art + "halo.svg", 10, paper: false);
        (halo.Material, halo.Color) = (Material.Additive, colour);
        return new("Halo", x, y, scale: radius / DrawnRadius) { halo };
    }

    /// <summary>The rosette that shows where an <see cref="AirshipLevelKnob"/> is.</summary>
    public static AirshipLevelKnob Rosette(float x, float y) => Cast.Figure(
        new AirshipLevelKnob(), Prop.On(SpriteLayer.Enemies, Art + "knob.svg", order: 5),
        new("Rosette") { { "Twirl", Loop(2.4, Spin("knob"), Breathe("knob", 0.08, times: 4)) } }, AirshipLevelKnob.Radius)
        .LetsShotsPass().At(x, y);

    private static SceneObject Clouds(string picture, SpriteLayer layer, int order, float y, float speed, Color colour) =>
        Dyed(new(picture, y: y) { Prop.Still(layer, Art + picture, order), new ScrollingSprite { speed = speed } }, colour);

    private static SceneObject Dyed(SceneObject layer, Color colour)
    {
        layer.Get<Renderer>()!.Color = colour;
        return layer;
    }
}
