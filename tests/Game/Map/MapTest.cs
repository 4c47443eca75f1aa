/*
 * Gives map tests a fresh save, a log to check and ways to open a map, as if levels had been won
 * long ago or just now. Visit loads a map from the current save and the static results of Level,
 * so Complete and Win have to come before it. MapWalkTests builds on this with tests that hold for
 * any map: a subclass lists in Ways which wins open which scenes, and the tests walk to all
 * entrances and people of that map.
 */
using System.Reflection;

namespace Game.Tests;

/// <summary>An empty slot, and a map to open in it.</summary>
public abstract class MapTest : StageTest
{
    /// <summary>
    /// Field initializers run before the base constructor, so what the stage logs while it is being
    /// set up is kept too.
    /// </summary>
    private readonly LogListener log = new();

    /// <summary>
    /// The results of the last level are static and would otherwise leak from one test into the
    /// next, hence the same call in Dispose.
    /// </summary>
    protected MapTest() => Level.ForgetPreviousLevel();

    protected SaveFolder Folder { get; } = new();

    protected static MapPlayerController Brimble => Map.Current!.players[0]!;

    protected static (int, int) Purses =>
        (PlayerData.Data.GetCurrency(PlayerId.PlayerOne), PlayerData.Data.GetCurrency(PlayerId.PlayerTwo));

    protected IEnumerable<string> Logged => log.Lines;

    public override void Dispose()
    {
        Level.ForgetPreviousLevel();
        log.Dispose();
        base.Dispose();
        Folder.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Visit(Scenes map = Scenes.scene_map_world_1, int players = 1)
    {
        // The number of players counts only when no scene is loaded yet; a later visit in the same
        // run keeps those who are seated.
        if (!Scene.Names.Any())
        {
            Playbill.Post();
            PlayerManager.Seat(players);
        }

        Scene.Load(map.ToString());
        Frames(2);
    }

    /// <summary>Won some time ago.</summary>
    protected static void Complete(params IEnumerable<Levels> levels)
    {
        foreach (var level in levels)
        {
            PlayerData.Data.GetLevelData(level).completed = true;
            // The flying lesson has a flag of its own in the save; the or keeps it set when other
            // levels follow.
            PlayerData.Data.IsFlyingTutorialCompleted |= level == Levels.ShmupTutorial;
        }
    }

    /// <summary>Won just now: all is as that level leaves it.</summary>
    protected static void Win(Levels level, Level.Mode mode = Level.Mode.Normal, LevelScoringData.Grade grade = LevelScoringData.Grade.B)
    {
        // The old record has to be copied to the Previous results before it is overwritten at the
        // end. Winning on Normal and then on Hard thus leaves Normal as the previous difficulty.
        var record = PlayerData.Data.GetLevelData(level);
        Leave(nameof(Level.PreviouslyWon), record.completed);
        Leave(nameof(Level.PreviousGrade), record.grade);
        Leave(nameof(Level.PreviousDifficulty), record.difficultyBeaten);
        Leave(nameof(Level.PreviousLevel), level);
        Leave(nameof(Level.PreviousLevelType), Level.platformingLevels.Contains(level) ? Level.Type.Platforming : Level.Type.Battle);
        Leave(nameof(Level.IsVizePalace), false);
        Leave(nameof(Level.IsVizePalaceMain), level == Levels.VizePalaceMain);
        Leave(nameof(Level.Won), true);
        Leave(nameof(Level.Grade), grade);
        Leave(nameof(Level.Difficulty), mode);
        (record.completed, record.grade, record.difficultyBeaten) = (true, grade, mode);
    }

    /// <summary>Walks up to whoever has this dialogue, and returns the keys of the lines.</summary>
    protected static List<string> Hear(Dialogues dialogue)
    {
        var lines = new List<string>();
        Dialogue.OnTextPhase += Note;
        try
        {
            Rambler.TalkTo(Rambler.Speaker(dialogue));
        }
        finally
        {
            // The event is static, so the handler must go even if the talk fails.
            Dialogue.OnTextPhase -= Note;
        }

        return lines;

        void Note(DialogueLine line) => lines.Add(line.Text);
    }

    /// <summary>
    /// Reflection also reaches setters that are not public. The value must be of the property's own
    /// type, and an unknown name fails with a null reference.
    /// </summary>
    protected static void Leave(string result, object value) =>
        typeof(Level).GetProperty(result, BindingFlags.Static | BindingFlags.Public)!.SetValue(null, value);

    /// <summary>
    /// Each line begins with its level, so anything but Information counts as a complaint.
    /// </summary>
    protected void AssertNoComplaints() =>
        Assert.DoesNotContain(log.Lines, static line => !line.StartsWith("Information", StringComparison.Ordinal));
}

/// <summary>What holds for every map. Its own test class only tells the order in which its ways open.</summary>
public abstract class MapWalkTests(Scenes map) : MapTest
{
    /// <summary>The levels that are won, and all the scenes that can be reached by then but not before; the first row wins none.</summary>
    protected abstract (Levels[] Won, Scenes[] Opens)[] Ways { get; }

