using static Stage.Clip;

namespace Game;

/// <summary>What the palace's rooms have in common: three tunes, and pieces of playing card, green baize and gold leaf.</summary>
internal static class PalaceSet
{
    /// <summary>For what clatters.</summary>
    public const string Rag = Music + "penny-ante.ogg";

    /// <summary>For what goes on after hours.</summary>
    public const string Blues = Music + "smoke-rings.ogg";

    /// <summary>For what whirls and flies.</summary>
    public const string Waltz = Music + "round-she-goes.ogg";

    private const string Art = "Levels/Palace/Art/", Music = "Levels/Palace/Music/";

    /// <summary>Pale wallpaper with the four suits, to be dyed in the room's own colour. It lies behind everything.</summary>
    public static SceneObject Wall(Color dye)
    {
        var wall = Scenery.Layer(Art + "wall.svg", -10, distance: 0.6f);
        wall.Get<Renderer>()!.Color = dye;
        return wall;
    }

    /// <summary>A floor of baize with a gilt rail. It begins 30 above the ground and reaches 220 below.</summary>
    public static SceneObject Table(float ground = -200, int order = 20) =>
        new("Table", y: ground) { Prop.Still(SpriteLayer.Background, Art + "table.svg", order) };

    /// <summary>A hand of cards in either upper corner, behind the actors.</summary>
    public static SceneObject Fans(int order = 15) => new("Fans") { Fan(-1, order), Fan(1, order) };

    private static SceneObject Fan(int side, int order) => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "fan.svg", side * 665, 385, angle: side * 135, order: order),
        new("Fan") { { "Flutter", Loop(5 + side * 0.6, Sway(Several("card", 5), 1.5)) } });
}
