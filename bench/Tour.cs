/*
 * Runs the game in this process with an offscreen window and a temporary data folder, and measures
 * visits to scenes. A visit goes to the title, seats the players, loads the scene at a display's
 * pace until the curtain rises, then plays as fast as it can. Advance makes the frames in all
 * these phases. Events of the loader and the atlas reach the fields isCurtainRising and cuts,
 * which Load and Play reset for themselves. Because the game's state is static, Dispose must take
 * the handlers off again.
 */
using System.Diagnostics;
using Game;
using Game.Tests;

namespace Bench;

/// <summary>Goes to scenes as a player does, from the title and behind the loader's curtain, and has the test player play them.</summary>
internal sealed class Tour : IDisposable
{
    private const float SecondsAtTheTitle = 1, SecondsOutsideLevels = 12, SecondsWithoutEnd = 60, SecondsAfterTheEnd = 10;

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("bench");
    private readonly List<string> cuts = [];
    private bool isCurtainRising;

    public Tour(int lines = Window.DesignHeight)
    {
        // Set before the game is initialised, so that it works with the temporary folder and not
        // the player's own.
        DataFolder.Path = data.FullName;
        // Log lines are dropped unless they complain about performance, so they don't get between
        // the figures.
        Log.Sink = static (level, line) => Console.Error.Write(Performance.IsComplaint($"{level}: {line}") ? $"{level}: {line}\n" : "");
        Window.Resize((int)MathF.Round(lines * Camera.Aspect), lines);
        Atlas.Fit(lines);
        Offscreen.Open();
        Atlas.Placed += CountCut;
        SceneLoader.OnFadeOutStartEvent += NoteCurtain;
        Brimble.Init();
    }

    public Visit Visit(Casting casting)
    {
        GoToTheTitle();
        casting.Seat();
        // The players are seated before this, as the scene is built for them.
        var (ready, work) = Load(casting.Scene);
        var troupe = new Troupe(Hints.For) { IsMortal = casting.IsMortal, IsIdle = casting.IsIdle };
        var (frames, bytes, outcome) = Play(troupe);
        // The cuts are copied, because the next visit clears the list.
        return new(casting.Scene, ready, work, frames, [.. cuts], bytes, Environment.WorkingSet, outcome);
    }

    /// <summary>What was won or heard on one tour would change the scenes of the next.</summary>
    public static void BeginNewGame() => PlayerData.ClearSlot(PlayerData.CurrentSaveFileIndex);

    public void Dispose()
    {
        Atlas.Placed -= CountCut;
        SceneLoader.OnFadeOutStartEvent -= NoteCurtain;
        Offscreen.Close();
        data.Delete(recursive: true);
    }

    private void CountCut(Sprite sprite) => cuts.Add(sprite.Name);

    private void NoteCurtain(float seconds) => isCurtainRising = true;

    private static void GoToTheTitle()
    {
        // The last visit may have ended in the middle of a change of scenes, which has to finish
        // before the title is asked for.
        FinishLoading();
        SceneLoader.LoadScene(Scenes.scene_title, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade, SceneLoader.Icon.None);
        FinishLoading();
        for (var end = Clock.Time + SecondsAtTheTitle; Clock.Time < end;)
            Advance();

        static void FinishLoading()
        {
            // The short sleep leaves the loading some time, as these frames alone would rush by.
            for (; SceneLoader.CurrentlyLoading; Thread.Sleep(1))
                Advance();
        }
    }

