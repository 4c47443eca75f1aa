/*
 * Moves the players by key presses alone and lets the world run on until something has come about.
 * Until is at the bottom of nearly everything: it checks a condition, does something meanwhile and
 * advances a frame. WalkTo finds a route and hands its steps to Steer or Climb; Use, TalkTo, Open
 * and Enter build on it. GetReady comes first in a walk, because cards and pauses would swallow
 * the keys.
 */
namespace Game.Tests;

/// <summary>
/// Plays the running map on the keyboard, for all who are on it: walks round whatever is in the way, climbs, reads cards and works the
/// menus. What doesn't come about in time throws.
/// </summary>
internal static class Rambler
{
    /// <summary>
    /// A walker lets go of an axis within OnTheLine. Off by 0.025 on both axes he is about 0.035
    /// away, which is inside Near, so he can't stop short of a goal. Raising OnTheLine above 0.042
    /// would break this.
    /// </summary>
    private const float Near = 0.06f, OnTheLine = 0.025f;
    /// <summary>
    /// 2400 rounds of Until. A round takes more than one frame if its action advances the world
    /// too.
    /// </summary>
    private const int Patience = 40 * 60;

    /// <summary>
    /// OfType also skips the empty place of a player who isn't there.
    /// </summary>
    private static IEnumerable<MapPlayerController> Walkers => Map.Current!.players.OfType<MapPlayerController>();

    /// <summary>
    /// The queue has to be empty as well, or the map would pass for ready between two cards. The
    /// first check guards Walkers, which needs a map.
    /// </summary>
    private static bool IsFree => Map.Current is { CurrentState: Map.State.Ready } && !SceneLoader.CurrentlyLoading
        && MapEventNotification.Current is { showing: false, EventQueue.Count: 0 } && PauseManager.state == PauseManager.State.Unpaused
        && Walkers.All(static walker => !walker.StandsStill);

    /// <summary>
    /// Single throws if the map has no such entrance or more than one, so a wrong map shows at
    /// once.
    /// </summary>
    public static AbstractMapEntrance EntranceOf(Levels level) =>
        World.FindAll<MapLevelLoader>().Single(entrance => entrance.level == level);

    public static AbstractMapEntrance EntranceTo(Scenes scene) =>
        World.FindAll<AbstractMapEntrance>().Single(entrance => entrance.Destination == scene);

    public static MapDialogueInteraction Speaker(Dialogues dialogue) =>
        World.FindAll<MapDialogueInteraction>().Single(person => person.dialogueInteraction == dialogue);

    public static Vector2 Doorstep(AbstractMapInteractiveEntity entity) => entity.Position + entity.returnPositions.singlePlayer;

    /// <summary>
    /// Only looks for a route from the first player's place; nobody moves.
    /// </summary>
    public static bool CanReach(Vector2 place) => MapRoute.Find(Walkers.First().Position, place) is not null;

    /// <summary>Sits through the curtain and whatever the map has to show, and sends every card away.</summary>
    public static void GetReady()
    {
        Until(static () => IsFree, "the map to be ready", static () =>
        {
            // A card with the equip glyph is answered with EquipMenu, others with Accept. The
            // pause state is asked again before each walker's turn, so once one Cancel has ended
            // the pause, the next walker presses nothing.
            if (MapEventNotification.Current is { showing: true } card)
                Tap(card.tooltipEquipGlyph.Active ? BrimbleButton.EquipMenu : BrimbleButton.Accept);
            else if (PauseManager.state == PauseManager.State.Paused)
                foreach (var walker in Walkers.Where(static _ => PauseManager.state == PauseManager.State.Paused))
                    Tap(BrimbleButton.Cancel, walker.id);
        });
    }

    /// <summary>Two walk in step, as the edge of the picture keeps them together.</summary>
    public static void WalkTo(Vector2 place)
    {
        GetReady();
        var leader = Walkers.First();
        // The route is worked out from the leader's place only, so the others join him first; from
        // elsewhere its first step might lead through a wall.
        foreach (var follower in Walkers.Skip(1))
            Follow([follower], leader.Position);
        Follow([.. Walkers], place);
    }

