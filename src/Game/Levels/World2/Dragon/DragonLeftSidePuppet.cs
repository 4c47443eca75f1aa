/*
 * Describes the left-hand dragon's acting as an animator script: a main layer for the whole body,
 * and six more that run beside it for tongue, nose, the dance of the heads, the torch and the two
 * outer heads. Layers reach one another through triggers; the main Intro sets Unroll for the
 * tongue, and Three_Intro sets StartHeads for the dance. Notes timed in seconds call back into the
 * dragon's own script, which thus keeps step with the drawings. Several states, such as Reeled_In,
 * the torch warnings and the head attacks, have no transition leading to them here and must be
 * entered by name.
 */
using static Game.Cues;
using static Game.DragonPuppet;
using static Stage.Clip;
using static Stage.StateNote;
using HeadPicked = Game.DragonLevelLeftSideDragon.HeadPicked;
using Kite = Game.DragonLevelLeftSideDragon;

namespace Game;

/// <summary>How Old Kite acts at the left. Tongue, nose and each of the three heads have a layer, and go their own ways.</summary>
internal static class DragonLeftSidePuppet
{
    /// <summary>
    /// Part names are separated by spaces, so one gesture can act on the whole list. They must
    /// match the names in the drawing.
    /// </summary>
    private const string Whiskers = "whisker far-whisker", Kites = "a-kite b-kite c-kite", Tails = "a-tail b-tail c-tail";
    private const string Sails = "a-mane b-mane c-mane", AllEyes = "a-eyes b-eyes c-eyes", Jaws = "a-jaw b-jaw c-jaw";

    /// <summary>The length of the tongue, for its roll to run along.</summary>
    private const double Carpet = 1050;

    private static readonly string Beads = Several("bead", 7);
    /// <summary>
    /// Agape and Three are repeated in state after state, because each state describes its own
    /// pose. Three swaps the single dragon for the three kites.
    /// </summary>
    private static readonly Gesture Agape = Turn("jaw", -24), Three = Pose(Hide("one"), Show("three"));

    /// <summary>
    /// Has to stay below Beads, Agape and Three: static fields are set in the order they are
    /// written, and Write reads those three. Placed above them, it would build the script from
    /// nulls.
    /// </summary>
    public static readonly AnimatorScript Script = Write();

    /// <summary>
    /// In Three_Intro each pose names only what is still away from its place. All three kites begin
    /// 380 to the left; by 0.35 just b and c are named, so a has come in, by 0.65 c has too, and by
    /// 0.95 b. The roar and the shake come together at 1.2.
    /// </summary>
    private static AnimatorScript Write()
    {
        // The second string lists the triggers that the layers wait for. Unroll and StartHeads are
        // set by notes in this script; StartFire, StartSmoke and Continue have to be set from
        // outside it.
        var script = new AnimatorScript("Old Kite at the left", "StartFire StartSmoke Continue StartHeads Unroll")
        {
            { "Arrive", Loop(0.6, Swap("eyes", "sly"), Ripple(Beads, 16), Sway(Whiskers, 10)) },
            {
                "Intro",
                Once(1.3,
                    WindUp(0.35, Squash("head", 0.12), Move("head", -24), Swap("eyes", "blink")),
                    Lunge(0.5, Agape, Scale("mane", 1.2), Swap("eyes", "wide")),
                    Hold(1),
                    Settle(1.3, Agape),
                    Ripple(Beads, 14, 2)),
                At<Animator>(0.45f, animator => animator.SetTrigger("Unroll")),
                On("end", "Idle")
            },
            { "Idle", Loop(1.6, Agape, Breathe("head", 0.015, times: 2), Ripple(Beads, 13), Sway(Whiskers + " mane", 6), Spin("wheel")) },
            { "Scorched", Loop(0.5, Agape, Swap("eyes", "wide"), Shiver("head", 3), Ripple(Beads, 20), Sway(Whiskers + " horns", 12)) },
            {
                "Reeled_In",
                Once(0.6,
                    Move(Kites, -380),
                    WindUp(0.2, Move("one", 20), Swap("eyes", "blink")),
                    Pose(0.6, Move("one", -400), Swap("eyes", "dizzy"))),
                On("end", "Three_Intro")
            },
            {
                "Three_Intro",
                Once(1.8,
                    Three,
                    Cut(0, Move(Kites, -380)),
                    Lunge(0.35, Move("b-kite c-kite", -380)),
                    Lunge(0.65, Move("b-kite", -380)),
                    Lunge(0.95),
                    Lunge(1.2, Turn(Jaws, -30), Scale(Sails, 1.15), Swap(AllEyes, "glare")),
                    Hold(1.5),
                    Settle(1.8)),
                ShakeAt(1.2f, 10, 0.5f), AtEnd<Animator>(animator => animator.SetTrigger("StartHeads")),
                On("end", "Three_Idle")
            },
            { "Three_Idle", Loop(2.2, Three, Dizzy("a-kite c-kite", 5, times: 1), Sway(Tails, 16, times: 3), Blink("a-eyes c-eyes")) },
            { "Death", Loop(1, Agape, Swap("eyes", "dizzy"), Turn("horns", 24), Scale("mane", 0.9), Dizzy("head", 4), Ripple(Beads, 26)) },
            {
                "Three_Death",
                Loop(1.2,
                    Three, Swap(AllEyes, "dizzy"), Turn(Jaws, -28), Turn("a-head", -26), Turn("b-head", 18), Turn("c-head", -14),
                    Move("a-head", 40, -30), Squash(Sails, 0.2), Sway(Kites, 12), Sway(Tails, 24, times: 2))
            },
        };
        // The middle head, b, has no Head layer, since Torch does its acting. The outer two name
        // each other as the one that must make room: a rests high and c low.
        AnimatorLayer[] layers = [Tongue(), Nose(), Heads(), Torch(), Head("a", "c", restsHigh: true), Head("c", "a", restsHigh: false)];
        Array.ForEach(layers, script.Add);
        return script;
    }

