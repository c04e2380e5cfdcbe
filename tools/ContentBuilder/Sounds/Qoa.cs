/*
 * Turns 16-bit samples into a QOA file: a header, then frames of up to 5120 samples per channel.
 * Encode keeps one Predictor per channel through the whole file and writes its state at the start
 * of each frame, followed by the slices, with the channels taking turns. Slice codes the samples
 * by trial and hands the state of the best trial on to the channel's next slice, so slices must be
 * coded in order.
 */
using System.Buffers.Binary;

namespace ContentBuilder.Sounds;

/// <summary>
/// Encodes QOA at 3.2 bits per sample. An adaptive filter predicts each sample, and each slice of 20 shares one scale for the
/// residuals.
/// </summary>
static class Qoa
{
    const int SliceLength = 20, SlicesOfFrame = 256;

    /// <summary>
    /// The 16 scales grow from 1 over 7 to 2048.
    /// </summary>
    static readonly int[][] Steps = [.. Enumerable.Range(1, 16).Select(scale => StepsOf((int)Math.Round(Math.Pow(scale, 2.75))))];

    /// <summary>
    /// Scale 1 gives 1, -1, 3, -3, 5, -5, 7, -7. Rounding away from zero matters for the halves: to
    /// even, 2.5 would become 2.
    /// </summary>
    static int[] StepsOf(int scale) =>
        [.. new[] { .75, -.75, 2.5, -2.5, 4.5, -4.5, 7, -7 }.Select(step => (int)Math.Round(step * scale, MidpointRounding.AwayFromZero))];

    /// <summary>The channels' samples are interleaved.</summary>
    public static byte[] Encode(ReadOnlySpan<short> samples, int channels, int rate)
    {
        var length = samples.Length / channels;
        var predictors = Enumerable.Range(0, channels).Select(_ => Predictor.Start).ToArray();
        // Half a byte per sample is reserved; the slices need 0.4, which leaves room for the
        // headers.
        var file = new List<byte>(length * channels / 2) { (byte)'q', (byte)'o', (byte)'a', (byte)'f' };
        Append(file, (uint)length, 4);
        for (var start = 0; start < length; start += SliceLength * SlicesOfFrame)
        {
            var frame = Math.Min(length - start, SliceLength * SlicesOfFrame);
            // Rounds up, so that 45 samples take 3 slices.
            var slices = (frame + SliceLength - 1) / SliceLength;
            Append(file, (uint)channels, 1);
            Append(file, (uint)rate, 3);
            Append(file, (uint)frame, 2);
            // The frame's size in bytes: its header of 8, then for each channel 16 of predictor
            // state and 8 per slice. A full stereo frame has 8 + 2 * (16 + 2048) = 4136.
            Append(file, (uint)(8 + channels * (16 + slices * 8)), 2);
            foreach (var predictor in predictors)
                predictor.Write(file);
            for (var slice = start; slice < start + frame; slice += SliceLength)
                for (var channel = 0; channel < channels; channel++)
                {
                    var end = Math.Min(slice + SliceLength, start + frame);
                    Append(file, Slice(samples[(slice * channels)..(end * channels)], channel, channels, ref predictors[channel]), 8);
                }
        }
        return [.. file];
    }

    /// <summary>Tries every scale and keeps the one that stays closest to the sound.</summary>
    static ulong Slice(ReadOnlySpan<short> samples, int channel, int channels, ref Predictor predictor)
    {
        var (best, least, after) = (0UL, long.MaxValue, predictor);
        for (var scale = 0; scale < 16; scale++)
        {
            // Predictor is a struct, so state is a copy and each scale starts from the same point.
            var (bits, error, state) = ((ulong)scale, 0L, predictor);
            // Stops as soon as this scale can no longer beat the best; its unfinished bits are
            // then not kept.
            for (var i = channel; i < samples.Length && error < least; i += channels)
            {
                var guess = state.Guess;
                var step = Nearest(Steps[scale], samples[i] - guess);
                var heard = Math.Clamp(guess + Steps[scale][step], short.MinValue, short.MaxValue);
                long miss = samples[i] - heard;
                error += miss * miss;
                bits = bits << 3 | (uint)step;
                // Learns from the value that a decoder will hear, not from the true sample, so
                // that both predict alike.
                state.Learn(heard, Steps[scale][step]);
            }
            // Four bits of scale and 20 steps of 3 bits fill 64. A short last slice is shifted up
            // to the same place: with 5 samples per channel, by 45 bits.
            if (error < least)
                (best, least, after) = (bits << 3 * (SliceLength - samples.Length / channels), error, state);
        }
        predictor = after;
        return best;
    }

    static int Nearest(int[] steps, int value)
    {
        // Even steps are positive, odd ones their opposites.
        var size = Math.Abs(value);
        var step = 0;
        // Moves on while the size lies beyond the midpoint to the next step; doubling avoids
        // halves. At scale 1, -4 passes 1, ties between 3 and 5, stays at 3 and returns index 3,
        // which is -3.
        while (step < 6 && size * 2 > Math.Abs(steps[step]) + Math.Abs(steps[step + 2]))
            step += 2;
        return value < 0 ? step + 1 : step;
    }

    static void Append(List<byte> file, ulong value, int bytes)
    {
        Span<byte> all = stackalloc byte[8];
        BinaryPrimitives.WriteUInt64BigEndian(all, value);
        // The low bytes stand last in big-endian order, so the value 1 in 2 bytes becomes 0, 1.
        file.AddRange(all[^bytes..]);
    }

    struct Predictor
    {
        int h0, h1, h2, h3, w0, w1, w2, w3;

        /// <summary>
        /// With 13 fractional bits these weights are -1 and 2, which continues a straight line:
        /// after 100 and 110 the guess is 120.
        /// </summary>
        public static Predictor Start => new() { w2 = -(1 << 13), w3 = 1 << 14 };

        public readonly int Guess => (h0 * w0 + h1 * w1 + h2 * w2 + h3 * w3) >> 13;

        public void Learn(int sample, int rest)
        {
            // Each weight moves by a sixteenth of the residual, in the direction that the sign of
            // its past sample gives.
            var delta = rest >> 4;
            w0 += h0 < 0 ? -delta : delta;
            w1 += h1 < 0 ? -delta : delta;
            w2 += h2 < 0 ? -delta : delta;
            w3 += h3 < 0 ? -delta : delta;
            (h0, h1, h2, h3) = (h1, h2, h3, sample);
        }

        public readonly void Write(List<byte> file)
        {
            foreach (var value in (ReadOnlySpan<int>)[h0, h1, h2, h3, w0, w1, w2, w3])
                Append(file, (ushort)value, 2);
        }
    }
}