    [Fact]
    public void WaysOpenInTheirOrderAndNoSooner()
    {
        var open = new List<Scenes>();
        foreach (var (won, opens) in Ways)
        {
            // Wins and open scenes add up from row to row, and the map is loaded again to take in
            // the new wins.
            Complete(won);
            open.AddRange(opens);
            Visit(map);
            var reached = World.FindAll<AbstractMapEntrance>().Where(static entrance => Rambler.CanReach(Rambler.Doorstep(entrance)));
            // Both sides are sorted lists, not sets, so two entrances to one scene must be listed
            // twice.
            Assert.Equal(open.Order(), reached.Select(static entrance => entrance.Destination).Order());
        }

        // An entrance that no row mentions would pass unseen above if it could not be reached; the
        // count finds it.
        Assert.Equal(open.Count, World.FindAll<AbstractMapEntrance>().Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void EveryEntranceAndTheHiddenCoinCanBeWalkedTo(int players)
    {
        Complete(Ways.SelectMany(static way => way.Won));
        Visit(map, players);

        foreach (var entrance in World.FindAll<AbstractMapEntrance>())
        {
            Rambler.WalkTo(Rambler.Doorstep(entrance));
            Until(() => entrance.state == AbstractMapInteractiveEntity.State.Ready);
            // Exactly one thing may answer at a doorstep, or a press could open the neighbour
            // instead.
            Assert.Single(World.FindAll<AbstractMapInteractiveEntity>(), static entity => entity.AbleToActivate());
            // Whoever comes back from the level is set down at these places, so both must be
            // connected to the rest of the map.
            Assert.True(Rambler.CanReach(entrance.Position + entrance.returnPositions.playerOne), entrance.Name);
            Assert.True(Rambler.CanReach(entrance.Position + entrance.returnPositions.playerTwo), entrance.Name);
        }

        Rambler.WalkTo(World.Find<MapCoin>()!.Transform.Position2D);
        Rambler.GetReady();
        Rambler.WalkTo(Rambler.Doorstep(Map.Current!.firstNode));
        AssertNoComplaints();

        // After a restart only the save is left: the coin must not lie there again, and both
        // purses hold it, even if one player walked alone.
        Folder.Restart();
        Visit(map);
        Assert.Null(World.Find<MapCoin>());
        Assert.Equal((1, 1), Purses);
    }

    /// <summary>The way to one may earn the gift of another, so the count begins with the second round.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void EverybodyCanBeHeardOutAndNobodyPaysTwice(int players)
    {
        Complete(Ways.SelectMany(static way => way.Won));
        Visit(map, players);
        TalkToAll();
        var purse = TalkToAll();
        Assert.Equal(purse, TalkToAll());
        AssertNoComplaints();

        // The third round asks the saved state instead of the memory whether a gift was already
        // paid.
        Folder.Restart();
        Visit(map, players);
        Assert.Equal(purse, TalkToAll());

        static (int, int) TalkToAll()
        {
            foreach (var person in World.FindAll<MapDialogueInteraction>())
            {
                Rambler.WalkTo(Rambler.Doorstep(person));
                // Within reach of an entrance, the press meant for the person could open the door.
                Assert.DoesNotContain(World.FindAll<AbstractMapEntrance>(), static entrance => entrance.PlayerWithinDistance(0));
                Rambler.TalkTo(person);
            }

            return Purses;
        }
    }
}
