/*
 * Sends the player's own changes to the server and applies them locally in the success callback,
 * so a failed request leaves the profile as it was. Handlers store the new value before they send
 * their event, so listeners read the updated state. Most calls go through Request, which supplies
 * the module name.
 */
namespace GameClient;

public partial class MeInfo
{
    static void Request(string action, JArray? arguments, Action<JArray>? onSuccess, Action<bool>? onDone, bool silent = false) =>
        Client.DataPack.Request("Player", action, arguments, onSuccess, onDone, silent);

    public void Rename(string name, Action<bool>? onDone)
    {
        // Too few gems: the caller hears false at once and nothing is sent.
        if (!CanRename)
        {
            onDone?.Invoke(false);
            return;
        }
        Request("ChangeName", [name], reply =>
        {
            // Taken before the assignments below, because RenameGemCost reads Nickname and
            // IsChangeName. A free first rename would otherwise be judged by the price of the next
            // one.
            var paid = RenameGemCost > 0;
            Nickname = name;
            // The new gem amount comes from the server; an empty reply leaves the gems unchanged.
            if (reply.Count > 0)
                Gem.SetAmount(reply[0].AsInt(), null);
            IsChangeName = true;
            Client.EventMgr.SendEvent(EventEnum.Player_ChangeName, paid);
        }, onDone);
    }

    /// <param name="iconID">The id of a picture.</param>
    public void ChangeAvatar(int iconID, Action<bool>? onDone) => Request("ChangeAvatar", [iconID], _ =>
    {
        AvatarID = iconID;
        Client.EventMgr.SendEvent(EventEnum.Player_ChangeIcon, AvatarID);
    }, onDone);

    /// <param name="iconID">The id of a picture.</param>
    public void ChangeFrame(int iconID, Action<bool>? onDone) => Request("ChangeFrame", [iconID], _ =>
    {
        FrameID = iconID;
        Client.EventMgr.SendEvent(EventEnum.Player_ChangeFrame, FrameID);
    }, onDone);

    /// <param name="itemID">An unknown id removes the title.</param>
    public void ChangeTitle(int itemID, Action<bool>? onDone) => Request("ChangeTitle", [itemID], _ =>
    {
        Wear(Client.Item[itemID]);
        Client.Buff.UpdateBuff(BuffType.VIP, null);
        Client.EventMgr.SendEvent(EventEnum.Player_ChangeTitle, itemID);
    }, onDone);

    public void SyncComboSkill(JArray comboJson, Action<bool>? onDone) => Request("SyncComboSkill", [comboJson], null, onDone, silent: true);
    public void SyncPlayerLevel(Action<bool>? onDone) => Request("SyncPlayerLevel", null, null, onDone, silent: true);

    /// <summary>Reports that the player has reached the highest level.</summary>
    public void FullLevel(Action<bool>? onDone) =>
        Request("UserLevelFull", [], _ => Client.EventMgr.SendEvent(EventEnum.Player_FullLevel), onDone);

    public void SyncTotalBattlePower(Action<bool>? onDone)
    {
        // Captured once, so the stored total is the one that was sent even if heroes change before
        // the reply.
        var total = GetTotalBattlePower();
        Request("SyncBattlePower", [total], _ => TotalBattlePower = total, onDone, silent: true);
    }

    /// <param name="onDone">Receives whether the request succeeded, whether there was a reward, the previous level and the rewards.
    /// Without a reward the last two are empty.</param>
    public void GetLevelUpReward(Action<bool, bool, int, List<RewardItemInfo>?> onDone)
    {
        // Filled by the reply handler and read by the completion callback, which must therefore
        // run second. If the server reports no reward, the handler returns early and onDone gets
        // success, false, 0 and null.
        List<RewardItemInfo>? rewards = null;
        var oldLevel = 0;
        Client.DataPack.Request("Player", "GetLevelUpReward", null, reply =>
        {
            if (!reply[0].AsBool())
                return;
            oldLevel = reply[1].AsInt();
            rewards = RewardItemInfo.ReadRewards(reply[2].OptArray());
            Client.Bag.ApplyItemAmount(reply[3].GetArray(), rewards);
        }, success => onDone(success, rewards != null, oldLevel, rewards), silent: true, mustArrive: true);
    }
}
