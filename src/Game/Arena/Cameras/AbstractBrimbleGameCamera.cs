/*
 * Adds shake, float, zoom and blur to a camera whose place a derived class sets in _position.
 * Shaking and floating write offsets of their own, and Move adds them to that place, so they show
 * when Move is called. Each of the four effects has one routine, and starting an effect stops the
 * routine it had before. Shake, float and zoom run on the game's time, while the blur runs on
 * engine time to work during a pause.
 */
namespace Game;

/// <summary>
/// Shows the world of the game. Where it stands is steered by whoever derives from it; shaking and floating come on top, so that neither
/// leads it astray.
/// </summary>
public abstract class AbstractBrimbleGameCamera : AbstractBrimbleCamera
{
    public const float BLUR_TIME_START = 0.15f;
    public const float BLUR_TIME_END = 0.15f;

    /// <summary>
    /// Above the 1 at which UpdateBlur cuts off, so the blur is complete halfway: going from 0 to 2
    /// in 0.15 s, it is at its full size after 0.075 s. On the way back it holds as long before it
    /// clears.
    /// </summary>
    private const float FullBlur = 2;
    private const float LargestBlurSize = 1.2f;

    private Vector3 _shakeAdd;
    private Vector3 _floatAdd;
    private Blur? _blurEffect;
    private float _zoom = 1;
    private float _currentBlurAmount;
    /// <summary>
    /// The strength at the moment, which falloffShake_cr lowers as it goes. EndShake fades out from
    /// here.
    /// </summary>
    private float shakeAmount;
    private Routine? shakeRoutine;
    private Routine? floatRoutine;
    private Routine? zoomRoutine;
    private Routine? _blurRoutine;

    public delegate void OnShakeHandler(float amount, float time);

    public event OnShakeHandler? OnShakeEvent;

    public bool isShaking { get; set; }

    /// <summary>
    /// Larger is nearer: at 2 the camera sees half the height. The value divides, so it must not be
    /// zero.
    /// </summary>
    public float zoom
    {
        get => _zoom;
        set
        {
            _zoom = value;
            camera.OrthographicSize = OrthographicSize / value;
        }
    }

    /// <summary>Half the size of the picture, but times the zoom: the limits of the camera's way count on it.</summary>
    public float Width => OrthographicSize * Camera.Aspect * zoom;

    public float Height => OrthographicSize * zoom;

    /// <summary>Half the height of the picture at zoom 1.</summary>
    protected abstract float OrthographicSize { get; }

    /// <summary>Where it would stand if nothing shook it.</summary>
    protected Vector3 _position { get; set; }

    /// <summary>
    /// Sets the place from its three parts instead of adding to the old one, so offsets don't pile
    /// up from frame to frame.
    /// </summary>
    public void Move() => transform.Position = _position + _shakeAdd + _floatAdd;

    /// <summary>One jolt that dies away.</summary>
    public void Shake(float amount, float time)
    {
        // Stays set until a fading shake has run out; falloffShake_cr takes it back.
        isShaking = true;
        ResetShake();
        shakeAmount = amount;
        OnShakeEvent?.Invoke(amount, time);
        shakeRoutine = StartRoutine(falloffShake_cr(amount, time));
    }

    /// <summary>
    /// Goes on at the same strength until EndShake, ResetShake or another shake takes over.
    /// </summary>
    public void StartShake(float amount)
    {
        ResetShake();
        shakeAmount = amount;
        shakeRoutine = StartRoutine(endlessShake_cr(amount));
    }

    /// <summary>
    /// The reset leaves shakeAmount alone, so the fading starts at the strength last reached. With
    /// a time of zero or less the shaking stops at once.
    /// </summary>
    public void EndShake(float time)
    {
        ResetShake();
        if (time > 0)
            shakeRoutine = StartRoutine(falloffShake_cr(shakeAmount, time));
    }

    /// <summary>As if held by hand.</summary>
    public void StartSmoothShake(float amount, float period, int octaves)
    {
        ResetShake();
        shakeRoutine = StartRoutine(endlessSmoothShake_cr(amount, period, octaves));
    }

    /// <summary>
    /// Stopping the routine isn't enough: its last offset would stay and leave the picture askew.
    /// </summary>
    public void ResetShake()
    {
        shakeRoutine?.Stop();
        _shakeAdd = default;
    }

    /// <summary>A slow bob up and down.</summary>
    public void StartFloat(float amount, float time)
    {
        ResetFloat();
        floatRoutine = StartRoutine(float_cr(amount, time));
    }

    public void EndFloat() => ResetFloat();

    public void ResetFloat()
    {
        floatRoutine?.Stop();
        _floatAdd = default;
    }

    public void Zoom(float newZoom, float time, EaseUtils.EaseType ease)
    {
        StopZoom();
        zoomRoutine = StartRoutine(zoom_cr(newZoom, time, ease));
    }

    /// <summary>
    /// The zoom stays where it had got to, and a new one starts from there.
    /// </summary>
    public void StopZoom() => zoomRoutine?.Stop();

    public void StartBlur() => StartBlurRoutine(FullBlur, BLUR_TIME_START, disableBlurWhenComplete: false);

    /// <summary>
    /// The effect is switched off when the blur is gone, so that it doesn't run for nothing.
    /// </summary>
    public void EndBlur() => StartBlurRoutine(0, BLUR_TIME_END, disableBlurWhenComplete: true);

