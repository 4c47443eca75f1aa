namespace Game;

/// <summary>Every few rounds of an idle clip, it lets a puppet do something else.</summary>
public sealed class MapNPCRandomTrigger : AbstractSceneComponent
{
    public int triggerMinFrequency = 3, triggerMaxFrequency = 5;
    public string trigger = "blink";

    private int loopToWait;

    public void Looped()
    {
        if (--loopToWait > 0)
            return;
        Draw();
        animator!.SetTrigger(trigger);
    }

    protected override void WhenStarted() => Draw();

    private void Draw() => loopToWait = Chance.Int(triggerMinFrequency, triggerMaxFrequency + 1);
}
