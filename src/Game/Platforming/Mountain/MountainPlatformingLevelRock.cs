namespace Game;

/// <summary>Goes up small, far away and harmless, and comes down on the path.</summary>
public sealed class MountainPlatformingLevelRock : AbstractProjectile
{
    public const float Width = 190;

    private const float LAUNCH_VELOCITY_X = 500, LAUNCH_VELOCITY_Y = 1000, GRAVITY = 1000;
    private const float OutOfSight = 100;

    public Effect explosion = null!;
    public SpriteDeathParts[] deathParts = [];

    private Vector2 fallPos;
    private float velocity, delay;

    public MountainPlatformingLevelRock Create(Vector2 startPos, Vector2 fallPos, float velocity, float delay)
    {
        var rock = this.CopyAt(startPos);
        (rock.fallPos, rock.velocity, rock.delay) = (fallPos, velocity, delay);
        return rock;
    }

    public override void Die()
    {
        if (dead)
            return;
        base.Die();
        PlayHere("castle_giant_rock_smash");
        explosion.Create(transform.Position);
        Array.ForEach(deathParts, piece => piece.CreatePart(transform.Position));
        ShakeCamera(10, 0.4f);
        Remove();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Get<Collider>()!.Enabled = false;
        animator!.SetBool("PickedA", Rand.Bool());
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(launch_cr());
    }

    private IEnumerator<Wait> launch_cr()
    {
        var launch = new Vector2(Chance.Float(-LAUNCH_VELOCITY_X, LAUNCH_VELOCITY_X), LAUNCH_VELOCITY_Y);
        while (transform.Position.Y < Lookout.View.MaxY + OutOfSight)
        {
            transform.Position2D += launch * BrimbleTime.Delta;
            yield return Wait.Frame;
        }
        animator!.SetTrigger("getBig");
        transform.Position2D = fallPos;
        Get<Collider>()!.Enabled = true;
        GetInChildren<Renderer>()!.SortingLayer = nameof(SpriteLayer.Projectiles);
        yield return WaitFor(delay);
        while (true)
        {
            transform.AddPosition(y: -velocity * BrimbleTime.Delta);
            velocity += GRAVITY * BrimbleTime.Delta;
            yield return Wait.Frame;
        }
    }
}
