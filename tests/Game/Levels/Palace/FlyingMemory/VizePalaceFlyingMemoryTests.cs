/*
 * Plays the flying memory fight by turning cards directly and watching the owl. A matching pair
 * opens him to damage, while a wrong guess sends him into a rage, so most tests deal the table,
 * turn chosen cards and let time run. Which cards can still be turned is read from their colliders
 * on each use, so the answer changes as cards are turned. Other tests look at the opening display,
 * at the limits of his flight and at attacks fired by hand.
 */
using System.Numerics;
using Card = Game.VizePalaceFlyingMemoryLevelCard;
using Toy = Game.VizePalaceFlyingMemoryLevelStuffedToy;

namespace Game.Tests;

public sealed class VizePalaceFlyingMemoryTests : RoomTests<VizePalaceFlyingMemoryHints>
{
    private static VizePalaceFlyingMemoryLevel Room => World.Find<VizePalaceFlyingMemoryLevel>()!;

    private static Toy Owl => Room.stuffedToy;

    /// <summary>
    /// A fresh list on each access, in which indices shift once a card is turned. Tests that need
    /// the same cards later keep a copy.
    /// </summary>
    private static List<Card> Hidden => Room.gameManager.cards.FindAll(static card => card.Get<Collider>()!.Enabled);

    /// <summary>
    /// The hidden cards that share the first one's face. With none hidden the result is empty,
    /// since the test that reads Hidden[0] is then never run.
    /// </summary>
    private static Card[] Pair => [.. Hidden.Where(static card => card.card == Hidden[0].card)];

