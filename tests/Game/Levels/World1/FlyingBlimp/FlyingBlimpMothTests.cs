/*
 * Tests a blimp moth's spread shot and the gear it leaves behind, on Hard tuning with two players.
 * The template serves both: the fan test fires a copy of it, and the gear test makes its gear from
 * the first of the template's death pieces.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class FlyingBlimpMothTests() : SkyTest(players: 2)
{
    private readonly LevelProperties.FlyingBlimp tuning = LevelProperties.FlyingBlimp.GetMode(Level.Mode.Hard);
    private readonly FlyingBlimpLevelEnemy template = FlyingBlimpScene.Moth("plane-b.svg", static moth => moth.FireSpreadshot());

    [Theory]
    [InlineData(-500, 0, new[] { 135, 157.5, 180, 202.5, 225 })]
    [InlineData(500, 200, new[] { 45, 67.5, 90, 112.5, 135 })]
    [InlineData(500, -200, new[] { 225, 247.5, 270, 292.5, 315 })]
    public void AFanIsAimedButNeverBackwards(float x, float y, double[] angles)
    {
        One.transform.Position2D = Two.transform.Position2D = new(x, y);
        // Puts the moth so that the player's centre lies y above it. At (500, 200) direct aim
        // would be about 22 degrees, yet the fan centres on 90, straight up, with 45 degrees to
        // either side.
        var moth = template.CopyAt(new(0, One.center.Y - y));
        moth.Init(tuning, parryable: false);
        moth.FireSpreadshot();
        var shots = World.FindAll<FlyingBlimpLevelEnemyProjectile>();
        Assert.Equal(angles, shots.Select(static shot => Math.Round((shot.transform.Angle + 360) % 360, 1)).Order());
    }

    [Theory]
    [InlineData(2, false, false)]
    [InlineData(3, false, true)]
    [InlineData(3, true, true)]
    [InlineData(4, false, false)]
    public void AGearParriedThriceArmsWhoeverCatchesIt(int parries, bool byTwo, bool givesLaser)
    {
        var (catcher, other) = byTwo ? (Two, One) : (One, Two);
        var hearts = catcher.stats.Health;
        var gear = template.deathPieces[0].CreatePart(new Vector2(500, 200), tuning.CurrentState.gear);
        for (var i = 0; i < parries; i++)
        {
            // The other player does the parrying, which shows that the laser goes to the catcher,
            // and that it takes exactly three parries.
            gear.OnParry(other);
            Frames(7);
        }
        for (var i = 0; i < 3 && gear.IsAlive; i++)
        {
            gear.transform.Position = catcher.center;
            Frames(1);
        }
        Assert.Equal(givesLaser, catcher.weaponManager.currentWeapon == Weapon.plane_weapon_laser);
        Assert.NotEqual(Weapon.plane_weapon_laser, other.weaponManager.currentWeapon);
        Assert.Equal(hearts, catcher.stats.Health);
    }
}
