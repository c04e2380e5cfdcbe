using System.Buffers.Binary;

namespace Engine;

/// <summary>A loaded sound. Its length is known even without a sound device.</summary>
public sealed class Sound : Asset
{
    Sound(byte[] file, float length) => (File, Length) = (file, length);

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>The compressed data; it is decoded piece by piece during playback.</summary>
    internal byte[] File { get; }

    /// <summary>Finished voices, kept for reuse.</summary>
    internal Stack<Voice> Resting { get; } = [];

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
