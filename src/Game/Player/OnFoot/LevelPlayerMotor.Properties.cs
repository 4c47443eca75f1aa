namespace Game;

/// <summary>The part of the tuning that goes with the size of the body, and the moves that not every body has.</summary>
public partial class LevelPlayerMotor
{
    public virtual Properties properties => Properties.OnFoot;

    public sealed record Properties
    {
        public static readonly Properties OnFoot = new();

        // Units per second
        public float moveSpeed { get; init; } = 490;
        public float maxSpeedY { get; init; } = 1620;
        public float dashSpeed { get; init; } = 1100;
        public float hitKnockbackPower { get; init; } = 300;
        public float exKnockback { get; init; } = 230;

        // Shares of the fastest fall
        public float jumpPower { get; init; } = -0.755f;
        public float parryPower { get; init; } = -1;
        public float reviveKnockUpPower { get; init; } = -1;
        public float superKnockUp { get; init; } = -0.6f;

        // Moves
        public bool ducksAndLocks { get; init; } = true;
        public bool jumpsLate { get; init; } = true;
        public bool knockUpStuns { get; init; } = true;
        public bool parriesByCharm { get; init; } = true;
        public bool countsHangTime { get; init; } = true;

        /// <summary>Early presses are kept not only during a dash, but in the fall after one as well.</summary>
        public bool buffersUntilLanding { get; init; }

        public Properties Scaled(float speedScale) => this with
        {
            moveSpeed = moveSpeed * speedScale,
            maxSpeedY = maxSpeedY * speedScale,
            dashSpeed = dashSpeed * speedScale,
            hitKnockbackPower = hitKnockbackPower * speedScale,
            exKnockback = exKnockback * speedScale,
            jumpPower = jumpPower * speedScale,
            parryPower = parryPower * speedScale,
            reviveKnockUpPower = reviveKnockUpPower * speedScale,
            superKnockUp = superKnockUp * speedScale,
        };
    }
}
