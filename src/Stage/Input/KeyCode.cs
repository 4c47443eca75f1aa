namespace Stage;

/// <summary>
/// Every key and button that a hand can find. A keyboard's keys are places, named as on a US keyboard:
/// W, A, S and D lie under the same fingers whatever is printed on them.
/// </summary>
public enum KeyCode
{
    None = 0,

    A = 4, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit1 = 30, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, Digit0,
    Enter = 40, Escape, Backspace, Tab, Space,
    Minus = 45, Equals, LeftBracket, RightBracket, Backslash,
    Semicolon = 51, Quote, BackQuote, Comma, Period, Slash, CapsLock,
    F1 = 58, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    PrintScreen = 70, ScrollLock, Break, Insert, Home, PageUp, Delete, End, PageDown,
    Right = 79, Left, Down, Up,
    NumLock = 83, KeypadDivide, KeypadMultiply, KeypadMinus, KeypadPlus, KeypadEnter,
    Keypad1 = 89, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9, Keypad0, KeypadPeriod,
    Angle = 100,
    LeftControl = 224, LeftShift, LeftAlt, LeftCommand, RightControl, RightShift, RightAlt, RightCommand,

    MouseLeft = 513, MouseMiddle, MouseRight, MouseBack, MouseForward,

    // Gamepad buttons go by their place too: South is A on one make, B or a cross on another.
    PadSouth = 600, PadEast, PadWest, PadNorth,
    PadBack = 604, PadGuide, PadStart,
    PadLeftStick = 607, PadRightStick, PadLeftShoulder, PadRightShoulder,
    PadUp = 611, PadDown, PadLeft, PadRight,
    PadExtra1 = 615, PadRightPaddle1, PadLeftPaddle1, PadRightPaddle2, PadLeftPaddle2, PadTouchpad,
    PadExtra2 = 621, PadExtra3, PadExtra4, PadExtra5, PadExtra6,
    LeftTrigger = 626, RightTrigger,

    LeftStickLeft = 628, LeftStickRight, LeftStickUp, LeftStickDown,
    RightStickLeft = 632, RightStickRight, RightStickUp, RightStickDown,
}
