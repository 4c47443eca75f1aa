/*
 * Builds the banner that opens a fight: a bell and the word "Ready?" on threads, scissors that cut
 * it down, and a nested "Go!" with an animator of its own. Template puts the objects together, and
 * the two scripts move their parts by name through the small gesture methods at the end. The state
 * "Intro" also calls the LevelIntroAnimation on the banner, first to start the level while the
 * letters are still falling, then to report that the animation is over.
 */
using System.Globalization;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What the banner does that opens a fight.</summary>
internal static class IntroPuppet
{
    private const string Art = "Arena/Flow/Art/ready.svg";
    private const float WordScale = 1.25f;
    /// <summary>
    /// The level starts at 0.46 of 1.06. The script of "Go!" lasts the remaining 0.6, so both end
    /// together if it is brought on at that moment.
    /// </summary>
    private const double FirstCut = 0.08, BetweenCuts = 0.055, StartAt = 0.46, Length = 1.06;

    private static readonly PaperWord ready = new("Ready?", onThreads: true), go = new("Go!", onCards: false);

    // Where they come from, or they would be seen on their way there.
    private static readonly Gesture Aside = Pose(Move("scissors", -900, 92), Scale("scissors", -0.8, 0.8));

    /// <summary>
    /// Only "Ready" moves on by itself, to "Hang". "Wait" and "Hang" loop with no way out in this
    /// script, so "Ready" and "Intro" have to be started from outside it.
    /// </summary>
    private static readonly AnimatorScript Script = new("Intro")
    {
        { "Wait", Loop(1, Hide("all"), Move("all", 0, 900)) },
        {
            "Ready",
            Once(0.8, Aside, Play("bell", Drop), Sway("clapper", 24, 5), ready.InTurn(0.08, 0.05, 0.45, Hang)).Briskly(),
            On("end", "Hang")
        },
        { "Hang", Loop(1.6, Aside, Sway("bell", 2), Sway("clapper", 8), Play(ready.Letters, Swing), Play(ready.Threads, Turn)) },
        {
            "Intro",
            Once(Length,
                During(0, 0.2, Play("bell", Leave)),
                During(0, 0.5, Play("scissors", Run), Play("blade-back", Snip), Play("blade-front", Snap)),
                ready.InTurn(FirstCut, BetweenCuts, 0.5, CutOff)).Briskly(),
            At<Animator>(0.05f, static _ => AudioManager.Play("level_intro_snips")),
            At<LevelIntroAnimation>((float)StartAt, intro => intro.StartLevel()),
            AtEnd<LevelIntroAnimation>(intro => intro.OnAnimComplete())
        },
    };

    /// <summary>
    /// The word's object is scaled by 1.25, so its letters are hoisted by 500 / 1.25 = 400 of their
    /// own units to keep level with the ribbon's 500.
    /// </summary>
    private static readonly AnimatorScript GoScript = new("Go")
    {
        {
            "Go",
            Once(Length - StartAt,
                During(0, 0.25, Pop("ribbon rosette-left rosette-right", 3)),
                Recoil("rosette-left", 0, 50), Recoil("rosette-right", 0, -50),
                go.JumpIn(0, 0.04),
                During(0.36, 0.48, Hoist("ribbon rosette-left rosette-right", 500), Hoist(go.Letters, 500 / WordScale))).Briskly()
        },
    };

    public static LevelIntroAnimation Template()
    {
        // One object in two roles: LevelIntroAnimation gets the reference, and the tree below
        // takes it as a child. It is inactive, so it neither shows nor plays until it is brought
        // on.
        var banner = new SceneObject("Go", -30, 110, scale: 0.6f, active: false)
        {
            new Animator(GoScript),
            new Puppet(Art, only: "ribbon rosette-left rosette-right"),
            new SceneObject("Word", scale: WordScale) { new Puppet(go.Drawing) },
        };
        return new SceneObject("Intro", y: 60)
        {
            new LevelIntroAnimation { banner = banner },
            new Animator(Script),
            new Puppet(Art, only: "bell"),
            new SceneObject("Word") { new Puppet(ready.Drawing) },
            banner,
            new SceneObject("Scissors") { new Puppet(Art, only: "scissors") },
        }.Get<LevelIntroAnimation>()!;
    }

    private static Act Hang(string letter) => Play($"{letter} thread-{letter}", Drop);

    private static Act CutOff(string letter)
    {
        // Letters go by number here, and a name that is no number would throw. Even ones turn by
        // -80 in all, odd ones by 60, so neighbours tumble in opposite directions.
        var turn = int.Parse(letter, CultureInfo.InvariantCulture) % 2 == 0 ? -80 : 60;
        return During(0, double.PositiveInfinity, Play($"thread-{letter}", Leave), Play(letter, (ref card, beat) =>
        {
            // A small hop, then the fall: 13 - 9 = 4 up at a tenth of the way, 65 - 225 = -160 at
            // half, -770 at the end.
            card.Move.Y += 130 * beat.Share - 900 * beat.Share * beat.Share;
            card.Turn += turn * beat.Share;

            // A banner that is hung higher or smaller would leave them in the air.
            if (beat.Share >= 1)
                card.Scale = Vector2.Zero;
        }));
    }

    /// <summary>The thread stretches and pulls back.</summary>
    private static void Drop(ref Stance part, Beat beat)
    {
        // Begins 560 above the part's place and swings through it: at a share of 0.3 it is about
        // 190 too low. The cubed remainder is zero at the end, so the part comes to rest exactly
        // in place.
        var left = 1 - beat.Share;
        part.Move.Y += 560 * left * left * left * MathF.Cos(beat.Share * 11);
    }

    private static void Swing(ref Stance card, Beat beat)
    {
        var angle = AngleOf(beat);
        card.Turn += angle;
        // Moves the card along with the lower end of its thread, by length times angle in radians,
        // which is close enough for angles this small. Turn uses the same AngleOf; if the two
        // differed, card and thread would come apart.
        card.Move.X += PaperWord.ThreadLength * angle * MathF.PI / 180;
    }

    private static void Turn(ref Stance thread, Beat beat) => thread.Turn += AngleOf(beat);

    private static float AngleOf(Beat beat) => 0.6f * beat.Wave(1, beat.Turn);

    /// <summary>
    /// The whole 700 is covered in the first third of the time, and the part then stays up there.
    /// </summary>
    private static void Leave(ref Stance part, Beat beat) => part.Move.Y += 700 * MathF.Min(1, beat.Share * 3);

    private static Act Hoist(string parts, float height) =>
        Play(parts, (ref part, beat) => part.Move.Y += height * beat.Share * beat.Share);

    private static void Run(ref Stance scissors, Beat beat)
    {
        // Scale and height repeat those of Aside, so the scissors keep their size and direction
        // when the cutting starts; X runs from -640 to 760.
        scissors.Scale *= new Vector2(-0.8f, 0.8f);
        scissors.Move += new Vector2(-640 + 1400 * beat.Share, 92);
    }

    /// <summary>
    /// The absolute value keeps the blade on one side of its resting angle. Snap turns the other
    /// blade by the opposite amount, so the two open and close together.
    /// </summary>
    private static void Snip(ref Stance blade, Beat beat) => blade.Turn += 14 * MathF.Abs(beat.Wave(4));

    private static void Snap(ref Stance blade, Beat beat) => blade.Turn -= 14 * MathF.Abs(beat.Wave(4));
}