    /// <summary>At the pace of a display, for the scene is built beside frames that take their time.</summary>
    private (double Ready, double Work) Load(Scenes scene)
    {
        var (clock, workBefore) = (Stopwatch.StartNew(), Environment.CpuUsage.TotalTime);
        (double, double) arrival = default;
        // Set before the loading is asked for, so that no arrival is missed.
        Scene.Loaded += Arrive;
        // A scene that belongs to a level is entered through LoadLevel, the others, such as maps,
        // by their own name.
        if (Enum.GetValues<Levels>().Where(level => LevelProperties.GetLevelScene(level) == $"{scene}").ToArray() is [var level, ..])
            SceneLoader.LoadLevel(level, SceneLoader.Transition.Fade);
        else
            SceneLoader.LoadScene(scene, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade);
        // The way to the title has raised the flag too, so it is lowered before the first frame of
        // this loading.
        isCurtainRising = false;
        for (var frame = 1; !isCurtainRising; frame++)
        {
            Advance();
            // Frame n is due n steps after the start, with steps of 1/60 s the 60th after one
            // second. A late frame isn't followed by a sleep, so the loop catches up.
            Thread.Sleep(Math.Max(0, (int)(frame * Clock.Delta * 1000 - clock.ElapsedMilliseconds)));
        }
        Scene.Loaded -= Arrive;
        return arrival;

        // Each scene that loads on the way overwrites the figures, so the last one before the
        // curtain rises is what counts.
        void Arrive(string name) => arrival = (clock.ElapsedMilliseconds, (Environment.CpuUsage.TotalTime - workBefore).TotalMilliseconds);
    }

    private (List<Frame> Frames, long Bytes, string Outcome) Play(Troupe troupe)
    {
        // What was cut while loading is no fault of the play, so counting starts here.
        cuts.Clear();
        var (frames, bytes, level) = (new List<Frame>(30_000), 0L, Level.Current);
        // The troupe acts once before its hints are read and before the first frame, so that the
        // first frame already has its keys.
        troupe.Act();
        var hasEnd = troupe.Hints is { HasEnd: true };
        // In the world's seconds: 12 outside levels, in a level what its hints allow if they know
        // an end, or else 60.
        var end = Clock.Time + (level is null ? SecondsOutsideLevels : hasEnd ? troupe.Hints!.Seconds : SecondsWithoutEnd);
        var (scene, isLeaving, outcome) = (Scene.Active, false, hasEnd ? "NOT ENDED" : "played");
        SceneLoader.OnFadeInStartEvent += Leave;
        while (Clock.Time < end && !isLeaving && Scene.Active == scene)
        {
            if (scene.StartsWith("scene_map", StringComparison.Ordinal))
                Stroll();
            frames.Add(Advance());
            troupe.Act();
            // Looked up at frames 1, 61, 121 and so on, once in a second of play; the largest is
            // kept.
            if (frames.Count % Bench.Visit.Second == 1)
                bytes = Math.Max(bytes, Atlas.Bytes);
            // Comes by in every frame after the end, but the earlier limit stays: an ending at 40
            // s sets 50, and a frame later 50.02 doesn't replace it.
            if (level is { Ending: true })
                (end, outcome) = (MathF.Min(end, Clock.Time + SecondsAfterTheEnd), Level.Won ? "won" : "lost");
        }
        SceneLoader.OnFadeInStartEvent -= Leave;

        // The title would take a key that is still held for somebody who wants to play.
        troupe.LetGoOfTheKeys();
        // A level that reached its ending keeps "won" or "lost", even if the way out has begun.
        // "left" is for a scene that was departed from without one.
        return (frames, bytes, level is not { Ending: true } && (isLeaving || Scene.Active != scene) ? "left" : outcome);

        void Leave(float seconds) => isLeaving = true;
    }

    /// <summary>Once round, so that a map scrolls.</summary>
    private static void Stroll()
    {
        // One circle in 12 seconds. Rounding makes it eight directions: at 0 s straight right, at
        // 1.5 s both parts are 0.71 and become 1, up and right.
        var (up, right) = MathF.SinCos(MathF.Tau * Clock.Time / SecondsOutsideLevels);
        var hands = PlayerManager.GetPlayerInput(PlayerId.PlayerOne);
        hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), MathF.Round(right));
        hands.SetAxis(nameof(BrimbleButton.MoveVertical), MathF.Round(up));
    }

    private static Frame Advance()
    {
        // The thread's working time is read before, between and after, so the world and its
        // picture are told apart; the bytes cover both. Sound is pulled after the frame is
        // complete and so isn't counted.
        var (time, bytes) = (Worked.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
        World.Advance();
        var happened = Worked.Milliseconds;
        View.Draw(Window.Surface);
        Offscreen.Present();
        var frame = new Frame(happened - time, Worked.Milliseconds - happened, GC.GetAllocatedBytesForCurrentThread() - bytes);
        Offscreen.Listen();
        return frame;
    }
}
