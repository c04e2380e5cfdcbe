namespace GameClient;

/// <summary>A potion that gives the player's teams a buff for some time.</summary>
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
            buff.EndTime = buff.Data.EndTime = reply[0].AsLong();
            (Client.Me.TimeBuff ??= []).Add(buff);
            Client.EventMgr.SendEvent(EventEnum.Game_Hero_RefreshBuff);
        }, onDone);
    }
}
