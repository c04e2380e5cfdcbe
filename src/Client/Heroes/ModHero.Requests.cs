/*
 * Sends two hero requests, the first unlock of a new player and the reward of the field guide, and
 * writes the answers into the local player and bag. The reply handler does this on success; the
 * caller's callback hears the outcome.
 */
namespace GameClient;

public partial class ModHero
{
    /// <summary>Gives a new player a name, an avatar and the first heroes.</summary>
    public void FirstUnlock(string nickName, Action<bool>? onDone) => Client.DataPack.Request("Hero", "FirstUnlockHero", [nickName], reply =>
    {
        var me = Client.Me;
        var lead = reply[2].AsInt();
        foreach (var hero in reply[0].AsArray())
            me.AddHero(new(hero.AsObject()));
        me.Nickname = nickName;
        me.AvatarID = reply[1].AsInt();
        me.DefaultRoleID = lead;

        var now = Client.System.NowTimeStamp;
        me.Level.SetValue(0, now);
        me.Gold.SetValue(0, now);
        me.Stamina.SetValue(0, now);
        // Falls back to the default stage when no campaign is hooked; if neither exists, no
        // restore rates are set.
        if ((Client.Campaign.GetNowHookCampaign() ?? Client.Campaign[Client.Campaign.DefalutHookLevel]) is { Data: var stage })
        {
            me.Level.SetRestoreValue(stage.PlayerExpPerMinute);
            me.Gold.SetRestoreValue(stage.GoldPerMinute);
        }
        foreach (var icon in Client.Item.GetItems(ItemType.PlayerHeadIcon))
            icon.ChangeAmount(1);

        // Sent last, so that listeners find the heroes, the name and the rates in place.
        Client.EventMgr.SendEvent(EventEnum.Hero_FirstUnlockHero, lead);
        Client.EventMgr.SendEvent(EventEnum.Hero_UnlockHero, lead);
        Client.EventMgr.SendEvent(EventEnum.Player_ChangeIcon, me.AvatarID);
    }, onDone);

    /// <summary>Summons a hero of the field guide as a reward.</summary>
    public void CallHeroByField(int FieldID, Action<bool, List<RewardItemInfo>>? OnDone)
    {
        // Filled by the reply handler; after a failure OnDone gets it empty.
        List<RewardItemInfo> rewards = [];
        Client.DataPack.Request("Hero", "FieldCall", [FieldID], reply =>
        {
            rewards.AddRange(RewardItemInfo.ReadRewards(reply[0].OptArray()));
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
        }, success => OnDone?.Invoke(success, rewards));
    }
}
