namespace Game;

/// <summary>One reel: a drum with four signs on it and a candle inside. Its offset counts whole turns.</summary>
public sealed class FrogsLevelMorphedSlot : AbstractPausableComponent
{
    private const float OFFSET_SPEED = 5, STOP_OFFSET = 3, STOP_TIME = 1, FLASH_TIME = 0.2f, FlickerTime = 0.06f;
    private const float Radius = 46;

    /// <summary>Where each mode's sign is on the drum.</summary>
    private static readonly float[] Offsets = [0.4f, -0.095f, 0.095f, -0.4f];

    /// <summary>In the order of the modes.</summary>
    public Transform[] signs = [];

    /// <summary>The drum, as the candle flickers.</summary>
    public Sprite[] normal = [], flashing = [];

    private float offset, time;
    private bool spins, flashes;

    public void StartSpin()
    {
        StopAllRoutines();
        (spins, flashes) = (true, false);
        PlayLoopHere("level_frogs_morphed_spin_loop");
    }

    public void StopSpin(Slots.Mode mode)
    {
        spins = false;
        StopLoop("level_frogs_morphed_spin_loop");
        PlayHere("level_frogs_morphed_spin");
        TweenValue(-STOP_OFFSET, Offsets[(int)mode], STOP_TIME, EaseUtils.EaseType.easeOutElastic, SetOffset);
    }

    public void Flash()
    {
        flashes = true;
        PlayHere("level_frogs_morphed_flash");
        DoAfter(FLASH_TIME, () => flashes = false);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SetOffset(Offsets[(int)Slots.Mode.Snake]);
    }

    protected override void EachFrame()
    {
        time += BrimbleTime.Delta;
        Get<SpriteRenderer>()!.Sprite = (flashes ? flashing : normal)[(int)(time / FlickerTime) % normal.Length];
        if (spins)
            SetOffset((offset + OFFSET_SPEED * BrimbleTime.Delta) % 1);
    }

    // A sign flattens as it goes round the drum, and is gone behind it.
    private void SetOffset(float value)
    {
        offset = value;
        for (var i = 0; i < signs.Length; i++)
        {
            var (height, facing) = MathF.SinCos(MathF.Tau * (Offsets[i] - offset));
            signs[i].SetLocalPosition(y: Radius * height);
            signs[i].SetScale(y: MathF.Max(0, facing));
        }
    }
}
