/*
 * Gathers the numbers for weapons, supers and charms in nested classes, one for each item, and
 * holds no logic. Most weapons split into Basic for the common shot and Ex for the strong one.
 * Plain numbers are constants, which the compiler copies into the code that uses them. Ranges and
 * arrays cannot be constants and are static readonly fields, made once and shared by all who read
 * them.
 */
namespace Game;

/// <summary>The tuning of everything a player can own, the same in every level. Switches are not constants, or the compiler would call
/// the code for their other position dead.</summary>
public static partial class WeaponProperties
{
    public static class LevelWeaponPeashot
    {
        public static class Basic
        {
            public const float damage = 4, speed = 2250, rapidFireRate = 0.11f;
            public static readonly bool rapidFire = true;
        }

        public static class Ex
        {
            /// <summary>
            /// Three full hits make 25.002 and so just reach maxDamage; at 8.333 they would stop at
            /// 24.999 and leave room for a fourth.
            /// </summary>
            public const float
                damage = 8.334f, maxDamage = 25, damageDistance = 80, speed = 1500, freezeTime = 0.05f;
        }
    }

    public static class LevelWeaponSpreadshot
    {
        public static class Basic
        {
            public const float damage = 1.24f, speed = 2250, distance = 375, rapidFireRate = 0.13f;
        }

        public static class Ex
        {
            public const float damage = 4.5f, speed = 500, radius = 100;
            public const int childCount = 8;
        }
    }

    public static class LevelWeaponArc
    {
        public static class Basic
        {
            public const int maxNumMines = 1;
            /// <summary>
            /// Later states do not hit harder here: the damage goes from 14 to 7.5 and up again to
            /// 11.25. Launch speed and gravity shape the arc together. In a plain throw, 1600 at 65
            /// degrees against 2750 rises about 380, while the diagonal set, 600 at 45 degrees
            /// against 1000, rises only 90.
            /// </summary>
            public const float
                launchSpeed = 1600, gravity = 2750, straightShotAngle = 65, fireRate = 0.4f, baseDamage = 14,
                timeStateTwo = 1.25f, damageStateTwo = 7.5f, timeStateThree = 2.5f, damageStateThree = 11.25f,
                diagLaunchSpeed = 600, diagGravity = 1000, diagShotAngle = 45;
            public static readonly bool rapidFire = true;
        }

        public static class Ex
        {
            public const float damage = 28, explodeDelay = 2;
        }
    }

    public static class LevelWeaponHoming
    {
        public static class Basic
        {
            /// <summary>
            /// Both ends of fireRate are equal, so the range gives 0.15 throughout; it varies only
            /// once they differ.
            /// </summary>
            public static readonly MinMax fireRate = new(0.15f, 0.15f), rotationSpeed = new(0, 500);
            public const float
                speed = 1000, damage = 2.6f, timeBeforeEaseRotationSpeed = 0, rotationSpeedEaseTime = 0.4f,
                lockedShotAccelerationTime = 0.5f, speedVariation = 100, angleVariation = 5,
                maxHomingTime = 2.5f;
            public const int trailFrameDelay = 2;
        }

        public static class Ex
        {
            public const float
                speed = 1500, damage = 6, spread = 90, swirlDistance = 100, swirlEaseTime = 0.75f;
            public const int bulletCount = 4, trailFrameDelay = 2;
        }
    }

    public static class LevelWeaponExploder
    {
        public static class Basic
        {
            /// <summary>
            /// The times must rise from state two to state three. At speed 800 the shot has flown
            /// 240 after 0.3 s and 480 after 0.6 s. The radius grows far more than the damage, from
            /// 15 to 130 against 8 to 10.5, so distance mostly buys a wider blast.
            /// </summary>
            public const float
                fireRate = 0.3f, speed = 800, sinSpeed = 10, sinSize = 2.5f, baseDamage = 8,
                baseExplosionRadius = 15, timeStateTwo = 0.3f, damageStateTwo = 9.5f,
                explosionRadiusStateTwo = 70, timeStateThree = 0.6f,
                damageStateThree = 10.5f, explosionRadiusStateThree = 130;
        }

        public static class Ex
        {
            public const float
                speed = 1200, damage = 35, explodeRadius = 300, shrapnelSpeed = 1450;
        }
    }

    public static class LevelWeaponCharge
    {
        public static class Basic
        {
            /// <summary>
            /// A full charge of 52 is worth between eight and nine shots of 6. In the second that
            /// it takes, firing every 0.25 s would give four of them, or 24.
            /// </summary>
            public const float
                fireRate = 0.25f, baseDamage = 6, speed = 1050, speedStateTwo = 1300, timeStateThree = 1, damageStateThree = 52;
        }

        public static class Ex
        {
            public const float damage = 27, radius = 300;
        }
    }

    public static class LevelWeaponBoomerang
    {
        public static class Basic
        {
            public const float fireRate = 0.25f, speed = 1400, damage = 8.5f;
            /// <summary>
            /// Both lists have four entries, so stepping through them together keeps the same
            /// pairs; one entry more in either would mix them. The second has spaces after its
            /// commas, which its reader must accept.
            /// </summary>
            public const string xDistanceString = "550,450,520,480", yDistanceString = "100,  50,  80, 70";
        }