    public void StartBlurRoutine(float amount, float time, bool disableBlurWhenComplete)
    {
        StopBlurRoutine();
        _blurRoutine = StartRoutine(blur_cr(amount, time, disableBlurWhenComplete));
    }

    /// <summary>
    /// Leaves the amount as it is, so that the next blur goes on from there without a jump.
    /// </summary>
    public void StopBlurRoutine() => _blurRoutine?.Stop();

    protected override void WhenCreated()
    {
        // Has to come first, since the base takes the background away and black is set below.
        base.WhenCreated();
        camera.OrthographicSize = OrthographicSize;
        camera.Background = Color.Black;
        // A camera may have no Blur; the amounts are then still counted, but nothing shows them.
        _blurEffect = Get<Blur>();
        _blurEffect?.Enabled = false;
    }

    /// <summary>
    /// Sideways and up or down by at most half the amount either way, so an amount of 10 moves it
    /// by up to 5.
    /// </summary>
    private static Vector3 Jolt(float amount) => new(Chance.Float(-amount / 2, amount / 2), Chance.Float(-amount / 2, amount / 2), 0);

    private void UpdateBlur() => _blurEffect?.blurSize = LargestBlurSize * Math.Clamp(_currentBlurAmount, 0, 1);

    private IEnumerator<Wait> falloffShake_cr(float amount, float time)
    {
        for (var t = 0f; t < time; t += BrimbleTime.Delta)
        {
            // A pause holds the time and the last offset, and the shake goes on after it.
            while (PauseManager.state == PauseManager.State.Paused)
                yield return Wait.Frame;
            // Fades evenly: of 10 over 2 seconds, 7.5 is left after half a second.
            shakeAmount = amount * (1 - t / time);
            _shakeAdd = Jolt(shakeAmount);
            yield return Wait.Frame;
        }
        isShaking = false;
        ResetShake();
    }

    private IEnumerator<Wait> endlessShake_cr(float amount)
    {
        while (true)
        {
            if (PauseManager.state != PauseManager.State.Paused)
                _shakeAdd = Jolt(amount);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> endlessSmoothShake_cr(float amount, float period, int octaves)
    {
        var t = 0f;
        while (true)
        {
            if (PauseManager.state != PauseManager.State.Paused)
            {
                t += BrimbleTime.Delta;
                // Both directions read the same noise, but 1000 apart, so they don't move alike.
                _shakeAdd = new(Wander(t + 1000), Wander(t + 2000), 0);
            }
            yield return Wait.Frame;
        }

        float Wander(float at)
        {
            var sum = 0f;
            // Each octave is twice as fast and half as strong as the last. With 3 octaves the
            // finenesses are 1, 2 and 4 and the shares of the amount 1, 1/2 and 1/4; with none the
            // sum is zero.
            for (var fineness = 1; fineness < 1 << octaves; fineness *= 2)
                sum += GradientNoise.At(fineness * at / period, 0) * amount / fineness;
            return sum;
        }
    }

    /// <summary>
    /// Up in time seconds and down in as many, so a bob takes twice the time. It must be above
    /// zero: without it neither inner loop would reach a yield, and the outer one would hold the
    /// frame forever.
    /// </summary>
    private IEnumerator<Wait> float_cr(float amount, float time)
    {
        while (true)
        {
            for (var t = 0f; t < time; t += BrimbleTime.Delta)
            {
                Rise(0, amount, t / time);
                yield return Wait.Frame;
            }
            for (var t = 0f; t < time; t += BrimbleTime.Delta)
            {
                Rise(amount, 0, t / time);
                yield return Wait.Frame;
            }
        }

        void Rise(float from, float to, float progress) =>
            _floatAdd = new(0, EaseUtils.Ease(EaseUtils.EaseType.easeInOutSine, from, to, progress), 0);
    }

    private IEnumerator<Wait> zoom_cr(float newZoom, float time, EaseUtils.EaseType ease)
    {
        // Eased from the zoom at the start, not from the last step, so the curve keeps its shape.
        var old = zoom;
        for (var t = 0f; t < time; t += BrimbleTime.Delta)
        {
            zoom = EaseUtils.Ease(ease, old, newZoom, t / time);
            yield return Wait.Frame;
            while (PauseManager.state == PauseManager.State.Paused)
                yield return Wait.Frame;
        }
        // The loop ends before t / time is 1, so the exact goal is set here. With a time of zero
        // this is the whole zoom.
        zoom = newZoom;
        yield return Wait.Frame;
    }

    /// <summary>In engine time: the view goes out of focus because the game pauses.</summary>
    private IEnumerator<Wait> blur_cr(float end, float time, bool disableBlurWhenComplete)
    {
        // Starts from the amount it finds, so a blur that is turned back halfway doesn't jump.
        var start = _currentBlurAmount;
        _blurEffect?.Enabled = true;
        for (var t = 0f; t < time; t += Clock.Delta)
        {
            _currentBlurAmount = float.Lerp(start, end, t / time);
            UpdateBlur();
            yield return Wait.Frame;
        }
        _currentBlurAmount = end;
        UpdateBlur();
        yield return Wait.Frame;
        // Checked at the very end. A blur that is replaced on its way out doesn't get here, and
        // the effect stays on for its successor.
        if (disableBlurWhenComplete)
            _blurEffect?.Enabled = false;
    }
}
