/*
 * Scripts two animated figures, the tin with its mouse and the cart, as layers of named states. A
 * state holds a clip, the sounds, shakes and callbacks due at set seconds, and the transitions
 * that leave it, on "end" or on a named parameter. The poses are shared fields, and stand first
 * because both scripts read them while being built. Tin's callbacks reach into MouseLevelCanMouse,
 * so its clip times are game timing too, whereas Cart calls nothing. Key scales the key by a
 * cosine: Key(1) goes from 1 to 0.2 and back, and whole numbers let a loop close without a jump.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Tinker Thimble. He is a dormouse: whenever nothing is going off, he nods.</summary>
internal static class MousePuppets
{
    /// <summary>
    /// Part names parted by a space, so that one Sway moves the pair alike, just as "head tail hat"
    /// does where it is written out in the clips. Turn is given one arm or ear at a time instead,
    /// since the two sides take different angles.
    /// </summary>
    private const string Arms = "arm-1 arm-2", Ears = "ear-1 ear-2";

    /// <summary>
    /// Static fields are set in the order they are written, so the poses have to stay above Tin and
    /// Cart, which would otherwise read null. Cheering and Beaten serve both scripts, and a change
    /// to either shows in the tin and on the cart. Aiming and Hauling carry their own Show, so a
    /// state that uses them brings out the cannon or the load without asking; Cannon_Start and
    /// Cannon_End ask for the cannon themselves. Raised moves the lift by MouseScene.ShelfHeight,
    /// 190, so that the lift and the shelf agree when that number changes.
    /// </summary>
    private static readonly Gesture Asleep = Pose(Face("blink", "oh"), Move("mouse", 0, -48), Turn("head", 14), Turn("hat", 12)),
        Cheering = Pose(Face("wide", "laugh"), Turn("arm-1", -70), Turn("arm-2", 130), Move("hat", 0, 26), Move("mouse", 0, 14)),
        Aiming = Pose(Show("cannon"), Face("sly", "grin"), Turn("arm-1", -12), Lean("mouse", 5)),
        Hauling = Pose(Show("load"), Turn("spoon", -62), Turn("arm-1", -75), Lean("mouse", -12), Face("sly", "puff")),
        Braced = Pose(Move("mouse", 0, -85), Turn("ear-1", -25), Turn("ear-2", -25), Turn("hat", -20), Face("sly", "laugh")),
        Frightened = Pose(Face("wide", "oh"), Turn("arm-1", -80), Turn("arm-2", 140), Move("hat", 0, 22)),
        Beaten = Pose(Face("dizzy", "sad"), Turn("arm-1", 50), Turn("ear-1", 35), Turn("ear-2", -35), Turn("hat", -30)),
        Pumping = Pose(Face("sly", "puff"), Turn("arm-1", 45), Turn("needle", -100)),
        Raised = Pose(Move("lift", 0, MouseScene.ShelfHeight)),
        Folded = Pose(Scale("scissors", 1, 0.08));

    /// <summary>
    /// The mouse acts in the first layer while "Can" moves the tin beneath him. No state here leads
    /// to Intro, Throw, Cannon_Start, Roman_Candle, Dash or Explode, so they must be started by
    /// name. A dash needs CanContinue twice: once to leave Dash, once to leave Dash_Loop. In
    /// Dash_End the tin is thinnest, 0.15, at 0.38 s, and DashFlipX runs at that moment to hide the
    /// turn. The wheels are squeezed by the same 0.38: 0.15 wide then, 0.6 at 0.48 s, full from
    /// about 0.55 s. Move one of these times and the others must follow.
    /// </summary>
    public static readonly AnimatorScript Tin = new("Tinker Thimble", "Continue Shoot CanContinue")
    {
        { "Asleep", Loop(1.8, Asleep, Breathe("head", 0.04), Sway("tail", 4)) },
        {
            "Intro",
            Once(1.9,
                Pose(0.1, Asleep), Hold(0.45), Lunge(0.6, Frightened, Move("mouse", 0, 30)), Hold(0.9),
                Pose(1.1, Face("sly", "grin"), Lean("mouse", 12), Turn("head", 6)), Lunge(1.45, Cheering), Settle(1.9),
                During(0.1, 0.7, Shiver("hat", 4))),
            SoundAt(0.1f, "level_mouse_can_intro"), On("end", "Idle_Down")
        },
        { "Idle_Down", Loop(1.2, Blink("eyes"), Bob("mouse", 5, times: 2), Sway("head tail hat", 4), Sway(Ears, 6), Sway(Arms, 7)) },
        { "Throw", Once(0.7, Lunge(0.1, Cheering), Hold(0.4), Settle(0.7)), On("end", "Idle_Down") },
        {
            "Cannon_Start",
            Once(0.7, Show("cannon"), WindUp(0.2, Move("mouse", 0, -40), Face("sly", "puff")), Lunge(0.5, Aiming), Pop("cannon")),
            SoundAt(0, "level_mouse_can_cannon_start"), On("end", "Cannon_Idle")
        },
        {
            "Cannon_Idle", Loop(0.6, Aiming, Sway("cannon", 3), Sway("tail arm-2", 8), Bob("mouse", 4)),
            On("Shoot", "Cannon_Shoot"), On("Continue", "Cannon_End")
        },
        {
            "Cannon_Shoot",
            Once(0.45,
                Lunge(0.08, Aiming, Show("flash"), Squash("cannon", 0.25), Face("blink", "laugh"), Lean("mouse", -12), Move("hat", 0, 20)),
                Settle(0.45, Aiming)),
            SoundAt(0, "level_mouse_can_cannon_shoot"), On("end", "Cannon_Idle")
        },
        {
            "Cannon_End", Once(0.35, Show("cannon"), Vanish("cannon")),
            SoundAt(0, "level_mouse_can_cannon_end"), On("end", "Idle_Down")
        },
        {
            "Catapult_Idle",
            Loop(0.5, Face("open", "grin"), Turn("head", -10), Turn("arm-1", -25), Sway("arm-1", 22), Sway("spoon tail", 5)),
            On("Continue", "Catapult_Pump")
        },
        { "Catapult_Pump", Once(0.5, Show("load"), WindUp(0.5, Hauling), During(0, 0.3, Pop("load"))), On("end", "Catapult_Ready") },
        { "Catapult_Ready", Loop(0.3, Hauling, Shiver("spoon", 2), Shiver("head", 1)), On("Shoot", "Catapult_Shoot") },
        {
            "Catapult_Shoot",
            Once(0.55, Lunge(0.12, Turn("spoon", 32), Cheering), Pose(0.3, Turn("spoon", -12), Cheering), Settle(0.55)),
            SoundAt(0, "level_mouse_can_catapult_shoot"), At<MouseLevelCanMouse>(0.1f, static can => can.FireCatapult()),
            On("end", "Catapult_Idle")
        },
        {
            "Roman_Candle",
            Once(0.9, Show("cannon"), WindUp(0.45, Aiming, Turn("cannon", 30)), Lunge(0.55, Cheering, Show("flash")), Settle(0.9)),
            SoundAt(0.2f, "level_mouse_can_roman_candle"), At<MouseLevelCanMouse>(0.5f, static can => can.FireRomanCandle()),
            On("end", "Idle_Down")
        },
        { "Beaten", Loop(0.8, Beaten, Dizzy("head")) },
        new AnimatorLayer("Can")
        {
            { "IdleDown", Loop(1.6, Breathe("tin", 0.008, times: 2), Key(1)) },
            { "Intro_Down", Once(0.4, Land("tin", 0.1), Key(1)), On("end", "IdleDown") },
            { "Move", Loop(0.6, Sway("tin", 0.8, times: 2), Sway("lid", 3, times: 2), Key(1)) },

            // Wound up for as long as the springs may take to land.
            {
                "Dash",
                Once(2.1,
                    Pose(0.4, Face("sly", "puff"), Turn("arm-2", 70), Lean("mouse", -14), Squash("tin", 0.04)), Hold(1.1),
                    WindUp(1.7, Braced, Turn("tin", -7), Move("tin", 12, 16), Show("steam")), Hold(2.1),
                    Key(8), During(1.1, 2.1, Shiver("tin", 3), Breathe("steam", 0.2, times: 4))),
                SoundAt(1.2f, "level_mouse_charge_voice"), At<MouseLevelCanMouse>(2, static can => can.StartDashMove()),
                On("CanContinue", "Dash_Loop")
            },
            {
                "Dash_Loop", Loop(0.25, Braced, Lean("tin", 5), Show("steam"), Shiver("steam", 6), Sway("lid", 7), Key(1)),
                On("CanContinue", "Dash_End")
            },
            {
                "Dash_End",
                Once(0.8,
                    Lunge(0.1, Turn("tin", 6), Move("tin", 0, 14), Lean("mouse", 16), Frightened), Pose(0.38, Scale("tin", 0.15, 1)),
                    Lunge(0.55, Face("sly", "grin")), Settle(0.8),
                    Act.On<Transform>("Wheels", static (wheels, t) => wheels.SetScale(x: Math.Clamp(MathF.Abs(t - 0.38f) * 6, 0.15f, 1))))
                    .Briskly(),
                ShakeAt(0, 8, 0.3f), SoundAt(0.25f, "level_mouse_can_dash_end"),
                At<MouseLevelCanMouse>(0.38f, static can => can.DashFlipX()),
                On("end", "IdleDown")
            },
            {
                "Explode",
                Once(1.5,
                    Pose(0.3, Frightened, Show("steam")),
                    WindUp(1.15, Frightened, Show("steam"), Scale("tin", 1.12, 1.18), Turn("lid", -30)),
                    Lunge(1.3, Beaten, Move("mouse", 0, 130), Move("lid", 120, 150), Move("key", 170, 40), Squash("hull", 0.5)),
                    During(0, 1.2, Shiver("tin", 4), Key(7))),
                SoundAt(0, "level_mouse_can_explode_pre"), SoundAt(1.2f, "level_mouse_can_explode"), ShakeAt(1.2f, 20, 0.7f),
                At<MouseLevelCanMouse>(1.2f, static can => can.OnExplodedAnim()),
                At<MouseLevelCanMouse>(1.4f, static can => can.SpawnBrokenCan())
            },
        },
    };

    /// <summary>
    /// Four layers beside the base one let scissors, cannon, mouse and flame change state
    /// independently. Up is heard just in Idle_Down and Down just in Idle_Up, so neither turns the
    /// lift round half-way; each journey cuts to the pose it starts from, rests until 0.2 s and
    /// arrives at 0.9 s. CrazyScissor works from any state of its layer, and Crazy has no way out.
    /// Continue means two things to the mouse: Waiting goes to Intro, Idle goes to Gloat.
    /// FlameContinue likewise comes twice, first turning Charge into Burn and then Burn into End,
    /// and a burst left at Charge loops there.
    /// </summary>
    public static readonly AnimatorScript Cart = new("Wreck", "Continue Up Down Shoot Flame FlameContinue Die", "CrazyScissor")
    {
        { "Idle", Loop(1, Sway("scrap", 3)) },
        { "Move", Loop(0.4, Sway("scrap", 7), Sway("cart", 0.5)) },
        new AnimatorLayer("Scissor")
        {
            { "Idle_Down", Loop(1, Folded), On("Up", "Going_Up") },
            {
                "Going_Up", Once(0.9, Cut(0, Folded), Pose(0.2, Folded), Pose(0.9, Raised)).Briskly(),
                SoundAt(0.1f, "level_mouse_broken_can_scissor_going_up"), On("end", "Idle_Up")
            },
            { "Idle_Up", Loop(1, Raised), On("Down", "Going_Down") },
            {
                "Going_Down", Once(0.9, Cut(0, Raised), Pose(0.2, Raised), Pose(0.9, Folded)).Briskly(),
                SoundAt(0.1f, "level_mouse_broken_can_scissor_going_down"), On("end", "Idle_Down")
            },
            { "Crazy", Loop(0.7, Pose(0, Folded), Pose(0.35, Raised), Pose(0.7, Folded)).Briskly() },
            { "any", On("CrazyScissor", "Crazy") },
        },
        new AnimatorLayer("Cannon")
        {
            { "Idle", On("Shoot", "Fire") },
            { "Fire", Once(0.4, Land("nozzles", 0.3)), SoundAt(0, "level_mouse_can_cannon_shoot"), On("end", "Idle") },
        },
        new AnimatorLayer("Mouse")
        {
            { "Waiting", On("Continue", "Intro") },
            {
                "Intro", Once(0.8, Cut(0, Beaten, Move("mouse", 0, 150)), Lunge(0.3, Beaten, Squash("mouse", 0.2)), Settle(0.8)),
                SoundAt(0.2f, "level_mouse_broken_can_start_up"), On("end", "Idle")
            },
            {
                "Idle", Loop(0.8, Blink("eyes"), Breathe("mouse"), Sway("head tail hat", 5), Sway(Ears, 6), Sway(Arms, 10)),
                On("Continue", "Gloat")
            },
            {
                "Gloat", Once(0.9, Lunge(0.15, Cheering), Hold(0.6), Settle(0.9), Bob("head", 7, times: 4)),
                SoundAt(0, "level_mouse_snarky_voice"), On("end", "Idle")
            },
            { "Die", Loop(0.8, Beaten, Dizzy("head"), Sway("tail arm-2", 12)) },
            { "any", On("Die", "Die") },
        },
        new AnimatorLayer("Flame")
        {
            { "Idle", On("Flame", "Charge") },
            {
                "Charge", Loop(0.3, Pumping, Bob("mouse", 14), Breathe("boiler", 0.07), Shiver("nozzles", 2)),
                On("FlameContinue", "Burn")
            },
            { "Burn", Loop(0.2, Cheering, Shiver("boiler nozzles", 3)), On("FlameContinue", "End") },
            { "End", Once(0.6, Face("blink", "oh"), Land("boiler", 0.15)), On("end", "Idle") },
        },
    };

    /// <summary>It turns about its stem, and so is seen now flat and now from the edge.</summary>
    private static Act Key(int halfTurns) =>
        Play("key", (ref part, beat) => part.Scale.Y *= 0.6f + 0.4f * MathF.Cos(MathF.Tau * halfTurns * beat.Share));
}
