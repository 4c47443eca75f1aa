/*
 * Checks the parry on foot: a second jump press in the air that touches a pink shot destroys it,
 * pays 10 into the super meter, pauses the game briefly and bounces the player. The other tests
 * interrupt this with the menu, a hit or a change of player, and check that the pause ends when it
 * should. PinkInReach places the shot and BreakOff starts a parry and hurts the player in it.
 */
namespace Game.Tests;

public sealed class ParryTests : ArenaTest
{
    [Fact]
    public void ParryHoldsTheGamePaysAndBouncesThePlayer()
    {
        Hold("Space", 14);
        Frames(1);
        var shot = PinkInReach();
        Input.Keyboard.Tap(KeyCode.Space);
        Until(BrimbleTime.IsPaused);
        Assert.Equal((false, 10), (shot.IsAlive, One.stats.SuperMeter));

        var height = Feet;
        // Until returns the frames it waited, so this fixes the pause at 12 frames, in which the
        // player must not move.
        Assert.Equal(12, Until(() => !BrimbleTime.IsPaused()));
        Assert.Equal(height, Feet);
        Frames(1);
        Assert.Equal(25, Feet - height, 1f);
    }

    [Fact]
    public void AParryThatTouchesAsTheMenuOpensWaitsForItToClose()
    {
        Hold("Space", 14);
        Input.Keyboard.Tap(KeyCode.Space);
        Frames(2);
        // The shot appears when the parry has already begun, and the menu opens before another
        // frame runs, so the touch falls inside the menu's pause.
        var (shot, menu) = (PinkInReach(), World.Find<LevelPauseGUI>()!);
        menu.Pause();
        Frames(30);
        Assert.Equal((true, 0), (shot.IsAlive, One.stats.SuperMeter));

        menu.Unpause();
        Frames(15);
        Assert.Equal((false, 10), (shot.IsAlive, One.stats.SuperMeter));
        Until(() => !BrimbleTime.IsPaused());
    }

    [Fact]
    public void AHitThatBreaksItOffEndsNoPause()
    {
        BreakOff();
        Input.Keyboard.Tap(KeyCode.Escape);
        // Ten frames give a leftover of the broken parry time to resume the game, which would
        // close the menu's pause.
        Frames(10);
        Assert.True(BrimbleTime.IsPaused());
    }

    [Fact]
    public void AHitThatBreaksItOffThrowsThePlayerUpLikeAnyOther()
    {
        BreakOff();
        var height = Feet;
        Frames(9);
        Assert.Equal(71, Feet - height, 1f);
    }

    [Fact]
    public void ItEndsWithWhoeverBeganIt()
    {
        Hold("Space", 14);
        PinkInReach();
        Input.Keyboard.Tap(KeyCode.Space);
        Until(BrimbleTime.IsPaused);
        One.StepInFor(AbstractPlayerController.Create(PlayerId.PlayerTwo, default, PlayerMode.Level));
        Frames(3);
        Assert.False(BrimbleTime.IsPaused());
        Assert.True(One.SceneObject.Active && One.motor.Enabled && One.animator!.Enabled);
    }

    private static BasicProjectile PinkInReach()
    {
        var shot = new BasicProjectile { CanParry = true };
        World.Add(new SceneObject("Pink", One.center.X + 75, One.center.Y, tag: nameof(Tags.EnemyProjectile))
        {
            shot,
            new CircleCollider { Radius = 20, IsTrigger = true },
            new Animator(SlimeQuestionMarkPuppet.Script),
        });
        return shot;
    }

    private static void BreakOff()
    {
        Hold("Space", 14);
        Input.Keyboard.Tap(KeyCode.Space);
        Frames(2);
        Assert.NotNull(World.Find<AbstractParryEffect>());
        One.Hurt();
    }
}
