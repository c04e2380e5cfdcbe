using Microsoft.AspNetCore.Http;

namespace Server.Web;

/// <summary>The query and form fields of a web request. A missing field reads as empty.</summary>
sealed class Form(HttpContext context, IFormCollection? fields)
{
    public string Text(string name) => fields?[name] is { Count: > 0 } value ? value.ToString() : context.Request.Query[name].ToString();
    public int Int(string name) => int.TryParse(Text(name), out var number) ? number : 0;

    /// <summary>Parses a field as JSON. Returns null if it is not JSON.</summary>
    public JsonNode? Json(string name)
    {
        try
        {
            return JsonNode.Parse(Text(name));
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }
    }

    /// <summary>The rest of the path after the service's name.</summary>
    public string Rest => Uri.UnescapeDataString(context.Request.Path.Value![(context.Request.Path.Value!.IndexOf('/', 1) + 1)..]);

    /// <summary>This server, as the client reaches it.</summary>
    public string Server => $"http://{context.Request.Host}";
    public string Host => context.Request.Host.Host;
    public int Port => context.Request.Host.Port ?? 80;
}
