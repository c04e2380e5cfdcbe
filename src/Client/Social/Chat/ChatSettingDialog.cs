/*
 * Lets the player pick which of four channels appear in the chat strip. SetData copies the stored
 * flags into the toggles; each change handler writes its flag back at once and calls RefreshChat,
 * so there is no separate step for saving.
 */
namespace GameUI;

/// <summary>Chooses the channels that the chat strip shows.</summary>
public sealed class ChatSettingDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ButtonChatSetting, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Chat/ChatSettingDialog"]);

    public Toggle systemToggle;
    public Toggle worldToggle;
    public Toggle guildToggle;
    public Toggle privateToggle;

    public static void Show() => UI.Dialog.ShowUI<ChatSettingDialog>(ThisInfo);

    public override void SetData()
    {
        // Set quietly because showing the stored values is no change by the player, and the
        // handlers would store them again and rebuild the strip four times.
        systemToggle.SetQuietly(Client.Chat.Broadcast.IsShow);
        worldToggle.SetQuietly(Client.Chat.PublicChat.IsShow);
        guildToggle.SetQuietly(Client.Chat.GuildChat.IsShow);
        privateToggle.SetQuietly(Client.Chat.PrivateChat.IsShow);
    }

    public void OnSystemChange(bool on)
    {
        Client.Chat.Broadcast.IsShow = on;
        RefreshChat();
    }

    public void OnWorldChange(bool on)
    {
        Client.Chat.PublicChat.IsShow = on;
        RefreshChat();
    }

    public void OnGuildChange(bool on)
    {
        Client.Chat.GuildChat.IsShow = on;
        RefreshChat();
    }

    public void OnPrivateChange(bool on)
    {
        Client.Chat.PrivateChat.IsShow = on;
        RefreshChat();
    }

    public static void RefreshChat()
    {
        // The strip may not exist at this moment; the flag is stored already by then.
        if (ChatButtonBoard.instance)
            ChatButtonBoard.instance.InitHistoryChat();
    }
}
