namespace Game;

/// <summary>The three reels of the penny machine. Whatever they do, they do one after another.</summary>
public sealed class Slots : AbstractPausableComponent
{
    private const float DELAY = 0.2f;

    public FrogsLevelMorphedSlot[] reels = [];

    public enum Mode { Snake, Tiger, Bison, Oni }

    public bool Shown { get => SceneObject.Active; set => SceneObject.Active = value; }

    public void Spin() => InTurn(static reel => reel.StartSpin());

    public void Stop(Mode mode) => InTurn(reel => reel.StopSpin(mode));

    public void StartFlash() => InTurn(static reel => reel.Flash());

    private void InTurn(Action<FrogsLevelMorphedSlot> act)
    {
        foreach (var (index, reel) in reels.Index())
            DoAfter(index * DELAY, () => act(reel));
    }
}
