/*
 * Builds and plays the burst shown when a player dies: four explosion pictures in turn while a cap
 * is thrown aside. Template assembles the object with its animation, and Init then places it and
 * picks which cap and shadow are visible. When the clip ends, the script calls OnEffectComplete on
 * the effect.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The burst of a dying player, with a shadow if there is a floor to throw it on.</summary>
public sealed class LevelPlayerDeathEffect : Effect
{
    public Renderer brimble = null!;
    public Renderer tolvar = null!;
    public Renderer shadow = null!;

    public void Init(Vector2 position, PlayerId id, bool playerGrounded = false)
    {
        transform.Position = new(position, 0);
        // The two tests are opposites, so exactly one cap shows, and an id other than PlayerTwo
        // gets the first.
        brimble.SceneObject.Active = id != PlayerId.PlayerTwo;
        tolvar.SceneObject.Active = id == PlayerId.PlayerTwo;
        shadow.SceneObject.Active = playerGrounded;
    }

    public static LevelPlayerDeathEffect Template()
    {
        var script = new AnimatorScript("Death burst", ints: "Effect Count=1")
        {
            {
                "A",
                Once(1.3,
                    Cut(0, Swap("explosion", "explosion-1")),
                    Cut(0.08, Swap("explosion", "explosion-2")),
                    Cut(0.16, Swap("explosion", "explosion-3")),
                    Cut(0.26, Swap("explosion", "explosion-4")),
                    Cut(0.36, Hide("explosion")),
                    Clip.Play("cap", Thrown)),
                AtEnd<Effect>(burst => burst.OnEffectComplete())
            },
        };
        // Made ahead of the tree because each goes both into it and into the script's fields; Init
        // must switch the very objects that are drawn.
        var brimble = Prop.On(SpriteLayer.Effects, "Player/OnFoot/Art/brimble.svg", order: 1, only: "cap");
        var tolvar = Prop.On(SpriteLayer.Effects, "Player/OnFoot/Art/tolvar.svg", order: 1, only: "cap");
        var shadow = new SpriteRenderer
        {
            Sprite = new("Player/Shared/Art/shadow.svg"), SortingLayer = nameof(SpriteLayer.Player), Order = -100,
        };
        return new SceneObject("Death burst")
        {
            new LevelPlayerDeathEffect { brimble = brimble.Get<Renderer>()!, tolvar = tolvar.Get<Renderer>()!, shadow = shadow },
            new Animator(script),
            new AnimationHelper(),
            Prop.On(SpriteLayer.Effects, "Effects/Art/explosion.svg", y: 62, scale: 0.8f),
            brimble,
            tolvar,
            new SceneObject("Shadow") { shadow },
        }.Get<LevelPlayerDeathEffect>()!;
    }

    /// <summary>The hat flies up, turns over and comes to rest on the ground.</summary>
    private static void Thrown(ref Stance hat, Beat beat)
    {
        const float Rise = 420, Fall = 520, Ground = -78, Rest = 0.75f;
        // The flight fills the first three quarters of the clip. Height peaks near 85 at t = 0.4;
        // at t = 1 the curve would give -100, so the floor of -78 holds it from about t = 0.96.
        var t = MathF.Min(beat.Share / Rest, 1);
        hat.Move += new Vector2(-130 * t, MathF.Max(Ground, Rise * t - Fall * t * t));
        hat.Turn += 360 * t;
        // Shrinks from full size at 0.9 through half at 0.95 to nothing at 1, without a jump at
        // the start.
        if (beat.Share > 0.9f)
            hat.Scale *= (1 - beat.Share) * 10;
    }
}
