/*
 * Moves a duck leftwards while it bobs between the top of the scene and a low point drawn once in
 * Init, braking near the turns. A hit on the duck or on the bulb it carries goes to OnDamageTaken,
 * which frees the bulb and makes the duck twirl for a while. The bulb also drops when a player is
 * nearly below, and from then on it runs its own fall and explosion.
 */
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>A gallery duck that bobs along on its string. Hit, it twirls and shows its blank back, and is harmless meanwhile.</summary>
public sealed class ClownLevelDucks : AbstractProjectile
{
    private const float EndX = -840, BombSight = 10;

    /// <summary>So near to a turn it brakes, by so much a frame, down to a share of its speed.</summary>
    private const float BrakeDistance = 100, SpeedStep = 4, SlowestShare = 1 / 3f;

    public ClownLevelBomb? bomb;
    public Effect sparkTemplate = null!;

    private Duck properties = null!;
    private float speedY;
    private bool slowDown = true;

    public bool IsSpinning => animator!.GetBool("Spin");

    public void Init(Duck duck)
    {
        (properties, speedY) = (duck, duck.duckYMovementSpeed);
        Get<DamageReceiver>()!.OnDamageTaken += OnDamageTaken;
        bomb?.Get<DamageReceiver>()!.OnDamageTaken += OnBombHit;
        StartRoutine(move_cr(ClownScene.Top - duck.duckYHeightRange.RandomFloat()));
    }

    /// <summary>
    /// No timer here, unlike a hit, so the parried duck goes on twirling.
    /// </summary>
    public override void OnParry(AbstractPlayerController player) => Spin(true, pink: false);

    private void OnBombHit(DamageDealer.DamageInfo info)
    {
        if (bomb is not null)
            OnDamageTaken(info);
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        // Comes before the check, so a hit on a twirling duck still frees the bomb.
        DropBomb();
        if (IsSpinning || dead)
            return;
        // Read before Spin clears it, so that a pink duck can be parried again after its twirl.
        var wasPink = CanParry;
        PlayHere("clown_regular_duck_spin");
        sparkTemplate.Create(Get<Collider>()!.Bounds.Center);
        Spin(true, pink: false);
        DoAfter(properties.spinDuration, () => Spin(false, wasPink));
    }

    private void Spin(bool spins, bool pink)
    {
        animator!.SetBool("Spin", spins);
        SetParryable(pink);
        IsSolid = !spins;
    }

    private void DropBomb()
    {
        bomb?.Drop(properties.bombSpeed);
        // Forgotten once dropped, so it falls once, and later hits on it no longer reach the duck.
        bomb = null;
    }

    private IEnumerator<Wait> move_cr(float low)
    {
        // EndX is looked at only at a turn, so a duck past it still finishes its climb or descent.
        // MoveTowards lands exactly on the target, which lets the inner loop compare with !=.
        for (var target = low; transform.Position.X > EndX; target = target == low ? ClownScene.Top : low)
            while (transform.Position.Y != target)
            {
                yield return Wait.Frame;
                // SpeedStep counts frames, not seconds, so a frame in which no time passes must
                // not change the speed.
                if (LocalDeltaTime == 0)
                    continue;
                var (x, y) = (transform.Position.X, transform.Position.Y);
                slowDown |= MathF.Abs(y - target) < BrakeDistance;
                VaryingSpeed();
                transform.SetPosition(
                    x - properties.duckXMovementSpeed * LocalDeltaTime, MathUtils.MoveTowards(y, target, speedY * LocalDeltaTime));
                if (bomb is not null && PlayerManager.Living.GapTo(x) < BombSight)
                    DropBomb();
            }
        Die();
    }

    private void VaryingSpeed()
    {
        // With a full speed of 120 it loses 4 a frame down to 40, then slowDown clears and it
        // gains 4 a frame. Near a turn move_cr keeps setting slowDown again, which holds it at 40.
        if (!slowDown)
            speedY = MathF.Min(speedY + SpeedStep, properties.duckYMovementSpeed);
        else if (speedY > properties.duckYMovementSpeed * SlowestShare)
            speedY -= SpeedStep;
        else
            slowDown = false;
    }
}

/// <summary>A light bulb under a duck. It falls by itself, whatever becomes of the duck.</summary>
public sealed class ClownLevelBomb : BasicDamageDealingObject
{
    private const float Gravity = 300;
    private const int SmokesOneIn = 3;

    public Effect explosionTemplate = null!, shards = null!;
    public Animator smokeTemplate = null!;

    public void Drop(float speed) => StartRoutine(drop_bomb_cr(speed));

    private IEnumerator<Wait> drop_bomb_cr(float speed)
    {
        // Cut loose first, or it would follow the duck and be destroyed along with it.
        transform.SetParent(null);
        animator!.SetBool("Fall", true);
        PlayHere("clown_bulb_fall");
        yield return FlyInArc(new(new(0, -speed), Gravity), Level.Current!.Ground);
        explosionTemplate.Create(transform.Position);
        shards.Create(transform.Position);
        if (Chance.Whim(SmokesOneIn) == 0)
            smokeTemplate.CopyAt(transform.Position2D);
        PlayHere("clown_bulb_explosion");
        SceneObject.Destroy();
    }
}
