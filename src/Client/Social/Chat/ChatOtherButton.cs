namespace GameUI;

/// <summary>The join button on another player's guild invitation.</summary>
public sealed class ChatOtherButton : Component
{
    public Text txtTip;

    ChatMsg? msg;

    public void SetDate(ChatMsg? msg)
    {
        this.msg = msg;
        Object.Active = msg is { Type: ChatMsgType.GuildInvite, Player.IsMe: false };
        txtTip.Value = "加入";
    }

    public void Join()
    {
        if (msg is not { Type: ChatMsgType.GuildInvite, Player: { } sender })
            return;
        var func = Client.FuncMgr.GetFunc("Guild")!;
        if (!func.Unlocked)
        {
            AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Lock_Tip);
            TextTip.Show(func.Description);
        }
        else if (Client.Me.Guild != null)
        {
            TextTip.Show("已有帮会，无法加入");
        }
        else if (sender.Guild == null)
        {
            TextTip.Show($"无法加入该{func.DisplayName}，该{func.DisplayName}可能已解散");
        }
        // TODO(guild): else sender.Guild.RequestJoin. Not OK: GuildCallBackMsg.ShowCallBack. OK without a guild: toast $"已申请加入{func.DisplayName}“{name}”".
        // OK with one: toast $"成功加入{func.DisplayName}“{name}”", then GetMyGuildInfo; on OK close the dialog and GuildBoard.Show, else ShowCallBack.
    }
}
