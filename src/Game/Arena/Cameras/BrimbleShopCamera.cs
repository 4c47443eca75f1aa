/*
 * Registers itself as Current when created, a later one taking the place of an earlier, and
 * otherwise only sets its view size.
 */
namespace Game;

/// <summary>Stands before the counter.</summary>
public sealed class BrimbleShopCamera : AbstractBrimbleGameCamera
{
    public static BrimbleShopCamera? Current { get => field.IsAlive ? field : null; private set; }

    protected override float OrthographicSize => 360;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;
    }
}
