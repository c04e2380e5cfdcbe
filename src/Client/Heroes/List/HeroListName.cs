namespace GameUI;

/// <summary>The menu entry of the hero list.</summary>
public sealed class HeroListName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Hero.GetFunc;
    public override NotifyMark? GetNotifyMark() => Client.Hero.NotifyMark;

    public void Show() => HeroListBoard.Show();
}
