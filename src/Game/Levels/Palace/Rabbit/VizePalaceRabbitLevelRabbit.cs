/*
 * Runs the rabbit's two attacks, a ring round one player and a row of signs. The level starts one
 * through OnMagicWand or OnMagicParry once state is Idle; the routine sets state to its own value
 * and back to Idle after its last wait, which is what keeps attacks from overlapping. The ring and
 * the signs are copied from templates and then move by themselves. LevelInit has to run before
 * either attack, since it creates the pattern cursors.
 */
namespace Game;

/// <summary>The Great Umbrini. He never leaves his sheet; his wand does the work.</summary>
public sealed class VizePalaceRabbitLevelRabbit : LevelProperties.VizePalaceRabbit.Entity
{
    private const float LeftEdge = -640, TopEdge = 360;
    private const int Suits = 3;

    private static readonly MinMax IdleVoiceDelay = new(1, 4);

    public VizePalaceRabbitLevelRing ringTemplate = null!;
    public VizePalaceRabbitLevelMagic magicTemplate = null!;
    public FlowerLevelPlatform platform1 = null!, platform2 = null!;

    private PatternCursor safeZones = null!, pinks = null!;
    /// <summary>
    /// Says where the next row appears. It also gives the direction of the sweep, as a row at the
    /// top goes down and one at the bottom goes up.
    /// </summary>
    private bool isMagicParryTop;

    public enum State { Idle, MagicWand, MagicParry }

    public State state { get; private set; }

    public override void LevelInit(LevelProperties.VizePalaceRabbit properties)
    {
        base.LevelInit(properties);
        var p = properties.CurrentState;
        safeZones = PatternCursor.AtRandom(p.magicWand.safeZoneString);
        // Unlike the safe zones, the pink places are not started at random.
        pinks = new(p.magicParry.pinkString);
        isMagicParryTop = Rand.Bool();
        Place(platform1, p.general.platformOnePosition);
        Place(platform2, p.general.platformTwoPosition);
        DoAfter(1, () => animator!.SetTrigger("Continue"));
        StartRoutine(idle_voice_sfx_cr());

        static void Place(FlowerLevelPlatform platform, Vector2 at) => (platform.transform.Position2D, platform.YPositionUp) = (at, at.Y);
    }

    public void OnMagicWand() => StartRoutine(magicwand_cr(properties.CurrentState.magicWand));

    public void OnMagicParry() => StartRoutine(magicparry_cr(properties.CurrentState.magicParry));

    protected override void OnBossDeath() => Succumb("Death");

    private IEnumerator<Wait> idle_voice_sfx_cr()
    {
        while (true)
        {
            // Waiting for Idle comes first in each round, so no new countdown begins in the middle
            // of an attack.
            yield return WaitForState("Idle");
            yield return WaitFor(IdleVoiceDelay);
            PlayHere("vize_palace_rabbit_idle_vox");
        }
    }

    private IEnumerator<Wait> magicwand_cr(LevelProperties.VizePalaceRabbit.MagicWand p)
    {
        state = State.MagicWand;
        yield return WaitFor(p.initialAttackDelay);
        animator!.SetTrigger("OnAttack");
        var ring = ringTemplate.CopyAt(PlayerManager.Center);
        // The next digit of the pattern decides where the gap will be once the ring stands
        // upright.
        ring.Surround(PlayerManager.GetNext(), safeZones.Next().Int, p);
        yield return WaitFor(p.attackDelayRange);
        // From here the ring finishes alone: it rights itself and closes while the rabbit goes on
        // to his pause.
        ring.LetGo();
        animator.SetTrigger("OnAttackEnd");
        yield return WaitFor(p.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> magicparry_cr(LevelProperties.VizePalaceRabbit.MagicParry p)
    {
        state = State.MagicParry;
        yield return WaitFor(p.initialAttackDelay);
        animator!.SetTrigger("OnAttack");
        var row = ConjureRow(p);
        yield return WaitFor(p.attackDelayRange);
        // A sign can be gone by now, for instance a pink one that was parried during the wait, and
        // is passed over.
        foreach (var magic in row.Where(static magic => magic.IsAlive))
            magic.ActivateOrb(isMagicParryTop, p.speed);
        animator.SetTrigger("OnAttackEnd");
        yield return WaitFor(p.hesitate);
        // Changed only after the sweep has begun, because ConjureRow and ActivateOrb must see the
        // same value.
        isMagicParryTop = !isMagicParryTop;
        state = State.Idle;
    }

    private List<VizePalaceRabbitLevelMagic> ConjureRow(LevelProperties.VizePalaceRabbit.MagicParry p)
    {
        var (row, pink, suit) = (new List<VizePalaceRabbitLevelMagic>(), pinks.Next().Group, 0);
        // The two heights mirror each other: an offset of 60 would give 300 at the top and -300 at
        // the bottom.
        var y = isMagicParryTop ? TopEdge - p.yOffset : p.yOffset - TopEdge;
        foreach (var (i, position) in new PatternStep(p.magicPositions).Group.Index())
        {
            var magic = magicTemplate.CopyAt(new(LeftEdge + position.Number, y));
            magic.FadeIn(p.attackDelayRange, isOffset: i % 2 == 1);
            // Places in the pattern count from 1, so the third sign (i = 2) answers to 3. The suit
            // moves on only for plain signs: plain, pink, plain, plain gives suits 0, none, 1, 2.
            if (pink.Any(place => place.Int == i + 1))
                magic.SetParryable(true);
            else
                magic.SetSuit(suit++ % Suits);
            row.Add(magic);
        }
        return row;
    }
}
