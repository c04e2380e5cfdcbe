/*
 * Presents the outcome of a quiz: its title, reward and tallies. Show opens the dialog and hands
 * the values to SetListData in the callback, which fills the texts and the reward row and plays
 * the reward sound. From there the player closes the dialog or asks for the combo ranking.
 */
namespace GameUI;

/// <summary>The result of the judging quiz.</summary>
public sealed class GetSalaryDialog : DialogUI
{
    public static BaseUIInfo ThisInfo =
        new(UIType.Dialog_GetSalary, ["UI/Dialog/Common/DialogBackGroundNoClick", "UI/Dialog/Official/GetSalaryDialog"]) { IsNews = true };

    public RewardRow rewardlist;
    public Text txtCorrect;
    public Text txtWrong;
    public Text txtCombo;
    public Text txtTitle;

    public static void Show(string title, List<RewardItemInfo> itemList, int correct, int wrong, int combo) =>
        UI.Dialog.ShowUI<GetSalaryDialog>(ThisInfo, dialog => dialog.SetListData(title, itemList, correct, wrong, combo));

    void SetListData(string title, List<RewardItemInfo> itemList, int correct, int wrong, int combo)
    {
        txtTitle.Value = title;
        txtCorrect.Value = $"{correct}";
        txtWrong.Value = $"{wrong}";
        txtCombo.Value = $"<color=red>{combo}</color>";
        rewardlist.Show(itemList, null);
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Reward);
    }

    public void BtnOk() => UI.Dialog.CloseUI();

    public void BtnShowComboRanking() => Client.Leaderboard.GetJudgeComboRank((success, rows) =>
    {
        // The ranking opens only once its rows have arrived; a failed request leaves this dialog
        // as it is.
        if (success)
            CommonRankingDialog.Show("判案榜", rows);
    });
}
