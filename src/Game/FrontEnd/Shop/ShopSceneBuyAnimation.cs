/*
 * Plays the effect of a sale: the animation puffs, switches on a few random coins and destroys
 * itself once they are gone, while each of those coins flies, spins and fades on its own.
 */
namespace Game;

/// <summary>What is left where something was sold: a puff, and three coins in the air.</summary>
public sealed class ShopSceneBuyAnimation : AbstractSceneComponent
{
    /// <summary>
    /// Also the count that EachFrame waits for, so the array must hold at least this many coins.
    /// </summary>
    private const int Thrown = 3;

    public ShopSceneBuyCoin[] coins = [];
    public Effect puff = null!;

    protected override void WhenStarted()
    {
        puff.Create(transform.Position);
        foreach (var coin in coins.OrderBy(static _ => Chance.Value).Take(Thrown))
            coin.SceneObject.Active = true;
    }

    protected override void EachFrame()
    {
        // Coins that were not drawn stay inactive and never age, so exactly the thrown ones are
        // missing in the end.
        if (coins.Count(static coin => !coin.IsAlive) == Thrown)
            SceneObject.Destroy();
    }
}

public sealed class ShopSceneBuyCoin : AbstractSceneComponent
{
    private const float VelocityXMin = -500, VelocityXMax = 500, VelocityYMin = 500, VelocityYMax = 1000;
    private const float GRAVITY = -100, Draught = -300, LifeTime = 1;
    private const int FastestSpin = 500;

    public SpriteRenderer spriteRenderer = null!;

    private Vector2 velocity, randomRotation;
    private float age;

    protected override void WhenStarted()
    {
        // With the draught added, the sideways speed lies between -800 and 200, so most coins
        // drift left.
        velocity = new(Chance.Float(VelocityXMin, VelocityXMax) + Draught, Chance.Float(VelocityYMin, VelocityYMax));
        randomRotation = new(Chance.Int(-FastestSpin, FastestSpin), Chance.Int(-FastestSpin, FastestSpin));
    }

    protected override void EachFrame()
    {
        age += Clock.Delta;
        transform.Position += new Vector3(velocity * Clock.Delta, 0);
        velocity.Y += GRAVITY;
        transform.LocalEulerAngles = new(randomRotation * age, 0);
        spriteRenderer.Color = Color.White with { A = EaseUtils.Ease(EaseUtils.EaseType.easeInOutSine, 1, 0, age / LifeTime) };
        if (age >= LifeTime)
            SceneObject.Destroy();
    }
}
