using BitOperations = System.Numerics.BitOperations;

namespace Engine;

/// <summary>
/// A source of random numbers. Game rules and cosmetic effects use separate streams, so that a fight can be replayed.
/// </summary>
public sealed class RandomStream
{
    ulong state, other;

    public RandomStream(ulong seed) => Seed(seed);

    public static RandomStream Rules { get; } = new((ulong)Random.Shared.NextInt64());
    public static RandomStream Looks { get; } = new((ulong)Random.Shared.NextInt64());

    public void Seed(ulong value)
    {
        state = Mixed(value + 0x9E3779B97F4A7C15);
        other = Mixed(state + 0x9E3779B97F4A7C15);
    }

    /// <summary><paramref name="to"/> is excluded, even if it is the lower bound.</summary>
    public int Range(int from, int to)
    {
        var count = (ulong)Math.Abs((long)to - from);
        var step = (long)(Next() * count >> 32);
        return (int)(from <= to ? from + step : from - step);
    }

    /// <summary>Both ends are included.</summary>
    public float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>0 to 1, both included.</summary>
    public float Value => (Next() >> 8) / (float)0xFFFFFF;

    /// <summary>A point inside the sphere of radius 1.</summary>
    public Vector3 InSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1f, 1), Range(-1f, 1), Range(-1f, 1));
            if (point.LengthSquared <= 1)
                return point;
        }
    }

    /// <summary>32 random bits.</summary>
    ulong Next()
    {
        ulong a = state, b = other;
        var sum = a + b;
        b ^= a;
        state = BitOperations.RotateLeft(a, 24) ^ b ^ b << 16;
        other = BitOperations.RotateLeft(b, 37);
        return sum >> 32;
    }

    static ulong Mixed(ulong z)
    {
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }
}
