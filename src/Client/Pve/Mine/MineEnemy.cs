namespace GameClient;

/// <summary>The holder of a slot. The team is null until the slot's details are loaded.</summary>
public class MineEnemy : PvpEnemy
{
    public int ServerID;

    public string ServerName => isRobot ? "s1_1区" : $"{PlayerID.Split('_')[0]}_{ServerID}区";

    /// <summary>Returns the player of this game as a holder.</summary>
    public static MineEnemy OfMe(TeamInfo? team)
    {
        var me = new MineEnemy { Team = team };
        me.CopyInfo(Client.Me);
        return me;
    }

    public override void InitInfo(JObject json)
    {
        var profile = json["Player"].GetObject() ?? json;
        base.InitInfo(profile);
        if (profile["GuildID"].GetString() is { } guildID)
            Guild = new(new JObject { ["ID"] = guildID, ["Name"] = profile["GuildName"].GetString() ?? "" });
        ServerID = json["ZoneID"].OptInt(0);
        Officer = Client.Officer.GetOfficers.Get(json["OfficerLevel"].OptInt(-1));
        InitBoosts(json);
    }
}
