using System.Buffers.Binary;

namespace Engine;

/// <summary>A loaded sound. Its length is known even without a sound device.</summary>
public sealed class Sound : Asset
{
    /// <summary>The loudest sample that music has, as a share of the greatest possible one.</summary>
    internal const float MusicPeak = .7f;

    const float PeakStep = 1 / 16f, LongestEffect = 10;

    float[]? peaks;

    Sound(byte[] file, float length) => (File, Length) = (file, length);

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>The compressed data; it is decoded piece by piece during playback.</summary>
    internal byte[] File { get; }

    /// <summary>Finished voices, kept for reuse.</summary>
    internal Stack<Voice> Resting { get; } = [];

    /// <summary>The loudest sample from this second on. Only effects are measured.</summary>
    internal float PeakAfter(float seconds) =>
        Length > LongestEffect ? MusicPeak : (peaks ??= Measure())[Math.Clamp((int)(seconds / PeakStep), 0, peaks.Length - 1)];

    float[] Measure()
    {
        var reader = new SoundReader(File);
        var samples = new short[(int)(reader.Rate * PeakStep) * reader.Channels];
        var found = new float[(int)(Length / PeakStep) + 1];
        foreach (ref var peak in found.AsSpan())
        {
            reader.Read(samples, loops: false);
            peak = Math.Max(samples.Max(), -samples.Min()) / 32768f;
        }
        for (var i = found.Length - 2; i >= 0; i--)
            found[i] = Math.Max(found[i], found[i + 1]);
        return found;
    }

    /// <summary>Returns null if the bytes are not a QOA file.</summary>
    public static Sound? Read(byte[] file)
    {
        // The header is "qoaf" and the sample count; the first frame starts with the channel count and a three-byte sample rate.
        if (file.Length < 16 || !file.AsSpan().StartsWith("qoaf"u8) || file[8] is 0 or > 8)
            return null;
        var samples = BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(4));
        var rate = BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(8)) & 0xFFFFFF;
        return rate == 0 ? null : new(file, samples / (float)rate);
    }
}
