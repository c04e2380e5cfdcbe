namespace ZorvPlugin.Data.Json;

/// <summary>Any error of the JSON values, their reader and their writer.</summary>
public class JsonException(string message) : ApplicationException(message);
