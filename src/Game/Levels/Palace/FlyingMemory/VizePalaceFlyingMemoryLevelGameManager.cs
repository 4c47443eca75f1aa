using System.Numerics;
using static Game.EaseUtils;
using static Game.VizePalaceFlyingMemoryLevelCard;

namespace Game;

/// <summary>The table of cards and the rules of pairs. It stands where its top left card is.</summary>
public sealed class VizePalaceFlyingMemoryLevelGameManager : LevelProperties.VizePalaceFlyingMemory.Entity
{
    public const int GridDimX = 4, GridDimY = 3;

    private const int Pairs = GridDimX * GridDimY / 2;
    private const float Gap = 10, SlideTime = 1.3f, LockTime = 0.5f, MismatchTime = 1;

    public VizePalaceFlyingMemoryLevelCard cardTemplate = null!;
    public VizePalaceFlyingMemoryLevelBot botTemplate = null!;
    public VizePalaceFlyingMemoryLevelStuffedToy stuffedToy = null!;
    public Vector2 cardStopRoot;

    private Vector2 hiddenPosition, spacing;
    private Routine? slide;

    /// <summary>Row by row.</summary>
    public List<VizePalaceFlyingMemoryLevelCard> cards { get; } = [];

    public int matchCounter { get; private set; }

    public override void LevelInit(LevelProperties.VizePalaceFlyingMemory properties)
    {
        base.LevelInit(properties);
        hiddenPosition = transform.Position2D;
        GenerateGrid();
        StartRoutine(start_game_cr());
    }

    /// <summary>The corners between the cards and around them, counted from the top left.</summary>
    public Vector2 ContactPoint(int column, int row) => transform.Position2D + spacing * new Vector2(column - 0.5f, 0.5f - row);

    public VizePalaceFlyingMemoryLevelBot SpawnBot(PatternStep entry)
    {
        var (column, row) = entry.Letter switch
        {
            'U' => (entry.Int, 0),
            'D' => (entry.Int, GridDimY),
            'L' => (0, entry.Int),
            _ => (GridDimX, entry.Int),
        };
        var bot = botTemplate.CopyAt(ContactPoint(column, row));
        bot.Init(properties.CurrentState.bots, this, column, row, moveOnY: entry.Letter is 'U' or 'D');
        return bot;
    }

    private static Card FaceOf(PatternStep token)
    {
        // In the order of the faces.
        var face = Array.IndexOf(["1A", "1B", "2A", "2B", "3A", "3B"], token.Text);
        if (face < 0)
            Log.Info("Invalid pattern!");
        return face < 0 ? Card.Flowers : (Card)face;
    }

    private void GenerateGrid()
    {
        var patternOrder = PatternCursor.AtFirst(properties.CurrentState.flippyCard.patternOrder);
        spacing = cardTemplate.flippedDownCard.Size + new Vector2(Gap);
        for (var i = 0; i < GridDimX * GridDimY; i++)
        {
            var (row, column) = int.DivRem(i, GridDimX);
            var card = cardTemplate.CopyAt(transform.Position2D + spacing * new Vector2(column, -row));
            card.transform.SetParent(transform);
            card.card = FaceOf(patternOrder.Next());
            cards.Add(card);
        }
    }

    private Routine SlideTo(Vector2 end)
    {
        slide?.Stop();
        if (transform.Position2D != end)
            PlayHere("vize_palace_memory_cards_slide");
        return slide = TweenPosition(transform.Position2D, end, SlideTime, EaseType.easeInOutSine);
    }

    private IEnumerator<Wait> start_game_cr()
    {
        cards.ForEach(static card => card.FlipUp());
        yield return SlideTo(cardStopRoot);
        yield return WaitFor(properties.CurrentState.flippyCard.initialRevealTime);
        if (properties.CurrentState.bots.botsOn)
            SendBots();

        while (true)
        {
            cards.ForEach(static card => card.EnableCards());
            PlayHere("vize_palace_memory_cards_turn");
            yield return WaitUntil(() => cards.Count(static card => card.IsGuess) >= 2);

            // One parry may turn more than two. The others wait, and turn back with the next deal.
            var guess = cards.FindAll(static card => card.IsGuess);
            var matchMade = guess[0].permanentlyFlipped = guess[1].permanentlyFlipped = guess[0].card == guess[1].card;
            cards.ForEach(static card => card.DisableCard());
            PlayHere(matchMade ? "vize_palace_memory_cards_right" : "vize_palace_memory_cards_wrong");
            yield return WaitFor(LockTime);

            if (matchMade)
                yield return StartRoutine(open_timer_cr());
            else
            {
                stuffedToy.guessedWrong = true;
                yield return WaitFor(MismatchTime);
            }

            SlideTo(cardStopRoot);
            stuffedToy.Closed();
        }
    }

    private IEnumerator<Wait> open_timer_cr()
    {
        SlideTo(hiddenPosition);
        matchCounter++;
        stuffedToy.Open();

        // Whole shares leave a crumb of health over, so the last opening lasts to the end.
        var share = (int)properties.TotalHealth / Pairs;
        yield return WaitUntil(() => matchCounter < Pairs && properties.CurrentHealth < properties.TotalHealth - share * matchCounter);
    }

    private void SendBots()
    {
        var bots = properties.CurrentState.bots;
        var spawnOrder = PatternCursor.AtFirst(bots.spawnOrder);
        Every(bots.spawnDelay, () => SpawnBot(spawnOrder.Next()), atOnce: true);
    }
}
