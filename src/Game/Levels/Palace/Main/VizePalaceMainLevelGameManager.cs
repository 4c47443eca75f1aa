/*
 * Plays the board game as one long routine, check_for_rolled_cr: it waits for the die, moves the
 * marker and acts on the space. A room records the space as cleared, hands out any heart and loads
 * the next scene; the end starts the host's own battle; other spaces lead to another roll.
 * LevelInit lays the board out again from SAFE_INDEXES, HEART_INDEXES and PLAYER_SPACES_MOVED.
 * Spaces are counted from 0 in allBoardSpaces, but boardSpacesObj has the start in front, so its
 * indexes are one higher.
 */
using System.Numerics;
using static Game.VizePalaceMainLevelGameInfo;

namespace Game;

/// <summary>The board game: roll, move, and do what the space says, until a room is due or the board is at its end.</summary>
public sealed class VizePalaceMainLevelGameManager : LevelProperties.VizePalaceMain.Entity
{
    // The marker's seconds from space to space
    private const float MarkerMovementTime = 0.3f;
    private const float MarkerFastMove = 1 / 12f;
    private const float MarkerRest = 0.1f;

    private const float HeartTime = 1.5f;
    private const float AnnouncerDelay = 2;

    public BoardSpaces[] allBoardSpaces = [];

    /// <summary>The start, one for each of <see cref="allBoardSpaces"/>, and the end.</summary>
    public VizePalaceMainLevelBoardSpace[] boardSpacesObj = [];

    public VizePalaceMainLevelZozoDire zozoDire = null!;
    public VizePalaceMainLevelVize vizeTemplate = null!;
    public Transform pivotPoint1 = null!;
    public Transform marker = null!;
    public SceneObject heart = null!;

    /// <summary>How it is played. Whoever has rolled once has read it.</summary>
    public SceneObject rules = null!;
    public float endSpaceFlashRate = 0.4f;

    private VizePalaceMainLevelVize vize = null!;

    public enum BoardSpaces
    {
        /// <summary>
        /// Rooms must stay before FreeSpace, because SelectLevel tells them apart by order. Their
        /// names must match a level too: Domino becomes VizePalaceDomino, and a name without a
        /// match throws.
        /// </summary>
        Booze, Chips, Cigar, Domino, EightBall, FlyingHorse, FlyingMemory, Pachinko, Rabbit, Roulette, FreeSpace, StartOver,
    }

    private int maxSpaces => allBoardSpaces.Length;

    private LevelProperties.VizePalaceMain.Vize tuning => properties.CurrentState.vize;

    private Animator zozoDireAni => zozoDire.animator!;

    private Animator markerAnimator => marker.SceneObject.Get<Animator>()!;

    /// <returns>None for a space without a room.</returns>
    public static Levels? SelectLevel(BoardSpaces space) => space < BoardSpaces.FreeSpace ? Enum.Parse<Levels>($"VizePalace{space}") : null;

    public override void LevelInit(LevelProperties.VizePalaceMain properties)
    {
        base.LevelInit(properties);
        vize = vizeTemplate.CopyAt(pivotPoint1.Position2D);
        vize.Init(tuning, pivotPoint1);

        foreach (var index in SAFE_INDEXES)
            SpaceAt(index).Clear = true;
        foreach (var index in HEART_INDEXES.Where(static index => index != NoSpace))
            SpaceAt(index).HasHeart = true;
        // Counts from the start, so 0 is the start itself and 3 is the space with index 2.
        var pivot = boardSpacesObj[PLAYER_SPACES_MOVED].Pivot;
        (marker.Position2D, marker.Angle) = (pivot.Position2D, pivot.Angle);

        // The counter goes up when the die comes to rest, so the rules show only before the first
        // roll.
        rules.Active = TURN_COUNTER == 0;
        if (!PLAYED_INTRO_SFX)
            PlayHere("vox_intro");
        PLAYED_INTRO_SFX = true;
    }

    public void RevealVize() => vize.StartRoll();

    protected override void OnLevelIntro() => StartRoutine(check_for_rolled_cr());

    private VizePalaceMainLevelBoardSpace SpaceAt(int index) => boardSpacesObj[index + 1];

    /// <summary>What is cleared is free, and so is all beyond the board.</summary>
    private BoardSpaces KindAt(int index) =>
        index >= maxSpaces || SAFE_INDEXES.Contains(index) ? BoardSpaces.FreeSpace : allBoardSpaces[index];

    private IEnumerator<Wait> check_for_rolled_cr()
    {
        yield return WaitFor(tuning.revealDelay);
        while (true)
        {
            // Only now, when somebody waits for the roll, may the die come out.
            vize.waitingToRoll = true;
            zozoDireAni.SetTrigger("OnReveal");
            // PostRoll stores the face and clears the flag together, so the roll can be read right
            // after this.
            yield return WaitUntil(() => !vize.waitingToRoll);
            if (rules.Active)
                StartRoutine(clearRules_cr());

            // The first face has the value 0, hence the 1 added. With 4 spaces moved and a Two,
            // the marker goes 2 further and lands on index 4 + 2 - 1 = 5.
            var spacesToMove = (int)vize.roll + 1;
            var landing = PLAYER_SPACES_MOVED + spacesToMove - 1;
            // Read before the space is recorded as cleared, which would turn it into a free one. A
            // landing past the board is free as well, so the test below never looks up a card that
            // does not exist.
            var kind = KindAt(landing);
            if (SelectLevel(kind) is not null && !SpaceAt(landing).HasHeart)
                Say("vox_laugh");
            yield return StartRoutine(MoveMarker(spacesToMove, resetBoard: false));
            zozoDireAni.SetBool("IsSafe", kind == BoardSpaces.FreeSpace);
            if (landing >= maxSpaces)
            {
                EndBoardGame();
                yield break;
            }

            Log.Info($"Player is on space #{PLAYER_SPACES_MOVED}: {kind}");
            zozoDireAni.SetTrigger("OnEager");
            if (SelectLevel(kind) is { } room)
            {
                // Recorded before the room loads, so that LevelInit lays this card face down when
                // the board is next set up.
                SAFE_INDEXES.Add(landing);
                yield return StartRoutine(heart_cr(landing));
                StartRoutine(start_mini_boss_cr(room));
                yield break;
            }
            if (kind == BoardSpaces.StartOver)
                yield return StartRoutine(startOver_cr(landing));
            else
                Say("vox_curious");
        }
    }

