/*
 * Moves and animates one packet of the super meter. SetAmount only stores a number, and EachFrame
 * glides towards the height that follows from it. SetEx and SetSuper drive the animator from the
 * grey seed through a turn to the sprout and on to the bloom, and back again. Init has to run
 * before the amounts arrive, as it sets their upper limit and the height of a full packet.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A packet of seeds: grey while it fills, in its player's colours once it is full, in bloom when all are.</summary>
public sealed class LevelHUDPlayerSuperCard : AbstractSceneComponent
{
    private const float SPEED = 10, Y_DIFF = -32;

    private static readonly AnimatorScript Script = new("Seed packet", ints: "Player", bools: "Super Ex")
    {
        { "Seed", Loop(1), On("Ex, Player = 0", "Brimble_Spin_A"), On("Ex, Player = 1", "Tolvar_Spin_A") },
    };

    private PlayerId playerId;
    /// <summary>
    /// The maximum starts at 1 so that Target never divides by zero before Init.
    /// </summary>
    private float current, max = 1;
    private float end;

    static LevelHUDPlayerSuperCard()
    {
        AddStates("Brimble");
        AddStates("Tolvar");
    }

    /// <summary>
    /// Empty lies 32 below the full height, half full 16 below, full right at it.
    /// </summary>
    private float Target => end + Y_DIFF * (1 - current / max);

    internal static SceneObject Template(float x) => new("Packet", x)
    {
        new LevelHUDPlayerSuperCard(),
        new Puppet("Arena/Hud/Art/packet.svg"),
        new Animator(Script),
    };

    public void Init(PlayerId playerId, float exCost)
    {
        (this.playerId, max) = (playerId, exCost);
        animator!.SetInt("Player", (int)playerId);
        // Read before the packet is moved, since Target builds on it.
        end = transform.LocalPosition.Y;
        transform.SetLocalPosition(y: Target);
    }

    public void SetAmount(float amount) => current = Math.Clamp(amount, 0, max);

    public void SetSuper(bool isFull) => animator!.SetBool("Super", isFull);

    public void SetEx(bool isFull) => animator!.SetBool("Ex", isFull);

    /// <summary>
    /// Covers a share of what is left, a sixth at 60 frames a second. The Min keeps a frame longer
    /// than 0.1 seconds from overshooting.
    /// </summary>
    protected override void EachFrame() =>
        transform.SetLocalPosition(y: float.Lerp(transform.LocalPosition.Y, Target, MathF.Min(1, SPEED * BrimbleTime.Delta)));

    private static void AddStates(string player)
    {
        var hero = player.ToLowerInvariant();
        var sprout = Swap("packet", $"{hero}-sprout");
        // The sprout appears at 0.2 of 0.4 seconds, when TurnOver has the packet at its thinnest,
        // so the change of picture goes unseen.
        Script.Add(
            $"{player}_Spin_A",
            Once(0.4, During(0.2, 0.4, sprout), Play("packet", TurnOver)),
            At<LevelHUDPlayerSuperCard>(0, card => card.Ring()),
            On("end", $"{player}_Idle_A"));
        Script.Add($"{player}_Idle_A", Loop(1, sprout), On("Super", $"{player}_Idle_B"), On("!Ex", "Seed"));
        // Has no way of its own back to the seed: when the whole meter is spent it passes through
        // Idle_A, which then sees that Ex is off.
        Script.Add(
            $"{player}_Idle_B",
            Loop(1.6, Swap("packet", $"{hero}-bloom"), Sway("packet", 4), Breathe("packet", 0.04)),
            On("!Super", $"{player}_Idle_A"));
    }

    /// <summary>Up out of the row, and round to its coloured side.</summary>
    private static void TurnOver(ref Stance packet, Beat beat)
    {
        // Halfway it is 16 up and a tenth as wide; at both ends it is back in its row at full
        // width.
        packet.Move.Y += 16 * MathF.Sin(MathF.PI * beat.Share);
        packet.Scale.X *= MathF.Max(0.1f, MathF.Abs(MathF.Cos(MathF.PI * beat.Share)));
    }

    private void Ring()
    {
        var sound = playerId == PlayerId.PlayerTwo ? "player_parry_power_increment_tolvar" : "player_parry_power_increment_brimble";
        // Several packets can turn at once when the meter leaps; one sound does for them all.
        if (!AudioManager.CheckIfPlaying(sound))
            AudioManager.Play(sound);
    }
}
