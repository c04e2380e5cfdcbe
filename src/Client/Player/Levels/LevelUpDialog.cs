namespace GameUI;

/// <summary>
/// Shows the rewards of the levels that the player has gained, the functions that have opened meanwhile, and the next one that a
/// level opens.
/// </summary>
public sealed class LevelUpDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_LevelUpReward, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Player/LevelUpDialog"]) { IsNews = true };

    public Text txtLevel;
    public Image imgArrow;
    public SceneObject goOpened;

    /// <summary>The icons of the first functions that have opened. The text names all.</summary>
    public Image[] openedIcons = [];
    public Text txtOpened;

    public SceneObject goNextFunc;
    public Image imgFuncIcon;
    public Text txtFuncName;
    public Text txtFuncCondition;
    public Text txtFuncSlogan;
    public RewardRow rewards;

    [field: PerAccount] public static int OldLevel { get; private set; } = 1;
    [field: PerAccount] public static List<RewardItemInfo> RewardList { get; private set; } = [];

    [PerAccount] static readonly List<SystemFunc> opened = [];

    public static void Show(int oldLevel, List<RewardItemInfo>? rewardList)
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Reward);
        OldLevel = oldLevel;
        RewardList = rewardList ?? [];
        opened.Clear();
        UI.Dialog.ShowUI<LevelUpDialog>(ThisInfo, dialog => dialog.Refresh());
    }

    /// <summary>Shows the rise when nothing else is going on. Levels that follow meanwhile are told together with it.</summary>
    internal static void Greet(int oldLevel, List<RewardItemInfo> rewards)
    {
        var open = UI.Dialog.GetBaseUI<LevelUpDialog>(ThisInfo.Type);
        if (open || UI.EventMgr.Greetings.Has(Greeting.LevelReward))
        {
            oldLevel = OldLevel;
            rewards = ModCampaign.Merged([.. RewardList, .. rewards]);
        }
        (OldLevel, RewardList) = (oldLevel, rewards);
        if (open)
            open.Refresh();
        else
            UI.EventMgr.Greetings.Add(Greeting.LevelReward, () => Show(oldLevel, rewards));
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        Refresh();
    }

    public void ButtonOK() => UI.Dialog.CloseUI();

    void Refresh()
    {
        ShowLevel();
        rewards.Show(RewardList, null);
        ShowOpened();
        var next = Client.FuncMgr.GetNextLevelUnlockFunc();
        goNextFunc.Active = next != null;
        if (next == null)
            return;
        imgFuncIcon.Sprite = AtlasManager.GetSprite(next.Icon);
        txtFuncName.Value = next.DisplayName;
        txtFuncCondition.Value = next.ShortDescription;
        txtFuncSlogan.Value = next.Slogan;
    }

    /// <summary>The arrow stands in the middle of the gap between the numbers.</summary>
    void ShowLevel()
    {
        var before = $"冒险者等级：      {OldLevel}";
        var after = $"{Client.Me.Level.Level}";
        var middle = (WidthOf(before) - WidthOf(after)) / 2;
        imgArrow.Rect.AnchoredPosition = imgArrow.Rect.AnchoredPosition with { X = middle };
        txtLevel.Value = $"{before}        {after}";
    }

    float WidthOf(string text)
    {
        txtLevel.Value = text;
        return txtLevel.PreferredWidth;
    }

    /// <summary>What is told here is not announced once more.</summary>
    void ShowOpened()
    {
        opened.AddRange(NewFuncTipDialog.ShowNewFuncList);
        NewFuncTipDialog.ShowNewFuncList.Clear();
        goOpened.Active = opened.Count > 0;
        txtOpened.Value = $"{string.Join("、", opened.Select(func => func.DisplayName))}已解锁！";
        for (var i = 0; i < openedIcons.Length; i++)
        {
            openedIcons[i].Object.Active = i < opened.Count;
            if (i < opened.Count)
                openedIcons[i].Sprite = AtlasManager.GetSprite(opened[i].Icon);
        }
    }
}
