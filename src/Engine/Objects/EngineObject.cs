using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Anything that can be destroyed: scene objects, components, loaded resources. A reference to something destroyed
/// tests as none with <c>==</c>, <c>!=</c> and <c>if (x)</c>.
/// </summary>
public abstract class EngineObject
{
    /// <summary>Set once, when the object has gone for good.</summary>
    protected internal bool Destroyed { get; internal set; }

    /// <summary>Its end has begun: nothing brings it back, though it still exists for the calls that go with it.</summary>
    internal bool IsEnding;

    /// <summary>While a tree is copied: what stands for this one in the copy.</summary>
    internal EngineObject? Counterpart;

    public static implicit operator bool([NotNullWhen(true)] EngineObject? x) => x is { Destroyed: false };
    public static bool operator ==(EngineObject? a, EngineObject? b) => ReferenceEquals(a, b) || !a && !b;
    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
