/*
 * Lays out a chapter's stages and keeps them current while the player comes and goes. The static
 * Show stores the chapter in shownChapter, which the SetData without arguments reads to fill the
 * board and scroll to the highest stage open to the player. The SetData that takes a chapter only
 * fills, so ResumeUI can refresh the stages without moving the road.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The stages of one trial chapter along its mountain road.</summary>
public sealed class TrialsLevelBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_TrialsLevel,
        [UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Trial/TrialsLevelBoard"])
        { SortIndex = 0 };

    static readonly Purpose<TrialChapter?> shownChapter = new(null);

    public Text txtTitle;
    public Text labFightTimes;
    public Text txtAdvice;
    public TrialsLevelItem[] item = [];
    public Image bg;
    public Image isle;
    public ScrollView scroll;

    /// <summary>
    /// The stage last scrolled to; ResumeUI compares it with a new search to notice progress.
    /// </summary>
    int highestStage;

    public static void Show(TrialChapter chapter)
    {
        if (UI.Dialog.CurrentMenu != UIType.Menu_TrialsLevel)
        {
            UI.Dialog.ShowUI<TrialsLevelBoard>(ThisInfo, () => shownChapter.Value = chapter);
            return;
        }
        // The board is already the current menu, so it is refilled in place. The chapter must be
        // stored before SetData reads it.
        shownChapter.Value = chapter;
        UI.Dialog.CloseDialogs();
        UI.Dialog.GetBaseUI(ThisInfo.Type)!.SetData();
    }

    public override void SetData()
    {
        SetData(shownChapter.Value!);
        highestStage = FindHighestStage();
        ScrollTo(item[highestStage].Object);
    }

    /// <summary>
    /// The last stage that is both unlocked and within the player's level. If stages 0 to 2 are
    /// unlocked but the level suffices only for 0 and 1, this gives 1; with no match, -1 becomes 0.
    /// </summary>
    static int FindHighestStage() =>
        Math.Max(0, shownChapter.Value!.Trials.Values.ToList().FindLastIndex(trial => trial.Unlocked && Client.Me.Level >= trial.Data.EnterLevel));

    /// <summary>The road begins at the foot of the picture; the player goes on where it is open.</summary>
    void ScrollTo(SceneObject stage)
    {
        var view = scroll.Object.Rect!.Height;
        var above = scroll.Content!.Height - view;
        // Centres the stage, held within the picture's ends. With a view of 1000 and content of
        // 3000, a stage at 1800 gives 2000 - 1300 = 700, and one at 300 gives 2000, the foot.
        // Clamp throws if the content is shorter than the view.
        scroll.Content.AnchoredPosition = new(0, above - Math.Clamp(stage.Rect!.AnchoredPosition.Y - view / 2, 0, above));
        if (stage.GetBelow<FocusItem>() is { } focus)
            focus.HoldFirst();
    }

    public void SetData(TrialChapter chapter)
    {
        txtTitle.Value = chapter.Name;
        txtAdvice.Value = chapter.Advice;
        labFightTimes.Value = $"今日剩余：{chapter.RemainPlayTimes}/{chapter.PlayLimit} 次";
        bg.Sprite = AtlasManager.GetSpriteNotAtlas(chapter.BgImage.AtlasName, chapter.BgImage.SpriteName);
        isle.Sprite = AtlasManager.GetSpriteNotAtlas("Trial", $"Isle_{chapter.ID}");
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
        if (FindHighestStage() == highestStage)
            SetData(shownChapter.Value!);
        else
            SetData(); // A new level has opened the next stage.
    }

    public override void HideUI()
    {
        base.HideUI();
        // TrialInfo.StartGame sets this mode before it starts the scene, so a board hidden by a
        // starting fight meets it here.
        if (Client.Game.Mode == GameMode.Trial)
            Client.Campaign.EnterDefaultHook(null);
    }
}
