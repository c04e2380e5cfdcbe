namespace GameUI;

/// <summary>The way between the guild's menus.</summary>
public sealed class GuildBoardBottom : BaseItem
{
    public CommonRedPoint redPointStation;
    public CommonRedPoint redPointImmortal;

    protected override void OnEnabled()
    {
        TVMaskTip.Show();
        redPointStation.SetData(Client.Guild.DailyRewardMark);
        // TODO(dispatch): redPointImmortal.SetData(Client.ImmortalTask.NotifyMark);
    }

    public override void HideItem(Action? onDone = null)
    {
        TVMaskTip.Close();
        base.HideItem(onDone);
    }

    public void ShowGuildBoard() => GuildBoard.Show();

    // TODO(dispatch): ImmortalTaskBoard.Show()
    public void ShowImmortalBoard() => ScreenButton.Open("ImmortalTaskBoard", "ImmortalTask");
    public void ShowGuildMemberBoard() => GuildMemberBoard.Show();
    public void ShowGuildLogDialog() => GuildLogDialog.Load();
}
