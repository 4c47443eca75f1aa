using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>Whoever looks out of one window. A baby can be shot, which sends it to bed without throwing; a nun cannot.</summary>
public sealed class ZavirStagePlayLevelWindow : AbstractCollidableObject
{
    private const float BottleDrop = 30;

    public ZavirStagePlayLevelWindowProjectile ruler = null!, bottle = null!;

    private float speed;

    public void WindowOpenNun() => animator!.Play("Window_Nun");

    public void WindowClosed() => animator!.Play("Off");

    public void ShootRuler(float rulerSpeed)
    {
        var place = transform.Position2D;
        ruler.Create(place, place.AngleTo(new PlayerTarget().Position), rulerSpeed);
    }

    public void WindowOpenBaby(Baby baby)
    {
        speed = baby.bottleSpeed;
        GiveHealth(baby.HP, Bawl);
        IsSolid = true;
        animator!.Play(Rand.Bool() ? "Window_Baby_Girl" : "Window_Baby_Boy");
    }

    internal void ShootBottle()
    {
        // It is aimed at nobody, but it uses up a player's turn.
        PlayerManager.GetNext();
        bottle.Create(transform.Position2D - new Vector2(0, BottleDrop), -90, speed);
    }

    internal void LeftWindow() => IsSolid = false;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        LeftWindow();
    }

    private void Bawl()
    {
        animator!.SetTrigger("Dead");
        LeftWindow();
    }
}
