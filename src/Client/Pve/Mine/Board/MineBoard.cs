/*
 * Draws a page of slots beside the player's own holding and keeps both current. Opening, resuming
 * and a timer call Reload, whose answer fills the slots through SetData(infos); between reloads
 * OnFrame redraws the holding from local data. The static page numbers are shared with
 * MinePageController, which chooses them while IsInit holds and changes them when a page is
 * turned.
 */
namespace GameUI;

/// <summary>One page of the mine's slots, and the player's own slot with its yield.</summary>
public sealed class MineBoard : DialogUI<MineBoard>
{
    /// <summary>Nobody tells of raids, which lessen the yield that the board promises. So it loads its page anew each minute.</summary>
    const float ReloadInterval = 60;

    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_Mine, [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Mine/MineBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
    {
        SortIndex = 0,
    };

    public Text txtTitle;
    public MineData myMine;
    public Text txtSafeTime;
    public Text txtOwnTime;
    public Button btnGetOccupyReward;
    public Button btnUseProtect;
    public Button btnFindFree;
    public SceneObject goHolding;
    public SceneObject goNoHolding;
    public List<MineInfo> MineInfos = [];
    public List<ItemAmountTipItem> OutPutItems = [];
    public List<ItemAmountTipItem> LoseItems = [];

    /// <summary>Shown in place of amounts, as long as there are none.</summary>
    public SceneObject goNothingYet;
    public SceneObject goNothingToLose;

    /// <summary>
    /// The time stamp last drawn. OnFrame does nothing until the clock has moved on from it.
    /// </summary>
    long shownSecond;

    /// <summary>The tier and the area. They outlast the board, so that the player returns from a fight to the same page.</summary>
    [field: PerAccount] public static int NowPage0 { get; set; } = -1;
    [field: PerAccount] public static int NowPage1 { get; set; } = -1;

    /// <summary>The page has not been chosen yet.</summary>
    public static bool IsInit => NowPage0 == -1 || NowPage1 == -1;

    static ModMine Mine => Client.Mine;

    public static void Show(bool isAudio)
    {
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        Show();
    }

    public static void Show()
    {
        if (!FuncLock.Pass(Mine.GetFunc()))
            return;
        // Without a live board the page goes back to -1, which makes MinePageController choose it
        // again by the player's level. A board that still exists keeps its page.
        if (!instance)
            NowPage0 = NowPage1 = -1;
        UI.Dialog.ShowUI<MineBoard>(ThisInfo);
    }

    protected override void OnEnabled() => Client.Timer.Repeat(this, ReloadInterval, ReloadSilently);

    void ReloadSilently() => Reload(silent: true);

    public override void SetData()
    {
        txtTitle.Value = Mine.GetFunc().DisplayName;
        // Hides all slots until the answer comes, so that no outdated page can be clicked.
        SetData([]);
        Reload();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        Reload();
    }

    /// <summary>Loads the current page anew and shows it.</summary>
    public void Reload(Action<List<GameClient.MineInfo>>? onLoaded = null, bool silent = false)
    {
        // Remembers the page that was asked for. If the player turns from area 2 to area 3 before
        // the answer for area 2 arrives, that answer is dropped and onLoaded does not run.
        var page = (NowPage0, NowPage1);
        Mine.InitInfo(NowPage0, NowPage1, (success, slots) =>
        {
            if (!success || !this || page != (NowPage0, NowPage1))
                return;
            SetData(slots);
            onLoaded?.Invoke(slots);
        }, silent);
    }

    public void SetData(List<GameClient.MineInfo> infos)
    {
        SetMyInfo();
        foreach (var (i, slot) in MineInfos.Index())
        {
            // Slots beyond the list are hidden: with 6 slots and 4 infos the last 2 disappear, and
            // with an empty list all do.
            slot.Object.Active = i < infos.Count;
            if (i < infos.Count)
                slot.SetData(infos[i]);
        }
    }

    protected override void OnFrame()
    {
        if (shownSecond != Client.System.NowTimeStamp && Client.IsInited)
            SetMyInfo();
    }

    public void SetMyInfo()
    {
        // Stamped here and not in OnFrame, so that a redraw caused by a reload counts for this
        // second too.
        shownSecond = Client.System.NowTimeStamp;
        var own = Mine.MyMine;
        if (own == null)
            myMine.txtLevel.Value = "未占领";
        else
            myMine.SetData(own.Data);
        PlaxoGrey.SetGreyMaterail(myMine.imgIcon, own == null);
        goHolding.Active = btnGetOccupyReward.Object.Active = own != null;
        goNoHolding.Active = btnFindFree.Object.Active = own == null;
        MineWidgets.ShowAmounts(OutPutItems, own?.NowResourceCount.FindAll(item => item.Amount > 0));
        MineWidgets.ShowAmounts(LoseItems, own?.ExpectNowLoss.FindAll(item => item.Amount > 0));
        // The pattern fails for null as well. Without a holding, neither this text nor
        // goNothingToLose shows, and the amounts get null.
        goNothingYet.Active = own is { HaveResource: false };
        goNothingToLose.Active = own != null && !own.ExpectNowLoss.Exists(item => item.Amount > 0);
        btnUseProtect.Object.Active = own is { IsOutDate: false };
        PlaxoGrey.SetGrey(btnGetOccupyReward, own is not { HaveResource: true });
        UpdateTimeText();
    }

    public void UpdateTimeText()
    {
        if (Mine.MyMine is not { } own)
        {
            txtSafeTime.Value = txtOwnTime.Value = "无";
            return;
        }
        txtSafeTime.Value = own.RemainSafeTime > 0 ? CommonUtil.GetFullFormatTime(own.RemainSafeTime) : "已结束";
        txtOwnTime.Value = CommonUtil.GetFullFormatTime(own.OwnTime);
    }

    /// <summary>Opens the player's slot if it is on the current page, and otherwise turns to its page.</summary>
    public void BtnShowMyMine()
    {
        if (Mine.MyMine is not { } own)
            return;
        if (own.IsOutDate)
        {
            TextTip.Show("请先收取资源");
            return;
        }
        // Loads the page first, because the slot may have been lost since the last load. A slot
        // found there is opened once GetTeam has answered, whatever the result. If it lies on
        // another page, only the page turns, and the player has to press again to open it.
        Reload(slots =>
        {
            if (slots.Find(slot => slot.IsMyMine) is { } mine)
                mine.GetTeam(_ => MineInfoDialog.Show(mine));
            else
                Object.GetBelow<MinePageController>()!.ShowPageOf(own);
        });
    }

    public void BtnGetOccupyReward()
    {
        if (Mine.MyMine is not { HaveResource: true })
        {
            TextTip.Show("当前无资源可收取");
            return;
        }
        // The rewards appear even if the board has been closed meanwhile; just the reload needs a
        // live board. It also follows a failure, since the shown holding may then be outdated.
        Mine.GetOccupyReward((success, received, _, _) =>
        {
            if (success)
                GetItemDialog.Show("成功收取", received);
            if (this)
                Reload(); // Others may have robbed or taken the slot meanwhile.
        });
    }

    public void ShowProtectSignDialog()
    {
        if (Mine.MyMine is { IsOutDate: true })
            TextTip.Show("资源位已过期");
        else
            MineProtectSignDialog.Show();
    }

    /// <summary>
    /// Opens the log whether or not the request succeeded; the dialog copes with a null or empty
    /// list.
    /// </summary>
    public void BtnShowLog() => Mine.GetLog((_, logs) => MineLogDialog.Show(logs));

    public void BtnShowStore() => StoreBoard.Show(ShopType.Mine, false);

    public void BtnShowRule() => CommonRuleDialog.Show(Mine.GetFunc());
}