        public static class Ex
        {
            /// <summary>
            /// maxDamage is reached with the seventh hit of 5. At one hit every 0.2 s, that is 1.2
            /// s after the first.
            /// </summary>
            public const float
                speed = 1000, damage = 5, damageRate = 0.2f, maxDamage = 35, xDistance = 400, yDistance = 110,
                hitFreezeTime = 0.1f;
        }
    }

    public static class LevelWeaponBouncer
    {
        public static class Basic
        {
            public const float
                launchSpeed = 1200, gravity = 3600, bounceRatio = 1.3f, bounceSpeedDampening = 800,
                straightExtraAngle = 22.5f, diagonalUpExtraAngle = 0, diagonalDownExtraAngle = 10,
                damage = 11.6f, fireRate = 0.33f;
            public const int numBounces = 2;
        }

        public static class Ex
        {
            public const float damage = 28;
        }
    }

    public static class LevelWeaponWideShot
    {
        public static class Basic
        {
            public const float
                damage = 2.65f, speed = 1700, distance = 2000, rapidFireRate = 0.22f,
                closingAngleSpeed = 1.3f, openingAngleSpeed = 1;
            /// <summary>
            /// The range runs downward, from 30 to 5. Do not sort the ends, and do not pass them as
            /// they stand to Math.Clamp, which throws when the lower bound is the greater.
            /// </summary>
            public static readonly MinMax angleRange = new(30, 5);
        }
    }

    public static class PlaneWeaponPeashot
    {
        public static class Basic
        {
            public const float damage = 4, speed = 1800, rapidFireRate = 0.07f;
            public static readonly bool rapidFire = true;
        }

        public static class Ex
        {
            public const float
                damage = 15, damageDistance = 100, acceleration = 2500, maxSpeed = 1500, freezeTime = 0.125f;
        }
    }

    public static class PlaneWeaponLaser
    {
        public static class Basic
        {
            public const float damage = 8, speed = 4000, rapidFireRate = 0.1f;
            public static readonly bool rapidFire = true;
        }

        public static class Ex
        {
            public const float damage = 3, speed = 2000;
            /// <summary>
            /// Angles and counts belong together by index, 180 with 12 and 170 with 6, so both
            /// arrays must keep the same length. The same holds for the bomb's pair below. Being
            /// readonly protects only the reference: a written element would change for everybody.
            /// </summary>
            public static readonly float[] angles = [180, 170];
            public static readonly int[] counts = [12, 6];
        }
    }

    public static class PlaneWeaponBomb
    {
        public static class Basic
        {
            public const float
                damage = 11.5f, speed = 1200, sizeExplosion = 1, size = 1, angle = 45, gravity = 4500,
                rapidFireRate = 0.6f;
            public static readonly bool Up = false, rapidFire = true;
        }

        public static class Ex
        {
            public const float
                damage = 6, speed = 700, timeBeforeEaseRotationSpeed = 0, rotationSpeedEaseTime = 1,
                maxHomingTime = 2.5f;
            public static readonly float[] angles = [180, 170];
            public static readonly int[] counts = [6, 3];
            public static readonly MinMax rotationSpeed = new(0, 250);
        }
    }

    public static class ArcadeWeaponPeashot
    {
        public static class Basic
        {
            public const float damage = 4, speed = 850, rapidFireRate = 0;
            /// <summary>
            /// The switch is off and the rate is 0. Turning on the switch alone would leave no
            /// pause between shots, so set both together.
            /// </summary>
            public static readonly bool rapidFire = false;
        }
    }

    public static class LevelSuperBeam
    {
        /// <summary>
        /// The time holds five spans of 0.25 s; at one hit for each, the beam deals 72.5 in all.
        /// </summary>
        public const float time = 1.25f, damage = 14.5f, damageRate = 0.25f;
    }

    public static class LevelSuperGhost
    {
        public const float
            initialSpeed = 700, maxSpeed = 1250, initialSpeedTime = 2, maxSpeedTime = 4.2f,
            accelerationTime = 1, heartSpeed = 100, damage = 4, damageRate = 0.25f,
            turnaroundEaseMultiplier = 4;
    }

    public static class LevelSuperInvincibility
    {
        /// <summary>
        /// The effect ends 0.3 s before the protection does, so nobody is hurt while still looking
        /// invincible. Keep durationFX the shorter.
        /// </summary>
        public const float durationInvincible = 5.4f, durationFX = 5.1f;
    }

    public static class PlaneSuperBomb
    {
        public const float damage = 38, damageRate = 0.25f, countdownTime = 3;
    }

    public static class CharmHealthUpOne
    {
        public const int healthIncrease = 1;
        public const float weaponDebuff = 0.05f;
    }

    public static class CharmHealthUpTwo
    {
        public const int healthIncrease = 2;
        /// <summary>
        /// The price keeps step with the gain: 0.05 for each point of health, here as in the first
        /// charm. Taken as a fraction, it turns a shot of 4 into 3.6, and the first charm's into
        /// 3.8.
        /// </summary>
        public const float weaponDebuff = 0.1f;
    }

    public static class CharmSuperBuilder
    {
        public const float delay = 1, amount = 0.4f;
    }

    public static class CharmPitSaver
    {
        public const float meterAmount = 10, invulnerabilityMultiplier = 2;
    }

    public static class CharmParryAttack
    {
        public const float damage = 16;
    }
}
