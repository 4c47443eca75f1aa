namespace Game;

/// <summary>A tile of one suit. It can be stood on, but carries nobody along.</summary>
public sealed class VizePalaceCardLevelBlock : LevelPlatform
{
    public Suit suit;

    public enum Suit { Hearts = 1, Spades, Clubs, Diamonds }

    /// <summary>Columns from the first block of its piece.</summary>
    public int stopOffsetX { get; set; }

    /// <summary>From one cell to the next. Until it is there, the old one holds it.</summary>
    public bool IsFalling { get; set; }

    public override void AddChild(Transform player) { }

    public void DestroyBlock() => SceneObject.Destroy();
}
