/*
 * Shows the portrait, level, id and guild of a player given by the caller. Show turns away the
 * local player and otherwise opens the dialog, whose SetData fills the labels or closes it again.
 */
namespace GameUI;

/// <summary>The card of a player from another server.</summary>
public sealed class CommonAcrossPlayerInfoDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Dialog_CommonAcrossPlayerInfo, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/CommonAcrossPlayerInfoDialog"]);

    public CommonPlayerIcon icon;
    public Text labLevel;
    public Text labGuildName;
    public Text labID;

    public static void Show(PlayerInfo? player)
    {
        // Null doesn't match this pattern, so a missing player still opens the dialog, and SetData
        // reports the error and closes it.
        if (player is { IsMe: true })
            TextTip.Show("当前为自己的信息");
        else
            UI.Dialog.ShowUI<CommonAcrossPlayerInfoDialog>(ThisInfo, dialog => dialog.SetData(player));
    }

    public void SetData(PlayerInfo? info)
    {
        if (info == null)
        {
            TextTip.Show("获取侠士信息出错");
            UI.Dialog.CloseUI();
            return;
        }
        icon.SetData(info);
        labID.Value = info.PlayerID;
        // A missing or empty duty name adds nothing, so no empty brackets follow the guild's name.
        var duty = info.Guild?.GetDutyName(info.PlayerID) is { Length: > 0 } title ? $"（{title}）" : "";
        labGuildName.Value = info.Guild == null
            ? $"未加入{Client.FuncMgr.GetFunc("Guild")?.DisplayName}"
            : PlayerText.Line(info.Guild.Name) + duty;
        labLevel.Value = $"{info.Level}";
    }
}
