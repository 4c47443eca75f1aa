/*
 * Runs three separate pieces of fairground scenery, each on frame steps or routines that it starts
 * on itself. The moon with its balloon and the background bulbs begin in WhenStarted and need no
 * further calls. The pair of signals is put out at the start, then waits for StartWarningLights
 * and runs until StopWarningLights ends its sound and routine.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The moon changes its mind about the show now and then, and a lost balloon draws figures of eight.</summary>
public sealed class ClownLevelAnimationManager : AbstractPausableComponent
{
    private const float LoopSize = 20;

    private static readonly MinMax MoodTime = new(3, 8);

    public Animator headSprite = null!;
    public Transform balloonSprite = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Every(MoodTime, () => headSprite.SetTrigger("Continue"), atOnce: true);
        var (pivot, angle) = (balloonSprite.Position2D, 0f);
        EveryStep(seconds =>
        {
            angle = (angle + seconds) % (2 * MathF.Tau);
            var (sin, cos) = MathF.SinCos(angle);
            // The first turn circles the pivot; the second circles a point 40 to its left, since
            // cos - 2 is centred on -2. At angle Tau both forms give x = -1, which is 20 left of
            // the pivot, so the balloon crosses over without a jump.
            balloonSprite.Position2D = pivot + LoopSize * new Vector2(angle > MathF.Tau ? cos - 2 : -cos, sin);
        });
    }
}

/// <summary>Bulbs on a poor generator.</summary>
public sealed class ClownLevelBackgroundLights : AbstractPausableComponent
{
    private const float FlickerFade = 0.08f;

    private static readonly MinMax DarkTime = new(0, 1), FadeDuration = new(0.5f, 2), FlickerTime = new(1, 5), CalmTime = new(5, 10);

    public bool occasionalFlicker;

    private bool flickers;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(lights_cr(Get<Renderer>()!));
        if (occasionalFlicker)
            StartRoutine(flicker_cr());
    }

    private IEnumerator<Wait> lights_cr(Renderer light)
    {
        for (var fadeIn = false; ; fadeIn = !fadeIn)
        {
            // The fade time is fixed for the whole fade, but flickers is read again each frame, so
            // a flicker that begins midway speeds up the fade under way.
            float fadeTime = FadeDuration, goal = fadeIn ? 1 : 0;
            // The exact comparison relies on MoveTowards landing on the goal and not passing it.
            while (light.Color.A != goal)
            {
                light.Color = Color.White.WithAlpha(
                    MathUtils.MoveTowards(light.Color.A, goal, LocalDeltaTime / (flickers ? FlickerFade : fadeTime)));
                yield return Wait.Frame;
            }
            if (!fadeIn)
                yield return WaitFor(DarkTime);
        }
    }

    private IEnumerator<Wait> flicker_cr()
    {
        while (true)
        {
            // The first pass turns the flicker on, so 1 to 5 seconds of it come before the first
            // calm of 5 to 10.
            flickers = !flickers;
            yield return WaitFor(flickers ? FlickerTime : CalmTime);
        }
    }
}

/// <summary>The signals beside the track, which flash while a train is on it.</summary>
public sealed class ClownLevelLights : AbstractPausableComponent
{
    private const float FadeTime = 0.083f;

    public Renderer redLight = null!, greenLight = null!;

    public void StartWarningLights()
    {
        PlayLoopHere("clown_warning_lights_loop");
        redLight.Enabled = greenLight.Enabled = true;
        StartRoutine(warning_lights_cr());
    }

    public void StopWarningLights()
    {
        StopLoops();
        StopAllRoutines();
        redLight.Enabled = greenLight.Enabled = false;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StopWarningLights();
    }

    private IEnumerator<Wait> warning_lights_cr()
    {
        // Green gets whatever red lacks: the first fade takes red from 1 to 0 and green from 0 to
        // 1, and the next pass swaps them back.
        for (var red = 1f; ; red = 1 - red)
        {
            yield return TweenValue(red, 1 - red, FadeTime, EaseType.linear, share =>
                (redLight.Color, greenLight.Color) = (Color.White.WithAlpha(share), Color.White.WithAlpha(1 - share)));
            yield return WaitFor(FadeTime);
        }
    }
}
