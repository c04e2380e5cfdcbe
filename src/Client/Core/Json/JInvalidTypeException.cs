namespace ZorvPlugin.Data.Json;

/// <summary>Thrown when a JSON value is read as a type that it does not have.</summary>
public class JInvalidTypeException : JsonException
{
    public JInvalidTypeException(JToken token, string operation)
        : base($"Try to do {operation}() on {token.Type} token! (name=\"{token.Name}\")") { }

    public JInvalidTypeException(object? value, Type target)
        : base($"Can not cast from {value?.GetType().Name ?? "null"} to {target.Name}!") { }
}
