/*
 * Shows a player's health as one animator state for each hero and number of hearts. The static
 * constructor writes the states once for all tickets; OnHealthChanged then picks one by name and
 * starts the flash. Init must run first, since it sets the player, the last known health and the
 * resting place that the flash measures from. The names built in AddStates and in OnHealthChanged
 * have to match.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A ticket that says how many hearts are left. With each one lost it tears a little.</summary>
public sealed class LevelHUDPlayerHealth : AbstractLevelHUDComponent
{
    /// <summary>
    /// States exist for 0 to 9 hearts; a higher number has none, so OnHealthChanged clamps to this.
    /// </summary>
    private const int MostHearts = 9;
    private const float PopTime = 0.3f, PopScale = 2;

    private static readonly AnimatorScript Script = new("Health");

    static LevelHUDPlayerHealth()
    {
        AddStates("brimble");
        AddStates("tolvar");
    }

    private Puppet image = null!;
    private int lastHealth;
    /// <summary>
    /// Where the ticket rests. Flash moves it and always reckons from here, so flashes that follow
    /// each other do not add up.
    /// </summary>
    private Vector3 place;

    internal static SceneObject Template() => new("Health", 74, 46)
    {
        new LevelHUDPlayerHealth(),
        new Puppet("Arena/Hud/Art/health.svg"),
        new Animator(Script),
    };

    public override void Init(LevelHUDPlayer hud)
    {
        base.Init(hud);
        lastHealth = player.stats.Health;
        place = transform.LocalPosition;
        OnHealthChanged(lastHealth);
    }

    public void OnHealthChanged(int health)
    {
        // With a maximum of 3, a health of 5 shows 3 and one of -1 shows 0.
        var shown = Math.Clamp(health, 0, Math.Min(player.stats.HealthMax, MostHearts));
        var hero = player.id == PlayerId.PlayerTwo ? "tolvar" : "brimble";
        // From 3 to 2 plays brimble_Lost_2, which tears a heart and then passes to brimble_Has_2.
        // A gain, or no change, goes straight to Has.
        animator!.Play($"{hero}_{(health < lastHealth ? "Lost" : "Has")}_{shown}");
        if (health != lastHealth)
            TweenValue(0, 1, PopTime, EaseUtils.EaseType.easeOutSine, Flash);
        // Set last, as both comparisons above need the old value.
        lastHealth = health;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        image = Get<Puppet>()!;
    }

    private static void AddStates(string hero)
    {
        for (var hearts = 0; hearts <= MostHearts; hearts++)
        {
            Script.Add($"{hero}_Has_{hearts}", Loop(1, Look(hero, hearts)));
            Script.Add($"{hero}_Lost_{hearts}", Once(0.5, Look(hero, hearts), TearHeart(hearts)), On("end", $"{hero}_Has_{hearts}"));
        }
    }

    private static Act Look(string hero, int hearts)
    {
        var cap = Swap("cap", $"{hero}-cap");
        // Zero is the torn ticket without points or cap, and one has a look of its own with a
        // beating heart; the rest differ only in their points.
        return hearts switch
        {
            0 => Pose(Swap("ticket", "torn"), Swap("heart", "broken"), Hide("points cap")),
            1 => During(0, 1, Swap("ticket", $"{hero}-low"), cap, Swap("points", "points-1"), Play("heart", Throb)),
            _ => During(0, 1, Swap("ticket", hero), cap, Swap("points", $"points-{hearts}")),
        };
    }

    /// <summary>
    /// With none left no new heart can follow, so the ticket recoils instead. Otherwise the heart
    /// cracks for 0.1 seconds and is broken until 0.3.
    /// </summary>
    private static Act TearHeart(int hearts) => hearts == 0 ? Recoil("all", 0, 14) : During(0, 0.5,
        During(0, 0.1, Swap("heart", "cracked")),
        During(0.1, 0.3, Swap("heart", "broken")),
        Play("heart", Renew));

    /// <summary>The halves fall, and the next heart takes their place.</summary>
    private static void Renew(ref Stance heart, Beat beat)
    {
        // 0.6 of the half second is 0.3, just when the broken picture ends. By then the halves
        // have fallen 10.8 and turned 24; after that a whole heart springs up from 0.3 of its
        // size.
        const float gone = 0.6f;
        if (beat.Share <= gone)
        {
            heart.Move.Y -= 30 * beat.Share * beat.Share;
            heart.Turn -= 40 * beat.Share;
        }
        else
            heart.Scale *= EaseUtils.EaseOutBack(0.3f, 1, (beat.Share - gone) / (1 - gone));
    }

    /// <summary>The last one beats for all to see.</summary>
    private static void Throb(ref Stance heart, Beat beat) =>
        heart.Scale *= 1 + 0.14f * MathF.Max(0, beat.Wave(2)) * (1 - beat.Share);

    /// <summary>White and large first. It grows out of its corner of the picture, or the edge would cut it off.</summary>
    private void Flash(float v)
    {
        var scale = float.Lerp(PopScale, 1, v);
        transform.SetScale(scale, scale);
        // Place and size grow by the same factor, which keeps the corner's origin fixed: at v = 0
        // the scale is 2 and (74, 46) becomes (148, 92).
        transform.SetLocalPosition(place.X * scale, place.Y * scale);
        (image.Material, image.Color) = v < 1 ? (Material.Flash, Color.White with { A = 1 - v }) : (Material.Normal, Color.White);
    }
}
