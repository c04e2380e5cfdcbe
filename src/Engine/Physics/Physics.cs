namespace Engine;

/// <summary>Questions to all colliders. Hits come nearest first; a collider around the start point is not hit.</summary>
public static class Physics
{
    public static bool Cast(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int mask = Layers.All) => throw new NotImplementedException();
    public static bool Any(Ray ray, float length = float.PositiveInfinity, int mask = Layers.All) => Cast(ray, out _, length, mask);
    public static void CastAll(Ray ray, List<RayHit> into, float length = float.PositiveInfinity, int mask = Layers.All) => throw new NotImplementedException();
    public static bool InSphere(Vector3 center, float radius, int mask = Layers.All) => throw new NotImplementedException();
    public static void InSphere(Vector3 center, float radius, List<Collider> into, int mask = Layers.All) => throw new NotImplementedException();

    /// <summary>Whether volumes of two layers report contacts.</summary>
    public static void SetContacts(int layerA, int layerB, bool on) => throw new NotImplementedException();

    /// <summary>One step of contacts.</summary>
    internal static void Step() { }

    internal static void Reset() { }
}
