namespace Stage;

/// <summary>
/// A line to write in while the <see cref="EventSystem"/> has its object selected. A <see cref="PushButton"/> beside it lets the mouse do
/// so.
/// </summary>
[OnePerObject]
public sealed class InputField : Component
{
    private const string Cursor = "|";

    public string Value = "";

    /// <summary>Shows what was written.</summary>
    public Text? Text;

    private bool isEditing;

    /// <summary>By Enter, or because something else was selected.</summary>
    public event Action<string>? EditingEnded;

    protected internal override void EachFrame()
    {
        if (isEditing)
            Write(Input.Typed);
        var isSelected = EventSystem.Current?.Selected == SceneObject;
        var hasEnded = isEditing && (!isSelected || Input.GetKeyDown(KeyCode.Enter));
        Listen(isSelected);
        if (hasEnded)
            EditingEnded?.Invoke(Value);
    }

    protected internal override void EachFrameLate() => Text?.Value = isEditing ? Value + Cursor : Value;

    protected internal override void WhenDisabled() => Listen(false);

    private void Listen(bool listens)
    {
        if (isEditing != listens)
            Window.TakesText = isEditing = listens;
    }

    private void Write(string typed)
    {
        foreach (var sign in typed)
            if (sign != '\b')
                Value += sign;
            else if (Value.Length > 0)
                Value = Value[..^(char.IsLowSurrogate(Value[^1]) ? 2 : 1)];
    }
}
