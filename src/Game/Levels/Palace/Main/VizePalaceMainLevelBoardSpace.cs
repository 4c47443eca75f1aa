using System.Numerics;

namespace Game;

/// <summary>A card of the board: face up with its room's picture, or face down once it is cleared.</summary>
public sealed class VizePalaceMainLevelBoardSpace : AbstractSceneComponent
{
    public SceneObject space = null!, clearSpace = null!;

    /// <summary>A room has one of the two in its corner: a stake, or a heart.</summary>
    public SceneObject? odds, heartSpace;

    /// <summary>Where the marker stands.</summary>
    public Transform Pivot = null!;

    public bool HasHeart
    {
        get => heartSpace is { Active: true };
        set
        {
            heartSpace?.Active = value;
            odds?.Active = !value;
        }
    }

    public bool Clear
    {
        get => clearSpace.Active;
        set => (clearSpace.Active, space.Active) = (value, !value);
    }

    public Vector2 HeartSpacePosition => heartSpace?.Transform.Position2D ?? default;
}
