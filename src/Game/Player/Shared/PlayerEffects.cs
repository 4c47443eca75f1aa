using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Dust, sparks and bursts around the heroes. All face as the player does.</summary>
internal static class PlayerEffects
{
    private const string Dust = "Effects/Art/dust.svg", DustDrawings = "dust-1 dust-2 dust-3 dust-wisp dust-bits";

    /// <summary>Kicked up by every footfall.</summary>
    public static Effect Step() => Effects.Dust(0.45f);

    /// <summary>A puff to either side.</summary>
    public static Effect Landing()
    {
        var landing = Effects.Make(new Effect(), Dust, "dust", DustDrawings, 0.35, 0.7f, motions: Drift("dust", 46, 8, 0.2));
        var other = Prop.On(SpriteLayer.Effects, Dust, scale: 0.7f);
        other.Transform.SetScale(x: -0.7f);
        landing.SceneObject.Add(other);
        return landing;
    }

    /// <summary>Left behind where a dash began.</summary>
    public static Effect Dash() => Effects.Make(
        new Effect(), "Player/OnFoot/Art/dash.svg", "dash", "dash-1 dash-2 dash-3 dash-4", 0.3, 0.9f, motions: Drift("dash", -24, 4, 0.1));

    /// <summary>Sparkles that the pod breathes in.</summary>
    public static Effect Charge()
    {
        const int Stars = 7;
        var charge = Effects.Make(
            new Effect(), "Effects/Art/star.svg", "star", "star-3 star-1 star-3 star-2", 0.22,
            motions: Play("star", static (ref star, beat) =>
            {
                star.Move.X += 110 * (1 - beat.Share);
                star.Scale *= 1.3f * (1 - beat.Share);
            }));
        charge.SceneObject.Add(
            Enumerable.Range(1, Stars - 1)
                .Select(static i => Prop.On(SpriteLayer.Effects, "Effects/Art/star.svg", angle: 360f / Stars * i)));
        return charge;
    }

    /// <summary>What an EX shot leaves at the mouth of the pod.</summary>
    public static Effect Blast() => Effects.Make(
        new Effect(), "Player/Weapons/Art/muzzle.svg", "muzzle", "muzzle-1 muzzle-2 muzzle-3", 0.2, 1.8f,
        motions: Drift("muzzle", 14, 0, 0.4));

    /// <summary>What it throws back past the player.</summary>
    public static Effect Backfire() => Behind(Effects.Make(
        new Effect(), "Effects/Art/smoke.svg", "smoke", "smoke-1 smoke-2 smoke-3 smoke-curl smoke-bits", 0.35, 1.1f,
        motions: Drift("smoke", -60, 0, 0.2)));

    /// <summary>The blow, and the hero's face before it.</summary>
    public static Effect Hit() => Behind(Effects.Hit(1.5f));

    /// <summary>The window of a parry, and the flash that it shows when it has touched something.</summary>
    public static T Parry<T>(T parry, float reach)
        where T : AbstractParryEffect
    {
        (parry.spark, parry.parryAttack) = (Effects.ParrySpark(), Thorns());
        Behind(Effects.Make(
            parry, "Effects/Art/parry.svg", "parry", "parry-1 parry-2 parry-3", 0.3, 1.5f, motions: Drift("parry", 0, 0, 0.3)));
        parry.sprites = parry.transform.Children[0].SceneObject;
        parry.SceneObject.Add(new CircleCollider { Radius = reach, IsTrigger = true });
        return parry;
    }

    /// <summary>Where a parry has struck an enemy, in the colour of the hero's cap.</summary>
    private static ParryAttackSpark Thorns()
    {
        var script = new AnimatorScript("Thorns", bools: "IsBrimble", ints: "Effect Count=1")
        {
            { "A", Prick("orange", "teal"), On("IsBrimble", "Brimble"), AtEnd<Effect>(static spark => spark.OnEffectComplete()) },
            { "Brimble", Prick("teal", "orange"), AtEnd<Effect>(static spark => spark.OnEffectComplete()) },
        };
        return new SceneObject("Thorns")
        {
            new ParryAttackSpark { randomRotation = true },
            new Puppet("Player/OnFoot/Art/thorns.svg") { SortingLayer = nameof(SpriteLayer.Effects) },
            new Animator(script),
            new AnimationHelper { IgnoreGlobal = true },
        }.Get<ParryAttackSpark>()!;

        static Clip Prick(string own, string other) => Once(0.3,
            Hide(other), Show(own), Cut(0, Swap(own, $"{own}-1")), Cut(0.1, Swap(own, $"{own}-2")), Cut(0.2, Swap(own, $"{own}-3")));
    }

    /// <summary>The heroes stay in front of it.</summary>
    public static T Behind<T>(T effect)
        where T : Component
    {
        var look = effect.GetInChildren<Puppet>()!;
        (look.SortingLayer, look.Order) = (nameof(SpriteLayer.Player), -10);
        return effect;
    }
}
