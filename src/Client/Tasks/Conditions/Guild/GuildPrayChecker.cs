/*
 * Counts on Guild_Pray through its base class, and keeps the task hidden while the player has no
 * guild.
 */
namespace GameClient;

public sealed class GuildPrayChecker() : CountingChecker(EventEnum.Guild_Pray)
{
    protected override string RequiredFunc => "Guild";

    public override bool IsShow(TaskInfo taskInfo) => base.IsShow(taskInfo) && Client.Me.Guild != null;
}
