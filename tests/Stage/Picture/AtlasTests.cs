/*
 * Checks which pictures keep a place in the atlas as scenes follow each other. Enter is the heart
 * of it: it loads a scene that only names pictures, lets the loading finish, draws once and
 * releases what is unused. The tests then look at slots, weak references or the log. The atlas,
 * the world and the scenes are shared state, so Dispose resets the world and fits the atlas to the
 * usual height again.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Stage.Tests;

public sealed class AtlasTests : IDisposable
{
    private const int Lines = 180;

    private readonly Studio studio = new();
    private readonly SKSurface screen = SKSurface.Create(new SKImageInfo(320, Lines));

    public AtlasTests()
    {
        Atlas.Fit(Lines);
        foreach (var (name, size) in new[] { ("wood", 300), ("cave", 300), ("hero", 20) })
            studio.File($"{name}.svg", $"""<svg viewBox="0 0 {size} {size}"><rect width="{size}" height="{size}"/></svg>""");
    }

    public void Dispose()
    {
        World.Reset();
        Atlas.Fit(Lines);
        screen.Dispose();
        studio.Dispose();
    }

    [Fact]
    public void SceneKeepsWhatItHasNotShownYetAndNothingOfTheOneBefore()
    {
        var (wood, hero) = (default(Sprite), default(Sprite));
        Enter(() => (wood, hero) = (new("wood.svg"), new("hero.svg")));
        // Taken now, because hero has another page after the next scene.
        var firstPage = hero!.Slot!.Page;

        var cave = default(Sprite);
        Enter(() =>
        {
            (cave, _) = (new Sprite("cave.svg"), new Sprite("hero.svg"));

            // The old scene plays on while the new one is built.
            studio.Batch.Draw(wood!, Matrix3x2.Identity, Color.White);
            studio.Batch.Flush();
        });

        // Drawing wood during the change didn't save it, as the new scene doesn't name it. Hero
        // keeps a slot because another sprite of the same file was named, and has moved to the new
        // scene's page.
        Assert.Null(wood!.Slot);
        Assert.NotSame(firstPage, cave!.Slot!.Page);
        Assert.Same(cave.Slot.Page, hero.Slot!.Page);
    }

    [Fact]
    public void ResourcesStayThoughNoSceneNamesThem()
    {
        Resources.Add("Test/Hero", () => new Sprite("hero.svg"));
        // Loaded before any Enter, so no scene names it. Two scenes then pass, each with a release
        // at its end.
        var hero = Resources.Load<Sprite>("Test/Hero")!;

        Enter(() => _ = new Sprite("wood.svg"));
        Enter(() => _ = new Sprite("cave.svg"));

        Assert.NotNull(hero.Slot);
    }

    [Theory]
    [InlineData(15)]
    [InlineData(19)]
    [InlineData(24.5f)]
    [InlineData(33)]
    [InlineData(46)]
    public void StockedLettersAreThereForAnyLaterText(float size)
    {
        Enter(Font.Standard.Stock);
        Enter(() => _ = new Sprite("wood.svg"));
        Enter(() => _ = new Sprite("cave.svg"));
        // Made only after two scenes without text, so the slots must come from the stocking.
        var text = new Text("“Quick, Zozo: 7 jewels!”", size) { Font = new("Interface/Fonts/Fraunces-SemiBold.ttf") };
        World.Add(new SceneObject("Late") { text });

        Assert.All(text.Characters.ToArray().Where(letter => letter.IsVisible), letter => Assert.NotNull(letter.Picture!.Slot));
    }

    [Fact]
    public void DrawingIsKnownWhileItsPicturesAreKeptAndNoLonger()
    {
        Enter(() => _ = (new Puppet("wood.svg"), new Sprite("wood.svg")));
        // Weak references don't keep their targets alive, so they show whether anything else still
        // does.
        var (drawing, cutout) = Watch("wood.svg");

        Enter(() => _ = new Sprite("wood.svg"));
        GC.Collect();
        Assert.True(cutout.IsAlive);

        Enter(() => { });
        GC.Collect();
        Assert.False(drawing.IsAlive);
    }

    [Theory]
    [InlineData(Lines, 9000, 1)]
    [InlineData(2160, 2100, 1)]
    [InlineData(2160, 2000, 0)]
    public void PictureTooLargeToBeSharpIsNamedIfAnybodySeesIt(int lines, int width, int warnings)
    {
        Atlas.Fit(lines);
        studio.File("long.svg", $"""<svg viewBox="0 0 {width} 10"><rect width="{width}" height="10"/></svg>""");

        Enter(() => _ = (new Sprite("long.svg"), new Sprite("wood.svg")));

        Assert.Equal(warnings, studio.Lines.Count);
        // This also passes for an empty list; the count above is what checks the row without a
        // warning.
        Assert.All(studio.Lines, static line => Assert.Contains("long is blurred", line));
    }

    /// <summary>
    /// Not inlined, so that no strong reference lingers in the caller's frame and keeps the objects
    /// from being collected.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (WeakReference Drawing, WeakReference Cutout) Watch(string path) => (new(Drawing.Load(path)), new(Cutout.Load(path)));

    private void Enter(Action name)
    {
        // The count grows with every scene added, which gives each one a new title.
        var scene = new Naming($"Scene {Scene.Names.Count()}", name);
        Scene.Add(scene);
        Scene.Load(scene.Name);
        World.Advance();
        // Drawing and releasing must wait until the work in the background is done.
        SpinWait.SpinUntil(() => Background.IsIdle);
        View.Draw(screen);
        Atlas.ReleaseUnused();
    }

    private sealed class Naming(string title, Action name) : Scene(title)
    {
        /// <summary>
        /// Not an iterator, so name runs at the call itself and not when the result is walked
        /// through. The pictures are named but no object shows them.
        /// </summary>
        protected internal override IEnumerable<SceneObject> Objects()
        {
            name();
            return [];
        }
    }
}
