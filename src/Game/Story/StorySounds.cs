namespace Game;

/// <summary>The book's own sounds. What belongs to a picture waits until that has risen.</summary>
internal static class StorySounds
{
    public const float Risen = .7f;

    /// <summary>The Devil's nose rolls out twice, as he laughs.</summary>
    public static readonly Noise Toots =
        Noise.Kazoo(370, .3f, 440, .7f).With(Noise.Kazoo(370, .35f, 470, .9f), .6f).With(Noise.Rattle(.9f, 14, 3800).Softer(12)).Softer(9);

    private static readonly Noise Tick = Noise.WoodBlock(1050, .3f).Softer(9);

    private static readonly Noise Leaf = Noise.Rattle(.16f, 1, 5200, .2f).Softer(6)
        .With(Noise.Whoosh(1700, .34f, .3f), .14f).With(Noise.Snap(1300, .2f).Softer(6), .5f).With(Noise.Pop(480, .3f).Softer(5), .62f)
        .Softer(7);

    public static readonly Dictionary<string, Noise> All = new()
    {
        { "ui_confirm", Tick },
        { "ui_pageturn", Leaf },
        { "ui_confirm_generic", Tick.With(Leaf).Softer(7) },
        { "level_menu_select", LevelSounds.All["level_menu_select"] },
        { "devil_laugh", Noise.Mumble("nyah hah hah hah haah!", 150, 1.5f, 1).With(Toots, .1f).Echo(.13f, 3, 10).Late(Risen) },
    };
}
