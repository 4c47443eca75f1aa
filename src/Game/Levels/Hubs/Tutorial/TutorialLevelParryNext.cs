/*
 * Makes a closed ring of lanterns and passes the pink from one to the next with each parry. Ring
 * builds and links them and ties them to a lesson; WhenCreated lights the first, and
 * OnParryPostPause moves the light on. The switch and its picture change together in SetPink.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>One of a ring of lanterns, of which one is pink. A parry pays as in a fight, and hands the pink on.</summary>
public sealed class TutorialLevelParryNext : ParrySwitch
{
    /// <summary>
    /// The Pink flag drives the states. A lantern goes through Lit before Pink, and through Slapped
    /// on its way back to Plain.
    /// </summary>
    private static readonly AnimatorScript Acting = new("Lantern", bools: "Pink")
    {
        { "Plain", Loop(3, Sway("string", 0.6), Sway("lantern", 3)), On("Pink", "Lit") },
        { "Lit", Once(0.3, Swap("lantern", "pink"), Pop("lantern")), On("end", "Pink") },
        {
            "Pink",
            Loop(1, Swap("lantern", "pink"), Breathe("lantern", 0.05), Sway("lantern", 4)),
            On("!Pink", "Slapped")
        },
        { "Slapped", Once(0.6, Land("lantern", 0.5), Recoil("string", 0, 3)), On("end", "Plain") },
    };

    public TutorialLevelParryNext nextSphere = null!;
    public bool startAsParry;

    public static TutorialLevelParryNext[] Ring(TutorialLesson lesson, params Vector2[] places)
    {
        var spark = Effects.ParrySpark();
        var ring = Array.ConvertAll(places, place => Cast
            .Figure(new TutorialLevelParryNext { parrySpark = spark }, TutorialSlate.Behind("lantern.svg"), Acting, 48)
            .At(place.X, place.Y));
        // The remainder closes the ring: of three, 0 leads to 1, 1 to 2, and 2 back to 0. Only the
        // first starts pink.
        for (var i = 0; i < ring.Length; i++)
        {
            (ring[i].nextSphere, ring[i].startAsParry) = (ring[(i + 1) % ring.Length], i == 0);
            ring[i].OnActivate += lesson.Score;
        }
        // One parry for each lantern passes the lesson. Later ones push the count below zero,
        // where Score does nothing more.
        lesson.times = ring.Length;
        return ring;
    }

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        nextSphere.SetPink(true);
        SetPink(false);
        player.stats.OnParry();
        base.OnParryPostPause(player);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Reads what Ring has set, so the ring must be linked before this runs.
        SetPink(startAsParry);
    }

    private void SetPink(bool isPink)
    {
        // Set both here and nowhere else, or a lantern could look pink and not answer a parry.
        SwitchedOn = isPink;
        animator!.SetBool("Pink", isPink);
    }
}
