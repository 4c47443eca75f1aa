/*
 * Lets the title sign drop on its ropes, swing and rattle. Title puts the cards into an object
 * that lies far above them, and Hang moves and turns that object, while Wobble and Sway turn the
 * single cards. The script leads from Away through Fall to Hang, and from there to Cheer.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What is let down on strings: first who presents, then what.</summary>
internal static class TitleSign
{
    /// <summary>
    /// Landing is the second of the fall at which both the sound and the rattling start.
    /// </summary>
    private const float Ropes = 360, Height = 420, Landing = 0.45f;

    /// <summary>
    /// Part names divided by spaces; the space that ends the first half keeps "ampersand" a name of
    /// its own.
    /// </summary>
    private const string Cards =
        "card-brimble-1 card-brimble-2 card-brimble-3 card-brimble-4 card-brimble-5 card-brimble-6 card-brimble-7 " +
        "ampersand card-tolvar-1 card-tolvar-2 card-tolvar-3 card-tolvar-4 card-tolvar-5 card-tolvar-6";

    /// <summary>
    /// Fall brings the sign from 420 to 0 within 1.1 seconds; Min holds it there for the rest of
    /// the bar.
    /// </summary>
    private static readonly AnimatorScript Letters = new("Title", triggers: "Enter Cheer")
    {
        { "Away", Loop(1, Hang(static _ => Height)), On("Enter", "Fall") },
        {
            "Fall",
            Once(TitleHeroes.Bar,
                Hang(static time => Height * (1 - EaseUtils.EaseOutBounce(0, 1, Math.Min(1, time / 1.1f)))),
                During(Landing, TitleHeroes.Bar, Wobble(9))),
            At<Animator>(Landing, static _ => AudioManager.Play("title_lands")),
            On("end", "Hang")
        },
        {
            "Hang",
            Loop(TitleHeroes.Show,
                Hang(static time => 0, swing: 1),
                Sway(Cards, 1.2, times: 5),
                During(TitleHeroes.Bump, TitleHeroes.Bump + 1, Wobble(7))),
            On("Cheer", "Cheer")
        },
        { "Cheer", Once(1.5, Hang(static _ => 0), Wobble(10)) },
    };

    /// <summary>
    /// The offsets of 360 and -360 cancel out, so the cards stay in place but turn about a point
    /// 360 above them.
    /// </summary>
    public static SceneObject Title() => new("Letters", y: Ropes)
    {
        new Animator(Letters),
        new SceneObject("Cards", y: -Ropes) { new Puppet("FrontEnd/Title/Art/title.svg") },
    };

    /// <summary>Hangs so much higher than it belongs, and swings by so many degrees.</summary>
    private static Act Hang(Func<float, float> above, float swing = 0) => Act.On<Transform>((sign, time) =>
    {
        sign.SetLocalPosition(y: Ropes + above(time));
        // Three full swings fit into one Show, so the angle is 0 at both ends and the loop has no
        // jolt.
        sign.SetLocalEulerAngles(z: swing * MathF.Sin(time * MathF.Tau * 3 / (float)TitleHeroes.Show));
    });

    /// <summary>All cards rattle on their pins, and calm down.</summary>
    private static Act Wobble(double degrees) => Play(Cards, (ref card, beat) =>
        card.Turn += (float)degrees * (1 - beat.Share) * (1 - beat.Share) * beat.Wave(4, beat.Turn * 3));
}
