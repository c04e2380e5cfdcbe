/*
 * Leads to the guild's hall, tasks, members and log, and ties two red points to their marks.
 * TVMaskTip is shown when the bar is enabled and closed in HideItem before the base class hides
 * the bar, so the two calls belong together.
 */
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
        redPointImmortal.SetData(Client.ImmortalTask.NotifyMark);
    }

    public override void HideItem(Action? onDone = null)
    {
        TVMaskTip.Close();
        base.HideItem(onDone);
    }

    public void ShowGuildBoard() => GuildBoard.Show();

    public void ShowImmortalBoard() => ImmortalTaskBoard.Show();
    public void ShowGuildMemberBoard() => GuildMemberBoard.Show();
    public void ShowGuildLogDialog() => GuildLogDialog.Load();
}
