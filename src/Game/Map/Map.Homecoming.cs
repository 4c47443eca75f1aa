/*
 * Plays what happens on a map before the players may move. After a win, start_cr waits for the
 * cheer, has reveal_cr show each change, ends the cheer, has prizes_cr give out cards and waits
 * until they are closed. With or without a win it then sets the map to Ready and allows joining
 * and interrupting.
 */
namespace Game;

/// <summary>Back from a win: the heroes cheer, the camera visits every way that opens, and the prizes are handed over.</summary>
public sealed partial class Map
{
    private const float CheerTime = 1.5f, CheerTimeWithoutNews = 2.5f, CheerTimeAfterNews = 1, Breath = 0.25f;
    private const float PanTime = 0.5f, PanZoom = 0.9f, PanBackTime = 0.75f;

    private static bool HasCards => MapEventNotification.Current is { showing: true };

    private IEnumerator<Wait> start_cr()
    {
        SetRichPresence();
        if (Level.Won)
        {
            yield return BrimbleTime.WaitForSeconds(this, CheerTime);
            yield return StartRoutine(reveal_cr());
            foreach (var player in players)
                player?.OnWinComplete();
            yield return StartRoutine(prizes_cr());
            while (HasCards)
                yield return Wait.Frame;
        }

        CurrentState = State.Ready;
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, true, true);
        InterruptingPrompt.SetCanInterrupt(true);
        // Must come last, since prizes_cr still reads the level, its difficulty and whether it was
        // won before.
        Level.ResetPreviousLevelInfo();
    }

    private IEnumerator<Wait> reveal_cr()
    {
        // The pattern fails for null as well as for an empty list; either way there is just a
        // longer cheer.
        if (AbstractMapLevelDependentEntity.RegisteredEntities is not [_, ..] news)
        {
            yield return BrimbleTime.WaitForSeconds(this, CheerTimeWithoutNews);
            yield break;
        }

        var (cameraStartPos, cameraMoved) = (camera.Position, false);
        while (news.Count > 0)
        {
            yield return Wait.Frame;
            // BrimbleMapCamera stops following the players in this state; otherwise it would pull
            // against the pan.
            CurrentState = State.Event;
            // Those that need no camera come first, then whichever is nearest to where the camera
            // is now. From 0, with entities at 3 and -2, it visits -2 and then 3.
            var entity = news.Find(static entity => !entity.panCamera)
                ?? news.MinBy(entity => Vector2.Distance(entity.CameraPosition, camera.Position))!;
            news.Remove(entity);
            Log.Info($"Entity: {entity.Name}");
            if (entity.panCamera)
            {
                yield return camera.MoveToPosition(camera.WithinPage(entity.CameraPosition, PanZoom), PanTime, PanZoom);
                cameraMoved = true;
            }

            entity.MapMeetCondition();
            while (entity.CurrentState != AbstractMapLevelDependentEntity.State.Complete)
                yield return Wait.Frame;
            yield return BrimbleTime.WaitForSeconds(this, Breath);
        }

        // Not waited for: its 0.75 seconds fit into the one second below, so the camera is home
        // before the map is Ready.
        if (cameraMoved)
            camera.MoveToPosition(cameraStartPos, PanBackTime, 1);
        yield return BrimbleTime.WaitForSeconds(this, CheerTimeAfterNews);
    }

    private IEnumerator<Wait> prizes_cr()
    {
        var (level, slot, cards) = (Level.PreviousLevel, PlayerData.Data, MapEventNotification.Current!);
        // A boss already beaten on Normal or above has nothing more to give. The Mausoleum is let
        // through, for its prize hangs on SuperUnlocked.
        if (Level.PreviouslyWon && Level.PreviousDifficulty >= Level.Mode.Normal && level != Levels.Mausoleum)
            yield break;

        if (Level.IsVizePalace || Level.IsVizePalaceMain || level is Levels.Devil or Levels.Mausoleum
            || Level.PreviousLevelType != Level.Type.Battle)
        {
            if (!Level.SuperUnlocked)
                yield break;
            cards.ShowEvent(MapEventNotification.Type.Super);
            TellOnce(TooltipEvent.Mausoleum, ref slot.hasUnlockedFirstSuper);
        }
        else if (Level.Difficulty == Level.Mode.Easy)
        {
            // A win on Easy earns no contract card, just a hint, and that while contracts are
            // missing.
            if (slot.MissingContracts > 0)
                TellOnce(TooltipEvent.ZozoDire, ref slot.hasBeatenAnyBossOnEasy);
        }
        else
        {
            cards.ShowEvent(MapEventNotification.Type.SoulContract);
            yield return BrimbleTime.WaitForSeconds(this, Breath);
        }

        // The flag is passed by reference, so setting it changes the slot itself, and the save
        // that follows keeps the hint from coming twice.
        void TellOnce(TooltipEvent tooltip, ref bool wasTold)
        {
            if (wasTold)
                return;
            cards.ShowTooltipEvent(tooltip);
            wasTold = true;
            PlayerData.SaveCurrentFile();
        }
    }
}
