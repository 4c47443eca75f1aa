/*
 * Drives a car straight across the floor and destroys it beyond the far edge. Init must come
 * before the first step, since EachStep reads the tuning and direction it stores. On a car with a
 * switch, Init also ties the parry to ShootMissile, which fires upwards and then withdraws the
 * switch.
 */
namespace Game;

/// <summary>Some carry a pink switch, and fire one missile at the toads for whoever parries it.</summary>
public sealed class RetroArcadeToadCar : AbstractCollidableObject
{
    private const float SPAWN_X = 450;

    public BasicProjectile? missileTemplate;
    public ParrySwitch? parrySwitch;

    private LevelProperties.RetroArcade.Toad p = null!;
    private int direction;

    public void Init(LevelProperties.RetroArcade.Toad p, int direction)
    {
        (this.p, this.direction) = (p, direction);
        // Direction 1 starts at -450 and drives right; -1 starts at 450 and drives left.
        transform.Position2D = new(-direction * SPAWN_X, Level.Current!.Ground);
        transform.SetScale(x: direction);
        parrySwitch?.OnActivate += ShootMissile;
        PlayHere("arcade_car");
    }

    protected override void EachStep()
    {
        transform.AddPosition(x: direction * p.carSpeed * BrimbleTime.FixedDelta);
        // Multiplying by direction lets one test serve both ways: at -451 with direction -1 the
        // product is 451.
        if (transform.Position.X * direction > SPAWN_X)
            SceneObject.Destroy();
    }

    private void ShootMissile()
    {
        missileTemplate!.Create(parrySwitch!.transform.Position2D, 90, p.missileSpeed);
        PlayHere("arcade_missile");
        parrySwitch.IsOffered = false;
        ParryPaint.Show(parrySwitch.SceneObject, false);
        RetroArcadeEnemy.Unpick(parrySwitch.Get<Puppet>()!);
    }
}
