/*
 * Gives the game one shared, replaceable platform interface, StoreOnlineInterface by default.
 */
namespace Game;

public sealed class OnlineManager
{
    public static OnlineManager Instance { get; } = new();

    public OnlineInterface Interface { get; set; } = new StoreOnlineInterface();

    public void Init() => Interface.Init();
}
