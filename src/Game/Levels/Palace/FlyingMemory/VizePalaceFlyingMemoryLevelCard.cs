using static Game.EaseUtils;

namespace Game;

/// <summary>One card. Only the pink button in its middle can be parried, so that a parry turns the card that was meant.</summary>
public sealed class VizePalaceFlyingMemoryLevelCard : ParrySwitch
{
    private const float ROTATION_TIME = 0.6f, ROTATION_BACK = 360, FadeTime = 0.7f;
    private const EaseType ROTATION_EASE = EaseType.easeOutBack;

    public Card card;
    public bool permanentlyFlipped;
    public Sprite[] flippedUpCards = [];
    public Sprite flippedDownCard = null!;
    public SpriteRenderer picture = null!, pinkDot = null!;

    private Routine? spin, fade;

    public enum Card { Brimble, Chips, Flowers, Shield, Spindle, Tolvar }

    public bool flippedUp { get; private set; }

    /// <summary>Face up, and without a partner so far.</summary>
    public bool IsGuess => flippedUp && !permanentlyFlipped;

    public void FlipUp()
    {
        Flip(up: true);
        pinkDot.Enabled = IsOffered = false;
    }

    public void EnableCards()
    {
        if (permanentlyFlipped)
            return;
        if (flippedUp)
            Flip(up: false);
        pinkDot.Enabled = IsOffered = true;
        FadePink(0, 1);
    }

    public void DisableCard()
    {
        IsOffered = false;
        FadePink(1, 0);
    }

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        base.OnParryPostPause(player);
        PlayHere("vize_palace_memory_card_flip");
        FlipUp();
    }

    private void Flip(bool up)
    {
        flippedUp = up;
        picture.Sprite = up ? flippedUpCards[(int)card] : flippedDownCard;
        spin?.Stop();
        spin = StartRoutine(rotate_cr());
    }

    private void FadePink(float from, float to)
    {
        fade?.Stop();
        fade = TweenValue(from, to, FadeTime, EaseType.linear, alpha => pinkDot.Color = Color.White.WithAlpha(alpha));
    }

    /// <summary>By the engine's clock: the next parry must not hold it edge on.</summary>
    private IEnumerator<Wait> rotate_cr()
    {
        for (var t = 0f; t < ROTATION_TIME; t += Clock.Delta)
        {
            picture.Transform.SetEulerAngles(0, Ease(ROTATION_EASE, 0, ROTATION_BACK, t / ROTATION_TIME), 0);
            yield return Wait.Frame;
        }

        picture.Transform.SetEulerAngles(0, 0, 0);
    }
}
