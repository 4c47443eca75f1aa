/*
 * Moves the wall and the oil it spits, and calls back into their behaviours at set moments. The
 * wall's tower goes from Asleep through Wall_Intro to Wall_Idle, and from any state to Wall_Death
 * and Ruin. Face and shield have layers of their own, so he can attack while the tower idles. No
 * transition here leaves Face_Asleep, enters Face_Death_Loop or changes the shield, so those
 * states must be played by name from code, and their names must stay.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A millstone of an official, under a little roof of his own. He sleeps until there is somebody to turn away.</summary>
internal static class MountainWallPuppet
{
    /// <summary>
    /// Wall_Death ends in this pose and Ruin holds it, so that nothing jumps between them. It must
    /// stand above Script, because static fields are filled in the order of the text.
    /// </summary>
    private static readonly Gesture Ruined =
        Pose(Lean("tower", -5), Turn("roof", -16), Move("roof", 14, -8), Turn("sign", 50), Turn("shield", 24));

    /// <summary>
    /// In Face_Attack the cheeks are held full until 0.5 and the spit is done at 0.6. The puff at
    /// 0.54 and the shot at 0.56 fall between the two, so a change of timing has to move all four.
    /// Attack is answered from Face_Idle alone.
    /// </summary>
    public static readonly AnimatorScript Script = new("Wall", "OnIntro Attack OnDeath")
    {
        { "Asleep", Loop(2.4, Sway("sign", 4), Sway("pennant", 8, times: 2)), On("OnIntro", "Wall_Intro") },
        {
            "Wall_Intro",
            Once(0.7, WindUp(0.15, Squash("tower", 0.06)), Lunge(0.35, Move("roof", 0, 30), Turn("sign", -30)), Settle(0.7)),
            SoundAt(0, "castle_mountain_wall_spawn"),
            At<MountainPlatformingLevelWall>(0.2f, static wall => wall.FaceOn()),
            On("end", "Wall_Idle")
        },
        { "Wall_Idle", Loop(1.7, Sway("sign", 7), Sway("pennant", 10, times: 3), Spin("wheel", 0.5)) },
        {
            "Wall_Death",
            Once(0.5, Lunge(0.2, Move("roof", 0, 50)), Lunge(0.5, Ruined)),
            At<MountainPlatformingLevelWall>(0, static wall => wall.FaceDead()),
            On("end", "Ruin")
        },
        { "Ruin", Loop(0.5, Ruined, Spin("wheel", -1)) },
        { "any", On("OnDeath", "Wall_Death") },
        new AnimatorLayer("Face")
        {
            { "Face_Asleep", Loop(2.4, Swap("eyes", "blink"), Breathe("face", 0.04), Turn("face", 8), Sway("barrier", 2)) },
            { "Face_Idle", Loop(1.2, Sway("face", 3), Sway("barrier", 3), Blink("eyes")), On("Attack", "Face_Attack") },
            {
                "Face_Attack",
                Once(0.9,
                    WindUp(0.35, Swap("mouth", "full"), Swap("eyes", "wide"), Move("face", 12), Turn("face", -14), Scale("face", 1.1)),
                    Hold(0.5),
                    Lunge(0.6, Swap("mouth", "spit"), Swap("eyes", "blink"), Move("face", -12), Turn("barrier", -26)),
                    Settle(0.9)),
                SoundAt(0, "castle_mountain_wall_attack"),
                At<MountainPlatformingLevelWall>(0.54f, static wall => wall.ShootProjectileEffect()),
                At<MountainPlatformingLevelWall>(0.56f, static wall => wall.ShootProjectile()),
                On("end", "Face_Idle")
            },
            { "Face_Death_Loop", Loop(0.6, Swap("eyes", "out"), Swap("mouth", "spit"), Dizzy("face", 7)) },
        },
        new AnimatorLayer("Shield")
        {
            { "Shield_Down", Loop(1, Move("shield", -6, -20), Turn("shield", 12)) },
            { "Shield_Idle", Loop(0.85, Bob("shield", 5)) },
        },
    };

    /// <summary>
    /// Hit lasts 0.12 and returns to Fly, so one drop can bounce many times. Burst has to report
    /// its end, since that call is how the projectile learns that its last animation is over.
    /// </summary>
    public static readonly AnimatorScript Oil = new("Oil", "OnDeath OnHitGround", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Fly", Loop(0.3, Breathe("drop", 0.08)), On("OnHitGround", "Hit") },
        {
            "Hit",
            Once(0.12, Scale("drop", 1.3, 0.6), Move("drop", 0, -9)),
            SoundAt(0, "castle_mountain_wall_oil_bounce"),
            On("end", "Fly")
        },
        { "Burst", Once(0.15, Vanish("drop")), AtEnd<AbstractProjectile>(static drop => drop.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
    };
}