    private IEnumerator<Wait> clearRules_cr()
    {
        // The text goes at once, while the card stays active until its fall has played out.
        rules.GetInChildren<Canvas>()!.SceneObject.Active = false;
        rules.Get<Animator>()!.Play("Fall");
        yield return rules.Get<Animator>()!.WaitForAnimationToEnd(this, "Fall");
        rules.Active = false;
    }

    private void Say(string line)
    {
        // Cuts off a curious remark that may still be playing, so that the new line does not talk
        // over it.
        AudioManager.Stop("vox_curious");
        PlayHere(line);
    }

    /// <summary>Space by space, and no further than the start or the end.</summary>
    private IEnumerator<Wait> MoveMarker(int spacesToMove, bool resetBoard)
    {
        // The limits are the first and last index of boardSpacesObj, so a high roll near the end
        // stops there.
        var goal = Math.Clamp(PLAYER_SPACES_MOVED + spacesToMove, 0, maxSpaces + 1);
        var time = resetBoard ? MarkerFastMove : MarkerMovementTime;
        for (var at = PLAYER_SPACES_MOVED; at != goal;)
        {
            // The left side is read before the index moves on, so this is always a pair of
            // neighbours, in either direction.
            var (from, to) = (boardSpacesObj[at].Pivot, boardSpacesObj[at += Math.Sign(spacesToMove)].Pivot);
            if (!resetBoard)
                markerAnimator.SetTrigger("Move");
            for (var t = 0f; t < time; t += BrimbleTime.Delta)
            {
                Place(t / time);
                yield return Wait.Frame;
            }
            // The loop stops short of a full share, so this sets the marker exactly on its space.
            Place(1);
            PlayHere("counter_move");
            if (!resetBoard)
                markerAnimator.SetTrigger("Marker");
            yield return WaitFor(MarkerRest);

            void Place(float share) => (marker.Position2D, marker.Angle) =
                (Vector2.Lerp(from.Position2D, to.Position2D, share), MathUtils.LerpAngle(from.Angle, to.Angle, share));
        }
        // The end itself is stored as maxSpaces, one less than its index.
        PLAYER_SPACES_MOVED = Math.Min(goal, maxSpaces);
    }

    /// <summary>It happens only once in a run.</summary>
    private IEnumerator<Wait> startOver_cr(int landing)
    {
        Say("vox_startover");
        // From now on KindAt calls this space free, so a second landing does not send the marker
        // back.
        SAFE_INDEXES.Add(landing);
        SpaceAt(landing).Clear = true;
        // Reaches the start from anywhere: from space 7 of 12 the goal is -5, which is held at 0.
        yield return StartRoutine(MoveMarker(-maxSpaces, resetBoard: true));
        zozoDireAni.SetBool("IsSafe", true);
        yield return WaitFor(tuning.pauseWhenRolled);
    }

    private IEnumerator<Wait> heart_cr(int landing)
    {
        // Gives -1 when the space has no heart, and the routine ends without a pause.
        var which = Array.IndexOf(HEART_INDEXES, landing);
        if (which < 0)
            yield break;
        GiveHeart();
        // Taken off the list, so the heart is neither given twice nor shown again by LevelInit.
        HEART_INDEXES[which] = NoSpace;
        SpaceAt(landing).HasHeart = false;
        heart.Transform.Position2D = SpaceAt(landing).HeartSpacePosition;
        heart.Active = true;
        PlayHere("pop_up");
        yield return WaitFor(HeartTime);
        heart.Active = false;
    }

    private IEnumerator<Wait> start_mini_boss_cr(Levels room)
    {
        zozoDireAni.SetTrigger("OnEat");
        // By now heart_cr has finished, so health is copied after any heart has been given.
        KeepPlayers();
        yield return zozoDireAni.WaitForAnimationToStart(this, "Eat_Screen");
        PlayHere("zozo_dire_eat_screen");
        // Adds the time spent on this board to the run's total before the scene is left.
        Level.ScoringData?.time += Level.Current!.LevelTime;
        yield return zozoDireAni.WaitForAnimationToEnd(this, "Eat_Screen");
        SceneLoader.LoadLevel(room, SceneLoader.Transition.Fade);
    }

    private void EndBoardGame()
    {
        StartRoutine(flashEnd_cr());
        AudioManager.Play(Sfx.Level_Announcer_Ready);
        AudioManager.Play("level_bell_intro");
        DoAfter(AnnouncerDelay, static () => AudioManager.Play(Sfx.Level_Announcer_Begin));
        zozoDire.StartZozoDireBattle();
        vize.SceneObject.Destroy();

        // The players keep the hearts that they have, and the run its score.
        CleanUpRetry();
    }

    private IEnumerator<Wait> flashEnd_cr()
    {
        // Never ends by itself; it turns the last card over every 0.4 seconds by default.
        for (var isLit = true; ; isLit = !isLit)
        {
            boardSpacesObj[^1].Clear = isLit;
            yield return WaitFor(endSpaceFlashRate);
        }
    }
}
