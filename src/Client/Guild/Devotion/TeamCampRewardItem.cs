/*
 * Shows one campaign chest and answers clicks on it. The panel gives it a task through InitData,
 * sets the state and calls Refresh; until there is a task, clicks and Refresh do nothing.
 * Depending on the state, a click shows a tip, lists the rewards, reports missing room or claims
 * the chest.
 */
namespace GameUI;

/// <summary>A reward chest of the team campaign. Its owner sets <see cref="state"/> and calls <see cref="Refresh"/>.</summary>
public sealed class TeamCampRewardItem : Component, IPointerClick
{
    /// <summary>Counted from 0.</summary>
    public int index;
    public SceneObject? goNormal;
    public SceneObject? goOpen;
    public SceneObject? goOpenEffect;
    public Sway? aniOpen;
    public TaskState state;

    TaskInfo? info;

    /// <summary>
    /// Builds new entries on each read, so GetTeamCampaignReward reads it once and passes the same
    /// list to the bag and the callback.
    /// </summary>
    List<RewardItemInfo> Rewards => info!.Data.RewardList.ConvertAll(reward => new RewardItemInfo(reward));

    public void InitData(TaskInfo info) => this.info = info;

    public void Refresh()
    {
        if (info == null)
            return;
        var isReady = state == TaskState.Completed;
        if (goOpenEffect)
            goOpenEffect.Active = isReady;
        if (aniOpen)
        {
            aniOpen.Active = isReady;
            if (!isReady)
                aniOpen.Place.Angles = Vector3.Zero;
        }
        if (goNormal)
            goNormal.Active = state != TaskState.Rewarded;
        if (goOpen)
            goOpen.Active = state == TaskState.Rewarded;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info == null)
            return;
        switch (state)
        {
            case TaskState.Locked:
                TextTip.Show("任务尚未开启");
                break;
            case TaskState.Doing:
                TaskRewardListDialog.Show("奖励", Rewards);
                break;
            // The guarded case has to stand before the plain Completed one, and keeps a claim from
            // being sent when the bag lacks room.
            case TaskState.Completed when !Client.Bag.IsBagRoomsEnough(info.Data.RewardList):
                RoomCheck.ShowNoRoom();
                break;
            case TaskState.Completed:
                GetTeamCampaignReward((_, rewards) => GetItemDialog.Show("任务完成", rewards, "恭喜你完成任务并获得以下奖励"));
                break;
            case TaskState.Rewarded:
                TextTip.Show("已领取该奖励");
                break;
        }
    }

    /// <summary>Calls back only on success.</summary>
    public void GetTeamCampaignReward(Action<bool, List<RewardItemInfo>>? onDone)
    {
        // Prepared before the request goes out and run in its reply, so a failed claim does not
        // mark the chest as taken.
        var count = Client.System.OnlyToday(() => Client.Guild.Campaign.SetRewarded(index));
        // The server counts chests from 1, so the chest with index 0 asks for 1.
        Client.DataPack.Request("GuildCampaign", "GetTeamReward", [index + 1], reply =>
        {
            var rewards = Rewards;
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
            count();
            onDone?.Invoke(true, rewards);
        });
    }
}
