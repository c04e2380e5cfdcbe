namespace GameClient;

/// <summary>A game server that the player may choose.</summary>
public class ServerInfo
{
    const string Untitled = "待冠名";

    /// <summary>The number that players see.</summary>
    public string ID = "";

    /// <summary>The id that the services use; it consists of digits.</summary>
    public string UUID = "";
    public string Name = "";
    public string URL = "";

    /// <summary>Parts with "|" between them; the first one is shown.</summary>
    public string Tag = "";
    public bool HasTag => Tag is not ("" or Untitled);
    public string ShownTag => Tag.Split('|')[0];
    public ServerState State;
    public ServerPlayerInfo? MeInfo;

    /// <summary>The place in the list.</summary>
    public int Index = -1;

    public ServerInfo() { }

    /// <exception cref="JsonException">Something that it needs is missing.</exception>
    public ServerInfo(JObject json)
    {
        ID = json["id"].AsString();
        UUID = json["uuid"].AsString();
        if (!long.TryParse(UUID, out _))
            throw new JsonException($"{UUID} is no id of a server");
        Name = json["name"].AsString();
        Tag = json["tag"].GetString() is { Length: > 0 } tag ? tag : Untitled;
        URL = $"ws://{json["ip"].AsString()}:{json["port"].AsString()}";
        State = json["status"].AsEnum<ServerState>();
        if (json["MeInfo"] is JObject me)
            MeInfo = new(me);
    }
}
