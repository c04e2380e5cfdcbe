namespace GameUI;

/// <summary>The layer of the pages that lead into the game, and of the loading bar.</summary>
public class ModLoad() : SingleUIModule(2)
{
    public UIType CurrentLoad => Current;

    public override void ShowUI<T>(BaseUIInfo info, Action<T>? onDone = null)
    {
        base.ShowUI(info, onDone);
        Client.EventMgr.SendEvent(EventEnum.UI_EnterDialog, info.Type);
    }
}
