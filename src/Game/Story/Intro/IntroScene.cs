/*
 * Builds the cover and the eleven pages through which IntroCutscene leads. Objects opens the
 * cover, lets the script run on by itself to the first page, and leaves the rest to InOrder, which
 * gets the pages in the order in which Pages yields them. That order also decides which sound goes
 * with which page, because IntroCutscene chooses sounds by index. The clips at the top serve the
 * pages that need more than the stock gestures.
 */
using static Game.StoryCast;
using static Game.StorySets;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public sealed class IntroScene() : StoryScene(Scenes.scene_cutscene_intro)
{
    private const string Folder = "Story/Intro/";
    /// <summary>
    /// Cover and Opening together last 4.5 + 1 = 5.5, which must stay below IntroCutscene's
    /// CoverTime of 6, or readers could turn a page that is not yet open.
    /// </summary>
    private const float CoverSeconds = 4.5f;

    /// <summary>
    /// One clip for both things, as acts find their parts by name; the later, lower bob of the four
    /// keeps them out of step.
    /// </summary>
    private static readonly Clip Tumbling = Loop(0.9, Spin("five four"), Bob("five", 110), Bob("four", 80, late: 0.25));

    /// <summary>
    /// The blow falls at 0.42 in a loop of 1.2. Jolted and the bang on IntroLost use the same two
    /// numbers, so change them together. Cross is repeated from pose to pose to keep him angry
    /// throughout.
    /// </summary>
    private static readonly Clip Slamming = Loop(1.2,
    [
        .. DevilPuppet.Alive,
        WindUp(0.3, Lean("body", -7), Move("hand-front", 10, 150), DevilPuppet.Cross),
        Lunge(0.42, Lean("body", 12), Move("hand-front", -20, -50), DevilPuppet.Gape, DevilPuppet.Cross, Move("toast", 0, 40)),
        Hold(0.9), Settle(1.2, DevilPuppet.Cross),
    ]);

    private static readonly Clip Jolted = Loop(1.2, During(0.42, 0.8, Bob("five four", 50), Sway("five four", 6)));

    private static readonly Clip Begging = Loop(1,
    [
        .. Alive, Face("sad", "oh"), Reach("hand-back", 74, 104), Reach("hand-front", 94, 100), Turn("head", 10), Move("body", 0, -16),
        Bob("hand-front hand-back", 10, times: 2),
    ]);

    private static readonly Clip Flying = Loop(0.5,
        [.. Alive, ArmsOut, Face("wide", "shout"), Step("foot-front foot-back", 60, 26), Sway("all", 7), Move("cap", -6, 22)]);

    /// <summary>
    /// Only body and feet are left to see: on IntroHome the two are turned upside down over the
    /// workshop, with their legs in the air.
    /// </summary>
    private static readonly Clip Kicking = Loop(0.6,
        Hide("head hand-front hand-back arm-front arm-back"), Move("foot-front", 22, -34), Move("foot-back", -26, -34),
        Step("foot-front foot-back", 22, 20));

    protected override IEnumerable<SceneObject> Objects()
    {
        // Held in an array, so that the names in the script and the objects in the scene come from
        // one run of Pages.
        SceneObject[] pages = [.. Pages()];
        const float Foot = Floor + 10;
        var cover = Picture("Cover",
            new(Folder + "Art/cover.svg", -22, Foot), Playhouse(0, -100, 0.42f) with { Foot = Foot },
            PopUp.Words("IntroTitle", 0, 215, 62, Color.Hex("#f3c04b")) with { Foot = Foot }, PopUp.Words("IntroOpening", 0, Line),
            Brimble(-290, Floor - 10, 0.8f, Pointing), Tolvar(290, Floor - 10, 0.8f, Standing).Mirrored);
        // Cover and Opening need no trigger: each goes on at its end, the second to the state that
        // InOrder adds under the first page's name.
        var script = new AnimatorScript(Name, triggers: "Continue")
        {
            { "Cover", Once(CoverSeconds), OpensAt(cover.Name), On("end", "Opening") },
            { "Opening", Once(1), TurnsTo(pages[0].Name), Cues.SoundAt(0, "ui_pageturn"), On("end", pages[0].Name) },
        };
        return Tell(new IntroCutscene(), InOrder(script, pages), Band(Folder + "Music/intro.ogg", IntroSounds.All), [cover, .. pages]);
    }

    private static IEnumerable<SceneObject> Pages()
    {
        yield return Page("IntroSweeping",
            Day, Plant("fir", -500, -140), Plant("oak", -380, -160, 1.5f), Plant("oak", 460, -150), Playhouse(0, -190, 1.05f),
            Plant("sunflower", 330, -200), Plant("sunflower", 385, -210, 1), Plant("bush", -470, Floor), Dust(-10, -125),
            Brimble(-135, -122, 0.66f, Sweeping, "broom"), Tolvar(135, -122, 0.66f, Sweeping, "broom").Mirrored);
        // On the night pages a plant or playhouse takes ByNight, while the palace and the figures
        // do not.
        yield return Page("IntroKey",
            Night, Palace(380, -50, 0.55f), Plant("bush", 290, -130, 1.6f).ByNight, Plant("bush", 470, -135, 1.8f).ByNight,
            Playhouse(-380, -150, 0.62f).ByNight, Zeduv(-210, Floor, 1).Mirrored,
            Brimble(70, Floor, 0.8f, Offering, "key").Mirrored, Tolvar(230, Floor, 0.8f, Pointing));
        // What lies on the table has its own position, at a height of about -100, so it must be
        // moved along with the table.
        yield return Page("IntroHost",
            Hall, Zozo(300, Floor + 10, 0.95f, ZozoPuppet.Flattering), Thing("table", -30, Floor), Thing("chips", -90, -98),
            Thing("five", 40, -102, 0.3f), Thing("four", 100, -96, 0.3f),
            Brimble(-460, Floor, 0.75f, Walking), Tolvar(-300, Floor, 0.75f, Pointing));
        yield return Page("IntroDevil",
            Hall, Zozo(460, -150, 0.55f, ZozoPuppet.Flattering), Fire(-40, -180, 1.2f), Fire(280, -180, 1.2f),
            Devil(130, Floor, 0.88f, DevilPuppet.Laughing), Imp(-130, Floor), Imp(340, Floor),
            Brimble(-450, Floor, 0.75f, Aghast), Tolvar(-280, Floor, 0.75f, Aghast));
        // The key changes hands over the pages: Brimble has it on IntroKey, Tolvar stakes it here
        // and the Devil holds it on IntroChains.
        yield return Page("IntroStake",
            Hall, Devil(330, Floor + 10, 0.85f, DevilPuppet.Coaxing), Thing("table", 0, Floor), Thing("chips", 70, -98), Sparks(-110, 40),
            Brimble(-430, Floor, 0.8f, Aghast), Tolvar(-230, Floor, 0.9f, Offering, "key"));
        yield return Page("IntroRoll",
            Backdrop(Folder + "Art/baize.svg"), Thing("five", -130, -150, 1.1f, Tumbling), Thing("four", 140, -150, 1.1f, Tumbling),
            Brimble(-440, Floor, 0.85f, Begging), Tolvar(440, Floor, 0.85f, Aghast).Mirrored);
        yield return Page("IntroLost",
            Backdrop(Folder + "Art/baize.svg"),
            Thing("bang", 30, -50, 1, Loop(1.2, Scale("bang", 0.7), During(0.42, 0.9, Scale("bang", 1.5)))),
            Devil(300, Floor, 0.88f, Slamming), Thing("five", -220, Floor, 0.8f, Jolted), Thing("four", -70, Floor, 0.8f, Jolted),
            Tolvar(-500, Floor + 30, 0.65f, Aghast), Brimble(-390, Floor, 0.7f, Aghast));
        yield return Page("IntroChains",
            Night, Playhouse(-40, -160, 0.95f, isChained: true).ByNight, Imp(-230, 196, 0.8f).Mirrored, Imp(150, 196, 0.8f),
            Devil(370, Floor, 0.74f, DevilPuppet.Laughing, "key"),
            Tolvar(-440, Floor, 0.75f, Begging), Brimble(-270, Floor, 0.75f, Begging));
        yield return Page("IntroBargain",
        [
            RivalHouse, .. Poster(Levels.Slime, -430, 70, 5), .. Poster(Levels.Frogs, -260, 90, -3), .. Poster(Levels.Veggies, -70, 100, 4),
            Fire(500, -190, 0.7f), Devil(300, Floor, 0.86f, DevilPuppet.Coaxing, "contract"), Imp(-20, Floor),
            Tolvar(-400, Floor, 0.72f, Glum), Brimble(-220, Floor, 0.72f, Standing),
        ]);
        yield return Page("IntroKicked",
            Night, Palace(420, -120, 0.5f), Thing("bang", 130, -30, 0.6f, Loop(0.5, Breathe("bang", 0.1))),
            Devil(240, Floor, 0.5f, DevilPuppet.Laughing), Plant("fir", -500, -150).ByNight, Plant("oak", -400, -170, 1).ByNight,
            Thing("stick", -270, -170), Thing("stick", -40, -190, 0.9f), Dust(20, 50), Sparks(-160, 280),
            Brimble(-210, 90, 0.7f, Flying).Mirrored with { Angle = 55 }, Tolvar(10, 30, 0.7f, Flying).Mirrored with { Angle = 35 });
        yield return Page("IntroHome",
            Day, Plant("oak", -450, -150, 1.5f), Plant("fir", 480, -140),
            Brimble(-228, 112, 0.8f, Kicking) with { Angle = 222 }, Tolvar(38, 222, 0.75f, Kicking) with { Angle = 180 },
            new("Map/World1/Art/workshop.svg", -80, -190, 1.45f), Sparks(-270, 190), Zeduv(340, Floor, 0.95f, "huge", "wide"));
    }

    /// <summary>
    /// A tilt around the foot carries a point 52 up sideways by about one unit per degree, hence x
    /// - angle. For the slime, 5 degrees at -430, 70 put the portrait at -435, 122, since 52 times
    /// the sine of 5 degrees is about 4.5.
    /// </summary>
    private static PopUp[] Poster(Levels player, float x, float y, float angle) =>
    [
        Thing("poster", x, y) with { Angle = angle },
        Player(player, x - angle, y + 52, 0.44f) with { Angle = angle },
    ];
}
