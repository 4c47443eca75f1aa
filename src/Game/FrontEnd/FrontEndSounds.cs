/*
 * Gathers the front end's sounds by name for an AudioManagerComponent. Two are mixed here from
 * simple noises; the others are looked up in LevelSounds.All while this table is built, so their
 * names must exist there.
 */
namespace Game;

/// <summary>The sounds of the title and the menus before a fight.</summary>
internal static class FrontEndSounds
{
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "ui_playerconfirm",
            Noise.Coconut(560)
                .With(Noise.Coconut(750), .07f).With(Noise.Bell(1500, .6f, .6f).Softer(4), .07f).Softer(4)
        },
        { "level_select", Noise.Whoosh(700, .5f, .3f).With(Noise.Thud(120, .2f, .5f), .4f).Softer(5) },
        { "level_menu_select", LevelSounds.All["level_menu_select"] },
        { "level_menu_card_down", LevelSounds.All["level_menu_card_down"] },
        { "player_spawn", LevelSounds.All["player_spawn"] },
    };
}
