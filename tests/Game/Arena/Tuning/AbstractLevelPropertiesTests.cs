/*
 * Tests the boss's health and phases through Dummy, a small boss with 100 health and three phases.
 * The test class subscribes to the boss's three events in its constructor and writes them into one
 * list, so a test can check which events came and in which order. Separate tests cover the order
 * of attacks within a state, the spelling of pattern rows and the timeline made from the phases.
 */
using static Game.Tests.Dummy;

namespace Game.Tests;

public sealed class Dummy(params State[] states) : AbstractLevelProperties<State, Pattern, States>(100, new(120, 120, 120), states)
{
    public enum States { Main, Generic, Roll }

    public enum Pattern { A, B, C, Uninitialized }

    /// <summary>
    /// The patterns are wrapped as a single row, so a state made here has one order to go round, or
    /// an empty one if none are given.
    /// </summary>
    public record State(float healthTrigger, States stateName, params Pattern[] order)
        : AbstractLevelState<Pattern, States>(healthTrigger, [order], stateName);

    /// <summary>
    /// The place of a letter in "XYZ" becomes the enum value: X is A, Y is B and Z is C.
    /// </summary>
    public static Pattern[][] Rows(params string[] rows) => Spell("XYZ", rows);
}

public class AbstractLevelPropertiesTests
{
    /// <summary>
    /// A trigger is a share of full health: 0.76 means 76 and 0.5 means 50. Main's 10 lies far
    /// above a full share of 1, so it holds from the start.
    /// </summary>
    private readonly Dummy boss = new(new(10, States.Main), new(0.76f, States.Generic), new(0.5f, States.Roll));
    private readonly List<string> heard = [];

    public AbstractLevelPropertiesTests()
    {
        boss.OnBossDamaged += damage => heard.Add($"hit {damage}");
        // The state is read while the event is raised, so the list shows the phase that the boss
        // has already entered.
        boss.OnStateChange += () => heard.Add($"{boss.CurrentState.stateName}");
        boss.OnBossDeath += () => heard.Add("dead");
    }

    [Fact]
    public void AHardHitSkipsAPhase()
    {
        // 80 health is still above 76, so the first hit changes nothing. The second leaves 40,
        // below both triggers, and only the last phase is announced.
        boss.DealDamage(20);
        boss.DealDamage(40);
        Assert.Equal(["hit 20", "hit 40", "Roll"], heard);
    }

    [Fact]
    public void APhaseBeginsBelowItsTriggerNotAtIt()
    {
        // Exactly 50 health is not below Roll's trigger; 49 is.
        boss.DealDamage(50);
        Assert.Equal(States.Generic, boss.CurrentState.stateName);
        boss.DealDamage(1);
        Assert.Equal(States.Roll, boss.CurrentState.stateName);
    }

    [Fact]
    public void ABossDiesOnceAndStartsNoPhaseAfterwards()
    {
        boss.WinInstantly();
        // These two hits add up to more than full health and would cross both triggers, yet they
        // are only reported as hits.
        boss.DealDamage(60);
        boss.DealDamage(60);
        Assert.Equal(["dead", "hit 60", "hit 60"], heard);
    }

    [Fact]
    public void TheNextNamedPhaseIsReachedByDamage()
    {
        // The call passes over Generic and deals just enough to get below 50, hence 49. With no
        // phase left after Roll, the next call takes all the remaining health.
        boss.DealDamageToNextNamedState();
        Assert.Equal(States.Roll, boss.CurrentState.stateName);
        Assert.Equal(49, boss.CurrentHealth);

        boss.DealDamageToNextNamedState();
        Assert.Equal(0, boss.CurrentHealth);
        Assert.Equal("dead", heard[^1]);
    }

    [Fact]
    public void AttacksGoRoundFromARandomPlace()
    {
        var starts = new HashSet<Pattern>();
        // With three possible starts, a hundred tries make it all but certain that each turns up.
        for (var i = 0; i < 100; i++)
        {
            var state = new State(1, States.Main, Pattern.A, Pattern.B, Pattern.C);
            var start = state.CurrentPattern;
            starts.Add(start);
            // NextPattern steps on before it answers: from B it gives C, A and then B again.
            Assert.Equal([(Pattern)(((int)start + 1) % 3), (Pattern)(((int)start + 2) % 3), start],
                [state.NextPattern(), state.NextPattern(), state.NextPattern()]);
        }
        Assert.Equal(3, starts.Count);
    }

    [Fact]
    public void RowsAreSpeltByThePlaceOfEachLetter() => Assert.Equal([[Pattern.C, Pattern.A], [], [Pattern.B]], Rows("ZX", "", "Y"));

    [Fact]
    public void TheTimelineMarksEveryLaterPhase()
    {
        var timeline = boss.CreateTimeline();
        Assert.Equal(100, timeline.health);
        // The opening phase gets no mark, since the fight begins in it.
        Assert.Equal([new("Generic", 0.76f), new("Roll", 0.5f)], timeline.events);
    }
}
