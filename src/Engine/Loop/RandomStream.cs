namespace Engine;

/// <summary>A source of random numbers. Rules draw from one stream, looks and sounds from another, so that a fight can be repeated.</summary>
public sealed class RandomStream
{
    public RandomStream(ulong seed) => throw new NotImplementedException();

    public static RandomStream Rules => throw new NotImplementedException();
    public static RandomStream Looks => throw new NotImplementedException();

    public void Seed(ulong value) => throw new NotImplementedException();

    /// <summary>The upper end is excluded.</summary>
    public int Range(int from, int to) => throw new NotImplementedException();

    /// <summary>Both ends are included.</summary>
    public float Range(float from, float to) => throw new NotImplementedException();

    /// <summary>0 to 1, both included.</summary>
    public float Value => throw new NotImplementedException();
    public Vector3 InSphere() => throw new NotImplementedException();
}
