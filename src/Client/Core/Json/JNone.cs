namespace ZorvPlugin.Data.Json;

/// <summary>The result of looking up a missing member; <see cref="JToken.Name"/> tells what was asked for.</summary>
public sealed class JNone : JToken
{
    public JNone(string? name = null) : base(JType.None) => Name = name;

    public override void Write(JsonWriter writer) => writer.Write((string?)null);
    public override string ToString() => "null";
    public override bool Equals(object? other) => other is JNone;
    public override int GetHashCode() => 0;
}
