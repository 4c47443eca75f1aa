namespace Game;

/// <summary>One lantern has horns. Whoever shoots it down before the frogs fold up gets the machine's worst.</summary>
public sealed class FrogsLevelDemonTrigger : AbstractCollidableObject
{
    public Effect burst = null!;

    public bool isTriggered { get; private set; }

    protected override void WhenCreated()
    {
        base.WhenCreated();

        // Shots hurt it by its tag; by its receiver's type, homing ones don't seek it.
        SceneObject.Tag = nameof(Tags.Enemy);
        GiveHealth(0, () =>
        {
            isTriggered = true;
            IsSolid = Get<Renderer>()!.Enabled = false;
            burst.Create(transform.Position);
            PlayHere("level_frogs_demon_trigger");
        });
    }
}
