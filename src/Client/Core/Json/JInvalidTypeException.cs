namespace ZorvPlugin.Data.Json;

/// <summary>A value was asked for something that its kind does not have.</summary>
public class JInvalidTypeException : JsonException
{
    public JInvalidTypeException(JToken token, string operation)
        : base($"Try to do {operation}() on {token.Type} token! (name=\"{token.Name}\")") { }

    public JInvalidTypeException(object? value, Type target)
        : base($"Can not cast from {value?.GetType().Name ?? "null"} to {target.Name}!") { }
}
