/*
 * Checks the Devil's fight from his seated attacks through the fall to the giant head, its doubles
 * and the last lift. Wound moves the fight on by a share of his full health. Quiet gives a seated
 * Devil who acts only on the test's orders, while Pacifist gives a player who dodges but never
 * shoots, so that health changes when the test says so. Many tests end by checking Complaints,
 * which must stay empty.
 */
using HeadState = Game.DevilLevelGiantHead.State;
using LiftState = Game.DevilLevelPlatform.State;
using Tuning = Game.LevelProperties.Devil;

namespace Game.Tests;

public sealed class DevilFightTests : LevelTests<DevilHints>
{
    private static DevilLevel Fight => World.Find<DevilLevel>()!;

    private static DevilLevelSittingDevil Devil => Fight.sittingDevil;

    [Theory]
    [InlineData(PlayerId.PlayerOne)]
    [InlineData(PlayerId.PlayerTwo)]
    public void OneWhoDiedOnTheStageKeepsThePartnerNeitherFallingNorFrozen(PlayerId fallen)
    {
        using var play = Begin(Casting with { Players = 2, IsMortal = true });
        var (dead, survivor) = (Hero(fallen), (LevelPlayerController)PlayerManager.GetPartner(fallen)!);
        // With one point of health left, a blow of 1 is enough to kill.
        dead.stats.SetHealth(1);
        dead.damageReceiver.TakeDamage(Blow(1));
        play.Troupe.IsIdle = true;
        survivor.transform.SetPosition(x: 0);
        Wound(0.4f);

        // The head goes idle only after the fall and its intro, so from here the survivor must
        // stand unhurt at 3 health.
        Assert.True(play.PlayUntil(() => Fight.giantHead.state == HeadState.Idle, 15), play.Report);
        Assert.True(dead.IsDead);
        Assert.True(AudioManager.CheckIfPlaying("mask"));
        Assert.True(survivor.motor.Grounded);
        Assert.Equal(3, survivor.stats.Health);
        play.Troupe.IsIdle = false;
        var health = Fight.properties.CurrentHealth;
        // Falling health shows that the survivor can move and shoot again, though the partner is
        // dead.
        Assert.True(play.PlayUntil(() => Fight.properties.CurrentHealth < health, 4), play.Report);
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(0.95f)]
    public void ABlowThatSkipsPhasesStillLeadsBelowAndToWhatIsDue(float share)
    {
        using var play = Begin(Casting with { Hints = () => new Pacifist() });
        Wound(share);
        Assert.True(play.PlayUntil(() => !Devil.IsAlive, 20), play.Report);
        // A blow of 0.7 leaves 30 percent, where the hands are due; 0.95 leaves 5 percent, where
        // the tears are. Both come in a single blow, so the phases between are never played.
        Assert.True(play.PlayUntil(
            () => share < 0.9f ? World.Find<DevilLevelHandProjectile>() is not null : World.Find<DevilLevelTear>() is not null, 20));
        Assert.Equal(3, Fight.giantHead.raisablePlatforms.Count(static lift => lift.state != LiftState.Dead));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void OnceTheTrapIsOpenHeCannotBeHitAndTheFireLeavesNoRoomOnTheBoards()
    {
        using var play = Quiet();
        Wound(0.4f);
        Assert.True(play.PlayUntil(() => !Devil.middleGround.Active, 6));
        Assert.DoesNotContain(Devil.GetAll<Collider>(), static part => part.Enabled);

        // After 2.5 seconds the fire must reach from beyond the left edge to past -215 and above
        // the ceiling, while the hole still waits for the player to drop.
        play.Play(2.5f);
        var fire = Devil.leftWall.SceneObject.Get<Collider>()!.Bounds;
        Assert.True(fire.MinX < Fight.Left && fire.MaxX > -215 && fire.MaxY > Fight.Ceiling);
        Assert.False(Fight.hole.PHASE_1_COMPLETE);
    }

    [Theory]
    [InlineData(2, 4, 0)]
    [InlineData(3, 3, 0)]
    [InlineData(4, 4, 1)]
    [InlineData(5, 5, 1)]
    [InlineData(6, 6, 1)]
    public void EveryFormationComesEndsAndLeavesNothing(int kind, int flames, int pink)
    {
        using var play = Quiet();
        var tuning = Fight.properties.CurrentState;
        // The copy of the tuning holds a single formation, so the attack that follows can only be
        // the one under test. Kind 2 brings four flames; the others bring as many as their number.
        Devil.pitchfork.Init(Devil, tuning with { pitchfork = tuning.pitchfork with { patternString = [$"{kind}"] } });
        Devil.StartPitchfork();
        Assert.True(play.PlayUntil(() => Flames().Count > 0, 2));
        Assert.Equal((flames, pink), (Flames().Count, Flames().Count(static flame => flame.CanParry)));

        // One that goes out early must not keep him waiting.
        Flames()[^1].Die();
        Assert.True(play.PlayUntil(() => Devil.state == DevilLevelSittingDevil.State.Idle, 15));
        Assert.True(play.PlayUntil(() => Flames().Count == 0, 15));
        Assert.Empty(play.Complaints);

        static List<DevilLevelPitchforkFlame> Flames() => World.FindAll<DevilLevelPitchforkFlame>();
    }

    [Theory]
    [InlineData(-610, true)]
    [InlineData(-300, true)]
    [InlineData(0, true)]
    [InlineData(-610, false)]
    [InlineData(0, false)]
    public void TheClapReachesEveryoneWhoDoesNotJumpAtTheGlint(float x, bool jumps)
    {
        using var play = Quiet();
        Hero(PlayerId.PlayerOne).transform.SetPosition(x: x);
        Devil.StartClap();
        Assert.True(play.PlayUntil(() => Devil.arms[0].animator!.IsIn("Poised"), 3));
        // The jump comes 0.2 seconds after he is poised, so the test also holds the timing that a
        // player has to meet.
        play.Play(0.2f);
        if (jumps)
            PlayerManager.GetPlayerInput(PlayerId.PlayerOne).Press(BrimbleButton.Jump);
        play.Play(1.5f);
        Assert.Equal(jumps, play.Hits.Count == 0);
    }

    [Theory]
    [InlineData(605, false)]
    [InlineData(250, true)]
    public void TheDragonSparesOnlyTheFarEnd(float along, bool isHit)
    {
        using var play = Quiet();
        // StartHead does not wake the dragon every time, so it is called again, once he is idle,
        // until the dragon leaves its own idle state.
        while (Devil.dragonHead.state == DevilLevelDragonHead.State.Idle)
        {
            Assert.True(play.PlayUntil(() => Devil.state == DevilLevelSittingDevil.State.Idle, 20));
            Devil.StartHead();
        }

        // Earlier attacks may already have hit the player, so only hits added from here on count.
        var before = play.Hits.Values.Sum();
        // The scale mirrors the place to suit the side the dragon comes from: 605 becomes -605
        // when it is -1.
        Hero(PlayerId.PlayerOne).transform.SetPosition(x: along * Devil.dragonHead.transform.LocalScale.X);
        Assert.True(play.PlayUntil(() => Devil.state == DevilLevelSittingDevil.State.Idle, 10));
        Assert.Equal(isHit, play.Hits.Values.Sum() > before);
    }

    [Fact]
    public void AnInkpotFallsBelowZeroAndIsBroughtAgainUntilTheTears()
    {
        using var play = Begin(Casting with { Hints = () => new Pacifist() });
        Wound(0.7f);
        var (head, hand) = (Fight.giantHead, Fight.giantHead.hands[0]);
        Assert.True(play.PlayUntil(IsAtItsPost, 30));
        // A hand has 42 health and survives at exactly 0. The further blow of 1 takes it below and
        // sends it away, and within 12 seconds it is back.
        hand.Get<DamageReceiver>()!.TakeDamage(Blow(42));
        Assert.False(play.PlayUntil(() => hand.despawned, 1.5f));
        hand.Get<DamageReceiver>()!.TakeDamage(Blow(1));
        Assert.True(play.PlayUntil(() => hand.despawned, 1.5f));
        Assert.True(play.PlayUntil(IsAtItsPost, 12));

        // With the 0.7 from before this makes 0.95, which starts the tears. Hands and swoopers
        // must then be gone and a single lift left.
        Wound(0.25f);
        play.Play(16);
        Assert.DoesNotContain(head.hands, static hand => hand.SceneObject.Active);
        Assert.Empty(World.FindAll<DevilLevelSwooper>());
        Assert.Single(head.raisablePlatforms, static lift => lift.state == LiftState.Idle);
        Assert.Empty(play.Complaints);

        // The attack is ordered before the hand is back. It must not be lost, but follow once the
        // hand has come in.
        hand.Attack();
        hand.SpawnIn();
        Assert.True(play.PlayUntil(() => hand.animator!.IsIn("Attack"), 2));

        bool IsAtItsPost() => hand.SceneObject.Active && hand.animator!.IsIn("Hover");
    }

    [Fact]
    public void ADoubleIsOnlyAShadowBehindThePlayersBack()
    {
        using var play = Quiet();
        var halves = Doubles();
        Hero(PlayerId.PlayerOne).transform.SetPosition(x: 0);
        play.Play(0.2f);
        // With the player in the middle just one of the two can be touched; the other's collider
        // is off.
        Assert.Equal([false, true], halves.Select(static half => half.Get<Collider>()!.Enabled));
    }

    [Fact]
    public void TheDoublesTakeTurnsWithTheirFireAndTakeItAllWithThem()
    {
        using var play = Quiet();
        var main = Fight.properties.CurrentState;
        // The pattern is written out here, so that both doubles work through the same known list
        // of walls and projectiles.
        var split = new Tuning(100, default, [Tuning.Then(main, 1, "WWP", Tuning.States.Split)]);
        var halves = Doubles();
        Hero(PlayerId.PlayerOne).transform.SetPosition(x: 0);
        foreach (var half in halves)
        {
            half.LevelInit(split);
            half.StartPatterns();
        }

        var walls = new HashSet<DevilLevelSplitDevilWall>();
        // The condition never holds, so the full 40 seconds are played and the checks run at every
        // step. The set counts each wall once, however long it burns.
        play.PlayUntil(seconds: 40, happens: () =>
        {
            var burning = World.FindAll<DevilLevelSplitDevilWall>();
            Assert.True(burning.Count <= 1);
            Assert.All(burning, static wall => Assert.InRange(wall.transform.Position.X, -370, 370));
            walls.UnionWith(burning);
            return false;
        });
        Assert.InRange(walls.Count, 4, 10);
        Assert.Equal(["Shot", "SplitDevilWall"], play.Hits.Keys.Order());

        // Both kinds of fire must be in the air before the doubles are destroyed, or finding none
        // afterwards would prove nothing.
        Assert.True(play.PlayUntil(
            static () => World.Find<DevilLevelSplitDevilWall>() is not null && World.Find<DevilLevelSplitDevilProjectile>() is not null));
        Array.ForEach(halves, static half => half.SceneObject.Destroy());
        play.Play(0.5f);
        Assert.Empty(World.FindAll<AbstractProjectile>());
        Assert.Empty(play.Complaints);
    }

    /// <summary>
    /// The moments lie late in the fall, between 2.7 and 2.95 seconds, so that the super or dash is
    /// still going on when the landing takes over.
    /// </summary>
    [Theory]
    [InlineData(Super.None, BrimbleButton.Super, 2.95f)]
    [InlineData(Super.None, BrimbleButton.Super, 2.75f)]
    [InlineData(Super.None, BrimbleButton.Dash, 2.9f)]
    [InlineData(Super.level_super_beam, BrimbleButton.Super, 2.7f)]
    [InlineData(Super.level_super_invincible, BrimbleButton.Super, 2.95f)]
    [InlineData(Super.level_super_ghost, BrimbleButton.Super, 2.95f)]
    public void WhateverOneDoesInTheShaftOneLandsReadyToFight(Super art, BrimbleButton button, float secondsOfFall)
    {
        using var play = Begin(HandsOff.In(Scenes.scene_level_devil) with { Super = art });
        var (hero, hands) = (Hero(PlayerId.PlayerOne), PlayerManager.GetPlayerInput(PlayerId.PlayerOne));
        hero.transform.SetPosition(x: 0);
        Wound(0.4f);
        Assert.True(play.PlayUntil(() => Fight.hole.PHASE_1_COMPLETE, 15));
        hero.stats.DebugFillSuper();
        // Shoot is held from the start of the fall and not pressed again, so shooting after the
        // intro shows that the held button still counts.
        hands.Press(BrimbleButton.Shoot);
        play.Play(secondsOfFall);
        // The pit has to be off during the fall, or it would hurt the player on the way down.
        Assert.False(Fight.pit.Active);
        hands.Press(button);

        Assert.True(play.PlayUntil(() => hero.animationController.animator!.IsIn("Intro_Scared"), 10));
        Assert.False(hero.motor.Dashing);
        Assert.True(play.PlayUntil(() => Fight.giantHead.state != HeadState.Intro, 10));
        play.Play(1.5f);
        Assert.True(hero.motor.Grounded, $"{hero.transform.Position}");
        Assert.DoesNotContain("the pit", play.Hits.Keys);
        Assert.True(hero.weaponManager.IsShooting);
        hands.Press(BrimbleButton.Jump);
        // A last jump proves that control is back, not just the pose.
        Assert.True(play.PlayUntil(() => !hero.motor.Grounded, 0.5f));
    }

    [Fact]
    public void OnTheLastLiftThereIsAlwaysRoomButNowhereForLong()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Hard, Hints = () => new Pacifist() });
        Wound(0.7f);
        Wound(0.25f);
        Assert.True(play.PlayUntil(static () => World.Find<DevilLevelTear>() is not null, 40));
        play.Play(2);
        // The list of places stays whole, to show that one is free at each step. The second list
        // loses a place for good once something has come over it, and must be empty after 20
        // seconds.
        var places = MathUtils.Fan(-130, 130, 53).ToList();
        var refuges = places.ToList();
        play.PlayUntil(seconds: 20, happens: () =>
        {
            var falling = World.FindAll<AbstractProjectile>().Select(static shot => shot.Get<Collider>()!.Bounds).ToList();
            // A shot counts if it overlaps the strip 25 to either side of x and its top is still
            // above -270. One from -30 to -20 covers x = 0; one that ends at -25 does not.
            bool IsUnder(float x) => falling.Exists(shot => shot.MinX < x + 25 && shot.MaxX > x - 25 && shot.MaxY > -270);
            Assert.Contains(places, x => !IsUnder(x));
            refuges.RemoveAll(IsUnder);
            return false;
        });
        Assert.Empty(refuges);
    }

    /// <summary>
    /// Beating him must open hard mode in the player's data.
    /// </summary>
    protected override void AfterVictory(Performance play) => Assert.True(PlayerData.Data.IsHardModeAvailable);

    private static LevelPlayerController Hero(PlayerId id) => PlayerManager.GetPlayer<LevelPlayerController>(id)!;

    private static DamageDealer.DamageInfo Blow(float damage) =>
        new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Enemy);

    /// <summary>
    /// The share is of total health, not of what is left, so 0.7 and then 0.25 add up to 0.95.
    /// </summary>
    private static void Wound(float share) => Fight.properties.DealDamage(Fight.properties.TotalHealth * share);

    /// <summary>He waits for orders, sends no imps, and the player stands about.</summary>
    private static Performance Quiet()
    {
        var play = Begin(HandsOff.In(Scenes.scene_level_devil));
        // The level stops first, so that it cannot order a new attack while he finishes and goes
        // idle. His own routines are stopped last, since cutting them short in mid-attack would
        // leave him stuck there.
        Fight.StopAllRoutines();
        play.PlayUntil(() => Devil.state == DevilLevelSittingDevil.State.Idle, 3);
        Devil.StopAllRoutines();
        return play;
    }

    /// <summary>
    /// Borrows two answers from the usual hints, the errands and when to let go. Others that
    /// DevilHints may give have to be passed on here as well to take effect.
    /// </summary>
    private sealed class Pacifist() : Hints(Scenes.scene_level_devil)
    {
        private readonly DevilHints usual = new();

        public override bool HoldsFire => true;

        public override Errand? Now(AbstractPlayerController player) => usual.Now(player);

        public override bool LetsGo(AbstractPlayerController player) => usual.LetsGo(player);
    }

    private static DevilLevelSplitDevil[] Doubles()
    {
        // The pair replaces the head's own doubles and is added to the world by hand, since no
        // phase of the fight brings it in here.
        var halves = Fight.giantHead.splitDevils = DevilScene.Doubles();
        Array.ForEach(halves, static half => World.Add(half.SceneObject));
        return halves;
    }
}
