/*
 * Turns the compressed bytes of a sound into interleaved 16-bit samples on demand. Read copies
 * from a buffer that holds one decoded frame and calls DecodeFrame when it is used up. Each frame
 * brings its own predictor state, so going back to the first frame needs only the three counters
 * reset. An instance keeps its place between calls.
 */
using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// Decodes a QOA file frame by frame. A frame holds up to 256 slices of 20 samples per channel; each sample is predicted from the
/// previous four and corrected by one of eight residuals.
/// </summary>
sealed class SoundReader(byte[] file)
{
    const int SliceLength = 20, SlicesOfFrame = 256, FirstFrame = 8;
    static readonly int[] steps = MakeSteps();

    /// <summary>
    /// Sized for the largest frame that DecodeFrame accepts, with the channels interleaved.
    /// </summary>
    readonly short[] frame = new short[SliceLength * SlicesOfFrame * file[FirstFrame]];
    int position = FirstFrame, read, decoded;

    public int Channels { get; } = file[FirstFrame];
    /// <summary>
    /// The four bytes hold the channel count and then the rate, so the mask drops the count.
    /// </summary>
    public int Rate { get; } = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(FirstFrame)) & 0xFFFFFF;

    /// <summary>
    /// Equal read and decoded counters mark the buffer as empty, which makes the next Read decode.
    /// </summary>
    public void Rewind() => (position, read, decoded) = (FirstFrame, 0, 0);

    /// <summary>Fills the span. After the end it loops or writes silence.</summary>
    public void Read(Span<short> samples, bool loops)
    {
        while (samples.Length > 0)
        {
            if (read == decoded && !DecodeFrame())
            {
                // A position still at the first frame means that not even this one could be
                // decoded; looping would then never end.
                if (!loops || position == FirstFrame)
                {
                    samples.Clear();
                    return;
                }
                position = FirstFrame;
                continue;
            }
            var count = Math.Min(samples.Length, decoded - read);
            frame.AsSpan(read, count).CopyTo(samples);
            read += count;
            samples = samples[count..];
        }
    }

    /// <summary>Returns false at the end of the file or at damaged data.</summary>
    bool DecodeFrame()
    {
        var data = file.AsSpan(position);
        if (data.Length < 8 || data[0] != Channels)
            return false;
        int length = BinaryPrimitives.ReadUInt16BigEndian(data[4..]), size = BinaryPrimitives.ReadUInt16BigEndian(data[6..]);
        // Rounds up, so 21 samples take 2 slices.
        var slices = (length + SliceLength - 1) / SliceLength;
        // The frame needs 8 header bytes, 16 bytes of predictor state per channel and 8 bytes per
        // slice and channel; checking this first keeps the reads below within the data.
        if (length == 0 || slices > SlicesOfFrame || size < 8 + Channels * (16 + slices * 8) || size > data.Length)
            return false;

        for (var channel = 0; channel < Channels; channel++)
        {
            var state = data[(8 + channel * 16)..];
            var memory = new Memory(state, state[8..]);
            for (var slice = 0; slice < slices; slice++)
            {
                // Slices alternate between channels: in stereo, the second channel's first slice
                // starts at 8 + 32 + 8 = 48.
                var bits = BinaryPrimitives.ReadUInt64BigEndian(data[(8 + Channels * 16 + (slice * Channels + channel) * 8)..]);
                var scale = (int)(bits >> 60) * 8;
                var end = Math.Min((slice + 1) * SliceLength, length);
                // The top four bits chose the row of steps; each shift brings the next three-bit
                // index to bits 57 to 59. The last slice may end early.
                for (var i = slice * SliceLength; i < end; i++, bits <<= 3)
                    frame[i * Channels + channel] = memory.Next(steps[scale + (int)(bits >> 57 & 7)]);
            }
        }
        position += size;
        read = 0;
        decoded = length * Channels;
        return true;
    }

    static int[] MakeSteps()
    {
        ReadOnlySpan<double> parts = [.75, 2.5, 4.5, 7];
        var steps = new int[16 * 8];
        for (var i = 0; i < steps.Length; i++)
        {
            // Halves round away from zero: the first row is 1, -1, 3, -3, 5, -5, 7, -7, where 2.5
            // gives 3 rather than 2.
            var step = (int)Math.Round(Math.Round(Math.Pow(i / 8 + 1, 2.75)) * parts[i % 8 / 2], MidpointRounding.AwayFromZero);
            steps[i] = i % 2 == 0 ? step : -step;
        }
        return steps;
    }

    /// <summary>The predictor state of a channel: its last four samples and their weights.</summary>
    struct Memory(ReadOnlySpan<byte> samples, ReadOnlySpan<byte> weights)
    {
        int a = Short(samples, 0), b = Short(samples, 1), c = Short(samples, 2), d = Short(samples, 3);
        int forA = Short(weights, 0), forB = Short(weights, 1), forC = Short(weights, 2), forD = Short(weights, 3);

        public short Next(int step)
        {
            // The shift applies to the whole weighted sum, before the step is added.
            var sample = Math.Clamp((a * forA + b * forB + c * forC + d * forD >> 13) + step, short.MinValue, short.MaxValue);
            var lesson = step >> 4;
            // Weights grow where the old sample and the step agree in sign, so they must be
            // adjusted before the samples move along.
            forA += a < 0 ? -lesson : lesson;
            forB += b < 0 ? -lesson : lesson;
            forC += c < 0 ? -lesson : lesson;
            forD += d < 0 ? -lesson : lesson;
            (a, b, c, d) = (b, c, d, sample);
            return (short)sample;
        }

        static int Short(ReadOnlySpan<byte> from, int index) => BinaryPrimitives.ReadInt16BigEndian(from[(index * 2)..]);
    }
}
