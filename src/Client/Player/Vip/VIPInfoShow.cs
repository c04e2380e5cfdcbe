/*
 * ShowVIPInfo is the centre: the arrows call it with a neighbouring level, ShowChanges calls it
 * with 0 to follow the player, and it ends by filling the buffs of the chosen level. The
 * advertisement is separate and is set up in OnEnabled.
 */
namespace GameUI;

/// <summary>The privilege page of the recharge screen: one VIP level at a time, with arrows to its neighbours.</summary>
public sealed class VIPInfoShow : Component, IUpToDate
{
    public Text labNowVIPLv;
    public Text labVipInfo;
    public SceneObject goLeftButton;
    public SceneObject goRightButton;
    public SceneObject goNoBuffTip;
    public SceneObject goLevelBuff;
    public LoopListContent Buffs;
    public RawImage imgActivity;
    public TaskGoToButton taskgo;

    /// <summary>
    /// Not a valid key of VIPList, so ShowVIPInfo has to choose a level before ShowVIPBuff reads
    /// its buffs.
    /// </summary>
    int currentLevel = -1;

    /// <summary>The page follows the player's own level until an arrow leads elsewhere.</summary>
    bool isOwn;

    protected override void OnEnabled()
    {
        imgActivity.Object.Active = false;
        if (Client.Activity.GetActivityByType(ActivityType.RechageAD) is not { IsShow: true } info)
            return;
        taskgo.SetData(info.GotoViewName, info.GetGotoViewArgs(), null);
        // The picture arrives later, when the page may be gone or the load may have brought
        // nothing; the image then stays hidden.
        info.DetailPic.LoadAsync(() =>
        {
            if (!this || !info.DetailPic.Pic)
                return;
            imgActivity.Texture = info.DetailPic.Pic;
            imgActivity.Object.Active = true;
        });
    }

    /// <param name="level">Below 1 it stands for the player's own level.</param>
    public void ShowVIPInfo(int level)
    {
        // Level 0 has no page of its own: a player at VIP 0 sees level 1. Requests above the
        // highest level are cut to it, so 16 shows 15 if MaxLevel is 15.
        isOwn = level < 1;
        if (isOwn)
            level = Math.Max(Client.Me.VIPLevel.Level, 1);
        currentLevel = Math.Min(level, Client.VIP.MaxLevel);
        goLeftButton.Active = currentLevel > 1;
        goRightButton.Active = currentLevel <= 1 || currentLevel < Client.VIP.MaxLevel;
        labNowVIPLv.Value = $"VIP{currentLevel}特权";
        labVipInfo.Value = Client.VIP.VIPList[currentLevel].Description;
        ShowVIPBuff();
    }

    void IUpToDate.ShowChanges()
    {
        if (isOwn)
            ShowVIPInfo(0);
    }

    public void ShowVIPBuff()
    {
        goLevelBuff.Active = Client.Buff.GetVipBuffFunc() is { Unlocked: true };
        if (!goLevelBuff.Active)
            return;
        var buffs = Client.VIP.VIPList[currentLevel].Buffs;
        goNoBuffTip.Active = buffs.Count == 0;
        Buffs.setData(buffs);
    }

    public void ShowPreVIP() => ShowVIPInfo(currentLevel - 1);
    public void ShowNextVIP() => ShowVIPInfo(currentLevel + 1);
}
