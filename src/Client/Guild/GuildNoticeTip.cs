namespace GameUI;

/// <summary>The question that guild screens ask before an action. It shares its queue with the plain notice.</summary>
public sealed class GuildNoticeTip : NoticeTip
{
    public static new BaseUIInfo ThisInfo = new(UIType.Tip_GuildNotice, [UIItemName.TIP_NOCLICKBG, "UI/Tip/GuildNoticeTip"]);

    public static new void Show(NoticeTipData data) => Show(data, ThisInfo);
    public static new void Close() => Close(ThisInfo);
}
