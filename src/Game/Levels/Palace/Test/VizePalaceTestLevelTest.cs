/*
 * Creates three dice at once when OpenFire is called, and three more after each Delay.
 */
namespace Game;

/// <summary>Three matchboxes that spit dice in time. Nothing harms them.</summary>
public sealed class VizePalaceTestLevelTest : LevelProperties.VizePalaceTest.Entity
{
    private const float Delay = 2;

    public BasicProjectile basic = null!;
    public Transform shoot1 = null!, shoot2 = null!, shoot3 = null!;
    public float speed = 200;

    public void OpenFire() => Every(Delay, Spit, atOnce: true);

    private void Spit()
    {
        basic.Create(shoot1.Position2D, 0, speed);
        basic.Create(shoot3.Position2D, 0, speed);
        // This box stands at the right (x 570), so a negative speed sends its die left.
        basic.Create(shoot2.Position2D, 0, -speed);
        animator!.Play("Spit");
    }
}
