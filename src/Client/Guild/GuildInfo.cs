/*
 * Holds a guild's data and members, and looks up what its level brings. Init fills it from the
 * server's object and can run again on the same record; ReadMember and AddMember take in members,
 * and RemoveMember drops them. A summary has no entries in Members while CurrentMembers carries
 * the server's number, so the count is a field of its own that these methods keep in step.
 */
namespace GameClient;

/// <summary>A guild: the player's own with all its members, or the summary of another one.</summary>
public partial class GuildInfo
{
    public const string DefaultInvition = "诚挚邀请各位强者加入我们的帮会，我们要成为最强帮会！";

    public string ID = "";
    public string Name = "";
    public string Notice = "";

    /// <summary>The text that officers post to the world channel.</summary>
    public string Invition = "";
    public GuildLevel Level = new(1, 0);
    public readonly CommonIcon Icon = new(null!, null!);
    public GuildJoinPolicy JoinPolicy;
    public int RequireLevel;
    public int CurrentMembers;
    public readonly Dictionary<string, GuildPlayer> Members = [];
    public readonly List<GuildRequestJoin> RequsetList = [];
    public int Ranking;
    public bool AlreadyRequestJoin;

    public GuildInfo() { }
    /// <summary>
    /// Init is virtual, so in a derived class it runs before that class's constructor body.
    /// </summary>
    public GuildInfo(JObject json) => Init(json);

    /// <summary>A level beyond the table counts as the last one.</summary>
    public GuildLevelData LevelData => RowOf(Level);
    /// <summary>
    /// At the top level this is the same row as LevelData.
    /// </summary>
    public GuildLevelData NextLevelData => RowOf(Level + 1);
    public int MembersLimit => LevelData.MemberLimit;

    /// <summary>-1 without an icon.</summary>
    public int IconID
    {
        get => Icon.Content?.ID ?? -1;
        set => Icon.Content = Client.Icon[value];
    }

    public int FrameID
    {
        get => Icon.Frame?.ID ?? -1;
        set => Icon.Frame = Client.Icon[value];
    }

    /// <summary>
    /// Compares IDs, so a separate record of the same guild counts too.
    /// </summary>
    public bool IsMyGuild => Client.Me.Guild?.ID == ID;
    public GuildPlayer? MyPlayer => IsMyGuild ? GetMember(Client.Me.PlayerID) : null;

    public GuildDuty MyDuty
    {
        get => MyPlayer?.Duty ?? GuildDuty.None;
        // Does nothing when the player is not found among this record's members.
        set => MyPlayer?.Duty = value;
    }

    /// <summary>The player is an elder or higher here.</summary>
    public bool IsOfficer => MyDuty >= GuildDuty.Elder;

    /// <summary>
    /// Like TodayDevoteTimes, it is kept with the client's daily values and not in this object, so
    /// each GuildInfo reads the same flag.
    /// </summary>
    public bool TodayGetGuildReward
    {
        get => Client.System.DailyValue["GetGuildReward"].OptBool(false);
        set => Client.System.DailyValue["GetGuildReward"] = value;
    }

    public int TodayDevoteTimes
    {
        get => Client.System.DailyValue["Guild_Devoted"].OptInt(0);
        set => Client.System.DailyValue["Guild_Devoted"] = value;
    }

    /// <summary>
    /// With a table that ends at 10, level 11 gets row 10; a level missing anywhere else also gets
    /// the last row.
    /// </summary>
    static GuildLevelData RowOf(int level) => Client.Guild.Levels.GetValueOrDefault(level) ?? Client.Guild.Levels.Values[^1];

    /// <summary>Also refreshes a record in place; the icon and the members stay when the object has none.</summary>
    public virtual void Init(JObject json)
    {
        ID = json["ID"].AsString();
        Name = json["Name"].OptString();
        Notice = json["Notice"].OptString();
        // Only a null gives way to the default text.
        Invition = json["Invition"].OptString(null) ?? DefaultInvition;
        Level = new(json["Level"].OptInt(1), json["Exp"].OptInt(0));
        Client.Me.InitGuild();
        if (json["IconID"].GetInt() is { } icon)
        {
            IconID = icon;
            // The frame is not read from the object; an icon brings the default one with it.
            FrameID = Client.System.GetMiscValue<int>("DefaultFrame");
        }
        // Without a policy the guild counts as closed.
        JoinPolicy = json["JoinPolicy"].OptEnum(GuildJoinPolicy.RefuceAll);
        RequireLevel = json["RequireLevel"].OptInt(0);
        CurrentMembers = json["CurrentMembers"].OptInt(0);
        AlreadyRequestJoin = json["Apply"].OptBool(false);
        if (json["Members"] is JObject members)
        {
            // Copied first, since the clear would leave no old records to pass to ReadMember.
            var known = Members.Values.ToList();
            Members.Clear();
            foreach (var member in members)
                ReadMember(member, known);
            // AddMember has counted up from the number read above: with 20 there and 20 members it
            // stands at 40 by now. The size of Members replaces that.
            CurrentMembers = Members.Count;
        }
        Ranking = json["Ranking"].OptInt(0);
    }

    /// <summary>Adds the member that the server has sent.</summary>
    internal GuildPlayer ReadMember(JToken json) => ReadMember(json, Members.Values);

    GuildPlayer ReadMember(JToken json, IEnumerable<GuildPlayer> known)
    {
        var member = PlayerInfo.From(json, known);
        member.Guild = this;
        AddMember(member);
        return member;
    }

    public GuildPlayer? GetMember(string playerID) => Members.GetValueOrDefault(playerID);

    /// <summary>Empty for somebody who is no member.</summary>
    public string GetDutyName(string playerID) => TitleOf(GetMember(playerID)?.Duty ?? GuildDuty.None);

    /// <summary>
    /// The empty text lets callers choose their own fallback, as GetGuildDutyName does.
    /// </summary>
    internal static string TitleOf(GuildDuty duty) => duty switch
    {
        GuildDuty.Member => "帮众",
        GuildDuty.Elder => "长老",
        GuildDuty.TempMaster => "副帮主",
        GuildDuty.Master => "帮主",
        _ => "",
    };

    public void AddMember(GuildPlayer player)
    {
        // Replacing a member who is already listed must not raise the count.
        if (!Members.ContainsKey(player.PlayerID))
            CurrentMembers++;
        Members[player.PlayerID] = player;
    }

    public void RemoveMember(string playerID)
    {
        // An ID that is not in Members leaves the count alone.
        if (Members.Remove(playerID))
            CurrentMembers--;
    }

    /// <summary>A new list, ordered by duty, then level, then seniority.</summary>
    public List<GuildPlayer> GetMemberList() =>
        [.. Members.Values.OrderByDescending(member => member.Duty).ThenByDescending(member => (int)member.Level).ThenBy(member => member.JoinTime)];
}
