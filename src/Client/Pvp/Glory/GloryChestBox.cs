namespace GameUI;

/// <summary>A chest slot of the glory board. A tap opens the chest once it is unlocked.</summary>
public sealed class GloryChestBox : Component, IPointerClick
{
    const float OpenSeconds = 1;

    public Text txtName;

    ChestFigure? animator;
    Action? onOpened;

    public GloryChestInfo? info { get; private set; }

    protected override void OnEnabled() => UpdateInfo(info);

    public void UpdateInfo(GloryChestInfo? info)
    {
        this.info = info;
        if (info == null)
            return;
        txtName.Value = info.Data.Name;
        animator = GloryBoard.instance!.boxList[info.Index];
        if (info.State == GloryChestState.UnLocked)
            SetCanOpen();
        else if (info.State == GloryChestState.Rewarded)
            SetOpened();
        else
            SetClose();
    }

    public void SetCanOpen() => animator!.Play(ChestFigure.Pose.CanOpen);

    public void SetOpened() => animator!.Play(ChestFigure.Pose.Opened);

    public void SetClose() => animator!.Play(ChestFigure.Pose.Close);

    public void SetOpen(Action onDone)
    {
        animator!.Play(ChestFigure.Pose.Open);
        onOpened = onDone;
        CallLater(OnOpenDone, OpenSeconds);
    }

    public void OnOpenDone()
    {
        var action = onOpened;
        onOpened = null;
        action?.Invoke();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info is not { } chest || onOpened != null)
            return;
        if (chest.CanGetReward)
            SetOpen(() => chest.GetReward(OnClaimed));
        else
            TextTip.Show(chest.State == GloryChestState.Locked ? "当前宝箱未解锁" : "当前奖励已领取");
    }

    static void OnClaimed(bool success, List<RewardItemInfo> rewards)
    {
        if (success)
            GetItemDialog.Show("恭喜获得", rewards);
        if (GloryBoard.instance)
            GloryBoard.instance.UpdateInfo();
    }
}
