/*
 * Adds the clips of the EX shot, one on the ground and one in the air for each row of Aims. The
 * clips drive the weapon and not the other way round: the shot leaves when a clip reaches ExShot,
 * and the weapon is freed at its end.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <content>The big seed: the pod swells, the cheeks too, and out it comes.</content>
internal static partial class PlayerPuppet
{
    // The weapon is ready again when the clip is over.
    private const double ExLength = 0.5, ExShot = 0.17;

    private static void Ex(AnimatorScript script)
    {
        foreach (var (name, pose, degrees, body) in Aims)
            foreach (var isGrounded in new[] { true, false })
            {
                var legs = isGrounded
                    ? Clip.Pose(Move("foot-back", -9), Move("foot-front", 7))
                    : Clip.Pose(Move("foot-back", -8, 12), Move("foot-front", 6, 8), Turn(Feet, -20));
                // At ExShot the kick is 0, so the pod's mouth is right on the muzzle when the seed
                // leaves; before and after it is drawn back by 12 and 20. The exits clear OnParry
                // and OnFire, lest a trigger set during the clip go off after it.
                script.Add($"Ex.{name}_{(isGrounded ? "Ground" : "Air")}",
                    Once(ExLength,
                        WindUp(0.125, body, legs, Full(Gun(pose, degrees, 12)), Squash("body", 0.2), Swap("eyes", "squint"), Swap("mouth", "grit")),
                        Lunge(ExShot, body, legs, Gun(pose, degrees), Stretch("body", 0.14), Swap("eyes", "wide"), Swap("mouth", "shout"), Turn("cap-tip", -30)),
                        Pose(0.3, body, legs, Gun(pose, degrees, 20), Turn("head", 7), Move("cap", 0, 8), Swap("eyes", "blink"), Swap("mouth", "oh"), Turn("cap-tip", 24)),
                        Settle(ExLength, body, legs, Gun(pose, degrees, 6), Swap("mouth", "grin")),
                        During(0, 0.125, Shiver("hand-back", 2))),
                    [
                        At<LevelPlayerWeaponManager>((float)ExShot, weapons => weapons._WeaponFireEx()),
                        AtEnd<LevelPlayerWeaponManager>(weapons => weapons._WeaponEndEx()),
                        .. Ways.Select(way => On($"end, {way.When}", way.State, clears: "OnParry OnFire")),
                    ]);
            }

        // Gun has already put the plain pod in the hand, so the full one must be laid over it.
        static Gesture Full(Gesture gun) => Clip.Pose(gun, Swap("hand-back", "pod-full"), Scale("hand-back", 1.15));
    }
}