    private static AnimatorLayer Tongue()
    {
        // The two ends of the roll are shared by Intro and Intro_Reverse, so that each starts
        // exactly where the other stops. Unroll comes 0.45 into the main Intro and unrolling takes
        // 0.75, so the tongue lies flat at 1.2, just before that Intro ends at 1.3. Nothing here
        // leaves Out; the reverse has to be played by name.
        var (rolled, unrolled) = (Scale("tongue", 0.08, 1), Pose(Move("roll", Carpet, -24), Scale("roll", 0.5)));
        return new("Tongue")
        {
            { "Idle", Loop(1), On("Unroll", "Intro") },
            {
                "Intro",
                Once(0.75, Show("tongue roll"), Cut(0, rolled), Pose(0.75, unrolled)).Briskly(),
                SoundAt(0, "level_dragon_left_dragon_tongue_intro"),
                On("end", "Out")
            },
            { "Out", Loop(1, Show("tongue")) },
            { "Intro_Reverse", Once(0.6, Show("tongue roll"), Cut(0, unrolled), Pose(0.6, rolled)).Briskly(), On("end", "Idle") },
        };
    }

    /// <summary>Sparks and a glare come before fire; with his eyes shut he only smokes.</summary>
    private static AnimatorLayer Nose()
    {
        var (glare, smoke) = (Swap("eyes", "glare"), Several("smoke", 4));
        // Smoke_Loop and Smoke_End both use this, so the puffs go on rising while they vanish.
        var rising = Play(smoke, static (ref puff, beat) =>
        {
            // Turn sets the puffs apart on the same path, and the remainder brings each back to
            // the start. With a share of 0.5 and a turn of 0.75, a puff is at 0.25 of its way, 30
            // + 75 = 105 up.
            var way = (beat.Share + beat.Turn) % 1;
            puff.Move += new Vector2(14 * MathF.Sin(way * 9), 30 + way * 300);
            // The size is zero at both ends of the way and 1.3 halfway, which hides the jump from
            // 330 back down to 30.
            puff.Scale *= 1.3f * MathF.Sin(way * MathF.PI);
        });
        // Fire and smoke both leave their loop on Continue, and only the loops wait for it. From
        // StartFire to the looping flame takes 0.7 + 0.1 = 0.8 seconds. Flicker cuts that loop of
        // 0.25 into three equal drawings, lick-1 to lick-3.
        return new("Nose")
        {
            { "Idle", Loop(1), On("StartFire", "Fire_Start"), On("StartSmoke", "Smoke_Start") },
            {
                "Fire_Start",
                Once(0.7,
                    glare, Show("sparks"), Cut(0, Scale("sparks", 0.3)), WindUp(0.5, Scale("muzzle", 1.04, 1.15)), Shiver("sparks", 5)),
                SoundAt(0, "level_dragon_left_dragon_fire_start"),
                On("end", "Fire_Flare")
            },
            {
                "Fire_Flare",
                Once(0.1, glare, Show("flame"), Cut(0, Scale("flame", 0.6, 0.2)), Pose(0.1)),
                SoundAt(0, "level_dragon_left_dragon_fire_loop"),
                On("end", "Fire_Loop")
            },
            { "Fire_Loop", Loop(0.25, [glare, Show("flame"), .. Flicker("flame", 3, 0.25)]), On("Continue", "Fire_End") },
            {
                "Fire_End",
                Once(0.2, Show("flame"), Cut(0), Pose(0.2, Scale("flame", 0.2, 0.05))),
                SoundAt(0, "level_dragon_left_dragon_fire_end"),
                On("end", "Idle")
            },
            {
                "Smoke_Start",
                Once(0.4, Swap("eyes", "sly"), WindUp(0.3, Scale("muzzle", 1, 1.1))),
                SoundAt(0, "level_dragon_left_dragon_smoke_start"), SoundAt(0.38f, "level_dragon_left_dragon_smoke_loop"),
                On("end", "Smoke_Loop")
            },
            { "Smoke_Loop", Loop(0.8, Swap("eyes", "blink"), Show(smoke), rising), On("Continue", "Smoke_End") },
            {
                "Smoke_End",
                Once(0.3, Swap("eyes", "sly"), Show(smoke), rising, Vanish(smoke)),
                SoundAt(0, "level_dragon_left_dragon_smoke_end"),
                On("end", "Idle")
            },
        };
    }

