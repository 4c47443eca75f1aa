using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the pigeons act: a is the left one, b the right, and each has a mind of her own.</summary>
internal static class FlyingBirdNursesPuppet
{
    public static readonly AnimatorScript Script = new("Nurses", bools: "ANurseATK BNurseATK Die")
    {
        { "Carry", Loop(0.5, Sway("wing-a wing-b", 28, times: 2), Sway("tail-a tail-b", 6), Bob("nurse-a nurse-b", 5)) },
        Nurse("a", "ANurseATK", 1, static nurses => nurses.ShootLeft()),
        Nurse("b", "BNurseATK", -1, static nurses => nurses.ShootRight()),
    };

    /// <param name="side">1 for the one who looks to the right.</param>
    private static AnimatorLayer Nurse(string who, string asked, int side, Action<FlyingBirdLevelNurses> shoot)
    {
        var (head, breast, jaw, dose) = ($"head-{who}", $"breast-{who}", $"jaw-{who}", $"dose-{who}");
        return new(head)
        {
            { "Nod", Loop(0.5, Swing(head, 5)), On("Die", "Dismay"), On(asked, "Throw") },
            {
                "Throw",
                Once(0.9,
                    WindUp(0.5, Turn(head, 75 * side), Move(head, 0, -14), Scale(breast, 1.18), Show(dose)),
                    Lunge(0.58, Turn(head, 85 * side), Move(head, 0, 20), Turn(jaw, -35 * side)),
                    Settle(0.9)),
                SoundAt(0, "nurse_attack"), At(0.58f, shoot), On("Die", "Dismay"), On("end", "Nod")
            },
            { "Dismay", Loop(0.4, Turn(head, 25 * side), Turn(jaw, -35 * side), Sway(head, 14)) },
        };
    }
}
