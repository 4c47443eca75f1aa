using System.Numerics;
using static Stage.Clip;

namespace Game;

/// <summary>
/// Gives an actor its object, with all that its kind needs to be seen, to hurt and to be hurt. What comes back is a template, or ready for
/// a scene; the words after it add to it: <c>Cast.Shot(new Bean(), art, script, 16).Pink()</c>. An actor without a drawing gets
/// a bare object from its first <c>At</c> or <c>With</c>.
/// </summary>
public static class Cast
{
    /// <summary>Seconds until a shot that flies on may hurt the same player again.</summary>
    private const float ShotRate = 0.2f;

    private const float PlatformDepth = 20;

    private static readonly AnimatorScript PlainFlight = Shots.Flight("Shot", Loop(0.5, Breathe("all", 0.05)));

    /// <summary>Can be shot, flashes, hurts on touch, and bursts when the fight is won.</summary>
    public static T BossPart<T>(T part, Costume costume, AnimatorScript? script, HitShape shape, LevelBossDeathExploder? bursts = null)
        where T : AbstractLevelEntity => Enemy(part, costume, script, shape).With(bursts ?? new());

    /// <summary>Can be shot, flashes and hurts on touch. Its actor gives it health.</summary>
    public static T Enemy<T>(T enemy, Costume costume, AnimatorScript? script, HitShape shape)
        where T : Component => Hazard(enemy, costume, script, shape).Shootable();

    /// <summary>Hurts on touch; shots pass through it.</summary>
    public static T Hazard<T>(T hazard, Costume costume, AnimatorScript? script, HitShape shape)
        where T : Component =>
        hazard is BasicDamageDealingObject
            ? Figure(hazard, costume, script, shape)
            : Figure(hazard, costume, script, shape).With(new BasicDamageDealingObject());

    /// <summary>Hurts players, and dies of nothing that it touches unless it is told to.</summary>
    /// <param name="script">From <see cref="Shots.Flight"/>, or with its parameters. Without one it throbs, and shrinks away.</param>
    public static T Shot<T>(T shot, Costume costume, AnimatorScript? script, HitShape shape, DiesOn diesOn = DiesOn.Nothing)
        where T : AbstractProjectile => Armed(Figure(shot, costume, script ?? PlainFlight, shape, SpriteLayer.Projectiles), diesOn);

    /// <summary>The same in one of the looks of <see cref="Shots.Make"/>.</summary>
    public static T StockShot<T>(T shot, string look, float size = 1, Color? tint = null, DiesOn diesOn = DiesOn.Nothing)
        where T : AbstractProjectile => Armed(Shots.Make(shot, look, size, tint), diesOn);

    /// <summary>Pink, and harmless unless it is given a <see cref="BasicDamageDealingObject"/>.</summary>
    public static T Switch<T>(T parrySwitch, Costume costume, AnimatorScript? script, HitShape shape)
        where T : ParrySwitch => Figure(parrySwitch, costume, script, shape).Pink();

    /// <summary>Only acts, by the game's clock.</summary>
    public static T Figure<T>(
        T actor, Costume costume, AnimatorScript? script, HitShape shape = default, SpriteLayer layer = SpriteLayer.Enemies)
        where T : Component
    {
        new SceneObject(typeof(T).Name) { actor }.Add(shape.Colliders, costume.On(layer));
        return script is null ? actor : actor.With(new Animator(script), new AnimationHelper());
    }

    /// <summary>A further piece of a target, for <see cref="With"/>: hits on it count for the owner. It does not hurt.</summary>
    public static SceneObject HitBox(Component owner, HitShape shape)
    {
        var box = new SceneObject("Hit box") { new DamageReceiverChild { receiver = owner.Get<DamageReceiver>() } };
        box.Add(shape.Colliders);
        return box;
    }

    /// <summary>A piece that hurts and cannot be hit, for <see cref="With"/>. Below a target it stops shots all the same.</summary>
    public static SceneObject HurtBox(HitShape shape)
    {
        var box = new SceneObject("Hurt box") { new BasicDamageDealingObject() };
        box.Add(shape.Colliders);
        return box;
    }

    /// <summary>A place on an actor where something comes out, for <see cref="With"/>: it moves and turns round with it.</summary>
    public static Transform Spot(float x, float y) => new SceneObject("Spot", x, y).Transform;

    /// <summary>A top to stand on, for <see cref="With"/>: riders travel with the actor.</summary>
    public static SceneObject Platform(float width, float top) => new("Platform", y: top)
    {
        new BoxCollider { Size = new(width, PlatformDepth), Offset = new(0, -PlatformDepth / 2), IsTrigger = true },
        new LevelPlatform(),
    };

    /// <summary>Lets a drawing from <see cref="Prop.On"/> act without an actor.</summary>
    public static SceneObject Acting(SceneObject prop, AnimatorScript script)
    {
        prop.Add([new Animator(script), new AnimationHelper()]);
        return prop;
    }

    /// <summary>It waits, inactive, until somebody brings it on.</summary>
    public static SceneObject Hidden(this SceneObject thing)
    {
        thing.Active = false;
        return thing;
    }

