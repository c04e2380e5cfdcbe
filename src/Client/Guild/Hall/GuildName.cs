namespace GameUI;

/// <summary>The guild's entry in the city and on the bottom bar.</summary>
public sealed class GuildName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Guild.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Guild.NotifyMark;

    public void Show() => GuildBoard.Show();
}
