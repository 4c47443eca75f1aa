namespace Game;

public static partial class PlayerManager
{
    /// <summary>One of the two places at the screen.</summary>
    public sealed class PlayerSlot
    {
        public bool canJoin;
        public JoinState joinState;
        public ControllerState controllerState;

        /// <summary>The player may hand over to another user of the platform, and asked to.</summary>
        public bool canSwitch;
        public bool requestedSwitch;

        /// <summary>The first press only shows how to join.</summary>
        public bool promptBeforeJoin;

        public int controllerId;

        /// <summary>Player one has gone, and whoever leaves this place takes that one.</summary>
        public bool movesUp;

        /// <summary>The controller is known and is handed over in the next step.</summary>
        public bool shouldAssignController;

        /// <summary>The player never pressed a button to join, and has the next controller that comes, or the keyboard once used.</summary>
        public bool takesFirstController;

        /// <summary>The platform gave the controller to somebody else while the game slept.</summary>
        public bool controllerDisconnectFromPlm;

        public enum JoinState { NotJoining, JoinPromptDisplayed, JoinRequested, Joined, Leaving }

        /// <summary>Without a controller there is still the keyboard.</summary>
        public enum ControllerState { NoController, UsingController, Disconnected, ReconnectPromptDisplayed }
    }
}
