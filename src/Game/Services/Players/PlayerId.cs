/*
 * Tells the two players apart; PlayerManager's registry refuses Any and None with a warning.
 */
namespace Game;

public enum PlayerId
{
    PlayerOne,
    PlayerTwo,
    Any = int.MaxValue - 1,
    None = int.MaxValue,
}
