using System.Diagnostics.CodeAnalysis;

namespace Engine;

public static class Existence
{
    /// <summary>Whether <paramref name="x"/> is there and not destroyed; for references typed as interface, object or T.</summary>
    public static bool Exists([NotNullWhen(true)] this object? x) => x is not null && x is not EngineObject { Destroyed: true };
}
