/*
 * Tests the way of damage from a DamageDealer to a DamageReceiver, and the short hold that a super
 * puts on its victim. The constructor places a boss and adds up what its OnDamageTaken reports, so
 * tests can compare the dealer's own account with what really arrived. The last two tests build a
 * frog with an animator instead, since the hold is seen in the animation.
 */
namespace Game.Tests;

public sealed class DamageTests : StageTest
{
    private readonly DamageReceiver boss;
    private float taken;

    public DamageTests()
    {
        boss = Place(new DamageReceiver { type = DamageReceiver.Type.Enemy }, "Boss");
        boss.OnDamageTaken += info => taken += info.damage;
    }

    /// <summary>
    /// Sixty steps are one second. At a rate of 0.2 hits fall at about 0, 0.2, 0.4, 0.6 and 0.8
    /// seconds, which makes 5; a rate of 0 allows a single hit for the whole contact.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.2f, 5)]
    public void OneContactHitsAsOftenAsItsRateAllows(float rate, int hits)
    {
        var dealer = new DamageDealer(10, rate, damagesPlayer: false, damagesEnemy: true, damagesOther: false) { DamageMultiplier = 0.5f };
        for (var step = 0; step < 60; step++)
        {
            dealer.DealDamage(boss.SceneObject);
            // The dealer is not part of the world, so its clock has to be moved on by hand.
            dealer.FixedUpdate();
        }
        // The multiplier halves the 10, so each hit is worth 5.
        Assert.Equal(5 * hits, taken);
        Assert.Equal(taken, dealer.DamageDealt);
    }

    /// <summary>
    /// The arm passes damage on only while it is enabled and its boss exists; otherwise DealDamage
    /// returns 0.
    /// </summary>
    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(false, false, 0)]
    [InlineData(true, true, 0)]
    public void AnArmStandsForItsBoss(bool armIsOn, bool bossIsGone, float hurt)
    {
        var arm = Place(new DamageReceiverChild { receiver = boss, Enabled = armIsOn }, "Arm");
        if (bossIsGone)
            boss.SceneObject.Destroy();
        // Gives Destroy a frame to take effect before the arm is hit.
        Frames(1);
        var dealer = new DamageDealer(1, 1, damagesPlayer: false, damagesEnemy: true, damagesOther: false);
        Assert.Equal(hurt, dealer.DealDamage(arm.SceneObject));
        Assert.Equal(hurt, taken);
    }

    /// <summary>
    /// An enemy is held for about 10 frames with its animator off, a player not at all.
    /// </summary>
    [Theory]
    [InlineData(DamageReceiver.Type.Enemy, 10)]
    [InlineData(DamageReceiver.Type.Player, 0)]
    public void ASuperArtHoldsItsVictimForAMoment(DamageReceiver.Type type, int frames)
    {
        var animator = new Animator(new AnimatorScript("Frog") { { "Walk" } });
        var frog = new DamageReceiver { type = type };
        World.Add(new SceneObject("Frog") { frog, animator, new AnimationHelper() });
        frog.OnDamageTaken += static _ => { };
        frog.TakeDamage(new(1, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Super));
        Assert.Equal(frames == 0, animator.Enabled);
        Assert.Equal(frames, Until(() => !frog.IsHitPaused), 1f);
        // After the hold the animator must be on again at its normal speed.
        Assert.Equal((true, 1f), (animator.Enabled, animator.Speed));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void VictimHiddenInItsHoldComesBackMoving(bool byTheHitItself)
    {
        var animator = new Animator(new AnimatorScript("Frog") { { "Walk" } });
        var frog = new DamageReceiver { type = DamageReceiver.Type.Enemy };
        World.Add(new SceneObject("Frog") { frog, animator, new AnimationHelper() });
        // Hides the frog in the middle of TakeDamage in one case; in the other it is hidden only
        // after the call, when the hold is already running.
        frog.OnDamageTaken += _ => frog.SceneObject.Active = !byTheHitItself;
        frog.TakeDamage(new(1, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Super));
        frog.SceneObject.Active = false;
        frog.SceneObject.Active = true;
        // One step is far less than the hold of 10 frames, so the hold must have been dropped by
        // the hiding and not have run out.
        World.Advance();
        Assert.Equal((false, true, 1f), (frog.IsHitPaused, animator.Enabled, animator.Speed));
    }
}
