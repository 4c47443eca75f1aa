/*
 * Adds a ground clip and an air clip of the EX shot for each entry of Aims, named like
 * Ex.name_Ground. The static constructor calls AddEx once, after Script exists, since every clip
 * goes straight into that shared script. Each clip winds up, fires at ExShot, recoils and settles,
 * then LeaveAtEnd picks the next state.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <content>The big seed: the pod swells, the cheeks too, and out it comes.</content>
internal static partial class PlayerPuppet
{
    // When the clip is over, the weapon is ready again.
    private const double ExLength = 0.5, ExShot = 0.17;

    private static void AddEx()
    {
        foreach (var (name, muzzle, degrees, body) in Aims)
        {
            Add("Ground", Pose(body, Move("foot-back", -9), Move("foot-front", 7)));
            Add("Air", Pose(body, Move("foot-back", -8, 12), Move("foot-front", 6, 8), Turn(Feet, -20)));

            // Local, so that it can use the aim of the current turn of the loop; only place and
            // stand differ between the two calls. The lunge and the cue that fires share ExShot,
            // which keeps shot and picture together if the time is changed.
            void Add(string place, Gesture stand) => Script.Add(
                $"Ex.{name}_{place}",
                Once(ExLength,
                    WindUp(0.125,
                        stand, Gun(muzzle, degrees, kick: 12), Swap("hand-back", "pod-full"), Scale("hand-back", 1.15),
                        Squash("body", 0.2), Swap("eyes", "squint"), Swap("mouth", "grit")),
                    Lunge(ExShot,
                        stand, Gun(muzzle, degrees), Stretch("body", 0.14), Turn("cap-tip", -30), Swap("eyes", "wide"),
                        Swap("mouth", "shout")),
                    Pose(0.3,
                        stand, Gun(muzzle, degrees, kick: 20), Turn("head", 7), Move("cap", 0, 8), Turn("cap-tip", 24),
                        Swap("eyes", "blink"), Swap("mouth", "oh")),
                    Settle(ExLength, stand, Gun(muzzle, degrees, kick: 6), Swap("mouth", "grin")),
                    During(0, 0.125, Shiver("hand-back", 2))),
                [
                    At<LevelPlayerWeaponManager>((float)ExShot, weapons => weapons._WeaponFireEx()),
                    AtEnd<LevelPlayerWeaponManager>(weapons => weapons._WeaponEndEx()),
                    .. LeaveAtEnd(),
                ]);
        }
    }
}
