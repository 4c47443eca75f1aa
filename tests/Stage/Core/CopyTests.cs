/*
 * Copies object trees and checks field by field what a copy shares, duplicates or resets. Quiver
 * holds the different kinds of content: links into the tree and out of it, an asset, a list of
 * plain objects, and values.
 */
namespace Stage.Tests;

public sealed class CopyTests : WorldTest
{
    [Fact]
    public void CopyPointsIntoItselfAndSharesWhatLiesOutside()
    {
        var other = new SceneObject("Other") { new Diary() }.Get<Diary>()!;
        var sprite = new Ink { Name = "ink" };
        var template = new SceneObject("Puppet", x: 5, tag: "Enemy", layer: 12) { new SceneObject("Hand") { new Diary() } };
        var quiver = new Quiver
        {
            Hand = template.Transform.Children[0].SceneObject.Get<Diary>(),
            Template = other,
            Ink = sprite,
            Arrows = [new() { Length = 3 }],
            Owner = template,
            Cache = 7,
        };
        // The quiver joins its template only here, because Hand and Owner need the tree to exist
        // first.
        template.Add(quiver);

        var copy = template.Copy();
        var twin = copy.Get<Quiver>()!;
        Assert.Equal(("Puppet(Clone)", "Enemy", 12, 5f), (copy.Name, copy.Tag, copy.Layer, copy.Transform.Position.X));
        Assert.Same(copy.Transform.Children[0].SceneObject.Get<Diary>(), twin.Hand);
        Assert.Same(copy, twin.Owner);
        Assert.Same(other, twin.Template);
        Assert.Same(sprite, twin.Ink);
        Assert.NotSame(quiver.Arrows[0], twin.Arrows[0]);
        Assert.Equal(3, twin.Arrows[0].Length);
        Assert.Equal(0, twin.Cache);
        Assert.Equal(4, twin.Speed);
        Assert.False(template.IsLive);
    }

    [Fact]
    public void LiveObjectCopiedInItsOwnCreationTakesPresentValuesAlong()
    {
        var copied = false;
        Quiver? twin = null;
        var first = new Quiver();
        first.Created = quiver =>
        {
            // A copy may carry this same callback, so without the flag it could go on copying
            // itself without end.
            if (copied)
                return;
            copied = true;
            // The field starts at 4, so the twin can have 9 only from the live object.
            quiver.Speed = 9;
            twin = quiver.SceneObject.Copy().Get<Quiver>();
        };
        World.Add(new SceneObject("Live") { first });
        Assert.Equal(9, twin!.Speed);
        Assert.True(twin.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void TheHundredthCopyIsLikeTheFirst()
    {
        var ink = new Ink { Name = "ink" };
        var template = new SceneObject("Quiver") { new Quiver { Ink = ink, Arrows = [new() { Length = 3 }], Cache = 7, Speed = 9 } };
        // A value lost in an earlier copy, or left over from it, would show in a later round.
        for (var i = 0; i < 100; i++)
        {
            var twin = template.Copy().Get<Quiver>()!;
            Assert.Equal((ink, 3, 0, 9), (twin.Ink, twin.Arrows[0].Length, twin.Cache, twin.Speed));
        }
    }

    private sealed class Ink : Asset;

    private sealed class Arrow
    {
        public int Length { get; set; }
    }

    private sealed class Quiver : Component
    {
        public Diary? Hand;
        public Diary? Template;
        public Ink? Ink;
        public List<Arrow> Arrows = [];
        public SceneObject? Owner;
        public Action<Quiver>? Created;

        /// <summary>
        /// Not carried over: a copy of a quiver with 7 starts at 0.
        /// </summary>
        [Fresh]
        public int Cache;

        /// <summary>
        /// Carried over although private: a copy has 4 as long as Speed was not set, and 9 once it
        /// was set to 9.
        /// </summary>
        [Authored]
        private int speed = 4;

        public int Speed
        {
            get => speed;
            set => speed = value;
        }

        protected internal override void WhenCreated() => Created?.Invoke(this);
    }
}
