/*
 * Drives a miniboss through an endless round: up and sideways to a set height, a curl, a drop to
 * the floor, a splash and a rest. GoingUp does the climb step by step and turns her at the sides,
 * while the splash runs as its own routine, so she may leap again before it is over.
 */
namespace Game;

/// <summary>The cook, a cupcake. She leaps, turns a somersault and comes straight down, and the cream spurts up to both sides.</summary>
public sealed class BaronessLevelCupcake : BaronessLevelMiniBossBase
{
    /// <summary>Of her origin above her base.</summary>
    public const float Height = 120;

    private const float YSpeedUp = 1800, YSpeedDown = 2500, Top = 110, Side = 540, SplashDelay = 0.4f;

    public Animator splashTemplate = null!;
    public Transform launchOffset = null!;

    private bool isGoingRight;

    protected override float fadeTime => 0.3f;

    private LevelProperties.Baroness.Cupcake properties => tuning.cupcake;

    protected override void Serve() => StartRoutine(moving_cr());

    protected override IEnumerator<Wait> death_cr()
    {
        yield return WaitForEndOf("Cupcake_Death");
    }

    private IEnumerator<Wait> moving_cr()
    {
        // Her origin lies above her base, so the drop ends that much over the ground.
        var (speeds, floor) = (new PatternCursor(properties.XSpeedString[0]), Level.Current!.Ground + Height);
        while (true)
        {
            var xSpeed = speeds.Next().Number;
            yield return EveryStep(seconds => GoingUp(xSpeed, seconds), until: () => transform.Position.Y >= Top);
            yield return PlayThrough("Slam_Curl");
            yield return MoveTo(new(transform.Position.X, floor), YSpeedDown);
            animator!.Play("Slam_Land");
            if (properties.projectileOn)
                StartRoutine(splash_cr(transform.Position.X));
            yield return WaitFor(properties.hold);
            yield return PlayThrough("Slam_Start");
            // Moves her to where the launch point stands once the clip has ended, so the next
            // climb starts from there.
            transform.Position2D = launchOffset.Position2D;
        }
    }

    private void GoingUp(float xSpeed, float seconds)
    {
        transform.AddPosition((isGoingRight ? xSpeed : -xSpeed) * seconds * hitPauseCoefficient, YSpeedUp * seconds);
        // She turns only when past the side she is heading for. At 545 going right she turns; at
        // 541 going left she is still outside, but does not turn back.
        isGoingRight ^= isGoingRight ? transform.Position.X > Side : transform.Position.X < -Side;
        transform.Face(right: isGoingRight);
    }

    private IEnumerator<Wait> splash_cr(float x)
    {
        for (var i = 0; i < 3; i++)
        {
            Splash(1, i, i);
            // The left side runs one type behind: 0, 1, 2 on the right go with 2, 0, 1 on the
            // left.
            Splash(-1, i, (i + 2) % 3);
            yield return WaitFor(SplashDelay);
        }

        void Splash(float side, int place, int type)
        {
            // With an original offset of 100 and an offset of 80, the three pairs land 100, 180
            // and 260 from where she fell.
            var way = properties.splashOriginalOffset + properties.splashOffset * place;
            var splash = splashTemplate.CopyAt(new(x + side * way, Level.Current!.Ground));
            splash.Transform.SetScale(x: -side);
            splash.SetInt("SplashType", type);
        }
    }
}
