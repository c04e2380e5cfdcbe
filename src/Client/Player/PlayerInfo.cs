using System.Text;

namespace GameClient;

/// <summary>A player's public profile. The local player and the entries of rankings and lists derive from it.</summary>
public class PlayerInfo
{
    public string PlayerID = "";

    /// <summary>The hero whose portrait is the avatar.</summary>
    public HeroData? Role => Client.Hero.GetHeroData(AvatarID);
    public CommonIcon? Avatar;

    /// <summary>The picture of the worn title.</summary>
    public SpriteData? Title;
    public string Nickname = "";
    public PlayerLevel Level;
    public VIPLevel VIPLevel;
    public GuildInfo? Guild;
    public OfficerData? Officer;
    public bool HaveHome;
    public long CreateAt;
    public int TotalBattlePower;

    /// <summary>Whether this is a server-generated player.</summary>
    public bool isRobot;

    public BuffInfo? TitleBuff;
    public ArtifactInfo? Artifact;

    /// <summary>The id of the avatar picture, or -1.</summary>
    public int AvatarID
    {
        get => Avatar?.Content.ID ?? -1;
        set => (Avatar ??= NewAvatar()).Content = Client.Icon[value];
    }

    /// <summary>The id of the frame picture, or -1.</summary>
    public int FrameID
    {
        get => Avatar?.Frame.ID ?? -1;
        set => (Avatar ??= NewAvatar()).Frame = Client.Icon[value];
    }

    static CommonIcon NewAvatar() => new(Client.Icon.NullIcon, Client.Icon.NullIcon);

    /// <summary>No hero of the player rises above it.</summary>
    public int MaxHeroLevel => Math.Max(Level, 10);
    public bool IsMe => PlayerID == Client.Me.PlayerID;
    public bool IsMyFriend => Client.Friend.IsInMyFriendList(PlayerID);
    public bool IsInBlackList => Client.Friend.IsInBlackList(PlayerID);
    public string GetOfficerDesc => Officer == null ? "" : $"（{Officer.ColoredName}）";

    public string GetNickName() => Nickname == "" ? "游客@" + PlayerID : Nickname;

    /// <summary>Returns the text shown above the player's hero in the city.</summary>
    public string GetHeadName()
    {
        var lines = new StringBuilder();
        var tag = Client.Network.NowServer!.Tag.Split('|'); // After its first part, the tag alternates between player ids and their titles.
        for (var i = 1; i + 1 < tag.Length; i += 2)
            if (tag[i] == PlayerID)
            {
                lines.Append(tag[i + 1]).Append('\n');
                break;
            }
        if (Guild?.GetDutyName(PlayerID) is { } duty)
            lines.Append(IsMe ? $"<color=#00FF00><{Guild.Name}></color> <color=#00FF00>{duty}</color>\n" : $"<{Guild.Name}>\n{duty}");
        return lines.Append(GetNickName()).ToString();
    }

    public static PlayerInfo From(JObject json) => From<PlayerInfo>(json);

    public static T From<T>(JToken json) where T : PlayerInfo, new()
    {
        var player = new T();
        player.InitInfo(json.AsObject());
        return player;
    }

    /// <summary>Reads an entry of a list that the server has sent anew. Open screens hold the known records, so the player's own is filled again.</summary>
    public static T From<T>(JToken json, IEnumerable<T> known) where T : PlayerInfo, new()
    {
        var id = json["ID"].AsString();
        var player = known.FirstOrDefault(player => player.PlayerID == id) ?? new();
        player.InitInfo(json.AsObject());
        return player;
    }

    public virtual void InitInfo(JObject json)
    {
        PlayerID = json["ID"].AsString();
        Avatar = NewAvatar();
        AvatarID = json["AvatarID"].GetInt() ?? Client.Player.DefaultAvatar;
        FrameID = json["FrameID"].GetInt() ?? Client.Player.DefaultFrame;
        Wear(Client.Item[json["TitleID"].OptInt(0)]);
        Nickname = json["Nickname"].AsString();
        Level = new(json["Level"].AsInt());
        VIPLevel = new(json["VipLevel"].OptInt(0), json["VipPaidGem"].OptInt(0));
        CreateAt = json["CreateAt"].OptLong(0);
        Guild = json["Guild"] is JObject guild ? new(guild) : null;
        Officer = Client.Officer.GetOfficers.Get(json["OfficerLevel"].OptInt(0));
        TotalBattlePower = json["BattlePower"].OptInt(0);
        isRobot = json["Robot"].OptBool(false);
        HaveHome = json["Home"].OptBool(false);
        Artifact = json["Artifact"] is JObject artifact && Client.Artifact[artifact["ID"].OptInt(0)] != null ? new(artifact, artifact["Index"].OptInt(0)) : null;
    }

    public void InitInfo(string text) => InitInfo(JObject.Parse(text));

    /// <summary>Wears the title of an item; null removes the title.</summary>
    protected void Wear(ItemData? title)
    {
        Title = title?.Icon.Content;
        TitleBuff = title == null ? null : new(title.ItemParam);
    }

    /// <summary>A short form, for scripts.</summary>
    public virtual string ToJsonString()
    {
        var json = new JObject { ["PlayerID"] = PlayerID, ["AvatarID"] = AvatarID, ["Nickname"] = Nickname, ["Level"] = (int)Level };
        if (VIPLevel is { PaidGem: > 0 })
            json["VIP"] = new JObject { ["VipLevel"] = (int)VIPLevel, ["PaidGem"] = VIPLevel.PaidGem };
        if (Guild != null)
            json["Guild"] = new JObject { ["ID"] = Guild.ID, ["Name"] = Guild.Name };
        if (TotalBattlePower > 0)
            json["BattlePower"] = TotalBattlePower;
        return json.ToString();
    }

    /// <summary>Copies the basic profile. The copy shares the guild and the artifact.</summary>
    public PlayerInfo DumpInfo()
    {
        var copy = new PlayerInfo();
        copy.CopyInfo(this);
        return copy;
    }

    public void CopyInfo(PlayerInfo other)
    {
        PlayerID = other.PlayerID;
        Avatar = other.Avatar == null ? null : new(other.Avatar);
        Nickname = other.Nickname;
        Level = new(other.Level);
        VIPLevel = new(other.VIPLevel, other.VIPLevel?.PaidGem ?? 0);
        Guild = other.Guild;
        Artifact = other.Artifact;
    }
}
