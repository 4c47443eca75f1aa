namespace Stage;

/// <summary>The window can't open here. The message is one line for the player that says what is missing.</summary>
public sealed class NoDisplayException(string missing) : Exception($"Can't open the game's window: {missing}.");
