/*
 * Adds reverb to two channels in place. Four feedback delays side by side build the echoes, two
 * more delays in a row thicken their sum, and a share of the result is mixed onto the dry sound.
 */
namespace ContentBuilder.Sounds;

/// <summary>A reverb whose echoes grow denser and duller.</summary>
static class Room
{
    static readonly int[] Echoes = [1123, 1277, 1399, 1511], Thickeners = [241, 83];

    public static void Add(float[] left, float[] right, float share, bool loops)
    {
        if (share <= 0)
            return;
        Add(left, share, loops, 0);
        // The delay lines of the right channel are 23 samples longer, so its echoes differ from
        // the left ones and the room sounds wide.
        Add(right, share, loops, 23);
    }

    static void Add(float[] sound, float share, bool loops, int wider)
    {
        var wet = new float[sound.Length];
        foreach (var echo in Echoes)
        {
            var (line, dull) = (new float[echo + wider], 0f);
            // A loop is processed twice, so that its tail carries over into its start.
            for (var pass = loops ? 0 : 1; pass < 2; pass++)
                for (var i = 0; i < sound.Length; i++)
                {
                    var at = (i + pass * sound.Length) % line.Length;
                    var back = line[at];
                    dull += .65f * (back - dull);
                    // What is fed back passes a low-pass and shrinks to .84 each round, so echoes
                    // lose their high tones first and die away.
                    line[at] = sound[i] + .84f * dull;
                    if (pass == 1)
                        wet[i] += back;
                }
        }
        foreach (var thickener in Thickeners)
        {
            var line = new float[thickener + wider];
            for (var pass = loops ? 0 : 1; pass < 2; pass++)
                for (var i = 0; i < wet.Length; i++)
                {
                    var at = (i + pass * wet.Length) % line.Length;
                    var back = line[at];
                    var into = wet[i] + .5f * back;
                    line[at] = into;
                    // The first pass of a loop must leave wet as it is, because the second pass
                    // reads it again as input.
                    if (pass == 1)
                        wet[i] = back - .5f * into;
                }
        }
        for (var i = 0; i < sound.Length; i++)
            sound[i] += share * .3f * wet[i];
    }
}
