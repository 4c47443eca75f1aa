/*
 * Throws a rock up out of view, moves it over the path and drops it with a shadow beneath. Create
 * copies the template and stores where, how fast and how late it falls; launch_cr then goes
 * through flight, pause and fall, calling CastShadow from the pause on. The rock is not solid
 * until it is at fallPos, and WhenDead breaks it up with a sound, parts and a shaken camera.
 */
namespace Game;

/// <summary>Goes up small, far away and harmless, and comes down on the path.</summary>
public sealed class MountainPlatformingLevelRock : AbstractProjectile
{
    /// <summary>With the grit at its sides, which does not hurt: between two rocks there is room to stand.</summary>
    public const float Width = 340;

    private const float LAUNCH_VELOCITY_X = 500, LAUNCH_VELOCITY_Y = 1000, GRAVITY = 1000;
    private const float OutOfSight = 100, ShadowReach = 1000;

    public Effect explosion = null!;
    public SpriteDeathParts[] deathParts = [];

    public Transform shadow = null!;

    private Vector2 fallPos;
    private float velocity, delay;

    public MountainPlatformingLevelRock Create(Vector2 startPos, Vector2 fallPos, float velocity, float delay)
    {
        var rock = this.CopyAt(startPos);
        (rock.fallPos, rock.velocity, rock.delay) = (fallPos, velocity, delay);
        return rock;
    }

    protected override void WhenDead()
    {
        PlayHere("castle_giant_rock_smash");
        explosion.Create(transform.Position);
        Array.ForEach(deathParts, piece => piece.CreatePart(transform.Position));
        ShakeCamera(10, 0.4f);
        Remove();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsSolid = false;
        animator!.SetBool("PickedA", Rand.Bool());
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(launch_cr());
    }

    /// <summary>It grows as the rock comes nearer.</summary>
    private void CastShadow()
    {
        // Looks straight down for ground within ShadowReach and hides the shadow if there is none.
        // The scale goes from 1.2 at a distance of 1000 to 2.4 at the ground: at 500 it is 1.8.
        var floor = Queries.RayCast(transform.Position2D, -Vector2.UnitY, ShadowReach, 1 << (int)Layers.Bounds_Ground);
        shadow.SceneObject.Active = floor.Collider is not null;
        shadow.Position2D = floor.Point;
        shadow.LocalScale = new(new Vector2(float.Lerp(2.4f, 1.2f, floor.Distance / ShadowReach)), 1);
    }

    private IEnumerator<Wait> launch_cr()
    {
        var launch = new Vector2(Chance.Float(-LAUNCH_VELOCITY_X, LAUNCH_VELOCITY_X), LAUNCH_VELOCITY_Y);
        // GRAVITY is left out of the way up, so the rock keeps its speed until it is OutOfSight
        // above the view.
        while (transform.Position.Y < Lookout.View.MaxY + OutOfSight)
        {
            transform.Position2D += launch * BrimbleTime.Delta;
            yield return Wait.Frame;
        }
        animator!.SetTrigger("getBig");
        transform.Position2D = fallPos;
        IsSolid = true;
        GetInChildren<Renderer>()!.PutOn(SpriteLayer.Projectiles);
        // Cast before the wait, so the shadow marks the spot during the delay as well.
        CastShadow();
        yield return WaitFor(delay);
        while (true)
        {
            transform.AddPosition(y: -velocity * BrimbleTime.Delta);
            velocity += GRAVITY * BrimbleTime.Delta;
            CastShadow();
            yield return Wait.Frame;
        }
    }
}
