/*
 * Splits one meter over five packets. The owner forwards each change of the meter to
 * OnSuperChanged, which tells every card its amount and whether it is full; the cards do the
 * moving.
 */
namespace Game;

/// <summary>The super meter: five seed packets that rise as they fill. Each is worth an EX shot, all together a super art.</summary>
public sealed class LevelHUDPlayerSuper : AbstractLevelHUDComponent
{
    private const int Count = 5;
    private const float SPACE = 18;

    public LevelHUDPlayerSuperCard[] cards = [];

    internal static SceneObject Template()
    {
        SceneObject[] packets = [.. Enumerable.Range(0, Count).Select(static i => LevelHUDPlayerSuperCard.Template(i * SPACE))];
        return new("Super", 142, 20)
        {
            new LevelHUDPlayerSuper { cards = [.. packets.Select(static packet => packet.Get<LevelHUDPlayerSuperCard>()!)] },
            packets,
        };
    }

    public override void Init(LevelHUDPlayer hud)
    {
        base.Init(hud);
        foreach (var card in cards)
            card.Init(player.id, player.stats.ExCost);
        OnSuperChanged(player.stats.SuperMeter);
    }

    public void OnSuperChanged(float meter)
    {
        // With a maximum of 50 each share is 10. A meter of 25 gives the cards 25, 15, 5, -5 and
        // -15, which each clamps to its own range; the first two count as full.
        var share = player.stats.SuperMeterMax / Count;
        for (var i = 0; i < cards.Length; i++)
        {
            cards[i].SetAmount(meter - share * i);
            cards[i].SetEx(meter >= share * (i + 1));
            cards[i].SetSuper(meter >= player.stats.SuperMeterMax);
        }
    }
}
