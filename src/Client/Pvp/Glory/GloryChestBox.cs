/*
 * Keeps one slot's chest figure in step with its GloryChestInfo and turns a tap into a claim.
 * GloryBoard must have put the figure into boxList before UpdateInfo receives a chest.
 */
namespace GameUI;

/// <summary>A chest slot of the glory board. A tap opens the chest once it is unlocked.</summary>
public sealed class GloryChestBox : ChestBox, IPointerClick
{
    public Text txtName;

    public GloryChestInfo? info { get; private set; }

    /// <summary>
    /// Applies the last known chest again; before the first UpdateInfo it is null and nothing
    /// happens.
    /// </summary>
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

    public void OnPointerClick(PointerEvent e)
    {
        // IsOpening swallows further taps while the chest opens, so one chest does not send two
        // claims.
        if (info is not { } chest || IsOpening)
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
        // Refreshes after a failure too: the state is then still UnLocked, so the chest returns
        // from its opening pose to claimable.
        GloryBoard.instance?.UpdateInfo();
    }
}
