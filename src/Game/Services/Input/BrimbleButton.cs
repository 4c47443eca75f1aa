/*
 * Names the numbers by which an InputPlayer knows its actions, and lets callers pass the name:
 * each extension casts it to int and calls the player's own method of that name.
 */
namespace Game;

/// <summary>What players can ask for. Stored controls hold the numbers.</summary>
public enum BrimbleButton
{
    MoveHorizontal = 0,
    MoveVertical = 1,
    Jump = 2,
    Shoot = 3,
    Super = 4,
    SwitchWeapon = 5,
    Lock = 6,
    Dash = 7,
    Pause = 8,
    /// <summary>
    /// The numbers 9, 10 and 17 are unused. Closing such a gap would turn a stored 11 into another
    /// action.
    /// </summary>
    NextPage = 11,
    PreviousPage = 12,
    Accept = 13,
    Cancel = 14,
    EquipMenu = 15,
    MenuUp = 16,
    MenuLeft = 18,
    MenuDown = 19,
    MenuRight = 20,
    Debug = 21,
    MenuHorizontal = 22,
    MenuVertical = 23,
    None = 100000,
}

public static class BrimbleButtonExtensions
{
    extension(InputPlayer player)
    {
        public bool GetButton(BrimbleButton button) => player.GetButton((int)button);

        public bool GetButtonDown(BrimbleButton button) => player.GetButtonDown((int)button);

        public bool GetButtonUp(BrimbleButton button) => player.GetButtonUp((int)button);

        public void Press(BrimbleButton button) => player.Press((int)button);

        public void Release(BrimbleButton button) => player.Release((int)button);

        public void Tap(BrimbleButton button) => player.Tap((int)button);
    }
}
