namespace GameUI;

/// <summary>The glory ladder's entry in the city.</summary>
public sealed class GloryName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Glory.GetFunc();

    public override NotifyMark GetNotifyMark() => Client.Glory.NotifyMark;

    public void Show() => GloryBoard.Show();
}
