using System.Collections;
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// Shows what the player has just received. Rewards that arrive while it is open are added to those on display.
/// A null content tip shows the default one, and <c>canClick</c> says whether a remote control can reach the cells.
/// </summary>
public sealed class GetItemDialog : DialogUI<GetItemDialog>
{
    public const string ITEM_NAME = "UI/Dialog/Common/GetItemDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GetItem, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]) { IsNotCloseClear = true, IsNews = true };

    /// <summary>The default content tip, and the one for the rewards of tasks.</summary>
    public static readonly string[] strContentTips = ["恭喜你获得以下物品", "恭喜你完成任务并获得以下奖励"];

    /// <summary>The rewards and the pieces on display.</summary>
    [field: PerAccount] public static List<RewardItemInfo> listReward { get; private set; } = [];
    [field: PerAccount] public static List<EquipInfo> listEquip { get; private set; } = [];

    [PerAccount] static Action? OnClose;

    public Text labTitle;
    public Text labTip;
    public SceneObject goSimpleItems;
    public List<RewardListItem> itemList = [];
    public SceneObject goLooplist;
    public LoopListContent scrollContent;
    public SceneObject noRewardTip;
    public SceneObject haveRewards;
    public SceneObject GoEmptyClick;
    public Particles ps;

    /// <summary>What stays free below the title when there is no tip.</summary>
    const float TipMargin = 10;

    bool canClickCells;

    /// <summary>Whether a level of the dialog stack holds the dialog, covered or not.</summary>
    static bool IsOpen => UI.Dialog.DialogStack.Any(level => level.GetTypeList().Contains(ThisInfo.Type));

    static List<object> Entries => [.. listReward, .. listEquip];

    public static void Show(string? title, List<RewardItemInfo> itemList, string? contentTip = null, bool canClick = true) =>
        Open(title, itemList, [], contentTip, canClick);

    public static void Show(string? title, List<RewardItemInfo>? itemList, List<EquipInfo>? equips, string? contentTip, bool canClick) =>
        Open(title, itemList ?? [], equips ?? [], contentTip, canClick);

    public static void Show(string? title, List<EquipInfo> equips, string? contentTip, bool canClick) => Open(title, [], equips, contentTip, canClick);

    /// <param name="Close">Runs once, after the dialog is hidden. It replaces an earlier callback.</param>
    public static void Show(string? title, List<RewardItemInfo>? itemList, List<EquipInfo>? equipList, Action? Close, string? contentTip, bool canClick)
    {
        Show(title, itemList, equipList, contentTip, canClick);
        OnClose = Close;
    }

    /// <param name="Close">Runs once, after the dialog is hidden. It replaces an earlier callback.</param>
    public static void Show(string? title, List<RewardItemInfo> itemList, Action? Close, string? contentTip, bool canClick)
    {
        Show(title, itemList, contentTip, canClick);
        OnClose = Close;
    }

    static void Open(string? title, List<RewardItemInfo> rewards, List<EquipInfo> equips, string? contentTip, bool canClick)
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Reward);
        if (UI.Dialog.CurrentDialog == ThisInfo.Type && instance)
        {
            listReward.AddRange(rewards);
            listEquip.AddRange(equips);
            Fill(instance);
            return;
        }
        if (!IsOpen)
            OnClose = null;
        List<RewardItemInfo> shownRewards = [.. rewards];
        List<EquipInfo> shownEquips = [.. equips];
        UI.Dialog.ShowUI<GetItemDialog>(ThisInfo, dialog =>
        {
            listReward = shownRewards;
            listEquip = shownEquips;
            Fill(dialog);
        });

        void Fill(GetItemDialog dialog) => dialog.SetListData(title, contentTip ?? DefaultTip(title), listReward, listEquip, canClick);
    }

    /// <summary>Some titles say the same already.</summary>
    static string DefaultTip(string? title) => title?.EndsWith("获得以下物品") == true ? "" : strContentTips[0];

    public void SetListData(string? title, string? contentTip, List<RewardItemInfo>? list, List<EquipInfo>? listE, bool canClick)
    {
        ps.Play();
        if (list == null && listE == null)
        {
            Log.Error("************* Reward List is null ! ************");
            return;
        }
        var isEmpty = list != null && listE != null && listReward.Count + listEquip.Count == 0;
        noRewardTip.Active = isEmpty;
        haveRewards.Active = !isEmpty;
        if (isEmpty)
            return;

        canClickCells = canClick;
        GoEmptyClick.Active = !canClick;
        labTitle.Value = title ?? "";
        labTip.Value = contentTip ?? "";
        // Without a tip the rewards take its room.
        haveRewards.Rect!.OffsetMax = new(0, labTip.Value == "" ? labTip.Rect.Height - TipMargin : 0);
        goSimpleItems.Active = listReward.Count + listEquip.Count <= itemList.Count;
        goLooplist.Active = !goSimpleItems.Active;
        if (goSimpleItems.Active)
            SetSimpleItems(canClick);
        else
            SetLooplist(canClick);
        StartRoutine(CheckGetItem());
    }

    public void SetSimpleItems(bool canClick)
    {
        var entries = Entries;
        for (var i = 0; i < itemList.Count; i++)
            itemList[i].OnSetItemData(i, entries.ElementAtOrDefault(i));
        AllowFocus(itemList, canClick);
    }

    public void SetLooplist(bool canClick) => scrollContent.setData(Entries, () => AllowFocus(scrollContent.GetItemList(), canClick));

    static void AllowFocus(IEnumerable<BaseLoopListItem> cells, bool allowed)
    {
        foreach (var cell in cells)
            foreach (var focus in cell.Object.GetAllBelow<FocusItem>(hidden: true))
                focus.IsActive = allowed;
    }

    /// <summary>Tells each reward that it has been shown, which lets a new hero introduce itself.</summary>
    public IEnumerator CheckGetItem()
    {
        yield return Wait.EndOfFrame;
        foreach (var reward in listReward.ToArray())
            reward.OnUIGet();
    }

    public void GetItemDialogButtonOK() => UI.Dialog.CloseUI();

    public override void HideUI()
    {
        scrollContent.ClearData();
        // The dialog also hides while a new hero introduces itself, and comes back afterwards.
        if (!IsOpen && OnClose is { } close)
        {
            // The callback may open or close screens, so it waits until the dialog stack has settled.
            UI.Dialog.CallLater(close, 0);
            OnClose = null;
        }
        base.HideUI();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        if (listReward.Count + listEquip.Count == 0)
            UI.Dialog.CloseUI();
        else if (goLooplist.Active && scrollContent.GetItemList().Length == 0)
            SetLooplist(canClickCells);
    }
}
