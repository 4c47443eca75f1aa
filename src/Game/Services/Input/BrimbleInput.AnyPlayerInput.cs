/*
 * Answers button questions for both players together: each query hands a test to Either, which is
 * true as soon as one player passes it. New presses, and any button held, count for nothing while
 * a prompt interrupts; GetButton and GetButtonUp still answer then.
 */
namespace Game;

public static partial class BrimbleInput
{
    /// <summary>Both players at once, for menus that either may operate.</summary>
    /// <param name="checkIfDead">Whether a dead player has no say.</param>
    public sealed class AnyPlayerInput(bool checkIfDead = false)
    {
        /// <summary>
        /// Player one has to come first, because IsDead tells the players apart by index 0.
        /// </summary>
        private readonly InputPlayer[] players =
            [PlayerManager.GetPlayerInput(PlayerId.PlayerOne), PlayerManager.GetPlayerInput(PlayerId.PlayerTwo)];

        public bool GetButton(BrimbleButton button) => Either(static (player, button) => player.GetButton(button), button);

        public bool GetButtonDown(BrimbleButton button) =>
            !InterruptingPrompt.IsInterrupting() && Either(static (player, button) => player.GetButtonDown(button), button);

        public bool GetButtonUp(BrimbleButton button) => Either(static (player, button) => player.GetButtonUp(button), button);

        public bool GetAnyButtonDown() => !InterruptingPrompt.IsInterrupting() && Either(static (player, _) => player.GetAnyButtonDown());

        public bool GetAnyButtonHeld() => !InterruptingPrompt.IsInterrupting()
            && Either(static (player, _) => player.Controllers.Any(static controller => controller.GetAnyButtonHeld()));

        public bool IsDead(InputPlayer player) =>
            !PlayerManager.DoesPlayerExist(player == players[0] ? PlayerId.PlayerOne : PlayerId.PlayerTwo);

        /// <summary>
        /// A dead player's press is passed over, not final: with checkIfDead, if player one is dead
        /// and both press, player two still makes it true.
        /// </summary>
        private bool Either(Func<InputPlayer, BrimbleButton, bool> does, BrimbleButton button = BrimbleButton.None)
        {
            foreach (var player in players)
                if (does(player, button) && !(checkIfDead && IsDead(player)))
                    return true;
            return false;
        }
    }
}
