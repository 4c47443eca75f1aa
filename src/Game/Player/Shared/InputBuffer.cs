namespace Game;

/// <summary>Keeps the last press that came while the player was busy, for a moment.</summary>
public sealed class InputBuffer<T>
    where T : struct, Enum
{
    private T kept;
    private float age = AbstractPlayerController.INPUT_BUFFER_TIME;

    public void Keep(T press) => (kept, age) = (press, 0);

    public bool Has(T press) => age < AbstractPlayerController.INPUT_BUFFER_TIME && EqualityComparer<T>.Default.Equals(kept, press);

    public void Clear() => age = AbstractPlayerController.INPUT_BUFFER_TIME;

    public void Age(float seconds) => age += seconds;
}
