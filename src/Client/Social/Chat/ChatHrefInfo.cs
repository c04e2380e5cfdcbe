using GameUI;

namespace GameClient;

/// <summary>An attachment of a chat message: a piece of equipment, an emoji, a hero or a trumpet.</summary>
public class ChatHrefInfo
{
    /// <summary>Null on links that are made for sending.</summary>
    public ChatMsg? Msg;

    /// <summary>The link's data as it is sent.</summary>
    public JArray Info = [];
    public ChatHrefType Type = ChatHrefType.None;
    public Color HrefColor;

    /// <summary>The object that the link shows; null when the data can't be read.</summary>
    public object? oInfo;

    public ChatHrefInfo() { }

    public ChatHrefInfo(ChatMsg? owner, ChatHrefType type, JArray info)
    {
        Msg = owner;
        Type = type;
        Info = info;
    }

    /// <param name="link">[type, data], as another player's client wrote it.</param>
    public ChatHrefInfo(ChatMsg owner, JArray link)
    {
        Msg = owner;
        var type = link.First?.OptEnum(ChatHrefType.None) ?? ChatHrefType.None;
        Type = Enum.IsDefined(type) ? type : ChatHrefType.None;
        Info = link.ElementAtOrDefault(1) as JArray ?? [];
        try
        {
            oInfo = Read();
        }
        catch (Exception e)
        {
            Log.Warning($"[Chat] The link {link} can't be read: {e.Message}");
        }
        if (oInfo is EquipInfo equip)
            HrefColor = UIData.GradeColor(equip.Grade);
    }

    object? Read() => Type switch
    {
        ChatHrefType.Emoji => new EmojiInfo(Info),
        ChatHrefType.HeroInfo when IsPossibleHero(id: Info[0].AsInt(), level: Info[3].AsInt()) => new HeroInfo(Info),
        ChatHrefType.EquipInfo when new EquipInfo(Info) is { Data: not null } equip && equip.GetGradeData() != null => equip,
        _ => null,
    };

    static bool IsPossibleHero(int id, int level) => Client.Hero[id] != null && level >= 1 && level <= Client.Player.MaxLevel;

    /// <summary>Opens the tip of an equipment link; does nothing for other links.</summary>
    public void Invoke()
    {
        if (Type == ChatHrefType.EquipInfo)
            EquipInfoTipDialog.Show(new EquipInfo(Info), null);
    }

    public JArray ToArray() => [(int)Type, Info];
}
