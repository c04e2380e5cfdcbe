/*
 * Presents the outcome of a trial and leads the player out of the fight. The static Show plays the
 * sound of a win or a loss and opens the dialog, whose callback hands the rewards and the outcome
 * to SetData. SetData switches the parts for winning and losing, and BtnOK then leaves the game
 * and brings the menu music back.
 */
namespace GameUI;

/// <summary>The result of a trial with its rewards, and after a loss some ways to grow stronger.</summary>
public sealed class TrialFinishDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_TrialFinish, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Trial/TrialFinishDialog"])
        { IsNotCloseClear = true };

    public Widget[] gpNeedGray = [];
    public SceneObject[] gmWin = [];
    public SceneObject[] gmFail = [];
    public DefeatGuide[] gotoButtons = [];
    public SceneObject goGoto;
    public RewardRow rewardRow;
    public SceneObject goNoReward;
    public Text txtTip;

    public static void Show(List<RewardItemInfo>? rewards, bool isWin)
    {
        if (isWin)
            AudioController.Instance.PlayUISfxWithPauseBgm(AudioName.Audio_Get_Reward);
        else
            AudioController.Instance.PlayFanfare(AudioName.Audio_Adventure_Fail);
        UI.Dialog.ShowUI<TrialFinishDialog>(ThisInfo, dialog => dialog.SetData(rewards, isWin));
    }

    public void SetData(List<RewardItemInfo>? rewards, bool isWin)
    {
        foreach (var part in gmWin)
            part.Active = isWin;
        foreach (var part in gmFail)
            part.Active = !isWin;
        foreach (var picture in gpNeedGray)
            PlaxoGrey.SetGreyMaterail(picture, !isWin);
        goGoto.Active = !isWin;
        // The guides sit out a win, when goGoto is hidden anyway.
        if (!isWin)
            DefeatGuide.FillAtRandom(gotoButtons);

        // Rewards are shown after a loss too. The row is filled first because IsEmpty, read next,
        // must speak of these rewards.
        rewardRow.Show(rewards, null);
        goNoReward.Active = rewardRow.IsEmpty;
        txtTip.Value = Client.Config.IsTVMode ? "点击确认键继续" : "点击任意位置继续";
    }

    public void BtnOK()
    {
        UI.Interface.ExitGame(UIBackType.Back);
        AudioController.Instance.CloseGameSfx();
        AudioController.Instance.PlayBGM(AudioName.Music_Menu, true);
    }
}
