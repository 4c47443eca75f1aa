namespace Game;

/// <summary>The heroes as bubble and hoop show them, in place of the player.</summary>
/// <param name="Parts">All that there is to hide.</param>
/// <param name="Middle">Of the body, from the player's own point.</param>
internal sealed record PlayerFigure(string Art, string Parts, Vector2 Middle)
{
    public static readonly PlayerFigure OnFoot = new("Player/OnFoot/Art", "body foot-back foot-front leg-back leg-front", new(0, 62));
    public static readonly PlayerFigure InTheAir = new("Player/Plane/Art", "body", PlanePlayerColliderManager.Center);

    public SceneObject Show(string hero, int order) => Prop.On(SpriteLayer.Player, $"{Art}/{hero}.svg", order: order);
}
