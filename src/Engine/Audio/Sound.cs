using System.Buffers.Binary;

namespace Engine;

/// <summary>A sound as loaded; known by its length even without a sound device.</summary>
public sealed class Sound : Asset
{
    Sound(byte[] file, float length) => (File, Length) = (file, length);

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>Compressed as it came; each playing unpacks it anew, a little at a time.</summary>
    internal byte[] File { get; }

    /// <summary>Those of its playings that are over, to be used again.</summary>
    internal Stack<Voice> Resting { get; } = [];

    /// <summary>From the bytes of a QOA file; none when they are none.</summary>
    public static Sound? Read(byte[] file)
    {
        // "qoaf", the number of samples; then the first frame with channels and, in three bytes, samples a second.
        if (file.Length < 16 || !file.AsSpan().StartsWith("qoaf"u8) || file[8] is 0 or > 8)
            return null;
        var samples = BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(4));
        var rate = BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(8)) & 0xFFFFFF;
        return rate == 0 ? null : new(file, samples / (float)rate);
    }
}
