/*
 * Wraps one JSON entry of the guild log and turns it into a sentence with coloured names and
 * values. GetDescription picks the sentence by Type, and each helper reads one key of the entry
 * and passes its value through AddColor. Numbers and enums are read with a default, so a missing
 * key does not stop the sentence.
 */
namespace GameClient;

/// <summary>An entry of the guild's event log. Colours are hexadecimal digits without "#".</summary>
public class GuildLog(JObject? entry) : IDayLog
{
    static readonly string[] buildings = ["聚义厅", "账房", "厢房", "匠心阁", "演武场", "中军营"];

    /// <summary>
    /// A null entry becomes an empty object, so the readers below need no null check.
    /// </summary>
    readonly JObject json = entry ?? new();

    public GuildLogType Type => json["Type"].OptEnum(GuildLogType.Unknown);
    public long Time => json["Time"].OptLong(0);

    public string GetDescription(string color)
    {
        var guild = Client.Guild.GetFunc().DisplayName;
        var executor = Executor(color);
        // Unknown, or a type without an arm of its own, ends in the last arm and gives an empty
        // description.
        return Type switch
        {
            GuildLogType.Create => $"{executor} 创建了{guild}。",
            GuildLogType.ChangeNotice => $"{executor} 更改了公告。",
            GuildLogType.ChangeSetting => $"{executor} 修改了设置。",
            GuildLogType.MemberEnter => $"{executor} 加入了本{guild}。",
            GuildLogType.AcceptMember => $"{executor} 同意了 {Player(color)} 的入会申请。",
            GuildLogType.DutyChange => $"{Player(color)} 的职位被 {executor} 调整为：{Duty(color)}。",
            GuildLogType.MemberLeave => $"{executor} 离开了{guild}，太遗憾了！",
            GuildLogType.KickoutMember => $"{executor} 将 {Player(color)} 踢出了{guild}。",
            GuildLogType.ChangeMaster => $"{executor} 将帮主转交给了 {Player(color)} 。",
            GuildLogType.GetReward => $"{executor} 领取了{guild}俸禄。",
            GuildLogType.AddExp => $"{executor} 为{guild}贡献了 {Exp(color)} 点声望。",
            GuildLogType.LevelUp => $"太好了！{Building(color)}等级已经提升到 {Level(color)} 级!",
            GuildLogType.ApplyMaster => $"{executor} 申请成为 {AddColor("帮主", color)}。",
            GuildLogType.ChangeName => $"{executor} 更改了{guild}名称。",
            GuildLogType.BuildSpeed => $"{executor} 为 {Building(color)} 加速升级了一次",
            GuildLogType.ChangeInvition => $"{executor} 更改了帮会邀请。",
            _ => "",
        };
    }

    public string Executor(string color) => AddColor(PlayerText.Line(json["Executor"].OptString()), color);
    public string Player(string color) => AddColor(PlayerText.Line(json["Player"].OptString()), color);
    public string Duty(string color) => AddColor(GuildInfo.TitleOf(json["Duty"].OptEnum(GuildDuty.None)), color);
    public string Exp(string color) => AddColor(json["Exp"].OptInt(0), color);
    /// <summary>
    /// Build counts from 1: 1 gives the first name and 6 the last. A missing key reads as 0, the
    /// index becomes -1, ElementAtOrDefault returns null and AddColor gives an empty string.
    /// </summary>
    public string Building(string color) => AddColor(buildings.ElementAtOrDefault(json["Build"].OptInt(0) - 1), color);
    public string Level(string color) => AddColor(json["Level"].OptInt(0), color);

    /// <summary>
    /// Null and empty text get no colour tag, which would otherwise enclose nothing. The number 0
    /// is neither, so it is still wrapped and shown.
    /// </summary>
    public string AddColor(object? value, string color) => value is null or "" ? "" : $"<color=#{color}>{value}</color>";
}
