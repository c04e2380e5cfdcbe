/*
 * Draws one stamp and handles the wish to activate it. RefreshData compares the stamp with the
 * player's office and current stamp, both held by Client.Officer. BtnActivate repeats these
 * checks, asks for confirmation and leaves the purchase to ActivateStamp.
 */
namespace GameUI;

/// <summary>A stamp with its bonus, its price and the button that activates it.</summary>
public sealed class OfficerStampItem : ListCell<StampData>
{
    public Text txtStampName;
    public Text txtBuff;
    public Text txtGoldCost;
    public Text txtRank;
    public Image sprIcon;
    public Image imgActivate;
    public SceneObject goActive;
    public SceneObject goActived;

    public StampData data => info;

    static ModOfficer Office => Client.Officer;

    public override void RefreshData()
    {
        Object.Name = $"{data.ID}";
        // Without an office the comparison with null is false, so the stamp is greyed. An officer
        // of level 3 may use stamps of levels up to 3.
        var isAllowed = Office.NowOfficer?.Level >= data.OfficerLevel;
        goActived.Active = Office.NowStamp == data;
        goActive.Active = !goActived.Active;
        PlaxoGrey.SetGreyMaterail(imgActivate, !isAllowed);
        txtStampName.Value = data.Name;
        txtBuff.Value = data.Buff?.GetDescription() ?? "";
        txtGoldCost.Value = $"消耗：{CommonUtil.AmountText(data.Gold)}";
        txtRank.Value = isAllowed ? $"{data.Time}天" : $"{Office.GetOfficers[data.OfficerLevel].Name}可用";
        sprIcon.Sprite = AtlasManager.GetSprite(data.Icon);
    }

    public void BtnActivate()
    {
        var stamp = data;
        // The office is tested first because the next test reads its level.
        if (Office.NowOfficer == null)
            TextTip.Show("当前没有官职");
        else if (Office.NowOfficer.Level < stamp.OfficerLevel)
            TextTip.Show("当前官职等级不足");
        else if (Office.NowStamp == stamp)
            TextTip.Show("该官印已激活");
        else if (!Office.IsActivateable(stamp))
            UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
        else
            NoticeTip.Warn($"是否用新官印增益替换原有增益，官印持有时间变为{stamp.Time}天？", "是", "否", () => Office.ActivateStamp(stamp, OnActivated), null);
    }

    /// <summary>
    /// The reply can come after the dialog has closed, and then no sound is played.
    /// </summary>
    static void OnActivated(bool success)
    {
        if (success && OfficerStampDialog.instance)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Equipment);
    }
}
