/*
 * Shows one biography chapter and handles its only button, whose action depends on the chapter's
 * state. A subclass passes the chapter to ShowChapter, which remembers it for BtnUnlock. BtnUnlock
 * closes the dialog, shows a tip or sends the unlock request, and a successful reply ends in
 * OnUnlocked, which a subclass can extend.
 */
namespace GameUI;

/// <summary>What both biography dialogs share: one chapter with its story, its effect and the button that unlocks it.</summary>
public abstract class HeroHistoryDialog : DialogUI
{
    protected const string NoDataLine = "获取传记信息出错";

    public HeroFigure figure;
    public Text txtName;
    public Text txtStory;
    public Text txtDesc;
    public Text txtBtn;

    /// <summary>
    /// Null until the first ShowChapter; BtnUnlock does nothing while it is.
    /// </summary>
    HistoryInfo? historyInfo;

    protected void ShowChapter(HistoryInfo history)
    {
        historyInfo = history;
        figure.Hero = history.Hero.Data.Data.Prefab;
        txtName.Value = history.Data.Name;
        txtStory.Value = history.Data.Story;
        txtDesc.Value = history.Data.Description;
        txtBtn.Value = history.Equiped ? "确定" : "解锁";
    }

    public void BtnUnlock()
    {
        if (historyInfo == null)
            return;
        if (historyInfo.Equiped)
            UI.Dialog.CloseUI();
        else if (!historyInfo.HasFragments)
            TextTip.Show("缺少需要的残卷");
        else
            historyInfo.ActiveHistory(success =>
            {
                // A failed request leaves the dialog open, so the player can press the button
                // again.
                if (success)
                    OnUnlocked();
            });
    }

    protected virtual void OnUnlocked()
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Reward);
        UI.Dialog.CloseDialog(Info.Type);
    }
}
