/*
 * Shows the player's VIP progress above one of two pages, the orders of DiamondInfoShow or the
 * privileges of VIPInfoShow. Show checks the lock on recharging and opens the dialog, and SetData
 * picks the page. ShowDiamond and ShowVIP switch through ShowPage before they fill their page.
 * RefreshVipData redraws progress and buffs on each switch and on ResumeUI.
 */
namespace GameUI;

/// <summary>The recharge screen: the player's way up the VIP ladder above either the orders or the privileges of a level.</summary>
public sealed class DiamondDialog : DialogUI<DiamondDialog>
{
    const float VipPageDelay = .01f;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Diamond, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Diamond/DiamondDialog"]);

    public DiamondInfoShow showDiamond;
    public VIPInfoShow showVIP;
    public Text labPastDiamond;
    public Text txtVipTip;
    public Text labTitle;
    public Slider proPastDiamond;
    public SceneObject goVIP;
    public SceneObject goDiamond;
    public SceneObject goVIPBtn;
    public SceneObject goDiamondBtn;
    public Image vipLevel;
    public Image nextVipLevel;

    /// <summary>
    /// Static, so it belongs to no single dialog instance; ShowPage keeps it in step with the page
    /// on screen.
    /// </summary>
    static readonly Purpose<bool> isVipPage = new(false);

    int _vipLevel;

    public static void Show() => Show(false, 0);

    /// <param name="vipLevel">The level that the privilege page opens on; 0 is the player's own.</param>
    public static void Show(bool isShowVIP, int vipLevel)
    {
        if (!FuncLock.Pass(Client.IAP.GetRechargeFunc()))
            return;
        UI.Dialog.ShowUI<DiamondDialog>(ThisInfo, () => isVipPage.Value = isShowVIP, dialog => dialog.SetData(isVipPage.Value, vipLevel));
    }

    public void SetData(bool isShowVIP, int vipLevel)
    {
        // Kept in a field because ShowVIP takes no argument and may run later.
        _vipLevel = vipLevel;
        if (isShowVIP)
            CallLater(ShowVIP, VipPageDelay);
        else
            ShowDiamond();
        // The privilege page waits for the delay, so the progress is filled in now and not left to
        // ShowPage.
        RefreshVipData();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshVipData();
    }

    public void ShowDiamond()
    {
        ShowPage(isVIP: false);
        showDiamond.UpdateListData();
    }

    public void ShowVIP()
    {
        ShowPage(isVIP: true);
        showVIP.ShowVIPInfo(_vipLevel);
    }

    void ShowPage(bool isVIP)
    {
        isVipPage.Value = isVIP;
        labTitle.Value = isVIP ? "特权" : "充值";
        goVIP.Active = goDiamondBtn.Active = isVIP;
        goDiamond.Active = goVIPBtn.Active = !isVIP;
        RefreshVipData();
    }

    public void RefreshVipData()
    {
        showDiamond.UpdateBuffInfo();
        var vip = Client.Me.VIPLevel;
        vipLevel.Sprite = Badge(vip.Level);
        nextVipLevel.Object.Active = !vip.IsMaxLevel;
        proPastDiamond.Handle!.Object.Active = !vip.IsMaxLevel && vip.Level != 0;
        // The top level has no next badge or amount, so the bar is simply full and the rest is
        // skipped.
        if (vip.IsMaxLevel)
        {
            labPastDiamond.Value = $"{vip.PaidGem:#,0}";
            proPastDiamond.Value = 1;
            txtVipTip.Value = "VIP特权等级已达最高";
            return;
        }
        nextVipLevel.Sprite = Badge(vip.Level + 1);
        labPastDiamond.Value = $"{vip.PaidGem:#,0}/{vip.NextLevelPaidGem:#,0}";
        // The cast keeps the fraction: 300 of 1000 gems fill 0.3 of the bar and leave 700 to pay.
        proPastDiamond.Value = (float)vip.PaidGem / vip.NextLevelPaidGem;
        txtVipTip.Value = $"再充值 {Red(vip.NextLevelPaidGem - vip.PaidGem)}元宝 即可成为 VIP{Red(vip.Level + 1)}";
    }

    static Sprite? Badge(int level) => AtlasManager.GetSprite($"Icon_level_{level}");
    static string Red(int number) => UIData.StrColorDiamondRed + CommonUtil.Grouped(number) + UIData.StrColorEnd;
}
