/*
 * Builds the pages, sounds and animator script that DevilCutscene plays. Objects puts them
 * together with Tell, then adds the hand that picks an answer and a dark sheet for the fade.
 * Meeting draws the same four pages for a first visit and a rematch, and Script gives each a state
 * of the same name; both visits share the last page, DevilEnd. DevilCutscene drives all this by
 * state names, triggers and a layer number, so these must be changed on both sides together.
 */
using static Game.StoryCast;
using static Game.StorySets;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public sealed class DevilOfferScene() : StoryScene(Scenes.scene_cutscene_devil)
{
    private const string Folder = "Story/Devil/";
    private const string End = "DevilEnd";
    private const float AnswerX = 280, PointerGap = 236, FadeSeconds = 1;

    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "ui_toggle", Noise.Coconut(680, .3f).Softer(8) },
        { "sfx_hell_fire", Noise.Crackle(3, 1).Softer(9) },
    };

    /// <summary>
    /// Left and Right are entered from any state by the triggers that Steer sets, and fall back to
    /// Point after 0.25, so the hand goes on swinging between moves.
    /// </summary>
    private static readonly AnimatorScript Pointer = new("Pointer", triggers: "MoveLeft MoveRight")
    {
        { "Point", Loop(0.8, Swing("all", 5)) },
        { "Left", Once(0.25, Recoil("all", -22, 10)), On("end", "Point") },
        { "Right", Once(0.25, Recoil("all", 22, -10)), On("end", "Point") },
        { "any", On("MoveLeft", "Left"), On("MoveRight", "Right") },
    };

    /// <summary>
    /// Blinking has a layer of its own, so that the Blink trigger from blink_cr shuts the eyes for
    /// 0.2 without restarting the Gloat loop.
    /// </summary>
    private static readonly AnimatorScript Gloating = new("Devil", triggers: "Blink")
    {
        { "Gloat", Loop(2, [.. DevilPuppet.Alive, Sway("head", 2), Bob("hand-front", 16, times: 2)]) },
        new AnimatorLayer("Eyes")
        {
            { "Open", On("Blink", "Shut") },
            { "Shut", Once(0.2, Swap("eyes", "blink")), On("end", "Open") },
        },
    };

    private static readonly Clip Dangling = Loop(2,
    [
        .. Alive, Face("sad", "frown"), Reach("hand-back", -100, 160), Reach("hand-front", 104, 150), Bob("all", 18, times: 2),
        Bob("hand-front", 26, times: 2), Step("foot-front foot-back", 16, 14, times: 2), Turn("head", -8),
    ]);

    protected override IEnumerable<SceneObject> Objects()
    {
        // This one animator is both the field on which blink_cr sets Blink and the animator of the
        // puppet on the last page.
        var cutscene = new DevilCutscene { devil = new(Gloating) };
        var band = Band(Folder + "Music/offer.ogg", Sounds);
        band.bgmPlaylist = [new("joined", new Sound("Story/Music/forever.ogg")) { activatedManually = true }];
        SceneObject[] things = [.. Tell(cutscene, Script(), band, [.. Pages(cutscene.devil)]), Selector(cutscene)];
        // Comes after Tell, since the cutscene must sit in an object before its SceneObject can
        // take a child.
        cutscene.SceneObject.Add(Dark());
        return things;
    }

    private static IEnumerable<SceneObject> Pages(Animator devil) =>
    [
        .. Meeting(DevilCutscene.FirstVisit, "key", "bundle", "bundle"),
        .. Meeting(DevilCutscene.Rematch, key: null, brought: null, signed: "contract"),
        Page(End,
            RivalHouse, Playhouse(-220, -190, 1.05f) with { Tint = Color.Hex("#c98f8f") }, Fire(470, -190, 1),
            Strung(Tolvar(-330, -110, 0.56f, Dangling), 106, 173), Strung(Brimble(-120, -110, 0.56f, Dangling), 120, 125),
            new(DevilPuppet.Drawing, 300, Floor, 0.88f) { Animator = devil }, Imp(-520, Floor).Mirrored, Imp(60, Floor, 0.8f)),
    ];

    /// <summary>
    /// The arguments are what is held: key by the Devil in the offer, brought by Brimble, signed by
    /// the Devil once they have joined. Null stands for nothing held, as in a rematch, where only
    /// the contract is seen.
    /// </summary>
    private static IEnumerable<SceneObject> Meeting(string visit, string? key, string? brought, string signed)
    {
        yield return Page($"{visit}Offer",
            RivalHouse, Fire(490, -190, 0.8f), Devil(250, Floor, 0.88f, DevilPuppet.Coaxing, key), Imp(-40, Floor),
            Tolvar(-440, Floor, 0.78f, Standing), Brimble(-270, Floor, 0.78f, Offering, brought));
        yield return Picture($"{visit}Choice",
            RivalHouse, Devil(60, Floor + 20, 0.84f, DevilPuppet.Coaxing), Imp(480, Floor + 10), Imp(350, Floor + 10, 0.8f),
            Tolvar(-470, Floor, 0.72f, Defiant), Brimble(-300, Floor, 0.72f, Offering, brought),
            new(Folder + "Art/answer.svg", -AnswerX, Line), PopUp.Words($"{visit}Refuse", -AnswerX, Line, 30),
            new(Folder + "Art/answer.svg", AnswerX, Line), PopUp.Words($"{visit}Join", AnswerX, Line, 30));
        yield return Page($"{visit}Refused",
            RivalHouse, Fire(-30, -160, 1.1f), Fire(420, -160, 1.4f), Fire(200, -150, 1.9f), Devil(240, Floor, 0.88f, DevilPuppet.Raging),
            Tolvar(-440, Floor, 0.8f, Defiant), Brimble(-250, Floor, 0.8f, Defiant));
        yield return Page($"{visit}Joined",
            RivalHouse, Devil(270, Floor, 0.86f, DevilPuppet.Laughing, signed), Imp(-20, Floor), Imp(510, Floor, 0.8f),
            Tolvar(-430, Floor, 0.78f, Aghast).Horned(), Brimble(-220, Floor, 0.78f, Aghast).Horned());
    }

    private static PopUp Strung(PopUp hero, float handX, float handY) =>
        hero.Horned().With("hand-front", Thing("string", handX, handY, 0.9f)).With("body", Thing("string", 0, 130));

    private AnimatorScript Script()
    {
        // Closed has no trigger out of it: main_cr leaves it with Play, for DevilOffer or
        // RematchOffer. Lights must remain the first extra layer, as DevilCutscene waits for
        // Fade_Out on layer 1.
        var script = new AnimatorScript(Name, triggers: "Continue refusedDevil joinedDevil fadeOut fadeIn")
        {
            { "Closed", Loop(1) },
            { End, OpensAt(End) },
            new AnimatorLayer("Lights")
            {
                { "Up", On("fadeOut", "Fade_Out") },
                { "Fade_Out", Once(FadeSeconds, Darkness(static time => time / FadeSeconds)), On("end", "Black") },
                { "Black", Loop(1, Darkness(static _ => 1)), On("fadeIn", "Fade_In") },
                { "Fade_In", Once(FadeSeconds, Darkness(static time => 1 - time / FadeSeconds)) },
            },
        };
        foreach (var visit in new[] { DevilCutscene.FirstVisit, DevilCutscene.Rematch })
        {
            var (choice, refused, joined) = ($"{visit}Choice", $"{visit}Refused", $"{visit}Joined");
            script.Add($"{visit}Offer", OpensAt($"{visit}Offer"), On("Continue", choice));
            script.Add(choice, TurnsTo(choice), Cues.SoundAt(0, "ui_pageturn"), On("refusedDevil", refused), On("joinedDevil", joined));
            // No Continue leads on from here, since refuse_devil_cr loads the level while this
            // page is open.
            script.Add(refused, TurnsTo(refused), Cues.SoundAt(0, "ui_pageturn"));
            script.Add(joined, TurnsTo(joined), Cues.SoundAt(0, "ui_pageturn"), On("Continue", End));
        }
        return script;
    }

    /// <summary>
    /// The clamp covers a time past FadeSeconds: at 0.25 the way out gives 0.25 and the way in
    /// 0.75, at 1.1 they give 1 and 0.
    /// </summary>
    private static Act Darkness(Func<float, float> alpha) =>
        Act.On<SpriteRenderer>("Dark", (dark, time) => dark.Color = Color.Black with { A = Math.Clamp(alpha(time), 0, 1) });

    /// <summary>
    /// One white pixel, scaled to twice WIDTH and tinted black, on the UI layer. It starts clear,
    /// and its name is the one that Darkness looks up.
    /// </summary>
    private static SceneObject Dark() => new("Dark", scale: 2 * BrimbleStatics.WIDTH)
    {
        new SpriteRenderer
        {
            Sprite = new("Dark", 1, 1, [Color.White]), Color = Color.Black with { A = 0 }, SortingLayer = nameof(SpriteLayer.UI),
        },
    };

    private static SceneObject Selector(DevilCutscene cutscene)
    {
        var hand = Prop.On(SpriteLayer.Effects, "FrontEnd/Art/pointer.svg");
        // The hand stands 236 left of each answer: -280 - 236 = -516 for Refuse and 280 - 236 = 44
        // for Join. Refuse must come first in options, since index 0 refuses.
        SceneObject refuse = new("Refuse", -AnswerX - PointerGap, Line), join = new("Join", AnswerX - PointerGap, Line);
        cutscene.optionSelector = new()
        {
            options = [refuse.Transform, join.Transform], cursor = hand.Transform, cursorImage = hand.Get<Puppet>()!, cutscene = cutscene,
        };
        return new("Answers") { cutscene.optionSelector, new Animator(Pointer), refuse, join, hand };
    }
}
