/*
 * Turns the ticked reasons and a typed description into one string and sends it with the player's
 * id. Show opens the dialog and hands the player to SetData, which must have stored one before
 * BtnReport runs. After a successful report the caller's callback runs, then the dialog closes; a
 * failed report leaves it open with its input.
 */
namespace GameUI;

/// <summary>Reports another player to the game's operators.</summary>
public sealed class ReportPlayerDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ReportPlayer, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/ReportPlayerDialog"]);

    public CommonPlayerIcon icon;
    public Text txtID;
    public List<ReportPlayerItem> reportItems = [];
    public TextInput inputDesc;

    PlayerInfo info;
    string? sendMessage;
    Action? afterReprot;

    public static void Show(PlayerInfo? player, string? sendMessage, Action? afterReport)
    {
        // Null does not match this pattern, so a missing player goes on to SetData, which shows
        // the error and stores nothing.
        if (player is { IsMe: true })
            TextTip.Show("当前为自己的信息");
        else
            UI.Dialog.ShowUI<ReportPlayerDialog>(ThisInfo, dialog => dialog.SetData(player, sendMessage, afterReport));
    }

    public void SetData(PlayerInfo? player, string? message, Action? afterReport)
    {
        if (player == null)
        {
            TextTip.Show("获取玩家信息出错");
            UI.Dialog.CloseUI();
            return;
        }
        info = player;
        sendMessage = message;
        afterReprot = afterReport;
        icon.SetData(player);
        txtID.Value = $"玩家ID：<color=#35A32CFF>{player.PlayerID}</color>";
    }

    public string GetReportStr()
    {
        inputDesc.Value = inputDesc.Value.RemoveSpaceInString();
        // Each ticked reason brings its own "、": with "A" and "B" ticked and "c" typed the result
        // is "A、B、c". Nothing ticked and nothing typed gives "", which BtnReport turns down.
        return string.Concat(reportItems.Where(reason => reason.togSelect.On).Select(reason => reason.txtDesc.Value + "、")) + inputDesc.Value;
    }

    public void BtnReport()
    {
        var report = GetReportStr();
        if (report == "")
        {
            TextTip.Show("请选择举报原因");
            return;
        }
        Client.System.ReportPlayer(info.PlayerID, report, sendMessage, success =>
        {
            if (!success)
                return;
            afterReprot?.Invoke();
            UI.Dialog.CloseDialog(ThisInfo.Type);
            TextTip.Show("举报成功");
        });
    }
}
