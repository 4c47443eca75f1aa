namespace Game;

/// <summary>A platform that puts games to sleep and wakes them, or keeps them waiting while something else is in front.</summary>
public interface PlmInterface
{
    event Action? OnSuspend;
    event Action? OnResume;
    event Action? OnConstrained;
    event Action? OnUnconstrained;

    void Init() { }

    bool IsConstrained() => false;
}

/// <summary>A plain computer leaves its games alone.</summary>
public sealed class DummyPlmInterface : PlmInterface
{
    public event Action? OnSuspend { add { } remove { } }
    public event Action? OnResume { add { } remove { } }
    public event Action? OnConstrained { add { } remove { } }
    public event Action? OnUnconstrained { add { } remove { } }
}

public sealed class PlmManager
{
    public static PlmManager Instance { get; } = new();

    public PlmInterface Interface { get; set; } = new DummyPlmInterface();

    public void Init()
    {
        Interface.Init();
        Interface.OnSuspend += static () => Log.Info("OnSuspend()");
        Interface.OnResume += static () => Log.Info("OnResume()");
        Interface.OnConstrained += static () => Log.Info("OnConstrained()");
        Interface.OnUnconstrained += static () => Log.Info("OnUnconstrained()");
    }
}
