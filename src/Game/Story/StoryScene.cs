using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A scene in which the book lies open on its table. A page goes by the key of its words.</summary>
public abstract class StoryScene(Scenes scene) : Scene(scene.ToString())
{
    protected const string Art = "Story/Art/";

    /// <summary>Where figures stand, and where the words are printed before them.</summary>
    protected const float Floor = -205, Line = -278;

    private const float LeafSeconds = 0.36f, ArrowX = 552;
    private const int LeafDrawings = 8;

    private static readonly AnimatorScript Leaf = new("Leaf")
    {
        { "Flat", Loop(1, Hide("leaf")) },
        { "Turn", Once(LeafSeconds, [.. Enumerable.Range(0, LeafDrawings).Select(LeafDrawing)]).Briskly(), On("end", "Flat") },
    };

    protected static Cue OpensAt(string page) => At<Cutscene>(0, cutscene => cutscene.book.OpenAt(page));

    protected static Cue TurnsTo(string? page) => At<Cutscene>(0, cutscene => cutscene.book.TurnTo(page));

    /// <summary>Adds states that lead through pages, one for each "Continue". After the last the book is blank.</summary>
    /// <param name="first">The name of the first state, if it is not its page's.</param>
    protected static AnimatorScript InOrder(AnimatorScript script, SceneObject[] pages, string? first = null)
    {
        string[] states = [first ?? pages[0].Name, .. pages.Skip(1).Select(static page => page.Name), $"After {pages[^1].Name}"];
        for (var i = 0; i < pages.Length; i++)
            script.Add(states[i], i == 0 ? OpensAt(pages[i].Name) : TurnsTo(pages[i].Name), On("Continue", states[i + 1]));
        script.Add(states[^1], TurnsTo(null));
        return script;
    }

    /// <param name="pieces">From back to front.</param>
    protected static SceneObject Page(string key, params PopUp[] pieces) => Picture(key, [.. pieces, PopUp.Words(key, 0, Line)]);

    /// <summary>A page without a line of its own.</summary>
    protected static SceneObject Picture(string name, params PopUp[] pieces)
    {
        var page = new SceneObject(name, active: false);
        for (var i = 0; i < pieces.Length; i++)
            page.Add(pieces[i].Build(order: 2 * i));
        return page;
    }

    protected static AudioManagerComponent Band(string tune, params Dictionary<string, Noise>[] sounds) =>
        new([StorySounds.All, .. sounds]) { bgmSources = [new(new Sound(tune))] };

    /// <summary>A story that is read from its first page to its last.</summary>
    protected IEnumerable<SceneObject> Tell(Cutscene cutscene, AudioManagerComponent band, params SceneObject[] pages) =>
        Tell(cutscene, InOrder(new(Name, triggers: "Continue"), pages), band, pages);

    protected static IEnumerable<SceneObject> Tell(
        Cutscene cutscene, AnimatorScript script, AudioManagerComponent band, SceneObject[] pages)
    {
        var leaf = Cast.Acting(Prop.On(SpriteLayer.Foreground, Art + "leaf.svg"), Leaf);
        var book = new SceneObject("Book")
        {
            new SpriteRenderer { Sprite = new(Art + "book.svg"), SortingLayer = nameof(SpriteLayer.Background) },
            leaf,
        };
        book.Add(cutscene.book = new StoryBook { pages = pages, leaf = leaf.Get<Animator>()! });
        foreach (var page in pages)
            book.Add(page);

        yield return new("Camera", z: -10, tag: nameof(Tags.MainCamera))
        {
            new Camera(), new Blur(), new BrimbleCutsceneCamera { Enabled = false, minimalShake = true, noBars = true },
        };
        yield return book;
        if (cutscene is PagedCutscene paged)
            yield return Corners(paged);
        yield return new("Cutscene") { cutscene, new Animator(script), new AnimationHelper(), band };
    }

    /// <summary>Where the page is turned, and where the book is shut.</summary>
    private static SceneObject Corners(PagedCutscene cutscene) => new("Corners", new RectTransform(0, -290))
    {
        new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.Effects) },
        new SceneObject("Arrow", new RectTransform(ArrowX, 0, 68, 56))
        {
            (cutscene.arrow = new(new(Art + "arrow.svg")) { Color = Color.White with { A = 0 } }),
            new Animator(new("Arrow") { { "Beckon", Loop(0.8, Glide.X(static time => ArrowX + 10 * MathF.Sin(time / 0.8f * MathF.PI))) } }),
        },
        new SceneObject("Turn", new RectTransform(518, pivot: Anchor.Right, scale: 0.7f))
        {
            (cutscene.turnHint = new() { Alpha = 0 }), new HorizontalLayoutGroup { FitsContent = true }, Keys(BrimbleButton.Accept),
        },
        (cutscene.skipHint = new("Skip", new RectTransform(-606, -37, pivot: Anchor.BottomLeft, scale: 0.65f), active: false)
        {
            new HorizontalLayoutGroup { FitsContent = true },
            BrimbleGlyph.Hint([Keys(BrimbleButton.Pause)], "StorySkip", PaperWord.Ink),
        }),
    };

    /// <summary>One above the other, as long lines leave no room for two side by side.</summary>
    private static SceneObject Keys(BrimbleButton button) => new("Keys", new RectTransform())
    {
        new VerticalLayoutGroup { Spacing = 4, FitsContent = true }, BrimbleGlyph.ForAll(button),
    };

    /// <summary>Turned about the fold, and leant back as far, so that its inner edge stays in the fold.</summary>
    private static Act LeafDrawing(int drawing)
    {
        var angle = 180f * (drawing + 0.5f) / LeafDrawings;
        var pose = Pose(Turn("leaf", angle), Lean("leaf", -angle), Scale("leaf", 0.95, MathF.Cos(float.DegreesToRadians(angle))));
        return Cut(LeafSeconds * drawing / LeafDrawings, pose);
    }
}