    /// <summary>The beat of their dance: a head that has been picked goes at its moment, the torch after the first half.</summary>
    private static AnimatorLayer Heads()
    {
        // Offers all four values in turn, at 0.05, 0.2, 0.35 and 0.5. The cast makes the order of
        // HeadPicked part of the timing: reorder the enum and the heads go at other moments.
        StateNote[] moments =
            [.. Enumerable.Range(0, 4).Select(i => At<Kite>(0.05f + i * 0.15f, kite => kite.PotionAttack((HeadPicked)i)))];
        var flutter = Loop(0.6, Sway(Sails, 4), Sway("a-whisker b-whisker c-whisker a-beard b-beard c-beard", 9));
        // Both halves look alike and last 0.6 each. They are separate states so that the name of
        // the current one tells which half of the 1.2-second dance is running.
        return new("Heads")
        {
            { "Idle", Loop(1), On("StartHeads", "Dragon_Head_Idle_Loop") },
            { "Dragon_Head_Idle_Loop", flutter, [.. moments, On("end", "Dragon_Head_Idle_Back")] },
            { "Dragon_Head_Idle_Back", flutter, [.. moments, On("end", "Dragon_Head_Idle_Loop")] },
        };
    }

    /// <summary>A warning counts its drawings, the fire every third.</summary>
    private static AnimatorLayer Torch()
    {
        var warning = Loop(1 / 3.0,
            Move("b-head", -26), Squash("b-head", 0.1), Turn("b-jaw", -10), Swap("b-eyes", "glare"), Show("b-ember"),
            Breathe("b-ember", 0.3), Shiver("b-head", 3));
        var blowing = Loop(0.25, Move("b-head", 10), Turn("b-jaw", -34), Swap("b-eyes", "blink"), Shiver("b-head", 2));
        // Four notes, at 0.075, 0.158, 0.242 and 0.325, one near the end of each twelfth of a
        // second. The last still falls inside the loop of 0.333, so each pass counts exactly four.
        StateNote[] Counting(Action<Kite> count) => [.. Enumerable.Range(0, 4).Select(i => At((i + 0.9f) / 12, count))];
        // The warnings and the blowing loop with no way out of their own, so the counters they
        // call are what can end them. Only Torch_End returns to Idle by itself.
        return new("Torch")
        {
            { "Idle", Loop(1) },
            { "Torch_Warning_One", warning, Counting(kite => kite.Torch1Counter()) },
            { "Torch_Continue", blowing, At<Kite>(0.2f, kite => kite.Attack1Counter()) },
            { "Torch_Warning_Two", warning, Counting(kite => kite.Torch2Counter()) },
            { "Torch_Continue_Two", blowing, At<Kite>(0.2f, kite => kite.Attack2Counter()) },
            { "Torch_End", Once(0.5, Pose(0.15, Turn("b-head", -10), Swap("b-eyes", "sly")), Settle(0.5)), On("end", "Idle") },
        };
    }

    /// <summary>It swoops to the top or the bottom with its cheeks full. If that is the other one's place, the other ducks.</summary>
    private static AnimatorLayer Head(string own, string other, bool restsHigh)
    {
        var layer = new AnimatorLayer("Head " + own) { { "Idle", Loop(1) } };
        foreach (var high in (bool[])[true, false])
        {
            // The loop variable is new on each round, so the note below passes SpawnPotion the
            // value for its own state.
            var (head, y) = (own + "-head", high ? 235 : -185);
            // For a, which rests high, a high attack needs no room, while a low one pushes c back
            // by 150 and down by 30. For c it is the reverse: its high attack pushes a back and up
            // by 50.
            var room = high == restsHigh ? Pose() : Pose(Move(other + "-head", -150, high ? 50 : -30), Swap(other + "-eyes", "blink"));
            // The potion leaves at 0.53, just before the lunge is complete at 0.55. Room is
            // repeated in the wind-up and the lunge to keep the other head away until the strike
            // is over; the last pose leaves it out, so both heads return by 1.
            layer.Add(high ? "High_Attack" : "Low_Attack",
                Once(1,
                    WindUp(0.4, room, Reach(head, -165, y), Squash(head, 0.14), Swap(own + "-eyes", "glare"), Show(own + "-ember")),
                    Lunge(0.55, room, Reach(head, -110, y), Turn(own + "-jaw", -36), Swap(own + "-eyes", "angry")),
                    Hold(0.68),
                    Pose(1)),
                At<Kite>(0.53f, kite => kite.SpawnPotion(high)),
                On("end", "Idle"));
        }
        return layer;
    }

    /// <summary>A flame's drawings, one after another.</summary>
    internal static IEnumerable<Act> Flicker(string flame, int licks, double seconds) =>
        Enumerable.Range(0, licks).Select(i => Cut(seconds * i / licks, Swap(flame, $"lick-{i + 1}")));
}
