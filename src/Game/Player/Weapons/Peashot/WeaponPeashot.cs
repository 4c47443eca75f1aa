/*
 * Fires the small seeds in a stream and the big seed as the EX shot. The base class creates each
 * shot, and fireBasic and fireEx then give it speed, damage and whatever else its kind needs.
 * After that WeaponPeashotExProjectile runs by itself, switching between flying and stalling as
 * its bites land.
 */
using Tuning = Game.WeaponProperties.LevelWeaponPeashot;

namespace Game;

/// <summary>Every player's first weapon: a stream of straight seeds, and a big one that bores through.</summary>
public sealed partial class WeaponPeashot : AbstractLevelWeapon
{
    private const string Loop = "player_default_fire_loop", LoopOfSecond = "player_default_fire_loop_p2";

    // The stream is a little wider than one seed.
    private static readonly float[] yPositions = [0, 20, 40, 20];

    /// <summary>
    /// Moves on only when a seed was really made, so the offsets run 0, 20, 40, 20 and round again
    /// without gaps.
    /// </summary>
    private int currentY;

    protected override bool rapidFire => Tuning.Basic.rapidFire;

    protected override float rapidFireRate => Tuning.Basic.rapidFireRate;

    public override void BeginBasic()
    {
        PlayHere("player_default_fire_start");
        BasicSoundLoop(Loop, LoopOfSecond);
        base.BeginBasic();
    }

    public override void EndBasic()
    {
        base.EndBasic();
        StopLoopSound(Loop, LoopOfSecond);
    }

    protected override AbstractProjectile? fireBasic()
    {
        if (base.fireBasic() is not BasicProjectile shot)
            return null;
        (shot.Speed, shot.Damage) = (Tuning.Basic.speed, Tuning.Basic.damage);
        shot.DamagesType.PlayerProjectileDefault();
        shot.CollisionDeath.PlayerProjectileDefault();
        shot.transform.AddPosition(y: yPositions[currentY]);
        currentY = (currentY + 1) % yPositions.Length;
        return shot;
    }

    protected override AbstractProjectile? fireEx()
    {
        if (base.fireEx() is not WeaponPeashotExProjectile shot)
            return null;
        (shot.moveSpeed, shot.Damage, shot.maxDamage) = (Tuning.Ex.speed, Tuning.Ex.damage, Tuning.Ex.maxDamage);
        shot.hitFreezeTime = Tuning.Ex.freezeTime;
        // Time for the stall after a bite plus the flight over damageDistance. A stall of 0.1 and
        // 100 units at speed 1000 would give 0.2.
        shot.DamageRate = Tuning.Ex.freezeTime + Tuning.Ex.damageDistance / Tuning.Ex.speed;
        new MeterScoreTracker(MeterScoreTracker.Type.Ex).Add(shot);
        return shot;
    }
}

/// <summary>Bores through whoever it meets: it stalls with every bite and dies when it has had enough.</summary>
public sealed class WeaponPeashotExProjectile : AbstractProjectile
{
    public Effect hitFXTemplate = null!;
    public SceneObject hitFxRoot = null!;

    private float timeUntilUnfreeze;
    private float totalDamage;

    public float moveSpeed { get; set; }

    public float maxDamage { get; set; }

    public float hitFreezeTime { get; set; }

    protected override void EachStep()
    {
        base.EachStep();
        if (dead)
            return;
        // A step either counts down or moves, so flight resumes in the step after the timer has
        // run out.
        if (timeUntilUnfreeze > 0)
            timeUntilUnfreeze -= BrimbleTime.FixedDelta;
        else
            transform.MoveForward2D(moveSpeed * BrimbleTime.FixedDelta);
    }

    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionEnemy(hit, phase);
        var landed = damageDealer?.DealDamage(hit) ?? 0;
        // A touch that does no damage neither stalls the seed nor counts towards its limit.
        if (landed <= 0)
            return;
        totalDamage += landed;
        // Reaching the limit exactly is not enough: with bites of 8 and a limit of 24, the fourth
        // one kills. That last bite still gets its effect and sound.
        if (totalDamage > maxDamage)
            Die();
        hitFXTemplate.Create(hitFxRoot.Transform.Position).SceneObject.DressFor(PlayerId);
        PlayHere("player_ex_impact_hit");
        timeUntilUnfreeze = hitFreezeTime;
    }
}
