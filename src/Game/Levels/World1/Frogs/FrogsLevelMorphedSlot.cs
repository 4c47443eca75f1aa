namespace Game;

/// <summary>One reel: a drum with four signs on it. Its offset counts whole turns.</summary>
public sealed class FrogsLevelMorphedSlot : AbstractPausableComponent
{
    private const float OFFSET_SPEED = 5, STOP_OFFSET = 3, STOP_TIME = 1, FLASH_TIME = 0.2f;
    private const float Radius = 46;

    /// <summary>Where each mode's sign is on the drum.</summary>
    private static readonly float[] Offsets = [0.4f, -0.095f, 0.095f, -0.4f];

    /// <summary>In the order of the modes.</summary>
    public Transform[] signs = [];

    public Renderer flash = null!;

    private float offset;
    private bool spins;

    public void StartSpin()
    {
        StopAllRoutines();
        (spins, flash.Enabled) = (true, false);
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
        flash.Enabled = true;
        PlayHere("level_frogs_morphed_flash");
        DoAfter(FLASH_TIME, () => flash.Enabled = false);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SetOffset(Offsets[(int)Slots.Mode.Snake]);
    }

    protected override void EachFrame()
    {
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