    [Theory]
    [InlineData(Level.Mode.Normal, 133)]
    [InlineData(Level.Mode.Hard, 166)]
    public void EachPairOpensHimForAShareAndTheLastForGood(Level.Mode mode, int share)
    {
        using var play = Deal(mode);
        var boss = Room.properties;
        for (var pairs = 1; pairs <= 6; pairs++)
        {
            Assert.False(Owl.TakesHits);
            Turn(Pair);
            Assert.True(play.PlayUntil(static () => Owl.TakesHits, 3));
            // Brings health to exactly the total less the shares so far. On Normal the second pair
            // finds it at total - 134, owing to the extra point below, so 132 damage takes it to
            // total - 266. He must still be open there; the next point uses up the share.
            boss.DealDamage(boss.CurrentHealth - (boss.TotalHealth - share * pairs));
            play.Play(0.2f);
            Assert.Equal(Toy.State.Open, Owl.state);

            // In the middle of his wind-up.
            boss.DealDamage(1);
            // For the first five pairs this waits out the whole 3 seconds to show that closing
            // cancelled the attack. After the sixth he stays open and his notes come.
            var sang = play.PlayUntil(static () => World.Find<VizePalaceFlyingMemoryMusicNote>() is not null, 3);
            Assert.Equal((pairs == 6, pairs == 6, true), (sang, Owl.TakesHits, Owl.isMoving));
        }

        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void NeitherBannerNorOwlHidesAFaceWhileTheFacesShow()
    {
        using var play = new Performance(new(Scenes.scene_level_vize_palace_flying_memory) { IsIdle = true });
        // Room may still be null while the scene loads. The cards count as shown once the table
        // has reached its stopping place.
        Assert.True(play.PlayUntil(static () => Room?.gameManager is { } table && table.transform.Position2D == table.cardStopRoot, 5));
        var faces = Room.gameManager.cards.ConvertAll(static card => card.picture);
        var intro = World.Find<LevelIntroAnimation>()!;
        Assert.Null(intro.transform.FindAbove<Canvas>());
        // On the same sorting layer the lower order is drawn behind, so each piece of the banner
        // must rank below the faces.
        Assert.All(
            intro.GetAllInChildren<Renderer>(inactiveToo: true),
            piece => Assert.True(piece.SortingLayer == faces[0].SortingLayer && piece.Order < faces[0].Order));

        var edge = faces.Max(static face => face.Bounds.MaxX);
        // For 2.1 seconds the owl's left edge must stay to the right of the rightmost face.
        Assert.False(play.PlayUntil(() => Owl.Get<Collider>()!.Bounds.MinX < edge, 2.1f));
    }

    [Fact]
    public void OfFourCardsInOneParryOnlyTheFirstTwoCount()
    {
        using var play = Deal();
        var cards = Hidden;
        (cards[0].card, cards[1].card) = (Card.Card.Chips, Card.Card.Shield);
        cards[4].card = cards[5].card;
        Turn(cards[0], cards[1], cards[4], cards[5]);
        play.Play(2);
        Assert.Equal((0, 12, Toy.State.Closed), (Room.gameManager.matchCounter, Hidden.Count, Owl.state));
        Assert.DoesNotContain(cards, static card => card.flippedUp);
    }

    [Fact]
    public void RageEndsByItselfOrByAPairAndLeavesTheWindUpWhole()
    {
        using var play = Deal();
        Enrage();
        // A speed of 530 marks the calm owl and 730 the raging one. The first rage is left to run
        // out, the second is broken off by a pair.
        Assert.True(play.PlayUntil(static () => Owl.speed == 530, 7));
        Assert.True(Owl.animator!.IsIn("Idle_Closed"));

        Enrage();
        Turn(Pair);
        Assert.True(play.PlayUntil(static () => Owl.TakesHits, 2));
        // The attack must still go through its wind-up after a rage cut short, and release all six
        // notes.
        play.Play(1.7f);
        Assert.True(Owl.animator.IsIn("Open_Attack_A"));
        Assert.True(play.PlayUntil(static () => World.FindAll<VizePalaceFlyingMemoryMusicNote>().Count == 6, 1));

        void Enrage()
        {
            // The second card is taken from outside the first one's pair, which makes the guess
            // wrong for certain.
            Turn(Hidden[0], Hidden.Except(Pair).First());
            play.Play(2.5f);
            Assert.Equal((730, "Rage"), (Owl.speed, Owl.animator!.StateName()));
        }
    }

    [Fact]
    public void OpenedAgainstAWallHeStillFliesOn()
    {
        using var play = Deal();
        Turn(Pair);
        Assert.True(play.PlayUntil(static () => Owl.animator!.IsIn("Closed_To_Open"), 1));
        play.Play(0.4f);
        // Moved to the wall halfway through opening, he is already touching it when he begins to
        // take hits, and must still get to "Idle_Open".
        Owl.transform.Position2D = new(640, 0);
        Assert.True(play.PlayUntil(static () => Owl.TakesHits, 1));
        Assert.True(Owl.currentlyColliding);
        Assert.True(play.PlayUntil(static () => Owl.animator!.IsIn("Idle_Open"), 4));
    }

    [Fact]
    public void NoNudgeSendsHimOutOfThePicture()
    {
        using var play = Deal(Level.Mode.Hard);
        // The condition is leaving the frame, so false after 120 seconds means that he stayed
        // inside throughout.
        Assert.False(play.PlayUntil(static () => !new Rect(-600, -320, 600, 320).Contains(Owl.transform.Position2D), 120));
    }

    [Fact]
    public void WhatTheTuningNeverCallsForWorks()
    {
        using var play = Deal();
        var table = Room.gameManager;
        var bot = table.SpawnBot(new("L:1"));
        play.Play(0.5f);
        Assert.True(Vector2.Distance(table.ContactPoint(0, 1) + new Vector2(100, 0), bot.transform.Position2D) < 8);
        Assert.True(play.PlayUntil(() => !bot.IsAlive, 19));

        var mouth = Owl.projectileRoot.Position2D;
        Owl.Fire(1);
        Owl.Fire(3);
        // One of the two calls makes a note and the other the spiral projectile looked up below.
        Assert.Single(World.FindAll<VizePalaceFlyingMemoryMusicNote>());
        // At 0.6 turns a second, a quarter turn takes about 0.42 seconds and should put the
        // projectile 42 below the mouth.
        play.Play(0.25f / 0.6f);
        var quarterTurn = World.Find<VizePalaceFlyingMemoryLevelSpiralProjectile>()!.transform.Position2D - mouth;
        Assert.True(Vector2.Distance(new(0, -42), quarterTurn) < 8, $"{quarterTurn}");
        Assert.Empty(play.Complaints);
    }

    /// <summary>
    /// Hands each card to its parry handler in the order given, with no game time between them, as
    /// if one parry had touched them all.
    /// </summary>
    private static void Turn(params Card[] cards) =>
        Array.ForEach(cards, static card => card.OnParryPostPause(PlayerManager.GetPlayer(PlayerId.PlayerOne)!));

    /// <summary>
    /// Waits for twelve hidden cards as well as the start, since Hidden and Pair would be
    /// incomplete before that.
    /// </summary>
    private static Performance Deal(Level.Mode mode = Level.Mode.Normal)
    {
        var play = new Performance(new(Scenes.scene_level_vize_palace_flying_memory) { Mode = mode, IsIdle = true });
        Assert.True(play.PlayUntil(static () => Level.Current is { Started: true } && Hidden.Count == 12, 10));
        return play;
    }
}
