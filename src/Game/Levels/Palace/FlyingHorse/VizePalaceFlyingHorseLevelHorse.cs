/*
 * Runs the boss's two attacks. LevelInit sets up the gift patterns and must come before
 * StartAttacks, which the level calls when the fight begins. The presents routine throws nothing
 * itself: it sets OnAttack, the Attack clip calls SpawnPresent partway through, and the routine
 * waits for the clip to end before it counts down again. The runners' routine sends copies of
 * three templates down three lanes in turn, without regard to the throws.
 */
using System.Numerics;

namespace Game;

/// <summary>The hobby horse. He throws presents and starts the runners, each by its own clock.</summary>
public sealed class VizePalaceFlyingHorseLevelHorse : LevelProperties.VizePalaceFlyingHorse.Entity
{
    private const float IntroDelay = 2, BeyondTheEdge = 100;

    private static readonly Vector2 TopLeft = new(-640, 360);

    public Transform projectileRoot = null!;
    public VizePalaceFlyingHorseLevelPresent presentTemplate = null!;
    public VizePalaceFlyingHorseLevelMiniHorse miniHorse1Template = null!, miniHorse2Template = null!, miniHorse3Template = null!;
    public float topLine, middleLine, bottomLine;

    private PatternCursor giftPosX = new(), giftPosY = new();
    private int giftsUntilAimed;

    public enum MiniHorseType { One, Two, Three }

    /// <summary>
    /// Read afresh from the current state at each use, while mini_horses_cr keeps the tuning it
    /// found at its start.
    /// </summary>
    private LevelProperties.VizePalaceFlyingHorse.GiftBombs Gifts => properties.CurrentState.giftBombs;

    public override void LevelInit(LevelProperties.VizePalaceFlyingHorse properties)
    {
        base.LevelInit(properties);
        giftPosX = PatternCursor.ThroughAll(Gifts.giftPositionStringX);
        giftPosY = PatternCursor.ThroughAll(Gifts.giftPositionStringY);
        giftsUntilAimed = Gifts.playerAimRange.RandomInt();
        DoAfter(IntroDelay, () => animator!.SetTrigger("Continue"));
    }

    /// <summary>
    /// The first runner sets off at once, while the first present waits out giftDelay.
    /// </summary>
    public void StartAttacks()
    {
        StartRoutine(presents_cr());
        StartRoutine(mini_horses_cr());
    }

    public void SpawnPresent()
    {
        var player = PlayerManager.GetNext();
        // Listed places count right and down from the corner, hence the minus: 100 and 100 give
        // (-540, 260). Both cursors move on even for an aimed gift, whose listed place is then
        // skipped.
        var target = TopLeft + new Vector2(giftPosX.Next().Number, -giftPosY.Next().Number);
        // The count is tested before it drops, so a draw of 2 gives two listed gifts and aims the
        // third.
        if (giftsUntilAimed-- == 0)
        {
            // With no player to aim at, the gift keeps its listed place.
            target = player?.transform.Position2D ?? target;

            // As two, an aimed gift leaves the turn with its target.
            PlayerManager.GetNext();
            giftsUntilAimed = Gifts.playerAimRange.RandomInt();
        }

        presentTemplate.CopyAt(projectileRoot.Position2D).Init(target, Gifts);
    }

    protected override void OnBossDeath()
    {
        Succumb("OnDeath");
        SetSolidWithChildren(false);
        PlayLoopHere("vize_palace_flying_horse_death_loop");
        PlayHere("vize_horse_death");
    }

    private IEnumerator<Wait> presents_cr()
    {
        while (true)
        {
            yield return WaitFor(Gifts.giftDelay);
            animator!.SetTrigger("OnAttack");
            yield return WaitForEndOf("Attack");
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> mini_horses_cr()
    {
        var tuning = properties.CurrentState.miniHorses;
        var (types, delays) = (PatternCursor.AtRandom(tuning.miniTypeString), PatternCursor.AtRandom(tuning.delayString));
        var (pinks, proximities) = (PatternCursor.AtRandom(tuning.miniTwoPinkString), PatternCursor.AtRandom(tuning.miniThreeProxString));
        float[] lanes = [topLine, middleLine, bottomLine];
        VizePalaceFlyingHorseLevelMiniHorse[] templates = [miniHorse1Template, miniHorse2Template, miniHorse3Template];
        var plainShots = pinks.Next().Int;

        for (var lane = 0; ; lane = (lane + 1) % lanes.Length)
        {
            // The strings count from 1 and the enum from 0, so that the type can also serve as the
            // index into templates.
            var type = (MiniHorseType)(types.Next().Int - 1);
            // The && keeps runners of other types from using up the count. With the list 1,1 the
            // first shooter finds 1 and is plain, the second finds 0 and is pink, and the count is
            // drawn again.
            var isPink = type == MiniHorseType.Two && plainShots-- == 0;
            if (isPink)
                plainShots = pinks.Next().Int;
            templates[(int)type].CopyAt(new(Level.Current!.Right + BeyondTheEdge, lanes[lane]))
                .Init(tuning, type, isPink, type == MiniHorseType.Three ? proximities.Next().Number : 0, lane);
            yield return WaitFor(delays.Next().Number);
        }
    }
}
