using static GameClient.GuildOperationState;

namespace GameClient;

/// <summary>The guild's tables, red dots and the requests that need no guild record. The player's own guild is <c>Client.Me.Guild</c>.</summary>
public partial class ModGuild : ClientModule
{
    public readonly NotifyMark NotifyMark = new();
    public readonly NotifyMark DailyRewardMark = new();

    /// <summary>Lit while join requests wait for an officer.</summary>
    public readonly NotifyMark NewRequestMark = new();
    public readonly SortedList<int, GuildLevelData> Levels = [];
    public readonly Dictionary<int, GuildDevotionItemData> DevotionItemDic = [];
    public GuildCampaign Campaign { get; private set; }

    /// <summary>The player's guild was loaded, or a command or push has changed it. Not raised while the player has no guild.</summary>
    public event Action? OnGuildChange;

    public int CreateGuildRequireLevel => Misc("CreateRequireLevel");

    /// <summary>The lowest level that a guild may demand of applicants.</summary>
    public int JoinGuildRequireLevel => Misc("JoinRequireLevel");
    public int CreateGuildGemCost => Misc("CreateGemCost");
    public int DefaultIconID => Misc("DefaultIcon");
    public int ApplyMasterCost => Misc("ApplyMasterCost");

    /// <summary>Seconds of absence after which the server lets a member take the master's seat.</summary>
    public int NotOnline => Misc("NotOnline");
    public int ChangeNameCost => Misc("ChangeNameCost");

    /// <summary>How many of an item make one devotion.</summary>
    public int DevotionGroupCount => Misc("DevotionGroupCount");

    public bool CanGetDailyReward => Client.Me.Guild is { TodayGetGuildReward: false };

    static int Misc(string key) => Client.System.GetMiscValue<int>("Guild." + key);

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Guild")!;
    public GuildDevotionItemData? GetDevotionItem(int id) => DevotionItemDic.GetValueOrDefault(id);

    /// <summary>The icons of all skills and talents. Many of them share a picture, which is offered once.</summary>
    public List<HeadIconInfo> GetAvailableIcons() =>
    [
        .. Client.Skill.Select(skill => skill.Icon).Concat(Client.Talent.Select(talent => talent.Icon))
            .OfType<SpriteData>().DistinctBy(icon => (icon.AtlasName, icon.SpriteName)).Where(icon => icon.IsValid)
            .Select(icon => new HeadIconInfo(icon, icon.ID, null)),
    ];

    public override void InitData(DbAccess db)
    {
        db.Read("GuildLevel", Levels, row => new(row), "Level");
        db.Read("GuildDevote", DevotionItemDic, row => new(row));
        Campaign = new();
        foreach (var row in db.OptionalRows("GuildCampaign"))
            Campaign.Tasks.Add(new(new(row)));
        foreach (var (name, handler) in Pushes)
            Client.DataPack.RegisterRPC(name, handler);
    }

