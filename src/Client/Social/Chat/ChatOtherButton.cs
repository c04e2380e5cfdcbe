/*
 * SetDate stores the message that Join later acts on. Join checks the unlock first, then the
 * player's own guild, then the sender's, and only the last branch joins.
 */
namespace GameUI;

/// <summary>The join button on another player's guild invitation.</summary>
public sealed class ChatOtherButton : Component
{
    public Text txtTip;

    ChatMsg? msg;

    public void SetDate(ChatMsg? msg)
    {
        this.msg = msg;
        // A null message or sender fails the pattern too and hides the button.
        Object.Active = msg is { Type: ChatMsgType.GuildInvite, Player.IsMe: false };
        txtTip.Value = "加入";
    }

    public void Join()
    {
        if (msg is not { Type: ChatMsgType.GuildInvite, Player: { } sender })
            return;
        if (!GuildScreens.CheckUnlocked())
            return;
        var word = GuildCallBackMsg.Word;
        if (Client.Me.Guild != null)
            TextTip.Show("已有帮会，无法加入");
        else if (sender.Guild == null)
            TextTip.Show($"无法加入该{word}，该{word}可能已解散");
        else
            GuildScreens.Join(sender.Guild);
    }
}