    /// <summary>Walks up to it and presses the button when the prompt shows.</summary>
    public static void Use(AbstractMapInteractiveEntity entity)
    {
        WalkTo(Doorstep(entity));
        // Pressing before the prompt is ready would do nothing, and Accept is tapped only once
        // here.
        Until(() => entity.state == AbstractMapInteractiveEntity.State.Ready, $"a prompt at {entity.Name}");
        Tap(BrimbleButton.Accept);
    }

    /// <summary>Hears somebody out, with the first of all answers, and sends away the cards that come of it.</summary>
    public static void TalkTo(MapDialogueInteraction person)
    {
        WalkTo(Doorstep(person));
        Until(static () => SpeechBubble.IsUp, $"{person.Name} to speak", static () => Tap(BrimbleButton.Accept));
        // Accept turns the pages and takes the answer under the cursor. A card or a pause that
        // comes up during the talk needs its own button, or the talk would never end.
        Until(static () => !SpeechBubble.IsUp, $"{person.Name} to finish", static () =>
        {
            if (MapEventNotification.Current is { showing: true, tooltipEquipGlyph.Active: true })
                Tap(BrimbleButton.EquipMenu);
            else
                Tap(PauseManager.state == PauseManager.State.Paused ? BrimbleButton.Cancel : BrimbleButton.Accept);
        });
        GetReady();
    }

    public static AbstractMapSceneStartUI Open(AbstractMapEntrance entrance)
    {
        Use(entrance);
        // The card may be up before it listens, so callers get it only when it takes input.
        Until(static () => AbstractMapSceneStartUI.Open is { Able: true }, $"the card of {entrance.Name}");
        return AbstractMapSceneStartUI.Open!;
    }

    /// <summary>Ends when the scene behind it can be seen.</summary>
    public static void Enter(AbstractMapEntrance entrance, Level.Mode mode = Level.Mode.Normal)
    {
        // Read before leaving, since the entrance belongs to the map that is about to be unloaded.
        var destination = entrance.Destination;
        // Other cards offer no choice of mode, and for them the argument is ignored. Modes are
        // compared by their order: below the wanted one goes right, above it left.
        if (Open(entrance) is MapDifficultySelectStartUI)
            Until(() => Level.CurrentMode == mode, $"{mode} on the card", () =>
                Tap(Level.CurrentMode < mode ? BrimbleButton.MenuRight : BrimbleButton.MenuLeft));
        Tap(BrimbleButton.Accept);
        // The new scene can be active while the loading still runs, so both are awaited.
        Until(() => Scene.Active == destination.ToString() && !SceneLoader.CurrentlyLoading, $"{destination}");
    }

    public static void Tap(BrimbleButton button, PlayerId player = PlayerId.PlayerOne)
    {
        Input.Keyboard.Tap(KeyFor(player, button));
        World.Advance();
        World.Advance();
    }

    /// <summary>For pages, talks and results: whatever goes on at a press.</summary>
    public static void TapUntil(Func<bool> done, string what) => Until(done, what, static () => Tap(BrimbleButton.Accept));

    public static void CallTolvar()
    {
        // The key is struck again each round, as a stroke that comes too early goes unheard.
        Until(static () => PlayerManager.Multiplayer, "the second player", static () =>
        {
            Input.Keyboard.Tap(KeyCode.Slash);
            World.Advance();
        });
        GetReady();
    }

