namespace Stage;

/// <summary>A small larynx and mouth for mumbled words.</summary>
internal static class Larynx
{
    // Where the mouth resonates, how loud the throat and the breath are, where the breath hisses, how long it takes.
    private readonly record struct Mouth(float First, float Second, float Third, float Throat, float Breath, float Hiss, float Time)
    {
        /// <summary>The jaw is slower than throat and breath, and stays where it is for a letter that doesn't need it.</summary>
        public Mouth Toward(in Mouth goal, float slow, float quick) => new(
            goal.First > 0 ? First + (goal.First - First) * slow : First,
            goal.First > 0 ? Second + (goal.Second - Second) * slow : Second,
            goal.First > 0 ? Third + (goal.Third - Third) * slow : Third,
            Throat + (goal.Throat - Throat) * quick,
            Breath + (goal.Breath - Breath) * quick,
            goal.Hiss > 0 ? Hiss + (goal.Hiss - Hiss) * quick : Hiss,
            0);
    }

    private static Mouth Shape(char letter) => letter switch
    {
        'a' => new(760, 1180, 2500, 1, 0, 0, 1),
        'e' => new(500, 1850, 2500, 1, 0, 0, 1),
        'i' => new(290, 2250, 3000, .9f, 0, 0, 1),
        'o' => new(500, 880, 2450, 1, 0, 0, 1),
        'u' => new(320, 800, 2300, .9f, 0, 0, 1),
        'y' => new(270, 2200, 2900, .6f, 0, 0, .45f),
        'w' => new(290, 620, 2200, .6f, 0, 0, .5f),
        'l' => new(340, 1300, 2700, .6f, 0, 0, .5f),
        'r' => new(330, 1080, 1500, .6f, 0, 0, .5f),
        'm' => new(240, 950, 2200, .4f, 0, 0, .6f),
        'n' => new(260, 1500, 2500, .4f, 0, 0, .55f),
        'b' => new(200, 700, 2200, .12f, 0, 0, .35f),
        'd' => new(200, 1700, 2600, .12f, 0, 0, .35f),
        'g' => new(200, 1900, 2300, .12f, 0, 0, .35f),
        'p' => new(300, 800, 2300, 0, .5f, 900, .3f),
        't' => new(300, 1700, 2600, 0, .7f, 4200, .3f),
        'k' => new(300, 1800, 2300, 0, .7f, 1900, .35f),
        'h' => new(0, 0, 0, .05f, .45f, 1400, .45f),
        'f' => new(0, 0, 0, 0, .35f, 5200, .5f),
        's' => new(0, 0, 0, 0, .5f, 6300, .6f),
        'z' => new(300, 1700, 2500, .3f, .3f, 5600, .5f),
        _ => new(0, 0, 0, 0, 0, 0, .35f),
    };

    public static void Speak(Take take, string word, float pitch, float length, float temper)
    {
        var mood = word[^1];
        var letters = word.TrimEnd('!', '?');
        // "Uh", "ooh": an h that opens nothing is silent.
        var spoken = letters.Where((letter, i) => letter != 'h' || char.IsLetter(letters.ElementAtOrDefault(i + 1)));
        var mouths = spoken.Select(Shape).ToArray();
        var unit = length / mouths.Sum(mouth => mouth.Time);
        // A small throat is a short one.
        var size = MathF.Pow(pitch / 150, .35f);

        Resonance first = new(), second = new(), third = new(), hiss = new();
        var now = mouths.FirstOrDefault(mouth => mouth.First > 0, new(500, 1500, 2500, 0, 0, 0, 0));
        now = now with { Throat = 0, Breath = 0, Hiss = 1500 };
        var (index, next, phase, lilt, aim, wander) = (-1, 0f, 0f, 1f, 1f, 0f);

        take.Play(0, length + .06f, t =>
        {
            if (t >= next && index < mouths.Length)
            {
                index++;
                next = index < mouths.Length ? next + mouths[index].Time * unit : float.MaxValue;
                if (index < mouths.Length && mouths[index].Time >= 1)
                    aim = take.Near(1, .08f + .14f * temper);
            }
            var goal = index < mouths.Length ? mouths[index] : default;
            const float quick = 1 / (.008f * Noise.Rate), slow = 1 / (.018f * Noise.Rate);
            now = now.Toward(goal, slow, quick);

            lilt += (aim - lilt) * slow * .5f;
            wander += (take.Hiss() * 3 - wander) * .0008f;
            phase += pitch * Tune(mood, t / length) * lilt * (1 + wander * .2f) / Noise.Rate;
            phase -= MathF.Floor(phase);

            var throat = (Glottis(phase) + .04f * take.Hiss()) * now.Throat;
            var voice = 1.4f * first.Band(throat, now.First * size, 5)
                + (.7f + .3f * temper) * second.Band(throat, now.Second * size, 8)
                + .4f * third.Band(throat, now.Third * size, 9)
                + .05f * throat;
            return voice + now.Breath * hiss.Band(take.Hiss(), now.Hiss * size, 1.6f);
        });
    }

    /// <summary>A shout rises and falls, a question rises, the rest sinks.</summary>
    private static float Tune(char mood, float way) => mood switch
    {
        '!' => 1 + .45f * MathF.Sin(MathF.PI * MathF.Min(1, way * 1.15f)) - .15f * way,
        '?' => .92f + .6f * way * way * way,
        _ => 1.06f - .2f * way,
    };

    // The flow of air through the vocal folds, as the lips pass it on: a swell, then a sudden stop.
    private static float Glottis(float phase) => phase switch
    {
        < .4f => .5f * MathF.Sin(MathF.PI * phase / .4f),
        < .58f => -MathF.Sin(MathF.PI / 2 * (phase - .4f) / .18f),
        _ => 0,
    };
}
