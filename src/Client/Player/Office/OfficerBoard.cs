/*
 * Draws the court from the state that ModOfficer holds and passes the player's choices back to it.
 * SetOfficerInfo redraws everything when the board opens, when it is resumed and after a
 * promotion, while ShowStamp alone is repeated by a timer to keep the remaining time current. The
 * buttons check the simple conditions first, so that the player gets a specific hint, and only
 * then start a promotion or open the judging dialog.
 */
namespace GameUI;

/// <summary>The player's court: rank, honour, stamp, and the ways to promotion and to the daily cases.</summary>
public sealed class OfficerBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Official,
    [
        UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER,
        UIItemName.DIALOG_MAIN_TOP,
        UIItemName.DIALOG_MAIN_BOTTOM,
        "UI/Dialog/Official/OfficerBoard",
    ])
    { SortIndex = 0, IsNotCloseClear = true };

    public Text txtStampName;
    public Text txtStampBuff;
    public Text txtLeftTime;
    public Text txtHonour;
    public Slider sldHonour;
    public Text txtNext;
    public Text txtOfficerName;
    public LoopListContent listContent;
    public Image imgStamp;
    public Image imgButtonPro;

    /// <summary>The stamp on the desk.</summary>
    public SceneObject goShadow;
    public SceneObject goBuff;
    public SceneObject goNoStamp;
    public SceneObject goOfficeName;
    public SceneObject goEmpty;
    public CommonRedPoint redPointPromotion;
    public CommonRedPoint redPointSalary;

    static ModOfficer Office => Client.Officer;

    public static void Show()
    {
        // A player for whom the function is still locked gets no board.
        if (FuncLock.Pass(Office.GetFunc()))
            UI.Dialog.ShowUI<OfficerBoard>(ThisInfo);
    }

    public override void SetData() => SetOfficerInfo();

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetOfficerInfo();
    }

    /// <summary>
    /// The repetition also takes a stamp off the desk when it runs out while the board is open.
    /// </summary>
    protected override void OnEnabled() => Client.Timer.Repeat(this, 1, ShowStamp);

    public void SetOfficerInfo()
    {
        var current = Office.GetNowOfficer();
        var next = Office.NextOfficer;
        var honour = Client.Me.Honour;
        txtHonour.Value = $"{honour:#,0}/{next?.Honour ?? 0:#,0}";
        // The filled share of the bar: 150 honour of 200 gives 0.75. At the top rank, or when the
        // next rank needs no honour, the bar is full and the division by zero is avoided.
        sldHonour.Value = next is { Honour: > 0 } ? (float)honour / next.Honour : 1;
        txtNext.Value = next == null ? "已是最高官职" : $"下一官职：{next.ColoredName}　需金币{CommonUtil.AmountText(next.Cost)}";
        // Grey reflects honour and the top rank only; a lack of gold leaves the button in colour.
        PlaxoGrey.SetGreyMaterailAll(imgButtonPro, next == null || honour < next.Honour);
        goEmpty.Active = current == null;
        goOfficeName.Active = current != null;
        txtOfficerName.Value = current?.Name ?? "";
        listContent.setData(current?.Buffs.ConvertAll(buff => buff.GetDescription()) ?? []);
        ShowStamp();
        redPointPromotion.SetData(Office.PromotionNotify);
        redPointSalary.SetData(Office.SalaryNotify);
    }

    void ShowStamp()
    {
        var stamp = Office.GetNowStamp();
        goShadow.Active = goBuff.Active = stamp != null;
        goNoStamp.Active = stamp == null;
        // The rest reads the stamp, so an empty desk stops here with its texts hidden along with
        // goBuff.
        if (stamp == null)
            return;
        txtStampName.Value = stamp.Name;
        txtLeftTime.Value = $"可持有：{CommonUtil.GetDayOrTime(Office.StampLeftTime)}";
        txtStampBuff.Value = stamp.Buff?.GetDescription() ?? "";
        imgStamp.Sprite = AtlasManager.GetSprite(stamp.Icon);
    }

    public void BtnPromotion()
    {
        // The top rank is ruled out first, because the honour test needs a next rank to compare
        // with.
        if (Office.NextOfficer is not { } next)
            TextTip.Show("达到最高官职啦！");
        else if (Client.Me.Honour < next.Honour)
        {
            var tasks = Client.FuncMgr.GetFunc("ImmortalTask")?.DisplayName;
            NoticeTip.Tell($"晋升官职还需{next.Honour - Client.Me.Honour}侠义值，完成主线或完成【{tasks}】任务可以获取更多侠义值");
        }
        else
            Office.Promotion(success =>
            {
                if (!success)
                    return;
                // The board does not listen for the new rank, so it is redrawn here, beneath the
                // promotion dialog.
                PromotionDialog.Show();
                SetOfficerInfo();
            });
    }

    public void BtnGoGetSalary()
    {
        // The missing rank is tested first, since the judging dialog needs one for its salary
        // figures.
        if (Office.GetNowOfficer() is not { } current)
            TextTip.Show("当前没有官职，无法判案!");
        else if (Office.IsGetSalaryable)
            OfficerJudgeDialog.Show(current);
        else
            TextTip.Show("今天已经判过案了！");
    }

    public void BtnChangeStamp() => OfficerStampDialog.Show();
    public void BtnShowRule() => CommonRuleDialog.Show(Office.GetFunc()!);
    public void BtnShowComboRanking() => RankingBoard.Show(UIRankingType.Officer);
}
