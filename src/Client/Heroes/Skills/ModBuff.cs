namespace GameClient;

/// <summary>The buffs of the whole account: those of the VIP level and of the worn title.</summary>
public class ModBuff : ClientModule
{
    public List<BuffInfo> MyBuffs { get; set; } = [];

    public override void InitInfo(JObject json) => MyBuffs = GetBuffList(json["Buff"].GetArray());
    public override void ResetInfo() => MyBuffs = [];

    public List<BuffInfo> GetBuffList(JArray? array) => array?.ToList(buff => new BuffInfo(buff.AsObject())) ?? [];

    /// <summary>Reads timed buffs of the form {"EndTime", "Buff": "skill|level"} and skips expired ones.</summary>
    public List<BuffInfo>? GetTimeBuffList(JArray? array)
    {
        if (array == null)
            return null;
        var buffs = new List<BuffInfo>();
        foreach (var entry in array)
        {
            var end = entry["EndTime"].AsLong();
            if (Client.System.NowTimeStamp >= end || entry["Buff"].AsString().Split('|') is not [var skill, var level]
                || Client.Skill[Columns.Whole(skill)] is not { } data)
                continue;
            data.EndTime = end;
            buffs.Add(new(data, Columns.Whole(level)) { EndTime = end });
        }
        return buffs;
    }

    public SystemFunc? GetVipBuffFunc() => Client.FuncMgr.GetFunc("Buff.VipBuff");

    public void UpdateBuff(BuffType type, Action<bool>? onDone) => Client.DataPack.Request("Buff", "UpdateBuff", [(int)type], reply =>
    {
        MyBuffs = GetBuffList(reply[0].AsArray());
        Client.EventMgr.SendEvent(EventEnum.Buff_Update);
    }, onDone);
}
