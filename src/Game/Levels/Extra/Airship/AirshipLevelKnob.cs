namespace Game;

/// <summary>A lantern's sore spot. It follows its place without hanging on it: as a piece of the boss it would stop shots.</summary>
public class AirshipLevelKnob : ParrySwitch
{
    private const float Radius = 20;

    private Transform? target;

    /// <summary>Whether it can be parried.</summary>
    public bool enabled
    {
        get => Get<Collider>()!.Enabled;
        set => Get<Collider>()!.Enabled = value;
    }

    public static AirshipLevelKnob Create(Transform target) => Create(new AirshipLevelKnob(), "Airship_Knob", target);

    protected static T Create<T>(T knob, string name, Transform target)
        where T : AirshipLevelKnob
    {
        knob.target = target;
        World.Add(new SceneObject(name) { new CircleCollider { Radius = Radius, IsTrigger = true }, knob });
        knob.UpdateLocation();
        knob.EndWithBoss(() => knob.enabled = false);
        return knob;
    }

    protected override void EachFrameLate() => UpdateLocation();

    private void UpdateLocation()
    {
        if (target?.SceneObject.IsAlive == true)
            transform.Position = target.Position;
    }
}
