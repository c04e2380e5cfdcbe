namespace GameClient;

/// <summary>The player's gold, which also accrues during idle fighting.</summary>
public class Gold : HookRestoreValue
{
    /// <summary>Gold as an item, for icons and rewards.</summary>
    public readonly ItemData Data = Client.Item.FindItemByType(ItemType.RewardGold)!;

    public override long MaxValue => 100_000_000;

    public Gold(JObject? json, int restoreValue)
    {
        Init(json, restoreValue);
        OnChange += (old, now) => Client.EventMgr.SendEvent(EventEnum.Player_GoldChange, old, now);
        OnRestoreChange += (old, now) => Client.EventMgr.SendEvent(EventEnum.Player_GoldRestore, old, now);
        OnSetChange += (old, now) => Client.EventMgr.SendEvent(EventEnum.Player_GoldSet, old, now);
    }
}
