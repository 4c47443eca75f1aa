/*
 * Runs the fight for the lamp from the first ghost to the queen's speech. main_pattern_cr sends
 * one wave per state, waits until its ghosts are dead and then moves the properties on to the next
 * state; a ghost that reaches the lamp calls Failure instead. On a win, OnPreWin flies the queen
 * out and starts her dialogue, while OnWin buys the gift. SPAWNCOUNTER is shared with the ghosts:
 * a wave resets it here and they raise it as they start. URN_POS is shared too, and must be set
 * before the first ghost is sent.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>
/// A property cupboard, and in its lamp a moth queen. Three waves of moths are after the light and only a parry stops them; the queen
/// thanks with a super art. Each world has one, and the world sets the difficulty.
/// </summary>
public sealed class MausoleumLevel() : BossLevel<LevelProperties.Mausoleum>(Levels.Mausoleum, LevelProperties.Mausoleum.GetMode)
{
    private const int WinsVariable = 14;
    private const float HelpTime = 1.5f, ShakeEvery = 2, CountEvery = 0.25f;

    // The queen's flight
    private const float FlightLength = 400, FlightHeight = 150, FlightTime = 1.5f;

    private static readonly string[] Shakes = ["Shake", "SmallVibrate", "BigVibrate"];

    /// <summary>By difficulty, as are the lamps and the queens.</summary>
    public SceneObject[] WorldBackgrounds = [];
    public Animator[] urnsAnimator = [], queenCharacterAnimators = [];

    public MausoleumLevelRegularGhost regularGhost = null!;
    public MausoleumLevelCircleGhost circleGhost = null!;
    public MausoleumLevelBigGhost bigGhost = null!;
    public MausoleumLevelDelayGhost delayGhost = null!;
    public MausoleumLevelSineGhost sineGhost = null!;

    /// <summary>In the order of a telephone's keys, without the 5.</summary>
    public Vector2[] positions = [];

    public MausoleumLevelHelpSign helpSign = null!;
    public MausoleumDialogueInteraction dialogue = null!;

    /// <summary>How many moths of this wave's number have set out.</summary>
    public static int SPAWNCOUNTER { get; set; }

    protected override Mode? OverrideDifficulty => PlayerData.Data.CurrentMap switch
    {
        Scenes.scene_map_world_1 => Mode.Easy,
        Scenes.scene_map_world_2 => Mode.Normal,
        Scenes.scene_map_world_3 => Mode.Hard,
        _ => null,
    };

    protected override Taunt[] Taunts { get; } =
    [
        new(Mode.Easy, MausoleumScene.Art + "portrait-garden.svg", "MausoleumQuoteGarden"),
        new(Mode.Normal, MausoleumScene.Art + "portrait-fair.svg", "MausoleumQuoteFair"),
        new(Mode.Hard, MausoleumScene.Art + "portrait-harbour.svg", "MausoleumQuoteHarbour"),
    ];

    protected override Enum? TauntPhase => mode;

    private Animator currentUrnAnimator => urnsAnimator[(int)mode];

    private Animator currentQueenAnimator => queenCharacterAnimators[(int)mode];

    private static Super Gift => PlayerData.Data.CurrentMap switch
    {
        Scenes.scene_map_world_3 => Super.level_super_ghost,
        Scenes.scene_map_world_2 => Super.level_super_invincible,
        _ => Super.level_super_beam,
    };

    /// <summary>A moth has reached the lamp. Those who come after it change nothing.</summary>
    public void Failure()
    {
        if (Ending)
            return;
        currentUrnAnimator.Play("Burst");
        _OnLose();
        PlayHere("mausoleum_ghost_jar_burst");
        foreach (var player in World.FindAll<LevelPlayerController>())
        {
            player.animationController.ScaredSprite(FacingLeft(player));
            // main_pattern_cr sets the timeline before it sends a ghost, so it exists by the time
            // one can arrive here.
            timeline!.OnPlayerDeath(player.id);
        }
    }

    protected override void WhenCreated()
    {
        isMausoleum = true;
        base.WhenCreated();
        WorldBackgrounds[(int)mode].Active = currentUrnAnimator.SceneObject.Active = true;
        dialogue.queenAnimator = currentQueenAnimator;
        // Rests on the three queens' ids being consecutive and in the order of the modes.
        dialogue.dialogueInteraction = Dialogues.Queen_R1 + (int)mode;
    }

    protected override void OnLevelStart()
    {
        StartRoutine(main_pattern_cr());
        DoAfter(HelpTime, helpSign.Outro);
        Every(ShakeEvery, ShakeUrn);
    }

    protected override void OnStateChanged() => Log.Info("WAVE CHANGED");

    protected override void OnPreWin() => StartRoutine(queenappear_cr());

    protected override void OnWin()
    {
        var slot = PlayerData.Data;
        // Only player one's purchases are tested, but the gift is bought for each id.
        // SuperUnlocked then makes the queen give her long speech.
        if (!slot.IsUnlocked(PlayerId.PlayerOne, Gift))
        {
            foreach (var id in PlayerManager.ids)
                slot.Buy(id, Gift);
            SuperUnlocked = true;
        }
        if (slot.NumSupers(PlayerId.PlayerOne) > 2)
            OnlineManager.Instance.Interface.UnlockAchievement(PlayerId.Any, "UnlockedAllSupers");
    }

    /// <summary>With the back to the lamp.</summary>
    private static bool FacingLeft(LevelPlayerController player) =>
        (player.transform.LocalScale.X > 0) == (player.transform.Position.X > MausoleumLevelUrn.URN_POS.X);

    private IEnumerator<Wait> main_pattern_cr()
    {
        var size = properties.CurrentState.main.ghostCount;
        // The first wave's count sizes all three rows. That holds because each mode gives its
        // three waves the same count: 7, 8 or 9.
        timeline = Timeline.OfRow(("", size), ("0", size), ("1", size));
        while (!Ending)
        {
            yield return Wait.Frame;
            yield return StartRoutine(wave_cr(properties.CurrentState));
            do
            {
                // At least one such pause passes before the ghosts are looked at, and the small
                // ones from a split big ghost are waited for too.
                yield return WaitFor(CountEvery);
                yield return Wait.Frame;
            }
            while (World.FindAll<MausoleumLevelGhostBase>().Exists(static ghost => !ghost.dead));
            // Turns a cleared wave into damage that brings on the next state, whose wave the next
            // pass reads from CurrentState.
            properties.DealDamageToNextNamedState();
        }
    }

    private IEnumerator<Wait> wave_cr(LevelProperties.Mausoleum.State wave)
    {
        var (delays, places) = (PatternCursor.ThroughAll(wave.main.delayString), PatternCursor.ThroughAll(wave.main.spawnString));
        var kinds = PatternCursor.ThroughAll(wave.main.ghostTypeString);
        // The counter is static and still holds the last wave's total. The loop below may
        // overshoot its count, as a pair counts twice: S2 at 8 of 9 ends on 10.
        SPAWNCOUNTER = 0;
        while (SPAWNCOUNTER < wave.main.ghostCount)
        {
            // Of those who come at once only the first counts.
            var (extra, isFirst) = (0f, true);
            foreach (var part in kinds.Next().Group)
            {
                var place = places.Next().Int;
                // From straight above or below a delay ghost comes, whatever the list says, and it
                // does not add to the wave's count.
                var isAboveOrBelow = place is 2 or 8;
                var kind = isAboveOrBelow ? 'D' : part.Letter;
                (float? gap, extra) = kind switch
                {
                    'R' => (wave.regularGhost.multiDelay, extra + wave.regularGhost.mainAddDelay),
                    'B' => (wave.bigGhost.multiDelay, extra + wave.bigGhost.mainAddDelay),
                    'S' => (wave.sineGhost.multiDelay, wave.sineGhost.mainAddDelay),
                    _ => ((float?)null, extra),
                };
                // R2 sends two from one place and waits multiDelay after each; both count, since
                // isFirst is cleared only after the loop. A kind without repeats is sent once,
                // with no wait.
                var repeats = gap is null ? 0 : part.Int;
                for (var i = 0; i < Math.Max(1, repeats); i++)
                {
                    // Places 1 to 4 map to entries 0 to 3, and 6 to 9 to entries 4 to 7, so eight
                    // positions are needed. Counts is set after Create and read in WhenStarted, so
                    // a ghost must not start before this line is done.
                    Send(kind, positions[place <= 5 ? place - 1 : place - 2], wave)?.Counts = isFirst && !isAboveOrBelow;
                    if (repeats > 0)
                        yield return WaitFor(gap!.Value);
                }
                isFirst = false;
            }
            timeline!.DealDamage(1);
            // Gives the new ghosts a frame to start and raise SPAWNCOUNTER before the loop tests
            // it.
            yield return Wait.Frame;
            // The kinds lengthen the listed delay: on Easy a plain R adds 0.9, so a listed 1
            // becomes 1.9 seconds. In R-R the addition is made twice, while S puts its own value
            // in place of the sum.
            yield return WaitFor(delays.Next().Number + extra);
            yield return Wait.Frame;
        }
    }

    private MausoleumLevelGhostBase? Send(char kind, Vector2 from, LevelProperties.Mausoleum.State wave)
    {
        MausoleumLevelGhostBase? ghost = kind switch
        {
            'R' => regularGhost.Create(from, wave.regularGhost.speed, this),
            'B' => bigGhost.Create(from, wave.bigGhost, this),
            'S' => sineGhost.Create(from, wave.sineGhost, this),
            'C' => circleGhost.Create(from, wave.circleGhost, this),
            'D' => delayGhost.Create(from, wave.delayGhost, this),
            _ => null,
        };
        // An unknown letter costs its turn but stops nothing: the caller skips a null ghost, and
        // the count stays as it was.
        if (ghost is null)
            Log.Info("ERROR: INVALID TYPE STRING");
        return ghost;
    }

    private void ShakeUrn()
    {
        PlayHere("mausoleum_ghost_jar_shake");
        currentUrnAnimator.SetTrigger(Shakes.GetRandom());
    }

    private IEnumerator<Wait> queenappear_cr()
    {
        var queen = currentQueenAnimator;
        AudioManager.StopBGM();
        AudioManager.PlayBGMPlaylistManually(false);
        currentUrnAnimator.SetTrigger("Sparkle");
        yield return WaitFor(2.5f);

        currentUrnAnimator.SetTrigger("Pop");
        PlayHere("mausoleum_lid_pop");
        // Her Rise clip lasts one second and passes into Flutter, the state that listens for
        // Transition, so the wait below must outlast it.
        queen.SceneObject.Active = true;
        yield return WaitFor(2);

        PlayHere("mausoleum_ghost_jar_travel");
        var start = queen.Transform.Position2D;
        for (var t = 0f; t < FlightTime; t += Clock.Delta)
        {
            // The last argument runs from 1 down to 0 and up to 1 again, so she rises from 0 to
            // 150 at 0.75 seconds and is back at 0 by 1.5.
            var rise = EaseInOutSine(FlightHeight, 0, MathF.Abs(1 - 2 * t / FlightTime));
            queen.Transform.Position2D = start + new Vector2(EaseInOutSine(0, FlightLength, t / FlightTime), rise);
            yield return Wait.Frame;
        }

        PlayHere("mausoleum_ghost_jar_queen_ghost_appear");
        queen.SetTrigger("Transition");
        // Sets Talking while she is still unfolding; as a bool it holds until she reaches Idle,
        // which listens for it.
        dialogue.BeginDialogue();
        yield return WaitFor(1);
        Dialogue.Set(WinsVariable, Dialogue.Get(WinsVariable) + 1);
        PlayerData.SaveCurrentFile();
    }
}

/// <summary>Where every moth wants to be.</summary>
public sealed class MausoleumLevelUrn : AbstractCollidableObject
{
    /// <summary>
    /// Copied once on creation. Ghosts aim at this copy and measure from it, so moving the urn
    /// later would not move their target.
    /// </summary>
    public static Vector2 URN_POS { get; private set; }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        URN_POS = transform.Position2D;
    }
}

/// <summary>Tells what to do, and is hauled up when the first moth comes.</summary>
public sealed class MausoleumLevelHelpSign : AbstractPausableComponent
{
    public void Outro() => StartRoutine(outro_cr());

    private IEnumerator<Wait> outro_cr()
    {
        var y = transform.LocalPosition.Y;
        yield return TweenLocalPositionY(y, y + 320, 0.7f, EaseType.easeInBack);
        // Only after the tween has ended, or the sign would vanish before it had risen its 320
        // units.
        SceneObject.Active = false;
    }
}
