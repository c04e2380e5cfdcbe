namespace GameUI;

/// <summary>Shows one <see cref="ChatButtonMsgItem"/> behind the tag of its channel.</summary>
public sealed class ChatButtonItem : Component
{
    /// <summary>The colour of lines in the strip and on the system page.</summary>
    public const string LineColor = "CACACA";

    public Text MsgText;
    public Image ImgMsgIcon;

    /// <param name="color">"RRGGBB"; empty keeps the label's colour.</param>
    /// <param name="isStrip">Rows of the strip are smaller than the others.</param>
    public void InitData(ChatButtonMsgItem line, string color, bool isStrip)
    {
        var (icon, prefix) = line.type switch
        {
            ChatLineKind.SystemBroadcast => ("Text_Chat_System", ""),
            ChatLineKind.PublicChat => ("Text_Chat_World", ""),
            ChatLineKind.GuildChat => ("Text_Chat_Guild", ""),
            ChatLineKind.PvpChat => (null, UIData.ColorText("【私聊】", "f21eeb")),
            _ => (null, UIData.ColorText("【邪神】", "FF4F00")),
        };
        ImgMsgIcon.Object.Active = icon != null;
        if (icon != null)
            ImgMsgIcon.Sprite = AtlasManager.GetSpriteByDefalutAtlas(icon);

        var text = line.Summary;
        if (line.herType == ChatHrefType.Trumpet)
            text = $"{(isStrip ? UIData.StrColorLightRed : UIData.StrColorOrange)}[喇叭]{UIData.StrColorEnd}{text}";
        if (line.type != ChatLineKind.SystemBroadcast)
            text = $"{Colored.SkyBlue($"[{line.speakerName}]")}{text}";
        MsgText.Size = isStrip ? 28 : 32;
        MsgText.Value = (prefix + (color == "" ? text : UIData.ColorText(text, color))).Replace(' ', '\u00A0');
    }
}
