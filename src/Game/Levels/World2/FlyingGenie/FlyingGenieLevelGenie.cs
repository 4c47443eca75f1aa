/*
 * Runs the genie's intro, treasure attacks and skulls. LevelInit starts intro_cr, which at its end
 * calls StartTreasure and leaves skull_attack_cr running beside it. StartTreasure resets the
 * shared fields and hands one treasure routine to chest_cr, which opens the chest, waits for that
 * routine and closes the chest again. The treasure routines go on while attackLooping is set, so
 * clearing it is what brings chest_cr to its outro.
 */
using System.Numerics;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>The genie on his bookmark. One of the three treasures in his writing box is drawn by lot for the whole phase.</summary>
public sealed partial class FlyingGenieLevelGenie : Entity
{
    private const float InTheBottle = 1.3f;

    public FlyingGenieLevelSword swordTemplate = null!;
    public FlyingGenieLevelGem gemTemplate = null!;
    public FlyingGenieLevelSphinx sphinxTemplate = null!;
    public BasicProjectile skullTemplate = null!;
    public Effect puffEffect = null!;
    public Transform puffRoot = null!, skullRoot = null!, treasureRoot = null!;

    /// <summary>
    /// Kept in fields so that the pink order runs on from one wave to the next instead of starting
    /// again.
    /// </summary>
    private PatternCursor swordPinkPattern = null!, gemPinkPattern = null!, sphinxPinkPattern = null!;
    /// <summary>
    /// Skulls thrown since the present treasure began. At tuning.skull.skullCount the skull routine
    /// holds back until StartTreasure sets this to 0.
    /// </summary>
    private int skullCounter;

    public enum State { Intro, Idle, Transform, Treasure, Disappear, Dead, Coffin }

    public enum Treasure { Swords, Gems, Sphinx }

    public State state { get; private set; }

    /// <summary>Cleared, the attack winds down.</summary>
    public bool attackLooping { get; set; }

    /// <summary>Those not drawn yet.</summary>
    public List<Treasure> treasureAttacks { get; } = [.. Enum.GetValues<Treasure>()];

    /// <summary>
    /// Looks up the current state at each use. A routine that copies a group of it into a local
    /// keeps that group to its end, while skull_attack_cr sees a change of state the next time it
    /// looks.
    /// </summary>
    private LevelProperties.FlyingGenie.State tuning => properties.CurrentState;

    public override void LevelInit(LevelProperties.FlyingGenie properties)
    {
        base.LevelInit(properties);
        swordPinkPattern = PatternCursor.AtRandom(tuning.swords.swordPinkString);
        gemPinkPattern = PatternCursor.AtRandom(tuning.gems.gemPinkString);
        sphinxPinkPattern = PatternCursor.AtRandom(tuning.sphinx.scarabPinkString);
        // The pillars move at obeliskMovementSpeed too, so all of them keep one pace.
        hiero.speed = brick.speed = tuning.obelisk.obeliskMovementSpeed;
        IsSolid = false;
        StartRoutine(intro_cr());
    }

    /// <summary>
    /// Starts a treasure that has not been drawn; with none left it returns and changes nothing.
    /// attackLooping begins true only in Main or Generic, so in another state the treasure routine
    /// ends without a spawn unless the flag is set in time.
    /// </summary>
    public void StartTreasure()
    {
        if (treasureAttacks.Count == 0)
            return;
        var drawn = treasureAttacks[Chance.Int(0, treasureAttacks.Count)];
        // Taken off the list so that it cannot come again: after Gems, the next draw is between
        // Swords and Sphinx.
        treasureAttacks.Remove(drawn);
        (state, skullCounter, attackLooping) = (State.Treasure, 0, tuning.stateName is States.Main or States.Generic);
        // The treasure routine is only made here. Its body does not run until chest_cr starts it,
        // after the chest has opened.
        StartRoutine(drawn switch
        {
            Treasure.Swords => chest_cr(swords_cr(), tuning.swords.hesitate),
            Treasure.Gems => chest_cr(gems_cr(), tuning.gems.hesitate, ("genie_chest_magic_loop", "genie_chest_magic_loop_end")),
            _ => chest_cr(sphinx_cr(), tuning.sphinx.hesitate, ("genie_chest_magic_loop_nojingle", "genie_chest_magic_loop_nojingle_end")),
        });
    }

    public void SpawnSkull()
    {
        skullTemplate.Create(skullRoot.Position2D, 0, -tuning.skull.skullSpeed);
        PlayHere("genie_skull_release_projectile");
    }

    public void SpawnPuff() => puffEffect.Create(puffRoot.Position);

    private IEnumerator<Wait> intro_cr()
    {
        yield return WaitFor(InTheBottle);
        animator!.SetTrigger("Continue");
        PlayHere("genie_entrance");
        yield return WaitFor(tuning.main.introHesitate);
        yield return WaitForEndOf("Intro_End");
        state = State.Idle;
        StartTreasure();
        StartRoutine(skull_attack_cr());
    }

