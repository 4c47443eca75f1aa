/*
 * Sends the heart out of the bird's breast, up and back, while it spits fans of wax at a player.
 * InitHeart must come first, since it picks the string of waits and fills the cursor of drop
 * counts. StartHeartAttack then runs two routines side by side: accend_cr moves and sizes the
 * heart, spreadShot_cr times and aims the volleys. When the climb and return are over the heart
 * switches itself off, which the bird waits for. The drops are projectiles that leave puffs behind
 * them.
 */
using System.Numerics;

namespace Game;

/// <summary>The wax seal on his breast. It jumps out, spits hot wax, and is the only thing that can be hurt until it is back.</summary>
public sealed class FlyingBirdLevelHeart : LevelProperties.FlyingBird.Entity
{
    internal const float WindUp = 0.125f;

    private const float ProjectileOffsetX = 72;
    private const float ScaleRate = 1.75f, ScaleStartPosition = 100, InitialScale = 0.5f, TargetScale = 1;
    private const float BelowGround = 150;

    public Effect puffFX = null!;
    public FlyingBirdLevelHeartProjectile projectileTemplate = null!;

    private PatternCursor counts = new();
    /// <summary>
    /// Which string of waits is in use. It outlives the attack, so the next one goes on from here.
    /// </summary>
    private int mainShootIndex;
    private bool faceRight;
    private float size;

    private int Side => faceRight ? 1 : -1;

    public void InitHeart()
    {
        mainShootIndex = Chance.Int(0, tuning.heart.shootString.Length);
        counts = FlyingBirdLevel.InTurn(tuning.heart.numOfProjectiles);
    }

    public void StartHeartAttack(Vector2 breast)
    {
        transform.Position2D = breast;
        // Chosen once for the whole attack, and before Resize, which needs the side to mirror the
        // picture.
        faceRight = PlayerTarget.NextCenter().X > breast.X;
        Resize(InitialScale);
        SceneObject.Active = true;
        StartRoutine(accend_cr(tuning.heart));
        StartRoutine(spreadShot_cr(tuning.heart));
    }

    public void SpawnFX() => puffFX.Create(transform.Position);

    protected override void OnBossDeath()
    {
        HurtsOnTouch = TakesHits = false;
        Succumb("Death");
        MoveTo(transform.Position2D with { Y = Level.Current!.Ground - BelowGround }, tuning.heart.movementSpeed);
    }

    private void Resize(float to)
    {
        size = Math.Clamp(to, InitialScale, TargetScale);
        // The picture looks left, so facing right takes a negative width.
        transform.SetScale(-Side * size, size);
    }

    private IEnumerator<Wait> accend_cr(LevelProperties.FlyingBird.Heart heart)
    {
        var start = transform.Position2D;
        // MoveTowards moves the heart and answers true on arrival, so the step is taken in the
        // condition itself. Growing from 0.5 to 1 at 1.75 a second is done in about 0.29 seconds,
        // and the clamp holds it there.
        while (!transform.MoveTowards(start + new Vector2(0, heart.heartHeight), heart.movementSpeed * BrimbleTime.Delta))
        {
            Resize(size + ScaleRate * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
        while (!transform.MoveTowards(start, heart.movementSpeed * BrimbleTime.Delta))
        {
            // It shrinks only on the last 100 units of the way down.
            if (transform.Position.Y < start.Y + ScaleStartPosition)
                Resize(size - ScaleRate * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
        SceneObject.Active = false;
    }

    private IEnumerator<Wait> spreadShot_cr(LevelProperties.FlyingBird.Heart heart)
    {
        // The same player is the target of all the volleys, but the position is read afresh for
        // each.
        var target = PlayerTarget.Next();
        var waits = PatternCursor.AtRandom(heart.shootString[mainShootIndex]);
        for (var volley = 0; volley < heart.shotCount; volley++)
        {
            yield return WaitFor(waits.Current.Number);
            animator!.SetTrigger("Attack");
            yield return WaitFor(WindUp);

            // It never spits backwards: whoever is behind it is aimed at as in a mirror.
            var way = target.Position - transform.Position2D;
            // Facing left, a target 50 to the right is taken as 50 to the left. Half the widest
            // angle comes off because the fan is counted from its edge: with spreads from 0 to 60
            // the drops lie from 30 below the aim to 30 above it.
            var aim = MathUtils.DirectionToAngle(way with { X = MathF.Abs(way.X) * Side }) - heart.spreadAngle.max / 2;
            var (mouth, count) = (transform.Position2D + new Vector2(ProjectileOffsetX * Side, 0), counts.Next().Int);
            PlayHere("level_flyingbird_stretcher_regurgitate_projectile");
            foreach (var spread in MathUtils.Fan(heart.spreadAngle.min, heart.spreadAngle.max, count))
                projectileTemplate.Create(mouth, aim + spread, heart.projectileSpeed);

            // Every drop uses up a wait, and so does the fan.
            waits.Index += count + 1;
            // With 8 waits, a count of 3 at index 4 adds 4 and comes round to 0, and the next
            // string is due. The cursor in hand keeps its old string, so the change shows only in
            // the next attack.
            if (waits.Index == 0)
                mainShootIndex = (mainShootIndex + 1) % heart.shootString.Length;
        }
    }
}

/// <summary>A drop of hot wax, smoking.</summary>
public sealed class FlyingBirdLevelHeartProjectile : BasicProjectile
{
    private const float FirstPuff = 0.17f, PuffEvery = 0.2f;

    public Effect FX = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(spawn_fx_cr());
    }

    private IEnumerator<Wait> spawn_fx_cr()
    {
        // Puffs come 0.17, 0.37 and 0.57 seconds after the start, and so on for as long as the
        // drop lives.
        for (var wait = FirstPuff; ; wait = PuffEvery)
        {
            yield return WaitFor(wait);
            FX.Create(transform.Position).transform.Angle = transform.Angle;
        }
    }
}