    extension<T>(T actor)
        where T : Component
    {
        /// <summary>A live one from a template; its maker hands it the rest: <c>moth.CopyAt(point).Init(tuning)</c>.</summary>
        public T CopyAt(Vector2 position)
        {
            // A shot may come from its pool.
            if (actor is AbstractProjectile shot)
                return (T)(Component)shot.Create(position);
            var copy = actor.SceneObject.Copy();
            copy.Name = actor.SceneObject.Name;
            copy.Transform.Position2D = position;
            return copy.Get<T>()!;
        }

        public T At(float x, float y)
        {
            ObjectOf(actor).Transform.SetLocalPosition(x, y);
            return actor;
        }

        /// <summary>Its object waits, inactive, until somebody brings it on.</summary>
        public T Hidden()
        {
            ObjectOf(actor).Active = false;
            return actor;
        }

        /// <param name="more">Components join its object; objects, and actors that have one, become its children.</param>
        public T With(params IEnumerable<Mortal> more)
        {
            // One object on its own arrives as the list of its components.
            ObjectOf(actor).Add(more is SceneObject only ? new Mortal[] { only } : more);
            return actor;
        }

        /// <summary>Players' shots hit it and it flashes, with all that it shows so far.</summary>
        public T Shootable()
        {
            var below = actor.GetAllInChildren<Renderer>(inactiveToo: true).FindAll(renderer => renderer != actor.Get<Renderer>());

            // Shots have no body, and a contact needs one. A projectile is created before the receiver changes its tag.
            return actor.With(new DamageReceiver(), new Body { Kinematic = true }, new HitFlash { otherRenderers = [.. below] });
        }

        /// <summary>No shot of either side touches it. Without this, a beam or a switch that hangs on a target would shield it.</summary>
        public T LetsShotsPass()
        {
            actor.GetAllInChildren<Collider>(inactiveToo: true).ForEach(static shape => shape.SceneObject.Layer = (int)Layers.Unshootable);
            return actor;
        }

        /// <summary>Its hits flash in a yellow light: in a white one red paper would pass for pink.</summary>
        public T Lamplit()
        {
            actor.Get<HitFlash>()!.damageColor = new(1, 0.97f, 0.74f);
            return actor;
        }

        /// <summary>It can be parried, and looks it.</summary>
        public T Pink()
        {
            if (actor is AbstractProjectile shot)
                shot.SetParryable(true);
            else if (actor is AbstractLevelEntity entity)
                entity.SetParryable(true);
            else if (actor is ParrySwitch)
                ParryPaint.Show(actor.SceneObject, true);
            else
                Log.Error($"Nobody can parry a {actor.GetType().Name}: it must be a projectile, a level entity or a switch");
            return actor;
        }
    }

    internal static SceneObject ObjectOf(Mortal thing) =>
        thing as SceneObject ?? (thing as Transform)?.SceneObject ?? ((Component)thing).SceneObject
        ?? new SceneObject(thing.GetType().Name) { (Component)thing };

    private static void Add(this SceneObject to, IEnumerable<Mortal> things, Mortal? last = null)
    {
        foreach (var thing in last is null ? things : things.Append(last))
            if (thing is Component { SceneObject: null } component)
                to.Add(component);
            else
                to.Add(ObjectOf(thing));
    }

    private static T Armed<T>(T shot, DiesOn diesOn)
        where T : AbstractProjectile
    {
        shot.SceneObject.Tag = nameof(Tags.EnemyProjectile);
        shot.DamagesType.Player = shot.HurtsOnTouch = true;
        if (shot.DamageRate == 0)
            shot.DamageRate = ShotRate;
        shot.CollisionDeath = new()
        {
            Player = diesOn.HasFlag(DiesOn.Player),
            Ground = diesOn.HasFlag(DiesOn.Ground),
            Walls = diesOn.HasFlag(DiesOn.Walls),
            Ceiling = diesOn.HasFlag(DiesOn.Ceiling),
        };
        return shot;
    }
}

[Flags]
public enum DiesOn
{
    Nothing = 0,
    Player = 1,
    Ground = 2,
    Walls = 4,
    Ceiling = 8,
    Bounds = Ground | Walls | Ceiling,
}

/// <summary>
/// What an actor looks like: the path of its drawing, or an object from <see cref="Prop.On"/> where the drawing needs a place, size or
/// depth of its own.
/// </summary>
public readonly struct Costume(string? drawing, SceneObject? child)
{
    public static implicit operator Costume(string drawing) => new(drawing, null);

    public static implicit operator Costume(SceneObject child) => new(null, child);

    internal Mortal On(SpriteLayer layer) => (Mortal?)child ?? new Puppet(drawing!) { SortingLayer = layer.ToString() };
}

/// <summary>Where an actor can be touched: parts of its drawing ("skin fist"), the radius of a circle, or a collider.</summary>
public readonly struct HitShape(params Collider[] colliders)
{
    /// <summary>Whoever only brushes against a part is not hurt.</summary>
    private const float Forgiving = 0.9f;

    internal Collider[] Colliders => colliders ?? [];

    public static implicit operator HitShape(string parts) =>
        new([.. parts.Split(' ').Select(static part => new PartCollider(part) { IsTrigger = true, Share = Forgiving })]);

    public static implicit operator HitShape(float radius) => new CircleCollider { Radius = radius };

    public static implicit operator HitShape(Collider collider)
    {
        collider.IsTrigger = true;
        return new(collider);
    }
}
