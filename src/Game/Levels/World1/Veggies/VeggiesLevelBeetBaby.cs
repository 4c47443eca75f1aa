/*
 * Create, called on a template, places a copy, gives it its type and heading and starts fly_cr on
 * that copy, not on the template. Once above MAX_Y the copy stops hurting on touch and spawns its
 * drops from where it is.
 */
namespace Game;

/// <summary>Flies to the top of the picture and bursts there into a fan of drops.</summary>
public sealed class VeggiesLevelBeetBaby : AbstractCollidableObject
{
    private const int BULLET_COUNT = 3, BULLET_COUNT_FAT = 5;
    private const float Down = -90;

    public VeggiesLevelBeetBabyBullet bulletTemplate = null!;

    public enum Type { Regular, Fat, Pink }

    public Type type { get; private set; }

    public void Create(Type type, float speed, float childSpeed, float range, Vector2 position, float rotation)
    {
        var baby = this.CopyAt(position);
        (baby.type, baby.transform.Angle) = (type, rotation);
        baby.animator!.Play(type.ToString());
        baby.StartRoutine(baby.fly_cr(MathUtils.AngleToDirection(rotation) * speed, childSpeed, range));
    }

    private IEnumerator<Wait> fly_cr(Vector2 velocity, float childSpeed, float range)
    {
        yield return FlyOn(velocity, until: () => transform.Position.Y > VeggiesLevelBeet.MAX_Y);
        HurtsOnTouch = false;
        animator!.SetTrigger("Explode");
        // The fan is centred on straight down: a range of 90 bounds it at -135 and -45 degrees.
        // Pink only makes the drops parryable and leaves their number at 3.
        foreach (var angle in MathUtils.Fan(Down - range / 2, Down + range / 2, type == Type.Fat ? BULLET_COUNT_FAT : BULLET_COUNT))
            bulletTemplate.Create(transform.Position2D, angle, childSpeed).SetParryable(type == Type.Pink);
    }
}
