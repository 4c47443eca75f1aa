/*
 * Mixes the two ticket noises under the names that TicketPuppet plays at the start of "Punch" and
 * "Fall"; SlotSelectScene gives them to its AudioManagerComponent.
 */
namespace Game;

internal static class SlotSelectSounds
{
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "ticket_punch",
            Noise.Snap(1500, .9f).With(Noise.Thud(200, .1f, .7f)).With(Noise.Bell(1760, .8f, .6f).Softer(6), .06f).Softer(4)
        },
        { "ticket_cut", Noise.Scrape(2600, .16f, .2f).Then(Noise.Snap(2900, .8f), -.03f).Softer(4) },
    };
}
