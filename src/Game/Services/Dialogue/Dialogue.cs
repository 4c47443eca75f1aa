namespace Game;

/// <summary>What the people on the maps remember of the players who play now, as the text that the slot keeps.</summary>
public static class Dialogue
{
    public static string Variables { get; set; } = "";
}
