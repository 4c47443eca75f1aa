/*
 * Builds the one animator script that both heroes play on foot, and the two scene objects that
 * play it. The static constructor creates Script with its parameters, then each Add method puts in
 * its clips with the conditions for leaving them. Most of those conditions come from the Ways
 * table, through Leave for exits at once and LeaveAtEnd for exits after the clip. A state leaves
 * out its own entry, and sometimes others that it replaces with a special route. State names are
 * plain strings, so a renamed state must be changed in every note that leads to it.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the heroes act on foot. Both drawings have the same parts, so one script plays both.</summary>
internal static partial class PlayerPuppet
{
    /// <summary>
    /// Several part names in one string, separated by spaces, so that one Move, Turn or Sway covers
    /// them all. The names must match the parts in both drawings.
    /// </summary>
    private const string Hands = "hand-back hand-front", Feet = "foot-back foot-front", Petals = "petal-back petal-mid petal-front";

    // Exactly one of these holds at any time, so whoever is free to move can go from each to each.
    private static readonly (string State, string When)[] Ways =
    [
        ("Idle", "Grounded, !Locked, LookX = 0, LookY = 0"),
        ("Run", "Grounded, MoveX != 0, LookY >= 0"),
        ("Duck", "Grounded, !Locked, LookY < 0"),
        ("Aim_Forward", "Grounded, Locked, LookY = 0"),
        ("Aim_Up", "Grounded, MoveX = 0, LookX = 0, LookY > 0"),
        ("Aim_Diagonal_Up", "Grounded, Locked, LookX != 0, LookY > 0"),
        ("Aim_Diagonal_Down", "Grounded, Locked, LookX != 0, LookY < 0"),
        ("Aim_Down", "Grounded, Locked, LookX = 0, LookY < 0"),
        ("Rise", "!Grounded, MoveY > 0"),
        ("Fall", "!Grounded, MoveY <= 0"),
    ];

    // The hat comes down over all of it.
    private static readonly Gesture Ducked = Pose(
        Move("body", 0, -15), Move("head", 2, -20), Scale("head", 1.12, 0.8), Move("cap", 0, -11), Look("face", 0, -2),
        Hide("arm-front"), Reach("hand-front", 44, 36), Move("foot-back", -8), Move("foot-front", 8));

    /// <summary>
    /// Set in the static constructor and not by an initializer, because filling it needs the static
    /// gestures and the Ways table. Static field initializers run before the body of the
    /// constructor, which makes them ready by then.
    /// </summary>
    public static readonly AnimatorScript Script;

    // After the poses of all files.
    static PlayerPuppet()
    {
        // The conditions in the notes refer to these names, so a parameter must be declared here
        // before a note can use it. Grounded starts out true, so a fresh hero stands in Idle
        // instead of falling until the first update.
        Script = new(
            "Player",
            triggers: "OnParry OnWin OnFire",
            bools: "Grounded=true Locked Dashing Shooting Turning Intro HasParryCharm HasParryAttack",
            ints: "MoveX MoveY LookX LookY");
        // These calls need Script to exist, so they can't move above its creation. Each adds to
        // the same object.
        AddWalking();
        AddJumping();
        AddAiming();
        AddEx();
        AddBlows();
        AddScenes();
        Script.Add(LevelGun());
        Script.Add(RaisedGun());
    }

    /// <summary>
    /// Each call makes a new object with its own puppet and animator, while the script is one
    /// shared instance. A change to Script therefore reaches both heroes.
    /// </summary>
    public static SceneObject Brimble() => new("Brimble") { new Puppet("Player/OnFoot/Art/brimble.svg"), new Animator(Script) };

    public static SceneObject Tolvar() => new("Tolvar") { new Puppet("Player/OnFoot/Art/tolvar.svg"), new Animator(Script) };

    /// <summary>All that the player may do next.</summary>
    /// <param name="except">What the state is itself, or leads to in its own way.</param>
    private static IEnumerable<StateNote> Leave(params string[] except) =>
        Ways.Where(way => !except.Contains(way.State)).Select(way => On(way.When, way.State));

    /// <summary>The same, but not before the clip is over.</summary>
    private static IEnumerable<StateNote> LeaveAtEnd() => Ways.Select(way => On($"end, {way.When}", way.State, clears: "OnParry OnFire"));

    /// <summary>
    /// Run uses this at 0 and at 1/6 second, the start and the middle of its loop of 1/3 second.
    /// That gives one puff of dust for each foot, six in a second. If the length of the loop
    /// changes, the second time must change with it.
    /// </summary>
    private static Cue Footfall(float seconds) => At<LevelPlayerAnimationController>(seconds, player => player.OnRunDust());

    /// <summary>
    /// Idle, Run and Duck can be left at any moment, each for every way but its own. Turn is
    /// different: it keeps back the exits to Idle and Run until its 0.12 seconds are over, since
    /// one of them would usually hold at once and cut the turn off. Then MoveX = 0 leads to Idle
    /// and the plain end to Run.
    /// </summary>
    private static void AddWalking()
    {
        Script.Add("Idle",
            Loop(1.5,
                Breathe("body", 0.035), Blink("eyes"), Glance, Sway("cap-tip", 6, late: 0.2), Sway("ear", 5),
                Sway(Hands, 8), Bob(Hands, 2)),
            [.. Leave("Idle"), On("OnFire", "Fire_Forward"), On("OnWin", "Cheer")]);

        // As fast as the ground goes by under the foot that carries
        Script.Add("Run",
            Loop(1 / 3.0,
                Step(Feet, 52, 20), Bob("all", 9, times: 2, late: 0.25), Turn("body", -13), Turn("head", 6), Squash("body", -0.04),
                Move("hand-front", -22, 8), Move("hand-back", 26, 8), Swing(Hands, 28), Sway(Petals, 9, times: 2),
                Turn("cap-tip", 42), Sway("cap-tip", 9, times: 2), Turn("ear", 18), Sway("ear", 8, times: 2)),
            [Footfall(0), Footfall(1 / 6f), On("Turning", "Turn"), .. Leave("Run")]);

        // A card that is turned over
        Script.Add("Turn",
            Once(0.12,
                Cut(0, Scale("all", 0.45, 1.06), Turn("cap-tip", -30)),
                Settle(0.12, Turn("body", 9), Move("foot-front", 12), Turn("cap-tip", -18))),
            [.. Leave("Idle", "Run"), On("end, MoveX = 0", "Idle"), On("end", "Run")]);
        // Ducking has its own shot, Fire_Duck, because the standing Fire_Forward would bring the
        // hero up for a moment.
        Script.Add("Duck",
            Loop(1, Ducked, Hide("arm-back"), Reach("hand-back", -38, 34), Breathe("head", 0.04), Sway("cap-tip", 7)),
            [.. Leave("Duck"), On("OnFire", "Fire_Duck")]);
    }

    /// <summary>
    /// Rise and Fall follow the player's speed, Land links the air to Idle, and the parries
    /// interrupt either. The parry and land notes are made once and handed to several states, so a
    /// change to them affects all of these.
    /// </summary>
    private static void AddJumping()
    {
        // The same condition as Idle in Ways, but leading to Land. That is why the air states call
        // Leave without Idle: who comes down standing still lands first, while who comes down
        // running goes straight to Run. If Idle's condition changes, change this one too.
        var land = On("Grounded, !Locked, LookX = 0, LookY = 0", "Land");
        // The bare OnParry also holds whenever one of the two charm notes does, so it stands last,
        // as the fallback.
        StateNote[] parry =
            [On("OnParry, HasParryAttack", "Parry_Attack"), On("OnParry, HasParryCharm", "Parry_Charm"), On("OnParry", "Parry")];
        // Stretched most at 0.07, just after the take-off, and nearly back in shape by 0.4. The
        // clip plays once and has no note for its end, so a longer rise stays here until MoveY
        // drops to 0 or the player lands.
        Script.Add("Rise",
            Once(0.4,
                Lunge(0.07,
                    Stretch("all", 0.16), Turn("body", -7), Reach("hand-back", 50, 92), Move("hand-front", -10, -4),
                    Move("foot-front", 3, 12), Move("foot-back", -5, -4), Turn(Feet, -30), Turn("cap-tip", 22), Look("face", 0, 4)),
                Pose(0.4,
                    Stretch("all", 0.04), Reach("hand-back", 48, 80), Move("hand-front", 4, 10),
                    Move("foot-front", 4, 16), Move("foot-back", -4, 8), Turn(Feet, -16), Turn("cap-tip", 4))),
            [.. parry, land, .. Leave("Rise", "Idle")]);
        // A loop, as a fall has no fixed length. The fast round of 0.3 seconds, with arms and feet
        // going twice in each, makes the hero flail.
        Script.Add("Fall",
            Loop(0.3,
                Turn("body", 3), Arms(14, 22), Sway(Hands, 16, times: 2), Bob(Hands, 5, times: 2),
                Move("foot-front", 5, 9), Move("foot-back", -5, 12), Step(Feet, 10, 5, times: 2),
                Move("cap", 0, 8), Bob("cap", 3, times: 2), Turn("cap-tip", -20), Sway("cap-tip", 8, times: 2), Turn("ear", -25),
                Look("face", 0, -3), Swap("mouth", "oh")),
            [.. parry, land, .. Leave("Fall", "Idle")]);
        // Idle's condition already holds on arrival, so that exit waits for the end of the clip;
        // otherwise the landing would never be seen. Walking, ducking, jumping or firing still
        // cuts it short.
        Script.Add("Land",
            Once(0.25, Land("all", 0.32), Swap("eyes", "blink"), Turn("cap-tip", -14), Move(Hands, 0, 8)),
            [.. Leave("Idle"), On("OnFire", "Fire_Forward"), On("end", "Idle")]);

        // No part of the game asks for it, but levels may.
        Script.Add("Jump", On("end", "Rise"));

        // Hands and feet out like a star, for whatever is pink and near
        var star = Once(0.3,
            Lunge(0.05,
                Scale("all", 1.12), Arms(26, 34), Swap("mouth", "shout"), Turn("cap-tip", -24),
                Move("foot-front", 16, 6), Move("foot-back", -16, 6), Turn("foot-front", 30), Turn("foot-back", -30)),
            Hold(0.2),
            Settle(0.3, Move("hand-front", 8, 20), Move("hand-back", -8, 30), Swap("mouth", "grin")));
        // Some exits are open at once and others only at the end. Rise and Fall are kept from the
        // first group because one of them holds all through a parry in the air, which would end it
        // immediately; LeaveAtEnd offers them again after 0.3 seconds. The parry notes let a new
        // OnParry begin another parry before this one is over.
        StateNote[] over =
        [
            AtEnd<LevelPlayerAnimationController>(player => player.OnParryAnimEnd()),
            .. parry,
            land,
            .. Leave("Idle", "Rise", "Fall"),
            .. LeaveAtEnd(),
        ];
        Script.Add("Parry", star, over);

        // Head first, and the cap bristles
        var butt = Pose(
            Show("thorns"), Move("body", -8, 12), Turn("body", -48), Turn("head", -14), Move("hand-front", -34, -8),
            Move("hand-back", -6, -4), Reach("foot-front", -24, 22), Reach("foot-back", -34, 34), Turn(Feet, -70),
            Swap("eyes", "squint"), Swap("mouth", "grit"));
        // Takes the same exits as the plain parry and lasts equally long, so OnParryAnimEnd comes
        // at the same time for both. The thorns are still shown in the last key, shrunk to 0.6, so
        // they draw in instead of vanishing.
        Script.Add("Parry_Attack",
            Once(0.3, Lunge(0.05, butt, Scale("thorns", 1.15)), Pose(0.2, butt), Settle(0.3, Show("thorns"), Scale("thorns", 0.6))),
            [At<LevelPlayerAnimationController>(0, player => player.SoundParryAxe()), .. over]);

        // The gloves stay out for as long as they would catch something.
        Script.Add("Parry_Charm",
            Loop(0.33,
                Swap("hand-front", "glove"), Swap("hand-back", "glove-back"), Move("hand-front", 12, 26), Move("hand-back", -12, 30),
                Turn("hand-front", 40), Turn("hand-back", 140), Sway(Hands, 22), Move("foot-front", 8, 12), Move("foot-back", -8, 12),
                Swap("mouth", "grin"), Sway("cap-tip", 14)),
            [On("!HasParryCharm", "Rise", clears: "OnParry"), land, .. Leave("Idle", "Rise", "Fall")]);
    }

    /// <summary>Both hands open, out and up.</summary>
    public static Gesture Arms(double outward, double up) => Pose(
        Swap("hand-front", "palm"), Swap("hand-back", "palm-back"), Move("hand-front", outward, up), Move("hand-back", -outward, up + 8));
}
