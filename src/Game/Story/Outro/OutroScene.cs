/*
 * Tells the closing story as seven pages, from the beaten Devil to the night sweeping of the
 * theatre. Tell makes one animator state for each page, in the order of the arguments, and every
 * "Continue" leads to the next, until the book is blank after the last. A page's key names its
 * state and is also the localization key of the words printed on it. StoryCast supplies the
 * figures, StorySets the scenery, and Company the crowd that stands round the theatre on two of
 * the pages.
 */
using static Game.StoryCast;
using static Game.StorySets;
using static Stage.Clip;

namespace Game;

public sealed class OutroScene() : StoryScene(Scenes.scene_cutscene_outro)
{
    private const string Folder = "Story/Outro/";

    /// <summary>
    /// Band puts these beside the shared StorySounds. The delays suit the book: its fold (0.18 s)
    /// and leaf (0.24 s) take 0.42 s, so a sound begun with the turn and held back by .4 comes as
    /// the new page starts to rise.
    /// </summary>
    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "firewhoosh", Noise.Whoosh(380, 1, 1).With(Noise.Explosion(80, .8f, .2f).Softer(7), .2f).Softer(2).Late(.4f) },
        {
            "cheering",
            Noise.Mumble("hoo-ray!", 300, .9f, 1).With(Noise.Mumble("ya-hoo!", 420, .8f, 1), .12f)
                .With(Noise.Mumble("bra-voh!", 150, 1, 1), .3f).With(Noise.Mumble("wee-hee!", 520, .7f, 1), .8f)
                .With(Noise.Rattle(2.2f, 24, 1900, 1).Softer(4)).Echo().Late(StorySounds.Risen)
        },
    };

    /// <summary>
    /// The spread and DevilPuppet.Dazed give the base; the later acts tilt the body and head and
    /// let both hands hang lower.
    /// </summary>
    private static readonly Clip Limp = Loop(2.4,
    [
        .. DevilPuppet.Alive, DevilPuppet.Dazed, Squash("body", 0.14), Lean("body", 10), Turn("head", 14), Dizzy("head", 4),
        Turn("hand-back", -32), Move("hand-back", 0, -70), Move("hand-front", 0, -40),
    ]);

    /// <summary>
    /// Pieces go from back to front: piece i is drawn at order 2 * i and what it holds at 2 * i -
    /// 1. On the first page the Devil has order 2 and his key 1, so the key lies behind him but
    /// before the house at 0. Moving a piece in the list changes what covers it.
    /// </summary>
    protected override IEnumerable<SceneObject> Objects() => Tell(
        new OutroCutscene(), Band(Folder + "Music/outro.ogg", Sounds),
        Page("OutroBeaten",
            RivalHouse, Devil(270, Floor, 0.88f, Limp, "key"), Sparks(150, 250), Imp(510, Floor, 0.7f).Mirrored,
            Tolvar(-430, Floor, 0.8f, Cheering), Brimble(-230, Floor, 0.8f, Pointing)),
        Page("OutroTorn",
            RivalHouse, Fire(0, -115, 1.3f), Thing("brazier", 0, Floor, 1.2f), new(Folder + "Art/scraps.svg", 0, 160, 1.1f, Fluttering),
            Brimble(-290, Floor, 0.9f, Offering, "bundle"), Tolvar(290, Floor, 0.9f, Cheering, "contract").Mirrored),
        Page("OutroHomeward",
            Day, Palace(430, -124, 0.45f), Plant("bush", 520, -150), Plant("oak", -480, -150, 1.5f),
            Plant("windmill", -270, -130, 1), Dust(240, Floor),
            Tolvar(150, Floor, 0.85f, Walking).Mirrored, Brimble(-90, Floor, 0.85f, Walking, "key").Mirrored),
        Page("OutroWaiting",
        [
            Day, Playhouse(0, -100, 0.78f, isChained: true),
            .. Company(static tempo => Loop(2.4 * tempo, Squash("all", 0.05), Breathe("all", 0.015), Sway("all", 1))), Hedge,
        ]),
        Page("OutroFree",
            Day, Plant("oak", -480, -150, 1.5f), Playhouse(-90, -190, 1.05f),
            Brimble(-200, -122, 0.66f, Pointing),
            Tolvar(0, -122, 0.66f, Offering, "key"), Zeduv(390, Floor, 1, "happy", "wide")),
        Page("OutroCheers",
        [
            Day, Playhouse(0, -100, 0.78f), Brimble(-66, -48, 0.48f, Cheering), Tolvar(66, -48, 0.48f, Cheering).Mirrored,
            .. Company(static tempo => Loop(0.6 * tempo, Bob("all", 10), Breathe("all", 0.06))), Hedge, Confetti,
        ]),
        Page("OutroEnd",
            Night, Plant("fir", -500, -140).ByNight, Plant("oak", -380, -160, 1.5f).ByNight, Playhouse(0, -190, 1.05f), Dust(-10, -125),
            Brimble(-135, -122, 0.66f, Sweeping, "broom"), Tolvar(135, -122, 0.66f, Sweeping, "broom").Mirrored,
            Zeduv(420, Floor, 0.8f, "blink")));

    /// <summary>All seventeen round the theatre: those who fly, those who are tall, and those who push to the front.</summary>
    /// <param name="mood">No two keep quite the same time.</param>
    private static PopUp[] Company(Func<double, Clip> mood)
    {
        // Listed from back to front, so the fliers at the top are covered by the front row at
        // -180, which also rises last when the page opens.
        return
        [
            One(Levels.FlyingBlimp, -465, 135, 0.7f).Mirrored, One(Levels.Dragon, 455, 120, 0.6f),
            One(Levels.FlyingGenie, -310, 20, 0.6f).Mirrored, One(Levels.FlyingBird, 318, 15, 0.55f),
            One(Levels.Train, -455, -50, 0.64f), One(Levels.Robot, 470, -45, 0.58f),
            One(Levels.Flower, -300, -105, 0.62f).Mirrored, One(Levels.ZavirStagePlay, 300, -105, 0.62f),
            One(Levels.Bee, -490, -175, 0.62f).Mirrored, One(Levels.Clown, 490, -170, 0.62f),
            One(Levels.FlyingMermaid, -365, -180, 0.6f).Mirrored, One(Levels.Pirate, 365, -180, 0.6f),
            One(Levels.Baroness, -235, -180, 0.5f).Mirrored, One(Levels.Mouse, 232, -180, 0.54f),
            One(Levels.Frogs, 118, -180, 0.55f), One(Levels.Veggies, -112, -180, 0.45f), One(Levels.Slime, 8, -180, 0.38f),
        ];

        // The tempo comes from the distance to the middle: the remainder by 70, over 350, adds
        // from 0 to just under 0.2 to 0.9. For x = -465 the remainder is 45 and the tempo about
        // 1.03, so a 2.4 s loop lasts about 2.47 s. Equal distances give equal tempos, as for the
        // two at -300 and 300.
        PopUp One(Levels player, float x, float y, float scale) => Player(player, x, y, scale, mood(0.9 + MathF.Abs(x) % 70 / 350));
    }
}
