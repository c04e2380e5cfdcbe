using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Anything that can be destroyed: scene objects, components and loaded resources. A destroyed object tests as null with <c>==</c>,
/// <c>!=</c> and <c>if (x)</c>.
/// </summary>
public abstract class EngineObject
{
    /// <summary>Whether destruction is complete.</summary>
    protected internal bool Destroyed { get; internal set; }

    /// <summary>Whether destruction has begun. It cannot be undone, but the object still exists for its final callbacks.</summary>
    internal bool IsEnding;

    /// <summary>This object's copy while a tree is being cloned.</summary>
    internal EngineObject? Counterpart;

    public static implicit operator bool([NotNullWhen(true)] EngineObject? x) => x is { Destroyed: false };
    public static bool operator ==(EngineObject? a, EngineObject? b) => ReferenceEquals(a, b) || !a && !b;
    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
