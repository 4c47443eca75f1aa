using Game;
using Game.Tests;

namespace Tools;

/// <summary>One level, from its curtain into the scene that follows it.</summary>
internal static class Showing
{
    private const float LongestCurtainCall = 30, SecondsOfNextScene = 2;
    private const int FramesBetweenTaps = 20;

    /// <returns>Whether it ended as it should without a complaint in the log, and what there is to tell.</returns>
    public static (bool WentWell, string Report) Play(Order order)
    {
        using var play = new Performance(order.Casting);
        using var crew = order.Out is null ? null : new Crew(play, order);
        var heckler = order.IsHeckled ? new Heckler(play) : null;
        var endedProperly = play.PlayToEnd(() =>
        {
            crew?.Watch();
            heckler?.Heckle();
        });

        // Where no hearts are at stake, refilled ones don't rule out a defeat.
        endedProperly |= heckler is not null && play.IsLost && !play.Hints.LosingIsDying;
        var (outcome, level) = (play.Outcome, play.IsOver && !play.IsLost ? Level.Current : null);
        crew?.Wrap();
        if (level is not null)
            SeeOff(level, play, heckler);
        return (endedProperly && !play.Complaints.Any(), string.Join('\n', [.. play.Complaints, outcome]));
    }

    private static void SeeOff(Level level, Performance play, Heckler? heckler)
    {
        var isGone = play.PlayUntil(() =>
        {
            if (SpeechBubble.IsUp && Clock.Frame % FramesBetweenTaps == 0)
                PlayerManager.GetPlayerInput(PlayerId.PlayerOne).Tap(BrimbleButton.Accept);
            else if (level.IsAlive)
                heckler?.Heckle();
            return !level.IsAlive;
        }, LongestCurtainCall);
        if (isGone)
            play.Play(SecondsOfNextScene);
        else
            Log.Warning("Nothing followed the victory");
    }
}
