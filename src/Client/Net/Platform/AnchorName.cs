namespace GameUI;

/// <summary>The live stream's entry in the main menu.</summary>
public class AnchorName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => null;
    public override NotifyMark? GetNotifyMark() => null;
    public void Show() => Client.Anchor.ShowAnchor();
}