    private IEnumerator<Wait> chest_cr(IEnumerator<Wait> treasure, float hesitate, (string Loop, string End)? magic = null)
    {
        animator!.SetBool("OnTreasure", true);
        IsSolid = true;
        yield return WaitForEndOf("Chest_Intro");
        if (magic is not null)
        {
            PlayHere("genie_chest_jewel_escape");
            PlayLoopHere(magic.Value.Loop);
        }
        // Waits for the whole attack, so the chest cannot begin to close before the treasure
        // routine has returned.
        yield return StartRoutine(treasure);

        animator.SetBool("OnTreasure", false);
        // The loop sounds on until the outro has really been entered; only then does its closing
        // sound take over.
        yield return WaitForState("Chest_Outro");
        if (magic is not null)
        {
            StopLoop(magic.Value.Loop);
            PlayHere(magic.Value.End);
        }
        yield return WaitForEndOf("Chest_Outro");
        yield return WaitFor(hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> swords_cr()
    {
        var (swords, place) = (tuning.swords, Vector2.Zero);
        var rows = swords.patternPositionStrings;
        // Starts at a random row and then takes them in order: with 3 rows and a start at 2 it
        // goes 2, 0, 1.
        for (var row = Chance.Int(0, rows.Length); attackLooping; row = (row + 1) % rows.Length)
        {
            foreach (var step in new PatternCursor(rows[row]).Steps)
            {
                // The previous place goes in along with the step, so the order of steps matters.
                // place lives outside both loops to carry over into the next row.
                place = FlyingGenieLevel.Place(step, place);
                var sword = swordTemplate.CopyAt(treasureRoot.Position2D);
                sword.Init(place, swords, PlayerTarget.Next());
                sword.SetParryable(swordPinkPattern.Next().Letter == 'P');
                if (!attackLooping)
                    yield break;
                yield return WaitFor(swords.spawnDelay);
            }
            if (attackLooping)
                yield return WaitFor(swords.repeatDelay);
        }
    }

    private IEnumerator<Wait> gems_cr()
    {
        var gems = tuning.gems;
        while (attackLooping)
        {
            // The rest begins when the shorter stream ends.
            var isOver = false;
            // With durations of 3 and 5 seconds isOver is set at 3 and the rest starts, while the
            // longer stream keeps firing into it for up to 2 seconds more.
            DoAfter(MathF.Min(gems.gemBigAttackDuration, gems.gemSmallAttackDuration), () => isOver = true);
            StartRoutine(stream_cr(PatternCursor.AtRandom(gems.gemBigAimOffset), isBig: true));
            StartRoutine(stream_cr(PatternCursor.ThroughAll(gems.gemSmallAimOffset), isBig: false));
            yield return WaitUntil(() => isOver || !attackLooping);
            if (attackLooping)
                yield return WaitFor(gems.repeatDelay);
        }

        IEnumerator<Wait> stream_cr(PatternCursor offsets, bool isBig)
        {
            var (duration, delay, speed) = isBig
                ? (gems.gemBigAttackDuration, gems.gemBigDelayRange, gems.gemBigSpeed)
                : (gems.gemSmallAttackDuration, gems.gemSmallDelayRange, gems.gemSmallSpeed);
            var timerUp = false;
            DoAfter(duration, () => timerUp = true);
            while (!timerUp && attackLooping)
            {
                var gem = gemTemplate.CopyAt(treasureRoot.Position2D);
                // For a big gem the && stops before the pattern is read, so only small gems use up
                // its letters.
                gem.SetParryable(!isBig && gemPinkPattern.Next().Letter == 'P');
                gem.Init(PlayerTarget.Next(), offsets.Next().Number, speed, isBig);
                yield return WaitFor(delay);
            }
        }
    }

    private IEnumerator<Wait> sphinx_cr()
    {
        var sphinx = tuning.sphinx;

        // Only the first wave's size is left to chance.
        for (var counts = PatternCursor.AtRandom(sphinx.sphinxCount); attackLooping; counts.Index = 0)
        {
            // Index stays put during a wave, so Current is the same count throughout. The outer
            // loop then sets it to 0, and later waves use the first entry.
            for (var i = 0; i < counts.Current.Int && attackLooping; i++)
            {
                sphinxTemplate.CopyAt(treasureRoot.Position2D).Init(sphinx, PlayerTarget.Next(), sphinxPinkPattern.Index);
                // Each sphinx is given a starting index in the pink pattern, and the next one
                // starts sphinxSpawnNum further on: 4 and then 7 if that is 3.
                sphinxPinkPattern.Index += (int)sphinx.sphinxSpawnNum;
                yield return WaitFor(sphinx.sphinxMainDelay);
            }
            if (attackLooping)
                yield return WaitFor(sphinx.repeatDelay);
        }
    }

    private IEnumerator<Wait> skull_attack_cr()
    {
        while (true)
        {
            // The count is tested before the delay and raised after the animation, so one skull is
            // finished before the next is considered.
            yield return WaitUntil(() => animator!.IsIn("Chest_Idle") && skullCounter < tuning.skull.skullCount);
            yield return WaitFor(tuning.skull.skullDelayRange);
            animator!.SetTrigger("OnSkull");
            yield return WaitForEndOf("Chest_Skull_Attack");
            skullCounter++;
        }
    }
}
