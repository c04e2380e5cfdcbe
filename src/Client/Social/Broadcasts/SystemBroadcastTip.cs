namespace GameUI;

/// <summary>Shows the server's broadcasts in a marquee above all screens.</summary>
public sealed class SystemBroadcastTip : TipUI
{
    public const string ITEM_NAME = "UI/Tip/SystemBroadcastTip";
    public static BaseUIInfo ThisInfo = new(UIType.Tip_SystemBroadcast, [ITEM_NAME]);

    public SimpleBroadcastTip marquee;

    public static void Show()
    {
        // The main screen calls this each time it is set up; the layer is to list the marquee once.
        UI.Tip.ShowList.Remove(ThisInfo.Type);
        UI.Tip.ShowUI<SystemBroadcastTip>(ThisInfo);
    }

    public static void Close() => UI.Tip.CloseUI<SystemBroadcastTip>(ThisInfo);

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnNewMsg, EventEnum.BroadCast_OnMsg);

    /// <summary>Called when the player signs out.</summary>
    public override void ResetData() => marquee.DropTexts();

    public void OnNewMsg(EventEnum e, object[] args)
    {
        if (args is [BroadCastMsg broadcast])
            marquee.AddMsg(broadcast.Msg);
    }
}