    public override void InitInfo(JObject json)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        if (Client.Me.Guild != null)
            GetMyGuildInfo(null);
        DailyRewardMark.SetParentNotify(NotifyMark);
    }

    public override void ResetInfo()
    {
        NewRequestMark.Reset();
        DailyRewardMark.Reset();
        NotifyMark.Reset();
    }

    public override void CheckNotify() => DailyRewardMark.ChangeNotify(CanGetDailyReward);

    /// <summary>The player enters or leaves a guild. The red dots and the chat of the previous one go with it.</summary>
    internal void SetMyGuild(GuildInfo? guild)
    {
        if (Client.Me.Guild == guild)
            return;
        Client.Me.Guild = guild;
        NewRequestMark.ChangeNotify(false);
        Client.Task.CheckStates();
        Client.Chat.ReloadGuildChat();
    }

    /// <summary>Lets the request dot follow the player's duty, and raises <see cref="OnGuildChange"/>.</summary>
    internal void NotifyChanged()
    {
        if (Client.Me.Guild is not { } guild)
            return;
        if (guild.IsOfficer)
            NewRequestMark.SetParentNotify(NotifyMark);
        else
            NewRequestMark.ChangeNotify(false);
        OnGuildChange?.Invoke();
    }

    /// <summary>Sends a guild request, unless <paramref name="state"/>, the result of its checks, is a refusal.</summary>
    internal static void Send(GuildOperationState state, string action, JArray? arguments, Action<JArray> apply, Action<GuildOperationState>? onDone)
    {
        if (state == OK)
            Client.DataPack.Request("Guild", action, arguments, apply, success => onDone?.Invoke(success ? OK : NetError));
        else
            onDone?.Invoke(state);
    }

    /// <summary>Like <see cref="Send"/>, for a request that changes the player's guild.</summary>
    internal static void Change(GuildOperationState state, string action, JArray? arguments, Action<JArray> apply, Action<GuildOperationState>? onDone) =>
        Send(state, action, arguments, reply =>
        {
            apply(reply);
            Client.Guild.NotifyChanged();
        }, onDone);

    public GuildOperationState GetCreateGuildState() =>
        Check((AlreadyInGuild, []), (RequireLevel, [CreateGuildRequireLevel]), (NoGem, [CreateGuildGemCost]));

    public void CreateGuild(string name, int iconID, string notice, Action<GuildOperationState>? onDone) =>
        Send(GetCreateGuildState(), "CreateGuild", [name, iconID, notice], reply =>
        {
            var id = reply[1].AsString();
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            SetMyGuild(new() { ID = id, Name = name, IconID = iconID, Notice = notice });
            SendGuildInvite(null);
            Client.EventMgr.SendEvent(EventEnum.Guild_Create, id);
        }, onDone);

    public void SendGuildInvite(string? msg) =>
        Client.Chat.PublicChat.SendMsg(new() { Msg = string.IsNullOrEmpty(msg) ? GuildInfo.DefaultInvition : msg, Type = ChatMsgType.GuildInvite }, null);

    public void FindGuildList(Action<GuildOperationState, List<GuildInfo>?> onDone) => Find("FindGuildList", null, onDone);
    public void FindGuild(string guildID, Action<GuildOperationState, List<GuildInfo>?> onDone) => Find("FindGuild", [guildID], onDone);

    static void Find(string action, JArray? arguments, Action<GuildOperationState, List<GuildInfo>?> onDone)
    {
        List<GuildInfo>? found = null;
        Send(Check((AlreadyInGuild, [])), action, arguments, reply => found = ReadGuilds(reply[0]), state => onDone(state, found));
    }

    static List<GuildInfo> ReadGuilds(JToken json) => json.AsArray().ToList(guild => new GuildInfo(guild.AsObject()));

    public void QueryNewRequest(Action<bool>? onDone)
    {
        if (Client.Me.Guild == null)
            onDone?.Invoke(true);
        else
            Client.DataPack.Request("Guild", "IsNewRequest", null, reply => NewRequestMark.ChangeNotify(reply[0].AsBool()), onDone);
    }

    /// <summary>Reports OK also when the player turns out to have no guild.</summary>
    public void GetMyGuildInfo(Action<GuildOperationState>? onDone) => Change(OK, "GetMyGuildInfo", null, reply =>
    {
        if (reply[0] is not JObject json)
        {
            SetMyGuild(null);
            return;
        }
        SetMyGuild(Client.Me.Guild ?? new());
        Client.Me.Guild!.Init(json);
        NewRequestMark.ChangeNotify(reply[1].OptBool(false));
        Client.EventMgr.SendEvent(EventEnum.Guild_OnInitInfo);
    }, onDone);

    public void GetLeaderBoard(Action<bool, List<GuildInfo>?> onDone)
    {
        List<GuildInfo>? guilds = null;
        Client.DataPack.Request("Guild", "GetLeaderBoard", null, reply =>
        {
            guilds = ReadGuilds(reply[0]);
            if (reply[1].GetInt() is { } ranking && Client.Me.Guild is { } mine)
                mine.Ranking = ranking;
        }, success => onDone(success, guilds));
    }
}
