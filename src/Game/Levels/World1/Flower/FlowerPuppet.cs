/*
 * Builds the one animator script for everything she does. Write hands the same script to each
 * builder in turn, and they add states that find each other by name. Idle is the hub of the first
 * phase: flags and triggers raised by the flower's code lead out of it, and each attack leads
 * back. Temper goes one way into Wild_Idle, the hub of the second phase, and nothing returns from
 * there. Cues along the way call methods on the flower, so the timing of shots and beams is set
 * here.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Lady = Game.FlowerLevelFlower;

namespace Game;

/// <summary>How Lady Foxglove acts: everything is a figure of the tango, until she forgets her manners.</summary>
internal static class FlowerPuppet
{
    /// <summary>
    /// Part names are joined by spaces, and one gesture then moves them all. The split in two lets
    /// the idles sing in turns, while the two lasers each take one named bell, "high" or "low", for
    /// a horn.
    /// </summary>
    private const string Odd = "bell-1 bell-3 bell-5 bell-7 high", Even = "bell-2 bell-4 bell-6 low", Bells = Odd + " " + Even;

    private static readonly Gesture Chorus = Swap(Bells, "sing");
    private static readonly Gesture Flourish = Pose(Reach("hand", -150, 440), Turn("hand", -25), Reach("far-hand", 105, 490));

    // Wild, she stoops until her mouth is as high as those who stand on the pots.
    private static readonly Gesture Wild = Pose(Swap("skin", "wild"), Swap("crown", "thorns"));
    /// <summary>
    /// Adds buried hands, briars for arms and the bend of the body to Wild. It needs Wild above it,
    /// and Script below them both, since static fields are filled in the order they stand.
    /// </summary>
    private static readonly Gesture Rooted = Pose(
        Wild, Swap("hand far-hand", "buried"), Reach("hand", -175, 0), Reach("far-hand", 125, 0), Turn("hand far-hand", -30),
        Hide("arm far-arm"), Show("briar far-briar"), Reach("elbow", -225, 125), Reach("far-elbow", 82, 392),
        Turn("waist", 10), Turn("chest", 20), Turn("head", -26), Scale("head", 1.2));

    public static readonly AnimatorScript Script = Write();

    private static AnimatorScript Write()
    {
        // The first list holds triggers and the second flags. A flag can also be waited on as it
        // falls, written with an exclamation mark, and that is how the held states end.
        var script = new AnimatorScript(
            "Lady Foxglove",
            "OnIntroEnded OnAttackChargeComplete OnAttackComplete PhaseTwoTransition",
            bools: "TopLaser BottomLaser PotHandsAttack GattlingGunAttack OnPollenAttack");
        Begin(script);
        Sing(script, "TopLaser", "high", FlowerScene.TopNote, Pose(Turn("chest", -16), Turn("head", -8), Flourish));
        Sing(script, "BottomLaser", "low", FlowerScene.BottomNote,
            Pose(Turn("chest", 20), Move("chest", 0, -14), Reach("hand", -190, 210), Turn("hand", 50), Reach("far-hand", 110, 440)));
        Throw(script);
        Sow(script);
        Rage(script);
        // No row leads to either death, so they have to be played by name, and the code that does
        // so depends on these exact strings.
        Wilt(
            script, "Phase One Death", "flower_phase1_death_scream",
            Pose(Flourish, Turn("chest", -18), Turn("head", -14)),
            Pose(
                Turn("waist", 12), Turn("chest", 26), Turn("head", 18), Turn("crown", 35),
                Swap("hand", "claw"), Reach("hand", -190, 110), Turn("hand", 110), Reach("far-hand", -60, 430), Turn("far-hand", 70)));

        // Rooted to the spot, she can only toss her head.
        Wilt(
            script, "Phase Two Death", "flower_phase2_death_scream",
            Pose(Stooped(50, 70), Turn("head", -20)),
            Pose(Stooped(-15, -45), Turn("head", 32), Turn("crown", 25)));
        return script;
    }

    /// <summary>
    /// Places the head relative to its stooping rest at (-125, 200): Stooped(50, 70) has it at
    /// (-75, 270). It always brings Rooted along, because a second-phase pose without it would pull
    /// her hands out of the ground and stand her upright.
    /// </summary>
    private static Gesture Stooped(double x, double y = 0) => Pose(Rooted, Reach("head", -125 + x, 200 + y));

    private static void Begin(AnimatorScript script)
    {
        var coy = Pose(Reach("hand", -48, 322), Turn("hand", -22), Turn("head", 7), Face("haughty", "smile"));
        // No row leads here. She sways behind the fan for as long as it takes until OnIntroEnded
        // is raised.
        script.Add("Behind_Fan", Loop(0.8, coy, Sway("hand", 7, times: 3), Sway(Bells, 3), Blink("eyes")), On("OnIntroEnded", "Intro"));
        script.Add("Intro",
            Once(1.5,
                WindUp(0.25, coy, Squash("body", 0.06), Face("blink", "smile")),
                Lunge(0.4, Flourish, Chorus, Stretch("body", 0.03), Turn("chest", -14), Face("blink", "sing")),
                Hold(1.1),
                Settle(1.5),
                During(0.4, 1.2, Sway(Bells, 12, times: 3))),
            SoundAt(0.3f, "flower_intro_yell"),
            On("end", "Idle"));

        // Slow, slow, and the head snaps round. An attack that has been called comes before her temper.
        script.Add("Idle",
            Loop(1.74,
                Pose(0.4, Turn("waist", 4), Turn("chest", -7), Turn("head", 4), Move("hand", -10, 14), Swap(Odd, "sing")),
                Pose(0.87, Turn("waist", -3), Turn("chest", 6), Move("far-hand", -14, 16), Swap(Even, "sing")),
                Lunge(1.1, Turn("chest", 8), Turn("head", -11), Look("face", -6), Turn("far-hand", 30), Move("hand", 14, 24)),
                Hold(1.4),
                Sway(Bells, 5, times: 2), Sway("hand", 9, times: 4), Sway("crown", 6, times: 2), Breathe("leaves"), Blink("eyes")),
            On("TopLaser", "TopLaserAttackStart"),
            On("BottomLaser", "BottomLaserAttackStart"),
            On("PotHandsAttack", "PotHandsStart"),
            On("GattlingGunAttack", "GattlingGunStart"),
            On("PhaseTwoTransition", "Temper"));
    }

    /// <summary>One bell swells to a horn and holds its breath, while the stave shows where the note will lie.</summary>
    private static void Sing(AnimatorScript script, string side, string bell, float height, Gesture stance)
    {
        // side is both the name of the flag and the start of each state's name, so "TopLaser"
        // gives TopLaserAttackStart, TopLaserCharge and so on. The rows in Idle spell out the
        // first of these and must agree. Each pose puts the bell at the given height, so that the
        // horn stays level with its note.
        Gesture Horn(double x, double length, double width) =>
            Pose(stance, Reach(bell, x, height), Turn(bell, -50), Scale(bell, length, width));
        var full = Pose(Horn(0, 1.75, 1.75), Face("angry", "puffed"));
        var note = Pose(Horn(-12, 2.1, 2.1), Chorus, Face("blink", "sing"));

        script.Add(side + "AttackStart",
            Once(0.45, WindUp(0.2, Squash("body", 0.05), Face("wide", "sing")), Lunge(0.4, full)),
            SoundAt(0, "flower_top_laser_attack_start"), At<Lady>(0.2f, lady => lady.PlayBeam("Stave")),
            On("end", side + "Charge"));
        // Waits for a trigger, not a time, so the flower's code decides how long the warning
        // lasts.
        script.Add(side + "Charge",
            Loop(0.33, full, Breathe(bell, 0.07), Shiver("head " + bell, 2)),
            On("OnAttackChargeComplete", side + "Attack"));
        // The beam swells before OnHoldComplete is called, both at time 0. The looping sound begun
        // here is stopped only in AttackEnd, so the two must be kept as a pair.
        script.Add(side + "Attack",
            Once(0.1, Lunge(0.1, note)),
            At<Lady>(0, lady => lady.PlayBeam("Swell")), At<Lady>(0, lady => lady.OnHoldComplete()),
            LoopAt(0, "flower_top_laser_attack_hold"), ShakeAt(0, 6, 0.4f),
            On("end", side + "Hold"));
        // The flag that called the attack also keeps it going. Hold is left only once it has
        // fallen, so Idle cannot start the same note again on an old flag.
        script.Add(side + "Hold",
            Loop(0.33, note, Shiver(Bells + " mouth", 2), Sway("crown hand", 8)),
            On("!" + side, side + "AttackEnd"));
        // OnLaserComplete waits for the end of this state, when she has settled and is about to be
        // in Idle, where a next attack can be taken up.
        script.Add(side + "AttackEnd",
            Once(0.45, Pose(0.15, Horn(0, 1.2, 1.2), Face("blink", "smile")), Settle(0.45)),
            At<Lady>(0, lady => lady.PlayBeam("Fade")), AtEnd<Lady>(lady => lady.OnLaserComplete()),
            StopLoopAt(0, "flower_top_laser_attack_hold"), SoundAt(0, "flower_top_laser_attack_end"),
            On("end", "Idle"));
    }

    /// <summary>She rattles the two halves of a pod like castanets, and pulls them apart on what was in it.</summary>
    private static void Throw(AnimatorScript script)
    {
        // The gap moves one hand down and the other up from 260: 32 puts them at 228 and 292, a
        // closed pod, and 185 at 75 and 445.
        Gesture Pod(double gap) => Pose(
            Swap("hand far-hand", "pod"), Reach("hand", -180, 260 - gap), Reach("far-hand", -180, 260 + gap), Turn("chest", 8));
        var shut = Pose(Pod(32), Turn("head", 6), Face("angry", "smile"));
        var open = Pose(Pod(185), Turn("head", -14), Face("wide", "laugh"), Chorus);

        script.Add("PotHandsStart",
            Once(0.4, WindUp(0.22, Flourish, Turn("chest", -10), Face("haughty", "laugh")), Lunge(0.36, shut)),
            SoundAt(0.2f, "flower_pod_hands_start"),
            On("end", "PotHandsHold"));
        script.Add("PotHandsHold",
            Loop(0.25, shut, Show("twinkle"), Breathe("twinkle", 0.4), Bob("hand far-hand", 8), Sway("hand far-hand", 7), Sway(Bells, 3)),
            On("OnAttackChargeComplete", "PotHandsOpen"));
        // The throw is made at 0.1, just before the halves are fully apart at 0.12, so it seems to
        // come from between them.
        script.Add("PotHandsOpen",
            Once(0.25, Lunge(0.12, open)),
            SoundAt(0, "flower_pod_hands_open"), At<Lady>(0.1f, lady => lady.SpawnProjectile()),
            On("end", "PotHandsOffer"));
        // There are two ways out, and the ending is asked for first. If the flag falls without
        // OnAttackComplete, she shuts the pod for another throw. Two throws run Start, Hold, Open,
        // Offer, Again, Hold, Open, Offer, End.
        script.Add("PotHandsOffer",
            Loop(0.5, open, Sway("hand far-hand crown", 5), Sway(Bells, 5), Bob("head", 4, times: 2)),
            On("OnAttackComplete", "PotHandsEnd"),
            On("!PotHandsAttack", "PotHandsAgain"));
        // OnPotHandsStarted is called on this way round only, not from PotHandsStart. The flag has
        // to be up again before Offer is reached, or she would go straight on to one more throw.
        // The gap of 200 pulls the halves a little wider before they clap shut.
        script.Add("PotHandsAgain",
            Once(0.35, WindUp(0.15, Pod(200), Face("haughty", "smile")), Lunge(0.3, shut)),
            At<Lady>(0, lady => lady.OnPotHandsStarted()), SoundAt(0.15f, "flower_pod_hands_start"),
            On("end", "PotHandsHold"));
        script.Add("PotHandsEnd",
            Once(0.55, Lunge(0.2, Flourish, Turn("chest", -8), Face("blink", "smile")), Settle(0.55)),
            SoundAt(0, "flower_pod_hands_end"),
            On("end", "Idle"));
    }

    /// <summary>A deep backbend, and she spits seeds at the roof.</summary>
    private static void Sow(AnimatorScript script)
    {
        var bent = Pose(
            Turn("waist", 16), Turn("chest", -24), Turn("head", -32), Reach("hand", -170, 400), Reach("far-hand", 125, 270), Chorus);
        // The seeds are called for once in this state, however long the loop after it lasts. At
        // 0.6 she is already bent back, since the lunge ends at 0.55, and the sound of the loop
        // starts at the same moment.
        script.Add("GattlingGunStart",
            Once(0.65,
                WindUp(0.35, Squash("body", 0.1), Turn("chest", 16), Turn("head", 12), Face("angry", "puffed"), Reach("hand", -70, 240)),
                Lunge(0.55, bent, Face("blink", "puffed"))),
            SoundAt(0, "flower_gattling_gun_start"), At<Lady>(0.6f, lady => lady.spawnGattlingGunSeeds_cr()),
            LoopAt(0.6f, "flower_gattling_gun_loop"),
            On("end", "GattlingGunLoop"));
        // Runs until the flag falls, so its length is set by the flower's code and not here.
        // GattlingFX comes at 0.04, halfway through the spitting lunge.
        script.Add("GattlingGunLoop",
            Loop(0.33,
                Lunge(0.08, bent, Stretch("head", 0.08), Face("blink", "sing")),
                Pose(0.28, bent, Squash("head", 0.08), Face("blink", "puffed")),
                Sway(Bells, 13), Sway("hand far-hand", 18)),
            At<Lady>(0.04f, lady => lady.GattlingFX()),
            On("!GattlingGunAttack", "GattlingGunEnd"));
        script.Add("GattlingGunEnd",
            Once(0.45, Lunge(0.2, Turn("chest", 10), Face("wide", "pucker")), Settle(0.45)),
            StopLoopAt(0, "flower_gattling_gun_loop"), SoundAt(0, "flower_gattling_gun_end"),
            On("end", "Idle"));
    }

    private static void Rage(AnimatorScript script)
    {
        var claws = Pose(Wild, Chorus, Swap("hand far-hand", "claw"), Reach("hand", -150, 490), Reach("far-hand", 110, 500));
        // At 1.2 her plunge to the floor, the shake and SpawnMainVine fall together; move one and
        // the others must follow. MainVineSpawned comes only at the end, 1.8 s later. The last
        // Settle names Stooped(0) because a bare one would take her back to her first-phase rest.
        script.Add("Temper",
            Once(3,
                Pose(0.2, Face("wide", "pucker"), Turn("head", 10)),
                WindUp(0.6, Squash("body", 0.12), Face("angry", "puffed"), Reach("hand", -50, 300), Reach("far-hand", 50, 300)),
                Lunge(0.75, claws, Scale("head", 1.15), Turn("chest", -8), Face("fury", "snarl")),
                Hold(1.05),
                Lunge(1.2, Stooped(0), Chorus, Face("fury", "snarl")),
                Hold(2.6),
                Settle(3, Stooped(0), Face("fury", "laugh")),
                During(0.3, 2.7, Shiver("body", 2.5), Sway(Bells, 10, times: 8))),
            SoundAt(0.1f, "flower_phase1_2_transition"), ShakeAt(1.2f, 14, 1.4f),
            At<Lady>(1.2f, lady => lady.SpawnMainVine()), AtEnd<Lady>(lady => lady.MainVineSpawned()),
            On("end", "Wild_Idle"));

        // The call for a next shot comes once more when a volley is over.
        script.Add("Wild_Idle",
            Loop(1.1,
                Pose(0.3, Stooped(-8, 8), Face("fury", "snarl"), Swap(Odd, "sing")),
                Pose(0.85, Stooped(10, -4), Face("fury", "snarl"), Swap(Even, "sing")),
                Sway("head crown", 4), Sway(Bells, 8, times: 2), Breathe("leaves", 0.05), Blink("eyes")),
            On("OnPollenAttack", "SpitStart", clears: "OnAttackChargeComplete"));
        // Shared by the end of SpitStart and the whole of SpitHold, so that each shot starts from
        // the same drawn-back head.
        var full = Pose(Stooped(45, 25), Squash("head", 0.1), Turn("head", -10), Face("fury", "puffed"));
        script.Add("SpitStart",
            Once(0.6, Pose(0.25, Stooped(25, 20), Stretch("head", 0.1), Face("wide", "sing")), WindUp(0.55, full)),
            SoundAt(0, "flower_spit_start"),
            On("end", "Spit"));
        // PollenShotEnd comes at 0.28 and the way on is chosen at 0.5, which leaves 0.22 s to
        // lower OnPollenAttack after the last shot. The row that asks for the flag must stay above
        // the bare "end", or she would never hold for a second shot.
        script.Add("Spit",
            Once(0.5, Lunge(0.12, Stooped(-45), Chorus, Face("blink", "sing")), Hold(0.3), Settle(0.5, Stooped(0), Face("fury", "pucker"))),
            At<Lady>(0.08f, lady => lady.launchPollen()), At<Lady>(0.28f, lady => lady.PollenShotEnd()),
            On("end, OnPollenAttack", "SpitHold"),
            On("end", "Wild_Idle"));
        // Holds her breath between two shots of a volley. A trigger left over from the volley
        // before would end this at once, which is why Wild_Idle clears it on the way to SpitStart.
        script.Add("SpitHold",
            Loop(0.33, full, Shiver("head", 2), Sway(Bells, 5)),
            SoundAt(0, "flower_spit_hold"),
            On("OnAttackChargeComplete", "Spit"));
    }

    /// <summary>She swoons, and makes the most of it.</summary>
    private static void Wilt(AnimatorScript script, string state, string scream, Gesture struck, Gesture sunk)
    {
        // The fall ends in this pose and the loop is built on it, so there is no jump between the
        // two. For the second phase sunk must come from Stooped to keep her rooted.
        var limp = Pose(sunk, Squash("flounce hips leaves", 0.1), Face("dizzy", "wail"));
        script.Add(state,
            Once(1.1,
                Cut(0, struck, Chorus, Face("wide", "wail")),
                Hold(0.5),
                Settle(1.1, limp),
                During(0, 0.6, Sway(Bells, 16, times: 3))),
            SoundAt(0, scream), LoopAt(1, "flower_phase1_death_loop"),
            On("end", state + " Loop"));
        // Has no way out: she stays limp until something outside the script takes over.
        script.Add(state + " Loop", Loop(1.4, limp, Dizzy("head", 4, times: 1), Sway("chest hand", 3), Sway(Bells, 4)));
    }
}
