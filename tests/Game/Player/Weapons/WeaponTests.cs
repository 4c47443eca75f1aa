/*
 * Plays the starting weapon with the keys, C to shoot, Z for an EX shot and X to dash, and checks
 * the rhythm, height, direction, meter and recoil of its shots.
 */
namespace Game.Tests;

public sealed class WeaponTests : ArenaTest
{
    [Fact]
    public void PeasLeaveEveryEighthStepInFourHeights()
    {
        List<int> steps = [];
        One.weaponManager.OnWeaponFire += () => steps.Add(Clock.Frame);
        Input.Keyboard.Press(KeyCode.C);
        Until(() => steps.Count == 4);
        Assert.Equal([0, 8, 16, 24], steps.Select(step => step - steps[0]));
        // The pea farthest to the right was fired first, so this order is the order of firing.
        Assert.Equal(
            [64, 84, 104, 84],
            World.FindAll<BasicProjectile>().Select(pea => pea.transform.Position).OrderByDescending(pea => pea.X)
                .Select(pea => pea.Y - Ground));
    }

    [Fact]
    public void AShotThatIsDueAsTheGameStopsWaitsForItToGoOn()
    {
        var shots = 0;
        One.weaponManager.OnWeaponFire += () => shots++;
        Input.Keyboard.Press(KeyCode.C);
        Until(() => shots == 1);
        // Shots come 8 frames apart, so 7 frames after the first the next one is just due when the
        // pause begins.
        Frames(7);
        PauseManager.Pause();
        Frames(3);
        Assert.Equal(1, shots);

        PauseManager.Unpause();
        Until(() => shots == 2);
    }

    [Theory]
    [InlineData("C")]
    [InlineData("Z")]
    public void ShotFiredOnATurnFliesTheNewWay(string button)
    {
        One.stats.AddEx();
        // Turn and shot arrive in the same frame, so a shot that took the old direction would
        // show.
        Hold($"Left {button}", 1);
        Until(() => World.Find<AbstractProjectile>() is not null);
        Assert.Equal(180, World.Find<AbstractProjectile>()!.transform.EulerAngles.Z, 0.1f);
    }

    [Fact]
    public void HitsFillTheMeter()
    {
        World.Add(new SceneObject("Target", -200, Ground + 80)
        {
            new DamageReceiver { type = DamageReceiver.Type.Enemy },
            new Body { Kinematic = true },
            new BoxCollider { Size = new(50, 100), IsTrigger = true },
        });
        // Nine frames fit two shots, at 0 and 8. Each hit of 4 adds a sixteenth of it, 0.25, so
        // the meter reads 0.5.
        Hold("C", 9);
        Frames(20);
        Assert.Equal(2 * 4 / 16f, One.stats.SuperMeter);
    }

    [Fact]
    public void DashAfterAKnockUpFreesTheGunOfItsExShot()
    {
        One.stats.AddEx();
        One.damageReceiver.Invulnerable(9);
        Hold("Z", 1);
        // The knock-up breaks into the EX shot one frame after its press, and the gun must still
        // fire after the dash.
        One.OnPitKnockUp(Ground, 1);
        Hold("X", 1);
        Until(() => !One.motor.Dashing);
        Hold("C", 10);
        Assert.NotNull(World.Find<BasicProjectile>());
    }

    [Theory]
    [InlineData("Right", -70)]
    [InlineData("Up", 0)]
    public void ExShotPaysHoldsThePlayerAndThrowsBackIfNotAimedUp(string aim, float recoil)
    {
        One.stats.AddEx();
        Input.Keyboard.Press(Enum.Parse<KeyCode>(aim));
        Hold("Z", 1);
        Assert.Equal(0, One.stats.SuperMeter);
        var x = One.transform.Position.X;
        // Until the shot is out the player stays within 5 units; the throw of 70 to the left comes
        // only after it.
        Until(() => World.Find<WeaponPeashotExProjectile>() is not null);
        Assert.Equal(x, One.transform.Position.X, 5f);
        Until(() => !One.motor.IsUsingSuperOrEx);
        Assert.Equal(recoil, One.transform.Position.X - x, 10f);
    }
}
