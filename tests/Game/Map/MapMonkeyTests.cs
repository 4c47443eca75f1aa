/*
 * Throws random keys at a map with two players, one place after another, and then checks that
 * every walker left can find a way back to that place. The seed settles the rolls, so a failure
 * can be repeated. After each bout the keys are let go and open talks are finished before the
 * check, since a held key or a talk would spoil it.
 */
using static Stage.KeyCode;

namespace Game.Tests;

/// <summary>Two who pull at the keys without a plan, at every ladder, view and person, while the second comes and goes.</summary>
[PlaysLong]
public sealed class MapMonkeyTests : MapTest
{
    private static readonly KeyCode[] Ways = [W, A, S, D, Up, Left, Down, Right], Buttons = [Space, Slash];

    public static TheoryData<int> Seeds => [.. Enumerable.Range(0, 8)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NobodyGetsStuckOrThroughAWall(int seed)
    {
        var dice = new Random(seed);
        Complete(Enum.GetValues<Levels>());
        // Eight seeds over four scenes visit each scene twice, with different rolls.
        Visit(Scenes.scene_map_world_1 + seed % 4, players: 2);
        // With the entrances off, a random press cannot open a level and take the map away in the
        // middle of a bout.
        World.FindAll<AbstractMapEntrance>().ForEach(static entrance => entrance.Enabled = false);
        Vector2[] places =
        [
            .. World.FindAll<MapLadder>().Select(static ladder => ladder.Foot),
            .. World.FindAll<MapDialogueInteraction>().Select(Rambler.Doorstep),
            .. World.FindAll<MapZoomOut>().Select(static view => view.Transform.Position2D).Where(Rambler.CanReach),
        ];
        foreach (var place in places)
        {
            Array.ForEach(Map.Current!.players, walker => walker?.Position = place);
            for (var frame = 0; frame < 900; frame++)
            {
                // In the first 30 frames Next(1) gives 0 each time, so a key changes in every
                // frame. By frame 870 it is about one frame in 30, which turns the jitter into
                // long walks.
                if (dice.Next(1 + frame / 30) == 0)
                    Input.Keyboard.Press(Ways[dice.Next(Ways.Length)], dice.Next(2));
                if (dice.Next(15) == 0)
                    Input.Keyboard.Tap(Buttons[dice.Next(Buttons.Length)]);
                if (dice.Next(300) == 0 && PlayerManager.Multiplayer && !SpeechBubble.IsUp)
                    PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
                World.Advance();
            }

            Array.ForEach(Ways, Input.Keyboard.Release);
            Frames(30);
            Rambler.TapUntil(static () => !SpeechBubble.IsUp, "the last line");
            Rambler.GetReady();
            foreach (var walker in Map.Current.players.OfType<MapPlayerController>())
                Assert.True(GetsBack(walker, place, dice), $"{walker.Name} is stuck at {walker.Position}, after {place}");
        }

        AssertNoComplaints();
    }

    /// <summary>Out of a nook too narrow for a route, one may have to wriggle.</summary>
    private static bool GetsBack(MapPlayerController walker, Vector2 place, Random dice)
    {
        // A route is searched on the ground, so whoever still hangs on a ladder is first set down
        // at its foot.
        if (walker.ladderManager.Current is { } ladder)
        {
            walker.LadderExit(MapLadder.FootOf(ladder), MapLadder.Location.Bottom);
            Frames(30);
        }

        for (var tries = 0; tries < 40; tries++)
        {
            if (MapRoute.Find(walker.Position, place) is not null)
                return true;
            Array.ForEach(Ways, key => Input.Keyboard.Press(key, dice.Next(2)));
            Frames(12);
            Array.ForEach(Ways, Input.Keyboard.Release);
        }

        return false;
    }
}
