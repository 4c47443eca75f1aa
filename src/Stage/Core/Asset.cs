namespace Stage;

/// <summary>
/// Something made once and shared by everyone who shows, plays or follows it: a picture, a sound, a material, an animator's script.
/// Copies of scene objects keep pointing at the same one.
/// </summary>
public abstract class Asset
{
    public string Name { get; init; } = "";

    public override string ToString() => $"{GetType().Name} {Name}";
}