    /// <summary>In a room with a flat floor, player one walks there and presses the button.</summary>
    public static void PressAt(float x)
    {
        var one = PlayerManager.GetPlayer(PlayerId.PlayerOne)!;
        // The direction is chosen once, at the start: from 300 to 100 the pull is -1 until less
        // than 20 is left.
        var key = KeyFor(one.id, BrimbleButton.MoveHorizontal, x > one.center.X ? 1 : -1);
        Input.Keyboard.Press(key);
        Until(() => MathF.Abs(one.center.X - x) < 20, $"the way to {x}");
        Input.Keyboard.Release(key);
        // Lets the player come to rest before the button is pressed.
        for (var frame = 0; frame < 5; frame++)
            World.Advance();
        Tap(BrimbleButton.Accept);
    }

    private static void Follow(MapPlayerController[] party, Vector2 place)
    {
        // A place that can't be reached fails here at once instead of after a long wait.
        var route = MapRoute.Find(party[0].Position, place) ?? throw new InvalidOperationException($"No way leads to {place}.");
        foreach (var (goal, _, byLadder) in route)
        {
            if (byLadder)
                Climb(party, goal);
            else
                Steer(party, goal, walker => Vector2.Distance(walker.Position, goal) < Near);
        }
    }

    private static void Climb(MapPlayerController[] party, Vector2 goal)
    {
        // Of all ladder ends, the one nearest the goal is where they get off.
        var ladder = World.FindAll<MapLadderEntity>().MinBy(end => Vector2.Distance(end.Position, goal))!;
        Hop(MapPlayerController.State.Ladder);
        Steer(party, ladder.Position, walker => Vector2.Distance(walker.Position, ladder.Position) < Near);
        Hop(MapPlayerController.State.Walking);

        void Hop(MapPlayerController.State state)
        {
            // One after the other gets on or off. Accept is pressed only in the two steady states;
            // while a walker is between them, the loop just waits.
            foreach (var walker in party)
                Until(() => walker.state == state, $"{walker.Name} to be {state}", () =>
                {
                    if (walker.state is MapPlayerController.State.Walking or MapPlayerController.State.Ladder)
                        Tap(BrimbleButton.Accept, walker.id);
                });
        }
    }

    private static void Steer(MapPlayerController[] party, Vector2 goal, Func<MapPlayerController, bool> isThere)
    {
        Until(() => party.All(isThere), $"the way to {goal}", () =>
        {
            // A coin on the way
            if (MapEventNotification.Current!.showing)
                GetReady();
            // Whoever has arrived lets go of the keys while the others catch up, and is pushed
            // again if he drifts off.
            foreach (var walker in party)
                Push(walker, isThere(walker) ? default : goal - walker.Position);
        });
        // Until stops as soon as all are there, with the keys of the last round still down.
        foreach (var walker in party)
            Push(walker, default);
    }

    private static void Push(MapPlayerController walker, Vector2 way)
    {
        // Sets all four keys, so old ones are released too. With way.X at -0.5, pull -1 gives 0.5
        // and presses left, while pull 1 gives -0.5 and releases right.
        foreach (var (axis, distance) in new[] { (BrimbleButton.MoveHorizontal, way.X), (BrimbleButton.MoveVertical, way.Y) })
            foreach (var pull in new[] { -1, 1 })
                Input.Keyboard.Press(KeyFor(walker.id, axis, pull), distance * pull > OnTheLine ? 1 : 0);
    }

    /// <summary>
    /// An axis has one key for each pull, a plain button only pull 1. Without a binding First
    /// throws.
    /// </summary>
    private static KeyCode KeyFor(PlayerId player, BrimbleButton button, int pull = 1) =>
        Input.Players[(int)player].BindingsOn(Input.Keyboard).First(key => key.Action == (int)button && key.Pull == pull).Key;

    private static void Until(Func<bool> done, string what, Action? meanwhile = null)
    {
        // The condition is checked first: if it already holds, nothing is done and no frame
        // passes.
        for (var frame = 0; !done(); frame++)
        {
            if (frame > Patience)
                throw new TimeoutException($"Waited in vain for {what} in {Scene.Active}, at {Map.Current?.PlayerCenter}.");
            meanwhile?.Invoke();
            Troupe.ReadTheMoves();
            World.Advance();
        }
    }
}
