/*
 * City entry for the level packages, bound to the first gift that is still open. RefreshData puts
 * that gift's level and icon on the entry, and Show either previews it or claims it, depending on
 * whether its reward can be taken. Activity and gift are looked up anew on each read, so the entry
 * moves on once a gift's state changes.
 */
namespace GameUI;

/// <summary>Shows the next level gift. A tap claims it, or previews it while the level is not reached.</summary>
public sealed class ActivityLevelName : ActivityEntry
{
    const string Title = "等级超值礼包";

    static ActivityInfo? info => Client.Activity.GetActivityByType(ActivityType.LevelPackage);
    /// <summary>
    /// Takes the first match in the task list's order, skipping locked and rewarded gifts; null
    /// when none is left.
    /// </summary>
    static TaskInfo? NextGift => info?.TaskList.Values.FirstOrDefault(task => task.State is TaskState.Doing or TaskState.Completed);

    protected override bool IsOffered => info is { TaskList.Count: > 0, IsGetAllRewards: false } && IsUnlocked;

    public override SystemFunc? GetSystemFunc() => Client.Activity.GetFunc(ActivityType.LevelPackage);
    public override NotifyMark? GetNotifyMark() => info?.NotifyMark;

    public override void RefreshData()
    {
        base.RefreshData();
        if (!goThis.Active || NextGift is not { } gift)
            return;
        txtName!.Value = $"{gift.Goal}级礼包";
        imgIcon!.Sprite = AtlasManager.GetSpriteNotAtlas(gift.Data.Icon.AtlasName, gift.Data.Icon.SpriteName);
    }

    public override void Show()
    {
        if (NextGift is not { } gift)
            return;
        // NextGift is not null only if info is not null. The activity is held here so that the
        // later callbacks use this same one.
        var gifts = info!;
        var level = $"升到{Colored.DarkRed(gift.Goal)}";
        if (!gift.CanGetReward)
        {
            gifts.Read();
            GetItemPreviewDialog.Show(Title, gift.Data.RewardList, UI.Dialog.CloseUI, $"{level}级，即可获得以下超值大礼包", cancelText: "取消");
            return;
        }
        gift.GetReward((success, rewards) =>
        {
            if (success)
                GetItemDialog.Show(Title, rewards!, OnClosed, $"{level}级啦，获得等级超值大礼包", canClick: true);
        });

        void OnClosed()
        {
            // The entry may have been destroyed while the reward dialog was open; the activity
            // must be marked unread even then.
            if (this)
                RefreshData();
            gifts.SetRead(false); // The next gift is news.
        }
    }
}
