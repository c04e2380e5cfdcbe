/*
 * Mixes the notes of a score into two channels, summing sines from a shared table, adding filtered
 * noise and shaping each note with an attack and a release. Play sizes the buffers, runs Add for
 * each note, lets Room add the reverb and calls Finish last, because its gain depends on the
 * loudest sample of the whole mix. In a loop, what sounds past the end is wrapped round to the
 * start.
 */
namespace ContentBuilder.Sounds;

/// <summary>Renders a score to samples.</summary>
sealed class Synthesiser
{
    public const int Rate = 32000;
    /// <summary>
    /// A power of two, so that &amp; (Waves - 1) wraps an index into the table.
    /// </summary>
    const int Waves = 1 << 14;

    /// <summary>The part of an effect's loudest sample below which it ends, and the samples in which its end fades.</summary>
    const float Inaudible = .0056f, LastFade = .05f * Rate;

    static readonly float[] Sine = [.. Enumerable.Range(0, Waves).Select(i => MathF.Sin(i * MathF.Tau / Waves))];

    readonly float[] left, right;
    readonly bool loops;
    /// <summary>
    /// The state of the noise, which must not be 0 or it would stay 0. Each Synthesiser starts with
    /// the same one, so a score gets the same noise in each build.
    /// </summary>
    uint random = 2463534242;

    Synthesiser(int length, bool loops) => (left, right, this.loops) = (new float[length], new float[length], loops);

    /// <summary>Returns interleaved stereo samples.</summary>
    public static short[] Play(Score score)
    {
        var notes = score.Notes;
        // A loop keeps its exact length. Otherwise the sound that ends last sets it, with .6
        // seconds more for the reverb.
        var end = score.Loops ? score.Length : notes.Max(note => note.Start + Sounding(note)) + (score.Room > 0 ? .6f : 0);
        var player = new Synthesiser((int)(end * Rate), score.Loops);
        foreach (var note in notes)
            player.Add(note);
        Room.Add(player.left, player.right, score.Room, score.Loops);
        return player.Finish(score.Volume);
    }

    static float Sounding(Note note) => note.Instrument.RingsOn ? note.Instrument.Ring : note.Length + note.Instrument.Release;

    void Add(Note note)
    {
        var instrument = note.Instrument;
        // Partials above half the sample rate would alias.
        Partial[] partials = [.. instrument.Partials.Where(partial => partial.Ratio * note.Frequency < .45f * Rate)];
        var gains = partials.Select(partial => partial.Gain).ToArray();
        // High tones fade sooner, as on real strings.
        var fades = partials.Select(partial => MathF.Exp(-partial.Fade * MathF.Sqrt(note.Frequency / 300) / Rate)).ToArray();
        var (noise, noiseFade) = (instrument.Noise, MathF.Exp(-instrument.NoiseFade / Rate));
        var bend = instrument.Bend - 1;
        var bendFade = MathF.Exp(-instrument.BendSpeed / Rate);

        var count = (int)(Sounding(note) * Rate);
        // Where the closing fade starts: .01 seconds before the end if the instrument rings on,
        // else where the note's written length ends.
        var release = instrument.RingsOn ? count - .01f * Rate : note.Length * Rate;
        var attack = 1 / (instrument.Attack * Rate);
        var fall = 1 / (count - release);
        // The squares of both sides add up to the square of the gain, so a note keeps its power
        // wherever it is panned: 0 gives .71 on each side, -1 the left alone.
        var (toLeft, toRight) = (MathF.Sqrt((1 - note.Pan) / 2) * note.Gain, MathF.Sqrt((1 + note.Pan) / 2) * note.Gain);
        var start = (int)(note.Start * Rate);
        var heard = partials.Length;
        double phase = 0;
        float low = 0, band = 0;

        for (var i = 0; i < count; i++)
        {
            var at = start + i;
            if (at >= left.Length)
            {
                if (!loops)
                    break;
                at %= left.Length;
            }

            var swing = instrument.Vibrato * Math.Min(1, i * 3f / Rate) * Sine[(int)(i * (5.2f * Waves / Rate)) & (Waves - 1)];
            var frequency = note.Frequency * (1 + bend + swing);
            bend *= bendFade;
            // Counted in turns and summed sample by sample, because bend and vibrato change the
            // frequency on the way.
            phase += frequency / Rate;

            // Higher tones fade first.
            while (heard > 0 && gains[heard - 1] < .0005f)
                heard--;
            var sound = 0f;
            for (var k = 0; k < heard; k++)
            {
                // The cast through long keeps the low bits of a phase too large for an int, and
                // the mask needs just those.
                sound += gains[k] * Sine[(int)(long)(phase * partials[k].Ratio * Waves) & (Waves - 1)];
                gains[k] *= fades[k];
            }
            if (noise > 0)
            {
                random ^= random << 13;
                random ^= random >> 17;
                random ^= random << 5;
                // Capped because this filter becomes unstable when its step is too large.
                var cut = Math.Min(1.2f, MathF.Tau * frequency * instrument.NoiseRatio / Rate);
                low += cut * band;
                band += cut * (random / 2147483648f - 1 - low - .6f * band);
                sound += noise * band;
                noise *= noiseFade;
            }

            sound *= Math.Min(1, i * attack) * Math.Min(1, (count - i) * fall);
            left[at] += toLeft * sound;
            right[at] += toRight * sound;
        }
    }

    /// <summary>Normalises to the requested volume and soft-clips the peaks.</summary>
    short[] Finish(float volume)
    {
        var loudest = Enumerable.Range(0, left.Length).Max(Loudness);
        // At volume .8 the peak becomes 1, which Soft turns into tanh(1) * 32000, about 24370.
        // Silence gets a gain of 0 instead of a division by zero.
        var gain = loudest > 0 ? 1.25f * volume / loudest : 0;
        var length = left.Length;
        // A loop is neither trimmed nor faded, since its end must meet its start.
        while (!loops && length > 1 && Loudness(length - 1) < Inaudible * loudest)
            length--;
        for (var i = 1; !loops && i < Math.Min(length, LastFade); i++)
        {
            left[length - i] *= i / LastFade;
            right[length - i] *= i / LastFade;
        }
        var samples = new short[length * 2];
        for (var i = 0; i < length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (Soft(left[i] * gain), Soft(right[i] * gain));
        return samples;
    }

    float Loudness(int i) => Math.Max(Math.Abs(left[i]), Math.Abs(right[i]));

    static short Soft(float sample) => (short)(MathF.Tanh(sample) * 32000);
}
