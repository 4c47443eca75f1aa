/*
 * Builds and places the burst shown where a player dies: an explosion, a hat that is thrown off
 * and a shadow. Template puts the parts together with one clip that swaps the explosion's
 * pictures, moves the hat through Thrown and reports the end of the effect. Init then moves the
 * burst to the player and decides which parts are seen.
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

    /// <summary>
    /// PlayerTwo gets the tolvar hat and any other id the brimble one, so exactly one hat is seen.
    /// </summary>
    public void Init(Vector2 position, PlayerId id, bool playerGrounded)
    {
        transform.Position = new(position, 0);
        brimble.SceneObject.Active = id != PlayerId.PlayerTwo;
        tolvar.SceneObject.Active = id == PlayerId.PlayerTwo;
        shadow.SceneObject.Active = playerGrounded;
    }

    /// <summary>In the air.</summary>
    public void Init(Vector2 position)
    {
        transform.Position = new(position, 0);
        shadow.SceneObject.Active = false;
    }

    public static LevelPlayerDeathEffect Template()
    {
        var script = new AnimatorScript("Death burst", ints: "Effect Count=1")
        {
            {
                "A",
                Once(0.9,
                    Cut(0, Swap("explosion", "explosion-1")), Cut(0.08, Swap("explosion", "explosion-2")), Cut(0.16, Swap("explosion", "explosion-3")),
                    Cut(0.26, Swap("explosion", "explosion-4")), Cut(0.36, Hide("explosion")),
                    Clip.Play("cap", Thrown)),
                AtEnd<Effect>(burst => burst.OnEffectComplete())
            },
        };
        var (brimble, tolvar) = (Hat("brimble"), Hat("tolvar"));
        // The order of -100 lies far below the 1 and -1 that the players use on the same layer, so
        // the shadow stays behind them.
        var shadow = new SceneObject("Shadow") { new SpriteRenderer { Sprite = new("Player/shadow.svg"), SortingLayer = nameof(SpriteLayer.Player), Order = -100 } };
        var burst = new LevelPlayerDeathEffect { brimble = brimble.Get<Renderer>()!, tolvar = tolvar.Get<Renderer>()!, shadow = shadow.Get<Renderer>()! };
        _ = new SceneObject("Death burst")
        {
            burst,
            new Animator(script),
            new AnimationHelper(),
            new SceneObject("Explosion", y: 62, scale: 0.8f) { new Puppet("Effects/explosion.svg") { SortingLayer = nameof(SpriteLayer.Effects) } },
            brimble,
            tolvar,
            shadow,
        };
        return burst;

        // Both hats keep a part of the same name, cap, which is what lets the single clip throw
        // either of them.
        static SceneObject Hat(string hero) => new(hero) { new Puppet($"Player/{hero}.svg", only: "cap") { SortingLayer = nameof(SpriteLayer.Effects), Order = 1 } };
    }

    /// <summary>The hat flies up, turns over and falls to the ground.</summary>
    private static void Thrown(ref Stance hat, Beat beat)
    {
        // The height is 330t - 420t². It peaks near t = 0.39 at about 65, is back at 0 near t =
        // 0.79 and reaches -78 near t = 0.98. There Max holds it, as the curve would end at -90.
        const float Rise = 330, Fall = 420;
        var t = beat.Share;
        hat.Move += new Vector2(-50 * t, MathF.Max(-78, Rise * t - Fall * t * t));
        hat.Turn += 400 * t;
    }
}
