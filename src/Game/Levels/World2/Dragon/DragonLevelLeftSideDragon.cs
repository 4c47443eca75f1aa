/*
 * Runs the boss's second stage, with fire breath and marchers, and his third, with potions and a
 * torch. StartIntro brings him in and starts three endless routines; StartThreeHeads stops them,
 * clears the tongue and starts the potion and torch routines. Those two share the torch flag,
 * which holds back new potions while the torch is due or burning. The routines choose what comes
 * next, while PotionAttack and the four counter methods, called at moments of the animation,
 * decide when it happens. LevelInit must have run before the potions start, as it fills their
 * cursors.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Old Kite at the left: first with his chin on the clouds and a procession on his tongue, then as three kites.</summary>
public sealed class DragonLevelLeftSideDragon : LevelProperties.Dragon.Entity
{
    internal const float mainX = -350;
    internal const int MAIN_LAYER = 0, TONGUE_LAYER = 1, FIRE_LAYER = 2, HEADS_LAYER = 3, TORCH_LAYER = 4, A_LAYER = 5, C_LAYER = 6;

    private const float introTime = 1.3f;

    /// <summary>The counts of a torch attack: what its two warnings leave is fire.</summary>
    private const int TorchFrames = 36;

    private static readonly MinMax FireTime = new(0.25f, 1.75f), SmokeTime = new(0.66f, 1.32f);

    public DragonLevelFire fire = null!;
    public Transform fireMarcherRoot = null!;
    public DragonLevelFireMarcher[] fireMarcherTemplates = [];
    public DragonLevelFireMarcher fireMarcherLeaderTemplate = null!;

    /// <summary>Where potions come out, whichever head spits them.</summary>
    public Transform topHead = null!, bottomHead = null!;

    /// <summary>The torch.</summary>
    public Animator middleHead = null!;

    public DragonLevelPotion horizontalPotionTemplate = null!, verticalPotionTemplate = null!, bothPotionTemplate = null!;
    public Effect spittle = null!;

    public DragonLevelSpire spire = null!;
    public DragonLevelRain rain = null!;
    public DragonLevelBackgroundChange[] backgrounds = [];

    /// <summary>
    /// Kept as fields so that each pattern goes on where it stopped from one volley to the next.
    /// </summary>
    private PatternCursor potionTypes = new(), shotPositions = new(), attackCounts = new();
    private DragonLevelFireMarcher? lastFireMarcher;
    private HeadPicked headPicked = HeadPicked.None;
    /// <summary>
    /// potion_cr writes this and layer together with headPicked, and PotionAttack plays them when
    /// the picked moment comes.
    /// </summary>
    private string animationString = "";
    /// <summary>
    /// One Counter serves all four torch stages, since they follow one another and Count clears it
    /// at each change.
    /// </summary>
    private int layer, Counter;
    private bool torch;

    public enum State { UnSpawned, Fire, Transition, ThreeHeads, Dead }

    /// <summary>The moments of the heads' dance at which one may spit. Head A takes those named C, and head C those named A.</summary>
    public enum HeadPicked { ATop, ABottom, CTop, CBottom, None }

    public State state { get; private set; }

    /// <summary>
    /// With warnings of 8 and 7 this leaves 36 - 15 = 21, which the two bursts share as 11 and 10.
    /// </summary>
    private int AttackFrames => TorchFrames - tuning.blowtorch.warningDurationOne - tuning.blowtorch.warningDurationTwo;

    public override void LevelInit(LevelProperties.Dragon properties)
    {
        base.LevelInit(properties);
        potionTypes = PatternCursor.ThroughAll(tuning.potions.potionTypeString);
        shotPositions = PatternCursor.ThroughAll(tuning.potions.shotPositionString);
        attackCounts = PatternCursor.ThroughAll(tuning.potions.attackCount);
    }

    public void StartIntro() => StartRoutine(intro_cr());

    /// <summary>Hits light it no more than the sky does, or a silhouette under fire would flicker.</summary>
    public void Tint(Color color)
    {
        Get<Renderer>()!.SetTint(color);
        Get<HitFlash>()!.damageColor = color;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Stays off until intro_cr has brought him into place.
        IsSolid = false;
        fire.SetColliderEnabled(false);
    }

    protected override void OnBossDeath()
    {
        // Must be read before state is overwritten, as it picks the death animation. A death
        // during Transition still gets the plain "Death".
        var isThree = state == State.ThreeHeads;
        state = State.Dead;
        fire.SetColliderEnabled(false);
        middleHead.SceneObject.Active = false;
        // Puts the layers from fire up to head C to rest, so that nothing they were playing goes
        // on over the death.
        for (var above = FIRE_LAYER; above <= C_LAYER; above++)
            animator!.Play("Idle", above);
        animator!.Play(isThree ? "Three_Death" : "Death", MAIN_LAYER);
        Succumb();
        PlayHere("level_dragon_three_dragon_death");
    }

    // The procession

    private IEnumerator<Wait> intro_cr()
    {
        PlayHere("level_dragon_left_dragon_intro");
        yield return TweenPositionX(transform.Position.X, mainX, introTime, EaseType.easeInSine);
        yield return PlayThrough("Intro");
        IsSolid = true;
        state = State.Fire;
        StartRoutine(fire_cr());
        StartRoutine(spawnFireMarchers_cr());
        StartRoutine(fireMarchersJump_cr());
    }

    private IEnumerator<Wait> fire_cr()
    {
        var breaths = new PatternCursor();
        while (true)
        {
            var isFire = breaths.Use(tuning.fireAndSmoke.PatternString).Next().Letter == 'F';
            animator!.SetTrigger(isFire ? "StartFire" : "StartSmoke");
            yield return WaitForState(isFire ? "Fire_Loop" : "Smoke_Loop", FIRE_LAYER);
            // Smoke leaves the collider off, so only the fire breath can hurt. It is turned on
            // once the loop is reached, not during the wind-up.
            fire.SetColliderEnabled(isFire);
            yield return WaitFor(isFire ? FireTime : SmokeTime);
            fire.SetColliderEnabled(false);
            animator.SetTrigger("Continue");
            // The next trigger is held until the layer is back at Idle, so breaths don't run into
            // each other.
            yield return WaitForState("Idle", FIRE_LAYER);
            yield return WaitFor(0.25f);
        }
    }

    private IEnumerator<Wait> spawnFireMarchers_cr()
    {
        // The leader comes once, ahead of the rest, and isn't stored in lastFireMarcher.
        fireMarcherLeaderTemplate.Create(fireMarcherRoot, tuning.fireMarchers);
        while (true)
        {
            yield return WaitFor(tuning.fireMarchers.spawnDelay);
            lastFireMarcher = fireMarcherTemplates.GetRandom().Create(fireMarcherRoot, tuning.fireMarchers);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> fireMarchersJump_cr()
    {
        while (true)
        {
            yield return WaitFor(tuning.fireMarchers.jumpDelay);
            var marchers = World.FindAll<DragonLevelFireMarcher>();
            marchers.Shuffle();
            // After the shuffle, the first marcher able to jump is a random one. If there is none,
            // the call is skipped along with GetNext, and the next try comes after another
            // jumpDelay.
            marchers.Find(static marcher => marcher.CanJump())?.StartJump(PlayerManager.GetNext());
            yield return Wait.Frame;
        }
    }

    // Three kites

    public void StartThreeHeads()
    {
        // Must come before three_heads_cr is started, or it would stop that too. Marchers run
        // their own routines and walk on.
        StopAllRoutines();
        state = State.Transition;
        // fire_cr may have been cut off in mid-breath with the collider still on.
        fire.SetColliderEnabled(false);
        StartRoutine(three_heads_cr());
    }

    public void PotionAttack(HeadPicked picked)
    {
        // Only the moment that potion_cr is waiting for starts a spit. Clearing headPicked below
        // keeps the same moment from starting it again when the dance comes round.
        if (picked != headPicked)
            return;
        PlayHere("level_dragon_three_dragon_head_attack");
        animator!.Play(animationString, layer);
        headPicked = HeadPicked.None;
    }

    public void SpawnPotion(bool high)
    {
        var template = potionTypes.Next().Letter switch
        {
            'V' => verticalPotionTemplate,
            'X' => bothPotionTemplate,
            _ => horizontalPotionTemplate,
        };
        var (origin, target) = ((high ? topHead : bottomHead).Position2D, new PlayerTarget().Position);
        // A player who isn't to the right of the dragon's own position can't be aimed at, and the
        // potion then goes straight up at 90 degrees. With the dragon at -350, that holds for a
        // player at -400.
        template.CopyAt(origin).Init(target.X > transform.Position.X ? origin.AngleTo(target) : 90, tuning.potions);
        spittle.Create(origin);
    }

    public void Torch1Counter() => Count(tuning.blowtorch.warningDurationOne, "Torch_Continue");

    /// <summary>
    /// The first burst takes the odd count, so the two halves add up to AttackFrames exactly.
    /// </summary>
    public void Attack1Counter() => Count(AttackFrames / 2 + AttackFrames % 2, "Torch_Warning_Two");

    public void Torch2Counter() => Count(tuning.blowtorch.warningDurationTwo, "Torch_Continue_Two");

    public void Attack2Counter() => Count(AttackFrames / 2, "Torch_End");

    private void Count(int limit, string next)
    {
        // Compares before it adds, so a limit of 3 lets three calls pass and the fourth moves on
        // to the next step.
        if (Counter++ < limit)
            return;
        Counter = 0;
        ShowTorch(next);
    }

    private void ShowTorch(string step)
    {
        // Flame, sound and head animation change together here. The default serves both
        // Torch_Continue steps, which are the two bursts.
        var (flame, sound) = step switch
        {
            "Torch_Warning_One" => ("Fuse", "level_dragon_torch_warning_1_start"),
            "Torch_Warning_Two" => ("Fuse", "level_dragon_three_dragon_head_b_torch_warning_2_start"),
            "Torch_End" => ("Out", "level_dragon_three_dragon_head_b_torch_end"),
            _ => ("Burst", "level_dragon_three_dragon_head_b_torch_continue_one"),
        };
        PlayHere(sound);
        middleHead.Play(flame);
        animator!.Play(step, TORCH_LAYER);
    }

    private IEnumerator<Wait> three_heads_cr()
    {
        var bursts = Get<LevelBossDeathExploder>()!;
        // The breath may have been interrupted, so its layer is put back to rest by hand.
        animator!.Play("Idle", FIRE_LAYER);
        animator.Play("Scorched", MAIN_LAYER);
        bursts.StartExplosion();
        // The tongue can't be drawn in while the last marcher to be spawned is still about.
        yield return WaitUntil(() => !lastFireMarcher.IsAlive);
        yield return PlayThrough("Intro_Reverse", TONGUE_LAYER);
        yield return PlayThrough("Reeled_In");
        bursts.StopExplosions();
        bursts.offset = bursts.offset with { Y = 0 };

        // Whoever stands where the new heads come in has the time of their entrance to leave.
        IsSolid = false;
        PlayHere("level_dragon_three_dragon_intro");
        // Set before the entrance is over, so a death during it already plays "Three_Death".
        state = State.ThreeHeads;
        foreach (var strip in backgrounds)
            strip.StartChange();
        spire.StartChange();
        rain.StartRain();
        StartRoutine(potion_cr(tuning.potions));
        StartRoutine(blow_torch_cr(tuning.blowtorch));
        yield return WaitForState("Three_Idle");
        IsSolid = true;
    }

    private IEnumerator<Wait> potion_cr(LevelProperties.Dragon.Potions potions)
    {
        while (true)
        {
            // A count of 3 gives three potions, each followed by repeatDelay, and then
            // attackMainDelay on top.
            for (var left = attackCounts.Next().Int; left > 0; left--)
            {
                yield return WaitUntil(() => !torch);
                var position = shotPositions.Next();
                var (high, isA) = (position.Letter == 'T', position.Text.EndsWith('A'));
                (animationString, layer) = (high ? "High_Attack" : "Low_Attack", isA ? A_LAYER : C_LAYER);
                // The letter T means the high attack, and a text ending in A means head A. That
                // head waits for a moment named C, as the enum says, so "High_Attack" on A_LAYER
                // goes with CTop.
                headPicked = isA ? (high ? HeadPicked.CTop : HeadPicked.CBottom) : high ? HeadPicked.ATop : HeadPicked.ABottom;
                // The animation starts when PotionAttack meets the picked moment, so headPicked
                // has to be set before this wait.
                yield return WaitForEndOf(animationString, layer);
                yield return WaitFor(potions.repeatDelay);
            }
            yield return WaitFor(potions.attackMainDelay);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> blow_torch_cr(LevelProperties.Dragon.Blowtorch blowtorch)
    {
        var delays = PatternCursor.AtRandom(blowtorch.attackDelayString);
        middleHead.Transform.SetScale(y: blowtorch.fireSize);
        while (true)
        {
            yield return WaitFor(delays.Next().Number);
            // Raised before the head's idle loop has ended, so no new potion is picked meanwhile.
            // One already picked still runs its course.
            torch = true;
            yield return WaitForEndOf("Dragon_Head_Idle_Loop", HEADS_LAYER);
            ShowTorch("Torch_Warning_One");
            // The counter methods lead the torch to this state, so its length depends on their
            // calls and not on a timer here.
            yield return WaitForEndOf("Torch_End", TORCH_LAYER);
            torch = false;
            yield return Wait.Frame;
        }
    }
}

/// <summary>Where the flame from his nose hurts.</summary>
public sealed class DragonLevelFire : BasicDamageDealingObject
{
    public void SetColliderEnabled(bool on) => IsSolid = on;
}
