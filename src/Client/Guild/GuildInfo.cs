namespace GameClient;

public class GuildInfo(JObject json)
{
    public string ID = json["ID"].AsString();
    public string Name = json["Name"].OptString();
}
