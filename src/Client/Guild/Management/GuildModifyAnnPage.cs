/*
 * Loads the notice whenever the page is enabled and sends the edited text on saving.
 */
namespace GameUI;

/// <summary>Edits the guild's notice.</summary>
public sealed class GuildModifyAnnPage : Component
{
    public TextInput inputNotice;

    string strNotice = "";

    protected override void OnEnabled() => IniNoticeData();

    public void IniNoticeData() => inputNotice.Value = strNotice = Client.Me.Guild!.Notice;

    public void SaveGuildNotice()
    {
        // The text without spaces goes back into the input, so the player sees what is checked and
        // sent: "a b" becomes "ab".
        inputNotice.Value = strNotice = inputNotice.Value.Replace(" ", "");
        if (!GuildScreens.IsSensitive(strNotice, "文字"))
            Client.Me.Guild!.ChangeNotice(strNotice, GuildCallBackMsg.OnSuccess(() => TextTip.Show("公告修改成功")));
    }
}
