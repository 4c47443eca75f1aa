using SDL;
using static SDL.SDL3;

namespace Stage;

/// <summary>A keyboard, a mouse or a joystick.</summary>
public class Controller
{
    private readonly KeyCode first;
    private readonly Button[] buttons;

    internal Controller(string name, KeyCode first, KeyCode last)
    {
        Name = name;
        this.first = first;
        buttons = new Button[last - first + 1];
    }

    public string Name { get; private protected set; }

    /// <summary>Tells apart the models that a player may have laid out differently.</summary>
    internal virtual string Model => Name;

    internal Button this[KeyCode key] => Has(key) ? buttons[key - first] : default;

    public bool GetAnyButtonDown()
    {
        foreach (ref readonly var button in Buttons)
            if (button.WentDown)
                return true;
        return false;
    }

    public bool GetAnyButtonHeld()
    {
        foreach (ref readonly var button in Buttons)
            if (button.IsHeld)
                return true;
        return false;
    }

    /// <summary>For scripts and tests: from the next frame on, as if a finger had done it.</summary>
    public void Press(KeyCode key, float howFar = 1) => Input.Feel(this, key, howFar);

    public void Release(KeyCode key) => Input.Feel(this, key, 0);

    /// <summary>Held for one frame.</summary>
    public void Tap(KeyCode key)
    {
        Press(key);
        Input.Feel(this, key, 0, nextFrame: true);
    }

    /// <summary>What is printed on the key, as far as one can know.</summary>
    public virtual string NameOf(KeyCode key)
    {
        if (key is KeyCode.Enter or >= KeyCode.MouseLeft)
            return Spaced(key);

        // As a press tells it: where a layout has no Latin letters, keys are called as on a US keyboard.
        var pressed = SDL_GetKeyFromScancode((SDL_Scancode)key, 0, key_event: true);
        return SDL_GetKeyName(pressed) is [_, ..] name ? name : Spaced(key);
    }

    internal bool Has(KeyCode key) => key >= first && key - first < buttons.Length;

    internal void Set(KeyCode key, float value) => buttons[key - first].Set(value);

    internal void Clear() => Array.Clear(buttons);

    internal KeyCode PressedKey =>
        Array.FindIndex(buttons, static button => button.WentDown) is >= 0 and var i ? first + i : KeyCode.None;

    internal IEnumerable<KeyCode> HeldKeys =>
        from i in Enumerable.Range(0, buttons.Length) where buttons[i].Value != 0 select first + i;

    // Sticks tremble and lean without anyone pressing a thing.
    private ReadOnlySpan<Button> Buttons => buttons.AsSpan(0, Math.Min(buttons.Length, KeyCode.LeftStickLeft - first));

    /// <summary>"LeftStickUp" becomes "Left Stick Up".</summary>
    private protected static string Spaced(KeyCode key) =>
        string.Concat(key.ToString().Select((letter, i) => i > 0 && char.IsUpper(letter) ? $" {letter}" : $"{letter}"));
}
