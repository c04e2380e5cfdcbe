namespace GameClient;

/// <summary>A potion that gives the player's teams a buff for some time. Another one prolongs the buff.</summary>
public class AgentiaItem(SqliteDataReader reader) : ItemData(reader)
{
    /// <summary>The effect parameter of the buff that the server is told.</summary>
    const int SentParam = 4;

    public override void OnUse(int amount, object[] args, Action<bool>? onDone)
    {
        var effect = (long)(ItemBuff?.GetEffectParam(SentParam) ?? 0);
        Client.DataPack.Request("Bag", "UseAgentia", [ID, amount, effect], reply =>
        {
            ChangeAmount(-amount);
            if (ItemBuff is not { } buff)
                return;
            var buffs = Client.Me.TimeBuff ??= [];
            if (buffs.Find(other => other.Data == buff.Data) is { } running)
                buff = running;
            else
                buffs.Add(buff);
            buff.EndTime = buff.Data.EndTime = reply[0].AsLong();
            Client.EventMgr.SendEvent(EventEnum.Game_Hero_RefreshBuff);
        }, onDone);
    }
}
