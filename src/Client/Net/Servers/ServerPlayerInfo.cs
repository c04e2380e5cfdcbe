namespace GameClient;

/// <summary>The player's character on a server.</summary>
public class ServerPlayerInfo(JObject json)
{
    public int AvatarID = json["AvatarID"].AsInt();
    public int Level = json["Level"].AsInt();
    public int VIPLevel = json["VipLevel"].AsInt();
}
