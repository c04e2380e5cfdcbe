namespace GameUI;

/// <summary>The question that guild screens ask before an action. It shares its queue with the plain notice.</summary>
public sealed class GuildNoticeTip : NoticeTip
{
    public static new BaseUIInfo ThisInfo = new(UIType.Tip_GuildNotice, [UIItemName.TIP_NOCLICKBG, "UI/Tip/GuildNoticeTip"]);

    public static new void Show(NoticeTipData data) => UI.Tip.ShowUI<GuildNoticeTip>(ThisInfo, _ => TipDatas.Add(data));
    public static new void Close() => UI.Tip.CloseUI<GuildNoticeTip>(ThisInfo);

    public override void DoClose() => Close();
}
