namespace GameUI;

/// <summary>The stages of one trial chapter along its mountain road.</summary>
public sealed class TrialsLevelBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_TrialsLevel,
        [UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Trial/TrialsLevelBoard"])
        { SortIndex = 0 };

    /// <summary>It outlives the board, which is made anew after a fight.</summary>
    [PerAccount] static TrialChapter? data;

    public Text txtTitle;
    public Text labFightTimes;
    public Text txtAdvice;
    public TrialsLevelItem[] item = [];
    public Image bg;
    public ScrollView scroll;

    public static void Show(TrialChapter chapter)
    {
        if (UI.Dialog.CurrentMenu != UIType.Menu_TrialsLevel)
        {
            data = chapter;
            UI.Dialog.ShowUI<TrialsLevelBoard>(ThisInfo);
        }
        else if (UI.Dialog.CurrentDialog != UIType.None)
            UI.Dialog.CloseUI();
    }

    public override void SetData()
    {
        SetData(data!);
        // The road begins at the foot of the picture.
        scroll.Content!.AnchoredPosition = new(0, scroll.Content.Height - scroll.Object.Rect!.Height);
    }

    public void SetData(TrialChapter chapter)
    {
        txtTitle.Value = chapter.Name;
        txtAdvice.Value = chapter.Advice;
        labFightTimes.Value = $"今日剩余：{chapter.RemainPlayTimes}/{chapter.PlayLimit} 次";
        bg.Sprite = AtlasManager.GetSpriteNotAtlas(chapter.BgImage.AtlasName, chapter.BgImage.SpriteName);
        List<TrialInfo> trials = [.. chapter.Trials.Values];
        for (var i = 0; i < item.Length; i++)
        {
            item[i].Object.Active = i < trials.Count;
            if (i < trials.Count)
                item[i].DirectlySetData(trials[i], chapter.Path[i]);
        }
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData(data!);
    }

    public override void HideUI()
    {
        base.HideUI();
        if (Client.Game.Mode == GameMode.Trial)
            Client.Campaign.EnterDefaultHook(null);
    }
}
